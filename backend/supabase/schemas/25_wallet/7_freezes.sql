-- Why somebody is on hold. Until the last reason is gone they do nothing new: see require_actor().
create table public.account_freezes (
  user_id uuid not null references public.profiles on delete cascade,
  reason text not null,
  created_at timestamptz not null default now(),
  primary key (user_id, reason)
);
alter table public.account_freezes enable row level security;

-- The last admin is never on hold, or nobody could lift it. The profile is locked before its wallets, as by whatever else
-- needs both.
create function public.freeze_account(p_user_id uuid, p_reason text) returns void language plpgsql set search_path = '' as $$
begin
  perform from public.profiles
  where id = p_user_id or is_admin and exists (select from public.profiles where id = p_user_id and is_admin)
  order by id for no key update;
  if exists (select from public.profiles where id = p_user_id and is_admin) and not exists (
    select from public.profiles where is_admin and id <> p_user_id and not (is_frozen or is_banned or is_deleted)
  ) then
    return;
  end if;
  perform public.lock_wallets(public.user_wallet(p_user_id), public.user_wallet(p_user_id, 'MONEY'));
  insert into public.account_freezes (user_id, reason) values (p_user_id, p_reason) on conflict do nothing;
  update public.wallets set is_frozen = true where user_id = p_user_id;
  update public.profiles set is_frozen = true where id = p_user_id and not is_frozen;
end $$;

create function public.thaw_account(p_user_id uuid, p_reason text) returns void language sql set search_path = ''
begin atomic
  select from public.profiles where id = p_user_id for no key update;
  select public.lock_wallets(public.user_wallet(p_user_id), public.user_wallet(p_user_id, 'MONEY'));
  delete from public.account_freezes where user_id = p_user_id and reason = p_reason;
  update public.wallets
  set is_frozen = exists (select from public.account_freezes where user_id = p_user_id), thawed_at = now()
  where user_id = p_user_id and is_frozen;
  update public.profiles set is_frozen = exists (select from public.account_freezes where user_id = p_user_id)
  where id = p_user_id and is_frozen;
end;

create function public.is_frozen(p_user_id uuid) returns boolean language sql stable set search_path = ''
return exists (select from public.account_freezes where user_id = p_user_id);
