-- Rent and deposit never pass through the app. Only the fees for listing, unlocking and disputes do, into this wallet.
insert into public.wallets (currency, system_key) values ('NC', 'ADMIN_NC_RENTALS_01');

insert into public.app_config (key, value, description) values
  ('rentals_min_level_browse', '0', 'Verification level needed to browse rentals'),
  ('rentals_min_level_unlock', '1', 'Verification level needed to unlock a rental'),
  ('rentals_min_level_request', '2', 'Verification level needed to send a rental request'),
  ('rental_min_level_contact', '2', 'Verification level needed to see where a rental is picked up'),
  ('rental_min_level_chat_open', '2', 'Verification level that an owner needs to open and answer requests');

-- The normal prices. '*' stands for every city or item type that has no row of its own.
create table public.rental_pricing (
  city_id text not null default '*' check (length(city_id) <= 100),
  category text not null references public.rental_categories on delete cascade,
  subcategory text not null default '*' check (length(subcategory) <= 100),
  fee_kind text not null check (fee_kind in ('listing', 'relist', 'unlock_listing')),
  -- Hundredths of a credit: for a month of listing, or for one unlock.
  price_per_period_paise integer not null check (price_per_period_paise >= 0),
  updated_at timestamptz not null default now(),
  primary key (category, fee_kind, subcategory, city_id)
);
alter table public.rental_pricing enable row level security;
grant select on public.rental_pricing to anon, authenticated;
create policy "Everybody reads the rental prices" on public.rental_pricing for select using (true);

-- Factors on the unlock fee and on the rent, for a festival or a season.
create table public.rental_surge_overrides (
  id uuid primary key default gen_random_uuid(),
  label text not null check (length(label) between 1 and 200),
  city_id text not null default '*' check (length(city_id) <= 100),
  category text not null default '*' check (length(category) <= 100),
  subcategory text not null default '*' check (length(subcategory) <= 100),
  unlock_multiplier numeric not null default 1 check (unlock_multiplier between 0.2 and 5),
  rent_multiplier numeric not null default 1 check (rent_multiplier between 0.2 and 5),
  active_from timestamptz not null default now(),
  active_until timestamptz,
  notes text check (length(notes) <= 2000),
  is_active boolean not null default true,
  updated_at timestamptz not null default now()
);
alter table public.rental_surge_overrides enable row level security;

-- The factor in force on 'unlock' or on 'rent'. Runs with the owner's rights, as only admins read the rows and their notes.
create function public.rental_surge_factor(p_price text, p_category text, p_subcategory text, p_city_id text) returns numeric
language sql stable security definer set search_path = ''
return coalesce((
  select case p_price when 'unlock' then unlock_multiplier else rent_multiplier end from public.rental_surge_overrides
  where is_active and active_from <= now() and coalesce(active_until > now(), true)
    and category in (p_category, '*') and subcategory in (p_subcategory, '*') and city_id in (p_city_id, '*')
  order by subcategory = '*', category = '*', city_id = '*', active_from desc, id limit 1
), 1);

-- A surged rent is in whole rupees. Without a search path, as only so it is worked out in line for the rows of a list.
create function public.rental_surged(p_paise bigint, p_factor numeric) returns bigint language sql immutable
return case when p_factor = 1 then p_paise else round(p_paise * p_factor, -2)::bigint end;

-- A rent as the caller is shown and asked it. The owner sees their own price.
create function public.rental_asked_rent(p_paise bigint, p_owner_id uuid, p_category text, p_subcategory text, p_city_id text)
returns bigint language sql stable set search_path = ''
return case
  when p_owner_id = auth.uid() then p_paise
  else public.rental_surged(p_paise, public.rental_surge_factor('rent', p_category, p_subcategory, p_city_id))
end;
grant execute on function public.rental_surge_factor, public.rental_surged, public.rental_asked_rent to anon, authenticated;

