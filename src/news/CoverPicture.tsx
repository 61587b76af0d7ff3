/*
 * Shows a card's cover image across the full width at a fixed height, with a play mark in the
 * middle when the cover is a video. The mark and the children are positioned over the image and
 * take no room of their own.
 */
import type { ReactNode } from 'react';
import { IconTile } from '@/design/basics/IconTile';
import { Stack } from '@/design/basics/Stack';
import { CachedImage } from '@/design/media/CachedImage';
import { COLOR } from '@/design/theme/theme';
import type { NewsCover } from '@/lib/news/pickCover';

/** The picture on top of a card, if there is one. Children lie in its lower left corner. */
export function CoverPicture({
  postId,
  cover,
  children,
}: {
  postId: string;
  cover: NewsCover | null;
  children?: ReactNode;
}) {
  // Without a usable address nothing is drawn at all, children included, so they must not carry
  // anything the card cannot do without.
  if (!cover?.url) return null;
  return (
    <Stack center>
      <CachedImage source={{ uri: cover.url }} recyclingKey={postId} style={{ width: '100%', height: 180 }} />
      {cover.kind === 'video' && (
        <IconTile
          name="play"
          size={44}
          color={COLOR.onDark}
          background={COLOR.scrim}
          style={{ position: 'absolute' }}
        />
      )}
      <Stack style={{ position: 'absolute', left: 10, bottom: 10 }}>{children}</Stack>
    </Stack>
  );
}
