-- From a request to the settled deposit, and cancelling. Every step runs with the owner's rights, begins with
-- `rental_step`, writes its card and tells the other side; taken again, it changes and sends nothing.

create function public.rental_request_stamp() returns trigger language plpgsql set search_path = '' as $$
begin
  new.updated_at := now();
  return new;
end $$;
create trigger rental_request_stamp before update on public.rental_requests
  for each row execute function public.rental_request_stamp();

-- Whoever waits for a listing that was only promised hears of it too. With the owner's rights, as all that tells people.
create function public.rental_days_freed() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.rental_tell_waiting(new.item_id, new.unit_id);
  return null;
end $$;
create trigger rental_days_freed after update of status, freed_at on public.rental_requests for each row
  when (old.is_booked and old.freed_at is null and not (new.is_booked and new.freed_at is null))
  execute function public.rental_days_freed();

-- Locks the request and checks that the caller is its `p_side` ('owner', 'renter'; null for either). One that was declined
-- or cancelled is refused, unless `p_called_off_too`. Who is on hold may end what has begun.
create function public.rental_step(p_request_id uuid, p_side text default null, p_called_off_too boolean default false)
returns public.rental_requests language plpgsql set search_path = '' as $$
declare
  request public.rental_requests;
  side text;
begin
  perform public.require_actor(p_on_hold_too => true);
  select * into request from public.rental_requests where id = p_request_id for no key update;
  side := case auth.uid() when request.owner_id then 'owner' when request.renter_id then 'renter' end;
  if request.id is null then
    perform public.refuse('rental_request_not_found', 'Request not found.', 404);
  elsif side is null then
    perform public.refuse('rental_not_party', 'You are not party to this request.', 403);
  elsif side <> p_side then
    perform public.refuse('rental_other_side', format('Only the %s can take this step.', p_side), 403);
  elsif request.status in ('declined', 'cancelled') and not p_called_off_too then
    perform public.rental_require_status(request);
  end if;
  return request;
end $$;

create function public.rental_require_status(p_request public.rental_requests, p_statuses text[] default '{}') returns void
language plpgsql set search_path = '' as $$
begin
  if p_request.status = any (p_statuses) then
    return;
  elsif p_request.is_closed then
    perform public.refuse('rental_closed', format('Request already %s.', p_request.status), 409);
  elsif p_statuses = '{pending}' then
    perform public.refuse('rental_not_pending', 'The request is not pending.', 409);
  end if;
  perform public.refuse('rental_step_not_now', 'It''s not time for this step.', 409);
end $$;

create function public.rental_step_reply(p_request_id uuid) returns jsonb language sql stable set search_path = ''
return (
  select jsonb_build_object(
    'ok', true, 'request_id', id, 'status', status, 'cancel_pending', cancel_requested_at is not null and not is_closed
  )
  from public.rental_requests where id = p_request_id
);

-- As the request sheet counts (src/rentals/public/rentalPricing.ts): a month is 30 days, a day 8 hours.
create function public.rental_quantity(p_pricing_unit text, p_days integer) returns integer
language sql immutable set search_path = ''
return case
  when p_days is null then 0
  when p_pricing_unit = 'month' then (p_days + 29) / 30
  when p_pricing_unit = 'hour' then p_days * 8
  when p_pricing_unit = 'oneoff' then 1
  else p_days
end;

-- The card that opens a request's chat.
create function public.rental_opened_payload(p_request public.rental_requests, p_note text) returns jsonb
language sql stable set search_path = ''
return (
  select jsonb_build_object(
    'renter', jsonb_build_object(
      'name', full_name, 'avatar_url', avatar_url, 'verification_level', verification_level,
      'completed_rentals', (select count(*) from public.rental_requests where renter_id = renter.id and status = 'completed')
    ),
    'item_title', concat_ws(' · ', title, (select label from public.rental_units where id = p_request.unit_id)),
    'qty_units', p_request.qty_units, 'pricing_unit', p_request.pricing_unit, 'total_paise', p_request.total_rent_paise,
    'deposit_paise', p_request.deposit_amount_paise, 'note', p_note
  )
  from public.profiles as renter, public.rental_items as item
  where renter.id = p_request.renter_id and item.id = p_request.item_id
);

