import { showAlert } from '@/platform/alert';
import { hasNetwork } from '@/platform/network';
import { friendlyError, isOffline, type Wording } from './friendlyError';

const NO_ANSWER: Wording = {
  en: 'No answer came. It may have gone through; pressing again does it only once.',
  hi: 'जवाब नहीं आया। हो सकता है यह हो चुका हो; दोबारा दबाने पर भी एक ही बार होगा।',
};

/** Whether a deed got no answer although the phone has a network: nobody knows then if it is done. */
export const isUnsure = (error: unknown): boolean => isOffline(error) && hasNetwork();

/** What to say after a press that changes something has failed. For what is only read there is `friendlyError`. */
export const deedError = (error: unknown, lang?: string, otherwise?: string): string =>
  isUnsure(error) ? NO_ANSWER[lang === 'hi' ? 'hi' : 'en'] : friendlyError(error, lang, otherwise);

/** The same as an alert. Its title says that it didn't work, so it is left out where nobody knows. */
export const showFailure = (title: string, error: unknown, lang?: string, otherwise?: string) =>
  showAlert(isUnsure(error) ? '' : title, deedError(error, lang, otherwise));
