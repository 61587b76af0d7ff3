-- Something to decide on the console's page for the marketplace, in Gwalior: a flagged listing that is older than the
-- newest hundred, a reported one, one that waits for its review, and a dispute in every status but `open` (Prayagraj
-- has that one). Listing 3 has the id 90000000-0000-4000-8500-000000000003.
create function pg_temp.sample_id(series text, n bigint) returns uuid language sql
return ('90000000-0000-4000-' || series || '-' || lpad(n::text, 12, '0'))::uuid;

insert into market_listings (
  id, seller_id, city_id, neighborhood_id, locality, title, description, category_id, category_label, images, price_inr,
  quantity_total, quantity_sold, offer_count, moderation_status, report_count, created_at
)
select
  pg_temp.sample_id('8500', n), pg_temp.sample_id('8000', seller), 'gwalior', 'gwalior_lashkar', 'Lashkar', title, description,
  category.id, category.label, array['http://localhost:8765/files/marketplace-photos/samples/' || picture || '-1.jpg'], price,
  1 + deals, deals, deals, moderation, reports, now() - age::interval
from (values
  (1, 84, 'electronics', 'phone-portrait', 'नया फ़ोन, आधे दाम में', 'पहले बुकिंग की रकम भेजें।', 5000, 0, 'flagged', 0, '45 days'),
  (2, 84, 'electronics', 'laptop', 'लैपटॉप, बिना बिल', 'आज ही ले जाइए।', 6500, 0, 'approved', 2, '2 days'),
  (3, 86, 'vehicles', 'car', 'पुरानी कार, कागज़ पूरे', 'एक ही मालिक, बीमा चालू।', 180000, 0, 'pending_review', 0, '5 hours'),
  (4, 86, 'vehicles', 'bicycle', 'दुकान की पुरानी साइकिलें', 'सब चालू हालत में।', 1800, 4, 'approved', 0, '20 days')
) as sample (n, seller, category_id, picture, title, description, price, deals, moderation, reports, age)
join marketplace_categories as category on category.id = sample.category_id;

insert into item_reports (module, item_id, city_id, reporter_id, reason, details, created_at)
select 'market', pg_temp.sample_id('8500', 2), 'gwalior', pg_temp.sample_id('8000', reporter), 'scam', details, now() - interval '6 hours'
from (values (77, 'दिखाने से पहले पैसे माँग रहे हैं।'), (79, 'यही फ़ोटो दूसरी लिस्टिंग में भी है।')) as report (reporter, details);

create temporary table quarrels (n, buyer, status, reason, description, response, resolution) as values
  (1, 70, 'responded', 'item_damaged', 'घर पहुँचते ही चेन टूट गई।', 'दुकान पर ले आइए, बदल दूँगा।', null),
  (2, 72, 'under_review', 'item_not_as_described', 'टायर नए बताए थे, घिसे हुए निकले।', null, null),
  (3, 74, 'resolved', 'payment_issue', 'तय दाम से दो सौ रुपये ज़्यादा लिए।', 'गलती हुई, पैसे लौटा दिए हैं।', 'favour_filer'),
  (4, 81, 'dismissed', 'other', 'साइकिल का रंग पसंद नहीं आया।', null, 'dismissed');

insert into marketplace_offers (
  id, listing_id, buyer_id, seller_id, status, offered_price_inr, final_price_inr, listing_price_inr, buyer_confirmed,
  seller_confirmed, completed_at, created_at
)
select
  pg_temp.sample_id('8501', n), pg_temp.sample_id('8500', 4), pg_temp.sample_id('8000', buyer), pg_temp.sample_id('8000', 86),
  case when resolution is null then 'disputed' else 'completed' end, 1600, 1600, 1800, true, true,
  now() - interval '8 days', now() - interval '9 days'
from quarrels;

insert into marketplace_disputes (
  offer_id, city_id, filed_by, filed_against, reason, description, response_text, responded_at, status, offer_status,
  resolution, resolved_at, created_at, auto_close_at, dismiss_at
)
select
  pg_temp.sample_id('8501', n), 'gwalior', pg_temp.sample_id('8000', buyer), pg_temp.sample_id('8000', 86), reason, description,
  response, case when response is not null then now() - interval '2 days' end, status, 'completed',
  resolution, case when resolution is not null then now() - interval '1 day' end, filed_at,
  filed_at + interval '2 days', filed_at + interval '14 days'
from quarrels, lateral (select now() - (n + 2) * interval '1 day' as filed_at) as filing;

drop table quarrels;
drop function pg_temp.sample_id;
