-- What a seller does with a listing. The procedures run with the owner's rights, as nobody else writes listings.

-- Locks a listing of the caller's that has not been removed. A seller on hold only takes it off.
create function public.market_require_own(p_listing_id uuid, p_on_hold_too boolean default false)
returns public.market_listings language plpgsql set search_path = '' as $$
declare
  listing public.market_listings;
begin
  perform public.require_actor(0, 'market', p_on_hold_too => p_on_hold_too);
  select * into listing from public.market_listings where id = p_listing_id and seller_id = auth.uid() for no key update;
  perform public.refuse(case
    when not found then 'listing_not_yours'
    when listing.status = 'admin_removed' then 'listing_taken_down'
    when listing.status = 'removed' then 'listing_not_live'
  end);
  return listing;
end $$;

-- Stands before every road of the seller to `active`. The lock is that of post_begin(), so two roads wait for each other.
create function public.market_require_room(p_city_id text) returns void language plpgsql set search_path = '' as $$
declare
  cap constant numeric := public.app_config_number('marketplace_max_active_listings_per_city', 20);
begin
  perform pg_advisory_xact_lock(hashtextextended('post:' || auth.uid(), 0));
  if (
    select count(*) from public.market_listings where seller_id = auth.uid() and city_id = p_city_id and status = 'active'
  ) >= cap then
    perform public.refuse(
      'listing_quota_reached', format('You can keep %s live listings in one city.', cap), 409, jsonb_build_object('cap', cap)
    );
  end if;
end $$;

create function public.market_charge(p_listing public.market_listings, p_fee_nc integer, p_max_fee_nc integer)
returns void language sql set search_path = ''
begin atomic
  select public.charge(
    'market_listing:' || gen_random_uuid(), p_fee_nc, p_max_fee_nc, 'posting_fee', 'marketplace_listings', (p_listing).id,
    (p_listing).title
  );
end;

create function public.market_checked_photos(p_images text[], p_least integer) returns text[]
language plpgsql stable set search_path = '' as $$
declare
  photos constant text[] := (public.upload_urls(p_images, 'marketplace-photos'))[1:10];
begin
  perform public.refuse(case when cardinality(photos) < p_least then 'more_photos_needed' end);
  return photos;
end $$;

