-- Every move in the ledger, and how much of it is what in the console's figures. Minted: from the system to a person, but
-- for purchases. Spent: from a person to the system. Circulated: all that left a person's wallet. Moves between the
-- system's wallets are none of these. A wallet without a key is a person's, also when their account is gone.
-- (A join that no column needs is left out of a query: sums don't look up who moved the credits.)
create view public.wallet_flows with (security_invoker) as
select
  move.id, move.currency, move.created_at, move.tx_type, move.related_table, move.related_id, move.note, move.meta,
  move.city_id, move.neighborhood_id,
  payer.user_id as from_user_id, source.system_key as from_system_key,
  payee.user_id as to_user_id, target.system_key as to_system_key,
  -- Who pays, or else who is paid: the city above is this person's.
  coalesce(payer.user_id, payee.user_id) as user_id,
  move.amount_paise as amount,
  case
    when source.id is not null and target.id is null and move.tx_type <> 'purchase' then move.amount_paise else 0
  end as minted,
  case when source.id is null and target.id is not null then move.amount_paise else 0 end as spent,
  case when source.id is null then move.amount_paise else 0 end as circulated,
  from_wallet_id, to_wallet_id
from public.wallet_transactions as move
left join public.wallets as source on source.id = from_wallet_id and source.system_key is not null
left join public.wallets as target on target.id = to_wallet_id and target.system_key is not null
left join public.wallets as payer on payer.id = from_wallet_id
left join public.wallets as payee on payee.id = to_wallet_id;

create view public.credit_flows with (security_invoker) as select * from public.wallet_flows where currency = 'NC';

create index on public.wallet_transactions (created_at);
-- What quizzes have paid is summed up each time that the console shows them.
create index on public.wallet_transactions (tx_type) include (currency, amount_paise, from_wallet_id, to_wallet_id)
where tx_type = 'quiz_reward';
