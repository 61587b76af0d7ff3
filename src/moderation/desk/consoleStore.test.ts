/*
 * Runs the console store, the queues and `recordDecision` against a real test backend instead of
 * mocks. Most tests sign in through `openDesk`, change rows directly in the database where needed,
 * act on the store and compare its cards with what the tables hold. The backend is shared by the
 * whole file and isn't reset in between, so rows that one test adds or decides are there for the
 * next, and the order of the tests matters.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, test } from 'vitest';
import { setModLang } from '@/design/language/language';
import { modT } from '@/design/language/phrases';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../../backend/local/testing';
import { answersOf, isOpen, type QueueAction, type QueueOutcome } from '../queues/cardModel';

/**
 * The backend is awaited first and the modules that use it are imported afterwards. Static imports
 * would be evaluated before this line, whatever their place in the file.
 */
const backend = await appBackend();
const { supabase } = await import('@/lib/supabase');
const { QUEUE_ORDER, QUEUES } = await import('../queues/moderatorQueues');
const { createConsoleStore } = await import('./consoleStore');
const { hubSummary } = await import('./hubSummary');
const { recordDecision } = await import('./recordDecision');
afterAll(() => backend.close());
// One test switches to Hindi; without this the tests after it would get Hindi words.
beforeEach(() => setModLang('en'));

/**
 * Gives each test a store of its own with every queue loaded. Passing null really means no city,
 * since the default applies only to undefined.
 */
async function openDesk(cityId: string | null = 'prayagraj') {
  const { data } = await supabase.auth.signInWithPassword({ email: 'moderator@nuvato.test', password: PASSWORD });
  const desk = createConsoleStore({ profile: data.user, cityId });
  await desk.loadAll();
  return desk;
}

test('every queue has cards, and all their labels have Hindi', async () => {
  setModLang('hi');
  const { state } = (await openDesk()).get();
  // Listing the ids that failed or are empty, instead of counting them, makes a failing test name
  // the queue.
  expect(QUEUE_ORDER.filter((id) => state[id].error || state[id].rows.length === 0)).toEqual([]);
  const labels = QUEUE_ORDER.flatMap((id) => {
    const queue = QUEUES[id];
    // Gathers the fixed words around a card, not what users wrote: those can't have a translation.
    const ofCards = state[id].rows.flatMap((card) => [
      card.riskLabel,
      card.consensus,
      card.status,
      card.footnote,
      card.age,
      ...[...(card.stats ?? []), ...(card.blocks ?? [])].map(({ k }) => k),
      ...[...(card.evidence ?? []), ...answersOf(card, queue)].map(({ label }) => label),
    ]);
    // The batch bar builds these two labels itself, so they have to be built here in the same way.
    const ofBatch = queue.selectable ? [`${queue.yes} all`, `${queue.no} all`] : [];
    return [queue.label, queue.title, queue.sub, queue.note, queue.noteFor?.(state[id].meta), ...ofBatch, ...ofCards];
  });
  // Two small Latin letters in a row after translating mean that a phrase was left in English.
  // Capitals such as 'PAN' pass, and 'WhatsApp' is taken out because it is the same in both
  // languages. The set makes a failure show each phrase once.
  expect(
    new Set(labels.map((label) => modT(label ?? '')).filter((label) => /[a-z]{2}/.test(label.replace('WhatsApp', '')))),
  ).toEqual(new Set());
  // The city's id is in small letters, so finding it in a heading means that the id was shown
  // instead of the city's name.
  const heads = QUEUE_ORDER.flatMap((id) => state[id].rows.flatMap(({ kicker, title, sub }) => [kicker, title, sub]));
  expect(heads.filter((words) => words?.includes('prayagraj'))).toEqual([]);
});

test('without a city only the queues of a city fail', async () => {
  // `openDesk(null)` must not throw either: a queue that can't load says so in its own row, and
  // the others keep their cards.
  const { hubRows } = hubSummary((await openDesk(null)).get().state);
  expect(hubRows.filter(({ meta }) => meta.startsWith("Couldn't load")).map(({ id }) => id)).toEqual([
    'events',
    'corrections',
    'places',
    'reports',
    'fixes',
  ]);
});

