import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

/** A backend for one file of tests, and short ways to act in it. People are named by their handle. */
export function hiringBackend() {
  let backend: TestBackend;
  beforeAll(async () => {
    backend = await testBackend();
  });
  afterAll(() => backend.close());

  const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
  const one = async (sql: string, ...values: unknown[]) => Object.values((await rows(sql, ...values))[0] ?? {})[0];
  const idOf = (handle: string) => one('select id from profiles where handle = $1', handle);
  const as = (handle: string): Promise<SupabaseClient> => backend.as(`${handle}@nuvato.test`);
  async function call(handle: string, procedure: string, args: object = {}) {
    const { data, error } = await (await as(handle)).rpc(procedure, args);
    if (error) throw new Error(error.message);
    return data;
  }

  const postCard = (employer: string) =>
    one(
      `insert into job_cards_v2 (employer_id, city_id, title, description, category_group, role, pay_min_paise)
       select id, 'prayagraj', 'Rewire a shop', 'Two rooms and a new switchboard.', 'Technicians & Repairs (Blue Collar)',
         'Electrician', 50000
       from profiles where handle = $1 returning id`,
      employer,
    );
  const apply = (worker: string, cardId: unknown) =>
    one(
      `insert into job_applications_v2 (job_card_id, applicant_id, worker_profile_id)
       select $2, user_id, worker.id from job_worker_profiles as worker join profiles on profiles.id = user_id
       where handle = $1 returning id`,
      worker,
      cardId,
    );

  /** A new card of the employer's, the worker's application to it, and their chat. */
  async function meet(employer: string, worker: string) {
    const card = await postCard(employer);
    const application = await apply(worker, card);
    const chat = (await call(worker, 'job_v3_open_application_chat', { p_application_id: application }))
      .conversation_id;
    const here = { p_conversation_id: chat };
    return {
      ...{ card, application, chat, here },
      move: (p_status: string, more = {}) =>
        call(employer, 'job_v2_set_application_status', { p_application_id: application, p_status, ...more }),
      propose: (who: string, rupees: number, more = {}) =>
        call(who, 'hire_propose_deal', { ...here, p_agreed_pay_paise: rupees * 100, p_pay_unit: 'per_day', ...more }),
      view: (who = employer) => call(who, 'hire_get_conversation', here),
      engagements: () =>
        rows(
          'select id, status, agreed_pay_paise::int from job_engagements where job_card_id = $1 order by created_at',
          card,
        ),
      hiredCount: () => one('select hired_count from job_cards_v2 where id = $1', card),
    };
  }

  /** Lets days go by for one conversation, and the clock's jobs run on each. */
  async function letPass(chat: string, days: number) {
    for (let day = 0; day < days; day++) {
      for (const [table, which, columns] of [
        [
          'job_engagements',
          'conversation_id = $1',
          [
            'created_at',
            'start_date',
            'running_since',
            'first_confirmed_at',
            'disputed_at',
            'called_off_at',
            'completed_at',
          ],
        ],
        ['hire_conversations', 'id = $1', ['created_at', 'closed_at']],
        ['hire_messages', 'conversation_id = $1', ['created_at']],
        ['hire_deals', 'conversation_id = $1', ['created_at', 'start_date']],
        ['chat_reports', 'thread_id = $1', ['created_at', 'decided_at']],
        [
          'job_reports_v2',
          'engagement_id in (select id from job_engagements where conversation_id = $1)',
          ['created_at', 'decided_at'],
        ],
      ] as const) {
        const more = {
          job_engagements: ['may_object_until', 'reminded_of', 'reminded_at'],
          hire_deals: ['reminded_of', 'reminded_at'],
        }[table as string];
        const back = [...columns, ...(more ?? [])].map((column) => `${column} = ${column} - interval '1 day'`);
        await rows(`update ${table} set ${back} where ${which}`, chat);
      }
      for (const job of ['end_silent_work', 'end_silent_proposals', 'remind_of_hire_deadlines'])
        await backend.runJob(job);
    }
  }

  /** The same, hired and confirmed by both. */
  async function finishWork(employer: string, worker: string) {
    const met = await meet(employer, worker);
    await met.move('hired');
    const engagement = { p_engagement_id: (await met.engagements())[0]?.id };
    for (const who of [employer, worker]) await call(who, 'job_v2_complete_engagement', engagement);
    return { ...met, engagement };
  }

  return {
    rows,
    one,
    idOf,
    as,
    call,
    postCard,
    apply,
    meet,
    finishWork,
    letPass,
    guest: () => backend.guest(),
    runJob: (name: string) => backend.runJob(name),
  };
}

export const refused = (error: string) => ({ ok: false, error });
