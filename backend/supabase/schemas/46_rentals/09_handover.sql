-- From the pickup to the end of a rental. The steps keep the rules of 08_requests.sql.

create table public.rental_handover_secrets (
  request_id uuid not null references public.rental_requests on delete cascade,
  stage text not null check (stage in ('pickup', 'return')),
  key bytea not null default extensions.gen_random_bytes(20),
  issued_at timestamptz not null default now(),
  verified_at timestamptz,
  was_offline boolean,
  primary key (request_id, stage)
);
alter table public.rental_handover_secrets enable row level security;

create function public.rental_require_stage(p_request public.rental_requests, p_stage text) returns void
language plpgsql set search_path = '' as $$
begin
  if coalesce(p_stage, '') not in ('pickup', 'return') then
    perform public.refuse('rental_stage_invalid', 'stage must be pickup|return');
  elsif p_request.cancel_requested_at is not null then
    perform public.refuse('rental_cancel_pending', 'Pickup handoff not available: the rental is being cancelled.', 409);
  elsif not public.rental_steps(p_request) && array['show_' || p_stage || '_code', 'verify_' || p_stage || '_code'] then
    perform public.refuse('rental_handoff_not_now', initcap(p_stage) || ' handoff not available now.', 409);
  end if;
end $$;

create function public.rental_handover_issue_secret(p_request_id uuid, p_stage text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id, 'renter');
begin
  perform public.rental_require_stage(request, p_stage);
  insert into public.rental_handover_secrets (request_id, stage) values (request.id, p_stage) on conflict do nothing;
  return (
    select public.handover_secret(key) || jsonb_build_object('stage', stage)
    from public.rental_handover_secrets where request_id = request.id and stage = p_stage
  );
end $$;

-- Takes a unit out of the stock (1) or puts it back (-1), unless the owner has done so by hand. A service has no stock: a
-- photographer is taken on the days of the booking alone.
create function public.rental_occupy(p_request public.rental_requests, p_change integer) returns void
language plpgsql set search_path = '' as $$
begin
  if p_request.freed_at is not null then return; end if;
  perform from public.rental_items where id = p_request.item_id for no key update; -- before its unit, as the owner's edits do
  update public.rental_units set units_occupied = greatest(0, least(units_total, units_occupied + p_change))
  where id = p_request.unit_id;
  update public.rental_items set units_occupied = greatest(0, least(units_total, units_occupied + p_change))
  where id = p_request.item_id and inventory_mode = 'count'; -- unit types are summed up
end $$;

-- Others can have it again.
create function public.rental_free(p_request public.rental_requests) returns public.rental_requests
language plpgsql set search_path = '' as $$
declare
  request public.rental_requests;
begin
  if p_request.picked_up_at is not null then perform public.rental_occupy(p_request, -1); end if;
  update public.rental_requests set freed_at = coalesce(freed_at, now()), still_out_at = null where id = p_request.id
  returning * into request;
  return request;
end $$;

-- A right code that was typed without a network before somebody called the rental off has started it: the thing is with
-- the renter. Not once the deposit has gone back or the days are let again.
create function public.rental_require_typed_before_cancelling(p_request public.rental_requests, p_typed_at timestamptz)
returns void language plpgsql set search_path = '' as $$
begin
  if (p_typed_at < p_request.cancel_requested_at and p_request.deposit_returned_at is null) is not true then
    perform public.refuse('rental_cancel_pending', 'Pickup handoff not available: the rental is being cancelled.', 409);
  elsif p_request.freed_at is not null then
    perform from public.rental_items where id = p_request.item_id for no key update;
    perform public.rental_require_days(p_request.item_id, p_request.unit_id, p_request.start_date, p_request.end_date);
    perform public.refuse(case when public.rental_asked_anew(p_request) then 'rental_dates_taken' end, 'These dates are already booked.', 409);
  end if;
end $$;

-- Answers a refusal. Who typed the code offline has put the phone away since, believing that it would do.
create function public.rental_refuse_code(
  p_request public.rental_requests, p_stage text, p_typed_offline_at timestamptz, p_sqlstate text, p_message text
) returns jsonb language plpgsql set search_path = '' as $$
declare
  is_cancelled constant boolean := p_message ~ '^rental_(cancel_pending|dates_taken)';
