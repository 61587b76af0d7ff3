import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import { type AdminWithdrawRow, adminRevealAccount, type RevealedAccount } from '@/lib/api/inrWithdraw';
import { orThrow } from '@/lib/api/result';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { tell } from '../../kit/dialogs';
import { dotted, orDash } from '../../kit/formats';
import { useWrite } from '../../kit/useWrite';

type Props = { request: AdminWithdrawRow };

export const destinationOf = ({ method, destination, payee_name }: AdminWithdrawRow) =>
  dotted(method.toUpperCase(), orDash(destination), payee_name);

/** As a bank's own app writes it: ••7310. */
export const shortDestination = ({ method, destination }: AdminWithdrawRow) =>
  method === 'bank' ? `••${orDash(destination?.slice(-4))}` : orDash(destination);

/** Where a payout goes. Of a bank account it shows only the last digits. */
export const Destination = ({ request }: Props) => (
  <Row gap={S.sm} pad={S.md} radius={R.md} background={C.fill}>
    <Icon name={request.method === 'upi' ? 'phone-portrait-outline' : 'business-outline'} size={16} color={C.inkSoft} />
    <AdminText grow selectable>
      {destinationOf(request)}
    </AdminText>
  </Row>
);

/** The whole account number, on demand. The backend logs every look, and the app keeps it only while this is drawn. */
export function RevealAccountButton({ request }: Props) {
  const [account, setAccount] = useState<RevealedAccount>();
  const reveal = useWrite(
    async () => {
      const reply = await adminRevealAccount(request.id, 'payout');
      if (!reply.ok && reply.error === 'erased') tell('Erased', 'The account number was erased after settlement.');
      else setAccount(orThrow(reply));
    },
    { title: 'Could not reveal', failed: 'Please try again.' },
  );

  if (request.method !== 'bank') return null;
  if (!account) {
    return (
      <Button size="sm" icon="eye-outline" label="Show account number to pay" busy={reveal.busy} onPress={reveal.run} />
    );
  }
  return (
    <Stack gap={S.xs} pad={S.md} radius={R.md} background={C.accentSoft}>
      <AdminText look="meta" color={C.inkSoft} style={{ textTransform: 'uppercase' }}>
        Account (this view is logged)
      </AdminText>
      <AdminText selectable look="numberSm">
        {account.account_number}
      </AdminText>
      <AdminText selectable>
        {dotted(account.ifsc, orDash(account.account_holder_name), orDash(account.bank_name))}
      </AdminText>
    </Stack>
  );
}
