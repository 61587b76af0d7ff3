/*
 * Puts the verification steps on one page and decides which of them is open. The route can ask for
 * a step, a tap can choose one, and without either the profile determines it. The account is
 * loaded through the verification hook, and the steps appear once it has arrived. One verification
 * object is passed down to them, so drafts and requests outlive the folding of a card.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import type { ScrollView } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { FORM_NO_AUTOFILL } from '@/design/basics/inputPresets';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { DetailSkeleton } from '@/design/basics/skeletons';
import { Tap } from '@/design/basics/Tap';
import { useFormState } from '@/design/forms/useFormState';
import { a11yLabel } from '@/design/language/labels';
import { useText } from '@/design/texts/verification';
import { COLOR, RADIUS } from '@/design/theme/theme';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { fullName } from './details';
import { Level0Step } from './Level0Step';
import { Level1Step } from './Level1Step';
import { Level2Step } from './Level2Step';
import { LevelCard } from './LevelCard';
import { StepCard } from './StepCard';
import { automaticStep, focusedStep, level0Head, level1Head, level2Head, type Step } from './steps';
import { type StepProps, useVerification } from './useVerification';

/** Null once all are closed; undefined while nobody has chosen, and the step that needs the person is open. */
type Chosen = Step | null | undefined;

export function VerifyAccountScreen() {
  const t = useText();
  // The route may be opened without params; the empty object keeps the destructuring from
  // throwing.
  const { focusLevel, focus } = useRoute<RouteProp<RootRoutes, 'VerifyAccount'>>().params ?? {};
  const [chosen, choose] = useFormState<Chosen>('step', undefined);
  // Joins both params into one string to compare. Without params it is "undefined undefined",
  // which still differs from the initial empty string, so the first render passes through the
  // block below once.
  const asked = `${focusLevel} ${focus}`;
  const [followed, setFollowed] = useFormState('asked', '');
  // Runs during render, so the asked step is chosen before the page settles. Storing asked is what
  // ends it: without that the condition would hold at each render and loop. A later tap is left
  // alone until the params change.
  if (followed !== asked) {
    setFollowed(asked);
    // Needs ?? because step 0 is a valid answer that || would throw away. When the route names no
    // step, the earlier choice stays.
    choose(focusedStep(focusLevel, focus) ?? chosen);
  }
  const page = useRef<ScrollView>(null);
  // Forgets the choice, so the profile decides again which step comes next.
  const verification = useVerification(() => {
    choose(undefined);
    // The button lay at the end of a long form. The next one would open at its end, too.
    page.current?.scrollTo({ y: 0, animated: false });
  });
  const { account, busy, refresh } = verification;
  // The order matters: a refresh hides an old error, and an error wins over the status of an item
  // loaded earlier.
  const status = account.refreshing ? 'loading' : account.error ? 'failed' : account.status;

  return (
    <Screen
      header={<AppHeader />}
      title={t('va_trust_center')}
      right={
        <Tap
          center
          radius={RADIUS.chip}
          background={COLOR.fill}
          hitSlop={10}
          label={a11yLabel('a11y_refresh')}
          disabled={busy}
          onPress={refresh}
        >
          <Icon name="refresh" tone={busy ? 'muted' : 'ink'} />
        </Tap>
      }
      scrollProps={{ ...FORM_NO_AUTOFILL, ref: page, showsVerticalScrollIndicator: false }}
    >
      <LoadState
        status={status}
        error={account.error}
        onRetry={refresh}
        skeleton={<DetailSkeleton hero={false} sections={3} />}
      >
        {account.item && <Steps account={account.item} verification={verification} chosen={chosen} onChoose={choose} />}
      </LoadState>
    </Screen>
  );
}

function Steps({ chosen, onChoose, ...props }: StepProps & { chosen: Chosen; onChoose(step: Chosen): void }) {
  const t = useText();
  const { profile, cityName } = props.account;
  // Compares with undefined strictly, because null means that the person closed everything. Using
  // ?? here would open a step again right after it was closed.
  const openStep = chosen === undefined ? automaticStep(profile) : chosen;
  // Used by a step whose head brings no summary of its own.
  const nameAndCity = `${fullName(profile) || t('fr_profile')} · ${cityName || t('x2_verify_account_home_city_set')}`;
  // Builds the props common to the three cards. As openStep is a single value, at most one card is
  // open.
  const card = (index: Step, { state, summary }: ReturnType<typeof level1Head>) => ({
    index,
    state,
    title: t(`va_l${index}_title`),
    levelLabel: t(`va_l${index}`),
    summary: summary ? t(summary) : nameAndCity,
    open: openStep === index,
    // With step 1 open, tapping it gives null and closes it; tapping step 2 gives 2, which closes
    // step 1 as well.
    onToggle: () => onChoose(openStep === index ? null : index),
    // Goes back to the automatic choice instead of naming a step, so the hint leads to whatever
    // the profile still needs.
    onUnlock: () => onChoose(undefined),
  });
  return (
    <>
      <LevelCard level={profile.verification_level} />
      <StepCard {...card(0, level0Head(profile))}>
        <Level0Step {...props} />
      </StepCard>
      <StepCard {...card(1, level1Head(profile))} lockedHint={t('va_complete_l0')}>
        <Level1Step {...props} />
      </StepCard>
      <StepCard
        {...card(2, level2Head(profile, props.verification.request.item?.status))}
        lockedHint={t('va_complete_l1')}
      >
        <Level2Step {...props} />
      </StepCard>
    </>
  );
}
