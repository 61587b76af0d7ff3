-- The questions that targeting and the console's figures know by their keys.
insert into public.quiz_categories (key, label_en, icon, sort_order) values
  ('basics', 'About them', 'person-outline', 10), ('home', 'Home and travel', 'home-outline', 20),
  ('money', 'Money', 'wallet-outline', 30), ('entertainment', 'Free time', 'film-outline', 40);

insert into public.quiz_questions (key, sort_order, category, icon, reward_nc, is_sensitive, question_en, question_hi) values
  ('AGE_BAND', 10, 'basics', 'calendar-outline', 1, false, 'How old are you?', 'आपकी उम्र कितनी है?'),
  ('GEO_TYPE', 20, 'basics', 'location-outline', 1, false, 'Where do you live?', 'आप कहाँ रहते हैं?'),
  ('LIFE_STAGE', 30, 'basics', 'person-outline', 1, false, 'Which of these fits you best?', 'इनमें से आप पर क्या सही बैठता है?'),
  ('INCOME_BAND', 200, 'money', 'wallet-outline', 3, true,
    'What does your household earn in a month?', 'आपके घर की महीने की आमदनी कितनी है?');

-- An age band's value begins with its lowest age.
insert into public.quiz_options (question_id, sort_order, value_text, label_en, label_hi)
select id, 10 * place, value, label_en, label_hi
from (values
  ('AGE_BAND', 1, '18_24', '18 to 24', '18 से 24'), ('AGE_BAND', 2, '25_34', '25 to 34', '25 से 34'),
  ('AGE_BAND', 3, '35_44', '35 to 44', '35 से 44'), ('AGE_BAND', 4, '45_59', '45 to 59', '45 से 59'),
  ('AGE_BAND', 5, '60_plus', '60 or more', '60 या ज़्यादा'),
  ('GEO_TYPE', 1, 'urban', 'In a city', 'शहर में'), ('GEO_TYPE', 2, 'semi_urban', 'In a small town', 'कस्बे में'),
  ('GEO_TYPE', 3, 'rural', 'In a village', 'गाँव में'),
  ('LIFE_STAGE', 1, 'student', 'Studying', 'पढ़ाई चल रही है'),
  ('LIFE_STAGE', 2, 'early_career', 'New to work', 'काम नया शुरू किया है'),
  ('LIFE_STAGE', 3, 'family', 'Raising a family', 'बच्चों की परवरिश'),
  ('LIFE_STAGE', 4, 'established', 'Well settled', 'काम और घर जम चुका है'),
  ('LIFE_STAGE', 5, 'senior', 'Retired', 'रिटायर हो चुके'),
  ('INCOME_BAND', 1, 'under_15k', 'Under ₹15,000', '₹15,000 से कम'),
  ('INCOME_BAND', 2, '15k_30k', '₹15,000 to ₹30,000', '₹15,000 से ₹30,000'),
  ('INCOME_BAND', 3, '30k_60k', '₹30,000 to ₹60,000', '₹30,000 से ₹60,000'),
  ('INCOME_BAND', 4, 'over_60k', 'Over ₹60,000', '₹60,000 से ज़्यादा')
) as option (key, place, value, label_en, label_hi)
join public.quiz_questions using (key);
