// What waits for staff stands in the review queue, once, and also on the page that decides it.
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { QueuePart } from '@/lib/api/queuePart';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../../backend/local/testing';

/**
 * Static imports run before the body of a module, so what reaches the backend is imported
 * dynamically below, after this await has finished. Moving one of those lines up to the static
 * imports would load it before the backend is there.
 */
const backend = await appBackend();
const { supabase } = await import('@/lib/supabase');
const { adminModQueue } = await import('@/lib/api/admin/modQueue');
const disputes = await import('@/lib/api/admin/disputes');
const consent = await import('@/lib/api/consent');
const events = await import('@/lib/api/admin/events');
const eventQueues = await import('@/lib/api/events/eventModeration');
const fraud = await import('@/lib/api/moderation/fraudApi');
const jobPages = await import('@/lib/api/admin/jobsPage');
const jobs = await import('@/lib/api/admin/jobCatalogue');
const jobRoles = await import('@/lib/api/jobs/categoryRequests');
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
const rentalTools = await import('@/lib/api/admin/rentalTools');
const rentals = await import('@/lib/api/admin/rentalListings');
const tasks = await import('@/lib/api/admin/taskCampaigns');
const thoughts = await import('@/lib/api/admin/thoughts');
const tickets = await import('@/lib/api/admin/supportTickets');
const withdrawals = await import('@/lib/api/inrWithdraw');
const { orThrow } = await import('@/lib/api/result');
const { createPagedList } = await import('@/lib/loading/pagedList');
const { KIND_META } = await import('./queueKinds');

type Found = Record<'name' | 'kind' | 'id', string>;
/**
 * Goes straight to the database, past the client and its signed-in user. The cast to Found is
 * unchecked: a query has to alias its columns to name, kind or id itself, and a number or a null
 * arrives typed as a string.
 */
const rows = async (sql: string, ...values: unknown[]): Promise<Found[]> =>
  (await backend.db.query(sql, values)).rows as never;

// The lists are read through the client, so an admin has to be signed in before any test. The two
// updates make sure that a flagged rental and a campaign to settle exist, as the tests below
// expect at least one case of every kind.
beforeAll(async () => {
  await supabase.auth.signInWithPassword({ email: 'admin@nuvato.test', password: PASSWORD });
  await rows(
    `update rental_items set is_flagged = true where id = (select min(id::text)::uuid from rental_items where is_active)`,
  );
  // Ended a day ago, still ACTIVE and with a reward: just what `waits` of the campaigns below asks
  // for. Going through text lets min() choose one id, the same one for the same data.
  await rows(`
    update task_campaigns set starts_at = now() - interval '2 days', ends_at = now() - interval '1 day'
    where id = (select min(id::text)::uuid from task_campaigns where status = 'ACTIVE' and reward_mode <> 'NONE')`);
});
afterAll(() => backend.close());

type Row = { id?: string | null };
const ids = (found: readonly Row[]) => found.map(({ id }) => id);
type List = (part: QueuePart) => Promise<readonly Row[]>;
/**
 * The order of `tables` matters: the last test looks only at the first for columns that name a
 * person, while copies and deletions go through all of them.
 */
type Queue = {
  tables: string[];
  /** On the page that decides them. The review queue itself lists every kind. */
  lists?(cityId: string): List[];
  /** Where an admin finds them besides, in an order of their own choice. */
  searches?(cityId: string): List[];
  /** Where a list goes on with what waits for nothing. */
  waits?(row: Record<string, string>): boolean;
};

