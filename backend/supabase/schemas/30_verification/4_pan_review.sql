-- A request as its reviewers read it.
create function public.pan_request_row(p_request public.pan_verification_requests) returns jsonb
language sql stable set search_path = ''
return (
  select to_jsonb(p_request) - 'device_meta' || to_jsonb(public.pan_tally(p_request)) || jsonb_build_object(
    'full_name', full_name, 'handle', handle, 'avatar_url', avatar_url, 'verification_level', verification_level,
    'moderator_count', public.active_moderator_count(p_request.city_id),
    'my_vote', (
      select vote from public.pan_verification_votes where request_id = p_request.id and moderator_id = auth.uid()
    ),
    'votes', array(
      select jsonb_build_object('vote', vote, 'note', note, 'handle', voter.handle, 'created_at', votes.created_at)
      from public.pan_verification_votes as votes left join public.profiles as voter on voter.id = moderator_id
      where request_id = p_request.id order by votes.id
    )
  )
  from public.profiles where id = p_request.user_id
);

-- Whether the PAN is approved on another account. The lock makes two approvals of one PAN take turns.
create function public.lock_pan_and_see_if_taken(p_request public.pan_verification_requests) returns boolean
language plpgsql set search_path = '' as $$
begin
  perform pg_advisory_xact_lock(hashtext('pan:' || p_request.pan_number));
  return public.pan_is_taken(p_request.pan_number, p_request.user_id);
end $$;

-- Records a decision with all that follows from it, and answers the new status. The caller holds the request's lock.
create function public.settle_pan_request(
  p_request public.pan_verification_requests, p_approve boolean, p_note text, p_source text
) returns text language plpgsql set search_path = '' as $$
declare
  outcome constant text := case when p_approve then 'APPROVED' else 'REJECTED' end;
  opens constant jsonb := '{"deep_link": "/wallet/withdrawals"}'::jsonb;
begin
  update public.pan_verification_requests
  set status = outcome, review_note = p_note, decision_source = p_source, decided_at = now(), decided_by = auth.uid()
  where id = p_request.id;
  perform public.seal_identity_photos(p_request.user_id, p_request.pan_image_url, p_request.selfie_image_url);
  update public.profiles set pan_verified_at = (
    select decided_at from public.pan_verification_requests where user_id = p_request.user_id and status = 'APPROVED'
  ) where id = p_request.user_id;
  if p_approve then
    perform public.notify(
      p_request.user_id, 'wallet', 'pan_approved',
      'Your PAN is verified', coalesce(p_note, 'You can withdraw your earnings now.'),
      'आपका PAN वेरिफ़ाई हो गया', coalesce(p_note, 'अब आप अपनी कमाई निकाल सकते हैं।'), opens
    );
  else
    perform public.notify(
      p_request.user_id, 'wallet', 'pan_rejected', 'Your PAN was not approved', p_note, 'आपका PAN मंज़ूर नहीं हुआ',
      p_action => '{"screen": "PanVerification"}'
    );
  end if;
  perform public.audit(
    'verification', 'pan_' || lower(outcome), p_request.id::text, p_request.user_id, p_note,
    jsonb_build_object('source', p_source, 'before', p_request.status)
  );
  return outcome;
end $$;

-- Settles a locked request whose quorum has voted, and answers its status. A tie rejects.
create function public.count_pan_votes(p_request public.pan_verification_requests) returns text
language plpgsql set search_path = '' as $$
declare
  tally record;
  reason text;
begin
  select * into tally from public.pan_tally(p_request);
  if tally.quorum_required = 0 or tally.approve_votes + tally.reject_votes < tally.quorum_required then
    return 'PENDING';
  elsif tally.approve_votes <= tally.reject_votes then
    select note into reason from public.pan_verification_votes
    where request_id = p_request.id and vote = 'reject' order by id desc limit 1;
  elsif public.lock_pan_and_see_if_taken(p_request) then
    reason := 'This PAN is already verified on another Nuvato account. A PAN can be linked to only one account.';
  else
    return public.settle_pan_request(p_request, true, null, 'moderator_consensus');
  end if;
  return public.settle_pan_request(p_request, false, reason, 'moderator_consensus');
end $$;

-- When a moderator leaves, the quorum can sink to the votes that are in, and no further vote would come to count them.
create function public.settle_due_pan_requests() returns integer language sql set search_path = ''
return (
  select count(public.count_pan_votes(request)) from (
    select request from public.pan_verification_requests as request, public.pan_tally(request)
    where status = 'PENDING' and quorum_required between 1 and approve_votes + reject_votes
    order by pan_number limit 100 for update of request
  ) as due
);
insert into public.timed_jobs (name, every) values ('settle_due_pan_requests', '1 hour');

