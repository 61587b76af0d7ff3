/*
 * Follows places, events and job posts through their lifetime: posting, approval, takeover by the
 * owner, correction, report, unlisting, expiry and return. Steps go through the procedures as
 * named seed accounts, while direct SQL moves dates and reads what the procedures leave behind.
 * The tests share one database, so each listing gets its own title where a duplicate would get in
 * the way. The table of modules lets the same takeover story run for places and for events, and a
 * later helper gathers four views of one listing into a single tuple.
 */
import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
  // The rows helper is declared further down, which works because this hook runs only after the
  // whole module has been evaluated. The acknowledgements and the equal balances prepare the
  // accounts for the paid calls in the tests.
  await rows(`insert into reward_program_acks (user_id, version) select id, 1 from profiles on conflict do nothing`);
  await rows(`update wallets set balance_paise = 5000 where currency = 'NC' and user_id is not null`);
});
afterAll(() => backend.close());

/**
 * Each further argument is one SQL parameter, so a list for any ($2) is passed as a single array
 * argument.
 */
const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
/** A procedure's reply, or the message that it raised. */
async function call(who: string, name: string, args: object) {
  // This runs before each procedure and on all posts, so ages add up: a post made three calls ago
  // looks three days older, while the order among posts stays the same.
  await rows(`update item_posts set created_at = created_at - interval '1 day'`); // neither a pause nor a day's limit
  const person: SupabaseClient = await backend.as(`${who}@nuvato.test`);
  // A raised error comes back as a plain string instead of being thrown. Reading an id from such a
  // reply gives undefined, so tests check the reply itself where a failure must not go unnoticed.
  const { data, error } = await person.rpc(name, args);
  return error ? error.message : data;
}
/**
 * Gives the titles, oldest first, of one person's notifications whose link ends in the given
 * listing id.
 */
const told = async (handle: string, id: string) =>
  (
    await rows(
      `select title from notifications join profiles on profiles.id = user_id
      where handle = $1 and deep_link like '%' || $2 order by notifications.created_at`,
      handle,
      id,
    )
  ).map(({ title }) => title);

const RESIDENT = 'vikram_singh';
const OWNER = 'farheen_k';
const BUYER = 'rahul_mishra';

const photo = (bucket: string) => `http://localhost:1/storage/v1/object/public/${bucket}/someone/a.jpg`;
const PLACE = {
  p_city_id: 'prayagraj',
  p_category_id: 'clinic',
  p_place_name: 'Sangam Clinic',
  p_neighborhood_id: 'katra',
  p_address: '4 Mission Road',
  p_photos: [photo('discover-photos')],
};
/**
 * The start is 360,000,000 ms, or 100 hours, after the module loads, so the event is still ahead
 * throughout the run.
 */
const EVENT = {
  p_city_id: 'prayagraj',
  p_category_id: 'music',
  p_title: 'Sangam Concert',
  p_neighborhood_id: 'jhunsi',
  p_photos: [photo('event-photos')],
  p_occurrences: [{ starts_at: new Date(Date.now() + 360_000_000).toISOString() }],
};
/**
 * Each entry maps the shared steps to its own procedures, argument names and reply key. The
 * argument more is spread last, so a test can override a default such as the title.
 */
