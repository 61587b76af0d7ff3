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
  -- Also why it was skipped: switched_off, no_token or withdrawn.
  last_error text,
  created_at timestamptz not null default now(),
  next_try_at timestamptz not null default now(),
  ended_at timestamptz,
  check ((ended_at is null) = (status in ('pending', 'retry')))
);
create index on public.push_queue (user_id);
create index on public.push_queue ((broadcast_id is not null), next_try_at, id) where ended_at is null;
alter table public.push_queue enable row level security;

-- Runs with the owner's rights, as nobody else may write the queue.
create function public.queue_pushes() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  insert into public.push_queue (notification_id, user_id, category, broadcast_id)
  select id, user_id, category, broadcast_id from added;
  if found then
    perform public.run_job_soon('send-push');
  end if;
  return null;
end $$;
create trigger queue_pushes after insert on public.notifications referencing new table as added
  for each statement execute function public.queue_pushes();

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
-- put off for five minutes, so that no other run takes it, unless this one dies.
create function public.take_due_pushes(p_at timestamptz default now()) returns jsonb language sql set search_path = ''
begin atomic
  with due as materialized (
    select id, notification_id, user_id, category from public.push_queue
    where ended_at is null and next_try_at <= p_at
    order by broadcast_id is not null, next_try_at, id -- a chat message does not wait behind a broadcast
    limit 100
    for update skip locked
  ),
  decided as (
    select
      due.id, phones.tokens, how.channel,
      -- The push service takes 4096 bytes a message, and a Hindi letter has three.
      left(coalesce(told.translations -> how.lang ->> 'title', told.title), 100) as title,
      left(coalesce(told.translations -> how.lang ->> 'body', told.body), 500) as body,
      case when jsonb_typeof(told.action_data) = 'object' then told.action_data else '{}' end || jsonb_build_object(
        'category', due.category, 'priority', told.priority, 'channel', how.channel, 'notificationId', told.id
      ) as data,
      case
        when told.id is null or person.is_deleted then 'withdrawn'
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
    'pushes', coalesce(jsonb_agg(to_jsonb(decided) - 'skipped_for' order by id) filter (where skipped_for is null), '[]')
  )
  from decided;
end;
