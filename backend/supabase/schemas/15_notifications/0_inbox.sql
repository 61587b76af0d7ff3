-- What the app has told people. Every area adds to it through notify(); people only read, and mark as read.
create table public.notifications (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references public.profiles on delete cascade,
  -- What people switch on and off. Finer names go into `type`.
  category text not null check (category in (
    'rentals', 'marketplace', 'jobs', 'hire_urgent', 'chat', 'events', 'discover', 'social', 'reviews', 'wallet',
    'city_news', 'contest', 'civic', 'admin', 'admin_broadcast', 'account_security', 'system', 'marketing'
  )),
  type text not null,
  priority text not null default 'normal' check (priority in ('normal', 'high', 'urgent', 'critical')),
  is_critical boolean not null default false,
  title text not null,
  body text not null,
  -- {"en": {"title", "body"}, "hi": …}; none where the words are the same in both languages, such as a person's own.
  translations jsonb,
  action_data jsonb,
  deep_link text,
  -- The thing that it is about, where a screen looks for its notification by that.
  related_id text generated always as (action_data ->> 'related_id') stored,
  group_key text,
  -- Names what was told, so that nobody is told it twice.
  repeat_key text,
  -- Set where an admin sent it to many at once.
  broadcast_id uuid,
  is_read boolean not null default false,
  read_at timestamptz,
  check (is_read = (read_at is not null)),
  created_at timestamptz not null default now()
);
create index on public.notifications (user_id, created_at desc);
create index on public.notifications (user_id) where not is_read;
create unique index on public.notifications (user_id, repeat_key) where repeat_key is not null;
create index on public.notifications (user_id, group_key, created_at) where group_key = deep_link;
-- Who was told that something is gone hears that it is back: the notice bears its id (`tell_waiting`, `tell_of_absence`).
create index on public.notifications (group_key, created_at) where category <> 'chat' and group_key is not null;
alter table public.notifications enable row level security;
alter publication supabase_realtime add table public.notifications;
grant select, update (is_read, read_at) on public.notifications to authenticated;
create policy "People see what they were told" on public.notifications for select to authenticated
  using (user_id = (select auth.uid()));
create policy "People mark what they were told as read" on public.notifications for update to authenticated
  using (user_id = (select auth.uid()));

-- Whose deed a notification tells, where such are counted against floods. Closed: a deed can be anonymous.
create table public.notification_senders (
  notification_id uuid primary key references public.notifications on delete cascade,
  sender_id uuid not null references public.profiles on delete cascade,
  created_at timestamptz not null default now()
);
create index on public.notification_senders (sender_id, created_at);
alter table public.notification_senders enable row level security;

-- Who has no row has the defaults. They govern toasts and pushes: whatever they say, a notification is listed and counted.
create table public.notification_prefs (
  user_id uuid primary key default auth.uid() references public.profiles on delete cascade,
  rentals boolean not null default true,
  marketplace boolean not null default true,
  jobs boolean not null default true,
  chat boolean not null default true,
  events boolean not null default true,
  discover boolean not null default true,
  social boolean not null default true,
  reviews boolean not null default true,
  wallet boolean not null default true,
  city_news boolean not null default true,
  contest boolean not null default true,
  civic boolean not null default true,
  admin boolean not null default true,
  admin_broadcast boolean not null default true,
  account_security boolean not null default true,
  system boolean not null default true,
  marketing boolean not null default false,
  sound_enabled boolean not null default true,
  vibration_enabled boolean not null default true,
  -- The app reads them on the phone's own clock, the sender of pushes as India's time.
  quiet_start text check (quiet_start ~ '^([01][0-9]|2[0-3]):[0-5][0-9]$'),
  quiet_end text check (quiet_end ~ '^([01][0-9]|2[0-3]):[0-5][0-9]$'),
  snooze_until timestamptz
);
alter table public.notification_prefs enable row level security;
grant select, insert, update on public.notification_prefs to authenticated;
create policy "Everybody has their own preferences" on public.notification_prefs to authenticated
  using (user_id = (select auth.uid()));

