-- How often auth_email_exists was asked in the running quarter of an hour. Caller 0 counts everybody; the others are
-- numbers made of network addresses, which themselves are not kept.
create unlogged table public.email_lookups (
  caller integer primary key,
  since timestamptz not null,
  count integer not null
);
alter table public.email_lookups enable row level security;

-- Runs with the owner's rights, for whom alone accounts are to see. It tells anybody whether an address has an account,
-- which leads people to signing in or signing up; the limits keep it from going through a list.
create function public.auth_email_exists(p_email text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  quarter constant timestamptz := date_bin('15 minutes', now(), 'epoch');
  headers constant jsonb := coalesce(nullif(current_setting('request.headers', true), ''), '{}')::jsonb;
  address constant text :=
    coalesce(headers ->> 'cf-connecting-ip', split_part(headers ->> 'x-forwarded-for', ',', 1), '');
  counted integer;
  asked integer;
begin
  foreach counted in array array[1 + (hashtext(address) & 65535), 0] loop
    insert into public.email_lookups as known (caller, since, count) values (counted, quarter, 1)
    on conflict (caller) do update
      set count = case known.since when quarter then known.count + 1 else 1 end, since = quarter
    returning count into asked;
    if asked > (case counted when 0 then 2000 else 60 end) then
      return jsonb_build_object('ok', false, 'error', 'too_many_requests');
    end if;
  end loop;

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
  from extract(year from age((now() at time zone 'Asia/Kolkata')::date, p_dob)) as years
);

grant execute on function public.auth_email_exists, public.auth_check_age_eligible to anon, authenticated;
grant execute on function public.auth_claim_handle to authenticated;
