-- Tells people what has become of an event; a tap opens it. `p_news` follows the event's title. Nobody is told twice
-- under one `p_once`, nor of what they did themselves.
create function public.notify_of_event(
  p_user_ids uuid[], p_event public.city_events, p_type text, p_news text, p_body text, p_news_hi text, p_body_hi text,
  p_once text default null
) returns void language sql set search_path = ''
begin atomic
  select public.notify_many(
    array_remove(p_user_ids, auth.uid()), 'events', p_type, p_event.title || p_news, p_body,
    p_event.title || p_news_hi, p_body_hi,
    jsonb_build_object('deep_link', '/events/' || p_event.id, 'event_id', p_event.id), 'event:' || p_event.id,
    p_key => p_once || ':' || p_event.id, p_awaited => true
  );
end;

-- Tells the city's people who chose the event's category that it is live, or waits for their vote.
create function public.announce_event(p_event public.city_events) returns void language plpgsql set search_path = '' as $$
declare
  is_live constant boolean := p_event.status = 'live';
  followers constant uuid[] := array(
    select user_id from public.event_preferences join public.profiles as person on person.id = user_id
    where p_event.category_id = any (category_ids) and person.home_city_id = p_event.city_id
      and user_id is distinct from p_event.pioneer_id and not public.has_blocked(user_id, p_event.pioneer_id)
      and case
        when is_live then notify_new_events
        else notify_review_ready and public.actor_refusal(person, 1, 'events', true) is null
      end
  );
begin
  if is_live then
    perform public.notify_of_event(
      followers, p_event, 'event_new', '', 'A new event in your city.', '', 'आपके शहर में नया इवेंट।', 'event_new'
    );
  else
    perform public.notify_of_event(
      followers, p_event, 'event_review_ready', ' needs your vote', 'Is this event real?',
      ' पर आपका वोट चाहिए', 'क्या यह इवेंट असली है?', 'event_review_ready'
    );
  end if;
end $$;

-- Puts an event on the list or refuses it: by the votes, or by the member of staff who is named.
create function public.decide_event(
  p_event_id uuid, p_approved boolean, p_reason text default null, p_decided_by uuid default null
) returns void language plpgsql set search_path = '' as $$
declare
  event public.city_events;
begin
  update public.city_events set
    status = case when p_approved then 'live' else 'rejected' end, updated_at = now(),
    decided_at = now(), decided_by = p_decided_by, ended_at = null,
    approved_at = case when p_approved then now() end, rejected_at = case when not p_approved then now() end,
    rejection_reason = case when not p_approved then left(public.reason_for_people(p_reason), 2000) end
  where id = p_event_id
  returning * into event;
  perform public.review_settle(
    'events', event.id, event.city_id, p_approved, p_decided_by => p_decided_by,
    p_finder_id => case event.poster_type when 'scout' then event.pioneer_id end
  );
  perform public.replace_item('events', event.replaces_id, event.id) where p_approved;

  if p_approved then
    perform public.notify_of_event(
      array[event.pioneer_id], event, 'event_approved',
      ' is live', 'Everybody in the city can find it now.', ' अब लाइव है', 'अब शहर में सब इसे देख सकते हैं।'
    );
    perform public.announce_event(event);
  else
    perform public.notify_of_event(
      array[event.pioneer_id], event, 'event_rejected', ' was not approved', told.en, ' को मंज़ूरी नहीं मिली', told.hi
    )
    from public.refusal_told(event.pioneer_id, p_reason, p_decided_by is not null) as told;
  end if;
end $$;