test.each([
  ['events', 'event_reports'],
  ['corrections', 'event_enrichments'],
  ['disputes', 'rental_disputes'],
] as const)('a failed read of %s is an error, not an empty queue', async (id, table) => {
  // The desk loads before the table is renamed, so the queue has had a good read when the bad one
  // comes.
  const desk = await openDesk();
  await backend.db.query(`alter table ${table} rename to hidden_for_now`);
  await desk.refreshQueue(id);
  // Renamed back before anything is expected, so a failing expectation can't leave the table
  // hidden from the later tests.
  await backend.db.query(`alter table hidden_for_now rename to ${table}`);
  // `stringMatching(/./)` asks for some text, whatever its wording.
  expect(desk.get().state[id]).toMatchObject({ rows: [], error: expect.stringMatching(/./) });
  // A good read must also clear the old error, or the queue would go on looking broken.
  await desk.loadQueue(id);
  expect(desk.get().state[id].error).toBe('');
});

test('the next page starts after the cards that are held, so deciding skips none', async () => {
  // Adds requests for up to 22 people who have none yet, copying the document fields from an
  // existing one, so that the queue is longer than its first page.
  await backend.db.query(`
    insert into verification_level2_requests (user_id, city_id, doc1_type, doc1_number, doc1_image_url, selfie_image_url, consent)
    select profiles.id, sample.city_id, doc1_type, doc1_number, doc1_image_url, selfie_image_url, true
    from profiles, (select * from verification_level2_requests where city_id = 'prayagraj' limit 1) as sample
    where not is_moderator and profiles.id not in (select user_id from verification_level2_requests) limit 22`);
  const desk = await openDesk();
  const cards = desk.get().state.verify.rows;
  expect(desk.get().state.verify).toMatchObject({ rows: { length: 20 }, hasMore: true });
  const toast = await recordDecision({
    queue: QUEUES.verify,
    cards,
    action: { id: 'no', label: 'Reject', kind: 'destructive' },
    ids: cards.slice(0, 5).map(({ id }) => id),
    reason: 'Blurred photo',
    onDecided: (id, outcome) => desk.applyOutcome('verify', id, outcome),
  });
  expect(toast).toEqual({ tone: 'success', message: 'Reject recorded on 5 items · final' });
  // Of 20 cards 5 are decided, so 15 are held and the next page has to start after 15. Starting at
  // 20 would jump over five requests that moved up meanwhile.
  await desk.loadMore('verify');
  const { rows } = await backend.db.query(
    `select id from verification_level2_requests where status = 'PENDING' and city_id = 'prayagraj'`,
  );
  // Compared as sets, because this test is about which requests arrive and not about their order.
  expect(new Set(desk.get().state.verify.rows.map(({ id }) => id))).toEqual(new Set(rows.map(({ id }) => id)));
});

test.each(['pan', 'disputes', 'events', 'corrections', 'places', 'reports', 'fixes', 'tasks'] as const)(
  'the first answer of %s is recorded',
  async (id) => {
    const desk = await openDesk();
    const cards = desk.get().state[id].rows;
    const card = cards.find(isOpen);
    // Works with whatever the queue offers first, so the test needs no list of answers for each
    // queue.
    const [action] = answersOf(card ?? {}, QUEUES[id]);
    // Tells a missing seed apart from a decision that went wrong, and lets TypeScript know that
    // both exist.
    if (!card || !action) throw new Error('The seed has nothing to decide');
    const toast = await recordDecision({
      queue: QUEUES[id],
      cards,
      action,
      ids: [card.id],
      reason: '',
      onDecided: (cardId, outcome) => desk.applyOutcome(id, cardId, outcome),
    });
    expect(toast).toMatchObject({ tone: 'success' });
    // The same sign of missing Hindi as above, here for the message that the moderator sees after
    // deciding.
    expect(modT(toast.message, 'hi')).not.toMatch(/[a-z]{2}/);
  },
);

