-- The card of somebody who offers work. The figures are kept by `refresh_worker_figures`, the ban by the admins.
create table public.job_worker_profiles (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null unique default auth.uid() references public.profiles on delete cascade,
  city_id text not null references public.cities,
  neighborhood_id text references public.neighborhoods,
  scope text not null default 'city' check (scope in ('city', 'india', 'world')),
  highest_qualification text not null default 'not_specified' check (length(highest_qualification) <= 40),
  school_college_name text check (length(school_college_name) <= 200),
  board_university text check (length(board_university) <= 200),
  education_stream text check (length(education_stream) <= 200),
  education_year integer,
  certifications jsonb not null default '[]' check (jsonb_typeof(certifications) = 'array' and length(certifications::text) <= 5000),
  work_experience jsonb not null default '[]' check (jsonb_typeof(work_experience) = 'array' and length(work_experience::text) <= 10000),
  total_experience_months integer not null default 0 check (total_experience_months between 0 and 1200),
  current_status text not null default 'looking' check (length(current_status) <= 40),
  available_for text[] not null default '{gig}' check (length(available_for::text) <= 200),
  work_hours text not null default 'flexible' check (length(work_hours) <= 40),
  expected_pay_min_paise bigint check (expected_pay_min_paise >= 0),
  expected_pay_max_paise bigint check (expected_pay_max_paise >= 0),
  expected_pay_unit text not null default 'per_day' check (length(expected_pay_unit) <= 40),
  available_now boolean not null default true,
  languages text[] not null default '{hindi}' check (length(languages::text) <= 500),
  work_photos jsonb not null default '[]' check (jsonb_typeof(work_photos) = 'array' and length(work_photos::text) <= 20000),
  work_videos jsonb not null default '[]' check (jsonb_typeof(work_videos) = 'array' and length(work_videos::text) <= 5000),
  traits_json jsonb not null default '{}' check (jsonb_typeof(traits_json) = 'object' and length(traits_json::text) <= 20000),
  max_travel_km integer not null generated always as (
    case traits_json #>> '{preferences,travel_radius}' when 'neighborhood' then 5 else 25 end
  ) stored,
  open_to_relocate boolean not null generated always as (
    traits_json #>> '{preferences,travel_radius}' is not distinct from 'anywhere'
  ) stored,
  last_latitude double precision check (last_latitude between -90 and 90),
  last_longitude double precision check (last_longitude between -180 and 180),
  last_location_at timestamptz,

  is_active boolean not null default true,
  deactivated_at timestamptz,
  is_banned boolean not null default false,
  ban_reason text check (length(ban_reason) <= 1000),

  profile_completeness smallint not null default 20,
  skill_score smallint not null default 0,
  -- Ratings are out of 10. The two rates are fractions, and null while there is nothing to count.
  rating_overall numeric(3, 1) not null default 0,
  rating_skill numeric(3, 1) not null default 0,
  rating_punctuality numeric(3, 1) not null default 0,
  rating_communication numeric(3, 1) not null default 0,
  rating_professionalism numeric(3, 1) not null default 0,
  rating_value numeric(3, 1) not null default 0,
  total_ratings integer not null default 0,
  total_jobs_completed integer not null default 0,
  repeat_hire_rate numeric(3, 2),
  -- What the score counts of these: two jobs an employer, and how many employers are more than accounts of today.
  scored_jobs integer not null default 0,
  settled_employers integer not null default 0,
  response_rate numeric(3, 2),
  last_active_at timestamptz not null default now(),
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);
create index on public.job_worker_profiles (city_id, skill_score desc);
create index on public.job_worker_profiles (neighborhood_id);
create index on public.job_worker_profiles (city_id) include (id, user_id, neighborhood_id) where is_active and not is_banned;
select public.keeps_files('public.job_worker_profiles', 'work_photos', 'work_videos');