-- Runs with the owner's rights, as votes decide over events.
create function public.event_cast_review(p_event_id uuid, p_vote text, p_reason text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  event public.city_events;
  cast_vote jsonb;
  facts text;
begin
  select * into event from public.city_events
  where id = p_event_id and status in ('pending', 'in_review') and review_deadline > now() and not is_pulled
  for no key update;
  perform public.refuse(case when not found then 'review_over' end);
  cast_vote := public.review_cast(
    'events', event.id, event.pioneer_id, event.city_id, event.neighborhood_id, event.trust_threshold, p_vote, p_reason
  );
  update public.city_events set status = 'in_review', total_votes = total_votes + 1 where id = event.id;
  perform public.log_moderator_decision('new_events', event.id::text, p_vote, event.city_id)
  where public.is_moderator(event.city_id);

  if cast_vote ->> 'outcome' <> 'pending_consensus' then
    perform public.decide_event(
      event.id, cast_vote ->> 'outcome' = 'approved', public.refusal_reasons('events', event.id)
    );
  end if;
  return cast_vote || jsonb_build_object(
    'event_status', (select status from public.city_events where id = event.id),
    'cp_earned', (
      select sum(points) from public.contribution_points
      where user_id = auth.uid() and module = 'events' and item_id = event.id
    )
  );
exception when sqlstate 'PT000' then
  get stacked diagnostics facts = pg_exception_detail;
  return public.refusal(sqlerrm, facts);
end $$;
grant execute on function public.event_cast_review to authenticated;

-- Ends the votes whose time is up. Until its last date an event stays in the admins' queue, as a young town has too few
-- people to reach the score, or until the clock decides: see `waiting_outcome`. Then its poster hears that nobody has decided.
create function public.expire_event_reviews() returns integer language plpgsql set search_path = '' as $$
declare
  event public.city_events;
  ended integer := 0;
  settled record;
begin
  -- First, so that nobody hears in one breath that it waits and that it is live.
  for settled in
    select waiting.id, outcome
    from public.city_events as waiting, public.waiting_outcome(
      'events', waiting.id, pioneer_id, city_id, trust_threshold, case status when 'expired_review' then decided_at end
    ) as outcome
    where status in ('in_review', 'expired_review') and last_occurrence_end > now() and not is_pulled and outcome is not null
    limit 100 for no key update of waiting skip locked
  loop
    perform public.decide_event(settled.id, settled.outcome = 'approved', public.refusal_reasons('events', settled.id));
    ended := ended + 1;
  end loop;

  for event in
    select * from public.city_events
    where not is_pulled and (
      status in ('pending', 'in_review') and review_deadline <= now()
      or status = 'expired_review' and last_occurrence_end <= now() and ended_at is null
    )
    limit 100 for no key update skip locked
  loop
    update public.city_events set
      status = 'expired_review', decided_at = now(), ended_at = case when last_occurrence_end <= now() then now() end,
      updated_at = now()
    where id = event.id;
    perform public.notify_of_event(
      array[event.pioneer_id], event, 'event_expired', said.news, said.body, said.news_hi, said.body_hi
    )
    from (values
      (
        false, ': our team decides now', 'The votes did not settle it. You need not post it again.',
        ': अब फ़ैसला हमारी टीम करेगी', 'वोट से बात तय नहीं हुई। इसे दोबारा डालने की ज़रूरत नहीं है।'
      ),
      (
        true, ' was over before it could be checked', '', ' जाँच होने से पहले ही खत्म हो गया', ''
      )
    ) as said (is_over, news, body, news_hi, body_hi)
    where said.is_over = (event.last_occurrence_end <= now());
    ended := ended + 1;
  end loop;
  return ended;
end $$;

-- How each event stood when it was over.
create table public.event_archive_log (
  event_id uuid primary key references public.city_events on delete cascade,
  city_id text not null references public.cities,
  title text not null,
  event_date timestamptz not null,
  view_count integer not null,
  rsvp_count integer not null,
  archived_at timestamptz not null default now()
);
create index on public.event_archive_log (city_id, archived_at desc);
alter table public.event_archive_log enable row level security;
grant select on public.event_archive_log to authenticated;
create policy "Admins read the archive" on public.event_archive_log for select to authenticated
  using ((select public.is_admin()));

create function public.archive_past_events() returns integer language sql set search_path = ''
begin atomic
  with ended as (
    update public.city_events set status = 'past', ended_at = now(), updated_at = now()
    where id = any (array(
      select id from public.city_events where status = 'live' and last_occurrence_end <= now() - interval '2 hours'
      limit 100 for no key update skip locked
    ))
    returning id, city_id, title, event_date, view_count, rsvp_count
  ), logged as (
    insert into public.event_archive_log (event_id, city_id, title, event_date, view_count, rsvp_count)
    select * from ended on conflict (event_id) do update -- it had gone on with new dates
    set view_count = excluded.view_count, rsvp_count = excluded.rsvp_count, archived_at = now()
  )
  select count(*)::integer from ended;
end;
insert into public.timed_jobs (name, every)
values ('expire_event_reviews', '15 minutes'), ('archive_past_events', '15 minutes');
