-- Brings back what staff or too many reports had taken down, for the procedures of staff, which have locked its row and
-- checked the right. It stands as it stood: what its owner had paused stays paused, what has ended meanwhile has ended.
-- Its poster gets back what the removal has cost, the points and the days that were paid for. Whoever was told that it is
-- gone hears that it is back. Answers whether it was down.
create function public.bring_back(p_module public.item_module, p_item_id uuid) returns boolean
language plpgsql set search_path = '' as $$
declare
  stood constant jsonb := (select before from public.away_items where module = p_module and item_id = p_item_id);
  was_down boolean;
  wrong uuid;
begin
  case p_module
    when 'discover' then
      update public.places set
        status = coalesce(stood ->> 'status', 'live'),
        subscription_cancelled = coalesce((stood ->> 'subscription_cancelled')::boolean, subscription_cancelled),
        is_auto_removed = false, is_flagged = false, reject_reason = null, ended_at = null, updated_at = now()
      where id = p_item_id and status = 'removed';
      was_down := found;
      perform public.undo_standing(p_item_id, 'place_removed');
    when 'events' then
      update public.city_events set
        status = case when stood ->> 'status' <> 'live' then stood ->> 'status'
          when last_occurrence_end <= now() then 'past' else 'live' end,
        is_flagged = false, rejection_reason = null, ended_at = null,
        updated_at = now()
      where id = p_item_id and status = 'removed';
      was_down := found;
      perform public.undo_standing(p_item_id, 'event_removed');
      perform public.undo_standing(p_item_id, 'approved_removed_event');
    when 'news' then
      if public.undo_standing(p_item_id, 'news_removed') > 0 then
        update public.profiles set forced_deletion_count = forced_deletion_count - 1
        where id = (select author_id from public.city_news_posts where id = p_item_id);
      end if;
      update public.city_news_posts set
        status = coalesce(stood ->> 'status', 'active'), moderation_status = 'cleared', deleted_at = null
      where id = p_item_id and status = 'removed';
      was_down := found;
    when 'rentals' then
      update public.rental_items set
        is_active = coalesce((stood ->> 'is_active')::boolean, true), taken_down_at = null
      where id = p_item_id and taken_down_at is not null;
      was_down := found;
      perform public.undo_standing(p_item_id, 'listing_removed');
    when 'market' then
      update public.market_listings
      set status = coalesce(stood ->> 'status', case when quantity_sold < quantity_total then 'active' else 'sold_out' end)
      where id = p_item_id and status = 'admin_removed';
      was_down := found;
      perform public.undo_standing(p_item_id, 'listing_removed');
    when 'jobs' then
      update public.job_cards_v2 set
        status = coalesce(stood ->> 'status', 'active'), removal_reason = null
      where id = p_item_id and status = 'removed';
      was_down := found;
      if was_down then perform public.job_clear_card(p_item_id); end if;
  end case;
  if not was_down then return false; end if;
  perform case
    when status in ('live', 'unlisted', 'past') then public.review_settle(
      p_module, p_item_id, city_id, true, p_decided_by => auth.uid(),
      p_finder_id => case when poster_type in ('general', 'scout') then pioneer_id end
    )
    when status <> 'rejected' then public.review_undo(p_module, p_item_id) -- people vote on it again
  end
  from (
    select id, status, city_id, poster_type, pioneer_id from public.places
    union all
    select id, status, city_id, poster_type, pioneer_id from public.city_events
  ) as voted where id = p_item_id;
  -- Those who had accused it were wrong, or the same people could hide it again at once. They keep nothing that it earned.
  for wrong in
    update public.item_reports set status = 'dismissed', decided_by = auth.uid(), decided_at = now()
    where module = p_module and kind = 'item' and item_id = p_item_id and status in ('confirmed', 'pending')
      and public.is_accusation(reason)
    returning reporter_id
  loop
    continue when wrong is null; -- their account is gone, and null would stand for everybody
    perform public.undo_standing(p_item_id, 'report_confirmed', wrong);
    perform public.undo_points(p_module, p_item_id, wrong);
  end loop;

  update public.away_items set before = null where module = p_module and item_id = p_item_id;
  perform public.end_away(p_module, p_item_id);

  perform public.notify(
    poster_id, report_name, case p_module when 'discover' then 'discover_place_approved' else 'item_back' end,
    title || ' is back on the list',
    'It was checked, and it may stay.' || case when is_off then ' Nobody finds it until you show it again.' else '' end,
    title || ' फिर से सूची में है',
    'जाँच हुई, और इसे सूची में रहने दिया गया।' || case when is_off then ' जब तक आप इसे फिर से न दिखाएँ, यह किसी को नहीं दिखेगी।' else '' end,
    jsonb_build_object('deep_link', public.item_link(p_module, p_item_id)),
    case p_module when 'discover' then 'place' when 'events' then 'event' else p_module::text end || ':' || p_item_id,
    p_awaited => true
  )
  from public.module_entries join public.modules using (module), lateral (select not is_live as is_off) as state
  -- Whose account is closed or on hold hears of all posts together, when it ends.
  where module = p_module and id = p_item_id and poster_id is not null and not is_pulled;
  return true;
end $$;
