-- What admins set for rentals: categories, prices, surges, offers and cancellation tiers. The procedures run with the
-- owner's rights, as no phone writes their tables.
grant insert (id, label, icon, rent_type, pricing_unit, fields, is_active, sort_order),
  update (label, icon, rent_type, fields, is_active, sort_order) on public.rental_categories to authenticated;
create policy "Admins add rental categories" on public.rental_categories for insert to authenticated
  with check ((select public.is_admin()));
create policy "Admins change rental categories" on public.rental_categories for update to authenticated
  using ((select public.is_admin()));
create trigger audit_write after insert or update on public.rental_categories
  for each row execute function public.audit_write('rentals', 'id');

-- New listings are priced by the day, month or hour, as their category is rented, and those of its item types too. What is
-- listed already keeps its own unit.
create function public.price_by_rent_type() returns trigger language plpgsql set search_path = '' as $$
begin
  if tg_op = 'INSERT' or new.rent_type <> old.rent_type then
    new.pricing_unit := case new.rent_type
      when 'monthly' then 'month' when 'hourly' then 'hour' when 'event' then 'oneoff' else 'day'
    end;
    update public.rental_categories set rent_type = new.rent_type where parent_id = new.id;
  end if;
  return new;
end $$;
create trigger price_by_rent_type before insert or update of rent_type on public.rental_categories
  for each row execute function public.price_by_rent_type();

-- A new category starts with the prices of 'other', as nobody can post where there is none. Runs with the owner's rights,
-- as no phone writes prices.
create function public.price_new_rental_category() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  insert into public.rental_pricing (category, fee_kind, price_per_period_paise)
  select new.id, fee_kind, price_per_period_paise from public.rental_pricing
  where category = 'other' and subcategory = '*' and city_id = '*';
  return null;
end $$;
create trigger starting_prices after insert on public.rental_categories
  for each row when (new.parent_id is null) execute function public.price_new_rental_category();

grant select, delete, update (is_active, updated_at),
  insert (label, city_id, category, subcategory, unlock_multiplier, rent_multiplier, active_until, notes)
  on public.rental_surge_overrides to authenticated;
create policy "Admins keep the surges" on public.rental_surge_overrides to authenticated using ((select public.is_admin()));
create trigger audit_write after insert or update or delete on public.rental_surge_overrides
  for each row execute function public.audit_write('rentals', 'id');

grant select on public.rental_offers, public.rental_cancellation_policy to authenticated;
create policy "Admins read the offers" on public.rental_offers for select to authenticated using ((select public.is_admin()));
create policy "Admins read the tiers" on public.rental_cancellation_policy for select to authenticated
  using ((select public.is_admin()));

-- A rule for a city or a category that doesn't exist, or for a type of another category, would hold for nothing, and nobody would be told. Runs with the owner's rights,
-- as phones may not call refuse().
create function public.refuse_unknown_rental_scope() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  perform public.refuse('category_not_found', 'There is no such category.', 404)
  where new.category <> '*' and not exists (select from public.rental_categories where id = new.category)
    or new.subcategory <> '*' and not exists (
      select from public.rental_categories where id = new.subcategory and new.category in ('*', parent_id)
    );
  -- The cancellation tiers are the same in all cities.
  perform public.refuse('unknown_city', 'There is no city with this id.')
  where coalesce(to_jsonb(new) ->> 'city_id', '*') <> '*' and not exists (
    select from public.cities where id = to_jsonb(new) ->> 'city_id'
  );
  return new;
end $$;
create trigger known_scope before insert or update of city_id, category, subcategory on public.rental_surge_overrides
  for each row execute function public.refuse_unknown_rental_scope();
create trigger known_scope before insert or update of city_id, category, subcategory on public.rental_offers
  for each row execute function public.refuse_unknown_rental_scope();
create trigger known_scope before insert or update of category, subcategory on public.rental_cancellation_policy
  for each row execute function public.refuse_unknown_rental_scope();

-- Every fee of every category and item type, before surges. One without a price of its own shows what it inherits. A fee
-- in the matrix of all modules goes before the prices here, as it does for rental_fee().
create function public.admin_list_pricing_grid(p_city_id text default '*') returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  city constant text := coalesce(nullif(p_city_id, '*'), 'all');
  listing constant jsonb := public.fee_rules('rentals', 'list', city);
  unlocking constant jsonb := public.fee_rules('rentals', 'unlock', city);
begin
  perform public.require_admin();
  return to_jsonb(array(
    select jsonb_build_object(
      'category_id', category_id, 'subcategory_id', subcategory_id, 'subcategory_label', label, 'fee_kind', kind,
      'pricing_unit', case kind when 'unlock_listing' then 'oneoff' else 'month' end,
      'effective_price_paise', coalesce(100 * matrix_fee, price.price_paise),
      'effective_source', case
        when matrix_fee is not null then 'fee matrix'
        when (price.subcategory, price.fee_kind) is distinct from (subcategory_id, kind) then 'unset'
        when parent_id is null then 'category' else 'leaf'
      end
    )
    from (
      select label, parent_id, coalesce(parent_id, id) as category_id, case depth when 0 then '*' else id end as subcategory_id
      from public.rental_categories
    ) as node
    cross join unnest(array['listing', 'relist', 'unlock_listing']) as kind
    left join lateral public.rental_normal_price(kind, category_id, subcategory_id, p_city_id) as price on true
    cross join lateral public.fee_by_rules(
      case kind when 'unlock_listing' then unlocking else listing end, category_id, city, null
    ) as matrix_fee
    order by category_id, subcategory_id, kind
  ));
