-- Clears the shared tables of something that is really deleted: no foreign key leads from them to it. Points that were
-- earned with it, money that was moved and the audit stay.
create function public.forget_item(p_module public.item_module, p_item_id uuid, p_kind public.item_kind default 'item')
returns void language sql set search_path = ''
begin atomic
  -- Votes on a report go with the report.
  with gone as (
    delete from public.item_reports where module = p_module and kind = p_kind and item_id = p_item_id returning id
  )
  delete from public.item_reviews where module = p_module and item_id = any (p_item_id || array(select id from gone))
    and kind in (p_kind, 'report');
  delete from public.item_unlocks where module = p_module and kind = p_kind and item_id = p_item_id;
  delete from public.live_items where module = p_module and item_id = p_item_id;
  delete from public.item_saves where module = p_module and item_id = p_item_id;
  delete from public.item_shares where module = p_module and item_id = p_item_id;
  delete from public.away_items where module = p_module and item_id = p_item_id;
  delete from public.former_details where module = p_module and item_id = p_item_id and p_kind = 'item';
  update public.item_posts set item_id = null, form_key = gen_random_uuid()
  where module = p_module and item_id = p_item_id;
end;

-- Keeps the shared tables in step with a module's items. A module sets it below their table, for the columns by which an
-- item is found or not; `module_entries` says which are live:
--
--   create trigger follow_item after insert or delete or update of status, is_pulled, city_id, category_id on public.places
--     for each row execute function public.follow_item('discover');
--
-- What stands beside an item, such as a correction, needs it after delete only, with its kind as a second argument. Runs
-- with the owner's rights, as nobody else writes those tables. The plan is kept: making it takes longer than one row.
create function public.follow_item() returns trigger language plpgsql security definer
set search_path = '' set plan_cache_mode = force_generic_plan as $$
declare
  followed constant public.item_module := tg_argv[0]::public.item_module;
begin
  if tg_op = 'DELETE' then
    perform public.forget_item(followed, old.id, coalesce(tg_argv[1], 'item')::public.item_kind);
  else
    delete from public.live_items where module = followed and item_id = new.id;
    insert into public.live_items (module, item_id, city_id, category_id)
    select module, id, city_id, category from public.module_entries where module = followed and id = new.id and is_live;
  end if;
  return null;
end $$;
