-- Four offers: for all of Prayagraj (two), for Civil Lines, and for the young.
insert into hyperlocal_offers (
  id, city_id, neighborhood_id, segment_filter, title, body, deep_link, valid_until, status, published_at,
  audience_count_at_publish
)
select
  ('65000000-0000-4000-9000-00000000000' || n)::uuid, 'prayagraj', neighborhood, filter::jsonb, title, body, link,
  now() + days * interval '1 day', 'published', now() - n * interval '1 day',
  offer_audience_count('prayagraj', neighborhood, filter::jsonb)
from (values
  (1, null, '{}', 6, 'दो कचौड़ी पर जलेबी मुफ़्त', 'कटरा की पुरानी मिठाई की दुकान पर सुबह दस बजे तक। काउंटर पर यह ऑफ़र दिखाइए।', null),
  (2, null, '{}', 12, 'ग़ज़ल की शाम में चाय हमारी ओर से', 'दरवाज़े पर यह ऑफ़र दिखाइए, कुल्हड़ की चाय मुफ़्त मिलेगी। समय और जगह की पूरी जानकारी इवेंट के पेज पर देखिए।', '/events/42000000-0000-4000-8000-000000000002'),
  (3, 'civil_lines', '{}', 3, 'आँखों की मुफ़्त जाँच', 'सिविल लाइंस के निवासियों के लिए, इस हफ़्ते शाम चार से सात बजे तक।', null),
  (4, null, '{"age_min": 18, "age_max": 30}', 20, 'First month of the reading room at half price', 'For students: a quiet desk, a locker and tea until eleven at night.', null)
) as offer (n, neighborhood, filter, days, title, body, link);

-- Eight questions beside the four that every installation has.
insert into quiz_questions (
  key, sort_order, category, icon, answer_type, reward_nc, min_age, geo_types, life_stages, profile_column,
  question_en, question_hi
) values
  ('COMMUTE', 40, 'home', 'bus-outline', 'multi', 2, null, '{}', '{}', null, 'How do you get around?', 'आप आते-जाते कैसे हैं?'),
  ('HOUSEHOLD_SIZE', 50, 'home', 'people-outline', 'int', 1, null, '{}', '{}', null,
    'How many people live in your home?', 'आपके घर में कितने लोग रहते हैं?'),
  ('RENTS_HOME', 60, 'home', 'key-outline', 'bool', 1, 18, '{}', '{}', null, 'Do you live on rent?', 'क्या आप किराये पर रहते हैं?'),
  ('FREE_TIME', 70, 'entertainment', 'film-outline', 'multi', 2, null, '{}', '{}', null,
    'What do you do on a day off?', 'छुट्टी के दिन आप क्या करते हैं?'),
  ('PREPARES_FOR_EXAM', 80, 'basics', 'school-outline', 'bool', 1, null, '{}', '{student}', null,
    'Are you preparing for a competitive exam?', 'क्या आप किसी प्रतियोगी परीक्षा की तैयारी कर रहे हैं?'),
  ('FARMS', 90, 'home', 'leaf-outline', 'bool', 1, null, '{rural,semi_urban}', '{}', null,
    'Does your family farm?', 'क्या आपके घर में खेती होती है?'),
  ('PAYS_WITH', 100, 'money', 'card-outline', 'single', 1, 18, '{}', '{}', null,
    'How do you mostly pay?', 'आप ज़्यादातर भुगतान कैसे करते हैं?'),
  ('GENDER', 110, 'basics', 'person-outline', 'single', 1, null, '{}', '{}', 'gender', 'What is your gender?', 'आपका जेंडर क्या है?');
update quiz_questions set sub_en = 'Pick all that fit', sub_hi = 'एक से ज़्यादा चुन सकते हैं' where answer_type = 'multi';

insert into quiz_options (question_id, sort_order, value_text, label_en, label_hi)
select id, 10 * place, value, label_en, label_hi
from (values
  ('COMMUTE', 1, 'walk', 'On foot or by cycle', 'पैदल या साइकिल'), ('COMMUTE', 2, 'two_wheeler', 'Two-wheeler', 'बाइक या स्कूटी'),
  ('COMMUTE', 3, 'shared', 'Auto or bus', 'ऑटो या बस'), ('COMMUTE', 4, 'car', 'Car', 'कार'),
  ('FREE_TIME', 1, 'films', 'Films', 'फ़िल्में'), ('FREE_TIME', 2, 'sport', 'Sport', 'खेल'),
  ('FREE_TIME', 3, 'eating_out', 'Eating out', 'बाहर खाना'), ('FREE_TIME', 4, 'family', 'Time with family', 'परिवार के साथ समय'),
  ('PAYS_WITH', 1, 'cash', 'Cash', 'नकद'), ('PAYS_WITH', 2, 'upi', 'UPI', 'UPI'), ('PAYS_WITH', 3, 'card', 'Card', 'कार्ड'),
  ('GENDER', 1, 'female', 'Woman', 'महिला'), ('GENDER', 2, 'male', 'Man', 'पुरुष'), ('GENDER', 3, 'other', 'Other', 'अन्य')
) as option (key, place, value, label_en, label_hi)
join quiz_questions using (key)
union all
select id, place, value, label_en, label_hi
from quiz_questions, (values (10, 'true', 'Yes', 'हाँ'), (20, 'false', 'No', 'नहीं')) as option (place, value, label_en, label_hi)
where answer_type = 'bool'
union all
select id, 10 * size, size::text, size || case size when 6 then '+' else '' end, null
from quiz_questions, generate_series(1, 6) as size where key = 'HOUSEHOLD_SIZE';
