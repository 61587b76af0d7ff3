-- Listings as anybody may see them. It runs with the owner's rights, as the table itself is open to nobody. What has its
-- price leaves the database for the seller, for admins, and for a buyer while an unlock or a deal runs. Filters and
-- orders find no more than the reader sees. Parties and savers still see what is no longer live.
create view public.marketplace_listings as
select
  listing.id, listing.seller_id,
  case when (select auth.uid()) is not null or seller.profile_visibility = 'public' then seller.full_name end as seller_name,
  listing.city_id, listing.neighborhood_id, listing.locality,
  listing.title, listing.description, listing.title_lang, listing.description_lang,
  listing.category_id, listing.category_id as category, listing.category_label,
  listing.subcategory_id, listing.subcategory_label,
  listing.type, listing.condition, listing.is_negotiable, listing.payment_mode, listing.images,

  is_mine, is_unlocked, sees_contact,
  case when is_unlocked or listing.price_inr = 0 then listing.price_inr end as price_inr,
  band.label as price_band, band.low as price_band_low, band.high as price_band_high,
  case when sees_contact then listing.pickup_location end as pickup_location,
  case when sees_contact then listing.location_label end as location_label,
  case when sees_contact then listing.latitude end as latitude,
  case when sees_contact then listing.longitude end as longitude,
  listing.latitude is not null as has_map_pin, listing.pickup_location is not null as has_meeting_place,
  exists (
    select from public.marketplace_listing_contacts
    where listing_id = listing.id and num_nonnulls(contact_phone, contact_whatsapp) > 0
  ) as has_phone,
  -- By today's definitions: a field that is locked later is masked at once, and a removed one reaches no buyer.
  case when is_mine or by_admin then listing.fields else (
    select coalesce(jsonb_object_agg(def ->> 'id', listing.fields -> (def ->> 'id')), '{}')
    from jsonb_array_elements(public.marketplace_field_defs(listing.category_id, listing.subcategory_id)) as def
    where listing.fields ? (def ->> 'id') and (is_unlocked or def -> 'locked' is distinct from 'true')
  ) end as fields,

  listing.quantity_total, listing.quantity_sold, listing.lifetime_stock_added, listing.batches_paid,
  listing.status, listing.is_active,
  case when is_mine or by_admin then listing.moderation_status end as moderation_status,
  case when by_admin then listing.admin_notes end as admin_notes,
  case when by_admin then listing.report_count end as report_count,
  listing.rating_avg, listing.rating_count, listing.offer_count, listing.view_count,
  listing.created_at, listing.updated_at
from public.market_listings as listing
-- A price lies in one band. Without the limit the planner expects few rows, and sorts the city for one page.
left join lateral (select * from public.market_price_bands where prices @> listing.price_inr limit 1) as band on true
left join public.profiles as seller on seller.id = listing.seller_id
cross join lateral (
  select
    coalesce(listing.seller_id = (select auth.uid()), false) as is_mine,
    (select public.is_admin()) as by_admin,
    coalesce((select verification_level from public.profiles where id = (select auth.uid())), 0) as level
  offset 0 -- or it would be worked out anew for every column
) as reader
-- Whoever has an agreed deal here that hasn't ended needs its price, place and numbers, whatever became of the unlock, the
-- listing or their level: as `has_running_deal` says, but in line.
cross join lateral (
  select listing.id in (
    select listing_id from public.marketplace_offers
    where buyer_id = (select auth.uid()) and is_running
  ) as has_deal
) as deal
-- An offer that waits opens it like an unlock, and a sale does for ever: regulars come back, and pay for nothing twice. So does
-- what the clock has ended because both forgot to say that it was done. None of them opens what was taken down: the number may
-- be a swindler's.
cross join lateral (
  select is_mine or by_admin or has_deal or listing.status <> 'admin_removed' and listing.id in (
    select item_id from public.my_unlocks where module = 'market'
    union all
    select listing_id from public.marketplace_offers
    where buyer_id = (select auth.uid())
      and (status = 'pending' or completed_at is not null or may_object_until is not null and denied_at is null)
      and seller_id not in (select person_id from public.my_blocks where is_theirs)
  ) as is_unlocked
) as paid
cross join lateral (
  select is_mine or by_admin or has_deal
    or is_unlocked and level >= (select public.config_get_num('marketplace_min_level_contact', 1)) as sees_contact
) as access
where is_mine or by_admin
  or listing.is_active and level >= (select public.config_get_num('marketplace_min_level_browse', 0))
  or listing.went_live_at is not null and listing.id in (
    select listing_id from public.marketplace_offers where buyer_id = (select auth.uid())
    union all
    select item_id from public.item_unlocks where user_id = (select auth.uid()) and module = 'market'
    union all
    select item_id from public.item_saves
    where user_id = (select auth.uid()) and module = 'market' and not listing.is_active
  );
