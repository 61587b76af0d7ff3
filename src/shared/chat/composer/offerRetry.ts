import { tl } from '@/design/texts/chat';
import { friendlySendError, isFileRefused } from '@/lib/api/chat/chatActions';
import { showAlert } from '@/platform/alert';

/** Tells why a voice note or a file wasn't sent. Without another try, the person would have to make it again. */
export function offerRetry(error: unknown, lang: string, retry: () => unknown) {
  const why = friendlySendError(error, lang);
  if (isFileRefused(error)) return showAlert('', why);
  showAlert('', why, [
    { text: tl('try_again_short'), onPress: () => void retry() },
    { text: tl('cancel'), style: 'cancel' },
  ]);
}
