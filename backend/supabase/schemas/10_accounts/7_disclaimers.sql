-- Who agreed to which notice before a step with a risk. Raising a notice's version asks everybody again.
create table public.disclaimer_acks (
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  module text not null check (length(module) <= 40),
  step text not null check (length(step) <= 40),
  version integer not null,
  role text check (length(role) <= 20),
  device jsonb check (length(device::text) <= 1000),
  acked_at timestamptz not null default now(),
  primary key (user_id, module, step, version)
);
alter table public.disclaimer_acks enable row level security;
grant select, insert (module, step, version, role, device) on public.disclaimer_acks to authenticated;
create policy "People see what they agreed to" on public.disclaimer_acks for select to authenticated
  using (user_id = (select auth.uid()));
create policy "People agree for themselves" on public.disclaimer_acks for insert to authenticated
  with check (user_id = (select auth.uid()));

create function public.user_has_acked_disclaimer(p_module text, p_step text, p_version integer) returns boolean
language sql stable set search_path = ''
return exists (
  select from public.disclaimer_acks
  where user_id = auth.uid() and module = p_module and step = p_step and version = p_version
);

-- The first time counts.
create function public.user_ack_disclaimer(
  p_module text, p_step text, p_version integer, p_role text default null, p_device jsonb default null
) returns void language sql set search_path = ''
begin atomic
  insert into public.disclaimer_acks (module, step, version, role, device)
  values (p_module, p_step, p_version, p_role, p_device)
  on conflict do nothing;
end;

grant execute on function public.user_has_acked_disclaimer, public.user_ack_disclaimer to authenticated;
