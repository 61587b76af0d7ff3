-- Since when something can't be found, because it was taken down or its poster's posts are hidden. Once neither is so any
-- more, it goes on with the time that it had left (`end_away` in 60_modules). Each module sets the trigger below its table,
-- with what `bring_back` has to put as it was: what its owner had paused stays paused.
--
--   create trigger note_take_down after update of status on public.places
--     for each row when (new.status = 'removed' and old.status <> 'removed')
--     execute function public.note_take_down('discover', 'status');
create table public.away_items (
  module public.item_module not null,
  item_id uuid not null,
  since timestamptz not null default now(),
  -- How it stood when it was taken down; null for what is only hidden.
  before jsonb,
  primary key (module, item_id)
);
alter table public.away_items enable row level security;

-- Runs with the owner's rights, as nobody else writes the table.
create function public.note_take_down() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  insert into public.away_items as away (module, item_id, before)
  select tg_argv[0]::public.item_module, old.id, jsonb_object_agg(key, value)
  from jsonb_each(to_jsonb(old)) where key = any (tg_argv[1:])
  on conflict (module, item_id) do update
  set before = excluded.before, since = case when old.is_pulled then away.since else excluded.since end;
  return null;
end $$;
