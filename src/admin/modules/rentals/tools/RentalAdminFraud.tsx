/*
 * Lists fraud signals by status and lets an admin answer each open one with an action. The chosen
 * status drives the load, and a card calls back to reload the list once its action has been
 * stored. A second, independent load supplies the count for the OwnMatters notice, so the notice
 * does not depend on the chosen filter.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { type FraudSignal, loadOwnMatters, loadSignals, resolveSignal } from '@/lib/api/admin/rentalTools';
import { AdminText } from '../../../kit/AdminText';
import { Button } from '../../../kit/Button';
import { ChoiceChips } from '../../../kit/Chip';
import { dotted, orDash } from '../../../kit/formats';
import { LoadedList } from '../../../kit/Loaded';
import { OwnMatters } from '../../../kit/ownMatters';
import { useCases } from '../../../kit/useCases';
import { useWrite } from '../../../kit/useWrite';
import { useCaseList } from '../../../shell/sentCase';
import { asOptions } from '../formValues';
import { JsonLine, Panel, ToolHeader } from '../toolParts';

const SIGNAL_STATUS_FILTERS = asOptions(['open', 'reviewed', 'dismissed', 'actioned', 'all']);
/**
 * id is what resolveSignal receives, and the remaining fields are spread onto the button.
 * "Dismiss" therefore sends 'none'. The const assertion keeps each kind a literal type instead of
 * a plain string.
 */
const SIGNAL_ACTIONS = [
  { id: 'warn', label: 'Warn', kind: 'outline' },
  { id: 'freeze_listing', label: 'Freeze listing', kind: 'dark' },
  { id: 'freeze_user', label: 'Freeze user', kind: 'danger' },
  { id: 'force_kyc', label: 'Force KYC', kind: 'dark' },
  { id: 'none', label: 'Dismiss', kind: 'ghost' },
] as const;

export function RentalAdminFraud() {
  const [status, setStatus] = useState('open');
  // The status is part of the key, so another chip starts another load; part is handed over by
  // useCaseList and passed on to the loader.
  const signals = useCaseList([status], (part) => loadSignals(status, part));
  // Until this has loaded, the notice is given a count of 0.
  const own = useCases([], loadOwnMatters);
  return (
    <>
      <ToolHeader title="Fraud signals" />
      <ChoiceChips bleed value={status} options={SIGNAL_STATUS_FILTERS} onChange={setStatus} />
      <OwnMatters count={own.item?.signals ?? 0} />
      <LoadedList of={signals} empty={`No signals at "${status}".`}>
        {(signal) => <SignalCard key={signal.id} signal={signal} onResolved={signals.reload} />}
      </LoadedList>
    </>
  );
}

function SignalCard({ signal, onResolved }: { signal: FraudSignal; onResolved(): unknown }) {
  // One write serves all the buttons of a card, so while an action is being stored resolve.busy
  // disables them all and a second decision can't be sent. onResolved runs only after the action
  // succeeded.
  const resolve = useWrite((action: string) => resolveSignal(signal.id, action).then(onResolved));
  // Uses || so that an empty name or handle also falls through to the next choice. The last resort
  // is the first 8 characters of the user id, and a signal without any of these shows what orDash
  // gives.
  const person = signal.user_name || signal.user_handle || signal.user_id?.slice(0, 8);
  // Severity is coloured in three bands with inclusive lower bounds: 80 and above is bad, 50 to 79
  // a warning, and below that the normal ink. The action buttons are drawn only for the status
  // 'open', so signals under the other filters can be read but not answered.
  return (
    <Panel>
      <Row gap={S.md}>
        <AdminText look="cardTitle" color={signal.severity >= 80 ? C.badText : signal.severity >= 50 ? C.warn : C.ink}>
          {signal.severity}
        </AdminText>
        <AdminText grow look="rowTitle">
          {signal.signal_kind}
        </AdminText>
        <AdminText look="meta">{signal.status}</AdminText>
      </Row>
      <AdminText numberOfLines={1}>{dotted(orDash(person), orDash(signal.item_title))}</AdminText>
      {signal.message_text ? <AdminText numberOfLines={2}>"{signal.message_text}"</AdminText> : null}
      <JsonLine of={signal.evidence} />
      {signal.status === 'open' && (
        <Row wrap gap={S.sm}>
          {SIGNAL_ACTIONS.map(({ id, ...button }) => (
            <Button key={id} size="sm" {...button} disabled={resolve.busy} onPress={() => resolve.run(id)} />
          ))}
        </Row>
      )}
    </Panel>
  );
}
