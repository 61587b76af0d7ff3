-- One row a person. Others see only the columns granted below; the person sees and changes the row through my_profile.
create table public.profiles (
  id uuid primary key references auth.users on delete cascade,
  user_code text not null unique,
  handle text not null unique check (handle ~ '^[a-z][a-z0-9_]{2,19}$'),
  -- Until somebody chooses a handle it is made of the user code; nobody can choose one of that form.
  handle_is_provisional boolean not null generated always as (handle like 'user\_%') stored,
  check (handle not like 'user\_%' or handle = 'user_' || lower(user_code)),

  full_name text check (length(full_name) <= 120),
  first_name text check (length(first_name) <= 60),
  middle_name text check (length(middle_name) <= 60),
  last_name text check (length(last_name) <= 60),
  avatar_url text check (avatar_url ~ '^https?://' and length(avatar_url) <= 1000),
  bio text check (length(bio) <= 300),
  gender text check (gender in ('male', 'female', 'other', 'prefer_not_to_say')),
  dob date check (dob >= date '1900-01-01'),

  home_country_id text references public.countries,
  home_state_id text references public.states,
  home_city_id text references public.cities,
  home_neighborhood_id text references public.neighborhoods,
  work_country_id text references public.countries,
  work_state_id text references public.states,
  work_city_id text references public.cities,
  current_city_id text references public.cities,
  city_id text references public.cities,

  preferred_language text check (preferred_language in ('hi', 'en')),
  pure_hindi_mode boolean,
  profile_visibility text not null default 'public' check (profile_visibility in ('public', 'friends', 'private')),
  friend_request_setting text not null default 'everyone' check (friend_request_setting in ('everyone', 'nobody')),
  show_online_status boolean not null default true,
  show_last_seen boolean not null default true,
  -- Two doors: what a phone writes here goes on to the table `presence`, and is never kept in this row.
  is_online boolean not null default false,
  last_seen_at timestamptz,

  signup_method text check (length(signup_method) <= 40),
  password_strength_score smallint check (password_strength_score between 0 and 4),
  onboarding_completed boolean not null default false,
  onboarding_completed_at timestamptz,
  welcome_guide_seen boolean not null default false,

  phone_e164 text check (phone_e164 ~ '^\+[0-9]{9,15}$'),
  phone_verified boolean not null default false,
  phone_verified_at timestamptz,
  email_verified boolean not null default false,
  address_line1 text check (length(address_line1) <= 200),
  address_line2 text check (length(address_line2) <= 200),
  address_line3 text check (length(address_line3) <= 200),
  pincode text check (pincode ~ '^[0-9]{6}$'),
  verification_level smallint not null default 0 check (verification_level between 0 and 3),
  aadhaar_verified_at timestamptz,
  pan_verified_at timestamptz,
  dl_verified_at timestamptz,
  address_verified_at timestamptz,
  verified_seller_since timestamptz,
  verified_seller_until timestamptz,

  reputation integer not null default 100 check (reputation between 0 and 1000),
  trust_rank integer not null default 50,
  post_count integer not null default 0,
  helpful_post_count integer not null default 0,
  forced_deletion_count integer not null default 0,

  is_admin boolean not null default false,
  is_moderator boolean not null default false,
  moderator_city_id text references public.cities,
  moderator_accepted_at timestamptz,
  moderator_salary_monthly_rupees integer,
  moderator_work_count integer not null default 0,

  is_banned boolean not null default false,
  is_news_banned boolean not null default false,
  event_banned boolean not null default false,
  is_deleted boolean not null default false,
  -- Kept by freeze_account() and thaw_account(), which know why.
  is_frozen boolean not null default false,

  profile_completeness smallint not null default 0,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);
create index on public.profiles (home_city_id, trust_rank desc);
create index on public.profiles (home_country_id);
create index on public.profiles (home_state_id);
create index on public.profiles (home_neighborhood_id);
create index on public.profiles (work_country_id);
create index on public.profiles (work_state_id);
create index on public.profiles (work_city_id);
create index on public.profiles (current_city_id);
create index on public.profiles (city_id);
create index on public.profiles (moderator_city_id);
create index on public.profiles (id) where is_banned or is_deleted;
-- The order of a city's leaderboard.
create index on public.profiles (coalesce(home_city_id, current_city_id), trust_rank desc, reputation desc, created_at)
  where post_count > 0;
create sequence public.user_numbers;
select public.keeps_files('public.profiles', 'avatar_url');

