/*
 * Lets an admin approve or deny one account recovery request and sends the decision to the
 * backend. What is typed lives in local state, the second footer button starts the write, and
 * `busy` from that write goes to the sheet and to both buttons. An ok reply closes the sheet first
 * and then tells the parent through `onDecided`. A refused decision shows the error and leaves the
 * sheet open with its text.
 */
import { useState } from 'react';
import { adminDecideRecovery, type RecoveryRequest } from '@/lib/api/consent';
import { Button } from '../../kit/Button';
import { tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { Sheet } from '../../kit/Sheet';
import { useWrite } from '../../kit/useWrite';

export type Deciding = { request: RecoveryRequest; decision: 'approved' | 'denied' };

export const titleOf = (request: RecoveryRequest) =>
  request.claimed_handle || request.claimed_email || request.claimed_phone || 'Unknown user';

export function DecisionSheet({
  request,
  decision,
  onClose,
  onDecided,
}: Deciding & { onClose(): void; onDecided(): unknown }) {
  const [notes, setNotes] = useState('');
  const [email, setEmail] = useState('');
  const [phone, setPhone] = useState('');
  const isApproval = decision === 'approved';
  const verb = isApproval ? 'Approve' : 'Deny';
  const { run, busy } = useWrite(
    async () => {
      // Only an approval needs an email. The return comes before the call, so nothing is sent yet.
      if (isApproval && !email)
        return tell('Need new contact', 'On approval, set the new email for the account: people sign in with it.');
      // Empty fields go out as null. A denial shows no contact inputs, so its new email and phone
      // are null.
      const reply = await adminDecideRecovery({
        requestId: request.id,
        decision,
        adminNotes: notes || null,
        newEmail: email || null,
        newPhone: phone || null,
      });
      if (!reply.ok) return tell('Could not decide', reply.error);
      onClose();
      onDecided();
    },
    { title: 'Could not decide' },
  );
  const footer = (
    <>
      <Button flex={1} label="Cancel" disabled={busy} onPress={onClose} />
      <Button flex={1} kind={isApproval ? 'primary' : 'danger'} label={verb} busy={busy} onPress={run} />
    </>
  );
  return (
    <Sheet
      visible
      title={`${verb} recovery ticket`}
      sub={titleOf(request)}
      busy={busy}
      onClose={onClose}
      footer={footer}
    >
      <FormField
        kind="area"
        label="Admin notes (visible to user)"
        placeholder="Optional"
        maxLength={2000}
        value={notes}
        onChange={setNotes}
      />
      {isApproval && (
        <>
          <FormField
            label="New email for the account *"
            placeholder="name@example.com"
            autoCapitalize="none"
            keyboardType="email-address"
            value={email}
            onChange={setEmail}
          />
          <FormField
            label="New phone (optional)"
            placeholder="+91XXXXXXXXXX"
            keyboardType="phone-pad"
            value={phone}
            onChange={setPhone}
          />
        </>
      )}
    </Sheet>
  );
}
