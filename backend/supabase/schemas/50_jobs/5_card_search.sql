-- The roles that a search text means, as the function `embed-query` has found them.
create table public.job_query_meanings (
  query text primary key check (length(query) <= 80),
  roles text[] not null,
  created_at timestamptz not null default now()
);
alter table public.job_query_meanings enable row level security;

create function public.job_meant_roles(p_query text) returns text[] language sql stable set search_path = ''
return coalesce((
  select roles from public.job_query_meanings where query = left(lower(regexp_replace(trim(p_query), '\s+', ' ', 'g')), 80)
), '{}');

-- For that function alone. Without roles it only asks; it answers whether the text was known before.
create function public.job_learn_query(p_query text, p_roles text[] default null) returns boolean
language plpgsql security definer set search_path = '' as $$
declare
  was_known constant boolean := exists (select from public.job_query_meanings where query = p_query);
begin
  insert into public.job_query_meanings select p_query, p_roles where p_roles is not null on conflict do nothing;
  return was_known;
end $$;
create function public.job_role_names() returns jsonb language sql stable security definer set search_path = ''
return (
  select jsonb_object_agg(role, public.job_role_words(category_group, role)) from public.job_categories_v2
  where is_active and role not in ('*', public.job_custom_role())
);
grant execute on function public.job_learn_query, public.job_role_names to service_role;

-- It asks this in the caller's name: somebody signed in may teach it 60 new texts an hour.
create function public.job_may_teach_query() returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  return coalesce(public.limit_tries('job_query', 60, '1 hour'), jsonb_build_object('ok', public.may_act()));
end $$;
grant execute on function public.job_may_teach_query to authenticated;

-- The distance to a position that is rounded to about a kilometre, so that asking from three places doesn't find a door.
create function public.job_coarse_km(p_from_lat float8, p_from_lng float8, p_lat float8, p_lng float8) returns numeric
language sql immutable
return round(public.km_between(p_from_lat, p_from_lng, round(p_lat * 100) / 100, round(p_lng * 100) / 100)::numeric, 1);

-- Pay as for one day of eight hours, in a month of 26.
create function public.job_daily_paise(p_paise bigint, p_unit text) returns numeric language sql immutable
return case p_unit when 'per_hour' then p_paise * 8.0 when 'per_month' then p_paise / 26.0 else p_paise end;

-- The parts of the day that a card's hours name, in words or by the clock ("9 AM - 6 PM"). Null where none can be read.
create function public.job_day_parts(p_hours text) returns text[] language sql immutable set search_path = ''
return (
  select array_agg(distinct part) from (
    select part
    from (values
      ('morning', '\mmorning|subah|सुबह'), ('day', '^day\M|day shift|afternoon|dopah?ar|दोपहर'),
      ('evening', '\mevening|\msha+m\M|शाम'), ('night', '\mnight|\mraat\M|रात')
    ) as named (part, pattern)
    where public.job_plain(p_hours) ~ pattern
    union all
    select case when hour % 24 < 6 then 'night' when hour % 24 < 12 then 'morning' when hour % 24 < 18 then 'day'
      when hour % 24 < 22 then 'evening' else 'night' end
    from (
      select array_agg(found[1]::integer % 12 + case found[2] when 'p' then 12 else 0 end order by nth) as times
      from regexp_matches(public.job_plain(p_hours), '\m(\d{1,2})(?:[:.]\d\d)? ?([ap])\.?m', 'g') with ordinality as clock (found, nth)
    ) as clock,
    lateral (select times[1] as starts, times[cardinality(times)] as ends where cardinality(times) > 1) as span,
    generate_series(starts, ends - 1 + case when ends <= starts then 24 else 0 end) as hour
  ) as parts
);

create function public.job_qualification_rank(p_code text) returns integer language sql immutable
return coalesce(array_position(
  array['8th_pass', '10th_pass', '12th_pass', 'diploma', 'graduate', 'post_graduate', 'professional', 'phd'], p_code
), 0);

