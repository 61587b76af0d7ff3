-- Contacts that people have opened, and until when: 'infinity' is for ever, so `expires_at > now()` always says it.
create table public.item_unlocks (
  id uuid primary key default gen_random_uuid(),
  module public.item_module not null,
  kind public.item_kind not null default 'item',
  item_id uuid not null,
  -- Whose contact it is; empty where that is nobody of the app.
  owner_id uuid references public.profiles on delete set null,
  user_id uuid not null references public.profiles on delete cascade,
  fee_nc integer not null check (fee_nc >= 0),
  tx_id uuid,
  check ((tx_id is null) = (fee_nc = 0)),
  is_active boolean not null default true,
  expires_at timestamptz not null,
  created_at timestamptz not null default now()
);
create index on public.item_unlocks (user_id, module, item_id, expires_at);
create index on public.item_unlocks (module, item_id);
create index on public.item_unlocks (owner_id);
alter table public.item_unlocks enable row level security;
grant select on public.item_unlocks to authenticated;
create policy "People see what they have unlocked" on public.item_unlocks for select to authenticated
  using (user_id = (select auth.uid()));

-- Charges the caller for an item's contact and opens it. What is open already stays so and costs nothing more, however
-- often it is asked for and from how many screens at once. Nobody buys the contact of who can't be reached: `p_owner_id`
-- is whose contact it is, null where that is nobody of the app. Without `p_lasts` it is for ever. What is free leaves a row
-- only with `p_record_free`.
create function public.unlock_item(
  p_module public.item_module, p_item_id uuid, p_owner_id uuid, p_table text, p_fee_nc integer, p_name text,
  p_max_fee_nc integer default null, p_payee text default 'ADMIN_NC', p_lasts interval default '30 days',
  p_record_free boolean default false, p_kind public.item_kind default 'item'
) returns jsonb language plpgsql set search_path = '' as $$
declare
  payer constant uuid := public.user_wallet((public.require_actor(0, p_module::text)).id);
  unlocked public.item_unlocks;
  is_new boolean;
begin
  perform public.lock_wallets(payer); -- the second of two at once finds here what the first has bought
  select * into unlocked from public.item_unlocks
  where user_id = auth.uid() and module = p_module and kind = p_kind and item_id = p_item_id and is_active
    and expires_at > now()
  order by expires_at desc limit 1;
  is_new := not found;
  -- What was bought is closed to whom its owner has blocked since, and can't be bought again.
  perform public.refuse_unreachable(p_owner_id) where public.has_blocked(p_owner_id, auth.uid());
  if is_new then
    perform public.refuse_unreachable(p_owner_id);
    if p_fee_nc = 0 and not p_record_free then
      return jsonb_build_object('ok', true, 'free', true, 'fee_paid', 0);
    end if;
    unlocked.id := gen_random_uuid();
    unlocked.tx_id := public.charge(
      'unlock:' || unlocked.id, p_fee_nc, p_max_fee_nc, 'contact_unlock', p_table, p_item_id, p_name, p_payee => p_payee
    );
    insert into public.item_unlocks (id, module, kind, item_id, owner_id, user_id, fee_nc, tx_id, expires_at)
    values (
      unlocked.id, p_module, p_kind, p_item_id, p_owner_id, auth.uid(), p_fee_nc, unlocked.tx_id,
      coalesce(now() + p_lasts, 'infinity')
    )
    returning * into unlocked;
  end if;
  return jsonb_build_object(
    'ok', true, 'free', p_fee_nc = 0, 'already_unlocked', not is_new,
    'fee_paid', case when is_new then p_fee_nc else 0 end,
    'unlock_id', unlocked.id, 'tx_id', unlocked.tx_id, 'expires_at', nullif(unlocked.expires_at, 'infinity')
  );
end $$;
