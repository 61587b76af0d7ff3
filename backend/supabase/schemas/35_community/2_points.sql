-- Points for what helps a city; those of a month decide on the shares in its reward.
create table public.contribution_points (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references public.profiles on delete cascade,
  module public.item_module not null,
  kind public.item_kind not null default 'item',
  item_id uuid not null,
  city_id text not null references public.cities,
  action_type text not null,
  points integer not null,
  month_key text not null default public.india_month(),
  created_at timestamptz not null default now(),
  unique (user_id, module, kind, item_id, action_type)
);
create index on public.contribution_points (user_id, month_key, created_at desc);
create index on public.contribution_points (city_id, month_key) include (user_id, points);
alter table public.contribution_points enable row level security;
grant select on public.contribution_points to authenticated;
create policy "People see their own points" on public.contribution_points for select to authenticated
  using (user_id = (select auth.uid()));

-- Gives or takes points, once for each deed. Answers how many.
create function public.award_points(
  p_user_id uuid, p_module public.item_module, p_item_id uuid, p_city_id text, p_action_type text, p_points integer,
  p_kind public.item_kind default 'item'
) returns integer language plpgsql set search_path = '' as $$
begin
  insert into public.contribution_points (user_id, module, kind, item_id, city_id, action_type, points)
  select p_user_id, p_module, p_kind, p_item_id, p_city_id, p_action_type, p_points
  where public.knows_reward_program(p_user_id)
  on conflict do nothing;
  return case when found then p_points else 0 end;
end $$;

-- Gives back what a decision has taken, once the opposite is decided. Of a month that has been shared out already, the
-- points come back in the running one.
create function public.undo_points(p_user_id uuid, p_item_id uuid, p_action_type text) returns void
language sql set search_path = ''
begin atomic
  insert into public.contribution_points (user_id, module, kind, item_id, city_id, action_type, points)
  select user_id, module, kind, item_id, city_id, action_type || '_undone', -points from public.contribution_points
  where user_id = p_user_id and item_id = p_item_id and action_type = p_action_type
  on conflict do nothing;
end;
