-- How something stood when it was taken down, so that `bring_back` (60_modules) can put it there again: what its owner had
-- paused stays paused. Each module sets the trigger below its table, with what it has to remember:
--
--   create trigger note_take_down after update of status on public.places
--     for each row when (new.status = 'removed' and old.status <> 'removed')
--     execute function public.note_take_down('discover', 'status');
create table public.taken_down_items (
  module public.item_module not null,
  item_id uuid not null,
  before jsonb not null,
  taken_at timestamptz not null default now(),
  primary key (module, item_id)
);
alter table public.taken_down_items enable row level security;

-- Runs with the owner's rights, as nobody else writes the table.
create function public.note_take_down() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  insert into public.taken_down_items (module, item_id, before)
  select tg_argv[0]::public.item_module, old.id, jsonb_object_agg(key, value)
  from jsonb_each(to_jsonb(old)) where key = any (tg_argv[1:])
  on conflict (module, item_id) do update set before = excluded.before, taken_at = now();
  return null;
end $$;
