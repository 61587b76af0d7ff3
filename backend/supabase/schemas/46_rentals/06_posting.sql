-- A month from 31 January ends on the last day of February.
create function public.rental_last_day(p_from date, p_months integer) returns date language sql immutable set search_path = ''
return (p_from + p_months * interval '1 month')::date;

-- Takes the fee for so many months from the caller, and answers it. `p_kind` is 'listing' or 'relist'; `p_max_fee_nc` is
-- the price for all months that was shown.
create function public.rental_charge_months(
  p_item public.rental_items, p_kind text, p_months integer, p_max_fee_nc integer
) returns integer language plpgsql set search_path = '' as $$
declare
  monthly constant integer := public.rental_fee(p_kind, p_item.category, p_item.subcategory, p_item.city_id);
begin
  perform public.refuse(case
    when coalesce(p_months, 0) not between 1 and 6 then 'rental_months_invalid'
    when monthly is null then 'rental_fee_missing'
  end);
  perform public.charge(
    'rental_' || p_kind || ':' || gen_random_uuid(), monthly * p_months, p_max_fee_nc, 'posting_fee', 'rental_items',
    p_item.id, p_item.title, jsonb_build_object('fee_kind', p_kind, 'months', p_months),
    p_payee => 'ADMIN_NC_RENTALS_01'
  );
  return monthly * p_months;
end $$;

