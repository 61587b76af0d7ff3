-- Who may act. Policies and procedures ask here; none reads the marks of a profile itself.

-- What keeps somebody from acting, as the code of a refusal; null where nothing does. Events and news have bans of their
-- own. Staff need no level, unless `p_staff_too` says so. Without a search path, as only so it is worked out in line where
-- thousands of people are asked about.
create function public.actor_refusal(
  p_person public.profiles, p_level numeric default 0, p_module text default null, p_staff_too boolean default false
) returns text language sql immutable
return case
  when p_person.id is null then 'not_authenticated'
  when p_person.is_banned or p_person.is_deleted
    or p_module = 'events' and p_person.event_banned or p_module = 'news' and p_person.is_news_banned
    then 'account_banned'
  when p_person.verification_level < p_level and (p_staff_too or not (p_person.is_admin or p_person.is_moderator))
    then 'verification_level_required'
end;

create function public.refuse_on_hold() returns void language plpgsql set search_path = '' as $$
begin
  if exists (select from public.profiles where id = auth.uid() and is_frozen) then
    perform public.refuse('account_frozen', 'Your account is on hold while we look into it.', 403);
  end if;
end $$;

-- The first line of every procedure that posts, sends, votes, applies, pays or withdraws. Answers the caller's profile.
-- It refuses who is on hold too. `p_on_hold_too` lets them finish what has begun: end a running deal, answer in its chat,
-- reply to a dispute, cancel, block, report, and change their own settings.
create function public.require_actor(
  p_level numeric default 0, p_module text default null, p_staff_too boolean default false,
  p_on_hold_too boolean default false
) returns public.profiles language plpgsql set search_path = '' as $$
declare
  person public.profiles;
  code text;
begin
  select * into person from public.profiles where id = auth.uid();
  code := coalesce(
    public.actor_refusal(person, p_level, p_module, p_staff_too),
    case when person.is_frozen and not p_on_hold_too then 'account_frozen' end
  );
  case code
    when 'not_authenticated' then perform public.refuse(code, 'Not authenticated', 401);
    when 'account_banned' then perform public.refuse(code, 'Your account can''t do this at the moment.', 403);
    when 'account_frozen' then perform public.refuse_on_hold();
    when 'verification_level_required' then perform public.refuse(
      code, format('Verification level %s is required.', p_level), 403, jsonb_build_object('needed_level', p_level)
    );
    else return person;
  end case;
end $$;

-- The next five are for policies too, and run with the owner's rights because the marks that they read are private.
create function public.may_act(
  p_level numeric default 0, p_module text default null, p_on_hold_too boolean default false
) returns boolean language sql stable security definer set search_path = ''
return exists (
  select from public.profiles as person
  where id = auth.uid() and public.actor_refusal(person, p_level, p_module) is null and (p_on_hold_too or not is_frozen)
);

create function public.is_admin() returns boolean language sql stable security definer set search_path = ''
return exists (
  select from public.profiles as person
  where id = auth.uid() and is_admin and not is_frozen and public.actor_refusal(person) is null
);

-- Admins moderate every city.
create function public.is_moderator(p_city_id text) returns boolean
language sql stable security definer set search_path = ''
return exists (
  select from public.profiles as person
  where id = auth.uid() and not is_frozen and public.actor_refusal(person) is null
    and (is_admin or is_moderator and moderator_city_id = p_city_id)
);

-- Whether the caller is an admin or moderates any city. It opens the desk; what lies in a city takes is_moderator(city).
create function public.is_staff() returns boolean language sql stable security definer set search_path = ''
return exists (
  select from public.profiles as person
  where id = auth.uid() and not is_frozen and public.actor_refusal(person) is null and (is_admin or is_moderator)
);

-- For a policy or view over many rows, which should ask once and not for each row:
--   (select public.is_admin()) or city_id = (select public.moderated_city())
create function public.moderated_city() returns text language sql stable security definer set search_path = ''
return (
  select moderator_city_id from public.profiles as person
  where id = auth.uid() and is_moderator and not is_frozen and public.actor_refusal(person) is null
);

grant execute on function public.may_act to authenticated;
grant execute on function public.is_admin, public.is_moderator, public.is_staff, public.moderated_city to anon, authenticated;

-- The first line of every procedure that only admins may call.
create function public.require_admin() returns void language plpgsql set search_path = '' as $$
begin
  if not public.is_admin() then
    perform public.refuse_on_hold();
    perform public.refuse('admins_only', 'Only admins can do this.', 403);
  end if;
end $$;

-- The same for all staff, whatever their city.
create function public.require_staff() returns void language plpgsql set search_path = '' as $$
begin
  if not public.is_staff() then
    perform public.refuse_on_hold();
    perform public.refuse('moderators_only', 'Only moderators can do this.', 403);
  end if;
end $$;

-- The same for the moderators of a city, and admins.
create function public.require_moderator(p_city_id text) returns void
language plpgsql set search_path = '' as $$
begin
  perform public.require_staff();
  if not public.is_moderator(p_city_id) then
    perform public.refuse('not_your_city', 'Only the moderators of that city can do this.', 403);
  end if;
end $$;

-- Nobody decides what concerns them, staff included. audit() asks this of every decision about a person; where more
-- people are concerned, as in a dispute or a report, the procedure asks it itself.
create function public.refuse_own_matter(p_concerns_caller boolean) returns void language sql set search_path = ''
begin atomic
  select public.refuse('concerns_you', 'This concerns you, so somebody else must decide it.', 403) where p_concerns_caller;
end;
