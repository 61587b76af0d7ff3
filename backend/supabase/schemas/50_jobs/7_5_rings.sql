create function public.push_hire_alert(p_alert public.hire_urgent_alerts) returns uuid language sql set search_path = ''
return public.notify(
  p_alert.worker_id, 'hire_urgent', 'hire_urgent', 'Urgent work for you',
  coalesce(p_alert.employer_name, ''), 'आपके लिए तुरंत का काम', null,
  jsonb_build_object('deep_link', '/jobs/chat/' || p_alert.conversation_id), p_priority => 'urgent', p_awaited => true
);

-- Whether a call still has a reason: neither has blocked the other, the chat is open, and the job that it is about is
-- neither filled nor over for this worker.
create function public.hire_call_stands(p_conversation_id uuid) returns boolean language sql stable set search_path = ''
return exists (
  select from public.hire_conversations as talk
  left join public.job_cards_v2 as card on card.id = job_card_id
  left join public.job_applications_v2 as application on application.id = application_id
  where talk.id = p_conversation_id and closed_at is null and not public.blocked_between(talk.employer_id, worker_id)
    and (
      engagement_id is not null
      or coalesce(card.status = 'active', true) and coalesce(application.status not in ('rejected', 'withdrawn'), true)
    )
);

-- A ring ends after two minutes or with its reason, and a paused one rings again at its time. Every reader calls this
-- first, for one worker; the timed job calls it for all, to wake a phone on which the app is closed.
create function public.settle_hire_alerts(p_worker_id uuid default null) returns integer
language plpgsql set search_path = '' as $$
declare
  alert public.hire_urgent_alerts;
  settled integer := 0;
begin
  for alert in
    select * from public.hire_urgent_alerts
    where (p_worker_id is null or worker_id = p_worker_id)
      and status in ('ringing', 'paused') and (
        status = 'ringing' and rang_at <= now() - interval '2 minutes' or callback_at <= now()
        or not public.hire_call_stands(conversation_id)
      )
    limit 100 for no key update skip locked
  loop
    if alert.status = 'ringing' or not public.hire_call_stands(alert.conversation_id) then
      update public.hire_urgent_alerts set status = 'expired' where id = alert.id;
    else
      update public.hire_urgent_alerts
      set status = 'ringing', rang_at = now(), callback_at = null, delivered_at = null, seen_at = null where id = alert.id;
      perform public.push_hire_alert(alert);
    end if;
    settled := settled + 1;
  end loop;
  return settled;
end $$;
insert into public.timed_jobs (name, every) values ('settle_hire_alerts', '1 minute');

