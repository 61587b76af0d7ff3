-- Sharing out a city's pool: by the job once the month is over, or earlier by an admin.

-- Without a search path, to be worked out in line.
create function public.may_share_in(p_person public.profiles, p_city_id text) returns boolean language sql immutable
return coalesce(p_person.home_city_id = p_city_id, false) and public.actor_refusal(p_person, 2, null, true) is null;

-- Who would be paid if the month were shared now, with the points as they stand: once it is over, of those who lived there
-- when it ended. `p_waiting_too` adds those whose ID may be checked until then.
create function public.pool_contributors(p_city_id text, p_month_key text, p_waiting_too boolean default false)
returns table (user_id uuid, points bigint) language sql stable set search_path = ''
begin atomic
  with earned as (
    select user_id, sum(points) as points from public.contribution_points
    where city_id = p_city_id and month_key = p_month_key group by user_id having sum(points) > 0
  )
  select user_id, points from earned
  where (public.city_pool(p_city_id, p_month_key)).closed_at is null
    -- The offset has the contributors looked up one by one: a join would read everybody's profile.
    and exists (
      select from public.profiles as person
      where id = user_id and (
        public.may_share_in(person, p_city_id)
        or p_waiting_too and home_city_id = p_city_id and public.actor_refusal(person) is null and public.id_in_hand(id)
      ) offset 0
    )
    -- Another city could have shared it early.
    and not exists (select from public.pool_shares where user_id = earned.user_id and month_key = p_month_key)
  union all
  select user_id, earned.points from earned join public.pool_shares as noted using (user_id)
  where city_id = p_city_id and month_key = p_month_key
    and (public.city_pool(p_city_id, p_month_key)).closed_at is not null
    and exists (
      select from public.profiles as person
      where id = user_id and public.actor_refusal(person, case when p_waiting_too then 0 else 2 end, null, true) is null offset 0
    );
end;

create function public.share_of(p_pool_paise bigint, p_points numeric, p_all_points numeric) returns bigint
language sql immutable set search_path = ''
return case when p_points > 0 then div(p_pool_paise * p_points, p_all_points) else 0 end;

-- Shares that are fixed and not yet paid have the first claim on the wallet.
create function public.is_funded(p_pool_paise bigint) returns boolean language sql stable set search_path = ''
return p_pool_paise > 0
  and p_pool_paise + (select coalesce(sum(amount_paise), 0) from public.pool_shares where paid_at is null)
    <= (select balance_paise from public.wallets where system_key = 'ADMIN_MONEY');

-- Pays one batch of the fixed shares. That of somebody who has left since stays with the system.
create function public.pay_pool_shares() returns integer language plpgsql set search_path = '' as $$
declare
  due constant uuid[] := array(
    select id from public.pool_shares where paid_at is null and amount_paise is not null
    order by month_key limit 100 for update skip locked
  );
  payer constant uuid := public.system_wallet('ADMIN_MONEY');
  share public.pool_shares;
  amount text;
begin
  if due = '{}' then return 0; end if;
  perform public.lock_wallets(
    variadic array(select public.user_wallet(user_id, 'MONEY') from public.pool_shares where id = any (due)) || payer
  );
  for share in update public.pool_shares set paid_at = now() where id = any (due) returning * loop
    continue when share.user_id is null or share.amount_paise = 0;
    perform public.ledger_move(
      'pool_share:' || share.id, payer, public.user_wallet(share.user_id, 'MONEY'), share.amount_paise, 'pool_reward',
      'pool_shares', share.id::text, p_meta => jsonb_build_object('month_key', share.month_key, 'city_id', share.city_id)
    );
    amount := public.rupees_text(share.amount_paise / 100.0);
    perform public.notify(
      share.user_id, 'wallet', 'pool_reward_paid',
      'You earned ' || amount, 'Your share of your city''s reward pool is in your wallet.',
      'आपने ' || amount || ' कमाए', 'शहर के रिवॉर्ड पूल में आपका हिस्सा आपके वॉलेट में आ गया है।',
      '{"deep_link": "/wallet/earnings"}'
    );
  end loop;
  return cardinality(due);
