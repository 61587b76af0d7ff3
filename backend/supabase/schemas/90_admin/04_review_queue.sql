-- All that waits for an operator's decision, and since when. Something new to decide is a branch of one of the three views.
-- `is_own`: it concerns the caller, so that somebody else must decide it. `stage` is how far its case has come.
create view public.waiting_decisions with (security_invoker) as
select * from public.waiting_items
union all select * from public.waiting_people
union all select * from public.waiting_work;

-- For a decision out of a list. Of two desks the later one is refused, as what it saw is gone; null is a caller who has
-- seen no list. The caller has locked the row.
create function public.require_seen(p_seen_stage text, p_stage text) returns void language sql set search_path = ''
return public.refuse(
  case when p_seen_stage is not null and p_stage is distinct from p_seen_stage then 'case_decided' end,
  'This has been decided already. Nothing was changed.', 409
);

-- The same for what somebody has posted: it can be decided again and again, and waits only while the queue has it.
create function public.require_waiting(p_kind text, p_id uuid, p_seen_stage text) returns void
language plpgsql set search_path = '' as $$
begin
  if p_seen_stage is null then return; end if;
  perform public.require_seen(
    p_seen_stage, (select stage from public.waiting_items where kind = p_kind and id = p_id)
  );
end $$;

-- The oldest first. The total and the counts are of all that waits for the caller, whatever the limit. What concerns the
-- caller is only counted: it waits for somebody else. Somebody's places and events can be asked for alone: who posts spam
-- posts much of it.
create function public.admin_mod_queue(
  p_kind text default null, p_city_id text default null, p_limit integer default 100, p_offset integer default 0,
  p_poster_id uuid default null
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    with all_waiting as materialized (
      select *, case
        when since <= now() - interval '48 hours' then 'breach'
        when since <= now() - interval '24 hours' then 'warn'
        else 'ok'
      end as sla_state
      from public.waiting_decisions
      where (p_kind is null or kind = p_kind) and (p_city_id is null or city_id = p_city_id) and (
        p_poster_id is null or kind in ('discover', 'events') and id in (
          select id from public.places where pioneer_id = p_poster_id
          union all select id from public.city_events where pioneer_id = p_poster_id
        )
      )
    ),
    waiting as (
      select *, row_number() over (partition by kind order by since, id) as place from all_waiting where not is_own
    )
    select jsonb_build_object(
      'waiting_for_others', (select count(*) from all_waiting where is_own),
      'total', (select count(*) from waiting),
      'counts_by_kind', (
        select coalesce(jsonb_object_agg(kind, items), '{}')
        from (select kind, count(*) as items from waiting group by kind) as counted
      ),
      'late_by_kind', (
        select coalesce(jsonb_object_agg(kind, late), '{}')
        from (
          select kind, jsonb_build_object(
            'breach', count(*) filter (where sla_state = 'breach'), 'warn', count(*) filter (where sla_state = 'warn')
          ) as late
          from waiting group by kind
        ) as counted
      ),
      'rows', (
        select coalesce(jsonb_agg(jsonb_build_object(
          'kind', kind, 'id', oldest.id, 'title', oldest.title, 'subtitle', subtitle, 'stage', stage,
          'city_id', oldest.city_id, 'city_name', city.name,
          'sla_state', sla_state, 'age_hours', round(extract(epoch from now() - since) / 3600, 2), 'created_at', since,
          'primary_action', primary_action, 'secondary_action', secondary_action,
          'posted_by', poster.id, 'poster_handle', poster.handle, 'is_live', exists (
            select from public.live_items
            where module in ('discover', 'events') and item_id = coalesce(place.id, event.id)
          )
        ) order by since, oldest.id), '[]')
        -- The oldest of every kind: a long queue must not hide the short ones.
        from (
          select * from waiting order by place, since, id limit least(greatest(p_limit, 0), 1000) offset p_offset
        ) as oldest
        left join public.cities as city on city.id = oldest.city_id
        left join public.places as place on oldest.kind = 'discover' and place.id = oldest.id
        left join public.city_events as event on oldest.kind = 'events' and event.id = oldest.id
        left join public.profiles as poster on poster.id = coalesce(place.pioneer_id, event.pioneer_id)
      )
    )
  );
end $$;

-- Tells every admin that something waits, as nobody keeps a console open: when it begins to, and then each morning at nine.
create function public.tell_admins_what_waits() returns integer language sql set search_path = ''
begin atomic
  select coalesce(cardinality(public.notify_many(
    array(select id from public.profiles where is_admin and not is_banned),
    'admin', 'decisions_waiting',
    case items when 1 then 'One thing waits for a decision' else items || ' things wait for a decision' end,
    'The oldest has waited since ' || to_char(public.india_time(oldest), 'FMDD Mon') || '. The review queue has them all.',
    case items when 1 then 'एक मामला फ़ैसले का इंतज़ार कर रहा है' else items || ' मामले फ़ैसले का इंतज़ार कर रहे हैं' end,
    'सबसे पुराना ' || to_char(public.india_time(oldest), 'DD/MM') || ' से रुका है। सब कंसोल की जाँच सूची में हैं।',
    '{"screen": "Admin2"}', 'decisions_waiting', p_key => 'decisions_waiting:' || public.india_day(now() - interval '9 hours')
  )), 0)
  from (select count(*) as items, min(since) as oldest from public.waiting_decisions) as waiting
  where items > 0;
end;
insert into public.timed_jobs (name, every) values ('tell_admins_what_waits', '1 hour');

grant execute on function public.admin_mod_queue to authenticated;
