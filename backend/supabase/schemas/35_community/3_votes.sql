-- Votes on what others have posted. They are blind: nobody sees those of others.
create table public.item_reviews (
  id uuid primary key default gen_random_uuid(),
  module public.item_module not null,
  kind public.item_kind not null default 'item',
  item_id uuid not null,
  -- Empty when the account is gone: the vote still counts.
  reviewer_id uuid references public.profiles on delete set null,
  vote text not null check (vote in ('approve', 'reject', 'unsure')),
  weight numeric not null check (weight >= 0),
  is_local boolean not null,
  reason text check (length(reason) <= 500),
  -- Empty until the item is decided, and for ever where somebody was unsure.
  was_correct boolean,
  created_at timestamptz not null default now(),
  unique (module, item_id, kind, reviewer_id)
);
create index on public.item_reviews (reviewer_id, created_at desc);
alter table public.item_reviews enable row level security;
grant select on public.item_reviews to authenticated;
create policy "People see only their own votes" on public.item_reviews for select to authenticated
  using (reviewer_id = (select auth.uid()));

-- What somebody's vote weighs: from 0.5 to 10, and nothing without a level. Screens show it by computeEventVP(), so it
-- is worked out in the same floating-point steps: exact numbers would round some halves the other way.
create function public.vote_power(p_person public.profiles, p_is_local boolean) returns numeric
language sql immutable set search_path = ''
return case when p_person.verification_level = 0 then 0 else round(floor(0.5 + 10 * greatest(0.5, least(10,
  (p_person.reputation + greatest(0, least(200, p_person.trust_rank)))::float8 / 2
  * (array[1, 1.5, 2]::float8[])[p_person.verification_level] * case when p_is_local then 1.3 else 1 end / 200 * 10
)))::numeric / 10, 1) end;

insert into public.app_config (key, value, description) values
  ('fraud_ring_least_score', '50', 'Of a hundred approved posts of one person, so many approved by another make both a ring');

-- Whether somebody is surely one person: an account costs two calls.
create function public.is_checked(p_person public.profiles) returns boolean language sql immutable set search_path = ''
return p_person.verification_level >= 2 or p_person.is_admin or p_person.is_moderator;

-- How much of a threshold the votes of people without a checked identity may fill together: any number of them decides
-- nothing alone. Votes of deleted accounts count among them.
create function public.room_for_light_votes(p_module public.item_module, p_item_id uuid, p_threshold numeric, p_vote text)
returns numeric language sql stable set search_path = ''
return greatest(0, round(p_threshold / 2, 1) - (
  select coalesce(sum(weight), 0)
  from public.item_reviews as cast_vote left join public.profiles as voter on voter.id = reviewer_id
  where module = p_module and kind = 'item' and item_id = p_item_id and vote = p_vote
    and public.is_checked(voter) is not true
));

-- Whether somebody's no can bring a new item before the staff: like a report, it counts no more once staff have found them
-- wrong twice.
create function public.is_credible_refuser(p_person public.profiles) returns boolean language sql stable set search_path = ''
return public.is_checked(p_person) and (
  select count(*) < 2 from public.contribution_points
  where user_id = p_person.id and action_type = 'review_wrong_reject' and not is_undone
    and earned_with is null and created_at > now() - interval '90 days'
);

