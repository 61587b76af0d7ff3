-- What people say should be different about a place, until a moderator has looked at it.
create table public.discover_corrections (
  id uuid primary key default gen_random_uuid(),
  place_id uuid not null references public.places on delete cascade,
  city_id text not null references public.cities,
  corrector_id uuid not null references public.profiles on delete cascade,
  correction_type text not null check (length(correction_type) between 1 and 40),
  updated_fields jsonb not null default '{}'
    check (jsonb_typeof(updated_fields) = 'object' and length(updated_fields::text) <= 10000),
  -- The numbers that stood in the form, none for who hasn't paid to see them. Kept until the decision only.
  corrected_phones text[] not null default '{}',
  new_photos text[] not null default '{}' check (cardinality(new_photos) <= 5),
  new_videos text[] not null default '{}' check (cardinality(new_videos) <= 1),
  correction_note text not null check (length(correction_note) <= 500),
  status text not null default 'pending' check (status in ('pending', 'approved', 'rejected')),
  decided_by uuid references public.profiles on delete set null,
  decided_at timestamptz,
  resolution_note text check (length(resolution_note) <= 2000),
  write_key text default public.write_key(),
  unique (corrector_id, write_key),
  created_at timestamptz not null default now()
);
create index on public.discover_corrections (place_id);
create index on public.discover_corrections (decided_by);
create index on public.discover_corrections (city_id, status, created_at);
alter table public.discover_corrections enable row level security;
select public.keeps_files('public.discover_corrections', 'new_photos', 'new_videos');
grant select on public.discover_corrections to authenticated;
create policy "People see their own corrections, staff those of their city" on public.discover_corrections
  for select to authenticated
  using (corrector_id = (select auth.uid()) or (select public.is_admin()) or city_id = (select public.moderated_city()));

