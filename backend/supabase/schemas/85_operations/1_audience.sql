-- The one rule of whom something aimed at a place and a segment is for. People belong to the place where they live and,
-- unless `p_home_only`, to the one that they said they visit. What isn't known of somebody fails the filter.
-- Without a city it is for people anywhere. (Without a search path of its own, so that it is inlined: it then costs a
-- city's people one scan, and one person a look.)
create function public.audience(
  p_city_id text, p_neighborhood_id text, p_filter jsonb, p_home_only boolean default false
) returns table (user_id uuid) language sql stable
begin atomic
  select person.id from public.profiles as person
  where not (is_banned or is_deleted)
    and (
      (p_city_id is null or home_city_id = p_city_id)
      and (p_neighborhood_id is null or home_neighborhood_id = p_neighborhood_id)
      or not p_home_only and exists (
        select from public.visited_neighborhoods
        where visited_neighborhoods.user_id = person.id and city_id = p_city_id
          and (p_neighborhood_id is null or neighborhood_id = p_neighborhood_id)
      )
    )
    and verification_level >= coalesce((p_filter ->> 'verification_level_min')::numeric, 0)
    and profile_completeness >= coalesce((p_filter ->> 'profile_completeness_min')::numeric, 0)
    and (p_filter ->> 'age_min' is null or public.years_since(dob) >= (p_filter ->> 'age_min')::numeric)
    and (p_filter ->> 'age_max' is null or public.years_since(dob) <= (p_filter ->> 'age_max')::numeric)
    and (p_filter ->> 'min_nc_balance' is null or (p_filter ->> 'min_nc_balance')::numeric <= (
      select balance_paise from public.wallets where wallets.user_id = person.id and currency = 'NC'
    ))
    and (
      coalesce(p_filter -> 'modules_touched', '[]') = '[]'
      or exists (
        select from public.modules join public.user_events as event on event.module = any (event_names)
        where event.user_id = person.id and p_filter -> 'modules_touched' ? report_name
      ) and public.has_consented(person.id, 'behavior_analytics')
    )
    and (p_filter -> 'quiz' is null or not exists (
      select from jsonb_array_elements(p_filter -> 'quiz') as target
      where not exists (
        select from public.quiz_answers join public.quiz_questions as question on question.id = question_id
        where quiz_answers.user_id = person.id and question.key = target ->> 'question_key'
          and chosen && array(select jsonb_array_elements_text(target -> 'values'))
      )
    ));
end;
