-- How suspect somebody is, from 0 to 100: each factor adds its points for every time, up to its most.
create view public.fraud_factors (factor, points, most, wording) with (security_invoker) as
values
  ('banned', 100, 100, 'The account is banned'),
  ('open_case', 30, 30, 'Member of an open fraud case'),
  ('shared_payee', 30, 30, 'Withdraws to an account that somebody else uses too'),
  ('penalized', 10, 20, 'Warned or penalised in a fraud case'),
  ('strike', 10, 30, 'A post removed or a report upheld in the last 180 days'),
  ('wrong_vote', 3, 30, 'A vote that proved wrong in the last 180 days, where more than one in five did'),
  ('same_voters', 3, 60, 'A post that always the same people have approved, in the last 180 days'),
  ('own_circle', 30, 30, 'Five posts or more within 35 days that nearly only a few friends approve'),
  ('same_fixer', 30, 30, 'Fifteen corrections by one person that one other has approved within 30 days');

-- Friends who invent posts approve them for each other, and hardly anybody else does. Of those who have posted five or more in
-- 35 days this names whose voters come back, each for two of the posts or more on average, while more people are missing
-- than came: they usually approve one of so many posts, and have approved none. In a village nobody is missing, and in a big city
-- hardly any voter comes back. What is usual shows in the posts of others than the scout's own voters, or friends in a small town
-- would set it themselves.
-- This holds only while the review queue shows everybody the whole city: sorted by neighbourhood, it would make honest
-- neighbours look like a ring.
create materialized view public.own_circles (user_id) as
with approvals as (
  select earned.city_id, user_id as scout, reviewer_id as voter
  from public.contribution_points as earned join public.item_reviews using (module, kind, item_id)
  join public.profiles as person on person.id = reviewer_id
  where action_type ~ 'pioneer_approved$' and not is_undone
    and vote = 'approve' and public.is_checked(person) and reviewer_id <> user_id
    and earned.created_at > now() - interval '35 days' -- a month, until it is paid
), posted as (
  select city_id, user_id as scout, count(*) as posts from public.contribution_points
  where action_type ~ 'pioneer_approved$' and not is_undone and created_at > now() - interval '35 days'
  group by city_id, user_id
), habits as (
  -- Which part of a scout's posts somebody approves, and which of all scouts' posts together.
  select *, sum(part) over (partition by city_id, voter) as of_all
  from (
    select city_id, scout, voter, count(*)::float8 / posts as part
    from approvals join posted using (city_id, scout) group by city_id, scout, voter, posts
  ) as habit
), voters as materialized (
  select distinct city_id, voter, of_all from habits
), scouts as materialized (
  -- A row each, as every suspect looks some of them up.
  select city_id, scout, array_agg(voter) as voters, array_agg(part) as parts, array_agg(of_all) as parts_of_all
  from habits group by city_id, scout
), suspects as materialized (
  select *, (select nullif(count(*), 0) from posted where city_id = suspect.city_id and scout <> all (circle)) as others
  from (
    select city_id, scout, posts, array_agg(distinct voter) || scout as circle
    from approvals join posted using (city_id, scout)
    where posts >= 5 group by city_id, scout, posts having count(*) >= 2 * count(distinct voter)
  ) as suspect
)
select distinct scout from suspects as suspect
where cardinality(circle) <= (
  select sum(missed) from (
    select 1 - exp(-posts * of_all / others) as missed from voters
    where city_id = suspect.city_id and voter <> all (circle)
    union all
    -- The posts of the circle's own members don't count.
    select exp(-posts * of_all / others) - exp(-posts * (of_all - sum(part)) / others)
    from scouts, unnest(voters, parts, parts_of_all) as own (voter, part, of_all)
    where city_id = suspect.city_id and scout = any (circle) and voter <> all (circle) group by voter, of_all
  ) as strangers
);
create unique index on public.own_circles (user_id);

create function public.find_own_circles() returns integer language plpgsql set search_path = '' as $$
begin
  refresh materialized view concurrently public.own_circles;
  return 0;
end $$;
insert into public.timed_jobs (name, every) values ('find_own_circles', '6 hours');

create view public.fraud_signals (user_id, factor) with (security_invoker) as
select id, 'banned'::text from public.profiles where is_banned
union all
select user_id, 'open_case' from public.fraud_case_members join public.fraud_cases on id = case_id where status = 'open'
union all
select user_id, 'shared_payee' from public.inr_withdraw_requests as own
where exists (
  select from public.inr_withdraw_requests where destination_hash = own.destination_hash and user_id <> own.user_id
)
union all
select target_id, 'penalized' from public.fraud_actions where executed_at is not null and action_type in ('warn', 'deduct_cp')
union all
select user_id, 'strike' from public.standing_changes where is_strike and created_at > now() - interval '180 days'
union all
select reviewer_id, 'wrong_vote'
from (
  select reviewer_id, count(*) as votes, count(*) filter (where not was_correct) as wrong
  from public.item_reviews
  where kind = 'item' and was_correct is not null and created_at > now() - interval '180 days'
  group by reviewer_id
) as voter, generate_series(1, wrong) where 5 * wrong > votes -- everybody errs now and then
union all
select user_id, 'same_voters' from public.contribution_points
where points = 0 and not earned_with && '{no,unchecked}' and created_at > now() - interval '180 days'
union all
select user_id, 'own_circle' from public.own_circles
union all
select person, 'same_fixer'
from (
  select decided_by, fixer from (
    select decided_by, corrector_id as fixer from public.discover_corrections
    where status = 'approved' and decided_at > now() - interval '30 days'
    union all
    select decided_by, enricher_id from public.event_corrections
    where status = 'approved' and decided_at > now() - interval '30 days'
  ) as fixes
  where decided_by is not null and fixer is not null
  group by decided_by, fixer having count(*) >= 15
) as pair, unnest(array[decided_by, fixer]) as person;

