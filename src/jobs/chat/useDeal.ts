import { useState } from 'react';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/jobs';
import { v2ConfirmEngagementComplete } from '@/lib/api/jobs/engagements';
import {
  type DealSubmission,
  type HireDeal,
  hireConfirmCompletion,
  hireProposeDeal,
  hireRespondDeal,
} from '@/lib/api/jobs/hireDeals';
import { useAction } from '@/lib/loading/useAction';
import type { OpenHireThread } from './useHireThread';

export type DealSteps = ReturnType<typeof useDeal>;
/** A hire may have no deal. */
type AgreedWork = { dealId: string } | { engagementId: string };

/** The steps of a deal, and whether its form is open. */
export function useDeal({ threadId, messages }: OpenHireThread) {
  const t = useText();
  const [form, setForm] = useState<{ parentDeal?: HireDeal } | null>(null);
  // Also after a refusal: the other side may have been quicker, and the card then shows what stands now.
  const thenReload = (step: Promise<unknown>) => step.finally(messages.reload);
  const title = t('error');

  const propose = useAction(
    (deal: DealSubmission) =>
      thenReload(hireProposeDeal({ ...deal, conversationId: threadId }).then(() => setForm(null))),
    { title, failed: t('errx_propose_deal') },
  );
  const accept = useAction((id: string) => thenReload(hireRespondDeal(id, 'accept')), {
    title,
    failed: t('errx_accept_deal'),
  });
  const reject = useAction((id: string) => thenReload(hireRespondDeal(id, 'reject')), { title });
  const confirm = useAction(
    (work: AgreedWork) =>
      thenReload(
        'dealId' in work ? hireConfirmCompletion(work.dealId) : v2ConfirmEngagementComplete(work.engagementId),
      ),
    { title },
  );

  return {
    form,
    busy: propose.busy || accept.busy || reject.busy || confirm.busy,
    openForm: (parentDeal?: HireDeal) => setForm({ parentDeal }),
    closeForm: () => setForm(null),
    propose: propose.run,
    accept: accept.run,
    async reject(id: string) {
      const question = { title: t('hcx_confirm'), message: t('hcx_decline_this_deal'), isDestructive: true };
      if (await ask({ ...question, yes: t('hcx_yes'), no: t('hcx_no') })) await reject.run(id);
    },
    async confirm(work: AgreedWork) {
      const question = { title: t('hcx_confirm_completion'), message: t('hcx_is_the_work_completed') };
      if (await ask({ ...question, yes: t('hcx_yes_done'), no: t('hcx_no') })) await confirm.run(work);
    },
  };
}
