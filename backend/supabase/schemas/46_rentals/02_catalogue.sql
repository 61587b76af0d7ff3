-- The categories, questions and prices that a project begins with.

-- The questions leave out what the app's quick fields (`fields`) ask already.
with question (key, type, label, label_hi, options, options_hi, more) as (values
  ('bathrooms', 'counter', 'Bathrooms', 'बाथरूम', null, null, '{"min": 1, "max": 10, "default": 1}'),
  ('amenities', 'multiselect', 'Amenities', 'सुविधाएँ', 'Wi-Fi|AC|Cooler|Power backup|RO water|Lift|CCTV',
    'वाई-फ़ाई|AC|कूलर|इन्वर्टर|RO का पानी|लिफ़्ट|CCTV', '{}'),
  ('parking', 'boolean', 'Parking', 'पार्किंग', null, null, '{}'),
  ('electricity', 'select', 'Electricity bill', 'बिजली का बिल', 'Included|By meter|Fixed amount', 'किराये में शामिल|मीटर से|तय रकम', '{}'),
  ('for_whom', 'select', 'For whom', 'किसके लिए', 'Boys|Girls|Anyone', 'लड़के|लड़कियाँ|कोई भी', '{"required": true}'),
  ('food_included', 'boolean', 'Food included', 'खाना शामिल', null, null, '{}'),
  ('meals', 'multiselect', 'Meals', 'कौन सा खाना', 'Breakfast|Lunch|Dinner', 'नाश्ता|दोपहर का|रात का',
    '{"show_if": {"key": "food_included", "truthy": true}}'),
  ('rules', 'textarea', 'House rules', 'घर के नियम', null, null, '{}'),
  ('washroom', 'boolean', 'Washroom', 'शौचालय', null, null, '{}'),
  ('road_facing', 'boolean', 'On the main road', 'मेन रोड पर', null, null, '{}'),
  ('lock_in_months', 'counter', 'Minimum months', 'कम से कम महीने', null, null, '{"min": 0, "max": 24}'),
  ('year', 'number', 'Year of make', 'किस साल का है', null, null, '{"min": 1990, "max": 2100, "placeholder": "2022"}'),
  ('km_per_day', 'number', 'Kilometres included a day', 'रोज़ के किलोमीटर', null, null, '{"unit": "km", "min": 0}'),
  ('helmet', 'boolean', 'Helmet included', 'हेलमेट साथ में', null, null, '{}'),
  ('seats', 'counter', 'Seats', 'सीटें', null, null, '{"min": 2, "max": 30, "default": 5}'),
  ('transmission', 'select', 'Gears', 'गियर', 'Manual|Automatic', 'मैनुअल|ऑटोमैटिक', '{}'),
  ('state', 'select', 'Condition', 'हालत', 'Like new|Good|Well used', 'नए जैसा|अच्छी|काफ़ी इस्तेमाल हुआ', '{}'),
  ('included', 'text', 'What comes with it', 'साथ में क्या मिलेगा', null, null, '{"voice_input": true}'),
  ('id_needed', 'boolean', 'ID proof needed', 'पहचान पत्र ज़रूरी', null, null, '{}'),
  ('delivery', 'boolean', 'Home delivery', 'घर तक पहुँचाएँगे', null, null, '{}'),
  ('delivery_charge', 'money', 'Delivery charge', 'पहुँचाने का खर्च', null, null,
    '{"min": 0, "show_if": {"key": "delivery", "truthy": true}}'),
  ('operator', 'boolean', 'Operator included', 'चलाने वाला साथ में', null, null, '{}'),
  ('guests', 'number', 'For how many guests', 'कितने मेहमानों के लिए', null, null, '{"min": 1}'),
  ('colour', 'text', 'Colour', 'रंग', null, null, '{}'),
  ('cleaned', 'boolean', 'Cleaned before each rental', 'हर बार साफ़ करके', null, null, '{}'),
  ('own_tools', 'boolean', 'Brings own tools', 'अपने औज़ार साथ', null, null, '{}'),
  ('languages', 'multiselect', 'Languages', 'भाषाएँ', 'Hindi|English|Urdu|Bhojpuri', 'हिंदी|अंग्रेज़ी|उर्दू|भोजपुरी', '{}'),
  ('age_group', 'select', 'Age', 'उम्र', 'Under 1|1 to 3|3 to 6|Over 6', '1 साल से कम|1 से 3 साल|3 से 6 साल|6 साल से ऊपर', '{}'),
  ('subject', 'text', 'Subject or class', 'विषय या कक्षा', null, null, '{}')
),
form (category_id, keys) as (values
  ('residential', 'bathrooms amenities parking electricity rules'),
  ('pg_room', 'for_whom food_included meals amenities electricity rules'),
  ('co_living', 'for_whom amenities parking electricity rules'),
  ('commercial', 'road_facing washroom parking electricity lock_in_months'),
  ('vehicles', 'year km_per_day helmet id_needed delivery delivery_charge'),
  ('car_self_drive', 'seats transmission year km_per_day id_needed'),
  ('car_with_driver', 'seats year km_per_day'),
  ('truck_tempo', 'year km_per_day operator'),
  ('electronics', 'state included id_needed delivery delivery_charge'),
  ('event_gear', 'guests included operator delivery delivery_charge'),
  ('construction', 'state included operator delivery delivery_charge'),
  ('furniture', 'state lock_in_months delivery delivery_charge'),
  ('fashion', 'colour cleaned included state'),
  ('medical', 'state cleaned included delivery delivery_charge'),
  ('manpower', 'own_tools languages'),
  ('books_study', 'subject state included'),
  ('sports', 'state included id_needed'),
  ('baby_kids', 'age_group cleaned state delivery delivery_charge'),
  ('other', 'state included delivery delivery_charge')
),
questions (category_id, fields) as (
  select category_id, jsonb_agg(
    more::jsonb || jsonb_strip_nulls(jsonb_build_object(
      'key', key, 'type', type, 'label', label, 'label_hi', label_hi,
      'options', string_to_array(options, '|'), 'options_hi', string_to_array(options_hi, '|')
    )) order by nth
  )
  from form cross join unnest(string_to_array(keys, ' ')) with ordinality as asked (key, nth) join question using (key)
  group by category_id
),
-- An answer that the form gives by itself stands in `card_specs`: nobody pays to read it.
category (id, label, icon, rent_type, pricing_unit, inventory_mode, fields, card_specs, sort_order) as (values
  ('residential', 'Residential (PG/Flat)', 'home', 'monthly', 'month', 'count', 'bhk furnishing tenant_pref', 'bhk furnishing for_whom food_included bathrooms', 10),
  ('commercial', 'Commercial Space', 'business', 'monthly', 'month', 'count', 'area_sqft floor', 'area_sqft floor road_facing', 20),
  ('vehicles', 'Vehicles (Bike/Car)', 'car', 'daily', 'day', 'count', 'brand model fuel_type', 'brand fuel_type year seats', 30),
  ('electronics', 'Electronics (Camera/Laptop)', 'camera', 'daily', 'day', 'count', 'brand model', 'brand state', 40),
  ('event_gear', 'Event Gear', 'musical-notes', 'event', 'oneoff', 'count', 'bundle_size', 'bundle_size guests', 50),
  ('construction', 'Construction Tools', 'hammer', 'daily', 'day', 'count', '', 'state delivery', 60),
  ('furniture', 'Furniture', 'bed', 'monthly', 'month', 'count', 'material', 'state delivery', 70),
  ('fashion', 'Fashion (Wedding/Party)', 'shirt', 'daily', 'day', 'count', 'size gender', 'size cleaned', 80),
  ('medical', 'Medical Equipment', 'medkit', 'monthly', 'month', 'count', '', 'state delivery', 90),
  ('manpower', 'Manpower / Services', 'people', 'hourly', 'hour', 'none', 'experience_years availability_hours', 'experience_years own_tools', 100),
  ('books_study', 'Books & Study', 'book', 'monthly', 'month', 'count', '', 'state', 110),
  ('sports', 'Sports & Outdoors', 'football', 'daily', 'day', 'count', '', 'state', 120),
  ('baby_kids', 'Baby & Kids', 'happy', 'monthly', 'month', 'count', '', 'age_group cleaned', 130),
  ('other', 'Other / Misc', 'cube', 'flexible', 'day', 'count', 'custom_name daily_rate monthly_rate', 'custom_name state daily_rate', 140)
),
-- An item type is priced and stocked as its category is, unless it says otherwise.
item_type (parent_id, id, label, icon, pricing_unit, inventory_mode) as (values
  ('residential', 'flat_rental', 'Flat / House', 'home', null, null),
  ('residential', 'pg_room', 'PG / Hostel', 'bed', null, 'units'),
  ('residential', 'co_living', 'Co-living', 'people', null, 'units'),
  ('commercial', 'shop_retail', 'Shop', 'storefront', null, null),
  ('commercial', 'office_space', 'Office', 'business', null, null),
  ('commercial', 'warehouse', 'Warehouse / Godown', 'cube', null, null),
  ('commercial', 'parking_slot', 'Parking Slot', 'car', null, null),
  ('commercial', 'studio_space', 'Studio', 'videocam', null, null),
  ('vehicles', 'bike', 'Bike', 'bicycle', null, null),
  ('vehicles', 'scooter', 'Scooter', 'bicycle', null, null),
  ('vehicles', 'car_self_drive', 'Car (Self-drive)', 'car-sport', null, null),
  ('vehicles', 'car_with_driver', 'Car (With Driver)', 'car', null, null),
  ('vehicles', 'cycle', 'Cycle', 'bicycle', null, null),
  ('vehicles', 'truck_tempo', 'Truck / Tempo', 'bus', null, null),
  ('vehicles', 'ev_bike', 'Electric Bike', 'flash', null, null),
  ('vehicles', 'ev_scooter', 'Electric Scooter', 'flash', null, null),
  ('electronics', 'camera', 'Camera', 'camera', null, null),
  ('electronics', 'lens', 'Lens', 'aperture', null, null),
  ('electronics', 'drone', 'Drone', 'airplane', null, null),
  ('electronics', 'gaming_console', 'Gaming Console', 'game-controller', null, null),
  ('electronics', 'laptop', 'Laptop', 'laptop', null, null),
  ('electronics', 'projector', 'Projector', 'videocam', null, null),
  ('electronics', 'sound_system', 'Sound System', 'volume-high', null, null),
  ('electronics', 'lighting_setup', 'Lighting Setup', 'bulb', null, null),
  ('electronics', 'vr_headset', 'VR Headset', 'glasses', null, null),
  ('electronics', 'printer_3d', '3D Printer', 'print', null, null),
  ('event_gear', 'dj_setup', 'DJ Setup', 'musical-notes', null, null),
  ('event_gear', 'decorator', 'Decorator', 'sparkles', null, 'none'),
  ('event_gear', 'generator', 'Generator', 'flash', null, null),
  ('event_gear', 'tents_chairs', 'Tents & Chairs', 'umbrella', null, null),
  ('event_gear', 'venue_banquet', 'Venue / Banquet Hall', 'business', null, null),
  ('event_gear', 'photographer', 'Photographer', 'camera', null, 'none'),
  ('event_gear', 'catering', 'Catering', 'restaurant', null, 'none'),
  ('event_gear', 'mehndi_makeup', 'Mehndi & Makeup', 'color-palette', null, 'none'),
  ('construction', 'drill_hammer', 'Drill / Hammer', 'hammer', null, null),
  ('construction', 'tile_cutter', 'Tile Cutter', 'cut', null, null),
  ('construction', 'ladder_scaffolding', 'Ladder / Scaffolding', 'construct', null, null),
  ('construction', 'mixer_machine', 'Concrete Mixer', 'cog', null, null),
  ('construction', 'chainsaw', 'Chainsaw', 'cut', null, null),
  ('construction', 'welder', 'Welding Machine', 'flame', null, null),
  ('construction', 'vacuum_cleaner', 'Vacuum Cleaner', 'sparkles', null, null),
  ('furniture', 'sofa_set', 'Sofa Set', 'home', null, null),
  ('furniture', 'bed', 'Bed', 'bed', null, null),
  ('furniture', 'fridge', 'Fridge', 'snow', null, null),
  ('furniture', 'ac', 'AC', 'snow', null, null),
  ('furniture', 'washing_machine', 'Washing Machine', 'water', null, null),
  ('furniture', 'water_purifier', 'Water Purifier', 'water', null, null),
  ('furniture', 'microwave', 'Microwave', 'restaurant', null, null),
  ('furniture', 'induction', 'Induction Cooktop', 'flame', null, null),
  ('furniture', 'water_heater', 'Geyser / Water Heater', 'thermometer', null, null),
  ('fashion', 'lehenga', 'Lehenga', 'woman', null, null),
  ('fashion', 'sherwani', 'Sherwani', 'man', null, null),
  ('fashion', 'jewellery', 'Jewellery', 'diamond', null, null),
  ('fashion', 'saree_designer', 'Designer Saree', 'woman', null, null),
  ('fashion', 'shoes_event', 'Party Shoes', 'footsteps', null, null),
  ('fashion', 'accessories_set', 'Accessories Set', 'watch', null, null),
  ('medical', 'hospital_bed', 'Hospital Bed', 'bed', null, null),
  ('medical', 'wheelchair', 'Wheelchair', 'accessibility', null, null),
  ('medical', 'oxygen_concentrator', 'Oxygen Concentrator', 'fitness', null, null),
  ('medical', 'cpap_bipap', 'CPAP / BiPAP', 'pulse', null, null),
  ('medical', 'nebulizer', 'Nebulizer', 'medkit', null, null),
  ('medical', 'walker_crutches', 'Walker / Crutches', 'walk', null, null),
  ('medical', 'suction_machine', 'Suction Machine', 'medkit', null, null),
  ('manpower', 'helper_general', 'General Helper', 'person', null, null),
  ('manpower', 'skilled_worker', 'Skilled Worker', 'construct', null, null),
  ('manpower', 'domestic_help', 'Domestic Help', 'home', null, null),
  ('books_study', 'exam_prep_books', 'Exam Prep Books (UPSC/NEET/JEE)', 'book', null, null),
  ('books_study', 'school_textbooks', 'School Textbooks', 'school', null, null),
  ('books_study', 'musical_instrument', 'Musical Instrument', 'musical-note', null, null),
  ('books_study', 'lab_equipment', 'Lab Equipment', 'flask', null, null),
  ('sports', 'cricket_kit', 'Cricket Kit', 'baseball', null, null),
  ('sports', 'badminton_kit', 'Badminton Kit', 'tennisball', null, null),
  ('sports', 'football_kit', 'Football Kit', 'football', null, null),
  ('sports', 'tent_camping', 'Camping Tent', 'bonfire', null, null),
  ('sports', 'trekking_gear', 'Trekking Gear', 'trail-sign', null, null),
  ('sports', 'skating_skates', 'Skates', 'footsteps', null, null),
  ('sports', 'treadmill', 'Treadmill', 'barbell', 'month', null),
  ('sports', 'swim_gear', 'Swimming Gear', 'water', null, null),
  ('sports', 'yoga_mat', 'Yoga Mat', 'body', null, null),
  ('baby_kids', 'stroller', 'Stroller', 'happy', null, null),
  ('baby_kids', 'crib_cot', 'Crib / Cot', 'bed', null, null),
  ('baby_kids', 'high_chair', 'High Chair', 'restaurant', null, null),
  ('baby_kids', 'car_seat_baby', 'Baby Car Seat', 'car', null, null),
  ('baby_kids', 'breast_pump', 'Breast Pump', 'heart', null, null),
  ('baby_kids', 'walker_bouncer', 'Walker / Bouncer', 'walk', null, null),
  ('baby_kids', 'toys_bundle', 'Toys Bundle', 'extension-puzzle', null, null),
  ('baby_kids', 'kids_cycle', 'Kids'' Cycle', 'bicycle', null, null),
  ('other', 'other_misc', 'Other / Custom Rental', 'cube', null, null)
)
insert into public.rental_categories (
  id, parent_id, is_leaf, label, icon, rent_type, pricing_unit, inventory_mode, fields, questions, card_specs, sort_order
)
select
  id, null, false, label, icon, rent_type, pricing_unit, inventory_mode, to_jsonb(string_to_array(category.fields, ' ')),
  questions.fields, string_to_array(card_specs, ' '), sort_order
