-- Twenty of the people offer work. Person 7's card has the id 50000000-0000-4000-8000-000000000007.
create temporary table offered (
  n int, role_begins text, is_main boolean, years int, level text, pay_rupees int, pay_unit text, trade text, headline text
);
insert into offered values
  (7, 'Electrician', true, 20, 'expert', 700, 'per_day', 'repairs', 'घर और दुकान की वायरिंग, इन्वर्टर, पंखा। बीस साल का अनुभव।'),
  (7, 'AC', false, 5, 'intermediate', 350, 'per_visit', null, 'एसी की सर्विस और गैस भरना'),
  (32, 'Electrician', true, 3, 'intermediate', 550, 'per_day', 'repairs', 'आईटीआई पास। मोटर और पैनल का काम भी।'),
  (46, 'Plumber', true, 20, 'expert', 250, 'per_visit', 'repairs', 'टंकी, मोटर, नल। उसी दिन आता हूँ।'),
  (38, 'Carpenter', true, 10, 'expert', 800, 'per_day', 'building', 'दरवाज़े, पलंग, अलमारी और मरम्मत'),
  (28, 'Mason', true, 10, 'expert', 750, 'per_day', 'building', 'चिनाई और प्लास्टर, साथ में दो मज़दूर'),
  (44, 'Painter', true, 3, 'intermediate', 12, 'per_sqft', 'building', 'पुट्टी, पेंट और सफ़ेदी'),
  (44, 'Delivery', false, 1, 'beginner', null, null, null, 'अपनी बाइक है, शाम को खाली'),
  (24, 'Mobile', true, 5, 'expert', 200, 'per_job', 'repairs', 'Screens and charging ports while you wait'),
  (10, 'Auto Rickshaw', true, 10, 'expert', null, null, 'driving', 'स्टेशन, स्कूल या महीने की सवारी'),
  (10, 'Driver (Pri', false, 5, 'intermediate', 14000, 'per_month', null, 'कार भी चलाता हूँ, लाइसेंस पक्का'),
  (26, 'Delivery', true, 1, 'intermediate', 40, 'per_job', 'driving', 'पार्सल और टिफ़िन, पूरे शहर में'),
  (4, 'Tailor', true, 10, 'expert', 250, 'per_piece', 'tailoring', 'ब्लाउज़, सूट और अल्टरेशन, दो दिन में'),
  (21, 'Maid', true, 10, 'expert', 2500, 'per_month', null, 'झाड़ू, पोछा, बर्तन। नैनी में।'),
  (41, 'Cook / Chef (Home', true, 5, 'intermediate', 4000, 'per_month', 'cooking', 'दोनों वक़्त का शाकाहारी खाना'),
  (41, 'Maid', false, 5, 'intermediate', null, null, null, null),
  (50, 'Chef / Cook (Re', true, 10, 'expert', 2500, 'per_job', 'cooking', 'दावतों के लिए बिरयानी और कोरमा'),
  (19, 'Beautician', true, 5, 'expert', 500, 'per_visit', 'beauty', 'घर आकर फ़ेशियल और दुल्हन का मेकअप'),
  (15, 'Meh', true, 5, 'expert', 1500, 'per_job', 'beauty', 'Bridal and Arabic mehndi'),
  (31, 'Home Tutor (School', true, 3, 'intermediate', 3000, 'per_month', 'teaching', 'गणित, कक्षा 6 से 10'),
  (49, 'Nurse', true, 1, 'beginner', 900, 'per_day', null, 'बुज़ुर्गों की देखभाल, इंजेक्शन और पट्टी'),
  (56, 'Photographer', true, 5, 'expert', 12000, 'per_job', 'photos', 'Weddings and family functions, album included'),
  (34, 'Security Guard', true, 3, 'intermediate', 11000, 'per_month', null, 'रात की ड्यूटी कर सकता हूँ'),
  (36, 'Tractor', true, 20, 'expert', 600, 'per_hour', null, 'जुताई और ढुलाई, अपना ट्रैक्टर');

create temporary view offered_by as
select
  offered.*, ('00000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid as user_id,
  ('50000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid as card_id
from offered;

insert into job_worker_profiles (
  id, user_id, city_id, neighborhood_id, highest_qualification, total_experience_months, available_for, available_now,
  languages, expected_pay_min_paise, expected_pay_unit, work_photos, traits_json, last_latitude, last_longitude,
  last_active_at, created_at
)
select
  card_id, user_id, home_city_id, home_neighborhood_id,
  case when n in (31, 49, 56, 15) then 'graduate' else (array['8th_pass', '10th_pass', '12th_pass'])[1 + n % 3] end,
  years * 12, case pay_unit when 'per_month' then '{part_time,full_time}' else '{gig,contract}' end::text[], n not in (36, 50, 56),
  case preferred_language when 'en' then '{hindi,english}' else '{hindi}' end::text[],
  case when pay_unit in ('per_day', 'per_month') then pay_rupees * 100 end,
  case pay_unit when 'per_month' then pay_unit else 'per_day' end,
  to_jsonb(array(
    select 'http://localhost:8765/files/profile-photos/samples/' || trade || '-' || shown || '.jpg'
    from generate_series(1, 2) as shown where trade is not null
  )),
  '{"preferences": {"travel_radius": "city"}, "meta_coverage": ["TRADE", "CARE", "DRIVE", "SKILL"]}',
  25.41 + n % 7 * 0.0113, 81.81 + n % 9 * 0.0107, now() - n * interval '3 hours', profiles.created_at
from offered_by join profiles on profiles.id = user_id where is_main;

insert into job_worker_skills (
  worker_profile_id, user_id, category_group, role, skill_level_self, headline, experience_months,
  pay_mode, pay_min_paise, pay_unit
)
select
  card_id, user_id, category_group, role, level, headline, years * 12,
  case when pay_rupees is null then 'negotiable' else 'from' end, pay_rupees * 100, pay_unit
from offered_by left join lateral (
  select category_group, role from job_categories_v2 where starts_with(role, role_begins) order by role limit 1
) as catalogue on true
order by is_main desc;
update job_worker_skills set is_primary = false;
update job_worker_skills as skill set is_primary = true
from offered_by where is_main and card_id = worker_profile_id and starts_with(skill.role, role_begins);

-- The wizard opens on the first kind of work that was answered, with the role that was picked last.
update job_worker_profiles as worker
set traits_json = jsonb_build_object(
  'preferences', (traits_json -> 'preferences') || jsonb_build_object('picked_role', role),
  'meta_coverage', to_jsonb(work_type) || ((traits_json -> 'meta_coverage') - work_type)
)
from job_worker_skills as skill, lateral (select case
  when category_group ~ '^(Home|Hospitality|Healthcare|Beauty|Security)' then 'CARE'
  when category_group ~ '^Logistics' then 'DRIVE'
  when category_group ~ '^(Education|Events)' then 'SKILL'
  else 'TRADE'
end as work_type) as kind
where worker_profile_id = worker.id and is_primary;

-- Three are reached by chat only.
insert into worker_contacts (user_id, contact_phone, share_contact)
select user_id, '+91555' || lpad(n::text, 7, '0'), n not in (15, 31, 49) from offered_by where is_main;

insert into job_service_roles (worker_profile_id, user_id, role_type, vehicle_type, is_available_now)
select card_id, user_id, 'rider', 'bike', true from offered_by where role_begins = 'Delivery';

drop view offered_by;
drop table offered;
