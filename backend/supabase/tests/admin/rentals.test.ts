import { beforeAll, expect, test } from 'vitest';
import { type Person, signedIn } from '../chat/people';
import { refused, rentalsWorld } from '../rentals/support';

const { world, rows, one, must, post, ask, request, requestIn, balance } = rentalsWorld();
let admin: Person;
beforeAll(async () => {
  admin = await signedIn(world.backend, 'admin');
});

test('a surge enters the unlock fee and the rent that is asked, but not what the owner sees', async () => {
  const { renter, owner } = world;
  for (const [p_subcategory, p_price_paise] of [
    ['*', 500],
    ['bike', 800],
  ]) {
    await must(admin, 'admin_set_rental_pricing', {
      p_city_id: '*',
      p_category: 'vehicles',
      p_subcategory,
      p_fee_kind: 'unlock_listing',
      p_pricing_unit: 'oneoff',
      p_price_paise,
    });
  }
  const p_item_id = await post();
  await one(`update rental_items set category = 'vehicles', subcategory = 'bike' where id = $1`, p_item_id);
  await one(
    `insert into rental_surge_overrides (label, category, unlock_multiplier, rent_multiplier) values ('Mela', 'vehicles', 1.5, 2)`,
  );
  const detail = (person: Person) => must(person, 'rentals_item_detail', { p_item_id });
  expect(await detail(renter)).toMatchObject({ unlock_price_nc: 12, effective_price_paise: 100_000 });
  expect(await detail(owner)).toMatchObject({ effective_price_paise: 50_000 });
  const before = await balance(renter);
  const asked = await request((await ask(p_item_id)).request_id);
  expect([asked.unit_price_paise, asked.own_price_paise].map(Number)).toEqual([100_000, 50_000]);
  expect(await balance(renter)).toBe(before - 12);
  await one('update rental_surge_overrides set is_active = false');
  expect(await detail(renter)).toMatchObject({ unlock_price_nc: 8, effective_price_paise: 50_000 });
});

test('the grid shows the price that is charged, also where the fee matrix of all modules sets it', async () => {
  const shown = async () =>
    (await must(admin, 'admin_list_pricing_grid', {})).find(
      (row: Record<string, string>) =>
        row.category_id === 'vehicles' && row.subcategory_id === 'bike' && row.fee_kind === 'unlock_listing',
    ).effective_price_paise;
  const charged = async () =>
    (await one(`select 100 * rental_fee('unlock_listing', 'vehicles', 'bike', null) as fee`)).fee;
  expect(await shown()).toBe(await charged());
  await one(`insert into app_fees (module, side, category_id, fee_nc) values ('rentals', 'unlock', 'vehicles', 3)`);
  expect([await shown(), await charged()]).toEqual([300, 300]);
  await one(`delete from app_fees where module = 'rentals'`);
});

test('the search pages without a double, and a listing that is taken down stays down for its owner', async () => {
  await one(
    `insert into rental_items (owner_id, category, city_id, title, photos, pricing_unit, price_per_day_paise)
     select $1, 'electronics', 'prayagraj', 'Tripod ' || n, '{}', 'day', 100 from generate_series(1, 45) as n`,
    world.owner.id,
  );
  const found = [];
  for (const p_offset of [0, 20, 40])
    found.push(
      ...(await must(admin, 'admin_rentals_search', {
        p_q: 'tripod ',
        p_sort: 'price_low',
        p_owner: world.owner.id.slice(0, 36),
        p_offset,
      })),
    );
  const tripods = found.filter(({ title }) => /^Tripod \d/.test(title));
  expect(new Set(tripods.map(({ id }) => id)).size).toBe(45);
  expect(found).toHaveLength(found[0].total_count);

  const p_item_id = tripods[0].id;
  const isLive = async () =>
    (
      await rows(
        'select from live_items where item_id = $1 union all select from v_rental_items_card where id = $1',
        p_item_id,
      )
    ).length > 0;
  await must(admin, 'admin_rentals_moderate', { p_item_id, p_action: 'unlist' });
  expect(await isLive()).toBe(false);
  expect(await world.owner.call('rentals_set_availability', { p_item_id, p_state: 'available' })).toEqual(
    refused('rental_taken_down'),
  );
  await must(admin, 'admin_rentals_moderate', { p_item_id, p_action: 'relist' });
  expect(await isLive()).toBe(true);

  await one('update rental_items set active_until = current_date - 2 where id = $1', p_item_id);
  expect(await must(admin, 'admin_rentals_search', { p_listing_id: p_item_id, p_status: 'inactive' })).toMatchObject([
    { status: 'expired' },
  ]);
});

