import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageTitle } from '@/design/basics/PageTitle';
import { SwitchRow } from '@/design/basics/SwitchRow';
import { useLanguage } from '@/design/language/language';
import { Note } from '@/design/listings/listingKit';
import { at } from '@/design/texts/profile';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, type FontTable, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import AppHeader from '@/shared/header/AppHeader';
import { Speak, useVoice } from '@/shared/speech/Speak';
import { nearestStep, STEPS } from './textSteps';

/** How the person reads: the app's look, its text size, and reading aloud. Each change shows at once. */
export function AccessibilitySettingsScreen() {
  const { lang } = useLanguage();
  const { left, right, bottom } = useSafeAreaInsets();
  const { tap, largeText, setLargeText, resetDefaults } = useAccessibility();
  const text = useFontStyles(texts);
  return (
    <View style={[styles.page, { paddingLeft: left, paddingRight: right }]}>
      <AppHeader />
      <PageTitle title={at('asx_display_reading', lang)} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: 40 + bottom }]}
      >
        <Section title={at('asx_app_style', lang)}>
          <AppStyle />
        </Section>
        <Note icon="information-circle-outline" text={at('asx_bigger_text_and_app_style', lang)} />
        <Section title={at('asx_big_text', lang)}>
          <SwitchRow
            title={at('asx_use_larger_text_everywhere', lang)}
            body={at('asx_boosts_font_size_across_the', lang)}
            value={largeText}
            onChange={setLargeText}
          />
        </Section>
        <Section title={at('asx_text_size', lang)}>
          <TextSize />
        </Section>
        <Section title={at('asx_read_aloud', lang)}>
          <ReadAloud />
        </Section>
        <Section title={at('asx_voice_input', lang)}>
          <View style={styles.mic}>
            <Ionicons name="mic" size={22} color={COLOR.brand} />
            <Text style={[text.body, styles.grow]}>{at('asx_wherever_you_see_a_mic', lang)}</Text>
          </View>
        </Section>
        <Pressable accessibilityRole="button" onPress={resetDefaults} style={[styles.reset, { minHeight: tap }]}>
          <Ionicons name="refresh" size={16} color={COLOR.muted} />
          <Text style={text.reset}>{at('asx_reset_to_defaults', lang)}</Text>
        </Pressable>
      </ScrollView>
    </View>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  const text = useFontStyles(texts);
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={text.section}>
        {title}
      </Text>
      <View style={styles.card}>{children}</View>
    </View>
  );
}

function AppStyle() {
  const { lang } = useLanguage();
  const { isEasy, setUiMode } = useAccessibility();
  const text = useFontStyles(texts);
  return (
    <>
      <View accessibilityRole="radiogroup" style={styles.modes}>
        <ModeCard
          active={!isEasy}
          onPress={() => setUiMode('full')}
          title={at('asx_all_the_details', lang)}
          subtitle={at('asx_more_on_screen_smaller_text', lang)}
          preview="lines"
        />
        <ModeCard
          active={isEasy}
          onPress={() => setUiMode('easy')}
          title={at('asx_big_pictures', lang)}
          subtitle={at('asx_bigger_text_bigger_buttons', lang)}
          preview="grid"
        />
      </View>
      <Text style={text.hint}>{at('asx_both_show_everything_and_cost', lang)}</Text>
    </>
  );
}

type ModeCardProps = {
  active: boolean;
  onPress: () => void;
  title: string;
  subtitle: string;
  preview: 'lines' | 'grid';
};

function ModeCard({ active, onPress, title, subtitle, preview }: ModeCardProps) {
  const text = useFontStyles(texts);
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={`${title}. ${subtitle}`}
      aria-checked={active}
      onPress={onPress}
      style={[styles.mode, active && styles.activeMode]}
    >
      {preview === 'lines' ? (
        <View style={styles.lines}>
          {(['90%', '70%', '80%', '55%', '75%'] as const).map((width) => (
            <View key={width} style={[styles.line, { width }]} />
          ))}
        </View>
      ) : (
        <View style={styles.grid}>
          {(['rentals', 'jobs', 'market', 'events'] as const).map((key) => (
            <View
              key={key}
              style={[styles.tile, { backgroundColor: MODULE[key].tint, borderColor: MODULE[key].accent }]}
            />
          ))}
        </View>
      )}
      <Text style={[text.title, active && { color: COLOR.brandDeep }]}>{title}</Text>
      <Text style={text.subtitle}>{subtitle}</Text>
      {active && <Ionicons name="checkmark-circle" size={20} color={COLOR.brand} style={styles.check} />}
    </Pressable>
  );
}

