import { type JobStringKey, t as jobText } from '@/constants/jobs/jobStrings';
import { Card } from '@/design/basics/Card';
import { InfoNote } from '@/design/basics/InfoNote';
import { FormHeading } from '@/design/forms/FormHeading';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { COLOR } from '@/design/theme/theme';
import { v3GetMyWorkerContact } from '@/lib/api/jobs/workerContact';
import { payRange } from '@/lib/jobs/payRange';
import { groupLabel, roleLabel } from '@/lib/jobs/taxonomyLookups';
import { useItem } from '@/lib/loading/useItem';
import { EXPERIENCE_LEVELS, GENDER_PREFERENCE_OPTIONS, getOptionLabel, JOB_TYPES } from '../catalogue/jobConstants';
import { Fact } from '../people/cardParts';
import { cardOf, type JobCardInput } from './jobCardInput';

const DESCRIPTION_SHOWN = 80;

type Props = { input: JobCardInput; neighborhood: string; isRegular: boolean; isAdmin: boolean; rawFee: number };

export function ReviewStep({ input, neighborhood, isRegular, isAdmin, rawFee }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const say = (key: JobStringKey) => jobText(key, lang);
  const card = cardOf(input);
  const { description } = card;
  const contact = useItem([], v3GetMyWorkerContact).item;
  const number = contact && (contact.share ? contact.verifiedPhone : null);
  return (
    <>
      <FormHeading text={t('pjx_review_post')} />
      <Card background={COLOR.bg}>
        <Fact
          icon="construct-outline"
          label={t('pjx_step_category')}
          value={`${groupLabel(input.group, lang)} / ${card.customRole ?? roleLabel(input.role, lang)}`}
        />
        <Fact icon="briefcase-outline" label={say('job_type')} value={getOptionLabel(JOB_TYPES, input.jobType, lang)} />
        <Fact icon="text-outline" label={say('job_title')} value={card.title} />
        <Fact
          icon="document-text-outline"
          label={say('job_description')}
          value={description.length > DESCRIPTION_SHOWN ? `${description.slice(0, DESCRIPTION_SHOWN)}...` : description}
        />
        {input.payMin || input.payMax ? (
          <Fact
            icon="cash-outline"
            label={say('pay_range')}
            value={payRange(card.payMinPaise, card.payMaxPaise, input.payUnit, lang)}
          />
        ) : null}
        <Fact icon="people-outline" label={t('pjx_people_to_hire')} value={String(card.openings)} />
        <Fact icon="calendar-outline" label={t('jcd_start')} value={t(`pjx_urgency_${input.urgency}`)} />
        <Fact icon="location-outline" label={say('filter_neighborhood')} value={neighborhood || t('pjx_entire_city')} />
        <Fact
          icon="time-outline"
          label={say('min_experience')}
          value={getOptionLabel(EXPERIENCE_LEVELS, input.experience, lang)}
        />
        <Fact
          icon="people-outline"
          label={say('gender_preference')}
          value={getOptionLabel(GENDER_PREFERENCE_OPTIONS, input.genderPreference, lang)}
        />
        {isRegular && <Fact icon="business-outline" label={say('company_name')} value={input.company.companyName} />}
        {contact && (
          <Fact
            icon="call-outline"
            label={t('pjx_number_shown')}
            value={number ? t('pjx_number_to_payers', { number }) : t('pjx_number_to_nobody')}
          />
        )}
        <Fact
          icon="wallet-outline"
          label={t('pjx_posting_fee')}
          value={isAdmin ? t('pjcsx_free_admin_normally_nc', { rawFee }) : `NC ${rawFee}`}
        />
      </Card>
      <InfoNote
        text={
          isAdmin
            ? t('x2_post_job_card_no_nc_is_charged_on')
            : t('x2_post_job_card_nc_will_be_deducted_from', { postFee: rawFee })
        }
      />
    </>
  );
}
