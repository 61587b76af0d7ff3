-- Who has asked to have a document checked through DigiLocker. Only a vendor's answer could complete an attempt.
create table public.kyc_attempts (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references public.profiles on delete cascade,
  doc_type text not null check (doc_type in ('aadhaar', 'pan', 'dl', 'rc', 'passport', 'voter_id', 'address_proof')),
  status text not null default 'pending' check (length(status) <= 40),
  vendor text not null default 'digilocker' check (length(vendor) <= 40),
  meta jsonb not null default '{}' check (length(meta::text) <= 2000),
  vendor_ref text,
  verified_at timestamptz,
  created_at timestamptz not null default now()
);
create index on public.kyc_attempts (user_id, created_at desc);
alter table public.kyc_attempts enable row level security;
grant select, insert (user_id, doc_type, status, vendor, meta) on public.kyc_attempts to authenticated;
create policy "People see their own attempts" on public.kyc_attempts for select to authenticated
  using (user_id = (select auth.uid()));
create policy "People add pending attempts of their own" on public.kyc_attempts for insert to authenticated
  with check (user_id = (select auth.uid()) and status = 'pending' and (select public.may_act()));
