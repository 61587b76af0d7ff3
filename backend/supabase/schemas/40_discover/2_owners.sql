-- The caller's own place, held until the change is made. For the procedures of owners.
create function public.my_place(p_place_id uuid) returns public.places language plpgsql set search_path = '' as $$
declare
  place public.places;
begin
  select * into place from public.places where id = p_place_id and pioneer_id = auth.uid() for update;
  if not found then
    raise exception 'This place is not yours.' using errcode = 'PT403';
  end if;
  return place;
end $$;

-- These run with the owner's rights, as nobody else writes places and doctors.
create function public.discover_set_open(p_place_id uuid, p_is_open boolean) returns void
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_actor();
  perform public.my_place(p_place_id);
  update public.places set
    is_currently_open = p_is_open, closed_reminder_at = case when not p_is_open then now() + interval '1 day' end,
    updated_at = now()
  where id = p_place_id;
end $$;
create index on public.places (closed_reminder_at) where status = 'live';

-- Asks owners whose place is still "closed for now", after a day and then every week: its months are paid all the same.
create function public.remind_of_closed_places() returns integer language plpgsql set search_path = '' as $$
declare
  place public.places;
  asked integer := 0;
begin
  for place in
    update public.places set closed_reminder_at = now() + interval '7 days'
    where status = 'live' and not is_pulled and closed_reminder_at <= now()
    returning *
  loop
    perform public.notify_of_place(
      place.pioneer_id, place, 'discover_still_closed',
      ': still closed?', 'People see it as closed. If it is open again, say so under “My places”.',
      ': अभी भी बंद है?', 'लोगों को यह बंद दिखती है। फिर खुल गई हो, तो “मेरी जगहें” में बताएँ।',
      '/discover/mine/'
    );
    asked := asked + 1;
  end loop;
  return asked;
end $$;
insert into public.timed_jobs (name, every) values ('remind_of_closed_places', '1 hour');

-- Takes an owner's place, and so the sale of its number, off the list, or puts it there again. No month is charged while it
-- is off. Somebody banned can still take theirs away.
create function public.discover_set_listed(p_place_id uuid, p_is_listed boolean) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  place constant public.places := public.my_place(p_place_id);
begin
  perform public.require_actor() where p_is_listed;
  perform public.refuse(
    case when place.poster_type <> 'owner' or place.status not in ('live', 'unlisted') then 'place_not_live' end
  );
  update public.places set
    status = case when p_is_listed then 'live' else 'unlisted' end,
    ended_at = case when not p_is_listed then coalesce(ended_at, now()) end, updated_at = now()
  where id = place.id;
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT400' then return public.refusal(sqlerrm);
end $$;

