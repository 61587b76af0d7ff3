-- What every view of a worker shows. Position, contacts and the reason of a ban are not in it.
create function public.worker_card_parts(p_worker public.job_worker_profiles) returns jsonb
language sql stable set search_path = ''
return (
  select jsonb_build_object(
    'ok', true, 'is_me', p_worker.user_id is not distinct from auth.uid(),
    'worker', to_jsonb(p_worker)
      - array['id', 'last_latitude', 'last_longitude', 'last_location_at', 'ban_reason']
      || jsonb_build_object(
        'worker_profile_id', p_worker.id, 'name', coalesce(full_name, first_name), 'avatar_url', avatar_url,
        'available_now', public.job_is_free(p_worker.user_id),
        -- Only the worker reads what no screen shows, to save it again.
        'traits_json', p_worker.traits_json
          - case when p_worker.user_id = auth.uid() then '{}' else array['license', 'areas'] end,
        'verification_level', verification_level, 'days_on_platform', extract(day from now() - person.created_at),
        'last_active_at', case when show_last_seen then greatest(p_worker.last_active_at, here.last_seen_at) end,
        'total_experience_months', greatest(nullif(p_worker.total_experience_months, 0), (
          select max(experience_months) from public.job_worker_skills where worker_profile_id = p_worker.id and is_enabled
        ))
      ),
    'skills', (
      select coalesce(jsonb_agg(to_jsonb(skill) order by is_primary desc, skill.created_at), '[]')
      from public.job_worker_skills as skill
      where worker_profile_id = p_worker.id and (is_enabled or user_id = auth.uid())
    ),
    'reviews', public.job_reviews_of(p_worker.user_id, 'employer_rates_worker')
  )
  from public.profiles as person, public.shown_presence(p_worker.user_id) as here where person.id = p_worker.user_id
);

create function public.job_history_with(p_employer_id uuid, p_worker_id uuid) returns jsonb
language sql stable set search_path = ''
return (
  select jsonb_build_object('completed', count(*)) from public.job_engagements
  where employer_id = p_employer_id and worker_id = p_worker_id and status = 'completed'
);

-- Without ids it is the caller's own card.
create function public.job_v3_worker_card(p_worker_profile_id uuid default null, p_user_id uuid default null) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  worker public.job_worker_profiles;
  is_me boolean;
  has_contact boolean;
  may_see boolean;
begin
  select * into worker from public.job_worker_profiles
  where id = p_worker_profile_id or (p_worker_profile_id is null and user_id = coalesce(p_user_id, auth.uid()));
  if not found then
    return public.refusal('no_worker_card')
      || jsonb_build_object('is_me', p_worker_profile_id is null and coalesce(p_user_id, auth.uid()) = auth.uid());
  end if;
  is_me := worker.user_id is not distinct from auth.uid();
  if not (
    is_me or public.is_admin() or public.works_for_me(worker.user_id)
    or exists (select from public.job_listed_workers where id = worker.id) and not public.has_blocked(worker.user_id, auth.uid())
    -- What was paid for stays open. Who wants no calls stops sharing the number.
    or not worker.is_banned and public.may_reach(worker.user_id) and public.job_has_paid('profile', worker.id)
  ) then
    return public.refusal('card_unavailable');
  end if;
  has_contact := public.worker_shares_number(worker.user_id);
  may_see := is_me or public.job_worker_is_open(worker.id);
  return public.worker_card_parts(worker) || jsonb_build_object(
    'has_contact', has_contact, 'can_see_contact', may_see,
    'contact', (
      select jsonb_build_object('phone', coalesce(contact_phone, contact_whatsapp), 'whatsapp', coalesce(contact_whatsapp, contact_phone))
      from public.worker_contacts where user_id = worker.user_id and has_contact and may_see
    ),
    'mine', case when is_me then (
      select jsonb_build_object('earnings', coalesce(sum(agreed_pay_paise), 0)) from public.job_engagements
      where worker_id = worker.user_id and status = 'completed'
    ) end
  );
