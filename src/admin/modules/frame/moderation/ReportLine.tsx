/*
 * Draws one report as a flagged line, with its details below.
 */
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { AdminText } from '../../../kit/AdminText';

/**
 * An empty reason reads "Report", so the line keeps a heading. Details that are null or empty take
 * no space.
 */
export function ReportLine({ reason, aside, details }: { reason: string; aside: string; details?: string | null }) {
  return (
    <Stack gap={2}>
      <Row gap={S.sm}>
        <Icon name="flag" size={12} color={C.bad} />
        <AdminText grow look="bodyStrong">
          {reason || 'Report'}
        </AdminText>
        <AdminText look="meta">{aside}</AdminText>
      </Row>
      {details ? <AdminText>{details}</AdminText> : null}
    </Stack>
  );
}
