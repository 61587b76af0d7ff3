-- An application to one of the caller's cards, locked. To read and to decline one goes on while the caller is on hold.
create function public.take_application(p_application_id uuid, p_on_hold_too boolean default false)
returns public.job_applications_v2 language plpgsql set search_path = '' as $$
declare
  application public.job_applications_v2;
begin
  perform public.require_actor(p_on_hold_too => p_on_hold_too);
  select * into application from public.job_applications_v2 where id = p_application_id;
  perform public.refuse(case
    when not found then 'application_not_found'
    when application.employer_id <> auth.uid() then 'forbidden'
  end);
  perform public.lock_hiring(auth.uid(), application.applicant_id);
  select * into application from public.job_applications_v2 where id = p_application_id for no key update;
  return application;
end $$;

-- Calls off the work of somebody who was hired for one of the caller's cards, or for whom the caller was.
create function public.undo_hire(p_application public.job_applications_v2) returns public.job_engagements
language plpgsql set search_path = '' as $$
declare
  work public.job_engagements;
begin
  select * into work from public.job_engagements where application_id = p_application.id and status <> 'cancelled';
  if found then
    perform public.leave_work(work);
  else
    perform public.free_position(p_application.id, 'rejected'); -- the clock had called it off
  end if;
  return work;
end $$;

-- After a decline or a withdrawal. The other side could otherwise still accept an earlier proposal, and start the work.
create function public.cancel_application_proposal(p_application_id uuid) returns void language sql set search_path = ''
begin atomic
  update public.hire_deals set status = 'cancelled'
  where status in ('proposed', 'countered')
    and conversation_id = (select id from public.hire_conversations where application_id = p_application_id);
end;

-- Moves a locked application, puts the employer's message into the chat and tells the worker.
create function public.move_application(p_application public.job_applications_v2, p_status text, p_message text, p_reason text)
returns void language plpgsql set search_path = '' as $$
declare
  is_blocked constant boolean := public.blocked_between(auth.uid(), p_application.applicant_id);
  message constant text := case when not is_blocked then nullif(trim(p_message), '') end;
  reason constant text := case when not is_blocked then nullif(trim(p_reason), '') end;
  title constant text := (select title from public.job_cards_v2 where id = p_application.job_card_id);
  conversation public.hire_conversations;
begin
  if p_status = 'hired' then perform public.require_job_actor(); end if;
  perform public.refuse(case
    when length(message) > 4000 then 'message_too_long'
    when 'hired' not in (p_status, p_application.status) and public.has_contact(concat_ws(' | ', message, reason))
      then 'contact_blocked'
    when p_status = 'hired' and is_blocked then 'chat_blocked'
    when p_status = 'hired' and not exists (select from public.job_listed_workers where user_id = p_application.applicant_id)
      then 'card_unavailable'
  end);
  if message is not null or 'hired' in (p_status, p_application.status) then
    conversation := public.application_conversation(p_application.id);
  end if;
  if message is not null then
    insert into public.hire_messages (conversation_id, sender_id, content) values (conversation.id, auth.uid(), message);
  end if;

  if p_status = 'hired' then
    perform public.start_hired_work(conversation);
    perform public.hire_say(conversation.id, 'system', 'Hired for this job', 'इस काम पर रखा गया');
  else
    if p_application.status = 'hired' then
      perform public.undo_hire(p_application);
    end if;
    update public.job_applications_v2 set status = p_status, updated_at = now() where id = p_application.id;
  end if;
  if p_status = 'rejected' then
    perform public.cancel_application_proposal(p_application.id);
  end if;

  perform public.notifications_mark_opened(array['/jobs/applicant/' || p_application.id]);
  perform public.notify(
    p_application.applicant_id, 'jobs', 'job_application_' || p_status,
    case p_application.status when 'hired' then 'The work was called off' else heading end,
    concat_ws(': ', title, coalesce(message, reason)),
    case p_application.status when 'hired' then 'काम रद्द कर दिया गया' else heading_hi end, null,
    jsonb_build_object(
      'deep_link', coalesce('/jobs/chat/' || conversation.id, '/jobs/my-applications'), 'related_id', p_application.id
    ),
    -- What the worker waits for. Whoever moves an application to and fro is counted like a stranger.
    p_awaited => not exists (
      select from public.notifications
      where user_id = p_application.applicant_id and related_id = p_application.id::text
        and type = 'job_application_' || p_status
    )
  )
  from (values
    ('viewed', 'Your application was seen', 'आपका आवेदन देखा गया'),
    ('shortlisted', 'You are shortlisted', 'आपका आवेदन पसंद आया है'),
    ('hired', 'You are hired', 'आपको काम मिल गया'),
    ('rejected', 'Not this time', 'इस बार बात नहीं बनी')
  ) as news (status, heading, heading_hi)
  where news.status = p_status;