begin
  if p_typed_offline_at is not null and (is_cancelled or p_message ~ '^handover_code') then
    perform public.notify(
      p_request.owner_id, 'rentals', 'rental_completion_pending', 'The code that you typed offline was not accepted',
      case when is_cancelled then 'The rental had been cancelled.' else 'Ask the renter for a new one.' end,
      'बिना इंटरनेट डाला गया कोड नहीं चला',
      case when is_cancelled then 'बुकिंग रद्द हो चुकी थी।' else 'किरायेदार से नया कोड माँगें।' end,
      jsonb_build_object('deep_link', '/chat/rental/' || p_request.id, 'request_id', p_request.id), 'rental:' || p_request.id,
      p_key => concat('rental_code:', p_request.id, p_stage, p_typed_offline_at), p_awaited => true
    );
  end if;
  return public.refusal_as_error(p_sqlstate, p_message);
end $$;

-- What an end that didn't come had asked for. The owner can still say that the promised deposit has come.
-- `p_was_cancelled` says whether it was a cancellation.
create function public.rental_call_off_end(p_request_id uuid, p_was_cancelled boolean default false) returns void
language sql set search_path = ''
begin atomic
  update public.rental_messages
  set
    requires_action_from = null,
    payload = case kind
      when 'deposit_prompt' then payload || jsonb_build_object('is_off', true, 'was_cancelled', p_was_cancelled) else payload
    end
  where request_id = p_request_id and action_taken_at is null and (requires_action_from is not null or kind = 'deposit_prompt')
    and not payload @> '{"mode": "cash_promised"}';
end;

-- The thing is out. Days that were free meanwhile may have gone to somebody else: then the owner hears whom to write to.
create function public.rental_take_out(p_request public.rental_requests) returns public.rental_requests
language plpgsql set search_path = '' as $$
declare
  request public.rental_requests;
begin
  perform public.notify(
    asked.owner_id, 'rentals', 'rental_completion_pending', 'Booked twice: it is out, and somebody else has these days', title,
    'दो बुकिंग टकराईं: चीज़ किराये पर है, और ये दिन किसी और के भी हैं', title,
    jsonb_build_object('deep_link', '/chat/rental/' || asked.id, 'request_id', asked.id), 'rental:' || asked.id, p_awaited => true
  )
  from public.rental_requests as asked join public.rental_items as item on item.id = item_id
  where p_request.freed_at is not null and item_id = p_request.item_id and unit_id is not distinct from p_request.unit_id
    and asked.id <> p_request.id and is_booked and freed_at is null and exists (
      select from public.rental_full_days as full_day
      where full_day.item_id = asked.item_id and full_day.unit_id is not distinct from asked.unit_id
        and day >= greatest(start_date, public.india_day()) and day < end_date
        and (day < p_request.end_date or p_request.flow_bucket = 'long_term')
    )
  order by start_date limit 1;
  update public.rental_requests set freed_at = null where id = p_request.id returning * into request;
  perform public.rental_occupy(request, 1);
  return request;
end $$;

create function public.rental_start(p_request public.rental_requests, p_has_code boolean default true)
returns public.rental_requests language plpgsql set search_path = '' as $$
declare
  request public.rental_requests;
begin
  -- What goes out again has come back before, though nobody has said so. An owner who has said that it is still out doesn't lose
  -- it by the next renter's tap.
  perform public.rental_note_freed(item.id, unit.id, coalesce(unit.units_total, item.units_total) - 1)
  from public.rental_items as item left join public.rental_units as unit on unit.id = p_request.unit_id
  where item.id = p_request.item_id
    and (item.owner_id = auth.uid() or public.rental_still_out(p_request) is distinct from 'said');
  update public.rental_requests
  set
    status = 'active', picked_up_at = now(),
    begun_by = case when p_has_code or auth.uid() = renter_id then 'renter' when auth.uid() = owner_id then 'owner' end,
    cancel_requested_at = null, cancel_reason = null, cancel_refund_pct = null, closed_at = null, ended_by = null,
    deposit_due_at = null, deposit_missing_at = null,
    deposit_returned_at = case when is_closed then deposit_returned_at end
  where id = p_request.id returning * into request;
  request := public.rental_take_out(request);
  perform public.rental_call_off_end(request.id, p_request.cancel_requested_at is not null);
  perform public.rental_answer_cards(request.id, 'deposit_paid');
  perform public.rental_card(request, 'handoff_verified', 'The rental is active', jsonb_build_object('has_code', p_has_code));
  if p_has_code then
    perform public.rental_tell(request, 'rental_active', 'Your rental has started', 'आपकी बुकिंग शुरू हो गई');
  end if;
  return request;
