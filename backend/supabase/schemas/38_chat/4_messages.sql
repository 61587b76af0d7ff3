-- Locks a message for a change by the caller. To a stranger it doesn't exist.
create function public.chat_require_message(p_kind text, p_message_id uuid, p_own boolean) returns public.chat_message
language plpgsql set search_path = '' as $$
declare
  message constant public.chat_message := public.chat_find_message(p_kind, p_message_id, p_lock => true);
begin
  perform public.refuse(case
    when message.thread_id is null or message.thread_id <> all (public.chat_readable_threads(p_kind)) then 'not_found'
    when p_own and (message.sender_id is distinct from auth.uid() or not message.is_typed) then 'not_sender'
  end);
  return message;
end $$;

-- Sets columns of a message, each member of `p_columns` one; a name that the kind's table lacks is left out.
create function public.chat_change_message(p_kind text, p_message_id uuid, p_columns jsonb) returns void
language plpgsql set search_path = '' as $$
declare
  messages constant regclass := (public.chat_kind(p_kind)).messages;
begin
  execute format(
    'update %s as stored set (%2$s) = (select %2$s from jsonb_populate_record(stored, $2)) where id = $1',
    messages,
    (
      select string_agg(quote_ident(attname), ', ') from pg_catalog.pg_attribute
      where attrelid = messages and p_columns ? attname
    )
  ) using p_message_id, p_columns;
end $$;

-- Realtime sends rows as they are stored, so what nobody may see any more has to leave the row.
create function public.chat_empty_message(p_kind text, p_message_id uuid, p_marks jsonb) returns void
language sql set search_path = ''
begin atomic
  select public.chat_change_message(p_kind, p_message_id, p_marks || jsonb_build_object(
    text_column, null, media_column, null, meta_column, '{}'::jsonb, 'payload', '{}'::jsonb, 'reactions', '{}'::jsonb
  ))
  from public.chat_kind(p_kind);
  select public.chat_retell(p_message_id, 'This message was deleted.', 'यह संदेश हटा दिया गया।');
end;