-- Where pushes go. Whoever knows a token holds the phone that it belongs to.
create table public.push_tokens (
  token text primary key check (token ~ '^\w+\[[^\]]+\]$' and length(token) <= 200),
  user_id uuid not null references public.profiles on delete cascade,
  is_active boolean not null default true,
  platform text not null default 'android' check (length(platform) <= 20),
  device_id text check (length(device_id) <= 200),
  app_version text check (length(app_version) <= 40),
  updated_at timestamptz not null default now()
);
create index on public.push_tokens (user_id);
alter table public.push_tokens enable row level security;

create table public.notification_open_events (
  id bigint generated always as identity primary key,
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  -- No reference: a push can be opened when its notification is long gone.
  notif_id uuid,
  category text check (length(category) <= 100),
  source text not null check (length(source) <= 100),
  created_at timestamptz not null default now()
);
create index on public.notification_open_events (user_id, created_at);
alter table public.notification_open_events enable row level security;
grant insert (user_id, notif_id, category, source) on public.notification_open_events to authenticated;
create policy "People record only what they opened themselves" on public.notification_open_events
  for insert to authenticated with check (user_id = (select auth.uid()));

insert into public.app_config (key, value, description) values
  ('notices_to_one_a_day', '15', 'So many notices a day reach one person by what one stranger does'),
  ('notices_to_all_a_day', '150', 'So many notices a day reach all people together by what one stranger does');

-- Whom the caller's deeds still reach today.
create function public.reached_by_caller(p_user_ids uuid[]) returns uuid[] language plpgsql stable set search_path = '' as $$
declare
  most_to_one constant integer := public.app_config_number('notices_to_one_a_day', 15);
  most constant integer := public.app_config_number('notices_to_all_a_day', 150);
begin
  return (
    with told as (
      select user_id, count(*) as notices
      from public.notification_senders as sender join public.notifications on id = notification_id
      where sender_id = auth.uid() and sender.created_at >= public.india_day_start() group by user_id
    )
    select array(
      select person from unnest(p_user_ids) as person
      where person = auth.uid() or not public.has_blocked(person, auth.uid())
        and not exists (select from told where user_id = person and notices >= most_to_one)
      limit greatest(0, most - (select coalesce(sum(notices), 0) from told))
    )
  );
end $$;

-- The one way to tell people something, for functions that run with the owner's rights. The words come in English and
-- Hindi, or once where they are a person's own. `p_action` says what a tap opens: {"deep_link": "/rentals/<id>"}. Nobody
-- is told twice under one `p_key`. Who has blocked the caller isn't told, nor whoever they have told enough for one day;
-- `p_awaited` is for what always arrives: a step of a running deal, a message in an open chat, an alert that the receiver
-- has set, the decision on something that is theirs. So does what the app itself has to say. No deed fails because it
-- can't be told: who is gone is left out, and words are cut where they are too long. Answers the ids of the new
-- notifications.
create function public.notify_many(
  p_user_ids uuid[],
  p_category text,
  p_type text,
  p_title text,
  p_body text default '',
  p_title_hi text default null,
  p_body_hi text default null,
  p_action jsonb default null,
  p_group_key text default null,
  p_priority text default 'normal',
  p_key text default null,
  p_awaited boolean default false
) returns uuid[] language plpgsql set search_path = '' as $$
declare
  counts constant boolean := auth.uid() is not null and not p_awaited
    and p_category not in ('account_security', 'admin', 'admin_broadcast', 'contest', 'system', 'wallet');
  receivers constant uuid[] := case when counts then public.reached_by_caller(p_user_ids) else p_user_ids end;
  words constant jsonb := jsonb_build_object(
    'en', jsonb_build_object('title', left(coalesce(p_title, ''), 200), 'body', left(coalesce(p_body, ''), 1000)),
    'hi', jsonb_build_object(
      'title', left(coalesce(p_title_hi, p_title, ''), 200), 'body', left(coalesce(p_body_hi, p_body, ''), 1000)
    )
  );
  told uuid[];
