-- What can be done in a rental, by whom and when: the procedures ask it before each step, and the app before it draws a button.
-- Only an offer and a visit are answered by what the chat says of them.

-- Whether the renter has another open request for the same listing: there can only be one.
create function public.rental_asked_anew(p_request public.rental_requests) returns boolean language sql stable set search_path = ''
return exists (
  select from public.rental_requests
  where item_id = p_request.item_id and renter_id = p_request.renter_id and not is_closed and freed_at is null
    and start_date is not null and id <> p_request.id
);

-- Whether only the owner has said that it began. Until a week later the renter, who would have the thing, can say no.
create function public.rental_can_deny(p_request public.rental_requests) returns boolean language sql stable set search_path = ''
return coalesce(
  p_request.begun_by = 'owner' and p_request.status in ('active', 'return_initiated') and p_request.deposit_due_at is null
    and not p_request.renter_completed and not public.deal_is_past(p_request.picked_up_at),
  false
);

create function public.rental_steps(p_request public.rental_requests) returns text[] language sql stable set search_path = ''
return (
  select coalesce(array_agg(step), '{}')
  from (select (p_request).*) as request
  cross join lateral (
    select
      owner_id = auth.uid() is true as is_owner, public.india_day() as today, deposit_amount_paise > 0 as has_deposit,
      flow_bucket = 'short_term' as is_thing, status in ('active', 'return_initiated', 'completed') as has_begun,
      status in ('active', 'return_initiated') and deposit_due_at is null as is_running,
      -- The deposit is asked for, and its owner hasn't said that the thing is back.
      flow_bucket = 'short_term' and not is_closed and deposit_due_at is not null and picked_up_at is not null and freed_at is null
        as may_be_out,
      not is_closed and status not in ('active', 'return_initiated') and num_nonnulls(cancel_requested_at, deposit_due_at) = 0
        as is_to_begin,
      -- What the clock has ended, it has ended for want of a word.
      not is_closed or ended_by = 'clock' and not public.deal_is_past(closed_at) as is_open,
      (is_closed or freed_at is not null) and public.rental_asked_anew(p_request) as is_replaced
    offset 0 -- or it would be worked out anew for every step
  ) as state
  cross join lateral (
    select
      -- Whether a thing is back, only its owner knows.
      is_owner or not is_thing as knows_end,
      case when is_owner then owner_completed else renter_completed end as has_ended,
      -- Without the code, from the second day on. Where the owner says that nobody came, the renter can say so, for a week. Whose
      -- deposit was asked back, by them or by staff, has nothing to begin.
      approved_at is not null and picked_up_at is null and not is_replaced and case
        when ended_by = 'owner' then
          not is_owner and not renter_completed and public.india_day(cancel_requested_at) >= start_date
          and not public.deal_is_past(cancel_requested_at)
        else cancel_requested_at is null and start_date < today
          and (is_to_begin or is_closed and is_open)
      end as lacks_code
    offset 0
  ) as word
  cross join lateral (values
    ('approve', is_owner and status = 'pending' and end_date > today),
    ('decline', is_owner and status = 'pending'),
    ('accept_agreement', not is_owner and status = 'approved' and agreement_accepted_at is null),
    (
      'deposit_reminder',
      is_owner and status = 'approved' and has_deposit and deposit_promised_at is null and end_date > today
    ),
    (
      'pay_deposit_cash',
      not is_owner and status = 'approved' and has_deposit and deposit_promised_at is null and agreement_accepted_at is not null
    ),
    (
      'confirm_cash_received',
      is_owner and not is_closed and deposit_promised_at is not null and deposit_received_at is null
    ),
    ('show_pickup_code', not is_owner and is_to_begin and status in ('deposit_paid', 'handoff_unverified') and not is_replaced),
    ('verify_pickup_code', is_owner and is_to_begin and status in ('deposit_paid', 'handoff_unverified') and not is_replaced),
    -- After the last day, a thing that is back needs no beginning. A stay may have gone on.
    ('begin', lacks_code and deposit_missing_at is null and (end_date > today or not knows_end or flow_bucket = 'long_term')),
    ('cancel', is_to_begin or not is_owner and public.rental_can_deny(p_request)),

    ('initiate_return', not is_owner and is_thing and is_running and status = 'active' and not owner_completed),
    ('show_return_code', not is_owner and is_running and status = 'return_initiated' and not owner_completed),
    ('verify_return_code', is_owner and is_running and status = 'return_initiated' and not owner_completed),
    -- A thing is back on whichever day its owner says so. What only they say has taken place is the renter's to confirm.
    (
      'complete',
      not has_ended and case
        when picked_up_at is null then lacks_code and end_date <= today and knows_end
        else is_running and (knows_end or owner_completed) or is_owner and may_be_out
      end
    ),
    -- While only one side has marked the end, and where the clock took the caller's own silence for a yes. From the last day on an
    -- owner can say that the thing isn't back, also to a renter who asks for the deposit, or has ended the rental by saying that
    -- they have it.
    (
      'not_over',
      picked_up_at is not null and knows_end and not is_replaced and case
        when may_be_out then is_owner
        when is_closed and is_thing then not has_ended and ended_by is distinct from 'staff' and not public.deal_is_past(closed_at)
        when ended_by = 'clock' then is_open and not has_ended and deposit_missing_at is null
        when is_running then first_completed_at is not null or is_thing and end_date <= today and still_out_at is null
      end
    ),

    ('owner_returned_cash', is_owner and not is_closed and deposit_due_at is not null and deposit_returned_at is null),
    ('renter_confirmed_cash_return', not is_owner and not is_closed and deposit_due_at is not null),
    -- The deposit isn't back: from the last day on, though nobody says that anything is over, or the day after somebody has said so
    -- earlier. (What is rented by the month is often kept longer.) A promised deposit changed hands at the pickup.
    (
      'not_yet',
      not is_owner and has_deposit and (deposit_received_at is not null or picked_up_at is not null and deposit_promised_at is not null)
        and case
          when is_closed then is_open and (picked_up_at is not null or not renter_completed)
          when is_running then still_out_at is null and (
            end_date <= today and pricing_unit <> 'month'
            or public.india_day(coalesce(first_completed_at, return_initiated_at)) < today
          )
          else deposit_due_at is not null and (deposit_missing_at is null or deposit_returned_at is not null)
        end
    ),

    ('confirm_cash_rent_paid', not is_owner and has_begun and cash_rent_confirmed_by_renter is null),
    ('confirm_cash_rent_received', is_owner and has_begun and cash_rent_confirmed_by_owner is null),
    ('report_problem', status <> 'pending'),
    -- An owner who keeps the deposit may never let it end.
    ('rate', status = 'completed' or not is_owner and deposit_missing_at is not null)
  ) as known (step, is_due)
  where is_due and auth.uid() in (owner_id, renter_id)
);

