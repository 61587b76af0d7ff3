-- What people save and share, whatever its kind. A module that needs a table of its own saves makes a view of these.

-- What can be found at this moment, and where. Each module keeps its own rows true.
create table public.live_items (
  module public.item_module not null,
  item_id uuid not null,
  city_id text not null references public.cities,
  category_id text,
  primary key (module, item_id)
);
create index on public.live_items (city_id, module, category_id) include (item_id);
alter table public.live_items enable row level security;

-- A save outlives its item's days on offer, so it needs no live one.
create table public.item_saves (
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  module public.item_module not null check (module <> 'news'),
  item_id uuid not null,
  created_at timestamptz not null default now(),
  primary key (user_id, module, item_id)
);
create index on public.item_saves (module, created_at) include (item_id, user_id);
create index on public.item_saves (item_id);
alter table public.item_saves enable row level security;
grant select on public.item_saves to anon, authenticated;
grant insert (module, item_id), delete on public.item_saves to authenticated;
create policy "People see only what they saved themselves" on public.item_saves for select
  using (user_id = (select auth.uid()));
create policy "People save for themselves" on public.item_saves for insert to authenticated
  with check (user_id = (select auth.uid()));
create policy "People remove their own saves" on public.item_saves for delete to authenticated
  using (user_id = (select auth.uid()));

-- However often somebody shares a thing, it counts once; a banned person's share doesn't count.
create table public.item_shares (
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  module public.item_module not null,
  item_id uuid not null,
  channel text not null check (length(channel) <= 40),
  created_at timestamptz not null default now(),
  primary key (user_id, module, item_id)
);
create index on public.item_shares (module, created_at);
create index on public.item_shares (item_id);
alter table public.item_shares enable row level security;
grant insert (module, item_id, channel) on public.item_shares to authenticated;
create policy "People record only their own shares" on public.item_shares for insert to authenticated
  with check (user_id = (select auth.uid()) and (select public.may_act()));

-- One array, because rows beyond the API's limit would be left out.
create function public.item_my_saved_ids(p_module public.item_module) returns uuid[]
language sql stable set search_path = ''
return array(select item_id from public.item_saves where module = p_module and user_id = auth.uid());

create function public.item_toggle_save(p_module public.item_module, p_item_id uuid, p_saved boolean) returns jsonb
language plpgsql set search_path = '' as $$
begin
  if auth.uid() is null then
    return jsonb_build_object('ok', false, 'error', 'not_authenticated');
  end if;
  if p_saved then
    insert into public.item_saves (module, item_id) values (p_module, p_item_id) on conflict do nothing;
  else
    delete from public.item_saves where user_id = auth.uid() and module = p_module and item_id = p_item_id;
  end if;
  return jsonb_build_object('ok', true, 'saved', p_saved);
end $$;

create function public.item_record_share(p_module public.item_module, p_item_id uuid, p_channel text) returns jsonb
language plpgsql set search_path = '' as $$
begin
  insert into public.item_shares (module, item_id, channel) select p_module, p_item_id, p_channel where public.may_act()
  on conflict do nothing;
  return jsonb_build_object('ok', true, 'counted', found);
end $$;

-- Runs with the owner's rights: it counts the people who lately saved or shared a thing, and names nobody.
create function public.item_trending(
  p_module public.item_module, p_city_id text, p_category text default null, p_limit integer default 10
) returns table (item_id uuid, score integer) language sql stable security definer set search_path = ''
begin atomic
  select item_id, count(distinct user_id)::integer as score
  from (
    select module, item_id, user_id, created_at from public.item_saves
    union all
    select module, item_id, user_id, created_at from public.item_shares
  ) as interest
  join public.live_items using (module, item_id)
  where module = p_module and city_id = p_city_id and (p_category is null or category_id = p_category)
    and created_at > now() - interval '14 days'
  group by item_id
  order by score desc, max(created_at) desc
  limit least(p_limit, 50);
end;

grant execute on function public.item_my_saved_ids, public.item_toggle_save, public.item_trending
  to anon, authenticated;
grant execute on function public.item_record_share to authenticated;
