import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useLanguage } from '@/design/language/language';
import { at, atf } from '@/design/texts/common';
import { useAccessibility } from '@/design/theme/accessibility';
import { useScaledStyles } from '@/design/theme/textScale';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import { useAuth } from '@/state/AuthProvider';
import { type AccessTier, useAccessTier } from '@/state/useAccessTier';

const PROMPTS = {
  guest: {
    title: 'x2_access_gate_sign_up_to_continue',
    body: 'x2_access_gate_create_a_free_account_to',
    button: 'x2_access_gate_sign_up_free',
  },
  l1_needed: {
    title: 'x2_access_gate_verify_your_account_to_unlock',
    body: 'x2_access_gate_a_quick_level_1_verification',
    button: 'md_verify_now',
  },
  l2_needed: {
    title: 'x2_access_gate_verify_to_level_2_to',
    body: 'x2_access_gate_level_2_a_quick_id',
    button: 'x2_access_gate_verify_to_level_2',
  },
} as const;

type Props = {
  /** The lowest tier that sees the content. */
  min?: AccessTier;
  /** What is locked, as the notice names it. */
  feature?: string;
  children?: ReactNode;
  /** Stands in place of the notice. */
  fallback?: ReactNode;
  onLocked?(tier: AccessTier): void;
  onSignUp?(): void;
  onUpgrade?(): void;
  /** Smaller, for inside a form or a list. */
  inline?: boolean;
};

/** Shows its content to people who have come far enough, and to everybody else the next step. */
export function AccessGate({
  min = 'l1',
  feature,
  children,
  fallback,
  onLocked,
  onSignUp,
  onUpgrade,
  inline = false,
}: Props) {
  const { tier, loading, isAtLeast } = useAccessTier();
  const { requireAuth } = useAuth();
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const { tap } = useAccessibility();
  const text = useScaledStyles(texts);

  const locked = !loading && !isAtLeast(min);
  useEffect(() => {
    if (locked) onLocked?.(tier);
  }, [locked, tier, onLocked]);
  if (!locked) return children;
  if (fallback) return fallback;

  const isGuest = tier === 'guest';
  const level = min === 'l2' ? 2 : 1;
  const prompt = PROMPTS[isGuest ? 'guest' : level === 2 ? 'l2_needed' : 'l1_needed'];
  const signUp = onSignUp ?? (() => requireAuth());
  const upgrade = onUpgrade ?? (() => navigation.navigate('VerifyAccount', { focusLevel: level }));
  return (
    <View style={[styles.card, inline && styles.inline]}>
      <View style={styles.top}>
        <View style={styles.tile}>
          <Ionicons
            name={isGuest ? 'log-in-outline' : 'shield-checkmark-outline'}
            size={inline ? 18 : 22}
            color={COLOR.brandDeep}
          />
        </View>
        <View style={styles.words}>
          <Text style={text.title}>{at(prompt.title, lang)}</Text>
          <Text style={text.body}>{at(prompt.body, lang)}</Text>
          <Text style={text.need}>
            {isGuest
              ? at('x2_access_gate_you_need_to_sign_in', lang)
              : atf('x2_access_gate_you_need_verification_to_use', lang, { reqLabel: `Level ${level}` })}
            <Text style={text.feature}>{feature ?? at('x2_access_gate_this_feature', lang)}</Text>
            {lang === 'hi' ? '।' : '.'}
          </Text>
        </View>
      </View>
      <Pressable
        accessibilityRole="button"
        onPress={isGuest ? signUp : upgrade}
        style={[styles.button, { minHeight: tap }]}
      >
        <Text style={text.button}>{at(prompt.button, lang)}</Text>
        <Ionicons name="arrow-forward" size={16} color={COLOR.onDark} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: SPACE.lg,
    padding: SPACE.lg,
    borderRadius: RADIUS.card,
    borderWidth: 1,
    borderColor: COLOR.brandBorder,
    backgroundColor: COLOR.brandTintAlt,
  },
  inline: { gap: SPACE.md, padding: SPACE.md, borderRadius: RADIUS.md },
  top: { flexDirection: 'row', gap: SPACE.md },
  tile: { alignSelf: 'flex-start', padding: SPACE.md, borderRadius: RADIUS.sm, backgroundColor: COLOR.brandTint },
  words: { flex: 1, gap: SPACE.xs },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.sm,
    backgroundColor: COLOR.brandDeep,
  },
});
const texts = StyleSheet.create({
  title: { fontSize: 13, lineHeight: 20, fontWeight: '800', color: COLOR.ink },
  body: { fontSize: 12, lineHeight: 18, color: COLOR.body },
  need: { fontSize: 11, lineHeight: 17, color: COLOR.body },
  feature: { fontWeight: '900' },
  button: { flexShrink: 1, fontSize: 12, lineHeight: 18, fontWeight: '800', color: COLOR.onDark },
});
