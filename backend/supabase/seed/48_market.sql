-- 150 listings in Prayagraj: each of these fifty things is on offer three times, at other prices, by other people.
-- Listing 7 has the id 48000000-0000-4000-8000-000000000007.
create temporary table things (
  n int generated always as identity, category text, subcategory text, picture text, price int, stock int,
  title_hi text, title_en text, fields jsonb
);
insert into things (category, subcategory, picture, price, stock, title_hi, title_en, fields) values
  ('furniture_decor', 'bedroom', 'bed', 9500, 1, 'शीशम का डबल बेड', 'Sheesham double bed with storage', '{"material": "Wood", "age_years": 4}'),
  ('furniture_decor', 'office_shop', 'file-tray-stacked', 3200, 6, 'लोहे की रैक, पाँच खाने', 'Steel rack with five shelves', '{"material": "Metal", "age_years": 2}'),
  ('electronics', 'mobiles', 'phone-portrait', 7200, 2, 'स्मार्टफ़ोन, बिल और डिब्बे के साथ', 'Smartphone with bill and box', '{"brand": "Samsung", "storage_gb": 128, "under_warranty": false, "serial_number": "350000000000006"}'),
  ('vehicles', 'bicycles', 'bicycle', 2800, 2, 'साइकिल, नए टायर', 'Bicycle with new tyres', '{"brand": "Hero", "model_year": 2022}'),
  ('appliances', 'cooling_heating', 'snow', 4300, 2, 'कूलर, 50 लीटर', 'Desert cooler, 50 litres', '{"brand": "Bajaj", "age_years": 2}'),
  ('sports_hobbies', 'music', 'musical-notes', 6400, 2, 'हारमोनियम, साढ़े तीन सप्तक', 'Harmonium, recently tuned', '{"age_years": 8}'),
  ('electronics', 'computers', 'laptop', 18500, 2, 'लैपटॉप, पढ़ाई के लिए बढ़िया', 'Laptop, good for studies', '{"brand": "Lenovo", "age_years": 3, "serial_number": "PF0000A1"}'),
  ('education_students', 'books', 'book', 850, 4, 'UPPSC की किताबों का पूरा सेट', 'Full set of UPPSC books', '{"class_or_exam": "UPPSC", "medium": "Hindi"}'),
  ('appliances', 'entertainment', 'tv', 8200, 2, '32 इंच का LED टीवी', '32 inch LED TV', '{"brand": "LG", "age_years": 3}'),
  ('electronics', 'cameras', 'camera', 21000, 2, 'DSLR कैमरा, दो लेंस', 'DSLR with two lenses', '{"brand": "Canon", "age_years": 5, "serial_number": "0420000017"}'),
  ('fresh_homemade', 'tiffin_services', 'restaurant', 2400, 20, 'घर का टिफ़िन, महीने भर', 'Home tiffin for a month', '{"food_type": "Veg", "home_delivery": true}'),
  ('fresh_homemade', 'grandmas_pantry', 'restaurant', 220, 30, 'आम का अचार, एक किलो', 'Mango pickle, one kilo', '{"food_type": "Veg"}'),
  ('fresh_homemade', 'farm_direct', 'nutrition', 320, 40, 'इलाहाबादी अमरूद, पाँच किलो', 'Surkha guavas, five kilos', '{"food_type": "Veg", "home_delivery": true}'),
  ('fresh_homemade', 'sweets_desserts', 'ice-cream', 480, 15, 'देसी घी के बेसन लड्डू', 'Besan laddoos in pure ghee', '{"food_type": "Veg"}'),
  ('education_students', 'books', 'book', 600, 1, 'कक्षा 12 की NCERT किताबें', 'NCERT books for class 12', '{"class_or_exam": "Class 12", "medium": "English"}'),
  ('education_students', 'class_notes', 'pencil', 350, 10, 'SSC के हाथ से लिखे नोट्स', 'Handwritten SSC notes', '{"class_or_exam": "SSC", "medium": "Hindi"}'),
  ('education_students', 'hostel_essentials', 'bed', 900, 1, 'फ़ोल्डिंग चारपाई और गद्दा', 'Folding cot with mattress', '{}'),
  ('vehicles', 'bicycles', 'bicycle', 5200, 1, 'गियर वाली साइकिल', 'Geared bicycle, 21 speeds', '{"brand": "Firefox", "model_year": 2023}'),
  ('vehicles', 'scooters', 'bicycle', 38000, 1, 'स्कूटी, एक ही मालिक', 'Scooter, single owner', '{"brand": "Honda", "model_year": 2019, "km_driven": 24000, "fuel_type": "Petrol", "registration_number": "UP70 ZZ 0001"}'),
  ('vehicles', 'cars', 'car', 265000, 1, 'छोटी कार, बीमा चालू', 'Hatchback with running insurance', '{"brand": "Maruti", "model_year": 2017, "km_driven": 61000, "fuel_type": "CNG", "registration_number": "UP70 ZZ 0002"}'),
  ('electronics', 'mobiles', 'phone-portrait', 4600, 1, '4G फ़ोन, बैटरी नई', '4G phone with a new battery', '{"brand": "Redmi", "storage_gb": 64, "serial_number": "350000000000014"}'),
  ('electronics', 'mobiles', 'phone-portrait', 11500, 1, '5G फ़ोन, वारंटी बाकी', '5G phone under warranty', '{"brand": "Realme", "storage_gb": 128, "under_warranty": true}'),
  ('electronics', 'mobile_accessories', 'headset', 700, 5, 'ब्लूटूथ हेडफ़ोन', 'Bluetooth headphones', '{"brand": "Boat", "age_years": 1}'),
  ('appliances', 'kitchen_electronics', 'cafe', 1300, 1, 'मिक्सर, तीन जार', 'Mixer grinder with three jars', '{"brand": "Sujata", "age_years": 3}'),
  ('appliances', 'cleaning', 'water', 5800, 1, 'वॉशिंग मशीन, 7 किलो', 'Washing machine, 7 kg', '{"brand": "Whirlpool", "age_years": 4}'),
  ('furniture_decor', 'living_room', 'bed', 6800, 1, 'दीवान, गद्दे के साथ', 'Diwan with its mattress', '{"material": "Wood", "age_years": 6}'),
  ('furniture_decor', 'dining', 'restaurant', 7500, 1, 'खाने की मेज़, चार कुर्सियाँ', 'Dining table with four chairs', '{"material": "Wood", "age_years": 5}'),
  ('furniture_decor', 'decor', 'bulb', 650, 8, 'पीतल का लैंप', 'Brass table lamp', '{"material": "Metal"}'),
  ('fashion_lifestyle', 'women', 'shirt', 3400, 1, 'बनारसी साड़ी, एक बार पहनी', 'Banarasi saree, worn once', '{}'),
  ('fashion_lifestyle', 'men', 'shirt', 2900, 1, 'शेरवानी, साफ़े के साथ', 'Sherwani with turban', '{"size": "40"}'),
  ('fashion_lifestyle', 'watches', 'watch', 1400, 1, 'कलाई घड़ी, स्टील की चेन', 'Wrist watch with steel strap', '{"brand": "Titan"}'),
  ('kids_baby', 'toys', 'balloon', 450, 1, 'लकड़ी के खिलौनों का डिब्बा', 'Box of wooden toys', '{"age_group": "1–3"}'),
  ('kids_baby', 'baby_gear', 'bed', 1800, 1, 'बच्चे का पालना', 'Baby cradle with net', '{"age_group": "0–1"}'),
  ('sports_hobbies', 'sports_gear', 'baseball', 2200, 1, 'क्रिकेट की पूरी किट', 'Full cricket kit', '{"brand": "SG", "age_years": 2}'),
  ('sports_hobbies', 'fitness', 'barbell', 1600, 1, 'डम्बल सेट, 20 किलो', 'Dumbbell set, 20 kg', '{"age_years": 1}'),
  ('sports_hobbies', 'gaming', 'game-controller', 1100, 2, 'गेम कंट्रोलर', 'Wireless game controller', '{"age_years": 1}'),
  ('miscellaneous', 'tools', 'hammer', 1500, 1, 'ड्रिल मशीन और औज़ार', 'Drill with a tool box', '{"age_years": 2}'),
  ('miscellaneous', 'luggage', 'briefcase', 1200, 2, 'बड़ा ट्रॉली बैग', 'Large trolley bag', '{"age_years": 1}'),
  ('miscellaneous', 'construction_leftovers', 'hammer', 380, 14, 'बची हुई टाइलें, प्रति डिब्बा', 'Leftover tiles, per box', '{}'),
  ('real_estate_sales', 'residential_sales', 'home', 4200000, 1, 'दो कमरों का फ़्लैट', 'Two-bedroom flat, second floor', '{"area_sqft": 950, "plot_number": "B-204"}'),
  ('real_estate_sales', 'agricultural_land', 'leaf', 1800000, 1, 'सड़क से लगा खेत', 'Farmland by the road', '{"area_sqft": 27000, "plot_number": "Gata 312"}'),
  ('health_medical', 'monitoring_devices', 'medkit', 900, 1, 'BP नापने की मशीन', 'Blood pressure monitor', '{"brand": "Omron", "under_warranty": true}'),
  ('health_medical', 'home_care_equipment', 'medkit', 3600, 1, 'फ़ोल्डिंग व्हीलचेयर', 'Folding wheelchair', '{}'),
  ('events_party', 'decorations', 'bulb', 150, 25, 'झालर वाली लाइटें', 'String lights, ten metres', '{"occasion": "Diwali"}'),
  ('events_party', 'gifting', 'gift', 90, 60, 'शगुन के लिफ़ाफ़े, दस का पैक', 'Shagun envelopes, pack of ten', '{"occasion": "Wedding"}'),
  ('business_industrial', 'office_liquidation', 'print', 5400, 2, 'लेज़र प्रिंटर', 'Laser printer from our office', '{"age_years": 3, "gst_invoice": true, "shop_name": "Sangam Traders"}'),
  ('business_industrial', 'shop_fittings', 'file-tray-stacked', 7800, 1, 'दुकान का शीशे वाला काउंटर', 'Glass shop counter', '{"age_years": 5, "shop_name": "Gupta General Store"}'),
  ('farming_gardening', 'seeds_bulbs', 'leaf', 60, 50, 'गेंदे और तुलसी की पौध', 'Marigold and tulsi saplings', '{"organic": true}'),
  ('farming_gardening', 'fertilizers_soil', 'leaf', 180, 30, 'केंचुआ खाद, दस किलो', 'Vermicompost, ten kilos', '{"organic": true}'),
  ('farming_gardening', 'irrigation', 'water', 3900, 1, 'पानी की मोटर, 1 HP', 'Water pump, 1 HP', '{}');

