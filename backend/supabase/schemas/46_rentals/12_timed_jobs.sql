-- What happens to a rental when nobody acts. Each job skips the rows that somebody is acting on at that moment.

create function public.rentals_auto_timeout_unactivated() returns integer language plpgsql set search_path = '' as $$
declare
  request public.rental_requests;
  cancelled integer := 0;
begin
  for request in
    select * from public.rental_requests
    where status = 'pending' and created_at <= now() - interval '48 hours'
      or status = 'approved' and start_date <= public.india_day(now() - interval '48 hours')
    limit 100 for no key update skip locked
  loop
    perform public.rental_cancel(request, case request.status
      when 'pending' then 'No answer within 48 hours · 48 घंटे में जवाब नहीं आया'
      else 'Not picked up within 48 hours · 48 घंटे में सामान नहीं लिया गया'
    end);
    cancelled := cancelled + 1;
  end loop;
  return cancelled;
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
      request, 'rental_completion_pending', 'The pickup code has not been checked yet', 'पिकअप कोड की जाँच अभी बाकी है'
    );
    marked := marked + 1;
  end loop;
  return marked;
end $$;

create function public.rentals_auto_complete_stale() returns integer language plpgsql set search_path = '' as $$
declare
  request public.rental_requests;
  completed integer := 0;
begin
  for request in
    select * from public.rental_requests as stale
    where is_booked and first_completed_at <= now() - interval '7 days'
      and not exists (select from public.rental_disputes where request_id = stale.id and resolved_at is null)
    order by item_id limit 100 for no key update skip locked
  loop
    perform public.rental_complete(request);
    completed := completed + 1;
  end loop;
  return completed;
end $$;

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
  ), of_people as (
    insert into public.rental_person_ratings (request_id, rater_id, rated_id, score, is_default)
    select id, rater_id, rated_id, 6, true
    from due, lateral (values (renter_id, owner_id), (owner_id, renter_id)) as pair (rater_id, rated_id)
    where rated_id is not null
    on conflict do nothing
  ), of_things as (
    insert into public.rental_product_ratings (
      request_id, rater_id, item_id, condition_score, accuracy_score, value_score, cleanliness_score, is_default
    )
    select id, renter_id, item_id, 3, 3, 3, 3, true from due
    on conflict do nothing
  )
  select count(*)::integer from due;
end;

insert into public.timed_jobs (name, every) values
  ('rentals_auto_timeout_unactivated', '1 hour'),
  ('rental_handover_mark_unverified', '1 hour'),
  ('rentals_auto_complete_stale', '1 hour'),
  ('rental_disputes_auto_close_stale', '15 minutes'),
  ('rental_ratings_apply_default_three_star', '1 hour');