-- Takes a photo away, a menu's or the video too: of an owner's place as many stay as the form asks for.
create function public.discover_remove_photo(p_place_id uuid, p_photo text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  place constant public.places := public.my_place(p_place_id);
  kept constant text[] := array_remove(place.photos, p_photo);
begin
  perform public.refuse(case
    when place.poster_type <> 'owner' then 'not_owner'
    when kept <> place.photos and cardinality(kept) < (
      select greatest(min_photos_owner, 1) from public.discover_categories where id = place.category_id
    ) then 'more_photos_needed'
  end);
  update public.places set
    photos = kept, video_urls = array_remove(video_urls, p_photo),
    category_data = case
      when category_data -> 'menu_photos' ? p_photo
        then jsonb_set(category_data, '{menu_photos}', (category_data -> 'menu_photos') - p_photo)
      else category_data
    end,
    updated_at = now()
  where id = place.id;
  return '{"ok": true}'::jsonb;
exception when sqlstate 'PT400' then return public.refusal(sqlerrm);
end $$;

-- A month that has been paid for is not paid again: what was cancelled goes on to its end. `p_max_fee_nc` is the price that
-- the owner was shown, and agrees to for the months that follow.
create function public.discover_renew_subscription(p_place_id uuid, p_max_fee_nc integer default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  place constant public.places := public.my_place(p_place_id);
  fee constant integer := public.place_owner_fee(place.category_id, place.city_id);
begin
  perform public.require_actor();
  if place.poster_type <> 'owner' or place.status <> 'live' then
    return jsonb_build_object('ok', false, 'error', 'place_not_live');
  end if;
  if place.subscription_end > now() then
    update public.places set subscription_cancelled = false where id = place.id;
  else
    perform public.charge_place_month(place.id, fee, p_max_fee_nc);
    update public.places set subscription_fee_nc = fee where id = place.id;
  end if;
  return jsonb_build_object(
    'ok', true, 'subscription_end', (select subscription_end from public.places where id = place.id)
  );
end $$;

create function public.discover_cancel_subscription(p_place_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.my_place(p_place_id);
  update public.places set subscription_cancelled = true where id = p_place_id;
  return jsonb_build_object('ok', true);
end $$;

-- Adds a doctor or changes one; what is null stays as it was. (The table's conflict is a form that was sent again.)
create function public.discover_doctor_upsert(
  p_place_id uuid, p_doctor_id uuid default null, p_doctor_name text default null, p_qualification text default null,
  p_specialty text default null, p_experience_years integer default null, p_consultation_fee integer default null,
  p_available_days jsonb default null, p_photo_url text default null, p_contact_phone text default null,
  p_contact_whatsapp text default null, p_display_order integer default 0, p_is_active boolean default true
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  place constant public.places := public.my_place(p_place_id);
  doctor_id uuid;
begin
  perform public.require_actor();
  if p_doctor_id is null then
    if coalesce(trim(p_doctor_name), '') = '' then
      return jsonb_build_object('ok', false, 'error', 'doctor_name_missing');
    end if;
    insert into public.discover_doctors (place_id, doctor_name) values (place.id, trim(p_doctor_name))
    on conflict (place_id, write_key) do update set doctor_name = excluded.doctor_name returning id into doctor_id;
  end if;
  update public.discover_doctors set
    doctor_name = coalesce(nullif(trim(p_doctor_name), ''), doctor_name),
    qualification = coalesce(p_qualification, qualification), specialty = coalesce(p_specialty, specialty),
    experience_years = coalesce(p_experience_years, experience_years),
    consultation_fee = coalesce(p_consultation_fee, consultation_fee),
    available_days = coalesce(nullif(p_available_days, '{}'), available_days),
    photo_url = coalesce((public.upload_urls(array[p_photo_url], 'discover-photos'))[1], photo_url),
    contact_phone = coalesce(p_contact_phone, contact_phone),
    contact_whatsapp = coalesce(p_contact_whatsapp, contact_whatsapp),
    display_order = coalesce(p_display_order, display_order), is_active = coalesce(p_is_active, is_active)
  where id = coalesce(doctor_id, p_doctor_id) and place_id = place.id
  returning id into doctor_id;
  return case when found then jsonb_build_object('ok', true, 'doctor_id', doctor_id)
    else '{"ok": false, "error": "doctor_not_found"}' end;
end $$;

create function public.discover_doctor_remove(p_place_id uuid, p_doctor_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.my_place(p_place_id);
  update public.discover_doctors set is_active = false where id = p_doctor_id and place_id = p_place_id;
  return case when found then '{"ok": true}'::jsonb else '{"ok": false, "error": "doctor_not_found"}' end;
end $$;

-- All live places by their numbers.
create function public.phone_keys(p_typed text[]) returns text[] language sql immutable set search_path = ''
return array(select public.phone_key(phone) from unnest(p_typed) as phone);
create index on public.places using gin (public.phone_keys(contact_phones || whatsapp)) where status = 'live';

-- Other places that list a number, for those who are about to list it. Runs with the owner's rights, to which alone
-- numbers are open; the limit keeps it from finding out numbers that have their price.
create function public.discover_phone_places(p_phone text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  number constant text := public.phone_key(p_phone);
begin
  perform public.require_actor();
  return coalesce(public.limit_tries('phone_lookup', 60, '1 day'), jsonb_build_object('ok', true, 'places', array(
    select jsonb_build_object('id', id, 'name', place_name) from public.places
    where status = 'live' and not is_pulled
      and length(number) >= 8 and public.phone_keys(contact_phones || whatsapp) @> array[number]
    order by feed_score desc, id
    limit 10
  )));
end $$;

grant execute on function
  public.discover_set_open, public.discover_set_listed, public.discover_remove_photo, public.discover_renew_subscription,
  public.discover_cancel_subscription, public.discover_doctor_upsert, public.discover_doctor_remove,
  public.discover_phone_places
to authenticated;
