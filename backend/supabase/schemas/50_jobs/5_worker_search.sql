-- Whether a worker's rate is within a budget. A month is compared with a day or an hour; where the two can't be, as a
-- wage and a price for each piece, the budget rules nobody out.
create function public.job_is_within(p_asked bigint, p_per text, p_budget bigint, p_budget_per text) returns boolean
language sql immutable
return case
  when p_asked is null or p_budget is null then true
  when coalesce(p_budget_per, p_per) = p_per then p_asked <= p_budget
  when array[p_per, p_budget_per] <@ '{per_hour,per_day,per_month}'
    then public.job_daily_paise(p_asked, p_per) <= public.job_daily_paise(p_budget, p_budget_per)
  else true
end;

-- Who has agreed to work today. Who was hired last evening comes today, as most name no day. By the month only a full-time job
-- fills somebody's day, as cooks and maids have several homes; and after a month without a word it binds nobody any more. What an
-- employer has entered by hand has no chat, and nobody else has agreed to it.
create view public.job_busy_workers with (security_invoker) as
select work.worker_id
from public.job_engagements as work
join public.hire_conversations as talk on talk.id = conversation_id
left join public.job_cards_v2 as card on card.id = talk.job_card_id
where work.status = 'active' and first_confirmed_at is null and case
  when card.job_type = 'full_time' and (work.job_card_id is not null or work.pay_unit = 'per_month') then
    coalesce(work.start_date <= public.india_day(), true) and (
      greatest(work.start_date, running_since) > now() - interval '30 days'
      or public.chat_last_word('hire', conversation_id) > now() - interval '30 days'
    )
  when work.pay_unit = 'per_month' then false
  else coalesce(work.start_date = public.india_day(), running_since > now() - interval '2 days')
end;

-- Who looks for work and says so, was here within a month and has none today.
create view public.job_free_workers with (security_invoker) as
select user_id
from public.job_worker_profiles as worker left join public.presence as here using (user_id)
where is_active and available_now and greatest(last_active_at, seen_at) > now() - interval '30 days'
  and not exists (select from public.job_busy_workers where worker_id = user_id);

create function public.job_is_free(p_worker_id uuid) returns boolean language sql stable set search_path = ''
return exists (select from public.job_free_workers where user_id = p_worker_id);

-- The skill of a worker that answers a search, with its pay: it heads their row. Who has a role that the words mean is
-- found by no other. (Without a search path of its own, so that it is inlined.)
create function public.job_answering_skill(
  p_worker_profile_id uuid, p_category_group text, p_role text, p_skill_levels text[], p_meant text[]
) returns table (
  category_group text, role text, experience_months integer, pay_from bigint, pay_to bigint, pay_per text
) language sql stable
begin atomic
  select
    skill.category_group, skill.role, skill.experience_months,
    case when skill.pay_min_paise is null then worker.expected_pay_min_paise else skill.pay_min_paise end,
    case when skill.pay_min_paise is null then worker.expected_pay_max_paise else skill.pay_max_paise end,
    case when skill.pay_min_paise is null then worker.expected_pay_unit else coalesce(skill.pay_unit, 'per_day') end
  from public.job_worker_skills as skill join public.job_worker_profiles as worker on worker.id = worker_profile_id
  where worker_profile_id = p_worker_profile_id and is_enabled
    and (p_category_group is null or skill.category_group = p_category_group)
    and (p_role is null or skill.role = p_role)
    and (p_skill_levels is null or skill_level_self = any (p_skill_levels))
    and (skill.role = any (p_meant) or not exists (
      select from public.job_worker_skills as other
      where other.worker_profile_id = p_worker_profile_id and other.is_enabled and other.role = any (p_meant)
    ))
  order by is_primary desc, skill.created_at limit 1;
end;

