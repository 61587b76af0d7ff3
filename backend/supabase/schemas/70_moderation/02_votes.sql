-- What a city's moderators vote on. `answered_at` is empty while the reader still can: those come first on the desk, the
-- longest waiting on top. What somebody else has to decide, because the reader has suggested or reported it, counts as
-- answered. Runs with the owner's rights, as phones read the tables behind it only in part.
create view public.votes_to_cast with (security_barrier) as
select queue, id, city_id, since, answered_at
from (
  select 'places' as queue, place.id, place.city_id, place.created_at as since, vote.created_at as answered_at
  from public.places as place
  left join public.item_reviews as vote
    on vote.module = 'discover' and vote.kind = 'item' and vote.item_id = place.id and vote.reviewer_id = (select auth.uid())
  where place.status in ('pending', 'in_review') and not place.is_pulled and place.review_deadline > now()
  union all
  select
    'corrections', correction.id, correction.city_id, correction.created_at,
    coalesce(
      vote.created_at, case when (select auth.uid()) in (correction.enricher_id, event.pioneer_id) then correction.created_at end
    )
  from public.event_corrections as correction
  join public.city_events as event on event.id = correction.event_id
  left join public.item_reviews as vote
    on vote.module = 'events' and vote.kind = 'correction' and vote.item_id = correction.id
      and vote.reviewer_id = (select auth.uid())
  where correction.status = 'pending'
  union all
  -- One vote decides all reports of an event, and hangs on the oldest.
  select
    'events', reported.item_id, reported.city_id, reported.since,
    coalesce(vote.created_at, case when reported.by_reader then reported.since end)
  from (
    select
      item_id, city_id, min(created_at) as since, (array_agg(id order by created_at, id))[1] as first_report,
      bool_or(reporter_id = (select auth.uid())) as by_reader
    from public.item_reports
    where module = 'events' and kind = 'item' and status = 'pending' and person_id is distinct from (select auth.uid())
    group by item_id, city_id
  ) as reported
  left join public.item_reviews as vote
    on vote.module = 'events' and vote.kind = 'report' and vote.item_id = reported.first_report
      and vote.reviewer_id = (select auth.uid())
  union all
  select 'disputes', dispute.id, dispute.city_id, dispute.created_at, vote.created_at
  from public.rental_disputes as dispute
  left join public.rental_dispute_votes as vote on vote.dispute_id = dispute.id and vote.voter_id = (select auth.uid())
  where dispute.resolved_at is null and ((select auth.uid()) in (dispute.filed_by, dispute.filed_against)) is not true
) as waiting
where (select public.is_admin()) or city_id = (select public.moderated_city());
grant select on public.votes_to_cast to authenticated;
