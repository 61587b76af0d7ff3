-- What a word of a query may stand for, as the text of a tsquery. One that `search_meanings` has is taken at its word, and
-- no beginning: a कार is no कार्यक्रम, a कमरा no "camra". Any other may be a word's beginning from `p_begun` letters on, or
-- what sounds like it. Three letters are too few for a beginning's sound: that of "zebra" would be जेब. With `p_paid` it
-- also finds what is paid for, which the index marks with a $: whole words only, or one could read it letter by letter.
create function public.search_term(p_word text, p_paid boolean default false, p_begun integer default 1) returns text
language sql stable set search_path = '' as $$
  with own as (select unnest(public.search_forms(p_word)) as form),
  meaning as (
    select keys, forms @> array[p_word] as is_exact from public.search_meanings where forms && array(select form from own)
  ),
  known as (select coalesce(bool_or(is_exact), false) as is_known from meaning),
  alternative (form, is_begun) as (
    select key || ending, false from meaning, known, unnest(keys) as key, unnest(array['', 's']) as ending
    where (is_exact or not is_known) and (ending = '' or key ~ '^[a-z]')
    union all select p_word, length(p_word) >= p_begun from known where not is_known
    union all select left(p_word, -1), false from known where not is_known and p_word ~ '..[^s]s$'
    union all
    select form, length(form) > 4 from own, known where not is_known and starts_with(form, '~') and length(p_word) > 3
  )
  select '(' || string_agg(
    distinct format(case when is_begun and mark = '' then '%L:*' else '%L' end, mark || form), ' | '
  ) || ')'
  from alternative, unnest(case when p_paid then array['', '$'] else array[''] end) as mark
$$;

-- Every one of the words. Two that some write as one, such as "wheel chair", may stand as one. Null without words.
create function public.search_all_of(p_words text[], p_paid boolean default false) returns tsquery
language plpgsql stable set search_path = '' as $$
declare
  terms text[];
  pair text;
  nth integer := 1;
begin
  while nth <= cardinality(p_words) loop
    pair := p_words[nth] || p_words[nth + 1];
    if exists (select from public.search_meanings where forms @> array[pair]) then
      terms := terms || format(
        '(%s & %s | %s)', public.search_term(p_words[nth], p_paid), public.search_term(p_words[nth + 1], p_paid),
        public.search_term(pair, p_paid)
      );
      nth := nth + 1;
    else
      terms := terms || public.search_term(p_words[nth], p_paid);
    end if;
    nth := nth + 1;
  end loop;
  return array_to_string(terms, ' & ')::tsquery;
end $$;

-- Any of the words, whole: the "car" that stands for "कार" is no "carpenter". Null without words.
create function public.search_any_of(p_words text[]) returns tsquery language sql immutable set search_path = ''
return (select string_agg(format('%L | %L', word, word || 's'), ' | ')::tsquery from unnest(p_words) as word);

-- What is called just so, with every word: who asks for a "Price Store" doesn't want any store, nor who has typed "price
-- sto". Null where all words count.
create function public.search_called(p_query text) returns tsquery language sql immutable set search_path = ''
return (
  select (string_agg(format('%L', word), ' & ') || case when p_query ~ '\S{3}\s*$' then ':*' else '' end)::tsquery
  from unnest(public.search_words(left(p_query, 120))) as word
  having bool_or(public.search_is_filler(word) or public.search_tells_hours(word))
);

-- The forms of a query that a phone sends along, without what its own words stand for anyway: of "दवा की दुकान" nobody
-- means just any shop. A phone writes आशा as "aasha", and she herself as "Asha".
create function public.search_other_words(p_others text[], p_own text[]) returns text[]
language plpgsql stable set search_path = '' as $$
declare
  known constant tsquery := (select string_agg(public.search_term(word), ' | ')::tsquery from unnest(p_own) as word);
begin
  return array(
    select distinct word
    from unnest(public.search_query_words(array_to_string(p_others[1:10], ' '))) as sent,
      unnest(array[sent, regexp_replace(sent, '^aa', 'a')]) as word
    where (array_to_tsvector(public.search_forms(word)) @@ known) is not true
  );
end $$;

-- The modules that a query names: "naukri" asks for jobs, and so does "nokri".
create function public.search_named_modules(p_words text[]) returns text[] language plpgsql stable set search_path = '' as $$
begin
  return array(select module from public.search_module_words where forms && public.search_keys(array_to_string(p_words, ' ')));
end $$;

-- The words of a query without those that name a module, unless nothing else is there. Empty where all that `p_module`
-- has is asked for, null where nothing is. "Open at night" goes too where the query says what is wanted, as few chemists
-- write it down; and of events, a list shows the next ones anyway. `p_keeps_night` keeps the night itself, for those who
-- can tell a night guard from others.
create function public.search_wanted(p_query text, p_module text, p_keeps_night boolean default false) returns text[]
language plpgsql stable set search_path = '' as $$
declare
  asked constant text[] := public.search_query_words(p_query);
  named constant text[] := array(
    select word
    from (select word, public.search_keys(word) as keys from unnest(asked) as word offset 0) as said -- once a word only
    where exists (select from public.search_module_words where forms && keys)
  );
  things text[] := array(
    select word from unnest(asked) with ordinality as words (word, nth)
    where word <> all (named) and (named = '{}' or not public.search_is_filler(word)) order by nth -- "for rent"
  );
  timeless constant text[] := array(
    select word from unnest(things) with ordinality as words (word, nth)
    where not public.search_tells_hours(word) or p_keeps_night and public.search_is_night(word) order by nth
  );
begin
  if exists (select from unnest(things) as word where public.search_is_night(word) or word in ('now', 'abhi', 'अभी'))
    and (timeless <> '{}' or public.search_named_modules(named) = '{events}')
  then
    things := timeless;
  end if;
  return case
    when asked = '{}' then null
    when things <> '{}' or p_module = any (public.search_named_modules(named)) then things
    when p_module = 'workers' and 'jobs' = any (public.search_named_modules(named)) then things
    else named
  end;
end $$;

-- Where an item lies and somebody looks, as a word of the index: a module, a category, a subcategory of it or of any.
create function public.search_place(p_module text, p_category text default null, p_subcategory text default null) returns text
language sql immutable set search_path = ''
return '=' || concat_ws('/', p_module, coalesce(p_category, left(p_subcategory, 0)), p_subcategory);

create function public.search_in(p_module text, p_category text default null, p_subcategory text default null) returns tsquery
language sql immutable set search_path = ''
return format('%L', translate(public.search_place(p_module, p_category, p_subcategory), '\', ''))::tsquery;
