-- What people care about. A weight lies between 0 and 1 and holds for the moment of its last signal; it halves in a
-- month.
create table public.user_interests (
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  module text not null check (length(module) <= 40),
  category text not null check (length(category) between 1 and 100),
  subcategory text check (length(subcategory) <= 100),
  city_id text references public.cities,
  source text not null check (source in ('browse', 'engage', 'search', 'explicit', 'implicit')),
  weight real not null,
  updated_at timestamptz not null default now(),
  unique nulls not distinct (user_id, module, category, subcategory, city_id)
);
create index on public.user_interests (city_id);
alter table public.user_interests enable row level security;
grant select, delete on public.user_interests to authenticated;
create policy "People see what was learned about them" on public.user_interests for select to authenticated
  using (user_id = (select auth.uid()));
create policy "People remove what was learned about them" on public.user_interests for delete to authenticated
  using (user_id = (select auth.uid()));

create function public.weight_now(public.user_interests) returns real language sql stable set search_path = ''
return $1.weight * 0.5 ^ (extract(epoch from now() - $1.updated_at) / 2592000);

create function public.interest_get_my() returns jsonb language sql stable set search_path = ''
return (
  select jsonb_build_object('ok', true, 'interests', coalesce(jsonb_agg(jsonb_build_object(
    'module', module, 'category', category, 'subcategory', subcategory, 'city_id', city_id,
    'weight', round(weight_now::numeric, 3), 'source', source
  ) order by weight_now desc), '[]'))
  from (select *, public.weight_now(mine) from public.user_interests as mine where user_id = auth.uid()) as mine
);

-- Runs with the owner's rights: weights are not for people to write. Without their consent the app learns nothing
-- from what they do, but it keeps what they state. Each signal takes up a part of what the weight still lacks, so
-- that their order doesn't matter. Of the interests of one person the strongest 200 stay.
create function public.interest_upsert(
  p_module text, p_category text, p_subcategory text default null, p_city_id text default null,
  p_source text default 'explicit'
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  gain constant real :=
    case p_source when 'explicit' then 0.8 when 'engage' then 0.2 when 'search' then 0.15 else 0.05 end;
begin
  if p_source <> 'explicit' and not public.has_consented(auth.uid(), 'behavior_analytics') then
    return jsonb_build_object('ok', false, 'error', 'no_consent');
  end if;
  insert into public.user_interests as known (module, category, subcategory, city_id, source, weight)
  values (p_module, p_category, p_subcategory, p_city_id, p_source, gain)
  on conflict (user_id, module, category, subcategory, city_id) do update set
    source = case known.source when 'explicit' then 'explicit' else excluded.source end,
    weight = 1 - (1 - public.weight_now(known)) * (1 - gain),
    updated_at = now();
  delete from public.user_interests where ctid in (
    select ctid from public.user_interests as mine where user_id = auth.uid()
    order by public.weight_now(mine) desc offset 200
  );
  return jsonb_build_object('ok', true);
end $$;

create function public.interest_remove(
  p_module text, p_category text, p_subcategory text default null, p_city_id text default null
) returns jsonb language plpgsql set search_path = '' as $$
begin
  delete from public.user_interests
  where user_id = auth.uid() and module = p_module and category = p_category
    and subcategory is not distinct from p_subcategory and city_id is not distinct from p_city_id;
  return jsonb_build_object('ok', true, 'removed', found);
end $$;

grant execute on function
  public.weight_now, public.interest_get_my, public.interest_upsert, public.interest_remove
to authenticated;
