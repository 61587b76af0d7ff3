create table public.friend_conversations (
  id uuid primary key default gen_random_uuid(),
  friendship_id uuid not null unique references public.friendships on delete cascade,
  user_a uuid not null references public.profiles on delete cascade,
  user_b uuid not null references public.profiles on delete cascade,
  created_at timestamptz not null default now()
);
create index on public.friend_conversations (user_a);
create index on public.friend_conversations (user_b);
alter table public.friend_conversations enable row level security;
grant select, insert (friendship_id) on public.friend_conversations to authenticated;
create policy "People see their own conversations" on public.friend_conversations for select to authenticated
  using ((select auth.uid()) in (user_a, user_b));
create policy "Friends open a conversation" on public.friend_conversations for insert to authenticated
  with check ((select auth.uid()) in (user_a, user_b) and (select public.may_act()));

-- Runs with the caller's rights, to whom a stranger's friendship doesn't exist.
create function public.seat_friends() returns trigger language plpgsql set search_path = '' as $$
begin
  select requester_id, addressee_id into new.user_a, new.user_b
  from public.friendships where id = new.friendship_id and status = 'accepted';
  if not found then
    raise exception 'not_friends' using errcode = 'PT403';
  end if;
  return new;
end $$;
create trigger seat_friends before insert on public.friend_conversations
  for each row execute function public.seat_friends();

create table public.friend_messages (
  id uuid primary key default gen_random_uuid(),
  conversation_id uuid not null references public.friend_conversations on delete cascade,
  -- Takes a row out of the list altogether. Deleting for everyone sets `deleted_at` instead, and leaves a placeholder.
  is_deleted boolean not null default false
);

create view public.friend_threads with (security_invoker) as
select
  conversation.id, user_a as person_a, user_b as person_b, true as a_may_read, true as b_may_read,
  status <> 'accepted' as is_closed, true as is_agreed, true as is_deletable,
  true as a_has_joined, true as b_has_joined, null as topic, null as topic_hi,
  conversation.id as listed_id, case status when 'accepted' then conversation.created_at end as listed_at,
  jsonb_build_object('status', case status when 'accepted' then status else 'closed' end) as facts
from public.friend_conversations as conversation join public.friendships on friendships.id = friendship_id;

select public.register_chat_kind(
  'friend', 'public.friend_threads', 'public.friend_messages', 'conversation_id', 'content', 'media_url', 'metadata',
  p_media_bucket => 'rental-evidence', p_notification_type => 'friend_message'
);

create function public.friend_send_message(
  p_conversation_id uuid, p_message_type text default 'text', p_content text default '', p_media_url text default null,
  p_metadata jsonb default '{}', p_message_id uuid default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  return jsonb_build_object('ok', true, 'message', public.chat_send(
    'friend', p_conversation_id, p_message_type, p_content, p_media_url, p_metadata, p_message_id
  ));
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.friend_mark_read(p_conversation_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  return jsonb_build_object('ok', true, 'marked', public.chat_mark_read('friend', p_conversation_id));
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- The preview is read from the newest message and kept nowhere, so it follows every edit and deletion. What former friends
-- have written stays findable; a block looks the same from outside.
create function public.friend_get_conversations() returns jsonb language sql stable security definer set search_path = ''
return (
  select jsonb_build_object('ok', true, 'conversations', coalesce(jsonb_agg(
    jsonb_build_object(
      'id', conversation.id, 'friendship_id', friendship_id, 'created_at', conversation.created_at,
      'other_user', jsonb_build_object('id', friend.id, 'full_name', full_name, 'avatar_url', avatar_url),
      'is_closed', status <> 'accepted',
      'last_message_preview', public.chat_quote(newest.content, newest.metadata), 'last_message_at', newest.created_at,
      'unread_count', (
        select count(*) from public.friend_messages
        where conversation_id = conversation.id and sender_id = friend.id and not is_read
          and deleted_at is null and not friend_messages.is_deleted
      )
    ) order by coalesce(newest.created_at, conversation.created_at) desc
  ), '[]'))
  from public.friend_conversations as conversation
  join public.friendships on friendships.id = friendship_id
  join public.profiles as friend on friend.id = case user_a when auth.uid() then user_b else user_a end
  left join lateral (
    select content, metadata, created_at from public.friend_messages
    where conversation_id = conversation.id and not friend_messages.is_deleted order by created_at desc limit 1
  ) as newest on true
  where auth.uid() in (user_a, user_b) and (status = 'accepted' or newest.created_at is not null)
);

grant execute on function public.friend_send_message, public.friend_mark_read, public.friend_get_conversations
to authenticated;
