-- Whether pushes arrive, and who wants them. A push belongs to the time at which it was queued.
create index on public.push_queue (created_at);
create index on public.notification_open_events (notif_id);

-- Who has saved no preferences counts with the defaults: everything is on but marketing.
create function public.push_opt_ins(p_city_id text) returns jsonb language sql stable set search_path = ''
return (
  select jsonb_agg(jsonb_build_object(
    'category', category, 'opted_in', opted_in, 'opted_out', total - opted_in, 'total', total,
    'pct_in', coalesce(round(100.0 * opted_in / nullif(total, 0), 1), 0)
  ) order by place)
  from (
    select count(*) as total, array[
      count(*) filter (where rentals is not false), count(*) filter (where marketplace is not false),
      count(*) filter (where jobs is not false), count(*) filter (where chat is not false),
      count(*) filter (where events is not false), count(*) filter (where discover is not false),
      count(*) filter (where civic is not false), count(*) filter (where wallet is not false),
      count(*) filter (where city_news is not false), count(*) filter (where social is not false),
      count(*) filter (where admin_broadcast is not false), count(*) filter (where marketing)
    ] as wanted
    from public.profiles as person left join public.notification_prefs as prefs on prefs.user_id = person.id
    where not (is_banned or is_deleted) and (p_city_id is null or home_city_id = p_city_id)
  ) as counted, unnest(
    '{rentals,marketplace,jobs,chat,events,discover,civic,wallet,city_news,social,admin_broadcast,marketing}'::text[],
    wanted
  ) with ordinality as categories (category, opted_in, place)
);

create function public.admin_notif_health(
  p_from timestamptz default null, p_to timestamptz default null, p_city_id text default null
) returns jsonb language plpgsql stable security definer set search_path = '' set timezone = 'Asia/Kolkata' as $$
declare
  ends_at constant timestamptz := coalesce(p_to, now());
  starts_at constant timestamptz := coalesce(p_from, (select min(created_at) from public.push_queue), ends_at);
  step constant text := case when ends_at - starts_at <= interval '24 hours' then 'hour' else 'day' end;
begin
  perform public.require_admin();
  return (
    with residents as (select id as user_id from public.profiles where home_city_id = p_city_id),
    pushes as materialized (
      select date_trunc(step, created_at) as bucket, retries, count(*) as alike,
        case status when 'dead' then 'failed' else status end as outcome
      from public.push_queue left join residents using (user_id)
      where created_at between starts_at and ends_at and (p_city_id is null or residents.user_id is not null)
      group by bucket, retries, outcome
    ),
    steps as (
      select bucket,
        coalesce(sum(alike) filter (where outcome = 'sent'), 0) as sent,
        coalesce(sum(alike) filter (where outcome = 'failed'), 0) as failed,
        coalesce(sum(alike) filter (where outcome = 'retry'), 0) as retrying,
        coalesce(sum(alike) filter (where outcome = 'skipped'), 0) as skipped
      from generate_series(date_trunc(step, starts_at), ends_at, ('1 ' || step)::interval) as bucket
      left join pushes using (bucket)
      group by bucket
    )
    select jsonb_build_object(
      'bucket', step,
      'totals', to_jsonb(totals),
      'success_rate_pct', round(100.0 * totals.sent / nullif(totals.sent + totals.failed, 0), 1),
      'series', to_jsonb(array(select to_jsonb(steps) from steps order by bucket)),
      'retry_distribution', to_jsonb(array(
        select jsonb_build_object('attempts', retries, 'count', sum(alike)) from pushes
        where outcome = 'sent' or retries > 0 group by retries order by retries
      )),
      'opt_in', public.push_opt_ins(p_city_id)
    ) || to_jsonb(tokens)
    from (
      select sum(sent) as sent, sum(failed) as failed, sum(retrying) as retrying, sum(skipped) as skipped from steps
    ) as totals, (
      select count(*) filter (where is_active) as active_tokens, count(*) filter (where not is_active) as inactive_tokens
      from public.push_tokens left join residents using (user_id)
      where p_city_id is null or residents.user_id is not null
    ) as tokens
  );
end $$;

-- A report of all time says since when it counts, as pushes are forgotten after a year.
create function public.pushes_since(p_window text) returns jsonb language sql stable set search_path = ''
return case p_window
  when 'all' then jsonb_build_object('since', (select min(created_at) from public.push_queue)) else '{}'
end;

-- When each push was first tapped by the person whom it was for: any phone can record as many opens as it likes. What is
-- opened in the inbox says nothing about the push.
create view public.push_opens with (security_invoker) as
select push.id, push.created_at as queued_at, min(opened.created_at) as opened_at
from public.push_queue as push
join public.notification_open_events as opened on opened.notif_id = push.notification_id and opened.user_id = push.user_id
where opened.source in ('push_tap', 'push_cold_start')
group by push.id, push.created_at;

create function public.admin_notif_funnel(p_window text default 'week') returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return (
    select jsonb_build_object(
      'sent_to_queue', count(*), 'delivered', count(*) filter (where status = 'sent'),
      'opened', (select count(*) from public.push_opens where queued_at >= since)
    ) || public.pushes_since(p_window)
    from public.push_queue where created_at >= since
  );
end $$;

create function public.admin_notif_best_time(p_window text default 'month') returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return jsonb_build_object('rows', to_jsonb(array(
    select jsonb_build_object('hour', hour, 'opens', count(*))
    from public.push_opens, extract(hour from public.india_time(opened_at)) as hour
    where queued_at >= since group by hour order by hour
  ))) || public.pushes_since(p_window);
end $$;

create function public.admin_notif_fatigue(p_window text default 'week', p_threshold integer default 5) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return (
    with days as materialized (
      select user_id, count(*) as pushes from public.push_queue
      where status = 'sent' and created_at >= since group by user_id, public.india_day(created_at)
    )
    select jsonb_build_object(
      'threshold', p_threshold,
      'distribution', jsonb_build_object(
        'p50', coalesce(percentile_disc(0.5) within group (order by pushes), 0),
        'p95', coalesce(percentile_disc(0.95) within group (order by pushes), 0),
        'max', coalesce(max(pushes), 0)
      ),
      'over_threshold', to_jsonb(array(
        select jsonb_build_object('user_id', user_id, 'handle', handle, 'peak', max(pushes))
        from days join public.profiles on id = user_id
        where pushes > p_threshold group by user_id, handle order by max(pushes) desc, handle
      ))
    ) || public.pushes_since(p_window)
    from days
  );
end $$;

grant execute on function
  public.admin_notif_health, public.admin_notif_funnel, public.admin_notif_best_time, public.admin_notif_fatigue
to authenticated;
