-- What people do in rentals, for the operators' figures.
create table public.rental_events (
  id bigint generated always as identity primary key,
  event_kind text not null check (length(event_kind) between 1 and 60),
  -- Empty for who has not consented to analytics: the event is counted, and belongs to nobody.
  user_id uuid references public.profiles on delete set null,
  item_id uuid references public.rental_items on delete set null,
  request_id uuid references public.rental_requests on delete set null,
  city_id text check (length(city_id) <= 100),
  category text check (length(category) <= 100),
  subcategory text check (length(subcategory) <= 100),
  amount_paise bigint,
  search_query text check (length(search_query) <= 200),
  meta jsonb not null default '{}' check (length(meta::text) <= 2000),
  -- Unique by itself, as an event can belong to nobody.
  write_key text unique default public.write_key(),
  created_at timestamptz not null default now()
);
create index on public.rental_events (event_kind, created_at);
create index on public.rental_events (user_id);
create index on public.rental_events (item_id);
create index on public.rental_events (request_id);
alter table public.rental_events enable row level security;

-- Runs with the owner's rights, as do the two below: the tables are closed. The listing's own city and category hold.
create function public.rental_events_post(
  p_event_kind text, p_item_id uuid default null, p_request_id uuid default null, p_city_id text default null,
  p_category text default null, p_subcategory text default null, p_amount_paise bigint default null,
  p_search_query text default null, p_meta jsonb default '{}'
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  refused jsonb;
  is_named boolean;
  item public.rental_items;
begin
  perform public.require_actor();
  refused := public.limit_tries('rental_events', 600, interval '1 hour');
  if refused is not null then return refused; end if;

  is_named := public.has_consented(auth.uid(), 'behavior_analytics');
  select * into item from public.rental_items where id = p_item_id;
  insert into public.rental_events (
    event_kind, user_id, item_id, request_id, city_id, category, subcategory, amount_paise, search_query, meta
  )
  values (
    p_event_kind, case when is_named then auth.uid() end, item.id,
    (select id from public.rental_requests where id = p_request_id and is_named and auth.uid() in (renter_id, owner_id)),
    coalesce(item.city_id, p_city_id), coalesce(item.category, p_category), coalesce(item.subcategory, p_subcategory),
    p_amount_paise, left(p_search_query, 200), coalesce(p_meta, '{}')
  )
  on conflict (write_key) do nothing;
  return '{"ok": true}'::jsonb;
end $$;

-- Promotions. They are resolved and counted, and change no price.
create table public.rental_offers (
  id uuid primary key default gen_random_uuid(),
  offer_kind text not null check (length(offer_kind) between 1 and 60),
  title text not null check (length(title) between 1 and 200),
  description text check (length(description) <= 1000),
  city_id text not null default '*' check (length(city_id) <= 100),
  category text not null default '*' check (length(category) <= 100),
  subcategory text not null default '*' check (length(subcategory) <= 100),
  discount_pct numeric check (discount_pct between 0 and 100),
  discount_flat_paise integer check (discount_flat_paise >= 0),
  free_first_n integer check (free_first_n >= 0),
  min_user_level integer not null default 0,
  max_redemptions_per_user integer check (max_redemptions_per_user >= 0),
  total_budget_paise bigint check (total_budget_paise >= 0),
  starts_at timestamptz not null default now(),
  ends_at timestamptz,
  is_active boolean not null default true,
  redemptions integer not null default 0,
  created_at timestamptz not null default now()
);
alter table public.rental_offers enable row level security;

create table public.rental_offer_redemptions (
  id uuid primary key default gen_random_uuid(),
  offer_id uuid not null references public.rental_offers on delete cascade,
  user_id uuid references public.profiles on delete set null,
  item_id uuid references public.rental_items on delete set null,
  request_id uuid references public.rental_requests on delete set null,
  saved_paise integer not null check (saved_paise >= 0),
  meta jsonb not null default '{}' check (length(meta::text) <= 2000),
  write_key text default public.write_key(),
  unique (user_id, write_key),
  created_at timestamptz not null default now()
);
create index on public.rental_offer_redemptions (offer_id);
create index on public.rental_offer_redemptions (item_id);
create index on public.rental_offer_redemptions (request_id);
alter table public.rental_offer_redemptions enable row level security;

create function public.rental_offer_is_open(p_offer public.rental_offers) returns boolean
language sql stable set search_path = ''
return (
  select p_offer.is_active and now() <@ tstzrange(p_offer.starts_at, greatest(p_offer.starts_at, coalesce(p_offer.ends_at, 'infinity')))
    and public.may_act(p_offer.min_user_level)
    and coalesce(count(*) filter (where user_id = auth.uid()) < p_offer.max_redemptions_per_user, true)
    and coalesce(coalesce(sum(saved_paise), 0) < p_offer.total_budget_paise, true)
  from public.rental_offer_redemptions where offer_id = p_offer.id
);

-- The offers that are open to the caller, the one with the narrowest scope first.
create function public.rental_offers_resolve(
  p_offer_kind text, p_city_id text default '*', p_category text default '*', p_subcategory text default '*'
) returns setof public.rental_offers language sql stable security definer set search_path = '' as $$
  select * from public.rental_offers as offer
  where offer_kind = p_offer_kind and city_id in (p_city_id, '*') and category in (p_category, '*')
    and subcategory in (p_subcategory, '*') and public.rental_offer_is_open(offer)
  order by subcategory = '*', category = '*', city_id = '*', created_at desc, id
$$;

-- A request counts once, with no more than its own rent and the discount allow: the sum that a phone names uses up the budget.
create function public.rental_offers_redeem(
  p_offer_id uuid, p_item_id uuid default null, p_request_id uuid default null, p_saved_paise integer default 0,
  p_meta jsonb default '{}'
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  offer public.rental_offers;
  request public.rental_requests;
begin
  perform public.require_actor();
  select * into offer from public.rental_offers where id = p_offer_id for no key update;
  select * into request from public.rental_requests where id = p_request_id and auth.uid() in (renter_id, owner_id);
  if exists (
    select from public.rental_offer_redemptions
    where user_id = auth.uid() and write_key = public.write_key() or offer_id = offer.id and request_id = request.id
  ) then
    return jsonb_build_object('ok', true, 'redemptions', offer.redemptions);
  end if;
  perform public.refuse(case when public.rental_offer_is_open(offer) is not true then 'rental_offer_over' end);
  insert into public.rental_offer_redemptions (offer_id, user_id, item_id, request_id, saved_paise, meta)
  values (
    offer.id, auth.uid(), p_item_id, request.id,
    least(
      coalesce(p_saved_paise, 0), coalesce(request.total_rent_paise, 0), offer.discount_flat_paise,
      trunc(request.total_rent_paise * offer.discount_pct / 100)
    ),
    coalesce(p_meta, '{}')
  );
  update public.rental_offers set redemptions = redemptions + 1 where id = offer.id;
  return jsonb_build_object('ok', true, 'redemptions', offer.redemptions + 1);
end $$;

grant execute on function public.rental_events_post, public.rental_offers_resolve, public.rental_offers_redeem to authenticated;