-- Runs with the owner's rights, for positions and the employers' marks. Ratings are asked for in stars out of 5.
--
-- A page must not cost more as a city's cards grow. So the orders 'smart' and 'recent' look at the newest matches only,
-- in batches of 500 as far as the page reaches; `total_count` counts those batches, and grows as somebody pages on.
create function public.job_v3_search_cards(
  p_city_id text, p_category_group text default null, p_role text default null, p_neighborhood_ids text[] default null,
  p_job_types text[] default null, p_employer_type text default null, p_min_pay_paise bigint default null,
  p_max_pay_paise bigint default null, p_pay_unit text default null, p_benefits text[] default null,
  p_languages text[] default null, p_work_hours text[] default null, p_max_experience_months integer default null,
  p_qualification text default null, p_gender text default null, p_urgent_only boolean default false,
  p_verified_only boolean default false, p_min_employer_rating numeric default null, p_hide_applied boolean default false,
  p_q text default null, p_lat float8 default null, p_lng float8 default null, p_max_distance_km numeric default null,
  p_sort text default 'smart', p_limit integer default 20, p_offset integer default 0
) returns jsonb language plpgsql stable security definer set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  batch constant integer := 500;
  page_size constant integer := least(greatest(p_limit, 0), 100);
  skipped constant integer := least(greatest(p_offset, 0), 100000);
  by_batch constant boolean := coalesce(p_sort, '') not in ('pay_high', 'near', 'rating');
  hits uuid[] := public.search_found('jobs', p_city_id, p_q);
  meant constant text[] := public.job_meant_roles(p_q);
  me public.job_worker_profiles;
  my_roles text[];
  my_groups text[];
begin
  select * into me from public.job_worker_profiles where user_id = auth.uid();
  select array_agg(role), array_agg(category_group) into my_roles, my_groups
  from public.job_worker_skills where worker_profile_id = me.id and is_enabled;
  if hits is not null and meant <> '{}' then
    hits := hits || array(select id from public.job_live_cards where city_id = p_city_id and role = any (meant));
  end if;

  return (
    with matches as (
      -- Each order's own figure alone is worked out, as it may be for every card of the city.
      select
        id,
        row_number() over (order by p_max_distance_km is not null and km is null, went_up_at desc, id) as nth, km,
        case when p_sort = 'pay_high' then public.job_daily_paise(coalesce(pay_max_paise, pay_min_paise), pay_unit) end as pay,
        case when p_sort = 'rating' then employer.rating_overall end as rating,
        case when by_batch then case when role = any (my_roles) then 40 when category_group = any (my_groups) then 15 else 0 end
          + case when neighborhood_id = me.neighborhood_id then 10 else 0 end
          + case when urgency = 'normal' then 0 else 10 end + case when employer_level >= 2 then 5 else 0 end
          - case when is_flagged then 40 else 0 end + (went_up_at::date - current_date) end as fit
      from public.job_live_cards as card left join public.job_employer_profiles as employer on employer.user_id = employer_id
      cross join lateral (
        select case when p_lat is not null then public.job_coarse_km(p_lat, p_lng, latitude, longitude) end as km
      ) as way
      where city_id = p_city_id
        and (p_category_group is null or category_group = p_category_group)
        and (p_role is null or role = p_role)
        and (p_neighborhood_ids is null or neighborhood_id is null or neighborhood_id = any (p_neighborhood_ids))
        and (p_job_types is null or job_type = any (p_job_types))
        and (p_employer_type is null or employer_type = p_employer_type)
        -- A price for the whole work can't be compared with a wage.
        and (p_pay_unit is null or (pay_unit = 'fixed') = (p_pay_unit = 'fixed'))
        and (p_min_pay_paise is null or public.job_daily_paise(coalesce(pay_max_paise, pay_min_paise), pay_unit)
          >= public.job_daily_paise(p_min_pay_paise, coalesce(p_pay_unit, pay_unit)))
        and (p_max_pay_paise is null or public.job_daily_paise(coalesce(pay_min_paise, pay_max_paise, 0), pay_unit)
          <= public.job_daily_paise(p_max_pay_paise, coalesce(p_pay_unit, pay_unit)))
        and (p_benefits is null or benefits @> p_benefits)
        and (p_languages is null or languages = '{}' or languages && p_languages)
        -- Hours are free text; a card whose hours say no part of the day may suit anybody.
        and (p_work_hours is null or coalesce(public.job_day_parts(work_hours) && p_work_hours, true))
        and (p_max_experience_months is null or min_experience_months < greatest(p_max_experience_months, 1))
        and (p_qualification is null
          or public.job_qualification_rank(min_qualification) <= public.job_qualification_rank(p_qualification))
        and (p_gender is null or p_gender = 'any' or gender_preference in ('any', p_gender))
        and (p_urgent_only is not true or urgency <> 'normal')
        and (p_verified_only is not true or employer_level >= 2)
        and (p_min_employer_rating is null or employer_id in (
          select user_id from public.job_employer_profiles where rating_overall >= 2 * p_min_employer_rating
        ))
        and (p_hide_applied is not true
          or id not in (
            select applied.id from public.job_cards_v2 as applied join public.job_applications_v2 on job_card_id = applied.id
            where applicant_id = auth.uid() and public.job_my_application_status(applied) is not null
          ))
        and (hits is null or id = any (hits))
        -- Most cards don't say where the work is. They may be near, and come last.
        and (p_max_distance_km is null or coalesce(km <= p_max_distance_km, true))
      order by p_max_distance_km is not null and km is null, went_up_at desc, id
      limit case when by_batch then ((skipped + page_size) / batch + 1) * batch end
    ), page as (
      select id, km, row_number() over () as place from (
        select id, km from matches
        order by
          p_max_distance_km is not null and km is null,
          case when by_batch then (nth - 1) / batch end,
          case p_sort
            when 'recent' then null
            when 'pay_high' then pay
            when 'near' then -km
            when 'rating' then rating
            else fit + greatest(0, 15 - coalesce(km, 15))
          end desc nulls last,
          nth
        limit page_size offset skipped
      ) as ordered
    )
    select coalesce(jsonb_agg(public.job_card_summary(card) || jsonb_build_object(
      'is_mine', coalesce(card.employer_id = auth.uid(), false), 'is_unlocked', public.job_card_is_open(card),
      'application_status', public.job_my_application_status(card),
      'distance_km', km, 'employer_name', employer.full_name, 'employer_avatar', employer.avatar_url,
      'employer_verification', 'L' || employer.verification_level, 'employer_verification_level', employer.verification_level,
      'employer_rating', coalesce((select rating_overall from public.job_employer_profiles where user_id = employer.id), 0),
      'total_count', (select count(*) from matches),
      'why', array_remove(array[
        case when card.role = any (my_roles) then 'your_skill' when card.category_group = any (my_groups) then 'your_field' end,
        case when km <= 2 then 'very_near' when card.neighborhood_id = me.neighborhood_id then 'your_area' end,
        case when public.job_daily_paise(coalesce(card.pay_max_paise, card.pay_min_paise), card.pay_unit)
          >= public.job_daily_paise(me.expected_pay_min_paise, me.expected_pay_unit) then 'pays_your_rate' end,
        case when card.urgency <> 'normal' then 'hiring_now' end,
        case when card.created_at >= public.india_day_start() then 'posted_today' end,
        case when card.total_applications = 0 then 'be_first' end,
        case when employer.verification_level >= 2 then 'verified_employer' end,
        case when card.min_experience_months = 0 then 'no_experience_needed' end,
        case when card.benefits <> '{}' then 'has_benefits' end,
        case when hits is not null then 'matches_search' end
      ], null)
    ) order by place), '[]')
    from page join public.job_cards_v2 as card using (id) join public.authors as employer on employer.id = card.employer_id
  );