/** By kind: the tables whose rows wait, and who lists them. */
const QUEUES: Record<string, Queue> = {
  discover: {
    tables: ['places', 'item_reports'],
    // These two functions call the size of a page pageSize, so `limit` is taken out and handed on
    // under that name. The offset or id left in `part` goes through unchanged.
    lists: (cityId) => [
      ({ limit, ...part }) => placeQueues.adminListPendingPlaces({ cityId, pageSize: limit, ...part, forAdmin: true }),
      (part) => places.adminListFlaggedPlaces({ cityId, ...part }),
      ({ limit, ...part }) => placeQueues.adminListDiscoverReports({ cityId, pageSize: limit, ...part }),
    ],
  },
  place_corrections: {
    tables: ['discover_corrections'],
    lists: (cityId) => [
      ({ limit, ...part }) => placeQueues.adminListPendingCorrections({ cityId, pageSize: limit, ...part }),
    ],
  },
  events: {
    tables: ['city_events', 'item_reports'],
    lists: (cityId) => [
      (part) => events.adminListFlaggedEvents({ cityId, ...part }),
      (part) => eventQueues.adminListEventReports({ cityId, ...part }),
    ],
    // One search for each status. They ignore `part`, which is why they stand under `searches`:
    // only `lists` are tested for their order and for paging.
    searches: (cityId) =>
      ['pending', 'in_review', 'expired_review'].map(
        (status) => async () => (await events.adminSearchEvents({ cityId, status, limit: 100 })).rows,
      ),
  },
  event_corrections: {
    tables: ['event_corrections'],
    lists: (cityId) => [(part) => eventQueues.adminListPendingEnrichments({ cityId, ...part })],
  },
  marketplace: { tables: ['market_listings', 'item_reports'], lists: () => [market.adminListFlaggedListings] },
  rentals: {
    tables: ['rental_items'],
    // With no `lists` here, the order test reads rentals through the review queue alone.
    searches: (cityId) => [async () => (await rentals.adminSearchRentals({ cityId, status: 'flagged' })).rows],
  },
  rental_signals: { tables: ['rental_signals'], lists: () => [(part) => rentalTools.loadSignals('open', part)] },
  chat_reports: {
    tables: ['chat_reports'],
    // Each status is a list of its own, so the order has to hold within a status, not across the
    // three.
    lists: (city_id) =>
      ['open', 'reviewing', 'escalated'].map(
        (status) => (part) => rentalTools.loadReports({ status, city_id, category: 'all' }, part),
      ),
    // By id, a report is looked up whatever its status and city. Without one the status sent is
    // '-' and not 'all', so comparing the page with the queue doesn't ask for every report there
    // is.
    searches: () => [
      ({ id }) => rentalTools.loadReports({ status: id ? 'all' : '-', city_id: 'all', category: 'all' }, { id }),
    ],
  },
  city_news: {
    tables: ['city_news_posts', 'item_reports'],
    // A news report has its key in report_id; it is copied to `id`, as the tests compare rows by
    // that field. myId is declared further down, which works because this function first runs
    // inside a test.
    lists: () => [
      async (part) =>
        orThrow(await news.adminListNewsReports({ adminId: await myId(), ...part })).reports.map((report) => ({
          ...report,
          id: report.report_id,
        })),
      (part) => news.adminListNewsPosts('flagged', part),
    ],
  },
  thoughts: {
    tables: ['social_posts', 'social_post_reports'],
    // The id goes in as the search text, and the test that reads a case alone expects that search
    // to give exactly one post.
    lists: (cityId) => [
      async ({ id, ...part }) => orThrow(await thoughts.adminListSocialPosts({ cityId, search: id, ...part })).posts,
    ],
    // The row says itself whether it waits. Posts that don't are still in the list, but have to
    // come after all those that do.
    waits: ({ waits }) => Boolean(waits),
  },
  jobs: { tables: ['job_worker_documents'], lists: () => [jobPages.listPendingWorkerDocuments] },
  job_cards: { tables: ['job_cards_v2'], lists: (cityId) => [(part) => jobs.v3ReviewQueue(cityId, part)] },
  job_reports: { tables: ['job_reports_v2'], lists: () => [jobReports.v2GetPendingReports] },
  job_roles: {
    tables: ['job_category_requests'],
    lists: (cityId) => [(part) => jobRoles.v2GetCategoryRequests({ cityId, status: 'pending', ...part })],
  },
  disputes: {
    tables: ['rental_disputes', 'marketplace_disputes'],
    // As with the chat reports, open and responded disputes are two lists, each with its own
    // order.
    lists: () =>
      ['open', 'responded'].map((statusFilter) => (part) => disputes.adminFetchDisputes({ statusFilter, ...part })),
  },
  identity: {
    tables: ['verification_level2_requests'],
    // Oldest first is asked for outright, because the order test below compares the rows in just
    // that order.
    lists: (cityId) => [
      async (part) =>
        (await level2.adminListLevel2RequestsV2({ status: 'PENDING', newestFirst: false, cityId, ...part })).rows,
    ],
  },
  pan: {
    tables: ['pan_verification_requests'],
    lists: (cityId) => [async (part) => (await pan.adminListPanRequests({ status: 'PENDING', cityId, ...part })).rows],
  },
  withdrawals: {
    tables: ['inr_withdraw_requests'],
    lists: (cityId) => [async (part) => orThrow(await withdrawals.adminWithdrawList({ cityId, ...part })).items],
    // An approved withdrawal still waits, as long as it is eligible for payout: approved and
    // eligible gives true, pending but not eligible gives false.
    waits: ({ status = '', payout_eligible }) => Boolean(payout_eligible) && ['pending', 'approved'].includes(status),
  },
  support: {
    tables: ['support_tickets'],
    lists: (cityId) => [(part) => tickets.fetchTickets({ cityId, ...part })],
    waits: ({ status = '' }) => ['new', 'in_progress'].includes(status),
  },
  recoveries: { tables: ['account_recovery_requests'], lists: () => [consent.adminListRecoveryRequests] },
  moderators: {
    tables: ['moderator_applications'],
    lists: (cityId) => [
      (part) => moderators.adminListModeratorApplications({ cityId, status: 'PENDING', newestFirst: false, ...part }),
    ],
  },
  fraud_cases: {
    tables: ['fraud_cases'],
    lists: (cityId) => [async (part) => orThrow(await fraud.fraudCaseList({ status: 'open', cityId, ...part })).items],
  },
  post_reports: {
    tables: ['post_reports'],
    lists: (cityId) => [(part) => tasks.adminListPostReports({ cityId, ...part })],
  },
  task_entries: {
    tables: ['task_submissions'],
    lists: (cityId) => [(part) => tasks.adminListTaskSubmissions({ status: 'PENDING', cityId, ...part })],
  },
  campaigns: {
    tables: ['task_campaigns'],
    lists: () => [tasks.adminListTaskCampaigns],
    // All three have to hold. An ACTIVE campaign that ended yesterday waits if its reward mode
    // isn't NONE. Without an end, Date.parse gives NaN, the comparison is false, and the campaign
    // doesn't wait.
    waits: ({ status, ends_at = '', reward_mode }) =>
      status === 'ACTIVE' && Date.parse(ends_at) < Date.now() && reward_mode !== 'NONE',
  },
  pools: { tables: ['city_pools'], lists: () => [pools.listUnpaidPools] },
  moderator_tasks: {
    tables: ['moderator_tasks', 'moderator_task_assignments'],
    lists: (cityId) => [(part) => moderatorTasks.adminListModeratorTasks({ cityId, ...part })],
    // The list goes on with tasks in other states; only a COMPLETED one is compared with the
    // queue.
    waits: ({ status }) => status === 'COMPLETED',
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

// A table is caught in any of three ways: a check constraint that quotes a waiting status, a
// telling name, or a column such as resolved_at or is_flagged. The name job_reports_v2, for
// instance, matches by "reports" with its version suffix. The left joins keep tables that have no
// check constraint, and `distinct` folds the many rows that the joins make of one table.
// Backslashes are doubled because the query is a template string.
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
  // Compared in one direction only: a table found in the database has to be named here, but a name
  // here that the query doesn't find goes unnoticed.
  const known = [...Object.values(QUEUES).flatMap(({ tables }) => tables), ...Object.keys(NOT_FOR_STAFF)];
  expect(
    found.map(({ name }) => name).filter((name) => !known.includes(name)),
    'Add a branch to one of the views in 90_admin/03_waiting_*.sql and name the table here',
  ).toEqual([]);
});

