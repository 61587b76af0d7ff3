/*
 * Collects an NC amount, a reputation amount and a reason, and sends them as one penalty for one
 * person. The two amounts stay strings of digits while they are typed and become numbers on
 * submit. A successful write closes the dialog, hands the result to `onApplied` and then shows
 * what was taken; a failed one leaves dialog and input in place.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import type { Penalty, PenaltyResult } from '@/lib/api/admin/penalty';
import { orThrow } from '@/lib/api/result';
import { createWriteKey } from '@/lib/writeKey';
import { AdminText } from '../../../kit/AdminText';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { asNumber, dotted } from '../../../kit/formats';
import { FormDialog, QuickAmounts } from '../FormDialog';
import { usePageWrite } from '../ModulePage';
import type { Person } from '../PersonCard';
import { digitsOnly } from '../wording';

type Props = {
  /** "poster", "seller" … */
  who: string;
  person: Person | null | undefined;
  penalize(penalty: Penalty): Promise<PenaltyResult>;
  onApplied(taken: PenaltyResult): void;
  onClose(): void;
};

/**
 * Shared by both amount fields. Nine digits allow at most 999,999,999, which a number holds
 * exactly.
 */
const AMOUNT = { placeholder: '0', keyboardType: 'number-pad', maxLength: 9, style: { flex: 1 } } as const;

export function PenaltyDialog({ who, person, penalize, onApplied, onClose }: Props) {
  const [nc, setNc] = useState('');
  const [reputation, setReputation] = useState('');
  const [reason, setReason] = useState('');
  // A second press after a lost answer has the same key, and so takes nothing more.
  const [key] = useState(createWriteKey);

  const apply = usePageWrite(
    async () => {
      // `Number('')` is 0, so an empty field takes nothing on its side: "25" and "" give 25 NC and
      // 0 reputation.
      const amounts = { ncAmount: Number(nc), reputationAmount: Number(reputation) };
      // One amount is enough. With both at 0 nothing is sent, and the dialog stays open because
      // `onClose` is not reached.
      if (!amounts.ncAmount && !amounts.reputationAmount) {
        return tell('Enter an amount', 'Add an NC and/or reputation amount to penalize.');
      }
      // A failed answer has to throw here, or the lines below would close the dialog and announce
      // a penalty. The key is asked for with the amounts alone; the reason has no part in it.
      const taken = orThrow(await penalize({ ...amounts, reason: reason.trim() || null, key: key.of(amounts) }));
      onClose();
      onApplied(taken);
      // These figures come from the answer and not from the fields, as less can be taken than was
      // asked: the wallet's balance caps the NC.
      tell('Penalty applied', `NC deducted: ${taken.nc_deducted}\nReputation: -${taken.reputation_deducted}`);
    },
    { title: 'Penalty failed' },
  );

  return (
    <FormDialog
      title={`Penalize ${who}`}
      sub={dotted(
        person?.full_name || 'User',
        `NC ${asNumber(person?.walletNc)}`,
        `Rep ${asNumber(person?.reputation)}`,
      )}
      submitLabel={apply.isRunning ? 'Applying…' : 'Apply penalty'}
      disabled={apply.busy}
      onSubmit={() => apply.run()}
      onClose={onClose}
    >
      <Row gap={S.md}>
        <FormField label="NC PENALTY" value={nc} onChange={(typed: string) => setNc(digitsOnly(typed))} {...AMOUNT} />
        <FormField
          label="REPUTATION"
          value={reputation}
          onChange={(typed: string) => setReputation(digitsOnly(typed))}
          {...AMOUNT}
        />
      </Row>
      <QuickAmounts amounts={[10, 25, 50, 100]} unit=" NC" typed={nc} onPick={setNc} />
      <FormField
        kind="area"
        maxLength={1000}
        label="REASON"
        placeholder="Reason for penalty…"
        value={reason}
        onChange={setReason}
      />
      <AdminText look="meta">
        {`NC is debited from the ${who}'s wallet to ADMIN_NC (capped at their balance). Reputation cannot go below zero. This is logged in the audit trail.`}
      </AdminText>
    </FormDialog>
  );
}
