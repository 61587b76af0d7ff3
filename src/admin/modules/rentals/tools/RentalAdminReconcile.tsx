/*
 * Compares the wallet balances of the admin buckets with the ledger and shows where they differ.
 * Opening the page only reads the report, while the refresh button first runs a backend job and
 * then reads it again. The mismatches arrive ready-made in the report, so nothing is compared
 * here: their number picks the message and its colour, and decides whether the last card appears.
 */
import { C } from '@/design/theme/admin';
import { loadReconcile, runRentalJob } from '@/lib/api/admin/rentalTools';
import { AdminText } from '../../../kit/AdminText';
import { Card } from '../../../kit/Card';
import { count, credits } from '../../../kit/formats';
import { Loaded } from '../../../kit/Loaded';
import { RuledList } from '../../../kit/RuledList';
import { useReport } from '../../../kit/useReport';
import { Panel, ToolHeader } from '../toolParts';

export function RentalAdminReconcile() {
  const report = useReport([], loadReconcile);
  // The reload is given for both outcomes of the job. If the job fails, the report is still read
  // again, and the job's own error goes no further than this line.
  const refresh = () => runRentalJob('refresh_mv_rental_admin_balance').then(report.reload, report.reload);
  // The first row is the sum over the buckets and is worked out here, starting from 0 so that an
  // empty report still gives a number. The bucket rows follow in the order they came.
  return (
    <>
      <ToolHeader title="Wallet ↔ ledger reconcile" onRefresh={refresh} />
      <Loaded of={report}>
        {({ mismatches, buckets }) => (
          <>
            <Panel>
              <AdminText look="rowTitle" color={mismatches.length ? C.badText : C.good}>
                {mismatches.length
                  ? `${mismatches.length} bucket(s) mismatched. Investigate before more flows post.`
                  : 'In sync — every bucket matches the ledger.'}
              </AdminText>
            </Panel>
            <Card title="Per-bucket balance" padded={false}>
              <RuledList
                rows={[
                  {
                    id: 'total',
                    title: 'Total NC across all admin buckets',
                    right: credits(buckets.reduce((sum, one) => sum + one.balance_paise, 0)),
                  },
                  ...buckets.map((one) => ({
                    id: one.system_key,
                    title: one.system_key,
                    right: `NC ${count(one.balance_paise)}`,
                  })),
                ]}
              />
            </Card>
            {mismatches.length > 0 && (
              <Card title="Mismatches" padded={false}>
                <RuledList
                  rows={mismatches.map((one) => ({
                    id: one.bucket,
                    tone: 'bad',
                    title: one.bucket,
                    meta: `wallet=${one.wallet_balance_credits} · ledger=${one.ledger_balance_credits}`,
                    right: `Δ ${one.delta_credits}`,
                  }))}
                />
              </Card>
            )}
          </>
        )}
      </Loaded>
    </>
  );
}