const MODULES = [
  {
    module: 'discover',
    name: 'p_place_name',
    id: 'place_id',
    post: (who: string, more = {}) => call(who, 'discover_create_general', { ...PLACE, ...more }),
    postOwn: (who: string, more = {}) =>
      call(who, 'discover_create_owner', { ...PLACE, p_contact_phones: ['9876543210'], ...more }),
    unlock: (id: string) => call(BUYER, 'unlock_discover_place', { p_place_id: id }),
    decide: (id: string, approve: boolean) =>
      call('admin', 'admin_moderate_discover', { p_place_id: id, p_action: approve ? 'approve' : 'reject' }),
    vote: (id: string) => call(BUYER, 'discover_cast_vote', { p_place_id: id, p_vote: 'approve' }),
    contact: `select contact_phones from discover_places where id = $1`,
    stand: `select status from places where id = $1`,
    // Places have no replies or comments to carry over, so both hooks do nothing here and the
    // shared test can call them regardless.
    after: async () => {},
    goesOver: async () => {},
  },
  {
    module: 'events',
    name: 'p_title',
    id: 'event_id',
    post: (who: string, more = {}) => call(who, 'event_create_scout', { ...EVENT, p_address: '4 Lake Road', ...more }),
    postOwn: (who: string, more = {}) =>
      call(who, 'event_create_owner', { ...EVENT, p_contact_phones: ['9876543210'], ...more }),
    unlock: (id: string) => call(BUYER, 'event_unlock_contact', { p_event_id: id }),
    decide: (id: string, approve: boolean) =>
      call('admin', 'admin_event_moderate', { p_event_id: id, p_action: approve ? 'approve' : 'remove' }),
    vote: (id: string) => call(BUYER, 'event_cast_review', { p_event_id: id, p_vote: 'approve' }),
    contact: `select contact_phones from events where id = $1`,
    stand: `select status from city_events where id = $1`,
    // Leaves an RSVP and a comment on the resident's event, which goesOver later expects to find
    // counted on the owner's event.
    after: async (id: string) => {
      await call(BUYER, 'event_rsvp', { p_event_id: id, p_status: 'going' });
      await call(BUYER, 'event_add_comment', { p_event_id: id, p_body: 'Which gate?' });
    },
    goesOver: async (id: string) => {
      const [counts] = await rows('select rsvp_count, comment_count, thread_count from city_events where id = $1', id);
      expect(counts).toEqual({ rsvp_count: 1, comment_count: 1, thread_count: 1 });
    },
  },
];

test.each(MODULES)(
  'the owner lists what a resident has posted, and takes over who waits for it: $module',
  async (kind) => {
    const status = async (id: string) => (await rows(kind.stand, id))[0]?.status;
    const old = (await kind.post(RESIDENT))[kind.id];
    await kind.decide(old, true);
    // The buyer pays while the resident's listing is the only one; the rest of the test checks
    // that this purchase survives the change of listing.
    expect(await kind.unlock(old)).toMatchObject({ ok: true });
    await call(BUYER, 'item_toggle_save', { p_module: kind.module, p_item_id: old, p_saved: true });
    await kind.after(old);
    const standing = async () =>
      rows(
        `select reputation, (select sum(points) from contribution_points where user_id = profiles.id) as points
      from profiles where handle = $1`,
        RESIDENT,
      );
    // Taken after the approval, so that points earned by it are already included and only the
    // takeover could change the figures.
    const before = await standing();

    // Another resident is shown the listing that there is.
    expect(await kind.post(BUYER)).toMatchObject({ ok: false, duplicate: true, [kind.id]: old });
    // Unlike the other resident, the owner is not turned away as a duplicate: a second listing is
    // created, and it waits for staff.
    const reply = await kind.postOwn(OWNER);
    expect(reply).toMatchObject({ ok: true, status: 'pending' });
    const own = reply[kind.id];
    // The city has no vote on the owner's version, as the listing that it is to replace has been
    // decided already.
    expect(await kind.vote(own)).toMatchObject({ ok: false, error: 'review_over' });
    const [waiting] = await rows(`select subtitle from waiting_items where id = $1`, own);
    expect(waiting?.subtitle).toContain('in place of another');
    // While the owner's version waits, the resident's stays live, and a second attempt by the
    // owner leads back to the waiting one instead of adding a third.
    expect([await status(old), await kind.postOwn(OWNER)]).toMatchObject(['live', { duplicate: true, [kind.id]: own }]);

    // Approval swaps the two: the old listing is removed in the same step that makes the new one
    // live.
    await kind.decide(own, true);
    expect([await status(old), await status(own)]).toEqual(['removed', 'live']);
    // The removal that comes with a takeover must not cost the first poster reputation or points.
    expect(await standing()).toEqual(before);
    expect((await told(RESIDENT, own)).join()).toContain('is now kept by its owner');
    expect(await told(BUYER, old)).toEqual([]);
    const id = (await rows('select id from profiles where handle = $1', BUYER))[0]?.id;
    // Queries as the buyer, whose unlock was bought under the old id, and expects the phone number
    // under the new one.
    const seen = await backend.db.once({ role: 'authenticated', sub: id }, kind.contact, [own]);
    expect(seen.rows).toEqual([{ contact_phones: ['9876543210'] }]);
    // Asking for both ids shows that the save was moved and not copied: one row, with the new id.
    expect(
      await rows('select item_id from item_saves where user_id = $1 and item_id = any ($2)', id, [old, own]),
    ).toEqual([{ item_id: own }]);
    await kind.goesOver(own);
    // The rule now holds the other way round: the resident who posted first is referred to the
    // owner's listing.
    expect(await kind.postOwn(RESIDENT)).toMatchObject({ duplicate: true, [kind.id]: own });
  },
);

