/*
 * Exercises the admin review functions against a test backend and its database. The `supabase`
 * client is signed in as an admin, `resident` is a second client with an ordinary account, and
 * `rows` goes straight to SQL to prepare a state or look at the outcome. All tests share this one
 * backend, so what one leaves behind is there for the next. The notes test, for example, needs a
 * ticket in progress, which is how the subscription test leaves its own.
 */
import { afterAll, expect, test, vi } from 'vitest';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../../backend/local/testing';

/**
 * Static imports would be evaluated before this `await`. The dynamic ones below load their modules
 * once the backend has been started.
 */
const backend = await appBackend();
const { supabase } = await import('@/lib/supabase');
const { adminModQueue } = await import('@/lib/api/admin/modQueue');
const { adminFetchDispute, adminFetchDisputes } = await import('@/lib/api/admin/disputes');
const { listOpenDisputes } = await import('@/lib/api/moderation/deskReads');
const { fetchTickets, onTicketChange, updateTicket } = await import('@/lib/api/admin/supportTickets');
const { depositReturn } = await import('./disputes/disputeWords');
const { confirmBulk, runDecisions } = await import('./queue/decisions');
const { replyLink } = await import('./support/tickets');
// The admin functions are called without naming a user, so they act for whoever is signed in on
// this shared client.
await supabase.auth.signInWithPassword({ email: 'admin@nuvato.test', password: PASSWORD });
const resident = await backend.as('resident@nuvato.test');
afterAll(() => backend.close());

/**
 * Values are bound to `$1`, `$2` and so on in the order given. Callers destructure the first row
 * with `= {}`, so an empty result gives undefined fields instead of a thrown error.
 */
const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
/**
 * Files a ticket as the resident; `more` overrides the defaults. The cast names only
 * `ticket_code`, but a refusal arrives as data too, in the form `{ ok: false, error }`, and the
 * flooding test compares against that.
 */
const send = async (more = {}) =>
  (
    await resident.rpc('support_ticket_create', {
      p_name: 'Asha',
      p_email: 'asha@example.org',
      p_subject: 'Help',
      p_message: 'Please',
      ...more,
    })
  ).data as { ticket_code: string };

// Each pair needs the queue of agra to hold nothing but its own three stalls. The last
// expectation, a total of 0, is also what lets the next pair start.
test.each([
  ['approve', 'approve'],
  ['approve', 'reject'],
  ['reject', 'reject'],
] as const)('after one admin has said %s, another who says %s is told, and the rest goes on', async (first, second) => {
  // One day divided by n makes the stalls 24, 12 and 8 hours old, so their times differ and 'Stall
  // 1' is the oldest.
  await rows(`
    insert into places (city_id, category_id, place_name, address, poster_type, status, created_at)
    select 'agra', 'restaurant', 'Stall ' || n, 'Sadar Bazaar', 'general', 'pending', now() - interval '1 day' / n
    from generate_series(1, 3) as n`);
  // Read once and used for both admins. After the first decision it is out of date, which is the
  // position the second admin is meant to be in.
  const waiting = (await adminModQueue('agra', 200)).rows;
  expect(await runDecisions(confirmBulk(waiting.slice(0, 1), first), 'First')).toBe('');
  // Three items go in and one is already decided, hence 2 done and 1 failed. The failure comes
  // first in the batch and must not stop the other two.
  expect(await runDecisions(confirmBulk(waiting, second), 'Second')).toBe(
    '2 done, 1 failed. First failure — Stall 1: This has been decided already. Nothing was changed.',
  );
  expect((await adminModQueue('agra', 1)).total).toBe(0);
});

