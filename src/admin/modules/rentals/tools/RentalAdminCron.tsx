/*
 * Offers a button for each maintenance job so that an admin can start it by hand. Each card runs
 * its own job and keeps its own result and failure, so several can run at once without mixing up
 * their messages.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { runRentalJob } from '@/lib/api/admin/rentalTools';
import { AdminText } from '../../../kit/AdminText';
import { Button } from '../../../kit/Button';
import { useWrite } from '../../../kit/useWrite';
import { Panel, ToolHeader } from '../toolParts';

/**
 * rpc is both the name passed to runRentalJob and the card's key, so it has to be the exact
 * backend name and unique in this list. The label is only for reading.
 */
const RENTAL_CRON_JOBS = [
  { rpc: 'rentals_auto_timeout_unactivated', label: 'Cancel unactivated rentals (48h)' },
  { rpc: 'rentals_auto_complete_stale', label: 'Auto-complete stale (7d)' },
  { rpc: 'rental_signals_scan_devices', label: 'Scan device fingerprints' },
  { rpc: 'rental_disputes_auto_close_stale', label: 'Auto-close disputes (48h)' },
  { rpc: 'rental_handover_mark_unverified', label: 'Mark stale handoffs unverified' },
  { rpc: 'rental_ratings_apply_default_three_star', label: 'Apply default 3★ to silent rates (7d)' },
  { rpc: 'refresh_mv_rental_admin_balance', label: 'Refresh admin-balance MV' },
];

export function RentalAdminCron() {
  return (
    <>
      <ToolHeader
        title="Run cron tasks on demand"
        note="The job runner runs all of these on a schedule. Use these buttons to fire one immediately for testing or to flush a backlog."
      />
      {RENTAL_CRON_JOBS.map((job) => (
        <JobCard key={job.rpc} {...job} />
      ))}
    </>
  );
}

function JobCard({ rpc, label }: { rpc: string; label: string }) {
  const [result, setResult] = useState('');
  const job = useWrite(async () => {
    // Clears the last result before the call; otherwise a failing second run would show its error
    // beneath the earlier success.
    setResult('');
    // Turning the answer into text also makes a count of 0 visible, because "0" is a non-empty
    // string and passes the check below. An answer without n is shown as "ok", with the quotes
    // that JSON adds.
    setResult(JSON.stringify((await runRentalJob(rpc)).n ?? 'ok'));
  });
  return (
    <Panel>
      <Row gap={S.md}>
        <Stack grow>
          <AdminText look="rowTitle">{label}</AdminText>
          <AdminText look="meta">{rpc}()</AdminText>
        </Stack>
        <Button size="sm" kind="primary" label="Run" busy={job.busy} onPress={() => job.run()} />
      </Row>
      {result ? <AdminText color={C.good}>OK — returned {result}</AdminText> : null}
      {job.failure ? <AdminText color={C.badText}>Error — {job.failure}</AdminText> : null}
    </Panel>
  );
}
