/*
 * Chooses between the wrapped content and a notice with the next step, from the tier that
 * `useAccessTier` reports. Once the tier reaches `min`, the content is returned as it is; below
 * that, a `fallback` goes before the built-in card. The card leads guests to sign up and signed-in
 * people to verification, unless the caller brings handlers of its own. `onLocked` reports a
 * locked gate from an effect, whether the card or the fallback is shown.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/common';
import { COLOR, RADIUS } from '@/design/theme/theme';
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
  const t = useText();
  // The language is needed here just for the mark that ends the sentence, since the feature's name
  // is set in bold between the translated text and that mark.
  const { lang } = useLanguage();

  // Until the tier has loaded the gate doesn't count as locked, so the notice doesn't flash up and
  // `onLocked` isn't called with a tier that may still change.
  const locked = !loading && !isAtLeast(min);
  // This stands above the early returns because hooks must run in the same order on each render.
  // `onLocked` is a dependency, so a caller that passes a new function on each render is called
  // again each time while the gate is locked.
  useEffect(() => {
    if (locked) onLocked?.(tier);
  }, [locked, tier, onLocked]);
  if (!locked) return children;
  // A falsy `fallback`, `null` included, counts as none, and the notice appears.
  if (fallback) return fallback;

  const isGuest = tier === 'guest';
  const level = min === 'l2' ? 2 : 1;
  // Being a guest outweighs `min`: a guest at an `l2` gate is asked to sign up first, whereas
  // somebody on `l1` there gets `l2_needed` and a `focusLevel` of 2.
  const prompt = PROMPTS[isGuest ? 'guest' : level === 2 ? 'l2_needed' : 'l1_needed'];
  const signUp = onSignUp ?? (() => requireAuth());
  const upgrade = onUpgrade ?? (() => navigation.navigate('VerifyAccount', { focusLevel: level }));
  const gap = inline ? 'md' : 'lg';
  return (
    <Card
      gap={gap}
      pad={gap}
      radius={inline ? RADIUS.md : RADIUS.card}
      background={COLOR.brandTintAlt}
      border={COLOR.brandBorder}
    >
      <Row align="flex-start" gap="md">
        <IconTile
          name={isGuest ? 'log-in-outline' : 'shield-checkmark-outline'}
          size={inline ? 38 : 42}
          iconSize={inline ? 18 : 22}
          radius={RADIUS.sm}
          background={COLOR.brandTint}
        />
        <Stack grow gap="xs">
          <Text size={13} lineHeight={20} weight={800}>
            {t(prompt.title)}
          </Text>
          <Text size={12} lineHeight={18} tone="body">
            {t(prompt.body)}
          </Text>
          <Text size={11} lineHeight={17} tone="body">
            {isGuest
              ? t('x2_access_gate_you_need_to_sign_in')
              : t('x2_access_gate_you_need_verification_to_use', { reqLabel: `Level ${level}` })}
            <Text weight={900}>{feature ?? t('x2_access_gate_this_feature')}</Text>
            {lang === 'hi' ? '।' : '.'}
          </Text>
        </Stack>
      </Row>
      <Button
        label={t(prompt.button)}
        iconRight="arrow-forward"
        iconSize={16}
        radius={RADIUS.sm}
        text={{ size: 12, lineHeight: 18 }}
        onPress={isGuest ? signUp : upgrade}
      />
    </Card>
  );
}