end $$;
insert into public.timed_jobs (name, every) values ('pay_pool_shares', '10 minutes');

-- Notes who lived in a city when a month ended. A ban and the level count on payday: until then the one can be lifted, and an
-- identity that waits for us be checked.
create function public.close_month(p_city_id text, p_month_key text) returns void language plpgsql set search_path = '' as $$
begin
  perform public.open_pool(p_city_id, p_month_key);
  insert into public.pool_shares (city_id, month_key, user_id)
  select p_city_id, p_month_key, id from public.profiles
  where home_city_id = p_city_id and (verification_level >= 2 or public.id_in_hand(id)) and id in (
    select user_id from public.contribution_points where city_id = p_city_id and month_key = p_month_key
  )
  on conflict do nothing; -- another city has paid them for this month
  -- Or the planner takes them for a few, and looks everybody's share up again for each.
  analyze public.pool_shares;
  update public.city_pools set closed_at = now() where city_id = p_city_id and month_key = p_month_key;
end $$;

-- Fixes everybody's share, once, and pays the first batch. A month that is over and in which nobody shares goes to the next.
-- Whoever is banned on payday, or still waits for the check, stays noted: see `count_missed_months`.
create function public.share_pool(p_city_id text, p_month_key text) returns public.city_pools
language plpgsql set search_path = '' as $$
declare
  pool public.city_pools := public.open_pool(p_city_id, p_month_key);
  sharing record;
begin
  -- All cities are paid from one wallet, so two of them must not count on the same rupees.
  perform pg_advisory_xact_lock(hashtext('share_pool'));
  perform public.close_month(p_city_id, p_month_key) where pool.closed_at is null;
  select count(*) as people, sum(points) as points into sharing from public.pool_contributors(p_city_id, p_month_key);
  if pool.is_distributed then
    perform public.refuse('already_distributed', 'This month has been paid out already.', 409);
  elsif sharing.people > 0 and not public.is_funded(pool.pool_paise) then
    perform public.refuse('pool_not_funded', 'The pool is empty, or the rupee wallet does not cover it.');
  elsif sharing.people = 0 and p_month_key >= public.india_month() then
    perform public.refuse('nobody_eligible', 'Nobody is eligible for a share of this month.');
  end if;

  update public.pool_shares as noted
  set points = sharer.points, amount_paise = public.share_of(pool.pool_paise, sharer.points, sharing.points)
  from public.pool_contributors(p_city_id, p_month_key) as sharer
  where city_id = p_city_id and month_key = p_month_key and noted.user_id = sharer.user_id;
  delete from public.pool_shares as noted using public.profiles as person
  where noted.city_id = p_city_id and month_key = p_month_key and amount_paise is null
    and person.id = user_id and public.actor_refusal(person, 2, null, true) is null;
  update public.city_pools
  set distributed_at = now(), (paid_paise, users_paid, points_paid) = (
    select coalesce(sum(amount_paise), 0), count(*) filter (where amount_paise > 0), coalesce(sum(points), 0)
    from public.pool_shares where city_id = p_city_id and month_key = p_month_key
  )
  where city_id = p_city_id and month_key = p_month_key
  returning * into pool;

  perform public.return_to_pool(p_city_id, p_month_key, pool.pool_paise - pool.paid_paise);
  perform public.audit(
    'rewards', 'share_pool', p_city_id || ':' || p_month_key,
    p_meta => jsonb_build_object('paid_paise', pool.paid_paise, 'users_paid', pool.users_paid)
  );
  perform public.pay_pool_shares();
  if exists (select from public.pool_shares where paid_at is null and amount_paise is not null) then
    perform public.run_job_soon('pay_pool_shares');
  end if;
  return pool;
