/*
 * Shows a waiting item as a row to press, with its first photo, title and lines, and keeps the
 * full details on a sheet. Whether the sheet is open is state of this component, so each item
 * opens its own. The row and the sheet have separate titles, but share the photos.
 */
import { useState } from 'react';
import { Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { AdminText } from '../../../kit/AdminText';
import { Button } from '../../../kit/Button';
import { Press } from '../../../kit/Press';
import { Sheet } from '../../../kit/Sheet';
import { PhotoStrip, PictureOrIcon } from '../Photos';
import { type Tile, Tiles } from '../Tiles';

type Props = {
  title: string;
  /**
   * Empty entries are dropped before the lines are joined, so a caller can write `condition &&
   * text`.
   */
  lines: readonly (string | false | null | undefined)[];
  hint?: string;
  /**
   * The first photo is also the row's picture; without photos the row has none.
   */
  details: { title: string; photos: readonly string[]; tiles: readonly Tile[] };
};

/** The top of something that waits. A press opens the sheet with the item's details. */
export function ItemHeader({ title, lines, hint, details }: Props) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Press row gap={S.md} onPress={() => setOpen(true)}>
        {details.photos[0] ? <PictureOrIcon uri={details.photos[0]} icon="image" side={56} /> : null}
        <Stack grow gap={2}>
          <AdminText look="rowTitle" lines={2}>
            {title}
          </AdminText>
          <AdminText look="meta">{lines.filter(Boolean).join('\n')}</AdminText>
          {hint ? (
            <AdminText look="meta" color={C.accentText}>
              {hint}
            </AdminText>
          ) : null}
        </Stack>
      </Press>
      <Sheet
        visible={isOpen}
        title={details.title}
        onClose={close}
        footer={<Button flex={1} kind="outline" label="Close" onPress={close} />}
      >
        <PhotoStrip photos={details.photos} side={120} />
        <Tiles tiles={details.tiles} />
      </Sheet>
    </>
  );
}
