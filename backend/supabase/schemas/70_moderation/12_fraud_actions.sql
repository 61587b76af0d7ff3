-- What staff want done to a member of a case. The procedures run with the owner's rights, as the tables are closed.
create table public.fraud_actions (
  id uuid primary key default gen_random_uuid(),
  case_id uuid not null references public.fraud_cases on delete cascade,
  target_id uuid references public.profiles on delete set null,
  action_type text not null check (action_type in ('deduct_cp', 'warn', 'unfreeze', 'ban')),
  cp_amount integer not null default 0 check ((cp_amount > 0) = (action_type = 'deduct_cp')),
  note text check (length(note) <= 1000),
  by_admin boolean not null,
  created_at timestamptz not null default clock_timestamp(),
  executed_at timestamptz
);
create index on public.fraud_actions (case_id);
create index on public.fraud_actions (target_id);
alter table public.fraud_actions enable row level security;

create table public.fraud_action_votes (
  action_id uuid not null references public.fraud_actions on delete cascade,
  voter_id uuid references public.profiles on delete set null,
  approves boolean not null,
  unique (action_id, voter_id)
);
create index on public.fraud_action_votes (voter_id);
alter table public.fraud_action_votes enable row level security;

create function public.fraud_net_votes(p_action_id uuid) returns bigint language sql stable set search_path = ''
return (
  select coalesce(sum(case when approves then 1 else -1 end), 0) from public.fraud_action_votes where action_id = p_action_id
);

-- A case that the caller may look at.
create function public.visible_fraud_case(p_case_id uuid) returns public.fraud_cases language plpgsql set search_path = '' as $$
declare
  fraud_case public.fraud_cases;
begin
  select * into fraud_case from public.fraud_cases where id = p_case_id;
  perform public.require_moderator(fraud_case.city_id);
  if fraud_case.id is null then perform public.refuse('fraud_case_not_found', 'There is no such case.', 404); end if;
  perform public.refuse_own_matter(public.is_case_member(p_case_id));
  return fraud_case;
end $$;

-- The same, locked, and only while it is open.
create function public.lock_open_case(p_case_id uuid) returns public.fraud_cases language plpgsql set search_path = '' as $$
declare
  fraud_case public.fraud_cases;
begin
  perform public.require_staff();
  perform public.lock_fraud_cases();
  fraud_case := public.visible_fraud_case(p_case_id);
  if fraud_case.status <> 'open' then perform public.refuse('fraud_case_resolved', 'This case is resolved.', 409); end if;
  return fraud_case;
end $$;

-- Whether the case itself has banned a member, which outlasts its end.
create function public.has_case_banned(p_case_id uuid, p_user_id uuid) returns boolean language sql stable set search_path = ''
return exists (
  select from public.fraud_actions
  where case_id = p_case_id and target_id = p_user_id and action_type = 'ban' and executed_at is not null
);

create function public.run_fraud_action(p_case public.fraud_cases, p_action public.fraud_actions) returns void
language plpgsql set search_path = '' as $$
declare
  target constant uuid := p_action.target_id;
  held numeric;
begin
  update public.fraud_actions set executed_at = now() where id = p_action.id;
  case p_action.action_type
    when 'deduct_cp' then
      insert into public.owed_points as owed values (target, p_action.cp_amount)
      on conflict (user_id) do update set points = owed.points + excluded.points;
      perform public.collect_owed_points(target, p_case.module);
    when 'unfreeze' then perform public.thaw_account(target, 'fraud_case:' || p_case.id);
    when 'ban' then perform public.ban_for_fraud(target, 'forfeit:' || p_action.id);
    else null; -- a warning is only told
  end case;
  select public.rupees(sum(amount_paise)) into held from public.held_forfeits
  where user_id = target and to_wallet_id = public.system_wallet('TRUST_HOLD_MONEY') and p_action.action_type = 'ban';
  perform public.audit(
    'fraud', p_action.action_type, p_case.id::text, target, p_action.note,
    jsonb_build_object('cp_amount', p_action.cp_amount, 'key', p_action.id)
  );
  perform public.notify(
    target, 'account_security', 'fraud_' || action_type,
    title, nullif(concat_ws(' ', p_action.note, case when held > 0 then
      format('Your %s is held. You get it back if the ban is lifted within %s days.', public.rupees_text(held), hold_days) end), ''),
    title_hi, nullif(concat_ws(' ', p_action.note, case when held > 0 then
      format('आपके %s रोके गए हैं। %s दिन के अंदर खाता फिर खुला, तो ये आपको वापस मिलेंगे।', public.rupees_text(held), hold_days) end), '')
  )
  from public.app_config_number('forfeit_final_after_days', 180) as hold_days, (values
    ('deduct_cp', format('%s points were taken from you as a penalty', p_action.cp_amount),
      format('जुर्माने में आपके %s पॉइंट काटे गए', p_action.cp_amount)),
    ('warn', 'A warning: please keep to the community rules', 'चेतावनी: कृपया Nuvato के नियम मानें'),
    ('unfreeze', 'The hold on your account is lifted', 'आपके खाते से रोक हट गई है'),
    ('ban', 'Your account was banned for fraud', 'धोखाधड़ी के कारण आपका खाता बंद कर दिया गया है')
  ) as notice (action_type, title, title_hi)
  where action_type = p_action.action_type and not (action_type = 'unfreeze' and public.is_frozen(target));
