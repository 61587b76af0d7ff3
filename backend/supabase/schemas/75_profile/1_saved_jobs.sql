-- Runs with the owner's rights, to name also the cards that have closed. These columns are open to everybody.
create function public.item_my_saved_jobs(p_limit integer default null, p_offset integer default 0) returns table (
  card_id uuid, status text, title text, role text, custom_role text, pay_min_paise bigint, pay_max_paise bigint, pay_unit text
) language sql stable security definer set search_path = ''
begin atomic
  select
    saved.item_id, case when live_items.item_id is null then 'closed' else 'active' end,
    card.title, card.role, card.custom_role, card.pay_min_paise, card.pay_max_paise, card.pay_unit
  from public.item_saves as saved
  left join public.live_items using (module, item_id)
  left join public.job_cards_v2 as card on card.id = saved.item_id and card.status <> 'removed' and not card.is_pulled
  where module = 'jobs' and saved.user_id = auth.uid()
  order by saved.created_at desc, saved.item_id
  limit p_limit offset p_offset;
end;
grant execute on function public.item_my_saved_jobs to authenticated;
