-- Tells somebody what has become of a place; a tap opens it. `p_news` follows the place's name in the title.
create function public.notify_of_place(
  p_user_id uuid, p_place public.places, p_type text, p_news text, p_body text, p_news_hi text, p_body_hi text,
  p_path text default '/discover/'
) returns void language sql set search_path = ''
begin atomic
  select public.notify(
    p_user_id, 'discover', p_type, p_place.place_name || p_news, p_body, p_place.place_name || p_news_hi, p_body_hi,
    jsonb_build_object('deep_link', p_path || p_place.id, 'place_id', p_place.id), 'place:' || p_place.id, p_awaited => true
  );
end;

-- Puts a place on the list or refuses it: by the votes, or by the member of staff who is named. An owner's first month
-- begins, and is paid at the price agreed when posting, when the listing goes live: nobody pays for one that doesn't.
-- `p_own` is for what staff post themselves, which nobody has to decide.
create function public.decide_place(
  p_place_id uuid, p_approved boolean, p_reason text default null, p_decided_by uuid default null,
  p_own boolean default false
) returns void language plpgsql set search_path = '' as $$
declare
  place public.places;
begin
  update public.places set
    status = case when p_approved then 'live' else 'rejected' end, updated_at = now(),
    decided_at = now(), decided_by = p_decided_by, approved_at = case when p_approved then now() end, ended_at = null,
    reject_reason = case when not p_approved then left(public.reason_for_people(p_reason), 2000) end
  where id = p_place_id
  returning * into place;
  perform public.review_settle(
    'discover', place.id, place.city_id, p_approved, p_decided_by => p_decided_by,
    p_finder_id => case place.poster_type when 'general' then place.pioneer_id end
  );
  perform public.replace_item('discover', place.replaces_id, place.id) where p_approved;
  if p_decided_by is not null then
    perform public.audit(
      'discover', case when p_approved then 'approve' else 'reject' end, place.id::text, place.pioneer_id, p_reason,
      p_own => p_own
    );
  end if;

  if place.poster_type = 'owner' and p_approved and place.subscription_end is null then
    begin
      perform public.charge_place_month(
        place.id, least(place.subscription_fee_nc, public.place_owner_fee(place.category_id, place.city_id))
      );
    exception when sqlstate 'PT402' or sqlstate 'PT403' then
      null; -- it is listed all the same, and its owner can pay later
    end;
  end if;

  if place.pioneer_id = auth.uid() then
    return;
  elsif p_approved then
    perform public.notify_of_place(
      place.pioneer_id, place, 'discover_place_approved',
      ' is live', 'Everybody in the city can find it now.', ' अब सूची में है', 'अब शहर में सब इसे ढूँढ सकते हैं।'
    );
  else
    perform public.notify_of_place(
      place.pioneer_id, place, 'discover_place_rejected', ' was not approved', told.en, ' को मंज़ूरी नहीं मिली', told.hi
    )
    from public.refusal_told(place.pioneer_id, p_reason, p_decided_by is not null) as told;
  end if;
end $$;