-- Runs with the owner's rights, as it looks at all corrections of the caller.
create function public.discover_submit_correction(
  p_place_id uuid, p_correction_type text, p_updated_fields jsonb default '{}', p_new_photos text[] default '{}',
  p_new_videos text[] default '{}', p_correction_note text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  photos constant text[] := public.upload_urls(p_new_photos, 'discover-photos');
  videos constant text[] := public.upload_urls(p_new_videos, 'discover-photos');
  person public.profiles;
  place public.places;
  waiting uuid[];
  correction public.discover_corrections;
begin
  person := public.require_actor(1);
  select * into place from public.places where id = p_place_id;
  waiting := array(
    select place_id from public.discover_corrections where corrector_id = person.id and status = 'pending'
  );
  perform public.refuse(case
    when place.id is null then 'place_not_found'
    when not public.is_standing(place) then 'place_not_live'
    when coalesce(length(trim(p_correction_note)), 0) < 10 then 'note_too_short'
    when p_updated_fields = '{}' and cardinality(photos || videos) = 0 then 'nothing_to_change'
    -- Its owner needn't wait with what is new meanwhile.
    when (place.poster_type = 'owner' and place.pioneer_id = person.id) is not true and p_place_id = any (waiting)
      then 'already_pending'
    when cardinality(waiting) >= 10 then 'too_many_pending'
  end);
  perform public.limit_day('corrections', 20);
  insert into public.discover_corrections (
    place_id, city_id, corrector_id, correction_type, updated_fields, corrected_phones, new_photos, new_videos,
    correction_note
  )
  values (
    place.id, place.city_id, person.id, p_correction_type, p_updated_fields,
    coalesce((select contact_phones from public.discover_places where id = place.id), '{}'),
    photos, videos, left(trim(p_correction_note), 500)
  )
  on conflict do nothing
  returning * into correction;
  perform public.refuse_lost_phone(public.corrected_place(place, correction), correction);
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- The numbers that a correction changes, each with the one whose place it takes, if there is one. One that was left alone is
-- null.
create function public.changed_phones(correction public.discover_corrections)
returns table (old_phone text, new_phone text) language sql immutable set search_path = ''
begin atomic
  select old_phone, trim(typed #>> '{}')
  from rows from (
    unnest(correction.corrected_phones), jsonb_path_query(correction.updated_fields, '$.contact_phones[*]')
  ) as form (old_phone, typed)
  where trim(typed #>> '{}') = ''
    or public.phone_key(typed #>> '{}') <> '' and trim(typed #>> '{}') is distinct from old_phone;
end;

-- Answers as a correction would have them, of those questions that it may answer. What is emptied goes.
create function public.corrected_answers(p_answers jsonb, p_fields jsonb, p_questions text[]) returns jsonb
language sql immutable set search_path = ''
return (
  select coalesce(jsonb_object_agg(key, value), '{}')
  from jsonb_each(p_answers || (
    select coalesce(jsonb_object_agg(key, value), '{}') from jsonb_each(p_fields)
    where key = any (p_questions) and not value @? '$.** ? (@.type() == "object")'
  ))
  where value <> all (array['null', '""', '[]']::jsonb[])
);

-- A corrected address of a page. What isn't one leaves the old one there.
create function public.corrected_link(p_old text, p_new text) returns text language sql immutable set search_path = ''
return coalesce(public.web_address(p_new), case when p_new <> '' then p_old end);

-- A place as a correction would have it. Texts, days, answers and the numbers that stood in the form are replaced; photos,
-- details and other numbers join those that are there. With `has_moved` the old pin goes, and the neighbourhood is the one
-- that the new address names.
create function public.corrected_place(place public.places, correction public.discover_corrections)
returns public.places language plpgsql stable set search_path = '' as $$
declare
  fields constant jsonb := correction.updated_fields;
  questions constant text[] := array(select key from public.discover_questions where category_id = place.category_id);
  corrected public.places;
begin
  select * into corrected from jsonb_populate_record(place, (
    select coalesce(jsonb_object_agg(key, left(trim(value #>> '{}'), case key
      when 'place_name' then 150 when 'long_description' then 4000 else 500
    end)), '{}')
    from jsonb_each(fields)
    where jsonb_typeof(value) = 'string' and (key <> 'place_name' or length(trim(value #>> '{}')) >= 3) and key in (
      'place_name', 'short_description', 'long_description', 'address', 'street', 'area', 'whatsapp', 'email',
      'website', 'fee_details', 'owner_name', 'social_instagram', 'social_twitter', 'social_facebook', 'social_youtube'
    )
  ));
  corrected.website := public.corrected_link(place.website, corrected.website);
  corrected.social_facebook := public.corrected_link(place.social_facebook, corrected.social_facebook);
  corrected.social_youtube := public.corrected_link(place.social_youtube, corrected.social_youtube);
  corrected.long_description :=
    left(concat_ws(E'\n\n', nullif(corrected.long_description, ''), trim(fields ->> 'additional_details')), 4000);
  if jsonb_typeof(fields -> 'operating_hours') = 'object' then
    corrected.operating_hours := (
      select coalesce(jsonb_object_agg(key, value), '{}')
      from jsonb_each(place.operating_hours || (fields -> 'operating_hours'))
      where jsonb_typeof(value) = case key when 'is24_7' then 'boolean' else 'object' end and length(value::text) <= 100
        and key in ('is24_7', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday')
    );
  end if;
  corrected.contact_data := public.corrected_answers(
    place.contact_data, fields, array(select key from unnest(questions) as key where public.is_contact_answer(key))
  );
  -- A note speaks of the hours beside it.
  corrected.category_data := public.corrected_answers(
    case
      when corrected.operating_hours <> place.operating_hours then place.category_data - 'hours_note'
      else place.category_data
    end,
    fields, array(select key from unnest(questions) as key where not public.is_contact_answer(key)) || array['hours_note']
  );
  if fields -> 'has_moved' = 'true' then
    corrected.geo_lat := null;
    corrected.geo_lng := null;
    corrected.contact_data := corrected.contact_data - array[
      'address', 'full_address', 'fulladdress', 'exact_address', 'google_maps', 'google_maps_link', 'maps_link', 'map_link',
      'location', 'gps'
    ];
    corrected.street := case when fields ? 'street' then corrected.street end;
    select id, name into corrected.neighborhood_id, corrected.area from public.neighborhoods
    where city_id = place.city_id and is_active
      and (strpos(lower(corrected.address), lower(name)) > 0 or strpos(corrected.address, name_hi) > 0)
    order by length(name) desc limit 1;
  end if;
  if jsonb_typeof(fields -> 'tags') = 'array' then
    corrected.tags := public.listed_tags(array(select jsonb_array_elements_text(fields -> 'tags')));
  end if;
  corrected.contact_phones := public.listed_phones(array(
    select coalesce(new_phone, phone)
    from unnest(place.contact_phones) with ordinality as listed (phone, nth)
    left join public.changed_phones(correction) on old_phone = phone
    order by nth
  ) || array(select new_phone from public.changed_phones(correction)));
  corrected.photos := (place.photos || array(
    select url from unnest(correction.new_photos) as url where url <> all (place.photos)
  ))[:40];
  corrected.video_urls := (place.video_urls || array(
    select url from unnest(correction.new_videos) as url where url <> all (place.video_urls)
  ))[:5];
  return corrected;
end $$;

-- A place lists three numbers, and another would get lost.
create function public.refuse_lost_phone(corrected public.places, correction public.discover_corrections) returns void
language sql set search_path = ''
begin atomic
  select public.refuse('phones_full') where exists (
    select from public.changed_phones(correction)
    where new_phone <> '' and public.phone_key(new_phone) <> all (public.phone_keys(corrected.contact_phones))
  );
end;

-- What a correction says, for staff: contacts and answers as they would be, beside what stands there now. Of the hours only the
-- days that it changes, as an earlier one may still wait, and the week where a place isn't open around the clock any more.
create function public.correction_for_staff(correction public.discover_corrections) returns jsonb
language sql stable set search_path = ''
return (
  select coalesce(jsonb_object_agg(key, coalesce(compared, case value when '""' then '"(taken off)"' else value end)), '{}')
  from jsonb_each(correction.updated_fields) left join (
    select field, case
      when field <> 'operating_hours'
        then to_jsonb(concat_ws(' · now: ', coalesce(nullif(new_words, ''), '(taken off)'), nullif(old_words, '')))
      when correction.updated_fields -> field ? 'is24_7' then corrected.operating_hours
    end
    from public.places as place, public.corrected_place(place, correction) as corrected, lateral (values
      ('contact_phones', array_to_string(corrected.contact_phones, ', '), array_to_string(place.contact_phones, ', ')),
      ('whatsapp', corrected.whatsapp, place.whatsapp), ('email', corrected.email, place.email),
      ('website', corrected.website, place.website), ('owner_name', corrected.owner_name, place.owner_name),
      ('social_instagram', corrected.social_instagram, place.social_instagram),
      ('social_facebook', corrected.social_facebook, place.social_facebook),
      ('social_youtube', corrected.social_youtube, place.social_youtube),
      ('social_twitter', corrected.social_twitter, place.social_twitter), ('operating_hours', null, null)
      union all
      select
        key, public.answer_in_words((corrected.category_data || corrected.contact_data) -> key, options),
        public.answer_in_words((place.category_data || place.contact_data) -> key, options)
      from public.discover_questions where category_id = place.category_id
    ) as contact (field, new_words, old_words)
    where place.id = correction.place_id and correction.status = 'pending'
  ) as contact (field, compared) on field = key
);

-- Runs with the owner's rights, as it changes a place.
create function public.admin_discover_resolve_correction(
  p_correction_id uuid, p_resolution text, p_cp_award integer default 5, p_note text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  approved constant boolean := p_resolution = 'approve';
  correction public.discover_corrections;
  before public.places;
  place public.places;
begin
  perform public.require_moderator((select city_id from public.discover_corrections where id = p_correction_id));
  select * into correction from public.discover_corrections where id = p_correction_id for update;
  perform public.refuse(case
    when p_resolution in ('approve', 'reject') is not true then 'invalid_resolution'
    when correction.id is null then 'correction_not_found'
    when correction.status <> 'pending' then 'already_resolved'
    when correction.corrector_id = auth.uid() then 'cannot_review_own'
    -- The newer one has the last word.
    when exists (
      select from public.discover_corrections
      where place_id = correction.place_id and corrector_id = correction.corrector_id and status = 'pending'
        and created_at < correction.created_at
    ) then 'earlier_first'
  end);
  perform public.refuse_own_matter(exists (
    select from public.places where id = correction.place_id and pioneer_id = auth.uid()
  ));
  update public.discover_corrections set
    status = case when approved then 'approved' else 'rejected' end,
    decided_by = auth.uid(), decided_at = now(), resolution_note = left(p_note, 2000), corrected_phones = '{}'
  where id = correction.id;
  perform public.log_moderator_decision('fixes', correction.id::text, p_resolution, correction.city_id);
  perform public.audit(
    'discover', p_resolution || '_correction', correction.id::text, correction.corrector_id, p_note,
    jsonb_build_object('place_id', correction.place_id)
  );

  select * into place from public.places where id = correction.place_id for update;
  if not approved then
    perform public.notify_of_place(
      correction.corrector_id, place, 'discover_correction_rejected',
      ': your correction was not accepted', told.en, ': आपका सुधार मंज़ूर नहीं हुआ', told.hi
    )
    from public.reason_or_support(p_note) as told;
    return jsonb_build_object('ok', true);
  end if;
  before := place;
  place := public.corrected_place(place, correction);
  perform public.refuse_lost_phone(place, correction);
  update public.places set
    place_name = place.place_name, short_description = place.short_description,
    long_description = place.long_description, address = place.address, street = place.street, area = place.area,
    contact_phones = place.contact_phones, whatsapp = place.whatsapp, email = place.email, website = place.website,
    owner_name = place.owner_name, social_instagram = place.social_instagram, social_twitter = place.social_twitter,
    social_facebook = place.social_facebook, social_youtube = place.social_youtube, fee_details = place.fee_details,
    category_data = place.category_data,
    operating_hours = place.operating_hours, geo_lat = place.geo_lat, geo_lng = place.geo_lng,
    contact_data = place.contact_data, neighborhood_id = place.neighborhood_id,
    tags = place.tags, photos = place.photos, video_urls = place.video_urls, updated_at = now()
  where id = place.id;
  -- What the same person has sent since was written beside the old numbers.
  update public.discover_corrections as later set corrected_phones = array(
    select coalesce(new_phone, phone)
    from unnest(later.corrected_phones) with ordinality as form (phone, nth)
    left join public.changed_phones(correction) on old_phone = phone
    order by nth
  )
  where place_id = place.id and corrector_id = correction.corrector_id and status = 'pending';
  perform public.keep_former_details('discover', place.id, place.pioneer_id, to_jsonb(before), to_jsonb(place));
  perform public.notify_of_place(
    correction.corrector_id, place, 'discover_correction_accepted',
    ': your correction was accepted', 'Thank you for keeping it right.', ': आपका सुधार मंज़ूर हुआ', 'सही जानकारी देने के लिए धन्यवाद।'
  );
  -- Customers go by what it says now.
  perform public.notify_of_place(
    place.pioneer_id, place, 'discover_corrected',
    ': corrected by somebody else', 'It now says: ' || now_says || '. If that is wrong, correct it.',
    ': किसी और ने सुधार किया', 'अब यह लिखा है: ' || now_says_hi || '। गलत हो तो सुधारें।'
  )
  from (
    select string_agg(words, ', ') as now_says, string_agg(words_hi, ', ') as now_says_hi
    from (
      select coalesce(nullif(new_words, ''), otherwise), coalesce(nullif(new_words, ''), otherwise_hi)
      from (values
        (
          array_to_string(place.contact_phones, ', '), array_to_string(before.contact_phones, ', '),
          'no phone number', 'कोई फ़ोन नंबर नहीं'
        ),
        ('WhatsApp ' || nullif(place.whatsapp, ''), 'WhatsApp ' || nullif(before.whatsapp, ''), 'no WhatsApp', 'WhatsApp नहीं'),
        (place.email, before.email, 'no email', 'ईमेल नहीं'),
        (place.website, before.website, 'no website', 'वेबसाइट नहीं'),
        (place.social_instagram, before.social_instagram, 'no Instagram', 'Instagram नहीं'),
        (place.social_facebook, before.social_facebook, 'no Facebook', 'Facebook नहीं'),
        (place.social_youtube, before.social_youtube, 'no YouTube', 'YouTube नहीं'),
        (place.social_twitter, before.social_twitter, 'no X', 'X नहीं'),
        (place.owner_name, before.owner_name, 'no owner''s name', 'मालिक का नाम नहीं'),
        (place.address, before.address, 'no address', 'पता नहीं'),
        (place.place_name, before.place_name, null, null),
        (null, case when place.operating_hours <> before.operating_hours then 'others' end, 'new opening hours', 'खुलने का नया समय'),
        (place.category_data ->> 'hours_note', before.category_data ->> 'hours_note', null, null),
        (left(correction.updated_fields ->> 'short_description', 200), null, null, null),
        (left(correction.updated_fields ->> 'long_description', 200), null, null, null),
        (left(correction.updated_fields ->> 'additional_details', 200), null, null, null)
      ) as said (new_words, old_words, otherwise, otherwise_hi)
      where coalesce(new_words, '') <> coalesce(old_words, '')
      union all
      select
        label || ': ' || coalesce(left(public.answer_in_words(answer, options), 200), 'taken off'),
        label_hi || ': ' || coalesce(left(public.answer_in_words(answer, options_hi, 'हाँ', 'नहीं'), 200), 'हटाया गया')
      from public.discover_questions, lateral (values (
        (place.category_data || place.contact_data) -> key, (before.category_data || before.contact_data) -> key
      )) as given (answer, old_answer)
      where category_id = place.category_id and answer is distinct from old_answer
    ) as said (words, words_hi)
  ) as changed
  where now_says <> '' and place.poster_type = 'owner' and place.pioneer_id <> correction.corrector_id;
  -- Points are for what people now see, once for a place and person.
  return jsonb_build_object('ok', true, 'cp_awarded', case when place is distinct from before then public.award_points(
    correction.corrector_id, 'discover', place.id, place.city_id, 'enricher_approved',
    least(greatest(p_cp_award, 0), 5), null, 'correction'
  ) else 0 end);
exception when sqlstate 'PT400' then return public.refusal(sqlerrm); -- who has no right to be here gets an error
end $$;

grant execute on function public.discover_submit_correction, public.admin_discover_resolve_correction to authenticated;
