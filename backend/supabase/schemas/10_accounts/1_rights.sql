-- Who may act. Policies and procedures ask here; none reads the marks of a profile itself.

-- What keeps somebody from acting, as the code of a refusal; null where nothing does. Events and news have bans of their
-- own. Staff need no level, unless `p_staff_too` says so.
create function public.actor_refusal(
  p_person public.profiles, p_level numeric default 0, p_module text default null, p_staff_too boolean default false
) returns text language sql immutable set search_path = ''
return case
  when p_person.id is null then 'not_authenticated'
  when p_person.is_banned or p_person.is_deleted
    or p_module = 'events' and p_person.event_banned or p_module = 'news' and p_person.is_news_banned
    then 'account_banned'
  when p_person.verification_level < p_level and (p_staff_too or not (p_person.is_admin or p_person.is_moderator))
    then 'verification_level_required'
end;

-- The first line of every procedure that posts, sends, votes, applies, pays or withdraws. Answers the caller's profile.
create function public.require_actor(
  p_level numeric default 0, p_module text default null, p_staff_too boolean default false
) returns public.profiles language plpgsql set search_path = '' as $$
declare
  person public.profiles;
  code text;
begin
  select * into person from public.profiles where id = auth.uid();
  code := public.actor_refusal(person, p_level, p_module, p_staff_too);
  case code
    when 'not_authenticated' then perform public.refuse(code, 'Not authenticated', 401);
    when 'account_banned' then perform public.refuse(code, 'Your account can''t do this at the moment.', 403);
    when 'verification_level_required' then perform public.refuse(
      code, format('Verification level %s is required.', p_level), 403, jsonb_build_object('needed_level', p_level)
    );
    else return person;
  end case;
end $$;

-- The next four are for policies too, and run with the owner's rights because the marks that they read are private.
create function public.may_act(p_level numeric default 0, p_module text default null) returns boolean
language sql stable security definer set search_path = ''
return exists (
  select from public.profiles as person
  where id = auth.uid() and public.actor_refusal(person, p_level, p_module) is null
);

create function public.is_admin() returns boolean language sql stable security definer set search_path = ''
return exists (
  select from public.profiles as person where id = auth.uid() and is_admin and public.actor_refusal(person) is null
);

-- Admins moderate every city. Without a city it asks whether the caller is staff at all.
create function public.is_moderator(p_city_id text default null) returns boolean
language sql stable security definer set search_path = ''
return exists (
  select from public.profiles as person
  where id = auth.uid() and public.actor_refusal(person) is null
    and (is_admin or is_moderator and (p_city_id is null or p_city_id = moderator_city_id))
);

-- For a policy or view over many rows, which should ask once and not for each row:
--   (select public.is_admin()) or city_id = (select public.moderated_city())
create function public.moderated_city() returns text language sql stable security definer set search_path = ''
return (
  select moderator_city_id from public.profiles as person
  where id = auth.uid() and is_moderator and public.actor_refusal(person) is null
);

grant execute on function public.may_act to authenticated;
grant execute on function public.is_admin, public.is_moderator, public.moderated_city to anon, authenticated;

-- The first line of every procedure that only admins may call.
create function public.require_admin() returns void language plpgsql set search_path = '' as $$
begin
  if not public.is_admin() then
    perform public.refuse('admins_only', 'Only admins can do this.', 403);
  end if;
end $$;

-- The same for the moderators of a city, and admins.
create function public.require_moderator(p_city_id text default null) returns void
language plpgsql set search_path = '' as $$
begin
  if not public.is_moderator() then
    perform public.refuse('moderators_only', 'Only moderators can do this.', 403);
  elsif not public.is_moderator(p_city_id) then
    perform public.refuse('not_your_city', 'Only the moderators of that city can do this.', 403);
  end if;
end $$;
