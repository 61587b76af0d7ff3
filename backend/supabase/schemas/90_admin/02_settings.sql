-- Stores a setting. One that exists keeps its type, since its readers ignore any other: "3" for a number is stored as
-- 3, and 7 for a version as "7". The table's trigger writes the audit entry.
create function public.admin_set_config(p_key text, p_value jsonb) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  kept_type text;
  given constant text := trim(p_value #>> '{}');
  stored jsonb := p_value;
begin
  perform public.require_admin();
  if coalesce(length(trim(p_key)), 0) not between 1 and 100 or given is null then
    perform public.refuse('invalid_setting', 'A setting needs a key and a value.');
  end if;

  select jsonb_typeof(value) into kept_type from public.app_config where key = trim(p_key) for update;
  if kept_type not in ('null', jsonb_typeof(p_value)) then
    stored := case
      when kept_type = 'number' and given ~ '^-?[0-9]{1,15}(\.[0-9]{1,15})?$' then to_jsonb(given::numeric)
      when kept_type = 'boolean' and given in ('true', 'false') then to_jsonb(given::boolean)
      when kept_type = 'string' and jsonb_typeof(p_value) in ('number', 'boolean') then to_jsonb(given)
    end;
    if stored is null then
      perform public.refuse('invalid_setting', format('The value of %s must be of type %s.', trim(p_key), kept_type));
    end if;
  end if;

  insert into public.app_config (key, value) values (trim(p_key), stored)
  on conflict (key) do update set value = excluded.value, updated_at = now();
  return jsonb_build_object('ok', true, 'key', trim(p_key), 'value', stored);
end $$;

-- `changes` over `stored`, also within its objects. Null takes a key away.
create function public.json_merged(stored jsonb, changes jsonb) returns jsonb language plpgsql immutable set search_path = '' as $$
begin
  if jsonb_typeof(changes) <> 'object' then return changes; end if;
  return jsonb_strip_nulls(coalesce(stored, '{}') || coalesce(
    (select jsonb_object_agg(key, public.json_merged(stored -> key, value)) from jsonb_each(changes)), '{}'
  ));
end $$;

-- Changes some parts of a setting that has several. The rest stays as another admin may just have saved it.
create function public.admin_change_config(p_key text, p_changes jsonb) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  stored jsonb;
begin
  perform public.require_admin();
  select value into stored from public.app_config where key = p_key for update;
  return public.admin_set_config(p_key, public.json_merged(stored, p_changes));
end $$;

-- 1.0.12 as {1,0,12}, and 2.0 as {2}. Null for any other text.
create function public.version_numbers(p_version text) returns integer[] language sql immutable set search_path = ''
return case when p_version ~ '^\d{1,6}(\.\d{1,6}){0,3}$' then
  string_to_array(regexp_replace(p_version, '(\.0+)+$', ''), '.')::integer[]
end;

-- Whom a change reaches, for the question before it: the cities, who lives there (below a level, or with an older build on a
-- phone that gets notifications), and the posts that can be found there. Null stands for all. With a side the change is one
-- of the categories' own prices: it doesn't reach a post for which a rule of `app_fees` holds in its own city.
create function public.admin_reach(
  p_city_id text default null, p_module public.item_module default null, p_category text default null,
  p_subcategory text default null, p_below_level integer default null, p_below_version text default null,
  p_side public.fee_side default null
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  rules constant jsonb := case when p_side is not null then public.fee_rules(p_module, p_side, p_city_id) end;
begin
  perform public.require_admin();
  return jsonb_build_object(
    'city', (select name from public.cities where id = p_city_id),
    'cities', (select count(*) from public.cities),
    'people', (
      select count(*) from public.profiles
      where not is_deleted and (p_city_id is null or home_city_id = p_city_id)
        and (p_below_level is null or verification_level < p_below_level)
        and (p_below_version is null or id in (
          select user_id from public.push_tokens
          where public.version_numbers(app_version) < public.version_numbers(p_below_version)
        ))
    )
  ) || (
    select jsonb_build_object('posts', count(*) filter (where rule is null), 'under_rules', count(rule)) from (
      select public.fee_by_rules(rules, category_id, city_id, null) as rule from public.live_items
      where module = p_module and (p_city_id is null or city_id = p_city_id)
        and (p_category is null or category_id = p_category)
        and (p_subcategory is null or item_id in (select id from public.rental_items where subcategory = p_subcategory))
    ) as found
  );
end $$;

-- Every city, first those where people live, as one value: a hosted project cuts a list of rows short.
create function public.list_cities_for_form() returns jsonb language sql stable set search_path = ''
return (
  select coalesce(jsonb_agg(jsonb_build_object(
    'id', city.id, 'name', city.name, 'other_names', city.other_names, 'country_id', city.country_id,
    'state_id', city.state_id, 'state_name', state.name, 'state_code', state.code
  ) order by
    city.id in (select home_city_id from public.profiles where home_city_id is not null) desc, city.name, city.id
  ), '[]')
  from public.cities as city join public.states as state on state.id = city.state_id
);

grant execute on function
  public.admin_set_config, public.admin_change_config, public.admin_reach, public.list_cities_for_form
to authenticated;
