// What waits for staff stands in the review queue, once, and also on the page that decides it.
import { afterAll, beforeAll, expect, test } from 'vitest';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../../backend/local/testing';

const backend = await appBackend();
const { supabase } = await import('@/lib/supabase');
const { adminModQueue } = await import('@/lib/api/admin/modQueue');
const disputes = await import('@/lib/api/admin/disputes');
const events = await import('@/lib/api/admin/events');
const eventQueues = await import('@/lib/api/events/eventModeration');
const fraud = await import('@/lib/api/moderation/fraudApi');
const jobPages = await import('@/lib/api/admin/jobsPage');
const jobs = await import('@/lib/api/admin/jobCatalogue');
const jobReports = await import('@/lib/api/jobs/reports');
const level2 = await import('@/lib/api/verification/level2');
const market = await import('@/lib/api/admin/marketListings');
const moderators = await import('@/lib/api/verification/moderatorApplications');
const moderatorTasks = await import('@/lib/api/moderation/moderatorTasksApi');
const news = await import('@/lib/api/admin/news');
const pools = await import('@/lib/api/admin/earningPoolApi');
const pan = await import('@/lib/api/verification/panVerification');
const places = await import('@/lib/api/admin/places');
const placeQueues = await import('@/lib/api/discover/placeModeration');
const rentals = await import('@/lib/api/admin/rentalListings');
const rentalTools = await import('@/lib/api/admin/rentalTools');
const tasks = await import('@/lib/api/admin/taskCampaigns');
const thoughts = await import('@/lib/api/admin/thoughts');
const tickets = await import('@/lib/api/admin/supportTickets');
const withdrawals = await import('@/lib/api/inrWithdraw');
const { orThrow } = await import('@/lib/api/result');
const { KIND_META } = await import('./queueKinds');

type Found = Record<'name' | 'kind' | 'id', string>;
const rows = async (sql: string, ...values: unknown[]): Promise<Found[]> =>
  (await backend.db.query(sql, values)).rows as never;

beforeAll(async () => {
  await supabase.auth.signInWithPassword({ email: 'admin@nuvato.test', password: PASSWORD });
  await rows(
    `update rental_items set is_flagged = true where id = (select min(id::text)::uuid from rental_items where is_active)`,
  );
  await rows(`
    update task_campaigns set starts_at = now() - interval '2 days', ends_at = now() - interval '1 day'
    where id = (select min(id::text)::uuid from task_campaigns where status = 'ACTIVE' and reward_mode <> 'NONE')`);
});
afterAll(() => backend.close());

type Ids = (string | null | undefined)[];
const ids = (found: { id?: string | null }[]) => found.map(({ id }) => id);
const inCity = <Row extends { city_id?: string | null }>(found: Row[], cityId: string) =>
  found.filter((row) => row.city_id === cityId);
/** The queue names a case by its oldest report. */
function oldest<Row extends { id: string; created_at: string }>(found: Row[], caseOf: (row: Row) => unknown) {
  const sorted = [...found].sort((one, other) => one.created_at.localeCompare(other.created_at));
  return ids(sorted.filter((row) => sorted.find((first) => caseOf(first) === caseOf(row)) === row));
}

