/*
 * Shows the form widgets in their resting, filled, busy, disabled and failed states. The name
 * field and the switch are controlled by state in `Forms`; the rest have fixed props, and their
 * buttons do nothing.
 */
import { useState } from 'react';
import { SwitchRow } from '@/design/basics/SwitchRow';
import {
  Banner,
  Field,
  GhostButton,
  PrimaryButton,
  ProgressBar,
  SecondaryButton,
  SelectedRow,
  StepHeading,
} from '@/design/forms/onboardingUi';
import { Sample } from '../Sample';

export default function Forms() {
  // Starts empty, so the required field first appears with its hint and no text.
  const [name, setName] = useState('');
  const [on, setOn] = useState(true);
  const nothing = () => {};
  // The rent and pincode fields have a fixed `value` and no change handler, so they keep their
  // success and error looks whatever is typed. "2110" has four digits, which fits its message that
  // a pincode has six. The three primary buttons differ only in `busy` and `disabled`, for
  // comparing the states side by side.
  return (
    <>
      <Sample name="ProgressBar, StepHeading">
        <ProgressBar step={1} total={4} />
        <StepHeading title="अपना शहर चुनें" subtitle="आपको यहीं की जगहें, नौकरियाँ और खबरें दिखेंगी।" />
      </Sample>
      <Sample name="Field">
        <Field
          label="पूरा नाम"
          required
          icon="person-outline"
          value={name}
          onChangeText={setName}
          hint="जैसा पहचान पत्र पर है"
        />
        <Field
          label="मासिक किराया"
          icon="cash-outline"
          suffix="₹ / महीना"
          value="12,000"
          success="यह दाम आसपास जैसा है"
        />
        <Field label="पिनकोड" value="2110" error="पिनकोड में छह अंक होते हैं" />
      </Sample>
      <Sample name="PrimaryButton, SecondaryButton, GhostButton">
        <PrimaryButton label="आगे बढ़ें" iconRight="arrow-forward" onPress={nothing} />
        <PrimaryButton label="आगे बढ़ें" busy onPress={nothing} />
        <PrimaryButton label="आगे बढ़ें" disabled onPress={nothing} />
        <SecondaryButton label="Google से जारी रखें" icon="logo-google" onPress={nothing} />
        <GhostButton label="अभी नहीं" onPress={nothing} />
      </Sample>
      <Sample name="SwitchRow">
        <SwitchRow title="नौकरी की सूचनाएँ" body="जब आपके काम की कोई नौकरी आए।" value={on} onChange={setOn} />
      </Sample>
      <Sample name="Banner, SelectedRow">
        <Banner text="कोड पहुँचने में एक मिनट लग सकता है।" />
        <Banner type="ok" text="कोड भेज दिया गया।" />
        <Banner type="err" text="यह कोड गलत है या पुराना हो गया है।" />
        <SelectedRow title="प्रयागराज" subtitle="उत्तर प्रदेश" actionLabel="बदलें" onAction={nothing} />
      </Sample>
    </>
  );
}
