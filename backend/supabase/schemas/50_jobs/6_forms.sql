-- The extra questions of a form, as the console edits them: a JSON Schema and hints for its widgets.
create table public.app_form_schemas (
  id uuid primary key default gen_random_uuid(),
  module text not null check (length(module) <= 40),
  category_id text not null check (length(category_id) <= 100),
  -- Empty for the whole category.
  role text check (length(role) <= 120),
  side text not null check (side in ('employer', 'seeker')),
  version integer not null default 1,
  status text not null default 'draft' check (status in ('draft', 'live', 'archived')),
  schema_json jsonb not null default '{}' check (length(schema_json::text) <= 50000),
  ui_json jsonb not null default '{}' check (length(ui_json::text) <= 20000),
  eligibility jsonb not null default '{}',
  i18n_keys jsonb not null default '{}',
  updated_at timestamptz not null default now()
);
create unique index on public.app_form_schemas (module, category_id, side, role) nulls not distinct where status = 'live';
alter table public.app_form_schemas enable row level security;
grant select on public.app_form_schemas to anon, authenticated;
grant update (schema_json, ui_json, status, updated_at) on public.app_form_schemas to authenticated;
create policy "Everybody reads live forms, admins all" on public.app_form_schemas for select
  using (status = 'live' or (select public.is_admin()));
create policy "Admins edit forms" on public.app_form_schemas for update to authenticated using ((select public.is_admin()));
create trigger audit_write after update on public.app_form_schemas
  for each row execute function public.audit_write('forms', 'id');

-- The console edits forms and adds none.
insert into public.app_form_schemas (module, category_id, side, status, schema_json, ui_json) values (
  'jobs', 'Logistics & Delivery', 'employer', 'live',
  '{"type": "object", "required": ["vehicle"],
    "properties": {"vehicle": {"type": "string", "enum": ["own", "provided"]}, "fuel_paid": {"type": "boolean"}},
    "i18n_keys": {"vehicle": {"en": "Whose vehicle?", "hi": "गाड़ी किसकी होगी?"}, "fuel_paid": {"en": "Fuel is paid", "hi": "पेट्रोल का ख़र्च मिलेगा"}}}',
  '{"vehicle": {"ui:widget": "BubblePicker",
    "ui:enumLabels": {"own": {"en": "The worker''s", "hi": "वर्कर की अपनी"}, "provided": {"en": "Ours", "hi": "हमारी"}}}}'
);

create view public.app_form_schemas_live with (security_invoker) as select * from public.app_form_schemas where status = 'live';
grant select on public.app_form_schemas_live to anon, authenticated;

-- Whole answers are for their author and the admins: they may hold documents and phone numbers.
create table public.app_form_responses (
  id uuid primary key default gen_random_uuid(),
  schema_id uuid not null references public.app_form_schemas,
  schema_version integer not null default 1,
  module text not null check (length(module) <= 40),
  side text not null check (side in ('employer', 'seeker')),
  owner_user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  payload jsonb not null default '{}' check (length(payload::text) <= 20000),
  card_id uuid references public.job_cards_v2 on delete cascade,
  application_id uuid references public.job_applications_v2 on delete cascade,
  bridge_id uuid references public.app_module_bridges on delete cascade,
  write_key text default public.write_key(),
  unique (owner_user_id, write_key),
  created_at timestamptz not null default now()
);
create index on public.app_form_responses (schema_id);
create index on public.app_form_responses (card_id);
create index on public.app_form_responses (application_id);
create index on public.app_form_responses (bridge_id);
select public.keeps_files('public.app_form_responses', 'payload');
alter table public.app_form_responses enable row level security;
grant select, insert (schema_id, schema_version, module, side, owner_user_id, payload, card_id, application_id, bridge_id)
  on public.app_form_responses to authenticated;
create policy "People see their own answers" on public.app_form_responses for select to authenticated
  using (owner_user_id = (select auth.uid()) or (select public.is_admin()));
create policy "People answer for what is their own" on public.app_form_responses for insert to authenticated
  with check (
    owner_user_id = (select auth.uid()) and (select public.may_act())
    and (card_id is null or side = 'seeker'
      or exists (select from public.job_cards_v2 as card where card.id = card_id and employer_id = owner_user_id))
    and (application_id is null or exists (select from public.job_applications_v2 as own where own.id = application_id))
    and (bridge_id is null or exists (select from public.app_module_bridges as own where own.id = bridge_id))
  );

-- What the employer has answered to the extra questions of a card, with the questions. Free to all, so without contact details,
-- and without documents.
create function public.job_card_answers(p_card_id uuid) returns jsonb language sql stable set search_path = ''
return (
  select jsonb_build_object('schema_json', schema_json, 'ui_json', ui_json, 'answers', coalesce((
    select jsonb_object_agg(
      key, case jsonb_typeof(value) when 'string' then to_jsonb(public.without_contacts(value #>> '{}')) else value end
    )
    from jsonb_each(payload)
    where jsonb_typeof(value) in ('string', 'boolean') or value -> 'min' is not null
      or jsonb_typeof(value) in ('number', 'array') and not public.has_contact(value::text)
  ), '{}'))
  from public.app_form_responses as response join public.app_form_schemas as form on form.id = schema_id
  where card_id = p_card_id and response.side = 'employer' order by response.created_at desc limit 1
);
