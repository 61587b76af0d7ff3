-- A figure of Today, from its value on each of the last days, the oldest first. Yesterday's is up to this time of day:
-- beside a whole day every morning looks bad.
create function public.daily_figure(p_days bigint[], p_yesterday bigint) returns jsonb language sql immutable set search_path = ''
return jsonb_build_object('today', p_days[cardinality(p_days)], 'yesterday', p_yesterday, 'spark', p_days);

create function public.admin_pulse_today(p_city_id text default null)
returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  midnight constant timestamptz := public.india_day_start();
  first_midnight constant timestamptz := midnight - interval '168 hours';
  same_time constant tstzrange := tstzrange(midnight - interval '24 hours', now() - interval '24 hours', '[]');
begin
  perform public.require_admin();
  return (
    with joined as materialized (
      select handle, created_at, public.india_day(created_at) as day from public.profiles
      where created_at >= first_midnight and not is_deleted and (p_city_id is null or home_city_id = p_city_id)
    ),
    seen as materialized (
      select day, count(*) as active, count(*) filter (where first_at <@ same_time) as by_same_time
      from (
        select user_id, public.india_day(created_at) as day, min(created_at) as first_at
        from public.user_events where created_at >= first_midnight group by 1, 2
      ) as visit
      left join public.profiles as resident on resident.id = user_id and home_city_id = p_city_id
      -- Of the whole country only those who have left are looked up.
      where user_id not in (select id from public.profiles where is_deleted) and (p_city_id is null or resident.id is not null)
      group by day
    ),
    flows as materialized (
      select created_at, public.india_day(created_at) as day, tx_type, to_wallet_id, minted, spent from public.credit_flows
      where created_at >= first_midnight and (p_city_id is null or city_id = p_city_id)
    ),
    waiting as materialized (
      select public.india_day(since) as day, count(*) as decisions from public.waiting_decisions
      where p_city_id is null or city_id = p_city_id group by 1
    ),
    days as (
      select day,
        (select count(*) from joined where joined.day = known.day) as signups,
        coalesce((select active from seen where seen.day = known.day), 0) as active,
        coalesce((select sum(minted) from flows where flows.day = known.day), 0)::bigint as minted,
        coalesce((select sum(spent) from flows where flows.day = known.day), 0)::bigint as spent,
        (select coalesce(sum(decisions), 0) from waiting where waiting.day <= known.day)::bigint as pending
      from (select public.india_day() - back as day from generate_series(0, 7) as back) as known
    ),
    -- The newest sign-ups and the largest gifts of credits, so that neither crowds the other out.
    notable as (
      (
        select 'signup' as kind, format('@%s signed up', handle) as title, created_at as when_at
        from joined where created_at >= now() - interval '24 hours' order by created_at desc limit 4
      )
      union all
      (
        select 'wallet', format('%s NC to @%s · %s', minted, handle, replace(tx_type, '_', ' ')), flows.created_at
        from flows join public.wallets as payee on payee.id = to_wallet_id join public.profiles on profiles.id = user_id
        where minted > 0 and flows.created_at >= now() - interval '24 hours'
        order by minted desc, flows.created_at desc limit 4
      )
    )
    select jsonb_build_object(
      'as_of', now(),
      'kpis', jsonb_build_object(
        'signups', public.daily_figure(
          array_agg(signups order by day), (select count(*) from joined where created_at <@ same_time)
        ),
        'dau', public.daily_figure(
          array_agg(active order by day), (select coalesce(sum(by_same_time), 0)::bigint from seen)
        ),
        'nc_minted', public.daily_figure(
          array_agg(minted order by day), (select coalesce(sum(minted), 0)::bigint from flows where created_at <@ same_time)
        ),
        'nc_spent', public.daily_figure(
          array_agg(spent order by day), (select coalesce(sum(spent), 0)::bigint from flows where created_at <@ same_time)
        ),
        'mod_pending', public.daily_figure(
          array_agg(pending order by day), max(pending) filter (where day = public.india_day() - 1)
        )
      ),
      'modules', (
        select jsonb_agg(jsonb_build_object('module', health.module, 'score', score, 'backlog', backlog, 'volume', coalesce(items, 0)))
        from public.module_health(now() - interval '720 hours', now(), p_city_id) as health
        left join (
          select module, count(*) as items from public.module_items
          where created_at >= midnight and (p_city_id is null or city_id = p_city_id) group by module
        ) as posted using (module)
      ),
      'activity', (select coalesce(jsonb_agg(notable order by when_at desc), '[]') from notable)
    )
    from days
  );
end $$;

create function public.admin_system_wallet_summary() returns jsonb
language plpgsql stable security definer set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  midnight constant timestamptz := public.india_day_start();
begin
  perform public.require_admin();
  return (
    select jsonb_build_object(
      'nc_balance', (select balance_paise from public.wallets where system_key = 'ADMIN_NC'),
      'nc_minted_today', coalesce(sum(minted), 0), 'nc_spent_today', coalesce(sum(spent), 0), 'tx_count_today', count(*)
    )
    from public.credit_flows where created_at >= midnight and minted + spent > 0
  );
end $$;

grant execute on function public.admin_pulse_today, public.admin_system_wallet_summary to authenticated;
