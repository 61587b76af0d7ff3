insert into public.app_config (key, value, description) values
  ('settled_after_days', '3', 'So old is an account before its reports and verdicts count against others');

-- Whether somebody is more than an account of today: level 1, some days old and in good standing; with a city, also of
-- it. An account costs two calls, so what a number of strangers does to somebody counts only these.
create function public.is_settled(p_person_id uuid, p_city_id text default null) returns boolean
language sql stable set search_path = ''
return exists (
  select from public.profiles as person
  where id = p_person_id and verification_level >= 1 and not is_frozen and public.actor_refusal(person) is null
    and created_at <= now() - public.app_config_number('settled_after_days', 3) * interval '1 day'
    and (p_city_id is null or home_city_id = p_city_id)
);
