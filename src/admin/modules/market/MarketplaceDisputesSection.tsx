import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { adminListAllDisputes, type MarketDispute } from '@/lib/api/admin/marketComplaints';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { StatusPill } from '../../kit/adminStatus';
import { Card } from '../../kit/Card';
import { safeDateLabel } from '../../kit/formats';
import { Loaded, LoadMore } from '../../kit/Loaded';
import { OwnMatters, useWithoutOwn } from '../../kit/ownMatters';
import { Press } from '../../kit/Press';
import { countOf, type Queue, useQueue, withCount } from '../../kit/useQueue';
import type { Go } from '../../shell/routeTarget';
import { Caption } from '../frame/Tiles';
import { spaced } from '../frame/wording';
import { Box } from './Box';

const isClosed = ({ status }: MarketDispute) => status === 'resolved' || status === 'dismissed';

export function MarketplaceDisputesSection({ go }: { go: Go }) {
  const disputes = useWithoutOwn(
    useQueue('disputes', adminListAllDisputes),
    (dispute) => !isClosed(dispute) && [dispute.filed_by, dispute.filed_against],
  );
  return (
    <Card sub="All cities" title={withCount('Marketplace Disputes', disputes)}>
      <OwnMatters count={disputes.own} hasMore={disputes.hasMore} />
      <Loaded of={disputes}>{() => <Disputes of={disputes} go={go} />}</Loaded>
    </Card>
  );
}

function Disputes({ of: list, go }: { of: Queue<MarketDispute>; go: Go }) {
  const disputes = list.item ?? [];
  if (disputes.length === 0 && !list.hasMore) return <EmptyLine>No marketplace disputes yet.</EmptyLine>;
  const open = disputes.filter((dispute) => !isClosed(dispute));
  const closed = disputes.filter(isClosed);
  return (
    <>
      {open.length > 0 && (
        <Caption>{`OPEN (${countOf({ ...list, hasMore: list.hasMore && closed.length === 0 }, open)})`}</Caption>
      )}
      {open.map(({ id, city_id: cityId, reason, status, description, created_at, response_text }) => (
        <Box key={id}>
          <Row gap={S.sm}>
            <AdminText grow look="rowTitle">
              {spaced(reason)}
            </AdminText>
            <StatusPill tone={status === 'open' ? 'accent' : 'identity'} label={status.toUpperCase()} />
          </Row>
          <AdminText lines={2}>{description}</AdminText>
          <AdminText look="meta">Filed {safeDateLabel(created_at)}</AdminText>
          {response_text ? (
            <Box tone="identity">
              <AdminText look="bodyStrong">Response:</AdminText>
              <AdminText lines={2}>{response_text}</AdminText>
            </Box>
          ) : null}
          <Press
            onPress={() =>
              go({ section: 'REVIEW', sub: 'PAYOUTS', tool: 'DISPUTES', item: { id, cityId, cityName: null } })
            }
          >
            <AdminText color={C.accentText}>
              Use the Disputes tab (above) for full resolution with outcome + admin notes.
            </AdminText>
          </Press>
        </Box>
      ))}
      {closed.length > 0 && <Caption>{`RESOLVED (${countOf(list, closed)})`}</Caption>}
      {closed.map(({ id, reason, resolution, resolved_at }) => (
        <Box key={id}>
          <AdminText>
            {spaced(reason)} → {spaced(resolution)}
          </AdminText>
          <AdminText look="meta">{safeDateLabel(resolved_at)}</AdminText>
        </Box>
      ))}
      <LoadMore of={list} />
    </>
  );
}