end $$;

create function public.job_v2_set_application_status(
  p_application_id uuid, p_status text, p_reason text default null, p_message text default null, p_force boolean default false
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  application public.job_applications_v2;
begin
  application := public.take_application(p_application_id, p_on_hold_too => p_status in ('viewed', 'rejected'));
  perform public.refuse(case
    when (p_status in ('viewed', 'shortlisted', 'hired', 'rejected')) is not true then 'invalid_status'
    when application.status = 'withdrawn' then 'application_withdrawn'
    when application.status in ('hired', 'rejected') and application.status <> p_status and p_force is not true
      then 'confirm_required'
  end);
  if application.status <> p_status then
    perform public.move_application(application, p_status, p_message, p_reason);
  end if;
  return (
    select jsonb_build_object(
      'ok', true, 'status', p_status, 'hired_count', hired_count, 'openings', openings,
      'card_full', p_status = 'hired' and status = 'active' and hired_count >= openings
    )
    from public.job_cards_v2 where id = application.job_card_id
  );
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Who is hired or has withdrawn is skipped, and nobody is hired in bulk.
create function public.job_v2_bulk_set_application_status(p_application_ids uuid[], p_status text, p_reason text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  ends_it constant boolean := p_status in ('viewed', 'rejected');
  application public.job_applications_v2;
  moved integer := 0;
begin
  perform public.require_actor(p_on_hold_too => ends_it);
  perform public.refuse(case when (p_status in ('viewed', 'shortlisted', 'rejected')) is not true then 'invalid_status' end);
  for application in select * from public.job_applications_v2 where id = any (p_application_ids) order by applicant_id, id loop
    application := public.take_application(application.id, p_on_hold_too => ends_it);
    if application.status not in ('hired', 'withdrawn', p_status) then
      perform public.move_application(application, p_status, null, p_reason);
      moved := moved + 1;
    end if;
  end loop;
  return jsonb_build_object('ok', true, 'count', moved);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.job_v2_employer_inbox(
  p_status_filter text default null, p_card_id uuid default null, p_limit integer default 100, p_offset integer default 0
) returns table (
  application_id uuid, job_card_id uuid, card_title text, status text, is_new boolean, applicant_id uuid,
  applicant_name text, applicant_avatar text, applied_at timestamptz, cover_note text
) language sql stable security definer set search_path = ''
begin atomic
  select
    application.id, card.id, card.title, application.status, application.status = 'pending', applicant_id,
    coalesce(full_name, first_name), avatar_url, applied_at, cover_note
  from public.job_cards_v2 as card
  join public.job_applications_v2 as application on application.job_card_id = card.id
  join public.profiles on profiles.id = applicant_id
  where card.employer_id = auth.uid() and (p_card_id is null or card.id = p_card_id)
    and (p_status_filter is null or application.status = p_status_filter)
  order by applied_at desc, application.id limit least(p_limit, 1000) offset p_offset;
end;

-- How many applications to one of the caller's cards the inbox has under each status.
create function public.job_v3_applicants_by_status(p_card_id uuid) returns jsonb language sql stable set search_path = ''
return (
  select coalesce(jsonb_object_agg(status, applications), '{}') from (
    select status, count(*) as applications from public.job_applications_v2
    where job_card_id = p_card_id and employer_id = (select auth.uid()) group by status
  ) as counted
);

-- What the caller works at now comes first, also where it was agreed on in a chat and no application shows it; then all that they
-- have applied for, the newest on top.
create function public.job_v3_my_work(p_limit integer default 50, p_offset integer default 0) returns table (
  id uuid, is_running boolean, job_card_id uuid, conversation_id uuid, status text, title text, role text, card_status text,
  employer_name text, agreed_pay_paise bigint, pay_unit text, since timestamptz
) language sql stable security definer set search_path = ''
begin atomic
  with running as (
    select * from public.job_engagements where worker_id = (select auth.uid()) and status in ('active', 'disputed')
  )
  select
    work.id, true as is_running, null::uuid, work.conversation_id, 'hired', null, work.role, null,
    coalesce(full_name, first_name), work.agreed_pay_paise, work.pay_unit, work.created_at as since
  from running as work left join public.profiles on profiles.id = work.employer_id
  where application_id is null and conversation_id is not null
  union all
  select
    application.id, exists (select from running where application_id = application.id), card.id, null, application.status,
    card.title, card.role, public.job_card_status(card), null, null, null, applied_at
  from public.job_applications_v2 as application join public.job_cards_v2 as card on card.id = job_card_id
  where applicant_id = (select auth.uid())
  order by is_running desc, since desc, id limit least(p_limit, 1000) offset p_offset;
end;

-- A folder needs attention for each new application and each worker who waits for the employer's confirmation.
create function public.job_v3_inbox_folders(p_include_closed boolean default true) returns jsonb
language sql stable security definer set search_path = ''
return (
  select coalesce(jsonb_agg(to_jsonb(folder) order by coalesce(last_application_at, created_at) desc), '[]') from (
    select
      card.id as job_card_id, title, role, category_group, public.job_card_status(card) as status,
      pay_min_paise, pay_max_paise, pay_unit, openings, card.created_at, counted.*,
      new_count + (
        select count(*) from public.job_engagements as engagement
        where engagement.job_card_id = card.id and engagement.status = 'active' and worker_confirmed
      ) as needs_attention
    from public.job_cards_v2 as card, lateral (
      select
        count(*) as total_applicants,
        count(*) filter (where application.status = 'pending' and public.job_waits_for_a_look(card, applied_at)) as new_count,
        count(*) filter (where application.status = 'shortlisted') as shortlisted_count,
        count(*) filter (where application.status = 'hired') as hired_applicants, max(applied_at) as last_application_at
      from public.job_applications_v2 as application where application.job_card_id = card.id
    ) as counted
    where employer_id = auth.uid()
  ) as folder
  where p_include_closed or status = 'active'
);

-- Tells an employer that a job's time is up, and whoever has heard of its end that it is open again. With the owner's rights, to
-- tell others.
create function public.tell_of_job_time() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  if new.status = 'expired' then
    perform public.notify(
      new.employer_id, 'jobs', 'job_ended', 'Your job post has run out', new.title || ': still looking? Post it again, free.',
      'आपकी पोस्ट का समय पूरा हुआ', new.title || ': अब भी कोई चाहिए? मुफ़्त में दोबारा पोस्ट करें।',
      public.job_link('/jobs/' || new.id), p_awaited => true
    );
  else
    perform public.tell_waiting(
      'jobs', new.id, 'job_open_again', 'This job is open again', 'यह काम फिर से खुला है',
      'your application counts.', 'आपका आवेदन बना हुआ है।', p_key => concat_ws(':', 'job_open', new.id, public.india_day())
    );
  end if;
  return null;
end $$;
create trigger tell_of_job_time after update of status on public.job_cards_v2 for each row when (
  old.status = 'active' and new.status = 'expired' or old.status in ('filled', 'expired') and new.status = 'active'
) execute function public.tell_of_job_time();

-- Whoever doesn't come, or leaves, is often called off after the job has closed. Its employer looks for another by a tap there.
create function public.tell_of_free_place() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.notify(
    new.employer_id, 'jobs', 'job_place_free', 'A place is free again', new.title || ': still looking? Post it again, free.',
    'एक जगह फिर खाली है', new.title || ': अब भी कोई चाहिए? मुफ़्त में दोबारा पोस्ट करें।',
    public.job_link('/jobs/' || new.id), p_awaited => true
  )
  where not (public.job_is_day_work(new) and coalesce(new.start_date < public.india_day(), false));
  return null;
end $$;
create trigger tell_of_free_place after update of hired_count on public.job_cards_v2 for each row when (
  new.status = 'filled' and old.hired_count >= old.openings and new.hired_count < new.openings
) execute function public.tell_of_free_place();

-- A new urgent card goes to free workers of its role and city, the best first.
alter table public.job_offers add foreign key (job_card_id) references public.job_cards_v2 on delete cascade;
create function public.offer_urgent_card() returns trigger language plpgsql set search_path = '' as $$
declare
  workers constant uuid[] := array(
    select user_id from public.job_listed_workers as worker
    where city_id = new.city_id and user_id in (select user_id from public.job_free_workers) and user_id <> new.employer_id
      and exists (
        select from public.job_worker_skills
        where worker_profile_id = worker.id and is_enabled and category_group = new.category_group and role = new.role
      )
      and not public.blocked_between(user_id, new.employer_id)
    order by skill_score desc limit 20
  );
begin
  insert into public.job_offers (job_card_id, worker_id) select new.id, unnest(workers);
  perform public.notify_many(
    workers, 'jobs', 'job_push_offer', 'Urgent work for you', new.title, 'आपके लिए तुरंत का काम', null,
    jsonb_build_object('deep_link', '/jobs/offer/' || new.id, 'related_id', new.id), p_priority => 'high'
  );
  return null;
end $$;
create trigger offer_urgent_card after insert on public.job_cards_v2 for each row
  when (new.urgency <> 'normal' and not new.is_flagged and new.employer_id = auth.uid())
  execute function public.offer_urgent_card();

grant execute on function
  public.job_v2_set_application_status, public.job_v2_bulk_set_application_status, public.job_v2_employer_inbox,
  public.job_v3_applicants_by_status, public.job_v3_my_work, public.job_v3_inbox_folders
to authenticated;
