-- Why somebody is frozen: they can't spend, withdraw, post or vote until the last reason is gone.
create table public.account_freezes (
  user_id uuid not null references public.profiles on delete cascade,
  reason text not null,
  created_at timestamptz not null default now(),
  primary key (user_id, reason)
);
alter table public.account_freezes enable row level security;

create function public.freeze_account(p_user_id uuid, p_reason text) returns void language sql set search_path = ''
begin atomic
  select public.lock_wallets(public.user_wallet(p_user_id), public.user_wallet(p_user_id, 'MONEY'));
  insert into public.account_freezes (user_id, reason) values (p_user_id, p_reason) on conflict do nothing;
  update public.wallets set is_frozen = true where user_id = p_user_id;
end;

create function public.thaw_account(p_user_id uuid, p_reason text) returns void language sql set search_path = ''
begin atomic
  select public.lock_wallets(public.user_wallet(p_user_id), public.user_wallet(p_user_id, 'MONEY'));
  delete from public.account_freezes where user_id = p_user_id and reason = p_reason;
  update public.wallets set is_frozen = exists (select from public.account_freezes where user_id = p_user_id)
  where user_id = p_user_id;
end;

create function public.is_frozen(p_user_id uuid) returns boolean language sql stable set search_path = ''
return exists (select from public.account_freezes where user_id = p_user_id);

create function public.require_unfrozen() returns void language sql set search_path = ''
begin atomic
  select public.refuse('account_frozen', 'Your account is on hold while we look into it.', 403)
  where public.is_frozen(auth.uid());
end;
