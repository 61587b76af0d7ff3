-- Whether two people have a deal that both have agreed on and that hasn't ended; with an item, only one about that. It
-- opens to each what the deal needs, such as address, terms and numbers, whatever became of an unlock, the stock or the
-- listing, and a block doesn't close it. Each module's deals stand in the view `running_deals` (60_modules).
create function public.has_running_deal(
  p_person_id uuid, p_other_id uuid, p_module public.item_module default null, p_item_id uuid default null
) returns boolean language plpgsql stable set search_path = '' as $$
begin
  return exists (
    select from public.running_deals
    where person_a = p_person_id and person_b = p_other_id
      and (p_module is null or module = p_module) and (p_item_id is null or item_id = p_item_id)
    union all
    select from public.running_deals
    where person_a = p_other_id and person_b = p_person_id
      and (p_module is null or module = p_module) and (p_item_id is null or item_id = p_item_id)
  );
end $$;
