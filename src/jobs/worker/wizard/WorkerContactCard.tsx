/*
 * Lets the worker decide whether to share a number and, if so, type the phone, WhatsApp and email
 * to share. The card keeps no state: each edit hands a complete new contact to onChange, and the
 * parent passes it back as value. A null value means that nothing has been set, and it stays null
 * until the first edit.
 */
import { Field } from '@/design/basics/Field';
import { EMAIL_AUTOFILL, PHONE_AUTOFILL } from '@/design/basics/inputPresets';
import { SwitchRow } from '@/design/basics/SwitchRow';
import { useText } from '@/design/texts/jobs';
import { Section } from '../../people/cardParts';
import { type Contact, isVerifiedNumber } from './workerForm';

/** How employers may reach the worker beside the chat. */
export function WorkerContactCard({ value, onChange }: { value: Contact | null; onChange(contact: Contact): void }) {
  const t = useText();
  const contact = value ?? {};
  // Builds the value and the handler for one text field, so that the three fields share the same
  // way of updating.
  const typedInto = (key: 'phone' | 'whatsapp' | 'email') => ({
    value: contact[key] ?? '',
    // The other entries are copied along because onChange replaces the whole contact.
    onChangeText: (text: string) => onChange({ ...contact, [key]: text }),
  });
  // Switching sharing off hides the fields but changes only share, so what was typed is there
  // again when it is switched on. One number is enough: a WhatsApp number alone clears the error
  // under the phone field, while an email doesn't. Numbers made of spaces count as empty.
  return (
    <Section icon="call" title={t('wccx_how_should_employers_reach_you')} hint={t('wccx_only_employers_who_pay_nc')}>
      <SwitchRow
        title={t('wccx_share_my_number')}
        body={t(contact.share ? 'wccx_employers_can_call_or_whatsapp' : 'wccx_in_app_chat_only_and')}
        value={Boolean(contact.share)}
        onChange={(share) => onChange({ ...contact, share })}
      />
      {contact.share && (
        <>
          <Field
            {...PHONE_AUTOFILL}
            {...typedInto('phone')}
            maxLength={20}
            icon="call-outline"
            label={t('wccx_phone')}
            placeholder="+91 98765 43210"
            error={contact.phone?.trim() || contact.whatsapp?.trim() ? undefined : t('wccx_no_number')}
            success={isVerifiedNumber(contact) ? t('wccx_this_is_your_verified_number') : undefined}
          />
          <Field
            {...PHONE_AUTOFILL}
            {...typedInto('whatsapp')}
            maxLength={20}
            icon="logo-whatsapp"
            label={t('wccx_whatsapp_if_different')}
            placeholder={t('wccx_leave_empty_to_use_the')}
          />
          <Field
            {...EMAIL_AUTOFILL}
            {...typedInto('email')}
            maxLength={254}
            icon="mail-outline"
            label={t('wccx_email_optional')}
            placeholder="name@example.com"
          />
        </>
      )}
    </Section>
  );
}
