-- The caller's conversation, under the lock of its two people.
create function public.take_hire_conversation(p_conversation_id uuid) returns public.hire_conversations
language plpgsql set search_path = '' as $$
declare
  conversation public.hire_conversations;
begin
  perform public.chat_require_seat('hire', p_conversation_id);
  perform public.lock_hiring(employer_id, worker_id) from public.hire_conversations where id = p_conversation_id;
  select * into conversation from public.hire_conversations where id = p_conversation_id;
  return conversation;
end $$;

-- Writes a card or a line for what the caller has just done.
create function public.hire_say(p_conversation_id uuid, p_type text, p_text text, p_text_hi text, p_facts jsonb default '{}')
returns void language sql set search_path = ''
begin atomic
  insert into public.hire_messages (conversation_id, sender_id, message_type, content, metadata)
  values (p_conversation_id, auth.uid(), p_type, p_text, p_facts || jsonb_build_object('content_hi', p_text_hi));
end;

-- Notifies the other side of a step that the caller has taken. What was asked for, or belongs to agreed work, is awaited.
create function public.hire_tell(
  p_conversation public.hire_conversations, p_type text, p_text text, p_text_hi text, p_awaited boolean default false
) returns uuid language sql set search_path = ''
return (
  select public.notify(
    case p_conversation.employer_id when id then p_conversation.worker_id else p_conversation.employer_id end,
    'jobs', p_type, p_text, coalesce(full_name, ''), p_text_hi, null,
    jsonb_build_object('deep_link', '/jobs/chat/' || p_conversation.id), p_awaited => p_awaited
  )
  from public.profiles where id = auth.uid()
);

-- The keys and values of a form as one text, for the rule against contact details.
create function public.hire_form_words(p_answers jsonb) returns text language sql immutable set search_path = ''
return (select string_agg(key || ' | ' || value, ' | ') from jsonb_each_text(p_answers));

