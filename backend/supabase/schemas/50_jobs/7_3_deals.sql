-- Gives an applicant one of the card's positions, and takes it back.
create function public.fill_position(p_application_id uuid) returns void language sql set search_path = ''
begin atomic
  with hired as (
    update public.job_applications_v2 set status = 'hired', updated_at = now()
    where id = p_application_id and status <> 'hired' returning job_card_id
  )
  update public.job_cards_v2 set hired_count = hired_count + 1 where id in (select job_card_id from hired);
end;

create function public.free_position(p_application_id uuid, p_status text) returns void language sql set search_path = ''
begin atomic
  with gone as (
    update public.job_applications_v2 set status = p_status, updated_at = now()
    where id = p_application_id and status = 'hired' returning job_card_id
  )
  update public.job_cards_v2 set hired_count = greatest(hired_count - 1, 0) where id in (select job_card_id from gone);
end;

-- Starts the work of a conversation, or finds that it has started: a hire and a deal share one engagement, until somebody says
-- that it is done. What is agreed after that is for the next time. It hires the application, where there is one. Call it under
-- `lock_hiring`.
create function public.start_hired_work(p_conversation public.hire_conversations) returns public.job_engagements
language plpgsql set search_path = '' as $$
declare
  engagement public.job_engagements;
  new_application_id uuid;
begin
  select * into engagement from public.job_engagements
  where status = 'active' and first_confirmed_at is null
    and (id = p_conversation.engagement_id or conversation_id is null and application_id = p_conversation.application_id);
  perform public.fill_position(p_conversation.application_id);
  if engagement.id is null then
    -- Who agrees anew no longer objects that the last time was called off.
    update public.job_engagements set may_object_until = null where conversation_id = p_conversation.id and status = 'cancelled';
    -- The next time is no longer about the post.
    select id into new_application_id from public.job_applications_v2 as application
    where id = p_conversation.application_id
      and not exists (select from public.job_engagements where application_id = application.id and status <> 'cancelled');
    insert into public.job_engagements (
      employer_id, worker_id, job_card_id, application_id, conversation_id, category_group, role, skill_id, agreed_pay_paise,
      pay_unit, start_date, work_place
    )
    select
      p_conversation.employer_id, p_conversation.worker_id, card.id, new_application_id, p_conversation.id,
      p_conversation.category_group, p_conversation.role,
      (
        select id from public.job_worker_skills where user_id = p_conversation.worker_id and role = p_conversation.role
        order by category_group = p_conversation.category_group desc limit 1
      ),
      card.pay_min_paise, card.pay_unit, card.start_date, (select name from public.neighborhoods where id = card.neighborhood_id)
    from (select) as always
    left join public.job_cards_v2 as card on card.id = p_conversation.job_card_id and new_application_id is not null
    returning * into engagement;
  else
    update public.job_engagements set conversation_id = p_conversation.id where id = engagement.id; -- it was entered by hand
  end if;
  update public.hire_conversations set status = 'in_progress', closed_at = null, engagement_id = engagement.id
  where id = p_conversation.id;
  return engagement;
end $$;

-- A week after the last of its work has ended, or once nobody can object to that: until then people still write, and agree on
-- another day.
create function public.close_hire_conversation(p_conversation_id uuid, p_reason text) returns void
language sql set search_path = ''
begin atomic
  update public.hire_urgent_alerts set status = 'expired'
  where conversation_id = p_conversation_id and status in ('ringing', 'paused');
  update public.hire_conversations
  set
    status = p_reason,
    closed_at = greatest(
      now() + interval '7 days',
      (select max(may_object_until) from public.job_engagements where conversation_id = p_conversation_id)
    )
  where id = p_conversation_id and not exists (
    select from public.job_engagements where conversation_id = p_conversation_id and status in ('active', 'disputed')
  );
end;

-- An accepted deal shows the confirmations of its engagement.
create function public.hire_deal_status(p_engagement public.job_engagements) returns text
language sql immutable set search_path = ''
return case
  when p_engagement.status <> 'active' then p_engagement.status
  when p_engagement.employer_confirmed then 'completed_by_employer'
  when p_engagement.worker_confirmed then 'completed_by_worker'
  else 'in_progress'
end;

create function public.hire_deal_place(p_deal public.hire_deals) returns text language sql immutable set search_path = ''
return coalesce(p_deal.work_address, left(p_deal.deal_fields ->> 'neighborhood_name', 200));