alter table public.profiles enable row level security;
alter publication supabase_realtime add table public.profiles;

-- Who is there, and when they last were. It changes every minute and isn't for everybody, so it lies outside of the table
-- that all read and hear live; `shown_presence` says it to those who may know.
create table public.presence (
  user_id uuid primary key references public.profiles on delete cascade,
  is_online boolean not null,
  seen_at timestamptz not null
);
create index on public.presence (seen_at) where is_online;
alter table public.presence enable row level security;

create function public.note_presence(p_user_id uuid, p_is_online boolean, p_seen_at timestamptz default now()) returns void
language sql set search_path = ''
begin atomic
  insert into public.presence values (p_user_id, p_is_online, least(p_seen_at, now()))
  on conflict (user_id) do update set is_online = excluded.is_online, seen_at = excluded.seen_at;
end;

-- As far as the person lets it be seen. Whoever calls this has checked that the reader may know of them.
create function public.shown_presence(p_user_id uuid, out is_online boolean, out last_seen_at timestamptz)
language sql stable set search_path = ''
begin atomic
  select coalesce(here.is_online and show_online_status, false), case when show_last_seen then here.seen_at end
  from public.profiles as person left join public.presence as here on here.user_id = person.id where person.id = p_user_id;
end;

-- Guests see what a card shows of those who are public. Who is signed in also meets the others, in chats and deals.
grant select (
  id, handle, full_name, first_name, avatar_url, home_city_id, created_at,
  phone_verified, phone_verified_at, email_verified, verification_level, aadhaar_verified_at, pan_verified_at,
  dl_verified_at, address_verified_at, verified_seller_since, verified_seller_until,
  reputation, trust_rank, post_count, helpful_post_count
) on public.profiles to anon, authenticated;
grant select (is_banned, is_deleted) on public.profiles to authenticated;
create policy "Guests see the card of who is public" on public.profiles for select to anon
  using (profile_visibility = 'public' and onboarding_completed and not is_banned and not is_deleted);
create policy "People see the public side of every profile" on public.profiles for select to authenticated using (true);

-- Six characters that are easy to read out. The odd factor scatters the numbers and keeps every code unique.
create function public.user_code(p_number bigint) returns text language sql immutable set search_path = ''
return (
  select string_agg(
    substr('0123456789ABCDEFGHJKMNPQRSTVWXYZ', 1 + (scattered >> (5 * place) & 31)::int, 1), '' order by place
  )
  from (values (p_number * 387420489 % (1 << 30))) as s (scattered), generate_series(0, 5) as place
);

-- Runs with the owner's rights: nobody else may draw a number.
create function public.keep_profile() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  if tg_op = 'INSERT' then
    -- An upsert of a row that exists comes by here as well, and must not use up a number.
    new.user_code := coalesce(
      new.user_code,
      (select user_code from public.profiles where id = new.id),
      public.user_code(nextval('public.user_numbers'))
    );
    new.handle := coalesce(new.handle, 'user_' || lower(new.user_code));
  else
    -- An upsert that clashes on a handle would otherwise turn a stranger's row into the caller's own.
    new.id := old.id;
    if new.handle <> old.handle and not old.handle_is_provisional then
      raise exception 'handle_is_permanent' using errcode = '42501';
    elsif new.handle <> old.handle and new.handle ~ '([0-9]_*){10}' then
      raise exception 'A username holds no phone number.' using errcode = 'check_violation';
    end if;
    new.updated_at := now();
    -- A neighbourhood of the old city doesn't come along. An unknown one stays, for the foreign key to refuse.
    if new.home_city_id is distinct from old.home_city_id and exists (
      select from public.neighborhoods where id = new.home_neighborhood_id and city_id is distinct from new.home_city_id
    ) then
      new.home_neighborhood_id := null;
    end if;
  end if;
  -- A name goes into notices to strangers, so nobody speaks in the operator's. What a sign-in service brings along is left out, so that no sign-up fails.
  if tg_op = 'UPDATE' then
    perform public.refuse('name_with_contact', 'A name holds no numbers or links.')
    where (new.full_name, new.first_name, new.last_name) is distinct from (old.full_name, old.first_name, old.last_name)
      and public.has_contact_in_public(concat_ws(' ', new.full_name, new.first_name, new.last_name));
    perform public.refuse('name_reserved', 'Only Nuvato''s own team may use this name.')
    where not new.is_admin and (
      public.is_reserved_name(new.full_name) and new.full_name is distinct from old.full_name
      or public.is_reserved_name(new.first_name) and new.first_name is distinct from old.first_name
      or public.is_reserved_name(new.last_name) and new.last_name is distinct from old.last_name
      or public.is_reserved_name(new.handle) and new.handle <> old.handle
    );
  elsif not exists (select from public.profiles where id = new.id) then
    new.full_name := case when not (public.has_contact_in_public(new.full_name) or public.is_reserved_name(new.full_name)) then new.full_name end;
    new.first_name := case when not (public.has_contact_in_public(new.first_name) or public.is_reserved_name(new.first_name)) then new.first_name end;
  end if;
  -- Most cities list no neighbourhoods, and nobody there lacks one.
  new.profile_completeness := round(100.0 * (
    (new.full_name is not null)::int + (new.avatar_url is not null)::int + (coalesce(new.bio, '') <> '')::int
    + (new.gender is not null)::int + (new.dob is not null)::int + (new.home_city_id is not null)::int
    + (new.home_neighborhood_id is not null)::int + new.phone_verified::int + new.email_verified::int
    + (new.verification_level >= 2)::int
  ) / case when new.home_neighborhood_id is not null or new.home_city_id is null
    or exists (select from public.neighborhoods where city_id = new.home_city_id and is_active) then 10 else 9 end);
  if tg_op = 'UPDATE' and (new.is_online or new.last_seen_at is not null) then
    perform public.note_presence(new.id, new.is_online, coalesce(new.last_seen_at, now()));
    new.is_online := false;
    new.last_seen_at := null;
    -- Nothing else has changed, so nobody need hear of this row.
    if to_jsonb(new) - 'updated_at' = to_jsonb(old) - 'updated_at' then return null; end if;
  end if;
  return new;