create function pg_temp.market_id(p_series int, p_n bigint) returns uuid language sql
return ('48000000-0000-4000-800' || p_series || '-' || lpad(p_n::text, 12, '0'))::uuid;
create function pg_temp.market_person(p_handle text) returns uuid language sql
return (select id from profiles where handle = p_handle);

-- The first ten are Thomas D'Souza's. The README's three people sell nothing.
with sellers as (
  select array_agg(id order by id) as ids from profiles
  where verification_level > 0 and not is_moderator and not is_admin and not is_banned
    and handle not in ('asha_tripathi', 'farheen_k', 'thomas_dsouza', 'ritu_saxena')
)
insert into market_listings (
  id, seller_id, city_id, neighborhood_id, locality, title, title_lang, description, description_lang,
  category_id, category_label, subcategory_id, subcategory_label, type, condition, is_negotiable, images,
  price_inr, pickup_location, latitude, longitude, location_label, fields,
  quantity_total, lifetime_stock_added, batches_paid, view_count, created_at
)
select
  pg_temp.market_id(0, number), seller.id, 'prayagraj', area.id, area.name,
  case round when 0 then title_hi when 1 then title_en else title_hi || ' (जल्दी बेचना है)' end, lang,
  case
    when stock > 9 and round = 1 then 'Ready in any quantity. Message a day ahead.'
    when stock > 9 then 'जितना चाहिए, मिल जाएगा। एक दिन पहले बता दें।'
    else (array[
      'बिल्कुल ठीक हालत में है। आकर देख लीजिए, पसंद आए तभी लीजिए।',
      'Well looked after. Selling because we are moving. Come and see it any evening.',
      'तबादला हो गया है, इसलिए बेच रहे हैं। दाम में थोड़ी गुंजाइश है।'
    ])[round + 1]
  end, lang,
  category.id, category.label, subcategory.id, subcategory.label,
  case subcategory.id when 'tiffin_services' then 'service' else 'product' end,
  case when stock > 9 then 'new' when round = 1 and n % 3 = 0 then 'like_new' else 'used' end, round <> 1 or n % 4 > 0,
  array(
    select 'http://localhost:8765/files/marketplace-photos/samples/' || picture || '-' || 1 + (n + round + turn) % 3 || '.jpg'
    from generate_series(0, 2) as turn
  ),
  round(price * (array[1, 1.2, 0.85])[round + 1], -1), area.name || ' चौराहे के पास',
  25.43 + number % 17 * 0.003, 81.82 + number % 13 * 0.004, area.name || ', Prayagraj', things.fields,
  stock, stock, ceil(stock / 10.0), number * 37 % 90,
  now() - case when number <= 10 then interval '20 days' else interval '40 minutes' end - number * 53 % 150 * interval '3 hours'