end $$;

-- For the two months after a month an ID can be sent anew for it.
create function public.claim_end(p_month_key text) returns timestamptz language sql stable set search_path = ''
return public.month_end(public.month_after(public.month_after(p_month_key)));

-- Who is let back in, or was checked late, has had no share of the months that were paid meanwhile: what they had earned counts
-- for the next one. How long the check took doesn't matter, only when the ID was sent.
create function public.count_missed_months() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  id_sent_at constant timestamptz := case when old.verification_level < 2 then coalesce(
    (select max(submitted_at) from public.verification_level2_requests where user_id = new.id), now()
  ) end;
  missed record;
  next_month text;
begin
  -- A sharing that is under way still leaves them out.
  perform pg_advisory_xact_lock(hashtext('city_pools'), hashtext(city_id))
  from (select distinct city_id from public.contribution_points where user_id = new.id order by city_id) as cities;
  for missed in
    delete from public.pool_shares as noted using public.city_pools as pool
    where user_id = new.id and amount_paise is null and is_distributed
      and (pool.city_id, pool.month_key) = (noted.city_id, noted.month_key)
    returning noted.city_id, noted.month_key
  loop
    continue when id_sent_at > public.claim_end(missed.month_key);
    next_month := (public.open_next_pool(missed.city_id, public.india_month())).month_key;
    update public.contribution_points set month_key = next_month
    where user_id = new.id and city_id = missed.city_id and month_key = missed.month_key;
  end loop;
  return null;
end $$;
create trigger count_missed_months after update of is_banned, is_deleted, verification_level on public.profiles
  for each row when (
    public.actor_refusal(old, 2, null, true) is not null and public.actor_refusal(new, 2, null, true) is null
  )
  execute function public.count_missed_months();

insert into public.app_config (key, value, description) values
  ('pool_pay_after_days', '3', 'So long after a month''s end its shares are paid: time to look at who shares in it');

-- When the shares of a month are paid, if the rupees are there.
create function public.pool_payday(p_month_key text) returns timestamptz language sql stable set search_path = ''
return public.month_end(p_month_key) + public.app_config_number('pool_pay_after_days', 3) * interval '1 day';

-- One step a batch: it opens a city's next month, notes who shares in one that has ended, or shares it some days later.
create function public.share_ended_pools() returns integer language plpgsql set search_path = '' as $$
declare
  due record;
begin
  -- Also one between two that are there: a month can begin without this job, and a withdrawal then opens a later one.
  select city_id, public.month_after(month_key) as month_key into due
  from public.city_pools as pool
  where month_key < public.india_month() and not exists (
    select from public.city_pools as next
    where next.city_id = pool.city_id and next.month_key = public.month_after(pool.month_key)
  )
  limit 1;
  if found then
    perform public.open_pool(due.city_id, due.month_key);
    return 1;
  end if;

  select city_id, month_key into due from public.city_pools
  where closed_at is null and distributed_at is null and month_key < public.india_month() and pool_paise > 0
  order by month_key, city_id limit 1;
  if found then
    perform public.close_month(due.city_id, due.month_key);
    return 1;
  end if;

  for due in
    select city_id, month_key from public.city_pools
    where distributed_at is null and month_key < public.india_month() and public.pool_payday(month_key) <= now()
      and pool_paise > 0
      and (public.is_funded(pool_paise) or not exists (select from public.pool_contributors(city_id, month_key)))
    order by month_key, city_id
  loop
    begin
      perform public.share_pool(due.city_id, due.month_key);
      return 1;
    exception when sqlstate 'PT409' or sqlstate 'PT400' then null; -- an admin was quicker, with this pool or with the money
    end;
  end loop;
  return 0;
end $$;
insert into public.timed_jobs (name, every) values ('share_ended_pools', '1 hour');

