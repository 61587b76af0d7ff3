-- A person's side of a withdrawal: asking, looking back and cancelling. All run with the owner's rights, as the requests
-- are closed.

-- A request as it may leave the database.
create function public.withdraw_row(request public.inr_withdraw_requests) returns jsonb
language sql stable set search_path = ''
return jsonb_build_object(
  'id', request.id, 'user_id', request.user_id, 'status', request.status, 'city_id', request.city_id,
  'gross_inr', request.gross_inr, 'net_inr', request.net_inr, 'pool_return_inr', request.pool_return_inr,
  'redemption_percent', request.redemption_percent, 'method', request.method, 'payee_name', request.payee_name,
  'destination', coalesce(request.upi_vpa, request.bank_name || ' ••••' || request.account_last4),
  'requested_at', request.requested_at, 'earliest_payout_at', request.earliest_payout_at,
  -- now() is when the transaction began: for a second press that waited for the first, that lies before the request.
  'days_remaining', case when request.is_open
    then greatest(ceil(extract(epoch from request.earliest_payout_at - greatest(now(), request.requested_at)) / 86400), 0)
    else 0 end,
  'paid_at', request.paid_at, 'reject_reason', request.reject_reason, 'ifsc', request.ifsc,
  'keeps_days', exists (
    select from public.inr_withdraw_requests
    where user_id = request.user_id and waits_since = request.waits_since and status = 'rejected'
  )
);

-- The share of words that two names have in common, in percent, as the app's nameMatchScore() shows it. Between Hindi and
-- English letters it goes by the sound: a passbook has "SHANTI DEVI" for शांति देवी.
create function public.name_match_score(p_one text, p_other text) returns integer
language sql immutable set search_path = ''
return (
  with words as (
    select distinct place, found[1] as word, found[1] ~ '[a-z]' as is_latin
    from unnest(array[p_one, p_other]) with ordinality as names (name, place),
      regexp_matches(lower(name), '[a-z]+|[\u0900-\u0963\u0970-\u097f]+', 'g') as found
  ), common as (
    select count(distinct one.word) as words
    from words as one join words as other on one.place < other.place and (
      one.word = other.word or one.is_latin <> other.is_latin and public.name_sounds(one.word) && public.name_sounds(other.word)
    )
  )
  select coalesce(round(100.0 * common.words / nullif((select count(*) from words) - common.words, 0)), 0) from common
);

-- What an admin should look at before paying. None of it refuses a request.
create function public.withdraw_risk_flags(p_person public.profiles, p_payee_name text, p_destination_hash bytea)
returns text[] language sql stable set search_path = ''
return (
  select array_remove(array[
    case when exists (
      select from public.inr_withdraw_requests
      where destination_hash = p_destination_hash and user_id is distinct from p_person.id
    ) then 'shared_destination' end,
    -- Rupees that came back may wait no longer, so whoever holds a stolen phone could send them on at once.
    case when (
      select bool_and(destination_hash <> p_destination_hash) from public.inr_withdraw_requests
      where user_id = p_person.id and status <> 'cancelled'
    ) then 'new_destination' end,
    case when public.name_match_score(p_person.full_name, p_payee_name) < 80 then 'name_mismatch' end,
    case when greatest(p_person.aadhaar_verified_at, p_person.dl_verified_at, p_person.pan_verified_at)
      > now() - (rules ->> 'cooling_hours_new_kyc')::numeric * interval '1 hour' then 'cooling_new_kyc' end,
    case when (select changed_at from public.payee_changes where user_id = p_person.id)
      > now() - (rules ->> 'cooling_hours_profile_change')::numeric * interval '1 hour' then 'cooling_profile_change' end
  ], null)
  from public.withdraw_rules() as rules
);

-- With what has happened to the account since. Money that was sent can't be held any more.
create function public.payout_warnings(p_request public.inr_withdraw_requests) returns text[]
language plpgsql stable set search_path = '' as $$
begin
  return array(
    select 'account_on_hold' from public.profiles where p_request.is_open and id = p_request.user_id and is_frozen
    union all
    -- A case holds only some of those whom it names.
    select 'named_in_fraud_case' where p_request.is_open and exists (
      select from public.fraud_case_members join public.fraud_cases on id = case_id
      where user_id = p_request.user_id and status = 'open'
    )
    union all
    -- Two who send the same money hear of it from nobody.
    select coalesce(full_name, 'another admin') || ' approved it and sends it' from public.profiles
    where p_request.status = 'approved' and id = p_request.decided_by and id <> auth.uid()
  ) || p_request.risk_flags;
