-- The names under which modules record events. Other names (a session, the wallet) are no module.
create view public.module_event_names with (security_invoker) as
select report_name as kind, unnest(event_names) as name from public.modules;

-- Sunday first. Without any event there are no rows.
create function public.admin_activity_heatmap(p_window text default 'month') returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return jsonb_build_object('matrix', to_jsonb(array(
    with cells as (
      select day, hour, count(*) as active from (
        select user_id, date_part('dow', moment) as day, date_part('hour', moment) as hour
        from (
          select user_id, public.india_time(created_at) as moment from public.user_events where created_at >= since
        ) as event
        group by 1, 2, 3
      ) as visit join public.counted_people using (user_id)
      group by 1, 2
    )
    select jsonb_build_object(
      'dow', day, 'hours', jsonb_agg(jsonb_build_object('hour', hour, 'active', coalesce(active, 0)) order by hour)
    )
    from generate_series(0, 6) as day cross join generate_series(0, 23) as hour left join cells using (day, hour)
    where exists (select from cells)
    group by day order by day
  )));
end $$;
grant execute on function public.admin_activity_heatmap to authenticated;

create function public.admin_feature_adoption(p_window text default 'month') returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return jsonb_build_object('total_users', (select count(*) from public.counted_people), 'rows', to_jsonb(array(
    select to_jsonb(line) from (
      select kind as module, count(*) as users
      from (
        select distinct user_id, kind from public.user_events join public.module_event_names on name = module
        where created_at >= since and user_id not in (select id from public.profiles where is_deleted)
      ) as used
      group by kind order by users desc, kind
    ) as line
  )));
end $$;
grant execute on function public.admin_feature_adoption to authenticated;

create function public.admin_power_users(p_window text default 'week', p_limit integer default 10) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return jsonb_build_object('rows', to_jsonb(array(
    select to_jsonb(line) from (
      select user_id, handle, city_name, sum(events) as event_count, count(distinct kind) as modules_touched
      from (
        select user_id, module as name, count(*) as events from public.user_events where created_at >= since group by 1, 2
      ) as used
      join public.counted_people using (user_id) left join public.module_event_names using (name)
      group by user_id, handle, city_name order by event_count desc, user_id limit p_limit
    ) as line
  )));
end $$;
grant execute on function public.admin_power_users to authenticated;

-- Everybody counts once, as their newest event has it.
create function public.admin_mode_lang_mix(p_window text default 'month') returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return (
    select jsonb_build_object(
      'active_users', count(*),
      'mode', jsonb_build_object(
        'easy', count(*) filter (where ui_mode = 'easy'), 'full', count(*) filter (where ui_mode = 'full'),
        'unknown', count(*) filter (where coalesce(ui_mode, '') not in ('easy', 'full'))
      ),
      'lang', jsonb_build_object(
        'hi', count(*) filter (where lang = 'hi'), 'en', count(*) filter (where lang = 'en'),
        'unknown', count(*) filter (where coalesce(lang, '') not in ('hi', 'en'))
      )
    )
    from public.counted_people as person
    join (select distinct user_id from public.user_events where created_at >= since) as active using (user_id),
    lateral (
      select payload ->> 'ui_mode' as ui_mode, payload ->> 'lang' as lang from public.user_events as event
      where event.user_id = person.user_id and event.created_at >= since order by event.created_at desc limit 1
    ) as newest
  );
end $$;
grant execute on function public.admin_mode_lang_mix to authenticated;
