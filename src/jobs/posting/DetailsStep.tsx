import { type JobStringKey, t as jobText } from '@/constants/jobs/jobStrings';
import { LONGEST } from '@/constants/longest';
import { Card } from '@/design/basics/Card';
import { Field } from '@/design/basics/Field';
import { digitsOnly, NO_AUTOFILL, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Row } from '@/design/basics/Stack';
import { SwitchRow } from '@/design/basics/SwitchRow';
import { Text } from '@/design/basics/Text';
import { Asked } from '@/design/forms/Asked';
import { FormHeading } from '@/design/forms/FormHeading';
import { Stepper } from '@/design/forms/Stepper';
import { useLanguage } from '@/design/language/language';
import { Question } from '@/design/overlays/Question';
import { SearchablePicker } from '@/design/overlays/SearchablePicker';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { COLOR } from '@/design/theme/theme';
import type { Neighborhoods } from '@/shared/city/useNeighborhoods';
import { VoiceField } from '@/shared/speech/VoiceField';
import {
  BENEFIT_OPTIONS,
  EXPERIENCE_LEVELS,
  GENDER_PREFERENCE_OPTIONS,
  PAY_UNIT_OPTIONS,
} from '../catalogue/jobConstants';
import { BubblePicker, ChipMulti } from '../form/choices';
import { MagicForm } from '../form/MagicForm';
import { Muted } from '../people/cardParts';
import { jobOptionsIn, openingsOf, type PostingStepProps } from './jobCardInput';
import type { QuestionSet } from './publishCard';

const URGENCIES = [
  ['normal', 'time-outline'],
  ['urgent', 'alarm-outline'],
  ['immediate', 'flash-outline'],
] as const;

type Props = PostingStepProps & { neighborhoods: Neighborhoods };

export function DetailsStep({ input, change, neighborhoods }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const say = (key: JobStringKey) => jobText(key, lang);
  const dictation = lang === 'hi' ? 'hi-en' : 'en';
  const pay = (bound: 'payMin' | 'payMax', placeholder: string) => (
    <Field
      {...NUMERIC_INPUT}
      placeholder={placeholder}
      value={input[bound]}
      onChangeText={(typed) => change({ [bound]: digitsOnly(typed, { maxLength: 9 }) })}
      style={{ flex: 1 }}
    />
  );
  return (
    <>
      <FormHeading text={t('pjx_job_details')} />
      <Asked name="title">
        <Question label={say('job_title')}>
          <VoiceField
            lang={dictation}
            label={say('job_title')}
            placeholder={say('job_title_placeholder')}
            maxLength={LONGEST['job_cards_v2.title']}
            value={input.title}
            onChange={(title: string) => change({ title })}
          />
        </Question>
      </Asked>
      <Asked name="description">
        <Question label={say('job_description')}>
          <VoiceField
            multiline
            append
            lang={dictation}
            label={say('job_description')}
            placeholder={say('job_description_placeholder')}
            maxLength={LONGEST['job_cards_v2.description']}
            value={input.description}
            onChange={(description: string) => change({ description })}
          />
        </Question>
      </Asked>
      <Asked name="pay">
        <Question label={`${say('pay_range')} (₹)`}>
          <Row gap="sm">
            {pay('payMin', say('pay_min'))}
            <Text tone="muted">–</Text>
            {pay('payMax', say('pay_max'))}
          </Row>
          <BubblePicker
            compact
            options={jobOptionsIn(lang, PAY_UNIT_OPTIONS)}
            value={input.payUnit}
            onChange={(payUnit) => change({ payUnit })}
          />
        </Question>
      </Asked>
      {!neighborhoods.isNone && (
        <Question label={say('filter_neighborhood')}>
          <SearchablePicker
            allowClear
            title={say('filter_neighborhood')}
            triggerLabel={neighborhoods.labelOf(input.neighborhoodId) || t('pjx_select_neighbourhood')}
            triggerLeadingIcon="location-outline"
            isPlaceholder={!input.neighborhoodId}
            searchPlaceholder={t('pjx_search')}
            clearLabel={t('pjx_none_entire_city')}
            items={neighborhoods.options}
            loading={neighborhoods.loading}
            value={input.neighborhoodId}
            onChange={(item) => change({ neighborhoodId: item && String(item.id) })}
          />
        </Question>
      )}
      <SwitchRow
        title={t('pjx_is_here')}
        body={t('pjx_is_here_body')}
        value={input.isHere}
        onChange={(isHere) => change({ isHere })}
      />
      <Question label={say('requirements')}>
        <BubblePicker
          compact
          options={jobOptionsIn(lang, EXPERIENCE_LEVELS)}
          value={input.experience}
          onChange={(experience) => change({ experience })}
        />
      </Question>
      <Question label={say('gender_preference')}>
        <BubblePicker
          compact
          options={jobOptionsIn(lang, GENDER_PREFERENCE_OPTIONS)}
          value={input.genderPreference}
          onChange={(genderPreference) => change({ genderPreference })}
        />
      </Question>
      <Field
        {...NO_AUTOFILL}
        icon="time-outline"
        label={say('work_hours')}
        placeholder={t('pjx_e_g_9_am_6')}
        maxLength={LONGEST['job_cards_v2.work_hours']}
        value={input.workHours}
        onChangeText={(workHours) => change({ workHours })}
      />
      <Question label={t('pjx_how_many_people_to_hire')} help={t('pjx_we_ll_ask_you_to')}>
        <Stepper value={openingsOf(input)} most={9999} onChange={(count) => change({ openings: String(count) })}>
          <Field
            {...NUMERIC_INPUT}
            accessibilityLabel={t('pjx_how_many_people_to_hire')}
            inputStyle={{ textAlign: 'center' }}
            value={input.openings}
            onChangeText={(typed) => change({ openings: digitsOnly(typed, { maxLength: 4 }) })}
          />
        </Stepper>
      </Question>
      <Question label={t('pjx_how_soon_do_you_need')} help={t('pjx_urgent_jobs_appear_in_the')}>
        <BubblePicker
          compact
          options={URGENCIES.map(([value, icon]) => ({ value, icon, label: t(`pjx_urgency_${value}`) }))}
          value={input.urgency}
          onChange={(urgency) => change({ urgency })}
        />
      </Question>
      <Question label={t('pjx_what_else_do_you_offer')} help={t('pjx_after_pay_this_is_what')}>
        <ChipMulti
          options={jobOptionsIn(lang, BENEFIT_OPTIONS)}
          value={input.benefits}
          onChange={(benefits) => change({ benefits })}
        />
      </Question>
    </>
  );
}

/**
 * The questions that operators have set for the chosen kind of work. The built-in ones, which have no id, stand in the
 * steps already, and their answers would be kept nowhere.
 */
export function Extras({
  input,
  change,
  neighborhoods,
  questions,
  resolvedFee,
  userId,
}: Props & { questions: QuestionSet | null; resolvedFee: number | null; userId: string }) {
  const t = useText();
  if (!questions?.id || !questions.schema_json.properties) return null;
  return (
    <Card gap="lg" background={COLOR.bg}>
      <Text heading size="title" weight={900}>
        {t('pjx_category_specific_extras')}
      </Text>
      <MagicForm
        moduleKey="jobs"
        accent={C.hire}
        schema={questions.schema_json}
        uiSchema={questions.ui_json}
        neighborhoods={neighborhoods.options}
        userId={userId}
        value={input.formValues}
        onChange={(formValues) => change({ formValues })}
      />
      {resolvedFee !== null && <Muted text={t('pjcsx_estimated_fee_nc', { resolvedListFee: resolvedFee })} />}
    </Card>
  );
}
