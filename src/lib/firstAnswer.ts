import { isOffline } from '@/design/language/friendlyError';

/** Later than a slow answer, and much sooner than the backend's client gives up. */
const SILENCE_MS = 8000;

/** What stays silent is asked a second time beside the first, if that `isWanted` still. Whichever answers first counts. */
export function firstAnswer<Answer>(
  ask: () => Promise<Answer>,
  isWanted = () => true,
  silenceMs = SILENCE_MS,
): Promise<Answer> {
  return new Promise((resolve, reject) => {
    let waiting = 0;
    async function send() {
      waiting++;
      try {
        resolve(await ask());
      } catch (error) {
        waiting--;
        if (waiting > 0 && isOffline(error)) return;
        reject(error);
      }
      clearTimeout(second);
    }
    const second = setTimeout(() => isWanted() && send(), silenceMs);
    void send();
  });
}
