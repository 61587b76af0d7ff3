-- Seven more earners bring last month's to twelve. They are paid at the others' rate, and the pool grows by as much.
create temporary table earners as
select profiles.id as user_id, month_key, points, paid_paise * points / points_paid as paise
from (values
  ('aisha_rizvi', 95), ('swati_bajpai', 55), ('lakshmi_nair', 45), ('shalini_mod', 35), ('neha_agarwal', 25),
  ('vikram_singh', 15), ('farheen_k', 10)
) as earned (handle, points)
join profiles using (handle)
join city_pools on city_pools.city_id = 'prayagraj' and month_after(month_key) = india_month();

select ledger_move(
  'seed:recap', system_wallet('OUTSIDE_MONEY'), system_wallet('ADMIN_MONEY'), sum(paise)::bigint, 'rupees_added'
)
from earners;
insert into pool_shares (city_id, month_key, user_id, points, amount_paise)
select 'prayagraj', month_key, user_id, points, paise from earners;
update city_pools
set returned_paise = returned_paise + paise, paid_paise = paid_paise + paise, users_paid = users_paid + people,
  points_paid = points_paid + points
from (select month_key, sum(paise) as paise, sum(points) as points, count(*) as people from earners group by 1) as more
where city_id = 'prayagraj' and city_pools.month_key = more.month_key;
select pay_pool_shares();

delete from notifications where type = 'pool_reward_paid';
update pool_shares set paid_at = month_end(month_key);
alter table wallet_transactions disable trigger refuse_change;
update wallet_transactions set created_at = month_end(meta ->> 'month_key') where tx_type = 'pool_reward';
update wallet_transactions set created_at = now() - interval '125 days' where key = 'seed:recap';
alter table wallet_transactions enable trigger refuse_change;

drop table earners;
