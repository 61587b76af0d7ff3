-- A ring of accounts under suspicion. The tables are closed, and the procedures run with the owner's rights.
create table public.fraud_cases (
  id uuid primary key default gen_random_uuid(),
  status text not null default 'open'
    check (status in ('open', 'resolved_penalized', 'resolved_banned', 'resolved_no_action')),
  module public.item_module not null,
  item_id uuid not null,
  city_id text not null references public.cities,
  trigger_reason text check (length(trigger_reason) <= 500),
  -- As things stood when it was opened.
  summary jsonb not null default '{}',
  resolution text check (length(resolution) <= 2000),
  created_at timestamptz not null default now(),
  resolved_at timestamptz
);
create unique index on public.fraud_cases (module, item_id) where status = 'open';
create index on public.fraud_cases (city_id, status, created_at);
alter table public.fraud_cases enable row level security;

create table public.fraud_case_members (
  case_id uuid not null references public.fraud_cases on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  role text not null check (role in ('poster', 'reviewer')),
  -- Of a hundred approved items of the poster, how many this reviewer approved.
  link_score integer not null,
  -- Whether the case holds the account, or only names it to the desk.
  is_held boolean not null default true,
  primary key (case_id, user_id)
);
create index on public.fraud_case_members (user_id);
alter table public.fraud_case_members enable row level security;

create table public.fraud_case_listings (
  case_id uuid not null,
  user_id uuid not null,
  foreign key (case_id, user_id) references public.fraud_case_members on delete cascade,
  module public.item_module not null,
  item_id uuid not null,
  category text,
  primary key (case_id, user_id, module, item_id)
);
alter table public.fraud_case_listings enable row level security;

-- Moderators who hold a listing to be fraud. Opening a case uses them up.
create table public.fraud_upholds (
  module public.item_module not null,
  item_id uuid not null,
  moderator_id uuid not null references public.profiles on delete cascade,
  primary key (module, item_id, moderator_id)
);
create index on public.fraud_upholds (moderator_id);
alter table public.fraud_upholds enable row level security;

-- Cases are rare and share their members, so all changes to them wait for each other.
create function public.lock_fraud_cases() returns void language sql set search_path = ''
begin atomic
  select pg_advisory_xact_lock(hashtextextended('fraud_cases', 0));
end;

create function public.is_case_member(p_case_id uuid, p_user_id uuid default auth.uid()) returns boolean
language sql stable set search_path = ''
return exists (select from public.fraud_case_members where case_id = p_case_id and user_id = p_user_id);

-- A poster, and whoever has approved three or more of their items and half of all. In a small town that is also the honest
-- neighbour who votes on everything. So votes alone hold only accounts that cost nothing, have nothing on offer and whose
-- votes weighed in half of them. The others are named to the desk, which decides.
create function public.fraud_ring(p_poster_id uuid)
returns table (user_id uuid, role text, link_score integer, is_held boolean)
language sql stable set search_path = ''
begin atomic
  with approvals as (
    select review.reviewer_id, entry.id, review.weight > 0 as has_weighed
    from public.module_entries as entry
    join public.item_reviews as review on review.module = entry.module and review.item_id = entry.id
    where entry.poster_id = p_poster_id and review.kind = 'item' and review.vote = 'approve'
  )
  select p_poster_id, 'poster', 100, true
  union all
  select
    reviewer_id, 'reviewer', (100 * count(*) / (select count(distinct id) from approvals))::integer,
    not public.is_checked(profiles)
      and 2 * count(*) filter (where has_weighed) >= (select count(distinct id) from approvals)
      and not exists (select from public.module_entries where poster_id = reviewer_id and is_current)
  from approvals join public.profiles on profiles.id = reviewer_id
  where reviewer_id <> p_poster_id group by reviewer_id, profiles.id
  having count(*) >= 3
    and 100 * count(*) >= public.app_config_number('fraud_ring_least_score', 50) * (select count(distinct id) from approvals);
end;

create function public.recent_points(p_user_id uuid) returns bigint language sql stable set search_path = ''
return (
  select coalesce(sum(points), 0) from public.contribution_points
  where user_id = p_user_id and created_at > now() - interval '30 days'
);

-- The listing on which the caller may start a case.
create function public.suspect_entry(p_module text, p_content_id uuid) returns public.module_entries
language plpgsql set search_path = '' as $$
declare
  entry constant public.module_entries := public.require_entry(p_module, p_content_id::text);
begin
  perform public.require_moderator(entry.city_id);
  perform public.lock_fraud_cases();
  if entry.poster_id is null then
    perform public.refuse('poster_gone', 'Whoever posted this has no account any more.', 409);
  elsif exists (select from public.fraud_cases where module = entry.module and item_id = entry.id and status = 'open') then
    perform public.refuse('fraud_case_exists', 'A case about this is open already.', 409);
  end if;
  perform public.refuse_own_matter(auth.uid() in (select user_id from public.fraud_ring(entry.poster_id)));
  return entry;
end $$;

-- In paise: their earnings, and the withdrawals that are on their way.
create function public.money_in_fraud_case(p_case_id uuid) returns numeric language sql stable set search_path = ''
return (
  select coalesce(sum(
    (select balance_paise from public.wallets where user_id = member.user_id and currency = 'MONEY')
    + (select coalesce(sum(gross_inr), 0) * 100 from public.inr_withdraw_requests where user_id = member.user_id and is_open)
  ), 0)
  from public.fraud_case_members as member where case_id = p_case_id
);

