-- Counted work that residents or moderators do for a reward. The tables are closed: procedures read and write them.
create table public.task_campaigns (
  id uuid primary key default gen_random_uuid(),
  title text not null check (length(title) between 1 and 200),
  description text check (length(description) <= 4000),
  instructions text check (length(instructions) <= 4000),
  audience text not null check (audience in ('MODERATOR', 'USER')),
  task_type text not null check (task_type in ('CREATE_ENTRIES', 'REPORT_BAD_POSTS', 'CUSTOM')),
  module_key text check (length(module_key) <= 20),
  -- Empty for every city.
  city_id text references public.cities,
  status text not null default 'DRAFT' check (status in ('DRAFT', 'ACTIVE', 'SETTLED', 'CANCELLED')),
  target_count integer not null check (target_count between 1 and 10000),
  max_assignees integer not null check (max_assignees between 1 and 100000),
  reward_mode text not null check (reward_mode in ('PROPORTIONAL', 'PER_UNIT', 'ALL_OR_NOTHING', 'NONE')),
  reward_currency text not null check (reward_currency in ('NC', 'MONEY')),
  reward_amount bigint not null check ((reward_amount > 0) = (reward_mode <> 'NONE')),
  budget_amount bigint not null generated always as (
    reward_amount * max_assignees * case reward_mode when 'PER_UNIT' then target_count else 1 end
  ) stored,
  -- Where an admin has set it, only those who reach it see the campaign.
  min_verification_level integer check (min_verification_level between 0 and 3),
  auto_track boolean not null default true,
  allow_manual boolean not null default true,
  require_verification boolean not null default true,
  meta jsonb not null default '{}' check (length(meta::text) <= 4000),
  starts_at timestamptz not null default now(),
  ends_at timestamptz not null check (ends_at > starts_at),
  created_at timestamptz not null default now(),
  published_at timestamptz,
  closed_at timestamptz,
  -- While people are still being told of it: the last of them so far.
  told_up_to uuid
);
create index on public.task_campaigns (city_id, created_at);
create index on public.task_campaigns (status, ends_at);
alter table public.task_campaigns enable row level security;

create table public.task_enrollments (
  id uuid primary key default gen_random_uuid(),
  campaign_id uuid not null references public.task_campaigns on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  unique (campaign_id, user_id),
  city_id text references public.cities,
  status text not null default 'ACTIVE' check (status in ('ACTIVE', 'LEFT', 'SETTLED', 'CANCELLED')),
  payout_amount bigint not null default 0,
  enrolled_at timestamptz not null default now()
);
create index on public.task_enrollments (user_id);
create index on public.task_enrollments (city_id);
alter table public.task_enrollments enable row level security;

-- One unit of work: an entry that was posted, claimed or rightly reported.
create table public.task_submissions (
  id uuid primary key default gen_random_uuid(),
  enrollment_id uuid not null references public.task_enrollments on delete cascade,
  entry_id uuid not null,
  unique (enrollment_id, entry_id),
  entry_title text not null,
  city_id text not null references public.cities,
  source text not null check (source in ('AUTO', 'MANUAL', 'REPORT')),
  note text check (length(note) <= 1000),
  proof jsonb not null default '{}' check (length(proof::text) <= 4000),
  status text not null default 'PENDING' check (status in ('PENDING', 'VERIFIED', 'REJECTED', 'CANCELLED')),
  review_note text check (length(review_note) <= 1000),
  created_at timestamptz not null default now(),
  reviewed_at timestamptz
);
create index on public.task_submissions (city_id);
create index on public.task_submissions (status, created_at);
alter table public.task_submissions enable row level security;

create table public.task_penalties (
  id uuid primary key default gen_random_uuid(),
  -- Names the form that it came from, so that a form sent twice fines once.
  key text unique check (length(key) <= 100),
  user_id uuid not null references public.profiles on delete cascade,
  kind text not null check (kind in ('NC', 'SALARY')),
  -- Credits, or whole rupees of salary.
  amount bigint not null check (amount > 0),
  campaign_id uuid references public.task_campaigns on delete cascade,
  -- What the wallet did not hold.
  shortfall bigint not null default 0,
  reason text not null check (length(reason) between 1 and 500),
  status text not null default 'APPLIED' check (status in ('APPLIED', 'REVERSED')),
  created_at timestamptz not null default now()
);
create index on public.task_penalties (user_id, created_at);
create index on public.task_penalties (campaign_id);
alter table public.task_penalties enable row level security;

-- The contribution score: recognition only. The points that decide shares of a pool are `contribution_points`.
create table public.task_contributions (
  user_id uuid not null references public.profiles on delete cascade,
  reason text not null check (reason in ('Entry verified', 'Report upheld')),
  entry_id uuid not null,
  points integer not null,
  created_at timestamptz not null default now(),
  primary key (user_id, reason, entry_id)
);
alter table public.task_contributions enable row level security;