-- Refuses a step that isn't open to the caller, and says why.
create function public.rental_require_step(p_request public.rental_requests, p_step text) returns void
language plpgsql set search_path = '' as $$
begin
  if p_step = any (public.rental_steps(p_request)) then
    return;
  elsif p_step = 'begin' then
    perform public.refuse('rental_code_needed', 'A rental starts with the pickup code.', 409);
  elsif p_step in (
    'deposit_reminder', 'confirm_cash_received', 'owner_returned_cash', 'renter_confirmed_cash_return', 'not_yet', 'not_over'
  ) then
    perform public.refuse('rental_nothing_pending', 'There is no pending acknowledgement.', 409);
  elsif p_step = 'approve' and p_request.status = 'pending' then
    perform public.refuse(case when p_request.start_date is null then 'rental_enquiry_only' else 'rental_days_over' end);
  elsif p_step = 'pay_deposit_cash' and p_request.status = 'approved' and p_request.agreement_accepted_at is null then
    perform public.refuse('rental_agreement_first', 'Agreement not accepted yet.', 409);
  elsif p_step = 'cancel' and p_request.status in ('active', 'return_initiated') then
    perform public.refuse('rental_started', 'You cannot one-tap cancel a rental that has started.', 409);
  end if;
  perform public.rental_require_status(p_request, case when p_step in ('approve', 'decline') then '{pending}' else '{}' end::text[]);
end $$;

grant execute on function public.rental_asked_anew, public.rental_can_deny, public.rental_steps to authenticated;
