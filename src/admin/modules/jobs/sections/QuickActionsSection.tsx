/*
 * Offers admin actions on a card or user that is identified by a pasted id instead of being picked
 * from a list. Three of them share one small form that differs by its wording and the request it
 * sends; the NC deduction has its own form because it also needs an amount and a write key. Inputs
 * are checked before sending, and a form is cleared after its request succeeds.
 */
import { useState } from 'react';
import { v2AdminBanWorker, v2AdminLiftBan, v2AdminRemoveCard } from '@/lib/api/admin/jobListings';
import { v2AdminPenalty } from '@/lib/api/admin/jobPenalties';
import { createWriteKey } from '@/lib/writeKey';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { useForm } from '../../../kit/useForm';
import { Box, Section } from '../Section';
import { WriteButton } from '../WriteButton';

export const QuickActionsSection = () => (
  <Section icon="flash" title="Quick Actions">
    <ActionById
      title="Remove Job Card"
      placeholders={{ id: 'Job Card ID (UUID)', reason: 'Removal reason (mandatory)' }}
      label="Remove Card"
      noId="Enter card ID."
      done="Card removed."
      send={v2AdminRemoveCard}
    />
    <Fine />
    <ActionById
      title="Ban Worker Profile"
      placeholders={{ id: 'User ID or Worker Profile ID (UUID)', reason: 'Ban reason (mandatory)' }}
      label="Ban Worker"
      noId="Enter user or worker profile ID."
      done="Worker banned from Jobs module."
      send={v2AdminBanWorker}
    />
    <ActionById
      title="Lift Jobs Ban"
      placeholders={{ id: 'User ID or Worker Profile ID (UUID)', reason: 'Reason (mandatory)' }}
      label="Lift Ban"
      noId="Enter user or worker profile ID."
      done="The ban from Jobs is lifted."
      send={v2AdminLiftBan}
    />
  </Section>
);

type ActionProps = Record<'title' | 'label' | 'noId' | 'done', string> & {
  placeholders: Record<'id' | 'reason', string>;
  /**
   * The result is ignored, so a request has to reject to signal failure; a resolved promise leads
   * to the `done` message.
   */
  send(id: string, reason: string): Promise<unknown>;
};

function ActionById({ title, placeholders, label, noId, done, send }: ActionProps) {
  const { form, field, reset } = useForm({ id: '', reason: '' });

  async function act() {
    // Ids and reasons made of spaces count as missing, and the trimmed texts are what gets sent.
    if (!form.id.trim()) return tell('Error', noId);
    if (!form.reason.trim()) return tell('Error', 'Enter reason.');
    await send(form.id.trim(), form.reason.trim());
    tell('Done', done);
    reset();
  }

  return (
    <Box title={title}>
      <FormField {...field('id')} placeholder={placeholders.id} autoCapitalize="none" />
      <FormField {...field('reason')} placeholder={placeholders.reason} />
      <WriteButton kind="danger" label={label} write={act} />
    </Box>
  );
}

function Fine() {
  const { form, field, reset } = useForm({ userId: '', amount: '', reason: '' });
  // Passing the function itself makes React call it once, on the first render, so the same key
  // holder survives re-renders and repeated presses.
  const [key] = useState(createWriteKey);

  async function deduct() {
    if (!form.userId.trim()) return tell('Error', 'Enter user ID.');
    // The negated comparison also catches text that is not a number: "abc" becomes NaN, and NaN >=
    // 1 is false. "0" is refused and "1" passes.
    if (!(Number(form.amount) >= 1)) return tell('Error', 'Enter valid NC amount.');
    const { deducted } = await v2AdminPenalty({
      targetUserId: form.userId.trim(),
      ncAmount: form.amount,
      reason: form.reason,
      key: key.of(form),
    });
    // Reached after the request has succeeded; a rejection skips it, leaving the key unspent for
    // another try.
    key.spend();
    // Reports the amount the server says it deducted, not the amount typed.
    tell('Done', `Deducted NC ${deducted}.`);
    reset();
  }

  return (
    <Box title="Apply NC Penalty">
      <FormField {...field('userId')} placeholder="Target User ID (UUID)" autoCapitalize="none" />
      <FormField {...field('amount')} placeholder="NC Amount" keyboardType="number-pad" />
      <FormField {...field('reason')} placeholder="Reason" />
      <WriteButton kind="primary" label="Deduct NC" write={deduct} />
    </Box>
  );
}
