-- What people do in every module alike: they post, look after what others have posted, and pay for a contact. Each
-- module's procedures call the functions below; none writes these tables itself, and one that needs a table of its own
-- makes a view of them. The functions are for others that run with the owner's rights.

-- Who posted what, under the key of the form that it came from.
create table public.item_posts (
  user_id uuid not null references public.profiles on delete cascade,
  module public.item_module not null,
  form_key text not null check (length(form_key) between 8 and 100),
  item_id uuid not null,
  created_at timestamptz not null default now(),
  primary key (user_id, module, form_key)
);
create index on public.item_posts (user_id, module, created_at);
alter table public.item_posts enable row level security;

-- Begins a post: says what the same form has posted already, or why the caller may not post now. Posts of one person
-- wait for each other here, so that of two taps the second finds what the first has made.
create function public.post_begin(
  p_module public.item_module, p_form_key text, out posted_id uuid, out refusal text
) language plpgsql set search_path = '' as $$
declare
  area constant text :=
    case p_module when 'market' then 'marketplace' when 'news' then 'citynews' else p_module::text end;
  person public.profiles;
begin
  perform pg_advisory_xact_lock(hashtextextended('post:' || auth.uid(), 0));
  select item_id into posted_id from public.item_posts
  where user_id = auth.uid() and module = p_module and form_key = p_form_key;
  if found then return; end if;

  select * into person from public.profiles where id = auth.uid();
  refusal := case
    when person.id is null then 'Not authenticated'
    when person.is_banned or person.is_deleted
      or p_module = 'events' and person.event_banned or p_module = 'news' and person.is_news_banned
      then 'account_banned'
    when person.is_admin or person.is_moderator then null
    when person.verification_level
      < public.config_get_num(area || '_min_level_post', case p_module when 'news' then 2 else 1 end)
      then 'verification_level_required'
    when public.config_get_num(area || '_posts_per_day', 10) <= (
      select count(*) from public.item_posts
      where user_id = person.id and module = p_module and created_at > now() - interval '1 day'
    ) then 'daily_limit_reached'
  end;
end $$;

-- Ends it.
create function public.post_done(p_module public.item_module, p_form_key text, p_item_id uuid) returns void
language sql set search_path = ''
begin atomic
  insert into public.item_posts (user_id, module, form_key, item_id)
  values (auth.uid(), p_module, coalesce(p_form_key, gen_random_uuid()::text), p_item_id);
end;

-- Who has read how rewards work, and in which version. Without that nobody earns points or votes.
create table public.reward_program_acks (
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  version integer not null,
  source text check (length(source) <= 40),
  app_version text check (length(app_version) <= 40),
  device_meta jsonb check (length(device_meta::text) <= 1000),
  acked_at timestamptz not null default now(),
  primary key (user_id, version)
);
alter table public.reward_program_acks enable row level security;
grant select, insert (version, source, app_version, device_meta) on public.reward_program_acks to authenticated;
create policy "People see what they agreed to" on public.reward_program_acks for select to authenticated
  using (user_id = (select auth.uid()));
create policy "People agree for themselves" on public.reward_program_acks for insert to authenticated
  with check (user_id = (select auth.uid()));

create function public.knows_reward_program(p_user_id uuid) returns boolean language plpgsql stable set search_path = ''
as $$
begin
  return exists (
    select from public.reward_program_acks
    where user_id = p_user_id and version >= public.config_get_num('reward_program_version', 1)
  );
end $$;

-- Runs with the owner's rights, as it asks the function above.
create function public.reward_program_status() returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  return jsonb_build_object(
    'ok', true,
    'acknowledged', public.knows_reward_program(auth.uid()),
    'current_version', public.config_get_num('reward_program_version', 1),
    'redemption_percent', public.config_get_num('reward_redemption_percent', 95),
    'min_inr', public.config_get_num('reward_min_inr', 100),
    'hold_days', public.config_get_num('reward_hold_days', 30)
  );
end $$;

create function public.reward_program_acknowledge(
  p_version integer, p_source text default null, p_app_version text default null, p_device_meta jsonb default null
) returns jsonb language plpgsql set search_path = '' as $$
begin
  -- Nobody agrees to terms that are still to come.
  if p_version is distinct from public.config_get_num('reward_program_version', 1) then
    return jsonb_build_object('ok', false, 'error', 'version_not_current');
  end if;
  insert into public.reward_program_acks (version, source, app_version, device_meta)
  values (p_version, p_source, p_app_version, p_device_meta)
  on conflict do nothing;
  return jsonb_build_object('ok', true);
