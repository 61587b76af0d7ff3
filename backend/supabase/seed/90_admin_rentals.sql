-- Work for the console's rental tools. Nothing here changes a price.
insert into rental_signals (signal_kind, key, severity, user_id, item_id, evidence, created_at)
select kind, 'seed', severity, owner_id, id, evidence::jsonb, now() - nth * interval '5 hours'
from (values
  (1, 'same_device', 85, '{}'), (2, 'phone_in_photo', 60, '{"photo_numbers": [2]}'), (3, 'chat_toxicity', 35, '{"score": 0.35}')
) as signal (nth, kind, severity, evidence)
join (select id, owner_id, row_number() over (order by id) as nth from rental_items) as item using (nth);

insert into chat_reports (module, thread_id, message_id, message_text, reporter_id, reported_id, city_id, reason_code, reason_text, status, created_at)
select
  'rental', request_id, case when nth = 1 then message.id end, case when nth = 1 then message_text end, owner_id, renter_id,
  'prayagraj', code, words, report.status, now() - nth * interval '9 hours'
from (values
  (1, 'open', 'contact_outside_app', 'ऐप के बाहर बात करने को कह रहे हैं'), (2, 'reviewing', 'no_show', 'तय समय पर नहीं आए'),
  (3, 'escalated', 'damaged_item', 'सामान टूटा हुआ लौटाया'), (4, 'resolved', 'pricing_dispute', 'किराया कम दे रहे थे'),
  (5, 'dismissed', 'spam', null)
) as report (nth, status, code, words)
cross join (
  select message.id, request_id, message_text, owner_id, renter_id
  from rental_messages as message join rental_requests as request on request.id = request_id and sender_id = renter_id
  where message_type = 'text' order by message.created_at limit 1
) as message;

insert into rental_offers (offer_kind, title, category, discount_pct, starts_at, ends_at, is_active) values
  ('festive_surge_discount', 'माघ मेला छूट', 'residential', 10, now() - interval '3 days', now() + interval '27 days', true),
  ('weekend_cashback', 'वीकेंड पर कैशबैक', 'vehicles', 5, now() - interval '20 days', null, false);

insert into rental_cancellation_policy (category, hours_before_pickup_min, hours_before_pickup_max, refund_pct, notes) values
  ('vehicles', 24, null, 100, 'A day ahead or more'), ('vehicles', 0, 24, 50, 'On the last day');

insert into rental_surge_overrides (label, category, unlock_multiplier, rent_multiplier, active_from, active_until)
values ('Wedding season', 'vehicles', 1.5, 1.2, now() - interval '50 days', now() - interval '20 days');

insert into rental_events (event_kind, item_id, city_id, category, subcategory, created_at)
select 'card_tap', id, city_id, category, subcategory, now() - days * interval '1 day'
from rental_items, generate_series(1, 29, 4) as days;