end $$;
create trigger keep_profile before insert or update on public.profiles
  for each row execute function public.keep_profile();

-- Runs with the owner's rights, as the sign-in service may not write profiles.
create function public.create_profile() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  given jsonb := coalesce(new.raw_user_meta_data, '{}');
  picture text := coalesce(given ->> 'avatar_url', given ->> 'picture');
begin
  insert into public.profiles (id, first_name, full_name, avatar_url, email_verified, created_at)
  values (
    new.id,
    nullif(left(trim(given ->> 'first_name'), 60), ''),
    nullif(left(trim(coalesce(given ->> 'full_name', given ->> 'name')), 120), ''),
    case when picture ~ '^https://[a-z0-9-]+\.googleusercontent\.com/' and length(picture) <= 1000 then picture end,
    new.email_confirmed_at is not null,
    coalesce(new.created_at, now())
  )
  on conflict (id) do update set email_verified = excluded.email_verified;
  return new;
exception when others then
  -- A missing profile can be made later; a failed sign-up loses the person.
  raise warning 'no profile for %: %', new.id, sqlerrm;
  return new;
end $$;
create trigger create_profile after insert or update of email_confirmed_at on auth.users
  for each row execute function public.create_profile();

-- (Without a search path of its own, so that it is inlined.)
create function public.completeness_tier(p_completeness integer) returns text language sql immutable
return case
  when p_completeness = 100 then 'verified'
  when p_completeness >= 80 then 'gold'
  when p_completeness >= 60 then 'silver'
  else 'bronze'
end;
grant execute on function public.completeness_tier to authenticated;

-- The caller's own row, whole. It runs with the owner's rights, past the column grants; the condition is the protection.
-- Read, update and upsert it. (An upsert on profiles fails: it would need to read what it writes.)
create view public.my_profile with (security_barrier) as
select
  dob as date_of_birth,
  public.completeness_tier(profile_completeness) as completeness_tier,
  *
from public.profiles
where id = auth.uid()
with check option;

grant select on public.my_profile to authenticated;
-- What people may write of their own row. Everything else changes in procedures that check why.
do $$
declare
  own constant text := 'id, handle, full_name, first_name, last_name, avatar_url, bio, gender, dob, date_of_birth,
    home_country_id, home_state_id, home_city_id, home_neighborhood_id,
    work_country_id, work_state_id, work_city_id, current_city_id, city_id,
    preferred_language, pure_hindi_mode, profile_visibility, friend_request_setting,
    show_online_status, show_last_seen, is_online, last_seen_at, signup_method, password_strength_score,
    onboarding_completed, onboarding_completed_at, welcome_guide_seen, updated_at';
begin
  execute format('grant insert (%1$s), update (%1$s) on public.my_profile to authenticated', own);
end $$;
