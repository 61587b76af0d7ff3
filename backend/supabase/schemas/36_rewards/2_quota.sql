-- Who may withdraw, and how much. Only rupees that were earned are ever withdrawn, never credits.

-- Who leaves may take the last of it: all of which a whole rupee is left to pay.
create function public.least_withdrawal(p_rules jsonb) returns numeric language sql immutable set search_path = ''
return least((p_rules ->> 'min_inr')::numeric, ceil(100 / (p_rules ->> 'payable_percent')::numeric));

-- Rupees that the bank or an admin has sent back have waited since they were first asked for; who has cancelled begins anew,
-- or a thief could change the destination on the last day.
create function public.returned_rupees(p_user_id uuid) returns table (waits_since timestamptz, inr numeric)
language sql stable set search_path = ''
begin atomic
  select waits_since, max(gross_inr) - coalesce(sum(gross_inr) filter (where status not in ('rejected', 'cancelled')), 0)
  from public.inr_withdraw_requests where user_id = p_user_id
  group by waits_since having bool_or(status = 'rejected');
end;

-- Runs with the owner's rights, as the requests are closed to everybody.
create function public.inr_withdraw_get_quota() returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  person public.profiles;
  wallet public.wallets;
  rules jsonb;
  pan record;
  returned record;
begin
  select * into person from public.profiles where id = auth.uid();
  if not found then return public.refusal('profile_missing'); end if;
  select * into wallet from public.wallets where user_id = person.id and currency = 'MONEY';
  rules := public.withdraw_rules(person.home_city_id);
  select * into pan from public.pan_status_of(person.id);
  select * into returned from public.returned_rupees(person.id) order by inr desc, waits_since limit 1;
  return (
    select jsonb_build_object(
      'ok', true,
      'redemption_percent', rules -> 'payable_percent',
      'is_frozen', wallet.is_frozen,
      'level2', person.verification_level >= 2,
      'pan_required', true,
      'pan_status', pan.status,
      'pan_note', pan.note,
      'require_phone', rules -> 'require_phone',
      'require_full_name', rules -> 'require_full_name',
      'require_home_city', rules -> 'require_home_city',
      -- Where a city lists none, nobody could have one.
      'require_home_neighborhood', rules -> 'require_home_neighborhood' = 'true' and exists (
        select from public.neighborhoods where city_id = person.home_city_id and is_active
      ),
      'balance_inr', public.rupees(wallet.balance_paise),
      'min_inr', case
        when exists (select from public.account_deletion_requests where user_id = person.id and status = 'pending')
          then to_jsonb(public.least_withdrawal(rules))
        else rules -> 'min_inr'
      end,
      'max_inr', rules -> 'max_inr_per_request',
      'day_cap_inr', rules -> 'max_inr_per_day',
      'day_used_inr', coalesce(sum(gross_inr) filter (where requested_at >= public.india_day_start()), 0),
      'month_cap_inr', rules -> 'max_inr_per_month',
      'month_used_inr', coalesce(sum(gross_inr) filter (where requested_at >= public.india_month_start()), 0),
      'hold_days', rules -> 'hold_days',
      -- Up to this much has waited before, and has only so many days left.
      'returned_inr', coalesce(returned.inr, 0),
      'returned_hold_days', greatest(0, ceil(
        (rules ->> 'hold_days')::numeric - extract(epoch from now() - coalesce(returned.waits_since, now())) / 86400
      )),
      'velocity_max_per_hour', rules -> 'velocity_max_per_hour',
      'velocity_max_per_day', rules -> 'velocity_max_per_day',
      'count_last_hour', count(*) filter (where requested_at > now() - interval '1 hour'),
      'count_last_24h', count(*) filter (where requested_at > now() - interval '24 hours')
    )
    from public.inr_withdraw_requests where user_id = person.id and status not in ('cancelled', 'rejected')
  );
end $$;

create function public.get_my_withdrawable_inr() returns jsonb language sql stable set search_path = ''
return (
  select jsonb_build_object('ok', true, 'withdrawable_inr', trim_scale(coalesce(sum(balance_paise), 0) / 100.0))
  from public.wallets where user_id = auth.uid() and currency = 'MONEY'
);
grant execute on function public.inr_withdraw_get_quota, public.get_my_withdrawable_inr to authenticated;

-- What keeps somebody from withdrawing at all, as the code of a refusal; null where nothing does.
create function public.withdraw_gate(p_person public.profiles, p_quota jsonb) returns text
language sql immutable set search_path = ''
return case
  when p_person.id is null then 'profile_missing'
  when public.actor_refusal(p_person) is not null or p_quota -> 'is_frozen' = 'true' then 'account_blocked'
  when p_quota -> 'level2' = 'false' then 'level2_required'
  when p_quota ->> 'pan_status' = 'PENDING' then 'pan_pending'
  when p_quota ->> 'pan_status' is distinct from 'APPROVED' then 'pan_required'
  when p_quota -> 'require_full_name' = 'true' and coalesce(trim(p_person.full_name), '') = '' then 'full_name_required'
  when p_quota -> 'require_home_city' = 'true' and p_person.home_city_id is null
    or p_quota -> 'require_home_neighborhood' = 'true' and p_person.home_neighborhood_id is null
    then 'home_city_required'
  when p_quota -> 'require_phone' = 'true' and not p_person.phone_verified then 'phone_required'
end;

-- The same for an amount.
create function public.withdraw_limit(p_amount_inr numeric, p_quota jsonb) returns text
language sql stable set search_path = ''
return (
  select case
    when p_amount_inr is null or p_amount_inr < greatest(min_inr, 1) then 'below_min'
    when p_amount_inr > max_inr then 'above_max'
    when p_amount_inr <> trunc(p_amount_inr) then 'invalid_amount'
    when p_amount_inr > day_cap_inr - day_used_inr then 'daily_cap'
    when p_amount_inr > month_cap_inr - month_used_inr then 'monthly_cap'
    when count_last_hour >= velocity_max_per_hour then 'too_frequent_hour'
    when count_last_24h >= velocity_max_per_day then 'too_frequent_day'
    when p_amount_inr > balance_inr then 'insufficient_balance'
  end
  from jsonb_to_record(p_quota) as quota (
    min_inr numeric, max_inr numeric, day_cap_inr numeric, day_used_inr numeric, month_cap_inr numeric,
    month_used_inr numeric, count_last_hour numeric, velocity_max_per_hour numeric, count_last_24h numeric,
    velocity_max_per_day numeric, balance_inr numeric
  )
);
