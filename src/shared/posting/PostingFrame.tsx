import { type ReactNode, useEffect, useState } from 'react';
import { FORM_NO_AUTOFILL } from '@/design/basics/inputPresets';
import { PageTitle } from '@/design/basics/PageTitle';
import { Screen } from '@/design/basics/Screen';
import { Scroll } from '@/design/basics/Scroll';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { PrimaryButton, SecondaryButton } from '@/design/forms/onboardingUi';
import { StepBar } from '@/design/forms/StepBar';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, type ModuleKey } from '@/design/theme/theme';
import { onKeyboardHeight } from '@/platform/focusedInput';
import AppHeader from '../header/AppHeader';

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
  const { tap } = useAccessibility();
  const keyboardHeight = useKeyboardHeight();
  const { dark } = MODULE[moduleKey];
  const minHeight = Math.max(48, tap);
  return (
    <Screen
      header={<AppHeader />}
      background={COLOR.surface}
      scroll={false}
      footer={
        <>
          {back && <SecondaryButton icon="chevron-back" {...back} style={{ minHeight, flexShrink: 1 }} />}
          <PrimaryButton
            label={next.label}
            iconRight={next.icon}
            busy={next.busy}
            disabled={next.disabled}
            onPress={next.onPress}
            style={[{ minHeight, flex: 1 }, !next.disabled && !next.busy && { backgroundColor: dark }]}
          />
        </>
      }
    >
      <Scroll
        // Each step begins at its top.
        key={step}
        // A preview has nothing else that a browser's keyboard could scroll it by.
        tabIndex={0}
        scrollEnabled={scrolls}
        keyboardDismissMode="on-drag"
        contentContainerStyle={{ paddingBottom: SPACE_BELOW + 0.35 * keyboardHeight }}
      >
        <PageTitle title={title} />
        {steps && <StepBar steps={steps} step={step} color={dark} />}
        {banner}
        <Stack {...FORM_NO_AUTOFILL} gap="lg" pad="lg">
          {children}
        </Stack>
      </Scroll>
      {blocker ? (
        <Stack padX="lg" padY="sm" background={COLOR.warnTint}>
          <Text accessibilityLiveRegion="polite" size="meta" weight={700} tone="warn" align="center">
            {blocker}
          </Text>
        </Stack>
      ) : null}
    </Screen>
  );
}

function useKeyboardHeight() {
  const [height, setHeight] = useState(0);
  useEffect(() => onKeyboardHeight(setHeight), []);
  return height;
}
