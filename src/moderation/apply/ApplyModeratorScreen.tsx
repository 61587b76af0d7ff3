/*
 * Shows one of three things: the state of an application that is still locked, the reasons why
 * somebody can't apply, or the form in steps. The form is the profile's prefilled values with the
 * typed ones on top, and the current step alone decides which fields are drawn and whether the
 * main button may be pressed. The last step sends everything and then calls `onReload`, whose
 * fresh row moves the screen on to the status card.
 */
import { FORM_NO_AUTOFILL } from '@/design/basics/inputPresets';
import { KeyboardSafe } from '@/design/basics/KeyboardSafe';
import { Scroll } from '@/design/basics/Scroll';
import { Row, Stack } from '@/design/basics/Stack';
import { useFocusOnChange } from '@/design/basics/useFocusOnChange';
import { useFormState } from '@/design/forms/useFormState';
import { useLanguage } from '@/design/language/language';
import { modAlert } from '@/design/language/phrases';
import { C, CARD_GAP, R, S, SCREEN_PAD, T } from '@/design/theme/moderation';
import { useAction } from '@/lib/loading/useAction';
import { TextBlock } from '../kit/blocks';
import { ActionButton } from '../kit/buttons';
import { Chip } from '../kit/chips';
import { Hindi, Micro } from '../kit/labels';
import { ModText, useModT } from '../kit/ModText';
import { useCityWords } from '../kit/useCityWords';
import { dotted } from '../queues/cardFacts';
import { type Applicant, sendApplication } from './applicant';
import { CARD, EligibilityBanner, isLocked, StatusCard } from './applicantCards';
import { type ApplicationForm, isComplete, levelOneName, prefilled, STEPS } from './applicationForm';
import { StepFields } from './StepFields';

/**
 * `onReload` has to fetch the applicant again, since this screen changes neither the application
 * nor the eligibility by itself.
 */
type Props = Applicant & { authEmail?: string; onReload(): unknown };

/** Says whether somebody may become a moderator, takes their application in four steps, and then shows its state. */
export function ApplyModeratorScreen({ profile, appRow, eligibility, authEmail, onReload }: Props) {
  const mt = useModT();
  const isEnglish = useLanguage().lang === 'en';
  const city = useCityWords(profile.home_city_id);
  // Counts from 0, while the header shows it plus one. It is also the key of the `Scroll`, so each
  // step mounts a new one and starts at the top.
  const [step, setStep] = useFormState('step', 0);
  // Goes on the step's heading and reacts to a change of `step`, so that the focus follows to the
  // new question.
  const question = useFocusOnChange(step);
  // Holds only what the person has changed. A field they emptied is kept as an empty string, so
  // the prefilled value doesn't come back over it.
  const [typed, setTyped] = useFormState<Partial<ApplicationForm>>('typed', {});
  // The order of the spreads matters: typed values must win. Untouched fields still follow the
  // profile when it is loaded again.
  const form = { ...prefilled(profile, authEmail), ...typed };
  // The account holder's name is checked against this one, both for the errors in `StepFields` and
  // for `isComplete`.
  const name = levelOneName(profile);

  const submit = useAction(
    async () => {
      // A failure here skips the thanks and the reload, and what was typed stays in place for
      // another try.
      await sendApplication(profile.id, form);
      modAlert('Thank you!', 'Application submitted. 48–72 hours.');
      // Awaited within the action, so the button stays busy until the new state is there and a
      // second press can't send the form again in between.
      await onReload();
    },
    { failed: mt('Failed') },
  );

  // No row and a rejected one both count as not applied, because neither status is among the
  // locked ones. A rejected person therefore gets the form again, with the review note above it.
  const hasApplied = isLocked(appRow?.status);
  // Only an explicit false holds somebody back. A lacking eligibility lets the form show, so the
  // server's answer to the application has the last word.
  const mayApply = !hasApplied && eligibility?.eligible !== false;
  // Undefined on the last step, which turns the main button from "Continue" into "Submit". With
  // four steps that happens when `step` is 3.
  const next = STEPS[step + 1];
  return (
    <KeyboardSafe>
      <Scroll
        key={step}
        {...FORM_NO_AUTOFILL}
        tabIndex={0}
        onRefresh={onReload}
        contentContainerStyle={{ gap: CARD_GAP, padding: SCREEN_PAD }}
      >
        <Row gap={S.sm}>
          <Stack grow>
            <Micro>APPLY</Micro>
            <ModText heading style={T.screenTitle}>
              Become a moderator
            </ModText>
            <ModText style={T.rowMeta}>
              {dotted(`Home city ${city || '—'}`, mayApply && `step ${step + 1} of ${STEPS.length}`)}
            </ModText>
          </Stack>
          {isEnglish && <Chip tone="accent" label="मॉडरेटर बनें" />}
        </Row>
        {appRow && hasApplied ? (
          <StatusCard application={appRow} />
        ) : !mayApply ? (
          <EligibilityBanner reasons={eligibility?.reasons ?? []} profile={profile} onReload={onReload} />
        ) : (
          <>
            <Row gap={S.xs}>
              {STEPS.map(({ title }, place) => (
                <Stack
                  key={title}
                  grow
                  radius={R.pill}
                  background={place < step ? C.accent : place === step ? C.accentWarm : C.hairlineCool}
                  style={{ height: 5 }}
                />
              ))}
            </Row>
            {appRow?.status === 'REJECTED' && (
              <TextBlock
                tone="danger"
                label="Your last application was rejected"
                value={appRow.review_note ? `Reason: ${appRow.review_note}` : 'You can apply again.'}
              />
            )}
            <Stack {...CARD}>
              <Stack>
                <ModText ref={question} heading style={T.cardTitle}>
                  {STEPS[step]?.title}
                </ModText>
                {isEnglish && <Hindi>{STEPS[step]?.titleHi}</Hindi>}
              </Stack>
              <StepFields
                step={step}
                form={form}
                name={name}
                busy={submit.busy}
                onChange={(change) => setTyped((before) => ({ ...before, ...change }))}
              />
            </Stack>
            <ModText style={T.rowMeta}>
              Your status appears here after you submit. The form stays locked until a decision is made.
            </ModText>
          </>
        )}
      </Scroll>
      {mayApply && (
        <Row
          gap={S.sm}
          padX={SCREEN_PAD}
          padY={S.sm}
          background={C.surface}
          style={{ borderTopWidth: 1, borderTopColor: C.hairline }}
        >
          <ActionButton
            kind="secondary"
            flex={0}
            label="Back"
            disabled={step === 0 || submit.busy}
            onPress={() => setStep(step - 1)}
          />
          <ActionButton
            label={
              next ? `Continue to ${next.title.toLowerCase()}` : submit.busy ? 'Submitting…' : 'Submit application'
            }
            icon={next || submit.busy ? undefined : 'send'}
            disabled={submit.busy || !isComplete(form, name, step)}
            onPress={() => (next ? setStep(step + 1) : submit.run())}
          />
        </Row>
      )}
    </KeyboardSafe>
  );
}
