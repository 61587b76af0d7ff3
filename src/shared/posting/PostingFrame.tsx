import { type ComponentProps, type ReactNode, useEffect, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';
import { FORM_NO_AUTOFILL } from '@/design/basics/inputPresets';
import { PageTitle } from '@/design/basics/PageTitle';
import { Screen } from '@/design/basics/Screen';
import { Scroll } from '@/design/basics/Scroll';
import { Stack } from '@/design/basics/Stack';
import { useFocusOnChange } from '@/design/basics/useFocusOnChange';
import { type Missing, Places, useQuestions } from '@/design/forms/Asked';
import { PrimaryButton, SecondaryButton } from '@/design/forms/onboardingUi';
import { type Step, StepBar } from '@/design/forms/StepBar';
import { useTakesTaps } from '@/design/overlays/useTakesTaps';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, type ModuleKey } from '@/design/theme/theme';
import { onKeyboardHeight } from '@/platform/focusedInput';
import AppHeader from '../header/AppHeader';
import { BeforeYouPost } from './BeforeYouPost';
import { MissingLine } from './MissingLine';

type Props = {
  moduleKey: ModuleKey;
  title: string;
  /** The form's own colour, where it is not the module's. */
  color?: string;
  /** Left out where everything is asked at once. */
  steps?: Step[];
  /** Counted from 0. */
  step?: number;
  /** Lets a press on a step open it. */
  jumps?: ComponentProps<typeof StepBar>['jumps'];
  /** For what is posted at the end: whether that will be possible, and affordable, is said at once. */
  post?: ComponentProps<typeof BeforeYouPost>;
  /** Stands above every step, such as what has been chosen so far. */
  banner?: ReactNode;
  /** Why the person can't go on yet. */
  missing?: Missing;
  back?: { label: string; disabled?: boolean; onPress: () => void };
  /** Unless it is disabled, a press while something is missing leads there too. */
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
  color = MODULE[moduleKey].dark,
  steps,
  step = 0,
  jumps,
  post,
  banner,
  missing,
  back,
  next,
  scrolls = true,
  children,
}: Props) {
  const { tap } = useAccessibility();
  const keyboardHeight = useKeyboardHeight();
  const bar = useFocusOnChange<View>(step);
  const minHeight = Math.max(48, tap);
  // Where the form begins, with the choice that its first step leads to, and where it is sent: between, it would be in the way.
  const isToldNow = !steps || step < 2 || step === steps.length - 1;
  const scroll = useRef<ScrollView>(null);
  const { places, page, lead } = useQuestions(scroll);
  // Or a double tap on "Next" would post, and pay, before anybody has read the last step.
  const isSettled = useTakesTaps(step);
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
            color={color}
            busy={next.busy}
            disabled={next.disabled}
            ready={!missing}
            onPress={() => {
              next.onPress();
              if (missing?.field) lead(missing);
            }}
            style={{ minHeight, flex: 1, pointerEvents: isSettled ? 'auto' : 'none' }}
          />
        </>
      }
    >
      <Scroll
        // Each step begins at its top.
        key={step}
        ref={scroll}
        // A preview has nothing else that a browser's keyboard could scroll it by.
        tabIndex={0}
        scrollEnabled={scrolls}
        keyboardDismissMode="on-drag"
        contentContainerStyle={{ paddingBottom: SPACE_BELOW + 0.35 * keyboardHeight }}
      >
        <PageTitle title={title} onBack={back ? null : undefined} />
        {steps && <StepBar ref={bar} {...{ steps, step, color, jumps }} />}
        {post && isToldNow && <BeforeYouPost {...post} />}
        {banner}
        <Places value={places}>
          <Stack ref={page} {...FORM_NO_AUTOFILL} gap="lg" pad="lg">
            {children}
          </Stack>
        </Places>
      </Scroll>
      <Stack accessibilityLiveRegion="polite">
        {missing ? <MissingLine missing={missing} onPress={() => lead(missing)} /> : null}
      </Stack>
    </Screen>
  );
}

function useKeyboardHeight() {
  const [height, setHeight] = useState(0);
  useEffect(() => onKeyboardHeight(setHeight), []);
  return height;
}
