import { useEffect, useState } from 'react';
import { isOffline } from '@/design/language/friendlyError';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/jobs';
import type { HireUrgentAlert } from '@/lib/api/hireAlerts';
import { hireGetAlertReceipt, hireSendUrgentAlert } from '@/lib/api/jobs/hireRings';
import { safeErr } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useSteadyActions } from '@/shared/chat/useSteadyActions';
import { useIsSeen } from '@/shared/navigation/useIsSeen';
import { ringRefusal } from './hireWords';
import type { OpenHireThread } from './useHireThread';

const RECEIPT_EVERY_MS = 5000;

/** The employer rings the worker, follows the receipt, and after a yes is asked to propose the deal. */
export function useRing({ threadId, lang, view, messages }: OpenHireThread, proposeDeal: () => void) {
  const t = useText();
  // In the days after its work has ended, a chat is for talking only.
  const mayRing = view.my_role === 'employer' && !view.is_closed && !view.conversation.closed_at;
  const [receipt, setReceipt] = useState<HireUrgentAlert | null>(null);

  const { readReceipt } = useSteadyActions({
    async readReceipt() {
      const latest = await hireGetAlertReceipt(threadId).catch(() => null);
      if (latest) setReceipt(latest);
    },
  });
  const isSeen = useIsSeen();
  useEffect(() => {
    if (!mayRing || !isSeen) return;
    void readReceipt();
    const polls = setInterval(readReceipt, RECEIPT_EVERY_MS);
    return () => clearInterval(polls);
  }, [mayRing, isSeen, readReceipt]);

  const ring = useAction(async () => {
    try {
      const { already_ringing, remaining } = await hireSendUrgentAlert(threadId);
      if (already_ringing) showAlert('', t('hcx_an_alert_is_already_ringing'));
      else showAlert(t('hcx_alert_sent'), t('hcsx_the_worker_has_been_urgently', { v: remaining }));
      await readReceipt();
    } catch (error) {
      if (isOffline(error)) throw error;
      showAlert(...ringRefusal(safeErr(error), lang));
    }
  });

  const acceptanceId = messages.rows
    .filter((row) => row.message_type === 'urgent_response' && row.metadata?.action === 'accept')
    .at(-1)?.id;
  const offerDeal = useEffectEvent(async () => {
    if (!mayRing || view.active_deal?.is_open) return;
    void readReceipt();
    const question = { title: t('hcx_worker_accepted'), message: t('hcx_create_the_deal_now') };
    if (await ask({ ...question, yes: t('hcx_yes_create_deal'), no: t('hcx_later') })) proposeDeal();
  });
  useEffect(() => {
    if (acceptanceId) void offerDeal();
  }, [acceptanceId]);

  return { mayRing, receipt: mayRing ? receipt : null, handleSendUrgent: ring.run };
}
