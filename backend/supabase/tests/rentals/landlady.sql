-- A landlady with many rooms: Neha rents the newest 65 of Priya, and asks for the 60 older ones. Room 125 is the oldest.
create temporary table rooms as
select
  gen_random_uuid() as item_id, n, now() - n * interval '1 day' as made_at, landlady.id as owner_id, renter.id as renter_id,
  n <= 65 as is_let
from generate_series(1, 125) as n, public.profiles as landlady, public.profiles as renter
where landlady.handle = 'priya_pandey' and renter.handle = 'neha_agarwal';

insert into public.rental_items (id, owner_id, category, city_id, title, photos, pricing_unit, price_per_day_paise, created_at)
select item_id, owner_id, 'residential', 'prayagraj', 'Room ' || n, '{}', 'month', 400000, made_at from rooms;
insert into public.rental_requests (
  item_id, owner_id, renter_id, status, start_date, end_date, pricing_unit, flow_bucket, unit_price_paise, qty_units,
  total_rent_paise, deposit_amount_paise, deposit_mode, payment_mode, approved_at, picked_up_at, created_at
)
select
  item_id, owner_id, renter_id, case when is_let then 'active' else 'pending' end,
  current_date + case when is_let then -30 else 30 end, current_date + 300, 'month', 'long_term', 400000, 9, 3600000, 0, 'none',
  'direct', case when is_let then made_at end, case when is_let then made_at end, made_at
from rooms;
drop table rooms;
