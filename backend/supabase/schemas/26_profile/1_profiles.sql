-- What two people are to each other: one row for both, whoever asked.
create table public.friendships (
  id uuid primary key default gen_random_uuid(),
  requester_id uuid not null references public.profiles on delete cascade,
  addressee_id uuid not null references public.profiles on delete cascade,
  check (requester_id <> addressee_id),
  status text not null default 'pending' check (status in ('pending', 'accepted', 'declined', 'blocked')),
  created_at timestamptz not null default now(),
  accepted_at timestamptz,
  updated_at timestamptz not null default now(),
  blocked_by uuid references public.profiles on delete cascade,
  blocked_at timestamptz,
  check ((status = 'blocked') = (blocked_by is not null))
);
create unique index on public.friendships (least(requester_id, addressee_id), greatest(requester_id, addressee_id));
create index on public.friendships (requester_id, status);
create index on public.friendships (addressee_id, status);
create index on public.friendships (blocked_by);
alter table public.friendships enable row level security;
grant select on public.friendships to authenticated;
create policy "People see their friendships, but not who has blocked them" on public.friendships
  for select to authenticated
  using (
    (select auth.uid()) in (requester_id, addressee_id)
    and coalesce(blocked_by, (select auth.uid())) = (select auth.uid())
  );

create function public.friendship_between(p_one uuid, p_other uuid) returns public.friendships
language sql stable set search_path = ''
return (
  select friendships from public.friendships
  where least(requester_id, addressee_id) = least(p_one, p_other)
    and greatest(requester_id, addressee_id) = greatest(p_one, p_other)
);

-- Whether the caller may open somebody's profile. Who isn't public opens it to friends and to those whom they have
-- asked themselves; nobody opens it to whom they have blocked, in whichever way. Who has blocked somebody still sees them,
-- for the list of blocked people. For functions that run with the owner's rights.
create function public.may_see_profile(p_user_id uuid) returns boolean language plpgsql stable set search_path = '' as $$
begin
  return exists (
    select from public.profiles as person, public.friendship_between(person.id, auth.uid()) as tie
    where person.id = p_user_id and not is_deleted and (
      person.id = auth.uid()
      or public.is_moderator(home_city_id)
      or tie.blocked_by = auth.uid()
      or not is_banned and not public.has_blocked(person.id, auth.uid()) and (
        profile_visibility = 'public' or tie.status = 'accepted'
        or tie.status = 'pending' and tie.requester_id = person.id
      )
    )
  );
end $$;

-- People as they are named beside what they have posted: to guests only those with a public profile. For functions that
-- run with the owner's rights.
create view public.authors with (security_invoker) as
select
  id, case when is_named then full_name end as full_name, case when is_named then first_name end as first_name,
  case when is_named then handle end as handle, case when is_named then avatar_url end as avatar_url,
  gender, verification_level, reputation, trust_rank, created_at, is_banned, is_deleted
from public.profiles
cross join lateral (select (select auth.uid()) is not null or profile_visibility = 'public' as is_named) as reader;

create function public.friends_count(p_user_id uuid) returns integer language sql stable set search_path = ''
return (
  select count(*) from public.friendships where p_user_id in (requester_id, addressee_id) and status = 'accepted'
);

create table public.profile_views (
  viewed_id uuid not null references public.profiles on delete cascade,
  viewer_id uuid not null default auth.uid() references public.profiles on delete cascade,
  viewed_on date not null default public.india_day(),
  context text not null check (length(context) <= 40),
  check (viewed_id <> viewer_id),
  primary key (viewed_id, viewer_id, viewed_on)
);
create index on public.profile_views (viewer_id);
alter table public.profile_views enable row level security;
grant insert (viewed_id, context) on public.profile_views to authenticated;
create policy "People record only their own looks" on public.profile_views for insert to authenticated
  with check (viewer_id = (select auth.uid()));

-- One look a day counts, and nobody's at themselves.
create function public.profile_record_view(p_viewed_id uuid, p_context text default 'profile') returns jsonb
language plpgsql set search_path = '' as $$
begin
  insert into public.profile_views (viewed_id, context)
  select p_viewed_id, p_context where p_viewed_id <> auth.uid()
  on conflict do nothing;
  return jsonb_build_object('ok', true);
end $$;