begin
  with added as (
    insert into public.notifications (
      user_id, category, type, priority, is_critical, title, body, translations, action_data, deep_link, group_key,
      repeat_key
    )
    select
      id, p_category, p_type, p_priority, p_priority in ('urgent', 'critical'),
      words -> lang ->> 'title', words -> lang ->> 'body',
      case when coalesce(p_title_hi, p_body_hi) is not null then words end,
      p_action, p_action ->> 'deep_link', p_group_key, p_key
    from public.profiles,
      lateral (select case when pure_hindi_mode then 'hi' else coalesce(preferred_language, 'hi') end as lang) as reader
    where id = any (receivers) and not is_deleted
    order by id -- two at once under one key would otherwise wait for each other in a circle
    on conflict (user_id, repeat_key) where repeat_key is not null do nothing
    returning id
  ), counted as (
    insert into public.notification_senders (notification_id, sender_id) select id, auth.uid() from added where counts
  )
  select array(select id from added) into told;
  return told;
end $$;

-- The same for one person. Answers null where nothing was told.
create function public.notify(
  p_user_id uuid,
  p_category text,
  p_type text,
  p_title text,
  p_body text default '',
  p_title_hi text default null,
  p_body_hi text default null,
  p_action jsonb default null,
  p_group_key text default null,
  p_priority text default 'normal',
  p_key text default null,
  p_awaited boolean default false
) returns uuid language sql set search_path = ''
return (public.notify_many(
  array[p_user_id], p_category, p_type, p_title, p_body, p_title_hi, p_body_hi, p_action, p_group_key, p_priority, p_key,
  p_awaited
))[1];

-- The caller's name for a notice to somebody who doesn't know them. One that nobody has confirmed can say "KYC Officer", so
-- it is null then, and the notice says "Somebody".
create function public.name_for_strangers() returns text language sql stable set search_path = ''
return (select nullif(trim(full_name), '') from public.profiles where id = auth.uid() and verification_level > 0);

-- Of one category, of several, or of all but several. In the language asked for, else in the one that the person reads now.
-- Of a chat, and of what is written below a post, only the newest is listed, or one talkative friend would fill the page: their
-- group is the place that they lead to.
create function public.notifications_list(
  p_limit integer default 30,
  p_offset integer default 0,
  p_category text default null,
  p_lang text default null,
  p_categories text[] default null,
  p_other_than text[] default null
) returns table (
  id uuid, user_id uuid, category text, type text, priority text, is_critical boolean, title text, body text,
  action_data jsonb, deep_link text, group_key text, is_read boolean, read_at timestamptz, created_at timestamptz
) language sql stable set search_path = ''
begin atomic
  select
    id, user_id, category, type, priority, is_critical,
    coalesce(translations -> lang ->> 'title', title), coalesce(translations -> lang ->> 'body', body),
    action_data, deep_link, group_key, is_read, read_at, created_at
  from public.notifications as told,
    (
      select coalesce(p_lang, case when pure_hindi_mode then 'hi' else preferred_language end, 'hi') as lang
      from public.my_profile
    ) as reader
  where user_id = (select auth.uid()) and (p_category is null or category = p_category)
    and (p_categories is null or category = any (p_categories)) and (p_other_than is null or category <> all (p_other_than))
    and not (
    group_key = deep_link and exists (
      select from public.notifications as newer
      where newer.user_id = told.user_id and newer.group_key = told.group_key and newer.group_key = newer.deep_link
        and newer.created_at > told.created_at
    )
  )
  order by created_at desc, id
  limit least(p_limit, 100) offset p_offset;
end;

create function public.notifications_unread_count() returns integer language sql stable set search_path = ''
return (select count(*) from public.notifications where user_id = (select auth.uid()) and not is_read);

create function public.notifications_unread_by_category() returns jsonb language sql stable set search_path = ''
return (
  select coalesce(jsonb_object_agg(category, unread), '{}') from (
    select category, count(*) as unread from public.notifications
    where user_id = (select auth.uid()) and not is_read group by category
  ) as counted
);

create function public.notifications_mark_read(p_notification_ids uuid[]) returns void
language sql set search_path = ''
begin atomic
  update public.notifications set is_read = true, read_at = now()
  where user_id = (select auth.uid()) and not is_read and id = any (p_notification_ids);
