-- One result, with what depends on the caller or changes too often for the index.
create function public.search_card(p_module text, p_item_id uuid) returns jsonb
language plpgsql stable set search_path = '' as $$
declare
  entry public.search_index;
  thought jsonb;
begin
  select * into entry from public.search_index where module = p_module and item_id = p_item_id;
  if p_module = 'people' then
    entry.card := entry.card || jsonb_build_object(
      'friend', (public.friendship_between(p_item_id, auth.uid())).status is not distinct from 'accepted'
    );
  elsif p_module = 'rentals' then
    select entry.card || jsonb_build_object('price_paise', price_min_paise, 'price_max_paise', price_max_paise)
    into entry.card from public.rental_listings where id = p_item_id;
  elsif p_module = 'events' then
    select entry.card || jsonb_build_object('occurrences', event_occurrences) into entry.card
    from public.events where id = p_item_id;
  elsif p_module = 'workers' then
    select jsonb_set(entry.card, '{extra,available_now}', to_jsonb(public.job_is_free(id)))
      || jsonb_build_object('subtitle', full_name, 'thumb', avatar_url)
    into entry.card from public.authors where id = (entry.card #>> '{extra,user_id}')::uuid;
  elsif p_module = 'posts' then
    select public.social_post_card(post) into thought from public.social_posts as post where id = p_item_id;
    entry.card := jsonb_build_object(
      'subtitle', thought -> 'author_name', 'anonymous', thought -> 'is_anonymous', 'category_id', thought -> 'post_kind',
      'extra', jsonb_build_object(
        'body', thought -> 'body', 'kind', thought -> 'post_kind', 'author_id', thought -> 'author_id',
        'author_avatar', thought -> 'author_avatar', 'author_verification', thought -> 'author_verification',
        'likes', thought -> 'like_count', 'comments', thought -> 'comment_count', 'shares', thought -> 'share_count'
      )
    );
  end if;
  return jsonb_strip_nulls(jsonb_build_object(
    'module', p_module, 'id', p_item_id, 'title', entry.title, 'created_at', entry.created_at,
    'category_id', entry.category_ids[1], 'category_label', public.search_label(p_module, entry.category_ids[1]),
    'subcategory_id', entry.subcategory_ids[1], 'subcategory_label', public.search_label(p_module, entry.subcategory_ids[1])
  ) || entry.card);
end $$;

-- What the caller may see that has `p_asked`; without it, the newest things of the module. The score is what the words are
-- worth that a thing has, more in its title and in the name of its kind. Work and news come below who or what is asked
-- for, unless the query names them. What is let out or closed for now comes below the rest. A search must not cost more as
-- a city grows: of what stands in more than 5,000 things only so many are looked at, and the newest of each module.
create function public.search_hits(
  p_city_id text, p_modules text[], p_asked tsquery, p_parts tsquery[], p_weights real[], p_other tsquery, p_named text[]
) returns table (module text, item_id uuid, created_at timestamptz, category_ids text[], subcategory_ids text[], score real)
language plpgsql stable set search_path = '' set plan_cache_mode = force_custom_plan set jit = off as $$
#variable_conflict use_column
begin
  return query
  with entry as not materialized (
    select
      city_id, module, item_id, created_at, category_ids, subcategory_ids, words @@ p_asked as fits, title_words, kind_words,
      words, card
    from public.search_visible
  ),
  hit as materialized (select * from entry where city_id is not distinct from p_city_id and fits limit 5000),
  looked_at as (
    select * from hit
    union all
    select newest.*
    from unnest(p_modules) as looked_at (module), lateral (
      select * from entry where city_id = p_city_id and entry.module = looked_at.module order by created_at desc, item_id
      limit 1000 / cardinality(p_modules)
    ) as newest
    where p_asked is null or fits and (select count(*) from hit) = 5000
  )
  select distinct module, item_id, created_at, category_ids, subcategory_ids, (((
    select coalesce(sum(weight * (
      1 + case when title_words @@ part then 0.5 else 0 end + case when kind_words @@ part then 0.5 else 0 end
    )), 0) from unnest(p_parts, p_weights) as its (part, weight) where words @@ part
  ) + case when title_words @@ p_other then 0.5 else 0 end) * case
    when module = any (p_named) then 2
    when module in ('jobs', 'news') then 0.6
    when module = 'people' then 0.8
    when module = 'posts' then 0.4
    else 1
  end - case when card @> '{"extra": {"available_now": false}}' then 3 else 0 end)::real
  from looked_at;
end $$;

-- The modules that have a kind of this name. Between modules that fit alike they come first: who asks for a room wants no
-- "Olive Room". A module stands here twice if that is the kind's whole name: who asks for a घर wants one to live in, rather
-- than "घर का काम". The topics of the news don't count: who asks for a temple wants to go there.
create function public.search_kind_modules(p_own tsquery, p_length integer) returns text[]
language plpgsql stable set search_path = '' as $$
begin
  return array(
    select distinct on (its_module, is_whole) its_module
    from public.search_names as kind,
      unnest(case module when 'jobs' then '{jobs,workers}' else array[module] end) as its_module,
      unnest(array[false, exists (
        select from regexp_split_to_table(
          regexp_replace(label || '/' || replace(words, label, ''), '\([^)]*\)', '', 'g'), '/'
        ) as name
        where cardinality(public.search_words(name)) = p_length and array_to_tsvector(public.search_forms(name)) @@ p_own
      )]) as is_whole
    where module <> 'news' and array_to_tsvector(forms) @@ p_own
  );
end $$;

-- Words of a query as they were typed, with every dot.
create function public.search_as_typed(p_query text, p_words text) returns text language sql immutable set search_path = ''
return (
  select string_agg(coalesce((
    select typed from regexp_split_to_table(p_query, '[\s,.;:?!।()"-]+') as typed
    where public.search_words(typed) = array[word] limit 1
  ), word), ' ' order by nth)
  from string_to_table(p_words, ' ') with ordinality as words (word, nth)
);

-- Searches a city. `modules` counts whatever the filters are, `categories` within the module, `subcategories` within the
-- category, and `total` within all three: so each chip says what a tap on it brings, as far as the chips count. Beside
-- results `did_you_mean` has the words by which they were found, where they lack others; without any, a query that finds
-- something. Runs with the owner's rights, as the index is closed.
create function public.app_search(
  p_q text, p_city_id text, p_module text default 'all', p_category text default null, p_subcategory text default null,
  p_alt text[] default '{}', p_limit integer default 20, p_offset integer default 0
) returns jsonb language plpgsql stable security definer
set search_path = '' set plan_cache_mode = force_custom_plan set jit = off as $$
declare
  all_modules constant text[] := string_to_array('rentals market jobs workers events discover news people posts', ' ');
  is_empty constant boolean := trim(coalesce(p_q, '')) = '';
  chosen constant text := nullif(p_module, 'all');
  is_start constant boolean := is_empty and chosen is null;
  is_narrowed constant boolean := coalesce(p_category, p_subcategory) is not null;
  said constant text[] := public.search_words(left(p_q, 120));
  own_words constant text[] := public.search_wanted(p_q, null, p_keeps_night => true);
  own constant tsquery := public.search_all_of(own_words);
  other tsquery := public.search_any_of(public.search_other_words(p_alt, public.search_query_words(p_q)));
  called constant tsquery := public.search_called(p_q);
  -- "naukri" alone asks for all jobs, and beside other words for jobs first.
  named constant text[] := public.search_named_modules(said);
  asides constant jsonb := public.search_asides(p_q, p_wants_shops => named && '{rentals,jobs}');
  things constant text[] := public.search_things_of(own_words, asides);
  -- A shop asks for places first.
  preferred constant text[] := case
    when named = '{}' and (asides @? '$.* ? (@ == "shop")' or public.search_is_shop(array_to_string(things, ' ')))
    then '{discover}' else named
  end;
  in_named constant tsquery := (select string_agg(public.search_in(module)::text, ' | ')::tsquery from unnest(named) as module);
  is_all_of_named constant boolean := named <> '{}' and public.search_wanted(p_q, named[1]) = '{}';
  asked tsquery;
  parts tsquery[];
  weights real[];
  meant text;
  place constant tsquery := public.search_in(chosen, p_category, p_subcategory);
  skipped constant integer := case when chosen is null then 0 else greatest(p_offset, 0) end;
  page_size constant integer := case when chosen is null then 3 else least(greatest(coalesce(p_limit, 20), 1), 50) end;
  kind_modules constant text[] := public.search_kind_modules(public.search_all_of(things), cardinality(things));
  reply jsonb;
begin
  if p_city_id is null then
    return jsonb_build_object('ok', false, 'error', 'city_required');
  end if;
  other := coalesce(other || called, other, called);
  select * into asked, parts, weights, meant
  from public.search_read(p_city_id, own_words, asides, case when not is_all_of_named then in_named end);
  -- Who wants a "dance night" that the city lacks may like its other events at night. Who needs a doctor at night doesn't.
  if public.search_is_night(said[cardinality(said)]) and said[cardinality(said) - 1] = any (own_words)
    and string_to_array(meant, ' ') && said[cardinality(said):] is false
  then
    asked := asked || (public.search_term('night')::tsquery && public.search_in('events'));
  end if;
  asked := coalesce(asked || other, asked, other);
  if is_all_of_named then
    asked := coalesce(asked || in_named, in_named);
    parts := parts || in_named;
    weights := weights || 5::real;
  end if;

  with everywhere as materialized (
    select * from public.search_hits(p_city_id, all_modules, asked, parts, weights, other, preferred) where asked is not null
  ),
  module_count as (
    select module, count(*) as count, max(score) + 0.1 * cardinality(array_positions(kind_modules, module)) as best
    from everywhere group by module
    union all
    select module, count, 0
    from unnest(all_modules) as looked_at (module), lateral (
      select count(*) from (
        -- In the order of an index: without one, PostgreSQL gathers all of them before it counts the first.
        select from public.search_visible as entry where city_id = p_city_id and entry.module = looked_at.module
        order by created_at desc, item_id limit 501
      ) as counted
    ) as its where is_empty and count > 0
  ),
  in_module as materialized (
    select * from everywhere where chosen is null
    union all
    select * from public.search_hits(
      p_city_id, array[chosen], asked && public.search_in(chosen), parts, weights, other, preferred
    ) where chosen is not null and (is_empty or asked is not null)
  ),
  kept as materialized (
    select * from in_module where not is_narrowed
    union all
    select * from public.search_hits(
      p_city_id, array[chosen], coalesce(asked && place, place), parts, weights, other, preferred
    ) where is_narrowed and (is_empty or asked is not null)
  ),
  shelf as materialized (
    select module, category_ids, subcategory_ids, count(*) as count from in_module group by 1, 2, 3
  ),
  category as (
    select module, id, sum(count) as count
    from shelf, lateral (select distinct unnest(category_ids)) as its (id) where id is not null
    group by module, id order by id is not distinct from p_category desc, 3 desc, module, id limit 30
  ),
  subcategory as (
    select module, id, sum(count) as count
    from shelf, unnest(category_ids, subcategory_ids) as its (parent, id) where parent = p_category and id is not null
    group by module, id
  ),
  found_group as (
    select module, count, best, to_jsonb(array(
      select public.search_card(module, item_id) from (
        select module, item_id from kept where module = counted.module
        -- Who asks for an event wants the next one, and not the one that was posted last.
        order by score desc, case when module = 'events' then (
          select next_date from public.city_events where id = item_id
        ) end, created_at desc, item_id
        limit page_size offset skipped
      ) as page
    )) as items
    from (
      select module, count(*) as count, max(score) + 0.1 * cardinality(array_positions(kind_modules, module)) as best
      from kept group by module
    ) as counted
  )
  select jsonb_build_object(
    'ok', true, 'mode', case when is_empty then 'browse' else 'search' end, 'semantic', false,
    'modules', array(
      select jsonb_build_object('module', module, 'count', count) from module_count order by best desc, count desc, module
    ),
    'categories', array(
      select to_jsonb(category) || jsonb_build_object(
        'label', public.search_label(module, id),
        'label_hi', (select label_hi from public.event_categories as kind where module = 'events' and kind.id = category.id)
      )
      from category order by count desc, module, id
    ),
    'subcategories', array(
      select to_jsonb(subcategory) || jsonb_build_object('label', public.search_label(module, id))
      from subcategory order by count desc, id
    ),
    'groups', array(
      select to_jsonb(found_group) - 'best' from found_group where chosen is null order by best desc, count desc, module
    ),
    'items', coalesce((select items from found_group where module = chosen), '[]'),
    'total', case when is_start then (select sum(count) from module_count) else (select count(*) from kept) end
  ) into reply;

  return reply || jsonb_build_object(
    'trending', case when is_start then public.search_trending(p_city_id) else '{}' end,
    'completions', case when own is not null and chosen is null then public.search_completions(p_city_id, own_words) else '{}' end,
    'did_you_mean', case
      -- A tea shop is a place for tea, so there no word was missing.
      when reply -> 'modules' <> '[]' then public.search_as_typed(
        p_q, nullif(meant, array_to_string(public.search_things_of(own_words, asides, '{shop}'), ' '))
      )
      when own is not null then public.search_correction(p_city_id, own_words)
    end
  );
end $$;
grant execute on function public.app_search to anon, authenticated;
