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

-- Gives or takes points, once for each deed. Answers how many. New terms take nothing from who did it under earlier ones:
-- its review may end only after they began.
create function public.award_points(
  p_user_id uuid, p_module public.item_module, p_item_id uuid, p_city_id text, p_action_type text, p_points integer,
  p_kind public.item_kind default 'item'
) returns integer language plpgsql set search_path = '' as $$
begin
  insert into public.contribution_points (user_id, module, kind, item_id, city_id, action_type, points)
  select p_user_id, p_module, p_kind, p_item_id, p_city_id, p_action_type, p_points
  where exists (select from public.reward_program_acks where user_id = p_user_id)
  on conflict do nothing;
  return case when found then p_points else 0 end;
end $$;

-- Gives back what a decision has taken, once the opposite is decided: in the same month, unless that has been paid.
create function public.undo_points(p_user_id uuid, p_item_id uuid, p_action_type text) returns void
language sql set search_path = ''
begin atomic
  insert into public.contribution_points (user_id, module, kind, item_id, city_id, action_type, points, month_key)
  select user_id, module, kind, item_id, city_id, action_type || '_undone', -points, month_key
  from public.contribution_points
  where user_id = p_user_id and item_id = p_item_id and action_type = p_action_type
  on conflict do nothing;
end;

-- Takes back what a post has earned its poster and those who approved it, as it was taken down after all; with
-- `p_is_back` it gives them the same again. As often as that happens: each row is one more of its kind.
create function public.revoke_points(p_module public.item_module, p_item_id uuid, p_is_back boolean default false)
returns void language sql set search_path = ''
begin atomic
  insert into public.contribution_points (user_id, module, item_id, city_id, action_type, points, month_key)
  select
    user_id, module, item_id, city_id, case when p_is_back then 'post_restored:' else 'post_removed:' end || rows,
    case when p_is_back then earned - held else -held end, month_key
  from (
    select
      user_id, module, item_id, city_id, count(*) as rows, max(month_key) as month_key, sum(points) as held,
      coalesce(sum(points) filter (where action_type !~ '^post_(removed|restored):'), 0) as earned
    from public.contribution_points
    where module = p_module and kind = 'item' and item_id = p_item_id and (
      action_type in ('pioneer_approved', 'discover_pioneer_approved', 'review_correct', 'mod_tiebreak')
      or action_type ~ '^post_(removed|restored):'
    )
    group by user_id, module, item_id, city_id
  ) as total
  where case when p_is_back then earned - held else held end > 0;
end;
