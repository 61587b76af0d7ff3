import { useState } from 'react';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/jobs';
import { type DealSubmission, type HireDeal, hireProposeDeal, hireRespondDeal } from '@/lib/api/jobs/hireDeals';
import { useAction } from '@/lib/loading/useAction';
import type { OpenHireThread } from './useHireThread';

export type DealSteps = ReturnType<typeof useDeal>;

/** The steps of a proposal, and whether its form is open. */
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
  const leave = useAction((id: string, how: 'reject' | 'withdraw') => thenReload(hireRespondDeal(id, how)), { title });
  const asked = { title: t('hcx_confirm'), isDestructive: true, yes: t('hcx_yes'), no: t('hcx_no') };

  return {
    form,
    busy: propose.busy || accept.busy || leave.busy,
    openForm: (parentDeal?: HireDeal) => setForm({ parentDeal }),
    closeForm: () => setForm(null),
    propose: propose.run,
    accept: accept.run,
    async reject(id: string) {
      if (await ask({ ...asked, message: t('hcx_decline_this_deal') })) await leave.run(id, 'reject');
    },
    async withdraw(id: string) {
      if (await ask({ ...asked, message: t('hcx_withdraw_this_deal') })) await leave.run(id, 'withdraw');
    },
  };
}
