-- The console's work on single rental listings. All that is granted runs with the owner's rights.

create function public.admin_rentals_search(
  p_city_id text default null, p_q text default null, p_owner text default null, p_listing_id text default null,
  p_category text default null, p_status text default 'available', p_date_from timestamptz default null,
  p_date_to timestamptz default null, p_sort text default 'recent', p_limit integer default 20, p_offset integer default 0
) returns jsonb language plpgsql stable security definer
set search_path = '' set plan_cache_mode = force_custom_plan as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select to_jsonb(hit) - 'place' from (
      select
        item.id, item.title, item.description_text, item.category, item.subcategory, item.city_id, item.neighborhood_id,
        item.pickup_location, item.is_active,
        -- The item's own status knows only whether its owner has paused it.
        case
          when item.taken_down_at is not null then 'removed'
          when not item.is_active or listing.is_live then item.status
          when item.active_until < public.india_day() then 'expired'
          else 'hidden'
        end as status, item.is_flagged, item.admin_note, item.photos, item.pricing_unit,
        item.price_per_day_paise, item.price_per_period_paise, item.security_deposit_paise, item.active_until,
        item.created_at, item.availability_state, item.unavailable_reason, item.units_total, item.is_available_now,
        listing.avg_rating, listing.expected_free_on, listing.listing_scope, listing.units_available,
        (
          select count(*) from public.rental_waitlist where item_id = item.id and notified_at is null
        ) as people_waiting,
        (select count(*) from public.rental_product_ratings where item_id = item.id) as review_count,
        (select count(*) from public.rental_units where item_id = item.id and rental_units.is_active) as unit_type_count,
        item.owner_id, owner.full_name as owner_name, owner.avatar_url as owner_avatar, owner.reputation as owner_reputation,
        owner.trust_rank as owner_trust, owner.verification_level as owner_vl, owner.home_city_id as owner_home_city,
        owner.is_banned as owner_banned,
        (select balance_paise from public.wallets where user_id = owner.id and currency = 'NC') as owner_wallet_nc,
        page.total as total_count, page.place
      from (
        select item.id, count(*) over () as total, row_number() over (order by
          case p_sort
            when 'price_low' then item.price_per_day_paise
            when 'price_high' then -item.price_per_day_paise
            when 'rating' then -listing.avg_rating
            when 'waiting' then -(
              select count(*) from public.rental_waitlist where item_id = item.id and notified_at is null
            )
          end,
          item.created_at desc, item.id
        ) as place
        from public.rental_items as item
        join public.rental_listings as listing on listing.id = item.id
        left join public.profiles as person on person.id = item.owner_id
        where (p_city_id is null or item.city_id = p_city_id)
          and (p_category is null or p_category in (item.category, item.subcategory))
          and (p_q is null or strpos(lower(concat_ws(' ', item.title, item.description_text)), lower(trim(p_q))) > 0)
          and (p_listing_id is null or strpos(item.id::text, lower(trim(p_listing_id))) > 0)
          and public.is_searched_person(person, p_owner)
          and item.created_at between coalesce(p_date_from, '-infinity') and coalesce(p_date_to, 'infinity')
          and case p_status
            when 'available' then listing.is_live
            when 'paused' then not item.is_active
            when 'inactive' then not listing.is_live
            when 'flagged' then item.is_flagged
            when 'unavailable' then not item.is_available_now
            else true
          end
        order by place offset greatest(p_offset, 0) limit least(greatest(p_limit, 0), 1000)
      ) as page
      join public.rental_items as item on item.id = page.id
      join public.rental_listings as listing on listing.id = item.id
      left join public.profiles as owner on owner.id = item.owner_id
      order by page.place
    ) as hit
  ));
end $$;

-- Running bookings go on.
create function public.rental_take_down(p_item_id uuid, p_reason text default null) returns void language sql set search_path = ''
begin atomic
  with taken as (
    update public.rental_items set is_active = false, taken_down_at = now()
    where id = p_item_id and taken_down_at is null returning owner_id, title
  )
  select public.notify(
    owner_id, 'system', 'rental_taken_down', 'Your listing was taken down', concat_ws(' · ', title, told.en),
    'आपकी लिस्टिंग हटा दी गई', concat_ws(' · ', title, told.hi), jsonb_build_object('deep_link', '/rentals/' || p_item_id)
  )
  from taken, public.reason_or_support(p_reason) as told where owner_id is not null;
end;

-- Also counts it against the owner, once.
create function public.rental_strike_listing(p_item_id uuid, p_reason text default null) returns void language sql set search_path = ''
begin atomic
  select public.rental_take_down(p_item_id, p_reason);
  select public.change_standing(
    owner_id, 'listing_removed', p_module => 'rentals', p_item_id => id, p_key => 'listing_removed:' || id, p_is_strike => true
  )
  from public.rental_items where id = p_item_id;
end;

-- Whether the caller has rented a listing, so that what becomes of it concerns them.
create function public.rental_is_renter(p_item_id uuid) returns boolean language sql stable set search_path = ''
return exists (
  select from public.rental_requests where item_id = p_item_id and renter_id = auth.uid() and approved_at is not null
);

