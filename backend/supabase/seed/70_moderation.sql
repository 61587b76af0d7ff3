-- A fourth moderator for Prayagraj, and two accounts that pass fake places to each other. They sign in as everybody does.
create temporary table newcomers (id uuid, full_name text, handle text, is_staff boolean, age interval);
insert into newcomers values
  ('00000000-0000-4000-8000-000000007001', 'रश्मि केसरवानी', 'rashmi_mod', true, '150 days'),
  ('00000000-0000-4000-8000-000000007002', 'Bunty Offers', 'bunty_offers', false, '12 days'),
  ('00000000-0000-4000-8000-000000007003', 'Monu Deals', 'monu_deals', false, '11 days');

insert into auth.users (
  id, instance_id, aud, role, email, encrypted_password, email_confirmed_at, raw_app_meta_data, raw_user_meta_data,
  created_at, updated_at, confirmation_token, recovery_token, email_change, email_change_token_new
)
select
  newcomers.id, instance_id, aud, role, handle || '@nuvato.test', encrypted_password, now() - age, raw_app_meta_data, '{}',
  now() - age, now() - age, '', '', '', ''
from newcomers, auth.users where email = 'moderator@nuvato.test' order by newcomers.id;
insert into auth.identities (user_id, provider, provider_id, identity_data, created_at, updated_at)
select id, 'email', id, jsonb_build_object('sub', id, 'email', email, 'email_verified', true), created_at, created_at
from auth.users join newcomers using (id);

update profiles set
  handle = newcomers.handle, full_name = newcomers.full_name, first_name = split_part(newcomers.full_name, ' ', 1),
  last_name = split_part(newcomers.full_name, ' ', 2), preferred_language = 'hi', dob = '1990-06-02',
  home_country_id = 'IN', home_state_id = 'IN-UP', home_city_id = 'prayagraj', current_city_id = 'prayagraj',
  signup_method = 'email_otp', onboarding_completed = true, onboarding_completed_at = created_at, welcome_guide_seen = true,
  phone_e164 = '+91555' || right(profiles.id::text, 7), phone_verified = true, phone_verified_at = created_at,
  address_line1 = 'House 12', pincode = '211003', verification_level = 1 + is_staff::integer,
  aadhaar_verified_at = case when is_staff then created_at end,
  is_moderator = is_staff, moderator_city_id = case when is_staff then 'prayagraj' end,
  moderator_accepted_at = case when is_staff then created_at + interval '20 days' end,
  moderator_salary_monthly_rupees = case when is_staff then 6000 end
from newcomers where profiles.id = newcomers.id;
drop table newcomers;

