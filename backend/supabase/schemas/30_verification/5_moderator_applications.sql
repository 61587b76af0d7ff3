-- Who asks to moderate their home city. Only procedures write it, which run with the owner's rights for that.
create table public.moderator_applications (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references public.profiles on delete cascade,
  city_id text not null references public.cities,
  status text not null default 'PENDING' check (status in ('PENDING', 'QUEUED', 'ACCEPTED', 'REJECTED', 'REVOKED')),
  first_name text check (length(first_name) <= 60),
  last_name text check (length(last_name) <= 60),
  mobile text check (length(mobile) <= 20),
  email text check (length(email) <= 254),
  address_line1 text check (length(address_line1) <= 200),
  address_line2 text check (length(address_line2) <= 200),
  address_line3 text check (length(address_line3) <= 200),
  aadhar_number text check (length(aadhar_number) <= 12),
  pan_number text check (length(pan_number) <= 10),
  selfie_url text,
  passport_photo_url text,
  bank_name text check (length(bank_name) <= 120),
  account_number text check (length(account_number) <= 34),
  ifsc text check (length(ifsc) <= 11),
  account_holder_name text check (length(account_holder_name) <= 120),
  consent boolean not null check (consent),
  device_meta jsonb not null default '{}',
  salary_monthly_rupees integer check (salary_monthly_rupees > 0),
  review_note text,
  created_at timestamptz not null default now(),
  decided_at timestamptz,
  decided_by uuid references public.profiles on delete set null,
  -- The names by which the app reads the two times.
  submitted_at timestamptz not null generated always as (created_at) stored,
  reviewed_at timestamptz generated always as (decided_at) stored
);
create unique index on public.moderator_applications (user_id) where status in ('PENDING', 'QUEUED', 'ACCEPTED');
create index on public.moderator_applications (user_id, submitted_at desc);
create index on public.moderator_applications (city_id, status);
create index on public.moderator_applications (decided_by);
select public.keeps_files('public.moderator_applications', 'selfie_url', 'passport_photo_url');

alter table public.moderator_applications enable row level security;
grant select on public.moderator_applications to authenticated;
create policy "Applicants and admins see an application" on public.moderator_applications for select to authenticated
  using (user_id = (select auth.uid()) or (select public.is_admin()));

create function public.check_moderator_eligibility() returns jsonb language sql stable set search_path = ''
return (
  select jsonb_build_object('eligible', reasons = '{}', 'reasons', reasons)
  from coalesce(
    (
      select array_remove(array[
        case when verification_level < 1 then 'Must complete Level 1 verification first' end,
        case when home_city_id is null then 'Home city must be set on your profile' end,
        case when coalesce(trim(first_name), '') = '' or coalesce(trim(last_name), '') = ''
          then 'First name and last name required' end,
        case when is_moderator then 'You are already a moderator' end,
        case when is_banned or is_deleted then 'Account is restricted' end
      ], null)
      from public.my_profile
    ),
    array['Not logged in']
  ) as reasons
);

create function public.user_get_my_moderator_application() returns jsonb language sql stable set search_path = ''
return (
  select to_jsonb(application) from public.moderator_applications as application
  where user_id = auth.uid() order by submitted_at desc limit 1
);

