-- Starts the work of a conversation, or finds that it has started: a hire and a deal share one engagement. It hires the
-- application, where there is one. Call it under `lock_hiring`.
create function public.start_hired_work(p_conversation public.hire_conversations) returns public.job_engagements
language plpgsql set search_path = '' as $$
declare
  hired public.job_applications_v2;
  engagement public.job_engagements;
begin
  update public.job_applications_v2 set status = 'hired', updated_at = now()
  where id = p_conversation.application_id and status not in ('hired', 'withdrawn')
  returning * into hired;
  update public.job_cards_v2 set hired_count = hired_count + 1 where id = hired.job_card_id;

  select * into engagement from public.job_engagements
  where status <> 'cancelled' and (id = p_conversation.engagement_id or application_id = p_conversation.application_id);
  perform public.refuse(case when engagement.status = 'completed' then 'work_completed' end);
  if engagement.id is null then
    insert into public.job_engagements (
      employer_id, worker_id, job_card_id, application_id, category_group, role, skill_id, agreed_pay_paise, pay_unit,
      start_date, work_place
    )
    select
      p_conversation.employer_id, p_conversation.worker_id, card.id, hired.id, p_conversation.category_group, p_conversation.role,
      (
        select id from public.job_worker_skills where user_id = p_conversation.worker_id and role = p_conversation.role
        order by category_group = p_conversation.category_group desc limit 1
      ),
      card.pay_min_paise, card.pay_unit, card.start_date, (select name from public.neighborhoods where id = card.neighborhood_id)
    from (select) as always left join public.job_cards_v2 as card on card.id = p_conversation.job_card_id
    returning * into engagement;
  end if;
  update public.hire_conversations set status = 'in_progress', closed_at = null, engagement_id = engagement.id
  where id = p_conversation.id;
  return engagement;
end $$;

-- Nothing in a closed conversation waits for an answer.
create function public.close_hire_conversation(p_conversation_id uuid, p_reason text) returns void
language sql set search_path = ''
begin atomic
  update public.hire_deals set status = 'cancelled' where conversation_id = p_conversation_id and is_open;
  update public.hire_urgent_alerts set status = 'expired'
  where conversation_id = p_conversation_id and status in ('ringing', 'paused');
  update public.hire_conversations set status = p_reason, closed_at = now() where id = p_conversation_id;
end;

-- An accepted deal shows the confirmations of its engagement.
create function public.hire_deal_status(p_engagement public.job_engagements) returns text
language sql immutable set search_path = ''
return case
  when p_engagement.status = 'completed' then 'completed'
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
    when earlier.status not in ('proposed', 'countered') then 'deal_in_progress'
    when is_counter and earlier.id is distinct from p_parent_deal_id then 'deal_not_open'
    when is_counter and earlier.proposed_by = auth.uid() then 'own_deal'
    when (p_agreed_pay_paise > 0) is not true then 'amount_required'
    when p_end_date < p_start_date then 'deal_ends_before_start'
  end);

  update public.hire_deals set status = 'cancelled' where id = earlier.id;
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

