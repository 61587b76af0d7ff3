-- The credits behind a figure. Amounts are whole credits, also where a field's name ends in _paise. "In" is what people
-- spent, "out" what was minted for them.

-- Two moments go before the window. The split by type ignores the chosen type: it is where another one is chosen. The
-- direction 'every' leaves nothing out: purchases, moves between the system's wallets, and rupees, which no sum counts.
-- Two ids leave only those from the one to the other: a payment's reference is the beginning of its id.
create function public.admin_tx_list_window(
  p_direction text default 'mints', p_window text default 'day', p_city_id text default null, p_tx_type text default null,
  p_limit integer default 50, p_offset integer default 0, p_from timestamptz default null, p_to timestamptz default null,
  p_lowest_id uuid default null, p_highest_id uuid default null
) returns jsonb language plpgsql stable security definer
set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := coalesce(p_from, public.report_since(p_window));
  return (
    -- The sums and the page each read only what they need.
    with moves as not materialized (
      select * from public.wallet_flows
      where created_at between since and coalesce(p_to, 'infinity') and (p_city_id is null or city_id = p_city_id)
        and (p_lowest_id is null or id between p_lowest_id and p_highest_id)
        and (
          p_direction = 'every'
          or currency = 'NC' and case p_direction when 'mints' then minted when 'spends' then spent else minted + spent end > 0
        )
    ),
    of_any_type as materialized (
      select tx_type, city_id, currency, count(*) as moves, sum(minted) as minted, sum(spent) as spent,
        coalesce(sum(amount) filter (where currency = 'NC'), 0) as credits
      from moves group by 1, 2, 3
    ),
    chosen as not materialized (select * from of_any_type where p_tx_type is null or tx_type = p_tx_type)
    select jsonb_build_object(
      'total_count', coalesce(sum(moves), 0),
      'total_amount_paise', coalesce(sum(credits), 0),
      'by_kind', (
        select coalesce(jsonb_agg(summed order by amount_paise desc, kind), '[]')
        from (select tx_type as kind, sum(credits) as amount_paise, sum(moves) as count from of_any_type group by 1) as summed
      ),
      'by_city', (
        select coalesce(jsonb_agg(summed order by in_paise + out_paise desc, name), '[]') from (
          select city_id, name, sum(moves) as count, sum(spent) as in_paise, sum(minted) as out_paise, sum(spent - minted) as net_paise
          from chosen join public.cities as city on city.id = city_id where currency = 'NC' group by 1, 2
        ) as summed
      ),
      'rows', (
        select coalesce(jsonb_agg(jsonb_build_object(
          'tx_id', page.id, 'is_mint', minted > 0, 'kind', tx_type, 'related_table', related_table,
          'from_user_id', from_user_id, 'from_handle', payer.handle, 'to_user_id', to_user_id, 'to_handle', payee.handle,
          'created_at', page.created_at, 'city_id', page.city_id, 'amount_paise', amount, 'currency', currency,
          'from_system_key', from_system_key, 'to_system_key', to_system_key
        ) order by page.created_at desc, page.id), '[]')
        from (
          select * from moves where p_tx_type is null or tx_type = p_tx_type
          order by created_at desc, id limit least(greatest(p_limit, 0), 500) offset greatest(p_offset, 0)
        ) as page
        left join public.profiles as payer on payer.id = from_user_id
        left join public.profiles as payee on payee.id = to_user_id
      )
    )
    from chosen
  );
end $$;

