-- Every notification also leaves as a push. The edge function `send-push` works this queue off.
insert into public.timed_jobs (name, runs_in, every) values ('send-push', 'edge', '1 minute');
insert into public.app_config (key, value, description) values
  ('push_retry_pause_seconds', '30', 'The pause before a push is tried again; it doubles with each of the five retries');

-- Holds no words: they are read from the notification when the push is sent.
create table public.push_queue (
  id bigint generated always as identity primary key,
  -- No reference: what became of a push is still counted when its notification is gone.
  notification_id uuid not null unique,
  user_id uuid not null references public.profiles on delete cascade,
  category text not null,
  broadcast_id uuid,
  status text not null default 'pending' check (status in ('pending', 'retry', 'sent', 'failed', 'dead', 'skipped')),
  retries integer not null default 0,
  -- Also why it was skipped: switched_off, no_token, withdrawn, read or late.
  last_error text,
  created_at timestamptz not null default now(),
  next_try_at timestamptz not null default now(),
  ended_at timestamptz,
  check ((ended_at is null) = (status in ('pending', 'retry')))
);
create index on public.push_queue (user_id);
create index on public.push_queue ((broadcast_id is not null), next_try_at, id) where ended_at is null;
alter table public.push_queue enable row level security;

-- When what a timed job has to say may ring: what comes true at midnight waits for the morning. A broadcast rings when
-- its sender wanted.
create function public.push_hour(p_told public.notifications, p_at timestamptz default now()) returns timestamptz
language sql stable set search_path = ''
return case
  when coalesce(current_setting('nuvato.timed_job', true), '') = '' or p_told.broadcast_id is not null
    or p_told.is_critical or p_told.category in ('hire_urgent', 'account_security') then p_at
  else greatest(p_at, public.india_day_start(p_at + interval '2 hours') + interval '8 hours')
end;

-- Runs with the owner's rights, as nobody else may write the queue.
create function public.queue_pushes() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  insert into public.push_queue (notification_id, user_id, category, broadcast_id, next_try_at)
  select id, user_id, category, broadcast_id, public.push_hour(added) from added;
  if found then
    perform public.run_job_soon('send-push');
  end if;
  return null;
end $$;
create trigger queue_pushes after insert on public.notifications referencing new table as added
  for each statement execute function public.queue_pushes();

-- Makes a notification the only unread one of its group: the older ones count as read, and their pushes are left out. It
-- rings a pause after the last one that rang, so that somebody who writes three times is heard twice.
create function public.follow_up(p_notification_id uuid, p_pause interval default '1 minute') returns void language plpgsql set search_path = '' as $$
declare
  newest public.notifications;
  rings_at timestamptz;
begin
  select * into newest from public.notifications where id = p_notification_id;
  select max(case when ended_at is null then next_try_at else ended_at + p_pause end) into rings_at
  from public.notifications as older join public.push_queue as push on notification_id = older.id
  where older.user_id = newest.user_id and older.group_key = newest.group_key and older.id <> newest.id
    and older.created_at > now() - interval '10 minutes';
  update public.push_queue set next_try_at = least(rings_at, now() + p_pause)
  where notification_id = newest.id and rings_at > now();
  update public.notifications set is_read = true, read_at = now()
  where user_id = newest.user_id and group_key = newest.group_key and not is_read and id <> newest.id;
end $$;

-- Each category's channel on the phone, and the column of `notification_prefs` that turns it off. The app has the same
-- map in src/lib/notifications/categories.ts.
create view public.push_categories (category, channel, switch) with (security_invoker) as
values
  ('hire_urgent', 'urgent', 'jobs'),
  ('chat', 'chat', 'chat'),
  ('rentals', 'transactional_v2', 'rentals'),
  ('marketplace', 'transactional_v2', 'marketplace'),
  ('jobs', 'transactional_v2', 'jobs'),
  ('wallet', 'transactional_v2', 'wallet'),
  ('account_security', 'transactional_v2', null),
  ('social', 'social_v2', 'social'),
  ('city_news', 'social_v2', 'city_news'),
  ('events', 'social_v2', 'events'),
  ('discover', 'social_v2', 'discover'),
  ('reviews', 'social_v2', 'reviews'),
  ('contest', 'social_v2', 'contest'),
  ('civic', 'social_v2', 'civic'),
  ('marketing', 'marketing_v2', 'marketing'),
  ('system', 'default', null),
  ('admin', 'default', 'admin_broadcast'),
  ('admin_broadcast', 'default', 'admin_broadcast');