// Kind and id together identify a case, so one that two branches deliver makes the set smaller
// than the list.
test('the queue holds each case once, under a kind that the console can name', async () => {
  const waiting = await rows('select kind, id from waiting_decisions');
  expect(new Set(waiting.map(({ kind, id }) => kind + id)).size).toBe(waiting.length);
  const kinds = [...new Set(waiting.map(({ kind }) => String(kind)))].sort();
  // Equal in both directions: the queue has no kind that is unknown here, and the test data holds
  // at least one waiting case for every kind in QUEUES. A new kind therefore needs test data too.
  expect(kinds).toEqual(Object.keys(QUEUES).sort());
  expect(kinds.filter((kind) => !KIND_META[kind])).toEqual([]);
});

test("somebody's places and events stand alone when they are asked for, with who has posted them", async () => {
  const { rows: all } = await adminModQueue(null, 500);
  // flatMap flattens the empty array away, so cases without a poster drop out here.
  const posters = [...new Set(all.flatMap(({ posted_by }) => posted_by ?? []))];
  // With a single poster, a filter that does nothing could pass the comparison below.
  expect(posters.length).toBeGreaterThan(1);
  // The filtered queue has to keep the order and all fields of the full one. Only the age is
  // compared by type, as it may move on between the two calls.
  for (const posterId of posters)
    expect((await adminModQueue(null, 500, { posterId })).rows).toEqual(
      all.filter((item) => item.posted_by === posterId).map((item) => ({ ...item, age_hours: expect.any(Number) })),
    );
});

