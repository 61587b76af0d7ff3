/*
 * Takes a code typed digit by digit and has it checked for one stage of a request. A full set of
 * digits goes to verifyHandoffCode, and an answer reaches the parent through onVerified. A failure
 * stays in the dialog as a text under the boxes, with the digits still in place to correct. Typing
 * removes that text again.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { SafeModal } from '@/design/overlays/SafeModal';
import { useText } from '@/design/texts/rentals';
import type { HandoverStage, RentalRequest } from '@/lib/api/rentals/records';
import { verifyHandoffCode } from '@/lib/handover/totp';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { CodeBoxes, NO_DIGITS } from '@/shared/deals/CodeBoxes';
import { isService } from '../manage/requestFacts';
import { HandoverHeading } from './HandoverHeading';
import { codeFailureText } from './handoverFailures';

type Props = { request: RentalRequest; stage: HandoverStage; onClose: () => void; onVerified: () => void };

/** The owner types the renter's code. Without a network the code is kept and checked later. */
export function VerifyHandoffCodeModal({ request, stage, onClose, onVerified }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  // One string per box, where an empty string stands for a box not yet filled.
  const [digits, setDigits] = useState(NO_DIGITS);
  const [problem, setProblem] = useState('');
  const title = t(isService(request) ? 'rm_c_verify_start_code' : `handoff_verify_${stage}_cta`);

  const verify = useAction(async () => {
    // A gap is caught here, so an incomplete code never leaves the dialog.
    if (digits.includes('')) return setProblem(t('handoff_all_digits'));
    setProblem('');
    try {
      // Joined as text and not turned into a number, so a leading zero survives: '0', '4', '2'
      // gives '042'.
      const answer = await verifyHandoffCode(request.id, stage, digits.join(''));
      // Runs for a queued code too, so the parent can't tell from this call whether the code has
      // been checked yet. The person learns it from the alert that follows.
      onVerified();
      if ('queued_offline' in answer) showAlert(t('x_verify_handoff_cod_saved_offline'), t('handoff_offline_saved'));
    } catch (error) {
      // Caught here so that the reason appears next to the boxes. It also turns the boxes to their
      // error look, as that depends on this text not being empty.
      setProblem(codeFailureText(error, lang));
    }
  });

  // The old message belonged to the old digits, so any change clears it along with the error look.
  function onTyped(typed: string[]) {
    setDigits(typed);
    setProblem('');
  }

  return (
    <SafeModal visible label={title} showCloseButton={false} closeOnBackdrop={false} onClose={onClose}>
      <Stack gap="md" padY="md">
        <HandoverHeading icon="shield-checkmark" title={title} body={t('handoff_verify_subtitle')} />
        <CodeBoxes digits={digits} onChange={onTyped} hasError={problem !== ''} disabled={verify.busy} />
        {problem !== '' && (
          <Text accessibilityRole="alert" size="meta" weight={700} leading={1.4} tone="danger">
            {problem}
          </Text>
        )}
        <Button size="large" label={t('handoff_verify_now')} busy={verify.busy} onPress={() => verify.run()} />
        <Button look="text" label={t('cancel')} disabled={verify.busy} onPress={onClose} />
      </Stack>
    </SafeModal>
  );
}
