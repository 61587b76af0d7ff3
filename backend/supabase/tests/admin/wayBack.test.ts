// Each decision of staff that they can take back is made and taken back, at once and a month later, at one desk and at two
// together. All that it touched is then as it was, and whoever heard of the decision has heard of its end.
import pg from 'pg';
import { beforeAll, expect, test } from 'vitest';
import { ADMIN, desk } from '../moderation/support';

/**
 * The tests below share one poster and his items, and run in order on the same data. Each decision
 * must therefore be taken back in full, or the next test starts from a changed state.
 */
const { backend, call, rows, one, idOf, balance, expectBooksToBalance } = desk();
const OTHER_ADMIN = 'yash_khanna';
const POSTER = 'nitin_khare';

/**
 * The table and column names are put straight into SQL text. A module without ends has no running
 * time that could stand still, so letPass leaves its table's dates alone and world reports no days
 * for it.
 */
type Item = { module: string; table: string; owner: string; ends?: string; id: string };
const items: Item[] = [
  { module: 'discover', table: 'places', owner: 'pioneer_id', ends: 'subscription_end', id: '' },
  { module: 'events', table: 'city_events', owner: 'pioneer_id', id: '' },
  { module: 'news', table: 'city_news_posts', owner: 'author_id', ends: 'expires_at', id: '' },
  { module: 'rentals', table: 'rental_items', owner: 'owner_id', ends: 'active_until', id: '' },
  { module: 'market', table: 'market_listings', owner: 'seller_id', id: '' },
  { module: 'jobs', table: 'job_cards_v2', owner: 'employer_id', ends: 'expires_at', id: '' },
];
const itemOf = (module: string) => items.find((item) => item.module === module)?.id;
let poster: string;
/** Goes to the event, has applied for the job, and asked for the rental and the sale. */
let waiting: string;
/**
 * Unlike his place in items, this one is of the type "general": he has only added it for the city.
 * A ban hides the one and leaves the other live.
 */
let cityPlace: string;
let thought: string;

beforeAll(async () => {
  poster = await idOf(POSTER);
  // Must have a worker profile, because askForAll copies the job application from it; without one,
  // nothing would be inserted and nobody would hear that the job has ended.
  waiting = String(
    await one(
      `select user_id from job_worker_profiles as worker join profiles on profiles.id = user_id
       where not (profiles.is_banned or is_admin or is_moderator or is_frozen) and user_id <> $1 order by user_id limit 1`,
      poster,
    ),
  );
  await rows(`update profiles set is_admin = true where handle = $1`, OTHER_ADMIN);
  // Lifting a ban from Jobs gives back what the ban has taken, not the fine that came with it.
  await rows('update job_penalty_config set nc_change = 0, reputation_change = 0, rating_change = 0');
  // Hands one live entry of each module to the poster and keeps its id. Until this has run, itemOf
  // has no real id to give.
  for (const item of items) {
    item.id = String(
      await one(
        `update ${item.table} set ${item.owner} = $1 where id = (
           select id from module_entries where module = $2 and is_live and id::text !~ '^7' order by id limit 1
         ) returning id`,
        poster,
        item.module,
      ),
    );
    // Forty days is more than the thirty that a test lets pass, so a paid time never runs out
    // midway and a day that is not given back shows in the comparison.
    if (item.ends)
      await rows(`update ${item.table} set ${item.ends} = now() + interval '40 days' where id = $1`, item.id);
  }
  await rows(`update places set poster_type = 'owner' where id = $1`, itemOf('discover'));
  await rows(
    `update city_events set poster_type = 'owner', event_date = now() + interval '90 days',
       last_occurrence_end = now() + interval '91 days' where id = $1`,
    itemOf('events'),
  );
  cityPlace = String(
    await one(
      `insert into places (city_id, category_id, place_name, pioneer_id, poster_type, status)
       values ('prayagraj', 'service_repair', 'A shop he has found', $1, 'general', 'live') returning id`,
      poster,
    ),
  );
  thought = String(
    await one(
      `insert into social_posts (author_id, city_id, body, poster_relation) values ($1, 'prayagraj', 'Rain', 'local') returning id`,
      poster,
    ),
  );
});

