-- The PAN that a withdrawal waits for. Both tables are closed, as the applicant gets only the last four characters and
-- not who voted: every procedure here and in 4_pan_review.sql runs with the owner's rights.
create table public.pan_verification_requests (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references public.profiles on delete cascade,
  city_id text not null references public.cities,
  status text not null default 'PENDING' check (status in ('PENDING', 'APPROVED', 'REJECTED')),
  pan_number text not null check (pan_number ~ '^[A-Z]{5}[0-9]{4}[A-Z]$'),
  pan_image_url text not null,
  selfie_image_url text not null,
  name_snapshot text,
  consent boolean not null check (consent),
  device_meta jsonb not null default '{}',
  source text not null default 'withdrawal',
  review_note text,
  decision_source text check (decision_source in ('moderator_consensus', 'admin_decision')),
  created_at timestamptz not null default now(),
  decided_at timestamptz,
  decided_by uuid references public.profiles on delete set null,
  -- The name by which the app reads it.
  submitted_at timestamptz not null generated always as (created_at) stored
);
create unique index on public.pan_verification_requests (user_id) where status <> 'REJECTED';
create unique index on public.pan_verification_requests (pan_number) where status = 'APPROVED';
create index on public.pan_verification_requests (user_id, submitted_at desc);
create index on public.pan_verification_requests (city_id, status, submitted_at);
create index on public.pan_verification_requests (decided_by);
select public.keeps_files('public.pan_verification_requests', 'pan_image_url', 'selfie_image_url');
alter table public.pan_verification_requests enable row level security;

create table public.pan_verification_votes (
  id bigint generated always as identity primary key,
  request_id uuid not null references public.pan_verification_requests on delete cascade,
  moderator_id uuid references public.profiles on delete set null,
  vote text not null check (vote in ('approve', 'reject')),
  note text,
  created_at timestamptz not null default now(),
  unique (request_id, moderator_id)
);
create index on public.pan_verification_votes (moderator_id);
alter table public.pan_verification_votes enable row level security;

create function public.active_moderator_count(p_city_id text, p_but_for uuid default null) returns integer
language sql stable set search_path = ''
return (
  select count(*) from public.profiles as person
  where moderator_city_id = p_city_id and is_moderator and not is_frozen and id is distinct from p_but_for
    and public.actor_refusal(person) is null
);

-- How many votes settle a request. With 0 only an admin can.
create function public.pan_quorum(p_city_id text, p_applicant_id uuid default null) returns integer
language sql stable set search_path = ''
return least(public.active_moderator_count(p_city_id, p_applicant_id), 3);

create function public.pan_tally(
  p_request public.pan_verification_requests,
  out approve_votes integer, out reject_votes integer, out quorum_required integer
) language sql stable set search_path = ''
begin atomic
  select
    count(*) filter (where vote = 'approve'), count(*) filter (where vote = 'reject'),
    public.pan_quorum(p_request.city_id, p_request.user_id)
  from public.pan_verification_votes where request_id = p_request.id;
end;

-- Where somebody's PAN stands: 'NONE', 'PENDING', 'APPROVED' or 'REJECTED', the last with its reason. Always one row.
create function public.pan_status_of(p_user_id uuid, out status text, out note text, out request_id uuid)
language sql stable set search_path = ''
begin atomic
  select coalesce(latest.status, 'NONE'), case latest.status when 'REJECTED' then review_note end, id
  from (select) as always left join (
    select id, request.status, review_note from public.pan_verification_requests as request
    where user_id = p_user_id order by request.status = 'REJECTED', decided_at desc limit 1
  ) as latest on true;
end;

create function public.pan_is_taken(p_pan_number text, p_user_id uuid) returns boolean
language sql stable set search_path = ''
return exists (
  select from public.pan_verification_requests
  where pan_number = p_pan_number and status = 'APPROVED' and user_id <> p_user_id
);

create function public.user_get_my_pan_status() returns jsonb language sql stable security definer set search_path = ''
return (
  select jsonb_build_object(
    'ok', true, 'status', mine.status, 'review_note', mine.note,
    'pan_last4', right(pan_number, 4), 'submitted_at', submitted_at
  ) || to_jsonb(public.pan_tally(request))
  from public.pan_status_of(auth.uid()) as mine
    left join public.pan_verification_requests as request on request.id = mine.request_id
);

create function public.user_submit_pan_verification(
  p_pan_number text, p_pan_image_url text, p_selfie_image_url text, p_consent boolean, p_device_meta jsonb default '{}'
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  pan constant text := upper(trim(coalesce(p_pan_number, '')));
  person public.profiles;
  card_url text;
  selfie_url text;
  new_id uuid;
begin
  -- The lock keeps a second request, and an admin's decision on an earlier one, out until this is through.
  select * into person from public.profiles where id = auth.uid() for no key update;
  perform public.refuse(case
    when auth.uid() is null then 'not_authenticated'
    when person.id is null then 'profile_missing'
    when public.actor_refusal(person) is not null then 'account_blocked'
    when person.verification_level < 2 then 'level2_required'
    when person.home_city_id is null then 'home_city_required'
    when p_consent is not true then 'consent_required'
    when pan !~ '^[A-Z]{5}[0-9]{4}[A-Z]$' then 'invalid_pan'
  end);
  card_url := public.hold_identity_photo(p_pan_image_url, person.home_city_id);
  selfie_url := public.hold_identity_photo(p_selfie_image_url, person.home_city_id);
  perform public.refuse(case
    when card_url is null then 'pan_photo_required'
    when selfie_url is null then 'selfie_required'
    when status = 'PENDING' then 'already_pending'
    when status = 'APPROVED' then 'already_verified'
    when public.pan_is_taken(pan, person.id) then 'pan_already_used'
  end) from public.pan_status_of(person.id);

  insert into public.pan_verification_requests (
    user_id, city_id, pan_number, pan_image_url, selfie_image_url, name_snapshot, consent, device_meta
  ) values (
    person.id, person.home_city_id, pan, card_url, selfie_url, person.full_name, true,
    public.kept_device_meta(p_device_meta)
  )
  returning id into new_id;
  return jsonb_build_object('ok', true, 'request_id', new_id);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

grant execute on function public.user_get_my_pan_status, public.user_submit_pan_verification to authenticated;
