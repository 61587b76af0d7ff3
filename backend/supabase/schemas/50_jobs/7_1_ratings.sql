-- The granted procedures of the 7_ files run with the owner's rights: each of them reads or writes the other side's rows.

-- Whatever changes between an employer and a worker (an application, a deal, a confirmation, a rating) takes this lock
-- first and reads after it, so two changes at once pass one by one and can't wait for each other.
create function public.lock_hiring(p_employer_id uuid, p_worker_id uuid) returns void language sql set search_path = ''
return pg_advisory_xact_lock(hashtextextended(concat('hiring ', p_employer_id, ' ', p_worker_id), 0));

-- The caller's engagement, under that lock.
create function public.take_engagement(p_engagement_id uuid) returns public.job_engagements
language plpgsql set search_path = '' as $$
declare
  engagement public.job_engagements;
begin
  perform public.require_actor(p_on_hold_too => true);
  perform public.lock_hiring(employer_id, worker_id) from public.job_engagements
  where id = p_engagement_id and auth.uid() in (employer_id, worker_id);
  perform public.refuse(case when not found then 'engagement_not_found' end, p_status => 404);
  select * into engagement from public.job_engagements where id = p_engagement_id;
  return engagement;
end $$;

create function public.job_rating_window() returns interval language sql immutable set search_path = ''
return interval '7 days';

-- The role's own questions, else the group's, else the fallback.
create function public.job_rating_questions(p_rater_role text, p_category_group text, p_role text) returns jsonb
language sql stable set search_path = ''
return (
  select jsonb_build_object('scope_key', scope_key, 'role_key', role_key, 'parameters', parameters)
  from public.app_rating_schemas
  where module = 'jobs' and rater_role = p_rater_role and active
    and (scope_key is null or scope_key = p_category_group) and (role_key is null or role_key = p_role)
  order by role_key is null, scope_key is null limit 1
);

create function public.job_v3_rating_schema(p_rater_role text, p_category_group text default null, p_role text default null)
returns jsonb language sql stable security definer set search_path = ''
return coalesce(
  '{"ok": true}' || public.job_rating_questions(p_rater_role, p_category_group, p_role), public.refusal('no_schema')
);

-- Where the caller's rating of an engagement stands; null until it can be rated.
create function public.job_rating_state(p_engagement public.job_engagements) returns jsonb
language sql stable set search_path = ''
return (
  select jsonb_build_object(
    'i_have_rated', mine.id is not null, 'my_overall', mine.overall_score, 'closes_at', closes_at,
    'window_open', closes_at > now(), 'can_rate', mine.id is null and closes_at > now(),
    'both_rated', p_engagement.is_rated and mine.id is not null,
    'state', case when mine.id is not null then 'already_rated' when closes_at > now() then 'open' else 'expired' end
  )
  from (select p_engagement.rating_opens_at + public.job_rating_window() as closes_at) as time_left
  left join public.job_ratings_v2 as mine
    on mine.engagement_id = p_engagement.id and mine.rater_id = auth.uid() and not mine.is_default_rating
  where closes_at is not null
);

create function public.job_v2_get_engagement_rating_status(p_engagement_id uuid) returns jsonb
language sql stable security definer set search_path = ''
return (
  select public.job_rating_state(engagement) from public.job_engagements as engagement
  where id = p_engagement_id and auth.uid() in (employer_id, worker_id)
);

