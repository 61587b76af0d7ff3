/*
 * Tries out two guards: one against leaving with unsaved text, the other asking for consent before
 * publishing.
 */
import { useState } from 'react';
import { Field, SecondaryButton } from '@/design/forms/onboardingUi';
import { useUnsavedGuard } from '@/design/forms/useUnsavedGuard';
import { useLanguage } from '@/design/language/language';
import { DisclaimerGate, useDisclaimerGate } from '@/shared/gates/DisclaimerGate';
import { Sample } from '../Sample';

export default function Guards() {
  const { lang } = useLanguage();
  const [text, setText] = useState('');
  const [answer, setAnswer] = useState('');
  // Trimmed first, so a field with nothing but spaces doesn't count as unsaved.
  const { leave } = useUnsavedGuard(text.trim() !== '', { lang });
  const disclaimer = useDisclaimerGate();
  // The request goes through the hook, while the gate it concerns is the `DisclaimerGate` below,
  // tied to it by `disclaimer.ref`; it has to stay mounted. The outcome, accepted or cancelled,
  // shows in the sample's name.
  const publish = () =>
    disclaimer.require({
      module: 'rentals',
      step: 'create_listing',
      role: 'owner',
      onAccepted: () => setAnswer('accepted'),
      onCancelled: () => setAnswer('cancelled'),
    });
  return (
    <>
      <Sample name="useUnsavedGuard: write something, then go back or close the page">
        <Field label="शीर्षक" value={text} onChangeText={setText} />
        <SecondaryButton label="सेव करके जाएँ" onPress={leave} style={{ marginTop: 8 }} />
      </Sample>
      <Sample name={`DisclaimerGate: asks until it was agreed to once · ${answer}`}>
        <SecondaryButton label="प्रकाशित करें" onPress={publish} />
        <DisclaimerGate ref={disclaimer.ref} />
      </Sample>
    </>
  );
}
