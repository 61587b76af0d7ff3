import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { t as jobText } from '@/constants/jobs/jobStrings';
import { Stack } from '@/design/basics/Stack';
import { FormAccentProvider } from '@/design/forms/formAccent';
import { PostedSheet } from '@/design/forms/PostedSheet';
import { useFormState } from '@/design/forms/useFormState';
import { useUnsavedGuard } from '@/design/forms/useUnsavedGuard';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { v3PostFeeFor } from '@/lib/api/jobs/fees';
import { getFormSchema } from '@/lib/api/jobs/forms';
import { v3ScanText } from '@/lib/api/jobs/posting';
import type { MyProfile } from '@/lib/api/myProfile';
import { useItem } from '@/lib/loading/useItem';
import { formatIndiaDate } from '@/lib/values/dates';
import { showAlert } from '@/platform/alert';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { usePrice } from '@/shared/credits/usePrice';
import { useBlockSwipeBack } from '@/shared/navigation/useBlockSwipeBack';
import { useHardwareBack } from '@/shared/navigation/useHardwareBack';
import { PostingFrame } from '@/shared/posting/PostingFrame';
import { useSubmission } from '@/shared/posting/useSubmission';
import { useCity } from '@/state/CityProvider';
import { EMPLOYER_TYPES } from '../catalogue/jobConstants';
import { SafetyNote } from '../kit/jobsKit';
import { CategoryStep } from './CategoryStep';
import { CompanyStep } from './CompanyStep';
import { DetailsStep, Extras } from './DetailsStep';
import { isDirty, type JobCardInput, missingIn, stepsOf } from './jobCardInput';
import { publishCard } from './publishCard';
import { ReviewStep } from './ReviewStep';
import { WordingWarning } from './WordingWarning';

type Props = { start: JobCardInput; isRegular: boolean; profile: MyProfile };

/** Posts a job card in the selected city, step by step. */
export function JobWizard({ start, isRegular, profile }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const cityId = useCity().selectedCity?.id;
  const neighborhoods = useNeighborhoods(cityId);
  const [typed, setTyped] = useFormState('form', start);
  const change = (changes: Partial<JobCardInput>) => setTyped((before) => ({ ...before, ...changes }));
  // The city can be changed in the header after one of its neighbourhoods was chosen.
  const input = neighborhoods.options.some(({ id }) => id === typed.neighborhoodId)
    ? typed
    : { ...typed, neighborhoodId: null };
  const { group, role } = input;

  const steps = stepsOf(isRegular);
  const firstStep = start.group && start.role ? 1 : 0;
  const [index, setIndex] = useFormState('step', firstStep);
  const step = steps[index] ?? 'finish';
  const back = () => setIndex(index - 1);
  useHardwareBack(back, index > firstStep);
  useBlockSwipeBack(index > firstStep);

  const employerType = isRegular ? 'regular' : 'daily';
  const questions = useItem(
    [group, role],
    group ? () => getFormSchema({ module: 'jobs', categoryId: group, role: role || null, side: 'employer' }) : null,
  ).item;
  const isAdmin = Boolean(profile.is_admin);
  const price = usePrice(
    [cityId, group, role, employerType],
    group ? () => v3PostFeeFor({ cityId, categoryGroup: group, role, employerType }) : null,
    { count: isAdmin ? 0 : 1, usual: EMPLOYER_TYPES.find(({ value }) => value === employerType)?.fee },
  );
  const rawFee = price.each ?? 0;
  const fee = price.fee ?? 0;

  const guard = useUnsavedGuard(isDirty(input), { lang });
  const [warning, setWarning] = useState<{ flags: string[]; answer(postAnyway: boolean): void }>();
  const {
    submitting,
    posted,
    start: handlePost,
  } = useSubmission(
    async (submission) => {
      if (!cityId) return void showAlert('', t('pjx_select_a_city'));
      const { level, flags } = await v3ScanText(`${input.title} ${input.description} ${input.customRole}`);
      if (level === 'high') {
        const postAnyway = await new Promise<boolean>((answer) => setWarning({ flags, answer }));
        setWarning(undefined);
        if (!postAnyway) return undefined;
      }
      const card = await publishCard({ input, isRegular, cityId, userId: profile.id, questions, price, submission });
      if (card) guard.allow();
      return card;
    },
    t('pjb_failed'),
    { module: 'jobs', typed: input, allowLeaving: guard.allow },
  );

  const postLabel = jobText(isRegular ? 'post_regular' : 'post_gig', lang, { fee });
  const missing = missingIn(step, input, lang);
  const replaceWith = (...screen: Parameters<typeof StackActions.replace>) =>
    navigation.dispatch(StackActions.replace(...screen));
  return (
    <FormAccentProvider value={{ accent: C.hire, tint: C.hireSoft }}>
      <PostingFrame
        moduleKey="jobs"
        title={postLabel}
        steps={steps.map((name) => ({ label: t(`pjx_step_${name}`) }))}
        step={index}
        post={{ module: 'jobs', cost: fee }}
        banner={
          <Stack padX="lg">
            <SafetyNote
              tone="primary"
              icon="wallet-outline"
              text={
                isAdmin ? t('pjcsx_admin_account_this_post_is', { rawFee }) : jobText('posting_fee_note', lang, { fee })
              }
            />
          </Stack>
        }
        missing={missing}
        back={index > firstStep ? { label: t('back'), disabled: submitting, onPress: back } : undefined}
        next={
          step === 'finish'
            ? { label: postLabel, busy: submitting, disabled: !price.isKnown, onPress: handlePost }
            : {
                label: t('next'),
                icon: 'chevron-forward',
                disabled: Boolean(missing),
                onPress: () => setIndex(index + 1),
              }
        }
      >
        {step === 'category' && <CategoryStep {...{ input, change, cityId }} />}
        {step === 'details' && (
          <>
            <DetailsStep {...{ input, change, neighborhoods }} />
            <Extras
              {...{ input, change, neighborhoods, questions }}
              resolvedFee={price.status === 'ready' ? price.each : null}
              userId={profile.id}
            />
          </>
        )}
        {step === 'company' && <CompanyStep {...{ input, change }} />}
        {step === 'finish' && (
          <ReviewStep
            {...{ input, isRegular, isAdmin, rawFee }}
            neighborhood={neighborhoods.labelOf(input.neighborhoodId)}
          />
        )}
      </PostingFrame>
      <WordingWarning flags={warning?.flags} onAnswer={(postAnyway) => warning?.answer(postAnyway)} />
      <PostedSheet
        visible={Boolean(posted)}
        moduleKey="jobs"
        color={C.hire}
        title={t('pjx_job_posted')}
        body={t(isAdmin ? 'pjb_live_admin' : 'pjb_live_fee', {
          day: posted ? formatIndiaDate(posted.expires_at, lang) : '',
          nc: posted?.post_fee_nc ?? fee,
        })}
        onView={() => replaceWith('JobCardDetail', { cardId: posted?.id })}
        mineLabel={t('pjx_all_my_posts')}
        onMine={() => replaceWith('MyApplications', { initialTab: 'posted' })}
        onDone={guard.leave}
      />
    </FormAccentProvider>
  );
}