end $$;

create function public.job_v2_list_cards(
  p_city_id text, p_category_group text default null, p_role text default null, p_neighborhood_id text default null,
  p_job_type text default null, p_q text default null, p_limit integer default 20, p_offset integer default 0,
  p_lat float8 default null, p_lng float8 default null
) returns jsonb language sql stable set search_path = ''
return public.job_v3_search_cards(
  p_city_id, p_category_group, p_role, string_to_array(p_neighborhood_id, ','), string_to_array(p_job_type, ','),
  p_q => p_q, p_lat => p_lat, p_lng => p_lng, p_sort => 'recent', p_limit => p_limit, p_offset => p_offset
);

create function public.jobs_list(
  p_city_id text, p_neighborhood_ids text[], p_job_type text default 'all', p_q text default '', p_limit integer default 60
) returns jsonb language sql stable set search_path = ''
return public.job_v3_search_cards(
  p_city_id, p_neighborhood_ids => p_neighborhood_ids, p_job_types => string_to_array(nullif(p_job_type, 'all'), ','),
  p_q => p_q, p_sort => 'recent', p_limit => p_limit
);

-- The newest cards of a city, as entries of a feed.
create function public.job_v2_get_feed_activities(p_city_id text, p_limit integer default 20, p_offset integer default 0)
returns jsonb language sql stable set search_path = ''
return (
  select coalesce(jsonb_agg(card || '{"activity_type": "job_posted"}'), '[]')
  from jsonb_array_elements(public.job_v2_list_cards(p_city_id, p_limit => p_limit, p_offset => p_offset)) as card
);

grant execute on function public.job_v3_search_cards, public.job_v2_list_cards, public.jobs_list,
  public.job_v2_get_feed_activities to anon, authenticated;
