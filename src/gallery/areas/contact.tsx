/*
 * Shows the contact block locked, unlocked, empty and with WhatsApp alone, then the sheet that
 * follows a post. Pressing the locked block unlocks it with the full number, and its chat button
 * locks it again.
 */
import { useState } from 'react';
import { ContactBlock } from '@/design/detail/ContactBlock';
import { SecondaryButton } from '@/design/forms/onboardingUi';
import { PostedSheet } from '@/design/forms/PostedSheet';
import { Sample } from '../Sample';

export default function Contact() {
  const [unlocked, setUnlocked] = useState(false);
  // One value both opens the sheet and picks its form: `live` and `review` show it, with the
  // `live` prop true or false, and `undefined` hides it.
  const [sheet, setSheet] = useState<'live' | 'review'>();
  const close = () => setSheet(undefined);
  return (
    <>
      <Sample name="ContactBlock">
        <ContactBlock
          phone={unlocked ? '+91 98765 43210' : '98'}
          unlocked={unlocked}
          chat={{ onPress: () => setUnlocked(false) }}
          onLockedPress={() => setUnlocked(true)}
        />
      </Sample>
      <Sample name="without a number; with WhatsApp alone">
        <ContactBlock />
        <ContactBlock unlocked whatsapp="98765 43210" />
      </Sample>
      <Sample name="PostedSheet">
        <SecondaryButton label="Live" onPress={() => setSheet('live')} />
        <SecondaryButton label="In review" onPress={() => setSheet('review')} />
        <PostedSheet
          visible={sheet !== undefined}
          moduleKey="events"
          live={sheet === 'live'}
          onView={close}
          onMine={close}
          onDone={close}
        />
      </Sample>
    </>
  );
}
