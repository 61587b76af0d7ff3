-- Who may see all of a card or a worker's numbers, and what it costs to get there.

create view public.job_unlocks_v2 with (security_invoker) as
select id, user_id, case kind when 'profile' then 'worker_profile' else 'job_card' end as unlock_type, item_id as target_id,
  fee_nc, tx_id, created_at
from public.item_unlocks where module = 'jobs';
grant select on public.job_unlocks_v2 to authenticated;
create policy "Admins see the unlocks of jobs" on public.item_unlocks for select to authenticated
  using (module = 'jobs' and (select public.is_admin()));

create function public.job_has_paid(p_kind public.item_kind, p_item_id uuid) returns boolean
language sql stable set search_path = ''
return exists (select from public.my_unlocks where module = 'jobs' and item_id = p_item_id and kind = p_kind);

create function public.job_card_fee(p_card public.job_cards_v2) returns integer language sql stable set search_path = ''
return (public.job_fees(p_card.city_id, p_card.category_group, p_card.role)).worker_unlock_fee_nc;

create function public.job_card_is_open(p_card public.job_cards_v2) returns boolean
language plpgsql stable set search_path = '' as $$
begin
  return auth.uid() is not null and (
    p_card.employer_id = auth.uid() or public.is_admin()
    or public.job_has_paid('item', p_card.id)
    -- An invitation opens no post of an employer who has blocked the worker since.
    or not public.has_blocked(p_card.employer_id, auth.uid()) and (
      exists (select from public.job_invitations where job_card_id = p_card.id and worker_user_id = auth.uid())
      or exists (select from public.job_offers where job_card_id = p_card.id and worker_id = auth.uid())
    )
    or public.has_running_deal(p_card.employer_id, auth.uid(), 'jobs', p_card.id)
    or public.job_card_fee(p_card) = 0 and public.may_reach(p_card.employer_id)
  );
end $$;

-- Whoever works for the caller now can be reached, also after they have taken their card down.
create function public.works_for_me(p_worker_id uuid) returns boolean language sql stable set search_path = ''
return public.has_running_deal(auth.uid(), p_worker_id, 'jobs');

-- By the worker's primary skill. Without a number there is nothing to buy.
create function public.job_worker_fee(p_worker_profile_id uuid) returns integer language sql stable set search_path = ''
return (
  select case when public.worker_shares_number(worker.user_id)
    then (public.job_fees(worker.city_id, skill.category_group, skill.role)).employer_unlock_fee_nc else 0 end
  from public.job_worker_profiles as worker
  left join public.job_worker_skills as skill on skill.worker_profile_id = worker.id and skill.is_primary
  where worker.id = p_worker_profile_id
);

create function public.job_worker_is_open(p_worker_profile_id uuid) returns boolean language sql stable set search_path = ''
return auth.uid() is not null and (
  select worker.user_id = auth.uid() or public.is_admin() or public.works_for_me(worker.user_id)
    or public.job_has_paid('profile', worker.id)
    or coalesce(public.job_worker_fee(worker.id) = 0, false) and public.may_reach(worker.user_id)
  from public.job_worker_profiles as worker where id = p_worker_profile_id
);

-- The thing behind an unlock, as the caller stands to it. Refuses what doesn't exist.
create function public.job_unlock_target(
  p_unlock_type text, p_target_id uuid,
  out owner_id uuid, out name text, out fee integer, out is_open boolean, out is_live boolean
) language plpgsql set search_path = '' as $$
begin
  if p_unlock_type = 'job_card' then
    select card.employer_id, card.title, public.job_card_fee(card), public.job_card_is_open(card), public.job_card_is_live(card)
    into owner_id, name, fee, is_open, is_live
    from public.job_cards_v2 as card where id = p_target_id and status <> 'removed';
  elsif p_unlock_type = 'worker_profile' then
    select worker.user_id, person.full_name, public.job_worker_fee(worker.id), public.job_worker_is_open(worker.id), true
    into owner_id, name, fee, is_open, is_live
    from public.job_listed_workers as worker join public.profiles as person on person.id = worker.user_id
    where worker.id = p_target_id;
  end if;
  perform public.refuse(case when owner_id is null then 'target_not_found' end);
end $$;

-- What of a job only its unlock shows, so that nobody is sold what isn't there or is free.
create function public.job_locked_parts(p_card_id uuid) returns text[] language sql stable set search_path = ''
return (
  select array_remove(array[
    case when card.preview <> card.description then 'details' end,
    case when card.latitude is not null and card.longitude is not null then 'place' end,
    case when public.employer_number(card.employer_id) is not null or exists (
      select from public.job_card_company(card) where contact_email is not null
    ) then 'contact' end
  ], null)
  from public.job_cards_v2 as card where id = p_card_id
);

-- The next two run with the owner's rights, to read prices and to move credits.
create function public.job_v3_unlock_quote(p_unlock_type text, p_target_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  balance constant bigint := coalesce((select balance_paise from public.wallets where id = public.user_wallet(auth.uid())), 0);
  target record;
begin
  select * into target from public.job_unlock_target(p_unlock_type, p_target_id);
  return jsonb_build_object(
    'ok', true, 'fee', target.fee, 'balance', balance, 'affordable', balance >= target.fee,
    'already_unlocked', target.is_open, 'opens', public.job_locked_parts(p_target_id), 'daily_limit', 30, 'unlocks_used_today', (
      select count(*) from public.item_unlocks
      where user_id = auth.uid() and module = 'jobs' and created_at >= public.india_day_start()
    )
  );
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- The price is the target's own, whatever group the phone names.
create function public.job_v2_unlock_card(
  p_unlock_type text, p_target_id uuid, p_category_group text default null, p_max_fee_nc integer default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  is_card constant boolean := p_unlock_type = 'job_card';
  target record;
  quote jsonb;
  bought jsonb;
begin
  -- The second of two at once waits here, and finds what the first has bought.
  perform public.lock_wallets(public.user_wallet((public.require_job_actor()).id));
  select * into target from public.job_unlock_target(p_unlock_type, p_target_id);
  perform public.refuse(case
    when target.owner_id = auth.uid() then 'cannot_unlock_own'
    -- A job always opens the way to apply.
    when not is_card and not public.worker_shares_number(target.owner_id) then 'nothing_to_unlock'
  end);
  if target.is_open then
    return jsonb_build_object('ok', true, 'already_unlocked', true, 'fee', 0);
  end if;

  quote := public.job_v3_unlock_quote(p_unlock_type, p_target_id);
  perform public.refuse(case
    when not target.is_live then 'job_not_active'
    when quote -> 'unlocks_used_today' >= quote -> 'daily_limit' then 'daily_unlock_limit'
  end);
  bought := public.unlock_item(
    'jobs', p_target_id, target.owner_id, case when is_card then 'job_cards_v2' else 'job_worker_profiles' end, target.fee, target.name,
    p_max_fee_nc, p_lasts => null, p_kind => (case when is_card then 'item' else 'profile' end)::public.item_kind
  );
  update public.job_cards_v2 set total_unlocks = total_unlocks + 1 where id = p_target_id;
  return jsonb_build_object('ok', true, 'already_unlocked', false, 'fee', target.fee, 'tx_id', bought -> 'tx_id');
exception when sqlstate 'PT000' then
  return public.refusal(sqlerrm) || jsonb_strip_nulls(jsonb_build_object('fee', quote -> 'fee', 'balance', quote -> 'balance'));
end $$;

grant execute on function public.job_v3_unlock_quote, public.job_v2_unlock_card to authenticated;
