import { useMemo } from 'react';
import { tl } from '@/design/texts/chat';
import { reportChat } from '@/lib/api/chat/chatThreads';
import { showAlert } from '@/platform/alert';
import { useSteadyActions } from '../useSteadyActions';
import { type ChatOptions, tellFailure } from './chatOptions';
import { useBlock } from './useBlock';

export type ChatReport = { reasonCode: string; reasonText?: string | null; messageId?: string | null };

export function useBlockAndReport({ module, threadId, partnerId, lang }: ChatOptions) {
  const block = useBlock(partnerId, lang);
  const actions = useSteadyActions({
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
  return useMemo(() => ({ ...block, ...actions }), [block, actions]);
}
