-- Every answer that people gave about their data. The newest of a category holds; none is ever changed.
create table public.consent_records (
  id bigint generated always as identity primary key,
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  category text not null check (category in (
    'basic_profile', 'location', 'contact', 'profession_income', 'marketing', 'behavior_analytics',
    'third_party_sharing'
  )),
  new_value boolean not null check (new_value or category <> 'basic_profile'),
  notice_version text not null check (length(notice_version) <= 40),
  ip text check (length(ip) <= 100),
  user_agent text check (length(user_agent) <= 500),
  changed_at timestamptz not null default now()
);
create index on public.consent_records (user_id, category, id desc);
alter table public.consent_records enable row level security;
grant select, insert (category, new_value, notice_version, ip, user_agent) on public.consent_records to authenticated;
create policy "People see their own answers" on public.consent_records for select to authenticated
  using (user_id = (select auth.uid()));
create policy "People answer for themselves" on public.consent_records for insert to authenticated
  with check (user_id = (select auth.uid()));

create function public.has_consented(p_user_id uuid, p_category text) returns boolean
language sql stable set search_path = ''
return coalesce((
  select new_value from public.consent_records where user_id = p_user_id and category = p_category
  order by id desc limit 1
), false);

create function public.consent_get_my() returns jsonb language sql stable set search_path = ''
return (
  with mine as (select * from public.consent_records where user_id = auth.uid()),
  newest as (select * from mine order by id desc limit 1)
  select coalesce((select jsonb_object_agg(category, new_value order by id) from mine), '{}') || jsonb_build_object(
    'ok', true,
    'notice_version', (select notice_version from newest),
    'accepted_at', (select min(changed_at) from mine where notice_version = (select notice_version from newest)),
    'updated_at', (select changed_at from newest)
  )
);

create function public.consent_set(
  p_category text, p_value boolean, p_notice_version text, p_ip text default null, p_user_agent text default null
) returns jsonb language plpgsql set search_path = '' as $$
begin
  if auth.uid() is null then
    return jsonb_build_object('ok', false, 'error', 'not_authenticated');
  end if;
  insert into public.consent_records (category, new_value, notice_version, ip, user_agent)
  values (p_category, p_value, p_notice_version, p_ip, p_user_agent);
  -- What was learned by watching goes with the consent; what the person has stated stays.
  if p_category = 'behavior_analytics' and not p_value then
    delete from public.user_interests where user_id = auth.uid() and source <> 'explicit';
  end if;
  return jsonb_build_object('ok', true);
end $$;

-- What changed, newest first, and how often somebody only said the same again.
create function public.consent_history_my(p_limit integer default 50) returns jsonb
language sql stable set search_path = ''
return (
  with answers as (
    select *, new_value is distinct from lag(new_value) over (partition by category order by id) as is_change
    from public.consent_records where user_id = auth.uid()
  )
  select jsonb_build_object(
    'ok', true,
    'changes', coalesce((
      select jsonb_agg(jsonb_build_object(
        'id', id, 'category', category, 'new_value', new_value, 'changed_at', changed_at,
        'notice_version', notice_version
      ) order by id desc)
      from (select * from answers where is_change order by id desc limit least(p_limit, 1000)) as shown
    ), '[]'),
    'last_recorded_at', max(changed_at),
    'reaffirmations', count(*) filter (where not is_change)
  )
  from answers
);

grant execute on function public.consent_get_my, public.consent_history_my to authenticated;
grant execute on function public.consent_set to anon, authenticated;

-- People who can't get into their account any more, and what they say it is.
create table public.account_recovery_requests (
  id uuid primary key default gen_random_uuid(),
  claimed_email text check (length(claimed_email) <= 254),
  claimed_phone text check (length(claimed_phone) <= 40),
  claimed_handle text check (length(claimed_handle) <= 40),
  check (num_nonnulls(claimed_email, claimed_phone, claimed_handle) > 0),
  id_doc_kind text check (length(id_doc_kind) <= 40),
  id_doc_r2_key text check (length(id_doc_r2_key) <= 500),
  ip text check (length(ip) <= 100),
  device_fingerprint text check (length(device_fingerprint) <= 200),
  status text not null default 'pending' check (status in ('pending', 'approved', 'denied', 'expired')),
  admin_notes text check (length(admin_notes) <= 2000),
  -- The account that it was decided for. The request goes with it.
  account_id uuid references public.profiles on delete cascade,
  decided_by uuid references public.profiles on delete set null,
  decided_at timestamptz,
  -- Of itself, as guests write it.
  write_key text unique default public.write_key(),
  created_at timestamptz not null default now()
);
create index on public.account_recovery_requests (status, created_at desc);
create index on public.account_recovery_requests (ip, created_at);
create index on public.account_recovery_requests (account_id);
create index on public.account_recovery_requests (decided_by);
select public.keeps_files('public.account_recovery_requests', 'id_doc_r2_key');
alter table public.account_recovery_requests enable row level security;
grant select on public.account_recovery_requests to authenticated;
create policy "Admins see who has lost an account" on public.account_recovery_requests for select to authenticated
  using ((select public.is_admin()));

