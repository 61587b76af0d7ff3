-- What an offence or a good deed changes. Reports read these rows when they are settled, so an edit counts at once.
create table public.job_penalty_config (
  config_key text primary key,
  reputation_change integer not null default 0 check (reputation_change between -1000 and 1000),
  nc_change integer not null default 0 check (nc_change between -100000 and 100000),
  rating_change numeric(3, 1) not null default 0 check (rating_change between -10 and 10),
  -- 'ban' bans from jobs; anything else is only told.
  extra_action text check (length(extra_action) <= 100),
  description text check (length(description) <= 500),
  updated_by uuid references public.profiles on delete set null,
  updated_at timestamptz not null default now()
);
create index on public.job_penalty_config (updated_by);
alter table public.job_penalty_config enable row level security;
grant select, update (reputation_change, nc_change, rating_change, extra_action, description, updated_by, updated_at)
  on public.job_penalty_config to authenticated;
create policy "Admins keep the penalties" on public.job_penalty_config to authenticated using ((select public.is_admin()));
create trigger audit_write after update on public.job_penalty_config
  for each row when (current_user = 'authenticated') execute function public.audit_write('jobs', 'config_key');

insert into public.job_penalty_config (config_key, reputation_change, nc_change, rating_change, extra_action, description) values
  ('valid_report_reward', 20, 15, 0, null, 'Your report was upheld'),
  ('report_upheld', -20, -10, 0, null, 'A report about you was upheld'),
  ('fraud_upheld', -50, -50, -1, null, 'A report of fraud, of unpaid work or of asking for money was upheld'),
  ('repeated_offence', -100, -100, -2, 'ban', 'Repeated breaking of the rules of Jobs');

-- A ban from jobs also holds for a worker's card that is made after it.
create function public.job_inherit_ban() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  new.is_banned := new.is_banned or exists (select from public.job_employer_profiles where user_id = new.user_id and is_banned);
  return new;
end $$;
create trigger job_inherit_ban before insert on public.job_worker_profiles
  for each row execute function public.job_inherit_ban();

-- Takes or gives credits and reputation, once under its key. It takes at most the balance, and answers what it did.
create function public.job_settle_up(
  p_user_id uuid, p_key text, p_cause text, p_nc integer, p_reputation integer, p_reason text, p_item_id uuid default null,
  out nc_change integer, out reputation_change integer
) language plpgsql set search_path = '' as $$
declare
  wallet constant uuid := public.user_wallet(p_user_id);
  house constant uuid := public.system_wallet('ADMIN_NC');
begin
  perform public.refuse(case when wallet is null then 'user_not_found' end);
  if p_nc < 0 then
    nc_change := -(public.ledger_move(
      p_key, wallet, house, -p_nc, 'penalty', 'job_penalty_config', null, left(p_reason, 1000), p_penalty => true
    )).amount_paise;
  else
    nc_change := (public.ledger_move(
      p_key, house, wallet, p_nc, 'report_reward', 'job_penalty_config', null, left(p_reason, 1000)
    )).amount_paise;
  end if;
  nc_change := coalesce(nc_change, 0);
  reputation_change := (public.change_standing(
    p_user_id, p_cause, p_reputation, p_module => 'jobs', p_item_id => p_item_id, p_key => p_key,
    p_is_strike => least(p_nc, p_reputation) < 0
  )).reputation_change;
end $$;

create function public.job_tell_penalty(p_user_id uuid, p_reason text, p_nc integer, p_reputation integer) returns void
language sql set search_path = ''
begin atomic
  select public.notify(
    p_user_id, 'jobs', 'job_penalty',
    'A penalty in Jobs', concat_ws(' · ', p_reason, nullif(concat_ws(', ', nc || ' NC', lost || ' reputation'), '')),
    'काम में जुर्माना लगा',
    concat_ws(' · ', public.job_reason_hi(p_reason), nullif(concat_ws(', ', nc || ' NC', lost || ' रेपुटेशन'), '')),
    public.job_link('/wallet'), p_awaited => true
  )
  from nullif(p_nc, 0) as nc, nullif(p_reputation, 0) as lost;
end;

create function public.job_adjust_rating(p_user_id uuid, p_change numeric) returns void language plpgsql set search_path = '' as $$
begin
  if p_change = 0 then return; end if;
  insert into public.job_employer_profiles (user_id) values (p_user_id) on conflict do nothing;
  update public.job_employer_profiles set
    rating_adjustment = greatest(-10, least(10, rating_adjustment + p_change)),
    rating_overall = public.job_adjusted_rating(rating_overall, p_change)
  where user_id = p_user_id;
  update public.job_worker_profiles set rating_overall = public.job_adjusted_rating(rating_overall, p_change)
  where user_id = p_user_id;
end $$;

-- Applies a whole row of the configuration, and tells the person of a penalty.
create function public.job_apply_config(
  p_user_id uuid, p_config_key text, p_key text, p_note text default null, p_item_id uuid default null
) returns jsonb language plpgsql set search_path = '' as $$
declare
  config public.job_penalty_config;
  banned_cards uuid[];
  reason text;
  done record;
