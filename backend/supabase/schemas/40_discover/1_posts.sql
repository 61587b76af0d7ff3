-- Charges the owner of a listing for thirty more days.
create function public.charge_place_month(p_place_id uuid, p_fee_nc integer, p_max_fee_nc integer default null) returns void
language plpgsql set search_path = '' as $$
declare
  place public.places;
begin
  select * into place from public.places where id = p_place_id for update;
  perform public.charge(
    'place_month:' || place.id || ':' || place.subscription_months + 1, p_fee_nc, p_max_fee_nc, 'place_subscription',
    'discover_places', place.id, place.place_name, p_payer_id => place.pioneer_id
  );
  update public.places set
    subscription_start = coalesce(subscription_start, now()),
    subscription_end = greatest(subscription_end, now()) + interval '30 days',
    subscription_months = subscription_months + 1, subscription_cancelled = false, last_payment_at = now()
  where id = place.id;
end $$;

-- Kilometres between two points, for distances within a state.
create function public.km_between(lat1 float8, lng1 float8, lat2 float8, lng2 float8) returns float8
language sql immutable
return 111.2 * sqrt((lat2 - lat1) ^ 2 + ((lng2 - lng1) * cosd((lat1 + lat2) / 2)) ^ 2);

-- An address that a phone can open, out of what people type.
create function public.web_address(p_typed text) returns text language sql immutable set search_path = ''
return case
  when p_typed ~* '^https?://[^[:space:]]+$' then p_typed
  when p_typed ~ '^[^[:space:]:/]+\.[^[:space:]:]+$' then 'https://' || p_typed
end;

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

create function public.listed_tags(p_typed text[]) returns text[] language sql immutable set search_path = ''
return array(select left(trim(tag), 40) from unnest(p_typed) as tag where trim(tag) <> '' limit 5);

-- Lists a place, for the two procedures below. `given` has columns of the table, as a phone sent them.
create function public.add_place(
  p_poster_type text, p_given jsonb, p_form_key text, p_max_fee_nc integer default null, p_differs_from uuid[] default '{}'
) returns jsonb language plpgsql set search_path = '' as $$
declare
  by_staff boolean := public.is_moderator(coalesce(p_given ->> 'city_id', ''));
  monthly_nc integer;
  given public.places;
  city public.cities;
  category public.discover_categories;
  earlier_id uuid;
  listed public.places;
  place_id uuid;
  facts text;
