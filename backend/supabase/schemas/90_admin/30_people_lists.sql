-- The people behind a figure, the newest first. The total and the two splits are of all of them, whatever the limit.
create function public.people_list(p_ids uuid[], p_limit integer) returns jsonb language sql stable set search_path = ''
return (
  with people as materialized (
    select person.id as user_id, handle, full_name, home_city_id, home_neighborhood_id, verification_level,
      profile_completeness, extract(year from age(dob))::integer as age_years, created_at
    from unnest(p_ids) as wanted (id) join public.profiles as person using (id)
  )
  select jsonb_build_object(
    'total', (select count(*) from people),
    'rows', (
      select coalesce(jsonb_agg(to_jsonb(newest) || jsonb_build_object(
        'city_name', city.name, 'neighborhood_name', neighborhood.name,
        'completeness_tier', public.completeness_tier(profile_completeness)
      ) order by newest.created_at desc, user_id), '[]')
      from (select * from people order by created_at desc, user_id limit least(greatest(p_limit, 0), 500)) as newest
      left join public.cities as city on city.id = home_city_id
      left join public.neighborhoods as neighborhood on neighborhood.id = home_neighborhood_id
    ),
    'by_neighborhood', (
      select coalesce(jsonb_agg(counted order by count desc, name), '[]') from (
        select home_neighborhood_id as neighborhood_id, name, count(*)
        from people left join public.neighborhoods on id = home_neighborhood_id group by 1, 2
      ) as counted
    ),
    'by_age_bucket', (
      select coalesce(jsonb_agg(jsonb_build_object(
        'bucket', coalesce((array['Under 18', '18-24', '25-34', '35-44', '45-59', '60+'])[step + 1], 'Unknown'), 'count', count
      ) order by step), '[]')
      from (select width_bucket(age_years, array[18, 25, 35, 45, 60]) as step, count(*) from people group by 1) as counted
    )
  )
);

create function public.admin_signup_cohort(
  p_window text default 'day', p_city_id text default null, p_neighborhood_id text default null,
  p_age_min integer default null, p_age_max integer default null, p_limit integer default 200
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return public.people_list(array(
    select id from public.profiles
    where not is_deleted and created_at >= since
      and (p_city_id is null or home_city_id = p_city_id)
      and (p_neighborhood_id is null or home_neighborhood_id = p_neighborhood_id)
      and (p_age_min is null or extract(year from age(dob)) >= p_age_min)
      and (p_age_max is null or extract(year from age(dob)) <= p_age_max)
  ), p_limit);
end $$;

create function public.admin_active_users(
  p_window text default 'day', p_city_id text default null, p_limit integer default 200
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return public.people_list(array(
    select id from public.profiles as person
    where not is_deleted and (p_city_id is null or home_city_id = p_city_id)
      and exists (select from public.user_events as event where event.user_id = person.id and event.created_at >= since)
  ), p_limit);
end $$;

create function public.admin_users_by_filter(
  p_tier text default null, p_verification_level integer default null, p_city_id text default null,
  p_limit integer default 200
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return public.people_list(array(
    select id from public.profiles
    where not is_deleted and (p_city_id is null or home_city_id = p_city_id)
      and (p_tier is null or public.completeness_tier(profile_completeness) = p_tier)
      and (p_verification_level is null or verification_level = p_verification_level)
  ), p_limit);
end $$;

create function public.admin_users_by_city(p_city_id text default null, p_window text default 'all')
returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return (
    with people as (
      select home_city_id, home_neighborhood_id from public.profiles
      where not is_deleted and created_at >= since and (p_city_id is null or home_city_id = p_city_id)
    )
    select jsonb_build_object(
      'total', (select count(*) from people),
      'by_city', (
        select coalesce(jsonb_agg(counted order by count desc, name), '[]') from (
          select home_city_id as city_id, coalesce(name, 'No city yet') as name, count(*)
          from people left join public.cities on id = home_city_id group by 1, 2
        ) as counted
      ),
      'by_neighborhood', (
        select coalesce(jsonb_agg(counted order by count desc, name), '[]') from (
          select id, name, count(*) from people left join public.neighborhoods on id = home_neighborhood_id
          where p_city_id is not null group by 1, 2
        ) as counted
      )
    )
  );
end $$;

grant execute on function public.admin_signup_cohort, public.admin_active_users, public.admin_users_by_filter,
  public.admin_users_by_city to authenticated;