/** Asks for everything anew, as some decisions end what was asked. */
async function askForAll() {
  await rows('delete from notifications');
  await rows(
    `insert into event_rsvps (event_id, user_id, status) values ($1, $2, 'going') on conflict do nothing`,
    itemOf('events'),
    waiting,
  );
  await rows(
    `insert into job_applications_v2 (job_card_id, employer_id, applicant_id, worker_profile_id)
     select $1, $2, user_id, id from job_worker_profiles where user_id = $3 on conflict do nothing`,
    itemOf('jobs'),
    poster,
    waiting,
  );
  // Requests and offers are deleted and made anew, as a decision may have closed them while their
  // rows remain. The two inserts above only fill in what is absent.
  await rows('delete from rental_requests where item_id = $1', itemOf('rentals'));
  await rows(
    `insert into rental_requests (item_id, renter_id, owner_id, pricing_unit, flow_bucket, unit_price_paise, qty_units,
       total_rent_paise, deposit_amount_paise, deposit_mode, payment_mode)
     values ($1, $2, $3, 'day', 'short_term', 100, 1, 100, 0, 'none', 'cash')`,
    itemOf('rentals'),
    waiting,
    poster,
  );
  await rows('delete from marketplace_offers where listing_id = $1', itemOf('market'));
  await rows(
    `insert into marketplace_offers (listing_id, buyer_id, seller_id, offered_price_inr, listing_price_inr)
     values ($1, $2, $3, 100, 100)`,
    itemOf('market'),
    waiting,
    poster,
  );
  // Clears whatever the inserts above may have sent, so that heard counts from zero.
  await rows('delete from notifications');
}

/** Days go by, for the time that was paid for only where it should stand still. No trigger sees time pass. */
async function letPass(days: number, hidden: string[]) {
  // Builds the statement as text with its values inside, since a do block takes no parameters.
  const earlier = (table: string, column: string, which = 'true') =>
    `update ${table} set ${column} = ${column} - interval '${days} days' where ${which};`;
  const paid = items.map(({ module, table, ends, id }) =>
    ends && hidden.includes(module) ? earlier(table, ends, `id = '${id}'`) : '',
  );
  // In the replica role ordinary triggers do not fire, and "set local" ends with this block. The
  // paid end and the marks of when something was hidden move back alike: after 30 days the end is
  // 10 days ahead instead of 40, and the mark is 30 days old. Taking the decision back has to add
  // those 30 days again. Modules that are not hidden keep their end, so that the comparison with
  // the state before still holds.
  await rows(`do $$ begin
    set local session_replication_role = replica;
    ${paid.join('\n')}
    ${earlier('rental_items', 'taken_down_at')}
    ${earlier('away_items', 'since')}
    ${earlier('hidden_posters', 'since')}
    ${earlier('audit_log', 'created_at')}
    ${earlier('notifications', 'created_at')}
  end $$`);
}

/** All that a decision can touch. */
async function world() {
  // Strikes and points are summed from their own tables, so a reversal that mended only the
  // profile would still be noticed.
  const [standing] = await rows(
    `select reputation, trust_rank, verification_level, forced_deletion_count, is_banned, is_frozen,
      (select count(*)::int from standing_changes where user_id = profiles.id and is_strike) as strikes,
      (select coalesce(sum(points), 0)::int from contribution_points where user_id = profiles.id) as points
     from profiles where id = $1`,
    poster,
  );
  const left = [];
  // Gives module, whether it is live, and the days left, in the order of items. The days are
  // rounded, so the seconds that a test takes do not matter: 39.999 still reads as 40.
  for (const { module, table, ends, id } of items)
    left.push([
      module,
      await one('select is_live from module_entries where id = $1', id),
      ends &&
        (await one(`select round(extract(epoch from ${ends} - now()) / 86400)::int from ${table} where id = $1`, id)),
    ]);
  return {
    standing,
    left,
    credits: await balance(POSTER),
    rupees: await balance(POSTER, 'MONEY'),
    city: (
      await rows(
        `select case when is_pulled then 'pulled' else status end as state from places where id = $1
         union all select status from social_posts where id = $2`,
        cityPlace,
        thought,
      )
    ).map(({ state }) => state),
  };
}

