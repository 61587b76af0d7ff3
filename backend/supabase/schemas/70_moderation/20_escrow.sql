-- The reward of a published task waits here until it is paid or goes back. Every movement names its task.
insert into public.wallets (currency, system_key) values ('NC', 'TASK_ESCROW_NC'), ('MONEY', 'TASK_ESCROW_MONEY');

create function public.fill_escrow(p_table text, p_task_id uuid, p_currency text, p_amount bigint) returns void
language sql set search_path = ''
begin atomic
  select public.ledger_move(
    'task_escrow:' || p_task_id, public.system_wallet('ADMIN_' || p_currency),
    public.system_wallet('TASK_ESCROW_' || p_currency), p_amount, 'task_escrow', p_table, p_task_id::text
  );
end;

create function public.task_amount_text(p_amount bigint, p_currency text) returns text language sql immutable set search_path = ''
return case p_currency when 'MONEY' then public.rupees_text(p_amount / 100.0) else p_amount || ' NC' end;

-- Pays each person their amount, {"<user id>": 40, …}, and returns the rest to the admin wallet, so that the task holds
-- nothing afterwards. Answers how much went back.
create function public.empty_escrow(
  p_table text, p_task_id uuid, p_currency text, p_title text, p_payouts jsonb default '{}'
) returns bigint language plpgsql set search_path = '' as $$
declare
  escrow constant uuid := public.system_wallet('TASK_ESCROW_' || p_currency);
  treasury constant uuid := public.system_wallet('ADMIN_' || p_currency);
  rest bigint;
begin
  perform public.lock_wallets(variadic array[escrow, treasury] || array(
    select public.user_wallet(person::uuid, p_currency) from jsonb_object_keys(p_payouts) as person
  ));
  perform public.ledger_move(
    'task_reward:' || p_task_id || ':' || person, escrow, public.user_wallet(person::uuid, p_currency), amount::bigint,
    'task_reward', p_table, p_task_id::text, p_title
  )
  from jsonb_each_text(p_payouts) as payout (person, amount);
  perform public.notify(
    person::uuid, 'wallet', 'task_paid', 'You earned ' || earned, p_title, 'आपने ' || earned || ' कमाए', p_title,
    '{"deep_link": "/wallet"}'
  )
  from jsonb_each_text(p_payouts) as payout (person, amount), public.task_amount_text(amount::bigint, p_currency) as earned
  where amount::bigint > 0;

  select coalesce(sum(case to_wallet_id when escrow then amount_paise else -amount_paise end), 0) into rest
  from public.wallet_transactions
  where related_table = p_table and related_id = p_task_id::text and escrow in (from_wallet_id, to_wallet_id);
  perform public.ledger_move('task_refund:' || p_task_id, escrow, treasury, rest, 'task_refund', p_table, p_task_id::text)
  where rest > 0;
  return rest;
end $$;

-- What both kinds of task ask of their form.
create function public.check_task_form(p_title text, p_ends_at timestamptz, p_city_id text, p_amount numeric, p_is_paid boolean)
returns void language plpgsql set search_path = '' as $$
begin
  if coalesce(trim(p_title), '') = '' then
    perform public.refuse('task_title_missing', 'Title required');
  elsif p_ends_at > now() is not true then
    perform public.refuse('task_end_past', 'The end must lie in the future.');
  elsif p_city_id is not null and not exists (select from public.cities where id = p_city_id) then
    perform public.refuse('task_city_unknown', 'There is no such city.');
  elsif p_is_paid and (p_amount between 1 and 1e9 and p_amount = trunc(p_amount)) is not true then
    perform public.refuse('amount_not_positive', 'Enter a whole amount above 0.');
  end if;
end $$;

create function public.require_task_status(p_status text, variadic p_allowed text[]) returns void
language plpgsql set search_path = '' as $$
begin
  if p_status is null then
    perform public.refuse('task_not_found', 'There is no such task.', 404);
  elsif p_status <> all (p_allowed) then
    perform public.refuse('task_moved_on', format('This task is %s.', replace(lower(p_status), '_', ' ')), 409);
  end if;
end $$;
