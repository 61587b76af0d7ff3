-- What the operators tune while the app runs.
create table public.app_config (
  key text primary key check (length(key) between 1 and 100),
  value jsonb not null,
  description text,
  updated_at timestamptz not null default now()
);
alter table public.app_config enable row level security;
grant select on public.app_config to anon, authenticated;
grant insert, update on public.app_config to authenticated;
create policy "Everybody reads the settings" on public.app_config for select using (true);
create policy "Admins add settings" on public.app_config for insert to authenticated
  with check ((select public.is_admin()));
create policy "Admins change settings" on public.app_config for update to authenticated
  using ((select public.is_admin()));

-- The settings that are numbers.
create view public.config_kv with (security_invoker) as
select key, (value #>> '{}')::numeric as value, description, updated_at
from public.app_config
where jsonb_typeof(value) = 'number';
grant select on public.config_kv to anon, authenticated;

create function public.config_get_num(p_key text, p_default numeric default null) returns numeric
language sql stable set search_path = ''
return coalesce((select value from public.config_kv where key = p_key), p_default);

-- A setting that should be a number; what is missing, no number or 0 counts as not set.
create function public.app_config_number(p_key text, p_preset numeric) returns numeric
language sql stable set search_path = ''
return coalesce(
  (
    select nullif((value #>> '{}')::numeric, 0) from public.app_config
    where key = p_key and value #>> '{}' ~ '^[0-9]{1,9}(\.[0-9]+)?$'
  ),
  p_preset
);

create function public.config_set_num(p_key text, p_value numeric, p_description text default null)
returns public.app_config language sql set search_path = ''
begin atomic
  insert into public.app_config as kept (key, value, description) values (p_key, to_jsonb(p_value), p_description)
  on conflict (key) do update
    set value = excluded.value, description = coalesce(excluded.description, kept.description), updated_at = now()
  returning *;
end;

-- Which versions of the app still work. What the operators have not set is missing.
create function public.app_version_policy(p_platform text) returns jsonb language sql stable set search_path = ''
return (
  select coalesce(jsonb_object_agg(field, value), '{}')
  from public.app_config join (values
    ('min', 'app_min_version_' || p_platform),
    ('recommended', 'app_recommended_version_' || p_platform),
    ('store_url', 'app_store_url_' || p_platform),
    ('note', 'app_update_note')
  ) as policy (field, key) using (key)
);

-- What things cost in credits, beside the categories' own prices. 'all' cities and the 'default' category stand for every
-- one that has no row of its own; a fee that was switched off stays here, inactive.
create table public.app_fees (
  id uuid primary key default gen_random_uuid(),
  module text not null check (length(module) between 1 and 40),
  side text not null check (side in ('unlock', 'list', 'apply', 'report', 'bridge_unlock')),
  category_id text not null default 'default' check (length(category_id) between 1 and 100),
  city_id text not null default 'all' check (length(city_id) between 1 and 100),
  fee_nc integer not null check (fee_nc >= 0),
  active boolean not null default true,
  updated_at timestamptz not null default now(),
  unique (module, side, category_id, city_id)
);
alter table public.app_fees enable row level security;
grant select on public.app_fees to anon, authenticated;
create policy "Everybody reads the fees" on public.app_fees for select using (true);

-- What something costs in credits: for the category in the city, for the whole city, for the category everywhere, for
-- the whole module; else its normal price, which the module keeps. The price on a lock, the quote before it opens and
-- the charge all come from here. (In PL/pgSQL, which keeps its plan: a list asks for the price of every place.)
create function public.app_fee_resolve(
  p_module text,
  p_side text default 'unlock',
  p_category_id text default 'default',
  p_city_id text default 'all',
  p_normal_nc integer default null
) returns integer language plpgsql stable set search_path = '' as $$
begin
  return coalesce(
    (
      select fee_nc from public.app_fees
      where module = p_module and side = p_side and active
        and category_id in (p_category_id, 'default') and city_id in (p_city_id, 'all')
      order by city_id = 'all', category_id = 'default'
      limit 1
    ),
    p_normal_nc
  );
end $$;

grant execute on function public.config_get_num, public.app_version_policy, public.app_fee_resolve to anon, authenticated;
grant execute on function public.config_set_num to authenticated;
