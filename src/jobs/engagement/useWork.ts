import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/jobs';
import {
  v2ConfirmEngagementComplete,
  v3CallOffWork,
  v3DisputeWork,
  v3GiveIn,
  v3WorkGoesOn,
} from '@/lib/api/jobs/engagements';
import type { HireRole } from '@/lib/api/jobs/hireChat';
import { useAction } from '@/lib/loading/useAction';
import { type AgreedWork, hasRun, type WorkStep } from './workSteps';

/**
 * Takes one side's steps about agreed work, after a question where one can't be taken back. `reload` hears whether the
 * work is complete now.
 */
export function useWork(side: HireRole, reload: (isComplete: boolean) => Promise<unknown>) {
  const t = useText();
  const no = t('hcx_no');
  const isDone = {
    title: t('hcx_confirm_completion'),
    message: t(side === 'employer' ? 'hcx_is_the_work_completed_paid' : 'hcx_is_the_work_completed'),
    yes: t('hcx_yes_done'),
    no,
  };
  // By the month one tap ends the job, and payday is no end. Whoever comes last says that all is paid.
  function hasEnded(step: WorkStep) {
    const isLast = (step === 'done') === (side === 'employer');
    const [message, yes] = isLast
      ? (['hcx_has_ended_paid', 'hcx_yes_ended_paid'] as const)
      : (['hcx_has_ended', 'hcx_yes_ended'] as const);
    return { title: t('hcx_confirm'), message: t(message), yes: t(yes), no };
  }
  const questions = {
    done: isDone,
    yes: { ...isDone, message: t(side === 'worker' ? 'hcx_have_you_your_money' : 'hcx_worker_is_asked') },
    wasDone: isDone,
    goesOn: null,
    no: null,
    callOff: {
      title: t('hcx_call_off_q'),
      message: t('hcx_call_off_body'),
      ...{ yes: t('hcx_call_off_yes'), no: t('hcx_call_off_no'), isDestructive: true },
    },
    giveIn: { title: t('hcx_give_in_q'), message: t('hcx_give_in_body'), yes: t('hcx_yes'), no },
  };
  function questionOf(step: WorkStep, work: AgreedWork) {
    const isMonthly = work.pay_unit === 'per_month';
    // Then somebody who never came can't be called off any more.
    if (step === 'done' && side === 'employer' && hasRun(work))
      return isMonthly
        ? { ...hasEnded(step), message: t('hcx_has_ended_or_never_began') }
        : { ...isDone, message: t('hcx_is_over_paid') };
    if (isMonthly && (step === 'done' || step === 'yes')) return hasEnded(step);
    if (step === 'giveIn' && work.called_off_by) return { ...questions.giveIn, message: t('hcx_give_in_called_off') };
    return questions[step];
  }
  const { busy, run } = useAction(
    async (step: WorkStep, engagementId: string) => {
      let isComplete = false;
      try {
        if (step === 'no') await v3DisputeWork(engagementId);
        else if (step === 'callOff') await v3CallOffWork(engagementId);
        else if (step === 'giveIn') await v3GiveIn(engagementId);
        else if (step === 'goesOn') await v3WorkGoesOn(engagementId);
        else isComplete = (await v2ConfirmEngagementComplete(engagementId, step === 'yes')).completed;
      } finally {
        // Also after a refusal: the other side may have been quicker.
        await reload(isComplete);
      }
    },
    { title: t('error'), failed: t('jcd_failed') },
  );
  return {
    busy,
    async take(step: WorkStep, engagementId: string, work: AgreedWork) {
      const question = questionOf(step, work);
      if (!question || (await ask(question))) await run(step, engagementId);
    },
  };
}
