import { isOffline } from '@/design/language/friendlyError';
import { firstAnswer } from '../firstAnswer';

const PAUSES_MS = [1000, 2000, 4000];
/** The backend client repeats a table's read by itself for as long: then it has been tried enough. */
const LONG_ENOUGH_MS = 7000;

/**
 * Reads again when no answer came: a weak line loses one request and carries the next. Gives up at once when the backend
 * has said no, and when the answer isn't wanted any more.
 */
export async function readPatiently<Answer>(read: () => Promise<Answer>, isWanted = () => true): Promise<Answer> {
  const start = Date.now();
  for (const pause of PAUSES_MS) {
    try {
      return await firstAnswer(read, isWanted);
    } catch (error) {
      if (!isOffline(error) || Date.now() - start >= LONG_ENOUGH_MS || !isWanted()) throw error;
      await new Promise((over) => setTimeout(over, pause));
    }
  }
  return firstAnswer(read, isWanted);
}
