import { useMemo } from 'react';
import { ask } from '@/design/overlays/ask';
import { tl } from '@/design/texts/chat';
import { blockStatus, blockUser, reportChat } from '@/lib/api/chat/chatThreads';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import { useSteadyActions } from '../useSteadyActions';
import { type ChatOptions, tellFailure } from './chatOptions';

export type ChatReport = { reasonCode: string; reasonText?: string | null; messageId?: string | null };

export function useBlockAndReport({ module, threadId, partnerId, lang }: ChatOptions) {
  const { item, change, reload } = useItem(partnerId, partnerId ? () => blockStatus(partnerId) : null);
  const iBlocked = item?.i_blocked === true;
  const blockedMe = item?.blocked_me === true;

  const actions = useSteadyActions({
    async toggleBlock() {
      if (!partnerId) return;
      const question = { title: tl('cfx_block_this_user'), message: tl('cfx_no_more_messages'), isDestructive: true };
      if (!iBlocked && !(await ask({ ...question, yes: tl('cfx_block'), no: tl('cix_cancel') }))) return;
      const show = (i_blocked: boolean) => change((status) => ({ ...status, i_blocked }));
      show(!iBlocked);
      try {
        await blockUser(partnerId, !iBlocked);
        if (!item) await reload(); // there was nothing to change yet
      } catch (error) {
        show(iBlocked);
        tellFailure(error, lang);
      }
    },
    async submitReport(report: ChatReport) {
      try {
        await reportChat({ ...report, module, threadId, reportedId: partnerId });
        showAlert('', tl('cfx_reported'));
        return true;
      } catch (error) {
        tellFailure(error, lang);
        return false;
      }
    },
  });
  return useMemo(() => ({ block: { iBlocked, blockedMe }, ...actions }), [iBlocked, blockedMe, actions]);
}
