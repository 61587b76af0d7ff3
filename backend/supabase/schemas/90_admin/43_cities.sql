-- Every city by name, as one value: a hosted project cuts a list of rows short.
create function public.admin_list_cities() returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return jsonb_build_object('cities', array(
    select jsonb_build_object(
      'id', id, 'name', name, 'other_names', other_names, 'country_id', country_id, 'state_id', state_id,
      'center_lat', center_lat, 'center_lng', center_lng, 'tx_count_30d', coalesce(moves, 0)
    )
    from public.cities
    left join (
      select city_id, count(*) as moves from public.credit_flows
      where created_at >= now() - interval '720 hours' and minted + spent > 0 group by 1
    ) as moved on city_id = id
    order by name, id
  ));
end $$;

create function public.admin_add_city(
  p_id text, p_name text, p_state_id text, p_lat double precision, p_lng double precision
) returns void language plpgsql security definer set search_path = '' as $$
declare
  new_name constant text := regexp_replace(trim(p_name), '\s+', ' ', 'g');
  state public.states;
  twin_id text;
begin
  perform public.require_admin();
  if (length(p_id) between 1 and 60 and length(new_name) between 1 and 80 and abs(p_lat) <= 90 and abs(p_lng) <= 180)
    is not true then
    perform public.refuse('invalid_city', 'A city needs a name of at most 80 letters, and coordinates in range.');
  end if;
  -- Locked, so that two admins can't add one name under two ids.
  select * into state from public.states where id = p_state_id for no key update;
  if not found then
    perform public.refuse('unknown_state', format('There is no state with the ID "%s".', p_state_id));
  end if;
  select id into twin_id from public.cities where id = p_id or state_id = state.id and lower(name) = lower(new_name) limit 1;
  if found then
    perform public.refuse('duplicate_city', format('City ID "%s" already exists. Choose a different name.', twin_id), 409);
  end if;

  insert into public.cities (id, name, state_id, country_id, center_lat, center_lng)
  values (p_id, new_name, state.id, state.country_id, p_lat, p_lng);
  perform public.audit('cities', 'add_city', p_id, p_meta => jsonb_build_object('name', new_name, 'lat', p_lat, 'lng', p_lng));
end $$;

grant execute on function public.admin_list_cities, public.admin_add_city to authenticated;