end $$;
grant execute on function public.reward_program_status, public.reward_program_acknowledge to authenticated;

-- Points for what helps a city; those of a month decide on the shares in its reward.
create table public.contribution_points (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references public.profiles on delete cascade,
  module public.item_module not null,
  item_id uuid not null,
  city_id text not null references public.cities,
  action_type text not null,
  points integer not null,
  month_key text not null default to_char(now() at time zone 'UTC', 'YYYY-MM'),
  created_at timestamptz not null default now(),
  unique (user_id, module, item_id, action_type)
);
create index on public.contribution_points (user_id, month_key, created_at desc);
create index on public.contribution_points (city_id, month_key);
alter table public.contribution_points enable row level security;
grant select on public.contribution_points to authenticated;
create policy "People see their own points" on public.contribution_points for select to authenticated
  using (user_id = (select auth.uid()));

-- Gives or takes points, once for each deed. Answers how many.
create function public.award_points(
  p_user_id uuid, p_module public.item_module, p_item_id uuid, p_city_id text, p_action_type text, p_points integer
) returns integer language plpgsql set search_path = '' as $$
begin
  insert into public.contribution_points (user_id, module, item_id, city_id, action_type, points)
  select p_user_id, p_module, p_item_id, p_city_id, p_action_type, p_points
  where public.knows_reward_program(p_user_id)
  on conflict do nothing;
  return case when found then p_points else 0 end;
end $$;

-- Votes on what others have posted. They are blind: nobody sees those of others.
create table public.item_reviews (
  id uuid primary key default gen_random_uuid(),
  module public.item_module not null,
  item_id uuid not null,
  reviewer_id uuid not null references public.profiles on delete cascade,
  vote text not null check (vote in ('approve', 'reject', 'unsure')),
  weight numeric not null check (weight > 0),
  is_local boolean not null,
  reason text check (length(reason) <= 500),
  -- Empty until the item is decided, and for ever where somebody was unsure.
  was_correct boolean,
  created_at timestamptz not null default now(),
  unique (module, item_id, reviewer_id)
);
create index on public.item_reviews (reviewer_id, created_at desc);
alter table public.item_reviews enable row level security;
grant select on public.item_reviews to authenticated;
create policy "People see only their own votes" on public.item_reviews for select to authenticated
  using (reviewer_id = (select auth.uid()));

-- What somebody's vote weighs, from 0.5 to 10. On level 1 it is half of what it is on level 2.
create function public.vote_power(p_person public.profiles, p_is_local boolean) returns numeric
language sql immutable set search_path = ''
return round(greatest(0.5, least(10,
  (p_person.reputation + greatest(0, least(200, p_person.trust_rank)))
  * (array[0.75, 1.5, 2])[greatest(1, p_person.verification_level)] * case when p_is_local then 1.3 else 1 end / 40
)), 1);

-- Casts the caller's vote on an item whose row the module has locked, and says how the votes stand then. The module
-- acts on the `outcome`: 'approved', 'rejected', or 'pending_consensus' while neither side weighs as much as it takes.
create function public.review_cast(
  p_module public.item_module, p_item_id uuid, p_poster_id uuid, p_neighborhood_id text, p_threshold numeric,
  p_vote text, p_reason text default null
) returns jsonb language plpgsql set search_path = '' as $$
declare
  person public.profiles;
  is_local boolean;
  refusal text;
  approve_score numeric;
  reject_score numeric;
begin
  select * into person from public.profiles where id = auth.uid();
  is_local := coalesce(person.home_neighborhood_id = p_neighborhood_id, false);
  refusal := case
    when person.id is null then 'Not authenticated'
    when person.is_banned or person.is_deleted then 'account_banned'
    when person.id = p_poster_id then 'cannot_review_own'
    when person.verification_level < 1 and not person.is_moderator and not person.is_admin
      then 'verification_level_required'
    when not public.knows_reward_program(person.id) then 'reward_terms_required'
  end;
  if refusal is not null then
    return jsonb_build_object('ok', false, 'error', refusal);
  end if;
  insert into public.item_reviews (module, item_id, reviewer_id, vote, weight, is_local, reason)
  values (
    p_module, p_item_id, person.id, p_vote, public.vote_power(person, is_local), is_local,
    nullif(left(p_reason, 500), '')
  )
  on conflict do nothing;
  if not found then
    return jsonb_build_object('ok', false, 'error', 'already_voted', 'code', 'ALREADY_VOTED');
  end if;

  select
    coalesce(sum(weight) filter (where vote = 'approve'), 0), coalesce(sum(weight) filter (where vote = 'reject'), 0)
  into approve_score, reject_score
  from public.item_reviews where module = p_module and item_id = p_item_id;
  return jsonb_build_object(
    'ok', true, 'vote_weight', public.vote_power(person, is_local),
    'approve_score', approve_score, 'reject_score', reject_score, 'threshold', p_threshold,
    'outcome', case
      when approve_score >= p_threshold then 'approved' when reject_score >= p_threshold then 'rejected'
      else 'pending_consensus'
    end
  );