-- A call bears no words of the employer's: anybody can call. The three calls are for a pair, however many conversations
-- of theirs are open.
create function public.hire_send_urgent_alert(p_conversation_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  conversation public.hire_conversations;
  latest public.hire_urgent_alerts;
  calls integer;
  seconds_left integer;
begin
  conversation := public.take_hire_conversation(p_conversation_id);
  perform public.refuse(case
    when conversation.employer_id is distinct from auth.uid() then 'employer_only'
    when conversation.closed_at is not null then 'conversation_closed'
  end);
  perform public.require_job_actor();
  perform public.chat_gate('hire', conversation.id);
  perform public.refuse(case
    when not public.hire_call_stands(conversation.id) then 'call_has_no_reason'
    -- Who has put the card away wants no calls, but for work that both have agreed on.
    when not exists (select from public.job_listed_workers where user_id = conversation.worker_id)
      and not public.has_running_deal(auth.uid(), conversation.worker_id, 'jobs') then 'card_unavailable'
  end);
  perform pg_advisory_xact_lock(hashtextextended('rings of ' || auth.uid(), 0)); -- the day's count spans all workers
  perform public.settle_hire_alerts(conversation.worker_id);
  select alert.* into latest
  from public.hire_urgent_alerts as alert join public.hire_conversations as talk on talk.id = conversation_id
  where talk.employer_id = auth.uid() and talk.worker_id = conversation.worker_id and closed_at is null
  order by alert.created_at desc limit 1;
  select count(*) into calls
  from public.hire_urgent_alerts as alert join public.hire_conversations as talk on talk.id = conversation_id
  where talk.employer_id = auth.uid() and talk.worker_id = conversation.worker_id and closed_at is null;
  -- Sent again after a lost answer. Once that ring is over, the same press is meant as another one.
  if latest.write_key = public.write_key() and latest.status = 'ringing' then
    return jsonb_build_object('ok', true, 'already_ringing', false, 'remaining', 3 - calls);
  end if;
  seconds_left := least(60, ceil(60 - extract(epoch from now() - latest.created_at)));
  perform public.refuse(case
    when calls >= 3 then 'limit_reached'
    when (
      select count(*) from public.hire_urgent_alerts as alert join public.hire_conversations as rung on rung.id = conversation_id
      where rung.employer_id = auth.uid() and alert.created_at >= public.india_day_start()
    ) >= 10 then 'daily_cap_reached'
    when latest.id is not null and seconds_left > 0 then 'cooldown ' || seconds_left
  end);
  if latest.status = 'ringing' then
    return jsonb_build_object('ok', true, 'already_ringing', true, 'remaining', 3 - calls);
  end if;

  update public.hire_urgent_alerts set status = 'expired' where id = latest.id and status = 'paused';
  insert into public.hire_urgent_alerts (conversation_id, worker_id, employer_name, attempt_no)
  select conversation.id, conversation.worker_id, full_name, calls + 1
  from public.profiles where id = auth.uid()
  returning * into latest;
  perform public.push_hire_alert(latest);
  return jsonb_build_object('ok', true, 'already_ringing', false, 'remaining', 3 - latest.attempt_no);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.hire_get_alert_receipt(p_conversation_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.chat_require_seat('hire', p_conversation_id);
  perform public.settle_hire_alerts(worker_id) from public.hire_conversations where id = p_conversation_id and worker_id is not null;
  return jsonb_build_object('ok', true, 'alert', (
    select to_jsonb(alert) from public.hire_urgent_alerts as alert where conversation_id = p_conversation_id
    order by attempt_no desc limit 1
  ));
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.hire_get_pending_urgent_alerts() returns jsonb
language sql security definer set search_path = ''
begin atomic
  select public.settle_hire_alerts(auth.uid()) where auth.uid() is not null;
  update public.hire_urgent_alerts set delivered_at = now()
  where worker_id = auth.uid() and status = 'ringing' and delivered_at is null;
  select jsonb_build_object('ok', true, 'alerts', coalesce(jsonb_agg(to_jsonb(alert) order by created_at), '[]'))
  from public.hire_urgent_alerts as alert
  where worker_id = auth.uid() and status in ('ringing', 'paused');
end;

create function public.hire_mark_urgent_seen(p_alert_id uuid) returns void
language sql security definer set search_path = ''
begin atomic
  update public.hire_urgent_alerts set seen_at = now()
  where id = p_alert_id and worker_id = auth.uid() and seen_at is null;
end;

create function public.hire_respond_urgent_alert(p_alert_id uuid, p_action text, p_callback_at timestamptz default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  answer record;
  conversation public.hire_conversations;
begin
  perform public.require_actor(p_on_hold_too => p_action <> 'accept');
  select * into answer from (values
    ('accept', 'accepted', 'I can take this work', 'मैं यह काम करने को तैयार हूँ'),
    ('reject', 'rejected', 'I can''t take this work', 'मुझसे यह काम नहीं हो पाएगा'),
    ('pause', 'paused', 'I can''t talk right now', 'अभी बात नहीं हो पाएगी')
  ) as answers (action, status, words, words_hi) where action = p_action;
  perform public.refuse(case when not found then 'invalid_action' end);
  select rung.* into conversation
  from public.hire_urgent_alerts as alert join public.hire_conversations as rung on rung.id = conversation_id
  where alert.id = p_alert_id and alert.worker_id = auth.uid();
  perform public.lock_hiring(conversation.employer_id, auth.uid());
  perform public.settle_hire_alerts(auth.uid());
  p_callback_at := case p_action when 'pause' then p_callback_at end;
  -- On a weak line the phone sends an answer until it hears that it has arrived.
  if exists (
    select from public.hire_urgent_alerts
    where id = p_alert_id and worker_id = auth.uid() and status = answer.status and callback_at is not distinct from p_callback_at
  ) then
    return jsonb_build_object('ok', true);
  end if;

  update public.hire_urgent_alerts
  set status = answer.status, callback_at = p_callback_at
  where id = p_alert_id and worker_id = auth.uid() and status in ('ringing', 'paused');
  perform public.refuse(case when not found then 'not_pending' end);
  if not public.blocked_between(conversation.employer_id, auth.uid()) then
    perform public.hire_say(conversation.id, 'urgent_response', answer.words, answer.words_hi, jsonb_build_object('action', p_action));
    perform public.hire_tell(conversation, 'hire_urgent_answer', answer.words, answer.words_hi, p_awaited => true);
  end if;
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

grant execute on function
  public.hire_send_urgent_alert, public.hire_get_alert_receipt, public.hire_get_pending_urgent_alerts,
  public.hire_mark_urgent_seen, public.hire_respond_urgent_alert
to authenticated;