-- Runs with the owner's rights, for positions and the people's marks. Ratings are asked for in stars out of 5. As in
-- job_v3_search_cards(), the order 'smart' looks at the best matches in batches of 500, and `total_count` counts those.
create function public.job_v3_search_workers(
  p_city_id text, p_category_group text default null, p_role text default null, p_neighborhood_ids text[] default null,
  p_job_types text[] default null, p_max_pay_paise bigint default null, p_skill_levels text[] default null,
  p_languages text[] default null, p_work_hours text[] default null, p_min_experience_months integer default null,
  p_qualification text default null, p_gender text default null, p_available_now boolean default false,
  p_verified_only boolean default false, p_min_rating numeric default null, p_min_jobs integer default null,
  p_q text default null, p_lat float8 default null, p_lng float8 default null, p_max_distance_km numeric default null,
  p_sort text default 'smart', p_limit integer default 20, p_offset integer default 0, p_scope text default null,
  p_pay_unit text default null
) returns jsonb language plpgsql stable security definer set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  batch constant integer := 500;
  page_size constant integer := least(greatest(p_limit, 0), 100);
  skipped constant integer := least(greatest(p_offset, 0), 100000);
  by_batch constant boolean := coalesce(p_sort, '') not in ('recent', 'pay_high', 'near', 'rating');
  most constant integer := case when by_batch then ((skipped + page_size) / batch + 1) * batch end;
  hits uuid[] := public.search_found('workers', p_city_id, p_q);
  meant text[] := public.job_meant_roles(p_q);
  blocked constant uuid[] := public.blocked_people(); -- asked once, and not for each worker
