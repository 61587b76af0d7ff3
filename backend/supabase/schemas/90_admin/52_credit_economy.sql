-- The credit economy, for Money's ledger. `by_source` has every type of move, also those that count as neither minted
-- nor spent.
create function public.admin_analytics_nc_economy(
  p_from timestamptz default null, p_to timestamptz default null, p_city_id text default null, p_bucket text default 'day'
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    with sums as (
      select
        tx_type,
        date_trunc(
          case when p_bucket in ('week', 'month') then p_bucket else 'day' end, public.india_time(created_at)
        )::date as bucket,
        sum(amount) as amount, sum(minted) as minted, sum(spent) as spent, sum(circulated) as circulated
      from public.credit_flows
      where created_at >= coalesce(p_from, '-infinity') and created_at < coalesce(p_to, 'infinity')
        and (p_city_id is null or city_id = p_city_id)
      group by 1, 2
    )
    select jsonb_build_object(
      'totals', jsonb_build_object(
        'minted', coalesce(sum(minted), 0), 'spent', coalesce(sum(spent), 0), 'circulated', coalesce(sum(circulated), 0),
        'system_balance', (select balance_paise from public.wallets where system_key = 'ADMIN_NC')
      ),
      'by_source', to_jsonb(array(
        select jsonb_build_object('source', tx_type, 'amount', sum(amount)) from sums
        group by tx_type order by sum(amount) desc, tx_type
      )),
      'series', to_jsonb(array(
        select jsonb_build_object('bucket', bucket, 'minted', sum(minted), 'spent', sum(spent)) from sums
        group by bucket order by bucket
      ))
    )
    from sums
  );
end $$;

create function public.admin_nc_velocity(p_window text default 'month') returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return jsonb_build_object('velocity_ratio', coalesce(round(
    (select sum(circulated) from public.credit_flows where created_at >= since)
      / (select nullif(sum(balance_paise), 0) from public.wallets where currency = 'NC' and system_key is null),
    4
  ), 0));
end $$;

-- How long ADMIN_NC lasts if minting goes on as in the window. Without mints there is no such day.
create function public.admin_nc_runway(p_window text default 'month') returns jsonb
language plpgsql stable security definer set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  since timestamptz;
  daily numeric;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  select sum(minted) / greatest(extract(epoch from now() - coalesce(nullif(since, '-infinity'), min(created_at))) / 86400, 1)
  into daily from public.credit_flows where created_at >= since and minted > 0;
  return jsonb_build_object(
    'avg_daily_mint_paise', coalesce(round(daily, 2), 0),
    'runway_days', (select floor(balance_paise / daily) from public.wallets where system_key = 'ADMIN_NC')
  );
end $$;

-- The pairs of people between whom most credits moved.
create function public.admin_nc_top_edges(p_window text default 'month', p_limit integer default 10) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return jsonb_build_object('rows', to_jsonb(array(
    select jsonb_build_object(
      'from_user_id', payer.id, 'from_handle', payer.handle, 'to_user_id', payee.id, 'to_handle', payee.handle,
      'amount_paise', sum(flow.amount), 'tx_count', count(*)
    )
    from public.credit_flows as flow
    join public.profiles as payer on payer.id = flow.from_user_id
    join public.profiles as payee on payee.id = flow.to_user_id
    where flow.created_at >= since
    group by payer.id, payee.id order by sum(flow.amount) desc, payer.id, payee.id
    limit least(greatest(coalesce(p_limit, 10), 0), 100)
  )));
end $$;

grant execute on function
  public.admin_analytics_nc_economy, public.admin_nc_velocity, public.admin_nc_runway, public.admin_nc_top_edges
to authenticated;
