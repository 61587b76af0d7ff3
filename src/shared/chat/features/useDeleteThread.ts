import { useRef, useState } from 'react';
import { showFailure } from '@/design/language/deedFailure';
import { ask } from '@/design/overlays/ask';
import { at } from '@/design/texts/chat';
import { COLOR } from '@/design/theme/theme';
import { canDeleteThread, deleteThreadForMe } from '@/lib/api/chat/chatThreads';
import type { ChatKind, ThreadRef } from '@/lib/chat/chatModel';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import type { SheetItem } from '../sheets/SheetItems';

export const tellNotDeletable = (lang: string) =>
  showAlert(at('cix_can_t_delete_yet', lang), at('cix_this_deal_is_still_active', lang));

/** Asks, then removes the thread from the person's own inbox. Returns whether it is gone. */
export async function askAndDeleteThread(thread: ThreadRef, lang: string, onConfirmed?: () => void): Promise<boolean> {
  const isSure = await ask({
    title: at('cix_delete_this_chat', lang),
    message: at('cix_it_will_be_removed_from', lang),
    yes: at('cix_delete', lang),
    no: at('cix_cancel', lang),
    isDestructive: true,
  });
  if (!isSure) return false;
  onConfirmed?.();
  try {
    await deleteThreadForMe(thread);
    return true;
  } catch (error) {
    showFailure('', error, lang, at('cix_please_retry', lang));
    return false;
  }
}

type Options = {
  module: ChatKind;
  threadId: string | null | undefined;
  lang?: string;
  onDeleted?(): void;
  /** Such as the deal's status: the backend is asked again when it changes. */
  refreshKey?: unknown;
};

/** "Delete chat" for the menu of a thread that may go only once its deal has ended. */
export function useDeleteThread({ module, threadId, lang = 'en', onDeleted, refreshKey = 0 }: Options) {
  const gate = useItem(
    [module, threadId, refreshKey],
    threadId ? () => canDeleteThread({ module, threadId }) : null,
  ).item;
  const canDelete = gate?.deletable === true;
  const [busy, setBusy] = useState(false);
  const isDeleting = useRef(false);
  function markBusy(is: boolean) {
    isDeleting.current = is;
    setBusy(is);
  }

  async function confirmAndDelete() {
    if (isDeleting.current) return;
    if (!threadId || !canDelete) return tellNotDeletable(lang);
    const isGone = await askAndDeleteThread({ module, threadId }, lang, () => markBusy(true));
    markBusy(false);
    if (isGone) onDeleted?.();
  }

  const menuItems: SheetItem[] = canDelete
    ? [{ icon: 'trash-outline', color: COLOR.danger, label: at('cix_delete_chat', lang), onPress: confirmAndDelete }]
    : [];
  return { menuItems, canDelete, busy, confirmAndDelete, gate };
}
