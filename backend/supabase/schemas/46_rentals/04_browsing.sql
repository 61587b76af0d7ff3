-- Every listing without its paid details. Not granted: the views and procedures below choose the rows.
create view public.rental_listings as
select
  item.id, item.owner_id, item.title, item.photos, item.category, item.subcategory, item.city_id, item.neighborhood_id,
  item.status, item.is_active, item.active_until, item.created_at, item.listing_kind, item.condition,
  item.address_fuzzy_lat, item.address_fuzzy_lng,
  coalesce(
    item.is_active and item.taken_down_at is null and not item.is_pulled and item.owner_id is not null
      and category.is_active and item_type.is_active is not false
      and (item.active_until is null or item.active_until >= (select public.india_day())),
    false
  ) as is_live,

  category.rent_type, item.pricing_unit, item.pricing_unit as effective_pricing_unit,
  public.rental_surged(item.price_per_day_paise, asked.factor) as price_per_day_paise,
  public.rental_surged(item.price_per_period_paise, asked.factor) as price_per_period_paise,
  item.security_deposit_paise,
  public.rental_surged(coalesce(units.cheapest, item.price_per_day_paise), asked.factor) as effective_price_paise,
  public.rental_surged(coalesce(units.cheapest, item.price_per_day_paise), asked.factor) as price_min_paise,
  public.rental_surged(coalesce(units.dearest, item.price_per_day_paise), asked.factor) as price_max_paise,

  case item.inventory_mode when 'units' then 'multi' else 'single' end as listing_scope,
  item.units_total, item.units_occupied, item.units_total - item.units_occupied as units_available,
  item.availability_state, item.unavailable_reason, item.is_available_now,
  case
    when item.availability_state = 'unavailable' then
      case when item.expected_free_on >= (select public.india_day()) then item.expected_free_on end
    when not item.is_available_now then (
      select min(end_date) from public.rental_requests
      where item_id = item.id and is_booked and picked_up_at is not null and end_date >= (select public.india_day())
    )
  end as expected_free_on,

  coalesce(owner.verification_level >= 2, false) as owner_verified,
  (
    select round(avg(score), 1)
    from (select avg(avg_score) as score from public.rental_product_ratings where item_id = item.id group by rater_id) as by_rater
  ) as avg_rating,
  (
    select coalesce(jsonb_object_agg(key, value), '{}') from jsonb_each(item.specifications)
    where key = any (coalesce(item_type.card_specs, category.card_specs))
  ) as specifications
from public.rental_items as item
join public.rental_categories as category on category.id = item.category
left join public.rental_categories as item_type on item_type.id = item.subcategory
left join public.profiles as owner on owner.id = item.owner_id
-- What is free now, or all where nothing is. A left join, so that a query for the ids alone skips it.
left join lateral (
  select
    coalesce(min(price_paise) filter (where units_occupied < units_total), min(price_paise)) as cheapest,
    coalesce(max(price_paise) filter (where units_occupied < units_total), max(price_paise)) as dearest
  from public.rental_units where item_id = item.id and rental_units.is_active
) as units on true
cross join lateral (
  select case
    when item.owner_id = (select auth.uid()) then 1
    else public.rental_surge_factor('rent', item.category, item.subcategory, item.city_id)
  end as factor
  offset 0 -- or it would be worked out anew for every price
) as asked;

-- What people read runs with the owner's rights, as the tables below are open to nobody. Without a security barrier, which
-- would work out every listing of the city for one page.
create view public.v_rental_items_card as
select * from public.rental_listings
where is_live and (select public.config_get_num('rentals_min_level_browse', 0))
  <= coalesce((select verification_level from public.profiles where id = (select auth.uid())), 0);

create view public.v_rental_items_teaser with (security_invoker) as select * from public.v_rental_items_card;

