-- Makes or destroys credits or rupees in one of the system's wallets: the other side is the world outside. The amount is
-- in credits or rupees. Sent again with the same key, it moves nothing.
create function public.admin_adjust_system_wallet(
  p_system_key text, p_amount numeric, p_action text, p_note text default null, p_key text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  move_key constant text := 'admin_adjustment:' || coalesce(p_key, gen_random_uuid()::text);
  action constant text := lower(trim(p_action));
  reason constant text := left(nullif(trim(p_note), ''), 500);
  wallet public.wallets;
  outside uuid;
  amount numeric;
  held numeric;
  is_repeated boolean;
  moved public.wallet_transactions;
begin
  perform public.require_admin();
  select * into wallet from public.wallets where system_key = upper(trim(p_system_key));
  amount := p_amount * case wallet.currency when 'MONEY' then 100 else 1 end;
  if (action in ('credit', 'debit')) is not true then
    perform public.refuse('invalid_action', 'The action must be credit or debit.');
  elsif wallet.id is null then
    perform public.refuse('system_wallet_not_found', 'There is no system wallet with this key.', 404);
  elsif wallet.system_key ~ '^(OUTSIDE|TASK_ESCROW)_' then
    perform public.refuse('system_wallet_closed', 'This wallet cannot be adjusted by hand.');
  elsif (p_amount > 0 and p_amount <= 1000000000) is not true then
    perform public.refuse('invalid_amount', 'Enter an amount above 0, and at most 100 crore.');
  elsif amount <> trunc(amount) then
    perform public.refuse(
      'invalid_amount', case wallet.currency when 'NC' then 'Credits are whole.' else 'Rupees have at most two decimals.' end
    );
  end if;

  outside := public.system_wallet('OUTSIDE_' || wallet.currency);
  perform public.lock_wallets(wallet.id, outside);
  is_repeated := exists (select from public.wallet_transactions where key = move_key);
  if action = 'debit' and not is_repeated then
    select * into wallet from public.wallets where id = wallet.id;
    select 100 * coalesce(sum(gross_inr), 0) into held from public.inr_withdraw_requests
    where is_open and wallet.system_key = 'WITHDRAW_HOLD_MONEY';
    if wallet.balance_paise < amount then
      perform public.refuse('debit_too_large', 'The wallet holds less than that.');
    elsif wallet.balance_paise - amount < held then
      perform public.refuse('debit_too_large', 'That money is held for open withdrawals.');
    end if;
  end if;

  moved := public.ledger_move(
    move_key, case action when 'credit' then outside else wallet.id end,
    case action when 'credit' then wallet.id else outside end, amount::bigint, 'admin_adjustment', p_note => reason
  );
  if not is_repeated then
    perform public.audit(
      'wallet', 'adjust_system_wallet', wallet.system_key, null, reason,
      jsonb_build_object('action', action, 'amount', p_amount, 'tx_id', moved.id)
    );
  end if;
  return jsonb_build_object('ok', true, 'tx_id', moved.id);
end $$;

-- Gives somebody credits out of ADMIN_NC. They read the note in their wallet. Sent again with the same key, it pays once.
create function public.admin_grant_nc_to_user(
  p_user_id uuid, p_amount_credits numeric, p_note text, p_meta jsonb default '{}', p_key text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  move_key constant text := 'admin_grant:' || coalesce(p_key, gen_random_uuid()::text);
  reason constant text := left(trim(p_note), 500);
  amount constant numeric := floor(p_amount_credits);
  is_repeated boolean;
  moved public.wallet_transactions;
begin
  perform public.require_admin();
  if (amount between 1 and 1000000000) is not true then
    perform public.refuse('invalid_amount', 'A grant must be at least 1 NC, and at most 100 crore.');
  elsif coalesce(length(reason), 0) < 3 then
    perform public.refuse('note_required', 'Note is required (min 3 chars).');
  elsif not exists (select from public.profiles where id = p_user_id and not is_deleted) then
    perform public.refuse('user_not_found', 'There is no user with this ID.', 404);
  end if;

  perform public.lock_wallets(public.user_wallet(p_user_id), public.system_wallet('ADMIN_NC'));
  is_repeated := exists (select from public.wallet_transactions where key = move_key);
  moved := public.ledger_move(
    move_key, public.system_wallet('ADMIN_NC'), public.user_wallet(p_user_id), amount::bigint, 'admin_grant',
    p_note => reason, p_meta => p_meta
  );
  if not is_repeated then
    perform public.audit(
      'wallet', 'grant_credits', moved.id::text, p_user_id, reason, jsonb_build_object('amount_nc', amount, 'key', move_key)
    );
    perform public.notify(
      p_user_id, 'wallet', 'credits_granted', format('You received %s NC', amount), reason,
      format('आपको %s NC मिले', amount), reason, '{"deep_link": "/wallet"}'
    );
  end if;
  return jsonb_build_object('ok', true, 'amount_nc', amount, 'tx_id', moved.id);
end $$;

-- Takes back credits that were sent by mistake, as far as they are still there, and the rest when it is pressed again.
create function public.admin_take_back_grant(p_tx_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  taken_before bigint;
  given public.wallet_transactions;
  person uuid;
  taken bigint;
begin
  perform public.require_admin();
  select * into given from public.wallet_transactions where id = p_tx_id and tx_type = 'admin_grant';
  perform public.refuse(case when given.id is null then 'grant_not_found' end, 'There is no such grant.', 404);
  perform public.lock_wallets(given.to_wallet_id, given.from_wallet_id);
  select coalesce(sum(amount_paise), 0) into taken_before from public.wallet_transactions
  where tx_type = 'grant_taken_back' and related_table = 'wallet_transactions' and related_id = given.id::text;
  perform public.refuse(
    case when taken_before = given.amount_paise then 'grant_taken_back' end, 'This grant has been taken back already.', 409
  );
  select user_id into person from public.wallets where id = given.to_wallet_id;

  -- The wallet's lock keeps what is there as it is read here.
  select least(balance_paise, given.amount_paise - taken_before) into taken from public.wallets where id = given.to_wallet_id;
  perform public.refuse(
    case when taken <= 0 then 'nothing_to_take_back' end, 'Nothing of it is left in the wallet. Try again later.', 409
  );
  perform public.ledger_move(
    concat_ws(':', 'grant_taken_back', given.id, taken_before), given.to_wallet_id, given.from_wallet_id, taken,
    'grant_taken_back', 'wallet_transactions', given.id::text, given.note, p_penalty => true
  );
  perform public.audit(
    'wallet', 'take_back_grant', given.id::text, person, given.note, jsonb_build_object('amount_nc', taken)
  );
  perform public.notify(
    person, 'wallet', 'grant_taken_back', format('A correction: %s NC went back', taken),
    'They had been sent to you by mistake.', format('सुधार: %s NC वापस लिए गए', taken), 'ये आपको गलती से भेजे गए थे।',
    '{"deep_link": "/wallet"}'
  );
  return jsonb_build_object('ok', true, 'amount_nc', taken);
end $$;

grant execute on function public.admin_adjust_system_wallet, public.admin_grant_nc_to_user, public.admin_take_back_grant
  to authenticated;