test.each(MODULES)(
  'who posted it first earns by it, though its owner lists it while the city still votes: $module',
  async (kind) => {
    const named = { [kind.name]: 'New in Town' };
    // The first listing is never decided by staff here; only the owner's is. A resident who found
    // it still gets 50 points, while an owner who posted both earns none for the first.
    for (const [finder, earned] of [
      [RESIDENT, [{ points: 50 }]],
      [OWNER, []],
    ] as const) {
      const old = (await kind.post(finder, named))[kind.id];
      const own = (await kind.postOwn(OWNER, named))[kind.id];
      await kind.decide(own, true);
      expect(await rows('select points from contribution_points where item_id = $1', old)).toEqual(earned);
      // The second round needs another title, 'New in Town 2', or its first post would meet the
      // live listing left by round one.
      named[kind.name] += ' 2';
    }
  },
);

test('an accepted correction of a place leaves nothing of the wrong fact in force', async () => {
  // The place is inserted already live, with opening hours and a note that agree with each other,
  // so that a correction of the hours has to clear both.
  const [{ id } = {}] = await rows(
    `insert into places (
      city_id, category_id, neighborhood_id, area, place_name, poster_type, pioneer_id, status, address, street, geo_lat, geo_lng,
      operating_hours, category_data
    )
    select 'prayagraj', 'clinic', 'katra', 'Katra', 'Mended Clinic', 'general', id, 'live', '1 University Road', 'University Road',
      25.4, 81.8, '{"is24_7": true}', '{"hours_note": "Always open"}'
    from profiles where handle = $1 returning id`,
    RESIDENT,
  );
  const correct = async (p_updated_fields: object) => {
    const sent = {
      p_place_id: id,
      p_correction_type: 'error_fix',
      p_updated_fields,
      p_correction_note: 'I was there today',
    };
    expect(await call(BUYER, 'discover_submit_correction', sent)).toEqual({ ok: true });
    // Earlier corrections have been resolved by this point, so the pending one is the one just
    // sent.
    const [waiting] = await rows(`select id from discover_corrections where place_id = $1 and status = 'pending'`, id);
    const decision = { p_correction_id: waiting?.id, p_resolution: 'approve' };
    expect(await call('admin', 'admin_discover_resolve_correction', decision)).toMatchObject({ ok: true });
    return (
      await rows(
        'select operating_hours, category_data, address, street, neighborhood_id, geo_lat from places where id = $1',
        id,
      )
    )[0];
  };
  const monday = { closed: true };
  // Only the valid day is kept: the unknown key status and the malformed tuesday are dropped. The
  // old is24_7 flag and the hours note go too, since they would contradict a closed Monday.
  expect(await correct({ operating_hours: { monday, status: 'removed', tuesday: 'never' } })).toMatchObject({
    operating_hours: { monday },
    category_data: {},
  });
  // Without has_moved the new address counts as a better wording of the same spot, so the map
  // point and neighbourhood stay.
  expect(await correct({ address: '2 University Road' })).toMatchObject({ geo_lat: 25.4, neighborhood_id: 'katra' });
  // After a move the old street and map point would mislead, so they become null. The
  // neighbourhood naini was not sent as a field; it follows from the new address text.
  expect(await correct({ address: '3 Main Road, Naini', has_moved: true })).toMatchObject({
    address: '3 Main Road, Naini',
    street: null,
    geo_lat: null,
    neighborhood_id: 'naini',
  });
});

