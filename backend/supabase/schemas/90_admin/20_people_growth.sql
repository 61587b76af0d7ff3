-- The reports about people run with the owner's rights, to count everybody. Deleted accounts are nobody.
create view public.counted_people with (security_invoker) as
select
  person.id as user_id, handle, full_name, home_city_id as city_id, city.name as city_name, verification_level,
  profile_completeness, person.created_at, public.india_day(person.created_at) as joined_on
from public.profiles as person left join public.cities as city on city.id = home_city_id
where not is_deleted;
-- Nearly every report counts or joins everybody, and needs nothing else of them.
create index on public.profiles (created_at) include (id, home_city_id) where not is_deleted;

-- From 0 to 100; of nothing it is 0. (Without a search path of its own, so that it is inlined.)
create function public.share_in_percent(p_part numeric, p_whole numeric) returns numeric language sql immutable
return coalesce(trim_scale(round(100 * p_part / nullif(p_whole, 0), 1)), 0);

create function public.count_people_active_since(p_since timestamptz, p_city_id text default null) returns bigint
language sql stable set search_path = ''
return (
  select count(*)
  from (select distinct user_id from public.user_events where created_at >= p_since) as seen
  join public.counted_people using (user_id)
  where p_city_id is null or city_id = p_city_id
);

create function public.admin_analytics_user_growth(
  p_from timestamptz default null, p_to timestamptz default null, p_city_id text default null, p_bucket text default 'day'
) returns jsonb
language plpgsql stable security definer set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  starts_at constant timestamptz := coalesce(p_from, '-infinity');
  ends_at constant timestamptz := coalesce(p_to, now());
begin
  perform public.require_admin();
  if p_bucket is null or p_bucket not in ('day', 'week', 'month') then
    perform public.refuse('unknown_bucket', 'The bucket must be day, week or month.');
  end if;
  return (
    with people as not materialized (
      select user_id, created_at, joined_on from public.counted_people where p_city_id is null or city_id = p_city_id
    ),
    cohort as (select * from people where created_at between starts_at and ends_at),
    -- Of the whole country only those who have left are looked up.
    visits as materialized (
      select user_id, day, first_at from (
        select user_id, public.india_day(created_at) as day, min(created_at) as first_at
        from public.user_events where created_at >= starts_at group by 1, 2
      ) as visit left join public.profiles as resident on resident.id = user_id and home_city_id = p_city_id
      where user_id not in (select id from public.profiles where is_deleted) and (p_city_id is null or resident.id is not null)
    ),
    active_days as (select day from visits where first_at <= ends_at),
    seen as materialized (
      select last_at from (
        select user_id, max(created_at) as last_at from public.user_events
        where created_at >= now() - interval '30 days' group by 1
      ) as newest left join public.profiles as resident on resident.id = user_id and home_city_id = p_city_id
      where user_id not in (select id from public.profiles where is_deleted) and (p_city_id is null or resident.id is not null)
    ),
    -- Whose day has not come yet has neither stayed nor left: without anybody else there is no share.
    stayed as (
      select days, case when count(cohort.user_id) > 0 then
        public.share_in_percent(count(visits.user_id), count(cohort.user_id))
      end as share
      from unnest('{1,7,30}'::integer[]) as days
      left join cohort on joined_on + days <= (select public.india_day())
      left join visits on visits.user_id = cohort.user_id and visits.day = joined_on + days
      group by days
    )
    select jsonb_build_object(
      'totals', jsonb_build_object(
        'new_users', (select count(*) from cohort),
        'dau_avg', (
          select coalesce(round(count(*)::numeric / greatest(
            1, public.india_day(ends_at) - coalesce(public.india_day(p_from), min(day)) + 1
          ), 1), 0)
          from active_days
        ),
        'wau', (select count(*) filter (where last_at >= now() - interval '7 days') from seen),
        'mau', (select count(*) from seen)
      ),
      'retention', (select jsonb_object_agg('d' || days, share) from stayed)
        || jsonb_build_object('cohort_size', (select count(*) from cohort)),
      'series', to_jsonb(array(
        select to_jsonb(line) from (
          select date_trunc(p_bucket, joined_on::timestamp)::date as bucket, count(*) as new_users
          from cohort group by 1 order by 1
        ) as line
      ))
    )
  );
end $$;
grant execute on function public.admin_analytics_user_growth to authenticated;

create function public.admin_analytics_completeness(p_city_id text default null) returns jsonb
language plpgsql stable security definer set search_path = '' set plan_cache_mode = force_custom_plan as $$
begin
  perform public.require_admin();
  return (
    with tiers as (
      select tier, count(user_id), public.share_in_percent(count(user_id), sum(count(user_id)) over ()) as pct, place
      from unnest('{bronze,silver,gold,verified}'::text[]) with ordinality as known (tier, place)
      left join public.counted_people
        on public.completeness_tier(profile_completeness) = tier and (p_city_id is null or city_id = p_city_id)
      group by tier, place
    )
    select jsonb_build_object('total_profiles', sum(count), 'tiers', jsonb_agg(to_jsonb(tiers) - 'place' order by place))
    from tiers
  );
end $$;
grant execute on function public.admin_analytics_completeness to authenticated;

create function public.admin_analytics_verification(p_city_id text default null) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return jsonb_build_object('levels', to_jsonb(array(
    select to_jsonb(line) from (
      select level, count(user_id), public.share_in_percent(count(user_id), sum(count(user_id)) over ()) as pct
      from generate_series(0, 3) as level
      left join public.counted_people on verification_level = level and (p_city_id is null or city_id = p_city_id)
      group by level order by level
    ) as line
  )));
end $$;
grant execute on function public.admin_analytics_verification to authenticated;

-- Who got the most credits, purchases aside, or who paid the most. (Planned for the time that it is asked about.)
create function public.top_credit_movers(
  p_earning boolean, p_from timestamptz, p_to timestamptz, p_city_id text, p_limit integer
) returns jsonb language plpgsql stable set search_path = '' set plan_cache_mode = force_custom_plan as $$
begin
  return jsonb_build_object('rows', to_jsonb(array(
    select to_jsonb(line) from (
      select user_id, handle, full_name, city_name as city, amount
      from (
        select case when p_earning then to_wallet_id else from_wallet_id end as id, sum(amount) as amount
        from public.credit_flows
        where created_at between coalesce(p_from, '-infinity') and coalesce(p_to, 'infinity')
          and not (p_earning and tx_type = 'purchase')
        group by 1
      ) as moved join public.wallets using (id) join public.counted_people using (user_id)
      where p_city_id is null or city_id = p_city_id
      order by amount desc, user_id limit p_limit
    ) as line
  )));
end $$;

create function public.admin_analytics_top_earners(
  p_from timestamptz default null, p_to timestamptz default null, p_city_id text default null, p_limit integer default 25
) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return public.top_credit_movers(true, p_from, p_to, p_city_id, p_limit);
end $$;
grant execute on function public.admin_analytics_top_earners to authenticated;

create function public.admin_analytics_top_spenders(
  p_from timestamptz default null, p_to timestamptz default null, p_city_id text default null, p_limit integer default 25
) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return public.top_credit_movers(false, p_from, p_to, p_city_id, p_limit);
end $$;
grant execute on function public.admin_analytics_top_spenders to authenticated;
