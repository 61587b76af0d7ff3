-- Where somebody stays in a city that isn't their own: one neighbourhood a city.
create table public.visited_neighborhoods (
  user_id uuid not null references public.profiles on delete cascade,
  city_id text not null references public.cities,
  primary key (user_id, city_id),
  neighborhood_id text not null references public.neighborhoods,
  saved_at timestamptz not null default now()
);
create index on public.visited_neighborhoods (city_id);
create index on public.visited_neighborhoods (neighborhood_id);
alter table public.visited_neighborhoods enable row level security;
grant select on public.visited_neighborhoods to authenticated;
create policy "People see where they have been" on public.visited_neighborhoods for select to authenticated
  using (user_id = (select auth.uid()));

create function public.list_neighborhoods_by_city(p_city_id text) returns table (id text, name text, name_hi text)
language sql stable set search_path = ''
begin atomic
  select id, name, name_hi from public.neighborhoods where city_id = p_city_id and is_active order by name;
end;

create function public.quiz_has_visited_in_city(p_city_id text) returns boolean language sql stable set search_path = ''
return exists (select from public.visited_neighborhoods where user_id = auth.uid() and city_id = p_city_id);

-- Runs with the owner's rights, so that only a neighbourhood of that city gets in.
create function public.quiz_save_visited_neighborhood(p_neighborhood_id text, p_city_id text) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_actor();
  insert into public.visited_neighborhoods (user_id, city_id, neighborhood_id)
  select auth.uid(), city_id, id from public.neighborhoods where id = p_neighborhood_id and city_id = p_city_id
  on conflict (user_id, city_id) do update set neighborhood_id = excluded.neighborhood_id, saved_at = now();
  perform public.refuse(case when not found then 'neighborhood_not_in_city' end);
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

grant execute on function
  public.list_neighborhoods_by_city, public.quiz_has_visited_in_city, public.quiz_save_visited_neighborhood
to authenticated;
