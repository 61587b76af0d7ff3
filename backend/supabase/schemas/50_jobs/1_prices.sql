-- A city's own prices for a group ('*') or a role. A blank one inherits.
create table public.job_city_prices (
  city_id text not null references public.cities,
  category_group text not null,
  role text not null,
  gig_post_fee_nc integer check (gig_post_fee_nc >= 0),
  regular_post_fee_nc integer check (regular_post_fee_nc >= 0),
  worker_unlock_fee_nc integer check (worker_unlock_fee_nc >= 0),
  employer_unlock_fee_nc integer check (employer_unlock_fee_nc >= 0),
  primary key (city_id, category_group, role)
);
alter table public.job_city_prices enable row level security;

-- The one price for the wizard, the quote, the charge and the console: the city's for the role, the city's for the
-- group, the role's, the group's, `app_fees`, the usual one. `p_without` leaves one of the first four out, to show what
-- a blank cell would inherit. A worker pays `worker_unlock_fee_nc` for a job, an employer the other for a worker.
create function public.job_fees(
  p_city_id text, p_group text, p_role text, p_without text default null,
  out gig_post_fee_nc integer, out regular_post_fee_nc integer, out worker_unlock_fee_nc integer,
  out employer_unlock_fee_nc integer, out source text
) language plpgsql stable set search_path = '' as $$
declare
  listing constant jsonb := public.fee_rules('jobs', 'list', p_city_id);
  unlocking constant integer := public.app_fee_resolve('jobs', 'unlock', 'default', p_city_id, 10);
  layer record;
begin
  for layer in
    select * from (
      select case role when '*' then 2 else 1 end as rank, case role when '*' then 'city_group' else 'city_role' end as name,
        price.gig_post_fee_nc as gig, price.regular_post_fee_nc as regular, price.worker_unlock_fee_nc as worker,
        price.employer_unlock_fee_nc as employer
      from public.job_city_prices as price
      where city_id = p_city_id and category_group = p_group and role in (p_role, '*')
      union all
      select case role when '*' then 5 else 3 end + is_global::integer, case role when '*' then 'group' else 'role' end,
        kind.gig_post_fee_nc, kind.regular_post_fee_nc, kind.worker_unlock_fee_nc, kind.employer_unlock_fee_nc
      from public.job_categories_v2 as kind
      where category_group = p_group and role in (p_role, '*') and (is_global or city_id = p_city_id)
    ) as layers
    where name is distinct from p_without and coalesce(gig, regular, worker, employer) is not null
    order by rank
  loop
    source := coalesce(source, layer.name);
    gig_post_fee_nc := coalesce(gig_post_fee_nc, layer.gig);
    regular_post_fee_nc := coalesce(regular_post_fee_nc, layer.regular);
    worker_unlock_fee_nc := coalesce(worker_unlock_fee_nc, layer.worker);
    employer_unlock_fee_nc := coalesce(employer_unlock_fee_nc, layer.employer);
  end loop;
  source := coalesce(source, 'default');
  gig_post_fee_nc := coalesce(gig_post_fee_nc, public.fee_by_rules(listing, 'default', p_city_id, 20));
  -- Not through fee_by_rules(), in which the gigs' 'default' would win.
  regular_post_fee_nc := coalesce(
    regular_post_fee_nc, (listing ->> (p_city_id || '/default_regular'))::integer,
    (listing ->> 'all/default_regular')::integer, 50
  );
  worker_unlock_fee_nc := coalesce(worker_unlock_fee_nc, unlocking);
  employer_unlock_fee_nc := coalesce(employer_unlock_fee_nc, unlocking);
end $$;

-- Both run with the owner's rights, to read the cities' prices.
create function public.job_v3_resolve_fees(
  p_city_id text default null, p_category_group text default null, p_role text default null
) returns jsonb language sql stable security definer set search_path = ''
return to_jsonb(public.job_fees(p_city_id, p_category_group, p_role));

-- What somebody pays who sends a form: of a job what `job_fees` says, of all else `app_fee_resolve`. The employer's side of a
-- job is the posting of a gig; a side that nothing prices is free.
create function public.app_resolve_fee(p_module text, p_category_id text, p_city_id text, p_side text) returns integer
language sql stable security definer set search_path = ''
return case
  when p_module = 'jobs' and p_side in ('employer', 'list') then (public.job_fees(p_city_id, p_category_id, null)).gig_post_fee_nc
  when p_module = 'jobs' and p_side = 'unlock' then (public.job_fees(p_city_id, p_category_id, null)).worker_unlock_fee_nc
  when p_side = any (enum_range(null::public.fee_side)::text[])
    then public.app_fee_resolve(p_module, p_side, p_category_id, p_city_id, 0)
  else 0
end;
grant execute on function public.job_v3_resolve_fees, public.app_resolve_fee to anon, authenticated;
