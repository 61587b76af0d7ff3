import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { adminListAllReports } from '@/lib/api/admin/marketComplaints';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { safeDateLabel } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { useCases } from '../../kit/useCases';
import { spaced } from '../frame/wording';
import { Box } from './Box';

export function ReportsSection() {
  const pending = useCases('reports', () => adminListAllReports());
  return (
    <Card sub="All cities" title={`Pending Reports${pending.item ? ` (${pending.item.length})` : ''}`}>
      {pending.item?.length === 0 && <EmptyLine>No pending reports.</EmptyLine>}
      <Loaded of={pending}>
        {(reports) =>
          reports.slice(0, 20).map(({ id, reason, created_at, description, marketplace_listings: listing }) => (
            <Box key={id}>
              <Row gap={S.sm}>
                <AdminText grow look="rowTitle">
                  {spaced(reason)}
                </AdminText>
                <AdminText look="meta">{safeDateLabel(created_at)}</AdminText>
              </Row>
              {listing && (
                <AdminText look="meta">
                  Listing: "{listing.title}" · Seller: {listing.seller_id?.slice(0, 8)}
                </AdminText>
              )}
              {description ? <AdminText>{description}</AdminText> : null}
            </Box>
          ))
        }
      </Loaded>
    </Card>
  );
}
