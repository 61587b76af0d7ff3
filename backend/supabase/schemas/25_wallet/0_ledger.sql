-- Credits and rupees. Everybody has a wallet for each, the system has some by key. What leaves one wallet enters
-- another, so that each currency adds up to nothing.
create table public.wallets (
  id uuid primary key default gen_random_uuid(),
  currency text not null check (currency in ('NC', 'MONEY')),
  -- Empty for the system's wallets, and when the person is gone: the books must still add up.
  user_id uuid references public.profiles on delete set null,
  system_key text unique,
  check (user_id is null or system_key is null),
  unique (user_id, currency),
  unique (id, currency),
  -- Paise, but whole credits in a wallet of credits. Only what stands for the world outside is ever below nothing.
  balance_paise bigint not null default 0,
  check (balance_paise >= 0 or system_key in ('OUTSIDE_NC', 'OUTSIDE_MONEY')),
  -- Its owner can't spend from it.
  is_frozen boolean not null default false,
  created_at timestamptz not null default now()
);
alter table public.wallets enable row level security;
grant select on public.wallets to authenticated;
create policy "People see their own wallets" on public.wallets for select to authenticated
  using (user_id = (select auth.uid()));

insert into public.wallets (currency, system_key) values
  ('NC', 'OUTSIDE_NC'), -- credits come from here when they are made or sold
  ('NC', 'ADMIN_NC'), -- fees go in, rewards come out
  ('NC', 'COUPON_RESERVE_NC'),
  ('MONEY', 'OUTSIDE_MONEY'),
  ('MONEY', 'ADMIN_MONEY'),
  ('MONEY', 'TRUST_HOLD_MONEY');

-- Runs with the owner's rights: whoever gets a profile gets wallets.
create function public.open_wallets() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  insert into public.wallets (user_id, currency) values (new.id, 'NC'), (new.id, 'MONEY');
  return null;
end $$;
create trigger open_wallets after insert on public.profiles for each row execute function public.open_wallets();

-- Every movement there ever was. Only ledger_move() writes here, and nothing is ever changed: a mistake is put right
-- by moving back.
create table public.wallet_transactions (
  id uuid primary key default gen_random_uuid(),
  key text not null unique check (length(key) <= 300),
  from_wallet_id uuid not null,
  to_wallet_id uuid not null,
  check (from_wallet_id <> to_wallet_id),
  currency text not null,
  foreign key (from_wallet_id, currency) references public.wallets (id, currency),
  foreign key (to_wallet_id, currency) references public.wallets (id, currency),
  amount_paise bigint not null check (amount_paise > 0),
  tx_type text not null check (tx_type ~ '^[a-z][a-z0-9_]{1,59}$'),
  related_table text,
  related_id text,
  note text check (length(note) <= 1000),
  meta jsonb not null default '{}',
  -- Of several in one transaction each has its own moment.
  created_at timestamptz not null default clock_timestamp()
);
create index on public.wallet_transactions (from_wallet_id, currency, created_at desc);
create index on public.wallet_transactions (to_wallet_id, currency, created_at desc);
alter table public.wallet_transactions enable row level security;
grant select (
  id, from_wallet_id, to_wallet_id, currency, amount_paise, tx_type, related_table, related_id, note, meta, created_at
) on public.wallet_transactions to authenticated;
create policy "People see what went in and out of their wallets" on public.wallet_transactions
  for select to authenticated
  using (
    from_wallet_id = any (array(select id from public.wallets where user_id = (select auth.uid())))
    or to_wallet_id = any (array(select id from public.wallets where user_id = (select auth.uid())))
  );

create function public.refuse_change() returns trigger language plpgsql set search_path = '' as $$
begin
  raise exception '% only grows', tg_table_name;
end $$;
create trigger refuse_change before update or delete or truncate on public.wallet_transactions
  for each statement execute function public.refuse_change();

create function public.user_wallet(p_user_id uuid, p_currency text default 'NC') returns uuid
language sql stable set search_path = ''
return (select id from public.wallets where user_id = p_user_id and currency = p_currency);

create function public.system_wallet(p_key text) returns uuid language sql stable set search_path = ''
return (select id from public.wallets where system_key = p_key);

-- A transaction that moves something more than once first locks all its wallets here. Everybody locks in the same
-- order, so that nobody waits in a circle; the system's wallets, which all want, come last and are held for the
-- shortest time.
create function public.lock_wallets(variadic p_wallet_ids uuid[]) returns void
language plpgsql set search_path = '' as $$
begin
  perform from public.wallets where id = any (p_wallet_ids)
  order by system_key nulls first, id
  for no key update;
end $$;