-- The normal price, over which a rule of the fee matrix goes: of the item type before its category's, of the city before all
-- cities'. Relisting costs what listing does, and an unlock 5 credits, where nothing else is set.
create function public.rental_normal_price(p_kind text, p_category text, p_subcategory text, p_city_id text)
returns table (price_paise integer, fee_kind text, subcategory text) language sql stable set search_path = ''
begin atomic
  select price.price_paise, price.fee_kind, price.subcategory
  from (
    select price_per_period_paise, fee_kind, subcategory, city_id from public.rental_pricing
    where category = p_category and subcategory in (p_subcategory, '*') and city_id in (p_city_id, '*')
      and (fee_kind = p_kind or p_kind = 'relist' and fee_kind = 'listing')
    union all
    select 500, null, null, null where p_kind = 'unlock_listing'
  ) as price (price_paise, fee_kind, subcategory, city_id)
  order by price.fee_kind <> p_kind, price.subcategory = '*', price.city_id = '*' limit 1;
end;

-- The one price function, for quotes and charges alike, in whole credits. Null where no listing fee is set.
create function public.rental_fee(p_kind text, p_category text, p_subcategory text, p_city_id text) returns integer
language sql stable set search_path = ''
return round(public.app_fee_resolve(
  'rentals', case p_kind when 'unlock_listing' then 'unlock' else 'list' end, p_category, coalesce(p_city_id, 'all'),
  (select round(price_paise / 100.0)::integer from public.rental_normal_price(p_kind, p_category, p_subcategory, p_city_id))
) * case p_kind when 'unlock_listing' then public.rental_surge_factor('unlock', p_category, p_subcategory, p_city_id) else 1 end)::integer;

-- The same for a quote, which without a city is for the one that the caller is in. Runs with the owner's rights, as a
-- guest may not ask for anybody's city.
create function public.rental_quoted_fee(p_kind text, p_category text, p_subcategory text, p_city_id text) returns integer
language sql stable security definer set search_path = ''
return public.rental_fee(p_kind, p_category, p_subcategory, coalesce(
  p_city_id, (select coalesce(current_city_id, home_city_id) from public.profiles where id = auth.uid())
));

create function public.rentals_get_publish_price(p_category text, p_subcategory text default null, p_city_id text default null)
returns integer language sql stable set search_path = ''
return public.rental_quoted_fee('listing', p_category, p_subcategory, p_city_id);

create function public.rentals_get_relist_price(p_category text, p_subcategory text default null, p_city_id text default null)
returns integer language sql stable set search_path = ''
return public.rental_quoted_fee('relist', p_category, p_subcategory, p_city_id);

create function public.rental_get_pricing(p_city_id text, p_category text, p_fee_kind text)
returns table (price_per_period_paise integer) language sql stable set search_path = ''
begin atomic
  select fee * 100 from public.rental_fee(p_fee_kind, p_category, null, p_city_id) as fee where fee is not null;
end;

create view public.v_rentals_category_pricing with (security_invoker) as
select
  id as category,
  public.rental_fee('listing', id, null, null) as publish_per_month_nc,
  public.rental_fee('relist', id, null, null) as relist_fee_nc,
  public.rental_fee('unlock_listing', id, null, null) as unlock_contact_nc
from public.rental_categories where parent_id is null;
grant select on public.v_rentals_category_pricing to anon, authenticated;

grant execute on function
  public.rental_normal_price, public.rental_fee, public.rental_quoted_fee, public.rentals_get_publish_price,
  public.rentals_get_relist_price, public.rental_get_pricing
to anon, authenticated;

-- What share of the rent is due back, by how long before the pickup a booking is cancelled.
create table public.rental_cancellation_policy (
  id uuid primary key default gen_random_uuid(),
  category text not null default '*' check (length(category) <= 100),
  subcategory text not null default '*' check (length(subcategory) <= 100),
  hours_before_pickup_min integer not null default 0 check (hours_before_pickup_min >= 0),
  hours_before_pickup_max integer check (hours_before_pickup_max > hours_before_pickup_min),
  refund_pct integer not null check (refund_pct between 0 and 100),
  notes text check (length(notes) <= 2000),
  is_active boolean not null default true,
  created_at timestamptz not null default now()
);
alter table public.rental_cancellation_policy enable row level security;