create view public.fraud_scores (user_id, score) with (security_invoker) as
select user_id, least(100, sum(least(most, points * times)))::integer
from (select user_id, factor, count(*) as times from public.fraud_signals group by user_id, factor) as seen
join public.fraud_factors using (factor)
group by user_id;

create function public.fraud_score(p_user_id uuid) returns integer language sql stable set search_path = ''
return coalesce((select score from public.fraud_scores where user_id = p_user_id), 0);

create function public.fraud_standing(p_person public.profiles, p_score integer) returns jsonb language sql stable set search_path = ''
return jsonb_build_object(
  'user_id', p_person.id, 'full_name', p_person.full_name, 'home_city_id', p_person.home_city_id,
  'verification_level', p_person.verification_level, 'is_banned', p_person.is_banned, 'fraud_score', p_score,
  'band', (array['low', 'medium', 'high', 'critical'])[1 + width_bucket(p_score, array[30, 55, 80])]
);

-- These run with the owner's rights, as what they read is closed.
create function public.admin_fraud_formula() returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return jsonb_build_object(
    'ok', true, 'range', '0–100',
    'bands', '{"low": "0–29", "medium": "30–54", "high": "55–79", "critical": "80–100"}'::jsonb,
    'factors', array(
      select format('%s: +%s', wording, points) || case when most > points then format(' each, up to %s', most) else '' end
      from public.fraud_factors
    ),
    'note', 'The score is a hint for where to look. It freezes and blocks nothing by itself.'
  );
end $$;

create function public.admin_fraud_list(
  p_city_id text default null, p_min_score integer default 0, p_limit integer default 50, p_offset integer default 0
) returns jsonb language plpgsql stable security definer
set search_path = '' set plan_cache_mode = force_custom_plan as $$
begin
  perform public.require_admin();
  return jsonb_build_object('ok', true, 'items', array(
    select public.fraud_standing(person, coalesce(score, 0))
    from public.profiles as person left join public.fraud_scores on user_id = person.id
    where (p_city_id is null or home_city_id = p_city_id) and (coalesce(p_min_score, 0) <= 0 or score >= p_min_score)
    order by score desc nulls last, person.id
    limit least(p_limit, 200) offset p_offset
  ));
end $$;

create function public.admin_fraud_user(p_user_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  person public.profiles;
begin
  perform public.require_admin();
  select * into person from public.profiles where id = p_user_id;
  if not found then perform public.refuse('person_not_found', 'There is no such person.', 404); end if;
  return public.fraud_standing(person, public.fraud_score(person.id)) || jsonb_build_object('ok', true, 'signals', (
    select coalesce(jsonb_object_agg(factor, times), '{}')
    from (select factor, count(*) as times from public.fraud_signals where user_id = p_user_id group by factor) as seen
  ));
end $$;

create function public.admin_warn_users(p_user_ids uuid[], p_title text, p_message text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  told uuid[];
begin
  perform public.require_admin();
  if coalesce(trim(p_title), '') = '' or coalesce(trim(p_message), '') = '' then
    perform public.refuse('warning_empty', 'A warning needs a title and a message.');
  end if;
  if public.is_repeat() then return jsonb_build_object('ok', true, 'warned', cardinality(p_user_ids)); end if;
  told := public.notify_many(
    p_user_ids, 'account_security', 'admin_warning', p_title, p_message,
    case p_title when 'Warning from Nuvato' then 'Nuvato की ओर से चेतावनी' end,
    -- The console's own sentence. Whatever else an admin writes is read as it stands.
    case p_message when 'Your recent activity is under review. Please follow community guidelines.'
      then 'आपने हाल में जो किया, उसकी जाँच हो रही है। कृपया नियम मानें।' end,
    p_priority => 'high'
  );
  if cardinality(told) = 0 then perform public.refuse('person_not_found', 'There is no such person.', 404); end if;
  perform public.audit('fraud', 'warn', id::text, id, p_message) from public.profiles where id = any (p_user_ids);
  return jsonb_build_object('ok', true, 'warned', cardinality(told));
end $$;

-- The cities in which people live, with how many.
create function public.admin_distinct_cities() returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return jsonb_build_object('ok', true, 'cities', array(
    select jsonb_build_object('city_id', home_city_id, 'n', count(*)) from public.profiles
    where home_city_id is not null group by home_city_id order by count(*) desc, home_city_id
  ));
end $$;

grant execute on function
  public.admin_fraud_formula, public.admin_fraud_list, public.admin_fraud_user, public.admin_warn_users,
  public.admin_distinct_cities
to authenticated;