-- Whether a snooze or the quiet hours hold. Equal ends mean no quiet hours.
create function public.wants_quiet(p_prefs public.notification_prefs, p_at timestamptz) returns boolean
language sql stable set search_path = ''
return (
  select coalesce(
    p_prefs.snooze_until > p_at
      or case when starts <= ends then clock >= starts and clock < ends
        when starts > ends then clock >= starts or clock < ends end,
    false
  )
  from (
    values (p_prefs.quiet_start::time, p_prefs.quiet_end::time, public.india_time(p_at)::time)
  ) as times (starts, ends, clock)
);

-- Takes the next pushes that are due, and decides only now whether and how each goes: a switch, a language or a phone's
-- owner may have changed while it waited. Answers {taken, pushes}; the skipped ones are only counted. What is taken is
-- put off for five minutes, so that no other run takes it, unless this one dies. After an outage the newest go first, what
-- is an hour late makes no sound, and what is a day late doesn't go at all, nor does an urgent call after its two minutes.
-- `ttl` says for how many seconds the push service may keep a message for a phone that is off.
create function public.take_due_pushes(p_at timestamptz default now()) returns jsonb language sql set search_path = ''
begin atomic
  with due as materialized (
    select push.*
    -- A chat message waits neither behind a broadcast nor behind what an outage has left. Each turn reads the index in its
    -- own order, and only where the turns before it haven't filled the batch.
    from (
      values
        (false, false, p_at - interval '1 hour', p_at), (false, true, '-infinity', p_at - interval '1 hour'),
        (true, false, p_at - interval '1 hour', p_at), (true, true, '-infinity', p_at - interval '1 hour')
    ) as turn (is_broadcast, is_late, after, until)
    cross join lateral (
      select
        id, notification_id, user_id, category,
        -- Nothing waits longer than a night for its hour. What is older was refused with the project's access, again and again.
        turn.is_late or created_at <= p_at - interval '11 hours' as is_late,
        case category
          when 'hire_urgent' then created_at + interval '2 minutes'
          else least(next_try_at, created_at + interval '10 hours') + interval '1 day'
        end as ends_at
      from public.push_queue
      where ended_at is null and (broadcast_id is not null) = is_broadcast and next_try_at > after and next_try_at <= until
      order by next_try_at, id
      limit 100
      for update skip locked
    ) as push
    limit 100
  ),
  decided as (
    select
      due.id, due.is_late, phones.tokens, how.channel, ceil(extract(epoch from due.ends_at - p_at))::integer as ttl,
      -- The push service takes 4096 bytes a message, and a Hindi letter has three.
      left(coalesce(told.translations -> how.lang ->> 'title', told.title), 100) as title,
      left(coalesce(told.translations -> how.lang ->> 'body', told.body), 500) as body,
      case when jsonb_typeof(told.action_data) = 'object' then told.action_data else '{}' end || jsonb_build_object(
        'category', due.category, 'priority', told.priority, 'channel', how.channel, 'notificationId', told.id
      ) as data,
      case
        when told.id is null or person.is_deleted then 'withdrawn'
        when told.is_read then 'read'
        when due.ends_at <= p_at then 'late'
        -- Who has saved no preferences has everything on but marketing.
        when not coalesce((to_jsonb(prefs) ->> route.switch)::boolean, due.category <> 'marketing') then 'switched_off'
        when cardinality(phones.tokens) = 0 then 'no_token'
      end as skipped_for
    from due
    join public.profiles as person on person.id = due.user_id
    left join public.push_categories as route on route.category = due.category
    left join public.notifications as told on told.id = due.notification_id
    left join public.notification_prefs as prefs on prefs.user_id = due.user_id
    cross join lateral (
      select array(select token from public.push_tokens where user_id = due.user_id and is_active order by token) as tokens
    ) as phones
    cross join lateral (
      select
        case when person.pure_hindi_mode then 'hi' else coalesce(person.preferred_language, 'hi') end as lang,
        case
          when due.is_late then 'silent_v2'
          when told.priority in ('urgent', 'critical') or route.channel = 'urgent' then route.channel
          when public.wants_quiet(prefs, p_at) then 'silent_v2'
          else route.channel
        end as channel
    ) as how
  ),
  marked as (
    update public.push_queue as push set
      next_try_at = p_at + interval '5 minutes',
      status = case when skipped_for is null then push.status else 'skipped' end,
      last_error = coalesce(skipped_for, push.last_error),
      ended_at = case when skipped_for is not null then p_at end
    from decided
    where push.id = decided.id
  )
  select jsonb_build_object(
    'taken', count(*),
    'pushes', coalesce(jsonb_agg(to_jsonb(decided) - 'skipped_for' - 'is_late' order by is_late, id) filter (where skipped_for is null), '[]')
  )
  from decided;
end;
