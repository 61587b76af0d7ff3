-- A little of everything in Lucknow, so that somebody who visits it from another city finds its digest filled.
-- Tariq Hussain lives there and has posted it all. Thing 7 has the id 99000000-0000-4000-8000-000000000007.
create function pg_temp.lucknow_id(n int) returns uuid
return ('99000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid;
create function pg_temp.sample_photos(bucket text, variadic pictures text[]) returns text[]
return array(select 'http://localhost:8765/files/' || bucket || '/samples/' || picture || '.jpg' from unnest(pictures) as picture);
create function pg_temp.tariq() returns uuid return '00000000-0000-4000-8000-000000003003'::uuid;

insert into places (
  id, city_id, category_id, neighborhood_id, place_name, short_description, photos, address, geo_lat, geo_lng,
  geo_verified, pioneer_id, poster_type, status, approved_at, decided_at, view_count, created_at
)
select
  pg_temp.lucknow_id(n), 'lucknow', category, area, name, about,
  pg_temp.sample_photos('discover-photos', category || '-' || photo), road || ', Lucknow', lat, lng, true,
  pg_temp.tariq(), 'general', 'live', now() - interval '38 days', now() - interval '38 days', 90 - n * 10,
  now() - interval '40 days'
from (values
  (1, 'heritage', 1, null, 'बड़ा इमामबाड़ा', 'Bara Imambara: बिना खंभों का बड़ा हॉल और ऊपर भूलभुलैया।', 'Husainabad', 26.8692, 80.9129),
  (2, 'heritage', 2, null, 'रूमी दरवाज़ा', 'Rumi Darwaza: पुराने शहर का फाटक। शाम की रोशनी में सबसे सुंदर।', 'Husainabad', 26.8713, 80.9107),
  (3, 'heritage', 3, 'lucknow_hazratganj', 'रेज़िडेंसी', 'The Residency: 1857 के खंडहर, बाग़ और छोटा संग्रहालय।', 'Mahatma Gandhi Marg', 26.8606, 80.9268),
  (4, 'tourist_spot', 1, 'lucknow_gomti_nagar', 'गोमती रिवरफ़्रंट', 'Gomti Riverfront: नदी किनारे टहलने और साइकिल चलाने का रास्ता।', 'Vipin Khand', 26.8520, 80.9700),
  (5, 'restaurant', 1, 'lucknow_hazratganj', 'अवध की रसोई', 'Awadh ki Rasoi: गलावटी कबाब, शीरमाल और शाम की चाय।', 'Lalbagh', 26.8480, 80.9420)
) as place (n, category, photo, area, name, about, road, lat, lng);

create temporary table lucknow_events (n int, category text, area text, day int, hour int, title text, venue text, about text);
insert into lucknow_events values
  (11, 'cultural', 'lucknow_hazratganj', 3, 18, 'कथक की शाम', 'कला मंडप', 'लखनऊ घराने के युवा कलाकार। बैठने की जगह पहले आने वालों को।'),
  (12, 'food', 'lucknow_gomti_nagar', 6, 16, 'अवधी खाने का मेला', 'रिवरफ़्रंट लॉन', 'कबाब, बिरयानी और मक्खन मलाई के तीस स्टॉल।'),
  (13, 'community', 'lucknow_hazratganj', 9, 7, 'Hazratganj heritage walk', 'GPO Park', 'Two hours on foot, in Hindi and English.');
insert into city_events (
  id, city_id, neighborhood_id, category_id, title, description, venue_name, photos, status, pioneer_id, poster_type,
  address, contact_phones, event_date, last_occurrence_end, review_window_end, created_at, approved_at
)
select
  pg_temp.lucknow_id(n), 'lucknow', area, category, title, about, venue,
  pg_temp.sample_photos('event-photos', category || '-1'), 'live', pg_temp.tariq(), 'scout', venue || ', Lucknow',
  array['+91 555 099 00' || n], now(), now(), now() + interval '30 days', now() - interval '16 days', now() - interval '15 days'
from lucknow_events;
insert into event_occurrences (event_id, starts_at, ends_at)
select pg_temp.lucknow_id(n), starts_at, starts_at + interval '2 hours'
from lucknow_events, lateral (select india_day_start() + make_interval(days => day, hours => hour) as starts_at) as start;
select summarize_event_dates(pg_temp.lucknow_id(n)) from lucknow_events;

insert into city_news_posts (id, city_id, author_id, title, description, tag, category_key, neighborhood, created_at, expires_at)
select pg_temp.lucknow_id(n), 'lucknow', pg_temp.tariq(), title, story, category, category, area, posted, posted + interval '45 days'
from (values
  (21, 'road_construction', 'Gomti Nagar', 'पत्रकारपुरम चौराहे पर सड़क बन रही है', 'दो हफ़्ते तक एक ही लेन चलेगी। शाम को समय लेकर निकलें।'),
  (22, 'bazaar_buzz', 'Hazratganj', 'चिकनकारी के कारीगरों की हाट लगी', 'कुर्ते और दुपट्टे सीधे बनाने वालों से। महीने भर चलेगी।'),
  (23, 'green_city', 'Gomti Nagar', 'Five hundred saplings planted by the Gomti', 'The colonies nearby take turns to water them.')
) as news (n, category, area, title, story), lateral (select now() - (n - 18) * interval '1 day' as posted) as time;

insert into rental_items (
  id, owner_id, category, subcategory, city_id, neighborhood_id, title, description_text, specifications, photos,
  pickup_location, pricing_unit, price_per_day_paise, security_deposit_paise, deposit_mode, inventory_mode,
  active_until, created_at
)
select
  pg_temp.lucknow_id(n), pg_temp.tariq(), parent_id, item_type, 'lucknow', area, title, about,
  jsonb_build_object('pricing_unit', pricing_unit),
  pg_temp.sample_photos('rental-photos', cover, parent_id || '-1', parent_id || '-2'), 'डाकघर के सामने वाली गली',
  pricing_unit, rupees * 100, deposit * 100, 'direct', inventory_mode, india_day() + 60, now() - (n - 10) * interval '1 day'
from (values
  (31, 'flat_rental', 'residential-3', 'lucknow_gomti_nagar', 14000, 28000, 'गोमती नगर में 2 BHK फ़्लैट', 'दूसरी मंज़िल, पार्क के सामने। पानी चौबीस घंटे।'),
  (32, 'scooter', 'bicycle', 'lucknow_hazratganj', 400, 1000, 'शहर घूमने के लिए स्कूटी', 'दो हेलमेट साथ में। ड्राइविंग लाइसेंस लेकर आएँ।'),
  (33, 'sherwani', 'man', 'lucknow_hazratganj', 1200, 3000, 'Zardozi sherwani with safa', 'Size 40, dry-cleaned after every wedding.')
) as thing (n, item_type, cover, area, rupees, deposit, title, about)
join rental_categories as kind on kind.id = item_type;

insert into market_listings (
  id, seller_id, city_id, neighborhood_id, locality, title, title_lang, description, description_lang, category_id,
  category_label, subcategory_id, subcategory_label, type, condition, is_negotiable, images, price_inr, pickup_location,
  quantity_total, lifetime_stock_added, batches_paid, created_at
)
select
  pg_temp.lucknow_id(n), pg_temp.tariq(), 'lucknow', area.id, area.name, title, 'hi', about, 'hi', category.id,
  category.label, subcategory.id, subcategory.label, 'product', state, true,
  pg_temp.sample_photos('marketplace-photos', picture || '-1', picture || '-2', picture || '-3'), price,
  area.name || ' चौराहे के पास', 1, 1, 1, now() - (n - 19) * interval '1 day'
from (values
  (41, 'fashion_lifestyle', 'men', 'shirt', 'new', 'lucknow_hazratganj', 1400, 'हाथ की चिकनकारी का कुर्ता', 'सफ़ेद सूती, साइज़ 42। नाप में बड़ा निकला, पहना नहीं है।'),
  (42, 'vehicles', 'bicycles', 'bicycle', 'used', 'lucknow_gomti_nagar', 4500, 'गियर वाली साइकिल', 'दो साल पुरानी, ब्रेक नए लगे हैं।'),
  (43, 'sports_hobbies', 'music', 'musical-notes', 'used', 'lucknow_hazratganj', 3800, 'तबले की जोड़ी, गद्दी के साथ', 'सीखने वालों के लिए अच्छी है। बजाकर देख लीजिए।')
) as thing (n, kind, subkind, picture, state, place, price, title, about)
join neighborhoods as area on area.id = place
join marketplace_categories as category on category.id = kind
join marketplace_subcategories as subcategory on (subcategory.category_id, subcategory.id) = (kind, subkind);
insert into marketplace_listing_contacts (listing_id, contact_phone)
select id, '+915550990041' from market_listings where seller_id = pg_temp.tariq();

drop table lucknow_events;
drop function pg_temp.lucknow_id, pg_temp.sample_photos, pg_temp.tariq;