-- What a line about a deal shows, also when its card is long gone.
create function public.hire_deal_facts(p_deal public.hire_deals) returns jsonb language sql stable set search_path = ''
return jsonb_build_object(
  'deal_id', p_deal.id, 'pay_paise', p_deal.agreed_pay_paise, 'pay_unit', p_deal.pay_unit, 'start_date', p_deal.start_date,
  'work_place', public.hire_deal_place(p_deal),
  'city_id', (select city_id from public.hire_conversations where id = p_deal.conversation_id)
);

-- Whether the work of a proposal should have begun: by the day on that day, by the month within a week.
create function public.proposed_day_is_over(p_pay_unit text, p_start_date date, p_end_date date) returns boolean
language sql stable set search_path = ''
return coalesce(
  greatest(p_start_date, p_end_date) + case p_pay_unit when 'per_month' then 7 else 0 end < public.india_day(), false
);

-- Whether nobody can accept an unanswered proposal any more, even if the clock hasn't ended it yet.
create function public.proposal_has_lapsed(p_deal public.hire_deals) returns boolean language sql stable set search_path = ''
return p_deal.status in ('proposed', 'countered') and (
  public.proposed_day_is_over(p_deal.pay_unit, p_deal.start_date, p_deal.end_date) or exists (
    select from public.hire_conversations
    where id = p_deal.conversation_id and not (public.job_author_stands(employer_id) and public.job_author_stands(worker_id))
  )
);

