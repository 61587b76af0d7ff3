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

-- The query with its last word finished, in ways that find something.
create function public.search_completions(p_city_id text, p_words text[]) returns text[]
language plpgsql stable set search_path = '' as $$
declare
  begun constant text := p_words[cardinality(p_words)];
begin
  return array(
    select array_to_string(trim_array(p_words, 1) || word, ' ')
    from (
      select title_words from public.search_visible
      where city_id = p_city_id and words @@ public.search_all_of(p_words) and title_words @@ public.search_all_of(array[begun])
      limit 300
    ) as entry, unnest(tsvector_to_array(title_words)) as word
    where starts_with(word, begun) and word <> begun
    group by word order by count(*) desc, extensions.similarity(word, begun) desc, word limit 3
  );
end $$;

-- The query with each word that nothing has replaced by the most similar word of a title; null unless that finds something.
create function public.search_correction(p_city_id text, p_words text[]) returns text
language plpgsql stable set search_path = '' as $$
declare
  typed text;
  meant text[];
begin
  perform set_config('pg_trgm.word_similarity_threshold', '0.4', true);
  foreach typed in array p_words[1:6] loop
    if not exists (select from public.search_visible where city_id = p_city_id and words @@ public.search_all_of(array[typed])) then
      typed := (
        select word
        from (
          select title_words from public.search_visible where city_id = p_city_id and typed operator(extensions.<%) title
          order by extensions.word_similarity(typed, title) desc, item_id limit 50
        ) as entry, unnest(tsvector_to_array(title_words)) as word
        where extensions.similarity(word, typed) >= 0.3
        order by extensions.similarity(word, typed) desc, word limit 1
      );
      if typed is null then
        return null;
      end if;
    end if;
    meant := meant || typed;
  end loop;
  return case when meant <> p_words and exists (
    select from public.search_visible where city_id = p_city_id and words @@ public.search_all_of(meant)
  ) then array_to_string(meant, ' ') end;
end $$;

-- Searches a city. `modules` counts whatever the filters are, `categories` within the module, `subcategories` within the
-- category, and `total` within all three: so each chip says what a tap on it brings. Runs with the owner's rights, as the
-- index is closed.
create function public.app_search(
  p_q text, p_city_id text, p_module text default 'all', p_category text default null, p_subcategory text default null,
  p_alt text[] default '{}', p_limit integer default 20, p_offset integer default 0
) returns jsonb language plpgsql stable security definer
set search_path = '' set plan_cache_mode = force_custom_plan set jit = off as $$
declare
  is_empty constant boolean := trim(coalesce(p_q, '')) = '';
  chosen constant text := nullif(p_module, 'all');
  is_start constant boolean := is_empty and chosen is null;
  own_words constant text[] := public.search_query_words(p_q);
  own constant tsquery := public.search_all_of(own_words);
  other constant tsquery := public.search_any_of(public.search_words(left(array_to_string(p_alt[1:10], ' '), 300)));
  either constant tsquery := coalesce(own || other, own, other);
  skipped constant integer := case when chosen is null then 0 else greatest(p_offset, 0) end;
  page_size constant integer := case when chosen is null then 3 else least(greatest(coalesce(p_limit, 20), 1), 50) end;
  reply jsonb;
begin
  if p_city_id is null then
    return jsonb_build_object('ok', false, 'error', 'city_required');
  end if;

  with hit as materialized (
    select module, item_id, created_at, category_ids, subcategory_ids,
      case when words @@ own then 4 else 0 end + case when title_words @@ own then 2 else 0 end
        + case when title_words @@ other then 1 else 0 end as score
    from public.search_visible where city_id = p_city_id and (is_empty or words @@ either)
  ),
  module_count as (select module, count(*) as count, max(score) as best from hit group by module),
  in_module as not materialized (select * from hit where not is_start and (chosen is null or module = chosen)),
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
  kept as materialized (
    select module, item_id, score, created_at from in_module
    where case
      when p_subcategory is null then p_category is null or p_category = any (category_ids)
      else exists (
        select from unnest(category_ids, subcategory_ids) as its (parent, id)
        where id = p_subcategory and parent = coalesce(p_category, parent)
      )
    end
  ),
  found_group as (
    select module, count, best, to_jsonb(array(
      select public.search_card(module, item_id) from (
        select module, item_id from kept where module = counted.module
        order by score desc, created_at desc, item_id limit page_size offset skipped
      ) as page
    )) as items
    from (select module, count(*) as count, max(score) as best from kept group by module) as counted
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
    'total', case when is_start then (select count(*) from hit) else (select count(*) from kept) end
  ) into reply;

  return reply || jsonb_build_object(
    'trending', case when is_start then public.search_trending(p_city_id) else '{}' end,
    'completions', case when own is not null and chosen is null then public.search_completions(p_city_id, own_words) else '{}' end,
    'did_you_mean', case when own is not null and reply -> 'modules' = '[]' then public.search_correction(p_city_id, own_words) end
  );
end $$;
grant execute on function public.app_search to anon, authenticated;
