-- How many bookings a listing, or each of its unit types, can have on one day. What the owner has marked as taken by
-- hand is let outside the app and doesn't count; one booking is always the owner's to approve, as nobody knows for how
-- long the others stay away.
create view public.rental_capacity as
select
  item_id, unit_id,
  greatest(1, units_total - greatest(0, units_occupied - (
    select count(*) from public.rental_requests as request
    where request.item_id = stock.item_id and request.unit_id is not distinct from stock.unit_id
      and is_booked and picked_up_at is not null and freed_at is null
  ))) as bookings
from (
  select id as item_id, null::uuid as unit_id, units_total, units_occupied
  from public.rental_items where inventory_mode <> 'units'
  union all
  select item_id, id, units_total, units_occupied from public.rental_units where is_active
) as stock;

-- A stay by the month runs on after the months that were asked for, so it holds all days to come until somebody has marked
-- it as complete.
create view public.rental_full_days as
select stock.item_id, stock.unit_id, start_date + nth as day
from public.rental_capacity as stock
join public.rental_requests as request
  on request.item_id = stock.item_id and request.unit_id is not distinct from stock.unit_id
    and is_booked and freed_at is null
cross join lateral (
  select case
    when status in ('active', 'handoff_unverified') and flow_bucket = 'long_term' and first_completed_at is null
      then greatest(end_date, (select public.india_day()) + 730)
    else end_date
  end as held_until
) as stay
cross join generate_series(0, held_until - start_date - 1) as nth
group by stock.item_id, stock.unit_id, start_date + nth
having count(*) >= min(stock.bookings);

-- The days to come on which no stock is left: of one unit type or, without `unit_id`, of the whole listing. Runs with the
-- owner's rights, as it counts bookings that only their parties see.
create view public.rental_availability with (security_barrier) as
select item_id as rental_item_id, unit_id, day as blocked_date, 'rented' as reason
from (
  select item_id, unit_id, day from public.rental_full_days
  union all
  select item_id, null, day from public.rental_full_days as full_day
  where unit_id is not null
  group by item_id, day
  having count(*) = (select count(*) from public.rental_units where item_id = full_day.item_id and is_active)
) as blocked
where day >= (select public.india_day());
grant select on public.rental_availability to anon, authenticated;

-- The caller holds the listing's lock.
create function public.rental_require_days(p_item_id uuid, p_unit_id uuid, p_start date, p_end date) returns void
language sql set search_path = ''
return public.refuse(
  case when exists (
    select from public.rental_full_days
    where item_id = p_item_id and unit_id is not distinct from p_unit_id and day >= p_start and day < p_end
  ) then 'rental_dates_taken' end,
  'These dates are already booked.', 409
);

-- Tells those who wait, once and only when they can ask: where only one unit type has turned free, those whom it may suit, else
-- all but those whose own type is still full. (`rental_has_more` is null for a timed job where guests may not browse.)
create function public.rental_tell_waiting(p_item_id uuid, p_unit_id uuid default null) returns void
language plpgsql set search_path = '' as $$
declare
  listing record;
  people uuid[];
begin
  if not exists (select from public.rental_waitlist where item_id = p_item_id and notified_at is null) then return; end if;
  select owner_id, title, pricing_unit into listing from public.rental_listings
  where id = p_item_id and is_live and is_available_now and public.rental_has_more(id) is not false
    and public.rental_booked_until(id, pricing_unit) is null;
  if not found then return; end if;
  with told as (
    update public.rental_waitlist set notified_at = now()
    where item_id = p_item_id and notified_at is null and case
        when unit_id is null or unit_id = p_unit_id then true
        when p_unit_id is null then public.rental_booked_until(p_item_id, listing.pricing_unit, unit_id) is null and not exists (
          select from public.rental_units where id = rental_waitlist.unit_id and is_active and units_occupied >= units_total
        )
      end
      and not public.blocked_between(user_id, listing.owner_id)
    returning user_id
  )
  select array_agg(user_id) into people from told;
  if people is not null then
    perform public.notify_many(
      people, 'rentals', 'rental_available', 'You can ask for ' || listing.title || ' now', 'You were waiting for it.',
      'अब आप पूछ सकते हैं: ' || listing.title, 'आपको इसी का इंतज़ार था।',
      jsonb_build_object('deep_link', '/rentals/' || p_item_id, 'item_id', p_item_id), p_awaited => true
    );
  end if;
end $$;

create function public.rental_item_stamp() returns trigger language plpgsql set search_path = '' as $$
begin
  new.updated_at := now();
  -- The listing outlives its owner's account, for its renters' sake. The owner's address doesn't.
  if new.owner_id is null then
    new.pickup_location := null;
    new.lat := null;
    new.lng := null;
  end if;
  return new;
