// The employer's side of an urgent alert. The worker's is in ../hireAlerts.ts, which the main screen loads by itself.

import { openChannel } from '../../liveChannel';
import { rpc } from '../../rpc';
import type { HireUrgentAlert } from '../hireAlerts';
import { dataOf, logged } from '../result';
import { requireAuth } from './values';

/** Fails with `limit_reached`, `daily_cap_reached`, `conversation_closed`, or `cooldown` and the seconds left. */
export async function hireSendUrgentAlert(conversationId: string) {
  await requireAuth();
  return dataOf(rpc('hire_send_urgent_alert', { p_conversation_id: conversationId }), 'urgent_alert_failed');
}

/** The conversation's latest alert; null when there is none, or it can't be read. */
export async function hireGetAlertReceipt(conversationId: string): Promise<HireUrgentAlert | null> {
  await requireAuth();
  const receipt = rpc('hire_get_alert_receipt', { p_conversation_id: conversationId });
  const { data } = await logged('[hireGetAlertReceipt]', receipt);
  return data?.ok ? data.alert : null;
}

/** Returns the function that stops it. */
export function hireSubscribeUrgentAlerts(workerId: string, onChange?: (alert: Partial<HireUrgentAlert>) => void) {
  const rows = { schema: 'public', table: 'hire_urgent_alerts', filter: `worker_id=eq.${workerId}` };
  return openChannel(`hire-urgent-${workerId}`, (channel) =>
    channel.on<HireUrgentAlert>('postgres_changes', { event: '*', ...rows }, (change) =>
      onChange?.(change.eventType === 'DELETE' ? change.old : change.new),
    ),
  );
}