grant select on public.marketplace_listings to anon, authenticated;

-- The shared tables under the names and columns of this module.
create view public.marketplace_saved with (security_invoker) as
select item_id as id, user_id, item_id as listing_id, created_at from public.item_saves where module = 'market';
create view public.marketplace_reports with (security_invoker) as
select id, item_id as listing_id, city_id, reporter_id, reason, details as description, status, decided_at, created_at
from public.item_reports where module = 'market' and kind = 'item';
create view public.marketplace_chat_unlocks with (security_invoker) as
select
  id, item_id as listing_id, user_id, fee_nc as chat_unlock_nc, created_at as unlocked_at, expires_at,
  created_at + public.config_get_num('marketplace_unlock_dispute_hours', 48) * interval '1 hour' as dispute_deadline
from public.item_unlocks where module = 'market' and is_active;
grant select on public.marketplace_saved, public.marketplace_reports, public.marketplace_chat_unlocks to authenticated;

-- No foreign key leads to a view, so these let `marketplace_listings(…)` be embedded, masked as the reader sees it.
create function public.marketplace_listings(public.marketplace_offers) returns setof public.marketplace_listings
language sql stable rows 1 set search_path = '' as 'select * from public.marketplace_listings where id = $1.listing_id';
create function public.marketplace_listings(public.marketplace_saved) returns setof public.marketplace_listings
language sql stable rows 1 set search_path = '' as 'select * from public.marketplace_listings where id = $1.listing_id';
create function public.marketplace_listings(public.marketplace_reports) returns setof public.marketplace_listings
language sql stable rows 1 set search_path = '' as 'select * from public.marketplace_listings where id = $1.listing_id';
grant execute on function
  public.marketplace_listings(public.marketplace_offers), public.marketplace_listings(public.marketplace_saved),
  public.marketplace_listings(public.marketplace_reports)
to authenticated;

-- A listing's answers with their labels, in the form's order. One that the reader may not see is named and masked.
create function public.market_specs(p_shown public.marketplace_listings, p_card_only boolean default false) returns jsonb
language sql stable set search_path = ''
return (
  select coalesce(jsonb_agg(
    jsonb_build_object(
      'id', id, 'label', def -> 'label', 'hindi_label', def -> 'hindi_label', 'type', def -> 'type',
      'unit', def -> 'unit', 'hindi_words', def -> 'hindi_words',
      'icon', def -> 'icon', 'highlight', coalesce(def -> 'highlight', 'false'),
      'value', (p_shown).fields -> id, 'masked', not (p_shown).fields ? id
    ) order by nth
  ), '[]')
  from jsonb_array_elements(public.marketplace_field_defs((p_shown).category_id, (p_shown).subcategory_id))
    with ordinality as defs (def, nth),
    lateral (select def ->> 'id' as id) as field
  where (select fields from public.market_listings as stored where stored.id = (p_shown).id) ? field.id
    and (not p_card_only or def -> 'card' = 'true' and (p_shown).fields ? field.id)
);

-- Runs with the owner's rights, for the search and market_specs(); the rows come from the masking view. The page's ids are
-- chosen first, from the table itself, where only the band of a price may decide. `total` counts no
-- further than 501.
create function public.marketplace_search_listings(
  p_city_id text, p_q text default null, p_category_id text default null, p_subcategory_id text default null,
  p_neighborhood_id text default null, p_type text default null, p_condition text default null,
  p_price_min integer default null, p_price_max integer default null, p_negotiable_only boolean default false,
  p_saved_only boolean default false, p_sort text default 'recent', p_limit integer default 20, p_offset integer default 0
) returns jsonb language plpgsql stable security definer
set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  page_size constant integer := least(greatest(coalesce(p_limit, 20), 1), 60);
  skipped constant integer := greatest(p_offset, 0);
  hits constant uuid[] := public.search_found('market', p_city_id, p_q);
  sees_all constant boolean := public.is_admin() or public.config_get_num('marketplace_min_level_browse', 0)
    <= coalesce((select verification_level from public.profiles where id = auth.uid()), 0);
  bands constant int4multirange := (
    select range_agg(prices) from (
      select prices from public.market_price_bands
      where (p_price_min is null or high >= p_price_min) and (p_price_max is null or low < p_price_max)
      union all
      select '[0,0]' where coalesce(p_price_min, 0) <= 0 -- what is free
    ) as wanted
  );
  lows constant integer[] := array(select low from public.market_price_bands order by low);