create function public.job_v3_engagement_rating_schema(p_engagement_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  engagement public.job_engagements;
  is_employer boolean;
  questions jsonb;
  state jsonb;
begin
  engagement := public.take_engagement(p_engagement_id);
  is_employer := engagement.employer_id is not distinct from auth.uid();
  state := public.job_rating_state(engagement);
  questions := public.job_rating_questions(
    case when is_employer then 'employer' else 'worker' end, engagement.category_group, engagement.role
  );
  perform public.refuse(case when state is null then 'not_completed' when questions is null then 'no_schema' end);
  return questions || jsonb_build_object(
    'ok', true, 'direction', case when is_employer then 'employer_rates_worker' else 'worker_rates_employer' end,
    'category_group', engagement.category_group, 'role', engagement.role,
    'closes_at', state -> 'closes_at', 'already_rated', state -> 'i_have_rated',
    'has_default', engagement.status = 'completed'
  );
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.show_job_ratings(p_engagement_id uuid) returns void language sql set search_path = ''
begin atomic
  update public.job_ratings_v2 set is_visible = true where engagement_id = p_engagement_id;
  update public.job_engagements set is_rated = true where id = p_engagement_id;
end;

create function public.job_v3_submit_rating(
  p_engagement_id uuid, p_direction text, p_scores jsonb, p_review_text text default null, p_review_photo text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  asked constant jsonb := public.job_v3_engagement_rating_schema(p_engagement_id);
  engagement public.job_engagements;
  is_valid boolean;
  given jsonb;
  overall numeric;
  is_second boolean;
begin
  select jsonb_build_object('ok', true, 'overall', overall_score, 'both_rated', is_visible) into given
  from public.job_ratings_v2 where rater_id = auth.uid() and write_key = public.write_key();
  if found then return given; end if;
  perform public.refuse(asked ->> 'error');
  engagement := public.take_engagement(p_engagement_id);
  -- A question without a weight counts as an equal share, as the rating sheet shows it.
  select
    bool_and(score is not null), jsonb_object_agg(key, score), round(sum(score * share) / sum(share), 1)
  into is_valid, given, overall
  from jsonb_to_recordset(asked -> 'parameters') as question (key text, weight numeric), lateral (
    select
      substring(p_scores ->> key from '^(?:10|[1-9])$')::integer as score,
      case when weight > 0 then weight else 100.0 / jsonb_array_length(asked -> 'parameters') end as share
  ) as answer;
  perform public.refuse(case
    when p_direction is distinct from asked ->> 'direction' then 'wrong_direction'
    when (asked -> 'already_rated')::boolean then 'already_rated'
    when (asked ->> 'closes_at')::timestamptz <= now() or engagement.is_rated then 'window_expired'
    when not is_valid then 'bad_scores'
    when length(p_review_text) > 1000 then 'message_too_long'
    when public.has_contact(p_review_text) then 'contact_in_public_text'
    when p_review_photo <> '' and public.upload_urls(array[p_review_photo], 'profile-photos', true) = '{}' then 'attachment_refused'
  end);

  is_second := exists (select from public.job_ratings_v2 where engagement_id = engagement.id);
  insert into public.job_ratings_v2 (
    engagement_id, rating_direction, rater_id, rated_id, scores, overall_score, review_text, review_photo
  ) values (
    engagement.id, p_direction, auth.uid(),
    case p_direction when 'employer_rates_worker' then engagement.worker_id else engagement.employer_id end,
    given, overall, nullif(trim(p_review_text), ''), nullif(p_review_photo, '')
  );
  if is_second then
    perform public.show_job_ratings(engagement.id);
  end if;
  return jsonb_build_object('ok', true, 'overall', overall, 'both_rated', is_second);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- The older door, with one parameter for each of the fallback's questions.
create function public.job_v2_submit_rating(
  p_engagement_id uuid, p_direction text,
  p_score_skill integer default null, p_score_punctuality integer default null, p_score_communication integer default null,
  p_score_professionalism integer default null, p_score_value integer default null,
  p_score_payment integer default null, p_score_respect integer default null, p_score_clarity integer default null,
  p_score_environment integer default null, p_review_text text default null, p_review_photo text default null
) returns jsonb language sql set search_path = ''
return public.job_v3_submit_rating(
  p_engagement_id, p_direction,
  jsonb_build_object(
    'skill', p_score_skill, 'punctuality', p_score_punctuality, 'communication', p_score_communication,
    'professionalism', p_score_professionalism, 'value', p_score_value,
    'payment', p_score_payment, 'respect', p_score_respect, 'clarity', p_score_clarity, 'environment', p_score_environment
  ),
  p_review_text, p_review_photo
);

create function public.job_v3_pending_ratings()
returns table (engagement_id uuid, category_group text, role text, closes_at timestamptz)
language sql stable security definer set search_path = ''
begin atomic
  select id, category_group, role, rating_opens_at + public.job_rating_window() from public.job_engagements as engagement
  where auth.uid() in (employer_id, worker_id) and (public.job_rating_state(engagement) -> 'can_rate')::boolean
  order by rating_opens_at;
end;

-- Who hasn't rated in time is taken to have given a 7, and the other's rating shows. Silence after a quarrel is no 7.
create function public.close_job_ratings() returns integer language plpgsql set search_path = '' as $$
declare
  due public.job_engagements;
  closed integer := 0;
begin
  for due in
    select * from public.job_engagements
    where not is_rated and rating_opens_at <= now() - public.job_rating_window()
    order by rating_opens_at limit 20
  loop
    perform public.lock_hiring(due.employer_id, due.worker_id);
    insert into public.job_ratings_v2 (engagement_id, rating_direction, rater_id, rated_id, overall_score, is_default_rating)
    select due.id, rating.* from (values
      ('employer_rates_worker', due.employer_id, due.worker_id, 7, true),
      ('worker_rates_employer', due.worker_id, due.employer_id, 7, true)
    ) as rating
    where due.status = 'completed'
    on conflict do nothing;
    perform public.show_job_ratings(due.id);
    closed := closed + 1;
  end loop;
  return closed;
end $$;
insert into public.timed_jobs (name, every) values ('close_job_ratings', '1 hour');

-- The newest reviews of a worker or an employer. A default is none.
create function public.job_reviews_of(p_user_id uuid, p_direction text) returns jsonb language sql stable set search_path = ''
return (
  select coalesce(jsonb_agg(to_jsonb(review) order by review.created_at desc), '[]') from (
    select rating.id, overall_score as overall, coalesce(split_part(rater.full_name, ' ', 1), rater.first_name) as rater_name, rating.created_at, role, review_text,
      review_photo
    from public.job_shown_ratings as rating
    join public.job_engagements as engagement on engagement.id = engagement_id
    left join public.authors as rater on rater.id = rater_id
    where rated_id = p_user_id and rating_direction = p_direction and not is_default_rating
    order by rating.created_at desc limit 20
  ) as review
);

-- The name on a comment is the profile's, whatever the phone sends.
create function public.job_v2_add_profile_comment(
  p_target_type text, p_target_user_id uuid, p_engagement_id uuid, p_comment_text text, p_commenter_display text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  me public.profiles;
  engagement public.job_engagements;
  comment_id uuid;
begin
  me := public.require_job_actor();
  select * into engagement from public.job_engagements where id = p_engagement_id and status = 'completed';
  perform public.refuse(case
    when engagement.id is null then 'no_completed_engagement'
    when (me.id in (engagement.employer_id, engagement.worker_id)) is not true then 'not_participant'
    when (p_target_user_id <> me.id and p_target_user_id = case p_target_type
      when 'worker' then engagement.worker_id when 'employer' then engagement.employer_id
    end) is not true then 'wrong_target'
    when length(trim(coalesce(p_comment_text, ''))) not between 5 and 500 then 'bad_comment_length'
    when public.has_contact(p_comment_text) then 'contact_in_public_text'
  end);
  perform public.refuse_unreachable(p_target_user_id);
  insert into public.job_profile_comments (target_type, target_user_id, engagement_id, commenter_id, comment_text)
  values (p_target_type, p_target_user_id, engagement.id, me.id, trim(p_comment_text))
  on conflict (commenter_id, write_key) do nothing returning id into comment_id;
  if comment_id is null then
    select id into comment_id from public.job_profile_comments where commenter_id = me.id and write_key = public.write_key();
  end if;
  return jsonb_build_object('ok', true, 'id', comment_id);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.job_v2_reply_to_comment(p_comment_id uuid, p_reply_text text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  answered public.job_profile_comments;
begin
  perform public.require_actor();
  select * into answered from public.job_profile_comments where id = p_comment_id and not is_removed for no key update;
  perform public.refuse(case
    when answered.target_user_id is distinct from auth.uid() then 'only_target_can_reply'
    when answered.reply_text is not null then 'already_replied'
    when length(trim(coalesce(p_reply_text, ''))) not between 2 and 500 then 'bad_comment_length'
    when public.has_contact(p_reply_text) then 'contact_in_public_text'
  end);
  update public.job_profile_comments set reply_text = trim(p_reply_text) where id = answered.id;
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.job_v2_like_comment(p_comment_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_actor();
  insert into public.job_profile_comment_likes
  select id, auth.uid() from public.job_profile_comments where id = p_comment_id and not is_removed
  on conflict do nothing;
  if found then
    update public.job_profile_comments set like_count = like_count + 1 where id = p_comment_id;
  end if;
  return jsonb_build_object('ok', true);
end $$;

grant execute on function
  public.job_v3_rating_schema, public.job_v2_get_engagement_rating_status, public.job_v3_engagement_rating_schema,
  public.job_v3_submit_rating, public.job_v2_submit_rating, public.job_v3_pending_ratings,
  public.job_v2_add_profile_comment, public.job_v2_reply_to_comment, public.job_v2_like_comment
to authenticated;
