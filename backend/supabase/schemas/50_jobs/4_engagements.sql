-- One piece of work, whether a hire or a deal made it. It outlives either of its people, for the other's record.
create table public.job_engagements (
  id uuid primary key default gen_random_uuid(),
  employer_id uuid default auth.uid() references public.profiles on delete set null,
  worker_id uuid references public.profiles on delete set null,
  check (employer_id <> worker_id),
  job_card_id uuid references public.job_cards_v2 on delete set null,
  application_id uuid references public.job_applications_v2 on delete set null,
  -- Where the two have agreed on it, as on what came before and after. What an employer has entered by hand has none.
  conversation_id uuid,
  category_group text not null check (length(category_group) between 1 and 100),
  role text not null check (length(role) between 1 and 120),
  skill_id uuid references public.job_worker_skills on delete set null,
  agreed_pay_paise bigint check (agreed_pay_paise >= 0),
  pay_unit text check (length(pay_unit) <= 40),
  start_date date,
  work_place text check (length(work_place) <= 200),
  status text not null default 'active' check (status in ('active', 'completed', 'disputed', 'cancelled')),
  employer_confirmed boolean not null default false,
  worker_confirmed boolean not null default false,
  first_confirmed_at timestamptz,
  completed_at timestamptz,
  check ((status = 'completed') = (completed_at is not null)),
  -- When one side said that it was done and the other that it wasn't, also once that is taken back.
  disputed_at timestamptz,
  check (status <> 'disputed' or disputed_at is not null),
  -- By whom; null where it was the clock or a report.
  called_off_by text check (called_off_by in ('employer', 'worker')),
  called_off_at timestamptz,
  -- Until then who hasn't spoken can still object to its end.
  may_object_until timestamptz,
  -- Both rate completed work, and work over which they fell out.
  rating_opens_at timestamptz generated always as (
    case when status = 'completed' then completed_at when status = 'cancelled' and disputed_at is not null then called_off_at end
  ) stored,
  -- Agreed on, or since then somebody has said that it goes on.
  running_since timestamptz not null default now(),
  -- The deadline of which both were told, and when.
  reminded_of timestamptz,
  reminded_at timestamptz,
  -- Both sides have a rating, given or by default.
  is_rated boolean not null default false,
  write_key text default public.write_key(),
  unique (employer_id, write_key),
  created_at timestamptz not null default now()
);
create index on public.job_engagements (worker_id);
create index on public.job_engagements (job_card_id);
create index on public.job_engagements (application_id);
create index on public.job_engagements (conversation_id);
create unique index on public.job_engagements (application_id) where status <> 'cancelled';
create index on public.job_engagements (skill_id);
create index on public.job_engagements (rating_opens_at) where not is_rated;
create index on public.job_engagements (created_at) where status in ('active', 'disputed');
alter table public.job_engagements enable row level security;
grant select on public.job_engagements to authenticated;
create policy "An engagement is seen by its two people and the admins" on public.job_engagements for select to authenticated
  using ((select auth.uid()) in (employer_id, worker_id) or (select public.is_admin()));

-- The questions that one side answers about the other. Without `scope_key` (a group) and `role_key` it is the fallback.
create table public.app_rating_schemas (
  id uuid primary key default gen_random_uuid(),
  module text not null check (length(module) <= 40),
  rater_role text not null check (length(rater_role) <= 40),
  scope_key text check (length(scope_key) <= 100),
  role_key text check (length(role_key) <= 120),
  -- [{key, label_en, label_hi, weight}]
  parameters jsonb not null check (jsonb_typeof(parameters) = 'array' and parameters <> '[]' and length(parameters::text) <= 10000),
  active boolean not null default true,
  updated_at timestamptz not null default now(),
  unique nulls not distinct (module, rater_role, scope_key, role_key)
);
alter table public.app_rating_schemas enable row level security;
grant select, update (parameters, active, updated_at) on public.app_rating_schemas to authenticated;
create policy "Admins keep the rating questions" on public.app_rating_schemas to authenticated
  using ((select public.is_admin()));
insert into public.app_rating_schemas (module, rater_role, parameters) values
  ('jobs', 'employer', '[
    {"key": "skill", "label_en": "Quality of work", "label_hi": "काम की गुणवत्ता", "weight": 30},
    {"key": "punctuality", "label_en": "Punctuality", "label_hi": "समयबद्धता", "weight": 20},
    {"key": "communication", "label_en": "Communication", "label_hi": "संवाद", "weight": 15},
    {"key": "professionalism", "label_en": "Professionalism", "label_hi": "पेशेवर रवैया", "weight": 20},
    {"key": "value", "label_en": "Value for money", "label_hi": "उचित मूल्य", "weight": 15}
  ]'),
  ('jobs', 'worker', '[
    {"key": "payment", "label_en": "Paid in full and on time", "label_hi": "पूरा और समय पर भुगतान", "weight": 40},
    {"key": "respect", "label_en": "Treated me with respect", "label_hi": "इज़्ज़त से बर्ताव", "weight": 25},
    {"key": "clarity", "label_en": "Explained the work clearly", "label_hi": "काम साफ़-साफ़ समझाया", "weight": 20},
    {"key": "environment", "label_en": "Safe place to work", "label_hi": "काम की जगह सुरक्षित", "weight": 15}
  ]');
