import { SERVICE_REFUSALS } from '@/constants/jobs/refusals';
import type { BackendError, Reply } from './errMsg';
import { JobsError } from './JobsError';

export { safeArr as listOrEmpty } from '../rowValues';

export const firstOrNothing = <Row>(answer: unknown): Row | null =>
  ((Array.isArray(answer) ? answer[0] : answer) || null) as Row | null;

/** The error for a backend's refusal: a code becomes its sentence, any other message passes unchanged. */
export function fail(error: BackendError | null | undefined, fallback: string): JobsError {
  const said = error?.message || error?.details || error?.hint || fallback;
  return new JobsError(SERVICE_REFUSALS[said]?.[0] ?? said, /^[a-z_]+(?=:|$)/.exec(said)?.[0]);
}

export function answerOf<Data>({ data, error }: Reply<Data>, fallback: string): Data {
  if (error) throw fail(error, fallback);
  return data;
}

/** The same for an update that selects what it has changed: one that found no row of the caller's has failed. */
export function updated(reply: Reply<unknown[] | null>, fallback: string): true {
  if (!answerOf(reply, fallback)?.length) throw fail(null, fallback);
  return true;
}

export const normaliseQuery = (text: unknown) =>
  String(text ?? '')
    .trim()
    .replace(/\s+/g, ' ')
    .toLowerCase()
    .slice(0, 80);
