-- Answers, views, comments and the paid contact. The procedures run with the owner's rights, as nobody else writes
-- these tables; so do the triggers that keep an event's counters.

create table public.event_rsvps (
  event_id uuid not null references public.city_events on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  status text not null check (status in ('going', 'interested', 'not_going')),
  updated_at timestamptz not null default now(),
  primary key (event_id, user_id)
);
create index on public.event_rsvps (user_id);
alter table public.event_rsvps enable row level security;
grant select on public.event_rsvps to authenticated;
create policy "People see their own answers" on public.event_rsvps for select to authenticated
  using (user_id = (select auth.uid()));

create function public.count_event_rsvp() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  going constant integer := (new.status = 'going' is true)::integer - (old.status = 'going' is true)::integer;
  interested constant integer :=
    (new.status = 'interested' is true)::integer - (old.status = 'interested' is true)::integer;
begin
  update public.city_events set rsvp_count = rsvp_count + going, interested_count = interested_count + interested
  where id = coalesce(new.event_id, old.event_id) and (going, interested) <> (0, 0);
  return null;
end $$;
create trigger count_event_rsvp after insert or update or delete on public.event_rsvps
  for each row execute function public.count_event_rsvp();

-- 'none' takes the answer back.
create function public.event_rsvp(p_event_id uuid, p_status text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  person constant public.profiles := public.require_actor(0, 'events');
  event public.city_events;
begin
  perform public.refuse(
    case when p_status in ('going', 'interested', 'not_going', 'none') is not true then 'event_answer_invalid' end
  );
  select * into event from public.city_events where id = p_event_id for no key update;
  perform public.refuse(case
    when event.status = 'past' or event.status = 'live' and event.last_occurrence_end <= now() then 'event_over'
    when event.status is distinct from 'live' or event.is_pulled then 'event_not_live'
  end);
  if p_status = 'none' then
    delete from public.event_rsvps where event_id = event.id and user_id = person.id;
  else
    insert into public.event_rsvps (event_id, user_id, status) values (event.id, person.id, p_status)
    on conflict (event_id, user_id) do update set status = excluded.status, updated_at = now();
  end if;
  return (
    select jsonb_build_object('ok', true, 'status', p_status, 'rsvp_count', rsvp_count, 'interested_count', interested_count)
    from public.city_events where id = event.id
  );
end $$;

-- Reminds those who want to go, and those who have saved an event, on the day before: once, as of a daily prayer nobody wants to
-- hear each day, and again where its first date was put off. Who has said so just now knows.
create function public.remind_of_events() returns integer language sql set search_path = ''
return (
  select count(public.notify(
    user_id, 'events', 'event_soon', 'Coming up: ' || title, concat_ws('. ', day.en, venue_name),
    'याद रखें: ' || title, concat_ws('। ', day.hi, venue_name),
    jsonb_build_object('deep_link', '/events/' || id, 'event_id', id), 'event:' || id, p_awaited => true
  ))
  from (
    select distinct event.id, event.title, event.venue_name, event.next_date, guest.user_id
    from public.city_events as event
    join (
      select event_id, user_id, updated_at as since from public.event_rsvps where status <> 'not_going'
      union all
      select item_id, user_id, created_at from public.item_saves where module = 'events'
    ) as guest on event_id = event.id
    join public.profiles as person on person.id = guest.user_id and not person.is_deleted
    where event.status = 'live' and not event.is_pulled and event.next_date between now() and now() + interval '1 day'
      and since < now() - interval '12 hours' and person.id is distinct from event.pioneer_id
      and not exists (
        select from public.event_rsvps as answer
        where answer.event_id = event.id and answer.user_id = person.id and status = 'not_going'
      )
      and not exists (
        select from public.notifications
        where user_id = person.id and group_key = 'event:' || event.id and type = 'event_soon'
          and created_at >= public.india_day_start(event.event_date - interval '1 day')
      )
    limit 100
  ) as coming, public.spoken_times(array[next_date]) as day
);
insert into public.timed_jobs (name, every) values ('remind_of_events', '1 hour');

-- Who has opened an event, or one of its links. Each counts once a person.
create table public.event_visits (
  event_id uuid not null references public.city_events on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  what text not null check (what in ('view', 'ticket', 'phone', 'website')),
  created_at timestamptz not null default now(),
  primary key (event_id, user_id, what)
);
create index on public.event_visits (user_id);
alter table public.event_visits enable row level security;

create function public.count_event_interest() returns trigger language plpgsql security definer set search_path = ''
as $$
declare
  deed constant jsonb := to_jsonb(coalesce(new, old));
  what constant text := coalesce(deed ->> 'what', tg_table_name);
  step constant integer := case tg_op when 'DELETE' then -1 else 1 end;
begin
  update public.city_events set
    view_count = view_count + (what = 'view')::integer,
    ticket_link_clicks = ticket_link_clicks + (what = 'ticket')::integer,
    phone_views = phone_views + (what = 'phone')::integer,
    website_clicks = website_clicks + (what = 'website')::integer,
    share_count = share_count + (what = 'item_shares')::integer,
    save_count = save_count + (what = 'item_saves')::integer * step
  where id = coalesce(deed ->> 'event_id', deed ->> 'item_id')::uuid;
  return null;
end $$;
create trigger count_event_visit after insert on public.event_visits
  for each row execute function public.count_event_interest();
create trigger count_event_save after insert on public.item_saves
  for each row when (new.module = 'events') execute function public.count_event_interest();
create trigger count_event_unsave after delete on public.item_saves
  for each row when (old.module = 'events') execute function public.count_event_interest();
create trigger count_event_share after insert on public.item_shares
  for each row when (new.module = 'events') execute function public.count_event_interest();

create function public.event_record_view(p_event_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  insert into public.event_visits (event_id, user_id, what)
  select id, auth.uid(), 'view' from public.events where id = p_event_id and public.may_act(0, 'events')
  on conflict do nothing;
  return jsonb_build_object('ok', true, 'counted', found);
end $$;

create function public.event_track_click(p_event_id uuid, p_click_type text) returns void
language sql security definer set search_path = ''
begin atomic
  insert into public.event_visits (event_id, user_id, what)
  select id, auth.uid(), p_click_type from public.events
  where id = p_event_id and has_access and p_click_type in ('ticket', 'phone', 'website') and public.may_act(0, 'events')
  on conflict do nothing;
end;

create table public.event_comments (
  id uuid primary key default gen_random_uuid(),
  event_id uuid not null references public.city_events on delete cascade,
  -- Empty when the account is gone.
  author_id uuid references public.profiles on delete set null,
  parent_id uuid references public.event_comments on delete cascade,
  body text not null check (length(body) between 1 and 500),
  like_count integer not null default 0,
  status text not null default 'active' check (status in ('active', 'removed')),
  write_key text default public.write_key(),
  unique (author_id, write_key),
  created_at timestamptz not null default clock_timestamp()
);
create index on public.event_comments (event_id, created_at, id);
create index on public.event_comments (author_id);
create index on public.event_comments (parent_id);
alter table public.event_comments enable row level security;

-- The events whose threads are all open to the caller: `has_access` in a form that is asked once for all comments.
create view private.my_open_events as
select id from public.events where id in (select item_id from public.my_unlocks where module = 'events')
union all select id from public.city_events where pioneer_id = (select auth.uid())
union all select id from public.city_events where city_id = (select public.moderated_city())
union all select id from public.city_events where (select public.is_admin());
grant select on private.my_open_events to anon, authenticated;

-- The first two threads are free to read, with their replies, and all where nothing is sold. Runs with the owner's rights, as
-- a policy can't ask its own table.
create function public.is_free_event_thread(p_event_id uuid, p_thread_id uuid) returns boolean
language sql stable security definer set search_path = ''
return (
  p_thread_id in (
    select id from public.event_comments where event_id = p_event_id and parent_id is null and status = 'active'
    order by created_at, id limit 2
  ) or exists (select from public.city_events where id = p_event_id and not sells_details)
) and exists (select from public.events where id = p_event_id);
grant execute on function public.is_free_event_thread to anon, authenticated;
grant select on public.event_comments to anon, authenticated;
grant update (status) on public.event_comments to authenticated;
create policy "People read their own comments and the threads open to them" on public.event_comments for select
  using (
    author_id = (select auth.uid()) or status = 'active' and (
      event_id in (select id from private.my_open_events) or public.is_free_event_thread(event_id, coalesce(parent_id, id))
    )
  );
create policy "People remove their own comments" on public.event_comments for update to authenticated
  using (author_id = (select auth.uid())) with check (status = 'removed');

-- A removed comment takes its replies along, each of which comes through here itself. They go before the event's row is
-- locked, or two removals in one thread could wait for each other.
create function public.count_event_comment() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  step constant integer := (new.status = 'active')::integer - (old.status = 'active' is true)::integer;
begin
  update public.event_comments set status = 'removed'
  where parent_id = new.id and status = 'active' and new.status = 'removed';
  update public.city_events
  set comment_count = comment_count + step, thread_count = thread_count + step * (new.parent_id is null)::integer
  where id = new.event_id;
  return null;
end $$;
select public.keeps_words('public.event_comments', 'body');
select public.keeps_comments('public.event_comments', 'author_id', 50);
create trigger count_event_comment after insert or update of status on public.event_comments
  for each row execute function public.count_event_comment();

create table public.event_comment_likes (
  comment_id uuid not null references public.event_comments on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  primary key (comment_id, user_id)
);
create index on public.event_comment_likes (user_id);
alter table public.event_comment_likes enable row level security;
grant select on public.event_comment_likes to anon, authenticated;
create policy "People see what they liked" on public.event_comment_likes for select
  using (user_id = (select auth.uid()));

-- Read as if they were columns of a comment.
create function public.author_name(public.event_comments) returns text language sql stable set search_path = ''
return (select full_name from public.profiles where id = ($1).author_id);
create function public.my_like(public.event_comments) returns boolean language sql stable set search_path = ''
return exists (select from public.event_comment_likes where comment_id = ($1).id and user_id = auth.uid());
grant execute on function public.author_name(public.event_comments), public.my_like(public.event_comments)
  to anon, authenticated;

create function public.event_add_comment(p_event_id uuid, p_body text, p_parent_id uuid default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  person constant public.profiles := public.require_actor(0, 'events');
  words constant text := btrim(coalesce(p_body, ''), E' \n\r\t');
  comment_id uuid;
begin
  perform public.refuse(case
    when not exists (select from public.events where id = p_event_id) then 'event_not_found'
    when not exists (select from public.events where id = p_event_id and has_access) then 'event_locked'
    when length(words) not between 1 and 500 then 'event_comment_length'
    when p_parent_id is not null and not exists (
      select from public.event_comments
      where id = p_parent_id and event_id = p_event_id and parent_id is null and status = 'active'
    ) then 'event_comment_not_found'
  end);
  perform public.refuse_unreachable(author_id, p_in_public => true) from public.event_comments where id = p_parent_id;
  insert into public.event_comments (event_id, author_id, parent_id, body)
  values (p_event_id, person.id, p_parent_id, words) on conflict (author_id, write_key) do nothing returning id into comment_id;
  if comment_id is null then
    select id into comment_id from public.event_comments where author_id = person.id and write_key = public.write_key();
  else
    perform public.tell_of_comment(
      pioneer_id, array(select author_id from public.event_comments where id = p_parent_id), 'events', title, '/events/' || id
    )
    from public.city_events where id = p_event_id;
  end if;
  return jsonb_build_object('ok', true, 'comment_id', comment_id);
end $$;

create function public.event_toggle_comment_like(p_comment_id uuid, p_liked boolean default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  liked boolean;
  likes integer;
begin
  perform public.require_actor(0, 'events');
  perform from public.event_comments
  where id = p_comment_id and status = 'active' and (
    event_id in (select id from private.my_open_events) or public.is_free_event_thread(event_id, coalesce(parent_id, id))
  )
  for no key update;
  perform public.refuse(case when not found then 'event_comment_not_found' end);
  liked := coalesce(p_liked, public.is_repeat() = exists (
    select from public.event_comment_likes where comment_id = p_comment_id and user_id = auth.uid()
  ));
  delete from public.event_comment_likes where comment_id = p_comment_id and user_id = auth.uid() and not liked;
  insert into public.event_comment_likes (comment_id, user_id) select p_comment_id, auth.uid() where liked on conflict do nothing;
  update public.event_comments
  set like_count = (select count(*) from public.event_comment_likes where comment_id = p_comment_id)
  where id = p_comment_id returning like_count into likes;
  return jsonb_build_object('ok', true, 'liked', liked, 'like_count', likes);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.event_get_unlock_fee(p_event_id uuid) returns integer
language sql stable security definer set search_path = ''
return (select public.event_unlock_fee(category_id, city_id) from public.events where id = p_event_id);

create function public.event_check_unlock(p_event_id uuid) returns jsonb
language sql stable security definer set search_path = ''
return jsonb_build_object('unlocked', exists (select from public.my_unlocks where module = 'events' and item_id = p_event_id));

-- `p_max_fee_nc` is the price that the caller has agreed to. A free contact is unlocked too, so that the level is asked.
create function public.event_unlock_contact(p_event_id uuid, p_max_fee_nc integer default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  event public.city_events;
begin
  perform public.require_actor(1, 'events');
  -- Held, so that nobody pays for what is being removed.
  select * into event from public.city_events where id = p_event_id for share;
  if event.status is distinct from 'live' or event.is_pulled then
    return jsonb_build_object('ok', false, 'error', 'event_not_live');
  elsif event.pioneer_id = auth.uid() or public.is_moderator(event.city_id) then
    return jsonb_build_object('ok', true, 'free', true, 'fee_paid', 0);
  elsif not event.sells_details then
    return jsonb_build_object('ok', false, 'error', 'nothing_to_unlock');
  end if;
  return public.unlock_item(
    'events', event.id, case event.poster_type when 'owner' then event.pioneer_id end, 'events',
    public.event_unlock_fee(event.category_id, event.city_id), event.title, p_max_fee_nc, p_lasts => null, p_record_free => true
  );
end $$;

grant execute on function public.event_get_unlock_fee to anon, authenticated;
grant execute on function
  public.event_rsvp, public.event_record_view, public.event_track_click, public.event_add_comment,
  public.event_toggle_comment_like, public.event_check_unlock, public.event_unlock_contact
to authenticated;