-- What so many verified units earn, before penalties and rounded down.
create function public.campaign_reward(p_campaign public.task_campaigns, p_verified bigint) returns bigint
language sql immutable set search_path = ''
return case p_campaign.reward_mode
  when 'PROPORTIONAL' then p_campaign.reward_amount * least(p_verified, p_campaign.target_count) / p_campaign.target_count
  when 'PER_UNIT' then p_campaign.reward_amount * least(p_verified, p_campaign.target_count)
  when 'ALL_OR_NOTHING' then p_campaign.reward_amount * (p_verified >= p_campaign.target_count)::integer
  else 0
end;

-- Where each participant stands. `due` is what the screens project and what settling pays.
create view public.task_progress with (security_invoker) as
select units.*, penalty, earned, greatest(0, earned - penalty) as due, enrollment.*
from public.task_enrollments as enrollment
join public.task_campaigns as campaign on campaign.id = enrollment.campaign_id
cross join lateral (
  select
    count(*) as submitted, count(*) filter (where status = 'PENDING') as pending,
    count(*) filter (where status = 'VERIFIED') as verified, count(*) filter (where status = 'REJECTED') as rejected
  from public.task_submissions where enrollment_id = enrollment.id
) as units
cross join lateral (
  select coalesce(sum(amount), 0)::bigint as penalty from public.task_penalties
  where campaign_id = campaign.id and user_id = enrollment.user_id and kind = 'NC' and status = 'APPLIED'
) as fines
cross join lateral (
  select case when enrollment.status in ('ACTIVE', 'SETTLED') then public.campaign_reward(campaign, verified) else 0 end as earned
) as reward;

create function public.campaign_slots_taken(p_campaign_id uuid) returns bigint language sql stable set search_path = ''
return (select count(*) from public.task_enrollments where campaign_id = p_campaign_id and status <> 'LEFT');

-- The city for which somebody takes part.
create function public.campaign_city(p_campaign public.task_campaigns, p_person public.profiles) returns text
language sql immutable
return case p_campaign.audience when 'MODERATOR' then p_person.moderator_city_id else p_person.home_city_id end;

-- (Without a search path of its own, so that it is inlined.)
create function public.is_campaign_for(p_campaign public.task_campaigns, p_person public.profiles) returns boolean
language sql immutable
return (p_campaign.audience = 'USER' or p_person.is_moderator)
  and (p_campaign.city_id is null or p_campaign.city_id is not distinct from public.campaign_city(p_campaign, p_person))
  and p_person.verification_level >= coalesce(p_campaign.min_verification_level, 0);

-- Whether an entry is of the campaign's module and city.
create function public.campaign_covers(p_campaign public.task_campaigns, p_entry public.module_entries) returns boolean
language sql stable set search_path = ''
return coalesce(p_campaign.city_id, p_entry.city_id) = p_entry.city_id and (
  p_campaign.module_key is null
  or p_campaign.module_key = (select module_key from public.modules where module = p_entry.module)
);

create function public.campaign_runs_at(p_campaign public.task_campaigns, p_moment timestamptz) returns boolean
language sql immutable set search_path = ''
return p_campaign.status = 'ACTIVE' and p_moment >= greatest(p_campaign.starts_at, p_campaign.published_at)
  and p_moment < p_campaign.ends_at;

-- Whatever changes a payout locks its campaign here, and so waits for a settling that is under way.
create function public.lock_campaign(p_id uuid, variadic p_statuses text[]) returns public.task_campaigns
language plpgsql set search_path = '' as $$
declare
  campaign public.task_campaigns;
begin
  select * into campaign from public.task_campaigns where id = p_id for no key update;
  perform public.require_task_status(campaign.status, variadic p_statuses);
  return campaign;
end $$;

-- A verified entry adds to the contribution score, once however many campaigns count it.
create function public.score_verified_entry() returns trigger language plpgsql set search_path = '' as $$
begin
  insert into public.task_contributions (user_id, reason, entry_id, points)
  select user_id, 'Entry verified', new.entry_id, 5 from public.task_enrollments where id = new.enrollment_id
  on conflict do nothing;
  return null;
end $$;
create trigger score_verified_entry after insert or update of status on public.task_submissions
  for each row when (new.status = 'VERIFIED' and new.source <> 'REPORT') execute function public.score_verified_entry();

-- Counts an entry for a participant. False where it was counted before.
create function public.add_task_unit(
  p_campaign public.task_campaigns, p_enrollment_id uuid, p_entry public.module_entries, p_source text,
  p_note text default null, p_proof jsonb default '{}'
) returns boolean language plpgsql set search_path = '' as $$
declare
  is_verified constant boolean := p_source = 'REPORT' or not p_campaign.require_verification;
begin
  insert into public.task_submissions (enrollment_id, entry_id, entry_title, city_id, source, note, proof, status, reviewed_at)
  values (
    p_enrollment_id, p_entry.id, p_entry.title, p_entry.city_id, p_source, left(p_note, 1000), coalesce(p_proof, '{}'),
    case when is_verified then 'VERIFIED' else 'PENDING' end, case when is_verified then now() end
  )
  on conflict do nothing;
  return found;
end $$;
