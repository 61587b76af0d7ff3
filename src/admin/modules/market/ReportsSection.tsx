import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { adminListAllReports } from '@/lib/api/admin/marketComplaints';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { safeDateLabel } from '../../kit/formats';
import { LoadedList } from '../../kit/Loaded';
import { useQueue, withCount } from '../../kit/useQueue';
import { spaced } from '../frame/wording';
import { Box } from './Box';

export function ReportsSection() {
  const pending = useQueue('reports', adminListAllReports);
  return (
    <Card sub="All cities" title={withCount('Pending Reports', pending)}>
      <LoadedList of={pending} empty="No pending reports.">
        {({ id, reason, created_at, description, marketplace_listings: listing }) => (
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
        )}
      </LoadedList>
    </Card>
  );
}
