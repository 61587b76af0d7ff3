-- Every change of a friendship checks and writes under the row's lock. They run with the owner's rights, since no phone
-- writes `friendships` itself.
create function public.lock_friendship(p_friendship_id uuid) returns public.friendships language sql set search_path = ''
begin atomic
  select friendships from public.friendships
  where id = p_friendship_id and auth.uid() in (requester_id, addressee_id) for update;
end;

create function public.accept_friendship(p_tie public.friendships, p_accepter public.profiles) returns void
language sql set search_path = ''
begin atomic
  update public.friendships set status = 'accepted', accepted_at = now(), updated_at = now() where id = p_tie.id;
  select public.notify(
    p_tie.requester_id, 'social', 'friend_accepted',
    'Friend request accepted', format('You and %s are friends now.', coalesce(p_accepter.full_name, p_accepter.handle)),
    'दोस्ती का अनुरोध मंज़ूर', format('आप और %s अब दोस्त हैं।', coalesce(p_accepter.full_name, p_accepter.handle)),
    jsonb_build_object('deep_link', '/profile/' || p_accepter.id), p_awaited => true
  );
end;

create function public.friendship_send_request(p_addressee_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  me public.profiles;
  other public.profiles;
  tie public.friendships;
begin
  me := public.require_actor();
  -- There may be no row to lock yet, and two requests may cross.
  perform pg_advisory_xact_lock(
    hashtextextended('friendship ' || least(me.id, p_addressee_id) || greatest(me.id, p_addressee_id), 0)
  );
  select * into other from public.profiles where id = p_addressee_id;
  tie := public.lock_friendship((public.friendship_between(me.id, other.id)).id);
  perform public.refuse(case
    when other.id = me.id then 'cannot_befriend_self'
    when public.actor_refusal(other) is not null then 'user_unavailable'
    -- One code for both, so that nobody learns of a block by asking.
    when public.blocked_between(me.id, other.id) then 'friend_requests_closed'
    when tie.status = 'accepted' then 'already_friends'
    when tie.status = 'pending' then case when tie.requester_id = me.id then 'friend_request_pending' end
    when other.friend_request_setting = 'nobody' then 'friend_requests_closed'
  end);

  if tie.status = 'pending' then
    perform public.accept_friendship(tie, me);
    return jsonb_build_object('ok', true, 'friendship_id', tie.id, 'status', 'accepted');
  end if;
  perform public.limit_day('friend_requests', 30);
  insert into public.friendships (requester_id, addressee_id) values (me.id, other.id)
  on conflict (least(requester_id, addressee_id), greatest(requester_id, addressee_id)) do update set
    requester_id = me.id, addressee_id = other.id, status = 'pending', created_at = now(), accepted_at = null,
    updated_at = now()
  returning * into tie;
  -- Once a day, however often the request is withdrawn and sent again.
  perform public.notify(
    other.id, 'social', 'friend_request',
    'New friend request', format('%s wants to be your friend.', coalesce(me.full_name, me.handle)),
    'दोस्ती का नया अनुरोध', format('%s ने आपको दोस्ती का अनुरोध भेजा है।', coalesce(me.full_name, me.handle)),
    '{"deep_link": "/friends/requests"}', p_key => 'friend_request:' || me.id || ':' || public.india_day()
  );
  return jsonb_build_object('ok', true, 'friendship_id', tie.id, 'status', 'pending');
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Whoever has answered a request need not be told of it any more, wherever they did.
create function public.read_answered_request() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  update public.notifications set is_read = true, read_at = now()
  where user_id = new.addressee_id and not is_read and repeat_key like 'friend_request:' || new.requester_id || ':%';
  return null;
end $$;
create trigger read_answered_request after update of status on public.friendships
  for each row when (old.status = 'pending' and new.status <> 'pending') execute function public.read_answered_request();

create function public.friendship_respond(p_friendship_id uuid, p_action text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  me public.profiles;
  tie public.friendships;
begin
  me := public.require_actor(p_on_hold_too => p_action is distinct from 'accept');
  tie := public.lock_friendship(p_friendship_id);
  perform public.refuse(case
    when coalesce(p_action, '') not in ('accept', 'decline', 'block') then 'invalid_action'
    when tie.id is null or tie.status = 'blocked' then 'friendship_not_found'
    when p_action = 'block' then null
    when tie.addressee_id <> me.id then 'not_addressee'
    when tie.status <> 'pending' then 'friend_request_answered'
    when p_action = 'accept' and public.blocked_between(me.id, tie.requester_id) then 'friend_requests_closed'
  end);
  case p_action
    when 'accept' then perform public.accept_friendship(tie, me);
    when 'decline' then update public.friendships set status = 'declined', updated_at = now() where id = tie.id;
    else
      update public.friendships set status = 'blocked', blocked_by = me.id, blocked_at = now(), updated_at = now()
      where id = tie.id;
  end case;
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.friendship_cancel(p_friendship_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  tie constant public.friendships := public.lock_friendship(p_friendship_id);
begin
  perform public.refuse(case
    when tie.id is null then 'Request not found'
    when tie.requester_id <> auth.uid() then 'Not your request'
    when tie.status <> 'pending' then 'Request is no longer pending'
  end);
  -- The conversation of two former friends would go with the row.
  if exists (select from public.friend_conversations where friendship_id = tie.id) then
    update public.friendships set status = 'declined', updated_at = now() where id = tie.id;
  else
    delete from public.friendships where id = tie.id;
  end if;
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.friendship_remove(p_friendship_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  update public.friendships set status = 'declined', accepted_at = null, updated_at = now()
  where id = p_friendship_id and auth.uid() in (requester_id, addressee_id) and status = 'accepted';
  return case when found then jsonb_build_object('ok', true) else public.refusal('not_friends') end;
end $$;

create function public.friendship_unblock(p_friendship_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  tie constant public.friendships := public.lock_friendship(p_friendship_id);
begin
  perform public.refuse(case
    when tie.id is null then 'Friendship not found'
    when tie.status <> 'blocked' then 'User is not blocked'
    when tie.blocked_by <> auth.uid() then 'Only the blocker can unblock'
  end);
  -- The chat's block goes too: the list promises that the other can ask again.
  return public.chat_block_user(case tie.requester_id when auth.uid() then tie.addressee_id else tie.requester_id end, false);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- With the caller's rights, who doesn't see a row by which the other has blocked them.
create function public.friendship_get_status(p_other_user_id uuid) returns jsonb language sql stable set search_path = ''
return coalesce(
  (
    select jsonb_build_object(
      'ok', true, 'status', status,
      'friendship', to_jsonb(tie) || jsonb_build_object('is_requester', requester_id = auth.uid())
    )
    from public.friendships as tie
    where (requester_id, addressee_id) in ((auth.uid(), p_other_user_id), (p_other_user_id, auth.uid()))
  ),
  '{"ok": true, "status": "none"}'
);

grant execute on function
  public.friendship_send_request, public.friendship_respond, public.friendship_cancel, public.friendship_remove,
  public.friendship_unblock, public.friendship_get_status
to authenticated;