-- `p_seen_…` is what the renter has read and agreed to: nobody is bound to what the owner has written since. Without the
-- rent nothing is compared.
create function public.rentals_request_create_v2(
  p_item_id uuid, p_start_date date default null, p_end_date date default null, p_note text default null,
  p_unit_id uuid default null, p_seen_rent_paise bigint default null, p_seen_deposit_paise bigint default null,
  p_seen_terms text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  days constant integer := p_end_date - p_start_date;
  item public.rental_items;
  unit public.rental_units;
  price bigint;
  quantity integer;
  request public.rental_requests;
begin
  perform public.require_actor(public.config_get_num('rentals_min_level_request', 2), p_staff_too => true);
  select * into item from public.rental_items where id = p_item_id for no key update;
  select * into unit from public.rental_units where id = p_unit_id and item_id = p_item_id and is_active;
  select * into request from public.rental_requests where renter_id = auth.uid() and write_key = public.write_key();
  if found then return public.rental_step_reply(request.id); end if;
  if not exists (select from public.rental_listings where id = p_item_id and is_live) then
    perform public.refuse('rental_not_found', 'Item not found.', 404);
  elsif item.owner_id = auth.uid() then
    perform public.refuse('rental_is_own', 'Owner cannot request own item.');
  end if;
  perform public.refuse_unreachable(item.owner_id);
  perform public.refuse(case
    when public.rental_unlocked_until(item.id) is null then 'rental_locked'
    when exists (
      select from public.rental_requests
      where item_id = item.id and renter_id = auth.uid() and not is_closed and freed_at is null
        and (start_date is not null or p_start_date is null)
    ) then 'duplicate_request'
    when num_nulls(p_start_date, p_end_date) = 1 or days < 1 then 'rental_dates_invalid'
    when p_start_date < public.india_day() then 'rental_start_past'
    when days > case item.pricing_unit when 'month' then 24 * 30 else 90 end then 'rental_too_long'
    when not item.is_available_now or unit.units_occupied = unit.units_total then 'no_units_left'
    when item.inventory_mode = 'units' and unit.id is null and days is not null then 'unit_required'
  end);
  perform public.rental_require_days(item.id, unit.id, p_start_date, p_end_date);
  perform public.limit_day('conversations', 50);

  -- Whole rupees, as the sheet has shown them.
  price := round(public.rental_asked_rent(
    coalesce(unit.price_paise, item.price_per_day_paise), item.owner_id, item.category, item.subcategory, item.city_id
  )::numeric, -2);
  quantity := public.rental_quantity(item.pricing_unit, days);
  insert into public.rental_requests (
    item_id, unit_id, renter_id, owner_id, start_date, end_date, pricing_unit, flow_bucket, unit_price_paise, own_price_paise,
    qty_units, total_rent_paise, deposit_amount_paise, deposit_mode, payment_mode, terms_text
  )
  values (
    item.id, unit.id, auth.uid(), item.owner_id, p_start_date, p_end_date, item.pricing_unit,
    public.rental_chat_resolve_flow(item.category, item.subcategory, item.pricing_unit) ->> 'bucket',
    price, coalesce(unit.price_paise, item.price_per_day_paise), quantity, price * quantity,
    case item.deposit_mode when 'none' then 0 else coalesce(unit.security_deposit_paise, item.security_deposit_paise) end,
    item.deposit_mode, item.payment_mode, public.rental_terms(item)
  )
  returning * into request;
  if p_seen_rent_paise is not null and (request.unit_price_paise, request.deposit_amount_paise, request.terms_text)
    is distinct from (p_seen_rent_paise, p_seen_deposit_paise, p_seen_terms)
  then
    perform public.refuse('rental_terms_changed', 'The owner has changed the rent, the deposit or the terms.', 409);
  end if;
  perform public.rental_card(
    request, 'request_opened', 'Rental request opened',
    public.rental_opened_payload(request, public.rental_words(request, p_note)), request.owner_id
  );
  perform public.rental_tell(request, 'rental_request_new', 'New rental request', 'किराये का नया अनुरोध');
  return public.rental_step_reply(request.id);
end $$;

create function public.rentals_request_create(p_item_id uuid, p_start_date date, p_end_date date, p_note text default null)
returns jsonb language sql set search_path = ''
return public.rentals_request_create_v2(p_item_id, p_start_date, p_end_date, p_note);

-- Ends a request. Its open cards wait for nobody any more.
create function public.rental_close(p_request_id uuid, p_status text) returns void language sql set search_path = ''
begin atomic
  update public.rental_requests set status = p_status, closed_at = now() where id = p_request_id;
  update public.rental_messages set requires_action_from = null
  where request_id = p_request_id and requires_action_from is not null and action_taken_at is null;
end;

-- Tells the others who have asked for days that are now given to this renter. Their requests stay: a booking may fall
-- through.
create function public.rental_tell_days_gone(p_request public.rental_requests) returns void language sql set search_path = ''
begin atomic
  select public.rental_tell(
    asked, 'rental_request_rejected', 'Your days went to somebody else', 'आपके दिन किसी और को मिल गए'
  )
  from public.rental_requests as asked
  where item_id = p_request.item_id and unit_id is not distinct from p_request.unit_id and status = 'pending'
    and id <> p_request.id and start_date < p_request.end_date and end_date > p_request.start_date
    and exists (
      select from public.rental_full_days as full_day
      where full_day.item_id = asked.item_id and full_day.unit_id is not distinct from asked.unit_id
        and day >= asked.start_date and day < asked.end_date
    );
end;

create function public.rentals_request_owner_decide(p_request_id uuid, p_approve boolean, p_reason text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id, 'owner', p_called_off_too => p_approve is not true);
  reason constant text := public.rental_words(request, p_reason);
begin
  perform public.require_actor(
    public.config_get_num('rental_min_level_chat_open', 2), p_staff_too => true, p_on_hold_too => p_approve is not true
  );
  if (case when p_approve then request.approved_at is not null else request.status = 'declined' end) then
    return public.rental_step_reply(request.id);
  end if;
  perform public.rental_require_step(request, case when p_approve then 'approve' else 'decline' end);
  perform public.rental_answer_cards(request.id, 'request_opened');

  if p_approve then
    perform public.refuse_unreachable(request.renter_id);
    perform public.rental_own_item(request.item_id);
    perform public.refuse(case
      when exists (select from public.rental_units where id = request.unit_id and not is_active) then 'rental_unit_gone'
    end);
    perform public.rental_require_days(request.item_id, request.unit_id, request.start_date, request.end_date);
    update public.rental_requests set status = 'approved', approved_at = now() where id = request.id;
    perform public.rental_card(
      request, 'system', 'Rental agreement', jsonb_build_object('kind', 'agreement', 'terms_text', request.terms_text),
      request.renter_id
    );
    perform public.rental_card(
      request, 'approve', 'Owner approved the request.',
      jsonb_build_object('reason', reason, 'deposit_paise', request.deposit_amount_paise), request.renter_id
    );
    perform public.rental_tell(request, 'rental_request_accepted', 'The owner said yes', 'मालिक ने हाँ कह दी');
    perform public.rental_tell_days_gone(request);
  else
    perform public.rental_close(request.id, 'declined');
    perform public.rental_card(request, 'decline', 'Owner declined the request.', jsonb_build_object('reason', reason));
    perform public.rental_tell(request, 'rental_request_rejected', 'The owner said no', 'मालिक ने मना कर दिया');
  end if;
  return public.rental_step_reply(request.id);
end $$;

create function public.rentals_request_accept_agreement(p_request_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id, 'renter');
begin
  if request.agreement_accepted_at is null then
    perform public.rental_require_step(request, 'accept_agreement');
    update public.rental_requests set agreement_accepted_at = now() where id = request.id;
    perform public.rental_answer_cards(request.id, 'system', '{"kind": "agreement"}');
    perform public.rental_card(request, 'accept', 'Renter has accepted the rental terms.', '{"kind": "agreement_accepted"}');
    if request.deposit_amount_paise = 0 then
      -- There is nothing to hand over first: the price is fixed, and the pickup code comes at once.
      update public.rental_requests set status = 'deposit_paid', deposit_promised_at = now(), deposit_received_at = now()
      where id = request.id;
      perform public.rental_answer_cards(request.id, 'approve');
      perform public.rental_card(request, 'deposit_paid', 'The pickup is next.', '{"deposit_paise": 0}', request.owner_id);
    end if;
    perform public.rental_tell(request, 'rental_request_accepted', 'The renter accepted your terms', 'किरायेदार ने शर्तें मान लीं');
  end if;
  return public.rental_step_reply(request.id);
end $$;

create function public.rentals_request_promise_cash_deposit(p_request_id uuid, p_note text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id, 'renter');
begin
  if request.deposit_promised_at is null then
    perform public.rental_require_step(request, 'pay_deposit_cash');
    perform public.refuse('rental_listing_gone', 'The listing was removed: don''t hand over a deposit.', 409)
    from public.rental_items where id = request.item_id and (taken_down_at is not null or is_pulled);
    update public.rental_requests set deposit_promised_at = now() where id = request.id;
    perform public.rental_answer_cards(request.id, 'approve');
    perform public.rental_answer_cards(request.id, 'deposit_prompt', '{"mode": "owner_reminder"}');
    perform public.rental_card(
      request, 'deposit_prompt', 'The renter will hand over the deposit directly.',
      jsonb_build_object(
        'mode', 'cash_promised', 'deposit_paise', request.deposit_amount_paise, 'note', public.rental_words(request, p_note)
      ),
      request.owner_id
    );
    perform public.rental_tell(
      request, 'rental_deposit_paid', 'The renter will hand you the deposit', 'किरायेदार डिपॉज़िट आपको सीधे देंगे'
    );
  end if;
  return public.rental_step_reply(request.id);
end $$;

-- At most one a day.
create function public.rentals_request_deposit_reminder(p_request_id uuid, p_note text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id, 'owner');
  is_due constant boolean := request.deposit_promised_at is null and not exists (
    select from public.rental_messages
    where request_id = request.id and kind = 'deposit_prompt' and created_at > now() - interval '1 day'
  );
begin
  perform public.rental_require_step(request, 'deposit_reminder');
  if is_due then
    perform public.rental_card(
      request, 'deposit_prompt', 'The owner is waiting for the deposit.',
      jsonb_build_object(
        'mode', 'owner_reminder', 'deposit_paise', request.deposit_amount_paise, 'note', public.rental_words(request, p_note)
      ),
      request.renter_id
    );
    perform public.rental_tell(
      request, 'rental_deposit_paid', 'The owner is waiting for your deposit', 'मालिक आपके डिपॉज़िट का इंतज़ार कर रहे हैं'
    );
  end if;
  return public.rental_step_reply(request.id) || jsonb_build_object('already_reminded', not is_due);
end $$;

create function public.rentals_request_confirm_cash_received(p_request_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id, 'owner');
begin
  if request.deposit_received_at is null then
    perform public.rental_require_step(request, 'confirm_cash_received');
    -- Somebody may have said before that it has begun.
    update public.rental_requests
    set status = case status when 'approved' then 'deposit_paid' else status end, deposit_received_at = now()
    where id = request.id;
    perform public.rental_answer_cards(request.id, 'deposit_prompt', '{"mode": "cash_promised"}');
    perform public.rental_card(
      request, 'deposit_paid', 'The deposit is settled.', jsonb_build_object('deposit_paise', request.deposit_amount_paise),
      case request.status when 'approved' then request.owner_id end
    );
    perform public.rental_tell(request, 'rental_deposit_paid', 'The owner has your deposit', 'मालिक को आपका डिपॉज़िट मिल गया');
  end if;
  return public.rental_step_reply(request.id);
end $$;

-- Older names of the deposit's two steps.
create function public.rentals_request_pay_deposit(p_request_id uuid) returns jsonb language sql set search_path = ''
return public.rentals_request_promise_cash_deposit(p_request_id);

create function public.rentals_confirm_cash_deposit(p_request_id uuid) returns jsonb language sql set search_path = ''
return case
  when exists (select from public.rental_requests where id = p_request_id and renter_id = auth.uid())
  then public.rentals_request_promise_cash_deposit(p_request_id)
  else public.rentals_request_confirm_cash_received(p_request_id)
end;

create function public.rentals_request_assign_unit(p_request_id uuid, p_unit_ref text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id, 'owner');
  named constant text := nullif(left(btrim(p_unit_ref), 120), '');
begin
  perform public.rental_require_status(request, '{approved,deposit_paid,handoff_unverified,active}');
  perform public.refuse(case when public.blocked_between(request.renter_id, request.owner_id) then 'person_unreachable' end);
  update public.rental_requests set unit_ref = named where id = request.id and unit_ref is distinct from named;
  return public.rental_step_reply(request.id);
end $$;

-- The newest offer or visit that the other side has proposed.
create function public.rental_proposal(p_request public.rental_requests, p_kinds text[], p_having jsonb default '{}')
returns public.rental_messages language sql stable set search_path = ''
return (
  select card from public.rental_messages as card
  where request_id = p_request.id and kind = any (p_kinds) and payload @> p_having
    and payload ->> 'by' = case auth.uid() when p_request.owner_id then 'renter' else 'owner' end
  order by created_at desc limit 1
);

-- `p_seen_total_paise` is the sum that the caller has read: the other side may have sent another since.
create function public.rentals_request_accept_offer(p_request_id uuid, p_seen_total_paise bigint default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id);
  offer constant public.rental_messages := public.rental_proposal(request, '{offer,counter}');
  total constant bigint := (offer.payload ->> 'offered_total_paise')::bigint;
begin
  if offer.action_taken_at is null then
    if request.deposit_promised_at is not null then
      perform public.refuse('rental_price_fixed', 'Negotiation closed.', 409);
    elsif total is null then
      perform public.refuse('rental_no_offer', 'There is no open offer.', 409);
    elsif total <> p_seen_total_paise then
      perform public.refuse('rental_offer_changed', 'There is a newer offer.', 409);
    end if;
    update public.rental_requests set total_rent_paise = total where id = request.id;
    perform public.rental_answer_cards(request.id, 'offer');
    perform public.rental_answer_cards(request.id, 'counter');
    perform public.rental_card(request, 'accept', 'Offer accepted', jsonb_build_object('accepted_total_paise', total));
    perform public.rental_tell(request, 'rental_request_accepted', 'Your offer was accepted', 'आपका ऑफ़र मान लिया गया');
  end if;
  return public.rental_step_reply(request.id);
end $$;

create function public.rentals_request_confirm_visit(p_request_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id);
  visit constant public.rental_messages := public.rental_proposal(request, '{location}', '{"kind": "visit_proposal"}');
begin
  if visit.action_taken_at is null then
    perform public.refuse(case when visit.id is null or request.is_closed then 'rental_no_visit' end, p_status => 409);
    update public.rental_messages set action_taken_at = now() where id = visit.id;
    perform public.rental_card(
      request, 'accept', 'Visit confirmed.', jsonb_build_object('kind', 'visit_confirmed', 'visit_at', visit.payload -> 'visit_at')
    );
    perform public.rental_tell(request, 'rental_request_accepted', 'Your visit is confirmed', 'मिलने का समय पक्का हुआ');
  end if;
  return public.rental_step_reply(request.id);
end $$;

-- Whether a booking's first day has come while somebody else still has the thing, and there is no other: 'said' by its owner, or
-- 'maybe', on that day, as it was due back before. That may only mean that nobody has tapped anything. The app reads it too, as a
-- column. With the owner's rights, as nobody reads who else rents.
create function public.rental_still_out(p_request public.rental_requests) returns text
language sql stable security definer set search_path = ''
return (
  select case bool_or(earlier.still_out_at is not null) when true then 'said' when false then 'maybe' end
  from public.rental_requests as earlier
  join public.rental_items as item on item.id = earlier.item_id
  left join public.rental_units as unit on unit.id = earlier.unit_id
  where p_request.is_booked and num_nonnulls(p_request.picked_up_at, p_request.cancel_requested_at, p_request.deposit_due_at) = 0
    and p_request.start_date <= public.india_day()
    and earlier.item_id = p_request.item_id and earlier.unit_id is not distinct from p_request.unit_id
    and earlier.id <> p_request.id and earlier.is_booked and earlier.picked_up_at is not null and earlier.freed_at is null
    and (
      earlier.still_out_at is not null or earlier.end_date < public.india_day() and p_request.start_date = public.india_day()
    )
    and coalesce(unit.units_occupied = unit.units_total, item.units_occupied = item.units_total)
);
grant execute on function public.rental_still_out to authenticated;

-- What of the rent goes back to a renter who calls it off, by the hours from now to the midnight, in India, at which the
-- booking begins; null where no tier holds. An owner who does so keeps nothing, unless nobody came.
create function public.rental_refund_pct(p_request public.rental_requests) returns integer language sql stable set search_path = ''
return case
  when auth.uid() = p_request.owner_id then
    case when p_request.is_booked and p_request.start_date >= public.india_day() then 100 end
  when public.rental_still_out(p_request) = 'said' then 100
  else (
    select refund_pct from public.rental_cancellation_policy as tier
    join public.rental_items as item on tier.category in (item.category, '*') and tier.subcategory in (item.subcategory, '*')
    where item.id = p_request.item_id and tier.is_active and p_request.is_booked and p_request.start_date is not null
      and numrange(hours_before_pickup_min, hours_before_pickup_max)
        @> greatest(0, extract(epoch from (p_request.start_date::timestamp at time zone 'Asia/Kolkata') - now()) / 3600)
    order by tier.subcategory = '*', tier.category = '*', tier.created_at desc, tier.id limit 1
  )
end;

-- The app says these reasons in the reader's language. Others are people's own words.
create function public.rental_cancel(p_request public.rental_requests, p_reason text) returns void
language sql set search_path = ''
begin atomic
  update public.rental_requests set cancel_reason = p_reason where id = p_request.id;
  select public.rental_close(p_request.id, 'cancelled');
  select public.rental_card(p_request, 'cancel', p_reason, jsonb_build_object('refund_pct', cancel_refund_pct))
  from public.rental_requests where id = p_request.id;
  select public.rental_tell(
    p_request, 'rental_request_rejected', coalesce(title, 'The rental was cancelled'), coalesce(title_hi, 'बुकिंग रद्द हो गई')
  )
  from (select p_reason as reason) as given left join (values
    ('No answer in time', 'No answer in time', 'समय पर जवाब नहीं मिला'),
    ('Not agreed in time', 'The request has run out', 'अनुरोध का समय खत्म हुआ'),
    ('Nobody said that it had begun', 'Closed: nobody said that it had begun', 'बुकिंग बंद: किसी ने नहीं बताया कि वह शुरू हुई'),
    ('It never began', 'The owner says that it never began. It did? Say so', 'मालिक ने बताया: बुकिंग शुरू नहीं हुई। हुई थी? चैट में बताएँ')
  ) as said (reason, title, title_hi) using (reason);
end;

-- However a rental ends: while the owner has a deposit it stays open, and both are asked for that, until the renter has said
-- that it is back. Answers whether it waits.
create function public.rental_awaits_deposit(
  p_request public.rental_requests, p_title text default 'Is the deposit back? Then the rental ends',
  p_title_hi text default 'डिपॉज़िट वापस मिल गया? उसके बाद बुकिंग खत्म होगी', p_may_be_out boolean default false
) returns boolean language plpgsql set search_path = '' as $$
begin
  if p_request.deposit_received_at is null or p_request.deposit_amount_paise = 0 or p_request.deposit_returned_at is not null then
    return false;
  end if;
  if p_request.deposit_due_at is null then
    update public.rental_requests set deposit_due_at = now() where id = p_request.id;
    perform public.rental_ask_for_deposit(p_request);
    perform public.rental_tell(p_request, 'rental_completion_pending', p_title, p_title_hi, p_may_be_out => p_may_be_out);
  end if;
  return true;
end $$;

create function public.rental_ask_for_deposit(p_request public.rental_requests) returns void language sql set search_path = ''
return public.rental_card(
  p_request, 'deposit_prompt', 'The end waits for the deposit''s return.',
  jsonb_build_object('mode', 'cash_return_pending', 'deposit_paise', p_request.deposit_amount_paise), p_request.owner_id
);

-- The thing is free for others at once, whatever is still to be returned.
create function public.rentals_request_cancel(p_request_id uuid, p_reason text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request public.rental_requests := public.rental_step(p_request_id, p_called_off_too => true);
  side constant text := case auth.uid() when request.owner_id then 'owner' else 'renter' end;
  never_began constant boolean := side = 'owner' and request.approved_at is not null and request.start_date < public.india_day();
  reason constant text := coalesce(
    public.rental_words(request, p_reason), case when never_began then 'It never began' else 'Cancelled by the ' || side end
  );
begin
  if request.status = 'cancelled' or request.cancel_requested_at is not null then
    return public.rental_step_reply(request.id);
  end if;
  perform public.rental_require_step(request, 'cancel');
  if request.picked_up_at is not null then -- the renter says that it hasn't
    perform public.rental_occupy(request, -1);
    update public.rental_requests set status = 'handoff_unverified', picked_up_at = null where id = request.id
    returning * into request;
  end if;
  update public.rental_requests
  set
    cancel_requested_at = now(), cancel_reason = reason, cancel_refund_pct = public.rental_refund_pct(request),
    freed_at = coalesce(freed_at, now()), ended_by = side
  where id = request.id;
  if not public.rental_awaits_deposit(
    request,
    case when never_began then 'The owner says that it never began. It did? Say so' else 'Cancelled: the deposit has to be returned' end,
    case
      when never_began then 'मालिक ने बताया: बुकिंग शुरू नहीं हुई। हुई थी? चैट में बताएँ' else 'बुकिंग रद्द हो गई: डिपॉज़िट लौटाना बाकी है'
    end
  ) then
    perform public.rental_cancel(request, reason);
  end if;
  return public.rental_step_reply(request.id);
end $$;

create function public.rentals_request_owner_returned_cash(p_request_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request public.rental_requests := public.rental_step(p_request_id, 'owner', p_called_off_too => true);
begin
  if request.deposit_returned_at is null then
    perform public.rental_require_step(request, 'owner_returned_cash');
    -- Nobody hands back the deposit for a thing that is still out.
    request := public.rental_free(request);
    update public.rental_requests
    set deposit_returned_at = now(), owner_completed = owner_completed or picked_up_at is not null and flow_bucket = 'short_term'
    where id = request.id;
    perform public.rental_answer_cards(request.id, 'deposit_prompt', '{"mode": "cash_return_pending"}');
    perform public.rental_card(
      request, 'deposit_prompt', 'The owner has returned the deposit.',
      jsonb_build_object('mode', 'cash_return_acknowledge_pending', 'deposit_paise', request.deposit_amount_paise),
      request.renter_id
    );
    perform public.rental_tell(request, 'rental_deposit_paid', 'Did you get your deposit back?', 'क्या आपको डिपॉज़िट वापस मिल गया?');
  end if;
  return public.rental_step_reply(request.id);
end $$;

-- The renter needn't wait for the owner's word: nobody knows better whether the deposit is back.
create function public.rentals_request_renter_confirmed_cash_return(p_request_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request public.rental_requests := public.rental_step(p_request_id, 'renter', p_called_off_too => true);
begin
  if request.deposit_due_at is null or not request.is_closed then
    perform public.rental_require_step(request, 'renter_confirmed_cash_return');
    update public.rental_requests
    set
      deposit_returned_at = coalesce(deposit_returned_at, now()), renter_completed = true,
      ended_by = case when picked_up_at is null then ended_by end
    where id = request.id returning * into request;
    perform public.rental_answer_cards(request.id, 'deposit_prompt', '{"mode": "cash_return_pending"}');
    perform public.rental_answer_cards(request.id, 'deposit_prompt', '{"mode": "cash_return_acknowledge_pending"}');
    perform public.rental_finish(request);
  end if;
  return public.rental_step_reply(request.id);
end $$;

grant execute on function
  public.rentals_request_create_v2, public.rentals_request_create, public.rentals_request_owner_decide,
  public.rentals_request_accept_agreement, public.rentals_request_promise_cash_deposit,
  public.rentals_request_deposit_reminder, public.rentals_request_confirm_cash_received, public.rentals_request_pay_deposit,
  public.rentals_confirm_cash_deposit, public.rentals_request_assign_unit, public.rentals_request_accept_offer,
  public.rentals_request_confirm_visit, public.rentals_request_cancel, public.rentals_request_owner_returned_cash,
  public.rentals_request_renter_confirmed_cash_return
to authenticated;