end $$;
create trigger rental_item_stamp before update on public.rental_items
  for each row execute function public.rental_item_stamp();

-- A trigger, so that no road by which a listing turns live or free can forget it. Runs with the owner's rights, as the
-- deletion of an account reaches it too.
create function public.rental_item_changed() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  if old.is_pulled
    or not (old.is_available_now and old.is_active and old.taken_down_at is null and old.active_until >= public.india_day())
  then
    perform public.rental_tell_waiting(new.id);
  end if;
  return null;
end $$;
create trigger rental_item_changed after update on public.rental_items
  for each row execute function public.rental_item_changed();

-- Whoever waits for an owner whose ID had to be checked hears of it here.
create function public.rental_owner_checked() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.rental_tell_waiting(id) from public.rental_items where owner_id = new.id;
  return null;
end $$;
create trigger rental_owner_checked after update of verification_level on public.profiles
  for each row when (new.verification_level > old.verification_level) execute function public.rental_owner_checked();

create function public.rental_sum_units() returns trigger language plpgsql set search_path = '' as $$
begin
  update public.rental_items set units_total = total, units_occupied = occupied
  from (
    select sum(units_total) as total, sum(units_occupied) as occupied
    from public.rental_units where item_id = coalesce(new.item_id, old.item_id) and is_active
  ) as sums
  where id = coalesce(new.item_id, old.item_id) and total > 0;
  if old.units_occupied = old.units_total and new.units_occupied < new.units_total and new.is_active then
    perform public.rental_tell_waiting(new.item_id, new.id);
  end if;
  return null;
end $$;
create trigger rental_sum_units after insert or update or delete on public.rental_units
  for each row execute function public.rental_sum_units();

-- Whether a listing is live is decided when it is read: it expires, or its category is switched off or on. This only has
-- the triggers of `rental_items` keep `live_items` and the search in step.
create function public.rentals_follow_live() returns integer language plpgsql set search_path = '' as $$
declare
  moved integer;
begin
  update public.rental_items set is_active = is_active where id in (
    select id from public.rental_listings left join public.live_items on module = 'rentals' and item_id = id
    where is_live <> (item_id is not null) limit 100
  );
  get diagnostics moved = row_count;
  return moved;
end $$;
insert into public.timed_jobs (name, every) values ('rentals_follow_live', '1 hour');

create function public.rental_category_switched() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.run_job_soon('rentals_follow_live');
  return null;
end $$;
create trigger rental_category_switched after update on public.rental_categories
  for each row when (old.is_active <> new.is_active) execute function public.rental_category_switched();

-- The first line of every procedure by which an owner changes a listing. Locks it. An owner on hold only takes it off.
create function public.rental_own_item(p_item_id uuid, p_on_hold_too boolean default false) returns public.rental_items
language plpgsql set search_path = '' as $$
declare
  item public.rental_items;
begin
  perform public.require_actor(p_on_hold_too => p_on_hold_too);
  select * into item from public.rental_items where id = p_item_id for no key update;
  if not found then
    perform public.refuse('rental_not_found', 'Item not found.', 404);
  elsif item.owner_id is distinct from auth.uid() then
    perform public.refuse('rental_not_own', 'Only the owner can change this listing.', 403);
  elsif item.taken_down_at is not null then
    perform public.refuse('rental_taken_down', 'This listing was removed by the Nuvato team.', 403);
  end if;
  return item;
end $$;

create function public.rental_stock_reply(p_item_id uuid) returns jsonb language sql stable set search_path = ''
return (select to_jsonb(stock) || '{"ok": true}' from public.v_rental_item_inventory as stock where item_id = p_item_id);

create function public.rental_require_count(p_total integer, p_occupied integer) returns void
language plpgsql set search_path = '' as $$
begin
  if p_total is null or p_total not between 1 and 500 then
    perform public.refuse('rental_count_invalid', 'The total must be between 1 and 500.');
  elsif p_occupied is null or p_occupied < 0 then
    perform public.refuse('rental_count_invalid', 'The occupied count cannot be negative.');
  elsif p_occupied > p_total then
    perform public.refuse(
      'rental_too_many_taken', format('You have %s of these and cannot mark %s as taken.', p_total, p_occupied), 400,
      jsonb_build_object('total', p_total, 'taken', p_occupied)
    );
  end if;
end $$;