-- Runs with the owner's rights, for columns that only some may see.
create function public.profile_get_public(p_user_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  tie constant public.friendships := public.friendship_between(p_user_id, auth.uid());
  is_self constant boolean := p_user_id = auth.uid();
  is_friend constant boolean := coalesce(tie.status = 'accepted', false);
begin
  if not public.may_see_profile(p_user_id) then
    return jsonb_build_object('ok', false, 'error', case
      when exists (select from public.profiles where id = p_user_id) then 'user_unavailable' else 'not_found'
    end);
  end if;
  return (
    select jsonb_build_object(
      'ok', true, 'id', id, 'full_name', full_name, 'handle', handle, 'avatar_url', avatar_url, 'bio', bio,
      'gender', case when is_friend or is_self then nullif(gender, 'prefer_not_to_say') end,
      'home_city_id', home_city_id, 'work_city_id', case when is_friend or is_self then work_city_id end,
      'verification_level', verification_level, 'reputation', reputation, 'trust_rank', trust_rank,
      'is_online', here.is_online, 'last_seen_at', here.last_seen_at, 'created_at', created_at,
      'is_self', is_self, 'is_friend', is_friend, 'friendship_status',
      case when public.has_blocked(auth.uid(), person.id) then 'blocked' else coalesce(tie.status, 'none') end,
      'stats', jsonb_build_object('friends_count', public.friends_count(id))
    )
    from public.profiles as person, public.shown_presence(p_user_id) as here where person.id = p_user_id
  );
end $$;

-- The same of many people in one answer. Who can't be shown is missing.
create function public.profiles_get_public(p_user_ids uuid[]) returns jsonb language sql stable set search_path = ''
return (
  select coalesce(jsonb_agg(shown), '[]')
  from (select distinct id from unnest(p_user_ids) as id) as asked, public.profile_get_public(id) as shown
  where (shown -> 'ok')::boolean
);

-- Each module enters, in its own file, a function of one person's id that answers its counts as a jsonb object.
create table public.activity_sources (
  function_name text primary key check (to_regprocedure(format('public.%I(uuid)', function_name)) is not null)
);
alter table public.activity_sources enable row level security;

-- Runs with the owner's rights, as it counts for those who may see the profile.
create function public.user_activity_counts(p_user_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  counts jsonb := (
    select jsonb_build_object(
      'news_posted', post_count, 'news_helpful', helpful_post_count, 'last_active_at', here.last_seen_at
    )
    from public.profiles as person, public.shown_presence(p_user_id) as here
    where person.id = p_user_id and public.may_see_profile(person.id)
  );
  source text;
  share jsonb;
begin
  for source in select function_name from public.activity_sources where counts is not null loop
    execute format('select public.%I($1)', source) into share using p_user_id;
    counts := counts || coalesce(share, '{}');
  end loop;
  return counts;
end $$;

-- Runs with the owner's rights, to count who looked. Only one's own.
create function public.profile_get_full(p_user_id uuid default null) returns jsonb
language sql stable security definer set search_path = ''
return coalesce(
  (
    select jsonb_build_object(
      'ok', true,
      'profile', to_jsonb(mine),
      'stats', public.credit_totals(id) || jsonb_build_object(
        'friends_count', public.friends_count(id),
        'profile_views', (select count(*) from public.profile_views where viewed_id = id),
        -- On the profile these are deals, not rows of the ledger.
        'total_transactions', public.user_activity_counts(id) -> 'deals_finished'
      )
    )
    from public.my_profile as mine where id = coalesce(p_user_id, auth.uid())
  ),
  '{"ok": false, "error": "not_found"}'
);

-- Runs with the owner's rights, to leave out who doesn't want to be found.
create function public.profile_search_users(
  p_query text default '', p_city_id text default null, p_limit integer default 20, p_offset integer default 0
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin return (
  select jsonb_build_object('ok', true, 'users', coalesce(jsonb_agg(to_jsonb(person)), '[]'))
  from (
    select id, full_name, handle, avatar_url, home_city_id, verification_level, trust_rank
    from public.profiles
    where not is_deleted and not is_banned and profile_visibility <> 'private' and onboarding_completed
      and (p_city_id is null or home_city_id = p_city_id)
      and (strpos(lower(full_name), lower(trim(p_query))) > 0 or starts_with(handle, lower(trim(p_query))))
      and id <> all (array(
        select case requester_id when auth.uid() then addressee_id else requester_id end
        from public.friendships where status = 'blocked' and auth.uid() in (requester_id, addressee_id)
        union all
        select case blocker_id when auth.uid() then blocked_id else blocker_id end
        from public.chat_blocks where auth.uid() in (blocker_id, blocked_id)
      ))
    order by trust_rank desc, id
    limit least(p_limit, 50) offset p_offset
  ) as person
); end $$;

-- Rupees that the reward pools have paid somebody, by month. Others' are for admins.
create function public.user_get_lifetime_earnings_ledger(p_user_id uuid default null, p_max_months integer default 12)
returns jsonb language sql stable security definer set search_path = ''
return (
  with earned as (
    select coalesce(meta ->> 'month_key', public.india_month(created_at)) as month, sum(amount_paise) / 100.0 as inr
    from public.wallet_transactions
    where tx_type = 'pool_reward' and to_wallet_id = public.user_wallet(coalesce(p_user_id, auth.uid()), 'MONEY')
    group by month
  )
  select case when coalesce(p_user_id, auth.uid()) = auth.uid() or public.is_admin() then jsonb_build_object(
    'ok', true,
    'lifetime_inr', (select coalesce(sum(inr), 0) from earned),
    'months', coalesce((
      select jsonb_agg(jsonb_build_object('month', month, 'earned_inr', inr) order by month desc)
      from (select * from earned order by month desc limit p_max_months) as shown
    ), '[]')
  ) else '{"ok": false, "error": "forbidden"}' end
);

-- Who wants to leave. Until the date they can think better of it.
create table public.account_deletion_requests (
  user_id uuid primary key default auth.uid() references public.profiles on delete cascade,
  status text not null default 'pending' check (status in ('pending', 'cancelled')),
  reason text check (length(reason) <= 500),
  requested_at timestamptz not null default now(),
  scheduled_deletion_at timestamptz not null default now() + interval '30 days',
  -- When the account could last not be erased, and why. It is tried again a day later.
  failed_at timestamptz,
  failure text
);
create index on public.account_deletion_requests (scheduled_deletion_at) where status = 'pending';
alter table public.account_deletion_requests enable row level security;
grant select on public.account_deletion_requests to authenticated;
create policy "People see their own request to leave" on public.account_deletion_requests for select to authenticated
  using (user_id = (select auth.uid()));

-- Runs with the owner's rights: nobody may set the date. Who has something to settle stays until it is.
create function public.account_request_deletion(p_reason text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  obstacle constant text := public.deletion_obstacle(auth.uid());
  scheduled timestamptz;
begin
  if obstacle is not null then
    return jsonb_build_object('ok', false, 'error', obstacle);
  end if;
  insert into public.account_deletion_requests as known (reason) values (left(p_reason, 500))
  on conflict (user_id) do update set
    status = 'pending', reason = excluded.reason, requested_at = excluded.requested_at,
    scheduled_deletion_at = excluded.scheduled_deletion_at
  where known.status <> 'pending';
  if found then perform public.run_job_soon('tell_leavers'); end if;
  select scheduled_deletion_at into scheduled from public.account_deletion_requests where user_id = auth.uid();
  return jsonb_build_object('ok', true, 'scheduled_deletion_at', scheduled);
end $$;

-- Runs with the owner's rights, as above. The notices go too, as they are no longer true. A withdrawal that only leavers may
-- ask for comes back; once it is being sent, the account goes.
create function public.account_cancel_deletion() returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  last public.inr_withdraw_requests;
begin
  perform from public.account_deletion_requests where user_id = auth.uid() for update;
  for last in
    select * from public.inr_withdraw_requests
    where user_id = auth.uid() and is_last and status in ('pending', 'approved', 'paid') order by id for update
  loop
    perform public.refuse(
      case when last.status <> 'pending' then 'last_rupees_sent' end,
      'The last of your money is being sent to you, so the account can''t be kept any more.'
    );
    perform public.refund_withdrawal(last, 'cancelled');
    perform public.audit(
      'withdrawals', 'cancel', last.id::text, last.user_id, p_meta => '{"to": "cancelled"}', p_own => true
    );
  end loop;
  delete from public.notifications where user_id = auth.uid() and type = 'account_deletion';
  update public.account_deletion_requests set status = 'cancelled' where user_id = auth.uid();
  return jsonb_build_object('ok', found);
end $$;

grant execute on function
  public.profile_record_view, public.profile_get_public, public.profiles_get_public, public.profile_get_full,
  public.user_activity_counts, public.profile_search_users, public.user_get_lifetime_earnings_ledger,
  public.account_request_deletion, public.account_cancel_deletion
to authenticated;