create function public.admin_rentals_moderate(
  p_item_id uuid, p_action text, p_reason text default null, p_note text default null, p_seen_stage text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  item public.rental_items;
begin
  perform public.require_admin();
  perform from public.rental_items where id = p_item_id for no key update;
  perform public.refuse(case when not found then 'rental_not_found' end, 'Item not found.', 404);
  perform public.refuse_own_matter(public.rental_is_renter(p_item_id));
  perform public.require_waiting('rentals', p_item_id, p_seen_stage);
  case p_action
    when 'unlist' then perform public.rental_strike_listing(p_item_id, p_reason);
    when 'relist' then perform public.refuse(
      case when not public.bring_back('rentals', p_item_id) then 'owner_paused' end, 'Its owner has paused it.'
    );
    when 'flag', 'unflag' then update public.rental_items set is_flagged = p_action = 'flag' where id = p_item_id;
    when 'mark_available', 'mark_unavailable' then
      update public.rental_items set availability_state = substr(p_action, 6), unavailable_reason = null, expected_free_on = null
      where id = p_item_id;
    when 'add_note' then update public.rental_items set admin_note = nullif(left(trim(p_note), 2000), '') where id = p_item_id;
    else perform public.refuse('unknown_action', 'There is no such action.');
  end case;
  select * into item from public.rental_items where id = p_item_id;
  perform public.audit('rentals', p_action, item.id::text, item.owner_id, coalesce(p_reason, p_note));
  return jsonb_build_object('ok', true, 'availability_state', item.availability_state, 'is_available_now', item.is_available_now);
end $$;

create function public.admin_rentals_penalize(
  p_item_id uuid, p_nc_amount numeric default 0, p_reputation_amount numeric default 0, p_reason text default null,
  p_key text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  perform public.refuse_own_matter(public.rental_is_renter(p_item_id));
  return public.penalize_poster(
    'rentals', p_item_id, (select owner_id from public.rental_items where id = p_item_id), 'rental_items',
    p_nc_amount, p_reputation_amount, p_reason, p_key
  );
end $$;

-- Money movements and audit entries stay.
create function public.rentals_admin_delete_item(p_item_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  item public.rental_items;
  threads uuid[];
  renters uuid[];
  wiped jsonb;
begin
  perform public.require_admin();
  select * into item from public.rental_items where id = p_item_id for update;
  perform public.refuse(case when not found then 'rental_not_found' end, 'Item not found.', 404);
  perform public.refuse_own_matter(public.rental_is_renter(item.id));
  perform from public.rental_requests where item_id = item.id for update;
  if exists (select from public.rental_requests where item_id = item.id and is_booked)
    or exists (select from public.rental_disputes where item_id = item.id and resolved_at is null)
  then
    perform public.refuse('rental_in_use', 'A booking is running or a dispute is live. Take the listing down instead.', 409);
  end if;
  wiped := jsonb_build_object(
    'requests', (select count(*) from public.rental_requests where item_id = item.id),
    'ratings', (select count(*) from public.rental_product_ratings where item_id = item.id),
    'signals', (select count(*) from public.rental_signals where item_id = item.id),
    'comments', (select count(*) from public.rental_comments where rental_id = item.id),
    'photo_hashes', (select count(*) from public.rental_photo_hashes where item_id = item.id),
    'events', (select count(*) from public.rental_events where item_id = item.id),
    'saves', (select count(*) from public.item_saves where module = 'rentals' and item_id = item.id),
    'unlocks', (select count(*) from public.item_unlocks where module = 'rentals' and item_id = item.id)
  );
  select coalesce(array_agg(id), '{}'), coalesce(array_agg(distinct renter_id) filter (where renter_id is not null), '{}')
  into threads, renters from public.rental_requests where item_id = item.id;
  perform public.forget_listing_chats('rental', item.id, threads, renters || item.owner_id, '/rentals');
  delete from public.rental_events where item_id = item.id;
  delete from public.item_unlocks where module = 'rentals' and item_id = item.id;
  delete from public.rental_items where id = item.id;
  perform public.notify(
    item.owner_id, 'rentals', 'rental_deleted', 'Your listing was deleted', concat_ws(' · ', item.title, told.en),
    'आपकी लिस्टिंग मिटा दी गई', concat_ws(' · ', item.title, told.hi), p_awaited => true
  )
  from public.reason_or_support(null) as told;
  perform public.notify_many(
    renters, 'rentals', 'rental_deleted', 'A listing was removed', item.title, 'एक लिस्टिंग हटा दी गई', item.title,
    p_awaited => true
  );
  perform public.audit('rentals', 'item_delete', item.id::text, item.owner_id, item.title, wiped);
  return jsonb_build_object('ok', true, 'wiped', wiped);
end $$;

grant execute on function
  public.admin_rentals_search, public.admin_rentals_moderate, public.admin_rentals_penalize, public.rentals_admin_delete_item
to authenticated;