create function public.hire_start_conversation(
  p_worker_id uuid, p_category_group text, p_role text, p_worker_profile_id uuid default null, p_city_id text default null,
  p_scoping_data jsonb default '{}'
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  answers constant jsonb := case jsonb_typeof(p_scoping_data) when 'object' then p_scoping_data else '{}' end;
  worker record;
  conversation public.hire_conversations;
  is_resumed boolean;
begin
  perform public.require_job_actor();
  perform public.lock_hiring(auth.uid(), p_worker_id);
  select id, city_id into worker from public.job_listed_workers where user_id = p_worker_id;
  perform public.refuse(case
    when p_worker_id = auth.uid() then 'cannot_hire_self'
    when worker.id is null then 'card_unavailable'
    when public.has_contact(p_category_group || ' | ' || p_role) then 'contact_blocked'
  end);
  perform public.refuse_unreachable(p_worker_id);
  -- One whose work has ended goes on for as long as it can be written in.
  update public.hire_conversations set status = case when closed_at is null then status else 'active' end, closed_at = null
  where id = (
    select id from public.hire_conversations as talk
    where employer_id = auth.uid() and worker_id = p_worker_id and role = p_role and not public.hire_chat_is_closed(talk)
    order by created_at desc limit 1
  )
  returning * into conversation;
  is_resumed := found;
  if not is_resumed then
    perform public.limit_day('conversations', 50);
    insert into public.hire_conversations (employer_id, worker_id, worker_profile_id, category_group, role, city_id)
    values (
      auth.uid(), p_worker_id, worker.id, p_category_group, p_role,
      coalesce((select id from public.cities where id = p_city_id), worker.city_id)
    )
    returning * into conversation;
  end if;
  -- The same answers again are a second try, as when the reply was lost.
  if answers <> '{}' and not exists (
    select from public.hire_messages
    where conversation_id = conversation.id and message_type = 'scoping_response' and metadata - 'content_hi' = answers
  ) then
    -- The form has several fields, and says in which of them the number stands.
    perform public.refuse('contact_blocked_in_' || key) from jsonb_each_text(answers)
    where not (public.chat_gate('hire', conversation.id)).is_agreed and public.has_contact(key || ' | ' || value);
    perform public.chat_gate('hire', conversation.id, public.hire_form_words(answers));
    perform public.hire_say(conversation.id, 'scoping_response', 'Requirements', 'काम की जानकारी', answers);
    -- The one notice until the worker takes part: the first message brings no other.
    perform public.notify(
      p_worker_id, 'jobs', 'hire_enquiry',
      coalesce('Work for you: ' || public.name_for_strangers(), 'Somebody has work for you'), 'Open the chat to see what it is.',
      coalesce('आपके लिए काम: ' || public.name_for_strangers(), 'किसी के पास आपके लिए काम है'), 'चैट खोलकर देखें कि क्या काम है।',
      jsonb_build_object('deep_link', '/jobs/chat/' || conversation.id),
      p_key => 'first:/chat/hire/' || conversation.id
    );
  end if;
  return jsonb_build_object('ok', true, 'conversation_id', conversation.id, 'resumed', is_resumed);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Says in the chat which job it is about, and what the worker has written with this application.
create function public.say_what_job(p_conversation public.hire_conversations, p_cover_note text) returns void
language sql set search_path = ''
begin atomic
  insert into public.hire_messages (conversation_id, sender_id, message_type, content, metadata, is_read)
  select
    p_conversation.id, auth.uid(), 'job_context', card.title,
    jsonb_strip_nulls(jsonb_build_object(
      'job_card_id', card.id, 'title', card.title, 'role', card.role, 'pay_min_paise', card.pay_min_paise,
      'pay_max_paise', card.pay_max_paise, 'pay_unit', card.pay_unit, 'cover_note', nullif(trim(p_cover_note), ''),
      'city_id', card.city_id, 'start_date', card.start_date, 'urgency', card.urgency,
      'work_place', (select name from public.neighborhoods where id = card.neighborhood_id)
    )),
    true
  from public.job_cards_v2 as card where card.id = p_conversation.job_card_id;
end;

-- The one conversation of an application, which begins with the job that it is about. Call it under `lock_hiring`.
create function public.application_conversation(p_application_id uuid) returns public.hire_conversations
language plpgsql set search_path = '' as $$
declare
  conversation public.hire_conversations;
begin
  select * into conversation from public.hire_conversations where application_id = p_application_id;
  if not found then
    insert into public.hire_conversations (
      employer_id, worker_id, worker_profile_id, job_card_id, application_id, category_group, role, city_id
    )
    select card.employer_id, applicant_id, worker_profile_id, card.id, application.id, card.category_group, card.role, card.city_id
    from public.job_applications_v2 as application join public.job_cards_v2 as card on card.id = job_card_id
    where application.id = p_application_id
    returning * into conversation;
    perform public.say_what_job(conversation, cover_note) from public.job_applications_v2 where id = p_application_id;
  end if;
  return conversation;
end $$;

create function public.hire_other_party(p_conversation public.hire_conversations) returns jsonb
language sql stable set search_path = ''
return (
  select jsonb_build_object('name', coalesce(full_name, first_name), 'avatar_url', avatar_url) from public.profiles
  where id in (p_conversation.employer_id, p_conversation.worker_id) and id <> auth.uid()
);

-- What a screen needs to open a conversation.
create function public.hire_door(p_conversation public.hire_conversations) returns jsonb
language sql stable set search_path = ''
return jsonb_build_object(
  'ok', true, 'conversation_id', p_conversation.id, 'worker_id', p_conversation.worker_id,
  'worker_profile_id', p_conversation.worker_profile_id, 'other_party', public.hire_other_party(p_conversation),
  'category_group', p_conversation.category_group, 'role', p_conversation.role, 'city_id', p_conversation.city_id
);

create function public.job_v3_open_application_chat(p_application_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  pair record;
begin
  perform public.require_actor(p_on_hold_too => true);
  select employer_id, applicant_id into pair from public.job_applications_v2 where id = p_application_id;
  perform public.refuse(case
    when not found then 'application_not_found'
    when (auth.uid() in (pair.employer_id, pair.applicant_id)) is not true then 'forbidden'
  end);
  perform public.lock_hiring(pair.employer_id, pair.applicant_id);
  return public.hire_door(public.application_conversation(p_application_id));
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.job_v3_chat_for_engagement(p_engagement_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  chat_id constant uuid := (public.take_engagement(p_engagement_id)).conversation_id;
begin
  return coalesce(
    (select public.hire_door(conversation) from public.hire_conversations as conversation where id = chat_id),
    public.refusal('no_conversation')
  );
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.hire_send_message(
  p_conversation_id uuid, p_message_type text default 'text', p_content text default null, p_media_url text default null,
  p_metadata jsonb default '{}', p_message_id uuid default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.take_hire_conversation(p_conversation_id);
  return jsonb_build_object('ok', true, 'message', public.chat_send(
    'hire', p_conversation_id, p_message_type, p_content, p_media_url, p_metadata, p_message_id
  ));
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.hire_mark_read(p_conversation_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  return jsonb_build_object('ok', true, 'marked', public.chat_mark_read('hire', p_conversation_id));
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- The page holds the newest messages, oldest first.
create function public.hire_get_conversation(p_conversation_id uuid, p_limit integer default 50, p_offset integer default 0)
returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  conversation public.hire_conversations;
  job jsonb;
begin
  perform public.chat_require_seat('hire', p_conversation_id);
  select * into conversation from public.hire_conversations where id = p_conversation_id;
  select jsonb_build_object(
    'id', id, 'title', title, 'role', role, 'pay_min_paise', pay_min_paise, 'pay_unit', pay_unit,
    'status', public.job_card_status(card)
  ) into job
  from public.job_cards_v2 as card where id = conversation.job_card_id;
  return jsonb_build_object(
    'ok', true, 'conversation', to_jsonb(conversation), 'other_party', public.hire_other_party(conversation),
    'my_role', case conversation.employer_id when auth.uid() then 'employer' else 'worker' end,
    'application_id', conversation.application_id, 'job', job,
    -- What the worker asks for this work; nothing where it is to be talked about.
    'worker_pay', (
      select jsonb_build_object('pay_min_paise', pay_min_paise, 'pay_unit', pay_unit) from public.job_worker_skills
      where user_id = conversation.worker_id and role = conversation.role and is_enabled and pay_mode <> 'negotiable'
        and pay_min_paise > 0
      order by category_group = conversation.category_group desc limit 1
    ),
    'context', jsonb_build_object('label', coalesce(job ->> 'title', conversation.role)),
    'is_closed', public.hire_chat_is_closed(conversation),
    'close_reason', case when conversation.closed_at is not null then conversation.status end,
    'messages', (
      select coalesce(jsonb_agg(to_jsonb(page) order by created_at), '[]') from (
        select * from public.hire_messages where conversation_id = conversation.id
        order by created_at desc limit least(coalesce(p_limit, 50), 200) offset p_offset
      ) as page
    ),
    'active_deal', (
      select to_jsonb(deal) from public.hire_deals as deal where conversation_id = conversation.id and status <> 'cancelled'
        and not public.proposal_has_lapsed(deal)
      order by created_at desc limit 1
    ),
    -- A hire needs no deal, and its work is confirmed here all the same.
    'work', (
      select public.hired_work_seen(engagement) from public.job_engagements as engagement where id = conversation.engagement_id
    ),
    'earlier_work', (
      select coalesce(jsonb_agg(seen order by created_at), '[]')
      from public.job_engagements as engagement, public.hired_work_seen(engagement) as seen
      where conversation_id = conversation.id and id <> conversation.engagement_id and seen is not null
    ),
    'rating', (
      select state || jsonb_build_object('engagement_id', id)
      from public.job_engagements as engagement, public.job_rating_state(engagement) as state
      where conversation_id = conversation.id and state is not null
      order by (state -> 'can_rate')::boolean desc, rating_opens_at desc limit 1
    )
  );
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- A conversation's status is its open deal's, where it has one. A worker doesn't see one in which nothing was said yet.
create function public.hire_get_my_conversations(
  p_status_filter text default null, p_limit integer default 30, p_offset integer default 0
) returns jsonb language sql stable security definer set search_path = ''
return (
  select jsonb_build_object('ok', true, 'conversations', coalesce(jsonb_agg(to_jsonb(listed) order by updated_at desc), '[]'))
  from (
    select
      conversation.id, coalesce(deal.status, conversation.status) as status, public.hire_chat_is_closed(conversation) as is_closed,
      case conversation.employer_id when auth.uid() then 'employer' else 'worker' end as my_role,
      coalesce(other.full_name, other.first_name) as other_party_name, other.avatar_url as other_party_avatar,
      card.title as card_title, conversation.role, conversation.category_group, conversation.city_id,
      worker_id, worker_profile_id, conversation.created_at,
      left(newest.content, 140) as last_message_preview, newest.metadata ->> 'content_hi' as last_message_preview_hi,
      newest.created_at as last_message_at, coalesce(newest.created_at, conversation.created_at) as updated_at,
      (
        select count(*) from public.hire_messages
        where conversation_id = conversation.id and sender_id = other.id and not is_read and deleted_at is null
      ) as my_unread
    from public.hire_conversations as conversation
    left join public.profiles as other
      on other.id = case conversation.employer_id when auth.uid() then worker_id else conversation.employer_id end
    left join public.job_cards_v2 as card on card.id = job_card_id
    left join public.hire_deals as deal on deal.conversation_id = conversation.id and deal.is_open
    left join lateral (
      select content, metadata, created_at from public.hire_messages
      where conversation_id = conversation.id order by created_at desc limit 1
    ) as newest on true
    where (conversation.employer_id = (select auth.uid()) or worker_id = (select auth.uid()))
      and (conversation.employer_id = auth.uid() or newest.created_at is not null or closed_at is not null)
      and (p_status_filter is null or p_status_filter in (conversation.status, deal.status))
    order by updated_at desc limit least(p_limit, 100) offset p_offset
  ) as listed
);

-- What the notice in the chat promises. Messages that somebody has reported stay until the report is decided.
create function public.purge_hire_messages() returns integer language sql set search_path = ''
begin atomic
  with due as (
    select id from public.hire_conversations as conversation
    where closed_at < now() - interval '90 days'
      and exists (select from public.hire_messages where conversation_id = conversation.id)
      and not exists (
        select from public.chat_reports
        where module = 'hire' and thread_id = conversation.id and status not in ('resolved', 'dismissed')
      )
    limit 100
  ), purged as (
    delete from public.hire_messages where conversation_id in (select id from due)
  )
  select count(*) from due;
end;
insert into public.timed_jobs (name, every) values ('purge_hire_messages', '1 day');

grant execute on function
  public.hire_start_conversation, public.job_v3_open_application_chat, public.job_v3_chat_for_engagement,
  public.hire_send_message, public.hire_mark_read, public.hire_get_conversation, public.hire_get_my_conversations
to authenticated;
