import { v2AdminBanWorker, v2AdminPenalty, v2AdminRemoveCard } from '@/lib/api/jobs';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { Box, Section } from '../Section';
import { useTexts } from '../useTexts';
import { WriteButton } from '../WriteButton';

export const QuickActionsSection = () => (
  <Section icon="flash" title="Quick Actions">
    <Takedown
      title="Remove Job Card"
      placeholders={{ id: 'Job Card ID (UUID)', reason: 'Removal reason (mandatory)' }}
      label="Remove Card"
      noId="Enter card ID."
      done="Card removed."
      send={v2AdminRemoveCard}
    />
    <Fine />
    <Takedown
      title="Ban Worker Profile"
      placeholders={{ id: 'Worker Profile ID (UUID)', reason: 'Ban reason (mandatory)' }}
      label="Ban Worker"
      noId="Enter worker profile ID."
      done="Worker banned from Jobs module."
      send={v2AdminBanWorker}
    />
  </Section>
);

type TakedownProps = Record<'title' | 'label' | 'noId' | 'done', string> & {
  placeholders: Record<'id' | 'reason', string>;
  send(id: string, reason: string): Promise<unknown>;
};

function Takedown({ title, placeholders, label, noId, done, send }: TakedownProps) {
  const { texts, field, reset } = useTexts({ id: '', reason: '' });

  async function takeDown() {
    if (!texts.id.trim()) return tell('Error', noId);
    if (!texts.reason.trim()) return tell('Error', 'Enter reason.');
    await send(texts.id.trim(), texts.reason.trim());
    tell('Done', done);
    reset();
  }

  return (
    <Box title={title}>
      <FormField {...field('id')} placeholder={placeholders.id} autoCapitalize="none" />
      <FormField {...field('reason')} placeholder={placeholders.reason} />
      <WriteButton kind="danger" label={label} write={takeDown} />
    </Box>
  );
}

function Fine() {
  const { texts, field, reset } = useTexts({ userId: '', amount: '', reason: '' });

  async function deduct() {
    if (!texts.userId.trim()) return tell('Error', 'Enter user ID.');
    if (!(Number(texts.amount) >= 1)) return tell('Error', 'Enter valid NC amount.');
    const { deducted } = await v2AdminPenalty({
      targetUserId: texts.userId.trim(),
      ncAmount: texts.amount,
      reason: texts.reason,
    });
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