-- The answers that the category's form asks for; a required one that is missing refuses.
create function public.market_checked_fields(p_defs jsonb, p_given jsonb) returns jsonb
language plpgsql stable set search_path = '' as $$
declare
  answers constant jsonb := (
    select coalesce(jsonb_object_agg(def ->> 'id', answer), '{}')
    from jsonb_array_elements(p_defs) as def, lateral (select p_given -> (def ->> 'id')) as given (answer)
    where jsonb_typeof(answer) in ('string', 'number', 'boolean', 'array') and trim(answer #>> '{}') not in ('', '[]')
  );
  missing constant text := (
    select def ->> 'label' from jsonb_array_elements(p_defs) as def
    where def -> 'required' = 'true' and not answers ? (def ->> 'id') limit 1
  );
begin
  perform public.refuse(case when missing is not null then 'listing_field_required' end, format('%s is required.', missing));
  return answers;
end $$;

-- The labels are taken from the catalogue, whatever the phone sends.
create function public.marketplace_create_listing(
  p_city_id text, p_title text, p_description text default null, p_category_id text default null,
  p_category_label text default null, p_subcategory_id text default null, p_subcategory_label text default null,
  p_neighborhood_id text default null, p_locality text default null, p_price_inr integer default null,
  p_type text default 'product', p_condition text default 'used', p_is_negotiable boolean default true,
  p_pickup_location text default null, p_images text[] default '{}', p_contact_phone text default null,
  p_quantity integer default 1, p_fields jsonb default '{}', p_latitude double precision default null,
  p_longitude double precision default null, p_location_label text default null, p_title_lang text default null,
  p_description_lang text default null, p_form_key text default null, p_max_fee_nc integer default null
) returns uuid language plpgsql security definer set search_path = '' as $$
declare
  earlier_id constant uuid := public.post_begin('market', p_form_key);
  units constant integer := least(greatest(p_quantity, 1), 1000);
  pricing public.marketplace_category_pricing;
  category public.marketplace_categories;
  subcategory public.marketplace_subcategories;
  listing public.market_listings;
begin
  if earlier_id is not null then return earlier_id; end if;
  pricing := public.market_require_pricing(p_category_id);
  perform public.require_actor(pricing.min_verification_level, 'market');
  select * into category from public.marketplace_categories where id = p_category_id and is_active;
  select * into subcategory from public.marketplace_subcategories
  where category_id = category.id and id = p_subcategory_id and is_active;
  perform public.refuse(case
    when category.id is null or p_subcategory_id is not null and subcategory.id is null then 'category_not_priced'
    when coalesce(trim(p_title), '') = '' then 'listing_title_required'
  end);
  perform public.market_require_room(p_city_id);

  insert into public.market_listings (
    seller_id, city_id, neighborhood_id, locality, title, description, title_lang, description_lang,
    category_id, category_label, subcategory_id, subcategory_label, type, condition, is_negotiable, images,
    price_inr, pickup_location, latitude, longitude, location_label, fields,
    quantity_total, lifetime_stock_added, batches_paid, moderation_status
  )
  values (
    auth.uid(), p_city_id, (select id from public.neighborhoods where id = p_neighborhood_id and city_id = p_city_id),
    p_locality, trim(p_title), p_description, p_title_lang, p_description_lang,
    category.id, category.label, subcategory.id, subcategory.label,
    case p_type when 'service' then 'service' else 'product' end, coalesce(p_condition, 'used'),
    coalesce(p_is_negotiable, true), public.market_checked_photos(p_images, pricing.min_photos),
    p_price_inr, nullif(trim(p_pickup_location), ''), p_latitude, p_longitude,
    case when p_latitude is not null then left(p_location_label, 500) end,
    public.market_checked_fields(public.marketplace_field_defs(category.id, subcategory.id), p_fields),
    units, units, ceil(units / 10.0), case when pricing.requires_review then 'pending_review' else 'approved' end
  )
  returning * into listing;
  insert into public.marketplace_listing_contacts (listing_id, contact_phone) values (listing.id, p_contact_phone);
  perform public.market_charge(listing, pricing.listing_fee_nc * listing.batches_paid, p_max_fee_nc);
  perform public.post_done('market', p_form_key, listing.id);
  return listing.id;
end $$;

-- Over a block it only says that there is another, and once a day.
create function public.market_tell_of_place(p_offer public.marketplace_offers, p_place text) returns void
language sql set search_path = ''
begin atomic
  select public.market_card(
    p_offer, 'system', p_payload => jsonb_build_object('cause', 'place_changed', 'location', place)
  )
  from public.market_step_words(p_offer, p_place) as place;
  select public.market_tell(
    p_offer, (p_offer).buyer_id, 'marketplace_meetup_set', 'The meeting place has changed', 'मिलने की जगह बदल गई', place, place,
    p_once => case when public.blocked_between((p_offer).buyer_id, (p_offer).seller_id) then 'place' end
  )
  from public.market_step_words(p_offer, p_place) as place;
end;

-- What is not given stays as it is. `p_has_no_price` takes the price away, and `p_fields` are all the answers.
create function public.marketplace_edit_listing(
  p_listing_id uuid, p_title text default null, p_description text default null, p_price_inr integer default null,
  p_condition text default null, p_is_negotiable boolean default null, p_pickup_location text default null,
  p_images text[] default null, p_moves_pin boolean default false, p_latitude float8 default null,
  p_longitude float8 default null, p_location_label text default null, p_neighborhood_id text default null,
  p_has_no_price boolean default false, p_fields jsonb default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  listing constant public.market_listings := public.market_require_own(p_listing_id);
  edited public.market_listings;
  pricing public.marketplace_category_pricing;
  area public.neighborhoods;
begin
  select * into area from public.neighborhoods where id = p_neighborhood_id and city_id = listing.city_id;
  select * into pricing from public.marketplace_category_pricing where category_id = listing.category_id;
  perform public.refuse(case when p_price_inr not between 0 and 99999999 then 'offer_price_invalid' end);
  update public.market_listings
  set
    title = coalesce(nullif(trim(p_title), ''), title),
    description = nullif(coalesce(p_description, description), ''),
    price_inr = case when not p_has_no_price then coalesce(p_price_inr, price_inr) end,
    fields = case
      when p_fields is null then fields
      else public.market_checked_fields(public.marketplace_field_defs(category_id, subcategory_id), p_fields)
    end,
    condition = coalesce(p_condition, condition),
    is_negotiable = coalesce(p_is_negotiable, is_negotiable),
    neighborhood_id = coalesce(area.id, neighborhood_id),
    locality = coalesce(area.name, locality),
    pickup_location = nullif(coalesce(p_pickup_location, pickup_location), ''),
    -- Buyers pay for the place: an old pin goes with a seller who has moved, also where there is no new one.
    latitude = case when p_moves_pin then p_latitude else latitude end,
    longitude = case when p_moves_pin then p_longitude else longitude end,
    location_label = case when p_moves_pin then nullif(left(trim(p_location_label), 500), '') else location_label end,
    images = case
      when p_images is null or p_images = images then images else public.market_checked_photos(p_images, pricing.min_photos)
    end,
    updated_at = now()
  where id = listing.id returning * into edited;
  if pricing.requires_review and (edited.title, edited.description, edited.images, edited.fields)
    is distinct from (listing.title, listing.description, listing.images, listing.fields) then
    update public.market_listings set moderation_status = 'pending_review' where id = listing.id;
  end if;
  -- Who is on the way to the old place hears it. Where the two have agreed on one themselves, that stands.
  if (edited.pickup_location, edited.latitude, edited.longitude)
    is distinct from (listing.pickup_location, listing.latitude, listing.longitude) then
    perform public.market_tell_of_place(offer, coalesce(edited.pickup_location, edited.location_label))
    from public.marketplace_offers as offer where listing_id = listing.id and is_active and meetup_location is null;
  end if;
  return '{"ok": true}'::jsonb;
end $$;

create function public.marketplace_set_listing_contact(
  p_listing_id uuid, p_contact_phone text default null, p_contact_whatsapp text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  insert into public.marketplace_listing_contacts
  values ((public.market_require_own(p_listing_id)).id, p_contact_phone, p_contact_whatsapp)
  on conflict (listing_id) do update set contact_phone = p_contact_phone, contact_whatsapp = p_contact_whatsapp;
  return '{"ok": true}'::jsonb;
end $$;

create function public.marketplace_update_quantity(p_listing_id uuid, p_new_total integer, p_max_fee_nc integer default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  listing constant public.market_listings := public.market_require_own(p_listing_id);
  lifetime constant integer := listing.lifetime_stock_added + greatest(p_new_total - listing.quantity_total, 0);
  new_batches constant integer := greatest(ceil(lifetime / 10.0) - listing.batches_paid, 0);
  fee integer := 0;
  new_status text := listing.status;
begin
  perform public.refuse(case
    when coalesce(p_new_total, 0) not between 1 and 100000 then 'stock_invalid'
    when p_new_total < listing.quantity_sold + public.market_promised_units(listing.id) then 'stock_below_sold'
  end);
  if listing.status = 'sold_out' and p_new_total > listing.quantity_sold then
    perform public.market_require_room(listing.city_id);
    new_status := 'active';
  elsif listing.status in ('active', 'paused') and p_new_total = listing.quantity_sold then
    new_status := 'sold_out';
    perform public.market_end_offer(waiting, 'cancelled', p_cause => 'sold_out')
    from public.marketplace_offers as waiting where listing_id = listing.id and status = 'pending';
  end if;
  if new_batches > 0 then
    fee := new_batches * (public.market_require_pricing(listing.category_id)).listing_fee_nc;
    perform public.market_charge(listing, fee, p_max_fee_nc);
  end if;
  update public.market_listings
  set
    quantity_total = p_new_total, lifetime_stock_added = lifetime, batches_paid = batches_paid + new_batches,
    status = new_status
  where id = listing.id;
  return jsonb_build_object('ok', true, 'available', p_new_total - listing.quantity_sold, 'extra_fee_charged', fee);
end $$;

-- Takes a locked listing off the market. Its pending offers end; what is agreed runs on. Answers how many have ended.
create function public.market_withdraw(p_listing_id uuid, p_status text) returns integer
language plpgsql set search_path = '' as $$
declare
  cancelled integer;
begin
  update public.market_listings set status = p_status where id = p_listing_id;
  perform public.market_cancel(offer, p_cause => 'unlisted') from public.marketplace_offers as offer
  where listing_id = p_listing_id and status = 'pending';
  get diagnostics cancelled = row_count;
  return cancelled;
end $$;

create function public.marketplace_unlist(p_listing_id uuid) returns jsonb
language sql security definer set search_path = ''
return jsonb_build_object(
  'ok', true,
  'offers_cancelled', public.market_withdraw((public.market_require_own(p_listing_id, p_on_hold_too => true)).id, 'unlisted')
);

create function public.marketplace_quote_relist(p_listing_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  listing constant public.market_listings := public.market_require_own(p_listing_id);
  pricing public.marketplace_category_pricing;
  fee integer := 0;
begin
  -- Ending a pause is free.
  if listing.status = 'unlisted' then
    pricing := public.market_require_pricing(listing.category_id);
    fee := coalesce(pricing.relist_fee_nc, pricing.listing_fee_nc);
  end if;
  return (
    select jsonb_build_object('ok', true, 'fee_nc', fee, 'balance_nc', balance_paise, 'affordable', balance_paise >= fee)
    from public.wallets where id = public.user_wallet(auth.uid())
  );
end $$;

create function public.marketplace_relist(p_listing_id uuid, p_max_fee_nc integer default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  listing constant public.market_listings := public.market_require_own(p_listing_id);
  fee integer := 0;
begin
  perform public.require_actor(public.config_get_num('marketplace_min_level_post', 1), 'market');
  perform public.refuse(case when listing.quantity_sold >= listing.quantity_total then 'stock_needed' end);
  if listing.status <> 'active' then
    perform public.market_require_room(listing.city_id);
    fee := (public.marketplace_quote_relist(listing.id) ->> 'fee_nc')::integer;
    perform public.market_charge(listing, fee, p_max_fee_nc);
    update public.market_listings set status = 'active' where id = listing.id;
  end if;
  return jsonb_build_object('ok', true, 'fee_charged', fee);
end $$;

grant execute on function
  public.marketplace_create_listing, public.marketplace_edit_listing, public.marketplace_set_listing_contact,
  public.marketplace_update_quantity, public.marketplace_unlist, public.marketplace_quote_relist, public.marketplace_relist
to authenticated;

-- The seller pauses, resumes and removes by writing `status` in the view. `is_active` and `updated_at` follow from it.
create function public.market_write_status() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  listing public.market_listings;
begin
  if not old.is_mine then return null; end if;
  listing := public.market_require_own(old.id, p_on_hold_too => new.status in ('paused', 'removed'));
  if new.status = 'removed' then
    perform public.market_withdraw(listing.id, 'removed');
  elsif new.status is distinct from listing.status then
    perform public.refuse(case
      when array[listing.status, new.status] not in ('{active,paused}', '{paused,active}') then 'listing_status_refused'
    end);
    if new.status = 'active' then perform public.market_require_room(listing.city_id); end if;
    update public.market_listings set status = new.status where id = listing.id;
  end if;
  select * into new from public.marketplace_listings where id = listing.id;
  return new;
end $$;
create trigger market_write_status instead of update on public.marketplace_listings
  for each row execute function public.market_write_status();
grant update (status, is_active, updated_at) on public.marketplace_listings to authenticated;

-- When an account goes, its open offers end. Its listings go too, but for the bare ones that others' deals name.
create function public.market_release_person() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.market_end_offer(offer, 'cancelled', p_cause => 'account_closed') from public.marketplace_offers as offer
  where old.id in (buyer_id, seller_id) and (is_active or status = 'pending');
  -- The other party keeps what was said about an offer.
  update public.marketplace_messages set enquiry_id = null, buyer_id = null where buyer_id = old.id and offer_id is not null;
  delete from public.market_listings as listing
  where seller_id = old.id and not exists (select from public.marketplace_offers where listing_id = listing.id);
  delete from public.marketplace_listing_contacts
  where listing_id in (select id from public.market_listings where seller_id = old.id);
  update public.market_listings
  set
    status = 'removed', description = null, images = '{}', fields = '{}', pickup_location = null, location_label = null,
    latitude = null, longitude = null
  where seller_id = old.id;
  return old;
end $$;
create trigger market_release_person before delete on public.profiles
  for each row execute function public.market_release_person();
