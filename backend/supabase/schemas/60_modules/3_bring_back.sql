-- Brings back what staff or too many reports had taken down, for the procedures of staff, which have locked its row and
-- checked the right. It stands as it stood: what its owner had paused stays paused, what has ended meanwhile has ended.
-- Its poster gets back what the removal has cost, the points and the days that were paid for. Whoever was told that it is
-- gone hears that it is back. Answers whether it was down.
create function public.bring_back(p_module public.item_module, p_item_id uuid) returns boolean
language plpgsql set search_path = '' as $$
declare
  noted public.taken_down_items;
  away interval;
  was_down boolean;
begin
  delete from public.taken_down_items where module = p_module and item_id = p_item_id returning * into noted;
  away := coalesce(now() - noted.taken_at, '0');

  case p_module
    when 'discover' then
      update public.places set
        status = coalesce(noted.before ->> 'status', 'live'),
        subscription_cancelled = coalesce((noted.before ->> 'subscription_cancelled')::boolean, subscription_cancelled),
        review_deadline = review_deadline + away,
        subscription_end = subscription_end + case when subscription_end > noted.taken_at then away else '0' end,
        is_auto_removed = false, is_flagged = false, reject_reason = null, ended_at = null, updated_at = now()
      where id = p_item_id and status = 'removed';
      was_down := found;
      perform public.undo_standing(p_item_id, 'place_removed');
    when 'events' then
      update public.city_events set
        status = case when noted.before ->> 'status' <> 'live' then noted.before ->> 'status'
          when last_occurrence_end <= now() then 'past' else 'live' end,
        review_window_end = review_window_end + away, is_flagged = false, rejection_reason = null, ended_at = null,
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
        status = case when expires_at <= now() then 'expired' else 'active' end, moderation_status = 'cleared', deleted_at = null
      where id = p_item_id and status = 'removed';
      was_down := found;
    when 'rentals' then
      update public.rental_items set
        is_active = coalesce((noted.before ->> 'is_active')::boolean, true), taken_down_at = null,
        active_until = active_until + case
          when active_until >= public.india_day(taken_down_at) then public.india_day() - public.india_day(taken_down_at) else 0
        end
      where id = p_item_id and taken_down_at is not null;
      was_down := found;
      perform public.undo_standing(p_item_id, 'listing_removed');
    when 'market' then
      update public.market_listings
      set status = coalesce(noted.before ->> 'status', case when quantity_sold < quantity_total then 'active' else 'sold_out' end)
      where id = p_item_id and status = 'admin_removed';
      was_down := found;
      perform public.undo_standing(p_item_id, 'listing_removed');
    when 'jobs' then
      update public.job_cards_v2 set
        status = coalesce(noted.before ->> 'status', 'active'), removal_reason = null,
        expires_at = expires_at + case when expires_at > noted.taken_at then away else '0' end
      where id = p_item_id and status = 'removed';
      was_down := found;
      if was_down then perform public.job_clear_card(p_item_id); end if;
  end case;
  if not was_down then return false; end if;
  perform public.revoke_points(p_module, p_item_id, p_is_back => true);

  perform public.notify_many(
    poster_id || case when is_live then array(
      select user_id from public.notifications
      where category <> 'chat' and group_key = p_item_id::text and created_at >= noted.taken_at
    ) end,
    report_name, case p_module when 'discover' then 'discover_place_approved' else 'item_back' end,
    title || ' is back on the list',
    'It was checked, and it may stay.' || case when not is_live then ' Nobody finds it until you show it again.' else '' end,
    title || ' फिर से सूची में है',
    'जाँच हुई, और इसे सूची में रहने दिया गया।' || case when not is_live then ' जब तक आप इसे फिर से न दिखाएँ, यह किसी को नहीं दिखेगी।' else '' end,
    jsonb_build_object('deep_link', public.item_link(p_module, p_item_id)),
    case p_module when 'discover' then 'place' when 'events' then 'event' else p_module::text end || ':' || p_item_id,
    p_awaited => true
  )
  from public.module_entries join public.modules using (module)
  where module = p_module and id = p_item_id;
  return true;
end $$;
