-- Who has read how rewards work, and in which version. Without that nobody earns points or votes.
create table public.reward_program_acks (
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  version integer not null,
  source text check (length(source) <= 40),
  app_version text check (length(app_version) <= 40),
  device_meta jsonb check (length(device_meta::text) <= 1000),
  acked_at timestamptz not null default now(),
  primary key (user_id, version)
);
alter table public.reward_program_acks enable row level security;
grant select, insert (version, source, app_version, device_meta) on public.reward_program_acks to authenticated;
create policy "People see what they agreed to" on public.reward_program_acks for select to authenticated
  using (user_id = (select auth.uid()));
create policy "People agree for themselves" on public.reward_program_acks for insert to authenticated
  with check (user_id = (select auth.uid()));

create function public.knows_reward_program(p_user_id uuid) returns boolean language plpgsql stable set search_path = ''
as $$
begin
  return exists (
    select from public.reward_program_acks
    where user_id = p_user_id and version >= public.config_get_num('reward_program_version', 1)
  );
end $$;

-- The terms as they hold for the caller's home city. Runs with the owner's rights, as it asks the function above.
create function public.reward_program_status() returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  rules constant jsonb := public.withdraw_rules((select home_city_id from public.profiles where id = auth.uid()));
begin
  return jsonb_build_object(
    'ok', true,
    'acknowledged', public.knows_reward_program(auth.uid()),
    'current_version', public.config_get_num('reward_program_version', 1),
    'redemption_percent', rules -> 'payable_percent',
    'min_inr', rules -> 'min_inr',
    'hold_days', rules -> 'hold_days'
  );
end $$;

create function public.reward_program_acknowledge(
  p_version integer, p_source text default null, p_app_version text default null, p_device_meta jsonb default null
) returns jsonb language plpgsql set search_path = '' as $$
begin
  -- Nobody agrees to terms that are still to come.
  if p_version is distinct from public.config_get_num('reward_program_version', 1) then
    return jsonb_build_object('ok', false, 'error', 'version_not_current');
  end if;
  insert into public.reward_program_acks (version, source, app_version, device_meta)
  values (p_version, p_source, p_app_version, p_device_meta)
  on conflict do nothing;
  return jsonb_build_object('ok', true);
end $$;
grant execute on function public.reward_program_status, public.reward_program_acknowledge to authenticated;
