-- The moves of an offer. Each procedure runs with the owner's rights, locks the listing and then the offer, writes its
-- card into the chat and tells the other side. A repeat does nothing.

create function public.market_lock_offer(p_offer_id uuid) returns public.marketplace_offers
language plpgsql set search_path = '' as $$
declare
  offer public.marketplace_offers;
begin
  perform from public.market_listings
  where id = (select listing_id from public.marketplace_offers where id = p_offer_id) for no key update;
  select * into offer from public.marketplace_offers where id = p_offer_id for no key update;
  return offer;
end $$;

-- The same for one of its two parties. To a stranger the offer doesn't exist. Who is on hold may end what has begun, but
-- take no step that begins a deal.
create function public.market_require_party(p_offer_id uuid, p_begins boolean default false)
returns public.marketplace_offers language plpgsql set search_path = '' as $$
begin
  perform public.require_actor(0, 'market', p_on_hold_too => p_begins is not true);
  perform from public.marketplace_offers where id = p_offer_id and auth.uid() in (buyer_id, seller_id);
  perform public.refuse(case when not found then 'offer_not_found' end, p_status => 404);
  return public.market_lock_offer(p_offer_id);
end $$;

create function public.market_partner(p_offer public.marketplace_offers) returns uuid language sql stable set search_path = ''
return case auth.uid() when (p_offer).buyer_id then (p_offer).seller_id else (p_offer).buyer_id end;

-- The offer chat draws a card by `kind` and `payload`, the listing's panel by `message_type` and `meta`. Its text is
-- only what a person added: the app words the event in the reader's language.
create function public.market_card(
  p_offer public.marketplace_offers, p_kind text, p_words text default null, p_payload jsonb default '{}',
  p_waits_for uuid default null
) returns void language sql set search_path = ''
begin atomic
  update public.marketplace_messages set action_taken_at = now()
  where offer_id = (p_offer).id and requires_action_from is not null and action_taken_at is null;
  insert into public.marketplace_messages (
    listing_id, offer_id, sender_id, kind, message_type, message_text, payload, meta, requires_action_from
  )
  select
    (p_offer).listing_id, (p_offer).id,
    case when auth.uid() in ((p_offer).buyer_id, (p_offer).seller_id) then auth.uid() end, p_kind,
    case p_kind
      when 'offer_opened' then 'offer_proposal' when 'counter' then 'counter_offer'
      when 'accept' then 'offer_accepted' when 'decline' then 'offer_declined' else 'system'
    end,
    nullif(left(trim(p_words), 1000), ''), terms || jsonb_strip_nulls(p_payload),
    terms || jsonb_build_object('unit_price', round((p_offer).offered_price_inr::numeric / (p_offer).quantity)), p_waits_for
  from jsonb_build_object('price_inr', (p_offer).offered_price_inr, 'quantity', (p_offer).quantity) as terms;
end;

-- It names the listing and the price, and never quotes a person; over a block no title either, as a seller can change it. The
-- list of offers has the steps of a seller whose chat has none yet, and of a deal whose buyer may have ordered again: their chat
-- is about that. Until they have agreed, a buyer and a seller who only makes counter offers are strangers, who can tell the
-- other only so much a day. What can be said and taken back again and again is told once a day: `p_once` names it. After a "no"
-- of the other side it is a new question.
create function public.market_tell(
  p_offer public.marketplace_offers, p_user_id uuid, p_type text, p_title text, p_title_hi text, p_words text default null,
  p_words_hi text default null, p_once text default null
) returns void language sql set search_path = ''
begin atomic
  select public.notify(
    p_user_id, 'marketplace', p_type, p_title, concat(coalesce(named, 'Your deal'), about), p_title_hi,
    concat(coalesce(named, 'आपका सौदा'), coalesce(': ' || p_words_hi, about)),
    jsonb_build_object('offer_id', (p_offer).id) || case
      when p_type = 'marketplace_dispute' then '{"screen": "MarketplaceManagement", "initialTab": "disputes"}'
      when p_type = 'marketplace_offer_new'
        or p_type = 'marketplace_deal_confirmed' and p_user_id = (p_offer).seller_id and (p_offer).buyer_confirmed
        or p_user_id = (p_offer).seller_id and exists (
          select from public.profiles
          where id = p_user_id and verification_level < public.config_get_num('marketplace_min_level_chat_open', 1)
        )
        then jsonb_build_object('deep_link', '/marketplace/offer/' || (p_offer).id)
      else jsonb_build_object('deep_link', '/chat/marketplace/' || (p_offer).id)
    end,
    -- Should the listing come back, its buyers hear of it.
    case when p_type = 'marketplace_offer_rejected' and p_user_id = (p_offer).buyer_id then (p_offer).listing_id::text end,
    p_key => case
      when p_once is not null then concat_ws(':', 'market_deal', (p_offer).id, p_once, public.india_day(), (p_offer).denied_at)
    end,
    p_awaited => (p_offer).final_price_inr is not null
      or p_type <> 'marketplace_offer_counter' and auth.uid() is distinct from (p_offer).buyer_id
  )
  from public.market_listings,
    coalesce(': ' || p_words, ' · ' || public.rupees_text(nullif((p_offer).offered_price_inr, 0))) as about,
    lateral (
      select case
        when p_user_id = (p_offer).seller_id or not public.blocked_between((p_offer).buyer_id, (p_offer).seller_id) then title
      end as named
    ) as listing
  where id = (p_offer).listing_id and p_user_id is not null;