create function public.require_pool(p_city_id text, p_month_key text) returns void
language plpgsql set search_path = '' as $$
begin
  if not exists (select from public.cities where id = p_city_id) then
    perform public.refuse('city_not_found', 'There is no such city.', 404);
  elsif p_month_key !~ '^[0-9]{4}-(0[1-9]|1[0-2])$' or p_month_key > public.india_month() then
    perform public.refuse('invalid_month', 'That month has not begun.');
  end if;
end $$;

-- The next three run with the owner's rights: they count other people's points and change the pools.
create function public.admin_earning_pool_status(p_city_id text, p_month_key text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  month constant text := coalesce(p_month_key, public.india_month());
  pool public.city_pools;
  eligible record;
begin
  perform public.require_admin();
  perform public.require_pool(p_city_id, month);
  pool := public.city_pool(p_city_id, month);
  select count(*) as people, coalesce(sum(points), 0) as points into eligible from (
    select points from public.pool_shares
    where city_id = p_city_id and month_key = month and amount_paise is not null and pool.is_distributed
    union all select points from public.pool_contributors(p_city_id, month) where not pool.is_distributed
  ) as contributors;
  return jsonb_build_object(
    'ok', true,
    'pool_inr', public.rupees(pool.pool_paise),
    'recurring_inr', public.rupees((public.city_pool(p_city_id, public.month_after(public.india_month()))).recurring_paise),
    'eligible_contributors', eligible.people,
    'eligible_cp', eligible.points,
    'distributed', pool.is_distributed,
    'total_paid_inr', public.rupees(pool.paid_paise),
    'users_paid', pool.users_paid,
    'funded', pool.is_distributed or public.is_funded(pool.pool_paise)
  );
end $$;

-- The amount counts for the running month too, until that is shared. With `p_month_key` it is all that this one month shares,
-- also in place of what earlier ones have left it: a slip can have come from there.
create function public.admin_set_city_pool_inr(p_city_id text, p_rupees numeric, p_month_key text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  first_open public.city_pools;
begin
  perform public.require_admin();
  perform public.require_pool(p_city_id, coalesce(p_month_key, public.india_month()));
  if (p_rupees between 0 and 100000000) is not true then
    perform public.refuse('invalid_amount', 'Enter an amount from 0 to 10 crore rupees.');
  end if;
  first_open := case when p_month_key is null then public.open_next_pool(p_city_id, public.india_month())
    else public.open_pool(p_city_id, p_month_key) end;
  perform public.refuse(
    case when first_open.is_distributed then 'already_distributed' end, 'This month has been paid out already.', 409
  );
  if p_month_key is null then
    update public.city_pools set recurring_paise = round(p_rupees * 100)
    where city_id = p_city_id and month_key >= first_open.month_key;
  else
    -- Before the amount changes: a month that has no row yet takes over that of the one before.
    perform public.open_pool(p_city_id, public.month_after(p_month_key));
    update public.city_pools set recurring_paise = round(p_rupees * 100), returned_paise = 0
    where city_id = p_city_id and month_key = p_month_key;
  end if;
  perform public.audit(
    'rewards', 'set_pool', concat_ws(':', p_city_id, p_month_key),
    p_meta => jsonb_build_object(
      'before', public.rupees(case when p_month_key is null then first_open.recurring_paise else first_open.pool_paise end),
      'after', p_rupees
    )
  );
  return jsonb_build_object('ok', true);
end $$;

create function public.admin_earning_distribute_inr(p_city_id text, p_month_key text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  month constant text := coalesce(p_month_key, public.india_month());
  pool public.city_pools;
begin
  perform public.require_admin();
  perform public.require_pool(p_city_id, month);
  pool := public.share_pool(p_city_id, month);
  return jsonb_build_object('ok', true, 'total_paid_paise', pool.paid_paise, 'users_paid', pool.users_paid);
end $$;

grant execute on function
  public.admin_earning_pool_status, public.admin_set_city_pool_inr, public.admin_earning_distribute_inr
to authenticated;