create function public.user_apply_moderator(
  p_first_name text, p_last_name text, p_mobile text, p_email text,
  p_address_line1 text, p_address_line2 text, p_address_line3 text, p_aadhar_number text, p_pan_number text,
  p_selfie_url text, p_passport_photo_url text,
  p_bank_name text, p_account_number text, p_ifsc text, p_account_holder_name text,
  p_consent boolean, p_device_meta jsonb default '{}'
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  person constant public.profiles := public.require_actor();
  obstacle constant text := public.check_moderator_eligibility() -> 'reasons' ->> 0;
  selfie constant text := public.hold_identity_photo(p_selfie_url, null);
  passport_photo constant text := public.hold_identity_photo(p_passport_photo_url, null);
  application_id uuid;
begin
  if obstacle is not null then
    perform public.refuse('moderator_ineligible', obstacle || '.', 403);
  elsif p_consent is not true then
    perform public.refuse('declaration_missing', 'Please accept the declaration to continue.');
  elsif p_selfie_url <> '' and selfie is null or p_passport_photo_url <> '' and passport_photo is null then
    perform public.refuse('identity_photo_missing', 'Take both photos again.');
  end if;
  begin
    insert into public.moderator_applications (
      user_id, city_id, first_name, last_name, mobile, email, address_line1, address_line2, address_line3, aadhar_number,
      pan_number, selfie_url, passport_photo_url, bank_name, account_number, ifsc, account_holder_name, consent,
      device_meta
    ) values (
      person.id, person.home_city_id, p_first_name, p_last_name, p_mobile, p_email, p_address_line1, p_address_line2,
      p_address_line3, p_aadhar_number, p_pan_number, selfie, passport_photo, p_bank_name, p_account_number, p_ifsc,
      p_account_holder_name, true, public.kept_device_meta(p_device_meta)
    )
    returning id into application_id;
  exception
    when unique_violation then perform public.refuse('moderator_applied_already', 'You have applied already.', 409);
    when check_violation then perform public.refuse('details_too_long', 'One of the entries is too long.');
  end;
  return jsonb_build_object('ok', true, 'application_id', application_id);
end $$;

create function public.admin_list_moderator_applications(
  p_city_id text default null, p_status text default null, p_newest_first boolean default true,
  p_limit integer default 100, p_offset integer default 0, p_id uuid default null
) returns setof public.moderator_applications language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return query
    select * from public.moderator_applications
    where (p_city_id is null or city_id = p_city_id) and (p_status is null or status = p_status)
      and (p_id is null or id = p_id)
    order by case when not p_newest_first then submitted_at end, submitted_at desc, id
    limit least(p_limit, 1000) offset p_offset;
end $$;

create function public.admin_decide_moderator_application(
  p_application_id uuid, p_decision text, p_salary_monthly_rupees numeric default null, p_seen_stage text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  application public.moderator_applications;
  salary constant numeric := case p_decision when 'ACCEPTED' then round(p_salary_monthly_rupees) end;
begin
  perform public.require_admin();
  select * into application from public.moderator_applications where id = p_application_id for update;
  perform public.require_seen(p_seen_stage, application.status);
  if application.id is null then
    perform public.refuse('application_not_found', 'There is no such request.', 404);
  elsif application.user_id = auth.uid() then
    perform public.refuse('own_application', 'You cannot review your own request.', 403);
  elsif application.status not in ('PENDING', 'QUEUED') then
    perform public.refuse('application_decided', 'This request has already been decided.', 409);
  elsif coalesce(p_decision, '') not in ('ACCEPTED', 'REJECTED', 'QUEUED') then
    perform public.refuse('application_decision_unknown', 'Accept, reject or queue it.');
  elsif p_decision = 'ACCEPTED' and coalesce(salary, 0) not between 1 and 1e9 then
    perform public.refuse('salary_missing', 'Enter a monthly salary above 0.');
  end if;

  update public.moderator_applications
  set status = p_decision, salary_monthly_rupees = salary, decided_at = now(), decided_by = auth.uid()
  where id = application.id;
  if p_decision = 'ACCEPTED' then
    update public.profiles set
      is_moderator = true, moderator_city_id = application.city_id, moderator_accepted_at = now(),
      moderator_salary_monthly_rupees = salary
    where id = application.user_id;
  end if;
  perform public.notify(
    application.user_id, 'system', 'moderator_application_' || lower(p_decision), title, body, title_hi, body_hi,
    '{"screen": "Profile"}' -- where the moderator centre is
  )
  from (values
    ('ACCEPTED', 'You are a moderator now', format('Your application was accepted, at %s a month.', public.rupees_text(salary)),
      'अब आप मॉडरेटर हैं', format('आपका आवेदन मंज़ूर हुआ। तनख्वाह %s महीना है।', public.rupees_text(salary))),
    ('QUEUED', 'Your moderator application is on the waiting list', 'We will tell you when it is decided.',
      'मॉडरेटर बनने का आपका आवेदन इंतज़ार की सूची में है', 'फ़ैसला होते ही हम आपको बताएँगे।'),
    ('REJECTED', 'Your moderator application was not accepted', 'You can apply again later.',
      'आपका मॉडरेटर आवेदन मंज़ूर नहीं हुआ', 'आप बाद में फिर आवेदन कर सकते हैं।')
  ) as notice (decision, title, body, title_hi, body_hi)
  where decision = p_decision;
  perform public.audit(
    'verification', 'moderator_application_' || lower(p_decision), application.id::text, application.user_id,
    p_meta => jsonb_build_object('salary_monthly_rupees', salary)
  );
  return jsonb_build_object('ok', true, 'status', p_decision);
end $$;

grant execute on function
  public.check_moderator_eligibility, public.user_get_my_moderator_application, public.user_apply_moderator,
  public.admin_list_moderator_applications, public.admin_decide_moderator_application
to authenticated;
