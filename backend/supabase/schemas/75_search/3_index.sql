-- All that can be found. It is closed, and kept in step with `search_sources` by the triggers below.
create table public.search_index (
  module text,
  item_id uuid,
  primary key (module, item_id),
  city_id text not null references public.cities on delete cascade,
  created_at timestamptz not null,
  -- What has expired is gone at that moment, without a job.
  ends_at timestamptz not null,
  category_ids text[] not null,
  subcategory_ids text[] not null,
  title text not null,
  title_words tsvector not null,
  kind_words tsvector not null,
  words tsvector not null,
  card jsonb not null
);
create index on public.search_index (city_id, module, created_at desc, item_id);
create index on public.search_index using gin (words);
create index on public.search_index using gin (title extensions.gin_trgm_ops);
alter table public.search_index enable row level security;

-- The words of a rental's description, which is paid for, are marked with a $: only the module's own box finds them, and
-- nobody may count through its numbers.
--
-- Planning the sources takes far longer than reading one row of them, so the plan is kept.
create function public.search_reindex(p_module text, p_item_id uuid) returns void
language plpgsql set search_path = '' set plan_cache_mode = force_generic_plan set jit = off as $$
begin
  insert into public.search_index
  select
    module, item_id, city_id, created_at, coalesce(ends_at, 'infinity'), category_ids, subcategory_ids, title,
    array_to_tsvector(public.search_forms(title)), array_to_tsvector(public.search_forms(public.search_unbracketed(kind))),
    array_to_tsvector(public.search_forms(concat_ws(' ', title, kind, body)) || array(
      select '$' || form
      from public.rental_items as paid, unnest(public.search_forms(description_text)) as form
      where p_module = 'rentals' and paid.id = p_item_id and form !~ '^~?\d+$'
    ) || array(
      select unnest(array[
        public.search_place(module), public.search_place(module, category),
        public.search_place(module, null, subcategory), public.search_place(module, category, subcategory)
      ])
      from unnest(category_ids || null::text, subcategory_ids || null::text) as place (category, subcategory)
    )),
    jsonb_strip_nulls(card)
  from public.search_sources
  where module = p_module and item_id = p_item_id and city_id is not null and title is not null
  on conflict (module, item_id) do update set
    city_id = excluded.city_id, created_at = excluded.created_at, ends_at = excluded.ends_at,
    category_ids = excluded.category_ids, subcategory_ids = excluded.subcategory_ids, title = excluded.title,
    title_words = excluded.title_words, kind_words = excluded.kind_words, words = excluded.words, card = excluded.card;
  if not found then
    delete from public.search_index where module = p_module and item_id = p_item_id;
  end if;
end $$;