test('organisers correct their own event, reviewed and without points; only who has paid sees the contacts', async () => {
  const sent = { ...EVENT, p_title: 'Moving Concert', p_address: 'Old Lane', p_latitude: 25.4, p_longitude: 81.8 };
  const { event_id: id } = await call(OWNER, 'event_create_owner', { ...sent, p_contact_phones: ['9876543210'] });
  await call('admin', 'admin_event_moderate', { p_event_id: id, p_action: 'approve' });
  // The last two keys are no contact details. They must be dropped, or a correction could change
  // the event's status or its poster.
  const contacts = {
    contact_phones: ['9876500000'],
    contact_email: 'new@hall.test',
    status: 'removed',
    pioneer_id: null,
  };
  const p_updated_info = { venue_name: 'New Hall', has_moved: true, contacts };
  // Both people send identical contents, so any difference in what is stored comes from who sent
  // it. The owner goes first, which the queries ordered by created_at depend on.
  for (const who of [OWNER, BUYER])
    expect(await call(who, 'event_enrich', { p_event_id: id, p_updated_info })).toMatchObject({ ok: true });

  // Reads the owner's correction as the given person, finding it by the owner's full name because
  // the buyer's correction belongs to the same event.
  const seen = async (handle: string) => {
    const [person] = await rows('select id from profiles where handle = $1', handle);
    const found = await backend.db.once(
      { role: 'authenticated', sub: person?.id },
      `select updated_info from event_enrichments where event_id = $1 and enricher_name = (
        select full_name from profiles where handle = $2
      )`,
      [id, OWNER],
    );
    return found.rows[0]?.updated_info;
  };
  // The exact match matters: this reader must not receive even an empty contacts key, whereas the
  // next one gets the details.
  expect(await seen('neha_agarwal')).toEqual({ venue_name: 'New Hall', has_moved: true });
  expect(await seen('meera_joshi')).toMatchObject({ contacts: { contact_email: 'new@hall.test' } });
  // Nobody else's correction touches the contacts.
  expect(await rows(`select contacts from event_corrections where event_id = $1 order by created_at`, id)).toEqual([
    { contacts: { contact_phones: ['9876500000'], contact_email: 'new@hall.test' } },
    { contacts: {} },
  ]);

  // The oldest correction is the owner's, the only one of the two that still holds contacts.
  const [own] = await rows(`select id from event_corrections where event_id = $1 order by created_at limit 1`, id);
  const decision = { p_enrichment_id: own?.id, p_action: 'approve' };
  expect(await call('admin', 'admin_event_resolve_enrichment', decision)).toEqual({ ok: true });
  // The event moved without a new address being given, so the old address and latitude are cleared
  // instead of standing beside the new venue. The status stays live although 'removed' was sent
  // among the contacts.
  expect(
    await rows('select status, venue_name, address, latitude, contact_phones from city_events where id = $1', id),
  ).toEqual([
    { status: 'live', venue_name: 'New Hall', address: null, latitude: null, contact_phones: ['9876500000'] },
  ]);
  // The select has no columns; an empty result means that no points entry exists for the owner's
  // own correction.
  expect(
    await rows(`select from contribution_points where item_id = $1 and action_type = 'enricher_approved'`, id),
  ).toEqual([]);
});

