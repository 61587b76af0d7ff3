/*
 * Lists the latest broadcasts in a card, with what became of their pushes. It loads nothing
 * itself: the report comes from `ComposeTab`, which reloads it after a send, and the refresh
 * button calls the same `reload`. `Loaded` hands over the rows, and `SentRow` draws each of them.
 */
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import type { BroadcastRow } from '@/lib/api/admin/broadcasts';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { KindTag } from '../../kit/adminStatus';
import { IconButton } from '../../kit/Button';
import { Card, RULE } from '../../kit/Card';
import { dateLabel } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import type { Report } from '../../kit/useReport';

/**
 * An empty list is an answer and gets its own line. The states without rows are left to `Loaded`.
 */
export const RecentBroadcasts = ({ recent }: { recent: Report<BroadcastRow[]> }) => (
  <Card
    title="Recent broadcasts"
    padded={false}
    right={<IconButton icon="refresh" size={34} accessibilityLabel="Refresh broadcasts" onPress={recent.reload} />}
  >
    <Loaded of={recent}>
      {(rows) =>
        rows.length ? (
          rows.map((row) => <SentRow key={row.broadcast_id} row={row} />)
        ) : (
          <EmptyLine>No broadcasts yet.</EmptyLine>
        )
      }
    </Loaded>
  </Card>
);

/**
 * The tag names the target, but its tone tells the priority. A null `pushed_sent` is hidden while
 * 0 shows as "✓ 0"; failed and skipped appear only above 0. With 120 recipients, 110 sent, 0
 * failed and 10 skipped, the line reads 120, ✓ 110, – 10.
 */
const SentRow = ({ row }: { row: BroadcastRow }) => (
  <Stack gap={S.xs} padX={S.xl} padY={S.md} style={RULE}>
    <Row gap={S.sm}>
      <AdminText grow look="rowTitle" lines={1}>
        {row.title}
      </AdminText>
      <KindTag label={row.target_mode} tone={row.priority === 'urgent' ? 'bad' : 'accent'} />
    </Row>
    <AdminText lines={2}>{row.body}</AdminText>
    <Row wrap gap={S.sm}>
      <Icon name="people-outline" size={13} color={C.muted} />
      <AdminText look="small">{row.recipients}</AdminText>
      {row.pushed_sent !== null && <AdminText look="small" color={C.good}>{`✓ ${row.pushed_sent}`}</AdminText>}
      {row.pushed_failed > 0 && <AdminText look="small" color={C.badText}>{`✕ ${row.pushed_failed}`}</AdminText>}
      {row.pushed_skipped > 0 && <AdminText look="small">{`– ${row.pushed_skipped}`}</AdminText>}
      <AdminText grow look="small" align="right">
        {dateLabel(row.created_at, { day: '2-digit', month: 'short', hour: '2-digit', minute: '2-digit' })}
      </AdminText>
    </Row>
  </Stack>
);
