import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { showAlert } from '@/platform/alert';
import { openLink } from '@/platform/openLink';
import { useLines } from '../basics/useLines';
import { useLanguage } from '../language/language';
import { at, tl } from '../texts/common';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, RADIUS, SPACE } from '../theme/theme';
import { maskPhone, telHref, whatsappHref } from './phone';

type Props = {
  phone?: string | null;
  /** Where it is another number than the phone's. */
  whatsapp?: string | null;
  unlocked?: boolean;
  chat?: { label?: string; onPress?: () => void } | null;
  /** Where every button leads until the contact is unlocked. */
  onLockedPress?: () => void;
  note?: string;
  style?: StyleProp<ViewStyle>;
};

/** Somebody's number and the ways to reach them. It shows what it is given: a locked number comes without its digits. */
export function ContactBlock({ phone, whatsapp, unlocked = false, chat, onLockedPress, note, style }: Props) {
  const { lang } = useLanguage();
  const { font } = useAccessibility();
  const number = unlocked ? phone || whatsapp : null;
  const explanation = note ?? at('contact_locked_note', lang);
  const button = { unlocked, onLockedPress, hint: explanation };
  return (
    <View style={[styles.card, style]}>
      <View style={styles.number}>
        <Ionicons
          name={unlocked ? 'call' : 'lock-closed'}
          size={font.body + 1}
          color={unlocked ? COLOR.success : COLOR.muted}
        />
        <Text
          selectable={Boolean(number)}
          style={[styles.digits, { fontSize: font.h3, color: unlocked ? COLOR.ink : COLOR.muted }]}
        >
          {number || maskPhone(unlocked ? null : phone)}
        </Text>
      </View>
      {!unlocked && <Text style={{ fontSize: font.label, color: COLOR.muted }}>{explanation}</Text>}
      <View style={styles.actions}>
        <Action
          {...button}
          icon="call"
          label={at('call', lang)}
          fill={COLOR.success}
          onPress={opening(telHref(phone))}
        />
        <Action
          {...button}
          icon="logo-whatsapp"
          label={at('pe_whatsapp', lang)}
          fill="#25D366"
          onPress={opening(whatsappHref(whatsapp || phone))}
        />
        {chat && (
          <Action
            {...button}
            icon="chatbubble-ellipses"
            label={chat.label || at('chat', lang)}
            fill={COLOR.brand}
            onPress={chat.onPress}
          />
        )}
      </View>
    </View>
  );
}

function opening(link: string | undefined) {
  if (!link) return undefined;
  return async () => {
    if (!(await openLink(link))) showAlert(tl('cbox_could_not_open'), tl('cbox_that_app_isn_t_available'));
  };
}

type ActionProps = {
  icon: Glyph;
  label: string;
  fill: string;
  onPress?: () => void;
  unlocked: boolean;
  onLockedPress?: () => void;
  /** What a screen reader says of a locked button. */
  hint: string;
};

/** It looks out of reach until there is something to open, but leads a locked press on to where that changes. */
function Action({ icon, label, fill, onPress, unlocked, onLockedPress, hint }: ActionProps) {
  const { font, tap, scale } = useAccessibility();
  const lines = useLines();
  const ready = unlocked && onPress;
  const press = unlocked ? onPress : onLockedPress;
  const color = ready ? COLOR.onDark : COLOR.muted;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={unlocked ? undefined : hint}
      disabled={!press}
      onPress={press}
      style={[
        styles.action,
        { minHeight: tap, flexBasis: scale(88) },
        ready ? { backgroundColor: fill, borderColor: fill } : null,
      ]}
    >
      <Ionicons name={icon} size={font.body + 3} color={color} />
      <Text numberOfLines={lines(1)} style={[styles.label, { fontSize: font.label, color }]}>
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: SPACE.md,
    padding: SPACE.lg,
    backgroundColor: COLOR.surface,
    borderWidth: 1,
    borderColor: COLOR.line,
    borderRadius: RADIUS.card,
  },
  number: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  digits: { flexShrink: 1, fontWeight: '900', letterSpacing: 0.5 },
  // Large words take a line of their own.
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
  action: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.xs,
    paddingHorizontal: SPACE.sm,
    paddingVertical: SPACE.xs,
    backgroundColor: COLOR.fill,
    borderWidth: 1,
    borderColor: COLOR.lineStrong,
    borderRadius: RADIUS.sm,
  },
  label: { flexShrink: 1, fontWeight: '800' },
});
