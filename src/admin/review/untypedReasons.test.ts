/*
 * Takes down or refuses items without a typed reason, and checks the Hindi notification that the
 * person behind them receives. Helpers prepare a row that belongs to one fixed test profile, and
 * the table of cases pairs it with a role, a button or call, and the expected text. One shared
 * body clears the notifications, signs in, decides and compares. A last test checks the Hindi
 * wording of the reasons offered for listings.
 */
import { afterAll, expect, test } from 'vitest';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../../backend/local/testing';

/**
 * Awaited ahead of the dynamic imports, so that the modules load with the backend already in
 * place.
 */
const backend = await appBackend();
const { supabase } = await import('@/lib/supabase');
const { adminModerateEvent } = await import('@/lib/api/admin/events');
const { adminJobModerate, v2AdminVerifyDocument } = await import('@/lib/api/admin/jobListings');
const { adminRemoveListing } = await import('@/lib/api/admin/marketListings');
const { adminModeratePlace } = await import('@/lib/api/admin/places');
const { adminRentalModerate } = await import('@/lib/api/admin/rentalListings');
const { castEventReview } = await import('@/lib/api/events/eventReviews');
const { QUEUES } = await import('@/moderation/queues/moderatorQueues');
const { DELETION_REASONS } = await import('../modules/market/listingWords');
const { correctionDecisions, reportDecisions, reviewDecisions } = await import('../modules/places/placeDecisions');
const events = await import('../modules/events/eventDecisions');
const { votedActions } = await import('../modules/frame/listings/votedListings');
const { KIND_META } = await import('./queueKinds');
afterAll(() => backend.close());

const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
/**
 * Owner of every prepared item, and the only recipient whose notifications are read.
 */
const ASHA = '00000000-0000-4000-8000-000000000001';
/**
 * Tells the owner to write to support if the decision seems to be a mistake. Some kinds put the
 * title or an explanation in front of it.
 */
const SUPPORT = 'गलती लगे, तो सपोर्ट को लिखें।';

type Item = { id: string; report: string };
/** Something of Asha's, called "Magh Mela" and standing as `change` says, with one report. */
async function hers(
  table: string,
  owner: string,
  name: string,
  change: string,
  module?: string,
  complaint = 'fake',
): Promise<Item> {
  // Table, columns and the change are inserted as text, since SQL cannot bind names; only the
  // owner is bound. Rows already called 'Magh Mela' are skipped, so each call takes a fresh row
  // and not one that an earlier case has decided.
  const [item] = await rows(
    `update ${table} set ${owner} = $1, ${name} = 'Magh Mela', ${change}
     where id = (select id from ${table} where ${name} <> 'Magh Mela' and city_id = 'prayagraj' order by id limit 1) returning id`,
    ASHA,
  );
  // The report comes from a second profile, so the owner is not the one who complains. Without a
  // module no report is made.
  const [report] = module
    ? await rows(
        `insert into item_reports (module, item_id, city_id, person_id, reporter_id, reason)
         select $1, $2, 'prayagraj', $3, id, $4 from profiles where handle = 'rahul_mishra' returning id`,
        module,
        item?.id,
        ASHA,
        complaint,
      )
    : [];
  // Without a report this field holds the text 'undefined', so only cases that were given a module
  // may use it.
  return { id: String(item?.id), report: String(report?.id) };
}
/**
 * An omitted complaint is passed on as undefined, which selects the default: place('live') is
 * reported as 'fake', place('live', 'closed') as 'closed'.
 */
const place = (status: string, complaint?: string) =>
  hers('places', 'pioneer_id', 'place_name', `status = '${status}'`, 'discover', complaint);
/**
 * A threshold of 1 and a review window open until tomorrow suit the moderator cases, which cast a
 * single vote and expect the owner to be told at once.
 */
const event = (status: string) =>
  hers(
    'city_events',
    'pioneer_id',
    'title',
    `status = '${status}', trust_threshold = 1, review_window_end = now() + interval '1 day'`,
    'events',
  );
async function correction() {
  const { id } = await place('live');
  const [made] = await rows(
    `insert into discover_corrections (place_id, city_id, corrector_id, correction_type, correction_note)
     values ($1, 'prayagraj', $2, 'other', 'Moved') returning id`,
    id,
    ASHA,
  );
  // Takes the place away from its owner again. The fixed profile is then linked to the case only
  // as the corrector, and the one message expected is the one about the correction.
  await rows('update places set pioneer_id = null where id = $1', id);
  return { id: String(made?.id), report: '' };
}
/**
 * Takes any document, with neither an order nor a check of the title, which is enough as long as a
 * single case uses it.
 */
async function document() {
  const [made] = await rows(
    `update job_worker_documents set status = 'pending_review', title = 'Magh Mela', user_id = $1
     where id = (select id from job_worker_documents limit 1) returning id`,
    ASHA,
  );
  return { id: String(made?.id), report: '' };
}

type Button = { label: string; run?: () => unknown };
/**
 * Finds a button by its visible label and runs it. Empty entries in the list are passed over. An
 * unknown label does nothing, and the case then fails because no notification arrives.
 */
const press = (buttons: readonly unknown[], label: string) =>
  (buttons as Button[]).find((button) => button?.label === label)?.run?.();
/**
 * Votes 'no' with an empty reason, the way these cases decide at a moderator's queue.
 */
const atDesk = (queue: 'events' | 'reports' | 'fixes', id: string) =>
  QUEUES[queue].decide?.({ item: { id } as never, vote: 'no', reason: '' });
/**
 * Takes the remove action for a live item without a flag. The case supplies the function that
 * carries it out, whose type is borrowed from the second parameter of votedActions.
 */