create function pg_temp.person(p_handle text) returns uuid language sql
return (select id from profiles where handle = p_handle);
-- Case …01, tasks …11 to …17, campaigns …21 to …27, the ring's places …41 to …43.
create function pg_temp.staff_id(n integer) returns uuid language sql
return ('70000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid;
create function pg_temp.place(n integer) returns uuid language sql
return ('40000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid;

insert into places (id, city_id, category_id, neighborhood_id, place_name, short_description, pioneer_id, poster_type, status)
select pg_temp.staff_id(n), 'prayagraj', 'service_repair', 'naini', name, about, pg_temp.person('bunty_offers'), 'general', 'live'
from (values
  (41, 'बंटी लोन सेवा केंद्र', 'बिना काग़ज़ लोन, फ़ीस पहले जमा करें।'),
  (42, 'बंटी लकी ड्रॉ ऑफ़िस', 'हर टिकट पर पक्का इनाम।'),
  (43, 'Bunty Instant Visa Point', 'Any country in three days.')
) as fake (n, name, about);
insert into item_reviews (module, item_id, reviewer_id, vote, weight, is_local)
select 'discover', pg_temp.staff_id(n), pg_temp.person('monu_deals'), 'approve', 3.8, false from generate_series(41, 43) as n;
select open_fraud_case(entry, 'तीनों पतों पर कोई दुकान नहीं है।', pg_temp.staff_id(1))
from module_entries as entry where id = pg_temp.staff_id(41);
update fraud_cases set created_at = now() - interval '26 hours';
update hidden_posters set since = now() - interval '26 hours' where reason <> 'absence';
update away_items set since = now() - interval '26 hours' where before is null;
with proposed as (
  insert into fraud_actions (case_id, target_id, action_type, by_admin)
  values (pg_temp.staff_id(1), pg_temp.person('monu_deals'), 'warn', false) returning id
)
insert into fraud_action_votes select id, pg_temp.person('shalini_mod'), true from proposed;

-- Somebody who was banned earlier, and whose account is gone.
insert into banned_contacts (hash) values (contact_hash('lucky_draw@nuvato.test'));

-- Places that people have reported or corrected.
insert into item_reports (module, item_id, city_id, reporter_id, reason, details, created_at)
select 'discover', pg_temp.place(n), 'prayagraj', pg_temp.person(handle), reason, details, now() - age
from (values
  (61, 'mohit_jaiswal', 'misleading', 'यह दो महीने से बंद है, शटर पर ताला लगा है।', interval '50 hours'),
  (61, 'salman_q', 'misleading', null, '30 hours'),
  (72, 'usha_rani', 'wrong_info', 'फ़ोन नंबर किसी और का है।', '20 hours'),
  (83, 'nitin_khare', 'duplicate', 'Listed twice under two spellings.', '2 hours')
) as report (n, handle, reason, details, age);
insert into discover_corrections (place_id, city_id, corrector_id, correction_type, updated_fields, correction_note, created_at)
select pg_temp.place(n), 'prayagraj', pg_temp.person(handle), type, fields::jsonb, note, now() - age
from (values
  (64, 'ravi_bharti', 'info_update', '{"contact_phones": ["+915550700064"]}', 'बोर्ड पर अब नया नंबर लिखा है।', interval '30 hours'),
  (75, 'tanya_m', 'detail_add', '{"hours_note": "Closed on Tuesdays"}', 'I went on a Tuesday and it was shut.', '9 hours'),
  (86, 'geeta_vishwa', 'error_fix', '{"street": "पुराने डाकघर के सामने"}', 'गली के दूसरी तरफ़ चले गए हैं।', '2 hours')
) as fix (n, handle, type, fields, note, age);

-- The moderators' own tasks, one in each state.
insert into moderator_tasks (
  id, title, description, instructions, city_id, status, deadline_at, duration_hours, reward_currency, reward_amount,
  max_assignees, split_equally, created_at, published_at
)
select
  pg_temp.staff_id(n), title, description, 'हर जगह खुद जाएँ या फ़ोन करें, और नोट में लिखें कि क्या मिला।', 'prayagraj',
  case n when 11 then 'DRAFT' else 'PUBLISHED' end, now() + days * interval '1 day', 3, currency, amount, slots, n <> 13,
  now() - interval '10 days' + n * interval '1 hour', case when n <> 11 then now() - interval '9 days' end
from (values
  (11, 'माघ मेले के शिविरों की सूची जाँचें', 'मेले से पहले सभी शिविरों के पते मिला लें।', 30, 'NC', 300, 3),
  (12, 'कटरा की दवा की दुकानें जाँचें', 'कौन-सी दुकानें रात में सच में खुली रहती हैं?', 6, 'NC', 200, 2),
  (13, 'Call the hostels of Allahpur', 'Ask whether the listed rooms are still free.', 4, 'MONEY', 25000, 2),
  (14, 'पुराने इवेंट के पोस्टर हटाएँ', 'बीते इवेंट जो अब भी दिख रहे हैं, उनकी सूची बनाएँ।', 2, 'NC', 90, 1),
  (15, 'नैनी के एटीएम जाँचें', 'कौन-से एटीएम बंद पड़े हैं?', -2, 'NC', 120, 1),
  (16, 'बरसात में बंद सड़कें', 'पानी उतर गया, अब ज़रूरत नहीं।', 5, 'NC', 100, 1),
  (17, 'झूँसी के कोचिंग सेंटर', 'फ़ीस और समय मिला लें।', -1, 'NC', 150, 1)
) as task (n, title, description, days, currency, amount, slots);
select fill_escrow('moderator_tasks', id, reward_currency, reward_amount * case when split_equally then 1 else max_assignees end)
from moderator_tasks where is_running;
insert into moderator_task_assignments (task_id, user_id, status, submitted_at, submission_note)
select pg_temp.staff_id(n), pg_temp.person(handle), status, case when note is not null then now() - interval '3 days' end, note
from (values
  (13, 'imran_s', 'ACCEPTED', null),
  (14, 'naveen_mod', 'SUBMITTED', 'सात इवेंट मिले, सबकी शिकायत कर दी है।'),
  (15, 'rashmi_mod', 'SUBMITTED', 'नौ में से दो एटीएम बंद हैं।')
) as held (n, handle, status, note);
select end_moderator_task(task, ending, null)
from moderator_tasks as task join (values (15, 'PAID'), (16, 'CANCELLED'), (17, 'EXPIRED')) as ended (n, ending)
  on id = pg_temp.staff_id(n);

insert into task_campaigns (
  id, title, description, instructions, audience, task_type, module_key, city_id, status, target_count, max_assignees,
  reward_mode, reward_currency, reward_amount, starts_at, ends_at, created_at, published_at
)
select
  pg_temp.staff_id(n), title, description, 'अपनी खींची फ़ोटो लगाएँ और सही पता लिखें।', audience, type, module, 'prayagraj',
  case n when 21 then 'DRAFT' else 'ACTIVE' end, target, 10, mode, 'NC', amount, began, now() + days * interval '1 day', began,
  case when n <> 21 then began end
from (values
  (21, 'त्योहार के इवेंट जोड़ें', 'अपने मोहल्ले के आयोजन सबको बताएँ।', 'USER', 'CREATE_ENTRIES', 'event', 3, 'PER_UNIT', 15, 40),
  (22, 'अपने मोहल्ले की 5 जगहें जोड़ें', 'दुकान, दवाखाना, पार्क: जो सूची में अभी नहीं है।', 'USER', 'CREATE_ENTRIES', 'discover', 5, 'PROPORTIONAL', 100, 12),
  (23, 'शहर की 3 खबरें लिखें', 'सड़क, पानी, बिजली: जो आपने खुद देखा हो।', 'USER', 'CREATE_ENTRIES', 'citynews', 3, 'NONE', 0, 20),
  (24, 'मार्केटप्लेस में नकली सामान खोजें', 'बहुत सस्ता दाम, चुराई फ़ोटो, पहले पैसे की माँग।', 'MODERATOR', 'REPORT_BAD_POSTS', 'marketplace', 4, 'PER_UNIT', 20, 9),
  (25, 'किराए के 2 कमरे डालें', 'छात्रों के लिए कमरे कम पड़ रहे हैं।', 'MODERATOR', 'CREATE_ENTRIES', 'rental', 2, 'ALL_OR_NOTHING', 80, 15),
  (26, 'पुरानी किताबें बेचने डालें', 'नए सत्र से पहले।', 'USER', 'CREATE_ENTRIES', 'marketplace', 5, 'PROPORTIONAL', 100, -3),
  (27, 'गर्मी के प्याऊ जोड़ें', 'मौसम बीत गया।', 'USER', 'CREATE_ENTRIES', 'discover', 3, 'PER_UNIT', 10, 5)
) as campaign (n, title, description, audience, type, module, target, mode, amount, days),
  lateral (select now() - interval '18 days' + n * interval '1 hour' as began) as time;
select fill_escrow('task_campaigns', id, 'NC', budget_amount) from task_campaigns where status = 'ACTIVE';
insert into task_enrollments (campaign_id, user_id, city_id, enrolled_at)
select pg_temp.staff_id(n), pg_temp.person(handle), 'prayagraj', now() - interval '10 days'
from (values
  (22, 'alok_shukla'), (22, 'gurpreet_kaur'), (26, 'kabir_dg'), (27, 'alok_shukla'), (24, 'rashmi_mod'), (24, 'naveen_mod')
) as joined (n, handle);
insert into task_submissions (enrollment_id, entry_id, entry_title, city_id, source, status, review_note, created_at, reviewed_at)
select
  enrollment.id, entry.id, entry.title, entry.city_id, 'AUTO', verdict,
  case verdict when 'REJECTED' then 'फ़ोटो इंटरनेट से ली गई है।' end, now() - nth * interval '1 day',
  case when verdict <> 'PENDING' then now() end
from task_enrollments as enrollment
join task_campaigns as campaign on campaign.id = campaign_id and task_type = 'CREATE_ENTRIES' and campaign.id <> pg_temp.staff_id(27)
cross join lateral (
  select *, row_number() over (order by id) as nth from module_entries
  where poster_id = enrollment.user_id and module = (select module from modules where module_key = campaign.module_key)
  order by id limit 4
) as entry
cross join lateral (
  -- Nothing may wait in the one that is settled below.
  select (array['VERIFIED', case campaign.id when pg_temp.staff_id(26) then 'REJECTED' else 'PENDING' end, 'VERIFIED', 'REJECTED'])[nth]
    as verdict
) as review;
insert into task_penalties (user_id, kind, amount, campaign_id, reason)
values (pg_temp.person('gurpreet_kaur'), 'NC', 10, pg_temp.staff_id(22), 'एक ही जगह दो बार डाली।');
select close_campaign(campaign, ending, null)
from task_campaigns as campaign join (values (26, 'SETTLED'), (27, 'CANCELLED')) as ended (n, ending) on id = pg_temp.staff_id(n);

with filed as (
  insert into post_reports (module, entry_id, entry_title, poster_id, city_id, reporter_id, reason, details, campaign_id, created_at)
  select module, id, title, poster_id, city_id, pg_temp.person('rashmi_mod'), reason, details, pg_temp.staff_id(24), now() - age
  from module_entries join (values
    ('48000000-0000-4000-8000-000000000031'::uuid, 'फ़ोटो किसी और की है', 'यही फ़ोटो दूसरे शहर के विज्ञापन में भी लगी है।', interval '28 hours'),
    ('48000000-0000-4000-8000-000000000044', 'पहले पैसे माँग रहा है', null, '3 hours')
  ) as report (id, reason, details, age) using (id)
  returning id, details
)
insert into post_report_votes (report_id, voter_id, vote)
select id, pg_temp.person(handle), 'UPHOLD' from filed, unnest(array['shalini_mod', 'naveen_mod']) as handle
where details is not null;

-- All this lies in the past: the inbox of moderator@ and admin@ has no news of it.
delete from notifications where type = 'fraud_case_opened' and user_id in (pg_temp.person('imran_s'), pg_temp.person('meera_joshi'));