from things
cross join generate_series(0, 2) as round
cross join lateral (select n + 50 * round as number, case round when 1 then 'en' else 'hi' end as lang) as listed
cross join sellers
join profiles as seller on seller.id = case
  when number <= 10 then pg_temp.market_person('thomas_dsouza') else ids[1 + number * 7 % cardinality(ids)]
end
join neighborhoods as area on area.id = seller.home_neighborhood_id
join marketplace_categories as category on category.id = things.category
join marketplace_subcategories as subcategory on (subcategory.category_id, subcategory.id) = (category.id, things.subcategory);

insert into marketplace_listing_contacts (listing_id, contact_phone)
select listing.id, phone_e164 from market_listings as listing join profiles on profiles.id = seller_id;

-- Ritu Saxena has an offer in every status on Thomas's listings; offer 7 is 48000000-0000-4000-8001-000000000007.
insert into marketplace_offers (
  id, listing_id, buyer_id, seller_id, status, offered_price_inr, final_price_inr, listing_price_inr, buyer_note,
  meetup_location, buyer_confirmed, seller_confirmed, expires_at, completed_at, created_at, updated_at
)
select
  pg_temp.market_id(1, n), listing.id, pg_temp.market_person('ritu_saxena'), seller_id, state, price,
  case when n in (2, 3, 4, 8) then price end, price_inr, case n when 1 then 'क्या इतवार को देख सकती हूँ?' end,
  case when n in (3, 4, 8) then 'सुभाष चौराहा, सिविल लाइंस' end, n = 4, n = 4, made + interval '48 hours',
  case n when 4 then made + interval '5 hours' end, made, made + interval '1 hour'