end $$;

-- The first look at an application marks it as seen.
create function public.job_v3_applicant_card(p_application_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  application public.job_applications_v2;
  card public.job_cards_v2;
  parts jsonb;
begin
  application := public.take_application(p_application_id, p_on_hold_too => true);
  select public.worker_card_parts(worker) into parts from public.job_worker_profiles as worker
  where user_id = application.applicant_id;
  perform public.refuse(case when parts is null then 'application_not_found' end);
  if application.status = 'pending' then
    perform public.move_application(application, 'viewed', null, null);
    application.status := 'viewed';
  end if;
  select * into card from public.job_cards_v2 where id = application.job_card_id;
  return parts || jsonb_build_object(
    'application', jsonb_build_object(
      'id', application.id, 'status', application.status, 'applied_at', application.applied_at, 'cover_note', application.cover_note
    ),
    'job', jsonb_build_object(
      'id', card.id, 'title', card.title, 'role', card.role, 'category_group', card.category_group,
      'pay_min_paise', card.pay_min_paise, 'pay_max_paise', card.pay_max_paise, 'pay_unit', card.pay_unit
    ),
    'skills', (
      select coalesce(jsonb_agg(skill || jsonb_build_object(
        'is_match', skill ->> 'role' = card.role, 'jobs_completed_for_skill', skill -> 'jobs_completed',
        'skill_rating_community', nullif((skill ->> 'rating')::numeric, 0)
      ) order by skill ->> 'role' = card.role desc, nth), '[]')
      from jsonb_array_elements(parts -> 'skills') with ordinality as listed (skill, nth)
    ),
    'history_with_me', public.job_history_with(auth.uid(), application.applicant_id),
    'other_applications', (
      select count(*) from public.job_applications_v2
      where applicant_id = application.applicant_id and employer_id = auth.uid() and id <> application.id
    )
  );
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Whether a report of the other side about a piece of work was upheld. Without one nobody knows who was right.
create function public.was_wrong_about_work(p_person_id uuid, p_engagement_id uuid) returns boolean
language plpgsql stable set search_path = '' as $$
begin
  return exists (
    select from public.job_reports_v2
    where engagement_id = p_engagement_id and target_owner_id = p_person_id and status = 'valid'
  );
end $$;

-- Only somebody who has posted or hired has this card, as it shows also a private profile's name to whoever is signed in.
create function public.job_v3_employer_card(p_user_id uuid) returns jsonb language sql stable security definer set search_path = ''
return coalesce((
  select jsonb_build_object(
    'ok', true, 'is_me', person.id is not distinct from auth.uid(),
    'employer', jsonb_build_object(
      'user_id', person.id, 'name', coalesce(full_name, first_name), 'avatar_url', avatar_url,
      'verification_level', verification_level, 'member_since', person.created_at,
      'rating_overall', public.job_adjusted_rating(
        rated.overall, (select rating_adjustment from public.job_employer_profiles where user_id = person.id)
      ),
      'total_ratings', coalesce(rated.total, 0),
      'rating_payment', rated.payment, 'rating_respect', rated.respect, 'rating_clarity', rated.clarity,
      'rating_environment', rated.environment, 'dispute_rate', hires.disputed
    ),
    'activity', jsonb_build_object(
      'people_hired', hires.people, 'jobs_finished', hires.finished, 'jobs_posted', cards.posted, 'jobs_active', cards.live,
      'last_posted_at', cards.newest,
      'reply_rate', (
        select round(avg((status not in ('pending', 'viewed'))::integer), 2) from public.job_applications_v2
        where employer_id = person.id and status <> 'withdrawn'
          and (status not in ('pending', 'viewed') or applied_at < now() - interval '1 day')
      )
    ),
    'live_jobs', (
      select coalesce(jsonb_agg(to_jsonb(card) order by card.created_at desc), '[]') from (
        select
          id, title, custom_role, role, category_group, city_id, neighborhood_id, created_at, urgency,
          pay_min_paise, pay_max_paise, pay_unit, total_applications
        from public.job_live_cards where employer_id = person.id
        order by created_at desc limit 20
      ) as card
    ),
    'reviews', public.job_reviews_of(person.id, 'worker_rates_employer'),
    'history_with_me', public.job_history_with(person.id, auth.uid())
  )
  from public.authors as person
  left join public.job_rating_averages as rated on rated.user_id = p_user_id and not rated.as_worker,
  lateral (
    select count(*) as posted, count(*) filter (where public.job_card_is_live(card)) as live, max(created_at) as newest
      from public.job_cards_v2 as card where employer_id = person.id and status <> 'removed'
  ) as cards,
  lateral (
    select
      count(distinct worker_id) as people, count(*) filter (where status = 'completed') as finished,
      coalesce(round(avg(public.was_wrong_about_work(employer_id, id)::integer), 2), 0) as disputed
    from public.job_engagements where employer_id = person.id and (status <> 'cancelled' or disputed_at is not null)
  ) as hires
  where person.id = p_user_id and not person.is_deleted and not person.is_banned
    and (not public.has_blocked(person.id, auth.uid()) or public.has_running_deal(person.id, auth.uid(), 'jobs'))
    and not exists (select from public.job_employer_profiles where user_id = person.id and is_banned) and (
    cards.posted > 0 or person.id = auth.uid()
    or exists (select from public.hire_conversations where employer_id = person.id and worker_id = auth.uid())
  )
), public.refusal('employer_not_found'));

-- What a worker says of a kind of work may hold a link to it, or a name such as ASP.NET, but no way to reach them.
create function public.job_answers_have_contact(p_answers jsonb) returns boolean language sql stable set search_path = ''
return exists (
  select from jsonb_each_text(p_answers) where value ~* 'whatsapp|telegram' or public.without_contacts(value) <> value
);

-- Adds a kind of work to the caller's card, or changes one.
create function public.job_v3_save_skill(
  p_category_group text, p_role text, p_skill_id uuid default null, p_skill_level text default 'intermediate',
  p_headline text default null, p_experience_months integer default null, p_pay_mode text default 'negotiable',
  p_pay_min_paise bigint default null, p_pay_max_paise bigint default null, p_pay_unit text default null,
  p_details jsonb default '{}', p_is_primary boolean default false
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  names_pay constant boolean := p_pay_mode <> 'negotiable';
  card_id uuid;
  saved_id uuid := p_skill_id;
begin
  perform public.require_actor();
  select id into card_id from public.job_worker_profiles where user_id = auth.uid() for no key update;
  perform public.refuse(case
    when card_id is null then 'no_worker_card'
    when p_skill_id is not null and not exists (
      select from public.job_worker_skills where id = p_skill_id and worker_profile_id = card_id
    ) then 'not_your_skill'
    when exists (
      select from public.job_worker_skills
      where worker_profile_id = card_id and category_group = p_category_group and role = p_role and id is distinct from p_skill_id
    ) then 'duplicate_skill'
    when (p_pay_mode in ('negotiable', 'from', 'fixed', 'range')) is not true
      or (names_pay and (coalesce(p_pay_min_paise, 0) <= 0 or p_pay_max_paise < p_pay_min_paise)) then 'bad_pay_mode'
    -- The numbers are what an unlock buys.
    when public.job_answers_have_contact(p_details || jsonb_build_object('headline', p_headline)) then 'contact_in_public_text'
  end);

  if saved_id is null then
    insert into public.job_worker_skills (worker_profile_id, category_group, role) values (card_id, p_category_group, p_role)
    returning id into saved_id;
  end if;
  if p_is_primary and (select is_enabled from public.job_worker_skills where id = saved_id) then
    update public.job_worker_skills set is_primary = false where worker_profile_id = card_id and is_primary;
    update public.job_worker_skills set is_primary = true where id = saved_id;
  end if;
  update public.job_worker_skills
  set
    category_group = p_category_group, role = p_role, skill_level_self = p_skill_level, headline = nullif(trim(p_headline), ''),
    experience_months = p_experience_months, details = p_details, pay_mode = p_pay_mode,
    pay_min_paise = case when names_pay then p_pay_min_paise end, pay_unit = case when names_pay then p_pay_unit end,
    pay_max_paise = case p_pay_mode when 'range' then p_pay_max_paise end
  where id = saved_id;
  return jsonb_build_object('ok', true, 'id', saved_id);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.job_v2_safe_disable_skill(p_skill_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  skill public.job_worker_skills;
  open_work integer;
begin
  perform public.require_actor(p_on_hold_too => true);
  perform from public.job_worker_profiles where user_id = auth.uid() for no key update;
  select * into skill from public.job_worker_skills where id = p_skill_id and user_id = auth.uid();
  perform public.refuse(case
    when skill.id is null then 'not_your_skill'
    when not skill.is_enabled then 'already_disabled'
    when not exists (select from public.job_worker_skills where user_id = auth.uid() and is_enabled and id <> skill.id)
      then 'last_skill'
  end);
  select count(*) into open_work from public.job_engagements where skill_id = skill.id and status = 'active';
  if open_work > 0 then
    return public.refusal('open_work') || jsonb_build_object('count', open_work);
  end if;
  update public.job_worker_skills set is_enabled = false, disabled_at = now() where id = skill.id;
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- The older doors to the same cards.
create function public.job_v2_get_my_worker_card() returns jsonb language sql stable set search_path = ''
return public.job_v3_worker_card();

create function public.job_v2_my_skill_stats() returns jsonb language sql stable set search_path = ''
return public.job_v3_worker_card() - array['worker', 'reviews', 'contact', 'has_contact', 'can_see_contact', 'mine'];

create function public.job_v2_worker_portfolio(p_worker_profile_id uuid) returns jsonb language sql stable set search_path = ''
return public.job_v3_worker_card(p_worker_profile_id) - array['contact', 'has_contact', 'can_see_contact', 'mine'];

create function public.job_v2_worker_dashboard() returns jsonb language sql stable set search_path = ''
return public.job_v3_worker_card() || jsonb_build_object(
  'applications', (select count(*) from public.job_applications_v2 where applicant_id = auth.uid()),
  'active_engagements', (select count(*) from public.job_engagements where worker_id = auth.uid() and status = 'active')
);

create function public.job_v2_employer_analytics(p_employer_id uuid default null) returns jsonb
language sql stable set search_path = ''
return public.job_v3_employer_card(coalesce(p_employer_id, auth.uid())) - array['live_jobs', 'reviews', 'history_with_me'];

-- The newest live cards of a group in the city where the caller works.
create function public.job_v2_worker_category_jobs(p_category_group text, p_limit integer default 10) returns jsonb
language sql stable security definer set search_path = ''
return (
  select jsonb_build_object('ok', true, 'jobs', coalesce(jsonb_agg(to_jsonb(live) order by created_at desc), '[]')) from (
    select id, title, role, neighborhood_id, pay_min_paise, pay_max_paise, pay_unit, created_at from public.job_live_cards
    where city_id = (select city_id from public.job_worker_profiles where user_id = auth.uid())
      and category_group = p_category_group
    order by created_at desc limit least(p_limit, 50)
  ) as live
);

grant execute on function public.job_v3_employer_card to anon, authenticated;
grant execute on function
  public.job_v3_worker_card, public.job_v3_applicant_card, public.job_v3_save_skill, public.job_v2_safe_disable_skill,
  public.job_v2_get_my_worker_card, public.job_v2_my_skill_stats, public.job_v2_worker_portfolio,
  public.job_v2_worker_dashboard, public.job_v2_employer_analytics, public.job_v2_worker_category_jobs
to authenticated;