-- Runs with the owner's rights, and for guests: whoever asks here can't sign in. Five a day may come from one address.
-- Staff file what they were sent by mail, from theirs, so that it counts for nobody.
create function public.auth_recovery_request_create(
  p_claimed_email text default null,
  p_claimed_phone text default null,
  p_claimed_handle text default null,
  p_id_doc_kind text default null,
  p_id_doc_r2_key text default null,
  p_ip text default null,
  p_device_fingerprint text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  address constant text :=
    case when not public.is_admin() then coalesce(nullif(public.caller_address(), ''), left(p_ip, 100), '') end;
  email constant text := nullif(lower(trim(p_claimed_email)), '');
  phone constant text := nullif(regexp_replace(p_claimed_phone, '[^+0-9]', '', 'g'), '');
  handle constant text := nullif(regexp_replace(lower(trim(p_claimed_handle)), '^@|@nuvato$', '', 'g'), '');
  request_id uuid;
begin
  if num_nonnulls(email, phone, handle) = 0 then
    return jsonb_build_object('ok', false, 'error', 'claim_required');
  end if;
  select id into request_id from public.account_recovery_requests where write_key = public.write_key();
  if found then return jsonb_build_object('ok', true, 'request_id', request_id); end if;
  if 5 <= (
    select count(*) from public.account_recovery_requests
    where ip = address and created_at > now() - interval '1 day'
  ) then
    return jsonb_build_object('ok', false, 'error', 'too_many_requests');
  end if;
  insert into public.account_recovery_requests (
    claimed_email, claimed_phone, claimed_handle, id_doc_kind, id_doc_r2_key, ip, device_fingerprint
  )
  values (email, phone, handle, p_id_doc_kind, p_id_doc_r2_key, address, p_device_fingerprint)
  returning id into request_id;
  return jsonb_build_object('ok', true, 'request_id', request_id);
end $$;

-- Runs with the owner's rights, to change an account. An approval opens it to the new address alone: whoever was
-- signed in is signed out, and the old password, links still in the old mailbox and other ways to sign in are gone.
create function public.auth_recovery_request_decide(
  p_request_id uuid,
  p_decision text,
  p_admin_notes text default null,
  p_new_email text default null,
  p_new_phone text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  new_email constant text := nullif(lower(trim(p_new_email)), '');
  new_phone constant text := nullif(regexp_replace(p_new_phone, '[^+0-9]', '', 'g'), '');
  request public.account_recovery_requests;
  account uuid;
  refusal text;
begin
  perform public.require_admin();
  select * into request from public.account_recovery_requests where id = p_request_id for update;
  select (array_agg(id))[1] into account from (
    select id from public.profiles join auth.users using (id)
    where not is_deleted
      and (request.claimed_email is null or lower(email) = request.claimed_email)
      -- Many leave out the country's code.
      and (request.claimed_phone is null or right(phone_e164, 10) = right(request.claimed_phone, 10))
      and (request.claimed_handle is null or handle = request.claimed_handle)
    limit 2
  ) as claimed having count(*) = 1;
  refusal := case
    when request.status is distinct from 'pending' then 'This request has been decided already.'
    when p_decision = 'denied' then null
    when p_decision is distinct from 'approved' then 'Approve or deny the request.'
    when new_email is null then 'Enter a new email: people sign in with it.'
    when account is null then 'No single account has all that was claimed.'
    when new_email !~ '^[^@[:space:]]+@[^@[:space:]]+\.[^@[:space:]]+$' then 'That email address is not valid.'
    when new_phone !~ '^\+[0-9]{9,15}$' then 'Enter the phone with its country code, such as +91.'
    when exists (select from auth.users where lower(email) = new_email and id <> account)
      then 'Another account has that email.'
  end;
  if refusal is not null then
    return jsonb_build_object('ok', false, 'error', refusal);
  end if;

  update public.account_recovery_requests set
    status = p_decision, admin_notes = p_admin_notes, decided_by = auth.uid(), decided_at = now(), account_id = account
  where id = p_request_id;
  -- What the account had until now stays here, should it have been opened to the wrong person.
  update public.account_recovery_requests as decided set
    claimed_email = coalesce(email, claimed_email), claimed_phone = coalesce(phone_e164, claimed_phone)
  from public.profiles join auth.users using (id)
  where decided.id = p_request_id and profiles.id = account and p_decision = 'approved';
  perform public.audit('accounts', 'recovery_' || p_decision, p_request_id::text, account, p_admin_notes);
  if p_decision = 'approved' then
    update auth.users
    set email = new_email, email_confirmed_at = now(), encrypted_password = null, updated_at = now()
    where id = account;
    delete from auth.identities where user_id = account and provider <> 'email';
    update auth.identities set identity_data = identity_data || jsonb_build_object('email', new_email)
    where user_id = account;
    delete from auth.sessions where user_id = account;
    delete from auth.one_time_tokens where user_id = account;
    delete from auth.flow_state where user_id = account;
  end if;
  if new_phone is not null and p_decision = 'approved' then
    update public.profiles set phone_e164 = new_phone, phone_verified = false, phone_verified_at = null
    where id = account;
  end if;
  if p_decision = 'approved' then
    perform public.notify(
      account, 'account_security', 'account_recovered',
      'Your account is yours again', coalesce(p_admin_notes, ''), 'आपका खाता आपको वापस मिल गया', p_priority => 'high'
    );
  else
    -- Whoever holds the account learns that somebody has asked for it.
    perform public.notify(
      account, 'account_security', 'account_recovery_denied',
      'A request to recover your account was denied', coalesce(p_admin_notes, 'Your account stays as it is.'),
      'आपका खाता वापस पाने का अनुरोध मंज़ूर नहीं हुआ', coalesce(p_admin_notes, 'आपका खाता जैसा था, वैसा ही है।')
    );
  end if;
  return jsonb_build_object('ok', true);
end $$;

grant execute on function public.auth_recovery_request_create to anon, authenticated;
grant execute on function public.auth_recovery_request_decide to authenticated;
