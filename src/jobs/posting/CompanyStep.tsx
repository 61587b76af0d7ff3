import { useState } from 'react';
import { type JobStringKey, t as jobText } from '@/constants/jobs/jobStrings';
import { LONGEST } from '@/constants/longest';
import { Field } from '@/design/basics/Field';
import { InfoNote } from '@/design/basics/InfoNote';
import { digitsOnly, EMAIL_AUTOFILL, NO_AUTOFILL, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Asked } from '@/design/forms/Asked';
import { FormHeading } from '@/design/forms/FormHeading';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { companyErrors, type PostingStepProps } from './jobCardInput';

export function CompanyStep({ input: { company }, change }: PostingStepProps) {
  const t = useText();
  const { lang } = useLanguage();
  const say = (key: JobStringKey) => jobText(key, lang);
  const typedInto = (key: keyof typeof company, clean = (text: string) => text) => ({
    value: company[key],
    onChangeText: (text: string) => change({ company: { ...company, [key]: clean(text) } }),
  });
  const link = { ...NO_AUTOFILL, autoCapitalize: 'none' } as const;
  // Not while it is being typed.
  const [left, setLeft] = useState<Partial<Record<keyof typeof company, boolean>>>({});
  const checked = (key: 'website' | 'contactEmail') => ({
    error: left[key] ? companyErrors(company, lang)[key] : undefined,
    onFocus: () => setLeft({ ...left, [key]: false }),
    onBlur: () => setLeft({ ...left, [key]: true }),
  });
  return (
    <>
      <FormHeading text={say('company_details')} />
      <InfoNote text={say('company_required_note')} />
      <Asked name="companyName">
        <Field
          {...NO_AUTOFILL}
          {...typedInto('companyName')}
          maxLength={LONGEST['job_company_profiles.company_name']}
          required
          icon="business-outline"
          label={say('company_name')}
          placeholder={t('pjx_company_name')}
        />
      </Asked>
      <Asked name="companyAddress">
        <Field
          {...NO_AUTOFILL}
          {...typedInto('companyAddress')}
          maxLength={LONGEST['job_company_profiles.company_address']}
          required
          multiline
          icon="location-outline"
          label={say('company_address')}
          placeholder={t('pjx_full_address')}
        />
      </Asked>
      <Asked name="yearEstablished">
        <Field
          {...NUMERIC_INPUT}
          {...typedInto('yearEstablished', (text) => digitsOnly(text, { maxLength: 4 }))}
          required
          icon="calendar-outline"
          label={say('year_established')}
          placeholder={t('pjx_e_g_year')}
        />
      </Asked>
      <Asked name="website">
        <Field
          {...link}
          {...typedInto('website')}
          {...checked('website')}
          maxLength={LONGEST['job_company_profiles.website']}
          icon="globe-outline"
          label={say('website')}
          placeholder="https://..."
        />
      </Asked>
      <Asked name="contactEmail">
        <Field
          {...EMAIL_AUTOFILL}
          {...typedInto('contactEmail')}
          {...checked('contactEmail')}
          maxLength={LONGEST['job_company_profiles.contact_email']}
          icon="mail-outline"
          label={say('contact_email')}
          placeholder="hr@example.com"
        />
      </Asked>
      <FormHeading text={say('socials')} />
      <Field
        {...link}
        {...typedInto('socialLinkedin')}
        maxLength={LONGEST['job_company_profiles.social_linkedin']}
        icon="logo-linkedin"
        label={t('x_post_job_card_linkedin')}
        placeholder={t('x_post_job_card_linkedin_url')}
      />
      <Field
        {...link}
        {...typedInto('socialInstagram')}
        maxLength={LONGEST['job_company_profiles.social_instagram']}
        icon="logo-instagram"
        label={t('pjx_instagram')}
        placeholder={t('x_post_job_card_handle_or_url')}
      />
      <Field
        {...link}
        {...typedInto('socialFacebook')}
        maxLength={LONGEST['job_company_profiles.social_facebook']}
        icon="logo-facebook"
        label={t('pjx_facebook')}
        placeholder={t('x_post_job_card_facebook_url')}
      />
    </>
  );
}