-- Fewer are taken than rentals run, by the owner's count or as one goes out anew: those that were to end first are back. When
-- they are closed later, they free nothing a second time. One that is being closed at this moment is left to that. Before its
-- last day a rental goes on all the same: it may be another that has come back early.
create function public.rental_note_freed(p_item_id uuid, p_unit_id uuid, p_occupied integer) returns void
language sql set search_path = ''
begin atomic
  update public.rental_requests
  set
    freed_at = now(), still_out_at = null,
    status = case when flow_bucket = 'short_term' and end_date <= public.india_day() then 'return_initiated' else status end,
    return_initiated_at = case
      when flow_bucket = 'short_term' and end_date <= public.india_day() then coalesce(return_initiated_at, now())
      else return_initiated_at
    end
  where id in (
    select id from public.rental_requests
    where item_id = p_item_id and unit_id is not distinct from p_unit_id
      and is_booked and picked_up_at is not null and freed_at is null
    order by end_date, picked_up_at
    limit greatest(0, (
      select count(*) from public.rental_requests
      where item_id = p_item_id and unit_id is not distinct from p_unit_id
        and is_booked and picked_up_at is not null and freed_at is null
    ) - p_occupied)
    for no key update skip locked
  );
end;

-- Makes the list a listing's unit types. Those that are stored keep their ids and how many of them are taken, which a
-- pickup may have changed since the owner's screen read them; one that a request names is only deactivated.
create function public.rental_store_units(p_item_id uuid, p_units jsonb) returns void language plpgsql set search_path = '' as $$
declare
  given public.rental_units;
  taken integer;
  kept uuid[] := '{}'::uuid[];
begin
  if jsonb_typeof(p_units) is distinct from 'array' then
    perform public.refuse('rental_units_needed');
  elsif jsonb_array_length(p_units) > 30 then
    perform public.refuse('rental_too_many_types', 'A listing can have at most 30 types.');
  end if;
  for given in select * from jsonb_populate_recordset(null::public.rental_units, p_units) where is_active is not false loop
    if coalesce(btrim(given.label), '') = '' then
      perform public.refuse('rental_type_unnamed', 'Every unit type needs a name.');
    elsif coalesce(given.units_total, 0) not between 1 and 500 then
      perform public.refuse('rental_type_count_invalid', 'Each unit type must have between 1 and 500 units.');
    elsif coalesce(given.price_paise, 0) <= 0 or given.security_deposit_paise < 0 then
      perform public.refuse('rental_price_needed');
    end if;
    select units_occupied into taken from public.rental_units where id = given.id and item_id = p_item_id;
    if not found then
      given.id := gen_random_uuid();
      taken := coalesce(given.units_occupied, 0);
    end if;
    perform public.rental_require_count(given.units_total, taken);
    kept := kept || given.id;

    insert into public.rental_units (
      id, item_id, label, unit_kind, specs, price_paise, security_deposit_paise, units_total, units_occupied, sort_order
    )
    values (
      given.id, p_item_id, btrim(given.label), coalesce(given.unit_kind, 'unit'), coalesce(given.specs, '{}'),
      given.price_paise, given.security_deposit_paise, given.units_total, taken, cardinality(kept) * 10
    )
    on conflict (id) do update set
      label = excluded.label, specs = excluded.specs, price_paise = excluded.price_paise,
      security_deposit_paise = excluded.security_deposit_paise, units_total = excluded.units_total,
      sort_order = excluded.sort_order, is_active = true;
  end loop;
  perform public.refuse(case when kept = '{}' then 'rental_units_needed' end);

  -- The form says "no deposit" of the listing itself, although a type may ask for one.
  update public.rental_items set deposit_mode = 'direct'
  where id = p_item_id and deposit_mode = 'none' and exists (
    select from public.rental_units where id = any (kept) and security_deposit_paise > 0
  );
  delete from public.rental_units as unit
  where item_id = p_item_id and id <> all (kept) and not exists (select from public.rental_requests where unit_id = unit.id);
  update public.rental_units set is_active = false where item_id = p_item_id and id <> all (kept) and is_active;
end $$;

-- Gives the running requests of a listing that had no types so far to its new ones: each to a type of its price, or else
-- to the one with the most room, so that they go on to hold their stock and days.
create function public.rental_sort_into_types(p_item_id uuid) returns void language plpgsql set search_path = '' as $$
declare
  request public.rental_requests;
begin
  for request in
    select * from public.rental_requests
    where item_id = p_item_id and unit_id is null and not is_closed and start_date is not null
    order by picked_up_at, is_booked desc, created_at
  loop
    update public.rental_requests set unit_id = (
      select unit.id from public.rental_units as unit
      where item_id = p_item_id and is_active
      order by price_paise = coalesce(request.own_price_paise, request.unit_price_paise) desc, units_total - (
        select count(*) from public.rental_requests where unit_id = unit.id and is_booked
      ) desc, sort_order
      limit 1
    )
    where id = request.id;
  end loop;
  -- What the owner has counted as taken may hold these already.
  update public.rental_units as unit set units_occupied = least(units_total, greatest(units_occupied, (
    select count(*) from public.rental_requests
    where unit_id = unit.id and is_booked and picked_up_at is not null and freed_at is null
  )))
  where item_id = p_item_id and is_active;
