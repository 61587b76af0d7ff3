import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { adminAdjustSystemWallet } from '@/lib/api/admin/wallets';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { Page } from '../../kit/Page';
import { useKeyedWrite } from '../../kit/useWrite';
import type { PageProps } from '../../shell/pageProps';

const WALLETS = [
  ['ADMIN_NC', 'Main NC pool — mint/burn Nuvato Credits here.'],
  ['ADMIN_MONEY', 'INR pool — credit/debit in rupees.'],
  ['COUPON_RESERVE_NC', 'Coupon NC reserve — pre-allocated payout pool.'],
  ['TRUST_HOLD_MONEY', 'Trust hold (INR) — escrow before settlement.'],
] as const;

type Adjustment = Parameters<typeof adminAdjustSystemWallet>[0];

/** Credits or debits one of the system's wallets. */
export function WalletTab({ requestDrill }: PageProps) {
  const [systemKey, setSystemKey] = useState('ADMIN_NC');
  const [action, setAction] = useState('credit');
  const [typed, setTyped] = useState('');
  const [note, setNote] = useState('');
  const adjust = useKeyedWrite(async (key, given: Adjustment) => {
    await adminAdjustSystemWallet({ ...given, key });
    const unit = given.systemKey.startsWith('ADMIN_NC') ? ' NC' : '';
    tell('Done', `${given.action} of ${given.amount}${unit} on ${given.systemKey}`);
    setTyped('');
    setNote('');
  });

  function apply() {
    const amount = Number(typed);
    if (!Number.isFinite(amount) || amount <= 0) return tell('Missing amount', 'Enter an amount > 0.');
    if (!systemKey) return tell('Missing wallet', 'Pick a system wallet first.');
    return adjust.run({ systemKey, action, amount, note });
  }

  const editable = !adjust.busy;
  return (
    <Page>
      <Card title="System Wallet Adjust">
        <AdminText look="meta">
          Manually credit or debit internal system wallets (ADMIN_MONEY / ADMIN_NC / TRUST_HOLD). This does not affect
          user wallets directly. Every adjustment is recorded in wallet_transactions and shows up in the Transactions
          tab.
        </AdminText>
        <FormField<string>
          kind="pick"
          label="System Wallet"
          options={WALLETS.map(([value]) => ({ value, label: value }))}
          help={WALLETS.find(([key]) => key === systemKey)?.[1]}
          value={systemKey}
          onChange={setSystemKey}
          editable={editable}
        />
        <FormField
          placeholder="Or type advanced key (e.g. ADMIN_NC_RENTALS_03)"
          autoCapitalize="characters"
          value={systemKey}
          onChange={setSystemKey}
          editable={editable}
        />
        <Row gap={S.md}>
          <FormField
            label="Action"
            placeholder="credit / debit"
            autoCapitalize="none"
            value={action}
            onChange={setAction}
            editable={editable}
            style={{ flex: 1 }}
          />
          <FormField
            label="Amount"
            placeholder={systemKey.includes('NC') ? 'NC (e.g. 1000)' : 'INR (e.g. 500)'}
            keyboardType="numeric"
            value={typed}
            onChange={setTyped}
            editable={editable}
            style={{ flex: 1 }}
          />
        </Row>
        <FormField
          label="Note / Reason"
          placeholder="Audit log note"
          maxLength={1000}
          value={note}
          onChange={setNote}
          editable={editable}
        />
        <Button kind="primary" label="Apply Adjustment" busy={adjust.busy} onPress={apply} />
      </Card>
      <Card title="Looking for transaction history?">
        <AdminText look="meta">The figures are in the Transactions tab, and every move is in its full log.</AdminText>
        <Button
          label="Open full transaction log"
          iconRight="arrow-forward"
          onPress={() => requestDrill({ kind: 'txlist', direction: 'every' })}
        />
      </Card>
    </Page>
  );
}
