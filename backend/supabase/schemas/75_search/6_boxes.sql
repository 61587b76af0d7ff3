create function public.search_ids(p_city_id text, p_asked tsquery) returns uuid[]
language plpgsql stable set search_path = '' set plan_cache_mode = force_custom_plan as $$
begin
  return array(
    select item_id from public.search_index
    where city_id is not distinct from p_city_id and ends_at > now() and words @@ p_asked
  );
end $$;

-- What a module's own box finds, for its procedure to filter and order; null where the query leaves nothing out. Where
-- nothing fits, words that are paid for count too: the descriptions of rentals. Then the best of the words have to do, and
-- at last a corrected query, as these boxes have no room for a suggestion. A night guard's job and a night lamp say so:
-- others come only where there is none. A "tea shop" is any place for tea.
create function public.search_found(p_module text, p_city_id text, p_query text) returns uuid[]
language plpgsql stable set search_path = '' as $$
declare
  here constant tsquery := public.search_in(p_module);
  wanted constant text[] := public.search_wanted(p_query, p_module, p_keeps_night => p_module in ('jobs', 'market'));
  asides constant jsonb := public.search_asides(p_query, p_wants_shops => p_module in ('rentals', 'jobs'));
  hits uuid[];
begin
  if coalesce(cardinality(wanted), 0) = 0 then
    return null;
  end if;
  hits := public.search_ids(p_city_id, public.search_all_of(public.search_things_of(wanted, asides, '{shop}')) && here);
  if hits = '{}' and p_module = 'rentals' then
    hits := public.search_ids(p_city_id, public.search_all_of(wanted, p_paid => true) && here);
  end if;
  if hits = '{}' then
    hits := public.search_ids(p_city_id, here && (
      select asked from public.search_read(p_city_id, wanted, asides, p_here => here, p_least => 1)
    ));
  end if;
  -- "Naukri near university", "job for freshers": any job is better than none. But not to a cashier.
  if hits = '{}' and public.search_things_of(wanted, asides) = '{}'
    and p_module <> all (
      public.search_kind_modules(public.search_all_of(public.search_things_of(wanted, asides, '{where}')), 1)
    )
  then
    return null;
  end if;
  if hits = '{}' then
    hits := public.search_ids(p_city_id, public.search_all_of(
      string_to_array(public.search_correction(p_city_id, wanted, p_module), ' ')
    ) && here);
  end if;
  return hits;
end $$;

-- The roles that a query names. What an admin has added is in no catalogue.
create function public.search_roles(p_query text) returns text[]
language plpgsql stable set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  asked constant tsquery := public.search_all_of(public.search_wanted(p_query, 'workers'));
begin
  return array(
    select id from public.search_names where module = 'jobs' and array_to_tsvector(forms) @@ asked
    union all
    select role from public.job_categories_v2
    where role not in (select id from public.search_names where module = 'jobs') and asked is not null
      and array_to_tsvector(public.search_forms(concat_ws(' ', role, label_hi, search_words))) @@ asked
  );
end $$;

-- Places have no procedure of their own for lists. Those that are called so, or of the kind asked for, come first: the list
-- ends after one page, and many a place only mentions tea. Of these a shop comes before others where one is asked for, and
-- the closed ones stand below: who asks for a doctor on Sunday evening needs a hospital. Runs with the owner's rights, as
-- the index is closed; the rows come from the masking view.
create function public.discover_search(
  p_city_id text, p_q text, p_category_id text default null, p_neighborhood_id text default null,
  p_open_now boolean default false, p_verified_only boolean default false, p_limit integer default 20
) returns setof public.discover_places language plpgsql stable security definer
set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  hits constant uuid[] := public.search_found('discover', p_city_id, p_q);
  asides constant jsonb := public.search_asides(p_q);
  things constant text[] := public.search_things_of(public.search_wanted(p_q, 'discover'), asides);
  wanted constant text[] := public.search_things_of(things, asides, '{shop}');
  all_things constant tsquery := public.search_all_of(things);
  called constant tsquery := public.search_called(p_q);
  asked constant tsquery := public.search_all_of(wanted);
  -- A clinic is called a doctor's, and a hospital only stands for one.
  as_typed constant tsquery := (
    select string_agg(format('(%L | %L)', word, word || 's'), ' & ')::tsquery from unnest(wanted) as word
  );
  -- Without what a word only stands for: "Radio Clinic" isn't called a doctor's, and repairs radios.
  as_called constant tsquery := (
    select string_agg(coalesce(
      (
        select format('(%s)', string_agg(format('%L', form), ' | '))
        from public.search_meanings, unnest(forms) as form where forms @> array[word] having count(*) > 0
      ),
      public.search_term(word)
    ), ' & ')::tsquery
    from unnest(wanted) as word
  );
begin
  return query
  select place.*
  from public.discover_places as place
  left join lateral (
    select
      title_words @@ asked or kind_words @@ asked as is_asked_for, title_words @@ called as is_called,
      words @@ all_things as has_all,
      array[
        title_words @@ as_called or title_words @@ asked and kind_words @@ asked, kind_words @@ as_typed, kind_words @@ asked
      ] as likeness
    from public.search_index where module = 'discover' and item_id = place.id
  ) as entry on true
  where city_id = p_city_id and is_live and (hits is null or id = any (hits))
    and (p_category_id is null or category_id = p_category_id)
    and (p_neighborhood_id is null or neighborhood_id = p_neighborhood_id)
    and (p_open_now is not true or is_open_now is not false)
    and (p_verified_only is not true or poster_type = 'owner' and subscription_status = 'active')
  order by
    is_asked_for desc nulls last, is_called desc nulls last, has_all desc nulls last,
    asked is null or is_open_now is not false desc, likeness desc nulls last, feed_score desc, id
  limit least(greatest(p_limit, 0), 100);
end $$;
grant execute on function public.discover_search to anon, authenticated;
