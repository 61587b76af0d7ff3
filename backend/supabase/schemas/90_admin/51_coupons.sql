-- Making a coupon moves nothing: each redemption is paid from COUPON_RESERVE_NC, which an adjustment fills.
create function public.admin_create_credits_coupon(
  p_code text,
  p_credits_amount numeric,
  p_max_uses numeric default 1,
  p_allowed_user_id uuid default null,
  p_is_active boolean default true,
  p_expires_at timestamptz default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  new_code constant text := upper(regexp_replace(p_code, '\s', '', 'g'));
  coupon_id uuid;
begin
  perform public.require_admin();
  if coalesce(length(new_code), 0) not between 3 and 60 then
    perform public.refuse('invalid_coupon_code', 'A coupon code has 3 to 60 characters.');
  elsif (p_credits_amount between 1 and 1000000000 and p_credits_amount = trunc(p_credits_amount)) is not true then
    perform public.refuse('invalid_amount', 'A coupon gives a whole number of credits, at least 1.');
  elsif (p_max_uses between 1 and 1000000000 and p_max_uses = trunc(p_max_uses)) is not true then
    perform public.refuse('invalid_amount', 'Max uses must be a whole number, at least 1.');
  elsif p_expires_at <= now() then
    perform public.refuse('invalid_coupon_expiry', 'Expiry date must be in the future.');
  elsif p_allowed_user_id is not null and not exists (select from public.profiles where id = p_allowed_user_id) then
    perform public.refuse('user_not_found', 'There is no user with this ID.', 404);
  end if;

  insert into public.credits_coupons (code, credits_amount, max_uses, allowed_user_id, is_active, expires_at)
  values (new_code, p_credits_amount, p_max_uses, p_allowed_user_id, coalesce(p_is_active, true), p_expires_at)
  on conflict (code) where deleted_at is null do nothing
  returning id into coupon_id;
  if not found then perform public.refuse('coupon_code_in_use', 'This coupon code is in use already.', 409); end if;
  perform public.audit(
    'wallet', 'create_coupon', coupon_id::text, p_allowed_user_id,
    p_meta => jsonb_build_object('credits_amount', p_credits_amount, 'max_uses', p_max_uses)
  );
  return jsonb_build_object('ok', true, 'coupon_id', coupon_id);
end $$;

-- Newest first. REDEEMED means used up.
create function public.admin_list_credits_coupons(p_status text default null, p_limit integer default 200) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select to_jsonb(coupon) from (
      select *, case
        when deleted_at is not null then 'DELETED'
        when used_count = max_uses then 'REDEEMED'
        when expires_at <= now() then 'EXPIRED'
        when is_active then 'ACTIVE'
        else 'INACTIVE'
      end as status
      from public.credits_coupons
    ) as coupon
    where p_status is null or status = upper(p_status)
    order by created_at desc, code limit least(greatest(coalesce(p_limit, 200), 0), 500)
  ));
end $$;

-- The row stays, as the ledger names it. Its code is free again.
create function public.admin_delete_credits_coupon(p_coupon_id uuid, p_reason text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  update public.credits_coupons set deleted_at = now(), is_active = false, updated_at = now()
  where id = p_coupon_id and deleted_at is null;
  if not found then perform public.refuse('coupon_not_found', 'This coupon is deleted already.', 404); end if;
  perform public.audit('wallet', 'delete_coupon', p_coupon_id::text, null, left(p_reason, 500));
  return jsonb_build_object('ok', true);
end $$;

grant execute on function
  public.admin_create_credits_coupon, public.admin_list_credits_coupons, public.admin_delete_credits_coupon
to authenticated;
