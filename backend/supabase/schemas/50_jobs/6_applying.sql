-- Applications as the worker makes them, and invitations. All run with the owner's rights, as no phone writes the tables.

-- The worker's card is the caller's own, whichever the phone names.
create function public.job_v2_apply_to_card(p_card_id uuid, p_worker_profile_id uuid default null, p_cover_note text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  person public.profiles;
  card public.job_cards_v2;
  worker_id uuid;
  earlier public.job_applications_v2;
  application_id uuid;
  was_invited boolean;
begin
  person := public.require_job_actor();
  perform public.lock_hiring(employer_id, person.id) from public.job_cards_v2 where id = p_card_id;
  select * into card from public.job_cards_v2 where id = p_card_id for no key update;
  select id into worker_id from public.job_worker_profiles where user_id = person.id;
  select id into application_id from public.job_applications_v2
  where job_card_id = card.id and applicant_id = person.id and write_key = public.write_key();
  if found then
    return jsonb_build_object('ok', true, 'application_id', application_id, 'status', 'pending');
  end if;
  perform public.refuse(case when card.id is null then 'card_not_found' end);
  perform public.refuse_unreachable(card.employer_id);
  -- Who applies again opens the earlier application, with its chat.
  select * into earlier from public.job_applications_v2 where job_card_id = card.id and applicant_id = person.id;
  perform public.refuse(case
    when card.employer_id = person.id then 'cannot_apply_own'
    when public.job_my_application_status(card) is not null then 'already_applied'
    when not public.job_card_is_live(card) then 'job_not_active'
    when not public.job_card_is_open(card) then 'unlock_required'
    when worker_id is null then 'no_worker_profile'
    when not exists (select from public.job_listed_workers where id = worker_id) then 'own_card_off'
  end);
  if earlier.id is null then
    insert into public.job_applications_v2 (job_card_id, employer_id, applicant_id, worker_profile_id, cover_note)
    values (card.id, card.employer_id, person.id, worker_id, nullif(trim(p_cover_note), '')) returning id into application_id;
  else
    update public.job_applications_v2
    set
      status = 'pending', write_key = public.write_key(), applied_at = now(), updated_at = now(),
      -- "Free on Monday" was said to the post as it was up then.
      cover_note = coalesce(nullif(trim(p_cover_note), ''), case when earlier.updated_at >= card.went_up_at then cover_note end)
    where id = earlier.id returning id into application_id;
    -- Work that was called off stands for itself: should the two still find that it was done, it takes no place of the new one.
    update public.job_engagements set application_id = null where job_engagements.application_id = earlier.id;
    update public.hire_conversations set status = 'active', closed_at = null
    where hire_conversations.application_id = earlier.id and closed_at is not null;
    perform public.say_what_job(talk, p_cover_note) from public.hire_conversations as talk where talk.application_id = earlier.id;
  end if;
  update public.job_invitations set status = 'accepted', responded_at = now()
  where job_card_id = card.id and worker_user_id = person.id and status in ('pending', 'viewed');
  was_invited := found;
  perform public.notify(
    card.employer_id, 'jobs', 'job_hire_request',
    -- The answer first: a row of the bell cuts a long name.
    case when was_invited then 'Invitation accepted: ' || coalesce(person.full_name, 'a worker')
      else coalesce(person.full_name, 'Somebody') || ' applied' end,
    card.title,
    case when was_invited then 'न्योता मान लिया: ' || coalesce(person.full_name, 'कामगार')
      else coalesce(person.full_name, 'किसी') || ' ने आवेदन किया' end,
    card.title, public.job_link('/jobs/applicant/' || application_id)
  );
  return jsonb_build_object('ok', true, 'application_id', application_id, 'status', 'pending');
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Who was hired leaves by it too, until somebody has said that the work is done.
create function public.job_v2_withdraw_application(p_application_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  application public.job_applications_v2;
begin
  perform public.require_actor(p_on_hold_too => true);
  perform public.lock_hiring(employer_id, applicant_id) from public.job_applications_v2
  where id = p_application_id and applicant_id = auth.uid();
  select * into application from public.job_applications_v2 where id = p_application_id and applicant_id = auth.uid() for update;
  if application.status = 'withdrawn' then return jsonb_build_object('ok', true); end if;
  perform public.refuse(case
    when application.id is null then 'application_not_found'
    when application.status = 'rejected' then 'cannot_withdraw'
  end);
  if application.status = 'hired' then
    perform public.tell_of_work(
      public.undo_hire(application), 'hire_called_off', 'The work was called off', 'काम रद्द कर दिया गया'
    );
  end if;
  update public.job_applications_v2 set status = 'withdrawn', updated_at = now() where id = p_application_id;
  perform public.cancel_application_proposal(p_application_id);
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- A worker is invited to a card once; asking again changes nothing.
create function public.job_v3_invite_worker(
  p_job_card_id uuid, p_worker_user_id uuid, p_worker_profile_id uuid default null, p_message text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  person constant public.profiles := public.require_job_actor();
  card public.job_cards_v2;
  invite public.job_invitations;
begin
  perform pg_advisory_xact_lock(hashtextextended('job_invites:' || person.id, 0));
  select * into card from public.job_cards_v2 where id = p_job_card_id;
  perform public.refuse(case
    when card.id is null then 'job_not_found'
    when card.employer_id <> person.id then 'not_your_job'
    when not public.job_card_is_live(card) then 'job_not_active'
    when p_worker_user_id = person.id then 'cannot_invite_yourself'
    when not exists (select from public.job_listed_workers where user_id = p_worker_user_id) then 'card_unavailable'
  end);
  perform public.refuse_unreachable(p_worker_user_id);
  select * into invite from public.job_invitations where job_card_id = card.id and worker_user_id = p_worker_user_id;
  if found then
    return jsonb_build_object(
      'ok', true, 'invite_id', invite.id, 'already_invited', coalesce(invite.write_key <> public.write_key(), true)
    );
  end if;

  perform public.refuse(case
    when (select count(*) from public.job_invitations where employer_id = person.id and created_at >= public.india_day_start()) >= 30
    then 'daily_invite_limit_reached'
  end);
  insert into public.job_invitations (job_card_id, employer_id, worker_user_id, message)
  values (card.id, person.id, p_worker_user_id, nullif(trim(p_message), '')) returning * into invite;
  perform public.notify(
    p_worker_user_id, 'jobs', 'job_invite',
    coalesce('Invitation to a job: ' || public.name_for_strangers(), 'Somebody invites you to a job'), card.title,
    coalesce('काम का न्योता: ' || public.name_for_strangers(), 'किसी ने आपको काम का न्योता दिया है'), card.title,
    public.job_link('/jobs/invites')
  );
  return jsonb_build_object('ok', true, 'invite_id', invite.id, 'already_invited', false);
end $$;

-- Accepting an invitation is applying.
create function public.job_v3_respond_invite(p_invite_id uuid, p_action text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  accepts constant boolean := p_action = 'accepted';
  person constant public.profiles := public.require_actor(p_on_hold_too => not accepts);
  invite public.job_invitations;
  card public.job_cards_v2;
begin
  perform public.refuse(case when coalesce(p_action, '') not in ('accepted', 'declined') then 'invalid_action' end);
  select * into invite from public.job_invitations where id = p_invite_id and worker_user_id = person.id;
  select * into card from public.job_cards_v2 where id = invite.job_card_id;
  if invite.status = p_action then
    return jsonb_build_object('ok', true, 'status', p_action, 'job_card_id', card.id);
  end if;
  perform public.refuse(case
    when card.id is null or not public.job_is_invited(card.id) or accepts and not public.job_card_is_live(card)
    then 'invite_not_found_or_closed'
  end);
  if accepts then
    -- Who has an open application has nothing more to do.
    perform public.refuse(nullif(public.job_v2_apply_to_card(card.id) ->> 'error', 'already_applied'));
  end if;
  update public.job_invitations set status = p_action, responded_at = now()
  where id = invite.id and status in ('pending', 'viewed');
  -- Who has just applied by it has told so already.
  if found then
    perform public.notify(
      card.employer_id, 'jobs', case when accepts then 'job_hire_request' else 'job_invite_declined' end,
      'Invitation ' || p_action || ': ' || coalesce(person.full_name, 'a worker'), card.title,
      case when accepts then 'न्योता मान लिया: ' else 'न्योता नहीं माना: ' end || coalesce(person.full_name, 'कामगार'), card.title,
      public.job_link(coalesce(
        '/jobs/applicant/' || (
          select id from public.job_applications_v2 where accepts and job_card_id = card.id and applicant_id = person.id
        ),
        '/jobs/' || card.id
      ))
    );
  end if;
  return jsonb_build_object('ok', true, 'status', p_action, 'job_card_id', card.id);
end $$;

-- An unanswered invitation goes when its card ends, or when the employer declines. Those that wait for an answer come first.
create function public.job_v3_my_invites(
  p_status text default null, p_limit integer default 100, p_offset integer default 0
) returns jsonb
language sql stable security definer set search_path = ''
return (
  select coalesce(jsonb_agg(listed), '[]') from (
    select
      invite.id as invite_id, invite.job_card_id, invite.status, invite.created_at, invite.message, card.title, card.role,
      card.category_group, card.pay_min_paise, card.pay_max_paise, card.pay_unit, employer.full_name as employer_name,
      coalesce(figures.rating_overall, 0) as employer_rating
    from public.job_invitations as invite
    join public.job_cards_v2 as card on card.id = invite.job_card_id
    join public.profiles as employer on employer.id = invite.employer_id
    left join public.job_employer_profiles as figures on figures.user_id = employer.id
    where invite.worker_user_id = auth.uid() and (p_status is null or invite.status = p_status)
      and case when invite.status in ('accepted', 'declined') then card.status <> 'removed'
        else public.job_card_is_live(card) and public.job_is_invited(card.id) end
    order by invite.status in ('accepted', 'declined'), invite.created_at desc, invite.id
    limit least(p_limit, 1000) offset p_offset
  ) as listed
);

create function public.job_v3_employer_pending_count() returns integer language sql stable security definer set search_path = ''
return (
  select count(*) from public.job_applications_v2 as application join public.job_cards_v2 as card on card.id = job_card_id
  where application.employer_id = auth.uid() and application.status = 'pending' and public.job_waits_for_a_look(card, applied_at)
);

grant execute on function public.job_v2_apply_to_card, public.job_v2_withdraw_application, public.job_v3_invite_worker,
  public.job_v3_respond_invite, public.job_v3_my_invites, public.job_v3_employer_pending_count to authenticated;