create view public.v_rental_item_inventory with (security_barrier) as
select
  id as item_id, listing_scope, units_total, units_available, units_occupied, availability_state, unavailable_reason,
  expected_free_on, is_available_now,
  (select count(*)::integer from public.rental_waitlist where item_id = listing.id and notified_at is null) as waiting_count
from public.rental_listings as listing
where is_live or owner_id = (select auth.uid());

grant select on public.v_rental_items_card, public.v_rental_items_teaser, public.v_rental_item_inventory to anon, authenticated;

grant insert (rental_id, user_id, text) on public.rental_comments to authenticated;
create policy "People comment on live listings in their own name" on public.rental_comments for insert to authenticated
  with check (
    user_id = (select auth.uid()) and (select public.may_act())
    and exists (select from public.v_rental_items_card as card where card.id = rental_id)
  );

select public.keeps_words('public.rental_comments', 'text');
select public.keeps_comments('public.rental_comments', 'user_id', 50);

-- Comments here have no replies: what the owner writes answers everybody who has written since the owner's last words.
create function public.rental_tell_of_comment() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.tell_of_comment(owner_id, array(
    select distinct user_id from public.rental_comments as earlier
    where rental_id = item.id and new.user_id = owner_id and user_id <> owner_id and created_at > coalesce(
      (select max(created_at) from public.rental_comments where rental_id = item.id and user_id = owner_id and id <> new.id),
      '-infinity'
    )
  ), 'rentals', title, '/rentals/' || id)
  from public.rental_items as item where id = new.rental_id;
  return null;
end $$;
create trigger rental_tell_of_comment after insert on public.rental_comments
  for each row execute function public.rental_tell_of_comment();

-- Runs with the owner's rights, to search the descriptions, which it doesn't hand out. The page's ids are chosen first, as
-- a card's prices take long to work out.
create function public.rentals_browse(
  p_city_id text,
  p_category text default null,
  p_neighborhood_id text default null,
  p_max_price_paise bigint default null,
  p_available_now boolean default false,
  p_search text default null,
  p_offset integer default 0,
  p_limit integer default 20
) returns setof public.v_rental_items_card language plpgsql stable security definer
set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  level constant numeric := public.config_get_num('rentals_min_level_browse', 0);
  hits constant uuid[] := public.search_found('rentals', p_city_id, p_search);
begin
  if level > 0 then
    perform public.require_actor(level, p_staff_too => true);
  end if;
  return query
  select card.* from public.v_rental_items_card as card
  where card.id = any (array(
    select id from public.rental_listings
    where city_id = p_city_id and is_live and (hits is null or id = any (hits))
      and (p_category is null or category = p_category)
      and (p_neighborhood_id is null or neighborhood_id = p_neighborhood_id)
      -- People say what they would pay a day. A month's rent is compared by the day as well.
      and (p_max_price_paise is null
        or effective_price_paise <= p_max_price_paise * case effective_pricing_unit when 'month' then 30 else 1 end)
      and (p_available_now is not true or is_available_now)
    order by is_available_now desc, created_at desc, id
    offset greatest(p_offset, 0) limit least(greatest(p_limit, 0), 200)
  ))
  order by card.is_available_now desc, card.created_at desc, card.id;
end $$;

create view public.rental_contact_unlocks with (security_invoker) as
select id, item_id, user_id, expires_at, created_at from public.item_unlocks where module = 'rentals' and is_active;
grant select on public.rental_contact_unlocks to authenticated;

create view public.rental_saves with (security_invoker) as
select item_id as id, item_id as rental_id, user_id, created_at from public.item_saves where module = 'rentals';
grant select on public.rental_saves to anon, authenticated;

create function public.rental_unlocked_until(p_item_id uuid) returns timestamptz language sql stable set search_path = ''
return (select max(expires_at) from public.my_unlocks where module = 'rentals' and item_id = p_item_id);