end $$;

-- The owner's procedures run with the owner's rights: no phone writes a listing itself.
create function public.rentals_units_replace(p_item_id uuid, p_units jsonb) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  item constant public.rental_items := public.rental_own_item(p_item_id);
  had_types constant boolean := item.inventory_mode = 'units';
begin
  if not had_types and public.rentals_category_schema(item.category, item.subcategory) ->> 'inventory_mode' <> 'units' then
    perform public.refuse('rental_has_no_unit_types');
  end if;
  perform public.rental_store_units(p_item_id, p_units);
  if not had_types then
    update public.rental_items set inventory_mode = 'units' where id = item.id;
    perform public.rental_sort_into_types(item.id);
  end if;
  return public.rental_stock_reply(p_item_id);
end $$;

create function public.rentals_unit_set_occupied(p_unit_id uuid, p_occupied integer) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  item constant public.rental_items := public.rental_own_item(
    (select item_id from public.rental_units where id = p_unit_id and is_active)
  );
begin
  perform public.rental_require_count((select units_total from public.rental_units where id = p_unit_id), p_occupied);
  update public.rental_units set units_occupied = p_occupied where id = p_unit_id;
  perform public.rental_note_freed(item.id, p_unit_id, p_occupied);
  return public.rental_stock_reply(item.id);
end $$;

create function public.rentals_item_set_units(p_item_id uuid, p_total integer, p_occupied integer default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  item constant public.rental_items := public.rental_own_item(p_item_id);
  occupied constant integer := coalesce(p_occupied, item.units_occupied);
begin
  perform public.refuse(case when item.inventory_mode = 'units' then 'rental_has_unit_types' end);
  perform public.rental_require_count(p_total, occupied);
  update public.rental_items set units_total = p_total, units_occupied = occupied where id = item.id;
  perform public.rental_note_freed(item.id, null, occupied);
  return public.rental_stock_reply(item.id);
end $$;

create function public.rentals_set_availability(
  p_item_id uuid, p_state text, p_reason text default null, p_expected_free_on date default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.rental_own_item(p_item_id, p_on_hold_too => p_state = 'unavailable');
  if coalesce(p_state, '') not in ('available', 'unavailable') then
    perform public.refuse('rental_state_invalid', 'State must be available or unavailable');
  end if;
  update public.rental_items
  set
    availability_state = p_state,
    unavailable_reason = case p_state when 'unavailable' then nullif(left(btrim(p_reason), 200), '') end,
    expected_free_on = case p_state when 'unavailable' then p_expected_free_on end
  where id = p_item_id;
  return public.rental_stock_reply(p_item_id);
end $$;

-- For what is taken, or can't be asked for until its owner's ID is checked. Runs with the owner's rights, to count the others
-- who wait.
create function public.rentals_waitlist_join(p_item_id uuid, p_unit_id uuid default null, p_note text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  listing record;
begin
  perform public.require_actor();
  select owner_id, title into listing from public.rental_listings where id = p_item_id and is_live;
  if not found then
    perform public.refuse('rental_not_found', 'Item not found.', 404);
  elsif listing.owner_id = auth.uid() then
    perform public.refuse('rental_is_own', 'Owner cannot request own item.');
  end if;
  insert into public.rental_waitlist (item_id, user_id, unit_id, note)
  values (
    p_item_id, auth.uid(), (select id from public.rental_units where id = p_unit_id and item_id = p_item_id), left(p_note, 500)
  )
  on conflict (item_id, user_id) do update set unit_id = excluded.unit_id, note = excluded.note, notified_at = null;
  perform public.notify(
    listing.owner_id, 'rentals', 'rental_wanted', 'Somebody wants to rent this',
    listing.title || ': they can ask you once your ID is checked.', 'किसी को यह किराये पर चाहिए',
    listing.title || ': आपकी ID की जाँच होते ही वे आपसे पूछ सकेंगे।', '{"screen": "VerifyAccount", "focusLevel": 2}',
    p_key => 'rental_wanted:' || p_item_id
  ) where not public.rental_has_more(p_item_id);
  return public.rental_stock_reply(p_item_id);
end $$;

create function public.rentals_waitlist_leave(p_item_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  delete from public.rental_waitlist where item_id = p_item_id and user_id = auth.uid();
  return coalesce(public.rental_stock_reply(p_item_id), '{"ok": true}');
end $$;

grant execute on function
  public.rentals_units_replace, public.rentals_unit_set_occupied, public.rentals_item_set_units,
  public.rentals_set_availability, public.rentals_waitlist_join, public.rentals_waitlist_leave
to authenticated;