create function public.hire_respond_deal(p_deal_id uuid, p_action text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  is_accepted constant boolean := p_action = 'accept';
  words constant text := case when is_accepted then 'Deal accepted' else 'Deal declined' end;
  words_hi constant text := case when is_accepted then 'सौदा पक्का हुआ' else 'प्रस्ताव मंज़ूर नहीं हुआ' end;
  conversation public.hire_conversations;
  deal public.hire_deals;
  new_status text := 'rejected';
  engagement public.job_engagements;
  hired_before integer;
begin
  conversation := public.take_hire_conversation((select conversation_id from public.hire_deals where id = p_deal_id));
  if is_accepted then perform public.require_job_actor(); end if;
  perform public.chat_gate('hire', conversation.id);
  select * into deal from public.hire_deals where id = p_deal_id;
  -- Who got no reply says the same again.
  if deal.proposed_by <> auth.uid() and (
    is_accepted and deal.status in ('in_progress', 'completed_by_employer', 'completed_by_worker')
    or p_action = 'reject' and deal.status = 'rejected'
  ) then
    return jsonb_build_object('ok', true, 'status', deal.status, 'engagement_id', conversation.engagement_id);
  end if;
  perform public.refuse(case
    when (p_action in ('accept', 'reject')) is not true then 'invalid_action'
    when deal.status not in ('proposed', 'countered') then 'deal_not_open'
    when deal.proposed_by = auth.uid() then 'own_deal'
    when is_accepted and not exists (select from public.job_listed_workers where user_id = conversation.worker_id)
      then 'card_unavailable'
  end);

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
    new_status := public.hire_deal_status(engagement);
  end if;
  update public.hire_deals set status = new_status where id = deal.id;
  perform public.hire_say(
    conversation.id, case when is_accepted then 'deal_accepted' else 'deal_rejected' end, words, words_hi,
    public.hire_deal_facts(deal)
  );
  perform public.hire_tell(conversation, 'hire_deal', words, words_hi, p_awaited => true);
  return jsonb_build_object('ok', true, 'status', new_status, 'engagement_id', engagement.id);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Ends agreed work, by the second confirmation or by the clock. Its chat closes, and both can rate.
create function public.end_hired_work(p_engagement public.job_engagements, p_by_clock boolean default false) returns void
language plpgsql set search_path = '' as $$
declare
  chat_id uuid;
begin
  update public.job_engagements set status = 'completed', completed_at = now() where id = p_engagement.id;
  select id into chat_id from public.hire_conversations where engagement_id = p_engagement.id;
  if found then
    update public.hire_deals set status = 'completed'
    where conversation_id = chat_id and is_open and status not in ('proposed', 'countered');
    perform public.hire_say(
      chat_id, 'completion_request',
      case when p_by_clock then 'Nobody objected for 7 days: the work is done' else 'Both have confirmed: the work is done' end,
      case when p_by_clock then '7 दिन तक किसी ने मना नहीं किया: काम पूरा हुआ' else 'दोनों ने बताया: काम पूरा हुआ' end,
      jsonb_build_object('both_confirmed', not p_by_clock)
    );
    perform public.hire_say(chat_id, 'rating_prompt', 'Rate each other within 7 days', '7 दिन के अंदर एक-दूसरे को रेटिंग दें');
    perform public.close_hire_conversation(chat_id, 'completed');
  end if;
  perform public.notify_many(
    array[p_engagement.employer_id, p_engagement.worker_id], 'jobs', 'job_completed',
    'The work is complete', 'Rate each other within 7 days.', 'काम पूरा हुआ', '7 दिन के अंदर एक-दूसरे को रेटिंग दें।',
    jsonb_build_object('deep_link', coalesce('/jobs/chat/' || chat_id, '/jobs/' || p_engagement.job_card_id)),
    p_awaited => true
  );
end $$;

-- One side says that the work is done, on the job card or in the chat. Saying it again changes nothing.
create function public.job_v2_complete_engagement(p_engagement_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  engagement public.job_engagements;
  is_employer boolean;
  is_done boolean;
begin
  engagement := public.take_engagement(p_engagement_id);
  perform public.refuse(case when engagement.status not in ('active', 'completed') then 'engagement_not_active' end);
  is_employer := engagement.employer_id is not distinct from auth.uid();
  is_done := engagement.status = 'completed';
  if not is_done and (case when is_employer then not engagement.employer_confirmed else not engagement.worker_confirmed end) then
    is_done := engagement.employer_confirmed or engagement.worker_confirmed;
    update public.job_engagements
    set
      employer_confirmed = employer_confirmed or is_employer, worker_confirmed = worker_confirmed or not is_employer,
      first_confirmed_at = coalesce(first_confirmed_at, now())
    where id = engagement.id
    returning * into engagement;
    if is_done then
      perform public.end_hired_work(engagement);
    else
      perform public.show_confirmation_in_chat(conversation, engagement)
      from public.hire_conversations as conversation where engagement_id = engagement.id;
    end if;
  end if;
  return jsonb_build_object('ok', true, 'completed', is_done, 'both_confirmed', is_done);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.show_confirmation_in_chat(p_conversation public.hire_conversations, p_engagement public.job_engagements)
returns void language plpgsql set search_path = '' as $$
begin
  update public.hire_deals set status = public.hire_deal_status(p_engagement)
  where conversation_id = p_conversation.id and is_open and status not in ('proposed', 'countered');
  perform public.hire_say(
    p_conversation.id, 'completion_request',
    case when p_engagement.employer_confirmed then 'The employer' else 'The worker' end || ' says that the work is done',
    case when p_engagement.employer_confirmed then 'काम देने वाले' else 'कामगार' end || ' ने बताया कि काम पूरा हो गया'
  );
  perform public.hire_tell(
    p_conversation, 'hire_confirmation', 'Is the work done? Please confirm', 'काम पूरा हो गया? बताएँ', p_awaited => true
  );
end $$;

-- Work that only one side has confirmed is done a week later, unless one of the two has reported the other. It has a chat:
-- what an employer enters by hand has none, and nobody else has agreed to it.
create function public.end_confirmed_work() returns integer language plpgsql set search_path = '' as $$
declare
  due public.job_engagements;
  ended integer := 0;
begin
  for due in
    select * from public.job_engagements as work
    where status = 'active' and first_confirmed_at <= now() - interval '7 days'
      and exists (select from public.hire_conversations where engagement_id = work.id)
      and not exists (
        select from public.job_reports_v2
        where decided_at is null
          and (reporter_id = employer_id and target_owner_id = worker_id or reporter_id = worker_id and target_owner_id = employer_id)
      )
    limit 1 -- it locks both people: whoever confirms another work of theirs meanwhile would wait in a circle
  loop
    perform public.lock_hiring(due.employer_id, due.worker_id);
    -- The second confirmation may have come meanwhile.
    if exists (select from public.job_engagements where id = due.id and status = 'active') then
      perform public.end_hired_work(due, p_by_clock => true);
      ended := ended + 1;
    end if;
  end loop;
  return ended;
end $$;
insert into public.timed_jobs (name, every) values ('end_confirmed_work', '1 hour');

create function public.hire_confirm_completion(p_deal_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  conversation public.hire_conversations;
begin
  conversation := public.take_hire_conversation((select conversation_id from public.hire_deals where id = p_deal_id));
  perform public.refuse(case
    when (select status from public.hire_deals where id = p_deal_id) in ('proposed', 'countered', 'rejected', 'cancelled')
    then 'engagement_not_active'
  end);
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
  public.may_engage
to authenticated;
