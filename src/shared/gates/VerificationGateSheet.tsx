import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { CloseButton } from '@/design/basics/CloseButton';
import { useLines } from '@/design/basics/useLines';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { useAccessibility } from '@/design/theme/accessibility';
import { useScaledStyles } from '@/design/theme/textScale';
import { RADIUS, SPACE } from '@/design/theme/theme';
import { VerificationExplainer } from './VerificationExplainer';
import { BRAND, type GateVariant, gateCopy, safetyLine } from './verificationCopy';

type Props = {
  visible: boolean;
  onClose(): void;
  variant?: GateVariant;
  myLevel?: number;
  requiredLevel?: number;
  onVerify?(): void;
  lang?: string;
  /** What this is about, such as the listing's title. */
  title?: string | null;
};

/** Says what a higher verification level opens, and leads there. Sellers who have it already are only congratulated. */
export function VerificationGateSheet({
  visible,
  onClose,
  variant = 'contact',
  myLevel = 0,
  requiredLevel = 2,
  onVerify = onClose,
  lang = 'en',
  title,
}: Props) {
  const copy = gateCopy(variant, lang);
  const text = useScaledStyles(texts);
  const lines = useLines();
  const { tap } = useAccessibility();
  const isDone = variant === 'postLive' && Number(myLevel) >= (Number(requiredLevel) || 2);
  const heading = (isDone && copy.titleVerified) || copy.title;
  return (
    <SafeBottomSheet visible={visible} onClose={onClose} label={heading} showCloseButton={false} noScroll>
      <CloseButton size={22} color={BRAND.faint} onPress={onClose} style={styles.close} />
      <ScrollView bounces={false} style={styles.body} contentContainerStyle={styles.content}>
        <View style={[styles.hero, isDone && { backgroundColor: BRAND.greenSoft }]}>
          <Ionicons
            name={isDone ? 'checkmark-circle' : variant === 'postLive' ? 'sparkles' : 'shield-checkmark'}
            size={36}
            color={isDone ? BRAND.green : BRAND.orange}
          />
        </View>
        {!isDone && (
          <View style={styles.pill}>
            <Ionicons name="lock-open-outline" size={13} color={BRAND.orange} />
            <Text style={text.badge}>{copy.badge}</Text>
          </View>
        )}
        <Text accessibilityRole="header" style={text.title}>
          {heading}
        </Text>
        {title ? (
          <Text numberOfLines={lines(2)} style={text.context}>
            {title}
          </Text>
        ) : null}
        <Text style={text.subtitle}>{(isDone && copy.subtitleVerified) || copy.subtitle}</Text>
        {!isDone && (
          <View style={styles.reasons}>
            {copy.benefits.map((benefit) => (
              <View key={benefit} style={styles.row}>
                <Ionicons name="checkmark-circle" size={20} color={BRAND.green} />
                <Text style={[text.benefit, styles.words]}>{benefit}</Text>
              </View>
            ))}
            <View style={[styles.row, styles.safety]}>
              <Ionicons name="lock-closed" size={16} color={BRAND.green} />
              <Text style={[text.safety, styles.words]}>{safetyLine(lang)}</Text>
            </View>
            <VerificationExplainer compact lang={lang} myLevel={myLevel} />
          </View>
        )}
      </ScrollView>
      <Pressable
        accessibilityRole="button"
        onPress={isDone ? onClose : onVerify}
        style={[styles.button, { minHeight: Math.max(48, tap) }]}
      >
        {!isDone && <Ionicons name="shield-checkmark" size={18} color={BRAND.ink} />}
        <Text style={text.button}>{isDone ? copy.doneVerified : copy.cta}</Text>
        {!isDone && <Ionicons name="arrow-forward" size={18} color={BRAND.ink} />}
      </Pressable>
      {!isDone && (
        <Pressable accessibilityRole="button" onPress={onClose} style={[styles.later, { minHeight: tap }]}>
          <Text style={text.later}>{copy.later}</Text>
        </Pressable>
      )}
    </SafeBottomSheet>
  );
}

const styles = StyleSheet.create({
  close: { position: 'absolute', top: 4, right: 6, zIndex: 1 },
  // The rule shows that there is more to scroll to.
  body: { flexGrow: 0, flexShrink: 1, borderBottomWidth: 1, borderBottomColor: BRAND.line },
  content: { alignItems: 'center', gap: SPACE.md, paddingTop: SPACE.lg, paddingBottom: SPACE.lg },
  hero: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BRAND.orangeSoft,
    borderRadius: 36,
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    paddingHorizontal: SPACE.md,
    paddingVertical: 3,
    backgroundColor: BRAND.orangeSoft,
    borderWidth: 1,
    borderColor: BRAND.orangeBorder,
    borderRadius: RADIUS.chip,
  },
  reasons: { alignSelf: 'stretch', gap: SPACE.md, paddingTop: SPACE.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  words: { flex: 1 },
  safety: { padding: SPACE.md, backgroundColor: BRAND.greenSoft, borderRadius: RADIUS.sm },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    marginTop: SPACE.md,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
    backgroundColor: BRAND.orange,
    borderRadius: RADIUS.md,
  },
  later: { alignItems: 'center', justifyContent: 'center' },
});
const texts = StyleSheet.create({
  badge: { fontSize: 12, lineHeight: 18, fontWeight: '800', color: BRAND.orange },
  title: { fontSize: 19, lineHeight: 28, fontWeight: '900', textAlign: 'center', color: BRAND.ink },
  context: { fontSize: 14, lineHeight: 21, fontWeight: '700', textAlign: 'center', color: BRAND.orange },
  subtitle: { fontSize: 13.5, lineHeight: 21, textAlign: 'center', color: BRAND.sub },
  benefit: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: BRAND.ink },
  safety: { fontSize: 12.5, lineHeight: 19, color: BRAND.ink },
  button: { flexShrink: 1, fontSize: 15, lineHeight: 22, fontWeight: '900', textAlign: 'center', color: BRAND.ink },
  later: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: BRAND.sub },
});
