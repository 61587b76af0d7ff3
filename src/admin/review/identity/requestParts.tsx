/*
 * Parts that the two identity tabs and their detail overlays share: the status chips, the tone of
 * a status, the line for a handle and the card for a request. Keeping them together makes a status
 * look alike in the list and in the overlay.
 */
import type { ReactNode } from 'react';
import { CachedImage } from '@/design/media/CachedImage';
import type { Tone } from '@/design/theme/admin';
import { Card } from '../../kit/Card';
import { IconTile } from '../../kit/IconTile';
import { RuledRow } from '../../kit/RuledList';

/**
 * Kept as const so that StatusFilter can be drawn from the values: the three statuses, or null for
 * no filter.
 */
export const STATUS_CHIPS = [
  { value: 'PENDING', label: 'Pending' },
  { value: 'APPROVED', label: 'Approved' },
  { value: 'REJECTED', label: 'Rejected' },
  { value: null, label: 'All' },
] as const;
export type StatusFilter = (typeof STATUS_CHIPS)[number]['value'];

/**
 * PENDING has no entry and gets 'warn' from the fallback in statusTone, as does any status not
 * named here.
 */
const TONES: Record<string, Tone> = { APPROVED: 'ok', REJECTED: 'bad', QUEUED: 'identity' };
export const statusTone = (status: string) => TONES[status] ?? 'warn';

export const handleLine = (handle?: string | null) => `@${handle || 'anonymous'}`;

/** While "Approve" waits for them. */
export const PICTURES_FIRST =
  'You can approve once every picture is there. If one never comes, reject: they can send it again.';

const AVATAR = { width: 36, height: 36, borderRadius: 18 };

type RowProps = {
  handle?: string | null;
  avatar?: string | null;
  status: string;
  meta: string;
  onPress(): void;
  children?: ReactNode;
};

/**
 * The children sit below the row inside the same card, outside the part that takes the press.
 */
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
