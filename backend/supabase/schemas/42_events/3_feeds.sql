-- The kinds of event that somebody wants to hear of.
create table public.event_preferences (
  user_id uuid primary key references public.profiles on delete cascade,
  category_ids text[] not null default '{}',
  notify_new_events boolean not null default true,
  notify_review_ready boolean not null default true
);
alter table public.event_preferences enable row level security;
grant select on public.event_preferences to anon, authenticated;
create policy "People see their own choice" on public.event_preferences for select using (user_id = (select auth.uid()));

create function public.event_get_preferences() returns jsonb language sql stable set search_path = ''
return (select to_jsonb(mine) - 'user_id' from public.event_preferences as mine where user_id = auth.uid());

-- Runs with the owner's rights, so that only categories that exist are kept.
create function public.event_save_preferences(
  p_category_ids text[], p_notify_new boolean default true, p_notify_review boolean default true
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  insert into public.event_preferences (user_id, category_ids, notify_new_events, notify_review_ready)
  values (
    (public.require_actor(p_on_hold_too => true)).id,
    array(select id from public.event_categories where id = any (p_category_ids) order by sort_order),
    p_notify_new is not false, p_notify_review is not false
  )
  on conflict (user_id) do update set
    category_ids = excluded.category_ids, notify_new_events = excluded.notify_new_events,
    notify_review_ready = excluded.notify_review_ready;
  return jsonb_build_object('ok', true);
end $$;

-- A page of what is on in a city, day by day, and of each day the most popular first; no categories are all. All lists here
-- choose their page's ids on the table itself, with the owner's rights, and read the view for these alone.
create function public.event_live_ids(
  p_city_id text, p_category_ids text[], p_neighborhood_id text, p_limit integer, p_offset integer
) returns uuid[] language plpgsql stable set search_path = '' set plan_cache_mode = force_custom_plan as $$
begin
  return array(
    select id from public.city_events
    where city_id = p_city_id and status = 'live' and not is_pulled and last_occurrence_end > now()
      and (p_category_ids = '{}' or category_id = any (p_category_ids))
      and (p_neighborhood_id is null or neighborhood_id = p_neighborhood_id)
    order by public.india_day(next_date), feed_score desc, next_date, id
    limit least(p_limit, 1000) offset greatest(p_offset, 0)
  );
end $$;

create function public.event_list_live(
  p_city_id text, p_category_id text default null, p_neighborhood_id text default null,
  p_limit integer default 20, p_offset integer default 0
) returns jsonb language sql stable security definer set search_path = ''
return (
  select coalesce(jsonb_agg(to_jsonb(event) order by public.india_day(next_date), feed_score desc, next_date, id), '[]')
  from public.events as event
  where id = any (public.event_live_ids(
    p_city_id, array_remove(array[p_category_id], null), p_neighborhood_id, p_limit, p_offset
  ))
);

-- How many that list has in each neighbourhood.
create function public.event_neighborhood_counts(p_city_id text, p_category_id text default null)
returns table (neighborhood_id text, events integer) language sql stable security definer set search_path = ''
begin atomic
  select neighborhood_id, count(*)::integer from public.city_events
  where city_id = p_city_id and status = 'live' and not is_pulled and last_occurrence_end > now()
    and (p_category_id is null or category_id = p_category_id) and neighborhood_id is not null
  group by neighborhood_id;
end;

-- What the caller has saved, the latest first.
create function public.event_my_saved(p_limit integer default 50, p_offset integer default 0)
returns setof public.events language sql stable set search_path = ''
begin atomic
  select event.*
  from public.event_saves as save join public.events as event on event.id = save.event_id
  order by save.created_at desc, event.id
  limit least(p_limit, 1000) offset p_offset;
end;

-- What is on in the categories that the caller chose, or in all for who chose none.
create function public.event_get_feed_by_preferences(
  p_city_id text, p_limit integer default 10, p_offset integer default 0
) returns setof public.events language sql stable security definer set search_path = ''
begin atomic
  select * from public.events
  where id = any (public.event_live_ids(
    p_city_id, coalesce((select category_ids from public.event_preferences where user_id = auth.uid()), '{}'),
    null, p_limit, p_offset
  ))
  order by public.india_day(next_date), feed_score desc, next_date, id;
end;

-- Whether somebody is among those whom an organiser wants to reach, as far as the profile tells.
create function public.is_event_audience(
  p_person public.profiles, p_age_buckets text[], p_gender text, p_neighborhoods text[]
) returns boolean language sql stable set search_path = ''
return coalesce(
  p_gender in ('all', p_person.gender)
  and (p_neighborhoods = '{}' or p_person.home_neighborhood_id = any (p_neighborhoods))
  and (p_age_buckets = '{}' or (array['13-17', '18-24', '25-34', '35-44', '45-54', '55+'])[
    width_bucket(extract(year from age(p_person.dob))::integer, array[13, 18, 25, 35, 45, 55])
  ] = any (p_age_buckets)),
  false
);

create function public.event_get_personalized_feed(
  p_city_id text, p_limit integer default 20, p_offset integer default 0, p_category_id text default null
) returns table (event_row jsonb, is_targeted boolean, personal_score numeric)
language sql stable security definer set search_path = ''
begin atomic
  select to_jsonb(shown), page.aimed, page.score
  from (
    select event.id, event.next_date, aimed, round(
      event.feed_score + 2 * aimed::integer + 2 * coalesce(event.category_id = any (chosen.category_ids), false)::integer
        + coalesce(event.neighborhood_id = reader.home_neighborhood_id, false)::integer
        + 3 * coalesce(interest.score, 0)::numeric,
      2
    ) as score
    from public.city_events as event
    left join public.profiles as reader on reader.id = auth.uid()
    left join public.event_preferences as chosen on chosen.user_id = reader.id
    left join public.event_interest_scores as interest
      on interest.user_id = reader.id and interest.category_id = event.category_id
    cross join lateral (
      select (event.target_gender <> 'all' or event.target_age_buckets <> '{}' or event.target_neighborhoods <> '{}')
        and public.is_event_audience(reader, event.target_age_buckets, event.target_gender, event.target_neighborhoods)
        as aimed
      offset 0
    ) as audience
    where event.city_id = p_city_id and event.status = 'live' and not event.is_pulled and event.last_occurrence_end > now()
      and event.category_id = coalesce(p_category_id, event.category_id)
    order by score desc, event.next_date, event.id
    limit least(p_limit, 50) offset p_offset
  ) as page
  join public.events as shown using (id)
  order by page.score desc, page.next_date, id;
end;

create table public.event_review_skips (
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  event_id uuid not null references public.city_events on delete cascade,
  primary key (user_id, event_id)
);
create index on public.event_review_skips (event_id);
alter table public.event_review_skips enable row level security;

-- Runs with the owner's rights, like the two below, to reach votes and skips.
create function public.event_skip_review(p_event_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_actor();
  insert into public.event_review_skips (event_id) select id from public.events where id = p_event_id
  on conflict do nothing;
  return jsonb_build_object('ok', true);
end $$;

-- What waits for the caller's vote in the whole city, as `own_circles` counts on that; what begins soonest is the most urgent.
create function public.event_ids_to_vote_on(p_city_id text, p_limit integer, p_skipped_too boolean) returns uuid[]
language sql stable set search_path = ''
return array(
  select id from public.city_events as event
  where city_id = p_city_id and status in ('pending', 'in_review') and not is_pulled and review_deadline > now()
    and (pioneer_id = (select auth.uid())) is not true and not exists (
      select from public.item_reviews
      where module = 'events' and kind = 'item' and item_id = event.id and reviewer_id = (select auth.uid())
    ) and (p_skipped_too or not exists (
      select from public.event_review_skips where user_id = (select auth.uid()) and event_id = event.id
    ))
  order by event_date, id limit p_limit
);

create function public.event_get_review_queue(p_city_id text, p_limit integer default 10) returns setof public.events
language sql stable security definer set search_path = ''
begin atomic
  select * from public.events where id = any (public.event_ids_to_vote_on(p_city_id, least(p_limit, 50), true))
  order by event_date, id;
end;

create function public.event_get_feed_review_cards(p_city_id text, p_limit integer default 3)
returns setof public.events language sql stable security definer set search_path = ''
begin atomic
  select * from public.events where id = any (public.event_ids_to_vote_on(p_city_id, least(p_limit, 5), false))
  order by event_date, id;
end;

grant execute on function
  public.event_list_live, public.event_neighborhood_counts, public.event_get_feed_by_preferences,
  public.event_get_personalized_feed, public.event_get_review_queue, public.event_get_feed_review_cards
to anon, authenticated;
grant execute on function
  public.event_my_saved, public.event_get_preferences, public.event_save_preferences, public.event_skip_review
to authenticated;