begin
  select * into config from public.job_penalty_config where config_key = p_config_key;
  perform public.refuse(case when config.config_key is null then 'config_not_found' end);
  reason := concat_ws(
    ' · ', coalesce(config.description, p_config_key), nullif(p_note, ''),
    case config.extra_action when 'ban' then 'Banned from Jobs' else config.extra_action end
  );
  perform public.lock_posts(p_user_id) where config.extra_action = 'ban';
  select * into done from public.job_settle_up(
    p_user_id, p_key, p_config_key, config.nc_change, config.reputation_change, reason, p_item_id
  );
  perform public.job_adjust_rating(p_user_id, config.rating_change);
  if config.extra_action = 'ban' then
    insert into public.job_employer_profiles (user_id) values (p_user_id) on conflict do nothing;
    update public.job_employer_profiles set is_banned = true where user_id = p_user_id;
    update public.job_worker_profiles set is_banned = true, ban_reason = left(reason, 1000) where user_id = p_user_id;
    with removed as (
      update public.job_cards_v2 set status = 'removed', removal_reason = left(reason, 1000)
      where employer_id = p_user_id and status = 'active' returning id
    )
    select array_agg(id) into banned_cards from removed;
    -- So that `job_v2_admin_lift_ban` finds them.
    update public.away_items set before = before || '{"by_ban": true}' where module = 'jobs' and item_id = any (banned_cards);
  end if;
  if least(config.nc_change, config.reputation_change, config.rating_change) < 0 or config.extra_action is not null then
    perform public.job_tell_penalty(p_user_id, reason, done.nc_change, done.reputation_change);
  end if;
  return to_jsonb(done) || jsonb_build_object(
    'ok', true, 'config_key', p_config_key, 'rating_change', config.rating_change, 'extra_action', config.extra_action
  );
end $$;

-- What a penalty did that was sent before under the same key; null where it is new. Another one waits until this is done.
create function public.job_penalty_sent(p_user_id uuid, p_key text) returns jsonb language plpgsql set search_path = '' as $$
begin
  perform pg_advisory_xact_lock(hashtextextended(p_key, 0));
  return (select meta - 'key' - 'target_type' from public.audit_log where person_id = p_user_id and meta ->> 'key' = p_key);
end $$;

-- The admins' three doors. They run with the owner's rights, to move credits.
create function public.job_v2_admin_penalty(
  p_target_user_id uuid, p_nc_amount integer, p_reason text default null, p_key text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  penalty_key constant text := 'job_fine:' || coalesce(left(p_key, 100), gen_random_uuid()::text);
  reason constant text := coalesce(nullif(trim(p_reason), ''), 'Admin penalty');
  earlier jsonb;
  done record;
begin
  perform public.require_admin();
  perform public.refuse(case when coalesce(p_nc_amount, 0) <= 0 then 'amount_required' end);
  earlier := public.job_penalty_sent(p_target_user_id, penalty_key);
  if earlier is not null then return jsonb_build_object('ok', true, 'deducted', earlier -> 'nc_deducted'); end if;
  select * into done from public.job_settle_up(p_target_user_id, penalty_key, 'penalty', -p_nc_amount, 0, reason);
  perform public.job_tell_penalty(p_target_user_id, reason, done.nc_change, done.reputation_change);
  perform public.audit(
    'jobs', 'penalty', p_target_user_id::text, p_target_user_id, reason,
    jsonb_build_object('target_type', 'user', 'nc_deducted', -done.nc_change, 'key', penalty_key)
  );
  return jsonb_build_object('ok', true, 'deducted', -done.nc_change);
end $$;

create function public.admin_jobs_penalize(
  p_card_id uuid, p_nc_amount numeric default 0, p_reputation_amount numeric default 0, p_reason text default null,
  p_key text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return public.penalize_poster(
    'jobs', p_card_id, (select employer_id from public.job_cards_v2 where id = p_card_id), 'job_cards_v2',
    p_nc_amount, p_reputation_amount, p_reason, p_key
  );
end $$;

create function public.job_v2_apply_config_penalty(
  p_target_user_id uuid, p_config_key text, p_note text default null, p_key text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  penalty_key constant text := 'job_penalty:' || coalesce(left(p_key, 100), gen_random_uuid()::text);
  applied jsonb;
begin
  perform public.require_admin();
  applied := public.job_penalty_sent(p_target_user_id, penalty_key) || '{"ok": true}';
  if applied is not null then return applied; end if;
  applied := public.job_apply_config(p_target_user_id, p_config_key, penalty_key, p_note);
  perform public.audit(
    'jobs', 'config_penalty', p_target_user_id::text, p_target_user_id, p_note,
    applied - 'ok' || jsonb_build_object('target_type', 'user', 'key', penalty_key)
  );
  return applied;
end $$;

grant execute on function public.job_v2_admin_penalty, public.admin_jobs_penalize, public.job_v2_apply_config_penalty
  to authenticated;
