import { useEffect, useMemo, useState } from 'react';
import { ask } from '@/design/overlays/ask';
import { tl } from '@/design/texts/chat';
import { blockStatus, blockUser } from '@/lib/api/chat/chatThreads';
import { useIsSeen } from '@/shared/navigation/useIsSeen';
import { usePoll } from '../usePoll';
import { useSteadyActions } from '../useSteadyActions';
import { tellFailure } from './chatOptions';

const READ_EVERY_MS = 20_000;

/** Whether the reader and a person have blocked each other, and the way to do so. */
export function useBlock(partnerId: string | null | undefined, lang?: string) {
  const [block, setBlock] = useState({ iBlocked: false, blockedMe: false });

  const actions = useSteadyActions({
    async readBlock() {
      const status = partnerId && (await blockStatus(partnerId));
      if (status) setBlock({ iBlocked: status.i_blocked, blockedMe: status.blocked_me });
    },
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
  const { readBlock } = actions;
  // biome-ignore lint/correctness/useExhaustiveDependencies: of each partner
  useEffect(() => void readBlock(), [readBlock, partnerId]);
  usePoll(readBlock, useIsSeen() && Boolean(partnerId), READ_EVERY_MS);
  return useMemo(() => ({ block, ...actions }), [block, actions]);
}
