/*
 * Shows the panel that unlocks contact details for credits, and the sheet that asks for
 * verification. Five panels share handlers and bullets and differ in cost, balance and notes. The
 * sheet exists once: a button for each variant in GATE_COPY fills it and opens it.
 */
import { useState } from 'react';
import { UnlockPanel } from '@/design/detail/UnlockPanel';
import { SecondaryButton } from '@/design/forms/onboardingUi';
import { useLanguage } from '@/design/language/language';
import { VerificationGateSheet } from '@/shared/gates/VerificationGateSheet';
import { GATE_COPY, type GateVariant } from '@/shared/gates/verificationCopy';
import { Sample } from '../Sample';

const BULLETS = ['फ़ोन नंबर और WhatsApp', 'पूरा पता और वहाँ का रास्ता'];

export default function Unlock() {
  const { lang } = useLanguage();
  // Undefined until the first button is pressed, and spreading undefined adds no props. It is
  // separate from isOpen so that closing keeps the last variant in place.
  const [sheet, setSheet] = useState<{ variant: GateVariant; myLevel: number }>();
  const [isOpen, setIsOpen] = useState(false);
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);
  // Both handlers raise the same counter, so the first sample's name shows a press from any of the
  // panels.
  const panel = { onPress: press, onGetNc: press, bullets: BULLETS };
  // Level 0 is the default; the extra button shows 'postLive' again at level 2. Both updates
  // happen in one press, so React renders the new variant and the open sheet together.
  const show = (variant: GateVariant, myLevel = 0) => {
    setSheet({ variant, myLevel });
    setIsOpen(true);
  };
  return (
    <>
      <Sample name={`UnlockPanel · ${presses}`}>
        <UnlockPanel {...panel} costNc="5" balanceNc={20} keepNote="एक बार दें, 30 दिन अनलॉक रहेगा।" />
      </Sample>
      <Sample name="free; short of credits; without a price; closed">
        <UnlockPanel {...panel} costNc={0} balanceNc={3} />
        <UnlockPanel {...panel} costNc={5} balanceNc={3} />
        <UnlockPanel {...panel} />
        <UnlockPanel {...panel} costNc={5} balanceNc={3} disabledReason="यह जगह अभी जाँच में है।" />
      </Sample>
      <Sample name="VerificationGateSheet">
        {(Object.keys(GATE_COPY) as GateVariant[]).map((variant) => (
          <SecondaryButton key={variant} label={variant} onPress={() => show(variant)} />
        ))}
        <SecondaryButton label="postLive, verified" onPress={() => show('postLive', 2)} />
        <VerificationGateSheet
          {...sheet}
          visible={isOpen}
          onClose={() => setIsOpen(false)}
          lang={lang}
          title="Two-room flat near the university"
        />
      </Sample>
    </>
  );
}
