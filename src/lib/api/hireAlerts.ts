import { rpc } from '../rpc';
import { requireCachedUser } from '../session/authCache';
import { dataOf, logged } from './result';

export type HireUrgentAlert = {
  id: string;
  conversation_id: string;
  status: 'ringing' | 'paused' | 'accepted' | 'rejected' | 'expired';
  employer_name: string | null;
  /** Of three. */
  attempt_no: number;
  callback_at: string | null;
  delivered_at: string | null;
  seen_at: string | null;
};
export type UrgentAnswer = 'accept' | 'reject' | 'pause';

/** What the signed-in worker hasn't answered for good; null when it can't be told. */
export async function hireGetPendingUrgentAlerts(): Promise<HireUrgentAlert[] | null> {
  await requireCachedUser();
  const { data } = await logged('[hireGetPendingUrgentAlerts]', rpc('hire_get_pending_urgent_alerts'));
  return data?.alerts ?? null;
}

/** Only the employer's receipt depends on it, so nobody hears of a failure. */
export async function hireMarkUrgentSeen(alertId: string): Promise<void> {
  await rpc('hire_mark_urgent_seen', { p_alert_id: alertId });
}

export async function hireRespondUrgentAlert(alertId: string, action: UrgentAnswer, callbackAt: string | null = null) {
  await requireCachedUser();
  const answer = { p_alert_id: alertId, p_action: action, p_callback_at: callbackAt };
  return dataOf(rpc('hire_respond_urgent_alert', answer), 'urgent_respond_failed');
}