create function public.chat_edit_message(p_module text, p_message_id uuid, p_new_text text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  words constant text := btrim(coalesce(p_new_text, ''), E' \t\r\n');
  message public.chat_message;
begin
  message := public.chat_require_message(p_module, p_message_id, p_own => true);
  perform public.refuse(case
    when message.is_gone or message.is_voice then 'not_found'
    when words = '' then 'empty'
    when message.created_at < now() - public.app_config_number('chat_edit_window_hours', 24) * interval '1 hour'
      then 'edit_window_passed'
  end);
  perform public.chat_gate(p_module, message.thread_id, words);
  perform public.chat_change_message(
    p_module, message.id, jsonb_build_object((public.chat_kind(p_module)).text_column, words, 'edited_at', now())
  );
  perform public.chat_retell(message.id, left(words, 140), left(words, 140));
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- The row stays, empty, so that both still see that something stood there.
create function public.chat_delete_message(p_module text, p_message_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  message public.chat_message;
begin
  message := public.chat_require_message(p_module, p_message_id, p_own => true);
  perform public.chat_gate(p_module, message.thread_id);
  if not message.is_gone then
    perform public.chat_empty_message(p_module, message.id, jsonb_build_object('deleted_at', now()));
  end if;
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Adds the caller's reaction, or takes it back.
create function public.chat_react_message(
  p_module text, p_message_id uuid, p_emoji text, p_is_on boolean default null
) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  me constant text := auth.uid();
  message public.chat_message;
  people jsonb;
  reactions jsonb;
begin
  message := public.chat_require_message(p_module, p_message_id, p_own => false);
  perform public.chat_gate(p_module, message.thread_id);
  perform public.refuse(case
    when message.is_gone then 'not_found'
    when coalesce(p_emoji, '') <> all (array['👍', '❤️', '😂', '😮', '🙏', '🔥']) then 'unknown_reaction'
  end);
  people := coalesce(message.reactions -> p_emoji, '[]');
  people := case when coalesce(p_is_on, public.is_repeat() = people ? me) then people - me || to_jsonb(me)
    else people - me end;
  reactions := case people when '[]' then message.reactions - p_emoji
    else message.reactions || jsonb_build_object(p_emoji, people) end;
  perform public.chat_change_message(p_module, message.id, jsonb_build_object('reactions', reactions));
  return jsonb_build_object('ok', true, 'reactions', reactions);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.chat_set_reply(p_module text, p_message_id uuid, p_reply_to uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  message public.chat_message;
begin
  message := public.chat_require_message(p_module, p_message_id, p_own => true);
  perform public.chat_gate(p_module, message.thread_id);
  perform public.refuse(case when message.is_gone or p_reply_to = message.id then 'not_found' end);
  perform public.chat_require_in_thread(p_module, message.thread_id, p_reply_to);
  perform public.chat_change_message(p_module, message.id, jsonb_build_object('reply_to_id', p_reply_to));
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Of the caller's threads the partner's messages: that one, or all of that thread. A screen marks them as read at the
-- same moment, and whoever holds one may wait for another: waiting for them here would be a deadlock. What is read
-- counts as delivered anyway.
create function public.chat_deliver(p_kind text, p_thread_id uuid, p_message_id uuid) returns jsonb
language plpgsql set search_path = '' as $$
declare
  registered constant public.chat_kinds := public.chat_kind(p_kind);
begin
  execute format(
    $query$
      update %1$s set delivered_at = now() where id = any (array(
        select id from %1$s
        where (%2$I = $1 or id = $2) and %2$I = any ($3) and sender_id is distinct from $4 and delivered_at is null
        for no key update skip locked
      ))
    $query$,
    registered.messages, registered.thread_column
  ) using p_thread_id, p_message_id, public.chat_readable_threads(p_kind), auth.uid();
  return jsonb_build_object('ok', true);
end $$;

create function public.chat_mark_delivered(p_module text, p_message_id uuid) returns jsonb
language sql security definer set search_path = '' return public.chat_deliver(p_module, null, p_message_id);

create function public.chat_mark_delivered_all(p_module text, p_thread_id uuid) returns jsonb
language sql security definer set search_path = '' return public.chat_deliver(p_module, p_thread_id, null);

-- The newest messages that hold the words, in the threads that the caller may read.
create function public.chat_search(
  p_query text, p_module text default null, p_thread_id uuid default null, p_limit integer default 50
) returns table (module text, thread_id uuid, message_id uuid, snippet text, created_at timestamptz)
language plpgsql stable security definer set search_path = '' as $$
declare
  sought constant text := lower(trim(p_query));
  of_each_kind constant text := (
    select string_agg(
      format(
        $query$
          select %1$L::text as kind, %3$I as thread_id, id, %4$I as body, created_at from %2$s
          where %3$I = any ((select public.chat_readable_threads(%1$L))::uuid[]) and ($2 is null or %3$I = $2)
            and deleted_at is null and not is_hidden and %4$I <> '[voice message]'
        $query$,
        kind, messages, thread_column, text_column
      ),
      ' union all '
    )
    from public.chat_kinds where kind = coalesce(p_module, kind)
  );
begin
  if length(sought) >= 2 and of_each_kind is not null then
    return query execute format(
      $query$
        select distinct on (created_at, id)
          kind, thread_id, id,
          -- From the start of a word, as a Hindi syllable cut in half can't be drawn.
          case when place <= 40 then left(body, 160)
            else '…' || regexp_replace(substr(body, place - 40, 40), '^\S*\s', '') || substr(body, place, 120) end,
          created_at
        from (%s) as readable, strpos(lower(body), $1) as place
        -- What is said about an offer stands in the enquiry too, and is found once.
        where place > 0 order by created_at desc, id, kind = 'enquiry' limit $3
      $query$,
      of_each_kind
    ) using sought, p_thread_id, greatest(least(p_limit, 100), 0);
  end if;
end $$;

-- The words of messages that staff have hidden.
create table public.chat_hidden_messages (
  module text not null references public.chat_kinds,
  message_id uuid not null,
  thread_id uuid,
  message_text text,
  -- The whole row as it was, with the addresses of its files.
  original jsonb not null,
  hidden_by uuid references public.profiles on delete set null,
  created_at timestamptz not null default now(),
  primary key (module, message_id)
);
create index on public.chat_hidden_messages (hidden_by);
select public.keeps_files('public.chat_hidden_messages', 'original');
alter table public.chat_hidden_messages enable row level security;
grant select on public.chat_hidden_messages to authenticated;
create policy "Admins read what was hidden" on public.chat_hidden_messages for select to authenticated
  using ((select public.is_admin()));

-- For a procedure that has checked the caller's right to moderate. Both people can read `p_reason`.
create function public.chat_hide_message(p_kind text, p_message_id uuid, p_reason text) returns void
language plpgsql set search_path = '' as $$
declare
  message constant public.chat_message := public.chat_find_message(p_kind, p_message_id, p_lock => true);
begin
  if not message.is_gone then
    execute format(
      $query$
        insert into public.chat_hidden_messages (module, message_id, thread_id, message_text, original, hidden_by)
        select $1, id, $3, $4, to_jsonb(stored), auth.uid() from %s as stored where id = $2
      $query$,
      (public.chat_kind(p_kind)).messages
    ) using p_kind, message.id, message.thread_id, message.body;
    perform public.chat_empty_message(p_kind, message.id, jsonb_build_object('is_hidden', true, 'hidden_reason', p_reason));
  end if;
end $$;

grant execute on function
  public.chat_edit_message, public.chat_delete_message, public.chat_react_message, public.chat_set_reply,
  public.chat_mark_delivered, public.chat_mark_delivered_all, public.chat_search
to authenticated;
