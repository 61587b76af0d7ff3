-- These hold only what waits, for the view below.
create index on public.places (id) where status in ('pending', 'in_review') or is_auto_removed or is_flagged;
create index on public.city_events (id) where status in ('pending', 'in_review') or is_flagged;
create index on public.market_listings (id)
  where status in ('active', 'paused') and moderation_status in ('pending_review', 'flagged');
create index on public.rental_items (id) where is_flagged;
create index on public.job_worker_documents (id) where status = 'pending_review';

-- All that waits for an operator's decision, and since when. A module that has more to decide adds a branch here.
-- `is_own`: it concerns the caller, so that somebody else must decide it. Where a report alone makes something wait, too,
-- the ids are gathered first, or the whole table would be read.
create view public.waiting_decisions with (security_invoker) as
with reported as (
  select module, item_id, min(created_at) as since,
    bool_or(reporter_id is not distinct from (select auth.uid())) as by_caller,
    count(*) || case count(*) when 1 then ' report' else ' reports' end as reports
  from public.item_reports where status = 'pending' and kind = 'item'
  group by module, item_id
),
open_disputes as (
  select * from public.rental_disputes where status in ('open', 'responded', 'under_review')
)
select
  'discover' as kind, place.id, place.place_name as title,
  coalesce(reported.reports, case place.status when 'live' then 'Flagged' else 'New place' end) as subtitle,
  place.city_id, coalesce(case when place.status in ('live', 'removed') then reported.since end, place.created_at) as since,
  'approve' as primary_action, 'reject' as secondary_action,
  place.pioneer_id is not distinct from (select auth.uid()) or coalesce(reported.by_caller, false) as is_own
from (
  select id from public.places where status in ('pending', 'in_review') or is_auto_removed or is_flagged
  union
  select item_id from reported where module = 'discover'
) as candidate
join public.places as place using (id)
left join reported on reported.module = 'discover' and reported.item_id = place.id
where place.status in ('pending', 'in_review') or place.is_auto_removed
  or (place.status = 'live' and (place.is_flagged or reported.since is not null))
union all
select
  'events', event.id, event.title,
  coalesce(reported.reports, case event.status when 'live' then 'Flagged' else 'New event' end),
  event.city_id, coalesce(case event.status when 'live' then reported.since end, event.created_at), 'approve', 'remove',
  event.pioneer_id is not distinct from (select auth.uid()) or coalesce(reported.by_caller, false)
from (
  select id from public.city_events where status in ('pending', 'in_review') or is_flagged
  union
  select item_id from reported where module = 'events'
) as candidate
join public.city_events as event using (id)
left join reported on reported.module = 'events' and reported.item_id = event.id
where event.status in ('pending', 'in_review') or (event.status = 'live' and (event.is_flagged or reported.since is not null))
union all
select
  'marketplace', listing.id, listing.title,
  coalesce(reported.reports, case listing.moderation_status when 'flagged' then 'Flagged' else 'New listing' end),
  listing.city_id, coalesce(reported.since, listing.created_at), 'approve', 'remove',
  listing.seller_id is not distinct from (select auth.uid()) or coalesce(reported.by_caller, false)
from public.market_listings as listing
left join reported on reported.module = 'market' and reported.item_id = listing.id
where listing.status in ('active', 'paused') and listing.moderation_status in ('pending_review', 'flagged')
union all
select
  'rentals', item.id, item.title, case when item.is_flagged then 'Flagged' else 'Disputed' end,
  item.city_id, coalesce(least(disputed.since, reported.since), item.updated_at), 'review', 'remove',
  item.owner_id is not distinct from (select auth.uid()) or coalesce(reported.by_caller, false)
from (
  select id from public.rental_items where is_flagged
  union
  select item_id from open_disputes
) as candidate
join public.rental_items as item using (id)
left join reported on reported.module = 'rentals' and reported.item_id = item.id
left join (select item_id, min(created_at) as since from open_disputes group by item_id) as disputed
  on disputed.item_id = item.id
where item.taken_down_at is null and (item.is_flagged or disputed.since is not null)
union all
select
  'jobs', document.id, document.title, initcap(replace(document.document_type, '_', ' ')),
  worker.city_id, document.created_at, 'verify', 'reject',
  document.user_id is not distinct from (select auth.uid())
from public.job_worker_documents as document
join public.job_worker_profiles as worker on worker.id = document.worker_profile_id
where document.status = 'pending_review'
union all
select
  'city_news', report.id, post.title, 'Reported: ' || replace(report.reason, '_', ' '),
  post.city_id, report.created_at, 'dismiss', 'remove',
  coalesce((select auth.uid()) in (post.author_id, report.reporter_id), false)
from public.item_reports as report
join public.city_news_posts as post on post.id = report.item_id
where report.module = 'news' and report.kind = 'item' and report.status = 'pending'
union all
select
  'disputes', dispute.id, item.title, initcap(replace(dispute.reason, '_', ' ')),
  dispute.city_id, dispute.created_at, 'resolve', 'dismiss',
  coalesce((select auth.uid()) in (dispute.filed_by, dispute.filed_against), false)
from open_disputes as dispute join public.rental_items as item on item.id = dispute.item_id
union all
select
  'identity', request.id, coalesce(nullif(person.full_name, ''), '@' || person.handle), request.what,
  request.city_id, request.created_at, 'approve', 'reject',
  person.id is not distinct from (select auth.uid())
from (
  select id, user_id, city_id, created_at, 'Level 2 request' as what
  from public.verification_level2_requests where status = 'PENDING'
  union all
  select id, user_id, city_id, created_at, 'PAN request' from public.pan_verification_requests where status = 'PENDING'
) as request
join public.profiles as person on person.id = request.user_id
union all
select 'support', id, subject, ticket_code || ' · ' || name, city_id, created_at, 'reply', 'close', false
from public.support_tickets where status = 'new';

-- The oldest first. The total and the counts are of all that waits for the caller, whatever the limit. What concerns the
-- caller is only counted: it waits for somebody else.
create function public.admin_mod_queue(p_kind text default null, p_city_id text default null, p_limit integer default 100)
returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    with all_waiting as materialized (
      select *, extract(epoch from now() - since) / 3600 as hours from public.waiting_decisions
      where (p_kind is null or kind = p_kind) and (p_city_id is null or city_id = p_city_id)
    ),
    waiting as (select * from all_waiting where not is_own)
    select jsonb_build_object(
      'waiting_for_others', (select count(*) from all_waiting where is_own),
      'total', (select count(*) from waiting),
      'counts_by_kind', (
        select coalesce(jsonb_object_agg(kind, items), '{}')
        from (select kind, count(*) as items from waiting group by kind) as counted
      ),
      'rows', (
        select coalesce(jsonb_agg(jsonb_build_object(
          'kind', kind, 'id', oldest.id, 'title', title, 'subtitle', subtitle, 'city_name', city.name,
          'sla_state', case when hours >= 48 then 'breach' when hours >= 24 then 'warn' else 'ok' end,
          'age_hours', round(hours, 2), 'created_at', since,
          'primary_action', primary_action, 'secondary_action', secondary_action
        ) order by since, oldest.id), '[]')
        from (select * from waiting order by since, id limit least(greatest(p_limit, 0), 500)) as oldest
        left join public.cities as city on city.id = oldest.city_id
      )
    )
  );
end $$;

grant execute on function public.admin_mod_queue to authenticated;