/** By kind: the tables whose rows wait, and the ids of the cases on the page that decides them. */
const QUEUES: Record<string, { tables: string[]; page(cityId: string): Promise<Ids> }> = {
  discover: {
    tables: ['places', 'item_reports'],
    page: async (cityId) => [
      ...ids(await placeQueues.adminListPendingPlaces({ cityId, pageSize: 100, forAdmin: true })),
      ...ids(await places.adminListFlaggedPlaces({ cityId, pageSize: 100 })),
      ...(await placeQueues.adminListDiscoverReports({ cityId, pageSize: 100 })).map(({ place_id }) => place_id),
    ],
  },
  place_corrections: {
    tables: ['discover_corrections'],
    page: async (cityId) => ids(await placeQueues.adminListPendingCorrections({ cityId, pageSize: 100 })),
  },
  events: {
    tables: ['city_events', 'item_reports'],
    page: async (cityId) => [
      ...ids((await events.adminSearchEvents({ cityId, status: 'pending', limit: 100 })).rows),
      ...ids((await events.adminSearchEvents({ cityId, status: 'in_review', limit: 100 })).rows),
      ...ids((await events.adminSearchEvents({ cityId, status: 'expired_review', limit: 100 })).rows),
      ...ids(await events.adminListFlaggedEvents({ cityId })),
      ...(await eventQueues.adminListEventReports({ cityId })).map(({ event_id }) => event_id),
    ],
  },
  event_corrections: {
    tables: ['event_corrections'],
    page: async (cityId) => ids(await eventQueues.adminListPendingEnrichments({ cityId })),
  },
  marketplace: {
    tables: ['market_listings', 'item_reports'],
    page: async (cityId) => ids(await market.adminListAllListings({ cityId, needsReview: true })),
  },
  rentals: {
    tables: ['rental_items'],
    page: async (cityId) => ids((await rentals.adminSearchRentals({ cityId, status: 'flagged' })).rows),
  },
  rental_signals: { tables: ['rental_signals'], page: async () => ids(await rentalTools.loadSignals('open')) },
  chat_reports: {
    tables: ['chat_reports'],
    page: async (cityId) =>
      ids(
        (await rentalTools.loadReports({ status: 'all', city_id: cityId, category: 'all' })).filter(
          ({ status }) => !['resolved', 'dismissed'].includes(status),
        ),
      ),
  },
  city_news: {
    tables: ['city_news_posts', 'item_reports'],
    page: async (cityId) => [
      ...orThrow(await news.adminListNewsReports({ adminId: await myId(), cityId, limit: 100 })).reports.map(
        ({ post_id }) => post_id,
      ),
      ...ids(inCity(await news.adminListNewsPosts('flagged'), cityId)),
    ],
  },
  thoughts: {
    tables: ['social_post_reports'],
    page: async (cityId) =>
      ids(orThrow(await thoughts.adminListSocialPosts({ cityId, limit: 200 })).posts.filter(({ waits }) => waits)),
  },
  jobs: { tables: ['job_worker_documents'], page: async () => ids(await jobPages.listPendingWorkerDocuments()) },
  job_cards: { tables: ['job_cards_v2'], page: async (cityId) => ids(await jobs.v3ReviewQueue(cityId)) },
  job_reports: {
    tables: ['job_reports_v2'],
    page: async (cityId) =>
      oldest(inCity(await jobReports.v2GetPendingReports(), cityId), ({ target_id }) => target_id),
  },
  job_roles: {
    tables: ['job_category_requests'],
    page: async (cityId) =>
      ids(
        (await supabase.from('job_category_requests').select().match({ status: 'pending', city_id: cityId })).data ??
          [],
      ),
  },
  disputes: {
    tables: ['rental_disputes', 'marketplace_disputes'],
    page: async () =>
      ids([
        ...(await disputes.adminFetchDisputes({ statusFilter: 'open' })),
        ...(await disputes.adminFetchDisputes({ statusFilter: 'responded' })),
      ]),
  },
  identity: {
    tables: ['verification_level2_requests'],
    page: async (cityId) => ids(await level2.adminListLevel2Requests({ status: 'PENDING', cityId })),
  },
  pan: {
    tables: ['pan_verification_requests'],
    page: async (cityId) => ids((await pan.adminListPanRequests({ status: 'PENDING', cityId })).rows),
  },
  withdrawals: {
    tables: ['inr_withdraw_requests'],
    page: async (cityId) =>
      ids(
        orThrow(await withdrawals.adminWithdrawList({ cityId })).items.filter(
          ({ status, payout_eligible }) => payout_eligible && ['pending', 'approved'].includes(status),
        ),
      ),
  },
  support: {
    tables: ['support_tickets'],
    page: async (cityId) =>
      ids((await tickets.fetchTickets({ cityId })).filter(({ status }) => ['new', 'in_progress'].includes(status))),
  },
  recoveries: {
    tables: ['account_recovery_requests'],
    page: async () =>
      ids((await supabase.from('account_recovery_requests').select().eq('status', 'pending')).data ?? []),
  },
  moderators: {
    tables: ['moderator_applications'],
    page: async (cityId) => ids(await moderators.adminListModeratorApplications({ cityId, status: 'PENDING' })),
  },
  fraud_cases: {
    tables: ['fraud_cases'],
    page: async (cityId) => ids(orThrow(await fraud.fraudCaseList({ status: 'open', cityId })).items),
  },
  post_reports: {
    tables: ['post_reports'],
    page: async (cityId) =>
      oldest(await tasks.adminListPostReports({ status: 'OPEN', cityId }), ({ entry_id }) => entry_id),
  },
  task_entries: {
    tables: ['task_submissions'],
    page: async (cityId) => ids(await tasks.adminListTaskSubmissions({ status: 'PENDING', cityId })),
  },
  campaigns: {
    tables: ['task_campaigns'],
    page: async () =>
      ids(
        (await tasks.adminListTaskCampaigns({ status: 'ACTIVE' })).filter(
          ({ ends_at, reward_mode }) => Date.parse(ends_at) < Date.now() && reward_mode !== 'NONE',
        ),
      ),
  },
  pools: {
    tables: ['city_pools'],
    page: async () => ids(await pools.listUnpaidPools()),
  },
  moderator_tasks: {
    tables: ['moderator_tasks', 'moderator_task_assignments'],
    page: async (cityId) => ids(await moderatorTasks.adminListModeratorTasks({ cityId, status: 'COMPLETED' })),
  },
};

