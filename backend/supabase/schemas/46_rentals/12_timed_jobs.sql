-- What happens to a rental when nobody acts. Each job skips the rows that somebody is acting on at that moment.

-- What a request waits for; a dispute waits for its decision. The days count anew after that, and when the side that is waited
-- for writes in the chat, either where it is both. The deposit for what was never picked up is waited for without an end; that
-- for a thing that was brought back went back with it, unless the renter says "not yet". The app reads it too, as a column.
-- With the owner's rights, as it looks whether the owner can answer already.
create function public.rental_wait(p_request public.rental_requests) returns public.deal_wait
language plpgsql stable security definer set search_path = '' as $$
declare
  wait record;
begin
  if p_request.status = 'pending' and exists (
    select from public.verification_level2_requests as papers
    join public.rental_requests as request on request.id = p_request.id and owner_id = user_id
    where papers.status = 'PENDING'
  ) then
    return row('rental_papers', null)::public.deal_wait;
  end if;
  select * into wait from (
    select case
      when p_request.is_closed
        or exists (select from public.rental_disputes where request_id = p_request.id and resolved_at is null) then null
      when p_request.status = 'pending' then 'rental_answer'
      when p_request.deposit_due_at is not null then case
        when p_request.deposit_returned_at is not null or p_request.picked_up_at is not null and p_request.deposit_missing_at is null
          then 'rental_refund'
      end
      when p_request.first_completed_at is not null then 'rental_second_mark'
      when p_request.still_out_at is not null then 'rental_last_month'
      -- Nobody is asked to bring back what its owner has counted as back.
      when p_request.status = 'return_initiated' or p_request.freed_at is not null and p_request.status = 'active'
        and p_request.flow_bucket = 'short_term' then 'rental_return'
      -- Nobody has said that it was picked up, which doesn't mean that it wasn't: with a deposit, it runs like any other.
      when p_request.status = 'active' or p_request.deposit_received_at is not null and p_request.deposit_amount_paise > 0
        then case
          when p_request.flow_bucket = 'long_term' then null
          when p_request.pricing_unit = 'month' then 'rental_last_month'
          when p_request.status = 'active' and p_request.flow_bucket = 'short_term' then 'rental_last_day'
          else 'rental_return'
        end
      when p_request.freed_at is null then 'rental_pickup'
      -- What is rented for months may be out all the same.
      when p_request.pricing_unit = 'month' and p_request.flow_bucket = 'short_term' and p_request.agreement_accepted_at is not null
        then 'rental_last_month'
      else 'rental_return'
    end as step
  ) as now_waits, lateral (
    select
      case step
        -- An owner whose papers were being checked couldn't answer before.
        when 'rental_answer' then greatest(p_request.created_at, (
          select max(decided_at) from public.verification_level2_requests as papers
          join public.rental_requests as request on request.id = p_request.id and owner_id = user_id
        ))
        when 'rental_refund' then greatest(p_request.deposit_due_at, p_request.deposit_returned_at)
        when 'rental_second_mark' then p_request.first_completed_at
        -- Who presses "Return" too early goes on renting until the last day.
        when 'rental_return'
          then greatest(p_request.return_initiated_at, p_request.end_date::timestamp at time zone 'Asia/Kolkata')
        when 'rental_pickup' then greatest(
          p_request.start_date::timestamp at time zone 'Asia/Kolkata', p_request.approved_at, p_request.agreement_accepted_at,
          p_request.deposit_promised_at, p_request.deposit_received_at
        )
        else greatest(p_request.still_out_at, p_request.end_date::timestamp at time zone 'Asia/Kolkata')
      end as since,
      case
        when step = 'rental_answer' and p_request.start_date is not null or step = 'rental_second_mark' and p_request.renter_completed
          then p_request.owner_id
        when step in ('rental_refund', 'rental_second_mark') then p_request.renter_id
      end as waits_for
  ) as began;
  return case when wait.step is not null then public.deal_wait_from(wait.step, greatest(
    wait.since, (select max(resolved_at) from public.rental_disputes where request_id = p_request.id),
    case when wait.step !~ '^rental_last' then public.chat_last_word('rental', p_request.id, wait.waits_for) end
  )) end;
end $$;

grant execute on function public.rental_wait to authenticated;

