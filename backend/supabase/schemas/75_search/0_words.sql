-- Texts are cut into words here, not by PostgreSQL's parser, which stems English and knows nothing of Hindi.
-- Devanagari signs belong to their word. Only the nukta goes, and the moon dot becomes a plain one: people leave them out.
-- "2 BHK" is one word, as somebody who wants two rooms has no use for "3 BHK, 2nd floor". So are "second hand",
-- "heavy duty" and काम वाली, whose parts mean something else. A night's shift is a duty, as who says "shift" alone moves
-- house.
create function public.search_words(p_text text) returns text[] language plpgsql immutable set search_path = '' as $$
declare
  plain text := lower(normalize(left(p_text, 6000), nfc));
begin
  plain := translate(plain, U&'\0901०१२३४५६७८९\093C\200C\200D', U&'\09020123456789');
  plain := regexp_replace(plain, '(\d)[ -]*(?:bhk|बीएचके)', '\1bhk ', 'g');
  plain := regexp_replace(plain, '(second|heavy|kaa?m|काम)[ -]+(hand|duty|wali|वाली)', '\1\2', 'g');
  plain := regexp_replace(plain, '(night|raat|रात|नाइट)( ki| की| wali| वाली)*[ -]+(shift|शिफ्ट)\M', '\1 duty', 'g');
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

-- What people say around the thing that they want: the stop words of src/lib/search/searchTokens.ts, and more.
create function public.search_is_filler(p_word text) returns boolean language sql immutable set search_path = ''
return p_word = any (string_to_array(
  'me my an the is are want need show find get for to in on at of and or some please near rent '
  'kya क्या मुझे मेरा मेरी चाहिए दिखाओ दिखाइए है हैं का की के में पर और या कुछ करो करना लेना दो '
  'sabse सबसे looking searching search with from by not does nearby nearest under below cheap cheapest best good budget '
  'liye mujhe muje chahiye chaiye chahie ka ki ke ko se mein pe par hai wala wali wale koi ek lena dena karna karne '
  'today tonight tomorrow this week weekend saturday sunday aaj kal hafte hafta raha rahi rahe gaya gayi '
  'paas aaspaas tak sasta sasti saste accha acha achha '
  'आज कल इस हफ्ते हफ्ता वीकेंड शनिवार रविवार रहा रही रहे गया गई '
  'को से पे तक वाला वाली वाले कोई एक लिए करने पास आसपास साथ सस्ता सस्ती सस्ते अच्छा अच्छी अच्छे बजट', ' '
));

create function public.search_is_night(p_word text) returns boolean language sql immutable set search_path = ''
return p_word in ('night', 'raat', 'रात', 'नाइट');

-- The night, and what people say beside it of when something is open or done.
create function public.search_tells_hours(p_word text) returns boolean language sql immutable set search_path = ''
return public.search_is_night(p_word) or p_word = any (string_to_array(
  'late bhar भर open khula khuli khule खुला खुली खुले', ' '
));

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
