-- What people do in the app.
create table public.user_events (
  id bigint generated always as identity primary key,
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  event_type text not null check (length(event_type) between 1 and 100),
  module text not null default 'unknown' check (length(module) <= 100),
  payload jsonb not null default '{}' check (jsonb_typeof(payload) = 'object' and length(payload::text) <= 4000),
  city_id text check (length(city_id) <= 100),
  neighborhood_id text check (length(neighborhood_id) <= 100),
  session_id text check (length(session_id) <= 100),
  device_id text check (length(device_id) <= 200),
  created_at timestamptz not null default now()
);
create index on public.user_events (user_id, created_at);
create index on public.user_events (event_type, created_at);
-- Who was active when, and where: the console's reports need nothing else of most events.
create index on public.user_events (created_at, user_id, module);
create index on public.user_events ((payload ->> 'offer_id'), user_id) where module = 'offers';
alter table public.user_events enable row level security;
grant insert (user_id, event_type, module, payload, city_id, neighborhood_id, session_id, device_id)
  on public.user_events to authenticated;
create policy "People record only what they did themselves" on public.user_events for insert to authenticated
  with check (user_id = (select auth.uid()));

-- Of those who have not agreed to analytics only what running the app takes is kept: sessions, signing up, pushes and
-- offers. Who is banned counts nowhere as active. What isn't kept is dropped without an error, or the phone would try
-- again. It runs with the owner's rights, to ask for the consent: the caller's, so that a row in another's name tells
-- nothing about that person.
create function public.keep_consented_event() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  if auth.uid() is null or public.may_act() and (
    new.event_type ~ '^((session|onboarding|push|offer)_|app_foreground$)'
    or public.has_consented(auth.uid(), 'behavior_analytics')
  ) then
    return new;
  end if;
  return null;
end $$;
create trigger keep_consented_event before insert on public.user_events
  for each row execute function public.keep_consented_event();

-- The campaign that brought somebody here: the first one counts.
create table public.user_attributions (
  user_id uuid primary key default auth.uid() references public.profiles on delete cascade,
  utm_source text check (length(utm_source) <= 200),
  utm_medium text check (length(utm_medium) <= 200),
  utm_campaign text check (length(utm_campaign) <= 200),
  utm_term text check (length(utm_term) <= 200),
  utm_content text check (length(utm_content) <= 200),
  referrer text check (length(referrer) <= 1000),
  device_meta jsonb not null default '{}' check (length(device_meta::text) <= 4000),
  created_at timestamptz not null default now()
);
alter table public.user_attributions enable row level security;

-- How long things take on people's phones. Nobody needs to know on whose.
create table public.app_perf_events (
  id bigint generated always as identity primary key,
  event_key text not null,
  module text,
  ms integer not null,
  app_version text,
  platform text,
  ui_mode text,
  network text,
  ok boolean not null,
  created_at timestamptz not null default now()
);
create index on public.app_perf_events (created_at);
alter table public.app_perf_events enable row level security;

create function public.track_event(
  p_event_type text,
  p_module text default 'unknown',
  p_payload jsonb default '{}',
  p_city_id text default null,
  p_neighborhood_id text default null,
  p_session_id text default null,
  p_device_id text default null
) returns void language sql set search_path = ''
begin atomic
  insert into public.user_events (event_type, module, payload, city_id, neighborhood_id, session_id, device_id)
  values (
    p_event_type, coalesce(p_module, 'unknown'), coalesce(p_payload, '{}'),
    p_city_id, p_neighborhood_id, p_session_id, p_device_id
  );
end;

-- Runs with the owner's rights: nobody may change or remove a first campaign.
create function public.capture_attribution(
  p_utm_source text default null,
  p_utm_medium text default null,
  p_utm_campaign text default null,
  p_utm_term text default null,
  p_utm_content text default null,
  p_referrer text default null,
  p_device_meta jsonb default '{}'
) returns void language sql security definer set search_path = ''
begin atomic
  insert into public.user_attributions
    (utm_source, utm_medium, utm_campaign, utm_term, utm_content, referrer, device_meta)
  values (p_utm_source, p_utm_medium, p_utm_campaign, p_utm_term, p_utm_content, p_referrer, p_device_meta)
  on conflict (user_id) do nothing;
end;

-- Runs with the owner's rights, as the only way in: a call leaves at most forty samples, and a broken one is left out
-- rather than refused, because the phone would send the same batch for ever. Timings need the consent to analytics.
create function public.app_perf_log_batch(p_events jsonb) returns void
language sql security definer set search_path = ''
begin atomic
  insert into public.app_perf_events (event_key, module, ms, app_version, platform, ui_mode, network, ok)
  select
    left(sample ->> 'k', 40), left(sample ->> 'm', 40), (sample ->> 'ms')::numeric, left(sample ->> 'v', 16),
    left(sample ->> 'p', 16), left(sample ->> 'u', 16), left(sample ->> 'n', 16), (sample -> 'ok') is distinct from 'false'
  from jsonb_path_query(p_events, '$[*] ? (@.k.type() == "string" && @.ms >= 0 && @.ms <= 120000)') as sample
  where public.has_consented(auth.uid(), 'behavior_analytics')
  limit 40;
end;

grant execute on function public.track_event, public.capture_attribution, public.app_perf_log_batch to authenticated;
