-- What people see of their own rewards. The procedures run with the owner's rights: a share depends on everybody's points.

-- Where somebody's share of a city's month is. 'checking' waits for us to check their ID, 'refused' for them to send it again.
create function public.share_status(p_person public.profiles, p_city_id text, p_month_key text, p_points bigint) returns text
language plpgsql stable set search_path = '' as $$
declare
  pool constant public.city_pools := public.city_pool(p_city_id, p_month_key);
  is_running constant boolean := p_month_key >= public.india_month() and not pool.is_distributed;
  noted public.pool_shares;
begin
  select * into noted from public.pool_shares where user_id = p_person.id and month_key = p_month_key;
  return case
    when noted.amount_paise is not null and noted.city_id = p_city_id
      then case when noted.paid_at is null then 'processing' else 'available' end
    when pool.pool_paise = 0 then 'no_pool'
    -- A running month can begin below 0, when a post of the last one is taken down, and still bring a share.
    when public.actor_refusal(p_person) is not null or p_points <= 0 and not is_running
      or coalesce(noted.city_id, case when pool.closed_at is null then p_person.home_city_id end) is distinct from p_city_id
      then 'ineligible'
    when public.actor_refusal(p_person, 2, null, true) is null
      then case when pool.is_distributed then 'ineligible' when is_running then 'locked' else 'processing' end
    when public.id_waits(p_person.id) then 'checking'
    when noted.id is not null and now() < public.claim_end(p_month_key) then 'refused'
    else 'ineligible'
  end;
end $$;

-- The same with points and rupees. `share_paise` is what was fixed, or else what those points would bring. There is none for
-- whoever missed the payday, as another month's pool pays them, and none while the month runs and few have points: the first
-- of them would see the whole pool as their own.
create function public.month_standing(
  p_person public.profiles, p_city_id text, p_month_key text,
  out points bigint, out status text, out share_paise bigint
) language plpgsql stable set search_path = '' as $$
declare
  pool constant public.city_pools := public.city_pool(p_city_id, p_month_key);
  others numeric := pool.points_paid;
  people integer := 0;
begin
  select noted.points, amount_paise into points, share_paise from public.pool_shares as noted
  where user_id = p_person.id and month_key = p_month_key and city_id = p_city_id and amount_paise is not null;
  if not found then
    select coalesce(sum(earned.points), 0) into points from public.contribution_points as earned
    where user_id = p_person.id and month_key = p_month_key and city_id = p_city_id;
  end if;
  status := public.share_status(p_person, p_city_id, p_month_key, points);
  if share_paise is not null or pool.is_distributed and status in ('checking', 'refused') then return; end if;

  if not pool.is_distributed then
    select coalesce(sum(sharer.points), 0), count(*) into others, people
    from public.pool_contributors(p_city_id, p_month_key, true) as sharer where user_id <> p_person.id;
  end if;
  if pool.is_distributed or p_month_key < public.india_month() or people >= 4 or points <= 0 then
    share_paise := public.share_of(pool.pool_paise, points, others + points);
  end if;
end $$;

create function public.get_my_earnings_inr(p_city_id text default null) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  month constant text := public.india_month();
  person public.profiles;
  city public.cities;
  standing record;
  is_home boolean;
begin
  select * into person from public.profiles where id = auth.uid();
  select * into city from public.cities where id = coalesce(p_city_id, person.home_city_id);
  if person.id is null or city.id is null then return '{}'::jsonb; end if;
  select * into standing from public.month_standing(person, city.id, month);
  is_home := city.id is not distinct from person.home_city_id;
  return jsonb_build_object(
    'city_id', city.id,
    'city_name', city.name,
    'pool_inr', public.rupees((public.city_pool(city.id, month)).pool_paise),
    'my_projected_inr', public.rupees(case when is_home or standing.status = 'available' then standing.share_paise end),
    'is_paid', standing.status = 'available',
    'my_cp', standing.points,
    'eligible', public.may_share_in(person, city.id),
    'is_home_city', is_home,
    'level2', person.verification_level >= 2,
    'id_waits', public.id_waits(person.id),
    'work', (
      select jsonb_build_object(
        'posts', (
          select count(*) from public.item_posts where user_id = person.id and created_at >= public.india_month_start()
        ),
        'reviews', count(*) filter (where kind = 'item'),
        'votes', count(*) filter (where kind <> 'item')
      )
      from public.item_reviews where reviewer_id = person.id and created_at >= public.india_month_start()
    )
  );