end $$;

-- Tells the voters of an item that has been decided whether they were right, and gives them their points: on level 1
-- half of them.
create function public.review_settle(p_module public.item_module, p_item_id uuid, p_city_id text, p_approved boolean)
returns void language sql set search_path = ''
begin atomic
  update public.item_reviews set was_correct = (vote = 'approve') = p_approved
  where module = p_module and item_id = p_item_id and vote <> 'unsure';
  select public.award_points(
    reviewer_id, p_module, p_item_id, p_city_id, deed,
    round(points * case verification_level when 1 then 0.5 else 1 end)::integer
  )
  from public.item_reviews
  join public.profiles on profiles.id = reviewer_id
  join (values (true, null, 'review_correct', 5), (false, 'approve', 'review_wrong_approve', -5),
    (false, 'reject', 'review_wrong_reject', -2)) as rule (correct, side, deed, points)
    on correct = was_correct and coalesce(side, vote) = vote
  where module = p_module and item_id = p_item_id;
end;

-- How many votes the caller has cast in a module and how many were right, ever and in the running month.
create function public.review_stats(p_module public.item_module)
returns table (total integer, correct integer, month_total integer, month_correct integer)
language sql stable set search_path = ''
begin atomic
  select
    count(*)::integer, count(*) filter (where was_correct)::integer,
    count(*) filter (where is_new)::integer, count(*) filter (where was_correct and is_new)::integer
  from public.item_reviews, lateral (
    select created_at >= date_trunc('month', now() at time zone 'Asia/Kolkata') at time zone 'Asia/Kolkata' as is_new
  ) as month
  where reviewer_id = auth.uid() and module = p_module;
end;
grant execute on function public.review_stats to authenticated;

-- What people think is wrong with an item. Each says it once.
create table public.item_reports (
  id uuid primary key default gen_random_uuid(),
  module public.item_module not null,
  item_id uuid not null,
  reporter_id uuid not null references public.profiles on delete cascade,
  reason text not null check (length(reason) between 1 and 40),
  details text check (length(details) <= 2000),
  status text not null default 'pending' check (status in ('pending', 'confirmed', 'dismissed')),
  resolved_by uuid references public.profiles on delete set null,
  resolved_at timestamptz,
  resolution_note text check (length(resolution_note) <= 2000),
  created_at timestamptz not null default now(),
  unique (module, item_id, reporter_id)
);
create index on public.item_reports (module, status, created_at);
create index on public.item_reports (reporter_id);
create index on public.item_reports (resolved_by);
alter table public.item_reports enable row level security;
grant select on public.item_reports to authenticated;
create policy "People see their own reports, moderators all" on public.item_reports for select to authenticated
  using (reporter_id = (select auth.uid()) or (select public.is_moderator()));

create function public.report_item(
  p_module public.item_module, p_item_id uuid, p_poster_id uuid, p_reason text, p_details text default null
) returns jsonb language plpgsql set search_path = '' as $$
declare
  refusal text;
begin
  select case
    when is_banned or is_deleted then 'account_banned'
    when id = p_poster_id then 'cannot_report_own'
  end into refusal
  from public.profiles where id = auth.uid();
  if not found or refusal is not null then
    return jsonb_build_object('ok', false, 'error', coalesce(refusal, 'Not authenticated'));
  end if;
  insert into public.item_reports (module, item_id, reporter_id, reason, details)
  values (p_module, p_item_id, auth.uid(), p_reason, left(p_details, 2000))
  on conflict do nothing;
  return jsonb_build_object('ok', true, 'already_reported', not found);
end $$;

-- Contacts that people have paid to see, and until when.
create table public.item_unlocks (
  id uuid primary key default gen_random_uuid(),
  module public.item_module not null,
  item_id uuid not null,
  user_id uuid not null references public.profiles on delete cascade,
  fee_nc integer not null check (fee_nc > 0),
  tx_id uuid not null,
  is_active boolean not null default true,
  expires_at timestamptz not null,
  created_at timestamptz not null default now()
);
create index on public.item_unlocks (user_id, module, item_id, expires_at);
create index on public.item_unlocks (module, item_id);
alter table public.item_unlocks enable row level security;
grant select on public.item_unlocks to authenticated;
create policy "People see what they have unlocked" on public.item_unlocks for select to authenticated
  using (user_id = (select auth.uid()));

