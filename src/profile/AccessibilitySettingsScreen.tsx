import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Screen } from '@/design/basics/Screen';
import { Row, Stack } from '@/design/basics/Stack';
import { SwitchRow } from '@/design/basics/SwitchRow';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { Note } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/profile';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import AppHeader from '@/shared/header/AppHeader';
import { Speak, useVoice } from '@/shared/speech/Speak';
import { ModeCard } from './ModeCard';
import { nearestStep, STEPS } from './textSteps';

/** How the person reads: the app's look, its text size, and reading aloud. Each change shows at once. */
export function AccessibilitySettingsScreen() {
  const t = useText();
  const { largeText, setLargeText, resetDefaults } = useAccessibility();
  return (
    <Screen header={<AppHeader />} title={t('asx_display_reading')} gap="xxl">
      <Section title={t('asx_app_style')}>
        <AppStyle />
      </Section>
      <Note icon="information-circle-outline" text={t('asx_bigger_text_and_app_style')} />
      <Section title={t('asx_big_text')}>
        <SwitchRow
          title={t('asx_use_larger_text_everywhere')}
          body={t('asx_boosts_font_size_across_the')}
          value={largeText}
          onChange={setLargeText}
        />
      </Section>
      <Section title={t('asx_text_size')}>
        <TextSize />
      </Section>
      <Section title={t('asx_read_aloud')}>
        <ReadAloud />
      </Section>
      <Section title={t('asx_voice_input')}>
        <Row gap="md" pad="lg" radius={RADIUS.md} background={COLOR.brandTint}>
          <Icon name="mic" size={22} tone="brand" />
          <Text grow leading={1.45} tone="body">
            {t('asx_wherever_you_see_a_mic')}
          </Text>
        </Row>
      </Section>
      <Button
        look="text"
        color={COLOR.muted}
        icon="refresh"
        label={t('asx_reset_to_defaults')}
        text={{ size: 'label' }}
        onPress={resetDefaults}
      />
    </Screen>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Stack gap="sm">
      <Text heading size="label" weight={900} tone="muted" style={styles.capitals}>
        {title}
      </Text>
      <Card radius={RADIUS.md} border={COLOR.lineStrong}>
        {children}
      </Card>
    </Stack>
  );
}

function AppStyle() {
  const t = useText();
  const { isEasy, setUiMode } = useAccessibility();
  return (
    <>
      <Row wrap accessibilityRole="radiogroup" gap="md" align="stretch">
        <ModeCard
          active={!isEasy}
          onPress={() => setUiMode('full')}
          title={t('asx_all_the_details')}
          subtitle={t('asx_more_on_screen_smaller_text')}
          preview="lines"
        />
        <ModeCard
          active={isEasy}
          onPress={() => setUiMode('easy')}
          title={t('asx_big_pictures')}
          subtitle={t('asx_bigger_text_bigger_buttons')}
          preview="grid"
        />
      </Row>
      <Text size="label" leading={1.45} tone="muted">
        {t('asx_both_show_everything_and_cost')}
      </Text>
    </>
  );
}

function TextSize() {
  const t = useText();
  const { lang } = useLanguage();
  const { font, fontScale, setFontScale } = useAccessibility();
  const marked = nearestStep(fontScale);
  return (
    <>
      <Row gap="sm" align="stretch">
        {STEPS.map((step) => (
          <Button
            key={step.key}
            grow
            look={step === marked ? 'filled' : 'outlined'}
            color={step === marked ? COLOR.brand : COLOR.ink}
            label="A"
            a11y={`A: ${step[lang]}`}
            selected={step === marked}
            text={{ fixed: true, size: Math.round((font.body / fontScale) * step.multiplier) }}
            padX={0}
            radius={RADIUS.sm}
            style={styles.step}
            onPress={() => setFontScale(step.multiplier)}
          />
        ))}
      </Row>
      <Text size="label" weight={700} tone="muted" align="center">{`${marked[lang]} — ${fontScale.toFixed(2)}x`}</Text>
      <Card gap="xs" radius={RADIUS.md} background={COLOR.brandTint} border={COLOR.brandBorder}>
        <Text size="title" weight={800}>
          {t('asx_preview')}
        </Text>
        <Text leading={1.5} tone="body">
          {t('asx_hello_this_is_a_sample')}
        </Text>
      </Card>
    </>
  );
}

function ReadAloud() {
  const t = useText();
  const { ttsEnabled, setTtsEnabled } = useAccessibility();
  const hasVoice = useVoice(useLanguage().lang);
  return (
    <>
      <SwitchRow
        title={t('asx_enable_read_aloud_buttons')}
        body={t('asx_contest_rules_and_entries_can')}
        value={ttsEnabled}
        onChange={setTtsEnabled}
      />
      <Row gap="md" aria-disabled={!ttsEnabled} style={[styles.test, !ttsEnabled && styles.off]}>
        <Speak text={t('asx_hello_this_is_a_sample')} size={26} />
        <Text grow size="label" leading={1.35} tone="muted">
          {t(hasVoice ? 'asx_tap_speaker_to_test' : 'asx_no_voice')}
        </Text>
      </Row>
    </>
  );
}

const styles = StyleSheet.create({
  capitals: { letterSpacing: 0.5, textTransform: 'uppercase' },
  // All steps share one row, however large the touch size is.
  step: { minWidth: 0 },
  test: { paddingTop: SPACE.md, borderTopWidth: 1, borderTopColor: COLOR.line },
  off: { opacity: 0.5 },
});
