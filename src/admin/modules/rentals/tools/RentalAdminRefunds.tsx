/*
 * Sends a refund to a user's wallet and shows the start of the ledger id that comes back. The form
 * is checked on pressing the button, and only then does the keyed write begin. The success line
 * depends on ledgerId and the error line on refund.failure, so the two are held apart and must be
 * cleared apart.
 */
import { useState } from 'react';
import { C } from '@/design/theme/admin';
import { postRefund } from '@/lib/api/admin/rentalTools';
import { AdminText } from '../../../kit/AdminText';
import { Button } from '../../../kit/Button';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { useForm } from '../../../kit/useForm';
import { useKeyedWrite } from '../../../kit/useWrite';
import { decimalOnly } from '../formValues';
import { Panel } from '../toolParts';

/**
 * Serves as the starting form, and its type is what the write accepts.
 */
const EMPTY = { requestId: '', userId: '', amount: '', note: '' };

export function RentalAdminRefunds() {
  const { form, field, reset } = useForm(EMPTY);
  const [ledgerId, setLedgerId] = useState('');
  const refund = useKeyedWrite(
    async (key: string, typed: typeof EMPTY) => {
      // Clears the id of an earlier refund first, so that its OK line can't stand beside the
      // failure of this one.
      setLedgerId('');
      setLedgerId(await postRefund(key, typed));
      // Reached only when postRefund has succeeded. After a failure the typed values stay for
      // another try.
      reset();
    },
    { title: 'Refund failed' },
  );
  // An empty amount counts as 0 and an unreadable one as NaN, and neither is greater than 0, so
  // both end in the message and not in a refund.
  const submit = () =>
    form.userId.trim() && Number(form.amount) > 0
      ? refund.run(form)
      : tell('Missing fields', 'user_id and a positive NC amount are required.');
  return (
    <Panel title="Issue refund">
      <AdminText look="meta">
        This posts a 'refund' entry to rental_flow_ledger. The rentals admin bucket is debited, and the credits reach
        the user's wallet at once. Whole credits only.
      </AdminText>
      <FormField label="Request ID (optional)" placeholder="uuid" autoCapitalize="none" {...field('requestId')} />
      <FormField label="User ID *" placeholder="payee uuid" autoCapitalize="none" {...field('userId')} />
      <FormField label="Amount (NC) *" placeholder="e.g. 5" keyboardType="numeric" {...field('amount', decimalOnly)} />
      <FormField kind="area" maxLength={1000} label="Note" placeholder="Reason / ticket # / etc." {...field('note')} />
      <Button kind="primary" label="Issue refund" busy={refund.busy} onPress={submit} />
      {ledgerId ? <AdminText color={C.good}>OK — ledger row {ledgerId.slice(0, 8)}…</AdminText> : null}
      {refund.failure ? <AdminText color={C.badText}>{refund.failure}</AdminText> : null}
    </Panel>
  );
}
