-- What people suggest for a live event. They read the view `event_enrichments`.
create table public.event_corrections (
  id uuid primary key default gen_random_uuid(),
  event_id uuid not null references public.city_events on delete cascade,
  city_id text not null references public.cities,
  -- Empty when the account is gone.
  enricher_id uuid references public.profiles on delete set null,
  description text check (length(description) <= 2000),
  venue_name text check (length(venue_name) <= 200),
  -- It takes place elsewhere: the old pin and address go.
  has_moved boolean not null default false,
  -- Columns of the event, from its own poster alone.
  contacts jsonb not null default '{}' check (length(contacts::text) <= 15000),
  photos text[] not null default '{}',
  video_url text,
  note text check (length(note) <= 500),
  status text not null default 'pending' check (status in ('pending', 'approved', 'rejected')),
  decided_at timestamptz,
  decided_by uuid references public.profiles on delete set null,
  write_key text default public.write_key(),
  unique (enricher_id, write_key),
  created_at timestamptz not null default now()
);
create index on public.event_corrections (event_id, created_at);
create index on public.event_corrections (city_id, status, created_at);
create index on public.event_corrections (enricher_id);
create index on public.event_corrections (decided_by);
alter table public.event_corrections enable row level security;
select public.keeps_files('public.event_corrections', 'photos', 'video_url');
select public.keeps_words('public.event_corrections', 'note', 'venue_name', 'description');
select public.keeps_comments('public.event_corrections', 'enricher_id', 20);
create trigger follow_item after delete on public.event_corrections
  for each row execute function public.follow_item('events', 'correction');

-- Runs with the owner's rights: a suggested description is sold like the event's own.
create view public.event_enrichments as
select
  correction.id, correction.event_id, correction.enricher_id, enricher.full_name as enricher_name, correction.status,
  correction.note, correction.photos, correction.video_url, correction.description is not null as has_description,
  jsonb_strip_nulls(jsonb_build_object(
    'venue_name', correction.venue_name,
    'has_moved', case when correction.has_moved then true end,
    'description', case when event.has_access or correction.enricher_id = (select auth.uid()) then correction.description end
  )) || case
    -- A null among them is one that is taken off.
    when correction.contacts <> '{}' and (event.has_access or correction.enricher_id = (select auth.uid()))
      then jsonb_build_object('contacts', correction.contacts) else '{}'
  end as updated_info,
  correction.decided_at, correction.created_at, correction.city_id
from public.event_corrections as correction
join public.events as event on event.id = correction.event_id
left join public.profiles as enricher on enricher.id = correction.enricher_id
where (correction.enricher_id in (select person_id from private.unread_people)) is not true;
grant select on public.event_enrichments to authenticated;

-- Embeds a correction's event.
create function public.events(public.event_enrichments) returns setof public.events rows 1
language sql stable -- without a search path, as that of reports
begin atomic
  select * from public.events where id = ($1).event_id;
end;
grant execute on function public.events(public.event_enrichments) to authenticated;

-- Runs with the owner's rights, as people see only their own votes.
create view public.event_enrichment_votes with (security_barrier) as
select review.item_id as enrichment_id, review.reviewer_id as voter_id, review.vote, review.weight as voter_vp
from public.item_reviews as review join public.event_corrections as correction on correction.id = review.item_id
where review.module = 'events' and review.kind = 'correction'
  and ((select public.is_admin()) or correction.city_id = (select public.moderated_city()));
grant select on public.event_enrichment_votes to authenticated;

