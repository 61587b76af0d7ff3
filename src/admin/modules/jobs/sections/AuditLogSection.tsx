import { Stack } from '@/design/basics/Stack';
import { v2AdminGetAuditLog } from '@/lib/api/admin/jobListings';
import { AdminText, EmptyLine } from '../../../kit/AdminText';
import { safeDateLabel } from '../../../kit/formats';
import { Loaded } from '../../../kit/Loaded';
import { useCases } from '../../../kit/useCases';
import { Hint, Section } from '../Section';
import { shortId } from '../wording';

export function AuditLogSection() {
  const log = useCases('job audit log', () => v2AdminGetAuditLog(50));
  return (
    <Section icon="list" title="Audit Log (latest 50)" onRefresh={log.reload}>
      <Loaded of={log}>
        {(entries) =>
          entries.length === 0 ? (
            <EmptyLine>No audit log entries yet.</EmptyLine>
          ) : (
            entries.map(({ id, action, target_type, target_id, created_at, details }) => (
              <Stack key={id} gap={2}>
                <AdminText look="bodyStrong">{action}</AdminText>
                <Hint>{`${target_type ?? ''}${target_id ? ` → ${shortId(target_id)}...` : ''}`}</Hint>
                <Hint>{safeDateLabel(created_at)}</Hint>
                {Object.keys(details ?? {}).length > 0 && (
                  <AdminText look="meta" lines={2}>
                    {JSON.stringify(details)}
                  </AdminText>
                )}
              </Stack>
            ))
          )
        }
      </Loaded>
    </Section>
  );
}
