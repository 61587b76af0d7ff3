-- Reports on the whole ledger: both currencies and every move, also those between the system's wallets. A null is no
-- filter. Credits and paise are never added up: each row names its currency.
create view public.ledger_entries with (security_invoker) as
select move.id as tx_id, move.created_at, move.currency, move.amount_paise, move.tx_type, move.related_table,
  move.related_id, move.note, move.meta, move.city_id,
  payer.user_id as from_user_id, payer.system_key as from_system_key,
  payee.user_id as to_user_id, payee.system_key as to_system_key
from public.wallet_transactions as move
left join public.wallets as payer on payer.id = move.from_wallet_id
left join public.wallets as payee on payee.id = move.to_wallet_id;

-- (Without a search path of its own, so that it is inlined: a query then reads only the columns and wallets it needs.)
create function public.ledger_between(p_from timestamptz, p_to timestamptz, p_currency text, p_city_id text)
returns setof public.ledger_entries language sql stable
begin atomic
  select * from public.ledger_entries
  where created_at between coalesce(p_from, '-infinity') and coalesce(p_to, 'infinity')
    and (p_currency is null or currency = p_currency) and (p_city_id is null or city_id = p_city_id);
end;

create function public.admin_get_dashboard() returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    select jsonb_build_object(
      'users', count(*), 'banned_users', count(*) filter (where is_banned),
      'waiting_decisions', (select count(*) from public.waiting_decisions),
      'system_wallets', (select jsonb_object_agg(system_key, balance_paise) from public.wallets where system_key is not null)
    )
    from public.profiles where not is_deleted
  );
end $$;

create function public.admin_list_wallet_transactions(p_currency text default 'NC', p_limit integer default 200)
returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select entry from public.ledger_entries as entry where p_currency is null or currency = p_currency
    order by created_at desc, tx_id limit least(greatest(p_limit, 0), 1000)
  ));
end $$;

create function public.admin_tx_detail(p_tx_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (select to_jsonb(entry) from public.ledger_entries as entry where tx_id = p_tx_id);
end $$;

-- By currency.
create function public.admin_tx_kpis(
  p_from timestamptz default null, p_to timestamptz default null, p_currency text default null, p_city_id text default null
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    select coalesce(jsonb_object_agg(currency, to_jsonb(summed) - 'currency'), '{}') from (
      select currency, count(*), sum(amount_paise) as amount_paise,
        count(distinct from_user_id) as payers, count(distinct to_user_id) as payees
      from public.ledger_between(p_from, p_to, p_currency, p_city_id) group by 1
    ) as summed
  );
end $$;

create function public.admin_tx_daily(
  p_from timestamptz default null, p_to timestamptz default null, p_currency text default null, p_city_id text default null
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    select coalesce(jsonb_agg(summed order by day, currency), '[]') from (
      select public.india_day(created_at) as day, currency, count(*), sum(amount_paise) as amount_paise
      from public.ledger_between(p_from, p_to, p_currency, p_city_id) group by 1, 2
    ) as summed
  );
end $$;

create function public.admin_tx_breakdown(
  p_from timestamptz default null, p_to timestamptz default null, p_currency text default null,
  p_group_by text default 'type', p_city_id text default null
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  if coalesce(p_group_by, '') not in ('type', 'module') then
    perform public.refuse('unknown_grouping', 'Moves are grouped by type or by module.');
  end if;
  return (
    select coalesce(jsonb_agg(summed order by amount_paise desc, key), '[]') from (
      select case p_group_by when 'type' then tx_type else related_table end as key, currency, count(*),
        sum(amount_paise) as amount_paise
      from public.ledger_between(p_from, p_to, p_currency, p_city_id) group by 1, 2
    ) as summed
  );
end $$;

create function public.admin_tx_top_users(
  p_from timestamptz default null, p_to timestamptz default null, p_currency text default null,
  p_direction text default 'paid', p_limit integer default 10, p_city_id text default null
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  if coalesce(p_direction, '') not in ('paid', 'received') then
    perform public.refuse('unknown_direction', 'The direction must be paid or received.');
  end if;
  return (
    select coalesce(jsonb_agg(summed order by amount_paise desc, handle), '[]') from (
      select id as user_id, handle, currency, count(*), sum(amount_paise) as amount_paise
      from public.ledger_between(p_from, p_to, p_currency, p_city_id)
      join public.profiles on id = case p_direction when 'paid' then from_user_id else to_user_id end
      group by 1, 2, 3 order by 5 desc, 2 limit least(greatest(p_limit, 0), 500)
    ) as summed
  );
end $$;

create function public.admin_tx_by_city(
  p_from timestamptz default null, p_to timestamptz default null, p_currency text default null, p_limit integer default 25
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    select coalesce(jsonb_agg(summed order by amount_paise desc, name), '[]') from (
      select city_id, name, currency, count(*), sum(amount_paise) as amount_paise
      from public.ledger_between(p_from, p_to, p_currency, null) join public.cities on id = city_id
      group by 1, 2, 3 order by 5 desc, 2 limit least(greatest(p_limit, 0), 1000)
    ) as summed
  );
end $$;

create function public.admin_list_cities_with_tx(p_from timestamptz default null, p_to timestamptz default null)
returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    select coalesce(jsonb_agg(counted order by name), '[]') from (
      select id, name, count(*) from public.ledger_between(p_from, p_to, null, null) join public.cities on id = city_id
      group by 1, 2
    ) as counted
  );
end $$;

grant execute on function public.admin_get_dashboard, public.admin_list_wallet_transactions, public.admin_tx_detail,
  public.admin_tx_kpis, public.admin_tx_daily, public.admin_tx_breakdown, public.admin_tx_top_users,
  public.admin_tx_by_city, public.admin_list_cities_with_tx to authenticated;