-- Does what the deadlines say for one request that has waited long enough. Not several in a batch: completing one locks
-- its listing and then both people, and whoever completes another rental of theirs would wait in a circle.
create function public.rental_end_wait(p_outcomes text[]) returns integer language plpgsql set search_path = '' as $$
declare
  request public.rental_requests;
begin
  -- A deadline is worked out only where both were told of one that is over. The last day of a thing that is out needs no telling.
  select * into request from public.rental_requests as due
  where not is_closed and (reminded_of <= now() or status = 'active')
    and public.deal_outcome(public.rental_wait(due), due.reminded_of, due.reminded_at) = any (p_outcomes)
  limit 1 for no key update skip locked;
  case public.deal_outcome(public.rental_wait(request), request.reminded_of, request.reminded_at)
    when 'complete' then
      update public.rental_requests set ended_by = 'clock' where id = request.id returning * into request;
      -- The renter was bringing it back, both were asked, and neither has said a word since. Else the deposit is asked for, too.
      perform public.rental_complete(
        request, 'timed_out', p_is_settled => request.picked_up_at is not null and request.first_completed_at is null
          and (public.india_day(public.chat_last_word('rental', request.id)) >= request.end_date) is not true
          and (request.flow_bucket <> 'short_term' or exists (
            select from public.rental_messages
            where request_id = request.id and kind = 'return_initiated' and sender_id = request.renter_id
          ))
      );
    when 'return' then
      update public.rental_requests set status = 'return_initiated', return_initiated_at = now() where id = request.id;
      perform public.rental_answer_cards(request.id, 'handoff_verified');
      perform public.rental_card(request, 'return_initiated', 'The return is overdue', '{"cause": "overdue"}', request.renter_id);
      perform public.rental_tell(
        request, 'rental_completion_pending', 'The return is overdue', 'लौटाने का दिन निकल गया', p_may_be_out => true
      );
    when 'cancel' then
      if request.deposit_due_at is not null then
        perform public.rental_finish(request, 'timed_out');
      else
        -- The app says both in the reader's language.
        perform public.rental_cancel(request, case
          when public.chat_last_word('rental', request.id, request.owner_id) is null then 'No answer in time'
          else 'Not agreed in time'
        end);
      end if;
    when 'free' then
      update public.rental_requests set freed_at = now() where id = request.id;
      perform
        public.rental_card(
          request, 'system', 'Nobody has said that it has begun, so others can ask for these days', '{"kind": "days_free"}'
        ),
        public.rental_tell(
          request, 'rental_completion_pending', 'Others can ask for these days now. It has begun? Say so',
          'अब दूसरे भी ये दिन माँग सकते हैं। बुकिंग शुरू हो गई? चैट में बताएँ'
        )
      where request.end_date > public.india_day();
    else null; -- nothing is due, or somebody has acted since the query began
  end case;
  return num_nonnulls(request.id);
end $$;

create function public.rentals_auto_timeout_unactivated() returns integer language sql set search_path = ''
return public.rental_end_wait('{cancel,free}');

create function public.rentals_auto_complete_stale() returns integer language sql set search_path = ''
return public.rental_end_wait('{return,complete}');

-- A day before, or once the clock goes again.
create function public.rental_remind_of_deadlines() returns integer language plpgsql set search_path = '' as $$
declare
  request public.rental_requests;
  wait public.deal_wait;
  told integer := 0;
begin
  for request in
    select due.* from public.rental_requests as due
    where not is_closed and public.deal_needs_reminder(public.rental_wait(due), reminded_of)
    limit 100 for no key update of due skip locked
  loop
    wait := public.rental_wait(request);
    update public.rental_requests set reminded_of = wait.ends_at, reminded_at = now() where id = request.id;
    perform public.rental_tell(
      request, 'rental_completion_pending', notice, notice_hi,
      p_may_be_out => step = 'rental_last_month' and request.flow_bucket = 'short_term' and request.picked_up_at is not null
    )
    from public.deal_deadlines where step = wait.step;
    told := told + 1;
  end loop;
  return told;
end $$;

create function public.rental_handover_mark_unverified() returns integer language plpgsql set search_path = '' as $$
declare
  request public.rental_requests;
  marked integer := 0;
