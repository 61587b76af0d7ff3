-- Listing 7 has the id 46000000-0000-4000-8000-000000000007. Each thing below is on offer twice, by two owners: as 1 to 60
-- in Hindi, as 61 to 120 in English. Vikram Singh owns 1 to 12.
create temporary table things (
  n int generated always as identity, item_type text, title_hi text, title text, about text, rupees int, deposit int,
  stock int, answers jsonb
);
insert into things (item_type, title_hi, title, about, rupees, deposit, stock, answers) values
  ('camera', 'DSLR कैमरा, 18-55 लेंस के साथ', 'DSLR camera with kit lens', 'दो बैटरी, चार्जर और बैग साथ में। शादी या घूमने के लिए बढ़िया।', 500, 2000, 2, '{"brand": "Canon", "model": "200D", "state": "Like new", "included": "2 batteries, bag", "id_needed": true}'),
  ('projector', 'प्रोजेक्टर और 100 इंच का पर्दा', 'Projector with 100-inch screen', 'छत पर मैच या फ़िल्म देखने के लिए। HDMI तार साथ में।', 600, 1500, 1, '{"brand": "Epson", "state": "Good", "included": "Screen, HDMI cable"}'),
  ('bike', 'स्प्लेंडर बाइक, रोज़ के हिसाब से', 'Splendor bike by the day', 'काग़ज़ पूरे हैं, सर्विस इसी महीने हुई है। पेट्रोल आपका।', 350, 1000, 3, '{"brand": "Hero", "fuel_type": "Petrol", "year": "2021", "km_per_day": "120", "helmet": true}'),
  ('sound_system', 'पार्टी स्पीकर और दो माइक', 'Party speaker with two mics', 'जन्मदिन, कीर्तन या छोटी सभा के लिए काफ़ी। बैटरी से छह घंटे।', 700, 2000, 1, '{"brand": "Ahuja", "state": "Good", "included": "2 mics, stand"}'),
  ('drill_hammer', 'हैमर ड्रिल, पूरे बिट सेट के साथ', 'Hammer drill with bit set', 'दीवार और कंक्रीट दोनों में चलती है।', 150, 500, 2, '{"state": "Good", "included": "13 bits"}'),
  ('tent_camping', 'चार लोगों का कैंपिंग टेंट', 'Camping tent for four', 'पानी नहीं आता, दस मिनट में लग जाता है।', 250, 1000, 4, '{"state": "Like new", "included": "Pegs, mat"}'),
  ('laptop', 'पढ़ाई और परीक्षा के लिए लैपटॉप', 'Laptop for study and exams', '8 GB रैम, बैटरी चार घंटे चलती है।', 300, 5000, 2, '{"brand": "Lenovo", "state": "Good", "id_needed": true}'),
  ('wheelchair', 'मुड़ने वाली व्हीलचेयर', 'Folding wheelchair', 'हल्की है, ऑटो में आ जाती है। संगम स्नान के लिए भी ले जाते हैं।', 600, 1000, 3, '{"state": "Good", "cleaned": true, "delivery": true, "delivery_charge": "100"}'),
  ('car_self_drive', 'स्विफ़्ट कार, ख़ुद चलाएँ', 'Swift, self-drive', 'AC चालू, फ़ास्टैग लगा है। लाइसेंस दिखाना होगा।', 1800, 5000, 1, '{"brand": "Maruti", "fuel_type": "Petrol", "year": "2020", "seats": 5, "transmission": "Manual", "km_per_day": "250"}'),
  ('pg_room', 'छात्रों का हॉस्टल, यूनिवर्सिटी के पास', 'Students'' hostel near the university', 'पढ़ने का शांत कमरा अलग है। इन्वर्टर और RO का पानी। गेट रात दस बजे बंद होता है।', 3500, 3000, 1, '{"for_whom": "Boys", "food_included": true, "meals": ["Breakfast", "Dinner"], "amenities": ["Wi-Fi", "RO water", "Power backup"], "electricity": "By meter"}'),
  ('flat_rental', '2 BHK फ़्लैट, बालकनी के साथ', '2 BHK flat with a balcony', 'दूसरी मंज़िल, सुबह की धूप आती है। बाज़ार और स्कूल पैदल दूरी पर।', 12000, 24000, 1, '{"bhk": "2 BHK", "furnishing": "Semi-Furnished", "tenant_pref": "Family", "bathrooms": 2, "parking": true, "amenities": ["Lift", "CCTV"]}'),
  ('scooter', 'एक्टिवा स्कूटर, हेलमेट के साथ', 'Activa scooter with helmet', 'शहर घूमने के लिए सबसे आसान। सेल्फ़ स्टार्ट।', 300, 1000, 1, '{"brand": "Honda", "fuel_type": "Petrol", "year": "2022", "km_per_day": "80", "helmet": true}'),
  ('pg_room', 'लड़कियों का PG, घर जैसा खाना', 'Girls'' PG with home food', 'मकान मालकिन नीचे ही रहती हैं। कोचिंग पाँच मिनट दूर।', 4000, 4000, 1, '{"for_whom": "Girls", "food_included": true, "meals": ["Breakfast", "Lunch", "Dinner"], "amenities": ["Wi-Fi", "CCTV"]}'),
  ('flat_rental', 'एक कमरा और रसोई, अलग रास्ता', 'One room and kitchen, own entrance', 'नौकरीपेशा या छात्र के लिए। पानी चौबीस घंटे।', 4500, 4500, 1, '{"bhk": "1 RK", "furnishing": "Unfurnished", "bathrooms": 1, "electricity": "By meter"}'),
  ('flat_rental', '3 BHK मकान, आँगन और गैराज', '3 BHK house with courtyard', 'पूरा भूतल। आँगन में अमरूद का पेड़ है।', 18000, 36000, 1, '{"bhk": "3 BHK", "furnishing": "Fully Furnished", "bathrooms": 3, "parking": true}'),
  ('co_living', 'नौकरीपेशा लोगों के लिए साझा फ़्लैट', 'Shared flat for working people', 'साझा रसोई, रोज़ सफ़ाई।', 5000, 5000, 1, '{"for_whom": "Anyone", "amenities": ["Wi-Fi", "AC"], "parking": true}'),
  ('shop_retail', 'मेन रोड पर दुकान', 'Shop on the main road', 'शटर नया है, सामने गाड़ी खड़ी करने की जगह।', 15000, 45000, 1, '{"area_sqft": "220", "floor": "Ground", "road_facing": true, "lock_in_months": 11}'),
  ('office_space', 'चार मेज़ों वाला ऑफ़िस', 'Office with four desks', 'वकील या CA के लिए ठीक। एक केबिन अलग।', 11000, 22000, 1, '{"area_sqft": "400", "floor": "1st", "washroom": true}'),
  ('warehouse', 'सूखा गोदाम, ट्रक अंदर तक', 'Dry godown, trucks drive in', 'चौकीदार रहता है। सीलन नहीं है।', 20000, 40000, 1, '{"area_sqft": "1800", "floor": "Ground", "parking": true}'),
  ('parking_slot', 'छत वाली कार पार्किंग', 'Covered car parking', 'गेट पर ताला और कैमरा।', 1200, 0, 5, '{"floor": "Ground", "lock_in_months": 1}'),
  ('car_with_driver', 'अर्टिगा, ड्राइवर के साथ', 'Ertiga with driver', 'अयोध्या, काशी, चित्रकूट के लिए। टोल अलग।', 3200, 0, 2, '{"brand": "Maruti", "fuel_type": "CNG", "seats": 7, "km_per_day": "250"}'),
  ('cycle', 'गियर वाली साइकिल', 'Geared cycle', 'ताला और लाइट साथ में।', 80, 500, 6, '{"brand": "Hero", "year": "2023"}'),
  ('truck_tempo', 'सामान ढोने के लिए छोटा टेम्पो', 'Mini tempo for shifting', 'घर बदलने के लिए। मज़दूर कहने पर मिल जाएँगे।', 1500, 0, 1, '{"brand": "Tata", "fuel_type": "Diesel", "operator": true}'),
  ('ev_scooter', 'बैटरी वाला स्कूटर', 'Electric scooter', 'एक चार्ज में 80 किलोमीटर। चार्जर साथ में।', 250, 1500, 3, '{"brand": "TVS", "fuel_type": "Electric", "year": "2024", "helmet": true}'),
  ('lens', '70-200 ज़ूम लेंस', '70-200 zoom lens', 'शीशे पर कोई खरोंच नहीं।', 800, 8000, 1, '{"brand": "Sigma", "state": "Like new", "id_needed": true}'),
  ('drone', 'शादी की शूटिंग के लिए ड्रोन', 'Drone for wedding shoots', '4K वीडियो, तीन बैटरी।', 2500, 10000, 1, '{"state": "Good", "included": "3 batteries"}'),
  ('gaming_console', 'गेमिंग कंसोल, दो कंट्रोलर', 'Gaming console, two controllers', 'क्रिकेट और फ़ुटबॉल के गेम पड़े हैं।', 450, 4000, 2, '{"brand": "Sony", "state": "Good"}'),
  ('lighting_setup', 'वीडियो की लाइटें और स्टैंड', 'Video lights with stands', 'दो सॉफ़्टबॉक्स और एक रिंग लाइट।', 350, 1000, 1, '{"brand": "Godox", "state": "Good"}'),
  ('dj_setup', 'बारात और संगीत के लिए DJ', 'DJ for baraat and sangeet', 'चार स्पीकर, लाइट और डांस फ़्लोर। रात दस बजे तक।', 8000, 0, 2, '{"bundle_size": "Full Setup", "guests": "300", "operator": true}'),
  ('decorator', 'फूलों से मंडप की सजावट', 'Flower decoration for the mandap', 'गेंदा और रजनीगंधा, उसी सुबह मंडी से।', 12000, 0, 1, '{"bundle_size": "Full Setup", "included": "Mandap, gate, stage"}'),
  ('generator', '15 kVA साइलेंट जनरेटर', '15 kVA silent generator', 'डीज़ल अलग से। आदमी साथ रहेगा।', 2500, 0, 2, '{"bundle_size": "Single Item", "operator": true}'),
  ('tents_chairs', 'शामियाना और सौ कुर्सियाँ', 'Shamiana and a hundred chairs', 'लगाना और उतारना हमारा काम।', 4500, 1000, 3, '{"bundle_size": "Full Setup", "guests": "100", "delivery": true}'),
  ('venue_banquet', 'लॉन के साथ बारातघर', 'Banquet hall with lawn', 'छह कमरे, हलवाई के लिए अलग जगह।', 55000, 10000, 1, '{"guests": "500", "included": "6 rooms, kitchen"}'),
  ('photographer', 'शादी और सगाई की फ़ोटोग्राफ़ी', 'Wedding and engagement photography', 'एल्बम बीस दिन में।', 15000, 0, 1, '{"included": "Album, video"}'),
  ('catering', 'पूड़ी-सब्ज़ी से चाट तक कैटरिंग', 'Catering, from puri-sabzi to chaat', 'शुद्ध शाकाहारी। बर्तन और परोसने वाले साथ।', 25000, 0, 1, '{"guests": "100"}'),
  ('mehndi_makeup', 'दुल्हन की मेहंदी', 'Bridal mehndi', 'घर पर आकर लगाती हूँ, अपनी घोली हुई मेहंदी से।', 3100, 0, 1, '{"included": "Hands and feet"}'),
  ('tile_cutter', 'टाइल काटने की मशीन', 'Tile cutter', 'नया ब्लेड लगा है।', 200, 800, 2, '{"state": "Good"}'),
  ('ladder_scaffolding', '20 फ़ुट की एल्युमिनियम सीढ़ी', '20-foot aluminium ladder', 'पुताई और झालर लगाने के लिए।', 100, 500, 4, '{"state": "Well used", "delivery": true}'),
  ('mixer_machine', 'कंक्रीट मिक्सर', 'Concrete mixer', 'छत ढलाई के लिए, चलाने वाले के साथ।', 1800, 0, 1, '{"state": "Good", "operator": true}'),
  ('welder', 'हल्की वेल्डिंग मशीन', 'Portable welding machine', 'घर की बिजली पर चलती है।', 300, 1500, 1, '{"state": "Good", "included": "Holder, mask"}'),
  ('sofa_set', 'पाँच सीट का सोफ़ा', 'Five-seater sofa', 'कवर धुले हुए हैं।', 900, 2000, 1, '{"material": "Wood", "state": "Good", "lock_in_months": 3}'),
  ('bed', 'गद्दे के साथ तख़्त', 'Single bed with mattress', 'छात्रों के कमरे के नाप का।', 250, 500, 8, '{"material": "Wood", "state": "Good", "delivery": true}'),
  ('fridge', '190 लीटर का फ़्रिज', '190-litre fridge', 'ख़राब हो तो मरम्मत हमारी।', 600, 1500, 3, '{"state": "Good", "delivery": true, "delivery_charge": "200"}'),
  ('ac', 'डेढ़ टन का विंडो AC', '1.5-ton window AC', 'स्टेबलाइज़र और फ़िटिंग शामिल।', 1600, 3000, 4, '{"state": "Good", "lock_in_months": 3}'),
  ('washing_machine', 'सेमी-ऑटोमैटिक वॉशिंग मशीन', 'Semi-automatic washing machine', 'सात किलो की।', 500, 1500, 2, '{"state": "Well used"}'),
  ('lehenga', 'लाल ज़री का दुल्हन लहंगा', 'Red zari bridal lehenga', 'एक बार पहना है। नाप के हिसाब से कस दिया जाएगा।', 3500, 5000, 1, '{"size": "M", "gender": "Women", "colour": "लाल", "cleaned": true}'),
  ('sherwani', 'क्रीम शेरवानी, साफ़े के साथ', 'Cream sherwani with safa', 'दुपट्टा और माला भी साथ।', 2000, 3000, 2, '{"size": "L", "gender": "Men", "colour": "क्रीम", "cleaned": true}'),
  ('jewellery', 'कुंदन का दुल्हन सेट', 'Kundan bridal set', 'हार, झुमके, टीका और नथ। असली सोना नहीं है।', 900, 2000, 1, '{"size": "Free Size", "gender": "Women", "cleaned": true}'),
  ('saree_designer', 'बनारसी सिल्क साड़ी', 'Banarasi silk saree', 'फ़ॉल और पीको हो चुका है।', 700, 1500, 1, '{"size": "Free Size", "colour": "हरा", "cleaned": true}'),
  ('hospital_bed', 'मरीज़ का पलंग, सिरहाना उठने वाला', 'Hospital bed with raised back', 'रेलिंग और गद्दा साथ। उसी दिन पहुँचा देंगे।', 1800, 3000, 3, '{"state": "Good", "cleaned": true, "delivery": true}'),
  ('oxygen_concentrator', '5 लीटर ऑक्सीजन मशीन', '5-litre oxygen concentrator', 'नली नई देंगे और चलाना सिखा देंगे।', 4000, 8000, 2, '{"state": "Like new", "cleaned": true, "delivery": true}'),
  ('helper_general', 'सामान उठाने के लिए मददगार', 'Helper for lifting and shifting', 'सुबह आठ से शाम छह बजे तक।', 70, 0, 1, '{"experience_years": "4", "languages": ["Hindi", "Bhojpuri"]}'),
  ('skilled_worker', 'बिजली मिस्त्री', 'Electrician', 'वायरिंग, पंखा, इन्वर्टर।', 120, 0, 1, '{"experience_years": "12", "own_tools": true, "languages": ["Hindi"]}'),
  ('exam_prep_books', 'UPSC और PCS की पूरी किताबें', 'Full set of UPSC and PCS books', 'बाईस किताबें, कहीं-कहीं पेंसिल के निशान।', 300, 1000, 2, '{"subject": "General Studies", "state": "Good"}'),
  ('musical_instrument', 'रियाज़ के लिए हारमोनियम', 'Harmonium for practice', 'सुर मिले हुए हैं।', 500, 2000, 1, '{"state": "Good"}'),
  ('cricket_kit', 'पूरी टीम की क्रिकेट किट', 'Cricket kit for a whole team', 'तीन बल्ले, पैड, दस्ताने और स्टंप।', 300, 1000, 2, '{"state": "Well used"}'),
  ('treadmill', 'घर के लिए ट्रेडमिल', 'Treadmill for home', 'मोड़कर कोने में रख सकते हैं।', 1500, 4000, 1, '{"state": "Good"}'),
  ('stroller', 'बच्चे की गाड़ी', 'Baby stroller', 'एक हाथ से मुड़ती है, धूप का हुड लगा है।', 350, 800, 1, '{"age_group": "1 to 3", "cleaned": true}'),
  ('crib_cot', 'मच्छरदानी वाला पालना', 'Cradle with mosquito net', 'सागौन का, बिना आवाज़ के झूलता है।', 300, 700, 1, '{"age_group": "Under 1", "cleaned": true}'),
  ('other_misc', 'भंडारे के बड़े बर्तन', 'Big pots for a community meal', 'दो भगोने, कड़ाही और भट्टी।', 400, 1000, 2, '{"custom_name": "बर्तन", "state": "Well used"}');

