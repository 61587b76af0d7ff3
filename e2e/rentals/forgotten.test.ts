import { expect, test } from 'vitest';
import { at, type TextKey } from '@/design/texts/rentals';
import { answer, press } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { agree, OWNER, RENTER, rentalDeals } from './dealSupport';

const app = openApp();
const { sql, call, post } = rentalDeals(app);
const say = (key: TextKey) => at(key, 'hi');
const openChat = async (email: string, requestId: string) =>
  app.open(`/chat/rental/${requestId}`, { '@nuvato_app_language': 'hi', ...(await app.sessionOf(email)) });

/** By the month, for 90 days: a flat with a deposit, unless the listing says otherwise. */
async function requestByMonth(title: string, listing: object = {}) {
  const p_item_id = await post(OWNER, {
    p_category: 'residential',
    p_subcategory: 'flat_rental',
    p_title: title,
    p_pricing_unit: 'month',
    p_security_deposit_paise: 200_000,
    ...listing,
  });
  await call(RENTER, 'rentals_unlock_contact', { p_item_id });
  const [days] = await sql('select (india_day() + 1)::text as p_start_date, (india_day() + 91)::text as p_end_date');
  return String((await call(RENTER, 'rentals_request_create_v2', { p_item_id, ...days })).request_id);
}

test('a tenant whose code was forgotten is called off after forty days, and takes it up again with one tap', {
  timeout: 240_000,
}, async () => {
  const requestId = await requestByMonth('दो कमरों का घर');
  const p_request_id = requestId;
  await call(OWNER, 'rentals_request_owner_decide', { p_request_id, p_approve: true });
  await call(RENTER, 'rentals_request_accept_agreement', { p_request_id });
  await call(RENTER, 'rentals_request_promise_cash_deposit', { p_request_id });
  await call(OWNER, 'rentals_request_confirm_cash_received', { p_request_id });
  await sql(
    'update rental_requests set start_date = start_date - 40, end_date = end_date - 40 where id = $1',
    requestId,
  );
  await app.backend.runJob('rental_handover_mark_unverified');

  const owner = await openChat(OWNER, requestId);
  await press(owner, say('rm_cancel_return_deposit'));
  await answer(owner, say('rm_cancel_rental'));
  await owner.getByText(say('rm_cancel_waits')).waitFor();

  const renter = await openChat(RENTER, requestId);
  await renter.getByText(/^मालिक ने बताया कि बुकिंग शुरू नहीं हुई/).waitFor();
  await press(renter, say('rm_c_begun'));
  await renter.getByText(say('rm_t_cancel_came_late')).waitFor();
  await expectAccessible(renter);
  expect(await sql('select status, freed_at from rental_requests where id = $1', requestId)).toEqual([
    { status: 'active', freed_at: null },
  ]);
});

test.each([
  ['its renter says nothing', false],
  ['its owner says nothing for weeks', true],
])('a wheelchair by the month comes back after ten days, and %s', { timeout: 240_000 }, async (_, isOwnerSilent) => {
  const wheelchair = { p_category: 'medical', p_subcategory: 'wheelchair', p_deposit_mode: 'none' };
  const requestId = await requestByMonth(`व्हीलचेयर ${isOwnerSilent}`, wheelchair);
  const p_request_id = requestId;
  const pass = async (days: number) => {
    await sql(
      `update rental_requests set start_date = start_date - $2::int, end_date = end_date - $2::int,
         return_initiated_at = return_initiated_at - $2 * interval '1 day', reminded_of = reminded_of - $2 * interval '1 day',
         reminded_at = reminded_at - $2 * interval '1 day'
       where id = $1`,
      requestId,
      days,
    );
    for (const job of ['rental_remind_of_deadlines', 'rentals_auto_complete_stale']) await app.backend.runJob(job);
  };
  await call(OWNER, 'rentals_request_owner_decide', { p_request_id, p_approve: true });
  await call(RENTER, 'rentals_request_accept_agreement', { p_request_id });
  await call(RENTER, 'rental_handover_issue_secret', { p_request_id, p_stage: 'pickup' });
  const [{ code } = {}] = await sql(
    'select handover_code(key, now()) as code from rental_handover_secrets where request_id = $1',
    requestId,
  );
  await call(OWNER, 'rental_handover_verify_code', { p_request_id, p_stage: 'pickup', p_code: code });
  await pass(11);

  if (isOwnerSilent) {
    const renter = await openChat(RENTER, requestId);
    await press(renter, say('rm_c_initiate_return'));
    await answer(renter, say('x_rental_management_return'));
    await renter.getByText(say('rm_t_you_initiated_return')).waitFor();
    await pass(90);
    await pass(2);
    await renter.getByText(say('rm_t_rental_closed')).first().waitFor();
  } else {
    const owner = await openChat(OWNER, requestId);
    await press(owner, say('rm_c_mark_completed'));
    await answer(owner, say('rm_is_back'));
    await agree(owner);
    await owner.getByText(say('rm_rental_complete_bang')).waitFor();
    await expectAccessible(owner);
  }
  const free =
    'select is_available_now from rental_items join rental_requests on item_id = rental_items.id where rental_requests.id = $1';
  expect(await sql(free, requestId)).toEqual([{ is_available_now: true }]);
});

test('while a new landlord is being checked, her first request waits, and its card says so', async () => {
  const requestId = await requestByMonth('छत वाला कमरा');
  const [owner] = await sql('select id from auth.users where email = $1', OWNER);
  await sql(
    `insert into verification_level2_requests
       (user_id, city_id, doc1_type, doc1_number, doc1_image_url, selfie_image_url, consent)
     values ($1, 'prayagraj', 'DL', 'UP70', 'a', 'b', true)`,
    owner?.id,
  );
  await sql(`update rental_requests set created_at = created_at - interval '3 days' where id = $1`, requestId);
  const renter = await openChat(RENTER, requestId);
  await press(renter, 'बंद करें');
  await renter.getByText(say('rm_owner_in_check')).waitFor();
  expect(await renter.getByText(say('rm_approval_overdue')).count()).toBe(0);
});
