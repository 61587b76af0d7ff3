-- The entry that somebody means by its id or, as no screen shows ids, by the link or message that shares it.
create function public.require_entry(p_module_key text, p_id_or_link text) returns public.module_entries
language plpgsql stable set search_path = '' as $$
declare
  entry_id constant uuid := substring(lower(p_id_or_link) from '[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}')::uuid;
  entry public.module_entries;
begin
  select * into entry from public.module_entries
  where id = entry_id and module = (select module from public.modules where module_key = p_module_key);
  if not found then
    perform public.refuse('entry_not_found', 'There is no such post in that module.', 404);
  end if;
  return entry;
end $$;