end;

-- What a page shows is read once somebody has opened it, with all that leads there. In a link `%` stands for any id. Answers
-- how many are still unread.
create function public.notifications_mark_opened(p_links text[]) returns integer language sql set search_path = ''
begin atomic
  update public.notifications set is_read = true, read_at = now()
  where user_id = (select auth.uid()) and not is_read and deep_link like any (p_links);
  select public.notifications_unread_count();
end;

-- So is what was opened by a tap on its push, wherever that has led.
create function public.read_by_opening() returns trigger language plpgsql set search_path = '' as $$
begin
  perform public.notifications_mark_read(array[new.notif_id]);
  return null;
end $$;
create trigger read_by_opening after insert on public.notification_open_events
  for each row when (new.notif_id is not null) execute function public.read_by_opening();

create function public.notifications_mark_all_read() returns void language sql set search_path = ''
begin atomic
  update public.notifications set is_read = true, read_at = now() where user_id = (select auth.uid()) and not is_read;
end;

create function public.notification_prefs_get() returns jsonb language sql stable set search_path = ''
return (select to_jsonb(prefs) - 'user_id' from public.notification_prefs as prefs where user_id = auth.uid());

-- All that the app needs when it starts, in one request.
create function public.notifications_status() returns jsonb language sql stable set search_path = ''
return jsonb_build_object(
  'unread_count', public.notifications_unread_count(), 'preferences', public.notification_prefs_get()
);

-- Changes what the patch names and leaves the rest.
create function public.notification_prefs_update(p_prefs jsonb) returns void language sql set search_path = ''
begin atomic
  insert into public.notification_prefs default values on conflict do nothing;
  update public.notification_prefs as kept
  set (
    rentals, marketplace, jobs, chat, events, discover, social, reviews, wallet, city_news, contest, civic, admin,
    admin_broadcast, account_security, system, marketing, sound_enabled, vibration_enabled,
    quiet_start, quiet_end, snooze_until
  ) = (
    select
      rentals, marketplace, jobs, chat, events, discover, social, reviews, wallet, city_news, contest, civic, admin,
      admin_broadcast, account_security, system, marketing, sound_enabled, vibration_enabled,
      quiet_start, quiet_end, snooze_until
    from jsonb_populate_record(kept, p_prefs)
  )
  where user_id = auth.uid();
end;

-- Runs with the owner's rights: on a phone that changes hands the token belonged to somebody else.
create function public.save_push_token_v2(
  p_token text,
  p_platform text default 'android',
  p_device_id text default null,
  p_app_version text default null
) returns void language sql security definer set search_path = ''
begin atomic
  update public.push_tokens set is_active = false, updated_at = now()
  where user_id = auth.uid() and device_id = p_device_id and token <> p_token and is_active;
  insert into public.push_tokens (token, user_id, platform, device_id, app_version)
  values (p_token, auth.uid(), p_platform, p_device_id, p_app_version)
  on conflict (token) do update set
    user_id = excluded.user_id, is_active = true, platform = excluded.platform, device_id = excluded.device_id,
    app_version = excluded.app_version, updated_at = now();
end;

-- Where the details of a phone are refused, its token alone may do.
create function public.save_push_token(p_token text) returns void language sql set search_path = ''
return public.save_push_token_v2(p_token);

-- Runs with the owner's rights, and for everybody: a phone says goodbye when its user has signed out already.
create function public.clear_push_token_v2(p_token text) returns void
language sql security definer set search_path = ''
begin atomic
  update public.push_tokens set is_active = false, updated_at = now() where token = p_token and is_active;
end;

grant execute on function
  public.notifications_list, public.notifications_unread_count, public.notifications_unread_by_category,
  public.notifications_mark_read,
  public.notifications_mark_opened, public.notifications_mark_all_read, public.notification_prefs_get,
  public.notification_prefs_update, public.notifications_status, public.save_push_token_v2, public.save_push_token
to authenticated;
grant execute on function public.clear_push_token_v2 to anon, authenticated;