begin
  return (
    with matching as not materialized (
      select
        id, created_at, case p_sort
          when 'price_low' then band when 'price_high' then -band
          when 'popular' then -(view_count + 5 * offer_count) when 'rating' then -rating_avg
        end as rank
      from public.market_listings, lateral width_bucket(price_inr - 1, lows) as band
      where city_id = p_city_id and is_active
        and (sees_all or id in (select shown.id from public.marketplace_listings as shown where shown.city_id = p_city_id))
        and (hits is null or id = any (hits))
        and (p_category_id is null or category_id = p_category_id)
        and (p_subcategory_id is null or subcategory_id = p_subcategory_id)
        and (p_neighborhood_id is null or neighborhood_id = p_neighborhood_id)
        and (p_type is null or type = p_type)
        and (p_condition is null or condition = p_condition)
        and (coalesce(p_price_min, p_price_max) is null or price_inr <@ bands)
        and (p_negotiable_only is not true or is_negotiable)
        and (p_saved_only is not true or id = any (public.item_my_saved_ids('market')))
    ),
    page as materialized (
      select id, row_number() over (order by rank, created_at desc, id) as place
      from matching order by rank, created_at desc, id offset skipped limit page_size + 1
    )
    select jsonb_build_object(
      'total', (select count(*) from (select from matching limit 501) as counted),
      'has_more', (select count(*) > page_size from page), 'limit', page_size, 'offset', skipped,
      'items', (
        select coalesce(
          jsonb_agg(to_jsonb(shown) || jsonb_build_object('card_fields', public.market_specs(shown, true)) order by place),
          '[]'
        )
        from page join public.marketplace_listings as shown using (id) where place <= skipped + page_size
      )
    )
  );
end $$;

-- Runs with the owner's rights, as the numbers' table is closed.
create function public.marketplace_get_listing_contact(p_listing_id uuid) returns jsonb
language sql stable security definer set search_path = ''
return coalesce(
  (
    select jsonb_build_object('locked', false, 'phone', contact_phone, 'whatsapp', contact_whatsapp)
    from public.marketplace_listings left join public.marketplace_listing_contacts on listing_id = id
    where id = p_listing_id and sees_contact
  ),
  '{"locked": true, "phone": null, "whatsapp": null}'
);

