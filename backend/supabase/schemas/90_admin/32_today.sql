-- A figure of Today, from its value on each of the last days, the oldest first.
create function public.daily_figure(p_days bigint[]) returns jsonb language sql immutable set search_path = ''
return jsonb_build_object('today', p_days[cardinality(p_days)], 'yesterday', p_days[cardinality(p_days) - 1], 'spark', p_days);

create function public.admin_pulse_today(p_city_id text default null)
returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  midnight constant timestamptz := public.india_day_start();
  one_day constant interval := interval '24 hours';
begin
  perform public.require_admin();
  return (
    with people as materialized (
      select id, handle, created_at from public.profiles
      where not is_deleted and (p_city_id is null or home_city_id = p_city_id)
    ),
    flows as materialized (
      select created_at, tx_type, user_id, minted, spent from public.credit_flows
      where created_at >= midnight - 7 * one_day and (p_city_id is null or city_id = p_city_id)
    ),
    waiting as materialized (select since from public.waiting_decisions where p_city_id is null or city_id = p_city_id),
    days as (
      select starts, minted, spent,
        (select count(*) from people where created_at >= starts and created_at < starts + one_day) as signups,
        (
          select count(*) from people
          where id in (select user_id from public.user_events where created_at >= starts and created_at < starts + one_day)
        ) as active,
        (select count(*) from waiting where since < starts + one_day) as pending
      from generate_series(midnight - 7 * one_day, midnight, one_day) as starts, lateral (
        select coalesce(sum(minted), 0)::bigint as minted, coalesce(sum(spent), 0)::bigint as spent
        from flows where created_at >= starts and created_at < starts + one_day
      ) as moved
    ),
    -- The newest sign-ups and the largest gifts of credits, so that neither crowds the other out.
    notable as (
      (
        select 'signup' as kind, format('@%s signed up', handle) as title, created_at as when_at
        from people where created_at >= now() - one_day order by created_at desc limit 4
      )
      union all
      (
        select 'wallet', format('%s NC to @%s · %s', minted, handle, replace(tx_type, '_', ' ')), flows.created_at
        from flows join public.profiles on id = user_id
        where minted > 0 and flows.created_at >= now() - one_day order by minted desc, flows.created_at desc limit 4
      )
    )
    select jsonb_build_object(
      'as_of', now(),
      'kpis', jsonb_build_object(
        'signups', public.daily_figure(array_agg(signups order by starts)),
        'dau', public.daily_figure(array_agg(active order by starts)),
        'nc_minted', public.daily_figure(array_agg(minted order by starts)),
        'nc_spent', public.daily_figure(array_agg(spent order by starts)),
        'mod_pending', public.daily_figure(array_agg(pending order by starts))
      ),
      'modules', (
        select jsonb_agg(jsonb_build_object('module', module, 'score', score, 'backlog', backlog, 'volume', (
          select count(*) from public.module_items as item
          where item.module = health.module and created_at >= midnight and (p_city_id is null or city_id = p_city_id)
        )))
        from public.module_health(now() - 30 * one_day, now(), p_city_id) as health
      ),
      'activity', (select coalesce(jsonb_agg(notable order by when_at desc), '[]') from notable)
    )
    from days
  );
end $$;

create function public.admin_system_wallet_summary() returns jsonb
language plpgsql stable security definer set search_path = '' as $$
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
