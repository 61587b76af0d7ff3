-- Short free notes of people who need help or want work.
create table public.job_requests (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  side text not null check (side in ('need_help', 'want_work')),
  city_id text not null references public.cities,
  neighborhood_id text references public.neighborhoods,
  title text not null check (length(title) between 5 and 200),
  description text check (length(description) <= 2000),
  voice_url text check (length(voice_url) <= 1000),
  images text[] not null default '{}' check (length(images::text) <= 5000),
  category_group text check (length(category_group) <= 100),
  role text check (length(role) <= 120),
  suggested_group text check (length(suggested_group) <= 100),
  suggested_role text check (length(suggested_role) <= 120),
  budget_min_paise bigint check (budget_min_paise >= 0),
  budget_max_paise bigint check (budget_max_paise >= 0),
  pay_unit text check (length(pay_unit) <= 40),
  contact_pref text not null default 'chat' check (length(contact_pref) <= 40),
  latitude double precision check (latitude between -90 and 90),
  longitude double precision check (longitude between -180 and 180),
  status text not null default 'open' check (status in ('open', 'fulfilled', 'removed')),
  reply_count integer not null default 0,
  write_key text default public.write_key(),
  unique (user_id, write_key),
  expires_at timestamptz not null default now() + interval '14 days',
  created_at timestamptz not null default now()
);
create index on public.job_requests (city_id, created_at desc);
create index on public.job_requests (user_id, created_at desc);
create index on public.job_requests (neighborhood_id);
select public.keeps_files('public.job_requests', 'images', 'voice_url');
alter table public.job_requests enable row level security;
grant select on public.job_requests to anon, authenticated;
grant insert (
  user_id, side, city_id, neighborhood_id, title, description, voice_url, images, category_group, role, suggested_group,
  suggested_role, budget_min_paise, budget_max_paise, pay_unit, contact_pref, latitude, longitude
), update (status) on public.job_requests to authenticated;

create policy "Everybody reads the open posts, authors and admins all" on public.job_requests for select using (
  (status = 'open' and expires_at > now() and public.job_author_stands(user_id))
  or user_id = (select auth.uid()) or (select public.is_admin())
);
create policy "People post in their own name" on public.job_requests for insert to authenticated
  with check (user_id = (select auth.uid()) and (select public.may_act()));
create policy "Authors close their posts, admins any" on public.job_requests for update to authenticated
  using ((user_id = (select auth.uid()) and status <> 'removed') or (select public.is_admin()))
  with check (status <> 'open');

-- Everybody reads a post, so its position is rounded to about a kilometre.
create function public.job_prepare_request() returns trigger language plpgsql set search_path = '' as $$
begin
  new.latitude := round(new.latitude * 100) / 100;
  new.longitude := round(new.longitude * 100) / 100;
  return new;
end $$;
create trigger job_prepare_request before insert on public.job_requests
  for each row execute function public.job_prepare_request();
create trigger take_own_files before insert on public.job_requests
  for each row when (current_user = 'authenticated') execute function public.take_own_files('[\w-]+', 'images', 'voice_url');
select public.keeps_words('public.job_requests', 'title', 'description');
select public.keeps_comments('public.job_requests', 'user_id', 10);
create trigger job_gate_insert before insert on public.job_requests
  for each row when (current_user = 'authenticated') execute function public.job_gate_insert();

-- Runs with the owner's rights, as the state of a post takes all of its columns.
create function public.job_v3_my_work_counts() returns jsonb language sql stable security definer set search_path = ''
return jsonb_build_object(
  'applications', (
    select count(*) from public.job_applications_v2 where applicant_id = (select auth.uid()) and status not in ('withdrawn', 'rejected')
  ),
  'invites', jsonb_array_length(public.job_v3_my_invites('pending', p_limit => 1000)),
  'awaiting_me', public.job_v3_employer_pending_count(),
  'posts', (select count(*) from public.job_cards_v2 where employer_id = (select auth.uid())),
  'live_posts', (
    select count(*) from public.job_cards_v2 as card
    where employer_id = (select auth.uid()) and status = 'active' and public.job_card_status(card) = 'active'
  ),
  'board', (select count(*) from public.job_requests where user_id = (select auth.uid()) and status = 'open' and expires_at > now()),
  'alerts', (select count(*) from public.saved_searches where user_id = (select auth.uid()) and module = 'jobs' and is_active)
);
grant execute on function public.job_v3_my_work_counts to authenticated;
