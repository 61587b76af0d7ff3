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
  update public.item_posts set item_id = null, form_key = gen_random_uuid()
  where module = p_module and item_id = p_item_id;
end;

-- The same as a trigger, which a deletion by cascade reaches too. Its arguments are the module and, unless it is 'item',
-- the kind. Runs with the owner's rights, as nobody else writes those tables.
create function public.forget_deleted_item() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.forget_item(tg_argv[0]::public.item_module, old.id, coalesce(tg_argv[1], 'item')::public.item_kind);
  return null;
end $$;
