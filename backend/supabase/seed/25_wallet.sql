-- On this computer people may pretend to buy credits.
insert into app_config (key, value) values ('mock_purchases', 'true');

-- Everybody who has finished signing up has taken the bonus of each level.
select pay_level_bonus(id, level)
from profiles, generate_series(0, verification_level) as level
where onboarding_completed order by id, level;

-- What some of them did since. `at` is a part of their time here.
create temporary table moves as
select
  'seed:' || row_number() over () as key, user_wallet(id) as wallet, created_at + at * (now() - created_at) as moment, *
from (values
  ('asha_tripathi', 0.2, 'purchase', 100, null),
  ('asha_tripathi', 0.3, 'contact_unlock', -5, 'Two-room flat near the university'),
  ('asha_tripathi', 0.5, 'posting_fee', -5, 'Bookshelf, solid sheesham'),
  ('asha_tripathi', 0.8, 'contact_unlock', -2, 'Sitar, barely played'),
  ('asha_tripathi', 0.9, 'contact_unlock', -1, 'Evening of ghazals'),
  ('imran_s', 0.4, 'task_reward', 120, 'Checked the places of Kareli'),
  ('imran_s', 0.7, 'task_reward', 80, 'Checked the events of the week'),
  ('imran_s', 0.9, 'posting_fee', -3, 'Cricket bat, size 6'),
  ('meera_joshi', 0.6, 'contact_unlock', -3, 'Harmonium tuning'),
  ('vikram_singh', 0.2, 'purchase', 500, null),
  ('vikram_singh', 0.3, 'posting_fee', -25, 'Three rooms by the stadium'),
  ('vikram_singh', 0.8, 'posting_fee', -50, 'Office assistant wanted'),
  ('farheen_k', 0.4, 'purchase', 50, null),
  ('farheen_k', 0.5, 'posting_fee', -2, 'Birthday cakes'),
  ('rahul_mishra', 0.7, 'contact_unlock', -5, 'Quiet room in Katra')
) as move (handle, at, tx_type, amount, note)
join profiles using (handle);

select ledger_move(
  key, case when amount < 0 then wallet else system end, case when amount < 0 then system else wallet end,
  abs(amount), tx_type, p_note => note
)
from moves, system_wallet(case tx_type when 'purchase' then 'OUTSIDE_NC' else 'ADMIN_NC' end) as system
order by at;

select ledger_move(
  'seed:reserve', system_wallet('ADMIN_NC'), system_wallet('COUPON_RESERVE_NC'), 2500, 'coupon_reserve'
);
insert into credits_coupons (code, credits_amount, max_uses) values ('NAMASTE25', 25, 100);

-- The books only grow, but a past has to come from somewhere.
alter table wallet_transactions disable trigger refuse_change;
update wallet_transactions set created_at = profiles.created_at + (meta ->> 'level')::int * interval '20 minutes'
from profiles where tx_type = 'welcome_bonus' and to_wallet_id = user_wallet(profiles.id);
update wallet_transactions set created_at = moment from moves where moves.key = wallet_transactions.key;
alter table wallet_transactions enable trigger refuse_change;

drop table moves;
