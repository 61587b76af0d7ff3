import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { appBackend } from '../../testing';

let backend: Awaited<ReturnType<typeof appBackend>>;
beforeAll(async () => {
  backend = await appBackend();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterAll(() => backend.close());

async function launchAs(handle: string) {
  vi.resetModules();
  const { supabase } = await import('../../supabase');
  await supabase.auth.signInWithPassword({ email: `${handle}@nuvato.test`, password: 'nuvato-demo' });
  return import('./progressiveProfiling');
}

test('a claim that lost the line is paid once at a later start, and only to who answered', async () => {
  let quiz = await launchAs('tanya_m');
  const [question] = await quiz.fetchNextQuizQuestions();
  await quiz.submitQuizAnswer({ p_question_id: String(question?.id), p_value_text: question?.options[0]?.value });
  backend.cut((request) => request.endsWith('progressive_profile_grant_reward'));
  expect(await quiz.recordProgressiveAnswer()).toMatchObject({ ok: false, pending: true });
  expect(await quiz.flushPendingProgressiveRewards()).toEqual({ recovered: 0 });
  backend.mend();

  quiz = await launchAs('usha_rani');
  expect(await quiz.flushPendingProgressiveRewards()).toEqual({ recovered: 0 });
  expect(await quiz.recordProgressiveAnswer()).toEqual({ ok: false, error: 'invalid_question_count', pending: false });

  quiz = await launchAs('tanya_m');
  expect(await quiz.flushPendingProgressiveRewards()).toEqual({ recovered: 1 });
  expect(await quiz.flushPendingProgressiveRewards()).toEqual({ recovered: 0 });
});
