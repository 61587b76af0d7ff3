/*
 * The coupon page: a card to grant credits, a card to create coupons, and the list of coupons by
 * status. The chosen status is sent with the request, so the filtering is not done here. While a
 * coupon is being created, NewCouponCard lifts it into this component's state, and it is shown
 * above the list as a provisional card. Creating and deleting both end by reloading the list.
 */
import { useState } from 'react';
import {
  adminDeleteCreditsCoupon,
  adminListCreditsCoupons,
  type CouponStatus,
  type CreditsCouponRow,
  type NewCoupon,
} from '@/lib/api/admin/coupons';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { ChoiceChips, type Option } from '../../kit/Chip';
import { tell } from '../../kit/dialogs';
import { safeDateLabel } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import { Heading } from '../Heading';
import { GrantCard } from './GrantCard';
import { NewCouponCard } from './NewCouponCard';

/**
 * A null value asks for coupons of every status.
 */
const FILTERS: Option<CouponStatus | null>[] = [
  { value: 'ACTIVE', label: 'Active' },
  { value: 'REDEEMED', label: 'Redeemed' },
  { value: 'EXPIRED', label: 'Expired' },
  { value: 'DELETED', label: 'Deleted' },
  { value: null, label: 'All' },
];

export function CouponsTab() {
  const [status, setStatus] = useState<CouponStatus | null>('ACTIVE');
  // The coupon on its way to the backend. It is set and cleared through onSaving, and its card
  // appears whichever filter is chosen.
  const [saving, setSaving] = useState<NewCoupon | null>(null);
  // The status is in the dependency list because the request uses it: picking another chip has to
  // load another list.
  const list = useReport([status], () => adminListCreditsCoupons({ status }));

  return (
    <Page onRefresh={list.reload}>
      <GrantCard />
      <NewCouponCard onSaving={setSaving} onCreated={list.reload} />
      <Heading>Coupons Dashboard</Heading>
      <ChoiceChips bleed value={status} options={FILTERS} onChange={setStatus} />
      <Button size="md" icon="refresh" label="Refresh List" busy={list.refreshing} onPress={list.refresh} />
      {saving && (
        <Card
          title={saving.code}
          sub={`Value: ${saving.creditsAmount} NC • Uses: 0/${saving.maxUses}`}
          note="SAVING…"
        />
      )}
      <Loaded of={list} failed="Could not load coupons." loading={<EmptyLine>Loading coupons…</EmptyLine>}>
        {(coupons) =>
          coupons.length === 0 ? (
            <EmptyLine>No coupons found for this filter.</EmptyLine>
          ) : (
            coupons.map((coupon) => <CouponCard key={coupon.id} coupon={coupon} onDeleted={list.reload} />)
          )
        }
      </Loaded>
    </Page>
  );
}

/**
 * Shows one coupon and deletes it on request. The card does not hide itself afterwards but leaves
 * that to the parent's reload, which under the 'All' filter may bring the coupon back as deleted.
 */
function CouponCard({ coupon, onDeleted }: { coupon: CreditsCouponRow; onDeleted(): Promise<unknown> }) {
  const remove = useWrite(
    async () => {
      await adminDeleteCreditsCoupon({ couponId: coupon.id, reason: 'Admin deleted from dashboard' });
      tell('Deleted', 'Coupon deleted.');
      // Awaited inside the write, so the reload is still part of the delete when the write ends.
      await onDeleted();
    },
    { failed: 'Could not delete coupon.' },
  );
  // The user line is null for a coupon that is open to everyone, and filter(Boolean) removes it
  // before the lines are joined. A coupon without an expiry has no date label, so the fallback
  // text is shown.
  const lines = [
    `Created: ${safeDateLabel(coupon.created_at)}`,
    `Expiry: ${safeDateLabel(coupon.expires_at) || 'No expiry'}`,
    coupon.allowed_user_id && `User: ${coupon.allowed_user_id}`,
  ];
  // The button goes by deleted_at and not by status, so an expired or redeemed coupon can still be
  // deleted, but a deleted one can't be deleted twice.
  return (
    <Card
      title={coupon.code}
      sub={`Value: ${coupon.credits_amount} NC • Uses: ${coupon.used_count}/${coupon.max_uses}`}
      note={coupon.status}
      noteTone={coupon.status === 'ACTIVE' ? 'ok' : 'neutral'}
    >
      <AdminText selectable look="meta">
        {lines.filter(Boolean).join('\n')}
      </AdminText>
      <Button
        kind="danger"
        size="sm"
        label={coupon.deleted_at ? 'Already Deleted' : 'Delete Coupon'}
        disabled={coupon.deleted_at !== null}
        busy={remove.busy}
        onPress={remove.run}
      />
    </Card>
  );
}