begin
  if hits is not null then
    hits := hits || array(select worker_profile_id from public.job_worker_skills where is_enabled and role = any (meant));
    meant := meant || public.search_roles(p_q);
  end if;
  return (
    with matches as (
      select found.*, row_number() over () as nth
      -- Those who have said all that is asked for often fill the batches alone. The others are then never looked up.
      from unnest(case when by_batch then '{f,t}' else '{null}' end::boolean[]) as comes_last
      cross join lateral (
        select worker.id, user_id, skill_score, last_active_at, rating_overall, km, is_unsaid, answer.pay_from,
          answer.pay_to, answer.pay_per
        from public.job_listed_workers as worker
        -- Left joins, so that people and skills are looked up only where they decide.
        left join public.profiles as person on person.id = worker.user_id
        left join lateral public.job_answering_skill(worker.id, p_category_group, p_role, p_skill_levels, meant) as answer
          on p_sort = 'pay_high' or p_max_pay_paise is not null or p_min_experience_months is not null
        cross join lateral (
          select case when p_lat is not null then
            public.job_coarse_km(p_lat, p_lng, worker.last_latitude, worker.last_longitude)
          end as km, greatest(nullif(worker.total_experience_months, 0), answer.experience_months) as months
        ) as known
        -- Most workers are never asked for their years or their schooling. Who hasn't said may fit, and comes last.
        cross join lateral (
          select (p_lat is not null and p_max_distance_km is not null and km is null)
            or (coalesce(p_min_experience_months, 0) > 0 and months is null)
            or (public.job_qualification_rank(p_qualification) > 0 and worker.highest_qualification = 'not_specified')
            as is_unsaid
        ) as asked
        where worker.city_id = p_city_id and (hits is null or worker.id = any (hits)) and worker.user_id <> all (blocked)
          and worker.id in (
            select worker_profile_id from public.job_worker_skills
            where is_enabled and (p_category_group is null or category_group = p_category_group)
              and (p_role is null or role = p_role)
              and (p_skill_levels is null or skill_level_self = any (p_skill_levels))
          )
          and (meant = '{}' or exists (
            select from public.job_answering_skill(worker.id, p_category_group, p_role, p_skill_levels, meant)
          ))
          and (p_scope is null or worker.scope = p_scope)
          and (p_neighborhood_ids is null or worker.neighborhood_id is null or worker.neighborhood_id = any (p_neighborhood_ids))
          and (p_job_types is null or worker.available_for && p_job_types)
          and (p_max_pay_paise is null or public.job_is_within(answer.pay_from, answer.pay_per, p_max_pay_paise, p_pay_unit))
          and (p_languages is null or worker.languages && p_languages)
          and (p_work_hours is null or worker.work_hours = 'flexible' or worker.work_hours = any (p_work_hours))
          and (p_min_experience_months is null or coalesce(months >= p_min_experience_months, true))
          and (p_qualification is null or worker.highest_qualification = 'not_specified'
            or public.job_qualification_rank(worker.highest_qualification) >= public.job_qualification_rank(p_qualification))
          and (p_gender is null or p_gender = 'any' or person.gender = p_gender)
          and (p_available_now is not true or worker.user_id in (select user_id from public.job_free_workers))
          and (p_verified_only is not true or person.verification_level >= 2)
          and (p_min_rating is null or worker.rating_overall >= 2 * p_min_rating)
          and (p_min_jobs is null or worker.total_jobs_completed >= p_min_jobs)
          and (p_max_distance_km is null or coalesce(km <= p_max_distance_km, true))
          and coalesce(is_unsaid = comes_last, true)
        order by skill_score desc, worker.id
        limit most
      ) as found
      limit most
    ), page as (
      select id, km, row_number() over () as place from (
        select id, km from matches
        order by
          is_unsaid,
          case when by_batch then (nth - 1) / batch end,
          case p_sort
            when 'recent' then extract(epoch from last_active_at)
            when 'pay_high' then public.job_daily_paise(coalesce(pay_to, pay_from), pay_per)
            when 'near' then -km
            when 'rating' then rating_overall
            else skill_score + 15 * public.job_is_free(user_id)::integer + greatest(0, 15 - coalesce(km, 15))
          end desc nulls last,
          nth
        limit page_size offset skipped
      ) as ordered
    )
    select coalesce(jsonb_agg(jsonb_build_object(
      'worker_profile_id', worker.id, 'user_id', user_id, 'full_name', full_name, 'avatar_url', avatar_url,
      'neighborhood_id', neighborhood_id, 'headline_group', category_group, 'headline_role', role,
      'all_roles', array(
        select role from public.job_worker_skills where worker_profile_id = worker.id and is_enabled
        order by is_primary desc, created_at
      ),
      'expected_pay_min_paise', pay_from, 'expected_pay_max_paise', pay_to, 'expected_pay_unit', pay_per,
      'total_experience_months', greatest(nullif(total_experience_months, 0), experience_months),
      'verification_level', 'L' || verification_level,
      'available_now', is_free, 'rating_overall', rating_overall, 'total_ratings', total_ratings,
      'total_jobs_completed', total_jobs_completed, 'skill_score', skill_score, 'distance_km', km,
      'is_me', coalesce(user_id = auth.uid(), false), 'is_unlocked', public.job_worker_is_open(worker.id),
      'total_count', (select count(*) from matches),
      'why', array_remove(array[
        case when p_role is not null then 'does_this_work' when hits is not null then 'matches_search' end,
        case when km <= 2 then 'very_near' when neighborhood_id = any (p_neighborhood_ids) then 'your_area' end,
        case when is_free then 'available_now' end,
        case when rating_overall >= 8.5 then 'top_rated' end,
        case when total_jobs_completed >= 3 then 'experienced_here' end,
        case when repeat_hire_rate > 0 then 'rehired_before' end,
        case when verification_level >= 2 then 'id_verified' end,
        case when response_rate >= 0.8 then 'replies_fast' end,
        case when work_photos <> '[]' then 'has_work_photos' end
      ], null)
    ) order by place), '[]')
    from page join public.job_worker_profiles as worker using (id) join public.authors as person on person.id = user_id
    cross join lateral public.job_answering_skill(worker.id, p_category_group, p_role, p_skill_levels, meant) as answer
    cross join lateral public.job_is_free(user_id) as is_free
  );
end $$;

-- Outside the search itself a level is a number.
create function public.job_plain_worker_rows(p_rows jsonb) returns jsonb language sql immutable set search_path = ''
return (
  select coalesce(jsonb_agg(
    worker || jsonb_build_object('verification_level', substr(worker ->> 'verification_level', 2)::integer)
  ), '[]')
  from jsonb_array_elements(p_rows) as worker
);

