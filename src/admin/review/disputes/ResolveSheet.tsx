/*
 * Lets an admin close a dispute by picking an outcome and writing a note. Confirming goes through
 * a dialog, then through the endpoint that fits the dispute's module, and then back to the parent.
 * While the write runs, the outcome, the note and the ways of closing the sheet are all locked, so
 * what was confirmed can't change under it.
 */
import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { C } from '@/design/theme/admin';
import { type AdminDispute, adminResolveDispute, SHORTEST_NOTE } from '@/lib/api/admin/disputes';
import { adminResolveDispute as adminResolveMarketDispute } from '@/lib/api/admin/marketComplaints';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { confirm, tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { RuledList } from '../../kit/RuledList';
import { Sheet } from '../../kit/Sheet';
import { useWrite } from '../../kit/useWrite';
import { itemOf, outcomesOf, reasonOf } from './disputeWords';

/**
 * Caps the field itself and is the second number of the counter under it, as in "120/2000".
 */
const LONGEST_NOTE = 2000;

type Props = { dispute: AdminDispute; onClose(): void; onResolved(): void };

export function ResolveSheet({ dispute, onClose, onResolved }: Props) {
  // The empty string means that nothing is picked. It keeps the confirm button disabled, so the
  // operator has to choose an outcome actively.
  const [outcome, setOutcome] = useState('');
  const [note, setNote] = useState('');
  const { run, busy } = useWrite(
    async () => {
      const message = `Resolve as "${outcome.toUpperCase()}"?\n\nThis is permanent.`;
      // Declining returns before anything is sent, and the sheet stays open with the outcome and
      // the note as they were.
      if (!(await confirm({ title: 'Confirm Resolution', message, yes: 'Confirm', isDestructive: true }))) return;
      // Rentals and the other disputes are resolved by different calls, which name the same two
      // values differently: outcome and adminNotes here, resolution and resolutionNote below.
      if (dispute.module === 'rentals') await adminResolveDispute({ disputeId: dispute.id, outcome, adminNotes: note });
      else await adminResolveMarketDispute({ disputeId: dispute.id, resolution: outcome, resolutionNote: note });
      // Reached after a successful write. If the call throws, these steps are skipped and the
      // sheet keeps its input for another try.
      onClose();
      onResolved();
      tell('Resolved', 'Dispute resolved.');
    },
    { title: 'Error', failed: 'Could not resolve dispute.' },
  );
  // Blanks at either end don't count towards the shortest length, so a note of nothing but spaces
  // never enables the button.
  const isReady = outcome && note.trim().length >= SHORTEST_NOTE;
  const footer = (
    <>
      <Button flex={1} label="Cancel" disabled={busy} onPress={onClose} />
      <Button flex={2} kind="primary" label="Confirm Resolution" disabled={!isReady} busy={busy} onPress={run} />
    </>
  );
  const parties = `${dispute.filer_profile?.full_name || 'Filer'} vs ${dispute.accused_profile?.full_name || 'Accused'}`;
  return (
    <Sheet visible title="Resolve Dispute" sub={parties} busy={busy} onClose={() => !busy && onClose()} footer={footer}>
      <Card title="Dispute Context">
        <AdminText>{`${itemOf(dispute)}\nReason: ${reasonOf(dispute)}`}</AdminText>
      </Card>
      <Card title="Select Outcome *" padded={false}>
        <RuledList
          rows={outcomesOf(dispute).map(({ id, label, icon, description }) => ({
            id,
            icon,
            title: label,
            meta: description,
            chevron: false,
            selected: id === outcome,
            right: id === outcome ? <Icon name="checkmark-circle" size={20} color={C.accentText} /> : null,
            // The rows have no disabled state of their own here, so the busy check sits in the
            // handler.
            onPress: () => !busy && setOutcome(id),
          }))}
        />
      </Card>
      <FormField
        kind="area"
        label={`Admin Notes * (min ${SHORTEST_NOTE} chars)`}
        placeholder="Explain your decision clearly. This is permanently logged and will be visible to both parties."
        help={`${note.length}/${LONGEST_NOTE}`}
        maxLength={LONGEST_NOTE}
        editable={!busy}
        value={note}
        onChange={setNote}
      />
      <AdminText color={C.badText}>
        ⚠ This action is permanent and irreversible. Your decision and notes are stored in the audit log.
      </AdminText>
    </Sheet>
  );
}
