-- Sanjay asked for a payout to his bank 32 days ago: its hold is over, and it waits for an admin.
insert into inr_withdraw_requests (
  id, user_id, city_id, gross_inr, redemption_percent, method, payee_name, bank_name, ifsc, account_number,
  account_last4, destination_hash, requested_at, waits_since, earliest_payout_at
)
select
  '25000000-0000-4000-8000-000000000006', id, 'prayagraj', 600, 95, 'bank', full_name, 'Bank of Baroda', 'BARB0000000',
  '00000056787310', '7310', destination_hash('BARB00000056787310'), now() - interval '32 days',
  now() - interval '32 days', now() - interval '2 days'
from profiles where handle = 'sanjay_kesar';

create temporary table waiting_payout as
select * from inr_withdraw_requests where id = '25000000-0000-4000-8000-000000000006';
select ledger_move(
  'withdraw_hold:' || id, user_wallet(user_id, 'MONEY'), system_wallet('WITHDRAW_HOLD_MONEY'), gross_inr * 100,
  'withdraw_hold', 'inr_withdraw_requests', id::text
)
from waiting_payout;
insert into audit_log (actor_id, module, action, target, person_id, meta, created_at)
select user_id, 'withdrawals', 'request', id::text, user_id, '{"to": "pending"}', requested_at from waiting_payout;
alter table wallet_transactions disable trigger refuse_change;
update wallet_transactions set created_at = requested_at from waiting_payout where key = 'withdraw_hold:' || waiting_payout.id;
alter table wallet_transactions enable trigger refuse_change;
drop table waiting_payout;

-- A coupon that ran out, and one that was withdrawn.
insert into credits_coupons (code, credits_amount, max_uses, is_active, created_at, expires_at, deleted_at) values
  ('MAGHMELA20', 20, 50, true, now() - interval '40 days', now() - interval '10 days', null),
  ('SANGAM500', 500, 10, false, now() - interval '6 days', null, now() - interval '5 days');

-- Lucknow's pool of the month before last: more rupees than anybody has brought in, so its people still wait.
insert into city_pools (city_id, month_key, recurring_paise, closed_at)
select
  'lucknow', to_char(to_date(india_month(), 'YYYY-MM') - ago * interval '1 month', 'YYYY-MM'),
  case ago when 2 then 50000000 else 0 end, case ago when 2 then now() - interval '20 days' end
from generate_series(0, 2) as ago;
insert into contribution_points (user_id, module, item_id, city_id, action_type, points, month_key, created_at)
select profiles.id, 'discover', md5('seed lucknow')::uuid, pool.city_id, 'discover_pioneer_approved', 120, month_key, closed_at - interval '20 days'
from city_pools as pool, profiles where pool.city_id = 'lucknow' and closed_at is not null and handle = 'tariq_mod';
insert into pool_shares (city_id, month_key, user_id)
select pool.city_id, month_key, profiles.id from city_pools as pool, profiles
where pool.city_id = 'lucknow' and closed_at is not null and handle = 'tariq_mod';
