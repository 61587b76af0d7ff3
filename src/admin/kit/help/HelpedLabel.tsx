import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { AdminText } from '../AdminText';
import { HelpButton } from './HelpButton';

/** A few words, and beside them the button that explains them. */
export const HelpedLabel = ({ label, helpKey }: { label: string; helpKey: string }) => (
  <Row gap={S.xs}>
    <AdminText shrink look="small">
      {label}
    </AdminText>
    <HelpButton metricKey={helpKey} />
  </Row>
);