-- The other doors to the same search. They run with the owner's rights, to reach the function above.
create function public.job_v2_advanced_search_workers(
  p_city_id text, p_category_group text default null, p_role text default null, p_neighborhood_id text default null,
  p_min_rating numeric default null, p_min_jobs integer default null, p_skill_level text default null,
  p_language text default null, p_available_now boolean default null, p_scope text default null, p_q text default null,
  p_lat float8 default null, p_lng float8 default null, p_max_distance_km numeric default null,
  p_sort_by text default 'distance', p_limit integer default 20, p_offset integer default 0
) returns jsonb language sql stable security definer set search_path = ''
return public.job_plain_worker_rows(public.job_v3_search_workers(
  p_city_id, p_category_group, p_role, string_to_array(p_neighborhood_id, ','),
  p_skill_levels => string_to_array(p_skill_level, ','), p_languages => string_to_array(p_language, ','),
  p_available_now => p_available_now, p_min_rating => p_min_rating, p_min_jobs => p_min_jobs, p_q => p_q, p_lat => p_lat,
  p_lng => p_lng, p_max_distance_km => p_max_distance_km, p_sort => replace(p_sort_by, 'distance', 'near'),
  p_limit => p_limit, p_offset => p_offset, p_scope => p_scope
));

create function public.job_v2_list_workers(
  p_city_id text, p_category_group text default null, p_role text default null, p_neighborhood_id text default null,
  p_q text default null, p_limit integer default 20, p_offset integer default 0, p_lat float8 default null,
  p_lng float8 default null
) returns jsonb language sql stable set search_path = ''
return public.job_v2_advanced_search_workers(
  p_city_id, p_category_group, p_role, p_neighborhood_id, p_q => p_q, p_lat => p_lat, p_lng => p_lng,
  p_sort_by => 'smart', p_limit => p_limit, p_offset => p_offset
);

-- For a card's employer: workers of its role, then of its group, who have neither applied nor been invited.
create function public.job_v3_suggest_workers(p_card_id uuid, p_limit integer default 10) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  card public.job_cards_v2;
  -- Those left out below may all be among the best.
  enough constant bigint := greatest(p_limit, 0) + 1
    + (select count(*) from public.job_applications_v2 where job_card_id = p_card_id);
  wanted_role text;
  best jsonb := '[]'::jsonb;
begin
  select * into card from public.job_cards_v2 where id = p_card_id and employer_id = auth.uid();
  perform public.refuse(case when card.id is null then 'not_your_job' end);
  for wanted_role in select unnest(array[card.role, null]) loop
    exit when jsonb_array_length(best) >= p_limit;
    best := best || (
      select coalesce(jsonb_agg(worker order by nth), '[]') from (
        select nth, worker || jsonb_build_object(
          'why', case when fits then '["fits_this_job"]' else '[]'::jsonb end || (worker -> 'why') - 'does_this_work',
          'already_invited', exists (
            select from public.job_invitations where job_card_id = card.id and worker_user_id = person_id
          )
        ) as worker
        from jsonb_array_elements(public.job_v3_search_workers(
          card.city_id, card.category_group, wanted_role, p_gender => card.gender_preference, p_lat => card.latitude,
          p_lng => card.longitude, p_limit => least(enough, 100)::integer
        )) with ordinality as listed (worker, nth),
        lateral (select (worker ->> 'user_id')::uuid as person_id, wanted_role is not null as fits) as known
        where person_id <> card.employer_id and (fits or not worker -> 'all_roles' ? card.role)
          and not exists (select from public.job_applications_v2 where job_card_id = card.id and applicant_id = person_id)
        order by nth limit greatest(p_limit - jsonb_array_length(best), 0)
      ) as listed
    );
  end loop;
  return best;
end $$;

grant execute on function public.job_v3_search_workers, public.job_v2_advanced_search_workers, public.job_v2_list_workers
  to anon, authenticated;
grant execute on function public.job_v3_suggest_workers to authenticated;
