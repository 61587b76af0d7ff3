/*
 * Frames the steps of the sign-up with a header, a progress bar and the scrolling page.
 * `useWizard` owns the record and the position; this screen looks up the component for the current
 * step and passes `props` on to it. While there are no `props` yet, a spinner takes the step's
 * place and the header leaves out its title and progress. On a change of step, or once a code has
 * been sent, the page jumps back to its top.
 */
import { useLayoutEffect, useRef } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Spinner } from '@/design/basics/Spinner';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useFocusOnChange } from '@/design/basics/useFocusOnChange';
import { ProgressBar } from '@/design/forms/onboardingUi';
import { useText } from '@/design/texts/accounts';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { AccountHeader, AccountPage } from '../AccountPage';
import { WIZARD } from './onboardingTexts';
import { StepIdentityScreen } from './StepIdentityScreen';
import { LocationNext, StepLocationScreen } from './StepLocationScreen';
import { StepSecureScreen } from './StepSecureScreen';
import { useWizard } from './useWizard';

/**
 * The keys must match the names in the wizard's `steps`, since `current` is used as the index here
 * and for the title in `WIZARD`.
 */
const SCREENS = { identity: StepIdentityScreen, location: StepLocationScreen, secure: StepSecureScreen };

export function OnboardingFlowScreen() {
  // `step` counts from 0. The counter shows it plus one, so step 1 of three steps reads as 2 of 3,
  // while the progress bar gets the bare number.
  const { lang, steps, step, back, switchLanguage, props } = useWizard();
  const t = useText();
  const { font } = useAccessibility();
  // Falls back to the first form if `step` points outside the list, so there is always a component
  // to draw.
  const current = steps[step] ?? 'identity';
  const Step = SCREENS[current];
  // Attached to the header's title and given the step's key, so that a new step counts as a change
  // while typing within one doesn't.
  const title = useFocusOnChange(current);
  const scroll = useRef<ScrollView>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page begins at its top, and the last step has two
  useLayoutEffect(() => scroll.current?.scrollTo({ y: 0, animated: false }), [current, props?.state.codeSent]);

  // The visible label is short, so screen readers get the purpose in front of it. Its size stops
  // at 16 to keep the header from growing.
  const language = (
    <Button
      look="outlined"
      color={COLOR.body}
      label={t('ofsx_txt')}
      a11y={`${t('x_onboarding_flow_change_language')}: ${t('ofsx_txt')}`}
      text={{ fixed: true, size: Math.min(font.meta, 16), weight: 700 }}
      padX={10}
      radius={RADIUS.chip}
      onPress={switchLanguage}
    />
  );
  // However large the text, the header leaves room for the step itself.
  const header = (
    <>
      <AccountHeader onBack={back} right={language}>
        {props && (
          <>
            <Text fixed size={Math.min(font.micro ?? font.label, 16)} weight={700} tone="muted" style={styles.counter}>
              {WIZARD.step[lang].replace('{n}', `${step + 1}`).replace('{all}', `${steps.length}`)}
            </Text>
            <Text ref={title} heading fixed size={Math.min(font.title, 20)} weight={700} align="center">
              {WIZARD[current][lang]}
            </Text>
          </>
        )}
      </AccountHeader>
      {/* Screen readers have the counter above. */}
      <Stack aria-hidden padX={24} padY={2}>
        {props && <ProgressBar step={step} total={steps.length} />}
      </Stack>
    </>
  );
  // Only the location step has its button in the footer; the other steps draw theirs inside the
  // page. The footer needs `props` too, as it works on the same record as the step.
  return (
    <AccountPage
      header={header}
      footer={props && current === 'location' && <LocationNext {...props} />}
      scrollProps={{ ref: scroll }}
    >
      {props ? <Step {...props} /> : <Spinner />}
    </AccountPage>
  );
}

const styles = StyleSheet.create({ counter: { letterSpacing: 0.5, textTransform: 'uppercase' } });
