-- What happens to a proposal and to agreed work when nobody acts. One at a time: each takes the lock of its two people, and
-- who does something else with one of them meanwhile would wait in a circle.

-- What an unanswered proposal waits for: a word of the side that didn't make it.
create function public.hire_proposal_wait(p_deal public.hire_deals) returns public.deal_wait
language sql stable set search_path = ''
return (
  select public.deal_wait_from('job_proposal', greatest(p_deal.created_at, public.chat_last_word(
    'hire', id, case p_deal.proposed_by when employer_id then worker_id when worker_id then employer_id end
  )))
  from public.hire_conversations where id = p_deal.conversation_id
);

-- Whose word on agreed work is missing; null where either's will do.
create function public.silent_on_work(p_work public.job_engagements) returns uuid language sql immutable set search_path = ''
return case
  when (p_work).status = 'disputed' then null
  when (p_work).worker_confirmed then (p_work).employer_id
  when (p_work).employer_confirmed then (p_work).worker_id
end;

-- What agreed work waits for. While one of the two has reported the other, it waits for that decision. Work by the month
-- runs on until somebody calls it done. What an employer has entered by hand has no chat, and nobody else has agreed to
-- it: that never counts as done. Once the two have agreed on the next time, what they write is about that.
create function public.hired_work_wait(p_work public.job_engagements) returns public.deal_wait
language plpgsql stable set search_path = '' as $$
declare
  newest_in constant uuid := (select id from public.hire_conversations where engagement_id = p_work.id);
  first_day constant timestamptz := p_work.start_date::timestamp at time zone 'Asia/Kolkata';
  reports record;
begin
  if p_work.status = 'disputed' then return public.deal_wait_from('job_dispute', p_work.disputed_at); end if;
  select bool_or(decided_at is null) as are_open, max(decided_at) as decided_at into reports from (
    select decided_at from public.job_reports_v2 where engagement_id = p_work.id
    union all
    select decided_at from public.chat_reports where module = 'hire' and thread_id = p_work.conversation_id
  ) as filed;
  return case
    when p_work.status <> 'active' or reports.are_open then null
    when p_work.first_confirmed_at is not null and p_work.conversation_id is not null then public.deal_wait_from(
      case when p_work.employer_confirmed then 'job_wage' else 'job_second_mark' end,
      greatest(
        first_day, p_work.first_confirmed_at, reports.decided_at,
        public.chat_last_word('hire', newest_in, public.silent_on_work(p_work))
      )
    )
    when p_work.pay_unit = 'per_month' and p_work.conversation_id is not null then null
    else public.deal_wait_from('job_work', greatest(
      first_day, p_work.running_since, reports.decided_at, public.chat_last_word('hire', newest_in)
    ))
  end;
end $$;

-- Takes the work as done, as the employer was silent or their "no" didn't hold. That never says that it is paid, so the worker
-- is asked.
create function public.ask_for_wage(p_work public.job_engagements, p_text text, p_text_hi text) returns void
language plpgsql set search_path = '' as $$
declare
  work public.job_engagements;
begin
  update public.job_engagements
  set status = 'active', employer_confirmed = true, worker_confirmed = false, first_confirmed_at = now(), called_off_by = null
  where id = p_work.id returning * into work;
  perform public.show_work_on_deal(work), public.hire_say(
    work.conversation_id, 'completion_request',
    p_text || ' Has the worker been paid?', p_text_hi || ' क्या कामगार को पैसे मिल गए?'
  );
  perform public.tell_of_work(work, 'hire_confirmation', 'Is the work paid?', 'काम के पैसे चुकता हो गए?');
end $$;

create function public.end_silent_work() returns integer language plpgsql set search_path = '' as $$
declare
  work public.job_engagements;