-- Charges the caller for an item's contact and opens it. What is open already stays so and costs nothing more, however
-- often it is asked for and from how many screens at once.
create function public.unlock_item(
  p_module public.item_module, p_item_id uuid, p_table text, p_fee_nc integer, p_name text,
  p_lasts interval default '30 days'
) returns jsonb language plpgsql set search_path = '' as $$
declare
  payer constant uuid := public.user_wallet(auth.uid());
  unlocked public.item_unlocks;
  is_new boolean;
begin
  if payer is null then
    return jsonb_build_object('ok', false, 'error', 'Not authenticated');
  end if;
  if p_fee_nc = 0 then
    return jsonb_build_object('ok', true, 'free', true, 'fee_paid', 0);
  end if;
  perform public.lock_wallets(payer); -- the second of two at once finds here what the first has bought
  select * into unlocked from public.item_unlocks
  where user_id = auth.uid() and module = p_module and item_id = p_item_id and is_active and expires_at > now()
  order by expires_at desc limit 1;
  is_new := not found;
  if is_new then
    unlocked.id := gen_random_uuid();
    unlocked.tx_id := (public.ledger_move(
      'unlock:' || unlocked.id, payer, public.system_wallet('ADMIN_NC'), p_fee_nc, 'contact_unlock',
      p_table, p_item_id::text, left(p_name, 200)
    )).id;
    insert into public.item_unlocks (id, module, item_id, user_id, fee_nc, tx_id, expires_at)
    values (unlocked.id, p_module, p_item_id, auth.uid(), p_fee_nc, unlocked.tx_id, now() + p_lasts)
    returning * into unlocked;
  end if;
  return jsonb_build_object(
    'ok', true, 'free', false, 'already_unlocked', not is_new, 'fee_paid', case when is_new then p_fee_nc else 0 end,
    'unlock_id', unlocked.id, 'tx_id', unlocked.tx_id, 'expires_at', unlocked.expires_at
  );
end $$;

-- Tags that people gave to what they posted. Each person counts once for each, so that nobody makes one popular alone.
create table public.content_tags (
  module text not null check (module in ('discover', 'event')),
  tag text not null check (length(tag) between 2 and 40),
  tag_key text not null generated always as (lower(tag)) stored,
  city_id text references public.cities,
  category_id text check (length(category_id) <= 100),
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  primary key (module, tag_key, user_id)
);
create index on public.content_tags (city_id);
create index on public.content_tags (user_id);
alter table public.content_tags enable row level security;
grant select, insert (module, tag, city_id, category_id) on public.content_tags to authenticated;
create policy "People see their own tags" on public.content_tags for select to authenticated
  using (user_id = (select auth.uid()));
create policy "People tag in their own name" on public.content_tags for insert to authenticated
  with check (user_id = (select auth.uid()));

create function public.record_content_tags(
  p_module text, p_tags text[], p_city_id text default null, p_category_id text default null
) returns void language sql set search_path = ''
begin atomic
  insert into public.content_tags (module, tag, city_id, category_id)
  select p_module, tag, p_city_id, p_category_id
  from unnest(p_tags) as typed, lateral (
    select left(regexp_replace(trim(typed), '[[:space:]]+', ' ', 'g'), 40) as tag
  ) as tidy
  where length(tag) >= 2
  limit 12
  on conflict do nothing;
end;

-- Runs with the owner's rights, to count everybody's. What is used for the same things in the same city comes first.
create function public.suggest_content_tags(
  p_module text, p_query text default '', p_city_id text default null, p_category_id text default null,
  p_limit integer default 8, p_exclude text[] default '{}'
) returns table (tag text) language sql stable security definer set search_path = ''
begin atomic
  select min(tag)
  from public.content_tags
  where module = p_module and strpos(tag_key, lower(trim(coalesce(p_query, '')))) > 0
    and tag_key <> all (array(select lower(trim(excluded)) from unnest(p_exclude) as excluded))
  group by tag_key
  order by
    count(*) filter (where city_id = p_city_id and category_id = p_category_id) desc, count(*) desc, tag_key
  limit least(p_limit, 20);
end;
grant execute on function public.record_content_tags, public.suggest_content_tags to authenticated;