test('a refund that is sent twice pays once, and only an altered balance is out of sync', async () => {
  await ask(await post());
  const before = await balance(world.other);
  const refund = {
    p_flow_kind: 'refund',
    p_request_id: null,
    p_item_id: null,
    p_payer_user_id: null,
    p_payee_user_id: world.other.id,
    p_amount_credits: 5,
    p_idempotency_key: 'once',
  };
  expect(await must(admin, 'rentals_post_flow', refund)).toBe(await must(admin, 'rentals_post_flow', refund));
  expect(await admin.call('rentals_post_flow', { ...refund, p_amount_credits: 2.5 })).toEqual(
    refused('invalid_amount'),
  );
  expect(await balance(world.other)).toBe(before + 5);
  expect(await must(admin, 'rentals_reconcile_admin_buckets')).toEqual([]);
  await one(`update wallets set balance_paise = balance_paise + 7 where system_key = 'ADMIN_NC_RENTALS_01'`);
  expect(await must(admin, 'rentals_reconcile_admin_buckets')).toMatchObject([{ delta_credits: 7 }]);
});

test('hiding a reported message takes its words from the chat, but not from the admin', async () => {
  const report = await one(`select * from chat_reports where module = 'rental' and message_id is not null`);
  const decision = { p_report_id: report.id, p_new_status: 'resolved', p_hide_message: true };
  await must(admin, 'rental_chat_report_decide', decision);
  expect(JSON.stringify(await one('select * from rental_messages where id = $1', report.message_id))).not.toContain(
    report.message_text,
  );
  expect(await must(admin, 'admin_chat_report_thread', { p_report_id: report.id })).toContainEqual(
    expect.objectContaining({ is_hidden: true, message_text: report.message_text }),
  );
  expect(await admin.call('rental_chat_report_decide', decision)).toEqual(refused('report_closed'));
});

test('a running booking stops a delete; cancelled, it keeps its tier and the listing can go', async () => {
  await must(admin, 'admin_save_cancellation_policy', {
    p_id: null,
    p_category: 'electronics',
    p_subcategory: '*',
    p_hours_min: 12,
    p_hours_max: null,
    p_refund_pct: 60,
    p_notes: null,
    p_is_active: true,
  });
  const p_item_id = await post();
  const p_request_id = await requestIn('approved', p_item_id);
  expect(await admin.call('rentals_admin_delete_item', { p_item_id })).toEqual(refused('rental_in_use'));
  await must(world.renter, 'rentals_request_cancel', { p_request_id });
  expect(
    (await one(`select payload from rental_messages where request_id = $1 and kind = 'cancel'`, p_request_id)).payload,
  ).toEqual({ refund_pct: 60 });
  expect((await must(admin, 'rentals_admin_delete_item', { p_item_id })).wiped).toMatchObject({
    requests: 1,
    unlocks: 1,
  });
});

test('a listing that is restored leaves its owner as they were, with its paid days; a later removal counts again', async () => {
  const { owner } = world;
  const p_item_id = await post();
  const standing = () =>
    one(
      `select reputation, trust_rank,
         (select count(*)::int from standing_changes where user_id = profiles.id and is_strike) as strikes,
         (select active_until::text from rental_items where id = $2) as last_day
       from profiles where id = $1`,
      owner.id,
      p_item_id,
    );
  const before = await standing();
  const moderate = (p_action: string) => must(admin, 'admin_rentals_moderate', { p_item_id, p_action });
  for (const _again of [1, 2]) {
    await moderate('unlist');
    expect(await standing()).toEqual({ ...before, strikes: before.strikes + 1 });
    await one(
      `update rental_items set taken_down_at = now() - interval '10 days', active_until = active_until - 10 where id = $1`,
      p_item_id,
    );
    await one(`update away_items set since = now() - interval '10 days' where item_id = $1`, p_item_id);
    await moderate('relist');
    expect(await standing()).toEqual(before);
  }
});