end;

-- Ends an open offer that the caller has locked.
create function public.market_end_offer(
  p_offer public.marketplace_offers, p_status text, p_words text default null, p_cause text default null
) returns void language plpgsql set search_path = '' as $$
declare
  told uuid;
begin
  update public.marketplace_offers set status = p_status, negotiation_status = null, updated_at = now()
  where id = p_offer.id;
  perform public.market_card(
    p_offer, case p_status when 'declined' then 'decline' when 'expired' then 'system' else 'cancel' end, p_words,
    jsonb_build_object('cause', p_cause)
  );
  foreach told in array array[p_offer.buyer_id, p_offer.seller_id] loop
    continue when told = auth.uid() and p_cause is distinct from 'sold_out' or told = p_offer.seller_id and p_cause = 'sold_out'
      or p_cause = 'account_closed'; -- of which they hear by itself
    perform public.market_tell(
      p_offer, told, 'marketplace_offer_rejected',
      case
        when p_cause = 'timed_out' then 'The deal has ended. Did it take place? Say so'
        when p_status = 'declined' then 'Offer declined' when p_status = 'expired' then 'Offer expired' else 'Offer cancelled'
      end,
      case
        when p_cause = 'timed_out' then 'सौदा खत्म हुआ। सामान दिया जा चुका था? बताएँ'
        when p_status = 'declined' then 'ऑफ़र मंज़ूर नहीं हुआ' when p_status = 'expired' then 'ऑफ़र का समय खत्म' else 'ऑफ़र रद्द हुआ'
      end
    );
  end loop;
end $$;

-- The caller cancels. Going back on an accepted deal costs reputation, unless the other side has let the caller down.
-- What its buyer takes back no longer counts as an offer. Who it was stands in the card as a code, for each reader's language.
create function public.market_cancel(p_offer public.marketplace_offers, p_words text default null, p_cause text default null)
returns void language plpgsql set search_path = '' as $$
declare
  cost constant integer := public.market_cancel_cost(p_offer);
begin
  perform public.market_end_offer(
    p_offer, 'cancelled', p_words,
    coalesce(p_cause, case auth.uid() when p_offer.buyer_id then 'buyer_cancelled' else 'seller_cancelled' end)
  );
  update public.market_listings set offer_count = offer_count - 1
  where id = p_offer.listing_id and p_offer.buyer_id = auth.uid() and offer_count > 0;
  if cost > 0 then
    perform public.change_standing(
      auth.uid(), 'cancel_late', -cost,
      p_module => 'marketplace', p_item_id => p_offer.listing_id, p_key => 'market_cancel:' || p_offer.id
    );
  end if;
end $$;

-- No words come over a block; the step itself stays open.
create function public.market_step_words(p_offer public.marketplace_offers, p_words text) returns text
language sql stable set search_path = ''
return case when not public.blocked_between(p_offer.buyer_id, p_offer.seller_id) then p_words end;

create function public.market_require_units(p_listing_id uuid, p_quantity integer) returns void
language sql set search_path = ''
return public.refuse(case
  when p_quantity > public.market_free_units(p_listing_id) then 'not_enough_units'
end, p_status => 409);

