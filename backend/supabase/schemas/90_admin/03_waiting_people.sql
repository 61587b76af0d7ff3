-- People who wait to be let in, and those whom others have complained about.
create index on public.job_worker_documents (id) where status = 'pending_review';
create index on public.job_reports_v2 (target_id, created_at) where decided_at is null;
create index on public.post_reports (entry_id, created_at) where status = 'OPEN';
create index on public.chat_reports (created_at) where status not in ('resolved', 'dismissed');
create index on public.moderator_applications (created_at) where status = 'PENDING';

create view public.waiting_people with (security_invoker) as
select
  'identity' as kind, request.id, coalesce(nullif(person.full_name, ''), '@' || person.handle) as title,
  'Level 2 request' as subtitle, request.city_id, request.created_at as since, 'new' as stage,
  'approve' as primary_action, 'reject' as secondary_action, person.id is not distinct from (select auth.uid()) as is_own
from public.verification_level2_requests as request join public.profiles as person on person.id = request.user_id
where request.status = 'PENDING'
union all
select
  'pan', request.id, coalesce(nullif(person.full_name, ''), '@' || person.handle), 'PAN request', request.city_id,
  request.created_at, 'new', 'approve', 'reject', person.id is not distinct from (select auth.uid())
from public.pan_verification_requests as request join public.profiles as person on person.id = request.user_id
where request.status = 'PENDING'
union all
select
  'jobs', document.id, document.title, initcap(replace(document.document_type, '_', ' ')), worker.city_id,
  document.created_at, 'new', 'verify', 'reject', document.user_id is not distinct from (select auth.uid())
from public.job_worker_documents as document
join public.job_worker_profiles as worker on worker.id = document.worker_profile_id
where document.status = 'pending_review'
union all
select
  'moderators', application.id, concat_ws(' ', first_name, last_name), 'Wants to moderate', city_id, created_at, 'new',
  'accept', 'reject', user_id is not distinct from (select auth.uid())
from public.moderator_applications as application where status = 'PENDING'
union all
select
  'recoveries', id, coalesce('@' || claimed_handle, claimed_email, claimed_phone), 'Lost their account', null, created_at,
  'new', 'approve', 'deny', coalesce(account_id = (select auth.uid()), false)
from public.account_recovery_requests where status = 'pending'
union all
-- All open reports of one thing are decided together.
select
  'job_reports', (array_agg(id order by created_at, id))[1], initcap(replace(min(reason), '_', ' ')),
  'About a ' || replace(target_type, '_', ' '), min(city_id), min(created_at), 'new', 'uphold', 'dismiss',
  bool_or(coalesce((select auth.uid()) in (reporter_id, target_owner_id), false))
from public.job_reports_v2 where decided_at is null group by target_type, target_id
union all
select
  'post_reports', (array_agg(id order by created_at, id))[1], min(entry_title), min(reason), min(city_id), min(created_at),
  'new', 'uphold', 'dismiss', bool_or(coalesce((select auth.uid()) in (reporter_id, poster_id), false))
from public.post_reports where status = 'OPEN' group by entry_id
union all
select
  'chat_reports', id, initcap(replace(reason_code, '_', ' ')),
  concat_ws(' · ', initcap(module) || ' chat', nullif(reason_text, '')), city_id, created_at, 'new', 'resolve', 'dismiss',
  coalesce((select auth.uid()) in (reporter_id, reported_id), false)
from public.chat_reports where status not in ('resolved', 'dismissed')
union all
select
  'fraud_cases', id, coalesce(trigger_reason, 'Accounts that approve each other'), 'Accounts on hold', city_id, created_at,
  'new', 'resolve', null, public.is_case_member(id)
from public.fraud_cases where status = 'open'
union all
select
  'support', id, subject, concat_ws(' · ', ticket_code, name, case status when 'in_progress' then 'in progress' end), city_id,
  created_at, status, 'reply', 'close', user_id is not distinct from (select auth.uid())
from public.support_tickets where status in ('new', 'in_progress');
