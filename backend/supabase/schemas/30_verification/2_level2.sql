-- A document and a selfie, which one moderator of the city or an admin decides once.
create table public.verification_level2_requests (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references public.profiles on delete cascade,
  city_id text not null references public.cities,
  status text not null default 'PENDING' check (status in ('PENDING', 'APPROVED', 'REJECTED')),
  doc1_type text not null check (doc1_type in ('AADHAAR', 'DL')),
  doc1_number text not null check (length(doc1_number) between 1 and 20),
  doc1_image_url text not null,
  selfie_image_url text not null,
  name_from_l1 text,
  address_from_l1 text,
  pincode_from_l1 text,
  consent boolean not null check (consent),
  device_meta jsonb not null default '{}',
  review_note text,
  created_at timestamptz not null default now(),
  decided_at timestamptz,
  decided_by uuid references public.profiles on delete set null,
  -- The names by which the app reads the two times.
  submitted_at timestamptz not null generated always as (created_at) stored,
  reviewed_at timestamptz generated always as (decided_at) stored
);
create unique index on public.verification_level2_requests (user_id) where status = 'PENDING';
create index on public.verification_level2_requests (user_id, submitted_at desc);
create index on public.verification_level2_requests (city_id, status, submitted_at desc);
create index on public.verification_level2_requests (decided_by);
create index on public.verification_level2_requests (doc1_number) where status = 'APPROVED';
select public.keeps_files('public.verification_level2_requests', 'doc1_image_url', 'selfie_image_url');

alter table public.verification_level2_requests enable row level security;

create function public.id_waits(p_user_id uuid) returns boolean language sql stable set search_path = ''
return exists (select from public.verification_level2_requests where user_id = p_user_id and status = 'PENDING');

-- Who is refused has three days to send it again, in which they count as somebody who waits.
create function public.id_in_hand(p_user_id uuid) returns boolean language sql stable set search_path = ''
return exists (
  select from public.verification_level2_requests
  where user_id = p_user_id and (status = 'PENDING' or status = 'REJECTED' and decided_at > now() - interval '3 days')
);

-- Without `decided_by`: the applicant isn't told which neighbour said no.
grant select (
  id, user_id, city_id, status, doc1_type, doc1_number, doc1_image_url, selfie_image_url, name_from_l1, address_from_l1,
  pincode_from_l1, consent, review_note, submitted_at, reviewed_at
) on public.verification_level2_requests to authenticated;
create policy "Applicants and admins see a request, the city's moderators while it waits" on public.verification_level2_requests
  for select to authenticated
  using (
    user_id = (select auth.uid()) or status = 'PENDING' and city_id = (select public.moderated_city())
    or (select public.is_admin())
  );

-- What whoever reviews a request should know of other accounts: 'number_taken' where the same whole Aadhaar number was
-- approved on one, 'phone_shared' where one has given the same mobile number.
create function public.level2_warnings(p_request public.verification_level2_requests) returns text[]
language sql stable set search_path = ''
return array_remove(array[
  case when p_request.doc1_number ~ '^[0-9]{12}$' and exists (
    select from public.verification_level2_requests as other
    where other.doc1_number = p_request.doc1_number and other.status = 'APPROVED' and other.user_id <> p_request.user_id
  ) then 'number_taken' end,
  case when exists (
    select from public.profiles as person join public.profiles as other on other.phone_e164 = person.phone_e164
    where person.id = p_request.user_id and other.id <> person.id
  ) then 'phone_shared' end
], null);

-- A request as the procedures answer it. They all run with the owner's rights, to write the table or to read all of it.
create function public.level2_request_row(p_request public.verification_level2_requests) returns jsonb
language sql stable set search_path = ''
return (
  select to_jsonb(p_request) - array['decided_by', 'device_meta'] || jsonb_build_object(
    'current_verification_level', verification_level,
    'warnings', case when p_request.user_id <> auth.uid() then public.level2_warnings(p_request) else '{}' end,
    'user_handle', handle, 'user_full_name', full_name, 'user_avatar', avatar_url
  )
  from public.profiles where id = p_request.user_id
);

