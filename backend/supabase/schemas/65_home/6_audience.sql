-- The one rule of whom something aimed at a place and a segment is for. People belong to the place where they live and,
-- unless `p_home_only`, to the one that they said they visit. What isn't known of somebody fails the filter.
-- Without a city it is for people anywhere.
create function public.is_in_audience(
  p_person public.profiles, p_city_id text, p_neighborhood_id text, p_filter jsonb, p_home_only boolean default false
) returns boolean language plpgsql stable set search_path = '' as $$
begin return coalesce(
  not (p_person.is_banned or p_person.is_deleted)
  and (
    (p_city_id is null or p_person.home_city_id = p_city_id)
    and (p_neighborhood_id is null or p_person.home_neighborhood_id = p_neighborhood_id)
    or not p_home_only and exists (
      select from public.visited_neighborhoods
      where user_id = p_person.id and city_id = p_city_id
        and (p_neighborhood_id is null or neighborhood_id = p_neighborhood_id)
    )
  )
  and p_person.verification_level >= coalesce((p_filter ->> 'verification_level_min')::numeric, 0)
  and p_person.profile_completeness >= coalesce((p_filter ->> 'profile_completeness_min')::numeric, 0)
  and (p_filter ->> 'age_min' is null or public.years_since(p_person.dob) >= (p_filter ->> 'age_min')::numeric)
  and (p_filter ->> 'age_max' is null or public.years_since(p_person.dob) <= (p_filter ->> 'age_max')::numeric)
  and (p_filter ->> 'min_nc_balance' is null or (p_filter ->> 'min_nc_balance')::numeric <= (
    select balance_paise from public.wallets where user_id = p_person.id and currency = 'NC'
  ))
  and (
    coalesce(p_filter -> 'modules_touched', '[]') = '[]'
    or public.has_consented(p_person.id, 'behavior_analytics') and exists (
      select from public.modules join public.user_events as event on event.module = any (event_names)
      where user_id = p_person.id and p_filter -> 'modules_touched' ? report_name
    )
  )
  and not exists (
    select from jsonb_array_elements(p_filter -> 'quiz') as target
    where not public.quiz_answer_to(p_person.id, target ->> 'question_key')
      && array(select jsonb_array_elements_text(target -> 'values'))
  ),
  false
); end $$;

-- A filter that the rule can't read would take everybody's offers down with it, and a misspelt key would widen it.
create function public.is_segment_filter(p_filter jsonb) returns boolean language sql immutable set search_path = ''
return case when jsonb_typeof(p_filter) = 'object' and length(p_filter::text) <= 20000 then not exists (
  select from jsonb_each(p_filter)
  where case
    when key in ('verification_level_min', 'profile_completeness_min', 'age_min', 'age_max', 'min_nc_balance')
      then jsonb_typeof(value) <> 'number'
    when key not in ('modules_touched', 'quiz') or jsonb_typeof(value) <> 'array' then true
    else key = 'quiz' and exists (
      select from jsonb_array_elements(value) as target where jsonb_typeof(target -> 'values') is distinct from 'array'
    )
  end
) else false end;
