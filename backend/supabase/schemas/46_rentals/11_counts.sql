-- How much each list of somebody's rentals holds, as phones read a page of each: of incoming requests those that wait for an
-- answer, of disputes those that run.
create function public.rentals_my_counts() returns jsonb language sql stable set search_path = ''
return (
  select jsonb_build_object(
    'requests', count(*) filter (where renter_id = auth.uid()),
    'incoming', count(*) filter (where owner_id = auth.uid() and status = 'pending'),
    'active', count(*) filter (where not is_closed and status not in ('pending', 'approved') and cancel_requested_at is null)
  )
  from public.rental_requests where (select auth.uid()) in (renter_id, owner_id)
) || (
  select jsonb_build_object(
    'disputes', count(*),
    'to_answer', count(*) filter (
      where filed_against = auth.uid() and response_text is null and status in ('open', 'under_review')
    )
  )
  from public.rental_disputes where (select auth.uid()) in (filed_by, filed_against) and resolved_at is null
);
grant execute on function public.rentals_my_counts to authenticated;