test('an admin neither sees nor decides what concerns them, and is told how much of it waits', async () => {
  const { owner, renter } = world;
  const p_item_id = await post();
  const request = await requestIn('pending', p_item_id);
  const signal = await one(
    `insert into rental_signals (signal_kind, key, severity, user_id, request_id) values ('same_device', 'own', 85, $1, $2)
     returning id`,
    renter.id,
    request,
  );
  await must(renter, 'chat_report', { p_module: 'rental', p_thread_id: request, p_reason_code: 'scam' });
  const report = await one('select id from chat_reports where thread_id = $1', request);
  const rented = { p_item_id: await post() };
  await requestIn('approved', rented.p_item_id);
  await one('update profiles set is_admin = true where id in ($1, $2)', owner.id, renter.id);
  const decisions = [
    ...['unlist', 'flag', 'add_note'].map((p_action) => ['admin_rentals_moderate', { p_item_id, p_action }] as const),
    ['rentals_admin_delete_item', { p_item_id }],
    [
      'rental_signals_admin_resolve',
      { p_signal_id: signal.id, p_action: 'none', p_note: null, p_new_status: 'dismissed' },
    ],
    ['rental_chat_report_decide', { p_report_id: report.id, p_new_status: 'dismissed' }],
    [
      'rentals_post_flow',
      {
        p_flow_kind: 'refund',
        p_request_id: null,
        p_item_id: null,
        p_payer_user_id: null,
        p_payee_user_id: owner.id,
        p_amount_credits: 1,
        p_idempotency_key: 'own',
      },
    ],
  ] as const;
  for (const [name, args] of decisions) expect(await owner.call(name, args), name).toEqual(refused('concerns_you'));

  for (const [name, more] of [
    ['admin_rentals_moderate', { p_action: 'unlist' }],
    ['admin_rentals_penalize', { p_nc_amount: 5 }],
    ['rentals_admin_delete_item', {}],
  ] as const)
    expect(await renter.call(name, { ...rented, ...more }), name).toEqual(refused('concerns_you'));

  const queues = async ({ client }: Person) => [
    (await client.from('v_rental_signals_admin_queue').select('id').eq('id', signal.id)).data?.length,
    (await client.from('rental_chat_reports').select('id').eq('id', report.id)).data?.length,
    (await client.from('chat_reports').select('id').eq('id', report.id)).data?.length,
  ];
  expect([await queues(owner), await queues(admin)]).toEqual([
    [0, 0, 0],
    [1, 1, 1],
  ]);
  expect(await must(owner, 'admin_chat_report_thread', { p_report_id: report.id })).toEqual([]);
  expect(await must(owner, 'admin_rental_own_matters')).toEqual({ signals: 1, chat_reports: 1 });
  await one('update profiles set is_admin = false where id in ($1, $2)', owner.id, renter.id);
});

test('a deletion is told to the owner and the renters, and no notice leads to what is gone', async () => {
  const p_item_id = await post();
  const request = await requestIn('cancelled', p_item_id);
  const links = [`/rentals/${p_item_id}`, `/chat/rental/${request}`];
  await must(admin, 'admin_rentals_moderate', { p_item_id, p_action: 'unlist' });
  await must(world.renter, 'chat_state_set', { p_module: 'rental', p_thread_id: request, p_muted: true });
  const found = () => rows('select from notifications where deep_link = any ($1)', links);
  const kept = () => rows('select from chat_thread_state where thread_id = $1', request);
  expect([(await found()).length > 1, (await kept()).length]).toEqual([true, 1]);
  await must(admin, 'rentals_admin_delete_item', { p_item_id });
  expect([await found(), await kept()]).toEqual([[], []]);
  const told = await rows(
    `select user_id from notifications where type = 'rental_deleted' order by created_at desc limit 2`,
  );
  expect(new Set(told.map(({ user_id }) => user_id))).toEqual(new Set([world.owner.id, world.renter.id]));
});

