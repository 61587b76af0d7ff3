-- A chat is a thread of one kind: between friends, about a listing, an offer, a rental or a hire. Every chat_ procedure serves all
-- kinds, and knows of each only what `register_chat_kind` (3_registration.sql) has entered here.
create table public.chat_kinds (
  kind text primary key check (kind ~ '^[a-z]+$'),
  -- A view with the columns of `chat_thread`.
  threads regclass not null,
  messages regclass not null,
  thread_column name not null,
  text_column name not null,
  media_column name not null,
  meta_column name not null,
  media_bucket text not null,
  notification_type text not null,
  -- The kind's name in the paths of voice clips and for `chat-toxicity-score`; null where it has neither.
  module text unique,
  -- A function that counts a person's completed deals: (uuid) returns integer.
  deal_count regproc,
  -- Whoever writes there has paid for the other's number, so nothing is kept back until they agree.
  is_paid_for boolean not null default false,
  -- Under whose name the inbox lists its threads, if not its own.
  listed_as text
);
alter table public.chat_kinds enable row level security;

-- What a kind says of each of its threads.
create type public.chat_thread as (
  id uuid, person_a uuid, person_b uuid, a_may_read boolean, b_may_read boolean,
  is_closed boolean, is_agreed boolean, is_deletable boolean,
  -- Whether each has begun the thread, or agreed to something in it, so that its messages are awaited.
  a_has_joined boolean, b_has_joined boolean,
  -- What it is about, such as a listing's title. Nothing that the one who writes could have made up.
  topic text, topic_hi text,
  -- The thread whose row it has in the inbox, mostly its own. Those without one share a row.
  listed_id uuid,
  -- Its time there while nobody has written. Where it is null, the caller doesn't see it before somebody has.
  listed_at timestamptz,
  -- What the inbox says of it in words of the kind's own, such as a status; null where another thread stands for it.
  facts jsonb
);

-- The same as one of its two people sees it.
create type public.chat_seat as (
  thread_id uuid, partner_id uuid, may_read boolean, partner_may_read boolean,
  is_closed boolean, is_agreed boolean, is_deletable boolean
);

-- A message of any kind. `is_typed` is what a person wrote or attached, as against a line or card of the system.
create type public.chat_message as (
  id uuid, thread_id uuid, sender_id uuid, body text, is_typed boolean, is_voice boolean, is_gone boolean,
  reactions jsonb, created_at timestamptz
);

insert into public.app_config (key, value, description) values
  ('chat_edit_window_hours', '24', 'For how long a sender may edit a message'),
  ('chat_review_reporters', '3', 'Open reports by this many people put an account under review and slow its messages'),
  ('chat_review_days', '7', 'For how long an open chat report counts towards that'),
  ('chat_slow_mode_seconds', '60', 'Who is under review sends one message in this time'),
  ('chat_online_minutes', '2', 'How long after the last sign of life somebody counts as online'),
  ('chat_item_link_base', '"https://nuvato.example"', 'How share links begin: these may be sent before a deal is agreed');

create function public.chat_kind(p_kind text) returns public.chat_kinds language plpgsql stable set search_path = '' as $$
declare
  registered public.chat_kinds;
begin
  select * into registered from public.chat_kinds where kind = p_kind;
  perform public.refuse(case when not found then 'unknown_module' end);
  return registered;
end $$;

-- The caller's threads of a kind, or only the one asked for.
create function public.chat_seats(p_kind text, p_thread_id uuid default null) returns setof public.chat_seat
language plpgsql stable set search_path = '' as $$
begin
  return query execute format(
    $query$
      select id, person_b, a_may_read, b_may_read, is_closed, is_agreed, is_deletable
      from %1$s where person_a = $1 and ($2 is null or id = $2)
      union all
      select id, person_a, b_may_read, a_may_read, is_closed, is_agreed, is_deletable
      from %1$s where person_b = $1 and ($2 is null or id = $2)
    $query$,
    (public.chat_kind(p_kind)).threads
  ) using auth.uid(), p_thread_id;
end $$;

-- When somebody last wrote in a thread: a deal's clock counts the days of silence from there. Without a person, either.
create function public.chat_last_word(p_kind text, p_thread_id uuid, p_person_id uuid default null) returns timestamptz
language plpgsql stable set search_path = '' as $$
declare
  registered constant public.chat_kinds := public.chat_kind(p_kind);
  spoken_at timestamptz;