test('to remove a place decides all reports of it, also those that were selected with the first', async () => {
  // One live place is joined with two reporters, which gives two reports about the same `about`.
  await backend.db.query(`
    insert into item_reports (module, kind, item_id, reporter_id, reason)
    select 'discover', 'item', place.id, reporter.id, 'closed'
    from (select id from places where city_id = 'prayagraj' and status = 'live' and pioneer_id is null limit 1) as place,
      (select id from profiles where not (is_moderator or is_admin) order by id limit 2) as reporter`);
  const desk = await openDesk();
  const cards = desk.get().state.reports.rows;
  // Keeps cards whose `about` occurs more than once and takes the first two of them.
  const two = cards.filter(({ about }) => cards.filter((other) => other.about === about).length > 1).slice(0, 2);
  const toast = await recordDecision({
    queue: QUEUES.reports,
    cards,
    action: { id: 'no', label: 'Remove place', kind: 'destructive' },
    ids: two.map(({ id }) => id),
    reason: 'It is gone',
    onDecided: (id, outcome) => desk.applyOutcome('reports', id, outcome),
  });
  // Removing the place for the first report settles the second one too. That one must still count
  // as done and not as refused, hence 2 items.
  expect(toast).toEqual({ tone: 'success', message: 'Remove place recorded on 2 items · final' });
  expect(desk.get().state.reports.rows.filter(({ about }) => about === two[0]?.about)).toEqual([]);
});

test('a moderator reaches every new place of a busy city, also behind those that they have voted on', async () => {
  // With 40 new places the queue can't fit into the first load of 30.
  await backend.db.query(`
    insert into places (city_id, category_id, place_name, poster_type, status)
    select 'prayagraj', 'cafe', 'Tea stall ' || n, 'general', 'pending' from generate_series(1, 40) as n`);
  const desk = await openDesk();
  expect(desk.get().state.places).toMatchObject({ rows: { length: 30 }, hasMore: true });
  await desk.loadMore('places');
  const { rows } = await backend.db.query(
    `select id from places where city_id = 'prayagraj' and status in ('pending', 'in_review')`,
  );
  // One further page is enough here, and nothing that still waits may be missing from it.
  expect(new Set(desk.get().state.places.rows.map(({ id }) => id))).toEqual(new Set(rows.map(({ id }) => id)));
});

test('who has voted on every place of a page gets those behind it, without scrolling past the old ones', async () => {
  // The places that the test before has added are still waiting, so there are more behind this
  // first page.
  const desk = await openDesk();
  const cards = desk.get().state.places.rows;
  const [action] = answersOf(cards[0] ?? {}, QUEUES.places);
  const onDecided = (cardId: string, outcome: QueueOutcome) => desk.applyOutcome('places', cardId, outcome);
  const ids = cards.map(({ id }) => id);
  // Votes on the whole page in one batch, with the answer offered for its first card.
  await recordDecision({ queue: QUEUES.places, cards, action: action as QueueAction, ids, reason: '', onDecided });
  // Polled, because the store fetches the further cards by itself and nothing here can await that.
  // Index 0 means that an open card stands before those already voted on.
  await expect.poll(() => desk.get().state.places.rows.findIndex(isOpen)).toBe(0);
});

test('who has voted on the last dispute of a queue does not get it back', async () => {
  const desk = await openDesk();
  // Tells only the store, so the disputes are still open in the database. Should the store read
  // the queue again after the last one, they would come back.
  for (const { id } of desk.get().state.disputes.rows) desk.applyOutcome('disputes', id, { keep: false });
  // `loading` is checked as well, since a reload just begun would still show no rows.
  expect(desk.get().state.disputes).toMatchObject({ rows: [], loading: false });
});

test('of two filters chosen quickly the later one decides the cards', async () => {
  const desk = await openDesk();
  // Chosen alone first, to learn which cards belong to this filter.
  await desk.setTaskFilter('MY_ACTIVE');
  const active = desk.get().state.tasks.rows.map(({ id }) => id);
  // Both are started before either has answered. The replies may come in any order, and a late one
  // for 'AVAILABLE' must not replace the cards of the filter chosen last.
  await Promise.all([desk.setTaskFilter('AVAILABLE'), desk.setTaskFilter('MY_ACTIVE')]);
  expect(desk.get().state.tasks.rows.map(({ id }) => id)).toEqual(active);
});

