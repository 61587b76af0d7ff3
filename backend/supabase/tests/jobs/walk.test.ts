import { describe } from 'vitest';
import { proposalSteps, reportTarget, workSteps } from '../../../../src/jobs/engagement/workSteps';
import type { HireConversationView } from '../../../../src/lib/api/jobs/hireChat';
import { type DealKind, type DealState, type Side, walkAllStates } from '../community/dealWalk';
import { hiringBackend } from './hiringSupport';

const { rows, one, idOf, call, meet, letPass } = hiringBackend();
const PEOPLE = { a: 'ritu_saxena', b: 'rajesh_pal' };

const view = (chat: string, side: Side): Promise<HireConversationView> =>
  call(PEOPLE[side], 'hire_get_conversation', { p_conversation_id: chat });

async function must(side: Side, procedure: string, args: object) {
  const reply = await call(PEOPLE[side], procedure, args);
  if (reply.ok !== true) throw new Error(`${procedure}: ${reply.error}`);
  return reply;
}
const aboutWork = (procedure: string) => async (chat: string, side: Side) =>
  must(side, procedure, {
    p_engagement_id: await one('select engagement_id from hire_conversations where id = $1', chat),
  });
const isDone = aboutWork('job_v2_complete_engagement');
const no = aboutWork('job_v3_dispute_work');
const giveIn = aboutWork('job_v3_give_in');
const goesOn = aboutWork('job_v3_work_goes_on');
const callOff = aboutWork('job_v3_call_off_work');
type Step = (chat: string, side: Side) => Promise<unknown>;

const openProposal = (chat: string) =>
  one(`select id from hire_deals where conversation_id = $1 and status in ('proposed', 'countered')`, chat);
const answer =
  (p_action: string): Step =>
  async (chat, side) =>
    must(side, 'hire_respond_deal', { p_deal_id: await openProposal(chat), p_action });
const propose =
  (more: object = {}): Step =>
  (chat, side) =>
    must(side, 'hire_propose_deal', {
      p_conversation_id: chat,
      p_agreed_pay_paise: 50_000,
      p_pay_unit: 'per_day',
      ...more,
    });

async function report(chat: string, side: Side) {
  const target = reportTarget(await view(chat, side));
  const who = await idOf(PEOPLE[side]);
  await rows('update wallets set balance_paise = 100 where id = user_wallet($1)', who);
  const { report_id } = await must(side, 'job_v2_file_report', {
    p_target_type: target?.targetType,
    p_target_id: target?.targetId,
    p_reason: side === 'a' ? 'fraud' : 'no_payment',
    p_description: 'It was not as we had agreed.',
  });
  await call('admin', 'job_v2_admin_resolve_report', { p_report_id: report_id, p_decision: 'valid' });
  // Nobody files so many on one day.
  await rows(`update job_reports_v2 set created_at = created_at - interval '40 days' where id = $1`, report_id);
}

/** A conversation about a new job, in which these steps were taken. */
const state = (steps: [Side, Step][], more: Omit<DealState, 'make'> = {}): DealState => ({
  ...more,
  async make() {
    const { chat } = await meet(PEOPLE.a, PEOPLE.b);
    for (const [side, step] of steps) await step(chat, side);
    return chat;
  },
});
const hire: Step = async (chat) =>
  must('a', 'job_v2_set_application_status', {
    p_application_id: await one('select application_id from hire_conversations where id = $1', chat),
    p_status: 'hired',
  });
const BOTH: Pick<DealState, 'waitsFor'> = { waitsFor: ['a', 'b'] };
const lapse: Step = (chat) => letPass(chat, 32);

