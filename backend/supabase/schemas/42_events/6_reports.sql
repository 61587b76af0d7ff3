-- Runs with the owner's rights, as nobody else files reports.
create function public.event_report(p_event_id uuid, p_reason text, p_details text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  event public.city_events;
  filed jsonb;
begin
  select * into event from public.city_events
  where id = p_event_id and status in ('live', 'past', 'pending', 'in_review') for no key update;
  perform public.refuse(case
    when not found then 'event_not_found'
    when p_reason in (
      'fake', 'spam', 'duplicate', 'wrong_location', 'wrong_date', 'misleading', 'offensive', 'scam', 'copyright', 'other'
    ) is not true then 'event_answer_invalid'
  end);
  filed := public.report_item('events', event.id, event.pioneer_id, event.city_id, p_reason, p_details);
  update public.city_events set report_count = report_count + 1 where id = event.id and filed -> 'already_reported' = 'false';
  return filed - 'report_id';
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Removes an event, for the procedures of staff, which have locked its row. Its waiting reports are upheld, and cost the
-- poster reputation. Whoever approved a live one pays only if somebody has accused it: else it may just have been called off.
create function public.take_down_event(p_event public.city_events, p_reason text) returns void
language plpgsql set search_path = '' as $$
declare
  voters_erred constant boolean := p_event.status not in ('live', 'past') or exists (
    select from public.item_reports
    where module = 'events' and kind = 'item' and item_id = p_event.id and status = 'pending' and public.is_accusation(reason)
  );
  reporters constant uuid[] :=
    array(select reporter_id from public.reports_settle('events', p_event.id, 'confirmed', p_reason));
begin
  if p_event.status = 'removed' then return; end if;
  update public.city_events set
    status = 'removed', rejection_reason = left(public.reason_for_people(p_reason), 2000), is_flagged = false,
    ended_at = now(), decided_at = now(), decided_by = auth.uid(), updated_at = now()
  where id = p_event.id;
  -- In the order of their ids, so that two removals don't wait for each other's people.
  perform public.change_standing(
    person, cause, reputation, p_module => 'events', p_item_id => p_event.id,
    p_key => cause || ':' || p_event.id, p_is_strike => cause = 'event_removed'
  )
  from (
    select p_event.pioneer_id, 'event_removed', -15 where p_event.status = 'live' or reporters <> '{}'
    union all
    select reporter, 'report_confirmed', 2 from unnest(reporters) as reporter
    union all
    select reviewer_id, 'approved_removed_event', -5 from public.item_reviews
    where module = 'events' and kind = 'item' and item_id = p_event.id and vote = 'approve' and reporters <> '{}' and voters_erred
    order by 1
  ) as change (person, cause, reputation);
  perform public.reward_reporters('events', p_event.id, p_event.city_id, reporters);
  if voters_erred then
    perform public.review_settle(
      'events', p_event.id, p_event.city_id, false, p_decided_by => auth.uid(),
      p_finder_id => case p_event.poster_type when 'scout' then p_event.pioneer_id end
    );
  else
    perform public.review_undo('events', p_event.id);
  end if;
  perform public.audit('events', 'remove', p_event.id::text, p_event.pioneer_id, p_reason);
  perform public.notify_of_event(
    array[p_event.pioneer_id], p_event, 'event_removed', ' was removed', told.en, ' को हटा दिया गया', told.hi
  )
  from public.reason_or_support(p_reason) as told;
end $$;

-- Dismisses an event's waiting reports, and takes its flag away.
create function public.keep_event(p_event public.city_events, p_note text) returns void language sql set search_path = ''
begin atomic
  select count(*) from public.reports_settle('events', p_event.id, 'dismissed', p_note);
  update public.city_events set is_flagged = false where id = p_event.id;
  select public.audit('events', 'keep', p_event.id::text, p_event.pioneer_id, p_note);
end;

-- The moderators' votes on reports that wait. They hang on an event's oldest waiting report, so that a later round of
-- reports starts without any. Runs with the owner's rights, as people see only their own votes.
create view public.event_report_votes with (security_barrier) as
select
  report.item_id as event_id, review.reviewer_id as voter_id,
  case review.vote when 'approve' then 'remove' else 'keep' end as vote, review.weight as voter_vp
from public.item_reviews as review join public.item_reports as report on report.id = review.item_id
where review.module = 'events' and review.kind = 'report' and report.status = 'pending'
  and ((select public.is_admin()) or report.city_id = (select public.moderated_city()));
grant select on public.event_report_votes to authenticated;

-- 'keep' or 'remove'. Runs with the owner's rights, like the next, as it decides over another's event.
create function public.event_mod_vote_report(p_event_id uuid, p_vote text, p_reason text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  event public.city_events;
  first_report uuid;
  cast_vote jsonb;
  decision text;
begin
  perform public.require_staff();
  select * into event from public.city_events where id = p_event_id for no key update;
  perform public.require_moderator(event.city_id);
  select id into first_report from public.item_reports
  where module = 'events' and kind = 'item' and item_id = event.id and status = 'pending' order by created_at, id limit 1;
  perform public.refuse(case when not found then 'event_case_decided' end, 'This has been decided already.', 409);
  perform public.refuse_own_matter(exists (
    select from public.item_reports
    where module = 'events' and kind = 'item' and item_id = event.id and status = 'pending' and reporter_id = auth.uid()
  ));
  cast_vote := public.review_cast(
    'events', first_report, event.pioneer_id, event.city_id, event.neighborhood_id, 10,
    case p_vote when 'remove' then 'approve' when 'keep' then 'reject' end, p_reason, 'report'
  );
  perform public.log_moderator_decision('events', event.id::text, p_vote, event.city_id);
  decision := case cast_vote ->> 'outcome' when 'approved' then 'removed' when 'rejected' then 'kept' end;
  if decision = 'removed' then
    perform public.take_down_event(event, p_reason);
  elsif decision = 'kept' then
    perform public.keep_event(event, p_reason);
  end if;
  return jsonb_build_object(
    'ok', true, 'auto_decided', decision is not null, 'decision', decision,
    'remove_score', cast_vote -> 'approve_score', 'keep_score', cast_vote -> 'reject_score'
  );
end $$;

-- 'remove_event' or 'dismiss'; either decides all waiting reports of the event.
create function public.admin_event_resolve_report(p_report_id uuid, p_action text, p_admin_note text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  event public.city_events;
begin
  perform public.require_admin();
  select * into event from public.city_events
  where id = (select item_id from public.item_reports where id = p_report_id and module = 'events') for no key update;
  if event.id is null or not exists (select from public.item_reports where id = p_report_id and status = 'pending') then
    perform public.refuse('event_case_decided', 'This has been decided already.', 409);
  end if;
  case p_action
    when 'remove_event' then perform public.take_down_event(event, p_admin_note);
    when 'dismiss' then perform public.keep_event(event, p_admin_note);
    else perform public.refuse('event_answer_invalid', 'There is no such action.');
  end case;
  return jsonb_build_object('ok', true);
end $$;

grant execute on function public.event_report, public.event_mod_vote_report, public.admin_event_resolve_report
to authenticated;
