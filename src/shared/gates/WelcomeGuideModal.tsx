import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Dots } from '@/design/basics/Dots';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { PrimaryButton } from '@/design/forms/onboardingUi';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { SafeModal } from '@/design/overlays/SafeModal';
import { findText, useText } from '@/design/texts/common';
import { useAccessibility } from '@/design/theme/accessibility';
import { GUIDE } from '@/design/theme/gates';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { claimWelcomeBonus, getSignupConfig, markWelcomeGuideSeen } from '@/lib/api/onboarding';
import { useItem } from '@/lib/loading/useItem';
import { profileStore } from '@/state/profileStore';

type Slide = { icon: Glyph; tone: string; tint: string };

/** Credits, reputation, trust, vote power, verification. */
const SLIDES: [Slide, ...Slide[]] = [
  { icon: 'wallet-outline', tone: COLOR.brand, tint: COLOR.brandTint },
  { icon: 'star-outline', tone: GUIDE.reputation, tint: COLOR.brandTintAlt },
  { icon: 'shield-checkmark-outline', tone: GUIDE.trust, tint: MODULE.market.tint },
  { icon: 'flash-outline', tone: COLOR.brandDeep, tint: COLOR.brandTint },
  { icon: 'checkmark-circle-outline', tone: COLOR.success, tint: COLOR.successTint },
];

type Props = { visible: boolean; onClose?: () => void };

/** Explains the scores that the app gives to people and what they do. Closing it once counts as having seen it. */
export function WelcomeGuideModal({ visible, onClose }: Props) {
  const t = useText();
  function finish() {
    void rememberSeen();
    onClose?.();
  }
  return (
    <SafeModal
      visible={visible}
      onClose={finish}
      label={t('x_welcome_guide_moda_how_nuvato_works')}
      showCloseButton={false}
      closeOnBackdrop={false}
      noScroll
    >
      <Slides onFinish={finish} />
    </SafeModal>
  );
}

async function rememberSeen() {
  // The sign-up doesn't wait for the welcome credits, which a weak network may have held up. They are paid only once.
  void claimWelcomeBonus(0);
  const saved = await markWelcomeGuideSeen();
  const userId = profileStore.get()?.id;
  if (saved.ok && userId) await profileStore.refresh(userId).catch(() => {});
}

async function allBonuses() {
  const { welcomeBonusL0, welcomeBonusL1, welcomeBonusL2 } = await getSignupConfig();
  return welcomeBonusL0 + welcomeBonusL1 + welcomeBonusL2;
}

function Slides({ onFinish }: { onFinish: () => void }) {
  const t = useText();
  const { lang } = useLanguage();
  const { tap } = useAccessibility();
  const [index, setIndex] = useState(0);
  const isLast = index === SLIDES.length - 1;
  const { icon, tone, tint } = SLIDES[index] ?? SLIDES[0];
  const nc = useItem('bonuses', allBonuses).item;
  const [title, body, tip] = [1, 2, 3].map((n) =>
    findText(`x_welcome_slide_${3 * index + n}`, lang, { nc: nc ?? '…' }),
  );
  return (
    <>
      <Row gap="sm" style={styles.header}>
        <Icon name="book-outline" tone="brandDeep" />
        <Text heading grow size="title" weight={800}>
          {t('x_welcome_guide_moda_how_nuvato_works')}
        </Text>
        <Button
          look="text"
          label={t(isLast ? 'done' : 'dr_skip')}
          iconRight={isLast ? 'checkmark' : 'chevron-forward'}
          iconSize={16}
          color={COLOR.body}
          background={COLOR.fill}
          radius={RADIUS.chip}
          gap="xs"
          padX="lg"
          onPress={onFinish}
        />
      </Row>
      <Dots page={index} count={SLIDES.length} />
      {/* A new one for each slide, so that each begins at its top. */}
      <ScrollView key={index} tabIndex={0} style={styles.slide}>
        <Stack align="center" gap="md" padY="xl">
          <IconTile name={icon} size={74} iconSize={38} radius={RADIUS.cardLg} color={tone} background={tint} />
          <Text heading size="h2" weight={900} align="center">
            {title}
          </Text>
          <Text size="title" leading={1.5} tone="body" align="center">
            {body}
          </Text>
          {tip ? (
            <Row align="flex-start" gap="sm" pad="lg" radius={RADIUS.sm} background={COLOR.warnTint}>
              <Icon name="bulb-outline" size={18} tone="warn" />
              <Text shrink weight={600} leading={1.5} tone="warn">
                {tip}
              </Text>
            </Row>
          ) : null}
        </Stack>
      </ScrollView>
      <Row wrap gap="md">
        {index > 0 ? (
          <Tap
            center
            radius={RADIUS.chip}
            background={COLOR.fill}
            label={a11yLabel('a11y_back')}
            onPress={() => setIndex(index - 1)}
          >
            <Icon name="arrow-back" />
          </Tap>
        ) : (
          <View style={{ width: tap }} />
        )}
        <Text size="meta" tone="muted" align="center" numberOfLines={1}>{`${index + 1} / ${SLIDES.length}`}</Text>
        {isLast ? (
          <PrimaryButton
            label={t('x_welcome_guide_moda_let_s_go')}
            icon="rocket-outline"
            onPress={onFinish}
            style={styles.next}
          />
        ) : (
          <PrimaryButton
            label={t('next')}
            iconRight="arrow-forward"
            onPress={() => setIndex(index + 1)}
            style={styles.next}
          />
        )}
      </Row>
    </>
  );
}

const styles = StyleSheet.create({
  header: { marginBottom: SPACE.md },
  slide: { flexGrow: 0, flexShrink: 1 },
  next: { flexGrow: 1 },
});
