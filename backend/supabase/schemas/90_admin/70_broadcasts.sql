-- One push to many people. What became of it is counted from the push queue, whose rows carry its id.
create table public.broadcasts (
  id uuid primary key default gen_random_uuid(),
  target_mode text not null check (target_mode in ('all', 'city', 'neighborhood', 'segment')),
  city_id text references public.cities,
  neighborhood_id text references public.neighborhoods,
  segment_filter jsonb not null default '{}',
  category text not null,
  priority text not null,
  title text not null,
  body text not null,
  deep_link text,
  notification_type text not null default 'admin_broadcast',
  action_data jsonb not null default '{}',
  -- How many people it was for when it was sent.
  recipients integer not null default 0,
  -- They are told in the order of their ids: this one was the last. Null as soon as all are.
  told_up_to uuid,
  created_at timestamptz not null default now()
);
create index on public.broadcasts (created_at);
create index on public.broadcasts (created_at) where told_up_to is not null;
create index on public.broadcasts (city_id);
create index on public.broadcasts (neighborhood_id);
alter table public.broadcasts enable row level security;
create index on public.push_queue (broadcast_id, status) where broadcast_id is not null;

-- Reads a target as the audience rule takes it. What is missing or unreadable is refused: it would mean everybody.
create function public.broadcast_target(
  p_mode text, p_city_id text, p_neighborhood_id text, p_filter jsonb,
  out city_id text, out neighborhood_id text, out filter jsonb
) language plpgsql set search_path = '' as $$
declare
  segment constant jsonb := case when p_mode = 'segment' then coalesce(p_filter, '{}') else '{}' end;
begin
  if p_mode is null or p_mode not in ('all', 'city', 'neighborhood', 'segment') then
    perform public.refuse('unknown_target_mode', 'The target must be all, city, neighborhood or segment.');
  elsif jsonb_typeof(segment) <> 'object' then
    perform public.refuse('invalid_segment_filter', 'The audience filter can''t be read.');
  end if;
  city_id := case when p_mode in ('city', 'segment') then coalesce(p_city_id, segment ->> 'city_id') end;
  neighborhood_id := case
    when p_mode in ('neighborhood', 'segment') then coalesce(p_neighborhood_id, segment ->> 'neighborhood_id')
  end;
  -- Beside its place and ages, a segment may hold what an offer's filter holds.
  filter := (segment - '{city_id,neighborhood_id,min_age,max_age}'::text[])
    || jsonb_strip_nulls(jsonb_build_object('age_min', segment -> 'min_age', 'age_max', segment -> 'max_age'));

  if p_mode = 'city' and city_id is null then
    perform public.refuse('city_required', 'Choose the target city.');
  elsif p_mode = 'neighborhood' and neighborhood_id is null then
    perform public.refuse('neighborhood_required', 'Choose the target neighborhood.');
  elsif not public.is_segment_filter(filter) then
    perform public.refuse('invalid_segment_filter', 'The audience filter can''t be read.');
  end if;
  if coalesce(city_id, neighborhood_id) is not null then
    city_id := coalesce(city_id, (select place.city_id from public.neighborhoods as place where id = neighborhood_id));
    perform public.refuse(case when city_id is null then 'neighborhood_not_found' end, 'There is no such neighbourhood.', 404);
    perform public.require_offer_target(city_id, neighborhood_id, filter);
  end if;
end $$;

-- How many people a target covers, whatever they have switched off.
create function public.admin_broadcast_estimate(
  p_target_mode text, p_city_id text default null, p_neighborhood_id text default null, p_segment_filter jsonb default '{}'
) returns integer language plpgsql stable security definer set search_path = '' as $$
declare
  target record;
begin
  perform public.require_admin();
  target := public.broadcast_target(p_target_mode, p_city_id, p_neighborhood_id, p_segment_filter);
  return (select count(*) from public.audience(target.city_id, target.neighborhood_id, target.filter, true));
end $$;

-- Unlike other notifications, a broadcast leaves no row in the inbox of those who have switched its category off.
-- (Without a search path of its own, so that it is inlined.)
create function public.broadcast_recipients(p_sent public.broadcasts) returns table (user_id uuid) language sql stable
begin atomic
  select person.user_id
  from public.audience((p_sent).city_id, (p_sent).neighborhood_id, (p_sent).segment_filter, true) as person
  left join public.notification_prefs as prefs using (user_id)
  where case (p_sent).category
    when 'marketing' then coalesce(prefs.marketing, false)
    when 'admin_broadcast' then coalesce(prefs.admin_broadcast, true)
    else true
  end;
end;