create function public.market_offer_deadline() returns timestamptz language sql stable set search_path = ''
return now() + public.config_get_num('marketplace_offer_hours', 48) * interval '1 hour';

create function public.marketplace_offer_from_chat(
  p_listing_id uuid, p_offered_price integer, p_buyer_note text default null, p_payment_method text default 'cash',
  p_quantity integer default 1
) returns uuid language plpgsql security definer set search_path = '' as $$
declare
  buyer constant public.profiles := public.require_actor(public.config_get_num('marketplace_min_level_offer', 1), 'market');
  units constant integer := greatest(p_quantity, 1);
  asked constant uuid := public.market_open_enquiry(p_listing_id);
  listing public.market_listings;
  offer public.marketplace_offers;
begin
  select * into listing from public.market_listings where id = p_listing_id for no key update;
  select * into offer from public.marketplace_offers where buyer_id = buyer.id and write_key = public.write_key();
  if found then return offer.id; end if;
  -- A message that is being written now is stored first and goes along, or is written about this offer.
  perform from public.market_enquiries where id = asked for no key update;
  select * into offer from public.marketplace_offers
  where listing_id = listing.id and buyer_id = buyer.id and is_open and completed_at is null and not buyer_confirmed
  order by created_at desc limit 1;
  if (offer.status, offer.offered_price_inr, offer.quantity) = ('pending', p_offered_price, units) then
    return offer.id;
  end if;
  perform public.refuse_unreachable(listing.seller_id) where public.has_blocked(listing.seller_id, buyer.id);
  perform public.refuse(case
    when not exists (select from public.marketplace_listings where id = listing.id and is_active) then 'listing_not_live'
    when listing.seller_id = buyer.id then 'offer_on_own_listing'
    when not exists (select from public.marketplace_listings where id = listing.id and is_unlocked) then 'listing_locked'
    when offer.id is not null then 'offer_already_open'
    when coalesce(p_offered_price, -1) not between case listing.price_inr when 0 then 0 else 1 end and 99999999
      then 'offer_price_invalid'
    when not listing.is_negotiable and listing.price_inr > 0 and p_offered_price <> listing.price_inr::bigint * units
      then 'listing_not_negotiable'
    when coalesce(p_payment_method, 'cash') not in ('cash', 'upi', 'other') then 'offer_payment_refused'
  end);
  perform public.refuse_unreachable(listing.seller_id);
  perform public.market_require_units(listing.id, units);
  perform public.limit_day('conversations', 50);

  insert into public.marketplace_offers (
    listing_id, buyer_id, seller_id, offered_price_inr, listing_price_inr, quantity, payment_method, buyer_note, expires_at
  )
  values (
    listing.id, buyer.id, listing.seller_id, p_offered_price, listing.price_inr, units, coalesce(p_payment_method, 'cash'),
    nullif(left(trim(p_buyer_note), 1000), ''), public.market_offer_deadline()
  )
  returning * into offer;
  update public.market_listings set offer_count = offer_count + 1 where id = listing.id;
  -- What was said in the enquiry goes with them. What was said about an earlier offer stays in its chat.
  update public.marketplace_messages set offer_id = offer.id where enquiry_id = asked and offer_id is null;
  perform public.market_keep_muted('enquiry', asked, 'marketplace', offer.id);
  perform public.market_card(offer, 'offer_opened', p_waits_for => offer.seller_id);
  perform public.market_tell(
    offer, offer.seller_id, 'marketplace_offer_new',
    concat_ws(' from ', 'New offer', public.name_for_strangers()), concat_ws(' का ', public.name_for_strangers(), 'नया ऑफ़र')
  );
  return offer.id;
end $$;

create function public.marketplace_offer_create(
  p_listing_id uuid, p_offered_price integer, p_buyer_note text default null, p_payment_method text default 'cash'
) returns uuid language sql set search_path = ''
return public.marketplace_offer_from_chat(p_listing_id, p_offered_price, p_buyer_note, p_payment_method);

