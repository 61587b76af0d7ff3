-- The ratings that count in every average, and whose opinion each is. Who has rated often counts once, by their own average: a
-- friend who hires somebody twenty times is still one opinion. So are all together who have only just come, or never verified,
-- as one person can be all of them.
create view public.job_shown_ratings with (security_invoker) as
select case when public.is_settled(rater_id) then rater_id end as opinion_of, *
from public.job_ratings_v2 where is_visible and not is_removed;

-- A person's averages as a worker and as an employer, out of 10; null where nobody has rated.
create view public.job_rating_averages with (security_invoker) as
select
  rated_id as user_id, as_worker, sum(total)::integer as total, round(avg(overall), 1) as overall,
  round(avg(skill), 1) as skill, round(avg(punctuality), 1) as punctuality, round(avg(communication), 1) as communication,
  round(avg(professionalism), 1) as professionalism, round(avg(value), 1) as value, round(avg(payment), 1) as payment,
  round(avg(respect), 1) as respect, round(avg(clarity), 1) as clarity, round(avg(environment), 1) as environment
from (
  select
    rated_id, rating_direction = 'employer_rates_worker' as as_worker, count(*) as total, avg(overall_score) as overall,
    avg(score_skill) as skill, avg(score_punctuality) as punctuality, avg(score_communication) as communication,
    avg(score_professionalism) as professionalism, avg(score_value) as value, avg(score_payment_reliability) as payment,
    avg(score_respectfulness) as respect, avg(score_clarity) as clarity, avg(score_work_environment) as environment
  from public.job_shown_ratings group by rated_id, rating_direction, opinion_of
) as by_rater
group by rated_id, as_worker;

-- Counts everything anew, so that the figures can't drift from the rows behind them.
create function public.refresh_worker_figures(p_user_id uuid) returns void language plpgsql set search_path = '' as $$
begin
  perform from public.job_worker_profiles where user_id = p_user_id for no key update;
  update public.job_worker_profiles as worker
  set
    total_ratings = coalesce(rated.total, 0),
    rating_overall = public.job_adjusted_rating(
      rated.overall, (select rating_adjustment from public.job_employer_profiles where user_id = p_user_id)
    ),
    rating_skill = coalesce(rated.skill, 0), rating_punctuality = coalesce(rated.punctuality, 0),
    rating_communication = coalesce(rated.communication, 0), rating_professionalism = coalesce(rated.professionalism, 0),
    rating_value = coalesce(rated.value, 0),
    total_jobs_completed = done.jobs, repeat_hire_rate = done.came_back,
    scored_jobs = done.scored, settled_employers = done.settled,
    response_rate = (
      select avg(worker_answered::integer) from public.hire_conversations where worker_id = p_user_id
    )
  from (
    select
      coalesce(sum(jobs), 0) as jobs, avg((jobs > 1)::integer) as came_back, coalesce(sum(least(jobs, 2)), 0) as scored,
      count(*) filter (where public.is_settled(employer_id)) as settled
    from (
      select employer_id, count(*) as jobs from public.job_engagements where worker_id = p_user_id and status = 'completed'
      group by employer_id
    ) as by_employer
  ) as done
  left join public.job_rating_averages as rated on rated.user_id = p_user_id and rated.as_worker
  where worker.user_id = p_user_id;

  update public.job_worker_skills as skill
  set (jobs_completed, total_ratings, rating) = (
    select coalesce(sum(jobs), 0), coalesce(sum(ratings), 0), coalesce(avg(score), 0)
    from (
      select count(*) as jobs, count(rated.id) as ratings, avg(rated.overall_score) as score
      from public.job_engagements as engagement
      left join public.job_shown_ratings as rated on rated.engagement_id = engagement.id and rated.rated_id = p_user_id
      where engagement.skill_id = skill.id and engagement.status = 'completed'
      group by case when public.is_settled(employer_id) then employer_id end
    ) as by_employer
  )
  where skill.user_id = p_user_id;
end $$;

