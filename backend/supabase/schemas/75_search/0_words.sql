-- Texts are cut into words here, not by PostgreSQL's parser, which stems English and knows nothing of Hindi.
-- Devanagari signs belong to their word. Only the nukta goes, and the moon dot becomes a plain one: people leave them out.
-- "2 BHK" is one word, as somebody who wants two rooms has no use for "3 BHK, 2nd floor". So are "second hand",
-- "heavy duty", "part time" and काम वाली, whose parts mean something else. A night's shift is a duty, as who says "shift"
-- alone moves house, and the "pass" in "station ke pass" is no ticket. Of a "phone number" and a "doctor on duty" only the
-- number and the doctor count: nobody wants a phone, or a job.
create function public.search_words(p_text text) returns text[] language plpgsql immutable set search_path = '' as $$
declare
  plain text := lower(normalize(left(p_text, 6000), nfc));
begin
  plain := translate(plain, U&'\0901०१२३४५६७८९\093C\200C\200D', U&'\09020123456789');
  plain := regexp_replace(plain, '(\d)[ -]*(?:bhk|बीएचके)', '\1bhk ', 'g');
  plain := regexp_replace(plain, '(second|heavy|kaa?m|काम)[ -]+(hand|duty|wali|वाली)', '\1\2', 'g');
  plain := regexp_replace(plain, '(part|full|पार्ट|फुल)[ -]+(time|टाइम)', '\1\2', 'g');
  plain := regexp_replace(plain, '(night|raat|रात|नाइट)( ki| की| wali| वाली)*[ -]+(shift|शिफ्ट)\M', '\1 duty', 'g');
  plain := regexp_replace(plain, '\m(ke|mere|aas)[ -]+pass?\M', '\1 paas', 'g');
  plain := regexp_replace(
    plain, '\m(phone|mobile|contact|फोन|मोबाइल)[ -]+(?=(number|no|नंबर)\M)|(duty|ड्यूटी)[ -]+(?=doctor|डॉक्टर)|'
    '(?<=doctor|डॉक्टर)( on)?[ -]+(duty|ड्यूटी)', '', 'g'
  );
  return coalesce(array_remove(regexp_split_to_array(plain, '[^[:alnum:]\u0900-\u0963\u0966-\u097f]+'), ''), '{}');
end $$;

-- A text as the index and a query know it: its words, and behind a ~ how they sound. A ड़ is written as "d" or "r". No word
-- begins with one, or ढुलाई would sound like Rahul.
create function public.search_forms(p_text text) returns text[] language plpgsql immutable set search_path = '' as $$
declare
  words constant text[] := public.search_words(p_text);
begin
  return array(
    select left(word, 60) from unnest(words) as word
    union
    select '~' || sound
    from unnest(public.search_sounds(words || array(
      select left(word, 1) || replace(replace(substr(word, 2), 'ड', 'र'), 'ढ', 'र्ह') from unnest(words) as word
      where word ~ '.[डढ]'
    ))) as sound
    where length(sound) between 3 and 60
    order by 1 -- or two databases that say the same would store it differently
  );
end $$;

-- By which form of each word a text is found with the fewest comparisons: its sound, unless that is so short that others
-- have it too: साड़ी and शादी, "meal" and मिल.
create function public.search_keys(p_text text) returns text[] language sql immutable set search_path = ''
return array(
  select distinct case when length(sound) between 4 and 60 then '~' || sound else word end
  from unnest(public.search_words(p_text), public.search_sounds(public.search_words(p_text))) as said (word, sound)
);

-- "Delivery Partner (Food/Grocery)" is no food.
create function public.search_unbracketed(p_name text) returns text language sql immutable set search_path = ''
return regexp_replace(p_name, ' *\([^)]*\)', '', 'g');

-- What people say around the thing that they want, whatever it is. It has all stop words of src/lib/search/searchTokens.ts.
create function public.search_is_filler(p_word text) returns boolean language sql immutable set search_path = ''
return p_word = any (string_to_array(
  -- that they want it
  'me my want need show find get please some someone looking searching search '
  'mujhe muje chahiye chaiye chahie koi ek lena dena karna karne '
  'मुझे मेरा मेरी चाहिए दिखाओ दिखाइए कुछ कोई एक लेना दो करो करना करने '
  -- where and when it is to be had
  'near nearby nearest address number today tonight tomorrow this week weekend saturday sunday time timing '
  'kahan kaha kab milega milegi paas aaspaas pata aaj kal hafte hafta '
  'कहां कब मिलेगा मिलेगी पास आसपास पता नंबर आज कल इस हफ्ते हफ्ता वीकेंड शनिवार रविवार समय '
  -- for how much, and how good it should be
  'rent price rate under below budget cheap cheapest best good daam sabse sasta sasti saste accha acha achha '
  'दाम बजट सबसे सस्ता सस्ती सस्ते अच्छा अच्छी अच्छे '
  -- and the small words between
  'an the is are for to in on at of and or with from by not does '
  'kya hai ka ki ke ko se mein pe par tak liye wala wali wale raha rahi rahe gaya gayi '
  'क्या है हैं का की के को से में पे पर तक और या साथ लिए वाला वाली वाले रहा रही रहे गया गई', ' '
));

create function public.search_is_night(p_word text) returns boolean language sql immutable set search_path = ''
return p_word in ('night', 'raat', 'रात', 'नाइट');

-- The night, and what else people say of when something is open or done.
create function public.search_tells_hours(p_word text) returns boolean language sql immutable set search_path = ''
return public.search_is_night(p_word) or p_word = any (string_to_array(
  'now abhi अभी late bhar भर open khula khuli khule खुला खुली खुले', ' '
));

-- A shop, also while it is being typed.
create function public.search_is_shop(p_word text) returns boolean language sql immutable set search_path = ''
return p_word ~ '^(sho(ps?)?|stor(es?)?|duka+n?|दुकान?|स्टोर?)$';

-- The words that count in a query. Where nothing else is there, filler counts too, as "me" may be the beginning of
-- "mechanic".
create function public.search_query_words(p_query text) returns text[] language sql immutable set search_path = ''
return (
  select coalesce(
    array_agg(word order by nth) filter (where not public.search_is_filler(word)), array_agg(word order by nth), '{}'
  )
  from unnest(public.search_words(left(p_query, 120))) with ordinality as words (word, nth)
  where length(word) > 1 or word ~ '\d'
);

-- The names of categories that stand in the app's catalogues alone.
create table public.search_names (
  module text,
  id text,
  primary key (module, id),
  label text not null,
  words text not null,
  forms text[] not null generated always as (public.search_forms(words)) stored
);
alter table public.search_names enable row level security;

create function public.search_names_of(p_module text, variadic p_ids text[]) returns text
language plpgsql stable set search_path = '' as $$
begin
  return (select string_agg(words, ' ') from public.search_names where module = p_module and id = any (p_ids));
end $$;

-- The English name of a category or subcategory.
create function public.search_label(p_module text, p_id text) returns text language plpgsql stable set search_path = '' as $$
begin
  return coalesce(case p_module
    when 'rentals' then (select label from public.rental_categories where id = p_id)
    when 'market' then coalesce(
      (select label from public.marketplace_categories where id = p_id),
      (select min(label) from public.marketplace_subcategories where id = p_id)
    )
    when 'events' then (select label from public.event_categories where id = p_id)
    when 'discover' then (select label from public.discover_categories where id = p_id)
    when 'news' then (select label from public.search_names where module = 'news' and id = p_id)
  end, p_id);
end $$;