begin
  for request in
    select * from public.rental_requests
    where status = 'deposit_paid' and start_date < public.india_day() and cancel_requested_at is null
    limit 100 for no key update skip locked
  loop
    update public.rental_requests set status = 'handoff_unverified' where id = request.id;
    perform public.rental_tell(
      request, 'rental_completion_pending', 'Has it begun? The code is still missing', 'बुकिंग शुरू हो गई? कोड डालना बाकी है'
    );
    marked := marked + 1;
  end loop;
  return marked;
end $$;

-- Tells a renter before they go there: once on the first day, where it may not be back, and once when the owner says so. Told
-- again, `notify` answers null.
create function public.rental_tell_still_out() returns integer language sql set search_path = ''
return (
  select count(public.notify(
    renter_id, 'rentals', 'rental_completion_pending',
    title || case when is_said then ' isn''t free yet' else ' may not be back yet' end,
    concat('Ask the owner before you go.', case when is_said then ' If you cancel, all of the rent goes back.' end),
    case when is_said then 'अभी खाली नहीं हुई: ' else 'शायद अभी वापस नहीं आई: ' end || title,
    concat('जाने से पहले मालिक से पूछें।', case when is_said then ' रद्द करें, तो पूरा किराया वापस मिलेगा।' end),
    jsonb_build_object('deep_link', '/chat/rental/' || request.id, 'request_id', request.id), 'rental:' || request.id,
    p_key => concat('still_out:', request.id, is_said), p_awaited => true
  ))
  from public.rental_requests as request join public.rental_items as item on item.id = item_id
  cross join lateral (select public.rental_still_out(request) = 'said' as is_said offset 0) as word
  where start_date <= public.india_day() and is_booked and picked_up_at is null and renter_id is not null and freed_at is null
    and is_said is not null
);

-- Ends the reply window. The dispute itself stays live until an admin decides it.
create function public.rental_disputes_auto_close_stale() returns integer language plpgsql set search_path = '' as $$
declare
  dispute public.rental_disputes;
  ended integer := 0;
begin
  for dispute in
    select * from public.rental_disputes where status = 'open' and auto_close_at <= now()
    limit 100 for no key update skip locked
  loop
    update public.rental_disputes set status = 'under_review' where id = dispute.id;
    perform public.rental_tell_of_dispute(dispute, 'The dispute is now under review', 'विवाद की समीक्षा शुरू हो गई');
    ended := ended + 1;
  end loop;
  return ended;
end $$;

-- Answers how many rentals it has looked at.
create function public.rental_ratings_apply_default_three_star() returns integer language sql set search_path = ''
begin atomic
  with due as (
    update public.rental_requests set ratings_closed_at = now()
    where id in (
      select id from public.rental_requests
      where status = 'completed' and closed_at <= now() - interval '7 days' and ratings_closed_at is null
      limit 100 for no key update skip locked
    )
    returning id, item_id, renter_id, owner_id
  ), ended_well as (
    select * from due where not exists (
      select from public.rental_disputes as dispute where request_id = due.id and public.rental_is_lost(dispute)
    )
  ), of_people as (
    insert into public.rental_person_ratings (request_id, rater_id, rated_id, score, is_default)
    select id, rater_id, rated_id, 6, true
    from ended_well, lateral (values (renter_id, owner_id), (owner_id, renter_id)) as pair (rater_id, rated_id)
    where rated_id is not null
    on conflict do nothing
  ), of_things as (
    insert into public.rental_product_ratings (
      request_id, rater_id, item_id, condition_score, accuracy_score, value_score, cleanliness_score, is_default
    )
    select id, renter_id, item_id, 3, 3, 3, 3, true from ended_well
    on conflict do nothing
  )
  select count(*)::integer from due;
end;

insert into public.timed_jobs (name, every) values
  ('rentals_auto_timeout_unactivated', '1 hour'),
  ('rental_handover_mark_unverified', '1 hour'),
  ('rentals_auto_complete_stale', '1 hour'),
  ('rental_remind_of_deadlines', '1 hour'),
  ('rental_tell_still_out', '1 hour'),
  ('rental_disputes_auto_close_stale', '15 minutes'),
  ('rental_ratings_apply_default_three_star', '1 hour');
