-- What people have posted and an operator has yet to look at. What has run out of votes waits until an admin decides it, an
-- event until its last date. These indexes hold only what waits.
create index on public.places (id)
  where status in ('pending', 'in_review', 'expired_review') or is_auto_removed or is_flagged;
create index on public.city_events (id) where status in ('pending', 'in_review', 'expired_review') or is_flagged;
create index on public.market_listings (id) where report_count > 0 or moderation_status in ('pending_review', 'flagged');
create index on public.rental_items (id) where is_flagged;
create index on public.city_news_posts (id) where moderation_status in ('under_review', 'flagged', 'escalated');
create index on public.discover_corrections (created_at) where status = 'pending';
create index on public.event_corrections (created_at) where status = 'pending';
create index on public.item_reports (module, item_id) where status = 'pending' and kind = 'item';

-- A thing is one row, however many have reported it, and it waits also while its owner has it off the list. Where a report
-- alone makes something wait, the ids are gathered first, or the whole table would be read.
create view public.waiting_items with (security_invoker) as
with reported as (
  select module, item_id, min(created_at) as since,
    bool_or(reporter_id is not distinct from (select auth.uid())) as by_caller,
    count(*) || case count(*) when 1 then ' report' else ' reports' end as reports
  from public.item_reports where status = 'pending' and kind = 'item'
  group by module, item_id
)
select
  'discover' as kind, place.id, place.place_name as title,
  coalesce(reported.reports, case
    when place.status in ('pending', 'in_review') then 'New place'
    when place.status <> 'expired_review' then 'Flagged'
    when place.replaces_id is null then 'New place, not settled by votes'
    else 'By its owner, in place of another'
  end) as subtitle,
  place.city_id,
  coalesce(case when public.is_standing(place) then reported.since end, place.created_at) as since,
  case when place.status in ('pending', 'in_review', 'expired_review') then 'new' else 'flagged' end as stage,
  'approve' as primary_action, 'reject' as secondary_action,
  place.pioneer_id is not distinct from (select auth.uid()) or coalesce(reported.by_caller, false) as is_own
from (
  select id from public.places
  where status in ('pending', 'in_review', 'expired_review') or is_auto_removed or is_flagged
  union
  select item_id from reported where module = 'discover'
) as candidate
join public.places as place using (id)
left join reported on reported.module = 'discover' and reported.item_id = place.id
where place.status in ('pending', 'in_review', 'expired_review') or place.is_auto_removed
  or (place.status in ('live', 'unlisted') and (place.is_flagged or reported.since is not null))
union all
select
  'events', event.id, event.title,
  coalesce(reported.reports, case event.status
    when 'live' then 'Flagged' when 'past' then 'Flagged'
    when 'expired_review' then
      case when event.replaces_id is null then 'New event, not settled by votes' else 'By its organiser, in place of another' end
    else 'New event'
  end),
  event.city_id, coalesce(case when event.status in ('live', 'past') then reported.since end, event.created_at),
  case when event.status in ('live', 'past') then 'flagged' else 'new' end, 'approve', 'remove',
  event.pioneer_id is not distinct from (select auth.uid()) or coalesce(reported.by_caller, false)
from (
  select id from public.city_events where status in ('pending', 'in_review', 'expired_review') or is_flagged
  union
  select item_id from reported where module = 'events'
) as candidate
join public.city_events as event using (id)
left join reported on reported.module = 'events' and reported.item_id = event.id
where event.status in ('pending', 'in_review') or event.status = 'expired_review' and event.last_occurrence_end > now()
  or (event.status in ('live', 'past') and (event.is_flagged or reported.since is not null))
union all
select
  'marketplace', listing.id, listing.title,
  coalesce(reported.reports, case listing.moderation_status when 'pending_review' then 'New listing' else 'Flagged' end),
  listing.city_id, coalesce(reported.since, listing.created_at),
  case listing.moderation_status when 'pending_review' then 'new' else 'flagged' end, 'approve', 'remove',
  listing.seller_id is not distinct from (select auth.uid()) or coalesce(reported.by_caller, false)
from public.market_listings as listing
left join reported on reported.module = 'market' and reported.item_id = listing.id
where listing.status not in ('removed', 'admin_removed')
  and (listing.report_count > 0 or listing.moderation_status in ('pending_review', 'flagged'))
union all
-- A dispute over one is a row of its own.
select
  'rentals', id, title, 'Flagged', city_id, updated_at, 'flagged', 'review', 'remove',
  owner_id is not distinct from (select auth.uid())
from public.rental_items where is_flagged and taken_down_at is null
union all
select
  'city_news', post.id, post.title, coalesce(reported.reports, 'Flagged'), post.city_id,
  coalesce(reported.since, post.created_at), 'flagged', 'approve', 'remove',
  post.author_id is not distinct from (select auth.uid()) or coalesce(reported.by_caller, false)
from (
  select id from public.city_news_posts
  where moderation_status in ('under_review', 'flagged', 'escalated') and status = 'active' and deleted_at is null
  union
  select item_id from reported where module = 'news'
) as candidate
join public.city_news_posts as post using (id)
left join reported on reported.module = 'news' and reported.item_id = post.id
union all
select
  'job_cards', card.id, card.title, coalesce('New role: ' || card.custom_role, 'Flagged'), card.city_id, card.created_at,
  'flagged', 'refile', 'remove', card.employer_id is not distinct from (select auth.uid())
from public.job_cards_to_review as card
union all
select
  'place_corrections', fix.id, place.place_name, initcap(replace(fix.correction_type, '_', ' ')), fix.city_id,
  fix.created_at, 'new', 'approve', 'reject',
  coalesce((select auth.uid()) in (fix.corrector_id, place.pioneer_id), false)
from public.discover_corrections as fix join public.places as place on place.id = fix.place_id
where fix.status = 'pending'
union all
select
  'event_corrections', fix.id, event.title, 'Suggested edit', fix.city_id, fix.created_at, 'new', 'approve', 'reject',
  coalesce((select auth.uid()) in (fix.enricher_id, event.pioneer_id), false)
from public.event_corrections as fix join public.city_events as event on event.id = fix.event_id
where fix.status = 'pending'
union all
select
  'thoughts', post.id, left(post.body, 100), reported.reports, post.city_id, reported.since, 'flagged', 'keep', 'remove',
  post.author_id is not distinct from (select auth.uid()) or reported.by_caller
from (
  select post_id, min(created_at) as since, bool_or(user_id = (select auth.uid())) as by_caller,
    count(*) || case count(*) when 1 then ' report' else ' reports' end as reports
  from public.social_post_reports where decided_at is null group by post_id
) as reported
join public.social_posts as post on post.id = reported.post_id where post.status = 'active';
