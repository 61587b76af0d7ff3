-- Refunds out of the rentals wallet, and the check of that wallet against its movements. The view runs with the owner's
-- rights and is empty for all but admins.
create policy "Admins see the system's wallets" on public.wallets for select to authenticated
  using (system_key is not null and (select public.is_admin()));

create view public.rental_flow_ledger with (security_barrier) as
select
  moved.id, system_key as bucket, tx_type as flow_kind, note, moved.created_at,
  case when to_wallet_id = wallet.id then amount_paise else -amount_paise end as amount_credits
from public.wallets as wallet join public.wallet_transactions as moved on wallet.id in (from_wallet_id, to_wallet_id)
where starts_with(system_key, 'ADMIN_NC_RENTALS_') and (select public.is_admin());
grant select on public.rental_flow_ledger to authenticated;

-- Only the buckets that differ. Runs with the owner's rights, as does the refund.
create function public.rentals_reconcile_admin_buckets() returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select jsonb_build_object(
      'bucket', system_key, 'wallet_balance_credits', balance_paise, 'ledger_balance_credits', total,
      'delta_credits', balance_paise - total
    )
    from public.wallets
    cross join lateral (select coalesce(sum(amount_credits), 0) as total from public.rental_flow_ledger where bucket = system_key) as ledger
    where starts_with(system_key, 'ADMIN_NC_RENTALS_') and balance_paise <> total order by system_key
  ));
end $$;

create function public.rentals_post_flow(
  p_flow_kind text, p_request_id uuid, p_item_id uuid, p_payer_user_id uuid, p_payee_user_id uuid, p_amount_credits numeric,
  p_idempotency_key text, p_meta jsonb default '{}'
) returns uuid language plpgsql security definer set search_path = '' as $$
declare
  refund_key constant text := 'rental_refund:' || left(p_idempotency_key, 200);
  note constant text := left(p_meta ->> 'note', 1000);
  bucket constant uuid := public.system_wallet('ADMIN_NC_RENTALS_01');
  is_repeat boolean;
  moved public.wallet_transactions;
begin
  perform public.require_admin();
  if p_flow_kind is distinct from 'refund' or p_payer_user_id is not null or refund_key is null then
    perform public.refuse('invalid_flow', 'Only a refund, with its key, can be posted.');
  elsif (p_amount_credits between 1 and 1e9 and p_amount_credits = round(p_amount_credits)) is not true then
    perform public.refuse('invalid_amount', 'A refund is a whole number of credits.');
  end if;
  perform public.require_person(p_payee_user_id);
  perform public.lock_wallets(bucket, public.user_wallet(p_payee_user_id));
  is_repeat := exists (select from public.wallet_transactions where key = refund_key);
  if not is_repeat and p_amount_credits > (select balance_paise from public.wallets where id = bucket) then
    perform public.refuse('bucket_too_low', 'The rentals wallet holds less than that.');
  end if;
  moved := public.ledger_move(
    refund_key, bucket, public.user_wallet(p_payee_user_id), p_amount_credits::bigint, 'rental_refund',
    case when p_request_id is not null then 'rental_requests' when p_item_id is not null then 'rental_items' end,
    coalesce(p_request_id, p_item_id)::text, note
  );
  if not is_repeat then
    perform public.audit('rentals', 'refund', moved.id::text, p_payee_user_id, note, jsonb_build_object('credits', moved.amount_paise));
    perform public.notify(
      p_payee_user_id, 'system', 'rental_refund', 'You got a refund', format('%s NC are back in your wallet.', moved.amount_paise),
      'आपके NC वापस मिल गए', format('%s NC आपके वॉलेट में वापस आ गए।', moved.amount_paise), '{"deep_link": "/wallet"}'
    );
  end if;
  return moved.id;
end $$;

grant execute on function public.rentals_reconcile_admin_buckets, public.rentals_post_flow to authenticated;
