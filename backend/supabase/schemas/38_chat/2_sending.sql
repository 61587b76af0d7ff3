-- What each person keeps about a thread.
create table public.chat_thread_state (
  user_id uuid not null references public.profiles on delete cascade,
  module text not null references public.chat_kinds,
  thread_id uuid not null,
  muted boolean not null default false,
  archived boolean not null default false,
  pinned_message_id uuid,
  last_read_at timestamptz,
  primary key (user_id, module, thread_id)
);
create index on public.chat_thread_state (module, thread_id);
alter table public.chat_thread_state enable row level security;
grant select on public.chat_thread_state to authenticated;
create policy "People see what they keep about their threads" on public.chat_thread_state for select to authenticated
  using (user_id = (select auth.uid()));

-- The gate of everything that a person writes into a thread; `p_text` is what the other will read. A module's own
-- procedures call it too, where they carry a person's words. Who is on hold still talks about a deal that is under way.
create function public.chat_gate(p_kind text, p_thread_id uuid, p_text text default null) returns public.chat_seat
language plpgsql set search_path = '' as $$
declare
  registered constant public.chat_kinds := public.chat_kind(p_kind);
  seat constant public.chat_seat := public.chat_require_seat(p_kind, p_thread_id);
begin
  perform public.require_actor(p_on_hold_too => seat.is_agreed and registered.deal_count is not null);
  perform public.refuse(case
    when public.blocked_between(auth.uid(), seat.partner_id) then 'chat_blocked'
    when seat.is_closed or seat.partner_id is null then 'chat_closed'
    when length(p_text) > 4000 then 'message_too_long'
    when not (seat.is_agreed or registered.is_paid_for) and public.has_contact(p_text) then 'contact_blocked'
  end);
  return seat;
end $$;

-- The lock lets one sender's messages pass one by one, so that two at once neither slip through slow mode nor both stay
-- unread in the bell.
create function public.chat_pace() returns void language plpgsql set search_path = '' as $$
declare
  messages regclass;
  too_soon boolean;
begin
  perform pg_advisory_xact_lock(hashtextextended('chat sender ' || auth.uid(), 0));
  if public.chat_under_review(auth.uid()) then
    for messages in select chat_kinds.messages from public.chat_kinds loop
      execute format(
        'select exists (select from %s where sender_id = $1 and created_at > $2 and message_type = any ($3))', messages
      ) into too_soon using
        auth.uid(), now() - public.app_config_number('chat_slow_mode_seconds', 60) * interval '1 second',
        public.chat_typed_types();
      perform public.refuse(case when too_soon then 'slow_mode' end, p_status => 429);
    end loop;
  end if;
end $$;

-- What a thread is about, in English and Hindi.
create function public.chat_topic(p_kind text, p_thread_id uuid, out topic text, out topic_hi text)
language plpgsql stable set search_path = '' as $$
begin
  execute format('select topic, coalesce(topic_hi, topic) from %s where id = $1', (public.chat_kind(p_kind)).threads)
  into topic, topic_hi using p_thread_id;
end $$;

-- The one notice of a thread in which the receiver has no part yet: who writes about what, in none of the sender's words,
-- as anybody can write to anybody. Later messages only wait in the inbox.
create function public.chat_tell_stranger(
  p_person_id uuid, p_type text, p_sender text, p_topic text, p_topic_hi text, p_action jsonb, p_thread text
) returns void language sql set search_path = ''
begin atomic
  select public.notify(
    p_person_id, 'chat', p_type,
    case when p_sender is null then 'New message' else coalesce(public.name_for_strangers(), 'Somebody') end,
    'A message about: ' || p_topic || case when p_sender is null then '. Verify your account to read it.' else '' end,
    case when p_sender is null then 'नया संदेश' else coalesce(public.name_for_strangers(), 'किसी ने लिखा है') end,
    'इस बारे में संदेश: ' || p_topic_hi || case when p_sender is null then '। पढ़ने के लिए अकाउंट वेरिफ़ाई करें।' else '' end,
    p_action, p_thread, p_key => 'first:' || p_thread
  );
end;

-- Tells the partner of a new message, unless the thread is muted. Who has a part in the thread waits for each of them; the
-- newest stands for all that are unread. Who may not read the thread yet learns neither words nor name.
create function public.chat_tell(p_kind text, p_seat public.chat_seat, p_message_id uuid, p_text text) returns void
language plpgsql set search_path = '' as $$
declare
  link constant text := '/chat/' || p_kind || '/' || p_seat.thread_id;
  type constant text := (public.chat_kind(p_kind)).notification_type;
  words constant text := case when p_seat.partner_may_read then nullif(left(p_text, 140), '') end;
  sender constant text := (select full_name from public.profiles where id = auth.uid() and p_seat.partner_may_read);
  about record;
