/*
 * Lists account recovery requests by status and opens the sheets that decide one or file a new
 * one. The chosen status is both the key given to `useCaseList` and the filter sent to the
 * backend. A card reports the pressed decision, the tab stores it with its request in `deciding`,
 * and that state mounts `DecisionSheet`. The list is reloaded after a decision and after a filing.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S, type Tone } from '@/design/theme/admin';
import { adminListRecoveryRequests, type RecoveryRequest } from '@/lib/api/consent';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { ChoiceChips } from '../../kit/Chip';
import { EmptyState } from '../../kit/EmptyState';
import { orDash, safeDateLabel } from '../../kit/formats';
import { useCaseList } from '../../shell/sentCase';
import { ReviewList } from '../ReviewList';
import { type Deciding, DecisionSheet, titleOf } from './DecisionSheet';
import { NewRequestSheet } from './NewRequestSheet';

/**
 * Used twice: as the options of the filter chips, and by `RequestCard` to look up the tone of a
 * status.
 */
const RECOVERY_FILTERS: { value: string; label: string; tone: Tone }[] = [
  { value: 'pending', label: 'Pending', tone: 'warn' },
  { value: 'approved', label: 'Approved', tone: 'ok' },
  { value: 'denied', label: 'Denied', tone: 'bad' },
  { value: 'expired', label: 'Expired', tone: 'neutral' },
];

export function TabRecovery() {
  const [status, setStatus] = useState('pending');
  // Null means that no decision is open. Request and decision are set together, so the sheet
  // cannot get the request of one card with the button of another.
  const [deciding, setDeciding] = useState<Deciding | null>(null);
  const [isFiling, setFiling] = useState(false);
  // `part` is spread last, so a field that the hook passes wins over `status` if the names
  // coincide.
  const list = useCaseList([status], (part) => adminListRecoveryRequests({ status, ...part }));
  return (
    <>
      <ReviewList
        of={list}
        items={list.item}
        header={
          <>
            <Button size="md" icon="add" label="New request" onPress={() => setFiling(true)} />
            <ChoiceChips bleed value={status} options={RECOVERY_FILTERS} onChange={setStatus} />
          </>
        }
        failed="Load error"
        empty={<EmptyState icon="shield-checkmark-outline" title={`No ${status} recovery tickets.`} />}
        draw={(request) => (
          <RequestCard request={request} onDecide={(decision) => setDeciding({ request, decision })} />
        )}
      />
      {/* Mounted anew for each request: one person's new address must never be offered for another's account. */}
      {deciding && <DecisionSheet {...deciding} onClose={() => setDeciding(null)} onDecided={list.reload} />}
      {isFiling && (
        <NewRequestSheet
          onClose={() => setFiling(false)}
          onFiled={() => {
            setFiling(false);
            // Filing can start from any filter, such as 'denied'. Pending is where undecided
            // requests stand.
            setStatus('pending');
            list.reload();
          }}
        />
      )}
    </>
  );
}

/**
 * Shows one request, with Approve and Deny only while it is pending. A press writes nothing: it
 * hands the decision to the tab, which opens the sheet that does.
 */
function RequestCard({
  request,
  onDecide,
}: {
  request: RecoveryRequest;
  onDecide(decision: Deciding['decision']): void;
}) {
  // The document line joins two separate facts, the kind that was named and whether a file key is
  // stored. A request with kind 'pan' and no key ends in '(missing)'.
  const lines = [
    `email: ${orDash(request.claimed_email)}`,
    `phone: ${orDash(request.claimed_phone)}`,
    `id doc: ${orDash(request.id_doc_kind)} ${request.id_doc_r2_key ? '(uploaded)' : '(missing)'}`,
    `opened: ${safeDateLabel(request.created_at)}`,
  ];
  // Undefined for a status that the filters do not list; the card then gets no tone but still
  // shows the status.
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
