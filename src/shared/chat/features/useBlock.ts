import { useMemo } from 'react';
import { ask } from '@/design/overlays/ask';
import { tl } from '@/design/texts/chat';
import { blockStatus, blockUser } from '@/lib/api/chat/chatThreads';
import { useItem } from '@/lib/loading/useItem';
import { useIsSeen } from '@/shared/navigation/useIsSeen';
import { usePoll } from '../usePoll';
import { useSteadyActions } from '../useSteadyActions';
import { tellFailure } from './chatOptions';

const READ_EVERY_MS = 20_000;
const NO_BLOCK = { i_blocked: false, blocked_me: false };

/** Whether the reader and a person have blocked each other, and the way to do so. A message that is refused reads it again. */
export function useBlock(partnerId: string | null | undefined, lang?: string) {
  const status = useItem(partnerId, partnerId ? () => blockStatus(partnerId) : null);
  const { i_blocked: iBlocked, blocked_me: blockedMe } = status.item ?? NO_BLOCK;
  // Nothing tells that the other one has lifted theirs.
  usePoll(status.reload, useIsSeen() && (iBlocked || blockedMe), READ_EVERY_MS);

  const actions = useSteadyActions({
    async toggleBlock() {
      if (!partnerId) return;
      const question = { title: tl('cfx_block_this_user'), message: tl('cfx_no_more_messages'), isDestructive: true };
      if (!iBlocked && !(await ask({ ...question, yes: tl('cfx_block'), no: tl('cix_cancel') }))) return;
      const show = (i_blocked: boolean) => status.change((now) => ({ ...now, i_blocked }));
      show(!iBlocked);
      await blockUser(partnerId, !iBlocked).catch((error) => {
        show(iBlocked);
        tellFailure(error, lang);
      });
      void status.reload();
    },
  });
  return useMemo(() => ({ block: { iBlocked, blockedMe }, ...actions }), [iBlocked, blockedMe, actions]);
}