-- How the votes on something stand: 'approved', 'rejected', or 'pending_consensus' while neither side weighs as much as it
-- takes, or only staff can settle it. Neighbours put a new item up together, but not down against somebody with a checked
-- identity who has posted or approved it: a few quick friends could refuse all that others post. Nor do they put up what
-- three such people refuse, whatever the number of friends who approve it. `p_is_final`: staff had their time, so the
-- larger side has it.
create function public.review_score(
  p_module public.item_module, p_item_id uuid, p_poster_id uuid, p_city_id text, p_threshold numeric,
  p_kind public.item_kind default 'item', p_is_final boolean default false
) returns table (approve_score numeric, reject_score numeric, outcome text) language sql stable set search_path = ''
begin atomic
  select approved, rejected, case
    when approved >= greatest(p_threshold, rejected) and (by_staff ? 'approve' or refusers < 3 or p_is_final) then 'approved'
    when rejected >= p_threshold and (by_staff ? 'reject' or not is_vouched_for or refusers >= 3 and p_is_final) then 'rejected'
    else 'pending_consensus'
  end
  from (
    select
      coalesce(sum(weight) filter (where vote = 'approve'), 0) as approved,
      coalesce(sum(weight) filter (where vote = 'reject'), 0) as rejected,
      coalesce(jsonb_agg(vote) filter (where is_admin or is_moderator and moderator_city_id = p_city_id), '[]') as by_staff,
      count(*) filter (where p_kind = 'item' and vote = 'reject' and public.is_credible_refuser(voter)) as refusers,
      p_kind = 'item' and (
        coalesce(bool_or(vote = 'approve' and public.is_checked(voter)), false)
        or exists (select from public.profiles as poster where id = p_poster_id and public.is_checked(poster))
      ) as is_vouched_for
    from public.item_reviews left join public.profiles as voter on voter.id = reviewer_id
    where module = p_module and kind = p_kind and item_id = p_item_id
  ) as votes;
end;

-- What the clock makes of a post that still waits, null while that is nothing. Staff may have found its refusers wrong elsewhere
-- since its last vote: then it is approved at once. Where only staff could settle the votes and have not in the week since
-- `p_expired_at`, the larger side has it. Most have too few votes for either side, and weighing them takes its time.
create function public.waiting_outcome(
  p_module public.item_module, p_item_id uuid, p_poster_id uuid, p_city_id text, p_threshold numeric, p_expired_at timestamptz
) returns text language sql stable set search_path = ''
return (
  select outcome
  from (select coalesce(p_expired_at <= now() - interval '7 days', false) as is_late) as clock,
    public.review_score(p_module, p_item_id, p_poster_id, p_city_id, p_threshold, p_is_final => is_late)
  where (outcome = 'approved' or outcome = 'rejected' and is_late)
    and exists (
      select from public.item_reviews where module = p_module and kind = 'item' and item_id = p_item_id
      group by vote having sum(weight) >= p_threshold
    )
);

-- What those who refuse a new item or a correction have written, for whoever has sent it.
create function public.refusal_reasons(p_module public.item_module, p_item_id uuid, p_kind public.item_kind default 'item')
returns text language sql stable set search_path = ''
return (
  select string_agg(distinct public.reason_for_people(reason), ' · ') from public.item_reviews
  where module = p_module and kind = p_kind and item_id = p_item_id and vote = 'reject'
);

-- What the poster of a refused item reads: the reason or, where neighbours gave none, what `RefusedNote` says on its page.
create function public.refusal_told(p_poster_id uuid, p_reason text, p_by_staff boolean) returns table (en text, hi text)
language sql stable set search_path = ''
begin atomic
  select en, hi from public.reason_or_support(p_reason) where p_by_staff or public.reason_for_people(p_reason) is not null
  union all
  select
    'Is it real? Post it again.' || case when is_checked then '' else ' Once your ID is checked, a few votes can''t refuse it.' end,
    'असली है? फिर से पोस्ट करें।' || case when is_checked then ''
      else ' आपकी पहचान की जाँच हो जाए, तो कुछ लोगों के वोट इसे रोक नहीं पाएँगे।' end
  from (select exists (select from public.profiles where id = p_poster_id and verification_level >= 2) as is_checked) as poster
  where not p_by_staff and public.reason_for_people(p_reason) is null;
end;

-- What a vote on a new item earns if it proves right: on level 1 half, and in an event's first hour more.
create function public.right_vote_points(p_voter_id uuid, p_module public.item_module, p_item_id uuid)
returns table (deed text, points integer) language sql stable set search_path = ''
begin atomic
  select 'review_correct', case verification_level when 1 then 3 else 5 end from public.profiles where id = p_voter_id
  union all
  select 'review_fast_bonus', 3
  where p_module = 'events' and exists (
    select from public.item_reviews as cast_vote join public.item_posts as post using (module, item_id)
    where module = p_module and item_id = p_item_id and kind = 'item' and reviewer_id = p_voter_id
      and cast_vote.created_at <= post.created_at + interval '1 hour'
  );
