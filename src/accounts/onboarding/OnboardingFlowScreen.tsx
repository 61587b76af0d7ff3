import Ionicons from '@expo/vector-icons/Ionicons';
import { useLayoutEffect, useRef } from 'react';
import { ActivityIndicator, KeyboardAvoidingView, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { C, ProgressBar } from '@/design/forms/onboardingUi';
import { at } from '@/design/texts/accounts';
import type { FontTable } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { WIZARD } from './onboardingTexts';
import { StepIdentityScreen } from './StepIdentityScreen';
import { StepLocationScreen } from './StepLocationScreen';
import { StepSecureScreen } from './StepSecureScreen';
import { useWizard } from './useWizard';

const SCREENS = { identity: StepIdentityScreen, location: StepLocationScreen, secure: StepSecureScreen };

export function OnboardingFlowScreen() {
  const { lang, steps, step, back, switchLanguage, props } = useWizard();
  const { top, left, right, bottom } = useSafeAreaInsets();
  const styles = useFontStyles(wizardStyles);
  const current = steps[step] ?? 'identity';
  const Step = SCREENS[current];
  const scroll = useRef<ScrollView>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page begins at its top, and the last step has two
  useLayoutEffect(() => scroll.current?.scrollTo({ y: 0, animated: false }), [current, props?.state.codeSent]);
  return (
    <View style={[styles.page, { paddingTop: top, paddingLeft: left, paddingRight: right }]}>
      <View style={styles.header}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={at('ofsx_back', lang)}
          hitSlop={10}
          onPress={back}
          style={styles.back}
        >
          <Ionicons name="chevron-back" size={24} color={C.text} />
        </Pressable>
        <View style={styles.middle}>
          {props && (
            <>
              <Text style={styles.counter}>
                {WIZARD.step[lang].replace('{n}', `${step + 1}`).replace('{all}', `${steps.length}`)}
              </Text>
              <Text style={styles.title}>{WIZARD[current][lang]}</Text>
            </>
          )}
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={at('x_onboarding_flow_change_language', lang)}
          hitSlop={10}
          onPress={switchLanguage}
          style={styles.language}
        >
          <View style={styles.pill}>
            <Text style={styles.languageName}>{at('ofsx_txt', lang)}</Text>
          </View>
        </Pressable>
      </View>
      <View style={styles.progress}>{props && <ProgressBar step={step} total={steps.length} />}</View>
      <KeyboardAvoidingView behavior="padding" style={styles.rest}>
        <ScrollView
          ref={scroll}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.content, { paddingBottom: 44 + bottom }]}
        >
          {props ? <Step {...props} /> : <ActivityIndicator color={C.accent} />}
        </ScrollView>
      </KeyboardAvoidingView>
    </View>
  );
}

/** However large the text, the header leaves room for the step itself. */
const wizardStyles = (font: FontTable) => {
  const side = Math.max(56, font.minTap);
  return StyleSheet.create({
    page: { flex: 1, backgroundColor: C.bg },
    header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12, paddingVertical: 10 },
    back: { width: side, height: side, borderRadius: side / 2, alignItems: 'center', justifyContent: 'center' },
    middle: { flex: 1, alignItems: 'center' },
    counter: {
      fontSize: Math.min(font.micro ?? font.label, 16),
      fontWeight: '700',
      letterSpacing: 0.5,
      textTransform: 'uppercase',
      color: C.textFaint,
    },
    title: { marginTop: 2, fontSize: Math.min(font.title, 20), fontWeight: '700', textAlign: 'center', color: C.text },
    language: { minWidth: side, minHeight: side, justifyContent: 'center' },
    pill: {
      minHeight: Math.round(side * 0.6),
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 10,
      borderRadius: 16,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.bgSubtle,
    },
    languageName: { fontSize: Math.min(font.meta, 16), fontWeight: '700', color: C.textMuted },
    progress: { paddingHorizontal: 24, paddingBottom: 4 },
    rest: { flex: 1 },
    content: { width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 24, paddingTop: 16 },
  });
};