-- Runs with the owner's rights, as votes decide over places.
create function public.discover_cast_vote(p_place_id uuid, p_vote text, p_reason text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  place public.places;
  cast_vote jsonb;
  facts text;
begin
  select * into place from public.places
  where id = p_place_id and status in ('pending', 'in_review') and review_deadline > now() and not is_pulled
  for update;
  perform public.refuse(case when not found then 'review_over' end);
  cast_vote := public.review_cast(
    'discover', place.id, place.pioneer_id, place.city_id, place.neighborhood_id, place.trust_threshold, p_vote, p_reason
  );

  perform public.log_moderator_decision('places', place.id::text, p_vote, place.city_id)
  where public.is_moderator(place.city_id);

  if cast_vote ->> 'outcome' = 'pending_consensus' then
    update public.places set status = 'in_review' where id = place.id;
  else
    perform public.decide_place(
      place.id, cast_vote ->> 'outcome' = 'approved', public.refusal_reasons('discover', place.id)
    );
  end if;
  return cast_vote || jsonb_build_object(
    'place_status', (select status from public.places where id = place.id),
    'cp_earned', (
      select sum(points) from public.contribution_points
      where user_id = auth.uid() and module = 'discover' and item_id = place.id and action_type ~ '^(mod|review)'
    )
  );
exception when sqlstate 'PT000' then
  get stacked diagnostics facts = pg_exception_detail;
  return public.refusal(sqlerrm, facts);
end $$;

-- Ends the votes whose time is up. The place stays in the admins' queue until one of them decides it, as a young town has
-- too few people to reach the score, or the clock does: see `waiting_outcome`.
create function public.expire_place_reviews() returns integer language plpgsql set search_path = '' as $$
declare
  place public.places;
  ended integer := 0;
  settled record;
begin
  -- First, so that nobody hears in one breath that it waits and that it is live.
  for settled in
    select waiting.id, outcome
    from public.places as waiting, public.waiting_outcome(
      'discover', waiting.id, pioneer_id, city_id, trust_threshold, case status when 'expired_review' then decided_at end
    ) as outcome
    where status in ('in_review', 'expired_review') and not is_pulled and outcome is not null
    limit 100 for no key update of waiting skip locked
  loop
    perform public.decide_place(settled.id, settled.outcome = 'approved', public.refusal_reasons('discover', settled.id));
    ended := ended + 1;
  end loop;

  for place in
    select * from public.places where status in ('pending', 'in_review') and review_deadline <= now() and not is_pulled
    limit 100 for no key update skip locked
  loop
    update public.places set status = 'expired_review', decided_at = now(), updated_at = now() where id = place.id;
    perform public.notify_of_place(
      place.pioneer_id, place, 'discover_place_waiting',
      ': our team decides now', 'The votes did not settle it. You need not post it again.',
      ': अब फ़ैसला हमारी टीम करेगी', 'वोट से बात तय नहीं हुई। इसे दोबारा डालने की ज़रूरत नहीं है।'
    );
    ended := ended + 1;
  end loop;
  return ended;
end $$;
insert into public.timed_jobs (name, every) values ('expire_place_reviews', '15 minutes');

-- Whether a place is on the list, or off it only for now, by its owner or by reports: it can be reported, corrected and decided.
create function public.is_standing(p_place public.places) returns boolean language sql immutable set search_path = ''
return p_place.status in ('live', 'unlisted') or p_place.is_auto_removed;

-- Enough people who accuse it take a place off the list until staff decide; nobody is penalised before that.
-- Runs with the owner's rights, as nobody else files reports.
create function public.discover_report_place(p_place_id uuid, p_reason text, p_details text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  place public.places;
  filed jsonb;
begin
  select * into place from public.places
  where id = p_place_id and status in ('live', 'unlisted', 'pending', 'in_review') for no key update;
  perform public.refuse(case when not found then 'place_not_found' end);
  filed := public.report_item('discover', place.id, place.pioneer_id, place.city_id, p_reason, p_details);
  if place.status = 'live'
    and (select count(*) from public.weighty_reports('discover', place.id))
      >= nullif(public.config_get_num('discover_auto_remove_reports', 5), 0)
  then
    update public.places
    set status = 'removed', is_auto_removed = true, is_flagged = true, ended_at = now(), updated_at = now()
    where id = place.id;
    perform public.use_up_reports('discover', place.id);
    perform public.notify_of_place(
      place.pioneer_id, place, 'discover_place_flagged',
      ' is under review after reports', 'Nobody finds it until it has been checked. You will hear what comes of it.',
      ' की शिकायतों के बाद जाँच हो रही है', 'जाँच पूरी होने तक यह किसी को नहीं दिखेगी। जो फ़ैसला होगा, आपको बताया जाएगा।'
    );
  end if;
  return filed - 'report_id';
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Ends what reports have done to a place that staff keep. Whoever was told that it is gone hears that it is back.
create function public.keep_place(p_place public.places) returns void language plpgsql set search_path = '' as $$
begin
  if not public.bring_back('discover', p_place.id) then
    update public.places set is_flagged = false, updated_at = now() where id = p_place.id;
  end if;
end $$;

-- Takes a place down, for the procedures of staff; says whether it was still there. No procedure of an
-- owner brings it back, and no month is charged for it any more. Its waiting reports are upheld: the poster loses
-- reputation, and each reporter gains some. One that has closed for good or stands there twice was posted in good faith:
-- that costs nothing, only that the second of two earns no points. It is so if all reports say so, or `p_complaint`.
create function public.take_down_place(p_place_id uuid, p_reason text default null, p_complaint text default null)
returns boolean language plpgsql set search_path = '' as $$
declare
  why constant text := public.reason_for_people(p_reason);
  place public.places;
  reporters uuid[];
  complaints constant text[] := case when p_complaint is null then array(
    select distinct reason from public.item_reports
    where module = 'discover' and kind = 'item' and item_id = p_place_id and status = 'pending'
  ) else array[p_complaint] end;
  is_blameless constant boolean := complaints <> '{}' and complaints <@ '{closed,duplicate}';
begin
  select * into place from public.places where id = p_place_id for update;
  perform public.require_moderator(place.city_id);
  if public.is_standing(place) is not true then return false; end if;

  update public.places set
    status = 'removed', reject_reason = left(why, 2000), subscription_cancelled = true,
    is_flagged = false, is_auto_removed = false, ended_at = now(), decided_at = now(), decided_by = auth.uid(), updated_at = now()
  where id = place.id;
  reporters := array(select reporter_id from public.reports_settle('discover', place.id, 'confirmed', p_reason));
  -- In the order of their ids, so that two removals don't wait for each other's people.
  perform public.change_standing(
    person, cause, reputation, p_module => 'discover', p_item_id => place.id,
    p_key => cause || ':' || place.id, p_is_strike => reputation < 0
  )
  from (
    select place.pioneer_id, 'place_removed', -15 where not is_blameless
    union all
    select reporter, 'report_confirmed', 2 from unnest(reporters) as reporter
    order by 1
  ) as change (person, cause, reputation);
  perform public.reward_reporters('discover', place.id, place.city_id, reporters);
  if exists (select from unnest(complaints) as complaint where public.is_accusation(complaint)) then
    perform public.review_settle(
      'discover', place.id, place.city_id, false, p_decided_by => auth.uid(),
      p_finder_id => case place.poster_type when 'general' then place.pioneer_id end
    );
  elsif complaints <> '{closed}' then -- without a report it can have closed too: nobody pays for having approved it
    perform public.review_undo('discover', place.id);
  end if;
  perform public.audit('discover', 'remove', place.id::text, place.pioneer_id, p_reason);
  perform public.notify_of_place(
    place.pioneer_id, place, 'discover_place_flagged',
    ' was removed', concat_ws(' ', case when why is null then said.en end, told.en),
    ' को सूची से हटा दिया गया', concat_ws(' ', case when why is null then said.hi end, told.hi)
  )
  from public.reason_or_support(why) as told, (values (
    case
      when complaints = '{closed}' then 'It has closed for good. You lose nothing by it.'
      when is_blameless then 'It was on the list already, so it earns no points. Your reputation stays as it is.'
    end,
    case
      when complaints = '{closed}' then 'यह हमेशा के लिए बंद हो गई है। इससे आपका कोई नुकसान नहीं।'
      when is_blameless then 'यह पहले से सूची में थी, इसलिए इसके पॉइंट नहीं मिलेंगे। आपकी रेपुटेशन वही रहेगी।'
    end
  )) as said (en, hi);
  return true;
end $$;

grant execute on function public.discover_cast_vote, public.discover_report_place to authenticated;
