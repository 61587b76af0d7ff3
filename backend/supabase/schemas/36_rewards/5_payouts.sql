-- The admins' side of withdrawals. The app sends no money: an admin pays, and marks the request. The procedures run with
-- the owner's rights, as the requests are closed.

-- In PL/pgSQL, as fraud_score() is loaded later.
create function public.payout_row(request public.inr_withdraw_requests) returns jsonb
language plpgsql stable set search_path = '' as $$
begin
  return public.withdraw_row(request) || (
    select jsonb_build_object(
      'full_name', person.full_name, 'verification_level', person.verification_level,
      'is_banned', coalesce(person.is_banned, false), 'payout_eligible', request.earliest_payout_at <= now(),
      'risk_flags', public.payout_warnings(request), 'fraud_score', public.fraud_score(request.user_id)
    )
    from (select) as always left join public.profiles as person on person.id = request.user_id
  );
end $$;

-- Open requests come first, the oldest on top.
create function public.admin_inr_withdraw_list(
  p_status text default null, p_city_id text default null, p_limit integer default 100, p_offset integer default 0,
  p_id uuid default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return jsonb_build_object('ok', true, 'items', to_jsonb(array(
    select public.payout_row(request) from (
      select request from public.inr_withdraw_requests as request
      where (p_status is null or status = p_status) and (p_city_id is null or city_id = p_city_id)
        and (p_id is null or id = p_id)
      order by case when is_open then requested_at end nulls last, requested_at desc, id
      limit least(greatest(coalesce(p_limit, 100), 0), 1000) offset greatest(p_offset, 0)
    ) as page
  )));
end $$;

-- The totals are those of all that match, not of the page. Both days are India's, and included.
create function public.admin_inr_withdraw_ledger(
  p_status text default null,
  p_city_id text default null,
  p_method text default null,
  p_from date default null,
  p_to date default null,
  p_search text default null,
  p_limit integer default 100,
  p_offset integer default 0
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return (
    with matching as (
      select request, request.*, case status when 'paid' then net_inr else 0 end as paid_inr
      from public.inr_withdraw_requests as request
      left join public.profiles as person on person.id = request.user_id
      where (p_status is null or status = p_status) and (p_city_id is null or request.city_id = p_city_id)
        and (p_method is null or method = p_method)
        and public.india_day(requested_at) between coalesce(p_from, '-infinity') and coalesce(p_to, 'infinity')
        and strpos(
          lower(concat_ws(e'\n', person.full_name, payee_name, upi_vpa, bank_name, ifsc, account_last4)),
          lower(coalesce(trim(p_search), ''))
        ) > 0
    )
    select jsonb_build_object(
      'ok', true,
      'items', to_jsonb(array(
        select public.payout_row(request) from (
          select request from matching order by requested_at desc, id
          limit least(greatest(coalesce(p_limit, 100), 0), 500) offset greatest(p_offset, 0)
        ) as page
      )),
      'totals', jsonb_build_object(
        'requests', count(*),
        'users', count(distinct user_id),
        'paid_inr', coalesce(sum(paid_inr), 0),
        'in_flight_inr', coalesce(sum(net_inr) filter (where is_open), 0),
        'pool_returned_inr', coalesce(sum(pool_return_inr) filter (where status = 'paid'), 0),
        'returned_inr', coalesce(sum(gross_inr) filter (where status in ('rejected', 'cancelled')), 0)
      ),
      'by_city', to_jsonb(array(
        select jsonb_build_object(
          'city_id', city_id, 'requests', count(*), 'requested_inr', sum(gross_inr), 'paid_inr', sum(paid_inr)
        )
        from matching where city_id is not null group by city_id order by sum(gross_inr) desc
      )),
      'by_month', to_jsonb(array(
        select jsonb_build_object('month', month, 'requests', count(*), 'paid_inr', sum(paid_inr))
        from matching, public.india_month(requested_at) as month group by month order by month desc
      ))
    )
    from matching
  );
end $$;

create function public.admin_inr_withdraw_detail(p_request_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request public.inr_withdraw_requests;
begin
  perform public.require_admin();
  select * into request from public.inr_withdraw_requests where id = p_request_id;
  if not found then return public.refusal('withdrawal_not_found'); end if;
  return jsonb_build_object(
    'ok', true,
    'request', public.payout_row(request),
    'audit', to_jsonb(array(
      select jsonb_build_object('at', at, 'action', action, 'to', to_status, 'actor', actor.full_name, 'note', note)
      from public.inr_withdraw_trail as trail left join public.profiles as actor on actor.id = actor_id
      where request_id = request.id::text order by trail.id
    )),
    'ledger', to_jsonb(array(
      select jsonb_build_object('at', created_at, 'type', tx_type, 'note', note, 'inr', public.rupees(amount_paise))
      from public.wallet_transactions
      where related_table = 'inr_withdraw_requests' and related_id = request.id::text order by created_at
    ))
  );
end $$;

-- The only way by which a whole account number leaves the database.
create function public.admin_inr_withdraw_reveal_account(p_request_id uuid, p_reason text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  request public.inr_withdraw_requests;
begin
  perform public.require_admin();
  select * into request from public.inr_withdraw_requests where id = p_request_id and method = 'bank';
  if not found then
    return public.refusal('withdrawal_not_found');
  elsif request.account_number is null then
    return public.refusal('erased: The account number was erased after settlement.');
  end if;
  perform public.audit('withdrawals', 'reveal_account', request.id::text, request.user_id, p_reason);
  return jsonb_build_object(
    'ok', true, 'account_number', request.account_number, 'ifsc', request.ifsc,
    'account_holder_name', request.payee_name, 'bank_name', request.bank_name
  );
end $$;

-- The payout leaves the books, and the rest goes to the city's next pool.
create function public.settle_withdrawal(p_request public.inr_withdraw_requests) returns void
language plpgsql set search_path = '' as $$
declare
  hold constant uuid := public.system_wallet('WITHDRAW_HOLD_MONEY');
  outside constant uuid := public.system_wallet('OUTSIDE_MONEY');
  pools constant uuid := public.system_wallet('ADMIN_MONEY');
begin
  update public.inr_withdraw_requests set status = 'paid', paid_at = now(), account_number = null where id = p_request.id;
  if p_request.city_id is not null then
    perform public.return_to_pool(p_request.city_id, public.india_month(), p_request.pool_return_inr * 100);
  end if;
  perform public.lock_wallets(hold, outside, pools);
  perform public.ledger_move(
    'withdraw_payout:' || p_request.id, hold, outside, p_request.net_inr * 100, 'withdraw_payout',
    'inr_withdraw_requests', p_request.id::text
  );
  perform public.ledger_move(
    'withdraw_pool_return:' || p_request.id, hold, pools, p_request.pool_return_inr * 100, 'withdraw_pool_return',
    'inr_withdraw_requests', p_request.id::text
  );
end $$;

-- 'reject' also ends a request whose money the bank has sent back, before or after it was marked as paid.
create function public.admin_inr_withdraw_decide(
  p_request_id uuid, p_action text, p_note text default null, p_seen_stage text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  note constant text := left(nullif(trim(p_note), ''), 500);
  new_status constant text :=
    case p_action when 'approve' then 'approved' when 'reject' then 'rejected' when 'mark_paid' then 'paid' end;
  request public.inr_withdraw_requests;
  words text[];
  told record;
begin
  perform public.require_admin();
  select * into request from public.inr_withdraw_requests where id = p_request_id for update;
  perform public.require_seen(p_seen_stage, request.status);
  perform public.refuse(case
    when request.id is null then 'withdrawal_not_found'
    when new_status is null then 'invalid_action'
    when request.is_open and new_status <> 'rejected' and request.earliest_payout_at > now() then 'hold_active'
    when new_status = 'paid' and request.status <> 'approved' then 'withdrawal_not_approved'
    when new_status = 'approved' and request.status <> 'pending' or request.status in ('rejected', 'cancelled')
      then 'withdrawal_not_pending'
  end);

  if new_status = 'approved' then
    update public.inr_withdraw_requests set status = 'approved', decided_at = now(), decided_by = auth.uid()
    where id = request.id;
    words := array[
      'Withdrawal approved', public.rupees_text(request.net_inr) || ' will be sent to you soon.',
      'निकासी मंज़ूर हुई', public.rupees_text(request.net_inr) || ' जल्द ही आपको भेजे जाएँगे।'
    ];
  elsif new_status = 'paid' then
    perform public.settle_withdrawal(request);
    words := array[
      'Withdrawal paid', public.rupees_text(request.net_inr) || ' has been sent to you.',
      'निकासी का भुगतान हुआ', public.rupees_text(request.net_inr) || ' आपको भेज दिए गए हैं।'
    ];
  else
    perform public.refund_withdrawal(request, 'rejected', note);
    -- What the bank sends back nobody has refused.
    select * into told from public.reason_or_support(note) where request.status = 'pending';
    words := array[
      case request.status when 'pending' then 'Withdrawal not approved' else 'Payment failed' end,
      concat(
        told.en || E'\n', public.rupees_text(request.gross_inr),
        ' is back in your earnings. If you ask again for that much or less, the days of waiting still count.'
      ),
      case request.status when 'pending' then 'निकासी मंज़ूर नहीं हुई' else 'भुगतान नहीं हो पाया' end,
      concat(
        told.hi || E'\n', public.rupees_text(request.gross_inr),
        ' आपकी कमाई में लौट आए हैं। दोबारा इतने या इससे कम माँगने पर इंतज़ार के पिछले दिन भी गिने जाएँगे।'
      )
    ];
  end if;
  perform public.audit('withdrawals', p_action, request.id::text, request.user_id, note, jsonb_build_object('to', new_status));
  perform public.notify(
    request.user_id, 'wallet', 'withdrawal_' || new_status, words[1], words[2], words[3], words[4],
    '{"deep_link": "/wallet/withdrawals"}'
  );
  return jsonb_build_object('ok', true, 'new_status', new_status);
exception when sqlstate 'PT400' then return public.refusal(sqlerrm); -- who has no right to be here gets an error
end $$;

grant execute on function
  public.admin_inr_withdraw_list, public.admin_inr_withdraw_ledger, public.admin_inr_withdraw_detail,
  public.admin_inr_withdraw_reveal_account, public.admin_inr_withdraw_decide
to authenticated;
