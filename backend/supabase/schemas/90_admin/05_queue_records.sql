-- What else waits in the review queue beside the items themselves, in their shape. `item_id` is what the case is about.
create view public.case_records with (security_invoker) as
select
  'place_corrections' as kind, id, place_id as item_id, new_photos as photos,
  json_build_object('Suggested', public.as_lines(public.correction_for_staff(correction)), 'Why', correction_note) as words,
  json_build_object('Suggested by', corrector_id) as people
from public.discover_corrections as correction
union all
select
  'event_corrections', id, event_id, photos,
  json_build_object(
    'Suggested venue', venue_name, 'Has it moved?', case when has_moved then 'Yes: the old pin and address go' end,
    'Suggested description', description, 'Suggested details', public.as_lines((
      select jsonb_object_agg(key, case when value in ('null', '[]') then '"(taken off)"' else value end) from jsonb_each(contacts)
    )), 'New video', video_url, 'Why', note
  ),
  json_build_object('Suggested by', enricher_id)
from public.event_corrections
union all
select
  'identity', id, null, array[doc1_image_url, selfie_image_url],
  json_build_object('Document', doc1_type, 'Number', doc1_number, 'Name', name_from_l1, 'Address', address_from_l1),
  json_build_object('Applicant', user_id)
from public.verification_level2_requests
union all
select
  'pan', id, null, array[pan_image_url, selfie_image_url],
  json_build_object('PAN', pan_number, 'Name', name_snapshot), json_build_object('Applicant', user_id)
from public.pan_verification_requests
union all
select
  'jobs', id, null, array[file_url],
  json_build_object('Document', initcap(replace(document_type, '_', ' '))), json_build_object('Worker', user_id)
from public.job_worker_documents
union all
select
  'moderators', id, null, array_remove(array[passport_photo_url, selfie_url], null),
  json_build_object(
    'Name', concat_ws(' ', first_name, last_name), 'Contact', concat_ws(', ', mobile, email),
    'Address', concat_ws(', ', address_line1, address_line2, address_line3)
  ),
  json_build_object('Applicant', user_id)
from public.moderator_applications
union all
select
  'recoveries', id, null, '{}',
  json_build_object(
    'Username', claimed_handle, 'Email', claimed_email, 'Phone', claimed_phone, 'Document', id_doc_kind, 'Notes', admin_notes
  ),
  '{}'
from public.account_recovery_requests
union all
select
  'job_reports', id, target_id, evidence_urls,
  json_build_object('Reported for', replace(reason, '_', ' '), 'In their words', description),
  json_build_object('Reported', target_owner_id, 'Reporter', reporter_id)
from public.job_reports_v2
union all
select
  'thoughts', id, null, '{}',
  json_build_object('Text', body, 'Reported for', (
    select string_agg(distinct concat_ws(': ', replace(reason, '_', ' '), details), E'\n')
    from public.social_post_reports where post_id = post.id
  )),
  json_build_object('Author', author_id)
from public.social_posts as post
union all
select
  'post_reports', id, entry_id, '{}',
  json_build_object('Reported for', reason, 'In their words', details, 'Evidence', public.as_lines(evidence)),
  json_build_object('Reported', poster_id, 'Reporter', reporter_id)
from public.post_reports
union all
select
  'chat_reports', id, null, '{}',
  json_build_object('Reported for', replace(reason_code, '_', ' '), 'In their words', reason_text, 'Message', message_text),
  json_build_object('Reported', reported_id, 'Reporter', reporter_id)
from public.chat_reports
union all
select
  'fraud_cases', id, item_id, '{}',
  json_build_object('Why', trigger_reason, 'Accounts on hold', (
    select string_agg(concat_ws(' · ', '@' || person.handle, member.role), E'\n' order by member.role, person.handle)
    from public.fraud_case_members as member join public.profiles as person on person.id = member.user_id
    where member.case_id = fraud_case.id
  )),
  '{}'
from public.fraud_cases as fraud_case where not public.is_case_member(id)
union all
select
  'support', id, null, attachment_urls,
  json_build_object('Message', message, 'From', concat_ws(', ', name, email, phone), 'Video', video_url),
  json_build_object('Sender', user_id)
from public.support_tickets
union all
select
  'disputes', id, item_id, evidence_urls || response_evidence_urls || array(
    select photo_url from public.rental_handover_photos as photo where photo.request_id = dispute.request_id
    order by created_at, id
  ),
  json_build_object('Filed', description, 'Answer', coalesce(response_text, 'None yet')),
  json_build_object('Filed by', filed_by, 'Filed against', filed_against)
