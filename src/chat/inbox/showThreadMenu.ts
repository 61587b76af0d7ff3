import { friendlyError } from '@/design/language/friendlyError';
import { ask } from '@/design/overlays/ask';
import { at, tl } from '@/design/texts/chat';
import { archiveThread, canDeleteThread, deleteThreadForMe } from '@/lib/api/chat/chatThreads';
import { showAlert } from '@/platform/alert';
import type { InboxThread } from './inboxThread';

/** Offers to archive or delete a thread. */
export function showThreadMenu({ _module, _raw, _name, _archived }: InboxThread, lang: string, reload: () => unknown) {
  const thread = { module: _module, threadId: _raw.id };
  const tellFailure = (error: unknown) => showAlert('', friendlyError(error, lang, at('cix_please_retry', lang)));

  async function remove() {
    const { ok, deletable } = await canDeleteThread(thread);
    // Without an answer nothing is known about the deal.
    if (!ok) return tellFailure(null);
    if (!deletable) return showAlert(tl('cix_can_t_delete_yet'), tl('cix_this_deal_is_still_active'));
    const isSure = await ask({
      title: tl('cix_delete_this_chat'),
      message: tl('cix_it_will_be_removed_from'),
      yes: tl('cix_delete'),
      no: tl('cix_cancel'),
      isDestructive: true,
    });
    if (isSure) await deleteThreadForMe(thread).then(reload, tellFailure);
  }

  showAlert(_name || tl('cix_this_chat'), tl('cix_archived_chats_move_to_the'), [
    {
      text: tl(_archived ? 'cix_unarchive' : 'cix_archive'),
      onPress: () => archiveThread(_module, _raw.id, !_archived).then(reload, tellFailure),
    },
    { text: tl('cix_delete_chat'), style: 'destructive', onPress: remove },
    { text: tl('cix_cancel'), style: 'cancel' },
  ]);
}