begin
  if exists (
    select from public.chat_thread_state
    where user_id = p_seat.partner_id and module = p_kind and thread_id = p_seat.thread_id and muted
  ) then
    return;
  end if;
  if not public.has_taken_part(p_kind, p_seat.thread_id, p_seat.partner_id) then
    about := public.chat_topic(p_kind, p_seat.thread_id);
    perform public.chat_tell_stranger(
      p_seat.partner_id, type, sender, about.topic, about.topic_hi, jsonb_build_object('deep_link', link), link
    );
    return;
  end if;
  perform public.follow_up(public.notify(
    p_seat.partner_id, 'chat', type,
    coalesce(sender, 'New message'),
    case when p_seat.partner_may_read then coalesce(words, 'You have a new message.') else 'Verify your account to read it.' end,
    coalesce(sender, 'नया संदेश'),
    case
      when p_seat.partner_may_read then coalesce(words, 'आपके लिए नया संदेश आया है।')
      else 'इसे पढ़ने के लिए अपना अकाउंट वेरिफ़ाई करें।'
    end,
    jsonb_build_object('deep_link', link, 'chat_message_id', case when words is not null then p_message_id end), link,
    p_awaited => true
  ));
end $$;

-- Puts other words in place of a message's own in the notification that quotes it.
create function public.chat_retell(p_message_id uuid, p_text text, p_text_hi text) returns void
language sql set search_path = ''
begin atomic
  update public.notifications
  set
    body = case when body = translations #>> '{hi,body}' and exists (
      select from public.profiles where id = user_id and preferred_language is distinct from 'en'
    ) then p_text_hi else p_text end,
    translations = jsonb_set(jsonb_set(translations, '{en,body}', to_jsonb(p_text)), '{hi,body}', to_jsonb(p_text_hi))
  where category = 'chat' and action_data ->> 'chat_message_id' = p_message_id::text;
end;
create index on public.notifications ((action_data ->> 'chat_message_id')) where category = 'chat';

-- What a list or a notification quotes of a message: of a shared item its name, in place of its address.
create function public.chat_quote(p_text text, p_metadata jsonb) returns text language sql immutable set search_path = ''
return left(
  coalesce(case when p_metadata ->> 'share' = 'true' then nullif(trim(p_metadata ->> 'name'), '') end, p_text), 140
);

-- Stores a message of the caller's and answers its row. It is the whole body of each kind's own send procedure. A phone
-- that lost the answer sends the same `p_message_id` again, or the same write key, and gets the message that is there.
create function public.chat_send(
  p_kind text, p_thread_id uuid, p_type text, p_text text, p_media_url text default null, p_metadata jsonb default null,
  p_message_id uuid default null
) returns jsonb language plpgsql set search_path = '' as $$
declare
  registered constant public.chat_kinds := public.chat_kind(p_kind);
  message_type constant text := coalesce(nullif(p_type, ''), 'text');
  words constant text := btrim(coalesce(p_text, ''), E' \t\r\n');
  media_url constant text := nullif(p_media_url, '');
  -- Only what a procedure says has Hindi words beside its own: a person's would stand in the inbox, and never in the chat.
  metadata jsonb := case jsonb_typeof(p_metadata) when 'object' then p_metadata - 'content_hi' else '{}' end;
  seat constant public.chat_seat := public.chat_gate(p_kind, p_thread_id, words);
  reply_to constant uuid := substring(metadata ->> 'reply_to_id' from '^[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}$')::uuid;
  message_id constant uuid := coalesce(p_message_id, md5(auth.uid() || public.write_key())::uuid, gen_random_uuid());
  stored jsonb;
