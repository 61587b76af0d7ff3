-- The query with its last word finished, in ways that find something.
create function public.search_completions(p_city_id text, p_words text[]) returns text[]
language plpgsql stable set search_path = '' as $$
declare
  begun constant text := p_words[cardinality(p_words)];
  asked constant tsquery := public.search_all_of(p_words);
  ending constant tsquery := public.search_all_of(array[begun]);
begin
  return array(
    select array_to_string(trim_array(p_words, 1) || word, ' ')
    from (
      select title_words from public.search_visible
      where city_id is not distinct from p_city_id and words @@ asked and title_words @@ ending
      limit 300
    ) as entry, unnest(tsvector_to_array(title_words)) as word
    where starts_with(word, begun) and word <> begun
    group by word order by count(*) desc, extensions.similarity(word, begun) desc, word limit 3
  );
end $$;

-- How much the caller may see that has all the words, in one module or in all; no further than `p_most`. Here and
-- elsewhere `is not distinct from` keeps the planner from leafing through the city for a word that nothing has.
create function public.search_count(p_city_id text, p_words text[], p_module text, p_most integer default 1) returns integer
language plpgsql stable set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  all_of constant tsquery := public.search_all_of(p_words);
  asked constant tsquery := case when p_module is null then all_of else all_of && public.search_in(p_module) end;
begin
  return (
    select count(*) from (
      select from public.search_visible where city_id is not distinct from p_city_id and words @@ asked limit p_most
    ) as entry
  );
end $$;

-- How many of the words name a kind of thing.
create function public.search_things(p_words text[], p_module text) returns bigint
language plpgsql stable set search_path = '' as $$
begin
  return (
    select count(*)
    from (select public.search_keys(word) as keys from unnest(p_words) as word offset 0) as asked -- once a word, not once a row
    where exists (select from public.search_meanings where forms && asked.keys) or exists (
      select from public.search_names
      where module = coalesce(replace(p_module, 'workers', 'jobs'), module) and forms && asked.keys
    )
  );
end $$;

-- What a word that nothing has was meant to be: the most similar one of the names of categories, of what people call
-- things, and of titles. Wrong vowels count less than other letters. A word that is spelled right was meant: who asks for
-- "chai" where there is none wants no chair.
create function public.search_nearest(p_city_id text, p_word text, p_module text) returns text
language plpgsql stable set search_path = '' as $$
declare
  vowels constant text := 'aeiouअआइईउऊएऐओऔऑािीुूेैोौॉॅ';
begin
  perform set_config('pg_trgm.word_similarity_threshold', '0.4', true);
  return coalesce((
    select word
    from public.search_meanings, unnest(public.search_words(instead)) as word
    where forms @> array[p_word] and public.search_count(p_city_id, array[word], p_module) > 0 limit 1
  ), (
    select word
    from (
      select word, likeness
      from (
        select unnest(forms) as word from public.search_names
        union
        select unnest(forms) from public.search_meanings
        union
        select unnest(tsvector_to_array(title_words)) from (
          select title_words from public.search_visible
          where city_id = p_city_id and (p_module is null or module = p_module) and p_word operator(extensions.<%) title
          limit 200
        ) as entry
      ) as known,
      lateral (
        select extensions.similarity(word, p_word)
          + case when translate(word, vowels, '') = translate(p_word, vowels, '') then 0.2 else 0 end as likeness
      ) as compared
      where likeness >= 0.45 and word <> p_word and not starts_with(word, '~')
      order by likeness desc, word limit 5
    ) as nearest
    where not exists (select from public.search_meanings where forms @> array[p_word])
      and public.search_count(p_city_id, array[word], p_module) > 0
    limit 1
  ));
end $$;

-- A query that finds something in place of one that finds nothing: words that nothing has are replaced by the nearest
-- ones or left out, then the one that the others don't stand beside. What names a kind of thing stays, and of two such
-- words the rarer one, which says more. Null where nothing is left, or only a number, or the "set" of a "sofa set".
create function public.search_correction(p_city_id text, p_words text[], p_module text default null) returns text
language plpgsql stable set search_path = '' as $$
declare
  typed text;
  meant text[] := array[]::text[];
begin
  foreach typed in array p_words[1:6] loop
    meant := array_append(meant, case
      when public.search_count(p_city_id, array[typed], p_module) > 0 then typed
      else public.search_nearest(p_city_id, typed, p_module)
    end);
  end loop;
  meant := array_remove(meant, null);
  return (
    select array_to_string(words, ' ')
    from (
      select meant as words, 0 as lost
      union all
      select meant[:nth - 1] || meant[nth + 1:], 1 from generate_subscripts(meant, 1) as nth
      union all
      select array[word], 2 from unnest(meant) as word where cardinality(meant) > 2
    ) as tries,
    lateral public.search_count(p_city_id, words, p_module, 200) as hits,
    lateral public.search_things(words, p_module) as things
    where words not in ('{}', p_words) and array_to_string(words, '') ~ '\D' and hits > 0
      and (things > 0 or public.search_things(p_words, p_module) = 0)
    order by lost, things desc, hits limit 1
  );
end $$;
