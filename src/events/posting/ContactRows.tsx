import type { ComponentProps } from 'react';
import { LONGEST, LONGEST_PHONE } from '@/constants/longest';
import { EMAIL_AUTOFILL, PHONE_AUTOFILL } from '@/design/basics/inputPresets';
import { LabeledInput } from '@/design/basics/LabeledInput';
import { Asked } from '@/design/forms/Asked';
import { type TextKey, useText } from '@/design/texts/events';
import type { EventFormState, TextField } from './eventForm';

type Look = Pick<ComponentProps<typeof LabeledInput>, 'icon' | 'kbType' | 'autofill'>;
type ContactRow = [field: TextField, label: TextKey, placeholder: TextKey, look: Look];

const OWN_PHONE: Look = { icon: 'call', kbType: 'phone-pad', autofill: PHONE_AUTOFILL };
const ONLINE: ContactRow[] = [
  ['email', 'pe_email', 'pe_f_email_ph', { icon: 'mail', kbType: 'email-address', autofill: EMAIL_AUTOFILL }],
  ['website', 'pe_website', 'pe_f_website_ph', { icon: 'globe' }],
];

export const SCOUT_CONTACTS: ContactRow[] = [['phone', 'pe_phone', 'pe_f_phone_ph', OWN_PHONE], ...ONLINE];
export const OWNER_CONTACTS: ContactRow[] = [
  ['phone', 'pe_phone1', 'pe_phone1_ph', OWN_PHONE],
  ['phone2', 'pe_phone2', 'pe_phone2_ph', { icon: 'call', kbType: 'phone-pad' }],
  ...ONLINE,
];
export const SOCIALS: ContactRow[] = [
  ['whatsapp', 'pe_whatsapp', 'pe_f_whatsapp_ph', { icon: 'logo-whatsapp', kbType: 'phone-pad' }],
  ['instagram', 'pe_instagram', 'pe_f_insta_ph', { icon: 'logo-instagram' }],
  ['facebook', 'pe_facebook', 'pe_f_fb_ph', { icon: 'logo-facebook' }],
  ['telegram', 'pe_telegram', 'pe_f_tg_ph', { icon: 'paper-plane' }],
  ['youtube', 'pe_youtube', 'pe_f_yt_ph', { icon: 'logo-youtube' }],
];

export function ContactRows({ rows, form, change }: EventFormState & { rows: ContactRow[] }) {
  const t = useText();
  return rows.map(([field, label, placeholder, look]) => (
    <Asked key={field} name={field}>
      <LabeledInput
        {...look}
        label={t(label)}
        placeholder={t(placeholder)}
        value={form[field]}
        maxLength={look.kbType === 'phone-pad' ? LONGEST_PHONE : LONGEST['city_events.contact_email']}
        onChangeText={(typed) => change({ [field]: typed })}
      />
    </Asked>
  ));
}