end;

-- Casts the caller's vote on something whose row the module has locked, and says how the votes stand then. The module
-- acts on the `outcome`. On a new item a visitor's vote weighs half. Who may vote on another kind, such as a report, the
-- module checks. `cp_if_right` is what a yes or no can still earn.
create function public.review_cast(
  p_module public.item_module, p_item_id uuid, p_poster_id uuid, p_city_id text, p_neighborhood_id text,
  p_threshold numeric, p_vote text, p_reason text default null, p_kind public.item_kind default 'item'
) returns jsonb language plpgsql set search_path = '' as $$
declare
  person constant public.profiles := public.require_actor(1, p_module::text, p_staff_too => true);
  is_visitor constant boolean :=
    p_kind = 'item' and not person.is_admin and person.home_city_id is distinct from p_city_id;
  is_local constant boolean := coalesce(person.home_neighborhood_id = p_neighborhood_id, false);
  power numeric := round(public.vote_power(person, is_local) / case when is_visitor then 2 else 1 end, 1);
begin
  perform public.refuse(case
    when p_vote in ('approve', 'reject', 'unsure') is not true then 'invalid_vote'
    -- The city's staff may vouch for a place that they have added.
    when person.id = p_poster_id and not (p_module = 'discover' and p_kind = 'item' and public.is_moderator(p_city_id))
      then 'cannot_review_own'
    when p_kind = 'item' and not public.knows_reward_program(person.id) then 'reward_terms_required'
  end);
  if p_kind = 'item' and not public.is_checked(person) then
    power := least(power, public.room_for_light_votes(p_module, p_item_id, p_threshold, p_vote));
  end if;
  insert into public.item_reviews (module, kind, item_id, reviewer_id, vote, weight, is_local, reason)
  values (p_module, p_kind, p_item_id, person.id, p_vote, power, is_local, nullif(left(p_reason, 500), ''))
  on conflict do nothing;
  if not found then
    perform public.refuse('already_voted', null, 409, '{"code": "ALREADY_VOTED"}');
  end if;
  return (
    select to_jsonb(score) || jsonb_build_object('ok', true, 'vote_weight', power, 'threshold', p_threshold, 'cp_if_right', (
      select sum(points) from public.right_vote_points(person.id, p_module, p_item_id)
      where p_kind = 'item' and p_vote <> 'unsure' and outcome = 'pending_consensus'
    ))
    from public.review_score(p_module, p_item_id, p_poster_id, p_city_id, p_threshold, p_kind) as score
  );
end $$;

-- Who would have to be in it together, were a decision on a post a trick. For a yes that is the poster and all who approved;
-- for a no only the poster, as whoever else said no can be honest. An account costs two calls, so all posters without a
-- checked identity are one. Null where staff have approved.
create function public.voters_behind(
  p_module public.item_module, p_item_id uuid, p_approved boolean, p_decided_by uuid default null
) returns text[] language plpgsql stable set search_path = '' as $$
declare
  poster constant uuid := (select poster_id from public.module_entries where module = p_module and id = p_item_id);
  who constant text :=
    coalesce((select id::text from public.profiles where id = poster and verification_level >= 2), 'unchecked');
begin
  if not p_approved then return array['no', who]; end if;
  return (
    select case when p_decided_by is null and bool_or(is_admin or is_moderator) is not true
      then array_prepend(who, array_agg(voter.id::text)) end
    from public.item_reviews join public.profiles as voter on voter.id = reviewer_id
    where module = p_module and kind = 'item' and item_id = p_item_id and vote = 'approve'
      and public.is_checked(voter) and reviewer_id is distinct from poster
  );
end $$;

