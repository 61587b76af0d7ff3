-- Whom the offer of a module is for, in its estimate and when it is sent: silver or better, and level 1.
create function public.module_offer_filter() returns jsonb language sql immutable set search_path = ''
return '{"verification_level_min": 1, "profile_completeness_min": 60}'::jsonb;

-- Where a module is used most, and how many people its offer would reach in one city: the given one, or else the
-- busiest. Runs with the owner's rights, to count everybody.
create function public.admin_module_audience(p_kind text, p_city_id text default null) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  top_cities jsonb;
  active_users bigint;
  target text;
begin
  perform public.require_admin();
  select coalesce(jsonb_agg(to_jsonb(ranked) - 'active' order by count desc, city_id), '[]'), coalesce(max(active), 0)
  into top_cities, active_users
  from (
    select city_id, city_name as name, sum(events) as count, sum(count(*)) over () as active
    from (
      select user_id, count(*) as events
      from public.modules join public.user_events as event on event.module = any (event_names)
      where report_name = p_kind and created_at >= now() - interval '30 days' group by user_id
    ) as used join public.counted_people using (user_id)
    where city_id is not null
    group by city_id, city_name order by 3 desc, 1 limit 8
  ) as ranked;
  target := coalesce(p_city_id, top_cities -> 0 ->> 'city_id');

  return jsonb_build_object(
    'top_cities', top_cities, 'module_active_users', active_users,
    'suggested_segment', jsonb_build_object('city_id', target),
    'reach', (
      select count(*) from public.audience(target, null, public.module_offer_filter(), true)
      join public.notification_prefs as prefs using (user_id)
      where target is not null and prefs.marketing
    )
  );
end $$;
grant execute on function public.admin_module_audience to authenticated;