end $$;

-- Counts the caller's vote, and runs the action if that was the one it lacked.
create function public.cast_fraud_vote(p_case public.fraud_cases, p_action public.fraud_actions, p_approve boolean)
returns jsonb language plpgsql set search_path = '' as $$
declare
  need constant integer := 3;
  net integer;
begin
  -- Whom something else has banned, a case can ban too: else its end would bring back what they have added for the city.
  if not exists (
    select from public.profiles
    where id = p_action.target_id
      and (not is_banned or p_action.action_type = 'ban' and not public.has_case_banned(p_case.id, id))
  ) then
    perform public.refuse('member_banned', 'This account is banned already.', 409);
  end if;
  insert into public.fraud_action_votes values (p_action.id, auth.uid(), p_approve) on conflict do nothing;
  if not found then perform public.refuse('action_voted', 'You have voted on this already.', 409); end if;
  perform public.log_moderator_decision(
    'fraud', p_action.id::text, case when p_approve then 'approve' else 'reject' end, p_case.city_id
  );
  net := public.fraud_net_votes(p_action.id);
  if p_action.by_admin or net >= need then perform public.run_fraud_action(p_case, p_action); end if;
  return jsonb_build_object(
    'ok', true, 'action_id', p_action.id, 'executed', p_action.by_admin or net >= need, 'net', net, 'need', need
  );
end $$;

create function public.fraud_case_propose_action(
  p_case_id uuid, p_target uuid, p_action_type text, p_cp_amount integer default 0, p_note text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  fraud_case constant public.fraud_cases := public.lock_open_case(p_case_id);
  amount constant integer := case p_action_type when 'deduct_cp' then coalesce(p_cp_amount, 0) else 0 end;
  action public.fraud_actions;
begin
  if p_action_type in ('deduct_cp', 'warn', 'unfreeze', 'ban') is not true then
    perform public.refuse('choice_unknown', 'There is no such choice.');
  elsif p_action_type = 'deduct_cp' and amount not between 1 and 9999999 then
    perform public.refuse('amount_not_positive', 'Enter a whole amount above 0.');
  elsif not public.is_case_member(p_case_id, p_target) then
    perform public.refuse('not_case_member', 'This account is not part of the case.');
  end if;
  -- Proposing what waits already is a vote for it: two alike would split the votes, or both run.
  update public.fraud_actions set by_admin = public.is_admin()
  where case_id = p_case_id and target_id = p_target and action_type = p_action_type and cp_amount = amount
    and executed_at is null
  returning * into action;
  if not found then
    insert into public.fraud_actions (case_id, target_id, action_type, cp_amount, note, by_admin)
    values (p_case_id, p_target, p_action_type, amount, left(p_note, 1000), public.is_admin())
    returning * into action;
  elsif action.by_admin then
    delete from public.fraud_action_votes where action_id = action.id and voter_id = auth.uid();
  end if;
  return public.cast_fraud_vote(fraud_case, action, true);
end $$;

create function public.fraud_case_vote_action(p_action_id uuid, p_approve boolean default true) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  fraud_case constant public.fraud_cases :=
    public.lock_open_case((select case_id from public.fraud_actions where id = p_action_id));
  action public.fraud_actions;
begin
  select * into action from public.fraud_actions where id = p_action_id;
  if action.executed_at is not null then perform public.refuse('action_executed', 'This has been done already.', 409); end if;
  return public.cast_fraud_vote(fraud_case, action, coalesce(p_approve, true));
end $$;

-- Whom the end of a case lets go.
create function public.cleared_members(p_case_id uuid) returns uuid[] language sql stable set search_path = ''
return array(
  select id from public.profiles join public.fraud_case_members on user_id = id
  where case_id = p_case_id and is_held and not is_banned order by id
);

create function public.admin_fraud_case_resolve(p_case_id uuid, p_resolution text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  fraud_case public.fraud_cases;
  cleared uuid[];
begin
  perform public.require_admin();
  perform public.lock_open_case(p_case_id);
  update public.fraud_cases set
    resolved_at = now(), resolution = left(p_resolution, 2000),
    status = (
      select case
        when bool_or(action_type = 'ban') then 'resolved_banned'
        when bool_or(action_type in ('deduct_cp', 'warn')) then 'resolved_penalized'
        else 'resolved_no_action'
      end
      from public.fraud_actions where case_id = p_case_id and executed_at is not null
    )
  where id = p_case_id
  returning * into fraud_case;

  cleared := public.cleared_members(p_case_id);
  perform public.release_case_member(p_case_id, member) from unnest(cleared) as member;
  -- Whom something else has banned: what they had added for the city comes back, what is their own stays hidden.
  perform public.show_posts(user_id, 'fraud_case:' || p_case_id) from public.fraud_case_members as member
  where case_id = p_case_id and is_held and user_id <> all (cleared) and not public.has_case_banned(p_case_id, user_id);
  perform public.tell_of_release(array(select member from unnest(cleared) as member where not public.is_frozen(member)));
  perform public.audit('fraud', fraud_case.status, p_case_id::text, p_reason => p_resolution);
  return jsonb_build_object('ok', true, 'status', fraud_case.status);
end $$;

grant execute on function
  public.fraud_case_propose_action, public.fraud_case_vote_action, public.admin_fraud_case_resolve
to authenticated;
