import { useState } from 'react';
import { ContactBlock } from '@/design/detail/ContactBlock';
import { useText } from '@/design/texts/jobs';
import type { WorkerCardV3 } from '@/lib/api/jobs/workerCards';
import { PrimaryButton } from '../../kit/jobsKit';
import { Section } from '../../people/cardParts';
import { UnlockJobSheet } from '../../sheets/UnlockJobSheet';

/** The numbers, which are all that an unlock buys: the card, messages and invitations are free. */
export function WorkerContact({ card, onUnlocked }: { card: WorkerCardV3; onUnlocked(): unknown }) {
  const t = useText();
  const [isUnlocking, setUnlocking] = useState(false);
  const { worker, contact, can_see_contact: isOpen } = card;
  const unlock = () => setUnlocking(true);

  if (!card.has_contact)
    return <Section icon="chatbubble-ellipses" title={t('wkd_contact')} hint={t('wkd_chat_only')} />;
  return (
    <Section icon="call" title={t('wkd_contact')}>
      <ContactBlock
        phone={contact?.phone}
        whatsapp={contact?.whatsapp}
        unlocked={isOpen}
        note={t('wkd_contact_locked')}
        onLockedPress={unlock}
        style={{ padding: 0, borderWidth: 0 }}
      />
      {!isOpen && <PrimaryButton variant="hire" icon="lock-open-outline" label={t('wkd_unlock')} onPress={unlock} />}
      <UnlockJobSheet
        visible={isUnlocking}
        kind="worker_profile"
        card={{ id: worker.worker_profile_id, title: worker.name }}
        onClose={() => setUnlocking(false)}
        onDone={() => {
          setUnlocking(false);
          onUnlocked();
        }}
      />
    </Section>
  );
}
