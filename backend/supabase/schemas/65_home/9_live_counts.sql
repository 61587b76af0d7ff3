-- How much of each module a city has, up to 50, as Home's tiles tell it. It counts what the modules' own lists show, so
-- that a phone needn't download them. Runs with the owner's rights, to count cards and events without writing them out.
-- (Planned for each city: what is found at once in a large one is looked for in vain in a small one.)
create function public.home_live_counts(p_city_id text) returns jsonb language plpgsql stable security definer
set search_path = '' set plan_cache_mode = force_custom_plan as $$
begin return jsonb_build_object(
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
  'jobs', (select count(*) from (select from public.job_live_cards where city_id = p_city_id limit 50) as card),
  'events', cardinality(public.event_live_ids(p_city_id, '{}', null, 50, 0)),
  'discover', (
    select count(*) from (select from public.discover_places where city_id = p_city_id and is_live limit 50) as place
  ),
  'news', jsonb_array_length(public.city_news_list_feed(p_city_id, p_limit => 50, p_days => 30))
); end $$;
grant execute on function public.home_live_counts to anon, authenticated;