// The second value is the expected change in reputation: a place that has closed is nobody's
// fault, while a fake one costs 15.
test.each([
  ['closed', 0],
  ['fake', -15],
])('a place that is taken down as "%s" costs its poster %i', async (p_reason, cost) => {
  const id = (await call(RESIDENT, 'discover_create_general', { ...PLACE, p_place_name: `Reported ${p_reason}` }))
    .place_id;
  await call('admin', 'admin_moderate_discover', { p_place_id: id, p_action: 'approve' });
  await call(BUYER, 'discover_report_place', { p_place_id: id, p_reason });
  // The poster is looked up through the place, so the sum covers only that person's points for
  // this listing.
  const points = () =>
    rows(
      `select sum(points)::int as points from contribution_points
       where item_id = $1 and user_id = (select pioneer_id from places where id = $1)`,
      id,
    );
  // Read before the report is resolved, as it is the figure that must remain when the place had
  // merely closed.
  const earned = await points();
  const [report] = await rows('select id from item_reports where item_id = $1', id);
  const decision = { p_report_id: report?.id, p_resolution: 'remove' };
  expect(await call('admin', 'admin_discover_resolve_report', decision)).toMatchObject({ ok: true });
  // With no negative entry the sum would be null, so coalesce turns it into the 0 that the
  // 'closed' case expects.
  const [lost] = await rows(
    `select coalesce(sum(reputation_change), 0)::int as by from standing_changes where item_id = $1 and reputation_change < 0`,
    id,
  );
  // For 'closed' this compares [0, the points earned before]; for 'fake' it compares [-15, a total
  // of -10], so there the earlier gain no longer stands.
  expect([lost?.by, await points()]).toEqual([cost, cost === 0 ? earned : [{ points: -10 }]]);
});

test('a place that its owner takes off the list stays open to who has paid, until their time ends', async () => {
  const { place_id: id } = await call(OWNER, 'discover_create_owner', {
    ...PLACE,
    p_place_name: 'Moving Shop',
    p_contact_phones: ['9876543210'],
  });
  await call('admin', 'admin_moderate_discover', { p_place_id: id, p_action: 'approve' });
  await call(BUYER, 'unlock_discover_place', { p_place_id: id });
  // Reads through the person's own client, so a place hidden from them gives an empty list and not
  // an error.
  const seenBy = async (who: string) =>
    (await (await backend.as(`${who}@nuvato.test`)).from('discover_places').select('contact_phones').eq('id', id)).data;
  const list = (who: string, p_is_listed: boolean) => call(who, 'discover_set_listed', { p_place_id: id, p_is_listed });

  // The refusal is raised, so the reply is the message text and not an object with ok: false.
  expect(await list(RESIDENT, false)).toContain('not yours');
  // Taking the place off the list a second time succeeds as well, so a repeated request does no
  // harm.
  expect([await list(OWNER, false), await list(OWNER, false)]).toEqual([{ ok: true }, { ok: true }]);
  const numbers = [{ contact_phones: ['9876543210'] }];
  // The same unlisted place is still readable for the buyer, but for the resident, who has not
  // paid, the row itself is missing.
  expect([await seenBy(BUYER), await seenBy(RESIDENT)]).toEqual([numbers, []]);
  expect(await call(RESIDENT, 'unlock_discover_place', { p_place_id: id })).toMatchObject({ error: 'place_not_live' });
  // With its end only 20 hours away the place is put before the renewal job. The count staying at
  // 1 month shows that an unlisted place is not renewed.
  await rows(`update places set subscription_end = now() + interval '20 hours' where id = $1`, id);
  await backend.runJob('renew_due_places');
  expect(await rows('select subscription_months as months from places where id = $1', id)).toEqual([{ months: 1 }]);
  // Ending the unlock is enough to close the place to the buyer, since the paid time was all that
  // kept it readable.
  await rows('update item_unlocks set expires_at = now() where item_id = $1', id);
  expect(await seenBy(BUYER)).toEqual([]);

  expect(await list(OWNER, true)).toEqual({ ok: true });
  // Once listed again, the row is visible to a resident who has not paid, but its phone list is
  // empty.
  expect(await seenBy(RESIDENT)).toEqual([{ contact_phones: [] }]);
  // The owner's switch undoes only the owner's own unlisting; after a removal by staff it is
  // refused.
  await call('admin', 'admin_moderate_discover', { p_place_id: id, p_action: 'remove' });
  expect(await list(OWNER, true)).toMatchObject({ ok: false, error: 'place_not_live' });
});

