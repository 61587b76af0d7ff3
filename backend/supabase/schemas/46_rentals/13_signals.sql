-- What looks like fraud, for an admin to look at. A signal hides nothing by itself.
create table public.rental_signals (
  id uuid primary key default gen_random_uuid(),
  signal_kind text not null,
  -- The same finding is raised once.
  key text not null,
  unique (signal_kind, key),
  severity integer not null check (severity between 0 and 100),
  user_id uuid references public.profiles on delete set null,
  item_id uuid references public.rental_items on delete cascade,
  request_id uuid references public.rental_requests on delete cascade,
  message_id uuid references public.rental_messages on delete cascade,
  evidence jsonb not null default '{}',
  status text not null default 'open' check (status in ('open', 'reviewed', 'dismissed', 'actioned')),
  action text,
  decided_at timestamptz,
  decided_by uuid references public.profiles on delete set null,
  created_at timestamptz not null default now()
);
create index on public.rental_signals (status, created_at desc);
create index on public.rental_signals (user_id);
create index on public.rental_signals (item_id);
create index on public.rental_signals (request_id);
create index on public.rental_signals (message_id);
create index on public.rental_signals (decided_by);
alter table public.rental_signals enable row level security;

-- Everybody whom a signal concerns: none of them sees or resolves it.
create view public.rental_signal_people as
select signal.id as signal_id, person
from public.rental_signals as signal
left join public.rental_items as item on item.id = signal.item_id
left join public.rental_items as original on original.id = (evidence ->> 'other_item_id')::uuid
left join public.rental_requests as request on request.id = signal.request_id
cross join unnest(array[signal.user_id, item.owner_id, original.owner_id, request.owner_id, request.renter_id]) as person;

create function public.rental_signal_of_finding() returns trigger language plpgsql set search_path = '' as $$
begin
  insert into public.rental_signals (signal_kind, key, severity, user_id, item_id, request_id, message_id, evidence)
  select
    'chat_toxicity', new.message_id, round(new.score * 100), new.sender_id, item_id, id, new.message_id,
    jsonb_build_object('score', new.score, 'found_by', new.found_by)
  from public.rental_requests where id = new.thread_id
  on conflict do nothing;
  return null;
end $$;
create trigger rental_signal_of_finding after insert on public.chat_findings
  for each row when (new.module = 'rental') execute function public.rental_signal_of_finding();

create table public.rental_photo_hashes (
  item_id uuid not null references public.rental_items on delete cascade,
  sha256 text not null check (length(sha256) = 64),
  primary key (item_id, sha256)
);
create index on public.rental_photo_hashes (sha256);
alter table public.rental_photo_hashes enable row level security;

-- For the two edge functions that check photos, which call it with the caller's sign-in: the photos of the caller's own
-- listing. Each call may cost a text service money, hence the limit, for which it runs with the owner's rights.
create function public.rental_own_photos(p_item_id uuid) returns jsonb language sql security definer set search_path = ''
return coalesce(
  public.limit_tries('rental_photo_checks', 60, interval '1 day'),
  (select jsonb_build_object('ok', true, 'photos', photos) from public.rental_items where id = p_item_id and owner_id = auth.uid()),
  '{"ok": false, "error": "not_found"}'
);
grant execute on function public.rental_own_photos to authenticated;

-- For `rental-photo-hash`, with the secret key. The signal is about the later of two listings.
create function public.rental_add_photo_hashes(p_item_id uuid, p_hashes text[]) returns void
language sql security definer set search_path = ''
begin atomic
  insert into public.rental_photo_hashes (item_id, sha256) select p_item_id, unnest(p_hashes) on conflict do nothing;
  insert into public.rental_signals (signal_kind, key, severity, user_id, item_id, evidence)
  select
    'duplicate_photo', later.id || ':' || earlier.id, 70, later.owner_id, later.id,
    jsonb_build_object('other_item_id', earlier.id, 'same_photos', count(*))
  from public.rental_photo_hashes as copy
  join public.rental_photo_hashes as original using (sha256)
  join public.rental_items as later on later.id = copy.item_id
  join public.rental_items as earlier on earlier.id = original.item_id
  where p_item_id in (later.id, earlier.id) and later.owner_id <> earlier.owner_id and later.created_at > earlier.created_at
  group by later.id, earlier.id
  on conflict do nothing;
end;

-- For `rental-ocr-scan`, with the secret key: the text in each photo. The phone number itself is not kept.
create function public.rental_add_phone_signal(p_item_id uuid, p_texts text[]) returns void
language sql security definer set search_path = ''
begin atomic
  insert into public.rental_signals (signal_kind, key, severity, user_id, item_id, evidence)
  select 'phone_in_photo', id, 60, owner_id, id, jsonb_build_object('photo_numbers', photo_numbers)
  from public.rental_items, lateral (
    select array_agg(nth order by nth) as photo_numbers from unnest(p_texts) with ordinality as photo (words, nth)
    where public.without_phone_numbers(words) <> words
  ) as showing
  where id = p_item_id and photo_numbers is not null
  on conflict do nothing;
end;
