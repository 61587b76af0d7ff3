import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Dots } from '@/design/basics/Dots';
import { PrimaryButton } from '@/design/forms/onboardingUi';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { SafeModal } from '@/design/overlays/SafeModal';
import { at, findText } from '@/design/texts/common';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, type FontTable, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { claimWelcomeBonus, markWelcomeGuideSeen } from '@/lib/api/onboarding';
import { profileStore } from '@/state/profileStore';

type Slide = { icon: Glyph; tone: string; tint: string };

/** Credits, reputation, trust, vote power, verification. */
const SLIDES: [Slide, ...Slide[]] = [
  { icon: 'wallet-outline', tone: COLOR.brand, tint: COLOR.brandTint },
  { icon: 'star-outline', tone: '#F59E0B', tint: COLOR.brandTintAlt },
  { icon: 'shield-checkmark-outline', tone: '#0EA5A4', tint: MODULE.market.tint },
  { icon: 'flash-outline', tone: COLOR.brandDeep, tint: COLOR.brandTint },
  { icon: 'checkmark-circle-outline', tone: COLOR.success, tint: COLOR.successTint },
];

type Props = { visible: boolean; onClose?: () => void };

/** Explains by what the app measures people and what they do. Whoever has closed it once counts as having seen it. */
export function WelcomeGuideModal({ visible, onClose }: Props) {
  const { lang } = useLanguage();
  function finish() {
    void rememberSeen();
    onClose?.();
  }
  return (
    <SafeModal
      visible={visible}
      onClose={finish}
      label={at('x_welcome_guide_moda_how_nuvato_works', lang)}
      showCloseButton={false}
      closeOnBackdrop={false}
      noScroll
    >
      <Slides onFinish={finish} />
    </SafeModal>
  );
}

async function rememberSeen() {
  // The sign-up doesn't wait for the credits of the welcome, which a weak line may have kept back. They come once.
  void claimWelcomeBonus(0);
  const saved = await markWelcomeGuideSeen();
  const userId = profileStore.get()?.id;
  if (saved.ok && userId) await profileStore.refresh(userId).catch(() => {});
}

function Slides({ onFinish }: { onFinish: () => void }) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);
  const [index, setIndex] = useState(0);
  const isLast = index === SLIDES.length - 1;
  const { icon, tone, tint } = SLIDES[index] ?? SLIDES[0];
  const [title, body, tip] = [1, 2, 3].map((n) => findText(`x_welcome_slide_${3 * index + n}`, lang));
  return (
    <>
      <View style={styles.header}>
        <Ionicons name="book-outline" size={20} color={COLOR.brandDeep} />
        <Text accessibilityRole="header" style={styles.heading}>
          {at('x_welcome_guide_moda_how_nuvato_works', lang)}
        </Text>
        <Pressable accessibilityRole="button" onPress={onFinish} style={styles.skip}>
          <Text style={styles.skipLabel}>{at(isLast ? 'done' : 'dr_skip', lang)}</Text>
          <Ionicons name={isLast ? 'checkmark' : 'chevron-forward'} size={16} color={COLOR.body} />
        </Pressable>
      </View>
      <Dots page={index} count={SLIDES.length} />
      {/* A new one for each slide, so that each begins at its top. */}
      <ScrollView key={index} style={styles.slide} contentContainerStyle={styles.content}>
        <View style={[styles.picture, { backgroundColor: tint }]}>
          <Ionicons name={icon} size={38} color={tone} />
        </View>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.body}>{body}</Text>
        {tip ? (
          <View style={styles.tip}>
            <Ionicons name="bulb-outline" size={18} color={COLOR.warn} />
            <Text style={styles.tipText}>{tip}</Text>
          </View>
        ) : null}
      </ScrollView>
      <View style={styles.footer}>
        {index > 0 ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={a11yLabel('a11y_back')}
            onPress={() => setIndex(index - 1)}
            style={styles.back}
          >
            <Ionicons name="arrow-back" size={20} color={COLOR.body} />
          </Pressable>
        ) : (
          <View style={styles.noBack} />
        )}
        <Text numberOfLines={1} style={styles.counter}>{`${index + 1} / ${SLIDES.length}`}</Text>
        {isLast ? (
          <PrimaryButton
            label={at('x_welcome_guide_moda_let_s_go', lang)}
            icon="rocket-outline"
            onPress={onFinish}
            style={styles.next}
          />
        ) : (
          <PrimaryButton
            label={at('next', lang)}
            iconRight="arrow-forward"
            onPress={() => setIndex(index + 1)}
            style={styles.next}
          />
        )}
      </View>
    </>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    header: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm, marginBottom: SPACE.md },
    heading: { flex: 1, fontSize: font.title, fontWeight: '800', color: COLOR.ink },
    skip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.xs,
      minHeight: font.minTap,
      paddingHorizontal: SPACE.lg,
      borderRadius: RADIUS.chip,
      backgroundColor: COLOR.fill,
    },
    skipLabel: { fontSize: font.body, fontWeight: '700', color: COLOR.body },
    slide: { flexGrow: 0, flexShrink: 1 },
    content: { alignItems: 'center', gap: SPACE.md, paddingVertical: SPACE.xl },
    picture: { padding: SPACE.xl, borderRadius: RADIUS.cardLg },
    title: { fontSize: font.h2, fontWeight: '900', textAlign: 'center', color: COLOR.ink },
    body: { fontSize: font.title, lineHeight: font.title * 1.5, textAlign: 'center', color: COLOR.body },
    tip: {
      flexDirection: 'row',
      gap: SPACE.sm,
      padding: SPACE.lg,
      borderRadius: RADIUS.sm,
      backgroundColor: COLOR.warnTint,
    },
    tipText: { flexShrink: 1, fontSize: font.body, lineHeight: font.body * 1.5, fontWeight: '600', color: COLOR.warn },
    footer: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACE.md },
    back: {
      width: font.minTap,
      height: font.minTap,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: RADIUS.chip,
      backgroundColor: COLOR.fill,
    },
    noBack: { width: font.minTap },
    counter: { fontSize: font.meta, textAlign: 'center', color: COLOR.muted },
    next: { flexGrow: 1 },
  });
