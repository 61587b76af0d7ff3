-- The kinds of work. The role '*' stands for the group itself; a blank fee inherits (see job_fees).
create table public.job_categories_v2 (
  id uuid primary key default gen_random_uuid(),
  category_group text not null check (length(category_group) between 1 and 100),
  role text not null check (length(role) between 1 and 120),
  is_group_row boolean not null generated always as (role = '*') stored,
  is_global boolean not null default true,
  city_id text references public.cities,
  constraint city_category_names_its_city check (is_global = (city_id is null)),
  label_hi text check (length(label_hi) <= 120),
  group_label_hi text check (length(group_label_hi) <= 120),
  icon text check (length(icon) <= 60),
  color text check (color ~ '^#[0-9A-Fa-f]{6}$'),
  blurb_en text check (length(blurb_en) <= 200),
  blurb_hi text check (length(blurb_hi) <= 200),
  group_order integer not null default 1000,
  role_order integer not null default 1000,
  work_types text[] not null default '{}' check (work_types <@ '{gig,part_time,full_time,contract}'),
  needs_licence boolean not null default false,
  is_hot boolean not null default false,
  -- What people call it in everyday speech.
  search_words text not null default '',
  -- 'app' for the rows that a sync keeps; all others are the admins'.
  source text not null default 'admin' check (length(source) <= 40),
  is_active boolean not null default true,
  switched_off_by_admin boolean not null default false,
  gig_post_fee_nc integer check (gig_post_fee_nc >= 0),
  regular_post_fee_nc integer check (regular_post_fee_nc >= 0),
  worker_unlock_fee_nc integer check (worker_unlock_fee_nc >= 0),
  employer_unlock_fee_nc integer check (employer_unlock_fee_nc >= 0),
  created_at timestamptz not null default now(),
  unique nulls not distinct (category_group, role, city_id)
);
create index on public.job_categories_v2 (city_id);
alter table public.job_categories_v2 enable row level security;
grant select on public.job_categories_v2 to anon, authenticated;
grant insert (category_group, role, icon, label_hi, is_global, city_id),
  update (is_active, gig_post_fee_nc, regular_post_fee_nc, worker_unlock_fee_nc, employer_unlock_fee_nc)
  on public.job_categories_v2 to authenticated;
create policy "Everybody reads the catalogue" on public.job_categories_v2 for select using (true);
create policy "Admins add to the catalogue" on public.job_categories_v2 for insert to authenticated
  with check ((select public.is_admin()));
create policy "Admins price and switch the catalogue" on public.job_categories_v2 for update to authenticated
  using ((select public.is_admin()));

-- These two are for direct writes, which alone run as `authenticated`: a procedure makes its own, single audit entry.
create trigger audit_write after insert or update on public.job_categories_v2
  for each row when (current_user = 'authenticated') execute function public.audit_write('jobs', 'id');

create function public.job_note_admins_switch() returns trigger language plpgsql set search_path = '' as $$
begin
  new.switched_off_by_admin := not new.is_active;
  return new;
end $$;
create trigger job_note_admins_switch before update of is_active on public.job_categories_v2
  for each row when (current_user = 'authenticated') execute function public.job_note_admins_switch();

-- A group gets a row of its own with its first role, or nobody could price it. Runs with the owner's rights, as the
-- console adds roles directly.
create function public.job_add_group_row() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  insert into public.job_categories_v2 (category_group, role, city_id, is_global)
  select new.category_group, '*', new.city_id, new.is_global
  where not exists (
    select from public.job_categories_v2
    where category_group = new.category_group and is_group_row and (is_global or city_id = new.city_id)
  );
  return null;
end $$;
create trigger job_add_group_row after insert on public.job_categories_v2
  for each row when (new.role <> '*') execute function public.job_add_group_row();

-- What the app's own taxonomy lacks, and what is switched off, which no app may offer.
create function public.job_v3_category_overrides(p_city_id text default null) returns setof public.job_categories_v2
language sql stable set search_path = ''
begin atomic
  select * from public.job_categories_v2
  where (source <> 'app' or not is_active) and (is_global or city_id = p_city_id)
  order by created_at, role_order;
end;
grant execute on function public.job_v3_category_overrides to anon, authenticated;

-- The role of a card whose employer has typed a name of their own.
create function public.job_custom_role() returns text language sql immutable set search_path = ''
return 'Other (write your own)';

create function public.job_role_is_offered(p_city_id text, p_group text, p_role text) returns boolean
language sql stable set search_path = ''
return (
  select coalesce(bool_or(role = p_role and is_active) or (p_role = public.job_custom_role() and count(*) > 0), false)
    and not coalesce(bool_or(role in ('*', p_role) and not is_active), false) and p_role <> '*'
  from public.job_categories_v2 where category_group = p_group and (is_global or city_id = p_city_id)
);

-- Every name of a role, for searching.
create function public.job_role_words(p_group text, p_role text) returns text language sql stable set search_path = ''
return concat_ws(' ', p_role, (
  select string_agg(concat_ws(' ', label_hi, search_words), ' ') from public.job_categories_v2
  where category_group = p_group and role = p_role
));
