-- Two more moderators beside moderator@, and one in Lucknow. They sign in as everybody does in 10_accounts.sql.
create temporary table moderators (id uuid, full_name text, handle text, city text, state text, pincode text);
insert into moderators values
  ('00000000-0000-4000-8000-000000003001', 'शालिनी वर्मा', 'shalini_mod', 'prayagraj', 'IN-UP', '211002'),
  ('00000000-0000-4000-8000-000000003002', 'Naveen Chandra', 'naveen_mod', 'prayagraj', 'IN-UP', '211003'),
  ('00000000-0000-4000-8000-000000003003', 'Tariq Hussain', 'tariq_mod', 'lucknow', 'IN-UP', '226001');

insert into auth.users (
  id, instance_id, aud, role, email, encrypted_password, email_confirmed_at, raw_app_meta_data, raw_user_meta_data,
  created_at, updated_at, confirmation_token, recovery_token, email_change, email_change_token_new
)
select
  moderators.id, instance_id, aud, role, handle || '@nuvato.test', encrypted_password, joined, raw_app_meta_data, '{}',
  joined, joined, '', '', '', ''
from moderators, auth.users, lateral (select now() - interval '200 days' as joined) as time
where email = 'moderator@nuvato.test'
order by moderators.id;

insert into auth.identities (user_id, provider, provider_id, identity_data, created_at, updated_at)
select id, 'email', id, jsonb_build_object('sub', id, 'email', email, 'email_verified', true), created_at, created_at
from auth.users join moderators using (id);

update profiles
set
  handle = moderators.handle, full_name = moderators.full_name, first_name = split_part(moderators.full_name, ' ', 1),
  last_name = split_part(moderators.full_name, ' ', 2), preferred_language = 'hi', dob = '1988-04-12',
  home_country_id = 'IN', home_state_id = state, home_city_id = city, current_city_id = city,
  signup_method = 'email_otp', onboarding_completed = true, onboarding_completed_at = created_at, welcome_guide_seen = true,
  phone_e164 = '+91555' || right(profiles.id::text, 7), phone_verified = true, phone_verified_at = created_at,
  address_line1 = 'House 7', pincode = moderators.pincode, verification_level = 2, aadhaar_verified_at = created_at,
  is_moderator = true, moderator_city_id = city, moderator_accepted_at = created_at + interval '20 days',
  moderator_salary_monthly_rupees = 6000
from moderators where profiles.id = moderators.id;
drop table moderators;

-- The numbers belong to nobody: no Aadhaar number begins with 0, no state has the code ZZ, and no PAN has Z as its fourth
-- letter. The photos are drawings, the same for everybody.
create temporary view photo as
select address || 'document.png' as document, address || 'pan.png' as pan, address || 'selfie.png' as selfie
from (values ('http://localhost:8765/files/verification-media/samples/')) as folder (address);

insert into verification_level2_requests (
  id, user_id, city_id, status, doc1_type, doc1_number, doc1_image_url, selfie_image_url, name_from_l1, address_from_l1,
  pincode_from_l1, consent, review_note, created_at, decided_at, decided_by
)
select
  ('30000000-0000-4000-8000-00000000020' || n)::uuid, person.id, 'prayagraj', status, kind, number, photo.document,
  photo.selfie, person.full_name, person.address_line1, person.pincode, true, note, now() - age,
  case when moderator.id is not null then now() - age + interval '1 day' end, moderator.id
from photo, (values
  (1, 'asha_tripathi', 'APPROVED', 'AADHAAR', '000011112201', interval '6 days', 'imran_s', null),
  (2, 'farheen_k', 'APPROVED', 'AADHAAR', '000011112202', '20 days', 'shalini_mod', null),
  (3, 'rajesh_pal', 'PENDING', 'AADHAAR', '000011112203', '2 days', null, null),
  (4, 'arif_auto', 'PENDING', 'DL', 'ZZ70 20110012345', '5 hours', null, null),
  (5, 'pooja_gupta', 'REJECTED', 'AADHAAR', '000011112205', '3 days', 'imran_s', 'फ़ोटो धुँधली है। रोशनी में फिर से लें।')
) as request (n, handle, status, kind, number, age, decider, note)
join profiles as person using (handle)
left join profiles as moderator on moderator.handle = decider;

