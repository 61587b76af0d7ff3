-- The dates that a phone has sent, as [{starts_at, ends_at}]. What began over 30 minutes ago is dropped, as a form can
-- lie open for long.
create function public.checked_event_dates(p_sent jsonb) returns public.event_occurrences[]
language plpgsql set search_path = '' as $$
declare
  dates public.event_occurrences[];
begin
  dates := array(
    select distinct on (starts_at)
      row(null, starts_at, case when ends_at > starts_at then ends_at end)::public.event_occurrences
    from jsonb_to_recordset(p_sent) as sent (starts_at timestamptz, ends_at timestamptz)
    where starts_at > now() - interval '30 minutes' order by starts_at
  );
  perform public.refuse(case
    when cardinality(dates) = 0 then 'event_dates_required'
    when cardinality(dates) > 60 then 'event_too_many_dates'
    when exists (
      select from unnest(dates) where starts_at > now() + interval '90 days' or ends_at > starts_at + interval '90 days'
    ) then 'event_date_too_far'
  end);
  return dates;
end $$;

-- The date that is on or comes next. One without an end lasts three hours.
create function public.next_event_date(p_event_id uuid) returns timestamptz language sql stable set search_path = ''
return (
  select min(starts_at) from public.event_occurrences
  where event_id = p_event_id and coalesce(ends_at, starts_at + interval '3 hours') > now()
);

-- Works out how an event is ordered and filtered by its dates.
create function public.summarize_event_dates(p_event_id uuid) returns void language sql set search_path = ''
begin atomic
  update public.city_events
  set (event_date, next_date, event_end_date, last_occurrence_end, occurrence_count) = (
    select
      coalesce(min(starts_at), event_date), coalesce(public.next_event_date(p_event_id), max(starts_at), event_date),
      nullif(max(coalesce(ends_at, starts_at)), min(starts_at)),
      coalesce(max(coalesce(ends_at, starts_at + interval '3 hours')), now()), count(*)
    from public.event_occurrences where event_id = p_event_id
  ), updated_at = now()
  where id = p_event_id;
end;

-- A class stands in the lists by its next evening, and not by its first.
create function public.follow_event_dates() returns integer language sql set search_path = ''
begin atomic
  with moved as (
    update public.city_events set next_date = public.next_event_date(id)
    where id = any (array(
      select id from public.city_events
      where status = 'live' and next_date <= now() and next_date < public.next_event_date(id)
      limit 1000 for no key update skip locked
    ))
    returning id
  )
  select count(*)::integer from moved;
end;
insert into public.timed_jobs (name, every) values ('follow_event_dates', '15 minutes');

-- At most so many of the words that a phone has sent, none of them blank or long.
create function public.short_words(p_sent text[], p_most integer) returns text[] language sql immutable set search_path = ''
return array(select left(trim(word), 40) from unnest(p_sent) as word where trim(word) <> '' limit p_most);

-- The columns that a phone has sent, cut to what the table keeps; whatever leads elsewhere than it should is dropped.
create function public.cleaned_event(p_given jsonb) returns public.city_events language plpgsql set search_path = '' as $$
declare
  event public.city_events;
