import { IconTile } from '@/design/basics/IconTile';
import type { Glyph } from '@/design/theme/icons';
import { roleIcon, solidIcon } from '@/lib/jobs/taxonomyLookups';

export const RoleMark = ({ role, color, size = 40 }: { role?: string | null; color: string; size?: number }) => (
  <IconTile name={solidIcon(roleIcon(role)) as Glyph} {...{ color, size }} />
);
