-- There are two blocks. The friendship's ends it (`friendships.blocked_by`). This one works between any two people and
-- keeps their friendship. Either stops messages and friend requests both ways.
create table public.chat_blocks (
  blocker_id uuid not null references public.profiles on delete cascade,
  blocked_id uuid not null references public.profiles on delete cascade,
  created_at timestamptz not null default now(),
  check (blocker_id <> blocked_id),
  primary key (blocker_id, blocked_id)
);
create index on public.chat_blocks (blocked_id);
alter table public.chat_blocks enable row level security;

create function public.has_blocked(p_blocker uuid, p_other uuid) returns boolean language sql stable set search_path = ''
return exists (select from public.chat_blocks where blocker_id = p_blocker and blocked_id = p_other)
  or coalesce((public.friendship_between(p_blocker, p_other)).blocked_by = p_blocker, false);

create function public.blocked_between(p_one uuid, p_other uuid) returns boolean language sql stable set search_path = ''
return public.has_blocked(p_one, p_other) or public.has_blocked(p_other, p_one);

-- Between whom and the caller there is a block, of either kind, and whether it is theirs.
create view public.my_blocks as
select blocker_id as person_id, true as is_theirs from public.chat_blocks where blocked_id = (select auth.uid())
union all select blocked_id, false from public.chat_blocks where blocker_id = (select auth.uid())
union all
select case requester_id when (select auth.uid()) then addressee_id else requester_id end, blocked_by <> (select auth.uid())
from public.friendships where status = 'blocked' and (select auth.uid()) in (requester_id, addressee_id);

create function public.blocked_people() returns uuid[] language sql stable set search_path = ''
return array(select person_id from public.my_blocks);

-- Whose comments the caller doesn't read. Staff read all. The policies of `keeps_comments` ask it once for all rows.
create view private.unread_people as
select person_id from public.my_blocks
where not exists (select from public.profiles where id = (select auth.uid()) and (is_admin or is_moderator));
grant select on private.unread_people to anon, authenticated;

-- What the caller has bought that is open now: nothing of who has blocked them since. Modules ask here, not `item_unlocks`.
create view public.my_unlocks as
select module, kind, item_id, expires_at from public.item_unlocks
where user_id = (select auth.uid()) and is_active and expires_at > now()
  and (owner_id in (select person_id from public.my_blocks where is_theirs)) is not true;

-- Whether the caller may write to somebody outside of a chat: ask, comment, apply, offer or buy a contact. Not where one
-- has blocked the other, nor to who is banned or gone. Null is nobody, such as whoever left a place that others have
-- added. For policies too, so it runs with the owner's rights.
create function public.may_reach(p_person_id uuid) returns boolean language sql stable security definer set search_path = ''
return p_person_id is null or not public.blocked_between(auth.uid(), p_person_id) and exists (
  select from public.profiles as person where id = p_person_id and not is_frozen and public.actor_refusal(person) is null
);
grant execute on function public.may_reach to authenticated;

-- One code for all of it, so that nobody learns of a block by asking. `p_in_public` is for comments that the whole city
-- reads: those go on below what somebody has posted who is banned or on hold now.
create function public.refuse_unreachable(p_person_id uuid, p_in_public boolean default false) returns void
language sql set search_path = ''
return public.refuse(
  case when case when p_in_public then public.blocked_between(auth.uid(), p_person_id) else not public.may_reach(p_person_id) end
    then 'person_unreachable' end,
  'This person can''t be reached.', 403
);

-- These and the procedures of the next files run with the owner's rights: no phone writes the chat's tables itself.
create function public.chat_block_status(p_other uuid) returns jsonb language sql stable security definer set search_path = ''
return jsonb_build_object(
  'i_blocked', public.has_blocked(auth.uid(), p_other), 'blocked_me', public.has_blocked(p_other, auth.uid())
);