/**
 * Goes into the SQL below as it stands, quotes included. A new kind of notice that something is
 * gone has to be added here, or heard will miss it.
 */
const GONE = `'event_off', 'rental_gone', 'job_ended', 'marketplace_offer_rejected', 'partner_gone'`;
/** How often who waits has heard that something is gone, and that it is back. */
const heard = async () =>
  (
    await rows(
      `select count(*) filter (where type in (${GONE}))::int as gone, count(*) filter (where type in ('item_back', 'partner_back'))::int as back
       from notifications where user_id = $1`,
      waiting,
    )
  )[0];

type Deed = (admin: string) => Promise<unknown>;
/**
 * The test compares hides as a list, so the modules must stand in the order of items. The number
 * in tells holds both ways: so many notices when it goes, and as many when it is back.
 */
type Decision = {
  decide: Deed;
  undo: Deed;
  hides: string[];
  /** How many notices the one who waits gets. */
  tells: number;
  /** What becomes of a place that the poster has added for the city, and of a thought. */
  city?: string[];
};

/**
 * The id is looked up when a deed runs and not when the table of decisions is built, because that
 * happens on loading, before beforeAll has filled the ids.
 */
const moderate = (name: string, key: string, module: string, down: string, up: string, tells = 1): Decision => ({
  decide: (admin) => call(admin, name, { [key]: itemOf(module), p_action: down }),
  undo: (admin) => call(admin, name, { [key]: itemOf(module), p_action: up }),
  hides: [module],
  tells,
});
/**
 * The random key makes each signal a new one, so a case does not meet the signal that an earlier
 * case has resolved.
 */
const newSignal = () =>
  one(
    `insert into rental_signals (signal_kind, key, severity, user_id, item_id)
     values ('same_device', gen_random_uuid(), 80, $1, $2) returning id`,
    poster,
    itemOf('rentals'),
  );
const ALL = items.map(({ module }) => module);
/**
 * Set by each test before it decides. The decision below reads it only when it is called, and so
 * gets the newest signal.
 */
let signal: unknown;