/** A report also names what it is about, and the queue a thing by its oldest report. */
const namesOf = (row: object) =>
  Object.entries(row).flatMap(([column, value]) => (/^((place|event|post)_)?id$/.test(column) ? String(value) : []));
/**
 * Stands for the entire list, which holds only while no list in the test data is longer than 1000
 * rows.
 */
const WHOLE = { limit: 1000, offset: 0 };

// Checked both ways: each case in the queue is on the page, and each waiting row on the page is a
// case in the queue.
test.each(Object.entries(QUEUES))('the page that decides %s and the queue hold the same cases', async (kind, queue) => {
  const waiting = (await adminModQueue(null, 500)).rows.filter((item) => item.kind === kind);
  const cityId = waiting.find((item) => item.city_id)?.city_id ?? 'prayagraj';
  // A case without a city belongs to every city, so it is expected on the page whichever city is
  // chosen.
  const ofCity = waiting.filter((item) => [cityId, null].includes(item.city_id)).map(({ id }) => id);
  expect(ofCity.length).toBeGreaterThan(0);
  const lists = [...(queue.lists?.(cityId) ?? []), ...(queue.searches?.(cityId) ?? [])];
  // A kind without `waits` has lists of nothing but waiting rows, so there every row counts.
  const rowsOf = async (list: List) => (await list(WHOLE)).filter((row) => queue.waits?.(row as never) ?? true);
  // Each row becomes the list of ids that it names: a report r1 about place p1 gives [r1, p1].
  // Either of them may be the id under which the queue holds the case.
  const onPage = (await Promise.all(lists.map(rowsOf))).flat().map(namesOf);
  expect(ofCity.filter((id) => !onPage.flat().includes(id))).toEqual([]);
  // The page also shows what concerns the admin, without its buttons.
  const all = (await rows('select id from waiting_decisions where kind = $1', kind)).map(({ id }) => id);
  // One known id per row is enough. The ids come from waiting_decisions itself and not from
  // adminModQueue, because the latter leaves out what concerns the admin, and the page shows it.
  expect(onPage.filter((names) => !names.some((id) => all.includes(id)))).toEqual([]);
});

const SENT_TO = ['marketplace', 'rental_signals', 'chat_reports', 'job_cards', 'job_roles', 'jobs', 'job_reports']
  .concat(['withdrawals', 'recoveries', 'moderators', 'moderator_tasks', 'post_reports', 'task_entries', 'campaigns'])
  .concat(['thoughts', 'place_corrections', 'event_corrections']);