test('rejecting all by one person says how many of it are live', async () => {
  const [{ id } = {}] = await rows(`select id from auth.users where email = 'resident@nuvato.test'`);
  // One place for each status. All but the pending one are flagged, and only the removed one is
  // marked as removed automatically, so the four wait for different reasons.
  await rows(
    `insert into places (city_id, category_id, place_name, address, poster_type, pioneer_id, status, is_flagged, is_auto_removed)
     select 'agra', 'restaurant', 'Dhaba ' || status, 'Sadar Bazaar', 'general', $1, status, status <> 'pending', status = 'removed'
     from unnest(array['pending', 'removed', 'unlisted', 'live']) as status`,
    id,
  );
  // Reads the queue anew at each call, so the words follow the present rows. Only `confirmBulk` is
  // called, so nothing gets decided here.
  const saysOf = async (action: 'approve' | 'reject') =>
    confirmBulk((await adminModQueue('agra', 200, { posterId: id })).rows, action).words.consequences[0];
  expect(await saysOf('reject')).toBe('1 of 4 is live, and was only reported or flagged.');
  expect(await saysOf('approve')).toMatch(/^4 items/);
  // A second live place raises the count from 1 to 2, and the sentence has to change from 'is' and
  // 'was' to 'are' and 'were'.
  await rows(`update places set status = 'live' where place_name = 'Dhaba unlisted'`);
  expect(await saysOf('reject')).toBe('2 of 4 are live, and were only reported or flagged.');
});

test('approving a flagged event clears the flag, once', async () => {
  const [{ id } = {}] = await rows(`
    update city_events set is_flagged = true where id = (select id from city_events where status = 'live' order by id limit 1)
    returning id`);
  // Filtering by id leaves only the event flagged above, so the approval covers a single item even
  // if others are waiting.
  const approval = confirmBulk(
    (await adminModQueue(null, 500)).rows.filter((item) => item.id === id),
    'approve',
  );
  expect(await runDecisions(approval, 'Fine')).toBe('');
  // The same approval, run again, must be refused because the first run has settled the event.
  expect(await runDecisions(approval, 'Fine')).toContain('decided already');
});

test('an event that one admin has decided is not removed by another from an old list', async () => {
  const flagged = await rows(`
    update city_events set is_flagged = true where id in (select id from city_events where status = 'live' order by id limit 2)
    returning id`);
  // Both events are read while undecided. The first is then approved, so the rejection of both
  // works from a list that is out of date for one of them.
  const waiting = (await adminModQueue(null, 500)).rows.filter((item) => flagged.some(({ id }) => id === item.id));
  expect(await runDecisions(confirmBulk(waiting.slice(0, 1), 'approve'), 'Fine')).toBe('');
  expect(await runDecisions(confirmBulk(waiting, 'reject'), 'Spam')).toMatch(/^1 done, 1 failed.*decided already/);
  // Relies on the order of `waiting`: the first was approved and must still be live, the second
  // was removed.
  const [kept, removed] = waiting.map(({ id }) => id);
  expect(await rows('select status from city_events where id = $1', kept)).toEqual([{ status: 'live' }]);
  // Goes to the database function directly, past `runDecisions`, which shows that the backend
  // itself refuses a second removal.
  const again = await supabase.rpc('admin_event_moderate', { p_event_id: String(removed), p_action: 'remove' });
  expect(again.error?.message).toContain('decided already');
});

test("a new ticket reaches the admin's subscription and queue, and not a resident", async () => {
  const overheard = vi.fn();
  // Waits until the resident's channel has joined. Otherwise its silence at the end could simply
  // mean that it was not listening yet.
  await new Promise<void>((joined) =>
    resident
      .channel('tickets')
      .on('postgres_changes', { event: '*', schema: 'public', table: 'support_tickets' }, overheard)
      .subscribe((status) => status === 'SUBSCRIBED' && joined()),
  );
  const heard = vi.fn();
  const stop = onTicketChange(heard);
  // The first call comes before this test sends its ticket. Waiting for it separates it from the
  // second call, which the new ticket has to cause.
  await vi.waitFor(() => expect(heard).toHaveBeenCalledTimes(1), 20_000);
  // One attachment and the video carry schemes other than https. The stored ticket must keep only
  // the https attachment and have null for the video.
  const { ticket_code } = await send({
    p_attachment_urls: ['javascript:1', 'https://a.example/1.jpg'],
    p_video_url: 'intent://x',
  });
  await vi.waitFor(() => expect(heard).toHaveBeenCalledTimes(2), 20_000);
  stop();

  const [ticket] = await fetchTickets({ search: ticket_code });
  const [sender] = await rows(`select id from auth.users where email = 'resident@nuvato.test'`);
  expect(ticket).toMatchObject({ user_id: sender?.id, attachment_urls: ['https://a.example/1.jpg'], video_url: null });
  // Matches the same ticket at a given stage, so it can be looked for before and after its status
  // changes.
  const inQueue = (stage: string) => expect.objectContaining({ kind: 'support', id: ticket?.id, stage });
  expect((await adminModQueue(null, 500)).rows).toContainEqual(inQueue('new'));
  // Who has begun to work on it has not answered yet.
  await updateTicket(ticket?.id ?? '', { status: 'in_progress' });
  expect((await adminModQueue(null, 500)).rows).toContainEqual(inQueue('in_progress'));
  // The two ways in answer differently: a plain select gives an empty list without an error, while
  // the staff functions refuse with 'PT403'.
  expect((await resident.from('support_tickets').select()).data).toEqual([]);
  expect((await resident.rpc('list_support_tickets')).error?.code).toBe('PT403');
  expect((await resident.rpc('update_support_ticket', { p_id: ticket?.id ?? '', p_status: 'spam' })).error?.code).toBe(
    'PT403',
  );
  // Stands near the end so that it covers the status change as well as the new ticket.
  expect(overheard).not.toHaveBeenCalled();
  await resident.removeAllChannels();
});

