import { useEffect, useState } from 'react';
import { ask } from '@/design/overlays/ask';
import { tl } from '@/design/texts/chat';
import { blockStatus, blockUser } from '@/lib/api/chat/chatThreads';
import { useSteadyActions } from '../useSteadyActions';
import { tellFailure } from './chatOptions';

const NO_BLOCK = { iBlocked: false, blockedMe: false };

/** Whether the reader and a person have blocked each other, and the way to do so. */
export function useBlock(partnerId: string | null | undefined, lang?: string) {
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
  });
  return { block, ...actions };
}