end $$;

-- The pickup code starts the rental. The return code is recorded and completes nothing.
create function public.rental_handover_verify_code(
  p_request_id uuid, p_stage text, p_code text, p_was_offline boolean default false, p_client_ts timestamptz default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id, p_called_off_too => p_was_offline is true);
  typed_offline_at constant timestamptz := case when p_was_offline then coalesce(p_client_ts, now()) end;
  is_called_off constant boolean := p_was_offline and p_stage = 'pickup' and request.cancel_requested_at is not null;
  secret public.rental_handover_secrets;
begin
  select * into secret from public.rental_handover_secrets where request_id = request.id and stage = p_stage;
  if request.owner_id is distinct from auth.uid() then
    perform public.refuse('rental_other_side', 'Forbidden: only the owner can check the code.', 403);
  elsif secret.verified_at is not null then
    perform public.refuse('rental_handoff_done', 'This handoff was already verified.', 409);
  end if;
  begin
    if is_called_off then
      perform public.rental_require_typed_before_cancelling(request, p_client_ts);
    else
      perform public.rental_require_stage(request, p_stage);
    end if;
  exception when sqlstate 'PT000' then
    return public.rental_refuse_code(request, p_stage, typed_offline_at, sqlstate, sqlerrm);
  end;
  if secret.key is null then
    perform public.refuse('rental_no_code_yet', 'There is no handoff secret yet.', 409);
  end if;
  -- Queued codes are counted apart: older apps send a wrong one again and again, which must not shut out what is typed now.
  if public.limit_tries('rental_code', 10, '15 minutes', concat(request.id, p_stage, p_was_offline is true)) is not null then
    perform public.refuse('rental_code_tries', 'Too many wrong codes.', 429);
  end if;
  begin
    perform public.handover_require_code(secret.key, p_code, secret.issued_at, p_was_offline, p_client_ts);
  exception when sqlstate 'PT000' then
    return public.rental_refuse_code(request, p_stage, typed_offline_at, sqlstate, sqlerrm);
  end;
  update public.rental_handover_secrets set verified_at = now(), was_offline = p_was_offline
  where request_id = request.id and stage = p_stage;

  if p_stage = 'pickup' then
    perform public.rental_start(request);
    if p_was_offline then
      perform public.notify(
        request.owner_id, 'rentals', 'rental_active', 'The code that you typed offline has started the rental', '',
        'बिना इंटरनेट डाला गया कोड सही था: बुकिंग शुरू हो गई', '',
        jsonb_build_object('deep_link', '/chat/rental/' || request.id, 'request_id', request.id), 'rental:' || request.id,
        p_awaited => true
      );
    end if;
  else
    perform public.rental_answer_cards(request.id, 'return_initiated');
    perform public.rental_card(request, 'system', 'Return code verified', '{"kind": "return_verified"}');
    perform public.rental_tell(
      request, 'rental_completion_pending', 'The owner has checked your return code', 'मालिक ने वापसी का कोड जाँच लिया'
    );
  end if;
  return public.rental_step_reply(request.id);
end $$;

-- Says that the rental has begun, where the pickup code was forgotten.
create function public.rentals_request_activate(p_request_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id, p_called_off_too => true);
begin
  if request.picked_up_at is null then
    perform public.rental_require_step(request, 'begin');
    perform public.rental_start(request, false);
    if request.owner_id = auth.uid() then
      perform public.rental_tell(
        request, 'rental_active', 'The owner says that it has begun. It hasn''t? Cancel it', 'मालिक ने बताया: बुकिंग शुरू हो गई। नहीं हुई? रद्द करें'
      );
    else
      perform public.rental_tell(request, 'rental_active', 'The renter says that it has begun', 'किरायेदार ने बताया: बुकिंग शुरू हो गई');
    end if;
  end if;
  return public.rental_step_reply(p_request_id);
end $$;

-- Each side's word that the rent was paid.
create function public.rentals_confirm_cash_rent(p_request_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id);
  is_owner constant boolean := request.owner_id is not distinct from auth.uid();
  said constant text := case when is_owner then 'The owner has received the rent' else 'The renter has paid the rent' end;
  said_hi constant text := case when is_owner then 'मालिक को किराया मिल गया' else 'किरायेदार ने किराया दे दिया' end;