create function pg_temp.person(n int) returns uuid language sql
return ('00000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid;
create function pg_temp.listing(n int) returns uuid language sql
return ('46000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid;

insert into rental_items (
  id, owner_id, category, subcategory, city_id, neighborhood_id, title, description_text, specifications, photos,
  listing_kind, condition, terms_text, pickup_location, lat, lng, address_fuzzy_lat, address_fuzzy_lng, pricing_unit,
  price_per_day_paise, security_deposit_paise, deposit_mode, inventory_mode, units_total, active_until, created_at
)
select
  pg_temp.listing(nth), owner.id, parent_id, item_type, 'prayagraj', area.id,
  case round when 0 then title_hi else title end, about, answers || jsonb_build_object('pricing_unit', pricing_unit),
  array(
    select 'http://localhost:8765/files/rental-photos/samples/' || picture || '.jpg'
    from unnest(array[
      case when parent_id in ('residential', 'commercial') then parent_id || '-' || 3 + nth % 3 else icon end,
      parent_id || '-1', parent_id || '-2'
    ]) as picture
  ),
  case inventory_mode when 'none' then 'service' else 'product' end,
  case answers ->> 'state' when 'Like new' then 'like_new' when 'Good' then 'used' when 'Well used' then 'well_used' end,
  case when deposit > 0 then 'पहचान पत्र साथ लाएँ। टूट-फूट का खर्च डिपॉज़िट से कटेगा।' end,
  format('मकान %s, पानी की टंकी के पास, %s', 10 + nth, area.name), lat, lng, lat + 0.002, lng - 0.002, pricing_unit,
  (rupees + round * round(rupees * 0.15, -1)) * 100, deposit * 100, case deposit when 0 then 'none' else 'direct' end,
  inventory_mode, stock, india_day() + 20 + nth % 60, now() - (nth * 37 % 120 + 120) * interval '3 hours'
from things
cross join generate_series(0, 1) as round
cross join lateral (select n + 60 * round as nth) as numbered
cross join lateral (select 25.42 + nth * 13 % 60 / 1000.0 as lat, 81.82 + nth * 29 % 60 / 1000.0 as lng) as pin
join rental_categories as kind on kind.id = item_type
join profiles as owner on owner.id = pg_temp.person(case
  when nth <= 12 then 9 else (array[7, 10, 12, 16, 19, 22, 24, 27, 30, 33, 36, 38, 42, 46, 51, 56, 57, 58])[1 + nth % 18]
end)
cross join lateral (
  select id, name from neighborhoods where city_id = 'prayagraj' order by id offset nth * 5 % 12 limit 1
) as area;

insert into rental_units (
  id, item_id, label, unit_kind, specs, price_paise, security_deposit_paise, units_total, units_occupied, sort_order
)
select
  overlay(item.id::text placing (8000 + place)::text from 20)::uuid, item.id, label, 'room',
  jsonb_build_object('sharing', label, 'attached_bathroom', place = 1), price_per_day_paise + more * 100,
  price_per_day_paise + more * 100, total, taken, place * 10
from rental_items as item,
  (values (1, 'Single', 4500, 3, 1), (2, 'Double sharing', 1500, 8, 5), (3, 'Triple sharing', 0, 6, 6)) as room (place, label, more, total, taken)
where inventory_mode = 'units';

-- Taken, paused, expired.
update rental_items
set availability_state = 'unavailable', unavailable_reason = 'अभी किराये पर है', expected_free_on = india_day() + 10
where id in (select pg_temp.listing(n) from unnest(array[12, 26, 46, 75]) as n);
update rental_items set units_occupied = units_total where id in (select pg_temp.listing(n) from unnest(array[27, 44, 84]) as n);
update rental_items set units_occupied = 2 where id in (select pg_temp.listing(n) from unnest(array[20, 22, 42]) as n);
update rental_items set is_active = false where id in (select pg_temp.listing(n) from generate_series(113, 116) as n);
update rental_items set active_until = india_day() - 3 where id in (select pg_temp.listing(n) from generate_series(117, 120) as n);
insert into rental_waitlist (item_id, user_id) values (pg_temp.listing(12), pg_temp.person(20)), (pg_temp.listing(12), pg_temp.person(26));

insert into rental_comments (rental_id, user_id, text, created_at)
select pg_temp.listing(n), pg_temp.person(author), text, now() - place * interval '9 hours'
from generate_series(1, 60, 3) as n,
  (values (3, 20, 'क्या रविवार को भी देखने आ सकते हैं?'), (2, 31, 'मैंने लिया था, जैसा बताया वैसा ही निकला।'), (1, 40, 'Polite owner, no fuss.'))
    as said (place, author, text)
where place >= n % 4;

-- From rentals of long ago, whose requests are no longer kept.
with past as (
  select item.id, owner_id, pg_temp.person(rater) as rater_id, 3 + (n + rater) % 3 as stars
  from generate_series(10, 110, 3) as n join rental_items as item on item.id = pg_temp.listing(n), unnest(array[29, 45, 49]) as rater
  where rater % 5 > 0 or n % 2 = 0
), of_things as (
  insert into rental_product_ratings (item_id, rater_id, condition_score, accuracy_score, value_score)
  select id, rater_id, stars, 5, 4 from past
)
insert into rental_person_ratings (rater_id, rated_id, score) select rater_id, owner_id, least(stars + 1, 5) * 2 from past;

-- Swati Bajpai has asked Vikram for listings 1 to 9, and each request is in another status. They take the real steps, so
-- that the cards are the real ones.
create temporary table deals as
select n, overlay(pg_temp.listing(n)::text placing '9000' from 20)::uuid as id, status, steps, starts_in
from (values
  (1, 'pending', 0, 3), (2, 'approved', 1, 2), (3, 'deposit_paid', 2, 1), (4, 'handoff_unverified', 2, -1), (5, 'active', 3, -1),
  (6, 'return_initiated', 4, -3), (7, 'completed', 5, -6), (8, 'declined', 0, 1), (9, 'cancelled', 1, 1)
) as deal (n, status, steps, starts_in);

insert into item_unlocks (module, item_id, owner_id, user_id, fee_nc, expires_at)
select 'rentals', id, owner_id, pg_temp.person(39), 0, now() + interval '22 days'
from rental_items where id in (select pg_temp.listing(n) from generate_series(1, 11) as n);

create function pg_temp.act_as(n int) returns text language sql
return set_config('request.jwt.claims', jsonb_build_object('sub', pg_temp.person(n))::text, true);

do $$
declare
  renter constant int := 39;
  owner constant int := 9;
  deal record;
  opened rental_messages;
begin
  for deal in select * from deals order by n loop
    perform pg_temp.act_as(renter);
    perform rentals_request_create(
      pg_temp.listing(deal.n), india_day() + 5, india_day() + 8, 'नमस्ते, घर के कार्यक्रम के लिए चाहिए।'
    );
    -- The request gets its fixed id, and its first card follows.
    delete from rental_messages where request_id in (select id from rental_requests where item_id = pg_temp.listing(deal.n))
    returning * into opened;
    update rental_requests set id = deal.id where id = opened.request_id;
    opened.request_id := deal.id;
    insert into rental_messages select (opened).*;
    perform rentals_send_message(deal.id, 'क्या सुबह दस बजे मिल सकता है?');

    perform pg_temp.act_as(owner);
    if deal.status = 'declined' then
      perform rentals_request_owner_decide(deal.id, false, 'उन दिनों मैं शहर से बाहर हूँ।');
    elsif deal.steps >= 1 then
      perform rentals_send_message(deal.id, 'जी, दस बजे आ जाइए।');
      perform rentals_request_owner_decide(deal.id, true);
    end if;
    if deal.steps >= 2 then
      perform pg_temp.act_as(renter);
      perform rentals_request_accept_agreement(deal.id);
      perform rentals_request_promise_cash_deposit(deal.id);
      perform pg_temp.act_as(owner);
      perform rentals_request_confirm_cash_received(deal.id);
    end if;
    if deal.steps >= 3 then
      insert into rental_handover_secrets (request_id, stage) values (deal.id, 'pickup');
      perform rental_handover_verify_code(deal.id, 'pickup', (
        select handover_code(key, now()) from rental_handover_secrets where request_id = deal.id
      ));
    end if;
    perform pg_temp.act_as(renter);
    if deal.steps >= 4 then
      perform rentals_request_initiate_return(deal.id);
    end if;
    if deal.steps >= 5 then
      perform pg_temp.act_as(owner);
      perform rentals_request_complete(deal.id);
      perform pg_temp.act_as(renter);
      perform rentals_request_renter_confirmed_cash_return(deal.id);
      perform pg_temp.act_as(owner);
      perform rentals_rate_person(deal.id, 10, 'समय पर लौटाया।');
    elsif deal.status = 'cancelled' then
      perform rentals_request_cancel(deal.id, 'कार्यक्रम टल गया।');
    end if;
  end loop;
  perform set_config('request.jwt.claims', '', true);
end $$;

update rental_requests as request
set
  status = deals.status, start_date = india_day() + starts_in, end_date = india_day() + starts_in + 3,
  created_at = now() - (n * n * 2) * interval '1 hour'
from deals where deals.id = request.id;
update rental_messages as message
set created_at = now() - (n * n * 2) * interval '1 hour' + (place - 1) * n * interval '7 minutes', is_read = n > 2
from deals, (select id, row_number() over (partition by request_id order by created_at) as place from rental_messages) as ordered
where deals.id = request_id and ordered.id = message.id;
delete from notifications where type like 'rental\_%' and user_id in (pg_temp.person(9), pg_temp.person(39));

insert into rental_handover_photos (request_id, uploaded_by, photo_url)
select request.id, request.owner_id, photos[1]
from rental_requests as request join rental_items as item on item.id = item_id where picked_up_at is not null;

insert into rental_disputes (
  id, request_id, item_id, city_id, filed_by, filed_against, filer_role, reason, description, status, response_text,
  response_at, auto_close_at, resolution, resolution_note, resolved_at, resolved_by, created_at
)
select
  overlay(pg_temp.listing(nth)::text placing 'a000' from 20)::uuid, deals.id, pg_temp.listing(n), 'prayagraj',
  pg_temp.person(case filer when 'owner' then 9 else 39 end), pg_temp.person(case filer when 'owner' then 39 else 9 end),
  filer, reason, description, dispute.status, reply, case when reply is not null then filed + interval '3 hours' end,
  filed + interval '48 hours', outcome, note, case when outcome is not null then filed + interval '20 hours' end,
  case when outcome is not null then pg_temp.person(3) end, filed
from (values
  (1, 5, 'open', 5, 'owner', 'payment_issue', 'सामान ले गईं, पर किराया अब तक नहीं मिला।', null, null, null),
  (2, 6, 'responded', 20, 'renter', 'item_not_as_described', 'टेंट में रात भर पानी टपकता रहा।', 'ऊपर का कवर थैले में ही रखा था, लगाया नहीं गया।', null, null),
  (3, 7, 'under_review', 55, 'owner', 'item_damaged', 'लैपटॉप का चार्जर टूटा हुआ लौटा।', null, null, null),
  (4, 7, 'resolved', 70, 'renter', 'payment_issue', 'डिपॉज़िट में से पाँच सौ रुपये काट लिए।', 'चार्जर के पैसे काटे हैं।', 'split', 'दोनों आधा-आधा खर्च उठाएँ।'),
  (5, 9, 'dismissed', 90, 'owner', 'other', 'आख़िरी समय पर बुकिंग रद्द कर दी।', null, 'dismiss', 'पिकअप से पहले रद्द करना नियम के अंदर है।')
) as dispute (nth, n, status, hours_ago, filer, reason, description, reply, outcome, note)
join deals using (n), lateral (select now() - hours_ago * interval '1 hour' as filed) as time;

drop table things, deals;
drop function pg_temp.act_as, pg_temp.listing, pg_temp.person;

-- The handovers above were counted as tries.
delete from public.counted_tries where what = 'rental_code';
