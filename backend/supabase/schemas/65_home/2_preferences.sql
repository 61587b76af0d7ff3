-- Which modules somebody's home feed leaves out, and what it narrows the others to.
create table public.home_prefs (
  user_id uuid primary key default auth.uid() references public.profiles on delete cascade,
  hidden_modules public.item_module[] not null default '{}' check (cardinality(hidden_modules) <= 20),
  module_filters jsonb not null default '{}'
    check (jsonb_typeof(module_filters) = 'object' and length(module_filters::text) <= 20000)
);
alter table public.home_prefs enable row level security;
grant select, insert (hidden_modules, module_filters), update (hidden_modules, module_filters)
  on public.home_prefs to authenticated;
create policy "People keep their own feed's choices" on public.home_prefs for all to authenticated
  using (user_id = (select auth.uid()));

create function public.home_prefs_get() returns jsonb language plpgsql stable set search_path = '' as $$
declare
  prefs jsonb;
begin
  if auth.uid() is not null then
    select to_jsonb(kept) - 'user_id' into prefs from public.home_prefs as kept where user_id = auth.uid();
  end if;
  return coalesce(prefs, '{"hidden_modules": [], "module_filters": {}}');
end $$;

-- Null leaves a part as it is; a value replaces it whole.
create function public.home_prefs_update(p_hidden public.item_module[] default null, p_filters jsonb default null)
returns jsonb language plpgsql set search_path = '' as $$
begin
  insert into public.home_prefs as kept (hidden_modules, module_filters)
  values (coalesce(p_hidden, '{}'), coalesce(p_filters, '{}'))
  on conflict (user_id) do update
    set hidden_modules = coalesce(p_hidden, kept.hidden_modules), module_filters = coalesce(p_filters, kept.module_filters);
  return public.home_prefs_get();
end $$;

grant execute on function public.home_prefs_get to anon, authenticated;
grant execute on function public.home_prefs_update to authenticated;
