-- A shop after some years: Priya has sold or not sold 130 lamps to Neha, who has asked about each. Lamp 130 is the oldest; the
-- last ten offers still wait for an answer, and the ten before them were completed. Ritu has sent an offer without a word.
create temporary table lamps as
select
  gen_random_uuid() as listing_id, gen_random_uuid() as offer_id, gen_random_uuid() as enquiry_id, n,
  now() - n * interval '1 day' as made_at, shop.id as seller_id, customer.id as buyer_id,
  case when n > 120 then 'pending' when n > 110 then 'completed' else 'declined' end as status
from generate_series(1, 130) as n, public.profiles as shop, public.profiles as customer
where shop.handle = 'priya_pandey' and customer.handle = 'neha_agarwal';

insert into public.market_listings (id, seller_id, city_id, title, category_id, category_label, price_inr, created_at)
select listing_id, seller_id, 'prayagraj', 'Lamp ' || n, 'furniture_decor', 'Furniture', 500, made_at from lamps;
insert into public.market_enquiries (id, listing_id, buyer_id) select enquiry_id, listing_id, buyer_id from lamps;
insert into public.marketplace_messages (enquiry_id, sender_id, message_text, created_at)
select enquiry_id, buyer_id, 'Does lamp ' || n || ' work?', made_at from lamps;
insert into public.marketplace_offers (
  id, listing_id, seller_id, buyer_id, status, offered_price_inr, final_price_inr, completed_at, ended_at, created_at
)
select
  offer_id, listing_id, seller_id, buyer_id, status, 400, case status when 'completed' then 400 end,
  case status when 'completed' then made_at end, case when status <> 'pending' then made_at end, made_at
from lamps;

insert into public.market_enquiries (id, listing_id, buyer_id)
select offer_id, listing_id, ritu.id from lamps, public.profiles as ritu where n = 1 and ritu.handle = 'ritu_saxena';
insert into public.marketplace_messages (enquiry_id, sender_id, kind, message_type)
select id, buyer_id, 'offer_opened', 'offer_proposal' from public.market_enquiries where id in (select offer_id from lamps);
drop table lamps;
