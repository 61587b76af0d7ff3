-- Which workers are suggested under an item of another module: a rider under a tiffin service.
create table public.app_module_bridge_rules (
  id uuid primary key default gen_random_uuid(),
  source_module text not null check (length(source_module) between 1 and 40),
  source_kind text not null check (length(source_kind) between 1 and 100),
  target_module text not null default 'jobs' check (length(target_module) <= 40),
  target_role text not null check (length(target_role) between 1 and 120),
  when_event text not null default 'on_open_detail' check (length(when_event) <= 40),
  sort_order integer not null default 100,
  active boolean not null default true,
  copy_en text check (length(copy_en) <= 200),
  copy_hi text check (length(copy_hi) <= 200),
  updated_at timestamptz not null default now(),
  unique (source_module, source_kind, target_role)
);
alter table public.app_module_bridge_rules enable row level security;
grant select, insert, update, delete on public.app_module_bridge_rules to authenticated;
create policy "Admins keep the bridge rules" on public.app_module_bridge_rules to authenticated
  using ((select public.is_admin()));
create trigger audit_write after insert or update or delete on public.app_module_bridge_rules
  for each row execute function public.audit_write('bridges', 'id');
insert into public.app_module_bridge_rules (source_module, source_kind, target_role, sort_order, copy_en, copy_hi) values
  ('discover', 'bakery_sweets', 'Delivery Partner (Food/Grocery)', 10, 'Want it brought home?', 'घर मँगवाना है?'),
  ('discover', 'tourist_spot', 'Auto Rickshaw Driver', 10, 'Need a ride there?', 'वहाँ तक सवारी चाहिए?'),
  ('discover', 'service_repair', 'Electrician', 10, 'Need an electrician at home?', 'घर पर इलेक्ट्रीशियन चाहिए?'),
  ('discover', 'service_repair', 'Plumber', 20, 'Need a plumber at home?', 'घर पर प्लंबर चाहिए?'),
  ('events', 'event', 'Photographer / Videographer', 10, 'Need a photographer?', 'फ़ोटोग्राफ़र चाहिए?');

-- Somebody has picked a suggested worker.
create table public.app_module_bridges (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references public.profiles on delete cascade,
  source_module text not null check (length(source_module) <= 40),
  source_kind text not null check (length(source_kind) <= 100),
  source_id uuid not null,
  target_kind text not null check (length(target_kind) <= 120),
  target_user_id uuid not null references public.profiles on delete cascade,
  city_id text not null references public.cities,
  neighborhood_id text references public.neighborhoods,
  created_at timestamptz not null default now(),
  unique (user_id, source_id, target_user_id, target_kind)
);
create index on public.app_module_bridges (target_user_id);
create index on public.app_module_bridges (city_id);
create index on public.app_module_bridges (neighborhood_id);
alter table public.app_module_bridges enable row level security;
grant select on public.app_module_bridges to authenticated;
create policy "People see the bridges that they made" on public.app_module_bridges for select to authenticated
  using (user_id = (select auth.uid()) or (select public.is_admin()));

-- All of these run with the owner's rights, to read the rules and the workers. One row for a rule and a worker.
create function public.app_v3_suggest_bridges(
  p_source_module text, p_source_kind text, p_source_id uuid, p_city_id text, p_neighborhood_id text default null,
  p_when_event text default null, p_per_role_limit integer default 3
) returns jsonb language sql stable security definer set search_path = ''
return (
  select coalesce(jsonb_agg(suggested), '[]') from (
    select rule.id as rule_id, rule.target_module, rule.target_role, rule.when_event, rule.copy_en, rule.copy_hi,
      rule.sort_order, best.*
    from public.app_module_bridge_rules as rule
    left join lateral (
      select worker.id as worker_id, worker.user_id as worker_user_id, person.full_name, person.avatar_url,
        worker.rating_overall, worker.total_jobs_completed as total_jobs, person.verification_level,
        coalesce(worker.neighborhood_id = p_neighborhood_id, false) as neighborhood_match, worker.skill_score
      from public.job_listed_workers as worker join public.authors as person on person.id = worker.user_id
      where worker.city_id = p_city_id and worker.user_id is distinct from (select auth.uid())
        and worker.user_id <> all ((select public.blocked_people())::uuid[]) and exists (
        select from public.job_worker_skills where worker_profile_id = worker.id and is_enabled and role = rule.target_role
      )
      order by neighborhood_match desc, worker.skill_score desc, worker.id limit least(greatest(p_per_role_limit, 0), 10)
    ) as best on true
    where rule.active and rule.source_module = p_source_module and rule.source_kind = p_source_kind
      and (p_when_event is null or rule.when_event = p_when_event)
    order by rule.sort_order, rule.id, best.neighborhood_match desc, best.skill_score desc
  ) as suggested
);