-- Runs with the owner's rights, as do all below. The fee and the last day follow from the months alone: what the phone
-- sends for them, also inside the specifications, is overwritten.
create function public.rentals_create_item_v2(
  p_category text,
  p_title text,
  p_photos text[],
  p_price_per_day_paise bigint,
  p_city_id text,
  p_subcategory text default null,
  p_description_text text default null,
  p_security_deposit_paise bigint default 0,
  p_neighborhood_id text default null,
  p_specifications jsonb default '{}',
  p_deposit_mode text default 'direct',
  p_payment_mode text default 'direct',
  p_terms_text text default null,
  p_pricing_unit text default null,
  p_price_per_period_paise bigint default null,
  p_listing_scope text default 'single',
  p_units jsonb default null,
  p_units_total integer default 1,
  p_pickup_location text default null,
  p_lat double precision default null,
  p_lng double precision default null,
  p_listing_kind text default null,
  p_condition text default null,
  p_duration_months integer default null,
  p_form_key text default null,
  p_max_fee_nc integer default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  earlier_id constant uuid := public.post_begin('rentals', p_form_key);
  known constant jsonb := public.rentals_category_schema(p_category, p_subcategory);
  answers constant jsonb := case jsonb_typeof(p_specifications) when 'object' then p_specifications else '{}' end;
  months constant integer := coalesce(p_duration_months, substring(answers ->> 'duration_months' from '^\d$')::integer, 1);
  own_photos constant text[] := public.upload_urls(p_photos, 'rental-photos', true);
  has_types constant boolean := p_listing_scope = 'multi' or p_units is not null;
  price constant bigint := coalesce(p_price_per_period_paise, p_price_per_day_paise, 0);
  item public.rental_items;
  fee integer;
begin
  if earlier_id is not null then
    select * into item from public.rental_items where id = earlier_id;
    return jsonb_build_object(
      'ok', true, 'item_id', item.id, 'fee_nc', item.specifications -> 'total_fee_nc', 'active_until', item.active_until
    );
  end if;
  perform public.refuse(case
    when known ->> 'id' is distinct from coalesce(p_subcategory, p_category) or known ->> 'parent_id' <> p_category
      or exists (select from public.rental_categories where id in (p_category, p_subcategory) and not is_active)
      then 'rental_category_unknown'
    when not exists (select from public.cities where id = p_city_id) or p_neighborhood_id is not null
      and not exists (select from public.neighborhoods where id = p_neighborhood_id and city_id = p_city_id)
      then 'rental_place_unknown'
    when coalesce(length(btrim(p_title)), 0) not between 1 and 120 then 'rental_title_needed'
    when price < 0 or price = 0 and has_types is not true or p_security_deposit_paise < 0 then 'rental_price_needed'
  end);
  if cardinality(own_photos) not between 3 and 10 then
    perform public.refuse('rental_photos_needed', 'Add at least 3 photos, and no more than 10.');
  end if;
  perform public.rental_require_count(coalesce(p_units_total, 1), 0);

  insert into public.rental_items (
    owner_id, category, subcategory, city_id, neighborhood_id, title, photos, listing_kind, condition, description_text,
    terms_text, pickup_location, lat, lng, pricing_unit, price_per_day_paise,
    security_deposit_paise, deposit_mode, payment_mode, inventory_mode, units_total, active_until
  )
  values (
    auth.uid(), p_category, p_subcategory, p_city_id, p_neighborhood_id, btrim(p_title), own_photos,
    coalesce(p_listing_kind, case known ->> 'inventory_mode' when 'none' then 'service' else 'product' end), p_condition,
    nullif(btrim(p_description_text), ''), nullif(btrim(p_terms_text), ''), nullif(btrim(p_pickup_location), ''),
    p_lat, p_lng,
    coalesce(p_pricing_unit, known ->> 'pricing_unit'), price, coalesce(p_security_deposit_paise, 0),
    coalesce(p_deposit_mode, 'direct'), coalesce(p_payment_mode, 'direct'),
    case when has_types then 'units' when known ->> 'inventory_mode' = 'none' then 'none' else 'count' end,
    case known ->> 'inventory_mode' when 'none' then 1 else coalesce(p_units_total, 1) end,
    public.rental_last_day(public.india_day(), months)
  )
  returning * into item;
  if has_types then
    perform public.rental_store_units(item.id, p_units);
  end if;

  fee := public.rental_charge_months(item, 'listing', months, p_max_fee_nc);
  update public.rental_items
  set
    specifications = answers - 'pickup_location' || jsonb_build_object(
      'pricing_unit', pricing_unit, 'duration_months', months, 'fee_per_month_nc', fee / months, 'total_fee_nc', fee
    )
  where id = item.id;
  perform public.post_done('rentals', p_form_key, item.id);
  return jsonb_build_object('ok', true, 'item_id', item.id, 'fee_nc', fee, 'active_until', item.active_until);
end $$;

-- The same by its older name, for a listing without unit types.
create function public.rentals_create_item(
  p_category text, p_title text, p_photos text[], p_price_per_day_paise bigint, p_city_id text,
  p_subcategory text default null, p_description_text text default null, p_security_deposit_paise bigint default 0,
  p_neighborhood_id text default null, p_specifications jsonb default '{}', p_duration_months integer default null,
  p_form_key text default null, p_max_fee_nc integer default null
) returns jsonb language sql set search_path = ''
return public.rentals_create_item_v2(
  p_category, p_title, p_photos, p_price_per_day_paise, p_city_id, p_subcategory, p_description_text,
  p_security_deposit_paise, p_neighborhood_id, p_specifications, p_duration_months => p_duration_months,
  p_form_key => p_form_key, p_max_fee_nc => p_max_fee_nc
);

-- Null leaves a value as it is. Requests that were sent keep what they froze.
create function public.rentals_edit_item(
  p_item_id uuid, p_price_per_day_paise bigint default null, p_security_deposit_paise bigint default null,
  p_deposit_mode text default null, p_payment_mode text default null, p_terms_text text default null,
  p_neighborhood_id text default null, p_pickup_location text default null, p_moves_pin boolean default false,
  p_lat double precision default null, p_lng double precision default null, p_specifications jsonb default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  item constant public.rental_items := public.rental_own_item(p_item_id);
  answers constant jsonb := case jsonb_typeof(p_specifications) when 'object' then p_specifications else '{}' end;
begin
  perform public.refuse(case
    when p_price_per_day_paise < 0 or p_price_per_day_paise = 0 and item.inventory_mode <> 'units'
      or p_security_deposit_paise < 0 then 'rental_price_needed'
    when p_neighborhood_id is not null
      and not exists (select from public.neighborhoods where id = p_neighborhood_id and city_id = item.city_id)
      then 'rental_place_unknown'
    -- The app clears the answer to a question that no longer applies.
    when exists (
      select from jsonb_array_elements(public.rentals_category_schema(item.category, item.subcategory) -> 'fields') as field
      where (field ->> 'required')::boolean and coalesce(field -> 'show_if', 'null') = 'null'
        and answers -> (field ->> 'key') in ('null', '""', '[]')
    ) then 'rental_answer_needed'
  end);
  update public.rental_items
  set
    price_per_day_paise = coalesce(p_price_per_day_paise, price_per_day_paise),
    security_deposit_paise = coalesce(p_security_deposit_paise, security_deposit_paise),
    deposit_mode = coalesce(p_deposit_mode, case when p_security_deposit_paise > 0 then 'direct' end, deposit_mode),
    payment_mode = coalesce(p_payment_mode, payment_mode),
    terms_text = nullif(btrim(coalesce(p_terms_text, terms_text)), ''),
    neighborhood_id = coalesce(p_neighborhood_id, neighborhood_id),
    pickup_location = nullif(btrim(coalesce(p_pickup_location, pickup_location)), ''),
    lat = case when p_moves_pin then p_lat else lat end,
    lng = case when p_moves_pin then p_lng else lng end,
    specifications = specifications
      || answers - array['pickup_location', 'pricing_unit', 'duration_months', 'fee_per_month_nc', 'total_fee_nc']
  where id = item.id;
  perform public.rental_tell_place(item);
  return jsonb_build_object('ok', true, 'item_id', item.id);
end $$;

create function public.rentals_relist_item(
  p_item_id uuid, p_duration_months integer default 3, p_max_fee_nc integer default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  item constant public.rental_items := public.rental_own_item(p_item_id);
  is_live constant boolean := exists (select from public.rental_listings where id = item.id and is_live);
  -- In its last three days it is renewed before anybody misses it.
  is_ending constant boolean := is_live and item.active_until <= public.india_day() + 2;
  -- Days that were paid for are not lost, whether it is renewed early or was taken off for a while.
  last_day constant date := public.rental_last_day(greatest(item.active_until, public.india_day()), p_duration_months);
  fee integer;
begin
  perform public.require_actor(public.config_get_num('rentals_min_level_post', 1));
  perform public.refuse(case
    when is_live and not is_ending then 'rental_already_live'
    when exists (select from public.rental_categories where id in (item.category, item.subcategory) and not is_active)
      then 'rental_category_unknown'
    -- Nobody could ask for it before it ends again.
    when (select expected_free_on from public.rental_listings where id = item.id) >= last_day then 'rental_let_longer'
  end);
  fee := public.rental_charge_months(item, 'relist', p_duration_months, p_max_fee_nc);
  update public.rental_items set is_active = true, active_until = last_day where id = item.id;
  return jsonb_build_object('ok', true, 'item_id', item.id, 'fee_nc', fee, 'active_until', last_day);
end $$;

create function public.rentals_unlist_item(p_item_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.rental_own_item(p_item_id, p_on_hold_too => true);
  if exists (select from public.rental_requests where item_id = p_item_id and is_booked and freed_at is null) then
    perform public.refuse('rental_is_let', 'This listing has active rentals.', 409);
  end if;
  update public.rental_items set is_active = false where id = p_item_id;
  return jsonb_build_object('ok', true, 'item_id', p_item_id);
end $$;

grant execute on function
  public.rentals_create_item_v2, public.rentals_create_item, public.rentals_edit_item, public.rentals_relist_item,
  public.rentals_unlist_item
to authenticated;