const votedRemoval = (moderate: Parameters<typeof votedActions>[1]) =>
  press(
    [votedActions({ status: 'live', isFlagged: false }, moderate, { label: 'Remove', message: '' }).remove],
    'Remove',
  );

// Each case gives the title, the role that signs in, a function that prepares the item, the
// decision, and the exact Hindi body. Preparing is a function so that it runs inside its own test
// and not while the table is built.
test.each<[button: string, who: string, item: () => Promise<Item>, press: (item: Item) => unknown, body: string]>([
  [
    'a place: Reject Now',
    'admin',
    () => place('pending'),
    ({ id }) => press(reviewDecisions({ id, status: 'pending' } as never), 'Reject Now'),
    SUPPORT,
  ],
  [
    'a place: Remove',
    'admin',
    () => place('live'),
    ({ id }) => votedRemoval((action, reason) => adminModeratePlace({ placeId: id, action, reason })),
    SUPPORT,
  ],
  [
    'a place: Remove Place',
    'admin',
    () => place('live'),
    ({ report }) => press(reportDecisions({ id: report } as never), 'Remove Place'),
    SUPPORT,
  ],
  [
    'a place that has closed: Remove Place',
    'admin',
    () => place('live', 'closed'),
    ({ report }) => press(reportDecisions({ id: report } as never), 'Remove Place'),
    `यह हमेशा के लिए बंद हो गई है। इससे आपका कोई नुकसान नहीं। ${SUPPORT}`,
  ],
  ['a place: Remove place', 'moderator', () => place('live'), ({ report }) => atDesk('reports', report), SUPPORT],
  [
    'a place: Reject in the queue',
    'admin',
    () => place('pending'),
    ({ id }) => KIND_META.discover?.decide?.run({ id, stage: 'new', action: 'reject' }),
    SUPPORT,
  ],
  [
    'an event: Remove, flagged',
    'admin',
    () => event('live'),
    ({ id }) => press(events.flaggedEventDecisions(id, null), 'Remove'),
    SUPPORT,
  ],
  [
    'an event: Remove listing',
    'admin',
    () => event('live'),
    ({ id }) => votedRemoval((action, reason) => adminModerateEvent({ eventId: id, action, reason })),
    SUPPORT,
  ],
  [
    'an event: Remove Event',
    'admin',
    () => event('live'),
    ({ report }) => press(events.reportDecisions(report, 'Magh Mela', true), 'Remove Event'),
    SUPPORT,
  ],
  ['an event: Remove event', 'moderator', () => event('live'), ({ id }) => atDesk('events', id), SUPPORT],
  [
    'an event: refused in the feed',
    'moderator',
    () => event('pending'),
    ({ id }) => castEventReview({ eventId: id, vote: 'reject', reason: 'Rejected from feed' }),
    'असली है? फिर से पोस्ट करें।',
  ],
  [
    'a listing: Take down',
    'admin',
    () => hers('market_listings', 'seller_id', 'title', `status = 'active'`),
    ({ id }) => adminRemoveListing({ listingId: id, reason: 'Admin takedown (live listings)' }),
    `Magh Mela · ${SUPPORT}`,
  ],
  [
    'a rental: Take down',
    'admin',
    () => hers('rental_items', 'owner_id', 'title', 'is_active = true'),
    ({ id }) => adminRentalModerate({ itemId: id, action: 'unlist', reason: 'Admin takedown (live listings)' }),
    `Magh Mela · ${SUPPORT}`,
  ],
  [
    'a job: Remove',
    'admin',
    () => hers('job_cards_v2', 'employer_id', 'title', `status = 'active'`),
    ({ id }) => adminJobModerate({ cardId: id, action: 'remove', reason: 'Admin removed (live listings)' }),
    `Magh Mela: ${SUPPORT}`,
  ],
  ['a correction: Reject', 'admin', correction, ({ id }) => press(correctionDecisions(id), 'Reject'), SUPPORT],
  ['a correction: Reject fix', 'moderator', correction, ({ id }) => atDesk('fixes', id), SUPPORT],
  [
    "a worker's document: Reject",
    'admin',
    document,
    ({ id }) => v2AdminVerifyDocument(id, false, 'Rejected by admin'),
    `Magh Mela: ${SUPPORT}`,
  ],
])('%s, without a typed reason, tells its owner where to turn', async (_, who, item, decide, body) => {
  // Comes before the notifications are deleted, so that nothing caused by the preparation is
  // counted.
  const made = await item();
  await rows('delete from notifications');
  // The decision runs under this session, so signing in has to come before it; the case's role
  // picks the account.
  await supabase.auth.signInWithPassword({ email: `${who}@nuvato.test`, password: PASSWORD });
  await decide(made);
  const told = await rows(`select translations -> 'hi' ->> 'body' as body from notifications where user_id = $1`, ASHA);
  // Demands exactly one notification: a missing one fails, and so does a second.
  expect(told).toEqual([{ body }]);
  // The item must not have a reason stored on it either. The empty select list is valid in
  // PostgreSQL and yields one empty row for each match. For an item of another kind the id finds
  // nothing, so these two checks then hold by themselves.
  expect(await rows('select from places where reject_reason is not null and id = $1', made.id)).toEqual([]);
  expect(await rows('select from city_events where rejection_reason is not null and id = $1', made.id)).toEqual([]);
});

test('each reason that the console offers for a listing reaches its seller in Hindi', async () => {
  // The English text has to come back unchanged, and the Hindi one may hold only Devanagari
  // characters, spaces and commas. A reason without a translation that fell back to Latin letters
  // would fail.
  for (const { value } of DELETION_REASONS)
    expect(await rows('select en, hi from reason_or_support($1)', value)).toEqual([
      { en: value, hi: expect.stringMatching(/^[\u0900-\u097f ,]+$/) },
    ]);
});
