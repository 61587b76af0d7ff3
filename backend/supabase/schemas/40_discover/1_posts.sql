-- Charges the owner of a listing for thirty more days.
create function public.charge_place_month(p_place_id uuid) returns void language plpgsql set search_path = '' as $$
declare
  place public.places;
begin
  select * into place from public.places where id = p_place_id for update;
  perform public.ledger_move(
    'place_month:' || place.id || ':' || place.subscription_months + 1,
    public.user_wallet(place.pioneer_id), public.system_wallet('ADMIN_NC'),
    public.place_owner_fee(place.category_id, place.city_id), 'place_subscription',
    'discover_places', place.id::text, place.place_name
  );
  update public.places set
    subscription_start = coalesce(subscription_start, now()),
    subscription_end = greatest(subscription_end, now()) + interval '30 days',
    subscription_months = subscription_months + 1, subscription_cancelled = false, last_payment_at = now()
  where id = place.id;
end $$;

-- Puts a place on the list or refuses it, by whomever that was decided. An owner's first month begins, and is paid,
-- when the listing goes live: nobody pays for one that doesn't.
create function public.decide_place(p_place_id uuid, p_approved boolean, p_reason text default null) returns void
language plpgsql set search_path = '' as $$
declare
  place public.places;
begin
  update public.places set
    status = case when p_approved then 'live' else 'rejected' end, decided_at = now(), updated_at = now(),
    approved_at = case when p_approved then now() end,
    reject_reason = case when not p_approved then left(p_reason, 2000) end
  where id = p_place_id
  returning * into place;
  perform public.review_settle('discover', place.id, place.city_id, p_approved);

  if place.poster_type = 'general' then
    perform public.award_points(
      place.pioneer_id, 'discover', place.id, place.city_id,
      case when p_approved then 'discover_pioneer_approved' else 'discover_pioneer_rejected' end,
      case when p_approved then 50 else -10 end
    );
  elsif place.poster_type = 'owner' and p_approved and place.subscription_end is null then
    begin
      perform public.charge_place_month(place.id);
    exception when sqlstate 'PT402' or sqlstate 'PT403' then
      null; -- it is listed all the same, and its owner can pay later
    end;
  end if;

  if place.pioneer_id is distinct from auth.uid() then
    perform public.notify(
      place.pioneer_id, 'discover', case when p_approved then 'place_live' else 'place_rejected' end,
      place.place_name || case when p_approved then ' is live' else ' was not approved' end,
      case when p_approved then 'Everybody in the city can find it now.' else coalesce(p_reason, '') end,
      place.place_name || case when p_approved then ' अब सूची में है' else ' को मंज़ूरी नहीं मिली' end,
      case when p_approved then 'अब शहर में सब इसे ढूँढ सकते हैं।' else coalesce(p_reason, '') end,
      jsonb_build_object('deep_link', '/discover/' || place.id), 'place:' || place.id
    );
  end if;
end $$;

-- Kilometres between two points, for distances within a state.
create function public.km_between(lat1 float8, lng1 float8, lat2 float8, lng2 float8) returns float8
language sql immutable set search_path = ''
return 111.2 * sqrt((lat2 - lat1) ^ 2 + ((lng2 - lng1) * cosd((lat1 + lat2) / 2)) ^ 2);

-- An address that a phone can open, out of what people type.
create function public.web_address(p_typed text) returns text language sql immutable set search_path = ''
return case
  when p_typed ~* '^https?://[^[:space:]]+$' then p_typed
  when p_typed ~ '^[^[:space:]:/]+\.[^[:space:]:]+$' then 'https://' || p_typed
end;

-- The addresses in what a phone names as its uploads.
create function public.upload_urls(p_named text[]) returns text[] language sql immutable set search_path = ''
return array(select url from unnest(p_named) as url where url ~ '^https?://' and length(url) <= 1000);

