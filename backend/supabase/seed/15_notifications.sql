-- What the three people of the README were told, newest first. Other areas tell of their own things in their own files.
create temporary table told as
select notify(
  profiles.id, category, type, en_title, en_body, hi_title, hi_body,
  p_action => case when link is not null then jsonb_build_object('deep_link', link) end,
  p_priority => priority
) as id, hours, hours > 30 as is_read
from (values
  ('asha_tripathi', 2, 'account_security', 'new_sign_in', 'high', null,
    'New sign-in to your account', 'An Android phone in Prayagraj signed in just now. If it wasn''t you, change your password.',
    'आपके खाते में नया साइन इन', 'प्रयागराज में एक Android फ़ोन से अभी साइन इन हुआ है। अगर यह आपने नहीं किया, तो पासवर्ड बदल दें।'),
  ('asha_tripathi', 7, 'city_news', 'city_news_digest', 'normal', null,
    'No water in Civil Lines tomorrow', 'A main on Sardar Patel Marg is being repaired. The supply stops from 10 am to 2 pm, so fill up in the morning.',
    'सिविल लाइंस में कल पानी नहीं आएगा', 'सरदार पटेल मार्ग पर मुख्य पाइप की मरम्मत होगी। सुबह 10 से दोपहर 2 बजे तक सप्लाई बंद रहेगी, सुबह ही पानी भर लें।'),
  ('asha_tripathi', 26, 'civic', 'civic_call', 'normal', null,
    'Sunday: cleaning up at the Sangam', 'The neighbourhood committee meets at the Daraganj steps at 7 am. Gloves and bags are there.',
    'रविवार को संगम पर सफ़ाई', 'मोहल्ला समिति सुबह 7 बजे दारागंज घाट की सीढ़ियों पर मिलेगी। दस्ताने और थैले वहीं मिल जाएँगे।'),
  ('asha_tripathi', 75, 'system', 'verification_approved', 'normal', null,
    'Your ID has been checked', 'You are verified at level 2. You can now also post city news.',
    'आपकी पहचान की जाँच हो गई', 'आप लेवल 2 पर वेरिफ़ाइड हैं। अब आप शहर की खबरें भी पोस्ट कर सकते हैं।'),
  ('asha_tripathi', 160, 'admin_broadcast', 'admin_broadcast', 'normal', '/discover/my-places',
    'Welcome to Nuvato', 'Do you know a good place that is missing here? Add it for your neighbours.',
    'Nuvato में आपका स्वागत है', 'कोई अच्छी जगह यहाँ नहीं दिख रही? अपने पड़ोसियों के लिए उसे जोड़ें।'),
  ('imran_s', 4, 'system', 'moderation_reminder', 'high', null,
    'New posts are waiting for you', 'Several posts from Kareli and Chowk came in last night. The oldest should be checked today.',
    'नई पोस्ट आपकी राह देख रही हैं', 'कल रात करेली और चौक से कई पोस्ट आईं। सबसे पुरानी पोस्ट आज ही जाँच लें।'),
  ('imran_s', 50, 'admin_broadcast', 'admin_broadcast', 'normal', null,
    'Moderators meet on Saturday', 'We look at difficult cases together, 6 pm, online.',
    'शनिवार को मॉडरेटरों की बैठक', 'शाम 6 बजे ऑनलाइन मिलकर मुश्किल मामलों पर बात करेंगे।'),
  ('meera_joshi', 1, 'system', 'daily_summary', 'normal', null,
    'Prayagraj, yesterday', 'A quiet day: no outage, and every urgent report was answered within two hours.',
    'प्रयागराज, कल का दिन', 'दिन शांत रहा: सेवा एक बार भी नहीं रुकी और हर ज़रूरी शिकायत का जवाब दो घंटे में दिया गया।'),
  ('meera_joshi', 40, 'account_security', 'new_sign_in', 'high', null,
    'New sign-in to your account', 'A browser in Prayagraj signed in. If it wasn''t you, change your password.',
    'आपके खाते में नया साइन इन', 'प्रयागराज में एक ब्राउज़र से साइन इन हुआ है। अगर यह आपने नहीं किया, तो पासवर्ड बदल दें।')
) as news (handle, hours, category, type, priority, link, en_title, en_body, hi_title, hi_body)
join profiles using (handle);

update notifications
set created_at = now() - hours * interval '1 hour', is_read = told.is_read,
  read_at = case when told.is_read then now() - (hours - 1) * interval '1 hour' end
from told
where notifications.id = told.id;

drop table told;
