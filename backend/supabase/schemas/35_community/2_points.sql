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
  -- See `stood_together`.
  earned_with text[],
  unique (user_id, module, kind, item_id, action_type)
);
create index on public.contribution_points (user_id, month_key, created_at desc);
create index on public.contribution_points (city_id, month_key) include (user_id, points);
alter table public.contribution_points enable row level security;
-- Without `earned_with`: votes are blind.
grant select (id, user_id, module, kind, item_id, city_id, action_type, points, month_key, created_at)
on public.contribution_points to authenticated;
create policy "People see their own points" on public.contribution_points for select to authenticated
  using (user_id = (select auth.uid()));

insert into public.app_config (key, value, description) values
  ('same_people_deeds', '15', 'So many posts in 30 days earn the same people points together, and no more');

-- With how many other posts somebody has earned points in 30 days by the same people. Friends who take turns are the same
-- people too: all posts among five of them count together, and those among six for half.
create function public.posts_together(p_user_id uuid, p_item_id uuid, p_earned_with text[]) returns bigint
language sql stable set search_path = ''
return (
  with earlier as (
    select distinct item_id, earned_with from public.contribution_points
    where user_id = p_user_id and item_id <> p_item_id and points > 0 and earned_with is not null
      and created_at > now() - interval '30 days'
  ), circles as (
    select distinct array(select distinct who from unnest(earned_with || p_earned_with) as who order by who) as people
    from earlier where 'no' <> all (earned_with || p_earned_with)
  )
  select greatest((select count(*) from earlier where earned_with @> p_earned_with), (
    select count(*) / greatest(cardinality(people) - 4, 1) as posts from circles join earlier on earned_with <@ people
    where cardinality(people) <= 6 group by people order by posts desc limit 1
  ))
);

-- Gives or takes points, once for each deed. Answers how many. With the same people (`stood_together`) somebody earns for so
-- many posts, then a row of 0. Null instead of people means that staff vouch for it, which has no end: a city may have one
-- moderator. New terms take nothing from who did it under earlier ones: its review may end only after they began.
create function public.award_points(
  p_user_id uuid, p_module public.item_module, p_item_id uuid, p_city_id text, p_action_type text, p_points integer,
  p_earned_with text[], p_kind public.item_kind default 'item'
) returns integer language plpgsql set search_path = '' as $$
declare
  given integer := p_points;
begin
  if given > 0 and p_earned_with is not null
    and public.posts_together(p_user_id, p_item_id, p_earned_with) >= public.app_config_number('same_people_deeds', 15)
  then given := 0; end if;
  insert into public.contribution_points (
    user_id, module, kind, item_id, city_id, action_type, points, earned_with
  )
  select p_user_id, p_module, p_kind, p_item_id, p_city_id, p_action_type, given, p_earned_with
  where exists (select from public.reward_program_acks where user_id = p_user_id)
  on conflict do nothing;
  return case when found then given else 0 end;
end $$;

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
    where module = p_module and kind = 'item' and item_id = p_item_id and action_type <> 'report_confirmed'
    group by user_id, module, item_id, city_id
  ) as total
  where case when p_is_back then earned - held else held end <> 0;
end;