create function public.refresh_employer_figures(p_user_id uuid) returns void language plpgsql set search_path = '' as $$
begin
  insert into public.job_employer_profiles (user_id) select id from public.profiles where id = p_user_id on conflict do nothing;
  perform from public.job_employer_profiles where user_id = p_user_id for no key update;
  update public.job_employer_profiles
  set
    total_hires = (select count(*) from public.job_engagements where employer_id = p_user_id and status <> 'cancelled'),
    (total_ratings, rating_overall) = (
      select coalesce(total, 0), public.job_adjusted_rating(overall, rating_adjustment)
      from (select) as always left join public.job_rating_averages as rated on rated.user_id = p_user_id and not as_worker
    )
  where user_id = p_user_id;
end $$;

-- Both have the owner's rights, as they write the other person's figures.
create function public.count_engagement() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.refresh_worker_figures(new.worker_id);
  perform public.refresh_employer_figures(new.employer_id);
  return null;
end $$;
create trigger count_engagement after insert or update of status, is_rated on public.job_engagements
  for each row execute function public.count_engagement();

create function public.count_removed_rating() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  case new.rating_direction
    when 'employer_rates_worker' then perform public.refresh_worker_figures(new.rated_id);
    else perform public.refresh_employer_figures(new.rated_id);
  end case;
  return null;
end $$;
create trigger count_removed_rating after update of is_removed on public.job_ratings_v2
  for each row execute function public.count_removed_rating();

-- Whatever a side says or decides counts, but not the opening card nor the lines of the system.
create function public.count_hire_message() returns trigger language plpgsql set search_path = '' as $$
begin
  update public.hire_conversations set employer_wrote_at = now()
  where id = new.conversation_id and employer_wrote_at is null and employer_id = new.sender_id;
  update public.hire_conversations set worker_answered = true
  where id = new.conversation_id and employer_wrote_at is not null and worker_answered is not true and worker_id = new.sender_id;
  if found then
    perform public.refresh_worker_figures(new.sender_id);
  end if;
  return null;
end $$;
create trigger count_hire_message after insert on public.hire_messages for each row
  when (new.message_type not in ('job_context', 'system', 'rating_prompt')) execute function public.count_hire_message();

-- A worker has a day to answer. A later answer still counts, and so does who comes to work without a word. "Thanks for applying"
-- to somebody declined asks for none.
create function public.count_unanswered_enquiries() returns integer language plpgsql set search_path = '' as $$
declare
  workers uuid[];
begin
  with late as (
    update public.hire_conversations set worker_answered = exists (
      select from public.job_engagements where conversation_id = hire_conversations.id and status = 'completed'
    ) where id in (
      select id from public.hire_conversations
      where worker_answered is null and employer_wrote_at <= now() - interval '1 day' and not exists (
        select from public.job_applications_v2 as application where application.id = application_id and status = 'rejected'
      ) and not exists (
        select from public.job_engagements
        where conversation_id = hire_conversations.id and status in ('active', 'disputed')
      )
      limit 100 for no key update skip locked
    ) returning worker_id
  )
  select array_agg(distinct worker_id order by worker_id) into workers from late;
  perform public.refresh_worker_figures(worker) from unnest(workers) as worker;
  return coalesce(cardinality(workers), 0);
end $$;
insert into public.timed_jobs (name, every) values ('count_unanswered_enquiries', '1 hour');

-- The badge beside a name counts to 5.
create function public.job_rating_share(p_user_id uuid) returns jsonb language sql stable set search_path = ''
return (
  select jsonb_build_object(
    'avg_5', round(avg(overall) / 2, 2), 'count', sum(total),
    'axes', (
      select jsonb_object_agg(key, average) from (
        select key, round(avg(score) / 2, 2) as average
        from (
          select key, avg(value::numeric) as score
          from public.job_shown_ratings, jsonb_each(scores) where rated_id = p_user_id
          group by key, opinion_of
        ) as by_rater
        group by key
      ) as aspect
    )
  )
  from (
    select avg(overall_score) as overall, count(*) as total from public.job_shown_ratings where rated_id = p_user_id
    group by opinion_of
  ) as by_rater
);
insert into public.rating_sources values ('jobs', 'job_rating_share');

create function public.job_activity_counts(p_user_id uuid) returns jsonb language sql stable set search_path = ''
return jsonb_build_object(
  'jobs_posted', (select count(*) from public.job_cards_v2 where employer_id = p_user_id and status <> 'removed'),
  'jobs_completed', public.count_completed_engagements(p_user_id)
);
insert into public.activity_sources values ('job_activity_counts');