create function public.hire_propose_deal(
  p_conversation_id uuid, p_agreed_pay_paise bigint, p_pay_unit text, p_start_date date default null,
  p_end_date date default null, p_deal_fields jsonb default '{}', p_work_lat double precision default null,
  p_work_lng double precision default null, p_work_address text default null, p_parent_deal_id uuid default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  terms constant jsonb := case jsonb_typeof(p_deal_fields) when 'object' then p_deal_fields else '{}' end;
  is_counter constant boolean := p_parent_deal_id is not null;
  words constant text := case when is_counter then 'Counter offer' else 'Deal proposed' end;
  words_hi constant text := case when is_counter then 'नया दाम' else 'सौदे का प्रस्ताव' end;
  conversation public.hire_conversations;
  earlier public.hire_deals;
  deal public.hire_deals;
begin
  conversation := public.take_hire_conversation(p_conversation_id);
  select * into deal from public.hire_deals where proposed_by = auth.uid() and write_key = public.write_key();
  if found then
    return jsonb_build_object('ok', true, 'deal_id', deal.id, 'status', deal.status);
  end if;
  perform public.require_job_actor();
  perform public.chat_gate('hire', conversation.id, concat_ws(' | ', p_work_address, p_pay_unit, public.hire_form_words(terms)));
  select * into earlier from public.hire_deals where conversation_id = conversation.id and is_open;
  perform public.refuse(case
    when earlier.status = 'in_progress' then 'deal_in_progress'
    when is_counter and earlier.id is distinct from p_parent_deal_id then 'deal_not_open'
    when is_counter and earlier.proposed_by = auth.uid() then 'own_deal'
    when (p_agreed_pay_paise > 0) is not true then 'amount_required'
    when p_end_date < p_start_date then 'deal_ends_before_start'
    when public.proposed_day_is_over(p_pay_unit, p_start_date, p_end_date) then 'deal_day_over'
  end);

  update public.hire_deals set status = 'cancelled' where id = earlier.id;
  -- After work has ended, people agree on another day here: the chat goes on.
  update public.hire_conversations set status = 'active', closed_at = null
  where id = conversation.id and closed_at is not null;
  insert into public.hire_deals (
    conversation_id, proposed_by, parent_deal_id, agreed_pay_paise, pay_unit, start_date, end_date, deal_fields,
    work_lat, work_lng, work_address, status
  ) values (
    conversation.id, auth.uid(), p_parent_deal_id, p_agreed_pay_paise, p_pay_unit, p_start_date, p_end_date, terms,
    p_work_lat, p_work_lng, nullif(trim(p_work_address), ''), case when is_counter then 'countered' else 'proposed' end
  )
  returning * into deal;
  perform public.hire_say(
    conversation.id, case when is_counter then 'deal_counter' else 'deal_proposal' end, words, words_hi, public.hire_deal_facts(deal)
  );
  perform public.hire_tell(conversation, 'hire_deal', words, words_hi, p_awaited => is_counter);
  return jsonb_build_object('ok', true, 'deal_id', deal.id, 'status', deal.status);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- The side that was asked accepts or rejects; who has proposed can withdraw. Only to accept takes a chat in which both can
-- write: a block or a hold keeps nobody in a deal.
create function public.hire_respond_deal(p_deal_id uuid, p_action text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  is_accepted constant boolean := p_action = 'accept';
  is_withdrawn constant boolean := p_action = 'withdraw';
  said record;
  conversation public.hire_conversations;
  deal public.hire_deals;
  new_status text;
  engagement public.job_engagements;
  hired_before integer;
begin
  select * into said from (values
    ('accept', 'deal_accepted', 'Deal accepted', 'सौदा पक्का हुआ'),
    ('reject', 'deal_rejected', 'Deal declined', 'प्रस्ताव मंज़ूर नहीं हुआ'),
    ('withdraw', 'system', 'The proposal was withdrawn', 'प्रस्ताव वापस लिया गया')
  ) as answers (action, type, words, words_hi) where action = p_action;
  perform public.refuse(case when not found then 'invalid_action' end);
  conversation := public.take_hire_conversation((select conversation_id from public.hire_deals where id = p_deal_id));
  perform public.require_actor(p_on_hold_too => not is_accepted);
  if is_accepted then
    perform public.require_job_actor();
    perform public.chat_gate('hire', conversation.id);
    -- Read after this lock: a post that fills up ends the proposals to all others.
    perform from public.job_cards_v2 where id = conversation.job_card_id for no key update;
  end if;
  select * into deal from public.hire_deals where id = p_deal_id;
  -- Who got no reply says the same again.
  if (deal.proposed_by = auth.uid()) = is_withdrawn and (
    is_accepted and deal.status in ('in_progress', 'completed_by_employer', 'completed_by_worker')
    or p_action = 'reject' and deal.status = 'rejected' or is_withdrawn and deal.status = 'cancelled'
  ) then
    return jsonb_build_object('ok', true, 'status', deal.status, 'engagement_id', conversation.engagement_id);
  end if;
  perform public.refuse(case
    when deal.status not in ('proposed', 'countered') or is_accepted and public.proposal_has_lapsed(deal) then 'deal_not_open'
    when deal.proposed_by = auth.uid() and not is_withdrawn then 'own_deal'
    when deal.proposed_by is distinct from auth.uid() and is_withdrawn then 'invalid_action'
  end);

  new_status := case p_action when 'accept' then 'in_progress' when 'reject' then 'rejected' else 'cancelled' end;
  update public.hire_deals set status = new_status where id = deal.id;
  if is_accepted then
    hired_before := (select hired_count from public.job_cards_v2 where id = conversation.job_card_id);
    engagement := public.start_hired_work(conversation);
    -- The last one needed: an employer who hires on the applicant's card is asked there.
    perform public.notify(
      employer_id, 'jobs', 'job_card_full', 'Everybody is hired. Close the post?', title,
      'सभी लोग मिल गए। पोस्ट बंद करें?', null, public.job_link('/jobs/' || id), p_awaited => true
    )
    from public.job_cards_v2
    where id = conversation.job_card_id and status = 'active' and hired_count > hired_before and hired_count >= openings;
    update public.job_engagements
    set
      agreed_pay_paise = deal.agreed_pay_paise, pay_unit = deal.pay_unit, start_date = coalesce(deal.start_date, start_date),
      work_place = coalesce(public.hire_deal_place(deal), work_place)
    where id = engagement.id;
  end if;
  perform public.hire_say(conversation.id, said.type, said.words, said.words_hi, public.hire_deal_facts(deal));
  perform public.hire_tell(conversation, 'hire_deal', said.words, said.words_hi, p_awaited => not is_withdrawn);
  return jsonb_build_object('ok', true, 'status', new_status, 'engagement_id', engagement.id);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.tell_of_proposal(p_deal public.hire_deals, p_reader_id uuid, p_text text, p_text_hi text) returns void
language sql set search_path = ''
begin atomic
  select public.notify(
    p_reader_id, 'jobs', 'hire_deal', p_text, coalesce(full_name, ''), p_text_hi, null,
    public.job_link('/jobs/chat/' || conversation.id), p_awaited => true
  )
  from public.hire_conversations as conversation
  left join public.profiles on profiles.id = case p_reader_id when employer_id then worker_id else employer_id end
  where conversation.id = p_deal.conversation_id;
end;

-- Ends a proposal that is no longer of use, says why in its chat, and tells one of the two.
create function public.end_hire_proposal(p_deal public.hire_deals, p_tell uuid, p_text text, p_text_hi text) returns void
language sql set search_path = ''
begin atomic
  update public.hire_deals set status = 'cancelled' where id = p_deal.id;
  select public.hire_say(p_deal.conversation_id, 'system', p_text, p_text_hi);
  select public.tell_of_proposal(p_deal, p_tell, p_text, p_text_hi);
end;

-- Where a post has closed or has everybody it needs, nobody else can be bound by an earlier proposal. Who is hired can
-- still agree on other terms. With the owner's rights, as employers close their posts themselves.
create function public.end_card_proposals() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.end_hire_proposal(
    deal,
    -- All who wait for a closed post are told of that.
    case new.status when 'active' then worker_id end,
    'The position is taken, so this proposal has ended', 'यह जगह अब खाली नहीं है, इसलिए यह प्रस्ताव खत्म हुआ'
  )
  from public.hire_conversations as conversation
  join public.hire_deals as deal on deal.conversation_id = conversation.id and deal.status in ('proposed', 'countered')
  left join public.job_applications_v2 as application on application.id = application_id
  where conversation.job_card_id = new.id and application.status is distinct from 'hired'
  order by deal.id;
  return null;
end $$;
create trigger end_card_proposals after update of status, hired_count on public.job_cards_v2 for each row when (
  old.status = 'active' and new.status in ('filled', 'removed')
  or old.hired_count < old.openings and new.hired_count >= new.openings
) execute function public.end_card_proposals();

-- Ends agreed work that is done: both say so, nobody has objected, or a report was decided. Its chat closes in a week, and both
-- can rate. Two who said so on payday, or at the end of a day, read how to agree on it anew, unless they have.
create function public.end_hired_work(p_engagement public.job_engagements, p_because text default 'both') returns void
language plpgsql set search_path = '' as $$
declare
  chat_id constant uuid := p_engagement.conversation_id;
  said record;
begin
  select * into said from (values
    ('both', 'Both have confirmed: the work has ended', 'दोनों ने बताया: काम खत्म हुआ'),
    ('silence', 'Nobody objected for 7 days: the work has ended', '7 दिन तक किसी ने मना नहीं किया: काम खत्म हुआ'),
    ('report', 'The report was not upheld: the work has ended', 'शिकायत सही नहीं निकली: काम खत्म हुआ')
  ) as reasons (reason, words, words_hi) where reason = p_because;
  perform public.fill_position(p_engagement.application_id); -- it was free where the work had been called off
  update public.job_engagements
  set
    status = 'completed', completed_at = now(),
    may_object_until = case p_because when 'silence' then now() + interval '7 days' end
  where id = p_engagement.id returning * into p_engagement;
  if chat_id is not null then
    perform public.show_work_on_deal(p_engagement);
    perform public.hire_say(
      chat_id, 'completion_request', said.words, said.words_hi, jsonb_build_object('both_confirmed', p_because = 'both')
    );
    perform public.hire_say(chat_id, 'rating_prompt', 'Rate each other within 7 days', '7 दिन के अंदर एक-दूसरे को रेटिंग दें');
    perform public.close_hire_conversation(chat_id, 'completed');
  end if;
  perform public.notify(
    reader_id, 'jobs', 'job_completed', 'The work has ended',
    concat_ws(
      '. ', full_name, case when not goes_on then 'Does it go on? Agree on it anew in the chat, under "Deal"' end,
      'Rate each other within 7 days.'
    ),
    'काम खत्म हुआ',
    concat_ws(
      '। ', full_name, case when not goes_on then 'काम आगे भी है? चैट में "सौदा" दबाकर फिर से तय करें' end,
      '7 दिन के अंदर एक-दूसरे को रेटिंग दें।'
    ),
    jsonb_build_object('deep_link', coalesce('/jobs/chat/' || chat_id, '/jobs/' || p_engagement.job_card_id)),
    p_awaited => true
  )
  from (values
    (p_engagement.employer_id, p_engagement.worker_id), (p_engagement.worker_id, p_engagement.employer_id)
  ) as pair (reader_id, other_id)
  left join public.profiles on profiles.id = other_id
  cross join lateral (
    select exists (
      select from public.job_engagements where conversation_id = chat_id and status in ('active', 'disputed')
    ) as goes_on
  ) as newer;
end $$;

-- Which side of a piece of work the caller is on, and who has said that it is done.
create function public.my_work_side(
  p_work public.job_engagements, out side text, out has_confirmed boolean, out other_has_confirmed boolean
) language sql stable set search_path = ''
begin atomic
  select
    case when is_employer then 'employer' else 'worker' end,
    case when is_employer then (p_work).employer_confirmed else (p_work).worker_confirmed end,
    case when is_employer then (p_work).worker_confirmed else (p_work).employer_confirmed end
  from (select (p_work).employer_id is not distinct from auth.uid() as is_employer) as caller;
end;

-- Whether agreed work has gone on for a week: called off, its days would be gone, with nobody asked for the money. So it can only
-- end as done. What has one price, such as painting a flat, has no such days.
create function public.work_runs(p_work public.job_engagements) returns boolean language sql stable set search_path = ''
return coalesce(p_work.pay_unit, 'per_day') in ('per_hour', 'per_day', 'per_month')
  and coalesce(p_work.start_date, public.india_day(p_work.created_at)) + 7 < public.india_day();

-- Agreed work for one of its two people; null once it has ended and they can't object to that.
create function public.hired_work_seen(p_work public.job_engagements) returns jsonb language sql stable set search_path = ''
return (
  select jsonb_build_object(
    'engagement_id', (p_work).id, 'status', public.hire_deal_status(p_work), 'agreed_pay_paise', (p_work).agreed_pay_paise,
    'pay_unit', (p_work).pay_unit, 'start_date', (p_work).start_date, 'work_place', (p_work).work_place,
    'employer_confirmed', (p_work).employer_confirmed, 'worker_confirmed', (p_work).worker_confirmed,
    'called_off_by', (p_work).called_off_by, 'may_object_until', (p_work).may_object_until, 'reminded_at', (p_work).reminded_at,
    'created_at', (p_work).created_at
  )
  from public.my_work_side(p_work) as mine
  where (p_work).status in ('active', 'disputed')
    or (p_work).may_object_until > now() and (p_work).called_off_by is distinct from mine.side and not mine.has_confirmed
);

-- Tells both of a piece of work, or only one, but never the caller.
create function public.tell_of_work(
  p_work public.job_engagements, p_type text, p_text text, p_text_hi text, p_only uuid default null, p_key text default null
) returns void language sql set search_path = ''
begin atomic
  select public.notify(
    reader_id, 'jobs', p_type, p_text, coalesce(full_name, ''), p_text_hi, null,
    public.job_link(coalesce('/jobs/chat/' || (p_work).conversation_id, '/jobs/' || (p_work).job_card_id)),
    p_key => p_key, p_awaited => true
  )
  from (values ((p_work).employer_id, (p_work).worker_id), ((p_work).worker_id, (p_work).employer_id)) as pair (reader_id, other_id)
  left join public.profiles on profiles.id = other_id
  where reader_id is distinct from auth.uid() and reader_id = coalesce(p_only, reader_id);
end;

-- One side says that the work is done, on the job card or in the chat. Saying it again changes nothing. For some time
-- it can also be said of work that the other side or the clock has ended. The wage comes last, and the worker knows whether it has
-- come: an employer's yes to a worker's "done" ends nothing, but has them asked for that. So a worker's "done" that crosses the
-- employer's is no answer: `p_is_answer` tells whether they were asked. By the month it is said once, when the work has ended for
-- good.
create function public.job_v2_complete_engagement(p_engagement_id uuid, p_is_answer boolean default true) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  engagement public.job_engagements;
  mine record;
  is_objection boolean;
  is_monthly boolean;
  is_done boolean;
  key text;
begin
  engagement := public.take_engagement(p_engagement_id);
  is_monthly := engagement.pay_unit is not distinct from 'per_month';
  mine := public.my_work_side(engagement);
  is_objection := engagement.status = 'cancelled' and engagement.may_object_until > now()
    and engagement.called_off_by is distinct from mine.side and not mine.has_confirmed;
  perform public.refuse(case
    when engagement.status = 'cancelled' and is_objection is not true then 'engagement_not_active'
  end);
  is_done := engagement.status = 'completed';
  if not is_done and not mine.has_confirmed and (p_is_answer or mine.side = 'employer' or not mine.other_has_confirmed) then
    is_done := mine.other_has_confirmed and mine.side = 'worker';
    -- A worker who says it and takes it back all day rings once. After the employer has said no, or called it off, it is a new
    -- question. An employer can't take it back alone, so each time is one.
    key := case when mine.side = 'worker' and not is_objection then
      concat_ws(':', 'work_done', engagement.id, public.india_day(), engagement.disputed_at)
    end;
    update public.job_engagements
    set
      employer_confirmed = employer_confirmed or mine.side = 'employer',
      worker_confirmed = mine.side = 'worker', first_confirmed_at = now(),
      -- Where the clock has called it off, the other side hasn't spoken yet.
      status = case when is_objection and called_off_by is not null then 'disputed' else 'active' end,
      disputed_at = case when is_objection and called_off_by is not null then now() end,
      called_off_by = case when is_objection then called_off_by end, called_off_at = null, may_object_until = null
    where id = engagement.id
    returning * into engagement;
    if is_done then
      perform public.end_hired_work(engagement);
    else
      perform public.show_work_on_deal(engagement), public.hire_say(
        engagement.conversation_id, 'completion_request',
        case mine.side when 'employer' then 'The employer' else 'The worker' end || ' says that the work '
          || case when is_monthly then 'has ended for good' else 'is done' end,
        case mine.side when 'employer' then 'काम देने वाले' else 'कामगार' end || ' ने बताया कि काम '
          || case when is_monthly then 'हमेशा के लिए बंद हो गया' else 'पूरा हो गया' end
      )
      where engagement.conversation_id is not null;
      perform public.tell_of_work(
        engagement, 'hire_confirmation',
        case
          when is_monthly then 'Has the work ended for good? Please confirm'
          when mine.side = 'employer' then 'Have you got your money? Please confirm'
          else 'Is the work done? Please confirm'
        end,
        case
          when is_monthly then 'काम हमेशा के लिए बंद हो गया? बताएँ'
          when mine.side = 'employer' then 'पैसे मिल गए? बताएँ'
          else 'काम पूरा हो गया? बताएँ'
        end,
        p_key => key
      );
    end if;
  end if;
  return jsonb_build_object('ok', true, 'completed', is_done, 'both_confirmed', is_done);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- The deal that stands open is the newest work's. While work is open, so is its chat.
create function public.show_work_on_deal(p_work public.job_engagements) returns void language sql set search_path = ''
begin atomic
  update public.hire_deals set status = public.hire_deal_status(p_work)
  where conversation_id = (select id from public.hire_conversations where engagement_id = (p_work).id)
    and is_open and status not in ('proposed', 'countered');
  update public.hire_conversations set status = 'in_progress', closed_at = null
  where id = (p_work).conversation_id and (p_work).status in ('active', 'disputed');
end;

-- "No": the other side says that the work is done, and the caller that it isn't, or that it wasn't paid. It is then open
-- until one of them gives way, a report is decided, or the clock ends it. Who was silent can still say so for a week.
create function public.job_v3_dispute_work(p_engagement_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  engagement public.job_engagements;
  mine record;
begin
  engagement := public.take_engagement(p_engagement_id);
  mine := public.my_work_side(engagement);
  perform public.refuse(case
    when engagement.status = 'completed' and (engagement.may_object_until > now()) is not true then 'work_completed'
    when engagement.status = 'cancelled' or mine.has_confirmed or not mine.other_has_confirmed then 'engagement_not_active'
  end);
  if engagement.conversation_id is null then
    -- An employer has entered it by hand, and the worker has never agreed to it.
    perform public.call_off_work(engagement, mine.side, null, null);
  elsif engagement.status <> 'disputed' then
    update public.job_engagements
    set status = 'disputed', disputed_at = now(), completed_at = null, may_object_until = null
    where id = engagement.id returning * into engagement;
    perform public.show_work_on_deal(engagement);
    perform public.hire_say(
      engagement.conversation_id, 'system',
      case mine.side when 'worker' then 'The worker says: not over, or not paid' else 'The employer says: not done' end,
      case mine.side when 'worker' then 'कामगार का कहना है: काम या पैसे बाकी हैं' else 'काम देने वाले का कहना है: काम पूरा नहीं हुआ' end
    );
    perform public.tell_of_work(engagement, 'hire_confirmation', 'They say: not over, or not paid', 'सामने वाले का कहना है: काम या पैसे बाकी हैं');
  end if;
  return '{"ok": true}'::jsonb;
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Ends agreed work that isn't settled: by one of its two people, else by the clock or a report. From the first day of work on,
-- the other side can say for a week that it was done, unless the staff have decided. Silence is no end: work of which nobody has
-- said a word binds nobody any more, and for two months either side can still say that it goes on.
create function public.call_off_work(
  p_work public.job_engagements, p_by text, p_text text, p_text_hi text, p_is_decided boolean default false
) returns void language plpgsql set search_path = '' as $$
declare
  chat_id constant uuid := p_work.conversation_id;
begin
  if p_by is not null then
    perform public.free_position(p_work.application_id, case p_by when 'worker' then 'withdrawn' else 'rejected' end);
  end if;
  update public.job_engagements
  set
    status = 'cancelled', called_off_by = p_by, called_off_at = now(),
    may_object_until = case
      when chat_id is not null and not p_is_decided
        and coalesce(start_date, public.india_day(created_at)) <= public.india_day()
        then now() + case when p_by is null and status = 'active' then interval '60 days' else interval '7 days' end
    end
  where id = p_work.id returning * into p_work;
  if chat_id is not null then
    perform public.show_work_on_deal(p_work);
    perform public.hire_say(chat_id, 'system', p_text, p_text_hi);
    if p_work.disputed_at is not null then
      perform public.hire_say(chat_id, 'rating_prompt', 'Rate each other within 7 days', '7 दिन के अंदर एक-दूसरे को रेटिंग दें');
    end if;
    perform public.close_hire_conversation(chat_id, 'cancelled');
  end if;
end $$;

-- The caller calls agreed work off, which they have locked. Once somebody says that it is done, the other side answers that.
create function public.leave_work(p_work public.job_engagements) returns void language plpgsql set search_path = '' as $$
declare
  mine constant record := public.my_work_side(p_work);
begin
  perform public.refuse(case
    when p_work.status = 'completed' then 'work_completed'
    when mine.has_confirmed or mine.other_has_confirmed then 'work_confirmed'
    when public.work_runs(p_work) then 'work_runs'
  end);
  perform public.call_off_work(
    p_work, mine.side,
    case mine.side when 'worker' then 'The worker has called the work off' else 'The employer has called the work off' end,
    case mine.side when 'worker' then 'कामगार ने काम रद्द कर दिया' else 'काम देने वाले ने काम रद्द कर दिया' end
  );
end $$;

-- "They are right": who has said that the work is done takes it back, and the work, or its pay, is still to come. What the other
-- side had called off stays so. Either way both can rate it once it ends. A second press finds it so.
create function public.job_v3_give_in(p_engagement_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  engagement public.job_engagements;
begin
  engagement := public.take_engagement(p_engagement_id);
  if engagement.disputed_at is not null and (engagement.status = 'cancelled' and engagement.called_off_by is not null
    or engagement.status = 'active' and engagement.first_confirmed_at is null) then
    return '{"ok": true}'::jsonb;
  end if;
  perform public.refuse(case
    when engagement.status = 'completed' then 'work_completed'
    when engagement.status <> 'disputed' or not (public.my_work_side(engagement)).has_confirmed then 'engagement_not_active'
  end);
  if engagement.called_off_by is not null then
    perform public.call_off_work(
      engagement, engagement.called_off_by, 'Both agree: the work was called off', 'दोनों मानते हैं: काम रद्द हुआ था', p_is_decided => true
    );
  else
    engagement := public.reopen_work(engagement);
    perform public.hire_say(
      engagement.conversation_id, 'system',
      'Both agree: it isn''t over yet, so the work is open again', 'दोनों मानते हैं: काम या पैसे बाकी हैं, इसलिए काम फिर खुला है'
    );
  end if;
  perform public.tell_of_work(engagement, 'hire_confirmation', 'They say: you are right', 'सामने वाले ने कहा: आप सही हैं');
  return '{"ok": true}'::jsonb;
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- "The work goes on", where nobody has said a word of it for long, or the clock has counted it as over since. A worker who has
-- said too early that it is done takes that back so, until the employer has answered. Nobody else does: the employer's own word
-- may be the answer to a worker who waits for the money.
create function public.job_v3_work_goes_on(p_engagement_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  engagement public.job_engagements;
begin
  engagement := public.take_engagement(p_engagement_id);
  if engagement.status = 'active' and engagement.first_confirmed_at is null and engagement.reminded_at is null then
    return '{"ok": true}'::jsonb; -- said already
  end if;
  perform public.refuse(case
    when engagement.status = 'completed' then 'work_completed'
    when engagement.first_confirmed_at is not null
      and (engagement.status = 'active' and engagement.worker_confirmed and engagement.worker_id = auth.uid()) is not true
      then 'engagement_not_active'
    when engagement.status = 'cancelled' and (engagement.called_off_by is null and engagement.may_object_until > now()) is not true
      then 'engagement_not_active'
  end);
  engagement := public.reopen_work(engagement);
  perform public.fill_position(engagement.application_id); -- the employer may have declined it meanwhile
  perform public.hire_say(engagement.conversation_id, 'system', 'The work goes on', 'काम चल रहा है')
  where engagement.conversation_id is not null;
  perform public.tell_of_work(
    engagement, 'hire_confirmation', 'The work goes on', 'काम चल रहा है',
    p_key => concat_ws(':', 'work_goes_on', engagement.id, (public.my_work_side(engagement)).side, public.india_day())
  );
  return '{"ok": true}'::jsonb;
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Takes back whatever was said of the end of some work. Who has applied anew meanwhile has applied for what they do already.
create function public.reopen_work(p_work public.job_engagements) returns public.job_engagements
language plpgsql set search_path = '' as $$
declare
  engagement public.job_engagements;
begin
  update public.job_engagements
  set
    application_id = coalesce(application_id, (
      select talk.application_id from public.hire_conversations as talk where talk.id = p_work.conversation_id and not exists (
        select from public.job_engagements as other where other.application_id = talk.application_id and status <> 'cancelled'
      )
    )),
    status = 'active', employer_confirmed = false, worker_confirmed = false, first_confirmed_at = null, running_since = now(),
    called_off_by = null, called_off_at = null, may_object_until = null, reminded_of = null, reminded_at = null
  where id = p_work.id returning * into engagement;
  perform public.show_work_on_deal(engagement);
  return engagement;
end $$;

create function public.job_v3_call_off_work(p_engagement_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  engagement public.job_engagements;
begin
  engagement := public.take_engagement(p_engagement_id);
  if engagement.status <> 'cancelled' then
    perform public.leave_work(engagement);
    perform public.tell_of_work(engagement, 'hire_called_off', 'The work was called off', 'काम रद्द कर दिया गया');
  end if;
  return '{"ok": true}'::jsonb;
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.hire_confirm_completion(p_deal_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  conversation public.hire_conversations;
  deal public.hire_deals;
begin
  conversation := public.take_hire_conversation((select conversation_id from public.hire_deals where id = p_deal_id));
  select * into deal from public.hire_deals where id = p_deal_id;
  -- The two may have agreed on the next time meanwhile.
  if deal.status = 'completed' then return '{"ok": true, "completed": true, "both_confirmed": true}'::jsonb; end if;
  perform public.refuse(case when deal.status in ('proposed', 'countered') or not deal.is_open then 'engagement_not_active' end);
  return public.job_v2_complete_engagement(conversation.engagement_id);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- An employer may also enter an engagement by hand, but only with a worker who has applied to them or answered them:
-- an open engagement keeps the worker's skill switched on.
create function public.may_engage(p_worker_id uuid, p_job_card_id uuid, p_application_id uuid, p_skill_id uuid)
returns boolean language sql stable security definer set search_path = ''
return public.may_reach(p_worker_id)
  and (p_skill_id is null or exists (select from public.job_worker_skills where id = p_skill_id and user_id = p_worker_id))
  and (
    exists (
      select from public.job_applications_v2
      where applicant_id = p_worker_id and employer_id = auth.uid() and status <> 'withdrawn'
        and job_card_id = coalesce(p_job_card_id, job_card_id) and id = coalesce(p_application_id, id)
    ) or (coalesce(p_job_card_id, p_application_id) is null and exists (
      select from public.hire_conversations where employer_id = auth.uid() and worker_id = p_worker_id and worker_answered
    ))
  );
grant insert (employer_id, worker_id, job_card_id, application_id, category_group, role, skill_id, agreed_pay_paise, pay_unit)
  on public.job_engagements to authenticated;
create policy "Employers enter engagements with workers they deal with" on public.job_engagements for insert to authenticated
  with check (
    employer_id = (select auth.uid()) and (select public.may_act())
    and public.may_engage(worker_id, job_card_id, application_id, skill_id)
  );
create trigger job_gate_insert before insert on public.job_engagements
  for each row when (current_user = 'authenticated') execute function public.job_gate_insert();

grant execute on function
  public.hire_propose_deal, public.hire_respond_deal, public.job_v2_complete_engagement, public.hire_confirm_completion,
  public.job_v3_dispute_work, public.job_v3_give_in, public.job_v3_work_goes_on, public.job_v3_call_off_work,
  public.may_engage
to authenticated;
