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
  -- See `voters_behind`.
  earned_with text[],
  is_undone boolean not null default false
);
create unique index on public.contribution_points (item_id, user_id, module, kind, action_type) where not is_undone;
create index on public.contribution_points (user_id, month_key, created_at desc);
create index on public.contribution_points (city_id, month_key) include (user_id, points);
create index on public.contribution_points (user_id) where points = 0;
alter table public.contribution_points enable row level security;
-- Without `earned_with`: votes are blind.
grant select (id, user_id, module, kind, item_id, city_id, action_type, points, month_key, created_at)
on public.contribution_points to authenticated;
create policy "People see their own points" on public.contribution_points for select to authenticated
  using (user_id = (select auth.uid()));

insert into public.app_config (key, value, description) values
  ('same_voters_posts', '15', 'So many posts in 30 days earn points by the same voters, and no more'),
  ('same_voters_circle', '5', 'So many people who take turns at each other''s posts are the same voters; one more is half');

-- With how many other posts somebody has earned points in 30 days by the same voters, or by a circle that takes turns. Say Ravi
-- posts shops, and three of his four friends approve each. No three have approved many, but all lie within one circle of
-- five, so he earns by fifteen. With five friends each post counts half, and he earns by thirty. In a town more people vote, each
-- on what they come across: a busy scout's posts lie in no such circle.
create function public.posts_by_same_voters(p_user_id uuid, p_item_id uuid, p_earned_with text[]) returns bigint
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
    select count(*) / greatest(cardinality(people) - circle + 1, 1) as posts from circles join earlier on earned_with <@ people
    where cardinality(people) <= circle + 1 group by people order by posts desc limit 1
  ))
  from (select public.app_config_number('same_voters_circle', 5)::integer as circle) as setting
);

-- Gives or takes points, once for each deed. Answers how many. With the same voters (`voters_behind`) somebody earns for so
-- many posts, then a row of 0. Null instead of people means that staff vouch for it, which has no end: a city may have one
-- moderator. New terms take nothing from who did it under earlier ones: its review may end only after they began.
create function public.award_points(
  p_user_id uuid, p_module public.item_module, p_item_id uuid, p_city_id text, p_action_type text, p_points integer,
  p_earned_with text[], p_kind public.item_kind default 'item'
) returns integer language plpgsql set search_path = '' as $$
declare
  -- What takes the place of an undone decision counts for that one's month, and gives the same again: not more to a ring.
  undone record;
  given integer := p_points;
begin
  select max(month_key) as month_key, max(points) filter (where action_type = p_action_type) as points into undone
  from public.contribution_points
  where user_id = p_user_id and module = p_module and kind = p_kind and item_id = p_item_id and is_undone;
  if undone.points is not null then given := undone.points;
  elsif given > 0 and p_earned_with is not null
    and public.posts_by_same_voters(p_user_id, p_item_id, p_earned_with) >= public.app_config_number('same_voters_posts', 15)
  then given := 0; end if;
  insert into public.contribution_points (
    user_id, module, kind, item_id, city_id, action_type, points, earned_with, month_key
  )
  select
    p_user_id, p_module, p_kind, p_item_id, p_city_id, p_action_type, given, p_earned_with,
    coalesce(undone.month_key, public.india_month())
  where exists (select from public.reward_program_acks where user_id = p_user_id)
  on conflict do nothing;
  return case when found then given else 0 end;
end $$;

-- Takes back what the decision on a post has earned and cost people, as it no longer holds. Each row stays and gets one
-- against it, so that the next decision can give the same again. What a report has earned stays, unless its reporter is named.
create function public.undo_points(p_module public.item_module, p_item_id uuid, p_reporter_id uuid default null)
returns void language sql set search_path = ''
begin atomic
  with undone as (
    update public.contribution_points set is_undone = true
    where module = p_module and kind = 'item' and item_id = p_item_id and not is_undone and case
      when p_reporter_id is null then action_type <> 'report_confirmed'
      else action_type = 'report_confirmed' and user_id = p_reporter_id
    end
    returning *
  )
  insert into public.contribution_points (user_id, module, item_id, city_id, action_type, points, month_key, is_undone)
  select user_id, module, item_id, city_id, action_type || '_undone', -points, month_key, true from undone where points <> 0;
end;