begin
  if (case when is_owner then request.cash_rent_confirmed_by_owner else request.cash_rent_confirmed_by_renter end) is null then
    perform public.rental_require_step(request, case when is_owner then 'confirm_cash_rent_received' else 'confirm_cash_rent_paid' end);
    update public.rental_requests
    set
      cash_rent_confirmed_by_owner = case when is_owner then now() else cash_rent_confirmed_by_owner end,
      cash_rent_confirmed_by_renter = case when is_owner then cash_rent_confirmed_by_renter else now() end
    where id = request.id;
    perform public.rental_card(request, 'system', said || ' · ' || said_hi, '{"kind": "cash_rent"}');
    perform public.rental_tell(request, 'rental_active', said, said_hi);
  end if;
  return public.rental_step_reply(request.id);
end $$;

-- The same by its older name. The app holds no rent that it could release.
create function public.rentals_request_ack_rent_release(p_request_id uuid) returns jsonb language sql set search_path = ''
return public.rentals_confirm_cash_rent(p_request_id);

create function public.rentals_request_initiate_return(p_request_id uuid, p_return_note text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id, 'renter');
begin
  if request.return_initiated_at is null then
    perform public.rental_require_step(request, 'initiate_return');
    update public.rental_requests
    set status = 'return_initiated', return_initiated_at = now(), begun_by = 'renter', still_out_at = null
    where id = request.id;
    perform public.rental_answer_cards(request.id, 'handoff_verified');
    perform public.rental_card(
      request, 'return_initiated', 'Renter is returning the item',
      jsonb_build_object('note', public.rental_words(request, p_return_note)), request.owner_id
    );
    perform public.rental_tell(request, 'rental_completion_pending', 'The renter is returning it', 'किरायेदार सामान लौटा रहे हैं');
  end if;
  return public.rental_step_reply(request.id);
end $$;

-- Closes a rental as what it was. Where the clock or a decision of the staff ends it (`p_cause`), the card says so.
create function public.rental_finish(p_request public.rental_requests, p_cause text default null) returns void
language plpgsql set search_path = '' as $$
begin
  update public.rental_requests set ended_by = case p_cause when 'timed_out' then 'clock' else 'staff' end
  where id = p_request.id and p_cause is not null;
  if p_request.picked_up_at is null then
    perform public.rental_cancel(p_request, coalesce(
      p_request.cancel_reason, case when p_cause = 'decided' then 'Ended by the decision' else 'Nobody said that it had begun' end
    ));
    return;
  end if;
  if p_cause is distinct from 'not_returned' then perform public.rental_free(p_request); end if;
  perform public.rental_answer_cards(p_request.id, kind) from unnest(array['handoff_verified', 'return_initiated']) as kind;
  perform public.rental_close(p_request.id, 'completed');
  perform public.rental_card(p_request, 'complete', 'Rental complete', jsonb_build_object('cause', p_cause));
  perform public.rental_tell(
    p_request, 'rental_completed',
    case when p_cause is null then 'Rental complete: please rate it' else 'The rental is closed: please rate it' end,
    case when p_cause is null then 'बुकिंग पूरी हुई: रेटिंग दें' else 'बुकिंग बंद हुई: रेटिंग दें' end
  );
end $$;

-- The thing is back, or the stay is over: others can have it at once. What is left is the deposit; that an owner who was asked
-- for days never said whether it had come, is a yes. The listing is locked before the two people, as wherever a rental ends.
create function public.rental_complete(
  p_request public.rental_requests, p_cause text default null, p_is_settled boolean default false
) returns void language plpgsql set search_path = '' as $$
declare
  request public.rental_requests := p_request;
begin
  -- Where only the clock ends it, a thing may have been kept longer by word of mouth: it stays taken while the deposit is asked for.
  if p_cause is null or request.flow_bucket <> 'short_term' or request.picked_up_at is null or request.owner_completed then
    request := public.rental_free(request);
  end if;
  update public.rental_requests
  set deposit_received_at = coalesce(deposit_received_at, case when picked_up_at is not null then deposit_promised_at end)
  where id = request.id returning * into request;
  if p_is_settled or not (case
    when p_cause is null then public.rental_awaits_deposit(request)
    else public.rental_awaits_deposit(
      request, 'Not over yet, or no deposit back? Say so', 'बुकिंग अभी चालू है, या डिपॉज़िट वापस नहीं मिला? चैट में बताएँ',
      p_may_be_out => request.freed_at is null
    )
  end) then
    perform public.rental_finish(request, p_cause);
  end if;
