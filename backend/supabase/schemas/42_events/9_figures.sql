create function public.event_get_city_stats(p_city_id text) returns jsonb language sql stable set search_path = ''
return (
  select jsonb_build_object(
    'live_events', count(*) filter (where status = 'live'),
    'pending_review', count(*) filter (where status in ('pending', 'in_review')),
    'going', coalesce(sum(rsvp_count) filter (where status = 'live'), 0)
  )
  from public.events where city_id = p_city_id and not is_pulled and last_occurrence_end > now()
);

-- What is live in each module, and the month's points and pool. Runs with the owner's rights: it counts, and names nobody.
create function public.module_get_combined_city_stats(p_city_id text) returns jsonb
language sql stable security definer set search_path = ''
return jsonb_build_object(
  'month_key', public.india_month(),
  'pool_inr', public.rupees((public.city_pool(p_city_id, public.india_month())).pool_paise),
  'total_cp', (select coalesce(sum(points), 0) from public.pool_contributors(p_city_id, public.india_month())),
  'live', (
    select coalesce(jsonb_object_agg(module, items), '{}')
    from (select module, count(*) as items from public.live_items where city_id = p_city_id group by module) as counted
  )
);

create function public.event_get_owner_analytics(p_event_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  event public.city_events;
begin
  select * into event from public.city_events
  where id = p_event_id and (pioneer_id = auth.uid() or public.is_moderator(city_id));
  perform public.refuse(case when not found then 'event_not_found' end, null, 404);
  return jsonb_build_object(
    'ok', true, 'views', event.view_count, 'going', event.rsvp_count, 'interested', event.interested_count,
    'saves', event.save_count, 'shares', event.share_count, 'comments', event.comment_count,
    'ticket_link_clicks', event.ticket_link_clicks, 'phone_views', event.phone_views,
    'website_clicks', event.website_clicks, 'estimated_reach', event.estimated_reach,
    'unlocks', (select count(*) from public.item_unlocks where module = 'events' and item_id = event.id)
  );
end $$;

-- The caller's points from events in the running month.
create function public.event_get_my_cp() returns jsonb language sql stable set search_path = ''
return (
  select jsonb_build_object(
    'total_cp', coalesce(sum(points), 0), 'log', coalesce(jsonb_agg(earned order by created_at desc), '[]')
  )
  from public.event_contribution_points as earned where user_id = auth.uid() and month_key = public.india_month()
);

-- A city has one pool for all modules, so this is the wallet's projection. Runs with the owner's rights, as that does.
create function public.event_get_my_projected_earnings(p_city_id text) returns jsonb
language sql stable security definer set search_path = ''
return (
  select jsonb_build_object(
    'ok', true, 'my_cp', standing.points, 'status', standing.status, 'projected_inr', public.rupees(standing.share_paise)
  )
  from public.profiles as person, public.month_standing(person, p_city_id, public.india_month()) as standing
  where person.id = auth.uid()
);

-- Goes through my_profile, so that it may do no more than the profile's own form.
create function public.change_home_city(p_new_city_id text) returns jsonb language plpgsql set search_path = '' as $$
begin
  update public.my_profile as mine set
    home_city_id = city.id, home_state_id = city.state_id, home_country_id = city.country_id,
    home_neighborhood_id = case when mine.home_city_id = city.id then mine.home_neighborhood_id end
  from public.cities as city where city.id = p_new_city_id and mine.id = auth.uid();
  return case when found then jsonb_build_object('ok', true, 'home_city_id', p_new_city_id)
    else '{"ok": false, "error": "city_not_found"}' end;
end $$;

grant execute on function
  public.event_get_city_stats, public.module_get_combined_city_stats, public.event_get_owner_analytics,
  public.event_get_my_cp, public.event_get_my_projected_earnings, public.change_home_city
to authenticated;
