-- Runs with the owner's rights, for whom alone accounts are to see. It tells anybody whether an address has an account,
-- which leads people to signing in or signing up; the limit keeps it from going through a list. It is one for each
-- network address, as accounts are free; one for everybody together would let anybody switch this off for all.
create function public.auth_email_exists(p_email text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  refused constant jsonb := public.limit_tries('email_lookup', 60, '15 minutes', public.caller_address());
begin
  if refused is not null then return refused; end if;
  return (
    select jsonb_build_object(
      'ok', true,
      'exists', count(*) > 0,
      'unfinished', coalesce(bool_or(
        email_confirmed_at is null
        or not onboarding_completed and (coalesce(trim(first_name), '') = '' or home_city_id is null)
      ), false)
    )
    from auth.users left join public.profiles using (id)
    where email = lower(trim(p_email)) and not is_sso_user
  );
end $$;

create function public.auth_claim_handle(p_handle text) returns jsonb language plpgsql set search_path = '' as $$
begin
  insert into public.my_profile (id, handle) values (auth.uid(), p_handle)
  on conflict (id) do update set handle = excluded.handle;
  return jsonb_build_object('ok', true);
exception
  when unique_violation then return jsonb_build_object('ok', false, 'error', 'taken');
  when check_violation then return jsonb_build_object('ok', false, 'error', 'invalid');
  when insufficient_privilege then return jsonb_build_object('ok', false, 'error', sqlerrm);
end $$;

-- A birthday begins when it does in India.
create function public.auth_check_age_eligible(p_dob date) returns jsonb language sql stable set search_path = ''
return (
  select case
    when years >= 18 then jsonb_build_object('ok', true, 'age', years)
    else jsonb_build_object('ok', false, 'error', 'under_18')
  end
  from extract(year from age(public.india_day(), p_dob)) as years
);

grant execute on function public.auth_email_exists, public.auth_check_age_eligible to anon, authenticated;
grant execute on function public.auth_claim_handle to authenticated;