function TextSize() {
  const { lang } = useLanguage();
  const { font, fontScale, setFontScale, tap } = useAccessibility();
  const text = useFontStyles(texts);
  const marked = nearestStep(fontScale);
  return (
    <>
      <View style={styles.steps}>
        {STEPS.map((step) => (
          <Pressable
            key={step.key}
            accessibilityRole="button"
            accessibilityLabel={step[lang]}
            aria-selected={step === marked}
            aria-pressed={step === marked}
            onPress={() => setFontScale(step.multiplier)}
            style={[styles.step, { minHeight: Math.max(tap, 48) }, step === marked && styles.markedStep]}
          >
            <Text
              style={[
                styles.letter,
                { fontSize: Math.round((font.body / fontScale) * step.multiplier) },
                step === marked && { color: COLOR.onDark },
              ]}
            >
              A
            </Text>
          </Pressable>
        ))}
      </View>
      <Text style={text.chosen}>{`${marked[lang]} — ${fontScale.toFixed(2)}x`}</Text>
      <View style={styles.preview}>
        <Text style={text.title}>{at('asx_preview', lang)}</Text>
        <Text style={text.sample}>{at('asx_hello_this_is_a_sample', lang)}</Text>
      </View>
    </>
  );
}

function ReadAloud() {
  const { lang } = useLanguage();
  const { ttsEnabled, setTtsEnabled } = useAccessibility();
  const hasVoice = useVoice(lang);
  const text = useFontStyles(texts);
  return (
    <>
      <SwitchRow
        title={at('asx_enable_read_aloud_buttons', lang)}
        body={at('asx_contest_rules_and_entries_can', lang)}
        value={ttsEnabled}
        onChange={setTtsEnabled}
      />
      <View style={[styles.row, styles.test, !ttsEnabled && { opacity: 0.5 }]}>
        <Speak text={at('asx_hello_this_is_a_sample', lang)} size={26} />
        <Text style={[text.subtitle, styles.grow]}>
          {at(hasVoice ? 'asx_tap_speaker_to_test' : 'asx_no_voice', lang)}
        </Text>
      </View>
    </>
  );
}

function texts(font: FontTable) {
  const lines = (fontSize: number, height: number) => ({ fontSize, lineHeight: Math.round(fontSize * height) });
  return StyleSheet.create({
    section: {
      fontSize: font.label,
      fontWeight: '900',
      letterSpacing: 0.5,
      textTransform: 'uppercase',
      color: COLOR.muted,
    },
    title: { fontSize: font.title, fontWeight: '800', color: COLOR.ink },
    subtitle: { ...lines(font.label, 1.35), color: COLOR.muted },
    hint: { ...lines(font.label, 1.45), color: COLOR.muted },
    body: { ...lines(font.body, 1.45), color: COLOR.body },
    sample: { ...lines(font.body, 1.5), color: COLOR.body },
    chosen: { fontSize: font.label, fontWeight: '700', textAlign: 'center', color: COLOR.muted },
    reset: { fontSize: font.label, fontWeight: '800', color: COLOR.muted },
  });
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR.bg },
  content: { padding: 16, gap: SPACE.xxl },
  grow: { flex: 1 },
  section: { gap: SPACE.sm },
  card: {
    gap: SPACE.md,
    padding: SPACE.lg,
    backgroundColor: COLOR.surface,
    borderWidth: 1,
    borderColor: COLOR.lineStrong,
    borderRadius: RADIUS.md,
  },
  modes: { flexDirection: 'row', gap: SPACE.md },
  mode: {
    flex: 1,
    gap: SPACE.xs,
    padding: SPACE.md,
    backgroundColor: COLOR.surface,
    borderWidth: 1.5,
    borderColor: COLOR.lineStrong,
    borderRadius: RADIUS.md,
  },
  activeMode: { borderColor: COLOR.brand, backgroundColor: COLOR.brandTint },
  check: { position: 'absolute', top: 8, right: 8 },
  lines: { height: 55, justifyContent: 'center', gap: 6, marginBottom: SPACE.xs },
  line: { height: 5, borderRadius: 3, backgroundColor: COLOR.lineStrong },
  grid: { flexDirection: 'row', flexWrap: 'wrap', width: 55, height: 55, gap: 7, marginBottom: SPACE.xs },
  tile: { width: 24, height: 24, borderWidth: 1, borderRadius: 7 },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  steps: { flexDirection: 'row', gap: SPACE.sm },
  step: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.surface,
    borderWidth: 1,
    borderColor: COLOR.lineStrong,
    borderRadius: RADIUS.sm,
  },
  markedStep: { backgroundColor: COLOR.brand, borderColor: COLOR.brand },
  letter: { fontWeight: '800', color: COLOR.ink },
  preview: {
    gap: SPACE.xs,
    padding: SPACE.lg,
    backgroundColor: COLOR.brandTint,
    borderWidth: 1,
    borderColor: COLOR.brandBorder,
    borderRadius: RADIUS.md,
  },
  test: { paddingTop: SPACE.md, borderTopWidth: 1, borderTopColor: COLOR.line },
  mic: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.lg,
    backgroundColor: COLOR.brandTint,
    borderRadius: RADIUS.md,
  },
  reset: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.lg,
  },
});
