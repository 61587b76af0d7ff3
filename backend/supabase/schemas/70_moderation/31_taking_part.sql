-- The participants' side of campaigns. The procedures run with the owner's rights, as the tables are closed.

create function public.task_enroll(p_campaign_id uuid) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  person constant public.profiles := public.require_actor();
  campaign constant public.task_campaigns := public.lock_campaign(p_campaign_id, 'ACTIVE');
begin
  perform public.require_actor(coalesce(campaign.min_verification_level, (campaign.reward_mode <> 'NONE')::integer));
  if exists (select from public.task_enrollments where campaign_id = campaign.id and user_id = person.id and status = 'ACTIVE') then
    return jsonb_build_object('ok', true);
  elsif not public.is_campaign_for(campaign, person) then
    perform public.refuse('task_not_for_you', 'This task is not open to you.', 403);
  elsif campaign.ends_at <= now() then
    perform public.refuse('task_over', 'The time for this task is up.', 409);
  elsif public.campaign_slots_taken(campaign.id) >= campaign.max_assignees then
    perform public.refuse('task_full', 'All slots of this task are taken.', 409);
  end if;
  insert into public.task_enrollments (campaign_id, user_id, city_id)
  values (campaign.id, person.id, public.campaign_city(campaign, person))
  on conflict (campaign_id, user_id) do update set status = 'ACTIVE';
  return jsonb_build_object('ok', true);
end $$;

-- The caller's place in a campaign that still runs.
create function public.running_enrollment(p_campaign public.task_campaigns, p_on_hold_too boolean default false) returns uuid
language plpgsql set search_path = '' as $$
declare
  enrollment_id constant uuid := (
    select id from public.task_enrollments where campaign_id = p_campaign.id and user_id = auth.uid() and status = 'ACTIVE'
  );
begin
  perform public.require_actor(p_on_hold_too => p_on_hold_too);
  if enrollment_id is null then
    perform public.refuse('task_not_yours', 'You are not working on this task.', 409);
  elsif p_campaign.ends_at <= now() then
    perform public.refuse('task_over', 'The time for this task is up.', 409);
  end if;
  return enrollment_id;
end $$;

create function public.task_leave(p_campaign_id uuid) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  campaign constant public.task_campaigns := public.lock_campaign(p_campaign_id, 'ACTIVE');
  enrollment_id constant uuid := public.running_enrollment(campaign, p_on_hold_too => true);
begin
  update public.task_enrollments set status = 'LEFT' where id = enrollment_id;
  return jsonb_build_object('ok', true);
end $$;

-- Counts what post_done() has recorded. A campaign that is being closed is passed over: the poster may hold wallets that
-- the closing waits for.
create function public.count_post_for_campaigns() returns trigger language plpgsql set search_path = '' as $$
declare
  joined record;
begin
  for joined in
    select campaign, enrollment.id
    from public.task_enrollments as enrollment join public.task_campaigns as campaign on campaign.id = campaign_id
    where user_id = new.user_id and enrollment.status = 'ACTIVE' and task_type = 'CREATE_ENTRIES' and auto_track
      and public.campaign_runs_at(campaign, now())
    for key share of campaign skip locked
  loop
    perform public.add_task_unit(joined.campaign, joined.id, entry, 'AUTO')
    from public.module_entries as entry
    where module = new.module and id = new.item_id and public.campaign_covers(joined.campaign, entry);
  end loop;
  return null;
end $$;
create trigger count_post_for_campaigns after insert on public.item_posts
  for each row execute function public.count_post_for_campaigns();

-- Takes what somebody writes of their work on a task of its own kind. An admin reads each, and nothing is paid before: so nobody
-- sends more than can count.
create function public.add_task_proof(p_campaign public.task_campaigns, p_enrollment_id uuid, p_note text) returns void
language plpgsql set search_path = '' as $$
declare
  note constant text := left(btrim(p_note), 1000);
  city_id constant text := coalesce(
    (select enrollment.city_id from public.task_enrollments as enrollment where id = p_enrollment_id), p_campaign.city_id
  );
begin
  perform public.refuse(case
    when note <> '' is not true then 'task_proof_empty'
    when city_id is null then 'home_city_missing'
    when (
      select count(*) from public.task_submissions where enrollment_id = p_enrollment_id and status in ('PENDING', 'VERIFIED')
    ) >= p_campaign.target_count then 'task_proofs_full'
  end);
  insert into public.task_submissions (enrollment_id, entry_id, entry_title, city_id, source, note)
  values (p_enrollment_id, md5(p_campaign.id || note)::uuid, '', city_id, 'MANUAL', note)
  on conflict do nothing;
  if not found then
    perform public.refuse('task_proof_repeated', 'You have sent this already. Say what is new.', 409);
  end if;
end $$;