-- What makes two written numbers the same: their last ten digits, typed on a Hindi keyboard or any other.
create function public.phone_key(p_typed text) returns text language sql immutable set search_path = ''
return right(regexp_replace(translate(p_typed, '०१२३४५६७८९', '0123456789'), '[^0-9]', '', 'g'), 10);

-- The numbers that a place lists: the first three, each of them once.
create function public.listed_phones(p_typed text[]) returns text[] language sql immutable set search_path = ''
return array(
  select (array_agg(left(trim(phone), 40) order by nth))[1]
  from unnest(p_typed) with ordinality as typed (phone, nth)
  where public.phone_key(phone) <> ''
  group by public.phone_key(phone)
  order by min(nth)
  limit 3
);

-- Lists a place, for the two procedures below. `given` has columns of the table, as a phone sent them.
create function public.add_place(p_poster_type text, p_given jsonb, p_form_key text) returns jsonb
language plpgsql set search_path = '' as $$
declare
  -- Answers that lead to the place itself are sold like its other contacts.
  contact_keys constant text[] := array[
    'phone', 'phone_number', 'phonenumber', 'mobile', 'mobile_number', 'alternate_phone', 'contact', 'contact_number',
    'helpline', 'helpline_number', 'emergency_number', 'emergency_contact', 'whatsapp', 'whatsapp_number', 'email',
    'email_address', 'address', 'full_address', 'fulladdress', 'exact_address', 'google_maps', 'google_maps_link',
    'maps_link', 'map_link', 'location', 'gps', 'doctors'
  ];
  by_staff constant boolean := public.is_moderator();
  given public.places;
  city public.cities;
  category public.discover_categories;
  earlier_id uuid;
  refusal text;
  place_id uuid;