create trigger audit_write after update on public.app_rating_schemas
  for each row execute function public.audit_write('jobs', 'id');

-- Scores are from 1 to 10. A rating stays hidden until the other side has one too, so that neither is an answer to it.
create table public.job_ratings_v2 (
  id uuid primary key default gen_random_uuid(),
  engagement_id uuid not null references public.job_engagements on delete cascade,
  rating_direction text not null check (rating_direction in ('employer_rates_worker', 'worker_rates_employer')),
  unique (engagement_id, rating_direction),
  rater_id uuid references public.profiles on delete set null,
  rated_id uuid references public.profiles on delete set null,
  scores jsonb not null default '{}',
  score_skill smallint generated always as ((scores -> 'skill')::smallint) stored,
  score_punctuality smallint generated always as ((scores -> 'punctuality')::smallint) stored,
  score_communication smallint generated always as ((scores -> 'communication')::smallint) stored,
  score_professionalism smallint generated always as ((scores -> 'professionalism')::smallint) stored,
  score_value smallint generated always as ((scores -> 'value')::smallint) stored,
  score_payment_reliability smallint generated always as ((scores -> 'payment')::smallint) stored,
  score_respectfulness smallint generated always as ((scores -> 'respect')::smallint) stored,
  score_clarity smallint generated always as ((scores -> 'clarity')::smallint) stored,
  score_work_environment smallint generated always as ((scores -> 'environment')::smallint) stored,
  overall_score numeric(3, 1) not null check (overall_score between 1 and 10),
  review_text text check (length(review_text) <= 1000),
  review_photo text check (length(review_photo) <= 1000),
  is_default_rating boolean not null default false,
  is_visible boolean not null default false,
  is_removed boolean not null default false,
  write_key text default public.write_key(),
  unique (rater_id, write_key),
  created_at timestamptz not null default now()
);
create index on public.job_ratings_v2 (rated_id, created_at desc);
select public.keeps_files('public.job_ratings_v2', 'review_photo');
alter table public.job_ratings_v2 enable row level security;
select public.keeps_words('public.job_ratings_v2', 'review_text');
grant select on public.job_ratings_v2 to authenticated;
create policy "People see the ratings that show, and their own" on public.job_ratings_v2 for select to authenticated
  using ((is_visible and not is_removed) or rater_id = (select auth.uid()) or (select public.is_admin()));

create table public.job_profile_comments (
  id uuid primary key default gen_random_uuid(),
  target_type text not null check (target_type in ('worker', 'employer')),
  target_user_id uuid not null references public.profiles on delete cascade,
  engagement_id uuid not null references public.job_engagements on delete cascade,
  commenter_id uuid references public.profiles on delete set null,
  comment_text text not null check (length(comment_text) between 5 and 500),
  reply_text text check (length(reply_text) between 2 and 500),
  like_count integer not null default 0,
  is_removed boolean not null default false,
  write_key text default public.write_key(),
  unique (commenter_id, write_key),
  created_at timestamptz not null default now()
);
create index on public.job_profile_comments (target_user_id, created_at desc);
create index on public.job_profile_comments (engagement_id);
alter table public.job_profile_comments enable row level security;
select public.keeps_words('public.job_profile_comments', 'comment_text', 'reply_text');
select public.keeps_comments('public.job_profile_comments', 'commenter_id', 30);
grant select on public.job_profile_comments to authenticated;
create policy "People read the comments on a work profile" on public.job_profile_comments for select to authenticated
  using (not is_removed or (select public.is_admin()));

-- Read as if it were a column. With the owner's rights, as a name depends on who reads it.
create function public.commenter_display(public.job_profile_comments) returns text
language sql stable security definer set search_path = ''
return (select coalesce(full_name, handle) from public.authors where id = ($1).commenter_id);
grant execute on function public.commenter_display(public.job_profile_comments) to authenticated;

create table public.job_profile_comment_likes (
  comment_id uuid not null references public.job_profile_comments on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  primary key (comment_id, user_id)
);
create index on public.job_profile_comment_likes (user_id);
alter table public.job_profile_comment_likes enable row level security;