-- Claims an entry that was not counted by itself, or hands in a note where a task has no entries. `p_entry_id` may be the
-- entry's share link.
create function public.task_submit_unit(
  p_campaign_id uuid, p_entry_table text default null, p_entry_id text default null, p_note text default null,
  p_proof jsonb default '{}'
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  campaign constant public.task_campaigns := public.lock_campaign(p_campaign_id, 'ACTIVE');
  enrollment_id constant uuid := public.running_enrollment(campaign);
  entry public.module_entries;
begin
  if campaign.task_type = 'CUSTOM' then
    perform public.add_task_proof(campaign, enrollment_id, p_note);
    return jsonb_build_object('ok', true);
  elsif campaign.task_type <> 'CREATE_ENTRIES' or not campaign.allow_manual then
    perform public.refuse('task_takes_no_claims', 'Entries cannot be claimed for this task.');
  end if;
  entry := public.require_entry(
    case
      when p_entry_table is null then campaign.module_key
      else (select module_key from public.modules where entry_table = p_entry_table)
    end,
    p_entry_id
  );
  if entry.poster_id is distinct from auth.uid() then
    perform public.refuse('entry_not_yours', 'You can claim only what you posted yourself.', 403);
  elsif not (public.campaign_covers(campaign, entry) and public.campaign_runs_at(campaign, entry.created_at)) then
    perform public.refuse('entry_outside_task', 'This post is not of the task''s module, city or time.');
  elsif not public.add_task_unit(campaign, enrollment_id, entry, 'MANUAL', p_note, p_proof) then
    perform public.refuse('entry_counted', 'This post has been counted already.', 409);
  end if;
  return jsonb_build_object('ok', true);
end $$;

create function public.campaign_card(p_campaign public.task_campaigns) returns jsonb language sql stable set search_path = ''
return to_jsonb(p_campaign) - '{meta,budget_amount}'::text[] || jsonb_build_object(
  'enrolled_count', public.campaign_slots_taken(p_campaign.id),
  'am_enrolled', exists (
    select from public.task_enrollments where campaign_id = p_campaign.id and user_id = auth.uid() and status = 'ACTIVE'
  )
);

-- What the caller has joined comes last, or a full page of it would hide the rest.
create function public.task_list_open_campaigns(
  p_audience text default null, p_limit integer default 50, p_offset integer default 0
) returns jsonb language sql stable security definer set search_path = ''
return to_jsonb(array(
  select card
  from public.task_campaigns as campaign join public.profiles as person on person.id = auth.uid()
  cross join public.campaign_card(campaign) as card
  where status = 'ACTIVE' and ends_at > now() and audience = coalesce(p_audience, audience)
    and public.is_campaign_for(campaign, person)
  order by card -> 'am_enrolled', published_at desc, campaign.id
  limit least(p_limit, 1000) offset p_offset
));

-- Nobody has missed what ended before they came.
create function public.task_missed_campaigns(
  p_audience text default 'USER', p_limit integer default 50, p_offset integer default 0
) returns jsonb language sql stable security definer set search_path = ''
return to_jsonb(array(
  select public.campaign_card(campaign)
  from public.task_campaigns as campaign join public.profiles as person on person.id = auth.uid()
  where (status = 'SETTLED' or status = 'ACTIVE' and ends_at <= now()) and least(ends_at, closed_at) > person.created_at
    and audience = coalesce(p_audience, audience) and public.is_campaign_for(campaign, person)
    and not exists (select from public.task_enrollments where campaign_id = campaign.id and user_id = person.id)
  order by ends_at desc, campaign.id
  limit least(p_limit, 100) offset p_offset
));

-- 'DONE' also holds what has ended and waits to be settled.
create function public.task_my_enrollments(
  p_filter text default 'ALL', p_audience text default null, p_limit integer default 100, p_offset integer default 0
) returns jsonb language sql stable security definer set search_path = ''
return to_jsonb(array(
  select jsonb_build_object(
    'enrollment_id', mine.id, 'campaign_id', campaign.id, 'title', title, 'module_key', module_key, 'task_type', task_type, 'auto_track', auto_track,
    'status', campaign.status, 'enrollment_status', mine.status, 'enrolled_at', enrolled_at,
    'ends_at', least(ends_at, closed_at), 'target_count', target_count, 'verified_count', verified,
    'submitted_count', submitted, 'rejected_count', rejected, 'reward_mode', reward_mode,
    'reward_currency', reward_currency, 'reward_amount', reward_amount, 'projected_payout', earned,
    'payout_amount', payout_amount, 'penalty_amount', penalty
  )
  from public.task_progress as mine join public.task_campaigns as campaign on campaign.id = campaign_id
  where user_id = auth.uid() and audience = coalesce(p_audience, audience)
    and (p_filter not in ('ACTIVE', 'DONE') or (p_filter = 'ACTIVE') = (mine.status = 'ACTIVE' and ends_at > now()))
  order by enrolled_at desc, mine.id
  limit least(p_limit, 1000) offset p_offset
));

create function public.task_my_submissions(p_campaign_id uuid) returns jsonb
language sql stable security definer set search_path = ''
return to_jsonb(array(
  select unit from public.task_submissions as unit join public.task_enrollments as mine on mine.id = enrollment_id
  where campaign_id = p_campaign_id and user_id = auth.uid()
  order by created_at desc, unit.id limit 200
));

grant execute on function
  public.task_enroll, public.task_leave, public.task_submit_unit, public.task_list_open_campaigns,
  public.task_missed_campaigns, public.task_my_enrollments, public.task_my_submissions
to authenticated;
