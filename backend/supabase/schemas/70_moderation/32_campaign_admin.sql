-- The admins' side of campaigns. The procedures run with the owner's rights, as the tables are closed.

create function public.refuse_hunt_by_residents(p_task_type text, p_audience text) returns void
language sql set search_path = ''
return public.refuse(
  case when (p_task_type, p_audience) = ('REPORT_BAD_POSTS', 'USER') then 'task_hunt_is_moderators' end,
  'Only moderators can report posts for a task. Choose "Moderators", or another kind of task.'
);

create function public.admin_create_task_campaign(
  p_title text, p_ends_at timestamptz, p_audience text default 'MODERATOR', p_task_type text default 'CREATE_ENTRIES',
  p_module_key text default null, p_description text default null, p_instructions text default null,
  p_city_id text default null, p_target_count integer default 1, p_starts_at timestamptz default null,
  p_reward_mode text default 'PROPORTIONAL', p_reward_currency text default 'NC', p_reward_amount numeric default 0,
  p_max_assignees integer default 10, p_user_filters jsonb default '{}', p_auto_track boolean default true,
  p_allow_manual boolean default true, p_require_verification boolean default true, p_meta jsonb default '{}'
) returns uuid language plpgsql security definer set search_path = '' as $$
declare
  campaign_id uuid;
begin
  perform public.require_admin();
  perform public.check_task_form(p_title, p_ends_at, p_city_id, p_reward_amount, p_reward_mode <> 'NONE');
  perform public.refuse_hunt_by_residents(p_task_type, p_audience);
  if (p_task_type = 'CREATE_ENTRIES' or p_module_key is not null)
    and not exists (select from public.modules where module_key = p_module_key) then
    perform public.refuse('task_module_missing', 'Pick a module');
  end if;
  insert into public.task_campaigns (
    title, description, instructions, audience, task_type, module_key, city_id, target_count, max_assignees, reward_mode,
    reward_currency, reward_amount, min_verification_level, auto_track, allow_manual, require_verification, meta,
    starts_at, ends_at
  )
  values (
    trim(p_title), p_description, p_instructions, p_audience, p_task_type, p_module_key, p_city_id, p_target_count,
    p_max_assignees, p_reward_mode, p_reward_currency, case p_reward_mode when 'NONE' then 0 else p_reward_amount end,
    (p_user_filters ->> 'min_verification_level')::integer, p_auto_track, p_allow_manual, p_require_verification, p_meta,
    coalesce(p_starts_at, now()), p_ends_at
  )
  returning id into campaign_id;
  return campaign_id;
exception when check_violation or not_null_violation or data_exception then
  perform public.refuse('task_form_invalid', 'One of the entries is too long or out of range.');
  return null;
end $$;

create function public.task_centre_link(p_audience text) returns jsonb language sql immutable set search_path = ''
return jsonb_build_object('screen', 'TaskCenter', 'audience', p_audience);

