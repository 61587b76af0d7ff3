-- The name that the app gives to a write, in the header x-write-key. It sends the same again only when no answer came, so
-- what has this name already is the same write. A table that people add to takes it up, and a repeat finds the first row:
--
--   write_key text default public.write_key(), unique (user_id, write_key)
--
-- The app answers a repeated insert with the first row. A procedure does so itself: `on conflict (user_id, write_key) do
-- nothing`, and then reads the row under the key. Where one call adds several rows to a table, only the first has the key.
create function public.write_key() returns text language sql stable set search_path = ''
return left(nullif(current_setting('request.headers', true), '')::jsonb ->> 'x-write-key', 100);
grant execute on function public.write_key to authenticated;

-- Writes that leave no row of their own to find again, such as taking a like back. Kept for a day.
create unlogged table public.done_writes (
  user_id uuid not null,
  write_key text not null,
  done_at timestamptz not null default now(),
  primary key (user_id, write_key)
);
create index on public.done_writes (done_at);
alter table public.done_writes enable row level security;

-- Whether the caller's write is done already. For functions that run with the owner's rights, which then only answer.
-- What can be switched on and off is sent as the state that the person wants (`p_liked`): who has lost an answer, and then
-- sees that it was done, means the opposite by the same press.
create function public.is_repeat() returns boolean language plpgsql set search_path = '' as $$
begin
  if auth.uid() is null or public.write_key() is null then return false; end if;
  insert into public.done_writes (user_id, write_key) values (auth.uid(), public.write_key()) on conflict do nothing;
  if not found then return true; end if;
  delete from public.done_writes where (user_id, write_key) in (
    select user_id, write_key from public.done_writes where done_at < now() - interval '1 day' limit 10 for update skip locked
  );
  return false;
end $$;
