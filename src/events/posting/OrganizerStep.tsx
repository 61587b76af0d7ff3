import { LONGEST } from '@/constants/longest';
import { Field } from '@/design/basics/Field';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { FormHeading } from '@/design/forms/FormHeading';
import { Note } from '@/design/listings/listingKit';
import { type TextKey, useText } from '@/design/texts/events';
import { AudienceQuestions } from './AudienceQuestions';
import { ContactRows, OWNER_CONTACTS, SOCIALS } from './ContactRows';
import type { EventFormState, TextField } from './eventForm';

export function OrganizerStep({ fee, ...state }: EventFormState & { fee: number | string }) {
  const { form, change } = state;
  const t = useText();
  const text = (field: TextField, label: TextKey) => ({
    ...NO_AUTOFILL,
    label: t(label),
    value: form[field],
    onChangeText: (typed: string) => change({ [field]: typed }),
  });
  return (
    <>
      <FormHeading text={t('pe_organizer')} />
      <Note icon="wallet" tone="coin" text={`${t('pe_fee')} NC ${fee}`} />
      <FormHeading text={t('pe_ticketing')} />
      <Field maxLength={60} placeholder={t('pe_entry_fee_ph')} {...text('entryFeeText', 'pe_entry_fee')} />
      <Field
        autoCapitalize="none"
        maxLength={LONGEST['city_events.ticket_url']}
        {...text('ticketUrl', 'pe_ticket_url')}
      />
      <Field
        autoCapitalize="none"
        maxLength={LONGEST['city_events.registration_url']}
        {...text('registrationUrl', 'pe_reg_url')}
      />
      <Field
        autoCapitalize="none"
        maxLength={LONGEST['city_events.payment_link']}
        {...text('paymentLink', 'pe_payment_link')}
      />
      <Field autoCapitalize="none" maxLength={64} {...text('upiId', 'pe_upi_id')} />
      <FormHeading text={t('pe_contact')} />
      <ContactRows rows={OWNER_CONTACTS} {...state} />
      <FormHeading text={t('pe_social')} />
      <ContactRows rows={SOCIALS} {...state} />
      <FormHeading text={t('pe_logistics')} />
      <Field maxLength={LONGEST['city_events.parking_info']} {...text('parkingInfo', 'pe_parking')} />
      <Field maxLength={LONGEST['city_events.dress_code']} {...text('dressCode', 'pe_dress_code')} />
      <AudienceQuestions
        ages={form.targetAgeBuckets}
        occupations={form.targetOccupations}
        onAges={(targetAgeBuckets) => change({ targetAgeBuckets })}
        onOccupations={(targetOccupations) => change({ targetOccupations })}
      />
    </>
  );
}
