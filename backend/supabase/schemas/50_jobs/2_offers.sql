-- An urgent card that was sent to a worker. It is open to that worker without an unlock.
create table public.job_offers (
  job_card_id uuid not null,
  worker_id uuid not null references public.profiles on delete cascade,
  created_at timestamptz not null default now(),
  primary key (job_card_id, worker_id)
);
create index on public.job_offers (worker_id);
alter table public.job_offers enable row level security;
