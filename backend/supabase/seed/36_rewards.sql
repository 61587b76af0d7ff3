-- Prayagraj shares ₹5,000 a month. Three months are paid out, and this one is running.
select ledger_move('seed:pools', system_wallet('OUTSIDE_MONEY'), system_wallet('ADMIN_MONEY'), 5000000, 'rupees_added');

create temporary table months as
select ago, to_char(to_date(india_month(), 'YYYY-MM') - ago * interval '1 month', 'YYYY-MM') as month_key
from generate_series(0, 3) as ago;

-- Rahul is at level 1, so he sees what he misses.
insert into contribution_points (id, user_id, module, item_id, city_id, action_type, points, month_key, created_at)
select
  md5(handle || ago || action_type || n)::uuid, profiles.id, 'discover', md5('seed deed' || ago || n)::uuid, 'prayagraj',
  action_type, points, month_key,
  least(now(), month_end(month_key)) - (n * 50 + points + 10) * interval '1 minute'
from (values
  ('asha_tripathi', 2), ('sanjay_kesar', 1), ('alok_shukla', 2), ('chitra_pathak', 1), ('ritu_saxena', 1),
  ('rahul_mishra', 1)
) as people (handle, places)
join profiles using (handle)
cross join months
cross join lateral (values
  ('discover_pioneer_approved', 50, places), ('review_correct', 5, 2 + (length(handle) + ago) % 4),
  ('review_wrong_reject', -2, ago % 2)
) as deeds (action_type, points, times)
cross join generate_series(1, times) as n;

-- The months are shared as the job does it, each handing its remainder to the running one.
insert into city_pools (city_id, month_key, recurring_paise) select 'prayagraj', month_key, 500000 from months;
select share_pool('prayagraj', month_key) from months where ago > 0 order by month_key;

-- Asha has asked five times, and each request stands in another state.
create temporary table asked as
select ('25000000-0000-4000-8000-00000000000' || n)::uuid as id, now() - days * interval '1 day' as moment, *
from (values
  (1, 55, 500, 'bank', 'paid'), (2, 48, 300, 'upi', 'rejected'), (3, 40, 200, 'upi', 'cancelled'),
  (4, 33, 400, 'bank', 'approved'), (5, 12, 250, 'upi', 'pending')
) as request (n, days, gross, method, outcome);

insert into inr_withdraw_requests (
  id, user_id, city_id, gross_inr, redemption_percent, method, payee_name, upi_vpa, bank_name, ifsc, account_number,
  account_last4, destination_hash, requested_at, waits_since, earliest_payout_at
)
select
  asked.id, profiles.id, 'prayagraj', gross, 95, method, full_name, vpa, bank, ifsc, account, right(account, 4),
  destination_hash(coalesce(vpa, left(ifsc, 4) || account)), moment, moment, moment + interval '30 days'
from asked
join (values
  ('upi', 'asha.tripathi@testbank', null, null, null), ('bank', null, 'State Bank of India', 'SBIN0000000', '00000012344821')
) as destination (method, vpa, bank, ifsc, account) using (method)
join profiles on handle = 'asha_tripathi';

select ledger_move(
  'withdraw_hold:' || id, user_wallet(user_id, 'MONEY'), system_wallet('WITHDRAW_HOLD_MONEY'), gross_inr * 100,
  'withdraw_hold', 'inr_withdraw_requests', id::text
)
from inr_withdraw_requests;
update inr_withdraw_requests set status = 'approved' from asked
where asked.id = inr_withdraw_requests.id and outcome in ('approved', 'paid');
select settle_withdrawal(request) from inr_withdraw_requests as request join asked using (id) where outcome = 'paid';
select refund_withdrawal(request, outcome, case outcome when 'rejected' then 'UPI ID पर दर्ज नाम आपकी प्रोफ़ाइल से नहीं मिला।' end)
from inr_withdraw_requests as request join asked using (id) where outcome in ('rejected', 'cancelled');

create temporary table steps as
select asked.id, action, to_status, moment + after * interval '1 day' as moment, profiles.id as actor
from asked
join (values
  ('request', 'pending', 0, 'asha_tripathi', '{pending,approved,paid,rejected,cancelled}'::text[]),
  ('cancel', 'cancelled', 1, 'asha_tripathi', '{cancelled}'), ('reject', 'rejected', 3, 'meera_joshi', '{rejected}'),
  ('approve', 'approved', 31, 'meera_joshi', '{approved,paid}'), ('mark_paid', 'paid', 32, 'meera_joshi', '{paid}')
) as step (action, to_status, after, handle, outcomes) on outcome = any (outcomes)
join profiles using (handle);

insert into audit_log (actor_id, module, action, target, person_id, meta, created_at)
select actor, 'withdrawals', action, id::text, user_id, jsonb_build_object('to', to_status), moment
from steps join inr_withdraw_requests using (id) order by moment;
update inr_withdraw_requests as request
set decided_at = moment, decided_by = actor, paid_at = case status when 'paid' then moment + interval '1 day' end
from steps where steps.id = request.id and action in ('cancel', 'reject', 'approve');

-- All of it happened a while ago, and its notifications are long gone.
delete from notifications where type = 'pool_reward_paid';
update city_pools set distributed_at = month_end(month_key) where is_distributed;
update pool_shares set paid_at = month_end(month_key);
alter table wallet_transactions disable trigger refuse_change;
update wallet_transactions set created_at = now() - interval '125 days' where key = 'seed:pools';
update wallet_transactions set created_at = month_end(meta ->> 'month_key') where tx_type = 'pool_reward';
update wallet_transactions set created_at = moment from steps
where related_id = steps.id::text and action = any (case tx_type
  when 'withdraw_hold' then '{request}' when 'withdraw_refund' then '{cancel,reject}' else '{mark_paid}'::text[]
end);
alter table wallet_transactions enable trigger refuse_change;

drop table months, asked, steps;
