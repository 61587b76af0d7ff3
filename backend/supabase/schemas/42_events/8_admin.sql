-- The console's procedures. All run with the owner's rights, to read and change what is other people's.

create function public.admin_event_moderate(
  p_event_id uuid, p_action text, p_reason text default null, p_note text default null, p_seen_stage text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  event public.city_events;
begin
  perform public.require_admin();
  select * into event from public.city_events where id = p_event_id for no key update;
  perform public.refuse(case when not found then 'event_not_found' end, 'There is no such event.', 404);
  perform public.require_waiting('events', event.id, p_seen_stage);
  if p_action = 'remove' then
    perform public.refuse(
      case when event.status = 'removed' and public.pending_reports('events', event.id) = 0 then 'event_case_decided' end,
      'This event has been decided already.', 409
    );
    perform public.take_down_event(event, p_reason);
  elsif p_action = 'approve' then
    perform public.refuse(case event.status when 'removed' then 'event_not_found' end, 'This event has been removed.', 409);
    perform public.refuse(
      case when event.status = 'live' and not event.is_flagged and public.pending_reports('events', event.id) = 0
        then 'event_case_decided' end,
      'This event has been decided already.', 409
    );
    -- What is over never goes live. Its flag and its reports can still be cleared.
    perform public.refuse(case when case event.status
      when 'live' then false
      when 'past' then not event.is_flagged and public.pending_reports('events', event.id) = 0
      else (select last_occurrence_end <= now() from public.events where id = event.id)
    end then 'event_is_past' end, 'This event is over and cannot be approved.', 409);
    perform public.keep_event(event, p_reason);
    if event.status not in ('live', 'past') then
      perform public.decide_event(event.id, true, p_decided_by => auth.uid());
      perform public.audit('events', 'approve', event.id::text, event.pioneer_id, p_reason);
    end if;
  elsif p_action = 'relist' then
    perform public.refuse(
      case when not public.bring_back('events', event.id) then 'event_case_decided' end,
      'This event has been decided already.', 409
    );
    perform public.audit('events', p_action, event.id::text, event.pioneer_id, p_reason);
  elsif p_action in ('flag', 'unflag', 'add_note') then
    update public.city_events set
      is_flagged = case p_action when 'add_note' then is_flagged else p_action = 'flag' end,
      community_note = case p_action when 'add_note' then nullif(left(trim(p_note), 1000), '') else community_note end,
      updated_at = now()
    where id = event.id;
    perform public.audit('events', p_action, event.id::text, event.pioneer_id, coalesce(p_reason, p_note));
  else
    perform public.refuse('event_answer_invalid', 'There is no such action.');
  end if;
  return (select jsonb_build_object('ok', true, 'status', status) from public.city_events where id = event.id);
end $$;

-- An event lies in a range of dates when any part of it does.
create function public.admin_event_search(
  p_city_id text default null, p_q text default null, p_poster text default null, p_listing_id text default null,
  p_category_id text default null, p_date_from timestamptz default null, p_date_to timestamptz default null,
  p_status text default 'live', p_sort text default 'recent', p_limit integer default 20, p_offset integer default 0
) returns setof jsonb language plpgsql stable security definer
set search_path = '' set plan_cache_mode = force_custom_plan as $$
begin
  perform public.require_admin();
  return query
  select to_jsonb(event) || jsonb_build_object(
    'total_count', page.total, 'poster_name', poster.full_name, 'poster_avatar', poster.avatar_url, 'poster_reputation', poster.reputation,
    'poster_trust', poster.trust_rank, 'poster_vl', poster.verification_level, 'poster_home_city', poster.home_city_id,
    'poster_banned', poster.event_banned, 'poster_wallet_nc', wallet.balance_paise,
    'former_details', public.former_details_of('events', event.id),
    'is_pulled', (select is_pulled from public.city_events where id = event.id)
  )
  from (
    select found.id, count(*) over () as total, row_number() over (order by
      -- What is over comes after all that is still to come.
      case p_sort when 'soonest' then found.last_occurrence_end < now() end,
      case p_sort when 'soonest' then found.next_date end,
      case p_sort when 'reports' then found.report_count when 'score' then found.feed_score end desc,
      found.created_at desc, found.id
    ) as turn
    from public.events as found left join public.profiles as person on person.id = found.pioneer_id
    where (p_city_id is null or found.city_id = p_city_id) and p_status in ('all', found.status)
      and (p_category_id is null or found.category_id = p_category_id)
      and (p_listing_id is null or starts_with(found.id::text, lower(p_listing_id)))
      and (p_q is null or strpos(lower(concat_ws(' ', found.title, found.venue_name, found.description)), lower(p_q)) > 0)
      and public.is_searched_person(person, p_poster)
      and (p_date_from is null or found.last_occurrence_end >= p_date_from)
      and (p_date_to is null or found.event_date <= p_date_to)
    order by turn limit least(p_limit, 1000) offset p_offset
  ) as page
  join public.events as event using (id)
  left join public.profiles as poster on poster.id = event.pioneer_id
  left join public.wallets as wallet on wallet.user_id = poster.id and wallet.currency = 'NC'
  order by page.turn;
end $$;

create function public.admin_event_penalize(
  p_event_id uuid, p_nc_amount numeric default 0, p_reputation_amount numeric default 0, p_reason text default null,
  p_key text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return public.penalize_poster(
    'events', p_event_id, (select pioneer_id from public.city_events where id = p_event_id), 'events',
    p_nc_amount, p_reputation_amount, p_reason, p_key
  );
end $$;

-- Of the events that were posted in the running month, and of all that wait for a decision.
create function public.admin_event_stats(p_city_id text) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    select to_jsonb(figures) from (
      select
        count(*) as total_events,
        count(*) filter (where status = 'live') as live,
        count(*) filter (where status = 'rejected') as rejected,
        count(*) filter (where status = 'removed') as removed,
        count(*) filter (where status = 'expired_review') as expired_review,
        count(*) filter (where poster_type = 'owner') as owner_events,
        count(*) filter (where poster_type = 'scout') as scout_events,
        coalesce(sum(listing_fee_paid), 0) as total_fee_revenue,
        coalesce(sum(report_count), 0) as total_reports
      from public.events where city_id = p_city_id and created_at >= public.india_month_start()
    ) as figures
  ) || (
    select jsonb_build_object(
      'pending', count(*) filter (where event.status = 'pending'),
      'in_review', count(*) filter (where event.status = 'in_review'),
      'flagged', (select count(*) from public.city_events where is_flagged and city_id = p_city_id)
    )
    from public.waiting_items join public.city_events as event using (id) where kind = 'events' and event.city_id = p_city_id
  );
end $$;

-- The people behind a report or a correction. Moderators need them too.
create function public.admin_get_profiles_by_ids(p_ids uuid[]) returns table (
  id uuid, full_name text, avatar_url text, reputation integer, trust_rank integer, verification_level smallint,
  home_city_id text, home_neighborhood_id text, created_at timestamptz, is_moderator boolean, event_banned boolean,
  is_news_banned boolean
) language sql stable security definer set search_path = ''
begin atomic
  select public.require_staff();
  select
    id, full_name, avatar_url, reputation, trust_rank, verification_level, home_city_id, home_neighborhood_id,
    created_at, is_moderator, event_banned, is_news_banned
  from public.profiles where id = any (p_ids[:500]);
end;

create function public.admin_get_wallet_balances(p_user_ids uuid[]) returns table (user_id uuid, balance_nc bigint)
language sql stable security definer set search_path = ''
begin atomic
  select public.require_admin();
  select user_id, balance_paise from public.wallets where currency = 'NC' and user_id = any (p_user_ids[:500]);
end;

grant execute on function
  public.admin_event_moderate, public.admin_event_search, public.admin_event_penalize, public.admin_event_stats,
  public.admin_get_profiles_by_ids, public.admin_get_wallet_balances
to authenticated;