begin
  perform pg_advisory_xact_lock(hashtextextended('chat sender ' || auth.uid(), 0)); -- a repeat waits for the first
  -- Whichever thread it is in: it may have moved since, or the two now write elsewhere.
  execute format('select to_jsonb(stored) from %s as stored where id = $1 and sender_id = $2', registered.messages)
  into stored using message_id, auth.uid();
  if stored is not null then return stored; end if;

  perform public.refuse(case
    when message_type <> all (public.chat_typed_types()) then 'message_type_refused'
    when words = '' and media_url is null then 'empty'
    when length(metadata::text) > 4000 then 'message_too_long'
    when media_url is not null and public.upload_urls(array[media_url], registered.media_bucket, true) = '{}'
      then 'attachment_refused'
    -- A shared item's card shows its name, and a location its address.
    when not (seat.is_agreed or registered.is_paid_for)
      and public.has_contact(concat_ws(' | ', metadata ->> 'name', metadata ->> 'address'))
      then 'contact_blocked'
  end);
  perform public.chat_require_in_thread(p_kind, p_thread_id, reply_to);
  perform public.chat_pace();

  if reply_to is null then
    metadata := metadata - 'reply_to_id';
  end if;
  -- A picture on another host would tell that host when the message is read.
  if public.upload_urls(array[metadata ->> 'thumb'], '[\w-]+') = '{}' then
    metadata := metadata - 'thumb';
  end if;
  execute format(
    $query$
      insert into %s as stored (%I, sender_id, message_type, %I, %I, %I, reply_to_id, id)
      values ($1, $2, $3, $4, $5, $6, $7, $8) returning to_jsonb(stored)
    $query$,
    registered.messages, registered.thread_column, registered.text_column, registered.media_column, registered.meta_column
  ) into stored using
    p_thread_id, auth.uid(), message_type, words, media_url,
    jsonb_set(metadata, '{encrypted}', 'false', create_if_missing => false), reply_to, message_id;
  perform public.chat_tell(p_kind, seat, (stored ->> 'id')::uuid, public.chat_quote(words, metadata));
  return stored;
end $$;

-- The one row that a phone inserts itself is a voice message, and it passes the same gate.
create function public.chat_take_voice() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  registered constant public.chat_kinds := public.chat_kind(tg_argv[0]);
  given constant jsonb := to_jsonb(new);
  clip constant jsonb := given -> 'payload';
  seat constant public.chat_seat := public.chat_gate(
    registered.kind, (given ->> registered.thread_column)::uuid, clip ->> 'transcript'
  );
begin
  perform public.refuse(case
    when given ->> 'kind' is distinct from 'voice' or given ->> 'message_type' <> 'text' then 'message_type_refused'
    when public.upload_urls(array[clip ->> 'audio_url'], 'chat-voice/' || registered.module || '/' || seat.thread_id) = '{}'
      then 'attachment_refused'
  end);
  perform public.chat_pace();
  perform public.chat_tell(registered.kind, seat, (given ->> 'id')::uuid, null);
  return jsonb_populate_record(new, jsonb_build_object(
    registered.text_column, '[voice message]',
    'payload', jsonb_build_object(
      'audio_url', clip ->> 'audio_url', 'transcript', clip ->> 'transcript',
      'duration_s', (clip ->> 'duration_s')::numeric(12), 'duration_ms', (clip ->> 'duration_ms')::numeric(12)
    )
  ));
end $$;

-- Whether the caller may add a clip under {module}/{thread}/ of the bucket chat-voice. `file_right` asks.
create function public.may_send_voice(p_module text, p_thread_id text) returns boolean
language sql stable security definer set search_path = ''
return exists (
  select from public.chat_kinds, public.chat_seats(kind)
  where module = p_module and thread_id::text = p_thread_id
    and may_read and not is_closed and not public.blocked_between(auth.uid(), partner_id)
);
grant execute on function public.may_send_voice to authenticated;

-- What is read has been delivered.
create function public.chat_stamp_read() returns trigger language plpgsql set search_path = '' as $$
begin
  new.read_at := coalesce(new.read_at, now());
  new.delivered_at := coalesce(new.delivered_at, now());
  return new;
end $$;

-- Whatever leads to the thread, also by a module's own link: the chat shows the steps of a deal as well.
create function public.chat_clear_notification(p_thread_id uuid) returns void language sql set search_path = ''
begin atomic
  update public.notifications set is_read = true, read_at = now()
  where user_id = auth.uid() and not is_read and deep_link like '%/' || p_thread_id;
end;

-- Marks the partner's messages as read and answers how many: the body of a kind's own procedure for that. It leaves
-- `last_read_at` alone, which the screen still has to read to place its divider.
create function public.chat_mark_read(p_kind text, p_thread_id uuid) returns integer
language plpgsql set search_path = '' as $$
declare
  registered constant public.chat_kinds := public.chat_kind(p_kind);
  marked integer;
begin
  perform public.chat_require_seat(p_kind, p_thread_id);
  -- In the order of their ids, as two phones of one person may do it at the same moment.
  execute format(
    $query$
      update %1$s set is_read = true where id = any (array(
        select id from %1$s where %2$I = $1 and sender_id is distinct from $2 and not is_read order by id for no key update
      ))
    $query$,
    registered.messages, registered.thread_column
  ) using p_thread_id, auth.uid();
  get diagnostics marked = row_count;
  perform public.chat_clear_notification(p_thread_id);
  return marked;
end $$;