-- Runs with the owner's rights, to check the pictures' addresses: one on another host would tell that host who looks.
create function public.keep_worker_profile() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  is_asked_schooling constant boolean := coalesce(new.traits_json -> 'meta_coverage' ? 'SKILL', false);
begin
  if tg_op = 'UPDATE' then
    new.user_id := old.user_id;
    -- Whoever asks for somebody near would never find a worker who has moved here. And a phone may still send a position after
    -- the consent was taken back on another.
    if new.city_id <> old.city_id or new.user_id = auth.uid() and new.last_latitude is not null and (
      select new_value from public.consent_records where user_id = new.user_id and category = 'location'
      order by id desc limit 1
    ) is false then
      new.last_latitude := null;
      new.last_longitude := null;
      new.last_location_at := null;
    end if;
  end if;
  if new.user_id = auth.uid() then
    new.last_active_at := now();
    perform public.refuse(case when exists (
      select from jsonb_array_elements(new.work_photos || new.work_videos) as file,
        lateral (select coalesce(file ->> 'url', file #>> '{}') as url) as given
      where not coalesce(old.work_photos || old.work_videos, '[]') @> jsonb_build_array(file)
        and public.upload_urls(array[url], 'profile-photos', true) = '{}'
        -- A file of the card may come back under another of the backend's addresses.
        and (
          public.upload_urls(array[url], 'profile-photos') = '{}'
          or coalesce(strpos(old.work_photos::text, substring(url from '/profile-photos/.*') || '"'), 0) = 0
        )
    ) then 'attachment_refused' end);
    perform public.refuse(case when public.has_contact(concat_ws(
      ' | ', new.current_status, new.available_for, new.work_hours, new.languages, new.expected_pay_unit,
      new.highest_qualification, new.school_college_name, new.board_university, new.education_stream, new.traits_json
    )) then 'contact_in_public_text' end);
  end if;
  -- Only what the app asks of this worker counts, so that everybody can get to 100. The position isn't among it: whoever
  -- keeps that to themselves lacks nothing.
  new.profile_completeness := round(100.0 * (
    20
    + 5 * (cardinality(new.languages) > 0)::int
    + 5 * (coalesce(new.expected_pay_min_paise, 0) > 0)::int
    + 15 * (new.work_photos <> '[]')::int
    + 10 * (is_asked_schooling and new.highest_qualification <> 'not_specified')::int
  ) / (45 + 10 * is_asked_schooling::int));
  -- The weights are those that the score's explainer shows. Twenty finished jobs fill their share, of which one employer's
  -- count twice. What employers say counts in full from three of them on, so that no friend lifts a worker alone.
  new.skill_score := 40 * new.rating_overall / 10 * least(new.settled_employers, 3) / 3.0
    + 20 * least(new.scored_jobs, 20) / 20.0
    + 15 * coalesce(new.repeat_hire_rate, 0) * least(new.settled_employers, 3) / 3.0
    + 10 * coalesce(new.response_rate, 0)
    + 10 * coalesce((select verification_level from public.profiles where id = new.user_id), 0) / 3.0
    + 5 * new.profile_completeness / 100.0;
  return new;
end $$;
create trigger keep_worker_profile before insert or update on public.job_worker_profiles
  for each row execute function public.keep_worker_profile();

create function public.rescore_worker() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  update public.job_worker_profiles set updated_at = now() where user_id = new.id;
  return null;
end $$;
create trigger rescore_worker after update of verification_level on public.profiles
  for each row execute function public.rescore_worker();

-- The workers whom others may find and hire, and who may apply.
create view public.job_listed_workers with (security_invoker) as
select * from public.job_worker_profiles
where is_active and not is_banned and user_id not in (select id from public.profiles where is_banned or is_deleted);

alter table public.job_worker_profiles enable row level security;
select public.keeps_words('public.job_worker_profiles', 'school_college_name', 'board_university', 'education_stream');
-- The position is written and never read. What somebody has said for every job reaches others, and themselves, by their card.
do $$
declare
  own constant text := 'user_id, city_id, neighborhood_id, scope, highest_qualification, school_college_name,
    board_university, education_stream, education_year, certifications, work_experience, total_experience_months,
    current_status, available_for, work_hours, expected_pay_min_paise, expected_pay_max_paise, expected_pay_unit,
    available_now, languages, work_photos, work_videos, is_active, deactivated_at, updated_at';
begin
  execute format(
    'grant insert (%1$s, traits_json), update (%1$s, traits_json, last_latitude, last_longitude, last_location_at),
      select (%1$s, id, max_travel_km, open_to_relocate, is_banned, profile_completeness, skill_score, rating_overall,
        rating_skill, rating_punctuality, rating_communication, rating_professionalism, rating_value, total_ratings,
        total_jobs_completed, repeat_hire_rate, response_rate, last_active_at, created_at)
    on public.job_worker_profiles to authenticated',
    own
  );
end $$;
create policy "People see the workers on offer, and their own card" on public.job_worker_profiles for select to authenticated
  using ((is_active and not is_banned) or user_id = (select auth.uid()) or (select public.is_admin()));
create policy "People make their own card" on public.job_worker_profiles for insert to authenticated
  with check (user_id = (select auth.uid()) and (select public.may_act()));
create policy "People change their own card" on public.job_worker_profiles for update to authenticated
  using (user_id = (select auth.uid()) and (select public.may_act(p_on_hold_too => true)));

-- Runs with the owner's rights, so that it holds for whoever may not change their card as well.
create function public.forget_worker_position() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  update public.job_worker_profiles set last_latitude = null, last_longitude = null, last_location_at = null
  where user_id = new.user_id and last_latitude is not null;
  return null;
end $$;
create trigger forget_worker_position after insert on public.consent_records
  for each row when (new.category = 'location' and not new.new_value) execute function public.forget_worker_position();

-- For policies: whether a row hangs on the caller's own card.
create function public.is_my_worker_card(p_worker_profile_id uuid) returns boolean language sql stable set search_path = ''
return exists (select from public.job_worker_profiles where id = p_worker_profile_id and user_id = auth.uid());
grant execute on function public.is_my_worker_card to authenticated;

-- One kind of work on a card.
create table public.job_worker_skills (
  id uuid primary key default gen_random_uuid(),
  worker_profile_id uuid not null references public.job_worker_profiles on delete cascade,
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  category_group text not null check (length(category_group) between 1 and 100),
  role text not null check (length(role) between 1 and 120),
  skill_level_self text not null default 'intermediate'
    check (skill_level_self in ('beginner', 'intermediate', 'expert', 'master')),
  headline text check (length(headline) <= 120),
  -- Null where the worker hasn't said.
  experience_months integer check (experience_months between 0 and 1200),
  pay_mode text not null default 'negotiable' check (pay_mode in ('negotiable', 'from', 'fixed', 'range')),
  pay_min_paise bigint check (pay_min_paise >= 0),
  pay_max_paise bigint check (pay_max_paise >= 0),
  pay_unit text check (length(pay_unit) <= 40),
  details jsonb not null default '{}' check (jsonb_typeof(details) = 'object' and length(details::text) <= 5000),
  is_primary boolean not null default false,
  is_enabled boolean not null default true,
  disabled_at timestamptz,
  jobs_completed integer not null default 0,
  total_ratings integer not null default 0,
  rating numeric(3, 1) not null default 0,
  created_at timestamptz not null default now(),
  unique (worker_profile_id, category_group, role)
);
create unique index on public.job_worker_skills (worker_profile_id) where is_primary;
create index on public.job_worker_skills (user_id);
create index on public.job_worker_skills (category_group, role) where is_enabled;
create index on public.job_worker_skills (role, worker_profile_id) where is_enabled;
alter table public.job_worker_skills enable row level security;
select public.keeps_words('public.job_worker_skills', 'headline');
grant select, insert (worker_profile_id, user_id, category_group, role, skill_level_self),
  update (skill_level_self, experience_months, is_enabled, disabled_at) on public.job_worker_skills to authenticated;
create policy "People see live skills, and all their own" on public.job_worker_skills for select to authenticated
  using (
    user_id = (select auth.uid()) or (select public.is_admin())
    or (is_enabled and exists (select from public.job_worker_profiles as worker where worker.id = worker_profile_id))
  );
create policy "People add skills to their own card" on public.job_worker_skills for insert to authenticated
  with check (user_id = (select auth.uid()) and public.is_my_worker_card(worker_profile_id) and (select public.may_act()));
create policy "People change their own skills" on public.job_worker_skills for update to authenticated
  using (user_id = (select auth.uid()) and (select public.may_act(p_on_hold_too => true)));

-- At most ten skills are live, and one of them is the primary. The card's lock lets changes pass one by one.
create function public.keep_worker_skills() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform from public.job_worker_profiles where id = new.worker_profile_id for no key update;
  perform public.refuse(case
    when (select count(*) from public.job_worker_skills where worker_profile_id = new.worker_profile_id and is_enabled) > 10
    then 'skill_limit_reached'
    when public.without_contacts(new.role) <> new.role then 'contact_in_public_text'
  end);
  update public.job_worker_skills set is_primary = false where id = new.id and is_primary and not is_enabled;
  update public.job_worker_skills set is_primary = true where id = (
    select id from public.job_worker_skills where worker_profile_id = new.worker_profile_id and is_enabled
    order by is_primary desc, created_at limit 1
  ) and not is_primary;
  return null;
end $$;
create trigger keep_worker_skills after insert or update of is_enabled on public.job_worker_skills
  for each row execute function public.keep_worker_skills();

create table public.job_worker_documents (
  id uuid primary key default gen_random_uuid(),
  worker_profile_id uuid not null references public.job_worker_profiles on delete cascade,
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  document_type text not null check (document_type in (
    'education_certificate', 'professional_certification', 'skill_certificate', 'licence', 'experience_letter',
    'identity_proof', 'other'
  )),
  related_skill_id uuid references public.job_worker_skills on delete set null,
  title text not null check (length(title) between 1 and 200),
  file_url text not null check (file_url ~ '^https?://' and length(file_url) <= 1000),
  status text not null default 'pending_review' check (status in ('pending_review', 'verified', 'rejected')),
  reviewed_by uuid references public.profiles on delete set null,
  review_note text check (length(review_note) <= 1000),
  reviewed_at timestamptz,
  write_key text default public.write_key(),
  unique (user_id, write_key),
  created_at timestamptz not null default now()
);
create index on public.job_worker_documents (worker_profile_id);
create index on public.job_worker_documents (related_skill_id);
create index on public.job_worker_documents (reviewed_by);
select public.keeps_files('public.job_worker_documents', 'file_url');
alter table public.job_worker_documents enable row level security;
grant select, insert (worker_profile_id, user_id, document_type, related_skill_id, title, file_url)
  on public.job_worker_documents to authenticated;
create policy "Documents are for their owner and the admins" on public.job_worker_documents for select to authenticated
  using (user_id = (select auth.uid()) or (select public.is_admin()));
create policy "People add documents to their own card" on public.job_worker_documents for insert to authenticated
  with check (user_id = (select auth.uid()) and public.is_my_worker_card(worker_profile_id) and (select public.may_act()));

-- Work that comes with equipment, such as a rider's.
create table public.job_service_roles (
  id uuid primary key default gen_random_uuid(),
  worker_profile_id uuid not null references public.job_worker_profiles on delete cascade,
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  role_type text not null check (role_type in (
    'rider', 'installer', 'operator', 'guide', 'helper', 'driver', 'decorator', 'photographer', 'caterer'
  )),
  vehicle_type text check (length(vehicle_type) <= 40),
  service_neighborhoods text[] not null default '{}' check (length(service_neighborhoods::text) <= 5000),
  equipment_description text check (length(equipment_description) <= 500),
  is_active boolean not null default true,
  is_available_now boolean not null default false,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  unique (worker_profile_id, role_type)
);
create index on public.job_service_roles (user_id);
alter table public.job_service_roles enable row level security;
select public.keeps_words('public.job_service_roles', 'equipment_description');
grant select,
  insert (worker_profile_id, user_id, role_type, vehicle_type, service_neighborhoods, equipment_description, is_active, updated_at),
  update (
    worker_profile_id, user_id, role_type, vehicle_type, service_neighborhoods, equipment_description, is_active,
    is_available_now, updated_at
  )
on public.job_service_roles to authenticated;
create policy "People see the roles of the workers they see" on public.job_service_roles for select to authenticated
  using (exists (select from public.job_worker_profiles as worker where worker.id = worker_profile_id));
create policy "People keep the roles of their own card" on public.job_service_roles to authenticated
  using (user_id = (select auth.uid()) and public.is_my_worker_card(worker_profile_id) and (select public.may_act()));

-- What the unlock of a worker buys. Others get it from `job_v3_worker_card` only.
create table public.worker_contacts (
  user_id uuid primary key default auth.uid() references public.profiles on delete cascade,
  contact_phone text check (contact_phone ~ '^\+91[0-9]{10}$'),
  contact_whatsapp text check (contact_whatsapp ~ '^\+91[0-9]{10}$'),
  contact_email text check (length(contact_email) <= 254),
  share_contact boolean not null default true,
  updated_at timestamptz not null default now()
);
alter table public.worker_contacts enable row level security;
grant select, insert, update on public.worker_contacts to authenticated;
create policy "Contact details are their owner's alone" on public.worker_contacts to authenticated
  using (user_id = (select auth.uid()))
  with check (user_id = (select auth.uid()) and (select public.may_act(p_on_hold_too => true)));

-- The number that somebody's job posts show and sell: none where they have chosen to be reached in the app alone.
create function public.employer_number(p_user_id uuid) returns text language sql stable set search_path = ''
return (
  select phone_e164 from public.profiles
  where id = p_user_id and not exists (select from public.worker_contacts where user_id = p_user_id and not share_contact)
);

create function public.worker_shares_number(p_user_id uuid) returns boolean language sql stable set search_path = ''
return exists (
  select from public.worker_contacts
  where user_id = p_user_id and share_contact and coalesce(contact_phone, contact_whatsapp) is not null
);
