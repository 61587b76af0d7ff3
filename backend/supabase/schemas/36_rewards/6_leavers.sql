-- Until when the account of somebody who leaves stays for their rupees: 'infinity' while these are on their way, or a check
-- without which they can't be withdrawn, and then as long as people need to withdraw them. Worked out whenever it is asked, so
-- whatever moves rupees needn't think of it. In PL/pgSQL, as what a ban holds is loaded later.
create function public.rupees_stay_until(p_user_id uuid) returns timestamptz
language plpgsql stable set search_path = '' as $$
declare
  person public.profiles;
  wallet public.wallets;
  has_rupees boolean;
  shares text[];
begin
  select * into person from public.profiles where id = p_user_id;
  select * into wallet from public.wallets where user_id = person.id and currency = 'MONEY';
  has_rupees := wallet.balance_paise >= 100 * public.least_withdrawal(public.withdraw_rules(person.home_city_id));
  shares := array(
    select public.share_status(person, city_id, month_key, sum(points)::bigint) from public.contribution_points
    where user_id = person.id group by city_id, month_key having sum(points) > 0
  );
  if shares && '{locked, processing, checking}'
    or exists (select from public.inr_withdraw_requests where user_id = person.id and is_open)
    or has_rupees and (public.id_waits(person.id) or (public.pan_status_of(person.id)).status = 'PENDING')
    or exists (
      select from public.held_forfeits where user_id = person.id and to_wallet_id = public.system_wallet('TRUST_HOLD_MONEY')
    )
  then
    return timestamptz 'infinity';
  end if;
  return greatest(
    timestamptz '-infinity',
    -- So long a bank may send a payment back.
    (select max(paid_at) from public.inr_withdraw_requests where user_id = person.id) + interval '14 days',
    case when has_rupees or 'refused' = any (shares) then greatest(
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