begin
  select * into work from public.job_engagements as due
  where status in ('active', 'disputed') and reminded_of <= now()
    and public.deal_outcome(public.hired_work_wait(due), reminded_of, reminded_at) is not null
  limit 1;
  if not found then return 0; end if;
  perform public.lock_hiring(work.employer_id, work.worker_id);
  select * into work from public.job_engagements where id = work.id; -- somebody may have acted meanwhile
  case public.deal_outcome(public.hired_work_wait(work), work.reminded_of, work.reminded_at)
    when 'complete' then
      if work.employer_confirmed then
        perform public.end_hired_work(work, 'silence');
      else
        perform public.ask_for_wage(
          work, 'The employer hasn''t objected for 7 days.', 'काम देने वाले ने 7 दिन तक मना नहीं किया।'
        );
      end if;
    when 'cancel' then
      if work.status = 'disputed' then
        perform public.call_off_work(work, null, 'You two haven''t agreed, so the work has ended', 'बात नहीं बनी, इसलिए काम खत्म हुआ');
        perform public.tell_of_work(
          work, 'hire_called_off', 'You two haven''t agreed. Rate each other', 'बात नहीं बनी, इसलिए काम खत्म हुआ। रेटिंग दें'
        );
      else
        perform public.call_off_work(
          work, null, 'Nobody has said whether the work goes on, so it counts as over here',
          'किसी ने नहीं बताया कि काम चल रहा है या नहीं, इसलिए यहाँ इसे खत्म माना गया'
        );
        perform public.tell_of_work(
          work, 'hire_called_off', 'The work counts as over. Does it go on? Say so', 'काम खत्म माना गया। चल रहा है? चैट में बताएँ'
        );
      end if;
    else null;
  end case;
  return 1;
end $$;

create function public.end_silent_proposals() returns integer language plpgsql set search_path = '' as $$
declare
  deal public.hire_deals;
begin
  select * into deal from public.hire_deals as due
  where status in ('proposed', 'countered') and (
    public.proposal_has_lapsed(due)
    or reminded_of <= now() and public.deal_outcome(public.hire_proposal_wait(due), reminded_of, reminded_at) is not null
  )
  limit 1;
  if not found then return 0; end if;
  perform public.lock_hiring(employer_id, worker_id) from public.hire_conversations where id = deal.conversation_id;
  select * into deal from public.hire_deals where id = deal.id and status in ('proposed', 'countered');
  if found then
    perform public.end_hire_proposal(
      deal, deal.proposed_by, 'No answer came in time, so the proposal has ended', 'समय पर जवाब नहीं आया, इसलिए प्रस्ताव खत्म हुआ'
    );
  end if;
  return 1;
end $$;

-- A day before, or once the clock goes again. Whoever has had their say isn't asked again.
create function public.remind_of_hire_deadlines() returns integer language plpgsql set search_path = '' as $$
declare
  work public.job_engagements;
  deal public.hire_deals;
  wait public.deal_wait;
  told integer := 0;
begin
  for work in
    select due.* from public.job_engagements as due
    where status in ('active', 'disputed') and public.deal_needs_reminder(public.hired_work_wait(due), reminded_of)
    limit 100 for no key update of due skip locked
  loop
    wait := public.hired_work_wait(work);
    update public.job_engagements set reminded_of = wait.ends_at, reminded_at = now() where id = work.id;
    perform public.tell_of_work(work, 'hire_confirmation', notice, notice_hi, public.silent_on_work(work))
    from public.deal_deadlines where step = wait.step;
    told := told + 1;
  end loop;
  for deal in
    select due.* from public.hire_deals as due
    where status in ('proposed', 'countered') and public.deal_needs_reminder(public.hire_proposal_wait(due), reminded_of)
      and not public.proposal_has_lapsed(due)
    limit 100 for no key update of due skip locked
  loop
    wait := public.hire_proposal_wait(deal);
    update public.hire_deals set reminded_of = wait.ends_at, reminded_at = now() where id = deal.id;
    perform public.tell_of_proposal(deal, reader_id, notice, notice_hi)
    from public.deal_deadlines, public.hire_conversations as conversation, unnest(array[employer_id, worker_id]) as reader_id
    where step = wait.step and conversation.id = deal.conversation_id and reader_id is distinct from deal.proposed_by;
    told := told + 1;
  end loop;
  return told;
end $$;

insert into public.timed_jobs (name, every) values
  ('end_silent_work', '1 hour'),
  ('end_silent_proposals', '1 hour'),
  ('remind_of_hire_deadlines', '1 hour');
