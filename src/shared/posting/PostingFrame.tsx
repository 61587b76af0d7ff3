import { type ReactNode, useEffect, useRef, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppFooter } from '@/design/basics/AppFooter';
import { FORM_NO_AUTOFILL } from '@/design/basics/inputPresets';
import { PageTitle } from '@/design/basics/PageTitle';
import { PrimaryButton, SecondaryButton } from '@/design/forms/onboardingUi';
import { StepBar } from '@/design/forms/StepBar';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, type ModuleKey, SPACE } from '@/design/theme/theme';
import { onKeyboardHeight, scrollToFocusedInput } from '@/platform/focusedInput';
import AppHeader from '../header/AppHeader';
import { useFooterBase } from '../navigation/useHasTabBar';

type Props = {
  moduleKey: ModuleKey;
  title: string;
  /** Missing where everything is asked at once. */
  steps?: string[];
  /** Counted from 0. */
  step?: number;
  /** Stands above every step, such as what has been chosen so far. */
  banner?: ReactNode;
  /** Why the person can't go on yet. */
  blocker?: string;
  back?: { label: string; disabled?: boolean; onPress: () => void };
  next: { label: string; icon?: Glyph; busy?: boolean; disabled?: boolean; onPress: () => void };
  /** False while a finger moves something in the page, such as a map. */
  scrolls?: boolean;
  children: ReactNode;
};

const SPACE_BELOW = 40;

/** The page of a form that posts something in steps: where one is, what is asked, the way back and on. */
export function PostingFrame({
  moduleKey,
  title,
  steps,
  step = 0,
  banner,
  blocker,
  back,
  next,
  scrolls = true,
  children,
}: Props) {
  const { left, right } = useSafeAreaInsets();
  const { font, tap } = useAccessibility();
  const keyboardHeight = useKeyboardHeight();
  const footerBase = useFooterBase();
  const scrollView = useRef<ScrollView>(null);
  const { dark } = MODULE[moduleKey];
  const button = { minHeight: Math.max(48, tap) };
  return (
    <View style={[styles.page, { paddingLeft: left, paddingRight: right }]}>
      <AppHeader />
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        <ScrollView
          // Each step begins at its top.
          key={step}
          ref={scrollView}
          scrollEnabled={scrolls}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingBottom: SPACE_BELOW + 0.35 * keyboardHeight }}
          style={styles.fill}
        >
          <PageTitle title={title} />
          {steps && <StepBar steps={steps} step={step} color={dark} />}
          {banner}
          <View
            {...FORM_NO_AUTOFILL}
            onFocus={(event) => scrollToFocusedInput(scrollView.current, event)}
            style={styles.content}
          >
            {children}
          </View>
        </ScrollView>
        {blocker ? (
          <Text accessibilityLiveRegion="polite" style={[styles.blocker, { fontSize: font.meta }]}>
            {blocker}
          </Text>
        ) : null}
        <AppFooter base={footerBase}>
          {back && <SecondaryButton icon="chevron-back" {...back} style={[styles.back, button]} />}
          <PrimaryButton
            label={next.label}
            iconRight={next.icon}
            busy={next.busy}
            disabled={next.disabled}
            onPress={next.onPress}
            style={[styles.next, button, !next.disabled && !next.busy && { backgroundColor: dark }]}
          />
        </AppFooter>
      </KeyboardAvoidingView>
    </View>
  );
}

function useKeyboardHeight() {
  const [height, setHeight] = useState(0);
  useEffect(() => onKeyboardHeight(setHeight), []);
  return height;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR.surface },
  fill: { flex: 1 },
  content: { gap: SPACE.lg, padding: SPACE.lg },
  blocker: {
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
    backgroundColor: COLOR.warnTint,
    fontWeight: '700',
    textAlign: 'center',
    color: COLOR.warn,
  },
  back: { flexShrink: 1 },
  next: { flex: 1 },
});
