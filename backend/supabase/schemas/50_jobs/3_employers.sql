-- The business behind a regular job. Others learn of it from job_v3_card_detail() only.
create table public.job_company_profiles (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null unique default auth.uid() references public.profiles on delete cascade,
  company_name text not null check (length(company_name) between 1 and 200),
  company_address text not null check (length(company_address) between 1 and 500),
  year_established integer not null check (year_established between 1900 and 2200),
  website text check (length(website) <= 500),
  contact_email text check (length(contact_email) <= 254),
  social_linkedin text check (length(social_linkedin) <= 500),
  social_instagram text check (length(social_instagram) <= 500),
  social_facebook text check (length(social_facebook) <= 500),
  business_registration_number text check (length(business_registration_number) <= 100),
  company_logo_url text check (length(company_logo_url) <= 1000),
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);
select public.keeps_files('public.job_company_profiles', 'company_logo_url');
alter table public.job_company_profiles enable row level security;
grant select, insert, update on public.job_company_profiles to authenticated;
create policy "People keep their own company" on public.job_company_profiles to authenticated
  using (user_id = (select auth.uid())) with check (user_id = (select auth.uid()) and (select public.may_act()));

-- Runs with the owner's rights, to know an admin.
create function public.job_take_company_name() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.refuse(
    case when public.is_reserved_name(new.company_name) and not public.is_admin() then 'name_reserved_in_company_name' end,
    'Only Nuvato''s own team may use this name.'
  );
  return new;
end $$;
create trigger take_company_name before insert or update of company_name on public.job_company_profiles
  for each row execute function public.job_take_company_name();

-- Posts keep the company that they were posted with: another name is another company. What is corrected under the same name
-- reaches them. Runs with the owner's rights, as no phone writes that column.
create function public.job_keep_company() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  update public.job_cards_v2 set company = to_jsonb(old)
  where employer_id = new.user_id and employer_type = 'regular' and company is null;
  update public.job_cards_v2 set company = null
  where employer_id = new.user_id and lower(trim(company ->> 'company_name')) = lower(trim(new.company_name));
  return null;
end $$;
create trigger keep_company after update of company_name on public.job_company_profiles
  for each row when (lower(trim(new.company_name)) <> lower(trim(old.company_name)))
  execute function public.job_keep_company();

-- The company behind a post, if it is a regular job.
create function public.job_card_company(card public.job_cards_v2)
returns table (company_name text, company_address text, year_established integer, website text, contact_email text)
language sql stable rows 1 set search_path = ''
begin atomic
  select kept.company_name, kept.company_address, kept.year_established, kept.website, kept.contact_email
  from jsonb_to_record(card.company) as kept (
    company_name text, company_address text, year_established integer, website text, contact_email text
  )
  where card.employer_type = 'regular' and card.company is not null
  union all
  select company_name, company_address, year_established, website, contact_email from public.job_company_profiles
  where user_id = card.employer_id and card.employer_type = 'regular' and card.company is null;
end;

-- Somebody who has posted or hired. Ratings are out of 10, the rate is a fraction.
create table public.job_employer_profiles (
  user_id uuid primary key references public.profiles on delete cascade,
  rating_overall numeric(3, 1) not null default 0,
  -- What penalties have added to the person's overall ratings, as an employer and as a worker.
  rating_adjustment numeric(3, 1) not null default 0,
  total_ratings integer not null default 0,
  total_hires integer not null default 0,
  dispute_rate numeric(3, 2) not null default 0,
  -- Banned from jobs: neither posts nor offers work.
  is_banned boolean not null default false,
  created_at timestamptz not null default now()
);
alter table public.job_employer_profiles enable row level security;
grant select on public.job_employer_profiles to authenticated;
create policy "People see the employers in good standing, and themselves" on public.job_employer_profiles
  for select to authenticated using (not is_banned or user_id = (select auth.uid()) or (select public.is_admin()));

-- Whether somebody is neither gone nor banned, from the app or from jobs. Runs with the owner's rights, as a phone can't
-- read that of everybody.
create function public.job_author_stands(p_user_id uuid) returns boolean
language sql stable security definer set search_path = ''
return exists (select from public.profiles where id = p_user_id and not is_banned and not is_deleted)
  and not exists (select from public.job_employer_profiles where user_id = p_user_id and is_banned)
  and not exists (select from public.job_worker_profiles where user_id = p_user_id and is_banned);
grant execute on function public.job_author_stands to anon, authenticated;

-- The first line of whatever begins something new in jobs: it refuses who is banned from them too. What has begun takes
-- require_actor(p_on_hold_too => true), so that everybody can end it.
create function public.require_job_actor(p_level numeric default 0) returns public.profiles
language plpgsql set search_path = '' as $$
declare
  person constant public.profiles := public.require_actor(p_level);
begin
  perform public.refuse(
    case when not public.job_author_stands(person.id) then 'account_banned' end, 'This account cannot post jobs.', 403
  );
  return person;
end $$;

-- The same for the tables that phones add to directly, so that they too learn why not.
create function public.job_gate_insert() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_job_actor();
  return new;
end $$;

-- A rating with a penalty. 0 stands for "not rated yet", and stays so.
create function public.job_adjusted_rating(p_rating numeric, p_adjustment numeric) returns numeric
language sql immutable set search_path = ''
return case when p_rating > 0 then greatest(0, least(10, p_rating + coalesce(p_adjustment, 0))) else 0 end;
