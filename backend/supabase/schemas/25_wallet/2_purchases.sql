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
  write_key text default public.write_key(),
  unique (user_id, write_key),
  created_at timestamptz not null default now(),
  confirmed_at timestamptz
);
create index on public.nc_purchases (user_id, created_at);
alter table public.nc_purchases enable row level security;
grant select, insert (nc_amount, provider, provider_order_id, note, meta) on public.nc_purchases to authenticated;
create policy "People see their own purchases" on public.nc_purchases for select to authenticated
  using (user_id = (select auth.uid()));
create policy "People buy for themselves" on public.nc_purchases for insert to authenticated
  with check (user_id = (select auth.uid()) and (select public.may_act()));

create function public.nc_purchase_create_intent(
  p_credits_amount integer,
  p_provider text default null,
  p_provider_order_id text default null,
  p_note text default null,
  p_meta jsonb default null
) returns public.nc_purchases language plpgsql set search_path = '' as $$
declare
  purchase public.nc_purchases;
begin
  insert into public.nc_purchases (nc_amount, provider, provider_order_id, note, meta)
  values (p_credits_amount, p_provider, p_provider_order_id, p_note, p_meta)
  on conflict (user_id, write_key) do nothing returning * into purchase;
  if not found then
    select * into purchase from public.nc_purchases where user_id = auth.uid() and write_key = public.write_key();
  end if;
  return purchase;
end $$;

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
  if by_operator is not true then perform public.require_actor(); end if;
  select * into purchase from public.nc_purchases
  where id = p_purchase_id and (by_operator or user_id = auth.uid())
  for update;
  if not found then
    perform public.refuse('Purchase not found', p_status => 404);
  end if;
  if purchase.confirmed_at is not null then return purchase; end if;
  if not by_operator and (
    purchase.provider is distinct from 'MOCK'
    or not exists (select from public.app_config where key = 'mock_purchases' and value = 'true')
  ) then
    perform public.refuse('Payment not confirmed', p_status => 403);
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

grant execute on function public.nc_purchase_create_intent, public.nc_purchase_confirm_success to authenticated;