-- The procedures below run with the owner's rights, as nobody else writes corrections.
create function public.event_enrich(
  p_event_id uuid, p_photos text[] default '{}', p_video_url text default null, p_note text default null,
  p_updated_info jsonb default '{}'
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  person constant public.profiles := public.require_actor(0, 'events');
  event public.city_events;
  changed public.city_events;
  added public.event_corrections;
  contacts jsonb := jsonb_build_object();
  words jsonb;
begin
  -- The lock first, so that of two at once the second finds what the first has written.
  perform from public.city_events where id = p_event_id for no key update;
  select * into added from public.event_corrections where enricher_id = person.id and write_key = public.write_key();
  if found then return jsonb_build_object('ok', true, 'enrichment_id', added.id); end if;
  -- Its poster sees a slip as soon as it is posted.
  select * into event from public.city_events
  where id = p_event_id and (status = 'live' or pioneer_id = person.id and status in ('pending', 'in_review', 'expired_review'));
  perform public.refuse(case
    when not found then 'event_not_live'
    when (
      select count(*) from public.event_corrections where event_id = event.id and enricher_id = person.id and status = 'pending'
    ) >= 3 then 'event_corrections_waiting'
  end);
  perform public.refuse_unreachable(event.pioneer_id, p_in_public => true); -- the event's page shows the note at once
  if event.pioneer_id = person.id and jsonb_typeof(p_updated_info -> 'contacts') = 'object' then
    select coalesce(jsonb_object_agg(key, value), '{}') into contacts
    from jsonb_each(to_jsonb(public.cleaned_event(p_updated_info -> 'contacts')))
    where p_updated_info -> 'contacts' ? key
      and (
        key in (
          'title', 'description', 'tags', 'neighborhood_id', 'venue_name',
          'address', 'latitude', 'longitude', 'google_maps_url', 'contact_phones', 'contact_email', 'contact_website',
          'social_whatsapp', 'social_instagram', 'social_facebook', 'social_telegram', 'social_youtube', 'parking_info',
          'dress_code', 'target_age_buckets', 'target_occupations'
        )
        -- Or a scout could have somebody else's guests pay him.
        or event.poster_type = 'owner'
          and key in ('entry_fee_text', 'ticket_url', 'registration_url', 'payment_link', 'upi_id')
      );
    perform public.refuse(case
      when contacts ? 'title' and coalesce(length(contacts ->> 'title'), 0) < 5 then 'event_title_too_short'
      -- What the table asks of a title, it asks of whoever writes it there: the staff, later.
      when public.is_reserved_name('a ' || (contacts ->> 'title')) then 'name_reserved_in_title'
      when public.has_contact_in_public(contacts ->> 'title') then 'contact_blocked_in_title'
      when contacts ? 'neighborhood_id' and not exists (
        select from public.neighborhoods where id = contacts ->> 'neighborhood_id' and city_id = event.city_id
      ) then 'neighborhood_not_in_city'
    end);
  end if;
  -- Whoever checks them reads these beside the old ones. Here stays only that one is taken away.
  words := p_updated_info || jsonb_strip_nulls(contacts);
  contacts := contacts - array(
    select key from jsonb_each(contacts) where key in ('description', 'venue_name') and value <> 'null'
  );
  insert into public.event_corrections (
    event_id, city_id, enricher_id, has_moved, contacts, description, venue_name, photos, video_url, note
  )
  values (
    event.id, event.city_id, person.id, coalesce(p_updated_info -> 'has_moved' = 'true', false), contacts,
    nullif(left(trim(words ->> 'description'), 2000), ''), nullif(left(trim(words ->> 'venue_name'), 200), ''),
    (public.upload_urls(p_photos, 'event-photos'))[:8], (public.upload_urls(array[p_video_url], 'event-photos'))[1],
    nullif(left(trim(p_note), 500), '')
  )
  returning * into added;
  perform public.refuse(case
    when num_nonnulls(added.description, added.venue_name, added.photos[1], added.video_url, added.note) = 0
      and added.contacts = '{}'
      then 'event_correction_empty'
  end);
  -- The new way to pay waits to be checked. The old one is wrong, and nobody should pay by it meanwhile.
  if contacts ?| '{upi_id,payment_link}' then
    update public.city_events set
      upi_id = case when not contacts ? 'upi_id' then upi_id end,
      payment_link = case when not contacts ? 'payment_link' then payment_link end, updated_at = now()
    where id = event.id returning * into changed;
    perform public.keep_former_details('events', event.id, person.id, to_jsonb(event), to_jsonb(changed));
  end if;
  return jsonb_build_object('ok', true, 'enrichment_id', added.id);
end $$;

-- Locks a correction that waits, for staff of its city.
create function public.waiting_event_correction(p_id uuid) returns public.event_corrections
language plpgsql set search_path = '' as $$
declare
  correction public.event_corrections;
begin
  perform public.require_staff();
  select * into correction from public.event_corrections where id = p_id and status = 'pending' for no key update;
  perform public.refuse(case when not found then 'event_case_decided' end, 'This has been decided already.', 409);
  perform public.require_moderator(correction.city_id);
  perform public.refuse_own_matter(exists (
    select from public.city_events where id = correction.event_id and pioneer_id = auth.uid()
  ));
  return correction;
end $$;

-- The address is sold, so the notice names only the venue.
create function public.tell_new_place(p_event public.city_events) returns void language plpgsql set search_path = '' as $$
begin
  perform public.tell_waiting(
    'events', p_event.id, 'event_moved', 'Check where this event is', 'देख लें कि यह इवेंट कहाँ है',
    concat_ws('. ', p_event.venue_name, 'See its page before you go.'),
    concat_ws('। ', p_event.venue_name, 'जाने से पहले इसका पेज देखें।')
  );
end $$;

-- Merges a correction into its event, or rejects it. Texts replace the event's, photos join them.
create function public.decide_event_correction(p_correction public.event_corrections, p_approved boolean, p_note text)
returns void language plpgsql set search_path = '' as $$
declare
  before constant public.city_events := (select event from public.city_events as event where id = p_correction.event_id);
  event public.city_events;
  corrected constant public.city_events := jsonb_populate_record(before, p_correction.contacts);
  has_moved constant boolean := p_correction.has_moved; -- the old address and pin go
  -- A note alone changes nothing that people see, so nobody earns points by it.
  is_better boolean;
begin
  update public.event_corrections
  set status = case when p_approved then 'approved' else 'rejected' end, decided_at = now(), decided_by = auth.uid()
  where id = p_correction.id;
  update public.city_events set
    title = corrected.title, description = coalesce(p_correction.description, corrected.description, ''),
    tags = corrected.tags, neighborhood_id = corrected.neighborhood_id,
    venue_name = coalesce(p_correction.venue_name, corrected.venue_name),
    target_age_buckets = corrected.target_age_buckets, target_occupations = corrected.target_occupations,
    photos = (photos || array(select photo from unnest(p_correction.photos) as photo where photo <> all (photos)))[:40],
    video_url = coalesce(video_url, p_correction.video_url),
    contact_phones = corrected.contact_phones, contact_email = corrected.contact_email,
    contact_website = corrected.contact_website, social_whatsapp = corrected.social_whatsapp,
    social_instagram = corrected.social_instagram, social_facebook = corrected.social_facebook,
    social_telegram = corrected.social_telegram, social_youtube = corrected.social_youtube,
    parking_info = corrected.parking_info, dress_code = corrected.dress_code,
    entry_fee_text = corrected.entry_fee_text, ticket_url = corrected.ticket_url,
    registration_url = corrected.registration_url, payment_link = corrected.payment_link, upi_id = corrected.upi_id,
    address = case when not has_moved or p_correction.contacts ? 'address' then corrected.address end,
    latitude = case when not has_moved or p_correction.contacts ? 'latitude' then corrected.latitude end,
    longitude = case when not has_moved or p_correction.contacts ? 'latitude' then corrected.longitude end,
    google_maps_url = case when not has_moved or p_correction.contacts ? 'google_maps_url' then corrected.google_maps_url end,
    enricher_count = enricher_count + 1, updated_at = now()
  where id = p_correction.event_id and p_approved;
  select * into event from public.city_events where id = p_correction.event_id;
  is_better := (event.description, event.venue_name, event.photos, event.video_url)
    is distinct from (before.description, before.venue_name, before.photos, before.video_url);

  perform public.tell_new_place(event)
  where event.status = 'live' and p_approved and (p_correction.has_moved or event.venue_name <> before.venue_name);

  perform public.notify_of_event(
    array[event.pioneer_id], event, 'event_corrected',
    ': corrected by somebody else', 'It now says: ' || now_says || '. If that is wrong, correct it.',
    ': किसी और ने सुधार किया', 'अब यह लिखा है: ' || now_says || '। गलत हो तो सुधारें।'
  )
  from (select concat_ws(
    ', ', case when event.venue_name is distinct from before.venue_name then event.venue_name end,
    case when event.description is distinct from before.description then left(event.description, 200) end
  ) as now_says) as changed
  where now_says <> '' and event.poster_type = 'owner' and event.pioneer_id is distinct from p_correction.enricher_id;

  perform public.review_settle('events', p_correction.id, event.city_id, p_approved, 'correction');
  -- Once for an event and person, however many corrections it takes.
  perform public.award_points(
    reviewer_id, 'events', event.id, event.city_id, 'review_enrichment_correct', 3, null, 'correction'
  )
  from public.item_reviews
  where module = 'events' and kind = 'correction' and item_id = p_correction.id and was_correct and (is_better or not p_approved);
  perform public.audit(
    'events', case when p_approved then 'merge_correction' else 'reject_correction' end, p_correction.id::text,
    p_correction.enricher_id, p_note
  );
  perform public.keep_former_details('events', event.id, event.pioneer_id, to_jsonb(before), to_jsonb(event));
  if p_approved then
    perform public.award_points(
      p_correction.enricher_id, 'events', event.id, event.city_id, 'enricher_approved', 20, null, 'correction'
    ) where is_better and p_correction.enricher_id is distinct from event.pioneer_id;
    perform public.notify_of_event(
      array[p_correction.enricher_id], event, 'event_correction_accepted',
      ': your correction was accepted', 'Thank you for helping.', ': आपका सुधार जोड़ दिया गया', 'मदद के लिए धन्यवाद।'
    );
  else
    perform public.notify_of_event(
      array[p_correction.enricher_id], event, 'event_correction_rejected', ': your correction was not accepted',
      coalesce(rtrim(told.en, ' .') || '. ' || missing.en, told.en),
      ': आपका सुधार नहीं जोड़ा गया', coalesce(rtrim(told.hi, ' .।') || '। ' || missing.hi, told.hi)
    )
    from public.reason_or_support(p_note) as told, (
      -- The old way to pay went when the correction was sent.
      select
        'Its page now has no ' || string_agg(way.en, ' or ') || '. Enter the right one under “Change the details”.' as en,
        'इसके पेज पर अब यह नहीं है: ' || string_agg(way.hi, ', ') || '। सही वाला “जानकारी बदलें” में डालें।' as hi
      from (values ('upi_id', 'UPI ID', 'UPI ID'), ('payment_link', 'payment link', 'भुगतान का लिंक')) as way (field, en, hi)
      where p_correction.contacts ->> field is not null and to_jsonb(event) ->> field is null
        and exists (select from public.module_entries where module = 'events' and id = event.id and is_current)
        and not exists (
          select from public.event_corrections where event_id = event.id and status = 'pending' and contacts ->> field is not null
        )
    ) as missing;
  end if;
end $$;

-- An admin's vote settles it: a city without moderators has nobody else to wait for.
create function public.event_mod_vote_enrichment(p_enrichment_id uuid, p_vote text, p_reason text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  correction constant public.event_corrections := public.waiting_event_correction(p_enrichment_id);
  cast_vote constant jsonb := public.review_cast(
    'events', correction.id, correction.enricher_id, correction.city_id,
    (select neighborhood_id from public.city_events where id = correction.event_id), 8, nullif(p_vote, 'unsure'),
    p_reason, 'correction'
  );
  decision constant text := case
    when not public.is_admin() then nullif(cast_vote ->> 'outcome', 'pending_consensus')
    when p_vote = 'approve' then 'approved' else 'rejected'
  end;
begin
  perform public.log_moderator_decision('corrections', correction.id::text, p_vote, correction.city_id);
  if decision is not null then
    perform public.decide_event_correction(
      correction, decision = 'approved',
      case decision when 'rejected' then public.refusal_reasons('events', correction.id, 'correction') else p_reason end
    );
  end if;
  return cast_vote || jsonb_build_object('auto_decided', decision is not null, 'decision', decision);
end $$;

-- 'approve' or 'reject', without waiting for votes.
create function public.admin_event_resolve_enrichment(p_enrichment_id uuid, p_action text, p_admin_note text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  perform public.refuse(
    case when p_action in ('approve', 'reject') is not true then 'event_answer_invalid' end, 'There is no such action.'
  );
  perform public.decide_event_correction(
    public.waiting_event_correction(p_enrichment_id), p_action = 'approve', p_admin_note
  );
  return jsonb_build_object('ok', true);
end $$;

-- Takes a photo or the video off at once, as somebody may be on it who doesn't want to be. As many photos stay as the form
-- asks for. Somebody banned can still do it.
create function public.event_remove_media(p_event_id uuid, p_file text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  event public.city_events;
  kept text[];
begin
  select * into event from public.city_events
  where id = p_event_id and pioneer_id = auth.uid() and status not in ('rejected', 'removed') for no key update;
  kept := array_remove(event.photos, p_file);
  perform public.refuse(case
    when event.id is null then 'event_not_live'
    when kept <> event.photos and cardinality(kept) < (
      select greatest(min_photos, 1) from public.event_categories where id = event.category_id
    ) then 'more_photos_needed'
  end);
  update public.city_events set photos = kept, video_url = nullif(video_url, p_file), updated_at = now() where id = event.id;
  return '{"ok": true}'::jsonb;
exception when sqlstate 'PT400' then return public.refusal(sqlerrm);
end $$;

grant execute on function
  public.event_enrich, public.event_mod_vote_enrichment, public.admin_event_resolve_enrichment, public.event_remove_media
to authenticated;
