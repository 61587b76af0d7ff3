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
  -- Paise, but whole credits in a wallet of credits. Only what stands for the world outside is ever below nothing, and the
  -- pools' money, when a payout comes back whose rest has been shared out since: then the operator owes it.
  balance_paise bigint not null default 0,
  check (balance_paise >= 0 or system_key in ('OUTSIDE_NC', 'OUTSIDE_MONEY', 'ADMIN_MONEY')),
  -- Its owner can't spend from it.
  is_frozen boolean not null default false,
  thawed_at timestamptz,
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
  -- Where the person lived at the time: who pays, or else who is paid.
  city_id text,
  neighborhood_id text,
  -- Of several in one transaction each has its own moment.
  created_at timestamptz not null default clock_timestamp()
);
create index on public.wallet_transactions (from_wallet_id, currency, created_at desc);
create index on public.wallet_transactions (to_wallet_id, currency, created_at desc);
create index on public.wallet_transactions (tx_type, created_at);
create index on public.wallet_transactions (related_table, related_id);
create index on public.wallet_transactions (city_id, created_at);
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

create trigger refuse_change before update or delete or truncate on public.wallet_transactions
  for each statement execute function public.refuse_change();

-- What each penalty asked for. Its movement shows what there was to take, and an empty wallet leaves none.
create table public.ledger_penalties (
  key text primary key,
  from_wallet_id uuid not null references public.wallets,
  to_wallet_id uuid not null references public.wallets,
  asked_paise bigint not null check (asked_paise > 0),
  tx_type text not null,
  created_at timestamptz not null default now()
);
create index on public.ledger_penalties (from_wallet_id);
create index on public.ledger_penalties (to_wallet_id);
alter table public.ledger_penalties enable row level security;
create trigger refuse_change before update or delete or truncate on public.ledger_penalties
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
-- The key names the movement: asked again with the same key, it moves nothing and gives the first answer; with other
-- wallets, another type or another amount it fails. Where 0 is to move the answer is null. `p_penalty` takes at most
-- what is there, from a frozen wallet too, and never comes back for the rest.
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
  is_same boolean;
  home record;
  moved public.wallet_transactions;
begin
  perform public.lock_wallets(p_from, p_to);
  select * into moved from public.wallet_transactions where key = p_key;
  is_same := coalesce(
    (
      select (from_wallet_id, to_wallet_id, tx_type, asked_paise) is not distinct from (p_from, p_to, p_type, p_amount)
      from public.ledger_penalties where key = p_key
    ),
    case when moved.id is not null then
      (moved.from_wallet_id, moved.to_wallet_id, moved.tx_type, moved.amount_paise)
        is not distinct from (p_from, p_to, p_type, p_amount)
    end
  );
  if is_same then
    return moved;
  elsif not is_same then
    raise exception 'the key % names another movement', p_key;
  end if;
  if amount = 0 then return null; end if;

  select * into payer from public.wallets where id = p_from;
  if p_penalty then
    insert into public.ledger_penalties (key, from_wallet_id, to_wallet_id, asked_paise, tx_type)
    values (p_key, p_from, p_to, p_amount, p_type);
    amount := least(amount, greatest(payer.balance_paise, 0));
    if amount = 0 then return null; end if;
  elsif payer.is_frozen then
    perform public.refuse('wallet_frozen', 'This wallet is frozen', 403);
  elsif payer.balance_paise < amount and payer.system_key is null then
    perform public.refuse('insufficient_balance', 'Insufficient balance', 402);
  elsif payer.balance_paise < amount and payer.system_key not like 'OUTSIDE%' and p_type <> 'withdraw_pool_return_undone' then
    perform public.refuse('reserve_empty', 'Credit reserve empty', 503, jsonb_build_object('wallet', payer.system_key));
  end if;

  select home_city_id, home_neighborhood_id into home from public.profiles
  where id = coalesce(payer.user_id, (select user_id from public.wallets where id = p_to));
  insert into public.wallet_transactions (
    key, from_wallet_id, to_wallet_id, currency, amount_paise, tx_type, related_table, related_id, note, meta,
    city_id, neighborhood_id
  )
  values (
    p_key, p_from, p_to, payer.currency, amount, p_type, p_related_table, p_related_id, p_note, coalesce(p_meta, '{}'),
    home.home_city_id, home.home_neighborhood_id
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
grant execute on function public.wallet_get_my_wallets to authenticated;

-- What the caller's credits did in a span of time. The phone holds only the newest movements, so it can't tell.
create function public.wallet_get_my_totals(p_since timestamptz default '-infinity', p_before timestamptz default 'infinity')
returns table (credit bigint, debit bigint) language sql stable set search_path = ''
begin atomic
  select
    (
      select coalesce(sum(amount_paise), 0)::bigint from public.wallet_transactions
      where to_wallet_id = mine.id and currency = 'NC' and created_at >= p_since and created_at < p_before
    ),
    (
      select coalesce(sum(amount_paise), 0)::bigint from public.wallet_transactions
      where from_wallet_id = mine.id and currency = 'NC' and created_at >= p_since and created_at < p_before
    )
  from public.wallets as mine where mine.user_id = auth.uid() and mine.currency = 'NC';
end;
grant execute on function public.wallet_get_my_totals to authenticated;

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