-- (the module, the column that holds the item's id). With the owner's rights, like the next two: the index is closed.
create function public.search_follow_item() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.search_reindex(tg_argv[0], (coalesce(to_jsonb(new), to_jsonb(old)) ->> tg_argv[1])::uuid);
  return null;
end $$;

-- Each names the columns that its source reads, so that counting a view costs nothing here.
create trigger search_follow after insert or delete or update of
  owner_id, city_id, neighborhood_id, category, subcategory, title, description_text, photos, pricing_unit,
  units_total, units_occupied, availability_state, is_active, active_until, taken_down_at, is_pulled,
  created_at
on public.rental_items for each row execute function public.search_follow_item('rentals', 'id');
create trigger search_follow after insert or delete or update
on public.rental_product_ratings for each row execute function public.search_follow_item('rentals', 'item_id');
create trigger search_follow after insert or delete or update of
  city_id, neighborhood_id, locality, title, description, category_id, category_label, subcategory_id, subcategory_label,
  type, condition, images, price_inr, status, moderation_status, is_pulled, rating_avg, created_at
on public.market_listings for each row execute function public.search_follow_item('market', 'id');
create trigger search_follow after insert or delete or update of
  employer_id, city_id, neighborhood_id, title, description, category_group, role, custom_role, job_type, work_hours,
  pay_min_paise, pay_max_paise, pay_unit, openings, hired_count, status, is_pulled, expires_at, created_at
on public.job_cards_v2 for each row execute function public.search_follow_item('jobs', 'id');
create trigger search_follow after insert or delete or update of
  city_id, neighborhood_id, expected_pay_min_paise, expected_pay_max_paise, expected_pay_unit, is_active, is_banned,
  rating_overall
on public.job_worker_profiles for each row execute function public.search_follow_item('workers', 'id');
create trigger search_follow after insert or delete or update of
  category_group, role, headline, pay_min_paise, pay_max_paise, pay_unit, is_primary, is_enabled
on public.job_worker_skills for each row execute function public.search_follow_item('workers', 'worker_profile_id');
create trigger search_follow after insert or delete or update of
  city_id, neighborhood_id, category_id, title, description, tags, photos, venue_name, event_date, event_end_date,
  last_occurrence_end, status, is_pulled
on public.city_events for each row execute function public.search_follow_item('events', 'id');
create trigger search_follow after insert or delete or update of
  city_id, neighborhood_id, category_id, place_name, short_description, long_description, area, tags, photos, status,
  is_pulled, is_currently_open
on public.places for each row execute function public.search_follow_item('discover', 'id');
create trigger search_follow after insert or delete or update of
  city_id, title, description, neighborhood, tag, tags, category_key, images, thumbnail_url, video_thumbnail_url, status,
  moderation_status, is_pulled, created_at, expires_at
on public.city_news_posts for each row execute function public.search_follow_item('news', 'id');
create trigger search_follow after insert or delete or update of city_id, body, status
on public.social_posts for each row execute function public.search_follow_item('posts', 'id');
create trigger search_follow after insert or delete
on public.profiles for each row execute function public.search_follow_item('people', 'id');

-- A person's name and badge stand on their things too, and a ban takes some of those off the lists.
create function public.search_follow_person() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.search_reindex(module, id) from (
    select 'people', new.id
    union all select 'workers', id from public.job_worker_profiles where user_id = new.id
    union all select 'rentals', id from public.rental_items where owner_id = new.id and is_active
    union all select 'market', id from public.market_listings where seller_id = new.id and is_active
    union all select 'jobs', id from public.job_cards_v2 where employer_id = new.id and status = 'active'
  ) as theirs (module, id);
  return null;
end $$;
create trigger search_follow_person after update on public.profiles for each row when (
  (
    old.full_name, old.handle, old.avatar_url, old.home_city_id, old.profile_visibility, old.onboarding_completed,
    old.verification_level, old.is_banned, old.is_deleted
  ) is distinct from (
    new.full_name, new.handle, new.avatar_url, new.home_city_id, new.profile_visibility, new.onboarding_completed,
    new.verification_level, new.is_banned, new.is_deleted
  )
) execute function public.search_follow_person();

-- A renamed category is found by its new name.
create function public.search_follow_category() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.search_reindex(module, item_id) from public.search_index
  where module = tg_argv[0] and new.id = any (category_ids || subcategory_ids);
  return null;
end $$;
create trigger search_follow after update on public.rental_categories
  for each row when (old.label <> new.label) execute function public.search_follow_category('rentals');
create trigger search_follow after update on public.discover_categories
  for each row when (old.label <> new.label) execute function public.search_follow_category('discover');
create trigger search_follow after update on public.event_categories
  for each row when ((old.label, old.label_hi) is distinct from (new.label, new.label_hi))
  execute function public.search_follow_category('events');

-- The modules whose lists ask for a higher level than the caller has.
create function public.search_closed_modules() returns text[] language sql stable set search_path = ''
return array(
  select module::text from public.modules
  where not public.is_admin() and public.config_get_num(config_name || '_min_level_browse', 0)
    > coalesce((select verification_level from public.profiles where id = auth.uid()), 0)
);

-- The index as the caller may see it now. Results, counts, completions and corrections all come from here. The feed's own
-- rule for thoughts is asked only where a thought isn't for the whole city: it takes long.
create view public.search_visible with (security_invoker) as
select * from public.search_index as entry
where ends_at > now() and module <> all ((select public.search_closed_modules())::text[])
  and case module
    when 'workers' then item_id <> all ((
      select array(select id from public.job_worker_profiles where user_id = any (public.blocked_people()))
    )::uuid[])
    when 'people' then item_id <> all ((select public.blocked_people())::uuid[]) and (
      (select auth.uid()) is not null
      or exists (select from public.profiles where id = entry.item_id and profile_visibility = 'public')
    )
    when 'posts' then (
      select status = 'active' and audience = 'city' and author_id <> all ((select public.blocked_people())::uuid[])
        or public.sees_social_post(post)
      from public.social_posts as post where id = entry.item_id
    )
    else true
  end;
