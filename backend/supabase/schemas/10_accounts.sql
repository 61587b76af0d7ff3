create table public.profiles (
  id uuid primary key,
  full_name text
);
alter table public.profiles enable row level security;
