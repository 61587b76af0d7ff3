/*
 * Shows a bottom sheet that either asks for a higher verification level or confirms that it has
 * been reached. `gateCopy` supplies the texts for the variant, and the presence of a
 * `titleVerified` among them decides whether the confirming form exists at all. From this and the
 * two levels comes `isDone`, which switches the icon, texts and main button together and leaves
 * out the badge, benefits, explainer and "later" button. The caller owns `visible`; the sheet just
 * reports presses.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { CloseButton } from '@/design/basics/CloseButton';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { useAccessibility } from '@/design/theme/accessibility';
import { BRAND } from '@/design/theme/gates';
import { RADIUS, SPACE } from '@/design/theme/theme';
import { VerificationExplainer } from './VerificationExplainer';
import { type GateVariant, gateCopy, safetyLine } from './verificationCopy';

type Props = {
  visible: boolean;
  onClose(): void;
  variant?: GateVariant;
  myLevel?: number;
  /**
   * Compared with `myLevel` for the confirming form. It doesn't alter the badge or the benefits,
   * which follow `variant`.
   */
  requiredLevel?: number;
  /**
   * Left out, the main button simply closes the sheet. With a handler given, `onClose` isn't
   * called as well, so the handler has to see to hiding the sheet.
   */
  onVerify?(): void;
  /**
   * Passed on to the copy, the safety line and the explainer, so that the whole sheet speaks one
   * language.
   */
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
  // Raises the least size of the main button for people who need larger targets, but never below
  // 48: a `tap` of 44 gives 48, one of 56 gives 56.
  const { tap } = useAccessibility();
  const isPosted = copy.titleVerified !== undefined;
  // A required level of 0 or one that isn't a number falls back to 2, so `myLevel` 0 can't pass as
  // done by accident. With 1 of 2 reached the sheet still asks. A variant without `titleVerified`
  // asks at any level.
  const isDone = isPosted && Number(myLevel) >= (Number(requiredLevel) || 2);
  // Also the sheet's `label`, so what is announced matches what is seen.
  const heading = (isDone && copy.titleVerified) || copy.title;
  return (
    <SafeBottomSheet visible={visible} onClose={onClose} label={heading} showCloseButton={false} noScroll>
      <CloseButton size={22} color={BRAND.faint} onPress={onClose} style={styles.close} />
      <ScrollView tabIndex={0} bounces={false} style={styles.body}>
        <Stack align="center" gap="md" padY="lg">
          <IconTile
            name={isDone ? 'checkmark-circle' : isPosted ? 'sparkles' : 'shield-checkmark'}
            size={72}
            color={isDone ? BRAND.green : BRAND.orange}
            background={isDone ? BRAND.greenSoft : BRAND.orangeSoft}
          />
          {!isDone && (
            <Pill
              label={copy.badge}
              icon="lock-open-outline"
              color={BRAND.orange}
              background={BRAND.orangeSoft}
              padX="md"
              text={{ size: 12, lineHeight: 18 }}
              style={styles.badge}
            />
          )}
          <Text heading size={19} lineHeight={28} weight={900} align="center" color={BRAND.ink}>
            {heading}
          </Text>
          {title ? (
            <Text {...STRONG} lines={2} align="center" color={BRAND.orange}>
              {title}
            </Text>
          ) : null}
          <Text size={13.5} lineHeight={21} align="center" color={BRAND.sub}>
            {(isDone && copy.subtitleVerified) || copy.subtitle}
          </Text>
          {!isDone && (
            <Stack gap="md" style={styles.reasons}>
              {copy.benefits.map((benefit) => (
                <Row key={benefit} gap="md">
                  <Icon name="checkmark-circle" color={BRAND.green} />
                  <Text {...STRONG} grow color={BRAND.ink}>
                    {benefit}
                  </Text>
                </Row>
              ))}
              <Row gap="md" pad="md" radius={RADIUS.sm} background={BRAND.greenSoft}>
                <Icon name="lock-closed" size={16} color={BRAND.green} />
                <Text grow size={12.5} lineHeight={19} color={BRAND.ink}>
                  {safetyLine(lang)}
                </Text>
              </Row>
              <VerificationExplainer compact lang={lang} myLevel={myLevel} />
            </Stack>
          )}
        </Stack>
      </ScrollView>
      <Button
        label={(isDone && copy.doneVerified) || copy.cta}
        {...(!isDone && { icon: 'shield-checkmark', iconRight: 'arrow-forward' })}
        color={BRAND.orange}
        text={{ size: 15, lineHeight: 22, weight: 900, color: BRAND.ink }}
        least={Math.max(48, tap)}
        onPress={isDone ? onClose : onVerify}
        style={styles.button}
      />
      {!isDone && <Button look="text" label={copy.later} color={BRAND.sub} text={STRONG} onPress={onClose} />}
    </SafeBottomSheet>
  );
}

/**
 * Shared by the title line, the benefits and the "later" button, which takes it as its `text`.
 */
const STRONG = { size: 14, lineHeight: 21, weight: 700 } as const;

/**
 * `close` is taken out of the flow and raised with `zIndex`, since the scrolling body comes after
 * it and would otherwise lie on top and take its presses.
 */
const styles = StyleSheet.create({
  close: { position: 'absolute', top: 4, right: 6, zIndex: 1 },
  // The line shows that there is more to scroll to.
  body: { flexGrow: 0, flexShrink: 1, borderBottomWidth: 1, borderBottomColor: BRAND.line },
  badge: { alignSelf: 'center' },
  reasons: { alignSelf: 'stretch', paddingTop: SPACE.sm },
  button: { marginTop: SPACE.md },
});