-- Free, from level 2. The same pick again is the same bridge.
create function public.app_v3_create_bridge(
  p_source_module text, p_source_kind text, p_source_id uuid, p_target_kind text, p_target_user_id uuid, p_city_id text,
  p_neighborhood_id text default null
) returns uuid language plpgsql security definer set search_path = '' as $$
declare
  me constant uuid := (public.require_job_actor(2)).id;
  bridge_id uuid;
begin
  perform public.refuse(case
    when p_target_user_id = me or not exists (select from public.job_listed_workers where user_id = p_target_user_id)
    then 'card_unavailable'
  end);
  perform public.refuse_unreachable(p_target_user_id);
  insert into public.app_module_bridges (
    user_id, source_module, source_kind, source_id, target_kind, target_user_id, city_id, neighborhood_id
  ) values (me, p_source_module, p_source_kind, p_source_id, p_target_kind, p_target_user_id, p_city_id, p_neighborhood_id)
  on conflict (user_id, source_id, target_user_id, target_kind) do update set source_kind = excluded.source_kind
  returning id into bridge_id;
  return bridge_id;
end $$;

-- The workers of the roles that a module's rules name, for one kind of item or for all.
create function public.job_v2_cross_module_suggest(
  p_source_module text, p_city_id text, p_category_hint text default null, p_neighborhood_id text default null,
  p_lat float8 default null, p_lng float8 default null, p_limit integer default 5
) returns jsonb language sql stable security definer set search_path = ''
return (
  select coalesce(jsonb_agg(worker), '[]') from (
    select (array_agg(worker))[1] as worker
    from public.app_module_bridge_rules as rule, jsonb_array_elements(public.job_v2_list_workers(
      p_city_id, null, rule.target_role, p_neighborhood_id, null, p_limit, 0, p_lat, p_lng
    )) as worker
    where rule.active and rule.source_module = p_source_module and (p_category_hint is null or rule.source_kind = p_category_hint)
    group by worker -> 'user_id' order by min(rule.sort_order), max((worker ->> 'skill_score')::integer) desc
    limit greatest(p_limit, 0)
  ) as best
);

-- By the rules of the event's category where it has some, else by those of all events.
create function public.job_v2_suggest_workers_for_event(
  p_city_id text, p_event_category text default null, p_neighborhood_id text default null, p_limit integer default 5
) returns jsonb language sql stable set search_path = ''
return coalesce(
  nullif(public.job_v2_cross_module_suggest('events', p_city_id, p_event_category, p_neighborhood_id, p_limit => p_limit), '[]'),
  public.job_v2_cross_module_suggest('events', p_city_id, 'event', p_neighborhood_id, p_limit => p_limit)
);

create function public.job_v2_suggest_riders_for_marketplace(
  p_city_id text, p_neighborhood_id text default null, p_lat float8 default null, p_lng float8 default null,
  p_limit integer default 5
) returns jsonb language sql stable set search_path = ''
return public.job_v2_advanced_search_workers(
  p_city_id, 'Logistics & Delivery', null, p_neighborhood_id, p_available_now => true, p_lat => p_lat, p_lng => p_lng,
  p_limit => p_limit
);

grant execute on function public.app_v3_suggest_bridges, public.job_v2_cross_module_suggest,
  public.job_v2_suggest_workers_for_event, public.job_v2_suggest_riders_for_marketplace to anon, authenticated;
grant execute on function public.app_v3_create_bridge to authenticated;
