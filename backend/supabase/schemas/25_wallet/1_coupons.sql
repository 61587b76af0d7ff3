-- Codes that give credits, out of the reserve that was put aside for them.
create table public.credits_coupons (
  id uuid primary key default gen_random_uuid(),
  code text not null check (code ~ '^[^[:space:][:lower:]]{3,60}$'),
  credits_amount integer not null check (credits_amount > 0),
  max_uses integer not null default 1 check (max_uses > 0),
  used_count integer not null default 0 check (used_count between 0 and max_uses),
  allowed_user_id uuid references public.profiles on delete cascade,
  created_by uuid default auth.uid() references public.profiles on delete set null,
  is_active boolean not null default true,
  starts_at timestamptz not null default now(),
  expires_at timestamptz,
  deleted_at timestamptz,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);
create unique index on public.credits_coupons (code) where deleted_at is null;
create index on public.credits_coupons (allowed_user_id);
create index on public.credits_coupons (created_by);
alter table public.credits_coupons enable row level security;

-- Gives the caller a coupon's credits and answers how many, or refuses.
create function public.use_coupon(p_code text) returns integer language plpgsql set search_path = '' as $$
declare
  person constant public.profiles := public.require_actor();
  coupon public.credits_coupons;
  use_key text;
  is_repeat constant boolean := public.is_repeat();
begin
  select * into coupon from public.credits_coupons where code = p_code and deleted_at is null for update;
  if is_repeat then return coupon.credits_amount; end if;
  use_key := 'coupon:' || coupon.id || ':' || person.id;
  perform public.refuse(case
    when coupon.id is null then 'Invalid coupon'
    when exists (select from public.wallet_transactions where key = use_key) then 'Coupon already redeemed'
    when not coupon.is_active then 'Coupon not active'
    when coupon.starts_at > now() then 'Coupon not active yet'
    when coupon.expires_at <= now() then 'Coupon expired'
    when coupon.allowed_user_id <> person.id or coupon.created_by = person.id then 'Coupon not allowed for this account'
    when coupon.used_count = coupon.max_uses then 'Coupon fully used'
  end);

  update public.credits_coupons set used_count = used_count + 1, updated_at = now() where id = coupon.id;
  perform public.ledger_move(
    use_key, public.system_wallet('COUPON_RESERVE_NC'), public.user_wallet(person.id), coupon.credits_amount, 'coupon',
    'credits_coupons', coupon.id::text
  );
  return coupon.credits_amount;
end $$;

-- Runs with the owner's rights: nobody may read the codes. Nor guess them, so a refusal is an answer: raised, it would
-- take the count of the try back with it.
create function public.nc_redeem_coupon(p_code text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  refused constant jsonb := public.limit_tries('coupon', 20, '1 hour');
begin
  if refused is not null then return refused; end if;
  begin
    return jsonb_build_object('ok', true, 'credited_amount', public.use_coupon(p_code));
  exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
  end;
end $$;
grant execute on function public.nc_redeem_coupon to authenticated;
