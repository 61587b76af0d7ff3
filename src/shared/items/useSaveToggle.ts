import { useMemo } from 'react';
import { tl } from '@/design/texts/common';
import type { SaveModule } from '@/lib/items/itemLinks';
import { useSaved } from '@/lib/items/savedItems';
import { showAlert } from '@/platform/alert';

/** A list's save buttons: which items are saved, and what a tap does. */
export function useSaveToggle(module: SaveModule) {
  const saved = useSaved(module);
  return useMemo(
    () => ({
      isSaved: saved.has,
      async toggleSaved({ id }: { id: string }) {
        const result = await saved.toggle(id);
        if (!result.ok) showAlert(tl(result.error === 'not_authenticated' ? 'itx_sign_in_to_save' : 'itx_save_failed'));
      },
    }),
    [saved],
  );
}