insert into pan_verification_requests (
  id, user_id, city_id, status, pan_number, pan_image_url, selfie_image_url, name_snapshot, consent, review_note,
  decision_source, created_at, decided_at
)
select
  ('30000000-0000-4000-8000-00000000030' || n)::uuid, person.id, 'prayagraj', status, 'ZZZZZ100' || n || 'Z', photo.pan,
  photo.selfie, full_name, true, note, case when status <> 'PENDING' then 'moderator_consensus' end, now() - age,
  case when status <> 'PENDING' then now() - age + interval '1 day' end
from photo, (values
  (1, 'asha_tripathi', 'APPROVED', interval '4 days', null),
  (2, 'vikram_singh', 'APPROVED', '40 days', null),
  (3, 'sanjay_kesar', 'APPROVED', '60 days', null),
  (4, 'farheen_k', 'PENDING', '30 hours', null),
  (5, 'neha_agarwal', 'REJECTED', '3 days', 'कार्ड पर चमक है, नंबर पढ़ा नहीं जा रहा।')
) as request (n, handle, status, age, note)
join profiles as person using (handle);

insert into pan_verification_votes (request_id, moderator_id, vote, note, created_at)
select
  request.id, moderator.id, case status when 'REJECTED' then 'reject' else 'approve' end, review_note,
  coalesce(decided_at, request.created_at + interval '2 hours')
from pan_verification_requests as request join profiles as moderator on moderator_city_id = request.city_id
where status <> 'PENDING' or handle = 'shalini_mod';

update profiles set pan_verified_at = decided_at
from pan_verification_requests where user_id = profiles.id and status = 'APPROVED';

insert into identity_photos (path, user_id, city_id)
select substring(address from '/verification-media/(.+)'), user_id, city_id
from (
  select user_id, city_id, unnest(array[doc1_image_url, selfie_image_url]) as address from verification_level2_requests
  union select user_id, city_id, unnest(array[pan_image_url, selfie_image_url]) from pan_verification_requests
) as named;

insert into moderator_decisions (moderator_id, queue, target, decision, city_id, created_at)
select decided_by, 'verify', id, lower(status), city_id, decided_at from verification_level2_requests where status <> 'PENDING'
union all select moderator_id, 'pan', request_id, vote, 'prayagraj', created_at from pan_verification_votes;

update profiles set moderator_work_count = (select count(*) from moderator_decisions where moderator_id = profiles.id)
where handle like '%\_mod';

insert into moderator_applications (
  id, user_id, city_id, status, first_name, last_name, mobile, email, address_line1, aadhar_number, pan_number, selfie_url,
  passport_photo_url, bank_name, account_number, ifsc, account_holder_name, consent, salary_monthly_rupees, created_at,
  decided_at, decided_by
)
select
  ('30000000-0000-4000-8000-00000000040' || n)::uuid, person.id, home_city_id, status, first_name, last_name, phone_e164,
  email, address_line1, '00002222330' || n, 'ZZZZZ200' || n || 'Z', photo.selfie, photo.selfie, 'Sangam Sample Bank',
  '00000000440' || n, 'ZZZZ0000001', full_name, true, moderator_salary_monthly_rupees, now() - age,
  case when status <> 'PENDING' then now() - age + interval '2 days' end,
  case when status <> 'PENDING' then (select id from profiles where is_admin) end
from photo, (values
  (1, 'imran_s', 'ACCEPTED', interval '13 days'),
  (2, 'shalini_mod', 'ACCEPTED', '182 days'),
  (3, 'naveen_mod', 'ACCEPTED', '182 days'),
  (4, 'tariq_mod', 'ACCEPTED', '182 days'),
  (5, 'alok_shukla', 'PENDING', '1 day'),
  (6, 'chitra_pathak', 'QUEUED', '9 days'),
  (7, 'mohit_jaiswal', 'REJECTED', '15 days'),
  (8, 'rohan_kapoor', 'REVOKED', '150 days')
) as application (n, handle, status, age)
join profiles as person using (handle)
join auth.users on users.id = person.id;

drop view photo;