const common: Omit<DealKind, 'table' | 'states'> = {
  query: rows,
  isOver: async (chat) =>
    !(await openProposal(chat)) &&
    !(await one(
      `select work.id from job_engagements as work join hire_conversations as chat on engagement_id = work.id
       where chat.id = $1 and work.status in ('active', 'disputed')`,
      chat,
    )),
  isAgreed: async (chat) => (await one('select engagement_id from hire_conversations where id = $1', chat)) !== null,
  async steps(chat, side) {
    const seen = await view(chat, side);
    const { work, active_deal: deal, my_role } = seen;
    const isOnTheTable = deal?.status === 'proposed' || deal?.status === 'countered';
    return [
      ...(work ? workSteps(work, my_role) : []),
      ...(isOnTheTable ? proposalSteps(deal, (await idOf(PEOPLE[side])) as string) : []),
      ...(reportTarget(seen) ? ['report'] : []),
    ];
  },
  talk: {
    async words(chat, side) {
      const notices = await rows(
        `select translations -> 'en' ->> 'title' as said from notifications where user_id = $1 and deep_link = $2
         union all select content from hire_messages where conversation_id = $3 and metadata ? 'content_hi'`,
        ...[await idOf(PEOPLE[side]), `/jobs/chat/${chat}`, chat],
      );
      return notices.map(({ said }) => said).join('\n');
    },
    facts: [
      {
        words: /^the work (is complete|has ended)|: the work (is done|has ended)/im,
        knownBy: 'b',
        // Silence is a yes, once the worker has been asked for a week.
        isSaid: async (chat) =>
          Boolean(
            await one(
              `select worker_confirmed or employer_confirmed and first_confirmed_at <= now() - interval '7 days'
               from job_engagements join hire_conversations as chat on engagement_id = job_engagements.id where chat.id = $1`,
              chat,
            ),
          ),
      },
      { words: /without pay/i, knownBy: 'b', isSaid: async () => false },
    ],
    taps: { done: isDone, yes: isDone, wasDone: isDone, no, giveIn, goesOn, callOff },
  },
  exits: { callOff, no, decline: answer('reject'), withdraw: answer('withdraw'), report },
  complaint: 'report',
  write: (chat, side) => must(side, 'hire_send_message', { p_conversation_id: chat, p_content: 'On Sunday' }),
  letPass,
};

describe('work without a deal', () =>
  walkAllStates({
    ...common,
    table: 'job_engagements',
    states: {
      active: state([['a', hire]], BOTH),
      'active, the worker says that it is done': state(
        [
          ['a', hire],
          ['b', isDone],
        ],
        { waitsFor: ['a'] },
      ),
      'active, called off by the clock, the worker says that it was done': state(
        [
          ['a', hire],
          ['a', lapse],
          ['b', isDone],
        ],
        { waitsFor: ['a'] },
      ),
      disputed: state([
        ['a', hire],
        ['b', isDone],
        ['a', no],
      ]),
      'active, the employer says yes': state(
        [
          ['a', hire],
          ['b', isDone],
          ['a', isDone],
        ],
        { waitsFor: ['b'] },
      ),
      'active, the employer has given in': state(
        [
          ['a', hire],
          ['a', isDone],
          ['b', no],
          ['a', giveIn],
        ],
        BOTH,
      ),
      'disputed, called off after it was done': state([
        ['a', hire],
        ['a', callOff],
        ['b', isDone],
      ]),
      completed: state([
        ['a', hire],
        ['a', isDone],
        ['b', isDone],
      ]),
      cancelled: state([
        ['a', hire],
        ['b', callOff],
      ]),
      'cancelled, by the clock': state([
        ['a', hire],
        ['a', lapse],
      ]),
      'cancelled, by the clock after a quarrel': state([
        ['a', hire],
        ['a', isDone],
        ['b', no],
        ['a', lapse],
      ]),
    },
  }));

describe('deals', () => {
  const agreed = (more: object = {}): [Side, Step][] => [
    ['a', propose(more)],
    ['b', answer('accept')],
  ];
  return walkAllStates({
    ...common,
    table: 'hire_deals',
    states: {
      proposed: state([['b', propose()]], { waitsFor: ['a'] }),
      countered: state(
        [
          ['b', propose()],
          ['a', async (chat, side) => propose({ p_parent_deal_id: await openProposal(chat) })(chat, side)],
        ],
        { waitsFor: ['b'] },
      ),
      rejected: state([
        ['a', propose()],
        ['b', answer('reject')],
      ]),
      in_progress: state(agreed(), BOTH),
      'in_progress, by the month': state(agreed({ p_pay_unit: 'per_month' }), { staysOpen: 'it runs on' }),
      completed_by_employer: state([...agreed({ p_pay_unit: 'per_month' }), ['a', isDone]], { waitsFor: ['b'] }),
      completed_by_worker: state([...agreed(), ['b', isDone]], { waitsFor: ['a'] }),
      disputed: state([...agreed(), ['a', isDone], ['b', no]]),
      completed: state([...agreed(), ['a', isDone], ['b', isDone]]),
      cancelled: state([...agreed(), ['a', callOff]]),
    },
  });
});
