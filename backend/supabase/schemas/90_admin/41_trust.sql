-- The worst first. A module's listings are those that had not ended when the window began.
create function public.admin_report_rate(p_window text default 'month') returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return jsonb_build_object('rows', array(
    select jsonb_build_object('module', module, 'per_1000', round(1000.0 * coalesce(reports, 0) / listings, 1))
    from (
      select module, count(*) as listings from public.module_items where ended_at is null or ended_at >= since group by 1
    ) as listed
    left join (select module, count(*) as reports from public.module_reports where created_at >= since group by 1) as reported
      using (module)
    order by 1.0 * coalesce(reports, 0) / listings desc, module
  ));
end $$;

-- Of new items and of reports alike. What went live at once has waited for nobody.
create function public.admin_moderation_latency(p_window text default 'month') returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return jsonb_build_object('rows', array(
    select jsonb_build_object(
      'module', module, 'count', count(*),
      'p50', round(percentile_disc(0.5) within group (order by hours), 2),
      'p95', round(percentile_disc(0.95) within group (order by hours), 2)
    )
    from (
      select module, created_at, decided_at from public.module_items
      union all
      select module, created_at, decided_at from public.module_reports
    ) as decided, lateral (select extract(epoch from decided_at - created_at) / 3600 as hours) as waited
    where decided_at >= since and hours > 0 group by module order by module
  ));
end $$;

create function public.admin_repeat_offenders(
  p_days integer default 90, p_min_strikes integer default 3, p_limit integer default 15
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return jsonb_build_object('rows', array(
    select jsonb_build_object(
      'user_id', user_id, 'handle', handle, 'city_name', city.name, 'is_banned', is_banned, 'strikes', strikes
    )
    from (
      select user_id, count(*) as strikes from public.standing_changes
      where is_strike and created_at >= now() - make_interval(days => p_days) group by 1
    ) as struck
    join public.profiles as person on person.id = user_id
    left join public.cities as city on city.id = home_city_id
    where strikes >= p_min_strikes order by strikes desc, handle limit least(greatest(p_limit, 0), 500)
  ));
end $$;

-- With the moderators who decided nothing.
create function public.admin_moderator_load(p_window text default 'month') returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return jsonb_build_object('rows', array(
    select jsonb_build_object('user_id', id, 'handle', handle, 'decisions', coalesce(decisions, 0))
    from public.profiles
    left join (
      select moderator_id, count(*) as decisions from public.moderator_decisions where created_at >= since group by 1
    ) as decided on moderator_id = id
    where is_moderator and not is_deleted or decisions > 0 order by decisions desc nulls last, handle
  ));
end $$;

grant execute on function public.admin_report_rate, public.admin_moderation_latency, public.admin_repeat_offenders,
  public.admin_moderator_load to authenticated;