-- Runs with the owner's rights, to say which answers are masked; all values come from the masking view.
create function public.marketplace_get_listing_detail(p_listing_id uuid) returns jsonb
language sql stable security definer set search_path = ''
return (
  select jsonb_build_object(
    'listing', to_jsonb(shown),
    'fields', specs,
    'locked_preview', jsonb_path_query_array(specs, '$[*] ? (@.masked == true).label'),
    'contact', case when sees_contact then public.marketplace_get_listing_contact(shown.id) end,
    'units_free', free,
    'quote', case
      when not is_active
        then '{"ok": false, "reason": "listing_not_live", "message": "This listing is not for sale at the moment."}'
      when free <= 0
        then '{"ok": false, "reason": "listing_promised", "message": "Somebody has just agreed to buy this. If they don''t, it is for sale again."}'
      when not public.may_reach(shown.seller_id)
        then '{"ok": false, "reason": "person_unreachable", "message": "You can''t contact this seller."}'
      else public.marketplace_quote_city(category_id, 'chat_unlock', city_id)
    end,
    'seller', (
      select to_jsonb(seller) from (
        select
          id, full_name, avatar_url, reputation, verification_level, home_city_id, phone_verified, phone_verified_at,
          email_verified, aadhaar_verified_at, pan_verified_at, dl_verified_at, address_verified_at,
          verified_seller_until, verified_seller_since
        from public.profiles where id = shown.seller_id and (auth.uid() is not null or profile_visibility = 'public')
      ) as seller
    ),
    'viewer', jsonb_build_object(
      'user_id', auth.uid(), 'is_owner', is_mine,
      'is_unlocked', is_unlocked,
      'is_saved', shown.id = any (public.item_my_saved_ids('market')),
      'dispute_deadline', (
        select max(dispute_deadline) from public.marketplace_chat_unlocks
        where listing_id = shown.id and user_id = auth.uid()
      ),
      'my_enquiry', public.market_enquiry(shown.id, auth.uid()),
      'my_talk', public.market_talk(shown.id, auth.uid()),
      'my_offer', (
        select to_jsonb(offer) from public.marketplace_offers as offer
        where listing_id = shown.id and buyer_id = auth.uid()
          -- What is agreed keeps nobody from buying more.
          and offer.is_open and offer.completed_at is null and not (offer.is_active and free > 0)
        order by offer.created_at desc limit 1
      ),
      -- What they have agreed to buy here and haven't said to have got. The clock may have ended it meanwhile.
      'last_deal', (
        select to_jsonb(offer) from public.marketplace_offers as offer
        where listing_id = shown.id and buyer_id = auth.uid() and not offer.buyer_confirmed
          and (offer.is_active or offer.may_object_until > now())
        order by offer.created_at desc limit 1
      )
    )
  )
  from public.marketplace_listings as shown, public.market_specs(shown) as specs, public.market_free_units(shown.id) as free
  where shown.id = p_listing_id
);
grant execute on function
  public.marketplace_search_listings, public.marketplace_get_listing_contact, public.marketplace_get_listing_detail
to anon, authenticated;

-- The caller's thread about a listing, or on their own listing the buyer's whom they name. Whoever sees the price can begin
-- one: by an unlock of any time, a deal, or as an admin.
create function public.market_open_enquiry(p_listing_id uuid, p_buyer_id uuid default null) returns uuid
language sql set search_path = ''
begin atomic
  insert into public.market_enquiries (listing_id, buyer_id)
  select id, auth.uid() from public.marketplace_listings where id = p_listing_id and is_unlocked and not is_mine
  on conflict do nothing;
  select public.market_enquiry(p_listing_id, p_buyer_id);
end;

-- Runs with the owner's rights, to charge. `p_max_fee_nc` is the price that the buyer was shown.
create function public.marketplace_unlock_chat(p_listing_id uuid, p_max_fee_nc integer default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  listing public.market_listings;
  paid jsonb;
begin
  select * into listing from public.market_listings where id = p_listing_id;
  if listing.seller_id = auth.uid() then
    return '{"ok": true, "unlocked": false, "already_unlocked": false, "already_owner": true}'::jsonb;
  end if;
  perform public.require_actor(public.config_get_num('marketplace_min_level_unlock', 1), 'market');
  -- An offer, a deal or a former sale has opened it: an unlock would open nothing more.
  if exists (select from public.marketplace_listings where id = listing.id and is_unlocked)
    and not exists (select from public.my_unlocks where module = 'market' and item_id = listing.id) then
    perform public.market_open_enquiry(listing.id);
    return '{"ok": true, "unlocked": false, "already_unlocked": true, "already_owner": false, "fee_paid": 0}'::jsonb;
  end if;
  perform public.refuse(case
    when not exists (select from public.marketplace_listings where id = listing.id and is_active) then 'listing_not_live'
    -- Nobody pays to hear that it is promised to somebody else.
    when public.market_free_units(listing.id) <= 0 then 'listing_promised'
  end);
  perform public.market_require_pricing(listing.category_id);
  paid := public.unlock_item(
    'market', listing.id, listing.seller_id, 'marketplace_chat_unlocks',
    (public.marketplace_quote_city(listing.category_id, 'chat_unlock', listing.city_id) ->> 'cost_nc')::integer,
    listing.title, p_max_fee_nc,
    p_lasts => public.config_get_num('marketplace_unlock_days', 30) * interval '1 day', p_record_free => true
  );
  perform public.market_open_enquiry(listing.id);
  return paid || jsonb_build_object(
    'unlocked', paid -> 'already_unlocked' = 'false', 'already_owner', false,
    'dispute_deadline', (select dispute_deadline from public.marketplace_chat_unlocks where id = (paid ->> 'unlock_id')::uuid)
  );
end $$;
grant execute on function public.marketplace_unlock_chat to authenticated;
