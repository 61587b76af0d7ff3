-- How admins price jobs. The procedures run with the owner's rights and raise their refusals.

create function public.job_v3_admin_fee_grid(p_city_id text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    with supply as (
      select category_group, count(*) filter (where mode = 'jobs') as jobs, count(distinct id) filter (where mode = 'workers') as workers
      from public.job_supply where p_city_id is null or city_id = p_city_id group by category_group
    )
    select coalesce(jsonb_agg(grid), '[]') from (
      select kind.id, kind.category_group, kind.role, kind.is_group_row, kind.color, local.city_id is not null as is_override,
        coalesce(supply.jobs, 0) as live_jobs, coalesce(supply.workers, 0) as live_workers, own.*,
        charged.gig_post_fee_nc as effective_gig_nc, charged.regular_post_fee_nc as effective_regular_nc,
        charged.worker_unlock_fee_nc as effective_worker_unlock_nc, charged.employer_unlock_fee_nc as effective_employer_unlock_nc,
        inherited.gig_post_fee_nc as global_gig_nc, inherited.regular_post_fee_nc as global_regular_nc,
        inherited.worker_unlock_fee_nc as global_worker_unlock_nc, inherited.employer_unlock_fee_nc as global_employer_unlock_nc
      from public.job_categories_v2 as kind
      left join supply on supply.category_group = kind.category_group
      left join public.job_city_prices as local
        on local.city_id = p_city_id and local.category_group = kind.category_group and local.role = kind.role
      cross join lateral (
        select kind.gig_post_fee_nc, kind.regular_post_fee_nc, kind.worker_unlock_fee_nc, kind.employer_unlock_fee_nc
        where p_city_id is null
        union all
        select local.gig_post_fee_nc, local.regular_post_fee_nc, local.worker_unlock_fee_nc, local.employer_unlock_fee_nc
        where p_city_id is not null
      ) as own
      cross join public.job_fees(p_city_id, kind.category_group, kind.role) as charged
      cross join public.job_fees(p_city_id, kind.category_group, kind.role, concat(
        case when p_city_id is not null then 'city_' end, case when kind.is_group_row then 'group' else 'role' end
      )) as inherited
      where kind.is_active and (kind.is_global or kind.city_id = p_city_id)
      order by min(kind.group_order) over (partition by kind.category_group), kind.category_group, not kind.is_group_row,
        kind.role_order, kind.role
    ) as grid
  );
end $$;

-- A fee that is null stays as it is; -1 clears it, so that it inherits.
create function public.job_changed_fee(p_old integer, p_new integer) returns integer language sql immutable set search_path = ''
return case when p_new is null then p_old else nullif(p_new, -1) end;

-- Prices a role, or the group itself, in some groups (null: all). Answers how many rows that were.
create function public.job_set_fees(p_groups text[], p_role text, p_city_id text, p_fees integer[]) returns integer
language plpgsql set search_path = '' as $$
declare
  groups constant text[] := array(
    select distinct category_group from public.job_categories_v2
    where role = p_role and is_active and (is_global or city_id = p_city_id) and (p_groups is null or category_group = any (p_groups))
  );
begin
  perform public.refuse(case when -1 > any (p_fees) then 'invalid_fee' when groups = '{}' then 'category_not_available' end);
  if p_city_id is null then
    update public.job_categories_v2 set
      gig_post_fee_nc = public.job_changed_fee(gig_post_fee_nc, p_fees[1]),
      regular_post_fee_nc = public.job_changed_fee(regular_post_fee_nc, p_fees[2]),
      worker_unlock_fee_nc = public.job_changed_fee(worker_unlock_fee_nc, p_fees[3]),
      employer_unlock_fee_nc = public.job_changed_fee(employer_unlock_fee_nc, p_fees[4])
    where is_global and role = p_role and category_group = any (groups);
  else
    insert into public.job_city_prices select p_city_id, unnest(groups), p_role on conflict do nothing;
    update public.job_city_prices set
      gig_post_fee_nc = public.job_changed_fee(gig_post_fee_nc, p_fees[1]),
      regular_post_fee_nc = public.job_changed_fee(regular_post_fee_nc, p_fees[2]),
      worker_unlock_fee_nc = public.job_changed_fee(worker_unlock_fee_nc, p_fees[3]),
      employer_unlock_fee_nc = public.job_changed_fee(employer_unlock_fee_nc, p_fees[4])
    where city_id = p_city_id and role = p_role and category_group = any (groups);
    delete from public.job_city_prices
    where coalesce(gig_post_fee_nc, regular_post_fee_nc, worker_unlock_fee_nc, employer_unlock_fee_nc) is null;
  end if;
  perform public.audit('jobs', 'fees_set', coalesce(p_city_id, 'all'), p_meta => jsonb_build_object(
    'target_type', 'prices', 'groups', p_groups, 'role', p_role, 'gig_post', p_fees[1], 'regular_post', p_fees[2],
    'worker_unlock', p_fees[3], 'employer_unlock', p_fees[4]
  ));
  return cardinality(groups);
end $$;

create function public.job_v3_admin_set_fees(
  p_category_group text, p_role text default '*', p_city_id text default null, p_gig_post_nc integer default null,
  p_regular_post_nc integer default null, p_worker_unlock_nc integer default null, p_employer_unlock_nc integer default null
) returns jsonb language sql security definer set search_path = ''
begin atomic
  select public.require_admin();
  select public.job_set_fees(
    array[p_category_group], coalesce(p_role, '*'), p_city_id,
    array[p_gig_post_nc, p_regular_post_nc, p_worker_unlock_nc, p_employer_unlock_nc]
  );
  select to_jsonb(public.job_fees(p_city_id, p_category_group, p_role)) || '{"ok": true}';
end;

-- The groups' own rows only: roles keep their prices.
create function public.job_v3_admin_set_fees_bulk(
  p_city_id text default null, p_gig_post_nc integer default null, p_regular_post_nc integer default null,
  p_worker_unlock_nc integer default null, p_employer_unlock_nc integer default null, p_only_groups text[] default null
) returns integer language sql security definer set search_path = ''
begin atomic
  select public.require_admin();
  select public.job_set_fees(
    nullif(p_only_groups, '{}'), '*', p_city_id, array[p_gig_post_nc, p_regular_post_nc, p_worker_unlock_nc, p_employer_unlock_nc]
  );
end;

create function public.job_v3_admin_clear_city_override(p_category_group text, p_role text, p_city_id text) returns jsonb
language sql security definer set search_path = ''
begin atomic
  select public.require_admin();
  select public.refuse(case when p_city_id is null then 'missing_fields' end);
  select public.job_v3_admin_set_fees(p_category_group, p_role, p_city_id, -1, -1, -1, -1);
end;

grant execute on function public.job_v3_admin_fee_grid, public.job_v3_admin_set_fees, public.job_v3_admin_set_fees_bulk,
  public.job_v3_admin_clear_city_override to authenticated;