end $$;

-- From when the hold of a new request counts, see `returned_rupees`.
create function public.withdraw_waits_since(p_user_id uuid, p_amount_inr numeric) returns timestamptz
language sql stable set search_path = ''
return coalesce(
  (select min(waits_since) from public.returned_rupees(p_user_id) where p_amount_inr <= inr),
  now()
);

-- `p_shown_percent` is the rate that the person has agreed to.
create function public.inr_withdraw_create_request(
  p_amount_inr numeric,
  p_method text,
  p_bank_name text default null,
  p_ifsc text default null,
  p_account_number text default null,
  p_account_holder text default null,
  p_upi_vpa text default null,
  p_upi_holder text default null,
  p_shown_percent numeric default null,
  p_form_key text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  wallet constant uuid := public.user_wallet(auth.uid(), 'MONEY');
  hold constant uuid := public.system_wallet('WITHDRAW_HOLD_MONEY');
  payee constant text := left(nullif(trim(case p_method when 'upi' then p_upi_holder else p_account_holder end), ''), 120);
  vpa constant text := case p_method when 'upi' then nullif(lower(trim(p_upi_vpa)), '') end;
  bank constant text := case p_method when 'bank' then left(nullif(trim(p_bank_name), ''), 120) end;
  branch constant text := case p_method when 'bank' then upper(trim(p_ifsc)) end;
  account constant text := case p_method when 'bank' then regexp_replace(p_account_number, '[^0-9]', '', 'g') end;
  -- An account is the same under every branch code of its bank.
  hash constant bytea := public.destination_hash(coalesce(vpa, left(branch, 4) || account));
  person public.profiles;
  quota jsonb;
  since timestamptz;
  leaves_at timestamptz;
  is_last boolean;
  request public.inr_withdraw_requests;
  answer jsonb;
  facts text;
begin
  if auth.uid() is null then perform public.refuse('not_authenticated'); end if;
  select scheduled_deletion_at into leaves_at from public.account_deletion_requests
  where user_id = auth.uid() and status = 'pending' for share;
  -- From here on the person's requests come one after the other, and each sees the limits that those before it have used.
  perform public.lock_wallets(wallet);
  select * into request from public.inr_withdraw_requests where user_id = auth.uid() and form_key = left(p_form_key, 100);

  if not found then
    select * into person from public.profiles where id = auth.uid();
    quota := public.inr_withdraw_get_quota();
    perform public.refuse(public.withdraw_gate(person, quota));
    perform public.refuse(case
      when p_method = 'upi' then case
        when vpa is null then 'upi_vpa_required'
        when vpa !~ '^[a-z0-9._-][a-z0-9._-]{1,255}@[a-z][a-z0-9]{2,64}$' then 'invalid_upi_vpa'
        when payee is null then 'upi_holder_required'
      end
      when p_method = 'bank' then case
        when coalesce(branch, '') !~ '^[A-Z]{4}0[A-Z0-9]{6}$' then 'invalid_ifsc'
        when coalesce(account, '') !~ '^[0-9]{9,18}$' then 'invalid_account_number'
        when payee is null then 'account_holder_required'
        when bank is null then 'bank_name_required'
      end
      else 'invalid_method'
    end);
    perform public.refuse(public.withdraw_limit(p_amount_inr, quota));
    if p_shown_percent <> (quota ->> 'redemption_percent')::numeric then
      perform public.refuse('rate_changed', null, 409, jsonb_build_object('redemption_percent', quota -> 'redemption_percent'));
    end if;
    if hold is null then perform public.refuse('system_wallet_missing'); end if;

    since := public.withdraw_waits_since(person.id, p_amount_inr);
    is_last := p_amount_inr < (public.withdraw_rules(person.home_city_id) ->> 'min_inr')::numeric;
    insert into public.inr_withdraw_requests (
      user_id, form_key, city_id, gross_inr, redemption_percent, method, payee_name, upi_vpa, bank_name, ifsc,
      account_number, account_last4, destination_hash, risk_flags, waits_since, is_last, earliest_payout_at
    )
    values (
      person.id, left(p_form_key, 100), person.home_city_id, p_amount_inr, (quota ->> 'redemption_percent')::integer,
      p_method, payee, vpa, bank, branch, account, right(account, 4), hash,
      public.withdraw_risk_flags(person, payee, hash), since, is_last,
      greatest(now(), since + (quota ->> 'hold_days')::integer * interval '24 hours', case when is_last then leaves_at end)
    )
    returning * into request;
    perform public.ledger_move(
      'withdraw_hold:' || request.id, wallet, hold, request.gross_inr * 100, 'withdraw_hold',
      'inr_withdraw_requests', request.id::text
    );
    perform public.audit('withdrawals', 'request', request.id::text, person.id, p_meta => '{"to": "pending"}', p_own => true);
  elsif (request.gross_inr, request.destination_hash, request.ifsc, request.payee_name)
    is distinct from (p_amount_inr, hash, branch, payee)
  then
    -- The first answer was lost and the form corrected. "Done" would hide that the money goes where it said before.
    perform public.refuse('already_requested', null, 409);
  end if;
  answer := public.withdraw_row(request);
  return answer || jsonb_build_object('ok', true, 'hold_days', answer -> 'days_remaining');
exception when sqlstate 'PT000' then
  get stacked diagnostics facts = pg_exception_detail;
  return public.refusal(sqlerrm, facts);
end $$;

create function public.inr_withdraw_user_history() returns jsonb
language sql stable security definer set search_path = ''
return (
  select jsonb_build_object(
    'ok', true, 'items', coalesce(jsonb_agg(public.withdraw_row(request) order by requested_at desc), '[]')
  )
  from public.inr_withdraw_requests as request where user_id = auth.uid()
);

-- Ends a request, whose row the caller has locked, and gives all of it back: what was moved for it goes back the way it came.
create function public.refund_withdrawal(p_request public.inr_withdraw_requests, p_status text, p_reason text default null)
returns void language plpgsql set search_path = '' as $$
begin
  update public.inr_withdraw_requests
  set status = p_status, reject_reason = p_reason, account_number = null, paid_at = null, decided_at = now(),
    decided_by = auth.uid()
  where id = p_request.id;
  if p_request.status = 'paid' and p_request.city_id is not null then
    perform public.return_to_pool(p_request.city_id, public.india_month(), -p_request.pool_return_inr * 100);
  end if;
  perform public.lock_wallets(variadic array(
    select unnest(array[from_wallet_id, to_wallet_id]) from public.wallet_transactions
    where related_table = 'inr_withdraw_requests' and related_id = p_request.id::text
  ));
  perform public.ledger_move(
    'undone:' || id, to_wallet_id, from_wallet_id, amount_paise,
    case tx_type when 'withdraw_hold' then 'withdraw_refund' else tx_type || '_undone' end, related_table, related_id
  )
  from (
    select * from public.wallet_transactions
    where related_table = 'inr_withdraw_requests' and related_id = p_request.id::text order by created_at desc
  ) as moved;
end $$;

create function public.inr_withdraw_user_cancel(p_request_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request public.inr_withdraw_requests;
begin
  select * into request from public.inr_withdraw_requests where id = p_request_id and user_id = auth.uid() for update;
  perform public.refuse(case
    when request.id is null then 'withdrawal_not_found' when request.status <> 'pending' then 'withdrawal_not_pending'
  end);
  perform public.refund_withdrawal(request, 'cancelled');
  perform public.audit(
    'withdrawals', 'cancel', request.id::text, request.user_id, p_meta => '{"to": "cancelled"}', p_own => true
  );
  return jsonb_build_object('ok', true, 'refunded_inr', request.gross_inr);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

grant execute on function
  public.inr_withdraw_create_request, public.inr_withdraw_user_history, public.inr_withdraw_user_cancel
to authenticated;