from public.rental_disputes as dispute
union all
select
  'disputes', dispute.id, offer.listing_id, evidence_urls || response_evidence_urls,
  json_build_object('Filed', description, 'Answer', coalesce(response_text, 'None yet')),
  json_build_object('Filed by', filed_by, 'Filed against', filed_against)
from public.marketplace_disputes as dispute join public.marketplace_offers as offer on offer.id = dispute.offer_id
union all
select
  'withdrawals', id, null, '{}',
  json_build_object(
    'To pay', '₹' || net_inr, 'To', concat_ws(', ', payee_name, upi_vpa, bank_name, '••' || account_last4),
    'Warnings', replace(array_to_string(public.payout_warnings(request), ', '), '_', ' ')
  ),
  json_build_object('Account', user_id)
from public.inr_withdraw_requests as request
union all
select
  'rental_signals', id, item_id, '{}',
  json_build_object('Severity', severity || ' of 100', 'Found', public.as_lines(evidence)),
  json_build_object('About', user_id)
from public.rental_signals
union all
select
  'job_roles', id, null, '{}',
  json_build_object('Role', role, 'Group', category_group, 'Why', reason), json_build_object('Asked by', requester_id)
from public.job_category_requests
union all
select
  'pools', id, null, '{}',
  json_build_object('Month', month_key, 'Pool', '₹' || public.rupees(pool_paise), 'To do', 'Put the missing rupees into ADMIN_MONEY'),
  '{}'
from public.city_pools
union all
select
  'task_entries', unit.id, case when campaign.task_type <> 'CUSTOM' then unit.entry_id end, '{}',
  json_build_object('Campaign', campaign.title, 'Note', unit.note, 'Proof', public.as_lines(unit.proof)),
  json_build_object('Done by', enrollment.user_id)
from public.task_submissions as unit
join public.task_enrollments as enrollment on enrollment.id = unit.enrollment_id
join public.task_campaigns as campaign on campaign.id = enrollment.campaign_id
union all
select
  'campaigns', id, null, '{}', json_build_object('Description', description, 'Instructions', instructions), '{}'
from public.task_campaigns
union all
select
  'moderator_tasks', id, null, '{}',
  json_build_object('Description', description, 'Instructions', instructions, 'Handed in', (
    select string_agg(concat_ws(': ', '@' || person.handle, nullif(submission_note, '')), E'\n' order by submitted_at)
    from public.moderator_task_assignments as part join public.profiles as person on person.id = part.user_id
    where part.task_id = task.id and part.status = 'SUBMITTED'
  )),
  '{}'
from public.moderator_tasks as task;

-- What the console shows above a decision: the case's own words and those of the item that it is about, with the photos,
-- the people and the waiting reports of both. Runs with the owner's rights, as people pay to see some of it. Nobody
-- learns who has reported them, staff or not.
create function public.admin_queue_record(p_kind text, p_id uuid) returns json
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    select json_build_object(
      'photos', asked.photos || coalesce(item.photos, '{}'),
      'words', asked.words,
      'item', case when item.id is not null then
        json_build_object('id', item.id, 'title', item.title, 'words', item.words)
      end,
      'people', (
        select coalesce(json_agg(json_build_object(
          'role', role, 'id', person.id, 'full_name', coalesce(person.full_name, '@' || person.handle),
          'avatar_url', person.avatar_url, 'home_city_id', person.home_city_id, 'reputation', person.reputation,
          'trust_rank', person.trust_rank, 'verification_level', person.verification_level, 'banned', person.is_banned,
          'is_moderator', person.is_moderator
        ) order by part, place), '[]')
        from (
          select 1 as part, * from json_each_text(asked.people) with ordinality
          union all select 2, * from json_each_text(item.people) with ordinality
        ) as named (part, role, id, place)
        join public.profiles as person on person.id = named.id::uuid
      ),
      'reports', (
        select coalesce(json_agg(json_build_object(
          'id', report.id, 'reason', report.reason, 'details', report.details, 'reporter', reporter.handle
        ) order by report.created_at, report.id), '[]')
        from public.item_reports as report left join public.profiles as reporter on reporter.id = report.reporter_id
        where report.module = item.module and report.item_id = item.id and report.kind = 'item' and report.status = 'pending'
          and report.person_id is distinct from auth.uid()
      )
    )
    from (
      select item_id, photos, words, people from public.case_records where kind = p_kind and id = p_id
      union all
      select id, '{}', '{}', '{}' from public.item_records where kind = p_kind and id = p_id
    ) as asked
    left join public.item_records as item on item.id = asked.item_id
    where asked.people ->> 'Reported' is distinct from auth.uid()::text
  );
end $$;

grant execute on function public.admin_queue_record to authenticated;
