import { friendlyAlert, isOffline, refusalCode } from '@/design/language/friendlyError';
import { modLang } from '@/design/language/language';
import { tl } from '@/design/texts/jobs';
import { hireRespondUrgentAlert, type UrgentAnswer } from '@/lib/api/hireAlerts';
import { readPatiently } from '@/lib/loading/readPatiently';
import { showAlert } from '@/platform/alert';

/** The backend ends a call after as long. */
const RINGS_MS = 2 * 60_000;

/**
 * Sends a worker's answer again until it arrives, for as long as the call can ring: the backend takes the same answer once.
 * Never rejects, but says why when it came to nothing.
 */
export async function answerUrgentCall(
  callId: string,
  action: UrgentAnswer,
  callbackAt?: string,
  openChat?: () => void,
  end = Date.now() + RINGS_MS,
): Promise<void> {
  try {
    await readPatiently(() => hireRespondUrgentAlert(callId, action, callbackAt));
  } catch (error) {
    if (isOffline(error) && Date.now() < end) return answerUrgentCall(callId, action, callbackAt, openChat, end);
    // Nobody waits for whoever declined, or put the phone away.
    if (action !== 'accept' && !callbackAt) return;
    if (isOffline(error) || refusalCode(error) === 'not_pending')
      showAlert(tl('huaox_over'), tl('huaox_too_late'), [
        ...(openChat ? [{ text: tl('huaox_open_chat'), onPress: openChat }] : []),
        { text: tl('ok'), style: 'cancel' },
      ]);
    else {
      const { title, message } = friendlyAlert(error, modLang);
      showAlert(title, message);
    }
  }
}
