import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S, type Tone } from '@/design/theme/admin';
import { adminDecideRecovery, adminListRecoveryRequests, type RecoveryRequest } from '@/lib/api/consent';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { ChoiceChips } from '../../kit/Chip';
import { tell } from '../../kit/dialogs';
import { EmptyState } from '../../kit/EmptyState';
import { FormField } from '../../kit/FormField';
import { orDash, safeDateLabel } from '../../kit/formats';
import { Sheet } from '../../kit/Sheet';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import { ReviewList } from '../ReviewList';

const RECOVERY_FILTERS: { value: string; label: string; tone: Tone }[] = [
  { value: 'pending', label: 'Pending', tone: 'warn' },
  { value: 'approved', label: 'Approved', tone: 'ok' },
  { value: 'denied', label: 'Denied', tone: 'bad' },
  { value: 'expired', label: 'Expired', tone: 'neutral' },
];

type Deciding = { request: RecoveryRequest; decision: 'approved' | 'denied' };

const titleOf = (request: RecoveryRequest) =>
  request.claimed_handle || request.claimed_email || request.claimed_phone || 'Unknown user';

export function TabRecovery() {
  const [status, setStatus] = useState('pending');
  const [deciding, setDeciding] = useState<Deciding | null>(null);
  const list = useReport([status], () => adminListRecoveryRequests({ status, limit: 100 }));
  return (
    <>
      <ReviewList
        of={list}
        items={list.item}
        header={<ChoiceChips bleed value={status} options={RECOVERY_FILTERS} onChange={setStatus} />}
        failed="Load error"
        empty={<EmptyState icon="shield-checkmark-outline" title={`No ${status} recovery tickets.`} />}
        draw={(request) => (
          <RequestCard request={request} onDecide={(decision) => setDeciding({ request, decision })} />
        )}
      />
      {/* Mounted anew for each request: one person's new address must never be offered for another's account. */}
      {deciding && <DecisionSheet {...deciding} onClose={() => setDeciding(null)} onDecided={list.reload} />}
    </>
  );
}

function RequestCard({
  request,
  onDecide,
}: {
  request: RecoveryRequest;
  onDecide(decision: Deciding['decision']): void;
}) {
  const lines = [
    `email: ${orDash(request.claimed_email)}`,
    `phone: ${orDash(request.claimed_phone)}`,
    `id doc: ${orDash(request.id_doc_kind)} ${request.id_doc_r2_key ? '(uploaded)' : '(missing)'}`,
    `opened: ${safeDateLabel(request.created_at)}`,
  ];
  const tone = RECOVERY_FILTERS.find(({ value }) => value === request.status)?.tone;
  return (
    <Card title={titleOf(request)} note={request.status.toUpperCase()} noteTone={tone}>
      <AdminText selectable>{lines.join('\n')}</AdminText>
      {request.admin_notes ? (
        <AdminText style={{ fontStyle: 'italic' }}>{`note: ${request.admin_notes}`}</AdminText>
      ) : null}
      {request.status === 'pending' && (
        <Row gap={S.md}>
          <Button
            flex={1}
            size="md"
            kind="primary"
            icon="checkmark"
            label="Approve"
            onPress={() => onDecide('approved')}
          />
          <Button flex={1} size="md" kind="danger" icon="close" label="Deny" onPress={() => onDecide('denied')} />
        </Row>
      )}
    </Card>
  );
}

function DecisionSheet({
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
      if (isApproval && !email && !phone)
        return tell('Need new contact', 'On approval, set the new email or phone (or both) for the account.');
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
            label="New email for the account"
            placeholder="name@example.com"
            autoCapitalize="none"
            keyboardType="email-address"
            value={email}
            onChange={setEmail}
          />
          <FormField
            label="New phone"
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