-- Oldest first, but last what the moderator has voted on, and without their own request. What is decided is for admins.
create function public.moderator_list_pan_requests(
  p_status text default 'PENDING', p_limit integer default 100, p_offset integer default 0
) returns jsonb language sql stable security definer set search_path = ''
return (
  select case when public.is_staff() then jsonb_build_object(
    'ok', true, 'city_id', city, 'quorum_required', public.pan_quorum(city),
    'moderator_count', public.active_moderator_count(city),
    'rows', array(
      select public.pan_request_row(request) from public.pan_verification_requests as request
      left join public.pan_verification_votes as mine on mine.request_id = request.id and mine.moderator_id = auth.uid()
      where city_id = city and user_id <> auth.uid() and (p_status is null or status = p_status)
        and (status = 'PENDING' or public.is_admin())
      order by mine.id nulls first, submitted_at, request.id limit least(p_limit, 1000) offset p_offset
    )
  ) else public.refusal('not_a_moderator') end
  from public.queue_city() as city
);

-- Only those who make up the quorum vote: an admin who is no moderator decides instead.
create function public.moderator_vote_pan_request(p_request_id uuid, p_vote text, p_note text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  reason constant text := nullif(left(trim(p_note), 1000), '');
  request public.pan_verification_requests;
  outcome text;
begin
  select * into request from public.pan_verification_requests where id = p_request_id for update;
  perform public.refuse(case
    when public.moderated_city() is null then 'not_a_moderator'
    when request.id is null then 'not_found'
    when request.city_id <> public.moderated_city() then 'other_city'
    when request.user_id = auth.uid() then 'cannot_vote_on_self'
    when request.status <> 'PENDING' then 'already_decided'
    when coalesce(p_vote, '') not in ('approve', 'reject') then 'invalid_vote'
    when p_vote = 'reject' and reason is null then 'note_required'
  end);
  insert into public.pan_verification_votes (request_id, moderator_id, vote, note)
  values (request.id, auth.uid(), p_vote, reason) on conflict do nothing;
  perform public.refuse(case when not found then 'already_voted' end);

  perform public.audit('verification', 'pan_vote_' || p_vote, request.id::text, request.user_id, reason);
  perform public.log_moderator_decision('pan', request.id::text, p_vote, request.city_id);
  outcome := public.count_pan_votes(request);
  return jsonb_build_object('ok', true, 'result', to_jsonb(public.pan_tally(request)) || jsonb_build_object(
    'settled', outcome <> 'PENDING', 'status', outcome
  ));
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Newest first, but for what waits.
create function public.admin_list_pan_requests(
  p_city_id text default null, p_status text default null, p_search text default null,
  p_limit integer default 200, p_offset integer default 0
) returns jsonb language sql stable security definer set search_path = ''
return case when public.is_admin() then (
  with matching as (
    select request, request.id, submitted_at
    from public.pan_verification_requests as request join public.profiles as person on person.id = user_id
    where (p_city_id is null or request.city_id = p_city_id) and (p_status is null or status = p_status)
      and strpos(
        lower(concat_ws(' ', handle, full_name, name_snapshot, pan_number, request.id)),
        lower(ltrim(trim(coalesce(p_search, '')), '@'))
      ) > 0
  )
  select jsonb_build_object('ok', true, 'total', (select count(*) from matching), 'rows', array(
    select public.pan_request_row(request) from matching
    order by case p_status when 'PENDING' then submitted_at end, submitted_at desc, id
    limit least(p_limit, 1000) offset p_offset
  ))
) else public.refusal('not_admin') end;

-- Overrides the votes, and any earlier decision.
create function public.admin_decide_pan_request(
  p_request_id uuid, p_approve boolean, p_note text default null, p_seen_stage text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  reason constant text := nullif(left(trim(p_note), 1000), '');
  request public.pan_verification_requests;
begin
  perform public.refuse(case when not public.is_admin() then 'not_admin' end);
  select * into request from public.pan_verification_requests where id = p_request_id for update;
  perform public.refuse(case
    when request.id is null then 'not_found'
    when request.user_id = auth.uid() then 'cannot_vote_on_self'
    when p_approve is not true and reason is null then 'note_required'
  end);
  if public.is_repeat() then return jsonb_build_object('ok', true, 'status', request.status); end if;
  perform public.refuse(case when p_seen_stage <> request.status then 'already_decided' end);
  if p_approve then
    perform public.refuse(case when public.lock_pan_and_see_if_taken(request) then 'pan_already_used' end);
    -- An old request can't be approved beside a newer one that is in force.
    perform from public.profiles where id = request.user_id for no key update;
    perform public.refuse(case status when 'PENDING' then 'already_pending' when 'APPROVED' then 'already_verified' end)
    from public.pan_status_of(request.user_id) where request_id <> request.id;
  end if;
  return jsonb_build_object('ok', true, 'status', public.settle_pan_request(request, p_approve, reason, 'admin_decision'));
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

grant execute on function
  public.moderator_list_pan_requests, public.moderator_vote_pan_request, public.admin_list_pan_requests,
  public.admin_decide_pan_request
to authenticated;