end $$;

create function public.get_my_earnings_ledger() returns jsonb language sql stable set search_path = ''
return public.user_get_lifetime_earnings_ledger();

-- The months in which the caller has points. Each is told for one city: that which paid, else home, else the busiest.
create function public.get_my_earnings_history(p_months integer default 6) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  quota constant jsonb := public.inr_withdraw_get_quota();
  meets_min constant boolean := quota -> 'balance_inr' >= quota -> 'min_inr';
  person public.profiles;
begin
  select * into person from public.profiles where id = auth.uid();
  if not found then return null; end if;
  return (
    with by_month as (
      select distinct on (month_key) month_key, city_id
      from public.contribution_points as earned
      where user_id = person.id
      group by month_key, city_id
      order by
        month_key desc,
        exists (
          select from public.pool_shares
          where user_id = person.id and month_key = earned.month_key and city_id = earned.city_id
        ) desc,
        city_id is not distinct from person.home_city_id desc,
        sum(points) desc
      limit least(greatest(coalesce(p_months, 6), 1), 24)
    ),
    months as (
      select
        month_key as month, status, points as cp,
        public.rupees(case when status <> 'ineligible' then share_paise end) as earned_inr,
        public.rupees(case when status = 'ineligible' then share_paise end) as potential_inr,
        case when status in ('locked', 'processing') or status = 'checking' and share_paise is not null
          then public.pool_payday(month_key) end as unlock_at,
        case when status = 'refused' then public.claim_end(month_key) - interval '1 day' end as claim_until,
        month_key = public.india_month() as is_current
      from by_month, public.month_standing(person, city_id, month_key)
    )
    select jsonb_build_object(
      'months', coalesce(jsonb_agg(months order by month desc), '[]'),
      'gate', jsonb_build_object(
        'level2', quota -> 'level2',
        'pan_required', quota -> 'pan_required',
        'pan_status', quota -> 'pan_status',
        'meets_min', meets_min,
        'min_inr', quota -> 'min_inr',
        'can_withdraw', meets_min and public.withdraw_gate(person, quota) is null,
        'redemption_percent', quota -> 'redemption_percent',
        'hold_days', quota -> 'hold_days'
      ),
      'withdrawable_inr', quota -> 'balance_inr',
      'locked_inr', coalesce(sum(earned_inr) filter (where unlock_at is not null), 0),
      'potential_inr', coalesce(sum(potential_inr), 0),
      'pending_inr', (
        select coalesce(sum(gross_inr), 0) from public.inr_withdraw_requests where user_id = person.id and is_open
      ),
      'next_unlock_at', min(unlock_at)
    )
    from months
  );
end $$;

-- Points are given as they stand, so both factors are 1.
create function public.get_my_cp_breakdown(p_max_months integer default 12, p_log_limit integer default 40)
returns jsonb language sql stable set search_path = ''
return (
  with mine as (
    select id, module, kind, action_type, points, month_key, created_at from public.contribution_points
    where user_id = auth.uid()
  )
  select jsonb_build_object(
    'lifetime_cp', (select coalesce(sum(points), 0) from mine),
    'by_month', (
      select coalesce(jsonb_agg(months order by month desc), '[]') from (
        select month_key as month, sum(points) as cp from mine
        group by month_key order by month_key desc limit greatest(p_max_months, 0)
      ) as months
    ),
    'log', (
      select coalesce(jsonb_agg(entries order by created_at desc), '[]') from (
        select
          id, points, created_at,
          case when points = 0 and kind = 'item' then 'same_voters' else split_part(action_type, ':', 1) end as action_type,
          case module when 'market' then 'marketplace' else module::text end as module,
          1 as trust_multiplier, 1 as outcome_factor
        from mine order by created_at desc limit least(greatest(p_log_limit, 0), 200)
      ) as entries
    ),
    'formula', 'share = pool × your points ÷ the points of all who are eligible'
  )
);

grant execute on function
  public.get_my_earnings_inr, public.get_my_earnings_ledger, public.get_my_earnings_history, public.get_my_cp_breakdown
to authenticated;
