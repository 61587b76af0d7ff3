import { Text } from '@/design/basics/Text';
import { FormHeading } from '@/design/forms/FormHeading';
import { useText } from '@/design/texts/events';
import { ContactRows, SCOUT_CONTACTS, SOCIALS } from './ContactRows';
import type { EventFormState } from './eventForm';

/** What somebody knows of the organisers of another's event. */
export function ContactsStep(state: EventFormState) {
  const t = useText();
  return (
    <>
      <FormHeading text={t('pe_contact_links')} />
      <Text tone="body">{t('pe_contact_desc')}</Text>
      <ContactRows rows={[...SCOUT_CONTACTS, ...SOCIALS]} {...state} />
    </>
  );
}
