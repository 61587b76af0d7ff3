-- Texts are cut into words here, not by PostgreSQL's parser, which stems English and knows nothing of Hindi.
-- Devanagari signs belong to their word. Only the nukta goes, and the moon dot becomes a plain one: people leave them out.
create function public.search_words(p_text text) returns text[] language sql immutable set search_path = ''
return array_remove(regexp_split_to_array(
  translate(lower(normalize(left(coalesce(p_text, ''), 6000), nfc)), U&'\0901\093C\200C\200D', U&'\0902'),
  '[^[:alnum:]\u0900-\u0963\u0966-\u097f]+'
), '');

-- The words that count in a query: the stop words are those of src/lib/search/searchTokens.ts. Where nothing else is
-- there they count too, as "me" may be the beginning of "mechanic".
create function public.search_query_words(p_query text) returns text[] language sql immutable set search_path = ''
return (
  select coalesce(
    array_agg(word order by nth) filter (where word <> all (string_to_array(
      'me my an the is are want need show find get for to in on at of and or some please near rent '
      'मुझे मेरा मेरी चाहिए दिखाओ दिखाइए है हैं का की के में पर और या कुछ करो करना लेना दो', ' '
    ))),
    array_agg(word order by nth), '{}'
  )
  from unnest(public.search_words(left(p_query, 120))) with ordinality as words (word, nth) where length(word) > 1
);

-- Every one of the words, each as a word's beginning; an English plural finds its singular too. Null without words.
create function public.search_all_of(p_words text[]) returns tsquery language sql immutable set search_path = ''
return (
  select string_agg(
    case when word ~ '..[^s]s$' then format('(%L:* | %L)', word, left(word, -1)) else format('%L:*', word) end, ' & '
  )::tsquery
  from unnest(p_words) as word
);

-- Any of the words, whole: the "car" that stands for "कार" is no "carpenter". Null without words.
create function public.search_any_of(p_words text[]) returns tsquery language sql immutable set search_path = ''
return (select string_agg(format('%L | %L', word, word || 's'), ' | ')::tsquery from unnest(p_words) as word);

-- The names of categories that stand in the app's catalogues alone: in Hindi, and that in Latin letters.
create table public.search_names (
  module text,
  id text,
  primary key (module, id),
  label text not null,
  words text not null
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