describe('where many wait, and a page is short', () => {
  // Changes the shared `QUEUES` objects and fills the tables without undoing either, so tests that
  // count on normal pages have to stand before this block. The old requests of the seven people
  // are deleted first, which leaves each of them one identity and one PAN request with a known
  // age.
  beforeAll(async () => {
    for (const id of QUEUE_ORDER) QUEUES[id].pageSize = 3;
    // Seven more of each kind, which have waited for up to a week and don't lie in the order of their ids.
    await backend.db.query(`
      create temporary table crowd as
      select id, row_number() over (order by id) as n, now() - (row_number() over (order by md5(id::text))) * interval '1 day' as since
      from profiles where not (is_moderator or is_admin) order by id limit 7;
      delete from verification_level2_requests where user_id in (select id from crowd);
      insert into verification_level2_requests
        (user_id, city_id, doc1_type, doc1_number, doc1_image_url, selfie_image_url, consent, created_at)
      select crowd.id, 'prayagraj', 'DL', n, 'https://a.example/card.jpg', 'https://a.example/face.jpg', true, since from crowd;
      delete from pan_verification_requests where user_id in (select id from crowd);
      insert into pan_verification_requests
        (user_id, city_id, pan_number, pan_image_url, selfie_image_url, consent, created_at)
      select id, 'prayagraj', 'ZZZZZ100' || n || 'Z', 'https://a.example/card.jpg', 'https://a.example/face.jpg', true, since
      from crowd;
      insert into rental_disputes
        (request_id, item_id, city_id, filed_by, filer_role, reason, description, created_at)
      select request_id, item_id, 'prayagraj', crowd.id, 'renter', 'other', 'It was broken', since
      from crowd, (select * from rental_disputes where city_id = 'prayagraj' limit 1) as sample;
      insert into item_reports (module, item_id, city_id, reporter_id, reason, created_at)
      select 'events', event.id, 'prayagraj', crowd.id, 'scam', since
      from crowd join (
        select id, row_number() over (order by id) as n from city_events as event
        where city_id = 'prayagraj' and status = 'live'
          and not exists (select from item_reports where item_id = event.id)
      ) as event using (n);
      insert into event_corrections (event_id, city_id, enricher_id, note, created_at)
      select event.id, 'prayagraj', crowd.id, 'It starts later', since
      from crowd, (select id from city_events where city_id = 'prayagraj' and status = 'live' order by id limit 1) as event;
      insert into discover_corrections (place_id, city_id, corrector_id, correction_type, correction_note, updated_fields, created_at)
      select place.id, 'prayagraj', crowd.id, 'wrong_info', 'It costs more', '{"price_range": "₹₹"}', since
      from crowd join (
        select id, row_number() over (order by id) as n from places where city_id = 'prayagraj' and status = 'live'
      ) as place using (n);
      insert into item_reports (module, item_id, city_id, reporter_id, reason, created_at)
      select 'discover', place_id, city_id, corrector_id, 'scam', created_at from discover_corrections
      where correction_note = 'It costs more';
      insert into fraud_cases (module, item_id, city_id, created_at)
      select 'events', gen_random_uuid(), 'prayagraj', since from crowd;
      insert into moderator_tasks
        (title, city_id, status, deadline_at, reward_currency, reward_amount, max_assignees, split_equally, published_at, created_at)
      select 'Task ' || n, 'prayagraj', 'PUBLISHED', now() + interval '1 day', 'NC', 10, 1, true, now(), since from crowd`);
  });

  test.each(QUEUE_ORDER)(
    '%s: who waits longest comes first, and no answer between two pages skips anybody',
    async (id) => {
      const queue = QUEUES[id];
      const desk = await openDesk();
      // The same user and city as the store has, so that both read the same queue.
      const { data } = await supabase.auth.getUser();
      const context = { profile: data.user, cityId: 'prayagraj' };
      // Reads up to 100 rows in one go, past the store and its paging. This is the order that the
      // pages are compared with below.
      const { rows, meta } = await queue.load({ ...context, filter: queue.defaultFilter, offset: 0, limit: 100 });
      const all = rows.map((row) => queue.adapt(row, { ...context, meta }));
      // Whole minutes, so the moments that pass between two cards' age calculations can't upset
      // the comparison.
      const ages = all.filter(isOpen).map(({ ageMs = 0 }) => Math.round(ageMs / 60_000));
      expect(ages.length).toBeGreaterThanOrEqual(7);
      // Sorting a copy keeps `ages` as it came; sorting in place would compare the list with
      // itself.
      expect(ages).toEqual([...ages].sort((one, other) => other - one));
      // Three cards are held and more wait, so the hub shows '3+', and the oldest age must be that
      // of the first card of the whole queue.
      expect(hubSummary(desk.get().state).hubRows.find((row) => row.id === id)).toMatchObject({
        count: '3+',
        meta: expect.stringContaining(`Oldest ${all[0]?.age}`),
      });

      // Collects each card the moderator gets to see, also those that leave the store once
      // decided. A set keeps the order of first insertion, which the last check relies on.
      const met = new Set<string>();
      const meet = () => {
        for (const card of desk.get().state[id].rows) met.add(card.id);
      };
      // Meets the cards of the first page, then those after each further page, and stops when the
      // store says that nothing is left.
      for (meet(); desk.get().state[id].hasMore; meet()) {
        const cards = desk.get().state[id].rows;
        const card = cards.find(isOpen);
        const [action] = answersOf(card ?? {}, queue);
        // Answers that open a detail can't be recorded this way, and a page may hold no open card;
        // then the loop only loads on.
        if (card && action && !action.opensDetail) {
          const onDecided = (cardId: string, outcome: QueueOutcome) => desk.applyOutcome(id, cardId, outcome);
          const toast = await recordDecision({ queue, cards, action, ids: [card.id], reason: '', onDecided });
          expect(toast).toMatchObject({ tone: 'success' });
        }
        // Loaded after a decision has changed the queue, which is when a page counted from a fixed
        // place would skip someone.
        await desk.loadMore(id);
      }
      // Arrays compare order too: each card was met, and none before one that has waited longer.
      expect([...met]).toEqual(all.map((card) => card.id));
    },
  );

  test('nor does what another moderator decides meanwhile', async () => {
    const desk = await openDesk();
    const ids = () => desk.get().state.fixes.rows.map((card) => card.id);
    // Done in the database and not through the store, which still holds the card and can't know
    // that it is decided.
    await backend.db.query(`update discover_corrections set status = 'rejected' where id = $1`, [ids()[0]]);
    while (desk.get().state.fixes.hasMore) await desk.loadMore('fixes');
    const { rows } = await backend.db.query(
      `select id from discover_corrections where city_id = 'prayagraj' and status = 'pending' order by created_at, id`,
    );
    // Makes sure that there was more than the one page of three; otherwise the loop above would
    // prove nothing.
    expect(rows.length).toBeGreaterThan(3);
    // The rejected card must be gone as well, not only the skipped ones present, and the order has
    // to be oldest first.
    expect(ids()).toEqual(rows.map(({ id }) => id));
  });

  test('behind the last card of a queue comes what else waits', async () => {
    const desk = await openDesk();
    const cards = desk.get().state.fixes.rows;
    // Takes the id of the first card held. It is called `last` because the update below leaves it
    // as the only one pending.
    const [last] = cards.map(({ id }) => id);
    await backend.db.query(
      `update discover_corrections set status = 'rejected' where status = 'pending' and id <> $1`,
      [last],
    );
    // Drops every held card from the store, including the one that still waits in the database.
    // The store believed that there was more, so it has to read again, and the other cards of its
    // first page must not return.
    for (const { id } of cards) desk.applyOutcome('fixes', id, { keep: false });
    // The reload starts by itself when the queue runs empty, so the result is polled for.
    await expect.poll(() => desk.get().state.fixes.rows.map(({ id }) => id)).toEqual([last]);
  });
});
