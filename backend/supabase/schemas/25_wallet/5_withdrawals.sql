-- Rupees wait here from the request until they are paid or given back.
insert into public.wallets (currency, system_key) values ('MONEY', 'WITHDRAW_HOLD_MONEY');

-- Closed to everybody: people and admins read requests through procedures, which leave the account number out.
create table public.inr_withdraw_requests (
  id uuid primary key default gen_random_uuid(),
  user_id uuid references public.profiles on delete set null,
  -- Below the minimum: paid only as its owner's account goes.
  is_last boolean not null default false,
  -- Names the form that it came from, so that a form sent twice makes one request.
  form_key text check (length(form_key) <= 100),
  unique (user_id, form_key),
  city_id text references public.cities,
  status text not null default 'pending' check (status in ('pending', 'approved', 'paid', 'rejected', 'cancelled')),
  is_open boolean not null generated always as (status in ('pending', 'approved')) stored,
  -- An open request holds up the deletion of its account; a settled one outlives it.
  check (user_id is not null or status not in ('pending', 'approved')),

  gross_inr bigint not null check (gross_inr > 0),
  redemption_percent integer not null check (redemption_percent between 1 and 100),
  net_inr bigint not null generated always as (gross_inr * redemption_percent / 100) stored,
  pool_return_inr bigint not null generated always as (gross_inr - gross_inr * redemption_percent / 100) stored,

  method text not null check (method in ('bank', 'upi')),
  payee_name text not null check (length(payee_name) <= 120),
  upi_vpa text,
  bank_name text check (length(bank_name) <= 120),
  ifsc text,
  account_number text check (account_number is null or status in ('pending', 'approved')),
  account_last4 text,
  -- Outlasts the account number, to recognise a destination that somebody else uses too.
  destination_hash bytea not null,
  risk_flags text[] not null default '{}',

  requested_at timestamptz not null default now(),
  -- The hold counts from here, see `withdraw_waits_since`.
  waits_since timestamptz not null default now(),
  earliest_payout_at timestamptz not null,
  decided_at timestamptz,
  decided_by uuid references public.profiles on delete set null,
  paid_at timestamptz,
  reject_reason text
);
create index on public.inr_withdraw_requests (user_id, requested_at desc);
create index on public.inr_withdraw_requests (city_id, requested_at desc);
create index on public.inr_withdraw_requests (status, requested_at desc);
create index on public.inr_withdraw_requests (destination_hash);
create index on public.inr_withdraw_requests (decided_by);
alter table public.inr_withdraw_requests enable row level security;

-- Account numbers are few enough to try them all, so their hashes need a key. Each database makes its own.
create table public.destination_hash_key (key bytea primary key);
alter table public.destination_hash_key enable row level security;
insert into public.destination_hash_key values (extensions.gen_random_bytes(32));

create function public.destination_hash(p_destination text) returns bytea language sql stable set search_path = ''
return (select extensions.hmac(convert_to(p_destination, 'utf8'), key, 'sha256') from public.destination_hash_key);

create view public.inr_withdraw_trail with (security_invoker) as
select id, target as request_id, created_at as at, action, meta ->> 'to' as to_status, actor_id, reason as note
from public.audit_log where module = 'withdrawals';

-- When somebody last changed or removed what a payout is issued against: the first name, number or city is no change.
-- `updated_at` also moves for a new photo or language.
create table public.payee_changes (
  user_id uuid primary key references public.profiles on delete cascade,
  changed_at timestamptz not null default now()
);
alter table public.payee_changes enable row level security;

-- Runs with the owner's rights: the table is closed. What comes after something was taken out is a change too, however late.
create function public.note_payee_change() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  insert into public.payee_changes (user_id)
  select new.id
  where old.full_name <> coalesce(new.full_name, '') or old.phone_e164 <> coalesce(new.phone_e164, '')
    or old.home_city_id <> coalesce(new.home_city_id, '') or exists (select from public.payee_changes where user_id = new.id)
  on conflict (user_id) do update set changed_at = now();
  return null;
end $$;
create trigger note_payee_change after update of full_name, phone_e164, home_city_id on public.profiles
  for each row when (
    (old.full_name, old.phone_e164, old.home_city_id) is distinct from (new.full_name, new.phone_e164, new.home_city_id)
  )
  execute function public.note_payee_change();