const DECISIONS: Record<string, Decision> = {
  'a place is removed': moderate('admin_moderate_discover', 'p_place_id', 'discover', 'remove', 'relist', 0),
  'an event is removed': moderate('admin_event_moderate', 'p_event_id', 'events', 'remove', 'relist'),
  'a rental is taken down': moderate('admin_rentals_moderate', 'p_item_id', 'rentals', 'unlist', 'relist'),
  'a sale is removed': {
    ...moderate('admin_marketplace_moderate', 'p_listing_id', 'market', 'remove', 'relist'),
    // Replaces only the removal, which goes through another procedure here. Relisting, the hidden
    // module and the one notice come from moderate.
    decide: (admin) => call(admin, 'marketplace_admin_remove_listing', { p_listing_id: itemOf('market') }),
  },
  'a job is removed': moderate('admin_jobs_moderate', 'p_card_id', 'jobs', 'remove', 'relist'),
  'news is removed': {
    ...moderate('', '', 'news', '', '', 0),
    // This procedure wants the admin's id as a parameter too, so both deeds are written out, and
    // moderate supplies no more than hides and tells.
    decide: async (admin) =>
      call(admin, 'admin_moderate_news_post', {
        p_admin_id: await idOf(admin),
        p_post_id: itemOf('news'),
        p_action: 'remove',
      }),
    undo: async (admin) =>
      call(admin, 'admin_moderate_news_post', {
        p_admin_id: await idOf(admin),
        p_post_id: itemOf('news'),
        p_action: 'approve',
      }),
  },
  'somebody is banned': {
    decide: (admin) => call(admin, 'admin_set_user_flags', { p_user_id: poster, p_is_banned: true }),
    undo: (admin) => call(admin, 'admin_set_user_flags', { p_user_id: poster, p_is_banned: false }),
    hides: ALL,
    tells: 2, // of the organiser, and of the event
    city: ['live', 'hidden'],
  },
  'a rental signal holds somebody': {
    decide: (admin) =>
      call(admin, 'rental_signals_admin_resolve', {
        p_signal_id: signal,
        p_action: 'freeze_user',
        p_note: 'Seen',
        p_new_status: 'actioned',
      }),
    // The same call also ends a plain freeze of the wallet, further down. The two differ in what
    // they hide: the hold from a signal takes the rentals away, the plain freeze takes nothing.
    undo: (admin) => call(admin, 'admin_freeze_user_wallets', { p_user_id: poster, p_is_frozen: false }),
    hides: ['rentals'],
    tells: 0,
  },
  'a fraud case holds somebody': {
    decide: (admin) =>
      call(admin, 'admin_open_fraud_investigation', { p_module: 'discover', p_content_id: itemOf('discover') }),
    // Earlier cases have left their own fraud cases on this item, so the newest is the one to
    // resolve.
    undo: async (admin) =>
      call(admin, 'admin_fraud_case_resolve', {
        p_case_id: await one(
          'select id from fraud_cases where item_id = $1 order by created_at desc limit 1',
          itemOf('discover'),
        ),
      }),
    hides: ALL,
    tells: 0,
    city: ['pulled', 'active'],
  },
  'a thought is removed': {
    decide: (admin) => call(admin, 'social_admin_remove_post', { p_post_id: thought, p_reason: 'Why' }),
    undo: (admin) => call(admin, 'social_admin_restore_post', { p_post_id: thought }),
    hides: [],
    tells: 0,
    city: ['live', 'removed'],
  },
  'a wallet is frozen': {
    decide: (admin) => call(admin, 'admin_freeze_user_wallets', { p_user_id: poster, p_is_frozen: true }),
    undo: (admin) => call(admin, 'admin_freeze_user_wallets', { p_user_id: poster, p_is_frozen: false }),
    hides: [],
    tells: 0,
  },
  'somebody is sent credits': {
    // Each desk sends a key of its own, so the key cannot show that two requests are the same. Two
    // grants at once must still end in one, as the test of two desks below shows with "just_done".
    decide: (admin) =>
      call(admin, 'admin_grant_nc_to_user', {
        p_user_id: poster,
        p_amount_credits: 5000,
        p_note: 'Fifty were meant',
        p_key: crypto.randomUUID(),
      }),
    // Both desks look up the newest grant, so they may ask to take back the same one. The credits
    // must leave the wallet once, or the balance ends below where it began.
    undo: async (admin) =>
      call(admin, 'admin_take_back_grant', {
        p_tx_id: await one(
          `select id from wallet_transactions where tx_type = 'admin_grant' order by created_at desc limit 1`,
        ),
      }),
    hides: [],
    tells: 0,
  },
  'somebody is fined': {
    decide: (admin) =>
      call(admin, 'admin_apply_mod_penalty', {
        p_user_id: poster,
        p_kind: 'NC',
        p_amount: 7,
        p_reason: 'Why',
        p_key: crypto.randomUUID(),
      }),
    // Looks for the newest penalty of this person, since the fines of earlier cases stay in the
    // table after they are reversed.
    undo: async (admin) =>
      call(admin, 'admin_reverse_mod_penalty', {
        p_penalty_id: await one(
          'select id from task_penalties where user_id = $1 order by created_at desc limit 1',
          poster,
        ),
      }),
    hides: [],
    tells: 0,
  },
  'somebody is banned from posting news': {
    decide: (admin) => call(admin, 'admin_ban_news_author', { p_user_id: poster }),
    undo: (admin) => call(admin, 'admin_lift_news_ban', { p_user_id: poster }),
    hides: [],
    tells: 0,
  },
  'somebody is banned from Jobs': {
    decide: (admin) =>
      call(admin, 'job_v2_apply_config_penalty', {
        p_target_user_id: poster,
        p_config_key: 'repeated_offence',
        p_key: crypto.randomUUID(),
      }),
    undo: (admin) => call(admin, 'job_v2_admin_lift_ban', { p_id: poster, p_reason: 'It was somebody else' }),
    hides: ['jobs'],
    tells: 1,
  },
};

