-- A filter says whom something is for, beside its place. One that `audience()` can't read would take everybody's offers
-- down with it, and a misspelt key would widen it.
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
