-- What each product of the phone's app store holds. The prices are set in the store.
create table public.nc_packs (
  product_id text primary key,
  nc integer not null check (nc > 0)
);
alter table public.nc_packs enable row level security;
insert into public.nc_packs values
  ('nc_30', 30), ('nc_50', 50), ('nc_100', 100), ('nc_200', 200), ('nc_500', 500), ('nc_1000', 1000);

-- For playbilling-verify, once the store has confirmed the token. The product decides the amount; the intent that the
-- phone names is only a row to fill in. A token pays once, and its buyer gets the same answer again.
create function public.credit_store_purchase(
  p_user_id uuid, p_product_id text, p_token text, p_quantity integer default 1, p_intent_id text default null
) returns jsonb language plpgsql set search_path = '' as $$
declare
  credits constant integer := (select nc * p_quantity from public.nc_packs where product_id = p_product_id);
  purchase public.nc_purchases;
begin
  if credits is null then return public.refusal('unknown_pack'); end if;
  perform pg_advisory_xact_lock(hashtext('store_token'), hashtext(p_token));
  select * into purchase from public.nc_purchases where provider = 'GOOGLE_PLAY' and provider_payment_id = p_token;
  if not found then
    update public.nc_purchases set nc_amount = credits
    where id::text = p_intent_id and user_id = p_user_id and confirmed_at is null
    returning * into purchase;
    if not found then
      insert into public.nc_purchases (user_id, nc_amount) values (p_user_id, credits) returning * into purchase;
    end if;
    purchase := public.nc_purchase_confirm_success(
      purchase.id, 'GOOGLE_PLAY', p_token, jsonb_build_object('product_id', p_product_id)
    );
  elsif purchase.user_id is distinct from p_user_id then
    return public.refusal('token_used');
  end if;
  return jsonb_build_object('ok', true, 'nc', purchase.nc_amount);
end $$;