-- The one way to move credits or rupees, for functions that run with the owner's rights:
--
--   perform public.ledger_move(
--     'place_unlock:' || place.id || ':' || auth.uid(),
--     public.user_wallet(auth.uid()), public.system_wallet('ADMIN_NC'), fee, 'place_unlock'
--   );
--
-- The key names the movement: asked again with the same key, it moves nothing and gives the first answer. Where 0 is
-- to move the answer is null. `p_penalty` takes at most what is there, from a frozen wallet too.
create function public.ledger_move(
  p_key text,
  p_from uuid,
  p_to uuid,
  p_amount bigint,
  p_type text,
  p_related_table text default null,
  p_related_id text default null,
  p_note text default null,
  p_meta jsonb default '{}',
  p_penalty boolean default false
) returns public.wallet_transactions language plpgsql set search_path = '' as $$
declare
  payer public.wallets;
  amount bigint := p_amount;
  moved public.wallet_transactions;
begin
  perform public.lock_wallets(p_from, p_to);
  select * into moved from public.wallet_transactions where key = p_key;
  if found then
    if (moved.from_wallet_id, moved.to_wallet_id, moved.tx_type) is distinct from (p_from, p_to, p_type) then
      raise exception 'the key % names another movement', p_key;
    end if;
    return moved;
  end if;

  select * into payer from public.wallets where id = p_from;
  if payer.is_frozen and not p_penalty then
    raise exception 'This wallet is frozen' using errcode = 'PT403';
  end if;
  if payer.balance_paise < amount and coalesce(payer.system_key, '') not like 'OUTSIDE%' then
    if p_penalty then
      amount := payer.balance_paise;
    elsif payer.system_key is null then
      raise exception 'Insufficient balance' using errcode = 'PT402';
    else
      raise exception 'Credit reserve empty' using errcode = 'PT503', detail = payer.system_key;
    end if;
  end if;
  if amount = 0 then return null; end if;

  insert into public.wallet_transactions (
    key, from_wallet_id, to_wallet_id, currency, amount_paise, tx_type, related_table, related_id, note, meta
  )
  values (
    p_key, p_from, p_to, payer.currency, amount, p_type, p_related_table, p_related_id, p_note, coalesce(p_meta, '{}')
  )
  returning * into moved;
  update public.wallets
  set balance_paise = balance_paise + case id when p_from then -amount else amount end
  where id in (p_from, p_to);
  return moved;
end $$;

-- Credits for fees, rewards and coupons to come from; the console adds more.
select public.ledger_move(
  'opening', public.system_wallet('OUTSIDE_NC'), public.system_wallet('ADMIN_NC'), 10000000, 'credits_made'
);

create function public.wallet_get_my_wallets()
returns table (wallet_id uuid, currency text, balance_paise bigint, is_frozen boolean)
language sql stable set search_path = ''
begin atomic
  select id, currency, balance_paise, is_frozen from public.wallets where user_id = auth.uid() order by currency;
end;

-- What somebody's wallet of credits has taken in and paid out so far.
create function public.credit_totals(p_user_id uuid) returns jsonb language sql stable set search_path = ''
return (
  select jsonb_build_object(
    'nc_added', coalesce(sum(amount_paise) filter (where to_wallet_id = mine), 0),
    'nc_spent', coalesce(sum(amount_paise) filter (where from_wallet_id = mine), 0),
    'total_transactions', count(*)
  )
  from public.user_wallet(p_user_id) as mine, public.wallet_transactions
  where mine in (from_wallet_id, to_wallet_id)
);

-- Codes that give credits, out of the reserve that was put aside for them.
create table public.credits_coupons (
  id uuid primary key default gen_random_uuid(),
  code text not null check (code ~ '^[^[:space:][:lower:]]{3,60}$'),
  credits_amount integer not null check (credits_amount > 0),
  max_uses integer not null default 1 check (max_uses > 0),
  used_count integer not null default 0 check (used_count between 0 and max_uses),
  allowed_user_id uuid references public.profiles on delete cascade,
  is_active boolean not null default true,
  starts_at timestamptz not null default now(),
  expires_at timestamptz,
  deleted_at timestamptz,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);
create unique index on public.credits_coupons (code) where deleted_at is null;
create index on public.credits_coupons (allowed_user_id);
alter table public.credits_coupons enable row level security;

