create function public.profile_activity_counts(p_user_id uuid) returns jsonb language sql stable set search_path = ''
return jsonb_build_object(
  'events_posted', (
    select count(*) from public.city_events
    where pioneer_id = p_user_id and status not in ('rejected', 'expired_review', 'removed')
  ),
  'deals_finished',
    (select count(*) from public.rental_requests where p_user_id in (renter_id, owner_id) and status = 'completed')
    + (select count(*) from public.marketplace_offers where p_user_id in (buyer_id, seller_id) and status = 'completed')
    + (select count(*) from public.job_engagements where p_user_id in (employer_id, worker_id) and status = 'completed')
);
insert into public.activity_sources values ('profile_activity_counts');

-- What a deal does to the reputation of one of its two people, once. A gain shrinks as reputation rises, and halves with
-- each earlier one of its kind from the same other person, so that two friends can't lift each other. All who have only just
-- come, or never verified, count as one person: somebody may be all of them. A loss is whole.
create function public.move_reputation(
  p_user_id uuid, p_other_id uuid, p_cause text, p_base integer, p_module text, p_deal_id uuid
) returns void language plpgsql set search_path = '' as $$
declare
  pair constant text := p_cause || ':' || case when public.is_settled(p_other_id) then p_other_id::text else 'new' end || ':';
  headroom numeric;
  repeats integer;
begin
  select 1 - reputation / 1000.0 into headroom from public.profiles where id = p_user_id for no key update;
  if not found or p_base = 0 or exists (
    select from public.standing_changes where user_id = p_user_id and cause = p_cause and item_id = p_deal_id and key is not null
  ) then
    return;
  end if;
  select count(*) into repeats from public.standing_changes
  where user_id = p_user_id and starts_with(key, pair) and reputation_change > 0;
  perform public.change_standing(
    p_user_id, p_cause, case when p_base > 0 then round(p_base * headroom / 2::numeric ^ repeats)::integer else p_base end,
    p_module => p_module, p_item_id => p_deal_id, p_key => pair || p_deal_id
  );
end $$;

-- Also where one side was silent: that is their yes, until somebody says that the deal goes on. What a decision of the staff has
-- ended is to nobody's credit. Arguments: the module, and the columns of the two people. Runs with the owner's rights: nobody
-- writes reputation.
create function public.reward_finished_deal() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  deal constant jsonb := to_jsonb(new);
  one constant uuid := (deal ->> tg_argv[1])::uuid;
  other constant uuid := (deal ->> tg_argv[2])::uuid;
begin
  if (case
    when new.status = 'completed' then auth.uid() not in (coalesce(one, other), coalesce(other, one))
    else (old.status in ('completed', 'disputed')) is not true or new.status = 'disputed' -- a complaint alone takes nothing back
  end) then
    return null;
  end if;
  -- Always in one order, or two deals of the same people could wait for each other.
  perform from public.profiles where id in (one, other) order by id for no key update;
  if new.status = 'completed' then
    perform public.move_reputation(one, other, 'deal_completed', 4, tg_argv[0], new.id);
    perform public.move_reputation(other, one, 'deal_completed', 4, tg_argv[0], new.id);
  else
    perform public.undo_standing(new.id, 'deal_completed');
  end if;
  return null;
end $$;
create trigger reward_finished_deal after update of status on public.rental_requests for each row
  execute function public.reward_finished_deal('rentals', 'renter_id', 'owner_id');
create trigger reward_finished_deal after update of status on public.marketplace_offers for each row
  execute function public.reward_finished_deal('marketplace', 'buyer_id', 'seller_id');
create trigger reward_finished_deal after insert or update of status on public.job_engagements for each row
  execute function public.reward_finished_deal('jobs', 'employer_id', 'worker_id');

-- Arguments: the module, and the columns of the deal, of who is rated and of the score. With the owner's rights, as above.
create function public.weigh_rating() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  rating constant jsonb := to_jsonb(new);
  score constant numeric := (rating ->> tg_argv[3])::numeric;
begin
  perform public.move_reputation(
    (rating ->> tg_argv[2])::uuid, new.rater_id, 'deal_rating',
    case
      when score >= 9 then 24 when score >= 8 then 16 when score >= 6 then 8 when score >= 5 then 0 when score >= 3 then -14
      else -28
    end,
    tg_argv[0], (rating ->> tg_argv[1])::uuid
  );
  return null;
end $$;
create trigger weigh_rating after insert on public.rental_person_ratings for each row when (not new.is_default)
  execute function public.weigh_rating('rentals', 'request_id', 'rated_id', 'score');
create trigger weigh_rating after insert on public.marketplace_ratings for each row
  execute function public.weigh_rating('marketplace', 'offer_id', 'rated_user_id', 'overall');
-- Not before it shows: the change would give a hidden rating away.
create trigger weigh_rating after insert or update of is_visible on public.job_ratings_v2 for each row
  when (new.is_visible and not new.is_default_rating and not new.is_removed)
  execute function public.weigh_rating('jobs', 'engagement_id', 'rated_id', 'overall_score');
