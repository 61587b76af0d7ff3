/*
 * Shares an item without a sheet of its own: it tries the phone's share dialog first, and copies
 * the link only where there is none. Whichever way worked is recorded without being waited for.
 */
import { tl } from '@/design/texts/common';
import type { ItemModule } from '@/lib/items/itemLinks';
import { itemShareText, itemShareUrl } from '@/lib/items/itemLinks';
import { recordItemShare } from '@/lib/items/savedItems';
import { showAlert } from '@/platform/alert';
import { copyText } from '@/platform/clipboard';
import { shareText } from '@/platform/share';

type Item = { module: ItemModule; id: string; title: string; lines?: (string | null | undefined)[] };

/** Sends an item on through the phone's other apps. A browser that knows none copies the link. */
export async function shareItem({ module, id, title, lines }: Item) {
  const url = itemShareUrl(module, id) ?? '';
  // An error becomes false, which keeps it apart from undefined, the answer that leads to copying.
  const sent = await shareText(itemShareText(title, lines, url), title).catch(() => false);
  if (sent) void recordItemShare(module, id, 'external');
  // Goes on only for undefined, and then only if the copy worked.
  if (sent !== undefined || !(await copyText(url))) return;
  void recordItemShare(module, id, 'copy_link');
  showAlert(tl('prof_copied'), tl('x_share_sheet_link_copied_to_clipboard'));
}