end $$;

create function public.admin_set_rental_pricing(
  p_city_id text, p_category text, p_subcategory text, p_fee_kind text, p_pricing_unit text, p_price_paise integer,
  p_is_active boolean default true
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  perform public.refuse(case when (p_price_paise >= 0) is not true then 'invalid_fee' end, 'Enter a non-negative number.');
  if p_is_active then
    insert into public.rental_pricing (city_id, category, subcategory, fee_kind, price_per_period_paise)
    values (p_city_id, p_category, p_subcategory, p_fee_kind, p_price_paise)
    on conflict (category, fee_kind, subcategory, city_id) do update set price_per_period_paise = p_price_paise, updated_at = now();
  else
    delete from public.rental_pricing
    where (city_id, category, subcategory, fee_kind) = (p_city_id, p_category, p_subcategory, p_fee_kind);
  end if;
  perform public.audit('rentals', 'pricing_set', p_category, p_meta => jsonb_build_object(
    'city_id', p_city_id, 'subcategory', p_subcategory, 'fee_kind', p_fee_kind, 'pricing_unit', p_pricing_unit,
    'price_paise', p_price_paise, 'is_active', p_is_active
  ));
  return '{"ok": true}'::jsonb;
end $$;

create function public.admin_save_rental_offer(
  p_id uuid, p_offer_kind text, p_title text, p_description text, p_city_id text, p_category text, p_subcategory text,
  p_discount_pct numeric, p_discount_flat_paise integer, p_free_first_n integer, p_min_user_level integer,
  p_max_redemptions_per_user integer, p_total_budget_paise bigint, p_starts_at timestamptz, p_ends_at timestamptz,
  p_is_active boolean
) returns uuid language plpgsql security definer set search_path = '' as $$
declare
  saved constant uuid := coalesce(p_id, gen_random_uuid());
begin
  perform public.require_admin();
  perform public.refuse(case when p_discount_pct not between 0 and 100 then 'invalid_offer' end, 'A discount is at most 100 %.');
  insert into public.rental_offers (id, offer_kind, title) values (saved, p_offer_kind, p_title) on conflict (id) do nothing;
  update public.rental_offers set
    offer_kind = p_offer_kind, title = p_title, description = p_description, city_id = p_city_id, category = p_category,
    subcategory = p_subcategory, discount_pct = p_discount_pct, discount_flat_paise = p_discount_flat_paise,
    free_first_n = p_free_first_n, min_user_level = p_min_user_level, max_redemptions_per_user = p_max_redemptions_per_user,
    total_budget_paise = p_total_budget_paise, starts_at = p_starts_at, ends_at = p_ends_at, is_active = p_is_active
  where id = saved;
  perform public.audit(
    'rentals', case when p_id is null then 'offer_create' else 'offer_update' end, saved::text,
    p_meta => jsonb_build_object('title', p_title, 'is_active', p_is_active)
  );
  return saved;
end $$;

create function public.admin_save_cancellation_policy(
  p_id uuid, p_category text, p_subcategory text, p_hours_min integer, p_hours_max integer, p_refund_pct integer,
  p_notes text, p_is_active boolean
) returns uuid language plpgsql security definer set search_path = '' as $$
declare
  tier public.rental_cancellation_policy;
begin
  perform public.require_admin();
  perform public.refuse(case when p_hours_max <= p_hours_min then 'invalid_tier' end, 'Hours max must be above hours min.');
  perform public.refuse(case when p_refund_pct not between 0 and 100 then 'invalid_tier' end, 'Refund % must be 0-100');
  insert into public.rental_cancellation_policy (
    id, category, subcategory, hours_before_pickup_min, hours_before_pickup_max, refund_pct, notes, is_active
  )
  values (coalesce(p_id, gen_random_uuid()), p_category, p_subcategory, p_hours_min, p_hours_max, p_refund_pct, p_notes, p_is_active)
  on conflict (id) do update set
    category = p_category, subcategory = p_subcategory, hours_before_pickup_min = p_hours_min,
    hours_before_pickup_max = p_hours_max, refund_pct = p_refund_pct, notes = p_notes, is_active = p_is_active
  returning * into tier;
  perform public.audit('rentals', 'cancellation_tier_save', tier.id::text, p_meta => to_jsonb(tier));
  return tier.id;
end $$;

grant execute on function
  public.admin_list_pricing_grid, public.admin_set_rental_pricing, public.admin_save_rental_offer,
  public.admin_save_cancellation_policy
to authenticated;
