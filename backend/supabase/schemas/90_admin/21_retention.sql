-- Weeks are India's and begin on Monday. A week that is still to come has no cell.
create function public.admin_cohort_retention_matrix(p_weeks_back integer default 8) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  weeks constant integer := least(greatest(coalesce(p_weeks_back, 8), 1), 52);
  this_week constant date := date_trunc('week', public.india_day()::timestamp);
begin
  perform public.require_admin();
  return jsonb_build_object('weeks', weeks, 'rows', to_jsonb(array(
    with people as materialized (
      select user_id, date_trunc('week', joined_on::timestamp)::date as cohort_week from public.counted_people
      where joined_on >= this_week - 7 * weeks
    ),
    visits as (
      select distinct user_id, date_trunc('week', public.india_time(created_at))::date as visit_week
      from public.user_events where created_at >= (this_week - 7 * weeks)::timestamp at time zone 'Asia/Kolkata'
    ),
    seen as (
      select cohort_week, (visit_week - cohort_week) / 7 as week, count(*) as active
      from people join visits using (user_id) where visit_week >= cohort_week group by 1, 2
    ),
    cells as (
      select cohort_week, size, week, coalesce(active, 0) as active
      from (select cohort_week, count(*) as size from people group by 1) as cohort
      cross join generate_series(0, (this_week - cohort_week) / 7) as week
      left join seen using (cohort_week, week)
    )
    select jsonb_build_object(
      'cohort_week', cohort_week, 'cohort_size', size,
      'retention', jsonb_object_agg('w' || week, public.share_in_percent(active, size))
    )
    from cells group by cohort_week, size order by cohort_week desc
  )));
end $$;
grant execute on function public.admin_cohort_retention_matrix to authenticated;

create function public.admin_stickiness_ratio() returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    select jsonb_build_object('dau', dau, 'mau', mau, 'dau_over_mau_pct', public.share_in_percent(dau, mau))
    from public.count_people_active_since(public.india_day_start()) as dau,
      public.count_people_active_since(now() - interval '30 days') as mau
  );
end $$;
grant execute on function public.admin_stickiness_ratio to authenticated;

-- Activated is who did more on their first day than open the app, which shows Home and its offers, and sign up.
create function public.admin_activation_rate(p_window text default 'week') returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return (
    select to_jsonb(counted) || jsonb_build_object('rate_pct', public.share_in_percent(activated, cohort))
    from (
      select count(*) as cohort, count(*) filter (where exists (
        select from public.user_events as event
        where event.user_id = person.user_id and event.created_at < person.created_at + interval '24 hours'
          and event_type !~ '^((session|onboarding|push)_|(app_foreground|offer_viewed)$)'
          and (event_type, module) <> ('screen_open', 'home')
      )) as activated
      from public.counted_people as person where created_at >= since
    ) as counted
  );
end $$;
grant execute on function public.admin_activation_rate to authenticated;

create function public.admin_lapsed_users(p_days_idle integer default 14, p_limit integer default 50) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    with lapsed as materialized (
      select user_id, last_event
      from public.counted_people as person left join (
        select user_id, max(created_at) as last_event from public.user_events group by user_id
      ) as newest using (user_id)
      where coalesce(last_event, person.created_at) < now() - make_interval(days => p_days_idle)
    )
    select jsonb_build_object('total', (select count(*) from lapsed), 'rows', to_jsonb(array(
      select to_jsonb(line) from (
        select user_id, handle, city_name, last_event
        from (select * from lapsed order by last_event desc nulls last, user_id limit p_limit) as page
        join public.counted_people using (user_id)
        order by last_event desc nulls last, user_id
      ) as line
    )))
  );
end $$;
grant execute on function public.admin_lapsed_users to authenticated;