test('the sender is told when a ticket moves on, and not of notes', async () => {
  const [ticket] = await fetchTickets({ search: (await send()).ticket_code });
  const id = ticket?.id ?? '';
  // Three updates: a note, a move to 'resolved', and 'resolved' again with another note. Only the
  // second changes the status, so exactly one notification is expected.
  await updateTicket(id, { adminNotes: 'Ask the map team' });
  await updateTicket(id, { status: 'resolved' });
  await updateTicket(id, { status: 'resolved', adminNotes: 'Done' });
  // The body begins with the ticket code, so the pattern leaves out notifications about other
  // tickets.
  const told = await resident.from('notifications').select('type, body').like('body', `${ticket?.ticket_code}%`);
  expect(told.data).toEqual([{ type: 'support_resolved', body: `${ticket?.ticket_code} · Help` }]);
});

test('notes stay when the status changes, and can be emptied', async () => {
  // Keeps the notes as they are now, null included, to compare them after an update that does not
  // mention them.
  const [{ id = '', ticket_code = '', admin_notes = null } = {}] = await fetchTickets({ status: 'in_progress' });
  await updateTicket(id, { status: 'resolved' });
  expect(await fetchTickets({ search: ticket_code })).toMatchObject([{ status: 'resolved', admin_notes }]);
  // An empty string clears the notes, and they read back as null. Leaving `adminNotes` out, as in
  // the update before, keeps them.
  await updateTicket(id, { adminNotes: '' });
  expect(await fetchTickets({ search: ticket_code })).toMatchObject([{ status: 'resolved', admin_notes: null }]);
});

test('a sender can neither add recipients to the reply nor flood the inbox', async () => {
  // Put into a mailto link unencoded, the '&cc=' in this subject would start a new field.
  const letter = { name: 'A', subject: 'x&cc=y', message: 'm', ticket_code: 'NV-1' };
  expect(replyLink({ ...letter, email: 'a@b.in?bcc=c@d.in' })).toBeNull();
  // The percent sign is encoded too, so 'a%2C' becomes 'a%252C'. A mail program decodes that to
  // '%2C' and not to a comma, which would separate two recipients.
  expect(replyLink({ ...letter, email: 'a%2C@b.in' })).toContain(
    'mailto:a%252C@b.in?subject=Re%3A%20x%26cc%3Dy%20%5BNV-1%5D&body=',
  );
  expect(await send({ p_email: 'a@b.in?bcc=c@d.in' })).toEqual({ ok: false, error: 'ticket_invalid' });
  // Enough to pass the limit even if the hour turns meanwhile.
  const replies = await Promise.all(Array.from({ length: 21 }, () => send()));
  // Asks for at least one refusal and leaves open how many of the 21 are refused.
  expect(replies).toContainEqual({ ok: false, error: 'too_many_requests' });
});

test('a recovery request expires after 30 days', async () => {
  // The two requests lie on either side of the limit. Neither names a status, so both start with
  // the default of the column.
  await rows(`
    insert into account_recovery_requests (claimed_handle, created_at)
    values ('day_29', now() - interval '29 days'), ('day_31', now() - interval '31 days')`);
  // Expiry is the work of a job, so the status changes only once that job has run.
  await backend.runJob('expire_recovery_requests');
  expect(
    await rows(`select status from account_recovery_requests where claimed_handle like 'day%' order by claimed_handle`),
  ).toEqual([{ status: 'pending' }, { status: 'expired' }]);
});