begin
  execute format(
    'select max(created_at) from %s where %I = $1 and sender_id = coalesce($2, sender_id) and message_type = any ($3)',
    registered.messages, registered.thread_column
  ) into spoken_at using p_thread_id, p_person_id, public.chat_typed_types();
  return spoken_at;
end $$;

-- Whether a person has begun a thread, or agreed to something there.
create function public.has_joined(p_kind text, p_thread_id uuid, p_person_id uuid) returns boolean
language plpgsql stable set search_path = '' as $$
declare
  has_joined boolean;
begin
  execute format(
    'select case $2 when person_a then a_has_joined when person_b then b_has_joined end from %s where id = $1',
    (public.chat_kind(p_kind)).threads
  ) into has_joined using p_thread_id, p_person_id;
  return coalesce(has_joined, false);
end $$;

-- Whether they take part: have joined or written in it. Who hasn't is only written to, and must be left in peace by whatever a
-- stranger sends.
create function public.has_taken_part(p_kind text, p_thread_id uuid, p_person_id uuid) returns boolean
language sql stable set search_path = ''
return public.has_joined(p_kind, p_thread_id, p_person_id)
  or public.chat_last_word(p_kind, p_thread_id, p_person_id) is not null;

-- For policies, which ask once a query. Runs with the owner's rights, as nobody reads the kinds' views.
create function public.chat_readable_threads(p_kind text) returns uuid[]
language sql stable security definer set search_path = ''
return array(select thread_id from public.chat_seats(p_kind) where may_read);
grant execute on function public.chat_readable_threads to authenticated;

-- The first line of every procedure about a thread: refuses whoever may not read it.
create function public.chat_require_seat(p_kind text, p_thread_id uuid) returns public.chat_seat
language plpgsql stable set search_path = '' as $$
declare
  seat public.chat_seat;
begin
  perform public.refuse(case when auth.uid() is null then 'auth_required' end, p_status => 401);
  select * into seat from public.chat_seats(p_kind, p_thread_id) where may_read and thread_id = p_thread_id;
  perform public.refuse(case when not found then 'not_participant' end, p_status => 403);
  return seat;
end $$;

create function public.chat_typed_types() returns text[] language sql immutable set search_path = ''
return array['text', 'photo', 'photo_url', 'image', 'voice_note', 'document', 'location'];

-- A message by its id, whoever asks; all null where there is none. With `p_lock` it stays locked.
create function public.chat_find_message(p_kind text, p_message_id uuid, p_lock boolean default false)
returns public.chat_message language plpgsql set search_path = '' as $$
declare
  registered constant public.chat_kinds := public.chat_kind(p_kind);
  stored jsonb;
begin
  execute format(
    'select to_jsonb(stored) from %s as stored where id = $1 %s',
    registered.messages, case when p_lock then 'for no key update' end
  ) into stored using p_message_id;
  return row(
    (stored ->> 'id')::uuid, (stored ->> registered.thread_column)::uuid, (stored ->> 'sender_id')::uuid,
    stored ->> registered.text_column,
    stored ->> 'message_type' = any (public.chat_typed_types())
      and coalesce(stored ->> 'kind', 'text') = any (public.chat_typed_types() || 'voice'::text),
    stored ->> 'kind' is not distinct from 'voice',
    stored ->> 'deleted_at' is not null or (stored ->> 'is_hidden')::boolean,
    stored -> 'reactions', (stored ->> 'created_at')::timestamptz
  )::public.chat_message;
end $$;

-- Replies, pins, notes and reports name only messages of their own thread. No message is fine.
create function public.chat_require_in_thread(p_kind text, p_thread_id uuid, p_message_id uuid) returns void
language sql set search_path = ''
return public.refuse(case
  when p_message_id is not null and (public.chat_find_message(p_kind, p_message_id)).thread_id is distinct from p_thread_id
  then 'not_found'
end);

-- Whether the caller may use the private channel typing-<kind>-<thread>. Runs with the owner's rights, as above.
create function public.chat_may_join(p_topic text) returns boolean language sql stable security definer set search_path = ''
return exists (
  select from public.chat_kinds, unnest(public.chat_readable_threads(kind)) as thread_id
  where p_topic = 'typing-' || kind || '-' || thread_id
);
grant execute on function public.chat_may_join to authenticated;
create policy "The two of a thread see each other type" on realtime.messages for select to authenticated
  using (extension = 'broadcast' and (select public.chat_may_join(realtime.topic())));
create policy "The two of a thread say that they type" on realtime.messages for insert to authenticated
  with check (extension = 'broadcast' and (select public.chat_may_join(realtime.topic())));