test.each(SENT_TO)(
  'a case of %s to which the review queue leads is read alone, however far down its list',
  async (kind) => {
    // The city travels under the alias `name`, to fit the shape of Found.
    const waiting = await rows('select id, city_id as name from waiting_decisions where kind = $1', kind);
    expect(waiting.length).toBeGreaterThan(0);
    for (const { id, name } of waiting) {
      // The cast hides a name in SENT_TO that isn't a key of QUEUES from the type checker.
      const { lists, searches } = QUEUES[kind] as Queue;
      const found = [...(lists?.(name) ?? []), ...(searches?.(name) ?? [])].map((list) => list({ id }));
      // One of the lists has to answer with exactly this row, and the others may answer with
      // anything. Three statuses might give [[], [c1], []], which contains [c1]; a list that
      // ignored the id and returned [c1, c2] would not do.
      expect((await Promise.all(found)).map(ids)).toContainEqual([id]);
    }
  },
);

/** Three more of one case, each of which has waited for longer: a single row is in any order. */
const addOlder = async ({ tables }: Queue, kind: string) => {
  // The case that has waited longest is the one copied, so that its copies are older than
  // everything else of the kind.
  const [{ id = '' } = {}] = await rows(
    'select id from waiting_decisions where kind = $1 order by since limit 1',
    kind,
  );
  for (const table of tables) {
    // The copies repeat the values of the original, which unique indexes would refuse. Only a
    // primary key on a single column stays, since each copy gets a new id.
    const unique = await rows(
      `select indexrelid::regclass::text as name, conname as kind from pg_index
       left join pg_constraint on conindid = indexrelid and conrelid = indrelid
       where indrelid = $1::regclass and indisunique and not (indisprimary and indnatts = 1)`,
      table,
    );
    // PostgreSQL doesn't let go of an index that a constraint owns, so there the constraint is
    // dropped, together with the foreign keys that rest on it. A plain unique index has no
    // constraint and is dropped directly. Neither is put back, so later tests run without them.
    for (const { name, kind: constraint } of unique)
      await rows(constraint ? `alter table ${table} drop constraint "${constraint}" cascade` : `drop index ${name}`);
    // Generated columns and identities that are always generated can't be given a value in an
    // insert, so they are left out.
    const columns = await rows(
      `select quote_ident(attname) as name, atttypid::regtype::text as kind from pg_attribute
       where attrelid = $1::regclass and attnum > 0 and not attisdropped and attgenerated = '' and attidentity <> 'a'`,
      table,
    );
    // Copy 1, 2 or 3 moves every timestamp back by as many hours: a case from 12:00 gets copies
    // from 11:00, 10:00 and 09:00.
    const shifted = columns.map(({ name, kind }) =>
      kind === 'timestamp with time zone' ? `older.${name} - hours * interval '1 hour'` : `older.${name}`,
    );
    // The replica role keeps ordinary triggers and foreign key checks from firing, and `set local`
    // ends with the commit. Every row that mentions the case is copied as JSON text, with its id
    // replaced by a hash of id and hour. That hash is the same in each table, so a copied report
    // points to the copied case. Rows with another id of their own get a random one. The arrays
    // turn into comma-separated text inside the template.
    await rows(`
      begin; set local session_replication_role = replica;
      insert into ${table} (${columns.map(({ name }) => name)})
      select ${shifted} from generate_series(1, 3) as hours, ${table} as known,
        lateral jsonb_populate_record(null::${table}, replace(
          (to_jsonb(known) || case when to_jsonb(known) ->> 'id' <> '${id}'
            then jsonb_build_object('id', gen_random_uuid()) else '{}' end)::text,
          '${id}', md5('${id}' || hours)::uuid::text
        )::jsonb) as older
      where to_jsonb(known)::text like '%${id}%';
      commit`);
  }
};

