import { expect, test } from 'vitest';
import { ADMIN, desk } from '../moderation/support';

const { as, call, rows, one, number, idOf, addPlace } = desk();
const POSTER = 'nitin_khare';
const CORRECTOR = 'asha_tripathi';
const auditLog = async () => JSON.stringify(await rows('select * from audit_log'));

test('the number, the hours and the pin that a correction has replaced stand in the console, until their owner’s account goes', async () => {
  const place = await addPlace(POSTER);
  await rows(
    `update places set contact_phones = '{9876511111}', geo_lat = 25.43, geo_lng = 81.84, operating_hours = '{"is24_7": true}'
     where id = $1`,
    place,
  );
  await rows(
    `insert into discover_corrections (place_id, city_id, corrector_id, correction_type, updated_fields, corrected_phones, correction_note)
     values ($1, 'prayagraj', $2, 'wrong_info', $3, '{9876511111}', 'They have moved')`,
    place,
    await idOf('neha_agarwal'),
    {
      contact_phones: ['9876522222'],
      has_moved: true,
      address: 'New Road',
      operating_hours: { monday: { open: '9' }, is24_7: false },
    },
  );
  const p_correction_id = await one('select id from discover_corrections where place_id = $1', place);
  expect(
    await call(ADMIN, 'admin_discover_resolve_correction', { p_correction_id, p_resolution: 'approve' }),
  ).toMatchObject({ ok: true });

  const [listed] = await call(ADMIN, 'admin_discover_search', { p_listing_id: place });
  for (const former of ['9876511111', '25.43', 'is24_7']) expect(listed.former_details).toContain(former);
  expect(listed.former_details).not.toContain('9876522222');
  const record = await call(ADMIN, 'admin_queue_record', { p_kind: 'discover', p_id: place });
  expect(record.item.words['Before corrections']).toBe(listed.former_details);
  for (const kept of [await auditLog(), JSON.stringify(await rows('select * from discover_corrections'))])
    expect(kept).not.toContain('9876511111');

  await rows('delete from auth.users where id = $1', await idOf(POSTER));
  expect(await number('select count(*) from former_details')).toBe(0);
});

test('staff read that an organiser takes the email of their event off, and it goes', async () => {
  const [event] = await rows(
    `update city_events set contact_email = 'old@show.test', contact_phones = '{9876511111}' where id = (
       select event.id from city_events as event join profiles on profiles.id = pioneer_id
       where status = 'live' and last_occurrence_end > now() and not is_banned order by 1 limit 1
     ) returning id, (select handle from profiles where id = pioneer_id)`,
  );
  const { enrichment_id } = await call(event?.handle, 'event_enrich', {
    p_event_id: event?.id,
    p_updated_info: { contacts: { contact_email: '', contact_phones: [] } },
  });
  const read = (await as(ADMIN)).from('event_enrichments').select('updated_info').eq('id', enrichment_id).single();
  expect((await read).data).toEqual({ updated_info: { contacts: { contact_email: null, contact_phones: [] } } });
  const record = await call(ADMIN, 'admin_queue_record', { p_kind: 'event_corrections', p_id: enrichment_id });
  expect(record.words['Suggested details']).toBe('Contact Email: (taken off)\nContact Phones: (taken off)');
  await call(ADMIN, 'admin_event_resolve_enrichment', { p_enrichment_id: enrichment_id, p_action: 'approve' });
  expect(await rows('select contact_email, contact_phones from city_events where id = $1', event?.id)).toEqual([
    { contact_email: null, contact_phones: [] },
  ]);
});

test('an account that was opened to the wrong person has its former address with the request, which goes with it', async () => {
  await rows(`update profiles set phone_e164 = '+915550001234' where handle = 'vikram_singh'`);
  const { request_id } = await call(ADMIN, 'auth_recovery_request_create', { p_claimed_handle: 'vikram_singh' });
  expect(
    await call(ADMIN, 'auth_recovery_request_decide', {
      p_request_id: request_id,
      p_decision: 'approved',
      p_new_email: 'thief@nuvato.test',
      p_new_phone: '+915550009876',
    }),
  ).toEqual({ ok: true });
  const kept = () =>
    rows('select claimed_email, claimed_phone from account_recovery_requests where id = $1', request_id);
  expect(await kept()).toEqual([{ claimed_email: 'vikram_singh@nuvato.test', claimed_phone: '+915550001234' }]);
  await rows('delete from auth.users where id = $1', await idOf('vikram_singh'));
  expect(await kept()).toEqual([]);
});

test.each([
  ['fake', -15, -10],
  ['duplicate', 0, 0],
  ['closed', 0, 50],
])(
  'a place removed as %s changes its poster’s reputation by %i and leaves %i points',
  async (reason, change, points) => {
    const handle = 'usha_rani';
    const poster = await idOf(handle);
    const place = await addPlace(handle);
    await rows(
      `insert into contribution_points (user_id, module, item_id, city_id, action_type, points)
     values ($1, 'discover', $2, 'prayagraj', 'discover_pioneer_approved', 50)`,
      poster,
      place,
    );
    const p_report_id = await one(
      `insert into item_reports (module, item_id, reporter_id, person_id, city_id, reason)
     values ('discover', $1, $2, $3, 'prayagraj', $4) returning id`,
      place,
      await idOf(CORRECTOR),
      poster,
      reason,
    );
    const reputation = () => number('select reputation from profiles where id = $1', poster);
    const before = await reputation();
    expect(await call(ADMIN, 'admin_discover_resolve_report', { p_report_id, p_resolution: 'remove' })).toMatchObject({
      ok: true,
    });
    expect(await reputation()).toBe(before + change);
    const held = () =>
      number('select sum(points) from contribution_points where item_id = $1 and user_id = $2', place, poster);
    expect(await held()).toBe(points);
    await call(ADMIN, 'admin_moderate_discover', { p_place_id: place, p_action: 'relist' });
    expect([await reputation(), await held()]).toEqual([before, 50]);
  },
);