test('the scan finds two sides on one phone, and its signal is resolved once', async () => {
  await one(
    `insert into push_tokens (token, user_id, device_id) values ('T[a]', $1, 'one'), ('T[b]', $2, 'one')`,
    world.owner.id,
    world.renter.id,
  );
  const id = await requestIn('pending');
  expect((await must(admin, 'admin_run_rental_job', { p_job: 'rental_signals_scan_devices' })).n).toBeGreaterThan(0);
  expect(await admin.call('admin_run_rental_job', { p_job: 'forget_old_job_runs' })).toEqual(refused('unknown_job'));
  const signal = await one('select id from rental_signals where request_id = $1', id);
  const decision = { p_signal_id: signal.id, p_action: 'force_kyc', p_note: null, p_new_status: 'actioned' };
  await must(admin, 'rental_signals_admin_resolve', decision);
  expect((await one('select verification_level from profiles where id = $1', world.renter.id)).verification_level).toBe(
    1,
  );
  expect(await admin.call('rental_signals_admin_resolve', decision)).toEqual(refused('signal_resolved'));
});

test('a penalty takes at most what the owner has, and names the listing and only what was taken', async () => {
  const p_item_id = await post();
  const setBalance = (credits: number) =>
    one('update wallets set balance_paise = $2 where id = user_wallet($1)', world.owner.id, credits);
  const before = await balance(world.owner);
  await setBalance(30);
  expect(await must(admin, 'admin_rentals_penalize', { p_item_id, p_nc_amount: 100 })).toMatchObject({
    nc_deducted: 30,
  });
  expect(await balance(world.owner)).toBe(0);
  const told = `select body from notifications where type = 'listing_penalty' and user_id = $1`;
  expect(await rows(told, world.owner.id)).toEqual([{ body: 'Camera · -30 NC' }]);
  await setBalance(before);
});

test.each([
  'rental_audit_log',
  'rental_flow_ledger',
  'rental_chat_reports',
  'v_rental_signals_admin_queue',
  'v_rental_funnel_per_category_30d',
  'v_rental_dispute_rate_90d',
  'v_rental_repeat_renter_90d',
  'v_rental_time_to_first_msg_30d',
  'rental_surge_overrides',
  'rental_offers',
  'rental_cancellation_policy',
  'v_admin_chat_reports',
  'v_rental_top_categories_30d',
])('only admins read %s', async (view) => {
  const read = async (person: Person) => (await person.client.from(view).select('*')).data?.length;
  expect(await read(admin)).toBeGreaterThan(0);
  expect([await read(world.other), await read(await signedIn(world.backend, 'moderator'))]).toEqual([0, 0]);
});

test('only admins write categories and surges, and each write is in the audit log', async () => {
  const surge = await one(`insert into rental_surge_overrides (label, is_active) values ('Kept', false) returning id`);
  async function writeAs({ client }: Person) {
    const categories = () => client.from('rental_categories');
    const surges = () => client.from('rental_surge_overrides');
    const replies = [
      await categories().insert({ id: 'boats', label: 'Boats', icon: 'cube', pricing_unit: 'day' }).select('id'),
      await categories().update({ sort_order: 7 }).eq('id', 'vehicles').select('id'),
      await surges().insert({ label: 'Boat race', category: 'boats' }).select('id'),
      await surges().update({ is_active: true }).eq('id', surge.id).select('id'),
      await surges().delete().eq('id', surge.id).select('id'),
    ];
    return replies.map(({ data }) => data?.length ?? 0);
  }
  const entries = async () => (await rows(`select from audit_log where module = 'rentals'`)).length;
  const before = await entries();
  for (const person of [world.other, await signedIn(world.backend, 'moderator')])
    expect(await writeAs(person)).toEqual([0, 0, 0, 0, 0]);
  expect(await entries()).toBe(before);
  expect(await writeAs(admin)).toEqual([1, 1, 1, 1, 1]);
  expect(await entries()).toBe(before + 5);
  for (const [scope, why] of [
    [{ category: 'Boats' }, 'no such category'],
    [{ category: 'boats', subcategory: 'flat_rental' }, 'no such category'],
    [{ city_id: 'Prayagraj' }, 'no city'],
  ] as const) {
    const unknown = await admin.client.from('rental_surge_overrides').insert({ label: 'Typo', ...scope });
    expect(unknown.error?.message).toContain(why);
  }
});