/** Since when it waits, as the queue has it, or when it was posted or sent: a list goes by the one or the other. */
const momentsOf = (list: readonly Row[], since: Map<string, number>) => [
  list.map(({ id }) => since.get(id ?? '') ?? Number.NaN),
  list.map((row) => {
    // Read from right to left: requested_at if the row has it, else createdAt, else created_at. A
    // default steps in only for undefined, not for null.
    const { created_at, createdAt = created_at, requested_at = createdAt } = row as Record<string, string>;
    return Date.parse(requested_at ?? '');
  }),
];

// Each kind gets its older copies first, and these stay in the database for the tests that follow.
test.each(Object.entries(QUEUES))(
  '%s are read oldest first to the last, and a decision skips nobody',
  async (kind, queue) => {
    await addOlder(queue, kind);
    const waiting = await rows(
      'select id, city_id as name, extract(epoch from since) as kind from waiting_decisions where kind = $1',
      kind,
    );
    const since = new Map(waiting.map((item) => [item.id, Number(item.kind)]));
    const cityId = waiting.find(({ name }) => name)?.name ?? 'prayagraj';
    // The queue itself is put in the same form as the lists, so that it passes through the same
    // checks.
    const reviewQueue: List = async ({ limit = 0, offset }) =>
      (await adminModQueue(null, limit, { kind, offset })).rows;
    for (const list of [reviewQueue, ...(queue.lists?.(cityId) ?? [])]) {
      // Read anew for each list, because the round before has deleted a case.
      const whole = await list(WHOLE);
      const undecided = list === reviewQueue ? whole : whole.filter((row) => queue.waits?.(row as never) ?? true);
      // What waits has to come first. With a and b waiting and c done, [a, b, c] passes; [a, c, b]
      // fails, as its first two are a and c.
      expect(ids(whole.slice(0, undecided.length))).toEqual(ids(undecided));
      const moments = momentsOf(undecided, since);
      expect(moments).toContainEqual([...(moments[0] ?? [])].sort((one, other) => one - other));

      // Pages of two, so that the original and its three copies already need more than one page.
      const paged = createPagedList({ pageSize: 2, loadRows: (offset, limit) => list({ offset, limit }) as never });
      await paged.reload();
      // The first row is decided, as that moves up all those behind it. Of a, b, c, d in pages of
      // two, b, c, d remain; going on at offset 2 would then start at d and skip c.
      const [decided] = ids(paged.get().items);
      // The id belongs to a row in one of the tables, and the deletion finds nothing in the
      // others.
      for (const table of queue.tables)
        await rows(
          `begin; set local session_replication_role = replica; delete from ${table} as known where to_jsonb(known) ->> 'id' = '${decided}'; commit`,
        );
      await paged.reload();
      while (paged.get().hasMore) await paged.loadMore();
      // The pages joined together equal a fresh reading of the whole, so no row is repeated or
      // missing.
      expect(ids(paged.get().items)).toEqual(ids(await list(WHOLE)));
      // Everybody who was listed before is still there, except the one just decided.
      expect(ids(paged.get().items)).toEqual(expect.arrayContaining(ids(whole).filter((id) => id !== decided)));
    }
  },
);

test("what concerns an admin isn't in their queue, as they can't decide it", async () => {
  const found = [];
  for (const [kind, { tables }] of Object.entries(QUEUES)) {
    const table = String(tables[0]);
    // Finds the columns that refer to a person whom the case concerns. Those ending in _by or
    // starting with assigned_, reviewer_ or moderator_ are left out, as they name the staff who
    // handle it.
    const columns = await rows(
      `select attname as name from pg_constraint join pg_attribute on attrelid = conrelid and attnum = any (conkey)
       where contype = 'f' and conrelid = $1::regclass and confrelid = 'profiles'::regclass
         and attname !~ '_by$|^(assigned|reviewer|moderator)_'`,
      `public.${table}`,
    );
    for (const { name } of columns) {
      // A kind can draw on several tables, so the case has to be one whose row lies in this table.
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
      // Failures are collected instead of thrown, so that one run names every column through which
      // an admin would meet their own case.
      if ((await adminModQueue(null, 500)).rows.some((item) => item.id === id)) found.push(`${table}.${name}`);
    }
  }
  expect(found).toEqual([]);
});
