-- What is read out of the words of a post: its preview, signs of a scam, and what an alert waits for.

-- What everybody may read of a description. The numbers go before it is cut, or the start of one would stay.
create function public.job_preview(p_description text) returns text language sql immutable set search_path = ''
return left(public.without_contacts(p_description), 120);

-- Lower case, and without the dot under a Hindi letter, which people type or leave out as they like.
create function public.job_plain(p_text text) returns text language sql immutable set search_path = ''
return translate(normalize(lower(coalesce(p_text, '')), nfd), U&'\093C', '');

-- The words of a text, each behind a space.
create function public.job_searchable(p_text text) returns text language sql immutable set search_path = ''
return ' ' || trim(regexp_replace(public.job_plain(p_text), '[^a-z0-9\u0900-\u0963\u0966-\u097f]+', ' ', 'g'));

-- The words of a search that say something; all of them where none does. Null for an empty search.
create function public.job_search_words(p_query text) returns text[] language sql immutable set search_path = ''
return (
  select coalesce(array_agg(word) filter (where word <> all (string_to_array(
    'i a an the need want for in job jobs work ka ke ki kaam chahiye wala wali का के की काम चाहिए वाला वाली नौकरी', ' '
  ))), array_agg(word))
  from unnest(string_to_array(trim(public.job_searchable(left(p_query, 80))), ' ')) as word
);

-- Every word begins one of the text's, or is spelled nearly like one.
create function public.job_words_match(p_searchable text, p_words text[]) returns boolean
language sql immutable set search_path = ''
return not exists (
  select from unnest(p_words) as word
  where strpos(p_searchable, ' ' || word) = 0
    and (length(word) < 5 or extensions.word_similarity(word, p_searchable) < 0.6)
);

-- Signs of a scam, in English, Hindi and Hindi in Latin letters. From 50 points the level is 'high'.
create function public.job_v3_scan_text(p_text text) returns jsonb
language sql immutable security definer set search_path = '' -- the owner's rights reach the functions above
return (
  select jsonb_build_object(
    'score', least(100, coalesce(sum(points), 0)),
    'flags', coalesce(jsonb_agg(flag order by points desc, flag), '[]'),
    'level', case when sum(points) >= 50 then 'high' when sum(points) > 0 then 'medium' else 'ok' end
  )
  from (values
    ('asks_for_money', 60,
      '(registration|joining|processing|training|interview|form|file|application|kit|uniform) ?(ki |ka )?(fees?|charges?|shulk)'
      || '|security (deposit|money|amount)|(fees?|paise|paisa|rupay?e) (jama|bhejo|bhejein|bharn|dena hoga|deni hogi|dene honge)'
      || '|(रजिस्ट्रेशन|पंजीकरण|जॉइनिंग|ज्वाइनिंग|ट्रेनिंग|फॉर्म|फाइल|इंटरव्यू) ?(की |का )?(फीस|शुल्क|चार्ज)'
      || '|सिक्योरिटी (मनी|राशि|डिपॉजिट)|(फीस|पैसे|रुपये|रुपए) (जमा|भेज|भरन|देनी होगी|देने होंगे)'),
    ('advance_payment', 50,
      '(pay|send|deposit)( \S+){0,3} (in advance|upfront|first\M)|advance (payment|fees?|jama|bhej|dena)|pehle (paise|payment)'
      || '|एडवांस (पेमेंट|जमा|भेज|देना)|पहले (पैसे|भुगतान|पेमेंट)|अग्रिम (राशि|भुगतान)'),
    ('phone_in_text', 50, null),
    ('payment_details', 50,
      '@(upi|ybl|paytm|ok[a-z]+|ibl|axl)\M|\mupi (id|pin)|\mifsc\M|(account|khata) (no\M|number)|\motp\M|qr code'
      || '|खाता (नंबर|संख्या)|यूपीआई (आईडी|पिन)|ओटीपी'),
    ('asks_for_documents', 30,
      '(send|share|whatsapp)( \S+){0,4} (aadhaa?r|pan card|passbook|atm card)|(aadhaa?r|pan card|passbook)( \S+){0,4} bhej'
      || '|(आधार|पैन कार्ड|पासबुक|एटीएम)( \S+){0,4} भेज'),
    ('too_good_to_be_true', 30,
      'guaranteed (income|job|earning)|easy money|earn( \S+){1,3} (daily )?from home|no work|ghar baithe|lakhon kama'
      || '|100% (job|guarantee)|घर बैठे|लाखों कमा|नौकरी की गारंटी|बिना मेहनत'),
    ('off_platform_contact', 25, 'whats ?app|telegram|\mdm me\M|व्हाट्सएप|व्हाट्सऐप|वॉट्सऐप|टेलीग्राम'),
    ('external_link', 20, 'https?://|www\.|\m(bit\.ly|t\.me|wa\.me)/')
  ) as sign (flag, points, pattern)
  -- An honest employer's "no registration fee" is no demand.
  where case flag when 'phone_in_text' then public.without_phone_numbers(left(p_text, 6000)) <> left(p_text, 6000)
    else regexp_replace(
      public.job_plain(left(p_text, 6000)),
      '\m(no|without|bina) (any )?(\w+ )?(fees?|charges?|deposit|payment)|(fees?|charges?) nahi|(फीस|शुल्क|चार्ज) नहीं', ' ', 'g'
    ) ~ pattern
  end
);
grant execute on function public.job_v3_scan_text to anon, authenticated;

-- A reason in Hindi: the system's own words are translated, an admin's stand as they were written.
create function public.job_reason_hi(p_reason text) returns text language sql immutable set search_path = ''
return (
  select string_agg(coalesce(hindi, part), ' · ' order by place)
  from unnest(string_to_array(p_reason, ' · ')) with ordinality as said (part, place)
  left join (values
    ('A report was upheld', 'एक शिकायत सही पाई गई'),
    ('A report about you was upheld', 'आपके खिलाफ़ शिकायत सही पाई गई'),
    ('A report of fraud, of unpaid work or of asking for money was upheld',
      'धोखाधड़ी, काम के पैसे न देने या पैसे माँगने की शिकायत सही पाई गई'),
    ('Repeated breaking of the rules of Jobs', 'काम और नौकरी के नियम बार-बार तोड़े गए'),
    ('Banned from Jobs', 'काम और नौकरी में रोक'),
    ('Admin penalty', 'एडमिन का जुर्माना')
  ) as wording (english, hindi) on english = part
);
