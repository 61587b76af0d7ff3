-- What a city shares out for a month. It is a promise and no wallet: the rupees lie in ADMIN_MONEY until they are paid.
create table public.city_pools (
  city_id text not null references public.cities,
  month_key text not null check (month_key ~ '^[0-9]{4}-(0[1-9]|1[0-2])$'),
  primary key (city_id, month_key),
  -- A new month takes it over from the one before.
  recurring_paise bigint not null check (recurring_paise >= 0),
  -- What earlier sharings and withdrawals left over.
  returned_paise bigint not null default 0 check (returned_paise >= 0),
  pool_paise bigint not null generated always as (recurring_paise + returned_paise) stored,
  -- When it was noted who lived there, once the month was over.
  closed_at timestamptz,
  distributed_at timestamptz,
  is_distributed boolean not null generated always as (distributed_at is not null) stored,
  paid_paise bigint not null default 0,
  users_paid integer not null default 0,
  points_paid bigint not null default 0,
  created_at timestamptz not null default now(),
  -- Names it in the operators' queue.
  id uuid not null unique default gen_random_uuid()
);
create index on public.city_pools (month_key) where distributed_at is null;
alter table public.city_pools enable row level security;
grant select on public.city_pools to anon, authenticated;
create policy "Everybody sees what a city shares" on public.city_pools for select using (true);

-- Who lived in a city when a month ended, with an identity that was checked or waited for it: only they share in it. Points and
-- amount are worked out on payday, from `contribution_points` as they stand then, and paid in batches. Whoever still waits then
-- has no amount, and shares later: see `count_missed_months`.
create table public.pool_shares (
  id uuid primary key default gen_random_uuid(),
  city_id text not null,
  month_key text not null,
  foreign key (city_id, month_key) references public.city_pools,
  user_id uuid references public.profiles on delete set null,
  -- Who moves house is still paid by one city a month.
  unique (user_id, month_key),
  points bigint check (points > 0),
  amount_paise bigint check (amount_paise >= 0),
  paid_at timestamptz
);
create index on public.pool_shares (city_id, month_key);
create index on public.pool_shares (month_key) where paid_at is null and amount_paise is not null;
alter table public.pool_shares enable row level security;
grant select on public.pool_shares to authenticated;
create policy "People see their own shares" on public.pool_shares for select to authenticated
  using (user_id = (select auth.uid()));

create function public.month_after(p_month_key text) returns text language sql stable set search_path = ''
return to_char(to_date(p_month_key, 'YYYY-MM') + interval '1 month', 'YYYY-MM');

-- The moment at which a month ends in India.
create function public.month_end(p_month_key text) returns timestamptz language sql stable set search_path = ''
return to_date(public.month_after(p_month_key), 'YYYY-MM')::timestamp at time zone 'Asia/Kolkata';

create function public.rupees(p_paise numeric) returns numeric language sql immutable set search_path = ''
return trim_scale(round(coalesce(p_paise, 0) / 100, 2));

-- A city's pool of a month, also before its row exists.
create function public.city_pool(p_city_id text, p_month_key text) returns public.city_pools
language plpgsql stable set search_path = '' as $$
declare
  pool public.city_pools;
begin
  select * into pool from public.city_pools
  where city_id = p_city_id and month_key <= p_month_key order by month_key desc limit 1;
  if pool.month_key = p_month_key then return pool; end if;
  return jsonb_populate_record(null::public.city_pools, jsonb_build_object(
    'city_id', p_city_id, 'month_key', p_month_key, 'recurring_paise', coalesce(pool.recurring_paise, 0),
    'returned_paise', 0, 'pool_paise', coalesce(pool.recurring_paise, 0), 'is_distributed', false,
    'paid_paise', 0, 'users_paid', 0, 'points_paid', 0, 'created_at', now()
  ));
end $$;

-- Whatever changes a city's pools begins here, before it locks any wallet. Makes the month's row and answers it.
create function public.open_pool(p_city_id text, p_month_key text) returns public.city_pools
language plpgsql set search_path = '' as $$
begin
  perform pg_advisory_xact_lock(hashtext('city_pools'), hashtext(p_city_id));
  insert into public.city_pools (city_id, month_key, recurring_paise)
  values (p_city_id, p_month_key, (public.city_pool(p_city_id, p_month_key)).recurring_paise)
  on conflict do nothing;
  return public.city_pool(p_city_id, p_month_key);
end $$;

-- The first month from that one on that is neither over nor shared.
create function public.open_next_pool(p_city_id text, p_month_key text) returns public.city_pools
language plpgsql set search_path = '' as $$
declare
  pool constant public.city_pools := public.open_pool(p_city_id, greatest(p_month_key, public.india_month()));
begin
  if pool.is_distributed then return public.open_next_pool(p_city_id, public.month_after(pool.month_key)); end if;
  return pool;
end $$;

-- Adds what was left over in a month to the pool that follows it, or takes back what isn't left over after all.
create function public.return_to_pool(p_city_id text, p_month_key text, p_paise bigint) returns void
language plpgsql set search_path = '' as $$
declare
  pool constant public.city_pools := public.open_next_pool(p_city_id, public.month_after(p_month_key));
begin
  update public.city_pools set returned_paise = greatest(0, returned_paise + p_paise)
  where city_id = pool.city_id and month_key = pool.month_key;
end $$;

-- Points for a month that was shared, early or long ago, count for the next one that is open. The lock waits for a sharing
-- that is under way.
create function public.count_for_open_month() returns trigger language plpgsql set search_path = '' as $$
begin
  perform pg_advisory_xact_lock_shared(hashtext('city_pools'), hashtext(new.city_id));
  while exists (
    select from public.city_pools where city_id = new.city_id and month_key = new.month_key and is_distributed
  ) loop
    new.month_key := greatest(public.month_after(new.month_key), public.india_month());
  end loop;
  return new;
end $$;
create trigger count_for_open_month before insert on public.contribution_points
  for each row execute function public.count_for_open_month();
