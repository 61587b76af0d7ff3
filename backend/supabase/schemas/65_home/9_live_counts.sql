-- How much of each module a city has, up to 50, as Home's tiles tell it. It counts what the modules' own lists show, so
-- that a phone needn't download them.
create function public.home_live_counts(p_city_id text) returns jsonb language sql stable set search_path = ''
return jsonb_build_object(
  'rentals', (
    select count(*) from (
      select from public.v_rental_items_card
      where city_id = p_city_id and is_active and status = 'available'
        and (active_until is null or active_until >= public.india_day())
      limit 50
    ) as rental
  ),
  'market', (
    select count(*) from (
      select from public.marketplace_listings where city_id = p_city_id and is_active limit 50
    ) as listing
  ),
  'jobs', jsonb_array_length(public.job_v2_list_cards(p_city_id, p_limit => 50)),
  'events', jsonb_array_length(public.event_list_live(p_city_id, p_limit => 50)),
  'discover', (
    select count(*) from (select from public.discover_places where city_id = p_city_id and is_live limit 50) as place
  ),
  'news', jsonb_array_length(public.city_news_list_feed(p_city_id, p_limit => 50, p_days => 30))
);
grant execute on function public.home_live_counts to anon, authenticated;