from category left join questions on category_id = id
union all
select
  own.id, parent_id, true, own.label, own.icon, rent_type, coalesce(own.pricing_unit, category.pricing_unit),
  coalesce(own.inventory_mode, category.inventory_mode), '[]', questions.fields, null, nth * 10
from (select *, row_number() over () as nth from item_type) as own
join category on category.id = parent_id left join questions on category_id = own.id;

update public.rental_categories set unit_template = '{
  "kind": "room", "noun": "room", "noun_hi": "कमरा",
  "prompt": "Add your room types", "prompt_hi": "कमरों के प्रकार जोड़ें",
  "label_from": ["sharing"],
  "fields": [
    {"key": "sharing", "type": "select", "label": "Sharing", "label_hi": "कितने लोग", "required": true,
      "options": ["Single", "Double sharing", "Triple sharing"], "options_hi": ["अकेले", "दो लोग", "तीन लोग"]},
    {"key": "ac", "type": "boolean", "label": "AC", "label_hi": "AC"},
    {"key": "attached_bathroom", "type": "boolean", "label": "Attached bathroom", "label_hi": "अटैच बाथरूम"}
  ],
  "presets": [
    {"label": "Single", "specs": {"sharing": "Single"}, "units_total": 2},
    {"label": "Double sharing", "specs": {"sharing": "Double sharing"}, "units_total": 4},
    {"label": "Triple sharing", "specs": {"sharing": "Triple sharing"}, "units_total": 6}
  ]
}' where inventory_mode = 'units';

-- A person's work is not returned.
update public.rental_categories set flow = '{"bucket": "one_off"}' where inventory_mode = 'none';

insert into public.rental_pricing (category, subcategory, fee_kind, price_per_period_paise)
select category, subcategory, fee_kind, credits * 100
from (values
  ('residential', '*', 20, 15, 5), ('commercial', '*', 25, 20, 8), ('vehicles', '*', 10, 8, 5),
  ('vehicles', 'cycle', 3, null, 2), ('electronics', '*', 8, null, 5), ('event_gear', '*', 10, null, 5),
  ('event_gear', 'venue_banquet', 25, null, 8), ('construction', '*', 5, null, 3), ('furniture', '*', 5, null, 3),
  ('fashion', '*', 5, null, 3), ('medical', '*', 3, null, 2), ('manpower', '*', 5, null, 3), ('books_study', '*', 2, null, 1),
  ('sports', '*', 3, null, 2), ('baby_kids', '*', 3, null, 2), ('other', '*', 5, null, 3)
) as prices (category, subcategory, listing, relist, unlock_listing)
cross join lateral (values ('listing', listing), ('relist', relist), ('unlock_listing', unlock_listing)) as fee (fee_kind, credits)
where credits is not null;
