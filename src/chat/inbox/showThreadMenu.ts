import { showFailure } from '@/design/language/deedFailure';
import { at, tl } from '@/design/texts/chat';
import { archiveThread, canDeleteThread } from '@/lib/api/chat/chatThreads';
import { showAlert } from '@/platform/alert';
import { askAndDeleteThread, tellNotDeletable } from '@/shared/chat/features/useDeleteThread';
import type { InboxThread } from './inboxThread';

/** Offers to archive or delete a thread. */
export function showThreadMenu(
  threadId: string,
  { _module, _name, _archived }: InboxThread,
  lang: string,
  reload: () => unknown,
) {
  const thread = { module: _module, threadId };
  const tellFailure = (error: unknown) => showFailure('', error, lang, at('cix_please_retry', lang));

  async function remove() {
    const { ok, deletable } = await canDeleteThread(thread);
    // Without an answer nothing is known about the deal.
    if (!ok) return tellFailure(null);
    if (!deletable) return tellNotDeletable(lang);
    if (await askAndDeleteThread(thread, lang)) reload();
  }

  showAlert(_name || tl('cix_this_chat'), tl('cix_archived_chats_move_to_the'), [
    {
      text: tl(_archived ? 'cix_unarchive' : 'cix_archive'),
      onPress: () => archiveThread(_module, threadId, !_archived).then(reload, tellFailure),
    },
    { text: tl('cix_delete_chat'), style: 'destructive', onPress: remove },
    { text: tl('cix_cancel'), style: 'cancel' },
  ]);
}
