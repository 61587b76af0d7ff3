import type { ReactNode } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { CachedImage } from '@/design/media/CachedImage';
import { S, type Tone } from '@/design/theme/admin';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { IconTile } from '../../kit/IconTile';
import { Thumbnail } from '../../kit/PictureViewer';
import { RuledRow } from '../../kit/RuledList';
import { useIsWide } from '../../kit/useIsWide';

export const STATUS_CHIPS = [
  { value: 'PENDING', label: 'Pending' },
  { value: 'APPROVED', label: 'Approved' },
  { value: 'REJECTED', label: 'Rejected' },
  { value: null, label: 'All' },
] as const;
export type StatusFilter = (typeof STATUS_CHIPS)[number]['value'];

const TONES: Record<string, Tone> = { APPROVED: 'ok', REJECTED: 'bad', QUEUED: 'identity' };
export const statusTone = (status: string) => TONES[status] ?? 'warn';

export const handleLine = (handle?: string | null) => `@${handle || 'anonymous'}`;

const AVATAR = { width: 36, height: 36, borderRadius: 18 };

type RowProps = {
  handle?: string | null;
  avatar?: string | null;
  status: string;
  meta: string;
  onPress(): void;
  children?: ReactNode;
};

export const RequestRow = ({ handle, avatar, status, meta, onPress, children }: RowProps) => (
  <Card padded={false}>
    <RuledRow
      first
      row={{
        title: handleLine(handle),
        tag: status,
        tagTone: statusTone(status),
        meta,
        left: avatar ? <CachedImage source={{ uri: avatar }} style={AVATAR} /> : <IconTile icon="person" />,
        onPress,
      }}
    />
    {children}
  </Card>
);

/** The pictures of a request by their captions. Those that it lacks are left out. */
export function Documents({ pictures }: { pictures: Record<string, string | null> }) {
  // Two stand side by side, large enough to compare a face with its picture.
  const side = useIsWide() ? 440 : 156;
  return (
    <Row wrap gap={S.md}>
      {Object.entries(pictures).map(([label, uri]) =>
        uri ? (
          <Stack key={label} gap={S.xs}>
            <Thumbnail whole uri={uri} label={label} side={side} />
            <AdminText look="meta">{label}</AdminText>
          </Stack>
        ) : null,
      )}
    </Row>
  );
}
