-- Somebody's shares that can still come. For one that is 'refused' they have to send their ID again.
create function public.open_shares(p_person public.profiles) returns table (month_key text, status text)
language sql stable set search_path = ''
begin atomic
  select month_key, status
  from (
    select city_id, month_key, sum(points)::bigint as points from public.contribution_points
    where user_id = p_person.id group by city_id, month_key having sum(points) > 0
  ) as earned, public.share_status(p_person, city_id, month_key, points) as status
  where status in ('locked', 'processing', 'checking', 'refused');
end;

-- What somebody who leaves can still withdraw, if it is enough for that.
create function public.last_rupees(p_person public.profiles) returns numeric language sql stable set search_path = ''
return (
  select public.rupees(balance_paise) from public.wallets
  where user_id = p_person.id and currency = 'MONEY'
    and balance_paise >= 100 * public.least_withdrawal(public.withdraw_rules(p_person.home_city_id))
);

-- Until when the account of somebody who leaves stays for their rupees: 'infinity' while these are on their way, or a check
-- without which they can't be withdrawn, and then as long as people need to withdraw them. A city may never pay, so for a share
-- it stays no longer than for an ID. Worked out whenever it is asked, so whatever moves rupees needn't think of it. In
-- PL/pgSQL, as what a ban holds is loaded later.
create function public.rupees_stay_until(p_user_id uuid) returns timestamptz
language plpgsql stable set search_path = '' as $$
declare
  person public.profiles;
  wallet public.wallets;
  has_rupees boolean;
  shares record;
begin
  select * into person from public.profiles where id = p_user_id;
  select * into wallet from public.wallets where user_id = person.id and currency = 'MONEY';
  has_rupees := public.last_rupees(person) is not null;
  select max(public.claim_end(month_key)) filter (where status <> 'refused') as come_until, bool_or(status = 'refused') as is_refused
  into shares from public.open_shares(person);
  if now() < shares.come_until
    or exists (select from public.inr_withdraw_requests where user_id = person.id and is_open)
    or has_rupees and (public.id_waits(person.id) or (public.pan_status_of(person.id)).status = 'PENDING')
  then
    return timestamptz 'infinity';
  end if;
  return greatest(
    timestamptz '-infinity',
    shares.come_until + interval '30 days',
    -- So long a bank may send a payment back.
    (select max(paid_at) from public.inr_withdraw_requests where user_id = person.id) + interval '14 days',
    -- So long a ban can be lifted, and give them back.
    (
      select max(created_at) from public.held_forfeits
      where user_id = person.id and to_wallet_id = public.system_wallet('TRUST_HOLD_MONEY')
    ) + public.app_config_number('forfeit_final_after_days', 180) * interval '1 day',
    case when has_rupees or shares.is_refused then greatest(
      wallet.thawed_at,
      (select max(created_at) from public.wallet_transactions where to_wallet_id = wallet.id and currency = 'MONEY'),
      (select max(decided_at) from public.verification_level2_requests where user_id = person.id),
      (select max(decided_at) from public.pan_verification_requests where user_id = person.id)
    ) + interval '30 days' end
  );
end $$;

-- When the caller's account goes, read as a column of their request: null while that hangs on rupees which are still to come.
-- Runs with the owner's rights, as withdrawals are closed.
create function public.due_at(public.account_deletion_requests) returns timestamptz
language sql stable security definer set search_path = ''
return (
  select nullif(greatest(scheduled_deletion_at, public.rupees_stay_until(user_id)), 'infinity')
  from public.account_deletion_requests where user_id = $1.user_id and user_id = auth.uid()
);
grant execute on function public.due_at to authenticated;