-- A whole city takes too long to tell for an admin to wait.
create function public.admin_publish_task_campaign(p_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  campaign public.task_campaigns;
begin
  perform public.require_admin();
  campaign := public.lock_campaign(p_id, 'DRAFT');
  perform public.refuse_hunt_by_residents(campaign.task_type, campaign.audience);
  if campaign.ends_at <= now() then perform public.refuse('task_end_past', 'The end must lie in the future.'); end if;
  perform public.fill_escrow('task_campaigns', p_id, campaign.reward_currency, campaign.budget_amount);
  update public.task_campaigns
  set status = 'ACTIVE', published_at = now(), told_up_to = '00000000-0000-0000-0000-000000000000' where id = p_id;
  perform public.run_job_soon('tell_task_campaigns');
  perform public.audit('tasks', 'campaign_published', p_id::text, p_meta => jsonb_build_object('escrow', campaign.budget_amount));
  return jsonb_build_object('ok', true);
end $$;

-- As with broadcasts, the mark moves in the transaction that tells people. Nobody is told of what has ended meanwhile.
create function public.tell_task_campaigns() returns integer language plpgsql set search_path = '' as $$
declare
  most constant integer := 100;
  campaign public.task_campaigns;
  people uuid[];
begin
  select * into campaign from public.task_campaigns where told_up_to is not null order by published_at limit 1 for update;
  if not found then
    return 0;
  end if;
  people := array(
    select id from public.profiles as person
    where campaign.status = 'ACTIVE' and id > campaign.told_up_to and onboarding_completed and not is_banned
      and public.is_campaign_for(campaign, person)
    order by id limit most
  );
  perform public.notify_many(
    people, 'contest', 'task_published', 'A new task', campaign.title, 'नया टास्क आया है', campaign.title,
    public.task_centre_link(campaign.audience)
  );
  update public.task_campaigns set told_up_to = people[most] where id = campaign.id;
  return greatest(cardinality(people), 1); -- the next campaign may be waiting behind one that is for nobody
end $$;
insert into public.timed_jobs (name, every) values ('tell_task_campaigns', '1 minute');

-- Ends a campaign as 'SETTLED', which pays, or as 'CANCELLED', which voids the units that still wait.
create function public.close_campaign(p_campaign public.task_campaigns, p_status text, p_note text) returns jsonb
language plpgsql set search_path = '' as $$
declare
  payouts jsonb;
  outcome jsonb;
  waiting bigint;
begin
  perform from public.task_campaigns where id = p_campaign.id for update; -- waits for posts that are being counted
  select sum(pending) into waiting from public.task_progress where campaign_id = p_campaign.id;
  if p_status = 'SETTLED' and waiting > 0 then
    perform public.refuse(
      'task_units_waiting', format('Entries that still wait to be checked: %s. Verify or reject them first.', waiting), 409
    );
  end if;
  update public.task_campaigns set status = p_status, closed_at = now() where id = p_campaign.id;
  update public.task_submissions set status = 'CANCELLED'
  where status = 'PENDING' and enrollment_id in (select id from public.task_enrollments where campaign_id = p_campaign.id);
  with closed as (
    update public.task_enrollments as enrollment
    set status = p_status, payout_amount = case p_status when 'SETTLED' then due else 0 end
    from public.task_progress as progress
    where progress.id = enrollment.id and enrollment.campaign_id = p_campaign.id and enrollment.status = 'ACTIVE'
    returning enrollment.user_id, enrollment.payout_amount
  )
  select
    coalesce(jsonb_object_agg(user_id, payout_amount), '{}'),
    jsonb_build_object('participants', count(*), 'total_paid', coalesce(sum(payout_amount), 0))
  into payouts, outcome from closed;

  outcome := outcome || jsonb_build_object(
    'refunded', public.empty_escrow('task_campaigns', p_campaign.id, p_campaign.reward_currency, p_campaign.title, payouts)
  );
  perform public.notify_many(
    array(select key::uuid from jsonb_each_text(payouts) where value = '0'), 'contest', 'task_ended',
    case p_status when 'SETTLED' then 'A task of yours has ended' else 'A task of yours was cancelled' end, p_campaign.title,
    case p_status when 'SETTLED' then 'आपका एक टास्क खत्म हुआ' else 'आपका एक टास्क रद्द हो गया' end, p_campaign.title,
    public.task_centre_link(p_campaign.audience)
  );
  perform public.audit('tasks', 'campaign_' || lower(p_status), p_campaign.id::text, null, p_note, outcome);
  return outcome || jsonb_build_object('ok', true);
end $$;

create function public.admin_settle_task_campaign(p_id uuid, p_note text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  perform public.refuse_own_matter(exists (
    select from public.task_enrollments where campaign_id = p_id and user_id = auth.uid() and status = 'ACTIVE'
  ));
  return public.close_campaign(public.lock_campaign(p_id, 'ACTIVE'), 'SETTLED', p_note);
end $$;

create function public.admin_cancel_task_campaign(p_id uuid, p_note text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  -- A count of participants in the answer means a settlement.
  return public.close_campaign(public.lock_campaign(p_id, 'DRAFT', 'ACTIVE'), 'CANCELLED', p_note) - 'participants';
end $$;

-- Answers how many it has decided: it passes over the caller's own units and those that no longer stand as the caller saw
-- them. While a campaign runs, what was rejected by a slip can still be verified.
create function public.admin_bulk_review_submissions(
  p_ids uuid[], p_verdict text, p_note text default null, p_seen_status text default 'PENDING'
) returns integer language plpgsql security definer set search_path = '' as $$
declare
  unit record;
  decided integer := 0;
begin
  perform public.require_admin();
  if p_verdict in ('VERIFIED', 'REJECTED') is not true then
    perform public.refuse('choice_unknown', 'There is no such choice.');
  end if;
  perform from public.task_campaigns where id in (
    select campaign_id from public.task_enrollments
    where id in (select enrollment_id from public.task_submissions where id = any (p_ids))
  ) order by id for no key update;
  for unit in
    update public.task_submissions as submission
      set status = p_verdict, review_note = left(public.reason_for_people(p_note), 1000), reviewed_at = now()
    from public.task_enrollments as enrollment join public.task_campaigns as campaign on campaign.id = campaign_id
    where submission.id = any (p_ids) and submission.status = p_seen_status and enrollment.id = enrollment_id
      and (submission.status = 'PENDING' or (submission.status, p_verdict, campaign.status) = ('REJECTED', 'VERIFIED', 'ACTIVE'))
      and user_id <> auth.uid()
    returning submission.id, user_id, coalesce(nullif(entry_title, ''), campaign.title) as about, audience
  loop
    perform public.audit('tasks', 'unit_' || lower(p_verdict), unit.id::text, unit.user_id, p_note);
    perform public.notify(
      unit.user_id, 'contest', 'task_unit_' || lower(p_verdict),
      case p_verdict when 'VERIFIED' then 'Your entry counts for your task' else 'Your entry does not count for your task' end,
      unit.about,
      case p_verdict when 'VERIFIED' then 'आपका काम टास्क में गिना गया' else 'आपका काम टास्क में नहीं गिना गया' end,
      unit.about, public.task_centre_link(unit.audience), 'task_units'
    );
    decided := decided + 1;
  end loop;
  return decided;
end $$;

create function public.admin_review_submission(
  p_submission_id uuid, p_verdict text, p_note text default null, p_seen_status text default 'PENDING'
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  if public.admin_bulk_review_submissions(array[p_submission_id], p_verdict, p_note, p_seen_status) = 0 then
    perform public.refuse_own_matter(exists (
      select from public.task_submissions as unit join public.task_enrollments as mine on mine.id = enrollment_id
      where unit.id = p_submission_id and user_id = auth.uid()
    ));
    perform public.refuse('unit_decided', 'This entry has been decided already.', 409);
  end if;
  return jsonb_build_object('ok', true);
end $$;

-- The work count stays, and so does what they have submitted. Their slots in whatever still runs are free again.
create function public.admin_revoke_moderator(p_user_id uuid, p_note text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  update public.profiles
  set is_moderator = false, moderator_city_id = null, moderator_accepted_at = null, moderator_salary_monthly_rupees = null
  where id = p_user_id and is_moderator;
  if not found then perform public.refuse('person_not_moderator', 'That person is not a moderator.', 409); end if;
  update public.moderator_applications
  set status = 'REVOKED', review_note = left(p_note, 1000), decided_at = now(), decided_by = auth.uid()
  where user_id = p_user_id and status = 'ACCEPTED';

  perform from public.moderator_tasks
  where id in (select task_id from public.moderator_task_assignments where user_id = p_user_id and status = 'ACCEPTED')
  order by id for update;
  delete from public.moderator_task_assignments where user_id = p_user_id and status = 'ACCEPTED';
  update public.task_enrollments set status = 'LEFT'
  where user_id = p_user_id and status = 'ACTIVE'
    and campaign_id in (select id from public.task_campaigns where audience = 'MODERATOR' and ends_at > now());
  delete from public.fraud_upholds where moderator_id = p_user_id;

  perform public.notify(
    p_user_id, 'system', 'moderator_revoked', 'You are no longer a moderator',
    'Your salary and your access to the review desk have ended. Your record of work stays.',
    'अब आप मॉडरेटर नहीं हैं', 'आपकी तनख्वाह और जाँच का काम अब बंद है। आपके किए काम का रिकॉर्ड बना रहेगा।'
  );
  perform public.audit('verification', 'moderator_revoked', p_user_id::text, p_user_id, p_note);
  return jsonb_build_object('ok', true);
end $$;

grant execute on function
  public.admin_create_task_campaign, public.admin_publish_task_campaign, public.admin_settle_task_campaign,
  public.admin_cancel_task_campaign, public.admin_bulk_review_submissions, public.admin_review_submission,
  public.admin_revoke_moderator
to authenticated;