-- A listing that is not live is still there for its owner, its renters and staff, and until their unlock ends for whoever has
-- paid for its contact, unless it was taken down. (In plpgsql, which plans it once and not
-- for each of an owner's listings.)
create function public.rental_is_shown(p_item_id uuid) returns boolean language plpgsql stable set search_path = '' as $$
begin
  return exists (select from public.v_rental_items_card where id = p_item_id)
    or exists (select from public.rental_items where id = p_item_id and (owner_id = auth.uid() or public.is_moderator(city_id)))
    or exists (select from public.rental_requests where item_id = p_item_id and renter_id = auth.uid())
    or exists (select from public.rental_items where id = p_item_id and taken_down_at is null)
      and public.rental_unlocked_until(p_item_id) is not null;
end $$;

-- The owner's terms as a renter reads and accepts them: with the fee for a late return, which the form asks for apart. The
-- app words its line in the reader's language.
create function public.rental_terms(p_item public.rental_items) returns text language sql stable set search_path = ''
return nullif(concat_ws(
  E'\n',
  (
    select format('Late return fee: %s a day', public.rupees_text(fee::numeric))
    from substring(p_item.specifications ->> 'late_fee_per_day_rupees' from '^[1-9]\d{0,5}$') as fee where fee is not null
  ),
  p_item.terms_text
), '');

-- Until when a listing, or one of its unit types, is promised to others, whether or not they have come for it; 'infinity' for a
-- stay that runs on after its last day. Null where it can be had while an unlock lasts: a room for a month, all else on some day.
create function public.rental_booked_until(p_item_id uuid, p_pricing_unit text, p_unit_id uuid default null) returns date
language plpgsql stable set search_path = '' as $$
begin
  if (
    select count(*) from public.rental_availability
    where rental_item_id = p_item_id and unit_id is not distinct from p_unit_id and blocked_date < public.india_day() + 30
  ) < (case p_pricing_unit when 'month' then 1 else 30 end) then
    return null;
  end if;
  return (
    select coalesce(min(end_date), 'infinity') from public.rental_requests as booking
    where item_id = p_item_id and (p_unit_id is null or unit_id = p_unit_id) and is_booked and freed_at is null
      and end_date > public.india_day() and not exists (
      select from public.rental_requests as next
      where next.item_id = p_item_id and next.unit_id is not distinct from booking.unit_id and next.is_booked
        and next.freed_at is null and next.start_date >= booking.end_date and next.start_date < booking.end_date + 30
    )
  );
end $$;

-- The one place that decides what of a listing the caller may know. Runs with the owner's rights, as do all below.
create function public.rentals_item_detail(p_item_id uuid) returns jsonb
language sql stable security definer set search_path = ''
return (
  select to_jsonb(listing) || jsonb_build_object(
    'deposit_mode', item.deposit_mode, 'payment_mode', item.payment_mode, 'grace_until', item.active_until,
    'is_taken_down', item.taken_down_at is not null,
    'has_access', has_access, 'has_deal', has_deal, 'unlock_expires_at', unlocked_until,
    'unlock_price_nc', public.rental_fee('unlock_listing', item.category, item.subcategory, item.city_id),
    'has_description', item.description_text is not null,
    'description_text', case when has_access then item.description_text end,
    'terms_text', case when is_own then item.terms_text when has_access then public.rental_terms(item) end,
    'specifications', case when has_access then item.specifications else listing.specifications end
      || jsonb_strip_nulls(jsonb_build_object('pickup_location', pickup)),
    'hidden_spec_count', (
      select count(*) from jsonb_each(item.specifications)
      where value not in ('null', '""', '[]') and not listing.specifications ? key and key not in (
        'pricing_unit', 'subcategory_id', 'schema_version', 'total_fee_nc', 'fee_per_month_nc', 'duration_months',
        'late_fee_per_day_rupees', 'description', 'house_rules', 'portfolio_note', 'daily_rate', 'monthly_rate', 'custom_name'
      )
    ),
    'owner_may_read', coalesce(
      (select verification_level from public.profiles where id = item.owner_id)
        >= public.config_get_num('rental_min_level_chat_open', 2),
      false
    ),
    'has_pickup_location', item.pickup_location is not null, 'pickup_location', pickup,
    'lat', case when is_own then item.lat end, 'lng', case when is_own then item.lng end,
    'comment_count', (select count(*) from public.rental_comments where rental_id = item.id),
    'waiting_count', waiting.people, 'is_waiting', waiting.is_among_them
  ) || case when booked_until is not null then jsonb_build_object(
    'is_available_now', false, 'is_booked', true, 'expected_free_on', coalesce(nullif(booked_until, 'infinity'), listing.expected_free_on)
  ) else '{"is_booked": false}' end
  from public.rental_listings as listing
  join public.rental_items as item on item.id = listing.id
  cross join public.rental_unlocked_until(p_item_id) as unlocked_until
  cross join lateral (select coalesce(item.owner_id = auth.uid(), false) as is_own) as reader
  -- Who has a deal here needs its terms and the place, whatever became of the unlock, the stock or the listing.
  cross join lateral (
    select coalesce(public.has_running_deal(auth.uid(), item.owner_id, 'rentals', item.id), false) as has_deal
  ) as deal
  cross join lateral (select is_own or has_deal or unlocked_until is not null as has_access) as access
  -- Whoever has paid already can still ask for later days.
  cross join lateral (
    select case when not has_access then public.rental_booked_until(item.id, item.pricing_unit) end as booked_until
  ) as booked
  cross join lateral (
    select case when is_own or has_deal or has_access and item.is_available_now and exists (
      select from public.profiles
      where profiles.id = auth.uid() and verification_level >= public.config_get_num('rental_min_level_contact', 2)
    ) then item.pickup_location end as pickup
  ) as place
  cross join (
    select count(*) as people, coalesce(bool_or(user_id = auth.uid()), false) as is_among_them
    from public.rental_waitlist where item_id = p_item_id and notified_at is null
  ) as waiting
  where listing.id = p_item_id and public.rental_is_shown(p_item_id)
);

create function public.rentals_get_full_item(p_item_id uuid) returns jsonb language plpgsql set search_path = '' as $$
declare
  item constant jsonb := public.rentals_item_detail(p_item_id);
begin
  if not (item ->> 'has_access')::boolean then
    raise exception 'rental_locked: This item is locked.' using errcode = 'PT403';
  end if;
  return item;
end $$;

create function public.rentals_my_items() returns jsonb language sql stable security definer set search_path = ''
return (
  select coalesce(jsonb_agg(public.rentals_item_detail(id) order by created_at desc, id), '[]')
  from public.rental_items where owner_id = auth.uid()
);

-- The cheapest first, as the listing's card has named that price. The owner sees them in their own order.
create function public.rentals_get_units(p_item_id uuid) returns jsonb
language sql stable security definer set search_path = ''
return (
  select coalesce(jsonb_agg(
    to_jsonb(unit) || jsonb_build_object(
      'units_available', unit.units_total - unit.units_occupied,
      'price_paise', public.rental_asked_rent(price_paise, item.owner_id, item.category, item.subcategory, item.city_id)
    ) order by case when item.owner_id is distinct from auth.uid() then price_paise end, sort_order, unit.id
  ), '[]')
  from public.rental_units as unit join public.rental_items as item on item.id = item_id
  where item_id = p_item_id and unit.is_active and public.rental_is_shown(p_item_id)
);

create function public.rentals_my_saved()
returns table (save_id uuid, rental_id uuid, state text, saved_at timestamptz, title text, photo text)
language sql stable security definer set search_path = ''
begin atomic
  select
    saved.id, saved.rental_id,
    case when is_live then 'live' when taken_down_at is null and item.owner_id is not null then 'paused' else 'removed' end,
    saved.created_at, item.title, item.photos[1]
  from public.rental_saves as saved
  join public.rental_items as item on item.id = saved.rental_id
  join public.rental_listings as listing on listing.id = item.id
  where saved.user_id = auth.uid()
  order by saved.created_at desc;
end;

-- With `p_item_id` it is the price of that listing, by its own item type and city.
create function public.rentals_get_unlock_price(
  p_category text default null, p_subcategory text default null, p_city_id text default null, p_item_id uuid default null
) returns integer language sql stable security definer set search_path = ''
return coalesce(
  (select public.rental_fee('unlock_listing', category, subcategory, city_id) from public.rental_items where id = p_item_id),
  public.rental_quoted_fee('unlock_listing', p_category, p_subcategory, p_city_id)
);

-- Whether an unlock would open anything, as the page says before it (src/rentals/detail/unlockPromises.ts).
create function public.rental_has_more(p_item_id uuid) returns boolean language sql stable set search_path = ''
return (
  select (detail ->> 'has_description')::boolean or (detail ->> 'hidden_spec_count')::integer > 0
    or (detail ->> 'has_pickup_location')::boolean or (detail ->> 'owner_may_read')::boolean
  from public.rentals_item_detail(p_item_id) as detail
);

-- `p_max_fee_nc` is the price that the caller was shown. A price of 0 leaves an unlock too, as a request needs one.
create function public.rentals_unlock_contact(p_item_id uuid, p_max_fee_nc integer default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  listing public.rental_listings;
begin
  perform public.require_actor(public.config_get_num('rentals_min_level_unlock', 1));
  select * into listing from public.rental_listings where id = p_item_id and is_live;
  if not found then
    perform public.refuse('rental_not_found', 'Item not found.', 404);
  elsif listing.owner_id = auth.uid() then
    perform public.refuse('rental_is_own', 'Cannot unlock own listing.');
  elsif public.rental_unlocked_until(listing.id) is null then
    perform public.refuse(
      case when public.rental_booked_until(listing.id, listing.pricing_unit) is not null then 'rental_booked' end,
      'It is promised to somebody else.', 409
    );
    perform public.refuse(case when not public.rental_has_more(listing.id) then 'nothing_to_unlock' end);
  end if;
  return public.unlock_item(
    'rentals', listing.id, listing.owner_id, 'rental_items',
    public.rental_fee('unlock_listing', listing.category, listing.subcategory, listing.city_id), listing.title,
    p_max_fee_nc, p_payee => 'ADMIN_NC_RENTALS_01', p_record_free => true
  );
end $$;

create function public.rentals_unlock_listing(p_item_id uuid, p_max_fee_nc integer default null) returns jsonb
language sql set search_path = ''
return public.rentals_unlock_contact(p_item_id, p_max_fee_nc);

-- Unlocks the owner's newest listing at its price, and none of the others.
create function public.rentals_unlock_owner(p_owner_id uuid, p_max_fee_nc integer default null) returns jsonb
language sql set search_path = ''
return public.rentals_unlock_contact(
  (select id from public.v_rental_items_card where owner_id = p_owner_id order by created_at desc, id limit 1), p_max_fee_nc
);

create function public.rentals_check_unlock(p_item_id uuid) returns jsonb
language sql stable security definer set search_path = ''
return (
  select jsonb_build_object('unlocked', until is not null, 'expires_at', until)
  from public.rental_unlocked_until(p_item_id) as until
);

grant execute on function
  public.rentals_browse, public.rentals_item_detail, public.rentals_get_units, public.rentals_get_unlock_price
to anon, authenticated;
grant execute on function
  public.rentals_get_full_item, public.rentals_my_items, public.rentals_my_saved, public.rentals_unlock_contact,
  public.rentals_unlock_listing, public.rentals_unlock_owner, public.rentals_check_unlock
to authenticated;
