-- People for this computer only: everybody's password is "nuvato-demo".
-- Person 7 has the id 00000000-0000-4000-8000-000000000007 and signs in as handle@nuvato.test;
-- the first three as resident@, moderator@ and admin@nuvato.test, the last, who has not finished signing up, as new@.
create temporary table people (
  n int generated always as identity,
  id uuid generated always as (('00000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid) stored,
  full_name text, handle text, gender text, born date, neighborhood text,
  level int, trust int, reputation int, language text, bio text
);
insert into people (full_name, handle, gender, born, neighborhood, level, trust, reputation, language, bio) values
  ('Asha Tripathi', 'asha_tripathi', 'female', '1991-03-14', 'civil_lines', 2, 120, 410, 'hi', 'Teacher. Sundays are for the Sangam and second-hand books.'),
  ('Imran Siddiqui', 'imran_s', 'male', '1986-11-02', 'kareli', 2, 265, 690, 'hi', 'मोहल्ले की ख़बर सही हो, बस इतना चाहिए।'),
  ('Meera Joshi', 'meera_joshi', 'female', '1983-07-21', 'george_town', 2, 310, 880, 'en', 'Looks after Nuvato in Prayagraj.'),
  ('सुनीता यादव', 'sunita_yadav', 'female', '1989-01-30', 'naini', 1, 64, 180, 'hi', 'सिलाई और अल्टरेशन का काम करती हूँ।'),
  ('Rahul Mishra', 'rahul_mishra', 'male', '1997-05-09', 'katra', 1, 72, 160, 'en', 'Preparing for the state services. Always looking for a quiet library.'),
  ('Farheen Khan', 'farheen_k', 'female', '1994-09-17', 'kareli', 2, 148, 365, 'en', 'Home baker. Cakes with a day''s notice.'),
  ('राजेश कुमार पाल', 'rajesh_pal', 'male', '1978-12-05', 'jhunsi', 1, 91, 240, 'hi', 'बिजली का काम, बीस साल का अनुभव।'),
  ('Ananya Srivastava', 'ananya_sri', 'female', '2001-04-26', 'george_town', 1, 55, 130, 'en', 'University of Allahabad, third year. Theatre and chai.'),
  ('Vikram Singh', 'vikram_singh', 'male', '1985-08-11', 'civil_lines', 2, 176, 520, 'en', 'Runs a small property office near the stadium.'),
  ('मोहम्मद आरिफ़', 'arif_auto', 'male', '1982-02-19', 'chowk', 1, 83, 215, 'hi', 'ऑटो चालक। स्टेशन से कहीं भी, रात में भी।'),
  ('Priya Pandey', 'priya_pandey', 'female', '1996-10-08', 'allahpur', 1, 60, 150, 'hi', null),
  ('Sanjay Kesarwani', 'sanjay_kesar', 'male', '1974-06-23', 'chowk', 2, 205, 610, 'hi', 'किराना और सूखे मेवे, चौक में तीसरी पीढ़ी।'),
  ('Neha Agarwal', 'neha_agarwal', 'female', '1992-12-12', 'mumfordganj', 2, 133, 390, 'en', 'Physiotherapist. Home visits in the evening.'),
  ('Deepak Maurya', 'deepak_maurya', 'male', '1999-07-04', 'phaphamau', 0, 50, 100, 'hi', null),
  ('Zoya Ansari', 'zoya_ansari', 'female', '1998-03-02', 'kareli', 1, 68, 170, 'en', 'Mehndi for weddings and Eid.'),
  ('अनिल कुमार निषाद', 'anil_nishad', 'male', '1980-09-28', 'daraganj', 1, 102, 285, 'hi', 'संगम पर नाव चलाता हूँ। सुबह का समय सबसे अच्छा है।'),
  ('Kavita Dubey', 'kavita_dubey', 'female', '1987-05-15', 'teliyarganj', 1, 77, 195, 'hi', null),
  ('Thomas D''Souza', 'thomas_dsouza', 'male', '1969-11-27', 'civil_lines', 2, 188, 560, 'en', 'Retired from the railways. Repairs old radios.'),
  ('Pooja Gupta', 'pooja_gupta', 'female', '1995-01-06', 'katra', 1, 59, 145, 'hi', 'कटरा में ब्यूटी पार्लर।'),
  ('Arjun Verma', 'arjun_verma', 'male', '2000-02-22', 'mumfordganj', 1, 54, 120, 'en', 'Drums, cricket, cheap cameras.'),
  ('रेखा देवी', 'rekha_devi', 'female', '1976-08-18', 'naini', 0, 50, 100, 'hi', null),
  ('Saurabh Chaurasia', 'saurabh_c', 'male', '1990-10-31', 'daraganj', 1, 96, 255, 'hi', 'पान की दुकान और शाम की बैठकी।'),
  ('Ritu Saxena', 'ritu_saxena', 'female', '1981-04-03', 'ashok_nagar', 2, 154, 445, 'en', 'Lawyer. Ask me about rent agreements, not about weekends.'),
  ('Mohit Jaiswal', 'mohit_jaiswal', 'male', '1993-06-13', 'chowk', 1, 71, 185, 'en', 'Mobile repairs while you wait.'),
  ('Shabana Begum', 'shabana_b', 'female', '1972-03-25', 'kareli', 1, 66, 175, 'hi', 'घर का बना अचार और पापड़।'),
  ('Abhishek Tiwari', 'abhi_tiwari', 'male', '1998-12-19', 'allahpur', 1, 58, 140, 'hi', null),
  ('Gurpreet Kaur', 'gurpreet_kaur', 'female', '1988-09-09', 'ashok_nagar', 1, 87, 230, 'en', 'Runs the Saturday plant swap.'),
  ('दिनेश प्रजापति', 'dinesh_mitti', 'male', '1979-01-11', 'jhunsi', 1, 79, 205, 'hi', 'मिट्टी के बर्तन, दीये और कुल्हड़।'),
  ('Sneha Rastogi', 'sneha_rastogi', 'female', '1999-05-30', 'george_town', 1, 52, 115, 'en', 'Junior doctor, permanently short of sleep.'),
  ('Alok Nath Shukla', 'alok_shukla', 'male', '1965-07-07', 'daraganj', 2, 231, 650, 'hi', 'सेवानिवृत्त शिक्षक। मोहल्ला सफ़ाई समिति।'),
  ('Nidhi Kushwaha', 'nidhi_kushwaha', 'female', '1997-11-14', 'phaphamau', 1, 61, 155, 'hi', 'गणित की ट्यूशन, कक्षा 6 से 10।'),
  ('Ravi Bharti', 'ravi_bharti', 'male', '1991-02-08', 'naini', 1, 74, 190, 'hi', 'फ़ैक्टरी में शिफ़्ट, बाक़ी समय बैडमिंटन।'),
  ('Aisha Rizvi', 'aisha_rizvi', 'female', '1990-08-24', 'civil_lines', 2, 141, 400, 'en', 'Architect who likes old verandas.'),
  ('Manoj Sonkar', 'manoj_sonkar', 'male', '1984-10-16', 'mumfordganj', 1, 69, 165, 'hi', 'सब्ज़ी का ठेला, सुबह सात बजे से।'),
  ('Shruti Malviya', 'shruti_malviya', 'female', '2002-01-19', 'katra', 0, 50, 100, 'en', null),
  ('Harish Chandra Patel', 'harish_patel', 'male', '1971-05-12', 'phaphamau', 1, 108, 300, 'hi', 'किसान। अमरूद के मौसम में याद करें।'),
  ('Tanya Mehrotra', 'tanya_m', 'female', '1994-04-29', 'civil_lines', 1, 63, 160, 'en', 'Dog person. Two rescues, one sofa.'),
  ('इरफ़ान अहमद', 'irfan_carpenter', 'male', '1983-12-01', 'kareli', 1, 94, 260, 'hi', 'लकड़ी का काम: दरवाज़े, पलंग, मरम्मत।'),
  ('Swati Bajpai', 'swati_bajpai', 'female', '1986-06-06', 'teliyarganj', 2, 127, 355, 'hi', 'कथक सिखाती हूँ।'),
  ('Nitin Khare', 'nitin_khare', 'male', '1996-09-21', 'george_town', 1, 57, 135, 'en', 'Writes code for people in other time zones.'),
  ('Geeta Vishwakarma', 'geeta_vishwa', 'female', '1982-03-08', 'jhunsi', 1, 70, 180, 'hi', null),
  ('Rohan Kapoor', 'rohan_kapoor', 'male', '1989-07-26', 'ashok_nagar', 1, 81, 210, 'en', 'Cycles to Naini bridge and back before work.'),
  ('फ़ातिमा ज़ैदी', 'fatima_zaidi', 'female', '1993-10-10', 'chowk', 1, 65, 170, 'hi', 'उर्दू और अरबी पढ़ाती हूँ।'),
  ('Pankaj Yadav', 'pankaj_yadav', 'male', '1995-12-25', 'naini', 0, 50, 100, 'hi', null),
  ('Juhi Singh', 'juhi_singh', 'female', '2000-08-15', 'allahpur', 1, 56, 125, 'en', 'Flatmate wanted, must tolerate old film songs.'),
  ('Suresh Gaud', 'suresh_gaud', 'male', '1977-02-14', 'teliyarganj', 1, 89, 235, 'hi', 'प्लंबर। टंकी, मोटर, नल।'),
  ('Ruchi Awasthi', 'ruchi_awasthi', 'female', '1985-11-20', 'mumfordganj', 1, 76, 200, 'hi', null),
  ('Kabir Das Gupta', 'kabir_dg', 'male', '1992-01-27', 'katra', 1, 62, 150, 'en', 'Second-hand guitars bought, sold and defended.'),
  ('Anjali Bind', 'anjali_bind', 'female', '1998-06-17', 'jhunsi', 1, 53, 120, 'hi', 'नर्सिंग की छात्रा।'),
  ('Wasim Akhtar', 'wasim_akhtar', 'male', '1987-04-10', 'kareli', 1, 73, 190, 'hi', 'बिरयानी, शुक्रवार और शनिवार।'),
  ('Lakshmi Nair', 'lakshmi_nair', 'female', '1980-10-02', 'civil_lines', 2, 139, 380, 'en', 'Bank manager. Ask me for the good dosa place.'),
  ('Amit Kumar', 'amit_k_9', 'male', '1999-03-19', 'phaphamau', 0, 12, 40, 'hi', null),
  ('Usha Rani', 'usha_rani', 'female', '1968-09-05', 'ashok_nagar', 1, 98, 270, 'hi', 'तुलसी, गेंदा और थोड़ी गपशप।'),
  ('Yash Khanna', 'yash_khanna', 'male', '2003-05-24', 'george_town', 1, 51, 105, 'en', 'Quiz club.'),
  ('Bhavna Mishra', 'bhavna_mishra', 'female', '1990-12-30', 'daraganj', 1, 67, 175, 'hi', null),
  ('Salman Qureshi', 'salman_q', 'male', '1994-07-15', 'chowk', 1, 78, 205, 'en', 'Wedding photographs without the smoke machine.'),
  ('Chitra Pathak', 'chitra_pathak', 'female', '1975-01-23', 'teliyarganj', 2, 162, 470, 'hi', 'महिला स्वयं सहायता समूह, तेलियरगंज।'),
  ('Prakash Soni', 'prakash_soni', 'male', '1981-08-30', 'chowk', 1, 85, 225, 'hi', 'चाँदी के गहने और मरम्मत।'),
  ('Isha Dwivedi', 'isha_dwivedi', 'female', '1997-02-03', 'allahpur', 1, 60, 145, 'en', 'Radio voice by day, crossword by night.'),
  (null, null, null, null, null, 0, 50, 100, null, null);

insert into auth.users (
  id, instance_id, aud, role, email, encrypted_password, email_confirmed_at, raw_app_meta_data, raw_user_meta_data,
  created_at, updated_at, confirmation_token, recovery_token, email_change, email_change_token_new
)
select
  id, '00000000-0000-0000-0000-000000000000', 'authenticated', 'authenticated',
  coalesce((array['resident', 'moderator', 'admin'])[n], handle, 'new') || '@nuvato.test',
  password, joined, '{"provider": "email", "providers": ["email"]}', '{}', joined, joined, '', '', '', ''
from people, extensions.crypt('nuvato-demo', extensions.gen_salt('bf', 4)) as password,
  -- Whoever has had a share of the rewards of past months was here by then.
  lateral (select case when handle in (
    'asha_tripathi', 'rahul_mishra', 'farheen_k', 'vikram_singh', 'sanjay_kesar', 'neha_agarwal'
  ) then 125 else 0 end as more) as earned,
  lateral (select now() - (n * 6 + 1 + more) * interval '1 day' as joined) as time
order by n;

insert into auth.identities (user_id, provider, provider_id, identity_data, created_at, updated_at)
select id, 'email', id, jsonb_build_object('sub', id, 'email', email, 'email_verified', true), created_at, created_at
from auth.users;

-- The numbers begin with 5, which no Indian mobile number does: nobody is rung up by accident.
update profiles
set
  handle = people.handle,
  full_name = people.full_name,
  first_name = split_part(people.full_name, ' ', 1),
  last_name = substr(people.full_name, strpos(people.full_name, ' ') + 1),
  gender = people.gender, dob = born, bio = people.bio, preferred_language = language,
  home_country_id = 'IN', home_state_id = 'IN-UP', home_city_id = 'prayagraj', current_city_id = 'prayagraj',
  home_neighborhood_id = neighborhood,
  signup_method = 'email_otp', onboarding_completed = true, onboarding_completed_at = created_at,
  welcome_guide_seen = true, last_seen_at = now() - n * n * interval '7 minutes',
  verification_level = level, trust_rank = trust, reputation = people.reputation,
  is_banned = people.handle = 'amit_k_9'
from people
where profiles.id = people.id and people.handle is not null;

update profiles
set phone_e164 = '+91555' || right(id::text, 7), phone_verified = true, phone_verified_at = created_at,
  address_line1 = 'House ' || right(id::text, 2), pincode = '211001',
  aadhaar_verified_at = case when verification_level = 2 then created_at end
where verification_level > 0;

update profiles
set is_moderator = true, moderator_city_id = 'prayagraj', moderator_accepted_at = created_at,
  moderator_salary_monthly_rupees = 8000, moderator_work_count = 214
where handle = 'imran_s';

update profiles set is_admin = true where handle = 'meera_joshi';

drop table people;
