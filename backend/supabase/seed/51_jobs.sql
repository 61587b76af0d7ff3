-- Sixty job cards, with the ids 51000000-0000-4000-8000-0000000000NN. The first 45 are live in Prayagraj: 44 has a typed
-- role, 45 is flagged. Then come filled, expired and removed ones, and five in other cities.
create function pg_temp.job_person(n int) returns uuid language sql
return ('00000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid;
create function pg_temp.job_id(n int) returns uuid language sql
return ('51000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid;

insert into job_company_profiles (user_id, company_name, company_address, year_established, website, contact_email) values
  (pg_temp.job_person(9), 'Singh Properties', '14, स्टेडियम रोड, सिविल लाइंस, प्रयागराज', 2011, 'singh-properties.example', 'office@singh-properties.example'),
  (pg_temp.job_person(12), 'केसरवानी किराना भंडार', '88, लोकनाथ गली, चौक, प्रयागराज', 1962, null, 'kesarwani@kirana.example'),
  (pg_temp.job_person(13), 'Agarwal Physio Clinic', '5, Mumfordganj, Prayagraj', 2018, null, 'clinic@agarwal.example'),
  (pg_temp.job_person(33), 'Rizvi Design Studio', '21, Elgin Road, Civil Lines, Prayagraj', 2016, 'rizvi-studio.example', 'hello@rizvi-studio.example');

create temporary table wanted (
  n int generated always as identity, employer int, role_begins text, job_type text, pay_from int, pay_to int, pay_unit text,
  area text, title text, description text
);
insert into wanted (employer, role_begins, job_type, pay_from, pay_to, pay_unit, area, title, description) values
  (9, 'Electrician', 'gig', 600, 800, 'per_day', 'civil_lines', 'दो फ़्लैट की वायरिंग के लिए इलेक्ट्रीशियन', 'नए बने दो फ़्लैट में पूरी वायरिंग, स्विच बोर्ड और पंखे लगाने हैं। काम करीब एक हफ़्ते का है और सारा सामान हम देंगे। सुबह नौ बजे स्टेडियम के पीछे वाली साइट पर आना होगा। दोपहर का खाना हमारी तरफ़ से।'),
  (23, 'Plumber', 'gig', 500, 700, 'fixed', 'ashok_nagar', 'छत की टंकी रिस रही है, आज ही प्लंबर चाहिए', 'हज़ार लीटर की टंकी के जोड़ से पानी टपक रहा है और रसोई का नल भी बदलना है। नया नल ला दिया है, औज़ार अपने लाने होंगे। शाम छह बजे तक घर पर कोई न कोई रहेगा।'),
  (33, 'Mason', 'contract', 750, 900, 'per_day', 'civil_lines', 'पुराने बंगले की मरम्मत के लिए राज मिस्त्री', 'बरामदे के खंभों और दीवारों पर चूने का प्लास्टर करना है। पुराने मकानों पर काम किया हो तो अच्छा रहेगा। काम बीस दिन चलेगा और हिसाब हर शनिवार को होगा।'),
  (51, 'Maid', 'part_time', 3000, 3500, 'per_month', 'civil_lines', 'सुबह झाड़ू-पोछा और बर्तन', 'दो लोगों का घर है। सुबह साढ़े सात से नौ बजे तक झाड़ू, पोछा और बर्तन का काम। रविवार की छुट्टी और त्योहार पर बोनस मिलेगा।'),
  (12, 'Delivery Partner', 'full_time', 11000, 13000, 'per_month', 'chowk', 'किराने की होम डिलीवरी के लिए लड़का', 'चौक से पाँच किलोमीटर के अंदर घरों तक सामान पहुँचाना है। अपनी बाइक और लाइसेंस ज़रूरी है, पेट्रोल दुकान देगी। दोपहर में एक घंटे की छुट्टी।'),
  (23, 'Driver (Pri', 'full_time', 13000, 15000, 'per_month', 'ashok_nagar', 'Driver for daily trips to the High Court', 'Home to court and back on weekdays, and Lucknow about twice a month. The car is a manual hatchback. Outstation days are paid extra.'),
  (39, 'Carpenter', 'gig', 800, 900, 'per_day', 'teliyarganj', 'डांस क्लास के लिए लकड़ी की अलमारी', 'छह फ़ुट की एक अलमारी और जूतों का रैक बनवाना है। प्लाई आ चुकी है। तीन-चार दिन का काम है।'),
  (6, 'Kitchen Helper', 'part_time', 70, 90, 'per_hour', 'kareli', 'Helper for a home bakery', 'Weighing, washing up and packing cakes on Friday and Saturday afternoons. I will teach you everything you need.'),
  (30, 'Painter', 'gig', 600, 700, 'per_day', 'daraganj', 'तीन कमरों की पुताई', 'बेटी की शादी से पहले तीन कमरों और आँगन की पुताई करानी है। रंग और सीढ़ी घर पर है।'),
  (9, 'Security Guard', 'full_time', 10000, 12000, 'per_month', 'civil_lines', 'अपार्टमेंट में रात का गार्ड', 'रात आठ से सुबह आठ तक गेट की ड्यूटी और आने-जाने वालों का रजिस्टर। वर्दी और रहने का कमरा मिलेगा।'),
  (13, 'Receptionist', 'part_time', 7000, 8000, 'per_month', 'mumfordganj', 'Evening receptionist at a physiotherapy clinic', 'Four to eight in the evening, Monday to Saturday. You book visits, take payments and speak kindly to elderly patients.'),
  (51, 'Home Tutor', 'part_time', 3000, 4000, 'per_month', 'civil_lines', 'Maths tutor for class 8', 'One hour, five evenings a week, at our home. My son is good at geometry and afraid of algebra.'),
  (57, 'Tailor', 'contract', 9000, 12000, 'per_month', 'teliyarganj', 'स्कूल यूनिफ़ॉर्म सिलने के लिए दर्ज़ी', 'हमारे महिला समूह को चार सौ यूनिफ़ॉर्म का ऑर्डर मिला है। मशीनें केंद्र पर हैं। कटिंग आती हो तो पैसे ज़्यादा।'),
  (36, 'Farm Labourer', 'gig', 400, 450, 'per_day', 'phaphamau', 'अमरूद की तुड़ाई के लिए मज़दूर', 'बाग़ में अमरूद तोड़कर पेटियों में भरने हैं। पैसे रोज़ शाम को मिलेंगे, चाय और खाना बाग़ में।'),
  (12, 'Loader', 'gig', 500, 500, 'per_day', 'chowk', 'गोदाम में ट्रक खाली करना है', 'चावल और दाल की बोरियाँ ट्रक से उतारकर गोदाम में लगानी हैं। सुबह छह बजे से काम शुरू होगा।'),
  (18, 'Elder Care', 'full_time', 12000, 14000, 'per_month', 'civil_lines', 'Day attendant for my elder brother', 'He is 78 and walks with a frame. Help with bathing, meals and medicines from eight to six.'),
  (30, 'Halwai', 'gig', 15000, 20000, 'fixed', 'daraganj', 'तिलक में दो सौ लोगों का खाना', 'पूड़ी, दो सब्ज़ी, पुलाव और गुलाब जामुन बनाना है। राशन और बर्तन हमारे, कारीगर आपके।'),
  (30, 'Photographer', 'gig', 8000, 12000, 'fixed', 'daraganj', 'तिलक की फ़ोटो और वीडियो', 'शाम चार से रात दस बजे तक का कार्यक्रम है। सौ फ़ोटो का एल्बम और एक छोटा वीडियो चाहिए।'),
  (19, 'Beautician', 'full_time', 8000, 11000, 'per_month', 'katra', 'पार्लर में ब्यूटीशियन चाहिए', 'थ्रेडिंग, वैक्स और फ़ेशियल आना चाहिए। मेकअप हम सिखा देंगे। मंगलवार को पार्लर बंद रहता है।'),
  (13, 'Nurse (', 'gig', 900, 1100, 'per_day', 'mumfordganj', 'ऑपरेशन के बाद दस दिन के लिए नर्स', 'घुटने के ऑपरेशन के बाद एक मरीज़ की पट्टी, इंजेक्शन और दिन भर की देखभाल करनी है।'),
  (23, 'Typist', 'part_time', 6000, 8000, 'per_month', 'ashok_nagar', 'हिंदी और अंग्रेज़ी टाइपिस्ट', 'वकील के चैंबर में शाम को याचिकाएँ और एग्रीमेंट टाइप करने हैं। कंप्यूटर यहीं मिलेगा।'),
  (33, 'Web Developer', 'contract', 18000, 25000, 'fixed', null, 'Portfolio website for an architects'' studio', 'Six pages and a gallery that we can update ourselves. Photographs and text are ready. Work from wherever you like.'),
  (12, 'Tally', 'part_time', 6000, 7500, 'per_month', 'chowk', 'दुकान का हिसाब और GST रिटर्न', 'रोज़ दो घंटे बिल चढ़ाने हैं और हर महीने रिटर्न भरना है। समय अपने हिसाब से तय कर सकते हैं।'),
  (37, 'AC Repair', 'gig', 400, 600, 'fixed', 'civil_lines', 'Service two split ACs', 'Both have stood unused for months and one drips indoors. There are two friendly dogs in the house.'),
  (9, 'Daily Wage', 'gig', 450, 500, 'per_day', 'jhunsi', 'छत की ढलाई के लिए मज़दूर', 'झूँसी की साइट पर एक दिन में छत ढलनी है। गिट्टी और बालू ढोने का काम है, पैसे उसी शाम।'),
  (42, 'Bike Mechanic', 'gig', 300, 500, 'fixed', 'ashok_nagar', 'Scooter will not start', 'It has stood for three months. Probably the battery and the carburettor. Please come to the house.'),
  (47, 'Cook / Chef (Home', 'part_time', 4000, 5000, 'per_month', 'mumfordganj', 'दोनों वक़्त का सादा खाना', 'चार लोगों का शाकाहारी खाना बनाना है, कम तेल-मसाले वाला। सुबह सात और शाम छह बजे।'),
  (58, 'Showroom', 'full_time', 9000, 12000, 'per_month', 'chowk', 'चाँदी की दुकान पर सेल्स स्टाफ़', 'ग्राहकों को गहने दिखाने हैं और शाम को स्टॉक मिलाना है। बिक्री पर कमीशन अलग से।'),
  (9, 'Telecaller', 'full_time', 8000, 10000, 'per_month', 'civil_lines', 'प्रॉपर्टी ऑफ़िस में टेलीकॉलर', 'मकान ढूँढ रहे लोगों से फ़ोन पर बात करके विज़िट तय करनी है। साफ़ हिंदी बोलना आना चाहिए।'),
  (27, 'Gardener', 'part_time', 1500, 2000, 'per_month', 'ashok_nagar', 'Mali for a terrace garden', 'About eighty pots. Twice a week for watering, pruning and repotting, early in the morning.'),
  (32, 'Factory Worker', 'full_time', 10500, 12000, 'per_month', 'naini', 'नैनी की फ़ैक्टरी में हेल्पर', 'गत्ते के डिब्बे बनाने वाली फ़ैक्टरी में आठ घंटे की शिफ़्ट है। ओवरटाइम के पैसे अलग।'),
  (50, 'Waiter', 'gig', 500, 600, 'per_day', 'kareli', 'वलीमे की दावत के लिए वेटर', 'शाम छह से रात बारह बजे तक खाना परोसना है। सफ़ेद शर्ट और काली पैंट पहनकर आएँ।'),
  (17, 'Mehendi', 'gig', 2000, 3000, 'fixed', 'teliyarganj', 'घर की आठ महिलाओं को मेहंदी', 'सगाई से एक दिन पहले दोपहर में घर आकर दोनों हाथों में मेहंदी लगानी है।'),
  (36, 'Tractor', 'gig', 600, 700, 'per_day', 'phaphamau', 'जुताई के लिए ट्रैक्टर ड्राइवर', 'बारह बीघा खेत जोतना है। ट्रैक्टर और डीज़ल हमारा है, रोटावेटर चलाना आना चाहिए।'),
  (33, 'Welder', 'gig', 700, 900, 'per_day', 'george_town', 'लोहे का गेट और रेलिंग', 'नक्शे के हिसाब से एक गेट और सीढ़ी की रेलिंग बनानी है। मशीन अपनी लानी होगी।'),
  (45, 'Packers', 'gig', 1200, 1500, 'fixed', 'allahpur', 'Moving one room to Katra', 'A bed, a cupboard, a fridge and ten boxes, from a second floor to a ground floor. I have booked the tempo.'),
  (39, 'Music', 'part_time', 300, 400, 'per_hour', 'teliyarganj', 'कथक की क्लास में तबला संगत', 'हफ़्ते में तीन शाम बच्चों की क्लास में संगत करनी है। तीनताल और झपताल पक्का हो।'),
  (22, 'Shop Helper', 'part_time', 4500, 5500, 'per_month', 'daraganj', 'पान की दुकान पर शाम का हेल्पर', 'शाम पाँच से रात दस बजे तक काउंटर सँभालना और सामान लगाना है। पढ़ने वाले लड़के भी आ सकते हैं।'),
  (57, 'Embroidery', 'contract', null, null, 'fixed', 'teliyarganj', 'दुपट्टों पर चिकन की कढ़ाई', 'कपड़ा और धागा घर ले जाकर काम कर सकती हैं। पैसे डिज़ाइन देखकर हर पीस के तय होंगे।'),
  (13, 'Sweeper', 'part_time', 2500, 3000, 'per_month', 'mumfordganj', 'क्लिनिक की सुबह की सफ़ाई', 'तीन कमरों और एक शौचालय की सफ़ाई रोज़ सुबह नौ बजे से पहले करनी है।'),
  (9, 'Data Entry', 'contract', 9000, 10000, 'per_month', 'civil_lines', 'पुराने रजिस्टर कंप्यूटर में चढ़ाने हैं', 'किराएदारों के दस साल के रिकॉर्ड एक्सेल में डालने हैं। काम दो महीने चलेगा।'),
  (53, 'Electrician', 'gig', 250, 350, 'fixed', 'ashok_nagar', 'पंखा और दो ट्यूबलाइट लगानी हैं', 'नया पंखा आ गया है, पुराना उतारकर लगाना है। बरामदे की दो ट्यूबलाइट भी बदलनी हैं।'),
  (18, 'General Helper', 'gig', 450, 500, 'per_day', 'civil_lines', 'Help clearing a store room', 'Forty years of radios and railway magazines have to be carried out, dusted and sorted.'),
  (36, 'Other (write', 'gig', 500, 800, 'fixed', 'phaphamau', 'बाग़ से मधुमक्खी का छत्ता हटाना है', 'आम के पेड़ पर दो बड़े छत्ते हैं। मक्खियों को जलाए बिना हटाना है, शहद आपका।'),
  (55, 'Data Entry', 'part_time', 25000, 40000, 'per_month', null, 'घर बैठे टाइपिंग का काम', 'रजिस्ट्रेशन फीस 499 रुपये जमा करें और आज से ही कमाई शुरू करें। कोई अनुभव नहीं चाहिए।'),
  (9, 'Plumber', 'gig', 700, 800, 'per_day', 'civil_lines', 'नए फ़्लैट में बाथरूम फ़िटिंग', 'दो बाथरूम में पाइप, नल और गीज़र लगाने हैं। सामान साइट पर रखा है।'),
  (12, 'Carpenter', 'gig', 800, 800, 'per_day', 'chowk', 'दुकान में नए रैक बनवाने हैं', 'मेवे के डिब्बों के लिए दीवार पर छह खानों वाले तीन रैक बनाने हैं।'),
  (6, 'Courier', 'gig', 60, 80, 'per_hour', 'kareli', 'Cake deliveries over the festival', 'About twenty cakes a day for three days. Careful riding matters more than speed.'),
  (9, 'Office Boy', 'full_time', 7500, 8500, 'per_month', 'civil_lines', 'ऑफ़िस के लिए चपरासी', 'चाय-पानी, फ़ोटोकॉपी और बैंक के छोटे काम। साइकिल चलानी आती हो।'),
  (23, 'Court Clerk', 'full_time', 9000, 11000, 'per_month', 'ashok_nagar', 'हाई कोर्ट के काम के लिए मुंशी', 'फ़ाइलें दाख़िल करना, तारीख़ें लिखना और नकल निकलवाना। पहले का अनुभव हो तो अच्छा।'),
  (30, 'Tent House', 'gig', 500, 550, 'per_day', 'daraganj', 'भंडारे का टेंट लगाना है', 'घाट के पास टेंट और दरी लगाकर अगले दिन समेटनी है। दो दिन का काम।'),
  (27, 'Babysitter', 'part_time', 5000, 6000, 'per_month', 'ashok_nagar', 'Afternoon nanny for a four-year-old', 'From the school bus at one until I come home at five, Monday to Friday.'),
  (36, 'Dairy', 'full_time', 8000, 9000, 'per_month', 'phaphamau', 'छह भैंसों की देखभाल', 'चारा, सफ़ाई और दोनों वक़्त दूध निकालना है। रहने की जगह मिलेगी।'),
  (55, 'Telecaller', 'full_time', 30000, 50000, 'per_month', null, 'एयरपोर्ट पर पक्की नौकरी', 'नौकरी की गारंटी। पहले सिक्योरिटी मनी जमा करें, फिर जॉइनिंग लेटर मिलेगा।'),
  (48, 'Shop Helper', 'gig', 300, 300, 'per_day', 'katra', 'Guitars for sale, come and see', 'Not really a job: I have three second-hand guitars that need a home.'),
  (9, 'Site Supervisor', 'contract', 18000, 22000, 'per_month', null, 'गोमती नगर की साइट पर सुपरवाइज़र', 'मज़दूरों की हाज़िरी, सामान का हिसाब और रोज़ की रिपोर्ट देनी है।'),
  (33, 'Tile', 'gig', 800, 1000, 'per_day', null, 'हज़रतगंज के शोरूम में टाइल', 'बारह सौ वर्ग फ़ुट में बड़ी टाइल लगानी है। काम रात में होगा।'),
  (12, 'Field Sales', 'full_time', 12000, 15000, 'per_month', null, 'मेवे की थोक बिक्री के लिए सेल्समैन', 'लखनऊ की मिठाई की दुकानों से ऑर्डर लेने हैं। आने-जाने का ख़र्च अलग।'),
  (33, 'Graphic', 'contract', 10000, 15000, 'fixed', null, 'Signs for a heritage hotel in Indore', 'About thirty signs in Hindi and English, with drawings for the sign maker.'),
  (12, 'Warehouse', 'full_time', 10000, 11000, 'per_month', null, 'सियागंज के गोदाम में पैकिंग', 'मेवे तौलकर पैकेट बनाने और पेटियों पर लेबल लगाने हैं।');

insert into job_employer_profiles (user_id) select distinct pg_temp.job_person(employer) from wanted on conflict do nothing;

insert into job_cards_v2 (
  id, employer_id, city_id, neighborhood_id, title, description, category_group, role, custom_role, job_type, employer_type,
  pay_min_paise, pay_max_paise, pay_unit, openings, min_experience_months, min_qualification, benefits, work_hours, urgency,
  latitude, longitude, status, removal_reason, risk, is_flagged, needs_review, view_count, created_at, expires_at, ended_at
)
select
  pg_temp.job_id(n), pg_temp.job_person(employer), city.id, area, title, description, kind.category_group, kind.role,
  case n when 44 then 'छत्ता हटाने वाला' end, job_type,
  case when job_type = 'full_time' and employer in (9, 12, 13, 33) then 'regular' else 'daily' end,
  pay_from * 100, pay_to * 100, pay_unit, case when n in (14, 25, 32) then 6 when n in (1, 3, 13, 15, 31) then 2 else 1 end,
  case when n in (3, 6) then 60 when n in (7, 13, 19, 20, 23, 35) then 12 else 0 end,
  case when n in (12, 22) then 'graduate' when n in (11, 21, 23, 29, 41) then '12th_pass' else 'no_formal' end,
  case
    when n in (1, 32) then '{food}' when n in (14, 25) then '{food,daily_pay}' when n = 3 then '{weekly_pay}'
    when n = 10 then '{accommodation}' when n = 31 then '{overtime,pf_esi}' when n in (8, 19) then '{training}' else '{}'
  end::text[],
  case when n in (4, 30, 40) then 'morning' when n in (11, 12, 21, 37, 38) then 'evening' when n = 10 then 'night' end,
  case when n in (2, 15) then 'immediate' when n in (9, 20, 25) then 'urgent' else 'normal' end,
  city.center_lat + (n * 7 % 19 - 9) * 0.0043, city.center_lng + (n * 11 % 17 - 8) * 0.0047,
  status, case status when 'removed' then 'नियमों के ख़िलाफ़ पोस्ट' end,
  scan, scan ->> 'level' = 'high', n in (44, 45), n * 13 % 47, posted, posted + interval '30 days',
  case when status <> 'active' then least(now() - interval '1 day', posted + interval '30 days') end
from wanted
join job_categories_v2 as kind on kind.id = (
  select id from job_categories_v2 where starts_with(role, role_begins) order by group_order, role_order limit 1
)
join cities as city on city.id = case when n > 58 then 'indore' when n > 55 then 'lucknow' else 'prayagraj' end
cross join job_v3_scan_text(title || ' ' || description) as scan
cross join lateral (
  select
    case when n between 46 and 48 then 'filled' when n between 49 and 53 then 'expired' when n in (54, 55) then 'removed'
      else 'active' end as status,
    now() - case when n between 49 and 53 then (n - 17) * interval '1 day' else n * interval '7 hours' end as posted
) as life;

insert into job_card_comments (card_id, commenter_id, comment_text, reply_text, created_at) values
  (pg_temp.job_id(1), pg_temp.job_person(7), 'दीवार में पाइप पहले से पड़े हैं या कटाई भी करनी है?', 'पाइप पड़े हैं, बस तार खींचना है।', now() - interval '5 hours'),
  (pg_temp.job_id(1), pg_temp.job_person(32), 'रविवार को भी काम होगा?', null, now() - interval '2 hours'),
  (pg_temp.job_id(4), pg_temp.job_person(21), 'कपड़े भी धोने होंगे?', 'नहीं, मशीन है।', now() - interval '20 hours');

insert into job_invitations (job_card_id, employer_id, worker_user_id, message) values
  (pg_temp.job_id(7), pg_temp.job_person(39), pg_temp.job_person(38), 'इरफ़ान भाई, आपका काम देखा है। इस हफ़्ते आ सकेंगे?');

insert into saved_searches (user_id, city_id, label, filters) values
  (pg_temp.job_person(46), 'prayagraj', 'Plumber', '{"role": "Plumber"}');

insert into job_requests (user_id, side, city_id, neighborhood_id, title, description, suggested_group, suggested_role, budget_min_paise, pay_unit, created_at, expires_at)
select pg_temp.job_person(person), side, 'prayagraj', area, title, description, category_group, role, rupees * 100, unit,
  now() - hours * interval '1 hour', now() - hours * interval '1 hour' + interval '14 days'
from (values
  (53, 'need_help', 'ashok_nagar', 'गमले छत पर चढ़ाने हैं', 'करीब तीस गमले हैं, दो घंटे का काम।', 'General Helper', 300, 'fixed', 3),
  (11, 'need_help', 'allahpur', 'वॉशिंग मशीन पानी नहीं निकाल रही', null, 'Refrigerator / Washing Machine Repair', null, null, 9),
  (5, 'want_work', 'katra', 'Can teach history and GK in the evenings', 'Classes 6 to 12, near Katra.', 'Home Tutor (School Subjects)', 200, 'per_hour', 20),
  (14, 'want_work', 'phaphamau', 'दुकान या गोदाम में कोई भी काम चाहिए', 'बारहवीं पास हूँ, साइकिल है।', 'Shop Helper', 400, 'per_day', 31),
  (25, 'need_help', 'kareli', 'अचार के डिब्बे पैक करने में मदद', 'दो दिन, दोपहर में तीन घंटे।', 'Warehouse Picker / Packer', 250, 'per_day', 52)
) as note (person, side, area, title, description, role, rupees, unit, hours)
join job_categories_v2 using (role);

-- For the console.
insert into job_city_prices (city_id, category_group, role, gig_post_fee_nc) values ('indore', 'Construction & Labor', '*', 15);

insert into job_category_requests (requester_id, city_id, category_group, role, reason) values
  (pg_temp.job_person(16), 'prayagraj', 'Others', 'Boatman', 'संगम पर सैकड़ों नाविक हैं, उनके लिए कोई काम नहीं लिखा।'),
  (pg_temp.job_person(28), 'prayagraj', 'Events, Media & Creative', 'Potter / Idol Maker', null);

insert into job_reports_v2 (id, reporter_id, target_type, target_id, target_owner_id, city_id, reason, description, status, created_at) values
  (pg_temp.job_id(101), pg_temp.job_person(31), 'job_card', pg_temp.job_id(45), pg_temp.job_person(55), 'prayagraj', 'asked_for_money',
    'काम देने से पहले 499 रुपये माँग रहे हैं।', 'mod_review', now() - interval '2 days'),
  (pg_temp.job_id(102), pg_temp.job_person(26), 'job_card', pg_temp.job_id(36), pg_temp.job_person(45), 'prayagraj', 'incorrect_info',
    'पोस्ट में दूसरी मंज़िल लिखी है, फ़ोन पर चौथी बताई।', 'pending', now() - interval '6 hours');
insert into job_report_votes (report_id, voter_id, vote, vote_weight)
select pg_temp.job_id(101), id, 'valid', vote_power(profiles, true) from profiles where handle = 'shalini_mod';

drop table wanted;
