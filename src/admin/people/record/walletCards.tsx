/*
 * Shows a person's two wallets, their credit flow and counts of what they have posted. It is
 * display only: amounts come from the record and are formatted on the way out, and the one button
 * calls back to the parent to open the full log.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import type { AdminUserRecord, WalletRecord } from '@/lib/api/admin/personRecord';
import type { Amount } from '@/lib/values/numbers';
import { AdminText } from '../../kit/AdminText';
import { StatusPill } from '../../kit/adminStatus';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { Figures } from '../../kit/Figures';
import { moneyFromPaise, shortCount, shortCredits } from '../../kit/formats';

/**
 * Each pair joins a field of engagement to its caption, in display order. A new kind of post needs
 * a line here to be counted on the card.
 */
const POSTED: [keyof AdminUserRecord['engagement'], string][] = [
  ['discover_places', 'Discover'],
  ['events', 'Events'],
  ['marketplace_listings', 'Marketplace'],
  ['rentals', 'Rentals'],
  ['contest_entries', 'Contests'],
  ['city_news_posts', 'News posts'],
  ['job_cards', 'Job cards'],
];

/**
 * Both wallets have the same shape, with amounts in fields named in paise; the formatter passed in
 * decides whether they read as credits or as money. Swapping the two formatters would still
 * compile, but show the wrong unit.
 */
export function Wallets({
  wallet_nc,
  wallet_money,
  engagement,
  onOpenNcLog,
}: AdminUserRecord & { onOpenNcLog(): void }) {
  return (
    <Card title="Wallets" helpKey="system_balance">
      <Wallet name="Nuvato Credits" wallet={wallet_nc} color={C.accentText} format={shortCredits} />
      <Wallet name="Cash (INR)" wallet={wallet_money} color={C.good} format={moneyFromPaise} />
      <Figures
        figures={[
          { label: 'Earned', value: shortCredits(engagement.nc_in_paise), color: C.good },
          { label: 'Spent', value: shortCredits(engagement.nc_out_paise), color: C.bad },
          { label: 'Net', value: shortCredits(engagement.nc_net_paise) },
        ]}
      />
      <Button
        kind="primary"
        size="md"
        icon="receipt-outline"
        iconRight="arrow-forward"
        label="Open full NC log"
        onPress={onOpenNcLog}
      />
    </Card>
  );
}

/**
 * format must accept undefined, because a null wallet supplies undefined for the balance,
 * available and locked amounts.
 */
type WalletProps = { name: string; wallet: WalletRecord | null; color: string; format(amount: Amount): string };

/**
 * A missing wallet still gets its box, with whatever format returns for no amount, and no "FROZEN"
 * pill.
 */
const Wallet = ({ name, wallet, color, format }: WalletProps) => (
  <Row gap={S.md} pad={S.md} radius={R.md} background={C.bg} border={color}>
    <Stack grow gap={2}>
      <AdminText look="small">{name}</AdminText>
      <AdminText look="title" color={color}>
        {format(wallet?.balance_paise)}
      </AdminText>
      <AdminText look="meta">{`avail ${format(wallet?.available_paise)} · locked ${format(wallet?.locked_paise)}`}</AdminText>
    </Stack>
    {wallet?.is_frozen && <StatusPill label="FROZEN" tone="bad" />}
  </Row>
);

/**
 * The field names in POSTED index engagement directly, so the figures keep that list's order.
 */
export const ThingsPosted = ({ engagement }: AdminUserRecord) => (
  <Card title="Things they posted">
    <Figures columns={3} figures={POSTED.map(([field, label]) => ({ label, value: shortCount(engagement[field]) }))} />
  </Card>
);