// Runs each decision three times: undone at once, undone after 30 days, and made and undone by two
// admins at the same moment. The first two values only make up the title.
test.each(
  Object.entries(DECISIONS).flatMap(([name, decision]) =>
    [
      ['and at once not', 0, 1],
      ['and a month later not', 30, 1],
      ['by two desks at once, and so it is taken back', 0, 2],
    ].map(([how, days, desks]) => [name, how, decision, days, desks] as [string, string, Decision, number, number]),
  ),
)('%s, %s', async (_, __, { decide, undo, hides, tells, city }, days, desks) => {
  await askForAll();
  signal = await newSignal();
  const admins = [ADMIN, OTHER_ADMIN].slice(0, desks);
  // Taken after the requests and the signal are in place, so that these do not count as something
  // the decision has changed.
  const before = await world();
  // With two desks both calls start together. The notices below are still expected once and not
  // twice, so the second desk must not repeat what the first has done.
  await Promise.all(admins.map(decide));
  const during = await world();
  expect(during.left.filter(([, isLive]) => !isLive).map(([module]) => module)).toEqual(hides);
  expect(during.city).toEqual(city ?? ['live', 'active']);
  expect(await heard()).toEqual({ gone: tells, back: 0 });
  await letPass(days, hides);
  await Promise.all(admins.map(undo));
  // After the month, a hidden item with an end had 10 of its 40 days left. It must read 40 again,
  // along with standing, balances, and the states of the place and the thought.
  expect(await world()).toEqual(before);
  expect(await heard()).toEqual({ gone: tells, back: tells });
  await expectBooksToBalance();
});

/** A day before each step stands still for what is hidden then. */
async function nextDay() {
  // Asks what is hidden at this moment, so it has to run after the step whose day it lets pass.
  // Only those modules have their paid end moved.
  const { left } = await world();
  await letPass(
    1,
    left.filter(([, isLive]) => !isLive).map(([module]) => String(module)),
  );
}
/**
 * Puts each name first in turn and orders the rest behind it. An empty list has one order, the
 * empty one; with none at all the recursion would yield nothing. Four reasons give 24 orders. The
 * names must differ, because the filter drops all that are equal.
 */
const orders = (names: string[]): string[][] =>
  names.length
    ? names.flatMap((name) => orders(names.filter((other) => other !== name)).map((rest) => [name, ...rest]))
    : [[]];
const REASONS = [
  'a job is removed',
  'a rental signal holds somebody',
  'a fraud case holds somebody',
  'somebody is banned',
] as const;

// The order travels as one string, which is also the title, and is split again below. So no reason
// may have a comma and a space in its name.
test.each(orders([...REASONS]).map((order) => [order.join(', ')]))(
  'what hides posts together ends in this order, and each has its days again: %s',
  async (order) => {
    await askForAll();
    signal = await newSignal();
    const before = await world();
    // All four reasons come into force a day apart, always in the same sequence; only the order of
    // their ends varies. If the removal of the job ends last, its paid end is moved 4 days here
    // and 3 below, and must still read 40 days at the close.
    for (const reason of REASONS) {
      await DECISIONS[reason]?.decide(ADMIN);
      await nextDay();
    }
    for (const reason of order.split(', ')) {
      // As long as one reason is left something must still be hidden or short of days, so no undo
      // may bring everything back too early.
      expect((await world()).left).not.toEqual(before.left);
      await DECISIONS[reason]?.undo(ADMIN);
      await nextDay();
    }
    expect(await world()).toEqual(before);
    // How many notices there are may depend on the order, so only their balance is checked:
    // whatever was said to be gone is also said to be back.
    const told = await heard();
    expect(told?.back).toBe(told?.gone);
  },
);

test('whose identity approval is taken back is asked to verify again; given back, hears that too', async () => {
  const setLevel = (p_level: number) => call(ADMIN, 'admin_set_verification_level', { p_user_id: poster, p_level });
  await setLevel(2);
  await rows('delete from notifications');
  // The notices add up from step to step. Going from 1 to 0 brings no second request to verify, as
  // level 2 was already lost. Here heard is the list expected, not the function above.
  for (const [level, heard] of [
    [1, ['verify_again']],
    [0, ['verify_again']],
    [2, ['verify_again', 'level2_approved']],
  ] as const) {
    await setLevel(level);
    const told = await rows('select type from notifications where user_id = $1 order by created_at', poster);
    expect(told.map(({ type }) => type)).toEqual(heard);
  }
});

