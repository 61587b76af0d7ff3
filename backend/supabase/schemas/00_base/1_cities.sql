create table public.countries (
  id text primary key,
  name text not null,
  name_hi text,
  iso2 text,
  created_at timestamptz not null default now()
);
alter table public.countries enable row level security;

create table public.states (
  id text primary key,
  country_id text not null references public.countries,
  name text not null,
  name_hi text,
  code text,
  created_at timestamptz not null default now()
);
create index on public.states (country_id);
alter table public.states enable row level security;

create table public.cities (
  id text primary key,
  country_id text not null references public.countries,
  state_id text not null references public.states,
  name text not null,
  name_hi text,
  -- Old names and nicknames, which people still search for.
  other_names text,
  center_lat double precision check (center_lat between -90 and 90),
  center_lng double precision check (center_lng between -180 and 180),
  created_at timestamptz not null default now()
);
create index on public.cities (country_id);
create index on public.cities (state_id);
alter table public.cities enable row level security;

create table public.neighborhoods (
  id text primary key,
  city_id text not null references public.cities,
  name text not null,
  name_hi text,
  is_active boolean not null default true,
  created_at timestamptz not null default now()
);
create index on public.neighborhoods (city_id, name);
alter table public.neighborhoods enable row level security;

grant select on public.countries, public.states, public.cities, public.neighborhoods to anon, authenticated;
create policy "Everybody sees all countries" on public.countries for select using (true);
create policy "Everybody sees all states" on public.states for select using (true);
create policy "Everybody sees all cities" on public.cities for select using (true);
create policy "Everybody sees all neighbourhoods" on public.neighborhoods for select using (true);

-- Read as if they were columns of a city: select=name,state
create function public.state(public.cities) returns text language sql stable set search_path = ''
return (select name from public.states where id = $1.state_id);
create function public.country(public.cities) returns text language sql stable set search_path = ''
return (select name from public.countries where id = $1.country_id);
grant execute on function public.state, public.country to authenticated;

create function public.quiz_save_home_neighborhood(p_neighborhood_id text) returns jsonb
language plpgsql set search_path = '' as $$
begin
  update public.my_profile set home_neighborhood_id = p_neighborhood_id
  where home_city_id = (select city_id from public.neighborhoods where id = p_neighborhood_id);
  if not found then
    return jsonb_build_object('ok', false, 'error', 'neighborhood_not_in_home_city');
  end if;
  return jsonb_build_object('ok', true);
end $$;
grant execute on function public.quiz_save_home_neighborhood to authenticated;