begin
  earlier_id := public.post_begin('discover', p_form_key);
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
  given.photos := public.upload_urls(given.photos, 'discover-photos');
  perform public.refuse(case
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
  -- Of several people who post the same place at once, the second finds what the first has made.
  perform pg_advisory_xact_lock(hashtextextended('place:' || city.id || ':' || lower(given.place_name), 0));
  select * into listed from public.places
  where city_id = city.id and lower(place_name) = lower(given.place_name)
    and case
      -- An owner is asked about what others have listed, as two people may name its neighbourhood in different words.
      when poster_type <> 'owner' and id = given.replaces_id then true
      when poster_type <> 'owner' and id = any (p_differs_from) then false
      else coalesce(neighborhood_id, lower(area)) is not distinct from coalesce(given.neighborhood_id, lower(given.area))
    end
    and case
      when status = 'live' or status in ('pending', 'in_review') and review_deadline > now() then true
      -- It has run out of votes and waits for an admin. Whoever owns the place need not wait for that.
      when status in ('pending', 'in_review', 'expired_review') then p_poster_type <> 'owner' or pioneer_id = auth.uid()
    end
  order by poster_type = 'owner' desc, (id = given.replaces_id) is true desc, status = 'live' desc, created_at limit 1;
  -- What others have listed bars no owner. An admin decides whether the owner's takes its place: votes could be bought.
  if listed.poster_type = 'owner' or listed.id is not null and p_poster_type <> 'owner' then
    perform public.refuse('duplicate_place', null, 409, jsonb_build_object('duplicate', true, 'place_id', listed.id));
  end if;
  if p_poster_type = 'owner' then
    -- Agreed now, and taken once the listing goes live.
    monthly_nc := public.place_owner_fee(category.id, city.id);
    perform public.require_fee_seen(monthly_nc, p_max_fee_nc);
    if not exists (
      select from public.wallets where id = public.user_wallet(auth.uid()) and balance_paise >= monthly_nc
    ) then
      perform public.refuse('insufficient_balance', 'Insufficient balance', 402);
    end if;
  end if;

  insert into public.places (
    city_id, category_id, neighborhood_id, pioneer_id, poster_type, place_name, short_description, long_description,
    photos, video_urls, tags, category_data, contact_data, operating_hours,
    address, street, area, geo_lat, geo_lng, owner_name, contact_phones, whatsapp, email, website,
    social_instagram, social_facebook, social_youtube, social_twitter, fee_details,
    poster_lat, poster_lng, posted_remotely, geo_verified, trust_threshold, subscription_fee_nc, replaces_id, status
  )
  select
    city.id, category.id, given.neighborhood_id, auth.uid(),
    case
      when p_poster_type = 'owner' or not by_staff then p_poster_type
      when public.is_admin() then 'admin'
      else 'moderator'
    end,
    given.place_name, coalesce(given.short_description, ''), coalesce(given.long_description, ''),
    given.photos[:8],
    (public.upload_urls(given.video_urls, 'discover-photos'))[:1],
    public.listed_tags(given.tags),
    answers.open, answers.sold, coalesce(given.operating_hours, '{}'),
    given.address, given.street, given.area, given.geo_lat, given.geo_lng, given.owner_name,
    public.listed_phones(given.contact_phones || (given.category_data ->> 'phone')),
    given.whatsapp, given.email, public.web_address(given.website), given.social_instagram,
    public.web_address(given.social_facebook), public.web_address(given.social_youtube), given.social_twitter,
    given.fee_details, given.poster_lat, given.poster_lng,
    coalesce(public.km_between(given.poster_lat, given.poster_lng, city.center_lat, city.center_lng) > 50, false),
    coalesce(given.geo_lat, given.poster_lat) is not null,
    public.config_get_num('review_threshold', 21), monthly_nc,
    listed.id, case when listed.id is null then 'pending' else 'expired_review' end
  from (
    select
      coalesce(jsonb_object_agg(key, value) filter (where not public.is_contact_answer(key)), '{}') as open,
      coalesce(jsonb_object_agg(key, value) filter (where public.is_contact_answer(key)), '{}') as sold
    from jsonb_each(given.category_data - 'phone') -- which stands among the numbers, where it can be corrected
    -- No form asks for more than a list of texts, and what else a phone may send would break those that show it. Addresses
    -- on the phone itself lead nowhere.
    where value::text !~ '"(blob|file|content):' and key not like '\_%' and not value @? '$.** ? (@.type() == "object")'
  ) as answers
  returning id into place_id;
  perform public.post_done('discover', p_form_key, place_id);
  by_staff := by_staff and (listed.id is null or public.is_admin());
  if by_staff then
    perform public.decide_place(place_id, true, p_decided_by => auth.uid(), p_own => true);
  end if;
  return jsonb_build_object(
    'ok', true, 'place_id', place_id, 'status', case when by_staff then 'live' else 'pending' end
  );
exception
  when sqlstate 'PT402' then raise; -- a lack of credits fails here as it does wherever something is paid
  when sqlstate 'PT000' then
    get stacked diagnostics facts = pg_exception_detail;
    return public.refusal(sqlerrm, facts);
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
  p_poster_lng float8 default null, p_is_24_7 boolean default false, p_form_key text default null,
  p_max_fee_nc integer default null, p_replaces_id uuid default null, p_differs_from uuid[] default '{}'
) returns jsonb language sql security definer set search_path = ''
return public.add_place('owner', jsonb_build_object(
  'city_id', p_city_id, 'category_id', p_category_id, 'place_name', p_place_name,
  'short_description', p_short_description, 'long_description', p_long_description, 'address', p_address,
  'street', p_street, 'area', p_area, 'geo_lat', p_geo_lat, 'geo_lng', p_geo_lng,
  'neighborhood_id', p_neighborhood_id, 'owner_name', p_owner_name, 'contact_phones', p_contact_phones,
  'whatsapp', p_whatsapp, 'email', p_email, 'website', p_website, 'social_instagram', p_social_instagram,
  'social_facebook', p_social_facebook, 'social_youtube', p_social_youtube, 'social_twitter', p_social_twitter
) || jsonb_build_object(
  'fee_details', p_fee_details,
  'operating_hours', p_operating_hours || case when p_is_24_7 then '{"is24_7": true}' else '{}' end::jsonb,
  'photos', p_photos, 'video_urls', p_video_urls, 'tags', p_tags,
  'category_data', p_category_data || jsonb_strip_nulls(jsonb_build_object('price_range', left(p_price_range, 500))),
  'poster_lat', p_poster_lat, 'poster_lng', p_poster_lng, 'replaces_id', p_replaces_id
), p_form_key, p_max_fee_nc, p_differs_from);

-- `p_max_fee_nc` is the price that the caller has agreed to. Runs with the owner's rights, to charge.
create function public.unlock_discover_place(p_place_id uuid, p_max_fee_nc integer default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  place public.places;
begin
  -- Held, so that nobody pays for what is being deleted.
  select * into place from public.places where id = p_place_id for key share;
  if place.status is distinct from 'live' or place.is_pulled then
    return jsonb_build_object('ok', false, 'error', 'place_not_live');
  end if;
  if not exists (
    select from public.discover_places
    where id = place.id and (has_number or has_links or has_doctors or has_location or has_owner_name)
  ) then
    return jsonb_build_object('ok', false, 'error', 'nothing_to_unlock');
  end if;
  return public.unlock_item(
    'discover', place.id, case place.poster_type when 'owner' then place.pioneer_id end, 'discover_places',
    case
      when place.pioneer_id = auth.uid() or public.is_admin() then 0
      else public.place_unlock_fee(place.category_id, place.city_id)
    end,
    place.place_name, p_max_fee_nc
  );
end $$;

grant execute on function public.discover_create_general, public.discover_create_owner, public.unlock_discover_place
to authenticated;
