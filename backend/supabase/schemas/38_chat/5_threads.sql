-- Whether what the caller writes can be read: a seller or owner of a low level has to verify first, and the caller is told.
-- Runs with the owner's rights, as nobody reads the kinds' views.
create function public.chat_partner_may_read(p_module text, p_thread_id uuid) returns boolean
language sql stable security definer set search_path = ''
return coalesce((select partner_may_read from public.chat_seats(p_module, p_thread_id) where thread_id = p_thread_id), true);
grant execute on function public.chat_partner_may_read to authenticated;

create function public.chat_state_get(p_module text, p_thread_id uuid) returns jsonb language sql stable set search_path = ''
return (
  select jsonb_build_object(
    'muted', coalesce(muted, false), 'archived', coalesce(archived, false),
    'pinned_message_id', pinned_message_id, 'last_read_at', last_read_at,
    'partner_may_read', public.chat_partner_may_read(p_module, p_thread_id)
  )
  from (select) as always
  left join public.chat_thread_state on user_id = auth.uid() and module = p_module and thread_id = p_thread_id
);

-- Null leaves a value as it is.
create function public.chat_state_set(
  p_module text, p_thread_id uuid, p_muted boolean default null, p_archived boolean default null,
  p_pinned_message_id uuid default null, p_clear_pin boolean default false, p_mark_read boolean default false
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  -- An enquiry that its seller may not read yet can be muted and put away all the same.
  perform public.refuse(case when not exists (
    select from public.chat_seats(p_module, p_thread_id)
    where thread_id = p_thread_id and (may_read or not coalesce(p_mark_read, false) and p_pinned_message_id is null)
  ) then 'not_participant' end);
  perform public.chat_require_in_thread(p_module, p_thread_id, p_pinned_message_id);
  insert into public.chat_thread_state (user_id, module, thread_id) values (auth.uid(), p_module, p_thread_id)
  on conflict do nothing;
  update public.chat_thread_state
  set
    muted = coalesce(p_muted, muted),
    archived = coalesce(p_archived, archived),
    pinned_message_id = case when p_clear_pin then null else coalesce(p_pinned_message_id, pinned_message_id) end,
    last_read_at = case when p_mark_read then clock_timestamp() else last_read_at end
  where user_id = auth.uid() and module = p_module and thread_id = p_thread_id;
  if p_mark_read then
    perform public.chat_mark_read(p_module, p_thread_id);
  end if;
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create table public.chat_notes (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references public.profiles on delete cascade,
  module text not null references public.chat_kinds,
  thread_id uuid not null,
  message_id uuid,
  title text not null check (length(title) between 1 and 80),
  snapshot text check (length(snapshot) <= 4000),
  created_at timestamptz not null default now()
);
create index on public.chat_notes (user_id, thread_id);
create index on public.chat_notes (module);
alter table public.chat_notes enable row level security;
grant select, delete on public.chat_notes to authenticated;
create policy "Notes are their writer's alone" on public.chat_notes to authenticated using (user_id = (select auth.uid()));

create function public.chat_note_add(
  p_module text, p_thread_id uuid, p_title text, p_message_id uuid default null, p_snapshot text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  note_id uuid;
begin
  perform public.chat_require_seat(p_module, p_thread_id);
  perform public.chat_require_in_thread(p_module, p_thread_id, p_message_id);
  perform public.refuse(case when coalesce(trim(p_title), '') = '' then 'note_title_required' end);
  insert into public.chat_notes (user_id, module, thread_id, message_id, title, snapshot)
  values (auth.uid(), p_module, p_thread_id, p_message_id, left(trim(p_title), 80), left(p_snapshot, 4000))
  returning id into note_id;
  return jsonb_build_object('ok', true, 'id', note_id);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.chat_notes_list(p_module text, p_thread_id uuid)
returns table (id uuid, title text, snapshot text, message_id uuid, created_at timestamptz)
language sql stable set search_path = ''
begin atomic
  select id, title, snapshot, message_id, created_at from public.chat_notes
  where user_id = auth.uid() and module = p_module and thread_id = p_thread_id order by created_at desc;
end;

create function public.chat_notes_count(p_module text, p_thread_id uuid) returns integer
language sql stable set search_path = '' return (select count(*) from public.chat_notes_list(p_module, p_thread_id));

create function public.chat_note_delete(p_note_id uuid) returns jsonb language plpgsql set search_path = '' as $$
begin
  delete from public.chat_notes where id = p_note_id and user_id = auth.uid();
  return jsonb_build_object('ok', found);
end $$;

-- Threads that somebody has taken out of their own inbox. A later message brings one back.
create table public.chat_deletions (
  user_id uuid not null references public.profiles on delete cascade,
  thread_kind text not null references public.chat_kinds,
  thread_id uuid not null,
  deleted_at timestamptz not null default now(),
  primary key (user_id, thread_kind, thread_id)
);
create index on public.chat_deletions (thread_kind, thread_id);
alter table public.chat_deletions enable row level security;
grant select on public.chat_deletions to authenticated;
create policy "People see which threads they have deleted" on public.chat_deletions for select to authenticated
  using (user_id = (select auth.uid()));

-- Also for a thread that its person may not read yet: a finished enquiry must not stay in the inbox for ever.
create function public.chat_thread_deletable(p_thread_kind text, p_thread_id uuid) returns jsonb
language sql stable security definer set search_path = ''
return coalesce(
  (
    select jsonb_build_object(
      'ok', true, 'deletable', is_deletable, 'reason', case when is_deletable then 'ok' else 'chat_not_finished' end
    )
    from public.chat_seats(p_thread_kind, p_thread_id) where thread_id = p_thread_id
  ),
  '{"ok": false, "deletable": false, "reason": "forbidden"}'
);

create function public.chat_delete_for_me(p_thread_kind text, p_thread_id uuid) returns boolean
language plpgsql security definer set search_path = '' as $$
begin
  perform public.refuse(nullif(public.chat_thread_deletable(p_thread_kind, p_thread_id) ->> 'reason', 'ok'));
  insert into public.chat_deletions (user_id, thread_kind, thread_id) values (auth.uid(), p_thread_kind, p_thread_id)
  on conflict (user_id, thread_kind, thread_id) do update set deleted_at = now();
  perform public.chat_clear_notification(p_thread_id);
  return true;
end $$;

create function public.chat_undelete_for_me(p_thread_kind text, p_thread_id uuid) returns boolean
language plpgsql security definer set search_path = '' as $$
begin
  delete from public.chat_deletions where user_id = auth.uid() and thread_kind = p_thread_kind and thread_id = p_thread_id;
  return found;
end $$;

-- Runs with the owner's rights, as nobody reads the table itself.
create function public.chat_presence_ping(p_online boolean default true) returns void
language sql security definer set search_path = ''
begin atomic
  select public.note_presence(id, coalesce(p_online, true)) from public.profiles where id = auth.uid();
end;

-- Whether somebody is there, for a friend and for whoever they have written to themselves; nothing where one has blocked the
-- other. Runs with the owner's rights, to read it.
create function public.chat_presence(p_user uuid) returns jsonb language sql stable security definer set search_path = ''
return (
  select to_jsonb(shown) from public.shown_presence(p_user) as shown
  where not public.blocked_between(auth.uid(), p_user) and (
    (public.friendship_between(auth.uid(), p_user)).status = 'accepted'
    or exists (
      select from public.chat_kinds, public.chat_seats(kind)
      where partner_id = p_user and public.chat_last_word(kind, thread_id, p_user) is not null
    )
  )
);

-- A phone that loses its network or its battery says no goodbye.
create function public.lapse_presence() returns integer language sql set search_path = ''
begin atomic
  with lapsed as (
    update public.presence set is_online = false
    where user_id = any (array(
      select user_id from public.presence
      where is_online and seen_at < now() - public.app_config_number('chat_online_minutes', 2) * interval '1 minute'
      limit 100 for no key update skip locked
    ))
    returning user_id
  )
  select count(*) from lapsed;
end;
insert into public.timed_jobs (name, every) values ('lapse_presence', '1 minute');

grant execute on function
  public.chat_presence, public.chat_state_get, public.chat_state_set, public.chat_note_add, public.chat_notes_list, public.chat_notes_count,
  public.chat_note_delete, public.chat_thread_deletable, public.chat_delete_for_me, public.chat_undelete_for_me,
  public.chat_presence_ping
to authenticated;
