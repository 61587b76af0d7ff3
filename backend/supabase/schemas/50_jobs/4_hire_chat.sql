-- An employer and a worker talk about work, and agree on it once or again and again. Phones read it through
-- `hire_get_conversation`.
create table public.hire_conversations (
  id uuid primary key default gen_random_uuid(),
  employer_id uuid references public.profiles on delete set null,
  worker_id uuid references public.profiles on delete set null,
  check (employer_id <> worker_id),
  worker_profile_id uuid references public.job_worker_profiles on delete set null,
  job_card_id uuid references public.job_cards_v2 on delete set null,
  application_id uuid unique references public.job_applications_v2 on delete set null,
  -- The newest that they have agreed on.
  engagement_id uuid unique references public.job_engagements on delete set null,
  category_group text not null check (length(category_group) between 1 and 100),
  role text not null check (length(role) between 1 and 120),
  city_id text references public.cities,
  status text not null default 'active' check (status in ('active', 'in_progress', 'completed', 'cancelled')),
  -- It may lie ahead: after work was called off, people still write for a week.
  closed_at timestamptz,
  check ((closed_at is not null) = (status in ('completed', 'cancelled'))),
  -- For the worker's response rate, which has to outlast the messages. No answer counts as none only after a day.
  employer_wrote_at timestamptz,
  worker_answered boolean,
  created_at timestamptz not null default now()
);
alter table public.job_engagements add foreign key (conversation_id) references public.hire_conversations on delete set null;
create index on public.hire_conversations (employer_id, worker_id);
create index on public.hire_conversations (worker_id);
create index on public.hire_conversations (worker_profile_id);
create index on public.hire_conversations (job_card_id);
create index on public.hire_conversations (city_id);
create index on public.hire_conversations (closed_at) where closed_at is not null;
create index on public.hire_conversations (employer_wrote_at) where worker_answered is null;
alter table public.hire_conversations enable row level security;

-- What a procedure writes has its English words in `content` and its Hindi ones in `metadata.content_hi`.
create table public.hire_messages (
  id uuid primary key default gen_random_uuid(),
  conversation_id uuid not null references public.hire_conversations on delete cascade
);

create table public.hire_deals (
  id uuid primary key default gen_random_uuid(),
  conversation_id uuid not null references public.hire_conversations on delete cascade,
  proposed_by uuid references public.profiles on delete set null,
  parent_deal_id uuid references public.hire_deals on delete set null,
  agreed_pay_paise bigint not null check (agreed_pay_paise between 0 and 99999999900),
  pay_unit text not null check (length(pay_unit) between 1 and 40),
  start_date date,
  end_date date,
  deal_fields jsonb not null default '{}' check (jsonb_typeof(deal_fields) = 'object' and length(deal_fields::text) <= 4000),
  work_lat double precision check (work_lat between -90 and 90),
  work_lng double precision check (work_lng between -180 and 180),
  work_address text check (length(work_address) <= 200),
  status text not null check (status in (
    'proposed', 'countered', 'rejected', 'in_progress', 'completed_by_employer', 'completed_by_worker', 'disputed',
    'completed', 'cancelled'
  )),
  -- It waits for an answer, or its work is under way.
  is_open boolean not null generated always as (status not in ('rejected', 'completed', 'cancelled')) stored,
  employer_confirmed boolean not null generated always as (status in ('completed_by_employer', 'completed')) stored,
  worker_confirmed boolean not null generated always as (status in ('completed_by_worker', 'completed')) stored,
  -- The deadline for an answer of which both were told, and when.
  reminded_of timestamptz,
  reminded_at timestamptz,
  write_key text default public.write_key(),
  unique (proposed_by, write_key),
  created_at timestamptz not null default clock_timestamp()
);
create index on public.hire_deals (conversation_id, created_at desc);
create index on public.hire_deals (created_at) where status in ('proposed', 'countered');
create unique index on public.hire_deals (conversation_id) where is_open;
create index on public.hire_deals (parent_deal_id);
alter table public.hire_deals enable row level security;
grant select on public.hire_deals to authenticated;

-- Also when one of the two has left.
create function public.hire_chat_is_closed(p_conversation public.hire_conversations) returns boolean
language sql stable
return num_nulls(p_conversation.employer_id, p_conversation.worker_id) > 0 or coalesce(p_conversation.closed_at <= now(), false);

create view public.hire_threads with (security_invoker) as
select
  id, employer_id as person_a, worker_id as person_b, true as a_may_read, true as b_may_read,
  public.hire_chat_is_closed(conversation) as is_closed, engagement_id is not null as is_agreed,
  public.hire_chat_is_closed(conversation) as is_deletable,
  -- An application opens the chat for both; without one the employer has begun it.
  application_id is null or engagement_id is not null as a_has_joined,
  application_id is not null or engagement_id is not null as b_has_joined,
  coalesce((select title from public.job_cards_v2 where id = job_card_id), 'your worker card') as topic,
  coalesce((select title from public.job_cards_v2 where id = job_card_id), 'आपका कामगार कार्ड') as topic_hi,
  id as listed_id,
  -- A worker doesn't see one in which nothing was said yet.
  case when employer_id = (select auth.uid()) or closed_at is not null then created_at end as listed_at,
  jsonb_build_object(
    'status', coalesce((select status from public.hire_deals where conversation_id = conversation.id and is_open), status),
    'role', case when job_card_id is null then role end
  ) as facts
