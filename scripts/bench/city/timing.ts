/*
 * Replays recorded requests one after another, so that none competes with another for the backend.
 * Each person signs in once, at their first request, and the guest uses the public key instead.
 * Answers keep the order of the requests, since callers match the two by index.
 */
import type { Backend } from '../../../backend/local/backend';
import { median } from '../figure';
import { signIn } from '../signIn';
import type { Request } from './requests';

const [TIMES, LONGEST_MS] = [5, 4000];

export type Answer = { ms: number; status: number };

/** Sends each request as the one who made it, several times unless it is slow, and answers the median. */
export async function time(backend: Backend, requests: Request[]): Promise<Answer[]> {
  const tokens = new Map([['guest', backend.publicKey]]);
  const answers: Answer[] = [];
  for (const { person, path, headers, ...rest } of requests) {
    const token = tokens.get(person) ?? (await signIn(backend.url, backend.publicKey, person)).access_token ?? '';
    tokens.set(person, token);
    const times: number[] = [];
    let status = 0;
    // The limit is checked only before a send: at 1.5 s each, a request goes out at 0, 1.5 and 3
    // s, so three times, and one of 5 s goes out once.
    for (const end = performance.now() + LONGEST_MS; times.length < TIMES && performance.now() < end; ) {
      const start = performance.now();
      const answer = await fetch(backend.url + path, {
        ...rest,
        headers: { ...headers, apikey: backend.publicKey, authorization: `Bearer ${token}` },
      });
      await answer.arrayBuffer();
      times.push(performance.now() - start);
      status = answer.status;
    }
    answers.push({ ms: median(times), status });
  }
  return answers;
}