test('a document whose approval was taken back vouches for nobody once another one is approved', async () => {
  // The second round first sets the level back to 1, which withdraws the approval of the AADHAAR
  // round, and then approves the DL. Only the DL may be marked as verified in the end.
  for (const kind of ['AADHAAR', 'DL']) {
    await call(ADMIN, 'admin_set_verification_level', { p_user_id: poster, p_level: 1 });
    const request = await one(
      `insert into verification_level2_requests (user_id, city_id, doc1_type, doc1_number, doc1_image_url, selfie_image_url, consent)
       values ($1, 'prayagraj', $2, '1234', 'card', 'face', true) returning id`,
      poster,
      kind,
    );
    await call(ADMIN, 'admin_decide_level2_request', { p_request_id: request, p_approve: true });
  }
  const marks = 'aadhaar_verified_at is not null as aadhaar, dl_verified_at is not null as dl';
  expect(await rows(`select ${marks} from profiles where id = $1`, poster)).toEqual([{ aadhaar: false, dl: true }]);
});

test('of two desks that fine or reward one person alike, the later is told so, and can do it a minute later', async () => {
  const wallet = () => balance(POSTER);
  const before = await wallet();
  const grant = (admin: string) =>
    call(admin, 'admin_grant_nc_to_user', {
      p_user_id: poster,
      p_amount_credits: 50,
      p_note: 'Thanks',
      p_key: crypto.randomUUID(),
    });
  const fine = (module: string) => (admin: string) =>
    call(admin, module === 'jobs' ? 'admin_jobs_penalize' : 'admin_marketplace_penalize', {
      [module === 'jobs' ? 'p_card_id' : 'p_listing_id']: itemOf(module),
      p_nc_amount: 5,
      p_key: crypto.randomUUID(),
    });
  // Two desks at once change the balance once, and a later repeat changes it again. From 100, the
  // grant gives 150 and then 200.
  for (const [deed, change] of [
    [grant, 50],
    [fine('market'), -5],
    [fine('jobs'), -5],
  ] as const) {
    const had = await wallet();
    const replies = await Promise.all([ADMIN, OTHER_ADMIN].map(deed));
    expect(replies.filter((reply) => reply === 'just_done')).toHaveLength(1);
    expect(await wallet()).toBe(had + change);
    // Lets a whole day go by, which is ample for the repeat to count as a new deed and not as the
    // same one.
    await letPass(1, []);
    expect(await deed(OTHER_ADMIN)).not.toBe('just_done');
    expect(await wallet()).toBe(had + 2 * change);
  }
  // The steps come to 100 - 10 - 10 = 80 credits, so they cannot have cancelled each other out.
  expect(before).not.toBe(await wallet());
});

test('a ban waits for a removal that is under way, and neither fails', async () => {
  // Needs a connection of its own, because the row lock has to be held by an open transaction
  // while the ban runs on another.
  const removal = new pg.Client({ connectionString: backend().db.url });
  await removal.connect();
  try {
    await removal.query('begin');
    await removal.query('select from market_listings where id = $1 for no key update', [itemOf('market')]);
    // Not awaited yet: the ban cannot finish before the commit below, so waiting here would hang
    // the test.
    const ban = DECISIONS['somebody is banned']?.decide(ADMIN);
    // Goes on only when some session is seen waiting for a lock. Without this the commit could
    // come before the ban has reached the listing, and the two would never meet.
    await expect
      .poll(() =>
        one(
          `select count(*)::int from pg_stat_activity where wait_event_type = 'Lock' and datname = current_database()`,
        ),
      )
      .toBeGreaterThan(0);
    // Changes the standing of the same person while the ban waits. If the ban already held what
    // this needs, each would wait for the other and Postgres would end one of them with a deadlock
    // error.
    await removal.query(`select change_standing($1, 'listing_removed', -15)`, [poster]);
    await removal.query('commit');
    expect(await ban).toEqual({ ok: true });
  } finally {
    // Closing the connection also rolls back a transaction still open, so a failed check does not
    // leave the listing locked.
    await removal.end();
  }
});
