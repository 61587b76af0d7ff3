import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useLines } from '../basics/useLines';
import { useLanguage } from '../language/language';
import { Note } from '../listings/listingKit';
import { at, atf } from '../texts/common';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, type FontTable, RADIUS, SPACE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';

type Amount = number | string | null;
type Props = {
  title?: string;
  subtitle?: string;
  costNc?: Amount;
  balanceNc?: Amount;
  /** What it opens; the first six are shown. */
  bullets?: string[];
  /** How long it stays open. */
  keepNote?: string | null;
  onPress: () => void;
  /** Leads to where credits are sold. */
  onGetNc?: (() => void) | null;
  busy?: boolean;
  /** Why it can't be opened now. */
  disabledReason?: string | null;
  style?: StyleProp<ViewStyle>;
};

const amount = (value?: Amount) => {
  const number = value === null || value === undefined || value === '' ? Number.NaN : Number(value);
  return Number.isFinite(number) ? number : null;
};

/** How many credits are missing, as far as both amounts are known. */
export function shortfall(costNc?: Amount, balanceNc?: Amount): number {
  const [cost, balance] = [amount(costNc), amount(balanceNc)];
  return cost === null || balance === null ? 0 : Math.max(0, cost - balance);
}

/** Sells one look at what an item keeps back: the price, what the person has, and the one step that comes next. */
export function UnlockPanel({
  title,
  subtitle,
  costNc,
  balanceNc,
  bullets = [],
  keepNote,
  onPress,
  onGetNc,
  busy = false,
  disabledReason,
  style,
}: Props) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);
  const lines = useLines();
  const cost = amount(costNc);
  const short = shortfall(costNc, balanceNc);
  return (
    <View style={[styles.card, style]}>
      <View style={styles.head}>
        <View style={styles.tile}>
          <Ionicons name="lock-closed" size={20} color={COLOR.brandDeep} />
        </View>
        <View style={styles.words}>
          <Text accessibilityRole="header" style={styles.title}>
            {title || at('upx_unlock_the_full_details', lang)}
          </Text>
          {subtitle ? <Text style={styles.label}>{subtitle}</Text> : null}
        </View>
      </View>
      <View style={styles.amounts}>
        <Amount label={at('upx_costs', lang)} value={cost} />
        <View style={styles.divider} />
        <Amount label={at('upx_you_have', lang)} value={amount(balanceNc)} isShort={short > 0} />
      </View>
      {bullets.slice(0, 6).map((bullet) => (
        <View key={bullet} style={styles.bullet}>
          <Ionicons name="checkmark-circle" size={18} color={COLOR.success} />
          <Text numberOfLines={lines(2)} style={styles.bulletText}>
            {bullet}
          </Text>
        </View>
      ))}
      {keepNote ? <Text style={styles.keep}>{keepNote}</Text> : null}
      {disabledReason ? (
        <Note icon="alert-circle" tone="warn" text={disabledReason} />
      ) : short > 0 && onGetNc ? (
        <Button
          icon="wallet"
          label={atf('upx_get_more_nc', lang, { short })}
          color={COLOR.successDark}
          onPress={onGetNc}
        />
      ) : (
        <Button
          icon="lock-open"
          label={cost === null ? at('upx_price_unavailable', lang) : atf('upx_open_for_nc', lang, { cost })}
          color={COLOR.brandDeep}
          busy={busy}
          disabled={busy || cost === null}
          onPress={onPress}
        />
      )}
    </View>
  );
}

function Amount({ label, value, isShort }: { label: string; value: number | null; isShort?: boolean }) {
  const styles = useFontStyles(makeStyles);
  return (
    <View accessible style={styles.amount}>
      <Text style={styles.label}>{label}</Text>
      <Text style={[styles.number, isShort && styles.short]}>
        {value ?? '—'} <Text style={styles.unit}>NC</Text>
      </Text>
    </View>
  );
}

type ButtonProps = {
  icon: Glyph;
  label: string;
  color: string;
  busy?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

function Button({ icon, label, color, busy, disabled, onPress }: ButtonProps) {
  const { tap } = useAccessibility();
  const styles = useFontStyles(makeStyles);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={busy}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, { minHeight: Math.max(48, tap), backgroundColor: color }, disabled && styles.dimmed]}
    >
      {busy ? (
        <ActivityIndicator color={COLOR.onDark} />
      ) : (
        <>
          <Ionicons name={icon} size={18} color={COLOR.onDark} />
          <Text style={styles.buttonLabel}>{label}</Text>
        </>
      )}
    </Pressable>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    card: {
      gap: SPACE.md,
      padding: SPACE.lg,
      backgroundColor: COLOR.surface,
      borderWidth: 1,
      borderColor: COLOR.brandBorder,
      borderRadius: RADIUS.card,
    },
    head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
    tile: { padding: SPACE.md, borderRadius: RADIUS.sm, backgroundColor: COLOR.brandTint },
    words: { flex: 1, gap: 2 },
    title: { fontSize: font.title, fontWeight: '900', color: COLOR.ink },
    label: { fontSize: font.label, fontWeight: '600', color: COLOR.muted },
    amounts: { flexDirection: 'row', padding: SPACE.md, backgroundColor: COLOR.bg, borderRadius: RADIUS.sm },
    divider: { width: 1, marginHorizontal: SPACE.md, backgroundColor: COLOR.lineStrong },
    amount: { flex: 1, gap: 2 },
    number: { fontSize: font.h2, fontWeight: '900', color: COLOR.ink },
    short: { color: COLOR.danger },
    unit: { fontSize: font.micro ?? font.label, fontWeight: '800' },
    bullet: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
    bulletText: { flex: 1, fontSize: font.body, fontWeight: '600', color: COLOR.body },
    keep: { fontSize: font.label, fontWeight: '700', color: COLOR.successDark },
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: SPACE.sm,
      paddingHorizontal: SPACE.lg,
      paddingVertical: SPACE.sm,
      borderRadius: RADIUS.md,
    },
    buttonLabel: { flexShrink: 1, textAlign: 'center', fontSize: font.body, fontWeight: '900', color: COLOR.onDark },
    dimmed: { opacity: 0.6 },
  });
