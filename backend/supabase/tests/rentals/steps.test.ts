import { expect, test } from 'vitest';
import { day, rentalsWorld, STAY } from './support';

const { world, one, must, post, ask, requestIn } = rentalsWorld();
const stepsOf = async (id: string, role: 'owner' | 'renter' | 'other') =>
  (await world[role].client.from('rental_requests').select('rental_steps').eq('id', id).maybeSingle()).data
    ?.rental_steps;

const FREE = { p_deposit_mode: 'none' };
const OVER = 'start_date = india_day() - 4, end_date = india_day()';
const RENT = 'confirm_cash_rent_received report_problem';
const PAID = 'confirm_cash_rent_paid report_problem';

test.each<[status: string, form: object, more: string, ofOwner: string, ofRenter: string]>([
  ['pending', {}, '', 'approve decline cancel', 'cancel'],
  ['pending', {}, OVER, 'decline cancel', 'cancel'],
  ['approved', {}, '', 'deposit_reminder cancel report_problem', 'accept_agreement cancel report_problem'],
  [
    'approved',
    {},
    'agreement_accepted_at = now()',
    'deposit_reminder cancel report_problem',
    'pay_deposit_cash cancel report_problem',
  ],
  ['approved', FREE, '', 'cancel report_problem', 'accept_agreement cancel report_problem'],
  ['deposit_paid', {}, '', 'verify_pickup_code cancel report_problem', 'show_pickup_code cancel report_problem'],
  [
    'handoff_unverified',
    {},
    '',
    'verify_pickup_code begin cancel report_problem',
    'show_pickup_code begin cancel report_problem',
  ],
  // What is back by now needs no beginning. A stay may go on.
  [
    'handoff_unverified',
    {},
    OVER,
    'verify_pickup_code cancel complete report_problem',
    'show_pickup_code begin cancel report_problem',
  ],
  [
    'handoff_unverified',
    STAY,
    OVER,
    'verify_pickup_code begin cancel complete report_problem',
    'show_pickup_code begin cancel complete report_problem',
  ],
  ['active', {}, '', `complete ${RENT}`, `initiate_return ${PAID}`],
  ['active', STAY, '', `complete ${RENT}`, `complete ${PAID}`],
  ['return_initiated', {}, '', `verify_return_code complete ${RENT}`, `show_return_code ${PAID}`],
  ['completed', {}, '', `${RENT} rate`, `${PAID} rate`],
  ['declined', {}, '', 'report_problem', 'report_problem'],
  ['cancelled', {}, '', 'report_problem', 'report_problem'],
])('%s %o %s: each side has its own steps, and nobody else any', async (status, form, more, ofOwner, ofRenter) => {
  const id = await requestIn(status, await post(form));
  if (more) await one(`update rental_requests set ${more} where id = $1`, id);
  expect([(await stepsOf(id, 'owner'))?.join(' '), (await stepsOf(id, 'renter'))?.join(' ')]).toEqual([
    ofOwner,
    ofRenter,
  ]);
  expect(await stepsOf(id, 'other')).toBeUndefined();
});

test('an enquiry has no days to approve', async () => {
  const { request_id } = await ask(await post(), { p_start_date: null, p_end_date: null });
  expect(await stepsOf(request_id, 'owner')).toEqual(['decline', 'cancel']);
});

test('a drill that is back on day 2 of 10 ends at its owner’s word, at once also where they have just said that it began', async () => {
  const { owner, renter } = world;
  const days = { p_start_date: day(1), p_end_date: day(11) };
  const item = await post(FREE);
  const drill = await requestIn('active', item, days);
  expect(await owner.call('rentals_request_complete', { p_request_id: drill })).toMatchObject({ both_done: true });

  const id = await requestIn('handoff_unverified', item);
  await must(owner, 'rentals_request_activate', { p_request_id: id });
  expect(await owner.call('rentals_request_complete', { p_request_id: id })).toMatchObject({ both_done: false });
  // Only they have said that it took place at all.
  expect(await stepsOf(id, 'renter')).toEqual(['cancel', 'complete', 'confirm_cash_rent_paid', 'report_problem']);
  expect(await renter.call('rentals_request_complete', { p_request_id: id })).toMatchObject({ both_done: true });
});
