-- How each timed job last fared. One is overdue ten minutes after it should have begun, and if it has never run. A run that
-- found nothing to do proves nothing, so a failure in the ten minutes before it still counts.
create view public.job_health with (security_invoker) as
select job.name, job.runs_in,
  case when latest.count > 0 then latest.error else coalesce(latest.error, (
    select run.error from public.timed_job_runs as run
    where run.job = job.name and started_at > latest.started_at - interval '10 minutes' and (run.error is not null or run.count > 0)
    order by started_at desc limit 1
  )) end as error,
  coalesce(latest.started_at + job.every + interval '10 minutes' < now(), true) as is_overdue
from public.timed_jobs as job
left join lateral (
  select started_at, error, count from public.timed_job_runs as run where run.job = job.name order by started_at desc limit 1
) as latest on true;

create function public.admin_system_health() returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    with troubled as (select * from public.job_health where is_overdue or error is not null),
    pushes as (
      select count(*) filter (where status = 'pending') as pending, count(*) filter (where status = 'retry') as retry,
        count(*) filter (where status = 'failed' and ended_at >= now() - interval '7 days') as failed,
        count(*) filter (where status = 'dead') as dlq,
        -- Dead pushes stay for good: one outage must not make the status "bad" for ever.
        count(*) filter (where status = 'dead' and ended_at >= now() - interval '7 days') as lately_dead,
        count(*) filter (where ended_at is null and next_try_at <= now()) as due,
        coalesce(round(extract(epoch from now() - min(created_at) filter (where status = 'pending')) / 3600, 1), 0)
          as oldest_pending_age_h
      from public.push_queue where status not in ('sent', 'skipped')
    ),
    connections as (
      select count(*) as active, coalesce(round(greatest(extract(epoch from now() - min(query_start)), 0)), 0) as longest
      from pg_catalog.pg_stat_activity
      where datname = current_database() and state = 'active' and backend_type = 'client backend'
    )
    select jsonb_build_object(
      'as_of', now(),
      'overall_status', case
        when lately_dead > 50 then 'bad'
        when exists (select from troubled) or pending > 200 or oldest_pending_age_h > 1 or longest > 30 then 'warn'
        else 'good'
      end,
      'troubled_jobs', array(select jsonb_build_object('name', name, 'error', error) from troubled order by error, name),
      'edge_function', jsonb_build_object(
        'status', case when exists (select from troubled where runs_in = 'edge') then 'warn' else 'good' end,
        'due_in_queue', due,
        'recent_failures_24h', (
          select count(*) from public.timed_job_runs join public.timed_jobs on name = job
          where runs_in = 'edge' and error is not null and started_at >= now() - interval '24 hours'
        )
      ),
      'push_queue', to_jsonb(pushes) - 'due' - 'lately_dead',
      'database', jsonb_build_object(
        'active_connections', active, 'longest_running_query_seconds', longest,
        'table_sizes', array(
          select jsonb_build_object('name', relname, 'est_rows', greatest(reltuples, 0)::bigint, 'size_pretty', pg_size_pretty(bytes))
          from pg_catalog.pg_class as class, pg_total_relation_size(class.oid) as bytes
          where relkind = 'r' and relnamespace = 'public'::regnamespace order by bytes desc, relname limit 10
        )
      )
    )
    from pushes, connections
  );
end $$;

create function public.app_perf_pulse(p_days integer default 7) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    select coalesce(jsonb_agg(timed order by samples desc, event_key), '[]') from (
      select event_key, count(*) as samples, round(avg((not ok)::integer), 4) as fail_share,
        percentile_disc(0.5) within group (order by ms) as p50_ms, percentile_disc(0.9) within group (order by ms) as p90_ms
      from public.app_perf_events where created_at >= now() - make_interval(days => p_days)
      -- Phones choose the names.
      group by event_key order by 2 desc limit 50
    ) as timed
  );
end $$;

-- What goes well is forgotten after a week, so no rate looks further back.
create function public.admin_edge_fn_errors(p_window text default 'week', p_limit integer default 10)
returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return (
    with runs as (
      select job || ': ' || error as error, started_at from public.timed_job_runs join public.timed_jobs on name = job
      where runs_in = 'edge' and started_at >= since and ended_at is not null
    )
    select jsonb_build_object(
      'total_attempts', count(*), 'failed', count(error),
      'failure_rate_pct', coalesce(round(100.0 * count(error) / nullif(count(*), 0), 1), 0),
      'top_errors', array(
        select jsonb_build_object('error', run.error, 'count', count(*)) from runs as run where run.error is not null
        group by run.error order by count(*) desc, run.error limit least(greatest(p_limit, 0), 100)
      )
    )
    from runs where started_at >= now() - interval '7 days'
  );
end $$;

-- The longest window of a report is a year. Of all time, the reports on pushes say since when that is.
create function public.forget_old_figures() returns integer language sql set search_path = ''
begin atomic
  with old_pushes as (
    delete from public.push_queue
    where id in (
      select id from public.push_queue
      where created_at < public.report_since('1y') - interval '1 day' and ended_at is not null order by created_at limit 5000
    )
    returning id
  ),
  old_timings as (
    delete from public.app_perf_events
    where id in (
      select id from public.app_perf_events
      where created_at < public.report_since('1y') - interval '1 day' order by created_at limit 5000
    )
    returning id
  )
  select ((select count(*) from old_pushes) + (select count(*) from old_timings))::integer;
end;
insert into public.timed_jobs (name, every) values ('forget_old_figures', '1 day');

-- The app writes nothing here. An operator who logs sign-ups at their gateway may.
create table public.signup_attempts (
  id bigint generated always as identity primary key,
  ip text not null check (length(ip) <= 45),
  user_id uuid references public.profiles on delete cascade,
  created_at timestamptz not null default now()
);
create index on public.signup_attempts (user_id);
create index on public.signup_attempts (created_at);
alter table public.signup_attempts enable row level security;

create function public.admin_bot_signups(p_window text default 'week', p_min_per_ip integer default 3)
returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return jsonb_build_object('rows', array(
    select jsonb_build_object('ip', ip, 'attempts', count(*), 'distinct_users', count(distinct user_id))
    from public.signup_attempts where created_at >= since
    group by ip having count(*) >= p_min_per_ip order by count(*) desc, ip limit 100
  ));
end $$;

grant execute on function public.admin_system_health, public.app_perf_pulse, public.admin_edge_fn_errors,
  public.admin_bot_signups to authenticated;