-- Everybody whom the caller has blocked, in a chat or as a friend: one list, whose "Unblock" lifts both.
create function public.chat_blocked_people() returns jsonb language sql stable security definer set search_path = ''
return (
  select coalesce(jsonb_agg(jsonb_build_object('blocked_at', blocked_at, 'user', jsonb_build_object(
    'id', id, 'full_name', full_name, 'handle', handle, 'avatar_url', avatar_url, 'home_city_id', home_city_id,
    'verification_level', verification_level
  )) order by blocked_at desc, id), '[]')
  from (
    select blocked_id, max(blocked_at) as blocked_at from (
      select blocked_id, created_at as blocked_at from public.chat_blocks where blocker_id = auth.uid()
      union all
      select case requester_id when auth.uid() then addressee_id else requester_id end, blocked_at
      from public.friendships where blocked_by = auth.uid()
    ) as either group by blocked_id
  ) as blocked join public.profiles on id = blocked_id where not is_deleted
);

-- Unblocking lifts whichever of the two blocks the caller has set.
create function public.chat_block_user(p_other uuid, p_block boolean default true) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  me constant uuid := (public.require_actor(p_on_hold_too => true)).id;
begin
  perform public.refuse(case
    when not exists (select from public.profiles where id = p_other and id <> me) then 'user_unavailable'
  end);
  if p_block then
    insert into public.chat_blocks (blocker_id, blocked_id) values (me, p_other) on conflict do nothing;
  else
    delete from public.chat_blocks where blocker_id = me and blocked_id = p_other;
    update public.friendships set status = 'declined', blocked_by = null, blocked_at = null, updated_at = now()
    where blocked_by = me and p_other in (requester_id, addressee_id);
  end if;
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create table public.chat_reports (
  id uuid primary key default gen_random_uuid(),
  module text not null references public.chat_kinds,
  thread_id uuid not null,
  message_id uuid,
  -- As it read when it was reported: its sender can still edit or delete it.
  message_text text,
  reporter_id uuid references public.profiles on delete set null,
  reported_id uuid references public.profiles on delete set null,
  city_id text references public.cities,
  -- Whether it can slow the reported person. They must have written there; and who only answers can't be made a suspect by
  -- accounts that cost nothing: whoever wrote first, or asked to be friends, needs a checked ID. A deal is no help, as a
  -- seller or worker says yes to anybody.
  is_weighty boolean not null default true,
  reason_code text not null check (reason_code ~ '^[a-z_]{1,40}$'),
  reason_text text check (length(reason_text) <= 1000),
  status text not null default 'open' check (status in ('open', 'reviewing', 'escalated', 'resolved', 'dismissed')),
  resolution_text text,
  decided_at timestamptz,
  decided_by uuid references public.profiles on delete set null,
  created_at timestamptz not null default now()
);
create index on public.chat_reports (module, thread_id);
create index on public.chat_reports (reported_id, created_at);
create index on public.chat_reports (city_id);
create index on public.chat_reports (decided_by);
create index on public.chat_reports (reporter_id);
-- A report sent twice is one.
create unique index on public.chat_reports (reporter_id, module, thread_id, reason_code, message_id) nulls not distinct
  where status = 'open' and reporter_id is not null;
alter table public.chat_reports enable row level security;
grant select on public.chat_reports to authenticated;
create policy "Admins read chat reports, but for those of them" on public.chat_reports for select to authenticated
  using ((select public.is_admin()) and reported_id is distinct from (select auth.uid()));