from public.hire_conversations as conversation;

create function public.count_completed_engagements(p_user_id uuid) returns integer language sql stable set search_path = ''
return (select count(*) from public.job_engagements where p_user_id in (employer_id, worker_id) and status = 'completed');

select public.register_chat_kind(
  'hire', 'public.hire_threads', 'public.hire_messages', 'conversation_id', 'content', 'media_url', 'metadata',
  p_media_bucket => 'hire-chat-media', p_notification_type => 'hire_message',
  p_deal_count => 'public.count_completed_engagements'
);

create policy "The two of a conversation see its deals" on public.hire_deals for select to authenticated
  using (conversation_id = any ((select public.chat_readable_threads('hire'))::uuid[]));

-- An employer's call to a worker who is needed at once: one ring of a hire chat.
create table public.hire_urgent_alerts (
  id uuid primary key default gen_random_uuid(),
  conversation_id uuid not null references public.hire_conversations on delete cascade,
  worker_id uuid not null references public.profiles on delete cascade,
  employer_name text check (length(employer_name) <= 200),
  status text not null default 'ringing' check (status in ('ringing', 'paused', 'accepted', 'rejected', 'expired')),
  attempt_no smallint not null default 1 check (attempt_no between 1 and 3),
  -- When it last began to ring; a paused one rings again.
  rang_at timestamptz not null default now(),
  -- When a worker who paused it wants to be called.
  callback_at timestamptz,
  delivered_at timestamptz,
  seen_at timestamptz,
  write_key text default public.write_key(),
  created_at timestamptz not null default now()
);
create index on public.hire_urgent_alerts (worker_id, status);
create index on public.hire_urgent_alerts (conversation_id, created_at);
create index on public.hire_urgent_alerts (status) where status in ('ringing', 'paused');
alter table public.hire_urgent_alerts enable row level security;
alter publication supabase_realtime add table public.hire_urgent_alerts;
grant select on public.hire_urgent_alerts to authenticated;
create policy "Workers see the rings that are for them" on public.hire_urgent_alerts for select to authenticated
  using (worker_id = (select auth.uid()));

-- Ready-made first words for an applicant, with {name}, {role} and {when}. A group's own wins over the general one.
create table public.app_chat_templates (
  id uuid primary key default gen_random_uuid(),
  category_group text,
  kind text not null,
  locale text not null check (locale in ('en', 'hi')),
  label text not null,
  body text not null,
  sort_order integer not null default 0,
  active boolean not null default true,
  unique nulls not distinct (category_group, kind, locale)
);
alter table public.app_chat_templates enable row level security;
grant select on public.app_chat_templates to authenticated;
create policy "People read the templates" on public.app_chat_templates for select to authenticated using (active);
insert into public.app_chat_templates (category_group, kind, sort_order, locale, label, body)
select category_group, kind, sort_order, words.*
from (values
  (null, 'availability', 1, 'Are you free?', 'Hello {name}, are you free for {role} work {when}?',
    'खाली हैं?', 'नमस्ते {name} जी, क्या आप {when} काम के लिए खाली हैं?'),
  (null, 'experience', 2, 'Experience', 'Hello {name}, how long have you worked as {role}, and where?',
    'अनुभव', 'नमस्ते {name} जी, आपने यह काम कितने समय और कहाँ किया है?'),
  (null, 'pay', 3, 'Your rate', 'Hello {name}, what would you charge for this work?',
    'आपका रेट', 'नमस्ते {name} जी, इस काम का आप कितना लेंगे?'),
  (null, 'meeting', 4, 'Let''s meet', 'Hello {name}, could you come by {when} so that we can talk about the work?',
    'मिलते हैं', 'नमस्ते {name} जी, क्या आप {when} मिलने आ सकते हैं? काम की बात कर लेंगे।'),
  (null, 'start', 5, 'Start date', 'Hello {name}, when could you start?', 'कब से?', 'नमस्ते {name} जी, आप कब से काम शुरू कर सकते हैं?'),
  ('Home & Domestic Services', 'meeting', 4, 'Trial day', 'Hello {name}, could you come for a paid trial day {when}?',
    'एक दिन का ट्रायल', 'नमस्ते {name} जी, क्या आप {when} एक दिन ट्रायल पर आ सकते हैं? उस दिन के पैसे मिलेंगे।'),
  ('Construction & Labor', 'meeting', 4, 'See the site', 'Hello {name}, could you come and see the site {when}?',
    'साइट देख लें', 'नमस्ते {name} जी, क्या आप {when} साइट देखने आ सकते हैं?')
) as template (category_group, kind, sort_order, label_en, body_en, label_hi, body_hi),
  lateral (values ('en', label_en, body_en), ('hi', label_hi, body_hi)) as words;