-- Runs with the owner's rights: nobody may read the codes.
create function public.nc_redeem_coupon(p_code text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  coupon public.credits_coupons;
  use_key text;
  refusal text;
begin
  select * into coupon from public.credits_coupons where code = p_code and deleted_at is null for update;
  use_key := 'coupon:' || coupon.id || ':' || auth.uid();
  refusal := case
    when coupon.id is null then 'Invalid coupon'
    when exists (select from public.wallet_transactions where key = use_key) then 'Coupon already redeemed'
    when not coupon.is_active then 'Coupon not active'
    when coupon.starts_at > now() then 'Coupon not active yet'
    when coupon.expires_at <= now() then 'Coupon expired'
    when coupon.allowed_user_id <> auth.uid() then 'Coupon not allowed for this account'
    when coupon.used_count = coupon.max_uses then 'Coupon fully used'
  end;
  if refusal is not null then
    raise exception '%', refusal;
  end if;

  update public.credits_coupons set used_count = used_count + 1, updated_at = now() where id = coupon.id;
  perform public.ledger_move(
    use_key, public.system_wallet('COUPON_RESERVE_NC'), public.user_wallet(auth.uid()), coupon.credits_amount, 'coupon',
    'credits_coupons', coupon.id::text
  );
  return jsonb_build_object('ok', true, 'credited_amount', coupon.credits_amount);
end $$;

-- Credits that somebody wants to buy, and has bought once they are confirmed.
create table public.nc_purchases (
  id uuid primary key default gen_random_uuid(),
  -- The record of a payment outlives the account.
  user_id uuid default auth.uid() references public.profiles on delete set null,
  nc_amount integer not null check (nc_amount between 1 and 1000000),
  -- A credit costs one rupee and 18 % tax.
  inr_amount_paise integer not null generated always as (nc_amount * 118) stored,
  provider text check (length(provider) <= 40),
  provider_order_id text check (length(provider_order_id) <= 200),
  provider_payment_id text check (length(provider_payment_id) <= 500),
  -- One payment buys once.
  unique (provider, provider_payment_id),
  note text check (length(note) <= 300),
  meta jsonb check (length(meta::text) <= 4000),
  created_at timestamptz not null default now(),
  confirmed_at timestamptz
);
create index on public.nc_purchases (user_id, created_at);
alter table public.nc_purchases enable row level security;
grant select, insert (nc_amount, provider, provider_order_id, note, meta) on public.nc_purchases to authenticated;
create policy "People see their own purchases" on public.nc_purchases for select to authenticated
  using (user_id = (select auth.uid()));
create policy "People buy for themselves" on public.nc_purchases for insert to authenticated
  with check (user_id = (select auth.uid()));

create function public.nc_purchase_create_intent(
  p_credits_amount integer,
  p_provider text default null,
  p_provider_order_id text default null,
  p_note text default null,
  p_meta jsonb default null
) returns public.nc_purchases language sql set search_path = ''
begin atomic
  insert into public.nc_purchases (nc_amount, provider, provider_order_id, note, meta)
  values (p_credits_amount, p_provider, p_provider_order_id, p_note, p_meta)
  returning *;
end;

-- Runs with the owner's rights, to pay out. A phone's word is no payment: only the operator's own server may confirm
-- one, after it has asked the payment provider what was paid for. Where the setting mock_purchases is true, people
-- confirm pretended ones.
create function public.nc_purchase_confirm_success(
  p_purchase_id uuid,
  p_provider text default null,
  p_provider_payment_id text default null,
  p_meta jsonb default null
) returns public.nc_purchases language plpgsql security definer set search_path = '' as $$
declare
  by_operator constant boolean := auth.role() = 'service_role';
  purchase public.nc_purchases;
begin
  select * into purchase from public.nc_purchases
  where id = p_purchase_id and (by_operator or user_id = auth.uid())
  for update;
  if not found then
    raise exception 'Purchase not found' using errcode = 'PT404';
  end if;
  if purchase.confirmed_at is not null then return purchase; end if;
  if not by_operator and (
    purchase.provider is distinct from 'MOCK'
    or not exists (select from public.app_config where key = 'mock_purchases' and value = 'true')
  ) then
    raise exception 'Payment not confirmed' using errcode = 'PT403';
  end if;

  update public.nc_purchases
  set provider = case when by_operator then coalesce(p_provider, provider) else provider end,
    provider_payment_id = p_provider_payment_id, meta = coalesce(p_meta, meta), confirmed_at = now()
  where id = p_purchase_id
  returning * into purchase;
  perform public.ledger_move(
    'purchase:' || purchase.id, public.system_wallet('OUTSIDE_NC'), public.user_wallet(purchase.user_id),
    purchase.nc_amount, 'purchase', 'nc_purchases', purchase.id::text
  );
  return purchase;
end $$;

grant execute on function
  public.wallet_get_my_wallets, public.nc_redeem_coupon, public.nc_purchase_create_intent,
  public.nc_purchase_confirm_success
to authenticated;
