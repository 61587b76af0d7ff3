-- Thirty thoughts in Prayagraj and six in Lucknow. Thought 7 has the id 65000000-0000-4000-8000-000000000007.
-- `place` is a neighbourhood, "friends", another city, or nothing for all of Prayagraj.
create temporary table thoughts (
  n int generated always as identity,
  id uuid generated always as (('65000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid) stored,
  handle text, kind text, is_anonymous boolean, place text, body text
);
insert into thoughts (handle, kind, is_anonymous, place, body) values
  ('anil_nishad', 'thought', false, null, 'आज भोर में संगम पर इतने पंछी थे कि नाव के आगे पानी नहीं दिख रहा था। बच्चों को लेकर आइए।'),
  ('priya_pandey', 'question', false, null, 'अल्लापुर के आसपास बच्चों के दाँतों का अच्छा डॉक्टर कौन है? बेटी बहुत डरती है।'),
  ('juhi_singh', 'question', true, null, 'मकान मालिक तीन महीने से जमा रकम नहीं लौटा रहे। बिना झगड़े के क्या किया जा सकता है?'),
  ('rohan_kapoor', 'thought', false, null, 'The new Naini bridge at six in the morning is still the best thing this city gives away for free.'),
  ('sanjay_kesar', 'thought', false, null, 'चौक में दोपहर बाद गाड़ी मत लाइए। पैदल आइए, दस मिनट बचेंगे और जलेबी भी गरम मिलेगी।'),
  ('tanya_m', 'thought', false, 'civil_lines', 'A brown dog with a red collar has been waiting near the cathedral since last night. Fed and safe. Is he yours?'),
  ('rahul_mishra', 'question', false, null, 'Which library near Katra stays open after nine and has a fan that works?'),
  ('ravi_bharti', 'thought', true, null, 'कल बस में जिसने मेरा गिरा हुआ बटुआ दौड़कर लौटाया, आपका शुक्रिया। उसमें पूरे महीने की तनख़्वाह थी।'),
  ('harish_patel', 'thought', false, null, 'अमरूद वही लीजिए जो डंठल के पास से महके। रंग पर मत जाइए।'),
  ('farheen_k', 'thought', false, 'friends', 'Trying a new date and walnut cake this weekend. Honest tasters wanted.'),
  ('alok_shukla', 'thought', false, 'daraganj', 'रविवार सुबह घाट की सफ़ाई है। झाड़ू हम देंगे, आप बस आधा घंटा दीजिए।'),
  ('sneha_rastogi', 'question', false, null, 'Anywhere near the medical college that serves a proper meal after midnight?'),
  ('arif_auto', 'thought', false, null, 'स्टेशन की सिविल लाइंस वाली तरफ़ उतरिए। उधर ऑटो जल्दी मिलता है और जाम भी कम है।'),
  ('kavita_dubey', 'question', false, null, 'राशन कार्ड में नाम जुड़वाने में आजकल कितने दिन लग रहे हैं?'),
  ('wasim_akhtar', 'question', true, 'kareli', 'क्या सबके यहाँ शाम को पानी गंदा आ रहा है, या सिर्फ़ हमारी गली में?'),
  ('thomas_dsouza', 'thought', false, null, 'Got a 1962 valve radio singing again today. Please do not throw the old ones away.'),
  ('usha_rani', 'thought', false, null, 'गेंदे की पौध बहुत हो गई है। जिसे चाहिए, गमला लेकर आ जाए।'),
  ('ananya_sri', 'question', false, null, 'हमारे नाटक की रिहर्सल के लिए कोई सस्ता हॉल पता है? बारह लोग हैं, शोर थोड़ा होगा।'),
  ('nitin_khare', 'thought', true, null, 'Moved back after eight years and know nobody any more. Harder than I expected.'),
  ('chitra_pathak', 'thought', false, null, 'हमारे समूह की दीदियों ने इस महीने पहली बार अपना बैंक खाता ख़ुद चलाया। बहुत गर्व है।'),
  ('lakshmi_nair', 'question', false, 'civil_lines', 'Who sells fresh curry leaves around here? My plant has given up.'),
  ('dinesh_mitti', 'thought', false, null, 'नया घड़ा पहले एक रात पानी में भिगोकर रखिए। फिर पानी मीठा भी रहेगा और ठंडा भी।'),
  ('neha_agarwal', 'thought', false, 'friends', 'Company Bagh walk tomorrow at six. No excuses this time.'),
  ('deepak_maurya', 'question', false, null, 'फाफामऊ से सिविल लाइंस की पहली बस कितने बजे जाती है?'),
  ('aisha_rizvi', 'thought', false, null, 'Look up when you walk through Chowk. Half the wooden balconies are over a hundred years old.'),
  ('mohit_jaiswal', 'thought', false, null, 'फ़ोन भीग जाए तो चार्ज पर मत लगाइए। आधे फ़ोन इसी से ख़राब होकर मेरे पास आते हैं।'),
  ('nidhi_kushwaha', 'question', false, null, 'दसवीं की पुरानी किताबें कहाँ दान कर सकते हैं?'),
  ('saurabh_c', 'thought', false, null, 'लोकनाथ की लस्सी और दारागंज की शाम, इसके आगे सब फीका है।'),
  ('gurpreet_kaur', 'thought', false, 'ashok_nagar', 'The park lights are working again. Thanks to everybody who kept complaining.'),
  ('pankaj_yadav', 'thought', false, null, 'घर बैठे रोज़ पाँच हज़ार कमाइए, बस थोड़ी सी फ़ीस जमा कीजिए।'),
  ('tariq_mod', 'thought', false, 'lucknow', 'शाम को गोमती किनारे टहलिए, फिर हज़रतगंज में चाय। लखनऊ इतने में समझ आ जाएगा।'),
  ('salman_q', 'question', false, 'lucknow', 'In Lucknow for a wedding. When is the light best at the Rumi Darwaza?'),
  ('zoya_ansari', 'question', false, 'lucknow', 'असली चिकनकारी सही दाम में कहाँ मिलेगी, अमीनाबाद या चौक?'),
  ('tariq_mod', 'thought', false, 'lucknow', 'चारबाग़ से मेट्रो पकड़िए। ऑटो से आधा समय लगता है।'),
  ('kabir_dg', 'thought', true, 'lucknow', 'Came for two days, ate kebabs at every meal, regret nothing.'),
  ('tariq_mod', 'thought', false, 'lucknow', 'भूलभुलैया में गाइड ज़रूर लीजिए, और रेट पहले तय कर लीजिए।');

insert into social_posts (
  id, author_id, city_id, neighborhood_id, audience, post_kind, body, is_anonymous, ack_version, poster_relation, created_at
)
select
  thoughts.id, profiles.id, city, neighborhoods.id,
  case when place = 'friends' then 'friends' when neighborhoods.id is not null then 'neighborhood' else 'city' end,
  kind, body, is_anonymous, case when is_anonymous then 'v1' end,
  case when city = home_city_id then 'local' else 'visitor' end,
  now() - ((n - 1) % 30 + 1) ^ 2 * interval '11 minutes'
from thoughts join profiles using (handle) left join neighborhoods on neighborhoods.id = place,
  lateral (select case place when 'lucknow' then place else 'prayagraj' end as city) as posted;

insert into social_comments (id, post_id, parent_id, author_id, body, created_at)
select
  md5('thought comment ' || nth)::uuid, post.id, md5('thought comment ' || answers)::uuid, profiles.id, words,
  post.created_at + (now() - post.created_at) * nth / 20
from (values
  (1, 1, null, 'usha_rani', 'कितने बजे पहुँचना ठीक रहेगा?'),
  (2, 1, 1, 'anil_nishad', 'सूरज निकलने से आधा घंटा पहले।'),
  (3, 2, null, 'neha_agarwal', 'मेडिकल कॉलेज के डेंटल विभाग में बच्चों के डॉक्टर बहुत धीरज से देखते हैं।'),
  (4, 2, 3, 'priya_pandey', 'शुक्रिया, कल ही जाती हूँ।'),
  (5, 3, null, 'ritu_saxena', 'पहले लिखकर माँगिए और तारीख़ दीजिए। किरायानामा और रसीदें सँभालकर रखिए।'),
  (6, 3, null, 'vikram_singh', 'ज़्यादातर मामले एक लिखे हुए नोटिस से सुलझ जाते हैं।'),
  (7, 6, null, 'thomas_dsouza', 'He looks like the one from the house behind the post office. I will ask.'),
  (8, 7, null, 'yash_khanna', 'The reading room above the bookshop at the crossing is open till eleven.'),
  (9, 8, null, 'kavita_dubey', 'पढ़कर दिन बन गया।'),
  (10, 10, null, 'neha_agarwal', 'Count me in.'),
  (11, 14, null, 'geeta_vishwa', 'मेरा बीस दिन में हो गया था। रसीद ज़रूर लीजिए।'),
  (12, 19, null, 'gurpreet_kaur', 'Come to the Saturday plant swap. Nobody knew anybody there at first.'),
  (13, 27, null, 'alok_shukla', 'हमारे मोहल्ले की लाइब्रेरी में दे जाइए।'),
  (14, 33, null, 'tariq_mod', 'चौक जाइए, और कपड़ा पलटकर टाँके देखिए।')
) as said (nth, n, answers, handle, words)
join thoughts using (n) join social_posts as post using (id) join profiles on profiles.handle = said.handle;

insert into social_post_likes (post_id, user_id)
select post.id, profiles.id from thoughts join social_posts as post using (id)
cross join generate_series(20, 19 + n * 7 % 13) as person
join profiles on profiles.id = ('00000000-0000-4000-8000-' || lpad(person::text, 12, '0'))::uuid
where audience = 'city';

insert into social_post_shares (post_id, user_id, channel)
select thoughts.id, profiles.id, 'external' from thoughts, profiles
where n in (1, 8, 13, 26) and profiles.handle in ('usha_rani', 'pooja_gupta');

insert into social_post_reports (post_id, user_id, reason)
select thoughts.id, profiles.id, 'spam' from thoughts, profiles
where n = 30 and profiles.handle in ('ritu_saxena', 'alok_shukla');
update social_posts set status = 'removed', removed_reason = 'कमाई के झूठे वादे पर पैसे माँगे गए।'
where id = (select id from thoughts where n = 30);
insert into social_post_reports (post_id, user_id, reason)
select thoughts.id, profiles.id, 'abuse' from thoughts, profiles where n = 14 and profiles.handle = 'ritu_saxena';

drop table thoughts;
