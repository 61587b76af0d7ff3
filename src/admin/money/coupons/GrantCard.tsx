/*
 * Sends credits straight to one user. The typed texts stay in local state until the button is
 * pressed, then grantOf turns them into a grant and the keyed write sends it. A failure is shown
 * inside the card above the button, and a success in a dialog with the amount and transaction id
 * that the backend returned.
 */
import { useState } from 'react';
import { adminGrantCreditsToUser } from '@/lib/api/admin/wallets';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { useKeyedWrite } from '../../kit/useWrite';
import { grantOf, NO_GRANT } from './couponForms';
import { Failure } from './Failure';

export function GrantCard() {
  const [form, setForm] = useState(NO_GRANT);
  const send = useKeyedWrite(
    async (key, typed: typeof NO_GRANT) => {
      // Runs inside the write and before the request, so if it throws, nothing is sent and the
      // error is handled like any other failure of this write.
      const grant = grantOf(typed);
      const { amount_nc, tx_id } = await adminGrantCreditsToUser({ ...grant, key });
      tell('NC Sent', `Sent: ${amount_nc} NC\nTo: ${grant.userId}\nTX: ${tx_id}`);
      // Only a successful grant empties the form. After a failure the texts remain for correction.
      setForm(NO_GRANT);
    },
    { inline: true, failed: 'Could not send NC.' },
  );
  // Gives a FormField its value and handler by name. The fields are locked while sending, so
  // nothing typed in the meantime is lost when the form is emptied.
  const field = (name: keyof typeof NO_GRANT) => ({
    value: form[name],
    editable: !send.busy,
    onChange: (text: string) => setForm((last) => ({ ...last, [name]: text })),
  });

  return (
    <Card title="Send NC to User">
      <FormField label="User UUID" placeholder="User UUID" autoCapitalize="none" {...field('userId')} />
      <FormField label="NC Amount" placeholder="0" keyboardType="numeric" {...field('amount')} />
      <FormField
        kind="area"
        maxLength={1000}
        label="Transaction Note (Why)"
        placeholder="Reason for sending NC (required)"
        {...field('note')}
      />
      <Failure text={send.failure} />
      <Button kind="primary" icon="send" label="Send NC" busy={send.busy} onPress={() => send.run(form)} />
      <AdminText look="meta">
        Logs: User will see this in Wallet → NC transactions. Admin record is saved in admin audit logs.
      </AdminText>
      <AdminText look="meta">Sent by mistake? Tap it in the user's NC log to take it back.</AdminText>
    </Card>
  );
}
