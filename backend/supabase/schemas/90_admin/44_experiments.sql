-- Operators fill these three tables in SQL. The app assigns nobody to a variant and records nothing.
create table public.experiments (
  id uuid primary key default gen_random_uuid(),
  key text not null unique,
  description text,
  status text not null default 'draft',
  primary_metric text,
  created_at timestamptz not null default now()
);
alter table public.experiments enable row level security;
grant select on public.experiments to authenticated;
create policy "Admins see the experiments" on public.experiments for select to authenticated
  using ((select public.is_admin()));

create table public.experiment_variants (
  experiment_key text not null references public.experiments (key) on delete cascade,
  variant text not null,
  is_control boolean not null default false,
  primary key (experiment_key, variant)
);
alter table public.experiment_variants enable row level security;

create table public.experiment_exposures (
  experiment_key text not null,
  variant text not null,
  foreign key (experiment_key, variant) references public.experiment_variants on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  has_converted boolean not null default false,
  primary key (user_id, experiment_key)
);
create index on public.experiment_exposures (experiment_key, variant);
alter table public.experiment_exposures enable row level security;

create function public.admin_experiment_results(p_experiment_key text) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  if not exists (select from public.experiments where key = p_experiment_key) then
    return jsonb_build_object('ok', false, 'error', 'not_found');
  end if;
  return jsonb_build_object('ok', true, 'variants', array(
    select jsonb_build_object(
      'variant', variant, 'is_control', is_control, 'exposed', count(user_id),
      'conversions', count(*) filter (where has_converted),
      'conv_rate_pct', coalesce(round(100 * avg(has_converted::integer), 2), 0)
    )
    from public.experiment_variants left join public.experiment_exposures using (experiment_key, variant)
    where experiment_key = p_experiment_key group by variant, is_control order by is_control desc, variant
  ));
end $$;
grant execute on function public.admin_experiment_results to authenticated;