-- Ends the decision on a post: the votes are neither right nor wrong, and earn and cost nothing.
create function public.review_undo(p_module public.item_module, p_item_id uuid) returns void language sql set search_path = ''
begin atomic
  update public.item_reviews set was_correct = null
  where module = p_module and kind = 'item' and item_id = p_item_id and was_correct is not null;
  select public.undo_points(p_module, p_item_id);
end;

-- Marks the votes on something that has been decided as right or wrong. All that a new item earns and costs is given here: to
-- its finder, where it isn't the owner's own, and to its voters, on level 1 half. Whoever decides last settles it: where the
-- opposite had been decided, that is undone first.
create function public.review_settle(
  p_module public.item_module, p_item_id uuid, p_city_id text, p_approved boolean,
  p_kind public.item_kind default 'item', p_finder_id uuid default null, p_decided_by uuid default null
) returns void language sql set search_path = ''
begin atomic
  select public.review_undo(p_module, p_item_id)
  where p_kind = 'item' and (
    exists (
      select from public.item_reviews
      where module = p_module and kind = 'item' and item_id = p_item_id and was_correct <> ((vote = 'approve') = p_approved)
    )
    or exists (
      select from public.contribution_points
      where user_id = p_finder_id and module = p_module and kind = 'item' and item_id = p_item_id and not is_undone
        and action_type ~ case when p_approved then 'pioneer_rejected$' else 'pioneer_approved$' end
    )
  );
  with settled as (
    update public.item_reviews set was_correct = (vote = 'approve') = p_approved
    where module = p_module and kind = p_kind and item_id = p_item_id and vote <> 'unsure' and was_correct is null
    returning reviewer_id, vote, was_correct
  ), deeds (person, deed, points) as (
    select p_finder_id, case p_module when 'discover' then 'discover_' else '' end || deed, points
    from (values (true, 'pioneer_approved', 50), (false, 'pioneer_rejected', -10)) as rule (approved, deed, points)
    where approved = p_approved and p_finder_id is not null
    union all
    select reviewer_id, its.deed, its.points
    from settled, public.right_vote_points(reviewer_id, p_module, p_item_id) as its where was_correct
    union all
    select reviewer_id, deed, round(points * case verification_level when 1 then 0.5 else 1 end)::integer
    from settled join public.profiles on profiles.id = reviewer_id
    join (values ('approve', 'review_wrong_approve', -5), ('reject', 'review_wrong_reject', -2)) as rule (vote, deed, points)
      using (vote)
    where not was_correct
    union all
    -- A moderator's vote has settled what neighbours disagreed on. Of their own place anybody could disagree, to earn it for them.
    select auth.uid(), 'mod_tiebreak', 10
    where p_decided_by is null and public.is_moderator(p_city_id) and (
      select count(distinct vote) = 2 from public.item_reviews
      where module = p_module and kind = 'item' and item_id = p_item_id and vote <> 'unsure' and weight > 0
    )
    and not exists (
      select from public.item_posts where module = p_module and item_id = p_item_id and user_id = auth.uid()
    )
  )
  select count(public.award_points(person, p_module, p_item_id, p_city_id, deed, points, together))
  from deeds, public.voters_behind(p_module, p_item_id, p_approved, p_decided_by) as together
  where p_kind = 'item';
end;

-- How many votes the caller has cast on a module's new items, how many have proved right or wrong, and how many were
-- right, ever and in the running month.
create function public.review_stats(p_module public.item_module)
returns table (
  total integer, decided integer, correct integer, month_total integer, month_decided integer, month_correct integer
) language sql stable set search_path = ''
begin atomic
  select
    count(*)::integer, count(was_correct)::integer, count(*) filter (where was_correct)::integer,
    count(*) filter (where is_new)::integer, count(was_correct) filter (where is_new)::integer,
    count(*) filter (where was_correct and is_new)::integer
  from public.item_reviews, lateral (select created_at >= public.india_month_start() as is_new) as month
  where reviewer_id = auth.uid() and module = p_module and kind = 'item';
end;
grant execute on function public.review_stats to authenticated;
