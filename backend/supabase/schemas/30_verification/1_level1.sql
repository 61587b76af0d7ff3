-- Levels 0 and 1. All three run with the owner's rights, as nobody may write these marks of their own profile.

create function public.user_mark_email_verified() returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  update public.profiles set email_verified = true
  where id = auth.uid() and exists (select from auth.users where id = auth.uid() and email_confirmed_at is not null);
  if not found then
    perform public.refuse('email_unconfirmed', 'Open the link in our email first.');
  end if;
  return jsonb_build_object('ok', true);
end $$;

-- The number is taken on the person's word: no code is sent. So it can be changed, and bars nobody else from giving it: who
-- reviews an identity sees that two accounts have one.
create function public.user_mark_phone_verified(p_phone_e164 text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  person constant public.profiles := public.require_actor();
  phone constant text := coalesce(trim(p_phone_e164), '');
begin
  if phone !~ '^\+[0-9]{9,15}$' then
    perform public.refuse('phone_malformed', 'That number doesn''t look right.');
  -- An answer can tell that a number was banned.
  elsif public.limit_tries('phone', 10, '1 day') is not null then
    perform public.refuse('phone_tries', 'Too many numbers.', 429);
  end if;
  update public.profiles set phone_e164 = phone, phone_verified = true, phone_verified_at = now() where id = person.id;
  return jsonb_build_object('ok', true);
end $$;
-- Also those that nobody has confirmed: `level2_warnings` looks for them.
create index on public.profiles (phone_e164);

-- The stored phone number stays as it was declared: `p_phone_e164` may be in the form in which it was typed.
create function public.user_save_level1(
  p_first_name text, p_middle_name text, p_last_name text, p_username text,
  p_address_line1 text, p_address_line2 text, p_address_line3 text, p_pincode text, p_phone_e164 text
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  person constant public.profiles := public.require_actor();
  wanted constant jsonb := public.check_handle_available(coalesce(p_username, ''));
  username constant text := split_part(wanted ->> 'display', '@', 1);
  whole_name constant text := concat_ws(
    ' ', trim(p_first_name), nullif(trim(p_middle_name), ''), nullif(trim(p_last_name), '')
  );
  -- Who only corrects the address keeps the name that they have given their profile since.
  keeps_name constant boolean := person.verification_level >= 1
    and whole_name = concat_ws(' ', person.first_name, person.middle_name, person.last_name);
begin
  if not (person.phone_verified and person.email_verified) or coalesce(trim(p_phone_e164), '') = '' then
    perform public.refuse('contacts_unverified', 'Confirm your phone and email first.');
  elsif coalesce(trim(p_first_name), '') = '' then
    perform public.refuse('first_name_missing', 'Enter your first name.');
  elsif wanted ? 'error' then
    perform public.refuse('username_' || lower(wanted ->> 'error'), wanted ->> 'message');
  elsif not person.handle_is_provisional and username <> person.handle then
    perform public.refuse('username_permanent', 'Your username can''t be changed.');
  elsif coalesce(trim(p_address_line1), '') = '' then
    perform public.refuse('address_line_missing', 'Enter the first line of your address.');
  elsif coalesce(trim(p_pincode), '') !~ '^[0-9]{6}$' then
    perform public.refuse('pincode_malformed', 'A pincode has 6 digits.');
  elsif person.home_city_id is null then
    perform public.refuse('home_city_missing', 'Set your home city first.');
  end if;

  begin
    update public.profiles set
      first_name = trim(p_first_name), middle_name = nullif(trim(p_middle_name), ''),
      last_name = nullif(trim(p_last_name), ''), handle = username,
      full_name = coalesce(case when keeps_name then full_name end, whole_name),
      address_line1 = trim(p_address_line1), address_line2 = nullif(trim(p_address_line2), ''),
      address_line3 = nullif(trim(p_address_line3), ''), pincode = trim(p_pincode),
      verification_level = greatest(verification_level, 1)
    where id = person.id;
  exception
    when unique_violation then perform public.refuse('username_taken', 'That username is taken. Try another.');
    when check_violation then perform public.refuse('details_too_long', 'One of the entries is too long.');
  end;
  -- The app asks for the bonus only once, and that request can get lost.
  perform public.pay_level_bonus(person.id, 1);
  return jsonb_build_object('ok', true);
end $$;

grant execute on function
  public.user_mark_email_verified, public.user_mark_phone_verified, public.user_save_level1
to authenticated;