end $$;

-- One side's mark. A thing is back when its owner says so; a stay or a service is over when both do, and so is what only its
-- owner says has taken place at all. A repeated press finds the mark of the first.
create function public.rentals_request_complete(p_request_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request public.rental_requests := public.rental_step(p_request_id, p_called_off_too => true);
  is_owner constant boolean := request.owner_id is not distinct from auth.uid();
  is_back boolean;
begin
  if request.status <> 'completed' and not (case when is_owner then request.owner_completed else request.renter_completed end) then
    perform public.rental_require_step(request, 'complete');
    if request.picked_up_at is null then request := public.rental_start(request, false); end if;
    update public.rental_requests
    set
      owner_completed = owner_completed or is_owner, renter_completed = renter_completed or not is_owner,
      first_completed_at = coalesce(first_completed_at, now())
    where id = request.id returning * into request;
    is_back := request.flow_bucket = 'short_term' and request.owner_completed;
    if request.renter_completed and request.owner_completed
      -- With a deposit, the renter is asked in any case.
      or is_back and (not public.rental_can_deny(request) or request.deposit_promised_at is not null and request.deposit_amount_paise > 0)
    then
      perform public.rental_complete(request);
    else
      if is_back then perform public.rental_free(request); end if;
      perform public.rental_tell(
        request, 'rental_completion_pending', 'Please mark the rental as completed', 'बुकिंग खत्म हो गई? “पूरा हुआ” दबाएँ'
      );
    end if;
  end if;
  select * into request from public.rental_requests where id = p_request_id;
  return public.rental_step_reply(request.id) || jsonb_build_object(
    'both_done', request.status = 'completed', 'deposit_due', request.deposit_due_at is not null and not request.is_closed,
    'deposit_released', false, 'deposit_mode', request.deposit_mode,
    'deposit_amount_nc', round(request.deposit_amount_paise / 100.0) -- whole rupees, despite its name
  );
end $$;

-- The deposit isn't back: the clock leaves the rental open until the owner says that it is. Whether a thing is back as well, is the
-- owner's to say.
create function public.rental_demand_deposit(p_request public.rental_requests) returns void
language plpgsql set search_path = '' as $$
begin
  if p_request.is_closed or p_request.picked_up_at is null or p_request.flow_bucket <> 'short_term' then
    perform public.rental_free(p_request);
  end if;
  update public.rental_requests
  set
    status = case when picked_up_at is null then 'handoff_unverified' when is_closed then 'return_initiated' else status end,
    closed_at = null, deposit_received_at = coalesce(deposit_received_at, deposit_promised_at, now()),
    deposit_due_at = coalesce(deposit_due_at, now()), deposit_missing_at = now(), deposit_returned_at = null
  where id = p_request.id;
  update public.rental_messages set action_taken_at = now(), payload = payload || '{"is_missing": true}'
  where request_id = p_request.id and payload @> '{"mode": "cash_return_acknowledge_pending"}' and action_taken_at is null;
  perform public.rental_ask_for_deposit(p_request) where not exists (
    select from public.rental_messages
    where request_id = p_request.id and payload @> '{"mode": "cash_return_pending"}' and not payload ? 'is_off' and action_taken_at is null
  );
  perform public.rental_tell(
    p_request, 'rental_completion_pending', 'The deposit isn''t back yet', 'डिपॉज़िट अभी वापस नहीं मिला'
  );
end $$;

-- "Not yet". The renter needs to say it once.
create function public.rentals_request_not_yet(p_request_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id, 'renter', p_called_off_too => true);
begin
  if request.is_closed or request.deposit_missing_at is null or request.deposit_returned_at is not null then
    perform public.rental_require_step(request, 'not_yet');
    perform public.rental_demand_deposit(request);
  end if;
  return public.rental_step_reply(request.id);
end $$;

create function public.rentals_request_not_over(p_request_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request public.rental_requests := public.rental_step(p_request_id, p_called_off_too => true);
  is_thing constant boolean := request.flow_bucket = 'short_term';
begin
  if request.status not in ('active', 'return_initiated') or num_nonnulls(request.first_completed_at, request.deposit_due_at) > 0
    or 'not_over' = any (public.rental_steps(request))
  then
    perform public.rental_require_step(request, 'not_over');
    perform from public.rental_items where id = request.item_id for no key update; -- before the two people
    update public.rental_requests
    set
      status = 'active',
      -- The clock counts a service's days anew from here on. A thing is still to be brought back.
      return_initiated_at = case flow_bucket when 'one_off' then now() end,
      closed_at = null, ended_by = null, first_completed_at = null,
      owner_completed = false, renter_completed = false,
      deposit_due_at = null, deposit_missing_at = null, deposit_returned_at = null,
      still_out_at = case when is_thing then now() end
    where id = request.id returning * into request;
    if request.freed_at is not null then request := public.rental_take_out(request); end if;
    -- Only the renter can have said that the deposit of a thing that is still out went back.
    update public.rental_messages set action_taken_at = null
    where is_thing and request_id = request.id and payload @> '{"mode": "cash_return_pending"}';
    perform public.rental_call_off_end(request.id);
    perform public.rental_card(request, 'system', 'It isn''t over yet', '{"kind": "not_over"}');
    perform public.rental_tell(
      request, 'rental_completion_pending',
      case when is_thing then 'The owner says that it isn''t back' else 'The rental isn''t over yet' end,
      case when is_thing then 'मालिक ने बताया: चीज़ वापस नहीं मिली' else 'बुकिंग अभी खत्म नहीं हुई' end
    );
    perform public.run_job_soon('rental_tell_still_out') where is_thing; -- whoever comes for it next
  end if;
  return public.rental_step_reply(request.id);
end $$;

-- The owner's mark, with a word on the state in which the thing came back.
create function public.rentals_request_confirm_return(p_request_id uuid, p_condition_note text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(p_request_id, 'owner');
  note constant text := public.rental_words(request, p_condition_note);
begin
  if not request.owner_completed then
    perform public.rental_require_step(request, 'complete');
    if note is not null then
      perform public.rental_card(request, 'system', note, '{"kind": "condition_note"}');
    end if;
  end if;
  return public.rentals_request_complete(request.id);
end $$;

grant execute on function
  public.rental_handover_issue_secret, public.rental_handover_verify_code, public.rentals_request_activate,
  public.rentals_confirm_cash_rent, public.rentals_request_ack_rent_release, public.rentals_request_initiate_return,
  public.rentals_request_complete, public.rentals_request_confirm_return, public.rentals_request_not_yet,
  public.rentals_request_not_over
to authenticated;

-- Evidence of the state in which a thing changed hands. Nobody changes or deletes a row.
create table public.rental_handover_photos (
  id uuid primary key default gen_random_uuid(),
  request_id uuid not null references public.rental_requests on delete cascade,
  uploaded_by uuid default auth.uid() references public.profiles on delete set null,
  photo_url text not null check (length(photo_url) <= 1000),
  photo_type text not null default 'product' check (length(photo_type) <= 40),
  handover_stage text not null default 'pickup' check (handover_stage in ('pickup', 'return')),
  note text check (length(note) <= 500),
  write_key text default public.write_key(),
  unique (uploaded_by, write_key),
  created_at timestamptz not null default now()
);
create index on public.rental_handover_photos (request_id);
select public.keeps_files('public.rental_handover_photos', 'photo_url');
alter table public.rental_handover_photos enable row level security;
grant select, insert (request_id, uploaded_by, photo_url, photo_type, handover_stage, note)
  on public.rental_handover_photos to authenticated;
create policy "Who reads a request sees its photos" on public.rental_handover_photos for select to authenticated
  using (exists (select from public.rental_requests as request where request.id = request_id));
create policy "People add photos in their own name" on public.rental_handover_photos for insert to authenticated
  with check (uploaded_by = (select auth.uid()) and (select public.may_act(p_on_hold_too => true)));

-- Runs with the owner's rights, for the request's lock: two photos at once can't both be the tenth.
create function public.rental_take_photo() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  request constant public.rental_requests := public.rental_step(new.request_id);
begin
  perform public.refuse(case
    when request.approved_at is null then 'rental_step_not_now'
    when public.upload_urls(array[new.photo_url], 'rental-photos/handover/' || request.id, true) = '{}' then 'rental_photo_refused'
    when (
      select count(*) from public.rental_handover_photos
      where request_id = request.id and handover_stage = new.handover_stage and (write_key = new.write_key) is not true
    ) >= 10 then 'rental_photo_limit'
  end);
  return new;
end $$;
create trigger rental_take_photo before insert on public.rental_handover_photos
  for each row when (current_user = 'authenticated') execute function public.rental_take_photo();