create function public.admin_tx_city_breakdown(p_city_id text, p_window text default 'month')
returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return (
    with flows as materialized (
      select public.india_day(created_at) as day, tx_type, related_table, neighborhood_id, user_id,
        minted, spent
      from public.credit_flows where city_id = p_city_id and created_at >= since and minted + spent > 0
    ),
    groups as (
      select split, key, jsonb_build_object(
        split, key, 'count', count(*), 'in_paise', sum(spent), 'out_paise', sum(minted), 'net_paise', sum(spent - minted)
      ) as sums, sum(minted + spent) as volume
      from flows, lateral (values ('neighborhood_id', neighborhood_id), ('module', related_table), ('kind', tx_type)) as splits (split, key)
      group by split, key
    ),
    people as (
      select minted > 0 as is_paid, user_id, count(*), sum(minted + spent) as amount_paise,
        row_number() over (partition by minted > 0 order by sum(minted + spent) desc, user_id) as place
      from flows where user_id is not null group by 1, 2
    ),
    top_people as (
      select is_paid, place, jsonb_build_object(
        'user_id', user_id, 'handle', handle, 'full_name', full_name, 'count', count, 'amount_paise', amount_paise
      ) as person
      from people join public.profiles on id = user_id where place <= 10
    )
    select jsonb_build_object(
      'city_name', (select name from public.cities where id = p_city_id),
      'tx_count', count(*), 'in_paise', coalesce(sum(spent), 0), 'out_paise', coalesce(sum(minted), 0),
      'net_paise', coalesce(sum(spent - minted), 0),
      'by_neighborhood', array(
        select sums || jsonb_build_object('name', name) from groups left join public.neighborhoods on id = key
        where split = 'neighborhood_id' and key is not null order by volume desc, key
      ),
      'by_module', array(select sums from groups where split = 'module' order by volume desc, key),
      'by_kind', array(select sums from groups where split = 'kind' order by volume desc, key),
      'top_in_users', array(select person from top_people where not is_paid order by place),
      'top_out_users', array(select person from top_people where is_paid order by place),
      -- From the first day with a move on, the quiet days too.
      'daily_series', array(
        select jsonb_build_object('day', day, 'net_paise', coalesce(net, 0))
        from (
          select public.india_day() - back as day from generate_series(0, public.india_day() - (select min(day) from flows)) as back
        ) as days
        left join (select day, sum(spent - minted) as net from flows group by day) as moved using (day)
        order by day
      )
    )
    from flows
  );
end $$;

-- All that went in and out of a person's wallet, purchases too. The totals are of both directions.
create function public.admin_user_nc_log(p_user_id uuid, p_direction text default 'all', p_limit integer default 200)
returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  wallet uuid;
begin
  perform public.require_admin();
  wallet := public.user_wallet(p_user_id);
  return (
    with moves as (
      select id as tx_id, tx_type as kind, note, created_at, amount_paise,
        case wallet when to_wallet_id then 'in' else 'out' end as direction,
        case wallet when to_wallet_id then from_wallet_id else to_wallet_id end as peer_wallet_id
      from public.wallet_transactions where wallet in (from_wallet_id, to_wallet_id)
    )
    select jsonb_build_object(
      'full_name', home.full_name, 'city_name', home.city, 'neighborhood_name', home.neighborhood,
      'totals', jsonb_build_object('in', added, 'out', taken, 'net', added - taken),
      'rows', array(
        select (to_jsonb(move) - 'peer_wallet_id') || jsonb_build_object('peer_handle', handle)
        from moves as move
        join public.wallets as peer on peer.id = peer_wallet_id
        left join public.profiles as person on person.id = peer.user_id
        where coalesce(p_direction, 'all') in ('all', direction)
        order by move.created_at desc, tx_id limit least(greatest(p_limit, 0), 500)
      )
    )
    from (
      select coalesce(sum(amount_paise) filter (where direction = 'in'), 0) as added,
        coalesce(sum(amount_paise) filter (where direction = 'out'), 0) as taken
      from moves
    ) as totals
    left join (
      select full_name, cities.name as city, neighborhoods.name as neighborhood from public.profiles
      left join public.cities on cities.id = home_city_id
      left join public.neighborhoods on neighborhoods.id = home_neighborhood_id
      where profiles.id = p_user_id
    ) as home on true
  );
end $$;

grant execute on function public.admin_tx_list_window, public.admin_tx_city_breakdown, public.admin_user_nc_log
  to authenticated;
