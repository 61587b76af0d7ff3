-- Money and rewards that wait for an operator, and what is suggested for the catalogues.
create index on public.inr_withdraw_requests (earliest_payout_at) where is_open;
create index on public.marketplace_disputes (created_at) where resolved_at is null;
create index on public.rental_disputes (created_at) where resolved_at is null;
create index on public.rental_signals (created_at) where status = 'open';
create index on public.job_category_requests (created_at) where status = 'pending';
create index on public.task_submissions (created_at) where status = 'PENDING';

create view public.waiting_work with (security_invoker) as
select
  'disputes' as kind, dispute.id, item.title, 'Rental · ' || replace(dispute.reason, '_', ' ') as subtitle, dispute.city_id,
  dispute.created_at as since, 'new' as stage, 'resolve' as primary_action, 'dismiss' as secondary_action,
  coalesce((select auth.uid()) in (dispute.filed_by, dispute.filed_against), false) as is_own
from public.rental_disputes as dispute join public.rental_items as item on item.id = dispute.item_id
where dispute.resolved_at is null
union all
select
  'disputes', dispute.id, listing.title, 'Marketplace · ' || replace(dispute.reason, '_', ' '), dispute.city_id,
  dispute.created_at, 'new', 'resolve', 'dismiss',
  coalesce((select auth.uid()) in (dispute.filed_by, dispute.filed_against), false)
from public.marketplace_disputes as dispute
join public.marketplace_offers as offer on offer.id = dispute.offer_id
join public.market_listings as listing on listing.id = offer.listing_id
where dispute.resolved_at is null
union all
-- Nobody can decide one before its hold is over. It waits twice: to be approved, and to be paid.
select
  'withdrawals', id, payee_name, format('₹%s to %s', net_inr, case status when 'pending' then 'approve' else 'pay' end),
  city_id, case status when 'pending' then earliest_payout_at else decided_at end, status,
  case status when 'pending' then 'approve' else 'mark_paid' end, 'reject', user_id is not distinct from (select auth.uid())
from public.inr_withdraw_requests where is_open and earliest_payout_at <= now()
union all
select
  'rental_signals', signal.id, coalesce(item.title, person.full_name, 'Rental signal'),
  initcap(replace(signal_kind, '_', ' ')), coalesce(item.city_id, person.home_city_id), signal.created_at, 'new', 'act',
  'dismiss', exists (select from public.rental_signal_people where signal_id = signal.id and person = (select auth.uid()))
from public.rental_signals as signal
left join public.rental_items as item on item.id = signal.item_id
left join public.profiles as person on person.id = signal.user_id
where signal.status = 'open'
union all
select
  'job_roles', id, role, case action when 'add' then 'Missing in ' else 'Too much in ' end || category_group, city_id,
  created_at, 'new', 'approve', 'reject', requester_id is not distinct from (select auth.uid())
from public.job_category_requests where status = 'pending'
union all
select
  'task_entries', unit.id, coalesce(nullif(unit.entry_title, ''), left(unit.note, 200)), campaign.title, unit.city_id,
  unit.created_at, 'new', 'verify', 'reject', enrollment.user_id is not distinct from (select auth.uid())
from public.task_submissions as unit
join public.task_enrollments as enrollment on enrollment.id = unit.enrollment_id
join public.task_campaigns as campaign on campaign.id = enrollment.campaign_id
where unit.status = 'PENDING'
union all
-- A city's month that is over, and for which the rupees are missing: its people wait for their shares.
select
  'pools', pool.id, city.name || ', ' || month_key, format('₹%s missing in ADMIN_MONEY', public.rupees(pool_paise - (
    select balance_paise from public.wallets where system_key = 'ADMIN_MONEY'
  ) + (select coalesce(sum(amount_paise), 0) from public.pool_shares where paid_at is null))),
  city_id, public.pool_payday(month_key), 'new', 'fund', null, false
from public.city_pools as pool join public.cities as city on city.id = city_id
where closed_at is not null and distributed_at is null and pool_paise > 0 and public.pool_payday(month_key) <= now()
  and not public.is_funded(pool_paise)
union all
-- Until somebody settles it, its rewards stay in escrow.
select
  'campaigns', id, title, 'Ended, and not paid yet', city_id, ends_at, 'new', 'settle', 'cancel', exists (
    select from public.task_enrollments
    where campaign_id = campaign.id and user_id = (select auth.uid()) and status = 'ACTIVE'
  )
from public.task_campaigns as campaign where status = 'ACTIVE' and ends_at <= now() and reward_mode <> 'NONE'
union all
select
  'moderator_tasks', task.id, task.title, 'Done, and not paid yet', task.city_id, submitted.since, 'new', 'verify', 'cancel',
  submitted.by_caller
from public.moderator_tasks as task
join (
  select task_id, min(submitted_at) filter (where status = 'SUBMITTED') as since,
    bool_or(user_id = (select auth.uid())) as by_caller
  from public.moderator_task_assignments group by task_id
) as submitted on submitted.task_id = task.id
where submitted.since is not null and task.is_running and (task.status = 'COMPLETED' or task.deadline_at <= now());