-- Sending the seller's terms back unchanged is how the buyer agrees to them.
create function public.marketplace_counter_offer(
  p_offer_id uuid, p_new_price integer, p_new_quantity integer default null, p_note text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  offer public.marketplace_offers := public.market_require_party(p_offer_id, p_begins => true);
  units constant integer := greatest(coalesce(p_new_quantity, offer.quantity), 1);
  is_same constant boolean := (p_new_price, units) = (offer.offered_price_inr, offer.quantity);
begin
  perform public.refuse(case
    when offer.status <> 'pending' then 'offer_moved_on'
    when offer.expires_at <= now() then 'offer_expired'
    when coalesce(p_new_price, 0) not between 1 and 99999999 then 'offer_price_invalid'
    -- Whoever has asked for a gift isn't told a price afterwards.
    when offer.offered_price_inr = 0 or not is_same and not (select is_negotiable from public.market_listings where id = offer.listing_id)
      then 'listing_not_negotiable'
  end);
  perform public.refuse_unreachable(public.market_partner(offer));
  if not (is_same and coalesce(offer.last_counter_by, offer.buyer_id) = auth.uid()) then
    perform public.market_require_units(offer.listing_id, units);
    update public.marketplace_offers
    set
      offered_price_inr = p_new_price, quantity = units, negotiation_status = 'countered', last_counter_by = auth.uid(),
      expires_at = public.market_offer_deadline(), updated_at = now()
    where id = offer.id returning * into offer;
    perform public.market_card(
      offer, 'counter', public.market_step_words(offer, p_note), p_waits_for => public.market_partner(offer)
    );
    perform public.market_tell(offer, public.market_partner(offer), 'marketplace_offer_counter', 'Counter offer', 'सामने वाले ने नया दाम बताया');
  end if;
  return '{"ok": true}'::jsonb;
end $$;

-- `p_final_price` and `p_seen_quantity` name the terms that the seller saw. They change nothing: other terms refuse.
create function public.marketplace_offer_decide(
  p_offer_id uuid, p_accept boolean, p_final_price integer default null, p_decline_reason text default null,
  p_seen_quantity integer default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  offer constant public.marketplace_offers := public.market_require_party(p_offer_id, p_begins => p_accept);
  outcome constant text := case when p_accept then 'accepted' else 'declined' end;
begin
  perform public.refuse(case
    when offer.seller_id is distinct from auth.uid() then 'offer_sellers_step'
    when offer.status not in ('pending', outcome) then 'offer_moved_on'
  end);
  if offer.status = 'pending' and p_accept then
    perform public.refuse_unreachable(offer.buyer_id);
    perform public.refuse(case
      when offer.expires_at <= now() then 'offer_expired'
      when p_final_price is distinct from offer.offered_price_inr or p_seen_quantity <> offer.quantity
        then 'offer_terms_changed'
    end, p_status => 409);
    perform public.refuse(
      case when offer.last_counter_by = auth.uid() then 'offer_own_counter' end,
      'The buyer agrees by sending the same price back. Then you can accept.'
    );
    perform public.market_require_units(offer.listing_id, offer.quantity);
    update public.marketplace_offers
    set
      status = 'accepted', negotiation_status = null, final_price_inr = offered_price_inr, accepted_at = now(),
      updated_at = now()
    where id = offer.id;
    perform public.market_card(offer, 'accept');
    perform public.market_tell(offer, offer.buyer_id, 'marketplace_offer_accepted', 'Offer accepted', 'ऑफ़र मंज़ूर हुआ');
  elsif offer.status = 'pending' then
    perform public.market_end_offer(offer, 'declined', public.market_step_words(offer, p_decline_reason), 'seller_declined');
  end if;
  return jsonb_build_object('ok', true, 'status', outcome);
end $$;

create function public.marketplace_accept_offer(
  p_offer_id uuid, p_seen_price integer default null, p_seen_quantity integer default null
) returns jsonb language sql set search_path = ''
return public.marketplace_offer_decide(p_offer_id, true, p_seen_price, null, p_seen_quantity);

create function public.marketplace_decline_offer(p_offer_id uuid, p_reason text default null) returns jsonb
language sql set search_path = '' return public.marketplace_offer_decide(p_offer_id, false, null, p_reason);

create function public.marketplace_offer_set_meetup(
  p_offer_id uuid, p_location text, p_time timestamptz default null, p_note text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  offer constant public.marketplace_offers := public.market_require_party(p_offer_id);
  place constant text := nullif(left(trim(p_location), 500), '');
  note constant text := nullif(left(trim(p_note), 1000), '');
begin
  perform public.refuse(case
    when not offer.is_active then 'offer_moved_on'
    when place is null then 'meetup_place_required'
    when public.blocked_between(offer.buyer_id, offer.seller_id) then 'chat_blocked'
  end);
  if (place, p_time, note) is distinct from (offer.meetup_location, offer.meetup_time, offer.meetup_note) then
    update public.marketplace_offers
    set
      status = 'meetup_set', meetup_location = place, meetup_time = p_time, meetup_note = note,
      meetup_set_at = case when status = 'meetup_set' and meetup_time is not distinct from p_time then meetup_set_at else now() end,
      updated_at = now()
    where id = offer.id;
    perform public.market_card(offer, 'meetup_set', null, jsonb_build_object('location', place, 'time', p_time, 'note', note));
    perform public.market_tell(
      offer, public.market_partner(offer), 'marketplace_meetup_set',
      case offer.status when 'meetup_set' then 'Meetup changed' else 'Meetup set' end,
      case offer.status when 'meetup_set' then 'मिलने की जगह या समय बदला' else 'मिलने की जगह तय हुई' end,
      concat_ws(', ', place, at_time.en), concat_ws(', ', place, at_time.hi)
    )
    from public.spoken_time(p_time) as at_time;
  end if;
  return '{"ok": true}'::jsonb;
end $$;

-- Books the sale of a deal that the caller has locked.
create function public.market_complete(p_offer public.marketplace_offers, p_cause text default null) returns void
language plpgsql set search_path = '' as $$
declare
  left_over integer;
begin
  update public.marketplace_offers set status = 'completed', completed_at = now(), updated_at = now() where id = p_offer.id;
  update public.market_listings set quantity_sold = quantity_sold + p_offer.quantity where id = p_offer.listing_id
  returning quantity_total - quantity_sold into left_over;
  perform public.market_card(p_offer, 'complete', p_payload => jsonb_build_object('cause', p_cause));
  perform public.market_tell(
    p_offer, party, 'marketplace_deal_completed',
    case p_cause when 'timed_out' then 'The deal is closed' else 'Deal complete' end,
    case p_cause when 'timed_out' then 'सौदा बंद हुआ' else 'सौदा पूरा हुआ' end
  )
  from unnest(array[p_offer.buyer_id, p_offer.seller_id]) as party where party is distinct from auth.uid();
  if left_over = 0 then
    update public.market_listings set status = 'sold_out' where id = p_offer.listing_id and status in ('active', 'paused');
    perform public.market_end_offer(waiting, 'cancelled', p_cause => 'sold_out')
    from public.marketplace_offers as waiting where listing_id = p_offer.listing_id and status = 'pending';
  end if;
end $$;

-- The second confirmation books the sale. For a week one also takes up again what the clock has ended.
create function public.marketplace_offer_complete(p_offer_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  offer public.marketplace_offers := public.market_require_party(p_offer_id);
  is_buyer constant boolean := offer.buyer_id is not distinct from auth.uid();
  cause constant text := case when is_buyer then 'buyer_confirmed' else 'seller_confirmed' end;
begin
  if offer.may_object_until > now() then
    perform public.market_require_units(offer.listing_id, offer.quantity);
    -- They have begun to bargain anew.
    perform public.refuse('offer_moved_on') from public.marketplace_offers
    where listing_id = offer.listing_id and buyer_id = offer.buyer_id and is_open and completed_at is null and not buyer_confirmed;
    update public.marketplace_offers set status = 'accepted', may_object_until = null where id = offer.id returning * into offer;
  end if;
  perform public.refuse(case when not offer.is_active and offer.status <> 'completed' then 'offer_moved_on' end);
  if offer.status = 'completed' or (is_buyer and offer.buyer_confirmed) or (not is_buyer and offer.seller_confirmed) then
    return jsonb_build_object('ok', true, 'both_done', offer.status = 'completed');
  end if;
  update public.marketplace_offers
  set
    buyer_confirmed = buyer_confirmed or is_buyer, seller_confirmed = seller_confirmed or not is_buyer,
    first_confirmed_at = coalesce(first_confirmed_at, now()), updated_at = now()
  where id = offer.id returning * into offer;
  if not (offer.buyer_confirmed and offer.seller_confirmed) then
    perform public.market_card(offer, 'system', null, jsonb_build_object('cause', cause), public.market_partner(offer));
    perform public.market_tell(
      offer, public.market_partner(offer), 'marketplace_deal_confirmed', 'Please confirm the deal',
      'क्या सौदा पूरा हो गया? बताएँ', p_once => cause
    );
    return '{"ok": true, "both_done": false}'::jsonb;
  end if;
  perform public.market_complete(offer);
  return '{"ok": true, "both_done": true}'::jsonb;
end $$;

-- One side has said that it is done. The other says that nothing has come, or no money, or the same side that it isn't done yet.
-- That word is taken back, so that the clock doesn't make it a sale, and the deal goes on from there. It costs nothing. Only this
-- says so, and no words in the chat: "कोई दिक्कत नहीं आई" and "such pickle you never get" are said by happy buyers.
create function public.marketplace_offer_deny(p_offer_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  offer constant public.marketplace_offers := public.market_require_party(p_offer_id);
  is_buyer constant boolean := offer.buyer_id is not distinct from auth.uid();
  is_own constant boolean := case when is_buyer then offer.buyer_confirmed else offer.seller_confirmed end;
  cause constant text :=
    case when is_buyer then 'buyer' else 'seller' end || case when is_own then '_not_yet' else '_denied' end;
begin
  perform public.refuse(case when not offer.is_active then 'offer_moved_on' end);
  if offer.buyer_confirmed <> offer.seller_confirmed then
    update public.marketplace_offers
    set
      buyer_confirmed = false, seller_confirmed = false, first_confirmed_at = null,
      denied_at = case when is_own then denied_at else now() end, updated_at = now()
    where id = offer.id;
    perform public.market_card(offer, 'system', p_payload => jsonb_build_object('cause', cause));
    perform public.market_tell(
      offer, public.market_partner(offer), 'marketplace_deal_confirmed',
      case cause
        when 'buyer_denied' then 'The buyer says that it hasn''t come'
        when 'seller_denied' then 'The seller says that no money has come'
        when 'buyer_not_yet' then 'The buyer says that the deal isn''t done yet'
        else 'The seller says that the deal isn''t done yet'
      end,
      case cause
        when 'buyer_denied' then 'खरीदार कहते हैं: सामान नहीं मिला'
        when 'seller_denied' then 'विक्रेता कहते हैं: पैसे नहीं मिले'
        when 'buyer_not_yet' then 'खरीदार कहते हैं: सौदा अभी पूरा नहीं हुआ'
        else 'विक्रेता कहते हैं: सौदा अभी पूरा नहीं हुआ'
      end,
      p_once => cause
    );
  end if;
  return '{"ok": true}'::jsonb;
end $$;

-- For apps that still report a sale after the second confirmation, which has booked it already.
create function public.marketplace_record_sale(p_listing_id uuid, p_quantity_sold numeric default 1) returns jsonb
language sql stable set search_path = ''
return (
  select jsonb_build_object('ok', true, 'quantity_sold', quantity_sold) from public.marketplace_listings where id = p_listing_id
);

-- Not once somebody has said that money and goods have changed hands: the other side says so too, or complains. But where the
-- clock had ended the deal, and only one side has taken it up again, the other can leave it. A dispute goes on after the deal
-- has been cancelled.
create function public.marketplace_offer_cancel(p_offer_id uuid, p_reason text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  offer constant public.marketplace_offers := public.market_require_party(p_offer_id);
  is_mine constant boolean := case auth.uid() when offer.buyer_id then offer.buyer_confirmed else offer.seller_confirmed end;
begin
  perform public.refuse(case
    when not (offer.is_open or offer.status = 'cancelled') or offer.completed_at is not null
      then 'offer_moved_on'
    when offer.status <> 'cancelled' and (offer.buyer_confirmed or offer.seller_confirmed)
      and (is_mine or offer.ended_at is null) then 'offer_confirmed'
  end);
  if offer.status <> 'cancelled' then
    perform public.market_cancel(offer, public.market_step_words(offer, p_reason));
  end if;
  return '{"ok": true}'::jsonb;
end $$;

grant execute on function
  public.marketplace_offer_from_chat, public.marketplace_offer_create, public.marketplace_counter_offer,
  public.marketplace_offer_decide, public.marketplace_accept_offer, public.marketplace_decline_offer,
  public.marketplace_offer_set_meetup, public.marketplace_offer_complete, public.marketplace_record_sale,
  public.marketplace_offer_cancel, public.marketplace_offer_deny
to authenticated;

create function public.expire_market_offers() returns integer language plpgsql set search_path = '' as $$
declare
  due uuid;
  offer public.marketplace_offers;
  ended integer := 0;
begin
  for due in
    select id from public.marketplace_offers where status = 'pending' and expires_at <= now() order by listing_id limit 100
  loop
    offer := public.market_lock_offer(due);
    continue when offer.status is distinct from 'pending' or offer.expires_at > now();
    perform public.market_end_offer(offer, 'expired', p_cause => 'expired');
    ended := ended + 1;
  end loop;
  return ended;
end $$;

-- What an agreed deal waits for. The days count from its last step, from the end of a dispute, from the meeting, or from what
-- the side that is waited for has written last, either where it is both; a meeting that is further off than 30 days holds no
-- piece. Once somebody has said that it is done, words put it off by a week at most, as regular customers always write.
-- Where a dispute was right, or ran out undecided, somebody has said no: the clock no longer completes the sale.
create function public.market_wait(p_offer public.marketplace_offers) returns public.deal_wait
language plpgsql stable set search_path = '' as $$
declare
  is_confirmed constant boolean := p_offer.first_confirmed_at is not null and not exists (
    select from public.marketplace_disputes as dispute
    where offer_id = p_offer.id
      and (resolution = 'timed_out' or public.market_dispute_winner(dispute) = filed_by)
  );
begin
  return case when p_offer.is_active then public.deal_wait_from(
    case when is_confirmed then 'market_second_mark' else 'market_handover' end,
    greatest(
      case when is_confirmed then p_offer.first_confirmed_at else p_offer.updated_at end,
      (select max(resolved_at) from public.marketplace_disputes where offer_id = p_offer.id),
      case when p_offer.meetup_time <= p_offer.updated_at + interval '30 days' then p_offer.meetup_time end,
      (
        select least(spoken_at, case when is_confirmed then p_offer.first_confirmed_at + interval '7 days' end)
        from public.chat_last_word('marketplace', p_offer.id, case
          when is_confirmed then case when p_offer.seller_confirmed then p_offer.buyer_id else p_offer.seller_id end
        end) as spoken_at
        where spoken_at is not null
      )
    )
  ) end;
end $$;

-- Does what the deadlines say for one deal that has waited long enough. Nobody loses reputation by it. Not several in a
-- batch: a sale locks both people after its listing, and whoever confirms another deal of theirs would wait in a circle.
create function public.end_silent_market_deals() returns integer language plpgsql set search_path = '' as $$
declare
  offer constant public.marketplace_offers := public.market_lock_offer((
    select id from public.marketplace_offers as waiting
    where is_active and reminded_of <= now()
      and public.deal_outcome(public.market_wait(waiting), reminded_of, reminded_at) is not null
    limit 1
  ));
begin
  case public.deal_outcome(public.market_wait(offer), offer.reminded_of, offer.reminded_at)
    when 'complete' then perform public.market_complete(offer, 'timed_out');
    when 'cancel' then
      perform public.market_end_offer(offer, 'cancelled', p_cause => 'timed_out');
      update public.marketplace_offers set may_object_until = now() + interval '7 days' where id = offer.id;
    else null; -- somebody has acted since the query began
  end case;
  return num_nonnulls(offer.id);
end $$;

-- A day before, or once the clock goes again. Whoever has said that it is done isn't asked for it.
create function public.remind_of_market_deadlines() returns integer language plpgsql set search_path = '' as $$
declare
  offer public.marketplace_offers;
  wait public.deal_wait;
  told integer := 0;
begin
  for offer in
    select waiting.* from public.marketplace_offers as waiting
    where is_active and public.deal_needs_reminder(public.market_wait(waiting), reminded_of)
    limit 100 for no key update of waiting skip locked
  loop
    wait := public.market_wait(offer);
    update public.marketplace_offers set reminded_of = wait.ends_at, reminded_at = now() where id = offer.id;
    perform public.market_tell(offer, party, 'marketplace_deal_confirmed', notice, notice_hi)
    from public.deal_deadlines, (values
      (offer.buyer_id, offer.buyer_confirmed), (offer.seller_id, offer.seller_confirmed)
    ) as side (party, has_confirmed)
    where step = wait.step and not (step = 'market_second_mark' and has_confirmed);
    told := told + 1;
  end loop;
  return told;
end $$;

insert into public.timed_jobs (name, every) values
  ('expire_market_offers', '10 minutes'),
  ('end_silent_market_deals', '1 hour'),
  ('remind_of_market_deadlines', '1 hour');