test('a dispute under review is listed as open, with its item and its two sides', async () => {
  // Moves all open rental disputes to 'under_review' and follows the first one returned.
  const [{ id } = {}] = await rows(
    `update rental_disputes set status = 'under_review' where status = 'open' returning id`,
  );
  expect((await adminFetchDisputes({ statusFilter: 'open' })).find((dispute) => dispute.id === id)).toMatchObject({
    rental_request: { rental_item: { title: expect.any(String) } },
    filer_profile: { full_name: expect.any(String) },
    accused_profile: { full_name: expect.any(String) },
  });
});

test('staff see of a deposit whether anybody says that it was given, and that it came back', async () => {
  const [{ request_id, id } = {}] = await rows('select id, request_id from rental_disputes order by id limit 1');
  // The steps build on each other, since a column that a step does not name keeps its value. In
  // the fourth, `renter_completed` is true but `ended_by` is 'clock', and that does not count as
  // the renter's word. Clearing `ended_by` alone then turns the answer into 'Confirmed by the
  // renter'.
  for (const [change, says] of [
    [
      'deposit_promised_at = null, deposit_received_at = null, deposit_returned_at = null',
      'Nobody says that it was given',
    ],
    ['deposit_promised_at = now()', 'Nobody says so'],
    ['deposit_returned_at = now(), renter_completed = false', 'Only the owner says so'],
    [
      `status = 'completed', picked_up_at = now(), ended_by = 'clock', renter_completed = true`,
      'Only the owner says so',
    ],
    ['ended_by = null', 'Confirmed by the renter'],
  ]) {
    // `change` names columns, which a bound value cannot do, so it is put into the statement as
    // text from the literals above. The id is bound.
    await rows(`update rental_requests set ${change} where id = $1`, request_id);
    const request = (await adminFetchDispute(id))?.rental_request;
    expect(request && depositReturn(request)).toBe(says);
  }
});

test('disputes of rentals and of the marketplace stand in one list, page after page', async () => {
  // A Postgres count is a bigint, which some drivers return as a string. The casts make sure that
  // the sum below adds numbers.
  const [all = {}] = await rows(
    'select (select count(*)::int from rental_disputes) as rentals, (select count(*)::int from marketplace_disputes) as market',
  );
  const listed = await adminFetchDisputes({ limit: 1000 });
  expect(listed).toHaveLength(all.rentals + all.market);
  const isOpen = listed.map(({ resolved_at }) => !resolved_at);
  // Sorting puts false before true, so the reversed copy has the open disputes first. An order of
  // [true, false, true] would fail against [true, true, false].
  expect(isOpen).toEqual([...isOpen].sort().reverse());
  expect(listed.filter(({ module }) => module === 'market')).toHaveLength(all.market);
  expect(listed.find(({ module }) => module === 'market')).toMatchObject({
    offer: { listing: { title: expect.any(String) } },
    filer_profile: { full_name: expect.any(String) },
  });
  // An offset equal to the length of the list has to give an empty page.
  expect(await adminFetchDisputes({ offset: listed.length })).toEqual([]);
});

test("staff see the photos of a dispute's both sides and of its handover", async () => {
  const photos = {
    evidence_urls: ['https://a.example/filed.jpg'],
    response_evidence_urls: ['https://a.example/reply.jpg'],
  };
  // The inner join drops rentals without handover photos, so the chosen dispute is unresolved and
  // has at least one. The values are bound in the order of the keys in `photos`.
  const [{ id } = {}] = await rows(
    `update rental_disputes set evidence_urls = $1, response_evidence_urls = $2
    where id = (
      select dispute.id from rental_disputes as dispute join rental_handover_photos using (request_id)
      where resolved_at is null limit 1
    ) returning id`,
    ...Object.values(photos),
  );
  const seen = { ...photos, handover_photos: [{ photo_url: expect.any(String), handover_stage: 'pickup' }] };
  // Two separate readers, the admin list and the moderation desk, must both deliver the same
  // photos.
  for (const list of [await adminFetchDisputes(), (await listOpenDisputes({ limit: 50 })).rows])
    expect(list.find((dispute) => dispute.id === id)).toMatchObject(seen);
});