begin
  event := jsonb_populate_record(null::public.city_events, (
    select jsonb_object_agg(key, case jsonb_typeof(value)
      when 'string' then to_jsonb(nullif(left(btrim(value #>> '{}', E' \n\r\t'), case
        when key = 'description' then 2000 when key = 'title' then 150 when key = 'venue_name' then 200 else 500
      end), ''))
      else value
    end)
    from jsonb_each(p_given)
  ));
  event.title := regexp_replace(event.title, '[[:space:]]+', ' ', 'g');
  event.photos := (public.upload_urls(event.photos, 'event-photos'))[:8];
  event.owner_evidence_photos := (public.upload_urls(event.owner_evidence_photos, 'event-photos'))[:8];
  event.video_url := (public.upload_urls(array[event.video_url], 'event-photos'))[1];
  event.ticket_qr_image := (public.upload_urls(array[event.ticket_qr_image], 'event-photos'))[1];
  event.contact_phones := public.listed_phones(event.contact_phones);
  event.tags := public.short_words(event.tags, 5);
  event.target_age_buckets := public.short_words(event.target_age_buckets, 6);
  event.target_neighborhoods := public.short_words(event.target_neighborhoods, 100);
  event.target_occupations := public.short_words(event.target_occupations, 6);
  event.target_interests := public.short_words(event.target_interests, 20);
  if event.target_gender in ('male', 'female', 'other') is not true then event.target_gender := 'all'; end if;
  if (abs(event.latitude) <= 90 and abs(event.longitude) <= 180 and (event.latitude, event.longitude) <> (0, 0)) is not true
  then
    event.latitude := null;
    event.longitude := null;
  end if;
  return event;
end $$;

-- Posts an event, for the two procedures below.
create function public.add_event(
  p_poster_type text, p_given jsonb, p_occurrences jsonb, p_form_key text, p_max_fee_nc integer default null
) returns jsonb language plpgsql set search_path = '' as $$
declare
  given public.city_events;
  dates public.event_occurrences[];
  city public.cities;
  category public.event_categories;
  by_staff boolean;
  listed public.city_events;
  posted public.city_events;
  facts text;
begin
  perform public.refuse(case when length(p_form_key) not between 8 and 100 then 'event_form_invalid' end);
  posted.id := public.post_begin('events', p_form_key);
  if posted.id is not null then
    return (
      select jsonb_build_object('ok', true, 'event_id', id, 'status', status, 'fee_paid', listing_fee_paid)
      from public.city_events where id = posted.id
    );
  end if;

  given := public.cleaned_event(p_given);
  select * into city from public.cities where id = given.city_id;
  select * into category from public.event_categories where id = given.category_id and is_active;
  perform public.refuse(case
    when city.id is null then 'city_not_found'
    when category.id is null then 'category_not_found'
    when coalesce(length(given.title), 0) < 5 then 'event_title_too_short'
    -- Where the city lists none, the address says it.
    when not exists (select from public.neighborhoods where id = given.neighborhood_id and city_id = city.id)
      and (
        given.neighborhood_id is not null or exists (select from public.neighborhoods where city_id = city.id and is_active)
      )
      then 'neighborhood_not_in_city'
    when cardinality(given.photos) < greatest(category.min_photos, 1) then 'more_photos_needed'
  end);
  perform public.require_actor(category.min_verification_level, 'events');
  by_staff := public.is_moderator(city.id);
  dates := public.checked_event_dates(coalesce(
    p_occurrences, jsonb_build_array(jsonb_build_object('starts_at', given.event_date, 'ends_at', given.event_end_date))
  ));

  -- Of several people who post the same event at once, the second finds what the first has made.
  perform pg_advisory_xact_lock(hashtextextended('event:' || city.id || ':' || lower(given.title), 0));
  select event.* into listed from public.city_events as event
  where city_id = city.id and lower(title) = lower(given.title)
    and case
      when status = 'live' or status in ('pending', 'in_review') and review_deadline > now() then true
      -- It has run out of votes and waits for an admin. Whoever organises the event need not wait for that.
      when status in ('pending', 'in_review', 'expired_review') then p_poster_type <> 'owner' or pioneer_id = auth.uid()
    end
    and exists (
      select from public.event_occurrences where event_id = event.id
        and public.india_day(starts_at) in (select public.india_day(sent.starts_at) from unnest(dates) as sent)
    )
  order by poster_type = 'owner' desc, status = 'live' desc, created_at limit 1;
  -- What others have posted bars no organiser. An admin decides whether the organiser's takes its place: votes could be bought.
  if listed.poster_type = 'owner' or listed.id is not null and p_poster_type <> 'owner' then
    perform public.refuse('duplicate_event', null, 409, jsonb_build_object('duplicate', true, 'event_id', listed.id));
  end if;
  by_staff := by_staff and (listed.id is null or public.is_admin());

  insert into public.city_events (
    pioneer_id, poster_type, listing_fee_paid, trust_threshold, event_date, last_occurrence_end,
    posted_remotely, geo_verified, estimated_reach, description,
    city_id, title, category_id, tags, photos, video_url, venue_name, address, neighborhood_id, latitude, longitude,
    contact_email, contact_website, social_instagram, social_facebook, social_twitter, social_whatsapp,
    social_telegram, social_youtube, google_maps_url, poster_lat, poster_lng, contact_phones, ticket_url,
    ticket_price_text, ticket_qr_image, payment_link, upi_id, registration_url, entry_fee_text, parking_info,
    accessibility_info, dress_code, age_restriction, target_gender, target_age_buckets, target_neighborhoods,
    target_occupations, target_interests, owner_evidence_photos, replaces_id, status
  )
  values (
    auth.uid(),
    case
      when p_poster_type = 'owner' or not by_staff then p_poster_type
      when public.is_admin() then 'admin'
      else 'moderator'
    end,
    case p_poster_type when 'owner' then public.event_owner_post_fee(category.id, city.id) else 0 end,
    public.config_get_num('review_threshold', 21), dates[1].starts_at, dates[1].starts_at,
    coalesce(public.km_between(given.poster_lat, given.poster_lng, city.center_lat, city.center_lng) > 50, false),
    num_nulls(given.poster_lat, given.poster_lng, city.center_lat) = 0,
    (
      select count(*) from public.profiles as person where p_poster_type = 'owner' and home_city_id = city.id
        and public.is_event_audience(person, given.target_age_buckets, given.target_gender, given.target_neighborhoods)
    ),
    coalesce(given.description, ''),
    given.city_id, given.title, given.category_id, given.tags, given.photos, given.video_url, given.venue_name,
    given.address, given.neighborhood_id, given.latitude, given.longitude, given.contact_email, given.contact_website,
    given.social_instagram, given.social_facebook, given.social_twitter, given.social_whatsapp, given.social_telegram,
    given.social_youtube, given.google_maps_url, given.poster_lat, given.poster_lng, given.contact_phones,
    given.ticket_url, given.ticket_price_text, given.ticket_qr_image, given.payment_link, given.upi_id,
    given.registration_url, given.entry_fee_text, given.parking_info, given.accessibility_info, given.dress_code,
    given.age_restriction, given.target_gender, given.target_age_buckets, given.target_neighborhoods,
    given.target_occupations, given.target_interests, given.owner_evidence_photos,
    listed.id, case when listed.id is null then 'pending' else 'expired_review' end
  )
  returning * into posted;
  insert into public.event_occurrences select posted.id, starts_at, ends_at from unnest(dates);
  perform public.summarize_event_dates(posted.id);
  perform public.post_done('events', p_form_key, posted.id);
  if by_staff then
    perform public.decide_event(posted.id, true, p_decided_by => auth.uid());
  else
    perform public.announce_event(posted) where posted.replaces_id is null; -- nobody votes on it
  end if;
  -- Last, as it holds the wallet that all fees go to.
  perform public.charge(
    'event_fee:' || posted.id, posted.listing_fee_paid, p_max_fee_nc, 'posting_fee', 'events', posted.id, posted.title
  ) where posted.listing_fee_paid > 0;
  return jsonb_build_object(
    'ok', true, 'event_id', posted.id, 'status', case when by_staff then 'live' else 'pending' end,
    'fee_paid', posted.listing_fee_paid
  );
exception
  when sqlstate 'PT402' then raise; -- a lack of credits fails here as it does wherever something is paid
  when sqlstate 'PT000' then
    get stacked diagnostics facts = pg_exception_detail;
    return public.refusal(sqlerrm, facts);
end $$;

-- Both run with the owner's rights, as nobody else writes events. The key is the form's own: sent again, it answers with
-- the event that it has posted already. The neighbourhood's name is never stored, nor
-- whether it takes several days: they follow from its id and the dates.
create function public.event_create_scout(
  p_city_id text, p_title text, p_category_id text, p_description text default null, p_tags text[] default '{}',
  p_photos text[] default '{}', p_video_url text default null, p_venue_name text default null,
  p_address text default null, p_neighborhood_id text default null, p_latitude float8 default null,
  p_longitude float8 default null, p_event_date timestamptz default null, p_event_end_date timestamptz default null,
  p_contact_email text default null, p_contact_website text default null, p_social_instagram text default null,
  p_social_facebook text default null, p_social_twitter text default null, p_social_whatsapp text default null,
  p_social_telegram text default null, p_social_youtube text default null, p_google_maps_url text default null,
  p_poster_lat float8 default null, p_poster_lng float8 default null, p_is_multiday boolean default false,
  p_contact_phone text default null, p_neighborhood_name text default null, p_occurrences jsonb default null,
  p_form_key text default null
) returns jsonb language sql security definer set search_path = ''
return (
  select public.add_event('scout', to_jsonb(given), p_occurrences, p_form_key) from (select
    p_city_id as city_id, p_title as title, p_category_id as category_id, p_description as description, p_tags as tags,
    p_photos as photos, p_video_url as video_url, p_venue_name as venue_name, p_address as address,
    p_neighborhood_id as neighborhood_id, p_latitude as latitude, p_longitude as longitude, p_event_date as event_date,
    p_event_end_date as event_end_date, p_contact_email as contact_email, p_contact_website as contact_website,
    p_social_instagram as social_instagram, p_social_facebook as social_facebook, p_social_twitter as social_twitter,
    p_social_whatsapp as social_whatsapp, p_social_telegram as social_telegram, p_social_youtube as social_youtube,
    p_google_maps_url as google_maps_url, p_poster_lat as poster_lat, p_poster_lng as poster_lng,
    array[p_contact_phone] as contact_phones
  ) as given
);

create function public.event_create_owner(
  p_city_id text, p_title text, p_category_id text, p_description text default null, p_tags text[] default '{}',
  p_photos text[] default '{}', p_video_url text default null, p_venue_name text default null,
  p_address text default null, p_neighborhood_id text default null, p_latitude float8 default null,
  p_longitude float8 default null, p_event_date timestamptz default null, p_event_end_date timestamptz default null,
  p_contact_email text default null, p_contact_website text default null, p_social_instagram text default null,
  p_social_facebook text default null, p_social_twitter text default null, p_social_whatsapp text default null,
  p_social_telegram text default null, p_social_youtube text default null, p_google_maps_url text default null,
  p_poster_lat float8 default null, p_poster_lng float8 default null, p_is_multiday boolean default false,
  p_contact_phones text[] default '{}', p_ticket_url text default null, p_ticket_price_text text default null,
  p_ticket_qr_image text default null, p_payment_link text default null, p_upi_id text default null,
  p_registration_url text default null, p_entry_fee_text text default null, p_parking_info text default null,
  p_accessibility_info text default null, p_dress_code text default null, p_age_restriction text default null,
  p_target_gender text default null, p_target_age_buckets text[] default '{}',
  p_target_neighborhoods text[] default '{}', p_target_occupations text[] default '{}',
  p_target_interests text[] default '{}', p_owner_evidence_photos text[] default '{}',
  p_neighborhood_name text default null, p_occurrences jsonb default null, p_form_key text default null,
  p_max_fee_nc integer default null
) returns jsonb language sql security definer set search_path = ''
return (
  select public.add_event('owner', to_jsonb(given), p_occurrences, p_form_key, p_max_fee_nc) from (select
    p_city_id as city_id, p_title as title, p_category_id as category_id, p_description as description, p_tags as tags,
    p_photos as photos, p_video_url as video_url, p_venue_name as venue_name, p_address as address,
    p_neighborhood_id as neighborhood_id, p_latitude as latitude, p_longitude as longitude, p_event_date as event_date,
    p_event_end_date as event_end_date, p_contact_email as contact_email, p_contact_website as contact_website,
    p_social_instagram as social_instagram, p_social_facebook as social_facebook, p_social_twitter as social_twitter,
    p_social_whatsapp as social_whatsapp, p_social_telegram as social_telegram, p_social_youtube as social_youtube,
    p_google_maps_url as google_maps_url, p_poster_lat as poster_lat, p_poster_lng as poster_lng,
    p_contact_phones as contact_phones, p_ticket_url as ticket_url,
    p_ticket_price_text as ticket_price_text, p_ticket_qr_image as ticket_qr_image, p_payment_link as payment_link,
    p_upi_id as upi_id, p_registration_url as registration_url, p_entry_fee_text as entry_fee_text,
    p_parking_info as parking_info, p_accessibility_info as accessibility_info, p_dress_code as dress_code,
    p_age_restriction as age_restriction, p_target_gender as target_gender, p_target_age_buckets as target_age_buckets,
    p_target_neighborhoods as target_neighborhoods, p_target_occupations as target_occupations,
    p_target_interests as target_interests, p_owner_evidence_photos as owner_evidence_photos
  ) as given
);

-- An event's dates that aren't over, to the minute: seconds change nobody's plans.
create function public.coming_dates(p_event_id uuid) returns timestamptz[] language sql stable set search_path = ''
return array(
  select date_trunc('minute', starts_at) from public.event_occurrences
  where event_id = p_event_id and coalesce(ends_at, starts_at + interval '3 hours') > now()
);

-- Tells an event's guests which of the dates that they had planned with are gone, and which have come. One more evening
-- changes nobody's plans. After its end they hear that it goes on.
create function public.tell_new_dates(p_event_id uuid, p_planned timestamptz[], p_was_over boolean default false)
returns void language plpgsql set search_path = '' as $$
declare
  coming constant timestamptz[] := public.coming_dates(p_event_id);
  gone constant timestamptz[] := array(select unnest(p_planned) except select unnest(coming) order by 1);
  added constant timestamptz[] := array(select unnest(coming) except select unnest(p_planned) order by 1);
begin
  perform public.tell_waiting(
    'events', p_event_id, said.type, said.title, said.title_hi,
    concat_ws('; ', 'not on ' || off.en, 'now on ' || new.en), concat_ws('; ', off.hi || ' नहीं', 'अब ' || new.hi)
  )
  from public.spoken_times(gone) as off, public.spoken_times(added) as new, (values
    (coming = '{}', 'event_off', 'This event was called off', 'यह इवेंट रद्द हो गया'),
    (coming <> '{}' and not p_was_over, 'event_moved', 'This event''s dates have changed', 'इस इवेंट की तारीखें बदल गईं'),
    (coming <> '{}' and p_was_over, 'event_moved', 'This event goes on', 'यह इवेंट फिर से हो रहा है')
  ) as said (is_so, type, title, title_hi)
  where is_so and (gone <> '{}' or p_was_over and added <> '{}');
end $$;

-- Replaces the dates that are still to come. Of those that began over 30 minutes ago only one goes that isn't over and has a
-- new time on its day, which ends at four in the morning: an evening that begins late is still one evening. Without any the
-- event is called off, or taken back before it is live. A class that has ended, and what was called off, goes on with new
-- dates for a month; so does the vote that was running then, with the time that it had left. Runs with the owner's rights.
create function public.event_set_occurrences(p_event_id uuid, p_occurrences jsonb) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  event public.city_events;
  dates public.event_occurrences[];
  planned timestamptz[];
begin
  perform public.require_actor(0, 'events');
  select * into event from public.city_events
  where id = p_event_id and case status
    when 'live' then true
    when 'past' then pioneer_id = auth.uid() and coalesce(called_off_at, last_occurrence_end) > now() - interval '30 days'
    else status in ('pending', 'in_review', 'expired_review')
      and (last_occurrence_end > now() or pioneer_id = auth.uid() and called_off_at > now() - interval '30 days')
  end
  for no key update;
  perform public.refuse(case when not found then 'event_not_live' end);
  if event.pioneer_id is distinct from auth.uid() then
    perform public.require_moderator(event.city_id);
    perform public.audit('events', 'set_dates', event.id::text, event.pioneer_id);
  end if;
  dates := case
    -- Again where it is off already, as the answer to the first press can be lost.
    when p_occurrences = '[]' and (event.last_occurrence_end > now() or event.called_off_at is not null) then '{}'
    else public.checked_event_dates(p_occurrences)
  end;
  perform public.refuse('event_not_yours') -- whoever has only told the city of it can't know
  where cardinality(dates) = 0 and event.poster_type = 'scout' and event.status in ('live', 'past')
    and not public.is_moderator(event.city_id);
  planned := public.coming_dates(event.id);
  delete from public.event_occurrences
  where event_id = event.id and (
    starts_at > now() - interval '30 minutes'
    or coalesce(ends_at, starts_at + interval '3 hours') > now() and (
      cardinality(dates) = 0
      or exists (
        select from unnest(dates) as sent
        where date_trunc('minute', sent.starts_at) <> all (planned)
          and public.india_day(sent.starts_at - interval '4 hours') <= public.india_day(event_occurrences.starts_at)
      )
    )
  );
  insert into public.event_occurrences select event.id, starts_at, ends_at from unnest(dates);
  perform public.summarize_event_dates(event.id);
  update public.city_events set
    status = case
      when last_occurrence_end > now() then case
        when status = 'past' then 'live'
        when called_off_at < review_window_end and replaces_id is null then
          case total_votes when 0 then 'pending' else 'in_review' end
        else status
      end
      when status in ('live', 'past') then 'past' else 'expired_review'
    end,
    review_window_end = review_window_end
      + case when last_occurrence_end > now() then coalesce(now() - called_off_at, '0') else '0' end,
    ended_at = case when last_occurrence_end <= now() then now() end,
    called_off_at = case when cardinality(dates) = 0 then coalesce(called_off_at, now()) end
  where id = event.id;
  perform public.tell_new_dates(event.id, planned, event.status = 'past') where event.status in ('live', 'past');
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

grant execute on function public.event_create_scout, public.event_create_owner, public.event_set_occurrences
to authenticated;