/** Their rows wait too, but not for staff. */
const NOT_FOR_STAFF = {
  account_deletion_requests: 'a timed job erases the account',
  media_gc_queue: 'a timed job deletes the files; an admin only can object',
  push_queue: 'a timed job sends them',
  neighborhood_requests: 'no screen sends one',
  push_tickets: 'the push service answers',
  timed_job_requests: 'the runner of the timed jobs takes them',
  friendships: 'the other person answers',
  marketplace_offers: 'the seller answers',
  rental_requests: 'the owner answers',
  job_applications_v2: 'the employer answers',
  job_invitations: 'the worker answers',
  job_delivery_requests: 'a worker takes it',
  job_requests: 'workers answer',
};

const myId = async () => (await supabase.auth.getUser()).data.user?.id ?? '';

test('every table whose rows can wait for staff is in the queue', async () => {
  const found = await rows(`
    select distinct relname as name from pg_class as table_
    left join pg_constraint on conrelid = table_.oid and contype = 'c'
    left join pg_attribute on attrelid = table_.oid and attnum > 0
    where relkind = 'r' and relnamespace = 'public'::regnamespace and (
      pg_get_constraintdef(pg_constraint.oid) ~* '''(pending\\w*|open|in_review|under_review|submitted)'''
      or relname ~ '(report|dispute|complaint|appeal|request|application|correction|ticket|signal|submission)s(_v\\d+)?$'
      or attname ~ '^((decided|resolved|reviewed)_(at|by)|is_flagged|needs_review)$'
    )`);
  const known = [...Object.values(QUEUES).flatMap(({ tables }) => tables), ...Object.keys(NOT_FOR_STAFF)];
  expect(
    found.map(({ name }) => name).filter((name) => !known.includes(name)),
    'Add a branch to one of the views in 90_admin/03_waiting_*.sql and name the table here',
  ).toEqual([]);
});

test('the queue holds each case once, under a kind that the console can name', async () => {
  const waiting = await rows('select kind, id from waiting_decisions');
  expect(new Set(waiting.map(({ kind, id }) => kind + id)).size).toBe(waiting.length);
  const kinds = [...new Set(waiting.map(({ kind }) => String(kind)))].sort();
  expect(kinds).toEqual(Object.keys(QUEUES).sort());
  expect(kinds.filter((kind) => !KIND_META[kind])).toEqual([]);
});

test.each(Object.entries(QUEUES))('the page that decides %s and the queue hold the same cases', async (kind, queue) => {
  const waiting = (await adminModQueue(null, 500)).rows.filter((item) => item.kind === kind);
  const cityId = waiting.find((item) => item.city_id)?.city_id ?? 'prayagraj';
  const ofCity = ids(waiting.filter((item) => [cityId, null].includes(item.city_id)));
  expect(ofCity.length).toBeGreaterThan(0);
  const onPage = new Set(await queue.page(cityId));
  expect(ofCity.filter((id) => !onPage.has(id))).toEqual([]);
  // The page also shows what concerns the admin, without its buttons.
  const all = ids(await rows('select id from waiting_decisions where kind = $1', kind));
  expect([...onPage].filter((id) => !all.includes(String(id)))).toEqual([]);
});

test("what concerns an admin isn't in their queue, as they can't decide it", async () => {
  const found = [];
  for (const [kind, { tables }] of Object.entries(QUEUES)) {
    const table = String(tables[0]);
    const columns = await rows(
      `select attname as name from pg_constraint join pg_attribute on attrelid = conrelid and attnum = any (conkey)
       where contype = 'f' and conrelid = $1::regclass and confrelid = 'profiles'::regclass
         and attname !~ '_by$|^(assigned|reviewer|moderator)_'`,
      `public.${table}`,
    );
    for (const { name } of columns) {
      const [waiting] = await rows(
        `select id from waiting_decisions
         where kind = $1 and id in (select (to_jsonb(known) ->> 'id')::uuid from ${table} as known) order by id limit 1`,
        kind,
      );
      if (!waiting) continue;
      const { id } = waiting;
      await rows(`
        begin; set local session_replication_role = replica;
        update ${table} set ${name} = '${await myId()}' where id = '${id}'; commit`);
      if ((await adminModQueue(null, 500)).rows.some((item) => item.id === id)) found.push(`${table}.${name}`);
    }
  }
  expect(found).toEqual([]);
});