begin
  select posted_id, post.refusal into earlier_id, refusal from public.post_begin('discover', p_form_key) as post;
  if earlier_id is not null then
    return (
      select jsonb_build_object('ok', true, 'place_id', id, 'status', status) from public.places where id = earlier_id
    );
  end if;

  select * into given from jsonb_populate_record(null::public.places, (
    select jsonb_object_agg(key, case jsonb_typeof(value)
      when 'string' then to_jsonb(nullif(left(trim(value #>> '{}'), case key
        when 'place_name' then 150 when 'long_description' then 2000 else 500
      end), ''))
      else value
    end)
    from jsonb_each(p_given)
  ));
  given.place_name := regexp_replace(given.place_name, '[[:space:]]+', ' ', 'g');
  select * into city from public.cities where id = given.city_id;
  select * into category from public.discover_categories where id = given.category_id and is_active;
  given.photos := public.upload_urls(given.photos);
  refusal := coalesce(refusal, case
    when city.id is null then 'city_not_found'
    when category.id is null then 'category_not_found'
    when coalesce(length(given.place_name), 0) < 3 then 'place_name_too_short'
    when given.neighborhood_id is not null and not exists (
      select from public.neighborhoods where id = given.neighborhood_id and city_id = city.id
    ) then 'neighborhood_not_in_city'
    when cardinality(given.photos)
      < case p_poster_type when 'owner' then category.min_photos_owner else category.min_photos_general end
      then 'more_photos_needed'
  end);
  if refusal is not null then
    return jsonb_build_object('ok', false, 'error', refusal);
  end if;
  if exists (
    select from public.places
    where city_id = city.id and lower(place_name) = lower(given.place_name)
      and coalesce(neighborhood_id, lower(area)) is not distinct from coalesce(given.neighborhood_id, lower(given.area))
      and (status = 'live' or status in ('pending', 'in_review') and review_deadline > now())
  ) then
    return jsonb_build_object('ok', false, 'error', 'duplicate_place', 'duplicate', true);
  end if;
  if p_poster_type = 'owner' and not exists (
    select from public.wallets
    where id = public.user_wallet(auth.uid()) and balance_paise >= public.place_owner_fee(category.id, city.id)
  ) then
    raise exception 'Insufficient balance' using errcode = 'PT402';
  end if;

  insert into public.places (
    city_id, category_id, neighborhood_id, pioneer_id, poster_type, place_name, short_description, long_description,
    price_range, photos, video_urls, tags, category_data, contact_data, operating_hours,
    address, street, area, geo_lat, geo_lng, owner_name, contact_phones, whatsapp, email, website,
    social_instagram, social_facebook, social_youtube, social_twitter, fee_details,
    poster_lat, poster_lng, posted_remotely, geo_verified, trust_threshold
  )
  select
    city.id, category.id, given.neighborhood_id, auth.uid(),
    case
      when p_poster_type = 'owner' or not by_staff then p_poster_type
      when public.is_admin() then 'admin'
      else 'moderator'
    end,
    given.place_name, coalesce(given.short_description, ''), coalesce(given.long_description, ''),
    given.price_range, given.photos[:8],
    (public.upload_urls(given.video_urls))[:1],
    array(select left(trim(tag), 40) from unnest(given.tags) as tag where trim(tag) <> '' limit 5),
    answers.open, answers.sold, coalesce(given.operating_hours, '{}'),
    given.address, given.street, given.area, given.geo_lat, given.geo_lng, given.owner_name,
    public.listed_phones(given.contact_phones),
    given.whatsapp, given.email, public.web_address(given.website), given.social_instagram,
    public.web_address(given.social_facebook), public.web_address(given.social_youtube), given.social_twitter,
    given.fee_details, given.poster_lat, given.poster_lng,
    coalesce(public.km_between(given.poster_lat, given.poster_lng, city.center_lat, city.center_lng) > 50, false),
    coalesce(given.geo_lat, given.poster_lat) is not null,
    public.config_get_num('review_threshold', 21)
  from (
    select
      coalesce(jsonb_object_agg(key, value) filter (where lower(key) <> all (contact_keys)), '{}') as open,
      coalesce(jsonb_object_agg(key, value) filter (where lower(key) = any (contact_keys)), '{}') as sold
    from jsonb_each(given.category_data)
    -- No form asks for more than a list of texts, and what else a phone may send would break those that show it.
    where key not like '\_%' and not value @? '$.** ? (@.type() == "object")'
  ) as answers
  returning id into place_id;
  perform public.post_done('discover', p_form_key, place_id);
  if by_staff then
    perform public.decide_place(place_id, true);
  end if;
  return jsonb_build_object(
    'ok', true, 'place_id', place_id, 'status', case when by_staff then 'live' else 'pending' end
  );
end $$;

-- Both run with the owner's rights, as nobody else writes places. The key is the form's own: sent again, it answers
-- with the place that it has listed already.
create function public.discover_create_general(
  p_city_id text, p_category_id text, p_place_name text, p_short_description text default null,
  p_address text default null, p_street text default null, p_area text default null,
  p_geo_lat float8 default null, p_geo_lng float8 default null, p_neighborhood_id text default null,
  p_operating_hours jsonb default '{}', p_photos text[] default '{}', p_video_urls text[] default '{}',
  p_tags text[] default '{}', p_category_data jsonb default '{}', p_poster_lat float8 default null,
  p_poster_lng float8 default null, p_is_24_7 boolean default false, p_form_key text default null
) returns jsonb language sql security definer set search_path = ''
return public.add_place('general', jsonb_build_object(
  'city_id', p_city_id, 'category_id', p_category_id, 'place_name', p_place_name,
  'short_description', p_short_description, 'address', p_address, 'street', p_street, 'area', p_area,
  'geo_lat', p_geo_lat, 'geo_lng', p_geo_lng, 'neighborhood_id', p_neighborhood_id,
  'operating_hours', p_operating_hours || case when p_is_24_7 then '{"is24_7": true}' else '{}' end::jsonb,
  'photos', p_photos, 'video_urls', p_video_urls, 'tags', p_tags, 'category_data', p_category_data,
  'poster_lat', p_poster_lat, 'poster_lng', p_poster_lng
), p_form_key);

create function public.discover_create_owner(
  p_city_id text, p_category_id text, p_place_name text, p_short_description text default null,
  p_long_description text default null, p_address text default null, p_street text default null,
  p_area text default null, p_geo_lat float8 default null, p_geo_lng float8 default null,
  p_neighborhood_id text default null, p_owner_name text default null, p_contact_phones text[] default '{}',
  p_whatsapp text default null, p_email text default null, p_website text default null,
  p_social_instagram text default null, p_social_facebook text default null, p_social_youtube text default null,
  p_social_twitter text default null, p_price_range text default null, p_fee_details text default null,
  p_operating_hours jsonb default '{}', p_photos text[] default '{}', p_video_urls text[] default '{}',
  p_tags text[] default '{}', p_category_data jsonb default '{}', p_poster_lat float8 default null,
  p_poster_lng float8 default null, p_is_24_7 boolean default false, p_form_key text default null
) returns jsonb language sql security definer set search_path = ''
return public.add_place('owner', jsonb_build_object(
  'city_id', p_city_id, 'category_id', p_category_id, 'place_name', p_place_name,
  'short_description', p_short_description, 'long_description', p_long_description, 'address', p_address,
  'street', p_street, 'area', p_area, 'geo_lat', p_geo_lat, 'geo_lng', p_geo_lng,
  'neighborhood_id', p_neighborhood_id, 'owner_name', p_owner_name, 'contact_phones', p_contact_phones,
  'whatsapp', p_whatsapp, 'email', p_email, 'website', p_website, 'social_instagram', p_social_instagram,
  'social_facebook', p_social_facebook, 'social_youtube', p_social_youtube, 'social_twitter', p_social_twitter
) || jsonb_build_object(
  'price_range', p_price_range, 'fee_details', p_fee_details,
  'operating_hours', p_operating_hours || case when p_is_24_7 then '{"is24_7": true}' else '{}' end::jsonb,
  'photos', p_photos, 'video_urls', p_video_urls, 'tags', p_tags, 'category_data', p_category_data,
  'poster_lat', p_poster_lat, 'poster_lng', p_poster_lng
), p_form_key);

-- Runs with the owner's rights, to charge.
create function public.unlock_discover_place(p_place_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  place public.places;
begin
  select * into place from public.places where id = p_place_id;
  if place.status is distinct from 'live' then
    return jsonb_build_object('ok', false, 'error', 'place_not_live');
  end if;
  return public.unlock_item(
    'discover', place.id, 'discover_places',
    case
      when place.pioneer_id = auth.uid() or public.is_admin() then 0
      else public.place_unlock_fee(place.category_id, place.city_id)
    end,
    place.place_name
  );
end $$;

-- Runs with the owner's rights, as votes decide over places.
create function public.discover_cast_vote(p_place_id uuid, p_vote text, p_reason text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  place public.places;
  cast_vote jsonb;
begin
  select * into place from public.places
  where id = p_place_id and status in ('pending', 'in_review') and review_deadline > now()
  for update;
  if not found then
    return jsonb_build_object('ok', false, 'error', 'review_over');
  end if;
  cast_vote := public.review_cast(
    'discover', place.id, place.pioneer_id, place.neighborhood_id, place.trust_threshold, p_vote, p_reason
  );
  if not (cast_vote -> 'ok')::boolean then return cast_vote; end if;

  if cast_vote ->> 'outcome' = 'pending_consensus' then
    update public.places set status = 'in_review' where id = place.id;
  else
    perform public.decide_place(place.id, cast_vote ->> 'outcome' = 'approved', (
      select string_agg(distinct reason, ' · ') from public.item_reviews
      where module = 'discover' and item_id = place.id and vote = 'reject'
    ));
  end if;
  return cast_vote || jsonb_build_object(
    'place_status', (select status from public.places where id = place.id),
    'cp_earned', (
      select points from public.contribution_points
      where user_id = auth.uid() and module = 'discover' and item_id = place.id and action_type like 'review%'
    )
  );
end $$;

-- Runs with the owner's rights, as nobody else files reports.
create function public.discover_report_place(p_place_id uuid, p_reason text, p_details text default null) returns jsonb
language sql security definer set search_path = ''
return coalesce(
  (select public.report_item('discover', id, pioneer_id, p_reason, p_details) from public.places where id = p_place_id),
  '{"ok": false, "error": "place_not_found"}'
);

-- What people say should be different about a place, until a moderator has looked at it.
create table public.discover_corrections (
  id uuid primary key default gen_random_uuid(),
  place_id uuid not null references public.places on delete cascade,
  corrector_id uuid not null references public.profiles on delete cascade,
  correction_type text not null check (length(correction_type) between 1 and 40),
  updated_fields jsonb not null default '{}'
    check (jsonb_typeof(updated_fields) = 'object' and length(updated_fields::text) <= 10000),
  new_photos text[] not null default '{}' check (cardinality(new_photos) <= 5),
  new_videos text[] not null default '{}' check (cardinality(new_videos) <= 1),
  correction_note text not null check (length(correction_note) <= 500),
  status text not null default 'pending' check (status in ('pending', 'approved', 'rejected')),
  resolved_by uuid references public.profiles on delete set null,
  resolved_at timestamptz,
  resolution_note text check (length(resolution_note) <= 2000),
  created_at timestamptz not null default now()
);
create index on public.discover_corrections (place_id);
create index on public.discover_corrections (corrector_id);
create index on public.discover_corrections (resolved_by);
create index on public.discover_corrections (status, created_at);
create unique index on public.discover_corrections (place_id, corrector_id) where status = 'pending';
alter table public.discover_corrections enable row level security;
grant select on public.discover_corrections to authenticated;
create policy "People see their own corrections, moderators all" on public.discover_corrections
  for select to authenticated
  using (corrector_id = (select auth.uid()) or (select public.is_moderator()));

-- Runs with the owner's rights, as it looks at all corrections of the caller.
create function public.discover_submit_correction(
  p_place_id uuid, p_correction_type text, p_updated_fields jsonb default '{}', p_new_photos text[] default '{}',
  p_new_videos text[] default '{}', p_correction_note text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  photos constant text[] := public.upload_urls(p_new_photos);
  videos constant text[] := public.upload_urls(p_new_videos);
  person public.profiles;
  state text;
  waiting uuid[];
  refusal text;
begin
  select * into person from public.profiles where id = auth.uid();
  select status into state from public.places where id = p_place_id;
  waiting := array(
    select place_id from public.discover_corrections where corrector_id = person.id and status = 'pending'
  );
  refusal := case
    when person.id is null then 'Not authenticated'
    when person.is_banned or person.is_deleted then 'account_banned'
    when person.verification_level < 1 and not person.is_moderator and not person.is_admin
      then 'verification_level_required'
    when state is null then 'place_not_found'
    when state <> 'live' then 'place_not_live'
    when coalesce(length(trim(p_correction_note)), 0) < 10 then 'note_too_short'
    when p_updated_fields = '{}' and cardinality(photos || videos) = 0 then 'nothing_to_change'
    when p_place_id = any (waiting) then 'already_pending'
    when cardinality(waiting) >= 10 then 'too_many_pending'
  end;
  if refusal is not null then
    return jsonb_build_object('ok', false, 'error', refusal);
  end if;
  insert into public.discover_corrections (
    place_id, corrector_id, correction_type, updated_fields, new_photos, new_videos, correction_note
  )
  values (
    p_place_id, person.id, p_correction_type, p_updated_fields, photos, videos, left(trim(p_correction_note), 500)
  )
  on conflict do nothing;
  return jsonb_build_object('ok', true);
end $$;

-- A place as a correction would have it. Texts are replaced; phones, photos and details join those that are there.
create function public.corrected_place(place public.places, correction public.discover_corrections)
returns public.places language plpgsql stable set search_path = '' as $$
declare
  fields constant jsonb := correction.updated_fields;
  corrected public.places;
begin
  select * into corrected from jsonb_populate_record(place, (
    select coalesce(jsonb_object_agg(key, left(trim(value #>> '{}'), case key
      when 'place_name' then 150 when 'long_description' then 2000 else 500
    end)), '{}')
    from jsonb_each(fields)
    where jsonb_typeof(value) = 'string' and (key <> 'place_name' or length(trim(value #>> '{}')) >= 3) and key in (
      'place_name', 'short_description', 'long_description', 'address', 'street', 'area', 'whatsapp', 'email',
      'website', 'price_range', 'fee_details'
    )
  ));
  corrected.website := coalesce(public.web_address(corrected.website), place.website);
  corrected.long_description :=
    left(concat_ws(E'\n\n', nullif(corrected.long_description, ''), trim(fields ->> 'additional_details')), 4000);
  corrected.category_data :=
    place.category_data || jsonb_strip_nulls(jsonb_build_object('hours_note', fields -> 'hours_note'));
  corrected.contact_phones := public.listed_phones(place.contact_phones || array(
    select jsonb_array_elements_text(jsonb_path_query_array(fields, '$.contact_phones[*]'))
  ));
  corrected.photos := (place.photos || array(
    select url from unnest(correction.new_photos) as url where url <> all (place.photos)
  ))[:40];
  corrected.video_urls := (place.video_urls || array(
    select url from unnest(correction.new_videos) as url where url <> all (place.video_urls)
  ))[:5];
  return corrected;
end $$;

-- Runs with the owner's rights, as it changes a place.
create function public.admin_discover_resolve_correction(
  p_correction_id uuid, p_resolution text, p_cp_award integer default 5, p_note text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  approved constant boolean := p_resolution = 'approve';
  correction public.discover_corrections;
  place public.places;
  refusal text;
begin
  if not public.is_moderator() then
    raise exception 'Only moderators can do this.' using errcode = '42501';
  end if;
  select * into correction from public.discover_corrections where id = p_correction_id for update;
  refusal := case
    when p_resolution in ('approve', 'reject') is not true then 'invalid_resolution'
    when correction.id is null then 'correction_not_found'
    when correction.status <> 'pending' then 'already_resolved'
    when correction.corrector_id = auth.uid() then 'cannot_review_own'
  end;
  if refusal is not null then
    return jsonb_build_object('ok', false, 'error', refusal);
  end if;
  update public.discover_corrections set
    status = case when approved then 'approved' else 'rejected' end,
    resolved_by = auth.uid(), resolved_at = now(), resolution_note = left(p_note, 2000)
  where id = correction.id;
  if not approved then return jsonb_build_object('ok', true); end if;

  select * into place from public.places where id = correction.place_id for update;
  place := public.corrected_place(place, correction);
  update public.places set
    place_name = place.place_name, short_description = place.short_description,
    long_description = place.long_description, address = place.address, street = place.street, area = place.area,
    contact_phones = place.contact_phones, whatsapp = place.whatsapp, email = place.email, website = place.website,
    price_range = place.price_range, fee_details = place.fee_details, category_data = place.category_data,
    photos = place.photos, video_urls = place.video_urls, updated_at = now()
  where id = place.id;
  return jsonb_build_object('ok', true, 'cp_awarded', public.award_points(
    correction.corrector_id, 'discover', correction.id, place.city_id, 'enricher_approved',
    least(greatest(p_cp_award, 0), 50)
  ));
end $$;

grant execute on function
  public.discover_create_general, public.discover_create_owner, public.unlock_discover_place,
  public.discover_cast_vote, public.discover_report_place, public.discover_submit_correction,
  public.admin_discover_resolve_correction
to authenticated;
