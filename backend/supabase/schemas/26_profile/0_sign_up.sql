-- Neighbourhoods that people miss in the list.
create table public.neighborhood_requests (
  id uuid primary key default gen_random_uuid(),
  city_id text not null references public.cities,
  name text not null check (length(name) between 1 and 100),
  created_by uuid default auth.uid() references public.profiles on delete set null,
  status text not null default 'pending' check (status in ('pending', 'approved', 'rejected')),
  created_at timestamptz not null default now()
);
create index on public.neighborhood_requests (city_id);
create index on public.neighborhood_requests (created_by);
alter table public.neighborhood_requests enable row level security;
grant insert (city_id, name, created_by, status) on public.neighborhood_requests to authenticated;
create policy "People ask in their own name or in none" on public.neighborhood_requests for insert to authenticated
  with check (
    status = 'pending' and coalesce(created_by, (select auth.uid())) = (select auth.uid()) and (select public.may_act())
  );

-- Whether somebody may sign up with an address and a number. Runs with the owner's rights, to which alone numbers are
-- open; every question counts against the limit of auth_email_exists, beyond which it tells nothing.
create function public.check_signup_eligibility(p_email text default null, p_phone text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  account constant jsonb := public.auth_email_exists(p_email);
begin
  if (account -> 'exists')::boolean and not (account -> 'unfinished')::boolean then
    return jsonb_build_object(
      'eligible', false, 'reason', 'EMAIL_TAKEN', 'message', 'This email already has an account. Sign in instead.'
    );
  end if;
  if (account -> 'ok')::boolean
    and exists (select from public.profiles where phone_e164 = p_phone and phone_verified) then
    return jsonb_build_object(
      'eligible', false, 'reason', 'PHONE_TAKEN', 'message', 'This number already has an account. Sign in instead.'
    );
  end if;
  -- The sign-up itself would refuse them too, but only at its end and without a reason.
  if (account -> 'ok')::boolean and (public.is_banned_contact(p_email) or public.is_banned_contact(p_phone)) then
    return jsonb_build_object('eligible', false, 'reason', 'CONTACT_BANNED');
  end if;
  return jsonb_build_object('eligible', true, 'resume', coalesce((account -> 'exists')::boolean, false));
end $$;

-- Runs with the owner's rights, for the addresses: a sign-up that broke off and goes on keeps the handle it had taken.
create function public.check_handle_available(p_handle text, p_email text default null) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  wanted constant text := regexp_replace(lower(trim(p_handle)), '@nuvato$', '');
  refusal text;
begin
  refusal := case
    when wanted !~ '^[a-z][a-z0-9_]{2,19}$' then 'INVALID'
    when wanted ~ '([0-9]_*){10}' then 'NUMBER'
    when wanted like 'user\_%' then 'RESERVED'
    when public.is_reserved_name(wanted) or exists (
      select from public.profiles join auth.users using (id)
      where handle = wanted and id is distinct from auth.uid()
        and (onboarding_completed or email is distinct from lower(trim(p_email)))
    ) then 'TAKEN'
  end;
  return jsonb_strip_nulls(jsonb_build_object(
    'available', refusal is null,
    'error', refusal,
    'message', case refusal
      when 'INVALID' then 'Use 3 to 20 letters, numbers and underscores, and begin with a letter.'
      when 'NUMBER' then 'A username can''t hold a phone number.'
      when 'RESERVED' then 'Names that begin with "user_" are given out by the app. Try another.'
      when 'TAKEN' then 'That username is taken. Try another.'
    end,
    'display', wanted || '@nuvato'
  ));
end $$;

create function public.has_welcome_bonus(p_user_id uuid, p_level integer) returns boolean
language sql stable set search_path = ''
return exists (select from public.wallet_transactions where key = 'welcome_bonus:' || p_level || ':' || p_user_id);

-- Pays anybody the bonus of a level, for functions that run with the owner's rights. What counts is the level that the
-- account really has; each pays once, and who asks again gets the first answer. It answers a refusal and doesn't raise
-- it, as the approval that earned a bonus must not fail with it.
create function public.pay_level_bonus(p_user_id uuid, p_level integer) returns jsonb
language plpgsql set search_path = '' as $$
declare
  preset constant integer := (array[30, 50, 100])[p_level + 1];
  bonus_key constant text := 'welcome_bonus:' || p_level || ':' || p_user_id;
  person public.profiles;
  paid public.wallet_transactions;
begin
  select * into person from public.profiles where id = p_user_id;
  perform public.refuse(coalesce(public.actor_refusal(person), case
    when preset is null then 'INVALID_LEVEL'
    when not person.email_verified or person.verification_level < p_level then 'LEVEL_NOT_REACHED'
  end));
  -- The amount may have been changed since it was paid.
  select * into paid from public.wallet_transactions where key = bonus_key;
  if not found then
    paid := public.ledger_move(
      bonus_key, public.system_wallet('ADMIN_NC'), public.user_wallet(p_user_id),
      round(public.app_config_number('signup_welcome_bonus_l' || p_level || '_nc', preset))::bigint,
      'welcome_bonus', p_meta => jsonb_build_object('level', p_level)
    );
  end if;
  return jsonb_build_object('ok', true, 'amount_nc', paid.amount_paise);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Runs with the owner's rights, to pay.
create function public.grant_verification_bonus(p_level integer) returns jsonb
language sql security definer set search_path = ''
return public.pay_level_bonus(auth.uid(), p_level);

grant execute on function public.check_signup_eligibility, public.check_handle_available to anon, authenticated;
grant execute on function public.grant_verification_bonus to authenticated;
