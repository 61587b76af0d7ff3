import { type Envelope, loud, type Reply } from './errMsg';
import { answerOf, fail } from './service';

/** The record of a procedure that answers `{ok, error}`. A refusal fails with the service's sentence for its code. */
export function granted<Answer = Envelope>(reply: Reply, fallback: string): Answer {
  const answer = answerOf(reply, fallback) as Envelope | null;
  if (!answer || answer.ok === false) throw fail({ message: answer?.error }, fallback);
  return answer as Answer;
}

/** For a caller that tells the refusals apart itself. */
export const envelopeOf = (reply: Reply, fallback: string) =>
  (loud(reply, fallback) ?? { ok: false, error: 'no_response' }) as Envelope & { count?: number };