create function public.user_submit_level2_request(
  p_doc1_type text, p_doc1_number text, p_doc1_image_url text, p_selfie_image_url text, p_consent boolean,
  p_device_meta jsonb default '{}'
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  person constant public.profiles := public.require_actor(1, p_staff_too => true);
  document_url constant text := public.hold_identity_photo(p_doc1_image_url, person.home_city_id);
  selfie_url constant text := public.hold_identity_photo(p_selfie_image_url, person.home_city_id);
  request_id uuid;
begin
  if person.verification_level >= 2 then
    perform public.refuse('identity_checked_already', 'Your ID has been checked already.', 409);
  elsif person.home_city_id is null then
    perform public.refuse('home_city_missing', 'Set your home city first.');
  elsif p_consent is not true then
    perform public.refuse('declaration_missing', 'Please accept the declaration to continue.');
  elsif not coalesce(
    case p_doc1_type
      when 'AADHAAR' then p_doc1_number ~ '^[0-9]{1,12}$'
      when 'DL' then length(trim(p_doc1_number)) between 1 and 20
    end,
    false
  ) then
    perform public.refuse('document_number_malformed', 'Check the kind of document and its number.');
  elsif document_url is null or selfie_url is null then
    perform public.refuse('identity_photo_missing', 'Take both photos again.');
  elsif public.is_repeat() then
    return (
      select jsonb_build_object('ok', true, 'request_id', id) from public.verification_level2_requests
      where user_id = person.id order by submitted_at desc limit 1
    );
  end if;

  insert into public.verification_level2_requests (
    user_id, city_id, doc1_type, doc1_number, doc1_image_url, selfie_image_url, name_from_l1, address_from_l1,
    pincode_from_l1, consent, device_meta
  ) values (
    person.id, person.home_city_id, p_doc1_type, trim(p_doc1_number), document_url, selfie_url, person.full_name,
    concat_ws(', ', person.address_line1, person.address_line2, person.address_line3), person.pincode, true,
    public.kept_device_meta(p_device_meta)
  )
  on conflict (user_id) where status = 'PENDING' do nothing
  returning id into request_id;
  if not found then
    perform public.refuse('identity_request_waiting', 'Your request is being reviewed.', 409);
  end if;
  return jsonb_build_object('ok', true, 'request_id', request_id);
end $$;

create function public.user_get_my_level2_latest_request() returns jsonb
language sql stable security definer set search_path = ''
return (
  select public.level2_request_row(request) from public.verification_level2_requests as request
  where user_id = auth.uid() order by submitted_at desc limit 1
);

-- What waits comes oldest first, without the moderator's own request, which is for another to decide. What is decided is
-- for admins: whoever becomes a moderator must not read the papers of everybody ever checked.
create function public.moderator_list_level2_requests(
  p_status text default 'PENDING', p_limit integer default 50, p_offset integer default 0
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_staff();
  return to_jsonb(array(
    select public.level2_request_row(request) from public.verification_level2_requests as request
    where city_id = (select public.queue_city()) and user_id <> auth.uid() and (p_status is null or status = p_status)
      and (status = 'PENDING' or public.is_admin())
    order by case p_status when 'PENDING' then submitted_at end, submitted_at desc, id
    limit least(p_limit, 1000) offset p_offset
  ));
end $$;

create function public.admin_list_level2_requests_v2(
  p_city_id text default null, p_status text default null, p_from_date timestamptz default null,
  p_to_date timestamptz default null, p_search text default null, p_newest_first boolean default true,
  p_limit integer default 200, p_offset integer default 0
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  sought constant text := lower(ltrim(trim(coalesce(p_search, '')), '@'));
begin
  perform public.require_admin();
  return (
    with matching as (
      select request, request.id, submitted_at
      from public.verification_level2_requests as request join public.profiles as person on person.id = user_id
      where (p_city_id is null or request.city_id = p_city_id) and (p_status is null or status = p_status)
        and submitted_at between coalesce(p_from_date, '-infinity') and coalesce(p_to_date, 'infinity')
        and strpos(lower(concat_ws(' ', handle, full_name, name_from_l1, pincode_from_l1, request.id)), sought) > 0
    )
    select jsonb_build_object('total', (select count(*) from matching), 'rows', array(
      select public.level2_request_row(request) from matching
      order by case when not p_newest_first then submitted_at end, submitted_at desc, id
      limit least(p_limit, 1000) offset p_offset
    ))
  );
end $$;

create function public.admin_list_level2_requests(
  p_city_id text default null, p_status text default null, p_newest_first boolean default true,
  p_limit integer default 100, p_offset integer default 0
) returns jsonb language sql stable set search_path = ''
return public.admin_list_level2_requests_v2(
  p_city_id, p_status, p_newest_first => p_newest_first, p_limit => p_limit, p_offset => p_offset
) -> 'rows';

create function public.moderator_decide_level2_request(p_request_id uuid, p_approve boolean, p_note text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  note constant text := nullif(left(trim(p_note), 1000), '');
  outcome constant text := case when p_approve then 'APPROVED' else 'REJECTED' end;
  opens constant jsonb := '{"screen": "VerifyAccount", "focusLevel": 2}'::jsonb;
  request public.verification_level2_requests;
  share_until text;
begin
  select * into request from public.verification_level2_requests where id = p_request_id for update;
  perform public.require_moderator(request.city_id);
  if request.id is null then
    perform public.refuse('application_not_found', 'There is no such request.', 404);
  elsif request.user_id = auth.uid() then
    perform public.refuse('own_application', 'You cannot review your own request.', 403);
  elsif request.status <> 'PENDING' then
    perform public.refuse('application_decided', 'This request has already been decided.', 409);
  end if;

  update public.verification_level2_requests
  set status = outcome, review_note = note, decided_at = now(), decided_by = auth.uid() where id = request.id;
  perform public.seal_identity_photos(request.user_id, request.doc1_image_url, request.selfie_image_url);
  if p_approve then
    update public.profiles set
      verification_level = greatest(verification_level, 2),
      -- Below level 2 an earlier document counts for nothing: its approval was taken back.
      aadhaar_verified_at =
        case when request.doc1_type = 'AADHAAR' then now() when verification_level >= 2 then aadhaar_verified_at end,
      dl_verified_at = case when request.doc1_type = 'DL' then now() when verification_level >= 2 then dl_verified_at end
    where id = request.user_id;
    perform public.pay_level_bonus(request.user_id, 2);
    perform public.notify(
      request.user_id, 'account_security', 'level2_approved',
      'You are at Level 2', coalesce(note, 'Your ID has been checked. You can now rent things, post city news and withdraw what you earn.'),
      'आप लेवल 2 पर हैं', coalesce(note, 'आपकी ID की जाँच पूरी हुई। अब आप किराये का लेन-देन कर सकते हैं, शहर की खबर डाल सकते हैं और अपनी कमाई निकाल सकते हैं।'), opens
    );
  else
    -- The page that it opens has the note. That the share of a month that is over hangs on the next try stands here alone.
    select to_char(public.india_time(min(public.claim_end(month_key))) - interval '1 day', 'DD/MM/YYYY') into share_until
    from public.profiles as person, public.open_shares(person) where person.id = request.user_id and status = 'refused';
    perform public.notify(
      request.user_id, 'account_security', 'level2_rejected',
      'Your ID was not approved', coalesce(
        'To get your share of the rewards, send it again by ' || share_until || '.' || coalesce(E'\n' || note, ''), note,
        'You can send your document and selfie again.'
      ),
      'आपकी ID मंज़ूर नहीं हुई', coalesce(
        'रिवॉर्ड का अपना हिस्सा पाने के लिए ' || share_until || ' तक ID फिर से भेजें।' || coalesce(E'\n' || note, ''), note,
        'आप दस्तावेज़ और सेल्फ़ी फिर से भेज सकते हैं।'
      ), opens
    );
  end if;
  perform public.audit('verification', 'level2_' || lower(outcome), request.id::text, request.user_id, note);
  perform public.log_moderator_decision('verify', request.id::text, lower(outcome), request.city_id);
  return jsonb_build_object('ok', true, 'status', outcome);
end $$;

-- The words of a name as they sound, and by their consonants alone, so that थॉमस is "Thomas" and फ़रहीन "Farheen". Nobody hears
-- the g of "Singh". Initials tell nothing.
create function public.name_sounds(p_name text) returns text[] language plpgsql immutable set search_path = '' as $$
begin
  return array(
    select heard from (
      select unnest(array[sound, regexp_replace(translate(lower(sound), 'aeiouyh', ''), '[sn]$', '')]) as heard
      from unnest(public.search_sounds(
        regexp_split_to_array(
          regexp_replace(replace(lower(trim(p_name)), '़', ''), '\msingh\M', 'sinh', 'g'), '[^[:alnum:]\u0900-\u097f]+'
        )
      )) as sound
    ) as words where length(heard) > 1
  );
end $$;

-- "Verified" vouches for the name that was checked. From level 2 on, a new one must share a word with it, in either script: a
-- new surname passes, a bank's officer doesn't. Runs with the owner's rights, to read what was checked.
create function public.keep_checked_name() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  checked constant text[] := public.name_sounds(coalesce((
    select name_from_l1 from public.verification_level2_requests
    where user_id = new.id and status = 'APPROVED' order by submitted_at desc limit 1
  ), old.full_name));
begin
  perform public.refuse(
    case when checked <> '{}' and not checked && public.name_sounds(new.full_name) then 'name_was_checked' end,
    'Your ID shows another name. Keep at least a part of it, or write to support.'
  );
  return new;
end $$;
create trigger keep_checked_name before update of full_name on public.profiles for each row
  when (old.verification_level >= 2 and new.full_name is distinct from old.full_name and auth.uid() = new.id)
  execute function public.keep_checked_name();

create function public.admin_decide_level2_request(p_request_id uuid, p_approve boolean, p_note text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return public.moderator_decide_level2_request(p_request_id, p_approve, p_note);
end $$;

grant execute on function
  public.user_submit_level2_request, public.user_get_my_level2_latest_request, public.moderator_list_level2_requests,
  public.moderator_decide_level2_request, public.admin_list_level2_requests, public.admin_list_level2_requests_v2,
  public.admin_decide_level2_request
to authenticated;
