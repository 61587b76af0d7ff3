import { type JobStringKey, t as jobText } from '@/constants/jobs/jobStrings';
import { Field } from '@/design/basics/Field';
import { InfoNote } from '@/design/basics/InfoNote';
import { digitsOnly, EMAIL_AUTOFILL, NO_AUTOFILL, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { FormHeading } from '@/design/forms/FormHeading';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import type { PostingStepProps } from './jobCardInput';

export function CompanyStep({ input: { company }, change }: PostingStepProps) {
  const t = useText();
  const { lang } = useLanguage();
  const say = (key: JobStringKey) => jobText(key, lang);
  const typedInto = (key: keyof typeof company, clean = (text: string) => text) => ({
    value: company[key],
    onChangeText: (text: string) => change({ company: { ...company, [key]: clean(text) } }),
  });
  const link = { ...NO_AUTOFILL, autoCapitalize: 'none' } as const;
  return (
    <>
      <FormHeading text={say('company_details')} />
      <InfoNote text={say('company_required_note')} />
      <Field
        {...NO_AUTOFILL}
        {...typedInto('companyName')}
        required
        icon="business-outline"
        label={say('company_name')}
        placeholder={t('pjx_company_name')}
      />
      <Field
        {...NO_AUTOFILL}
        {...typedInto('companyAddress')}
        required
        multiline
        icon="location-outline"
        label={say('company_address')}
        placeholder={t('pjx_full_address')}
      />
      <Field
        {...NUMERIC_INPUT}
        {...typedInto('yearEstablished', (text) => digitsOnly(text, { maxLength: 4 }))}
        required
        icon="calendar-outline"
        label={say('year_established')}
        placeholder={t('pjx_e_g_year')}
      />
      <Field
        {...link}
        {...typedInto('website')}
        icon="globe-outline"
        label={say('website')}
        placeholder="https://..."
      />
      <Field
        {...EMAIL_AUTOFILL}
        {...typedInto('contactEmail')}
        icon="mail-outline"
        label={say('contact_email')}
        placeholder="hr@example.com"
      />
      <FormHeading text={say('socials')} />
      <Field
        {...link}
        {...typedInto('socialLinkedin')}
        icon="logo-linkedin"
        label={t('x_post_job_card_linkedin')}
        placeholder={t('x_post_job_card_linkedin_url')}
      />
      <Field
        {...link}
        {...typedInto('socialInstagram')}
        icon="logo-instagram"
        label={t('pjx_instagram')}
        placeholder={t('x_post_job_card_handle_or_url')}
      />
      <Field
        {...link}
        {...typedInto('socialFacebook')}
        icon="logo-facebook"
        label={t('pjx_facebook')}
        placeholder={t('x_post_job_card_facebook_url')}
      />
    </>
  );
}