from unnest(array[
  'pending', 'accepted', 'meetup_set', 'completed', 'declined', 'cancelled', 'expired', 'disputed', 'admin_cancelled'
]) with ordinality as states (state, n)
join market_listings as listing on listing.id = pg_temp.market_id(0, n)
cross join lateral (select round(price_inr * 0.9, -2)::int as price, now() - n * interval '9 hours' as made) as terms;

update market_listings set offer_count = 1, quantity_sold = (offer.status = 'completed')::int
from marketplace_offers as offer where listing_id = market_listings.id;
update market_listings set status = 'admin_removed' where id = pg_temp.market_id(0, 9);

insert into item_unlocks (module, item_id, owner_id, user_id, fee_nc, expires_at)
select 'market', id, seller_id, pg_temp.market_person('ritu_saxena'), 0, now() + interval '25 days'
from market_listings where id in (select pg_temp.market_id(0, n) from generate_series(1, 10) as n);
insert into item_saves (user_id, module, item_id)
select pg_temp.market_person('ritu_saxena'), 'market', pg_temp.market_id(0, n) from unnest(array[10, 27, 29]) as n;

insert into market_enquiries (listing_id, buyer_id) select item_id, user_id from item_unlocks where module = 'market';

insert into marketplace_messages (offer_id, sender_id, kind, message_type, message_text, payload, is_read, created_at)
select
  id, case when by_buyer then buyer_id else seller_id end, kind, type, words,
  jsonb_strip_nulls(jsonb_build_object('price_inr', offered_price_inr, 'quantity', quantity, 'location', meetup_location)),
  status <> 'pending', created_at + minutes * interval '1 minute'
