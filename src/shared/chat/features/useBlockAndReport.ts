import { useEffect, useMemo, useState } from 'react';
import { ask } from '@/design/overlays/ask';
import { tl } from '@/design/texts/chat';
import { blockStatus, blockUser, reportChat } from '@/lib/api/chat/chatThreads';
import { showAlert } from '@/platform/alert';
import { useSteadyActions } from '../useSteadyActions';
import { type ChatOptions, tellFailure } from './chatOptions';

export type ChatReport = { reasonCode: string; reasonText?: string | null; messageId?: string | null };

const NO_BLOCK = { iBlocked: false, blockedMe: false };

export function useBlockAndReport({ module, threadId, partnerId, lang }: ChatOptions) {
  const [block, setBlock] = useState(NO_BLOCK);

  useEffect(() => {
    if (!partnerId) return;
    let isCurrent = true;
    void blockStatus(partnerId).then((status) => {
      if (isCurrent) setBlock({ iBlocked: status.i_blocked === true, blockedMe: status.blocked_me === true });
    });
    return () => {
      isCurrent = false;
      setBlock(NO_BLOCK);
    };
  }, [partnerId]);

  const actions = useSteadyActions({
    async toggleBlock() {
      if (!partnerId) return;
      const iBlocked = !block.iBlocked;
      const question = { title: tl('cfx_block_this_user'), message: tl('cfx_no_more_messages'), isDestructive: true };
      if (iBlocked && !(await ask({ ...question, yes: tl('cfx_block'), no: tl('cix_cancel') }))) return;
      setBlock((now) => ({ ...now, iBlocked }));
      await blockUser(partnerId, iBlocked).catch((error) => {
        setBlock((now) => ({ ...now, iBlocked: !iBlocked }));
        tellFailure(error, lang);
      });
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
  return useMemo(() => ({ block, ...actions }), [block, actions]);
}
