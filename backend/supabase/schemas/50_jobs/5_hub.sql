-- What people look for, without who: one row a day.
create table public.job_search_log (
  city_id text not null references public.cities,
  day date not null default public.india_day(),
  mode text not null check (mode in ('jobs', 'workers')),
  category_group text not null check (length(category_group) <= 100),
  role text not null check (length(role) <= 120),
  query text not null,
  searches integer not null default 1,
  primary key (city_id, day, mode, category_group, role, query)
);
alter table public.job_search_log enable row level security;
grant select on public.job_search_log to authenticated;
create policy "Admins see what is searched for" on public.job_search_log for select to authenticated
  using ((select public.is_admin()));

create view public.job_category_stats with (security_invoker) as
select city_id, month_key, category_group, sum(posts)::integer as job_post_count, sum(searches)::integer as search_count
from (
  select city_id, public.india_month(created_at) as month_key, category_group, 1 as posts, 0 as searches from public.job_cards_v2
  union all
  select city_id, to_char(day, 'YYYY-MM'), category_group, 0, searches from public.job_search_log
) as counted
group by city_id, month_key, category_group;
grant select on public.job_category_stats to authenticated;

-- What a city offers in a mode: one row for a live card, or for a live skill of a worker.
create view public.job_supply with (security_invoker) as
select 'jobs' as mode, city_id, neighborhood_id, category_group, role, id from public.job_live_cards
union all
select 'workers', worker.city_id, worker.neighborhood_id, skill.category_group, skill.role, worker.id
from public.job_listed_workers as worker
join public.job_worker_skills as skill on skill.worker_profile_id = worker.id and skill.is_enabled;

-- All of these run with the owner's rights: they count, and name nobody.
create function public.job_v3_log_search(
  p_city_id text, p_mode text, p_category_group text, p_role text default null, p_query text default null
) returns void language sql security definer set search_path = ''
begin atomic
  insert into public.job_search_log as logged (city_id, mode, category_group, role, query)
  select p_city_id, p_mode, p_category_group, coalesce(p_role, ''), public.without_contacts(left(lower(coalesce(p_query, '')), 80))
  where public.may_act() and exists (select from public.job_categories_v2 where category_group = p_category_group)
  on conflict (city_id, day, mode, category_group, role, query) do update set searches = logged.searches + 1;
end;

create function public.job_v2_match_count(
  p_city_id text, p_mode text default 'jobs', p_category_group text default null, p_role text default null,
  p_neighborhood_id text default null
) returns integer language sql stable security definer set search_path = ''
return (
  select count(*) from (
    select distinct id from public.job_supply
    where mode = p_mode and city_id = p_city_id and (p_category_group is null or category_group = p_category_group)
      and (p_role is null or role = p_role)
      and (p_neighborhood_id is null or neighborhood_id is null or neighborhood_id = p_neighborhood_id)
  ) as found
);

create function public.job_v3_role_counts(p_city_id text, p_category_group text, p_mode text default 'jobs')
returns table (role text, n integer) language sql stable security definer set search_path = ''
begin atomic
  select role, count(*)::integer from public.job_supply
  where mode = p_mode and city_id = p_city_id and category_group = p_category_group
  group by role order by 2 desc, role;
end;

create function public.job_v3_hub(p_city_id text, p_mode text default 'jobs') returns jsonb
language sql stable security definer set search_path = ''
return (
  -- A worker often has several roles, a card only one.
  with skill as (
    select category_group, role, id from public.job_supply where mode = 'workers' and mode = p_mode and city_id = p_city_id
  ),
  by_role as (
    select category_group, role, count(*) from public.job_live_cards
    where p_mode = 'jobs' and city_id = p_city_id group by category_group, role
    union all
    select category_group, role, count(*) from skill group by category_group, role
  ),
  by_group as (
    select category_group, sum(count) as count from by_role where p_mode = 'jobs' group by category_group
    union all
    select category_group, count(distinct id) from skill group by category_group
  )
  select jsonb_build_object(
    'mode', p_mode, 'city_id', p_city_id, 'total', case p_mode
      when 'jobs' then (select coalesce(sum(count), 0) from by_role) else (select count(distinct id) from skill)
    end,
    -- Also the groups that are empty: in a new city they are the way to the first post or alert.
    'categories', (
      select coalesce(jsonb_agg(to_jsonb(groups) - 'group_order' order by count desc, group_order, category_group), '[]') from (
        select category_group, coalesce(counted.count, 0) as count, kind.icon, kind.color, kind.group_order
        from by_group as counted
        full join (
          select distinct on (category_group) category_group, icon, color, group_order from public.job_categories_v2
          where is_group_row and is_active and (is_global or city_id = p_city_id) order by category_group, is_global
        ) as kind using (category_group)
      ) as groups
    ),
    -- Only roles that have something to show, the most searched of this week first.
    'trending', (
      select coalesce(jsonb_agg(roles), '[]') from (
        select role, category_group, count from by_role where role <> public.job_custom_role()
        order by (
          select sum(searches) from public.job_search_log as logged
          where city_id = p_city_id and day > public.india_day() - 7 and mode = p_mode and logged.role = by_role.role
        ) desc nulls last, count desc, role
        limit 10
      ) as roles
    ),
    'urgent', (
      select coalesce(jsonb_agg(cards), '[]') from (
        select id, title, role, category_group, urgency, created_at, pay_min_paise, pay_max_paise, pay_unit
        from public.job_live_cards
        where p_mode = 'jobs' and city_id = p_city_id and urgency <> 'normal' and not is_flagged
        order by went_up_at desc limit 8
      ) as cards
    )
  )
);

create function public.job_v2_promo_stats(p_city_id text default null) returns jsonb
language sql stable security definer set search_path = ''
return (
  select jsonb_build_object(
    'jobs_live_all', coalesce(sum(count), 0), 'jobs_live_city', coalesce(sum(count) filter (where city_id = p_city_id), 0),
    'cities_active', count(*),
    'hires_all', (select count(*) from public.job_engagements where status <> 'cancelled')
  ) from (select city_id, count(*) from public.job_live_cards group by city_id) as by_city
);

-- The newest cards of all other cities, for people who would move for work.
create function public.job_v2_multi_city_cards(p_city_id text, p_limit integer default 20, p_offset integer default 0)
returns jsonb language sql stable security definer set search_path = ''
return (
  select coalesce(jsonb_agg(public.job_card_summary(card) order by card.went_up_at desc, id), '[]')
  from public.job_cards_v2 as card where id in (
    select id from public.job_live_cards where city_id <> p_city_id
    order by went_up_at desc, id limit least(greatest(p_limit, 0), 100) offset greatest(p_offset, 0)
  )
);

grant execute on function public.job_v2_match_count, public.job_v3_role_counts, public.job_v3_hub,
  public.job_v2_promo_stats, public.job_v2_multi_city_cards to anon, authenticated;
grant execute on function public.job_v3_log_search to authenticated;