-- Only counts the people and has them told soon. The same again within minutes is a second press after a lost answer, and
-- nobody must get it twice.
create function public.admin_send_broadcast(
  p_target_mode text, p_title text, p_body text, p_category text default 'admin_broadcast',
  p_priority text default 'normal', p_deep_link text default null, p_action_data jsonb default '{}',
  p_city_id text default null, p_neighborhood_id text default null, p_segment_filter jsonb default '{}',
  p_notification_type text default 'admin_broadcast'
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  target record;
  sent public.broadcasts;
begin
  perform public.require_admin();
  target := public.broadcast_target(p_target_mode, p_city_id, p_neighborhood_id, p_segment_filter);
  if p_notification_type = 'module_offer' then target.filter := target.filter || public.module_offer_filter(); end if;
  if (length(trim(p_title)) between 1 and 100 and length(trim(p_body)) between 1 and 500) is not true then
    perform public.refuse('invalid_broadcast_text', 'The title takes 1 to 100 characters, the message 1 to 500.');
  elsif (p_category in ('admin_broadcast', 'system', 'marketing') and p_priority in ('normal', 'high', 'urgent')) is not true then
    perform public.refuse('invalid_broadcast_kind', 'A broadcast can''t have this category or priority.');
  elsif jsonb_typeof(p_action_data) <> 'object' or length(p_action_data::text) > 1000 or length(p_deep_link) > 500 then
    perform public.refuse('invalid_broadcast_link', 'The link can''t be read, or is too long for a push.');
  end if;

  perform pg_advisory_xact_lock(hashtextextended('broadcast:' || trim(p_title), 0));
  perform public.refuse('broadcast_sent_already', 'This went out a few minutes ago: see the recent broadcasts.', 409)
  from public.broadcasts as last
  where last.created_at > now() - interval '10 minutes'
    and (last.target_mode, last.city_id, last.neighborhood_id, last.segment_filter, last.category, last.priority)
      is not distinct from (p_target_mode, target.city_id, target.neighborhood_id, target.filter, p_category, p_priority)
    and (last.title, last.body, last.deep_link)
      is not distinct from (trim(p_title), trim(p_body), nullif(trim(p_deep_link), ''));

  insert into public.broadcasts (
    target_mode, city_id, neighborhood_id, segment_filter, category, priority, title, body, deep_link, notification_type,
    action_data
  ) values (
    p_target_mode, target.city_id, target.neighborhood_id, target.filter, p_category, p_priority, trim(p_title),
    trim(p_body), nullif(trim(p_deep_link), ''), coalesce(p_notification_type, 'admin_broadcast'),
    coalesce(p_action_data, '{}') || jsonb_strip_nulls(jsonb_build_object('deep_link', nullif(trim(p_deep_link), '')))
  ) returning * into sent;
  update public.broadcasts
  set recipients = (select count(*) from public.broadcast_recipients(sent)),
    told_up_to = '00000000-0000-0000-0000-000000000000'
  where id = sent.id returning * into sent;
  perform public.run_job_soon('tell_broadcasts');
  perform public.audit('broadcasts', 'send', sent.id::text, p_meta => to_jsonb(sent) - 'told_up_to');
  return jsonb_build_object('ok', true, 'broadcast_id', sent.id, 'recipients', sent.recipients);
end $$;

-- The mark moves in the transaction that tells people: a broadcast that stopped half-way goes on behind the last of them.
-- The realtime service compares each row with each open phone, and drops the live line for everybody if a transaction takes
-- it longer than fifteen seconds. So few are told at a time.
create function public.tell_broadcasts() returns integer language plpgsql set search_path = '' as $$
declare
  most constant integer := 100;
  sent public.broadcasts;
  people uuid[];
begin
  select * into sent from public.broadcasts where told_up_to is not null order by created_at limit 1 for update;
  if not found then
    return 0;
  end if;
  people := array(
    select user_id from public.broadcast_recipients(sent) where user_id > sent.told_up_to order by user_id limit most
  );
  insert into public.notifications (user_id, broadcast_id, category, type, priority, is_critical, title, body, action_data, deep_link)
  select
    person, sent.id, sent.category, sent.notification_type, sent.priority, sent.priority = 'urgent', sent.title, sent.body,
    sent.action_data, sent.action_data ->> 'deep_link'
  from unnest(people) as person;
  update public.broadcasts set told_up_to = people[most] where id = sent.id;
  return greatest(cardinality(people), 1); -- the next broadcast may be waiting behind one that is for nobody
end $$;
insert into public.timed_jobs (name, every) values ('tell_broadcasts', '1 minute');

create function public.admin_list_broadcasts(p_limit integer default 30) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select to_jsonb(sent) - '{id,told_up_to}'::text[] || jsonb_build_object('broadcast_id', sent.id) || to_jsonb(pushes)
    from (select * from public.broadcasts order by created_at desc, id limit least(greatest(p_limit, 1), 200)) as sent,
      lateral (
        -- Unknown before the first push is queued, and once they are forgotten.
        select case when count(*) > 0 then count(*) filter (where status = 'sent') end as pushed_sent,
          count(*) filter (where status in ('failed', 'dead')) as pushed_failed,
          count(*) filter (where status = 'skipped') as pushed_skipped
        from public.push_queue where broadcast_id = sent.id
      ) as pushes
    order by sent.created_at desc, sent.id
  ));
end $$;

grant execute on function public.admin_broadcast_estimate, public.admin_send_broadcast, public.admin_list_broadcasts
to authenticated;