-- A case hides what its people have posted, an admin's own freeze doesn't.
create function public.tell_of_hold(p_people uuid[], p_hides boolean default true) returns void language sql set search_path = ''
begin atomic
  select public.notify_many(
    p_people, 'account_security', 'account_frozen', 'Your account is on hold',
    'While we look into it you can''t spend, withdraw, post or vote' || case when p_hides then ', and your listings are hidden.' else '.' end,
    'आपके खाते पर अभी रोक है',
    'जाँच पूरी होने तक आप खर्च, निकासी, पोस्ट या वोट नहीं कर सकते' || case when p_hides then ', और आपकी लिस्टिंग छिपी रहेंगी।' else '।' end
  );
end;

create function public.tell_of_release(p_people uuid[], p_was_hidden boolean default true) returns void
language sql set search_path = ''
begin atomic
  select public.notify_many(
    p_people, 'account_security', 'account_thawed', 'We have finished looking into your account',
    case when p_was_hidden then 'Your listings are back.' else 'You can spend, withdraw, post and vote again.' end,
    'आपके खाते की जाँच पूरी हुई',
    case when p_was_hidden then 'आपकी लिस्टिंग फिर से दिख रही हैं।' else 'अब आप फिर से खर्च, निकासी, पोस्ट और वोट कर सकते हैं।' end
  );
end;

create function public.open_fraud_case(p_entry public.module_entries, p_reason text, p_id uuid default gen_random_uuid())
returns jsonb language plpgsql set search_path = '' as $$
declare
  members uuid[];
  held uuid[];
  facts jsonb;
begin
  insert into public.fraud_cases (id, module, item_id, city_id, trigger_reason)
  values (p_id, p_entry.module, p_entry.id, p_entry.city_id, left(p_reason, 500));
  delete from public.fraud_upholds where module = p_entry.module and item_id = p_entry.id;
  insert into public.fraud_case_members select p_id, * from public.fraud_ring(p_entry.poster_id);
  members := array(select user_id from public.fraud_case_members where case_id = p_id);
  held := array(select user_id from public.fraud_case_members where case_id = p_id and is_held order by user_id);

  insert into public.fraud_case_listings (case_id, user_id, module, item_id, category)
  select p_id, poster_id, module, id, category from public.module_entries where poster_id = any (held) and is_current;
  perform public.hide_posts(member, 'fraud_case:' || p_id) from unnest(held) as member;
  perform from public.profiles where id = any (held) order by id for no key update;
  perform public.lock_wallets(variadic array(select id from public.wallets where user_id = any (held)));
  perform public.freeze_account(member, 'fraud_case:' || p_id) from unnest(held) as member;

  facts := jsonb_build_object(
    'frozen', cardinality(held),
    'listings_pulled', (select count(*) from public.fraud_case_listings where case_id = p_id),
    'cp_involved', (select sum(public.recent_points(member)) from unnest(members) as member),
    'money_involved_paise', public.money_in_fraud_case(p_id)
  );
  update public.fraud_cases set summary = facts where id = p_id;
  perform public.audit('fraud', 'open_case', p_id::text, p_entry.poster_id, p_reason, facts);
  perform public.notify_many(
    array(
      select id from public.profiles
      where (is_admin or is_moderator and moderator_city_id = p_entry.city_id) and id <> all (members)
    ),
    'admin', 'fraud_case_opened', 'A fraud case was opened', p_entry.title, 'धोखाधड़ी का एक केस खुला है', p_entry.title,
    '{"screen": "Profile"}' -- where the moderator centre is
  );
  perform public.tell_of_hold(array(select member from unnest(held) as member where public.is_frozen(member)));
  return facts || jsonb_build_object('ok', true, 'case_id', p_id);
end $$;

create function public.admin_open_fraud_investigation(p_module text, p_content_id uuid, p_reason text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  entry public.module_entries;
begin
  perform public.require_admin();
  entry := public.suspect_entry(p_module, p_content_id);
  return public.open_fraud_case(entry, p_reason);
end $$;

create function public.mod_uphold_report(p_module text, p_content_id uuid, p_reason text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  entry public.module_entries;
  upholds integer;
begin
  perform public.require_staff();
  entry := public.suspect_entry(p_module, p_content_id);
  insert into public.fraud_upholds values (entry.module, entry.id, auth.uid()) on conflict do nothing;
  if found then
    perform public.log_moderator_decision('fraud', entry.id::text, 'uphold', entry.city_id);
  end if;
  select count(*) into upholds from public.fraud_upholds where module = entry.module and item_id = entry.id;
  return jsonb_build_object('ok', true, 'upholds', upholds, 'consensus', upholds >= 3)
    || case when upholds >= 3 then public.open_fraud_case(entry, p_reason) else '{}' end;
end $$;

-- Lets a member go. What another case holds as well stays frozen and hidden.
create function public.release_case_member(p_case_id uuid, p_user_id uuid) returns void language sql set search_path = ''
begin atomic
  select public.show_posts(p_user_id, 'fraud_case:' || p_case_id);
  select public.thaw_account(p_user_id, 'fraud_case:' || p_case_id);
end;

grant execute on function public.admin_open_fraud_investigation, public.mod_uphold_report to authenticated;