test('a job post keeps the company that it was posted with, and what is corrected there', async () => {
  // Picks an active post and makes its employer a regular one, then the next query removes any
  // company profile, so that the first save below is what names the company.
  const [{ id, employer_id } = {}] = await rows(
    `update job_cards_v2 set employer_type = 'regular' where id = (
      select id from job_cards_v2 where status = 'active' and expires_at > now() order by id limit 1
    ) returning id, employer_id`,
  );
  await rows('delete from job_company_profiles where user_id = $1', employer_id);
  // There is one profile for each user, so saving under another name overwrites the row instead of
  // adding a second company.
  const save = (name: string, address: string) =>
    backend.db.once(
      { role: 'authenticated', sub: employer_id },
      `insert into job_company_profiles (user_id, company_name, company_address, year_established) values ($1, $2, $3, 2001)
      on conflict (user_id) do update set company_name = excluded.company_name, company_address = excluded.company_address`,
      [employer_id, name, address],
    );
  // Reads the company as the job card shows it, not from the profile table, because the two are
  // meant to differ once the employer changes company.
  const shown = async () => {
    const sql = `select job_v3_card_detail($1) -> 'company' as company`;
    const [row] = (await backend.db.once({ role: 'authenticated', sub: employer_id }, sql, [id])).rows;
    return [row?.company.name, row?.company.address];
  };
  await save('Sangam Textiles', '1 Old Road');
  // A name that differs only in capitals and a trailing space still counts as the same company, so
  // the new spelling and address reach the post.
  await save('sangam textiles ', '2 Old Road');
  expect(await shown()).toEqual(['sangam textiles ', '2 Old Road']);
  // A different name means a different company: the profile changes, but the post keeps the one it
  // was made with.
  await save('Ganga Foods', '3 New Road');
  expect(await shown()).toEqual(['sangam textiles ', '2 Old Road']);
  await save('Yamuna Tools', '4 New Road');
  // Going back to the first name links up with the post again, even after two other companies, and
  // the address moves on from '2 Old Road' to '5 Old Road'.
  await save('Sangam Textiles', '5 Old Road');
  expect(await shown()).toEqual(['Sangam Textiles', '5 Old Road']);
});

/** What a stranger's page, the search, an old buyer's page and the console say of a listing. */
async function standing(view: 'discover_places' | 'events', id: string, title: string) {
  const read = async (who: string) => {
    const person: SupabaseClient = await backend.as(`${who}@nuvato.test`);
    return (await person.from(view).select('status, contact_phones').eq('id', id)).data?.[0];
  };
  // Looks for the id anywhere in the serialised reply, so it does not matter in which section of
  // the results the listing appears.
  const found = JSON.stringify(await call(RESIDENT, 'app_search', { p_q: title, p_city_id: 'prayagraj' })).includes(id);
  const search = view === 'events' ? 'admin_event_search' : 'admin_discover_search';
  const [listed] = await call('admin', search, { p_listing_id: id, p_status: 'all' });
  const phones = (await read(BUYER))?.contact_phones;
  // The order is the stranger's status, found by search, the buyer's phone number, the console's
  // status. A hidden row and an empty phone list both become 'gone', so a lost number shows up in
  // the same way for either reason.
  return [(await read(RESIDENT))?.status ?? 'gone', found, phones?.[0] ?? 'gone', listed.status];
}