from marketplace_offers, lateral (values
  (true, true, 0, 'offer_opened', 'offer_proposal', null),
  (true, true, 2, 'text', 'text', 'नमस्ते, क्या यह अभी भी है?'),
  (status not in ('pending', 'expired'), false, 14, 'text', 'text', 'जी हाँ। शाम को कभी भी देख लीजिए।'),
  (final_price_inr is not null, false, 20, 'accept', 'offer_accepted', null),
  (meetup_location is not null, true, 30, 'meetup_set', 'system', null),
  (status = 'completed', false, 300, 'complete', 'system', null),
  (status = 'declined', false, 20, 'decline', 'offer_declined', null),
  (status like '%cancelled', true, 40, 'cancel', 'system', null)
) as line (happened, by_buyer, minutes, kind, type, words)
where happened;

insert into marketplace_messages (enquiry_id, sender_id, message_text, created_at)
select market_enquiries.id, pg_temp.market_person(handle), words, now() - ago
from market_enquiries, (values
  ('ritu_saxena', 'Does the battery still hold its charge?', interval '3 hours'),
  ('thomas_dsouza', 'Yes, and there is a spare one in the bag.', '170 minutes')
) as line (handle, words, ago)
where listing_id = pg_temp.market_id(0, 10);

insert into marketplace_disputes (offer_id, city_id, filed_by, filed_against, reason, description, offer_status)
select id, 'prayagraj', buyer_id, seller_id, 'item_not_as_described', 'सेट में दो किताबें कम हैं, जबकि पूरा सेट लिखा था।', 'meetup_set'
from marketplace_offers where status = 'disputed';

insert into marketplace_ratings (offer_id, listing_id, rater_id, rated_user_id, overall, communication, punctuality, comment)
select id, listing_id, seller_id, buyer_id, 9, 9, 10, 'Came on time.' from marketplace_offers where status = 'completed';

insert into marketplace_product_ratings (
  offer_id, listing_id, rater_id, condition_score, accuracy_score, value_score, cleanliness_score, comment
)
select id, listing_id, buyer_id, 8, 10, 8, 10, 'टायर सच में नए हैं।' from marketplace_offers where status = 'completed';

insert into marketplace_comments (id, listing_id, user_id, text, parent_id, created_at)
select pg_temp.market_id(2, n), pg_temp.market_id(0, 1), pg_temp.market_person(handle), words, pg_temp.market_id(2, parent), now() - ago
from (values
  (1, 'priya_pandey', 'क्या गद्दा भी साथ में है?', null::int, interval '2 days'),
  (2, 'thomas_dsouza', 'No, only the bed. It comes apart for transport.', 1, '40 hours')
) as line (n, handle, words, parent, ago);

drop table things;
drop function pg_temp.market_id, pg_temp.market_person;