-- Whom it is about is taken from the thread, whatever `p_reported_id` says.
create function public.chat_report(
  p_module text, p_reason_code text, p_reported_id uuid default null, p_thread_id uuid default null,
  p_message_id uuid default null, p_reason_text text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  me public.profiles;
  seat public.chat_seat;
  has_asked_for_it boolean;
begin
  me := public.require_actor(p_on_hold_too => true);
  perform public.limit_day('reports', 20);
  seat := public.chat_require_seat(p_module, p_thread_id);
  perform public.chat_require_in_thread(p_module, p_thread_id, p_message_id);
  perform public.refuse(case when coalesce(p_reason_code, '') !~ '^[a-z_]{1,40}$' then 'invalid_reason' end);
  has_asked_for_it := case p_module
    when 'friend' then (public.friendship_between(me.id, seat.partner_id)).requester_id is not distinct from me.id
    else public.has_joined(p_module, p_thread_id, me.id)
  end;
  insert into public.chat_reports (
    module, thread_id, message_id, message_text, reporter_id, reported_id, city_id, is_weighty, reason_code, reason_text
  ) values (
    p_module, p_thread_id, p_message_id, (public.chat_find_message(p_module, p_message_id)).body, me.id, seat.partner_id,
    me.home_city_id,
    public.chat_last_word(p_module, p_thread_id, seat.partner_id) is not null
      and (me.verification_level >= 2 or not has_asked_for_it),
    p_reason_code, nullif(left(trim(p_reason_text), 1000), '')
  )
  on conflict (reporter_id, module, thread_id, reason_code, message_id) where status = 'open' and reporter_id is not null
  do update set
    reason_text = coalesce(excluded.reason_text, chat_reports.reason_text),
    is_weighty = excluded.is_weighty or chat_reports.is_weighty;
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- It lapses by time, or a report that nobody decides would slow somebody for ever.
create function public.chat_under_review(p_user_id uuid) returns boolean language sql stable set search_path = ''
return (
  select count(distinct reporter_id) >= public.app_config_number('chat_review_reporters', 3)
  from public.chat_reports
  where reported_id = p_user_id and status in ('open', 'reviewing', 'escalated')
    and is_weighty and public.is_credible_reporter(reporter_id, p_user_id)
    and created_at > now() - public.app_config_number('chat_review_days', 7) * interval '1 day'
);

-- Only of somebody with whom the caller has a thread: that an account has been reported is not for everybody.
create function public.chat_partner_trust(p_user uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  counter regproc;
  counted integer;
  deals integer := 0;
begin
  if not exists (select from public.chat_kinds, public.chat_seats(kind) where partner_id = p_user) then
    return public.refusal('not_participant');
  end if;
  for counter in select deal_count from public.chat_kinds where deal_count is not null loop
    execute format('select %s($1)', counter) into counted using p_user;
    deals := deals + coalesce(counted, 0);
  end loop;
  return (
    select jsonb_build_object(
      'ok', true, 'joined_at', created_at, 'deals_completed', deals, 'verification_level', least(verification_level, 2),
      'under_review', public.chat_under_review(id), 'is_banned', is_banned
    )
    from public.profiles where id = p_user
  );
end $$;

-- What `chat-toxicity-score` has found. It is a hint for admins: nothing is hidden and nobody is reported by it.
create table public.chat_findings (
  module text not null references public.chat_kinds,
  message_id uuid not null,
  thread_id uuid not null,
  sender_id uuid references public.profiles on delete set null,
  score numeric not null check (score between 0 and 1),
  found_by text not null check (found_by in ('word_list', 'service')),
  created_at timestamptz not null default now(),
  primary key (module, message_id)
);
create index on public.chat_findings (sender_id);
alter table public.chat_findings enable row level security;
grant select on public.chat_findings to authenticated;
create policy "Admins read what was found in chats" on public.chat_findings for select to authenticated
  using ((select public.is_admin()));

-- The words of one of the caller's own messages, for `chat-toxicity-score`, which calls it with the caller's sign-in.
create function public.chat_own_message(p_module text, p_message_id uuid) returns jsonb
language sql security definer set search_path = ''
return (
  select jsonb_build_object('kind', kind, 'text', body)
  from public.chat_kinds, public.chat_find_message(kind, p_message_id)
  where module = p_module and sender_id = auth.uid() and is_typed and not is_gone
);

-- For the same function, with the secret key.
create function public.chat_add_finding(p_kind text, p_message_id uuid, p_score numeric, p_found_by text) returns void
language sql security definer set search_path = ''
begin atomic
  insert into public.chat_findings (module, message_id, thread_id, sender_id, score, found_by)
  select p_kind, id, thread_id, sender_id, p_score, p_found_by
  from public.chat_find_message(p_kind, p_message_id) where thread_id is not null
  on conflict do nothing;
end;

grant execute on function
  public.chat_blocked_people, public.chat_block_status, public.chat_block_user, public.chat_report, public.chat_partner_trust, public.chat_own_message
to authenticated;