test('through a place’s year its page, the search, an old buyer and the console agree', async () => {
  const p_place_name = 'Yearlong Dispensary';
  const posted = { ...PLACE, p_place_name, p_contact_phones: ['9876543210'] };
  const { place_id: id } = await call(OWNER, 'discover_create_owner', posted);
  const moderate = (p_action: string) => call('admin', 'admin_moderate_discover', { p_place_id: id, p_action });
  const list = (p_is_listed: boolean) => call(OWNER, 'discover_set_listed', { p_place_id: id, p_is_listed });
  const now = () => standing('discover_places', id, p_place_name);
  await moderate('approve');
  await call(BUYER, 'unlock_discover_place', { p_place_id: id });
  // The starting point for the comparisons below: approved, findable, and unlocked by the buyer
  // with the first number.
  expect(await now()).toEqual(['live', true, '9876543210', 'live']);

  const p_updated_fields = { contact_phones: ['9876500000'] };
  const sent = {
    p_place_id: id,
    p_correction_type: 'detail_add',
    p_updated_fields,
    p_correction_note: 'It has a new number',
  };
  await call(BUYER, 'discover_submit_correction', sent);
  const [fix] = await rows('select id from discover_corrections where place_id = $1', id);
  await call('admin', 'admin_discover_resolve_correction', { p_correction_id: fix?.id, p_resolution: 'approve' });
  // The buyer paid before the correction and gets the new number without unlocking again.
  expect(await now()).toEqual(['live', true, '9876500000', 'live']);

  await list(false);
  // Unlisting hides the place from strangers and the search, but neither the buyer nor the console
  // loses it.
  expect(await now()).toEqual(['gone', false, '9876500000', 'unlisted']);
  // The paid time runs out while the place is off the list, so coming back takes both listing it
  // and renewing the subscription; the four views are compared only after both.
  await rows(`update places set subscription_end = now() - interval '1 day' where id = $1`, id);
  await list(true);
  expect(await call(OWNER, 'discover_renew_subscription', { p_place_id: id })).toMatchObject({ ok: true });
  expect(await now()).toEqual(['live', true, '9876500000', 'live']);

  await moderate('remove');
  // Removal by staff goes further than unlisting: here the buyer loses the number too.
  expect(await now()).toEqual(['gone', false, 'gone', 'removed']);
  await moderate('relist');
  // Relisting gives the buyer the number back with no second payment, so the removal did not
  // destroy the unlock.
  expect(await now()).toEqual(['live', true, '9876500000', 'live']);
});

test('through an event’s days its page, the search, an old buyer and the console agree', async () => {
  const p_title = 'Yearlong Mushaira';
  const posted = { ...EVENT, p_title, p_contact_phones: ['9876543210'] };
  const { event_id: id } = await call(OWNER, 'event_create_owner', posted);
  const moderate = (p_action: string) => call('admin', 'admin_event_moderate', { p_event_id: id, p_action });
  const now = () => standing('events', id, p_title);
  await moderate('approve');
  await call(BUYER, 'event_unlock_contact', { p_event_id: id });
  expect(await now()).toEqual(['live', true, '9876543210', 'live']);

  const p_updated_info = { contacts: { contact_phones: ['9876500000'] } };
  // The reply names the new correction, so its id goes straight to the console's procedure without
  // a query in between.
  const { enrichment_id } = await call(OWNER, 'event_enrich', { p_event_id: id, p_updated_info });
  await call('admin', 'admin_event_resolve_enrichment', { p_enrichment_id: enrichment_id, p_action: 'approve' });
  expect(await now()).toEqual(['live', true, '9876500000', 'live']);

  await moderate('remove');
  expect(await now()).toEqual(['gone', false, '9876500000', 'removed']); // whoever has paid keeps the number
  await moderate('relist');
  expect(await now()).toEqual(['live', true, '9876500000', 'live']);

  // Moves the end of the event three hours into the past before running the archive job, instead
  // of waiting for the date.
  await rows(`update city_events set last_occurrence_end = now() - interval '3 hours' where id = $1`, id);
  await backend.runJob('archive_past_events');
  // A past event leaves the search, yet its page still opens for strangers as 'past', unlike a
  // removed one, which is 'gone'. The buyer keeps the number.
  expect(await now()).toEqual(['past', false, '9876500000', 'past']);
});
