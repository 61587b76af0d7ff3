-- What an admin does to a person. These run with the owner's rights, as no phone may write the marks.

create function public.require_person(p_user_id uuid) returns void language sql stable set search_path = ''
begin atomic
  select public.refuse('person_not_found', 'There is no such person.', 404)
  where not exists (select from public.profiles where id = p_user_id);
end;

-- A flag that is left out stays as it is.
create function public.admin_set_user_flags(
  p_user_id uuid, p_is_banned boolean default null, p_is_deleted boolean default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  was_banned boolean;
begin
  perform public.require_admin();
  perform public.require_person(p_user_id);
  -- A banned admin is no admin: the last one could never undo it.
  if p_user_id = auth.uid() and (p_is_banned or p_is_deleted) then
    perform public.refuse('own_account', 'You cannot ban or delete your own account.');
  end if;
  perform public.lock_posts(p_user_id);
  select is_banned into was_banned from public.profiles where id = p_user_id for no key update;
  update public.profiles
  set is_banned = coalesce(p_is_banned, is_banned), is_deleted = coalesce(p_is_deleted, is_deleted)
  where id = p_user_id;
  perform public.audit(
    'people', 'set_user_flags', p_user_id::text, p_user_id,
    p_meta => jsonb_strip_nulls(jsonb_build_object('is_banned', p_is_banned, 'is_deleted', p_is_deleted))
  );
  if p_is_banned and not was_banned then
    perform public.notify(
      p_user_id, 'account_security', 'account_banned', 'Your account was banned',
      'You can''t spend, withdraw, post or vote any more. If you think this is a mistake, write to Nuvato support.',
      'आपका खाता बंद कर दिया गया है',
      'अब आप खर्च, निकासी, पोस्ट या वोट नहीं कर सकते। अगर आपको लगता है कि यह गलती से हुआ, तो Nuvato सपोर्ट को लिखें।'
    );
  elsif not p_is_banned and was_banned then
    perform public.notify(
      p_user_id, 'account_security', 'account_unbanned', 'Your account is open again',
      'Your posts are back, and you can spend, withdraw, post and vote again.', 'आपका खाता फिर से चालू है',
      'आपकी पोस्ट फिर से दिख रही हैं, और अब आप खर्च, निकासी, पोस्ट और वोट कर सकते हैं।'
    ) where not public.is_frozen(p_user_id); -- else the end of the hold says so
  end if;
  return jsonb_build_object('ok', true);
end $$;

-- A ban hides what is somebody's own, not the places and events that they have added for the city. So the console says how
-- many of those can still be found, and names one: an investigation starts from it, and takes all of them down.
create function public.admin_posts_left_up(p_user_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    select jsonb_build_object('count', count(*), 'module', min(module_key), 'item_id', (array_agg(id order by module_key))[1])
    from public.module_entries join public.modules using (module)
    where poster_id = p_user_id and owner_id is null and is_live
  );
end $$;

create function public.admin_set_verification_level(p_user_id uuid, p_level integer) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request_id uuid;
  former integer;
begin
  perform public.require_admin();
  perform public.require_person(p_user_id);
  if p_level is null or p_level not between 0 and 3 then
    perform public.refuse('level_out_of_range', 'Level must be 0-3.');
  end if;
  -- Before the profile, as whoever decides the request locks them in this order.
  select id into request_id from public.verification_level2_requests
  where user_id = p_user_id and status = 'PENDING' and p_level >= 2 for update;
  select verification_level into former from public.profiles where id = p_user_id for no key update;
  update public.profiles set verification_level = p_level where id = p_user_id;
  perform public.audit(
    'people', 'set_verification_level', p_user_id::text, p_user_id,
    p_meta => jsonb_build_object('before', former, 'after', p_level)
  );
  perform public.moderator_decide_level2_request(request_id, true) where request_id is not null;
  perform public.notify(
    p_user_id, 'system', 'verify_again', 'Please verify again', 'We need to check your identity once more.',
    'कृपया दोबारा वेरिफ़ाई करें', 'हमें आपकी पहचान एक बार फिर जाँचनी है।',
    jsonb_build_object('screen', 'VerifyAccount', 'focusLevel', p_level + 1)
  ) where former >= 2 and p_level < 2;
  perform public.notify(
    p_user_id, 'account_security', 'level2_approved', 'You are at Level ' || p_level,
    'Your ID has been checked. You can now rent things, post city news and withdraw what you earn.', 'आप लेवल ' || p_level || ' पर हैं',
    'आपकी ID की जाँच पूरी हुई। अब आप किराये का लेन-देन कर सकते हैं, शहर की खबर डाल सकते हैं और अपनी कमाई निकाल सकते हैं।', '{"screen": "VerifyAccount", "focusLevel": 2}'
  ) where former < 2 and p_level >= 2 and request_id is null;
  return jsonb_build_object('ok', true, 'bonus', public.pay_level_bonus(p_user_id, p_level));
end $$;

-- Who mis-tapped or has moved asks the team: votes, shares and the moderators' desk go by the home city, so nobody changes
-- their own.
create function public.admin_change_home_city(p_user_id uuid, p_city_id text, p_reason text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  former text;
begin
  perform public.require_admin();
  perform public.require_person(p_user_id);
  perform public.refuse_own_matter(p_user_id = auth.uid());
  perform public.refuse(case
    when not exists (select from public.cities where id = p_city_id) then 'city_not_found'
    when coalesce(trim(p_reason), '') = '' then 'reason_missing'
  end, 'Choose a city, and say why.');
  select home_city_id into former from public.profiles where id = p_user_id for no key update;
  if former = p_city_id then return jsonb_build_object('ok', true); end if;
  update public.profiles set home_city_id = p_city_id, home_neighborhood_id = null, current_city_id = p_city_id
  where id = p_user_id;
  perform public.audit(
    'people', 'change_home_city', p_user_id::text, p_user_id, p_reason, jsonb_build_object('before', former, 'after', p_city_id)
  );
  perform public.notify(
    p_user_id, 'system', 'home_city_changed', 'Your home city is now ' || name, 'Our team has changed it for you.',
    'अब आपकी होम सिटी: ' || coalesce(name_hi, name), 'हमारी टीम ने इसे आपके लिए बदल दिया है।', '{"screen": "Profile"}'
  ) from public.cities where id = p_city_id;
  return jsonb_build_object('ok', true);
end $$;

-- Unfreezing lifts only what admins have frozen themselves: a fraud case's freeze stays.
create function public.admin_freeze_user_wallets(p_user_id uuid, p_is_frozen boolean, p_reason text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  was_frozen constant boolean := public.is_frozen(p_user_id);
  was_hidden constant boolean :=
    exists (select from public.account_freezes where user_id = p_user_id and reason = 'rental_signal');
begin
  perform public.require_admin();
  perform public.require_person(p_user_id);
  if p_is_frozen then
    perform public.freeze_account(p_user_id, 'admin');
    perform public.tell_of_hold(array[p_user_id], false) where not was_frozen and public.is_frozen(p_user_id);
  else
    perform public.show_posts(p_user_id, 'rental_signal');
    perform public.undo_standing(null, 'fraud_signal', p_user_id) where was_hidden;
    perform public.thaw_account(p_user_id, 'rental_signal');
    perform public.thaw_account(p_user_id, 'admin');
    perform public.tell_of_release(array[p_user_id], was_hidden) where was_frozen and not public.is_frozen(p_user_id);
  end if;
  perform public.audit(
    'people', case when p_is_frozen then 'freeze_wallets' else 'unfreeze_wallets' end, p_user_id::text, p_user_id, p_reason
  );
  return jsonb_build_object('ok', true, 'is_frozen', public.is_frozen(p_user_id));
end $$;

grant execute on function public.admin_posts_left_up, public.admin_change_home_city, public.admin_set_user_flags, public.admin_set_verification_level,
  public.admin_freeze_user_wallets to authenticated;
