import { useState } from 'react';
import type { ItemModule } from '@/constants/modules';
import { itemShareText, itemShareUrl, shareKindOf } from '@/lib/items/itemLinks';
import { recordItemShare } from '@/lib/items/savedItems';
import { ShareSheet } from './ShareSheet';

type Item = {
  module: ItemModule;
  id: string;
  title: string;
  /** Only what everybody may see: they leave the app. */
  lines?: (string | null | undefined)[];
  thumb?: string | null;
};

/** Sharing an item of any module: `share` opens the sheet, and the screen draws `shareSheet`. Shares are counted. */
export function useItemShare({ module, id, title, lines = [], thumb }: Item) {
  const [isOpen, setOpen] = useState(false);
  const url = itemShareUrl(module, id) ?? '';
  return {
    share: () => setOpen(true),
    shareSheet: isOpen && (
      <ShareSheet
        title={title}
        subtitle={lines.filter(Boolean).join(' · ')}
        thumb={thumb}
        shareText={itemShareText(title, lines, url)}
        externalUrl={url}
        cardMeta={{ kind: shareKindOf(module), id, name: title, thumb, url }}
        onShared={(channel) => void recordItemShare(module, id, channel)}
        onClose={() => setOpen(false)}
      />
    ),
  };
}
