import '@/design/texts/homeWidgets/refusals';
import { storage } from '@/platform/storage';
import { generateUuid } from '../../analytics';
import { rpc } from '../../rpc';
import { getCachedUserId } from '../../session/authCache';
import { answered, logged, resultOf } from '../result';

export type ProgressiveQuestion = {
  id: string;
  key: string;
  question_en: string;
  question_hi: string | null;
  sub_en: string | null;
  sub_hi: string | null;
  icon: string | null;
  answer_type: 'single' | 'multi' | 'int' | 'bool';
  options: { value: string; label_en: string; label_hi: string | null }[];
  reward_nc: number | null;
};

export async function fetchNextQuizQuestions(limit = 1) {
  return (await logged('[quiz] next error', rpc('quiz_next_questions', { p_limit: limit }))).data ?? [];
}

export async function fetchOpenQuizQuestions() {
  return (await answered(logged('[quiz] list error', rpc('quiz_list_open_questions')))).data ?? [];
}

export const skipQuizQuestion = (questionId: string) =>
  resultOf(rpc('quiz_skip_question', { p_question_id: questionId }), 'network_error');

/** The question's type says which one of the values is given. */
export type QuizAnswer = {
  p_question_id: string;
  p_value_text?: string;
  p_value_int?: number;
  p_value_bool?: boolean;
  p_value_array?: string[];
};

export function submitQuizAnswer(answer: QuizAnswer) {
  const none = { p_value_text: null, p_value_int: null, p_value_bool: null, p_value_array: null };
  return resultOf(logged('[quiz] submit error', rpc('quiz_submit_answer', { ...none, ...answer })), 'network_error');
}

const PENDING_KEY = '@nuvato/quiz_pending_grants';
const MOST_PENDING = 20;
const RETRY_MS = 800;

/** A claim that is waiting for the network. The queue is the phone's, so each says whose it is. */
type PendingGrant = { user_id: string; session_id: string; count: number; at: number; attempts: number };

// The two name a claim, so that sending it again pays nothing more.
const sessionId = generateUuid();
let answerCount = 0;

const signedInUser = () => getCachedUserId().catch(() => null);

const callGrant = (session: string, count: number) =>
  resultOf(
    rpc('progressive_profile_grant_reward', { p_session_id: session, p_questions_count: count }),
    'network_error',
  );

const isPermanent = (error: string) => /not_authenticated|invalid_session_id|invalid_question_count/i.test(error);

async function readPending(): Promise<PendingGrant[]> {
  try {
    const kept: unknown = JSON.parse((await storage.get(PENDING_KEY)) ?? '[]');
    return Array.isArray(kept) ? kept.filter(Boolean) : [];
  } catch {
    return [];
  }
}

const writePending = (queue: PendingGrant[]) =>
  storage.set(PENDING_KEY, JSON.stringify(queue.slice(-MOST_PENDING))).catch(() => {});

/** Claims the reward of the answer just given. A claim that fails for a passing reason is queued. */
export async function recordProgressiveAnswer() {
  const count = ++answerCount;
  const userId = await signedInUser();
  let grant = await callGrant(sessionId, count);
  if (!grant.ok && !isPermanent(grant.error)) {
    await new Promise((over) => setTimeout(over, RETRY_MS));
    if ((await signedInUser()) === userId) grant = await callGrant(sessionId, count);
  }
  if (grant.ok) return grant;

  console.warn('[quiz] reward not granted:', grant.error);
  if (!userId || isPermanent(grant.error)) return { ...grant, pending: false };
  const claim = { user_id: userId, session_id: sessionId, count, at: Date.now(), attempts: 1 };
  await writePending([...(await readPending()), claim]);
  return { ...grant, pending: true };
}

/** Sends the queued claims of whoever is signed in. Other people's wait for them. */
export async function flushPendingProgressiveRewards(): Promise<{ recovered: number }> {
  let recovered = 0;
  for (const claim of await readPending()) {
    if (claim.user_id !== (await signedInUser())) continue;
    const grant = await callGrant(claim.session_id, claim.count);
    const stays = !grant.ok && !isPermanent(grant.error);
    if (grant.ok) recovered += grant.granted_nc;
    else if (!stays) console.warn('[quiz] dropping unrecoverable grant:', grant.error);
    // Read again, as a claim may have been queued meanwhile.
    const queue = (await readPending()).flatMap((kept) => {
      if (kept.session_id !== claim.session_id || kept.count !== claim.count) return kept;
      return stays ? { ...kept, attempts: kept.attempts + 1 } : [];
    });
    await writePending(queue);
  }
  return { recovered };
}