test('the rent type of a category decides by what its new listings are priced, those of its item types too', async () => {
  const categories = () => admin.client.from('rental_categories');
  const units = async () =>
    await rows(
      `select distinct pricing_unit from rental_categories where 'sports' in (id, parent_id) or id = 'kayaks'`,
    );
  await one(`insert into rental_categories (id, parent_id, label) values ('skates', 'sports', 'Skates') returning id`);
  await categories().insert({ id: 'kayaks', label: 'Kayaks', rent_type: 'monthly' });
  await categories().update({ rent_type: 'monthly' }).eq('id', 'sports');
  expect(await units()).toEqual([{ pricing_unit: 'month' }]);
  await categories().update({ rent_type: 'event' }).in('id', ['sports', 'kayaks']);
  expect(await units()).toEqual([{ pricing_unit: 'oneoff' }]);
});

test('a listing that is taken down or deleted leaves browse and search, and its owner cannot relist it', async () => {
  const p_item_id = await post({ p_title: 'Theodolite' });
  const p_city_id = 'prayagraj';
  const isFound = async () =>
    [
      await must(world.other, 'rentals_browse', { p_city_id, p_search: 'Theodolite' }),
      await must(world.other, 'app_search', { p_city_id, p_q: 'Theodolite' }),
      await rows('select item_id from live_items where item_id = $1', p_item_id),
    ].map((reply) => JSON.stringify(reply).includes(p_item_id));
  expect(await isFound()).toEqual([true, true, true]);
  await must(admin, 'admin_rentals_moderate', { p_item_id, p_action: 'unlist' });
  expect(await world.owner.call('rentals_relist_item', { p_item_id })).toEqual(refused('rental_taken_down'));
  expect(await isFound()).toEqual([false, false, false]);
  await must(admin, 'admin_rentals_moderate', { p_item_id, p_action: 'relist' });
  expect(await isFound()).toEqual([true, true, true]);
  await must(admin, 'rentals_admin_delete_item', { p_item_id });
  expect(await isFound()).toEqual([false, false, false]);
  expect(await rows('select from search_index where item_id = $1', p_item_id)).toEqual([]);
});

test('freezing a person freezes their wallets and hides their listings alone, until an admin lets them go', async () => {
  const { user_id } = await one(
    `select owner_id as user_id from rental_listings where is_live and owner_id <> all ($1) order by id`,
    [world.owner.id, world.renter.id, world.other.id],
  );
  const live = () =>
    one(
      `select count(*) filter (where owner_id = $1)::int as own, count(*) filter (where owner_id <> $1)::int as others
       from rental_listings where is_live`,
      user_id,
    );
  const before = await live();
  const { others } = before;
  const signal = await one(
    `insert into rental_signals (signal_kind, key, severity, user_id) values ('same_device', 'freeze', 85, $1) returning id`,
    user_id,
  );
  const resolve = (p_action: string) =>
    admin.call('rental_signals_admin_resolve', {
      p_signal_id: signal.id,
      p_action,
      p_note: null,
      p_new_status: 'actioned',
    });
  expect(await resolve('freeze_listing')).toEqual(refused('signal_without_listing'));
  expect(await resolve('freeze_user')).toEqual({ ok: true });
  expect(await live()).toEqual({ own: 0, others });
  expect(await rows('select distinct is_frozen from wallets where user_id = $1', user_id)).toEqual([
    { is_frozen: true },
  ]);
  expect(await must(admin, 'admin_freeze_user_wallets', { p_user_id: user_id, p_is_frozen: false })).toEqual({
    ok: true,
    is_frozen: false,
  });
  expect(await live()).toEqual(before);
  expect(
    await rows(
      `select type from notifications where user_id = $1 and created_at > now() - interval '1 minute' order by created_at`,
      user_id,
    ),
  ).toEqual([{ type: 'account_frozen' }, { type: 'account_thawed' }]);
});
