import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import type { DirectoryUserRow } from '@/lib/api/admin/people';
import { StatusPill } from '../../kit/adminStatus';
import { levelTone } from '../personLooks';

export const PersonMarks = ({ user }: { user: DirectoryUserRow }) => (
  <Row gap={S.xs}>
    {user.is_banned && <StatusPill compact label="BANNED" tone="bad" />}
    {user.is_deleted && <StatusPill compact label="DELETED" tone="neutral" />}
    {user.is_frozen && <StatusPill compact label="FROZEN" tone="warn" />}
    <StatusPill compact label={`L${user.verification_level}`} tone={levelTone(user.verification_level)} />
  </Row>
);
