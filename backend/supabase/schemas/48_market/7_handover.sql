-- Each party of a deal has a key of its own, shows its code, and can check only the other's. A match completes nothing.
create table public.market_handover_keys (
  offer_id uuid not null references public.marketplace_offers on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  key bytea not null default extensions.gen_random_bytes(20),
  verified_at timestamptz,
  primary key (offer_id, user_id)
);
create index on public.market_handover_keys (user_id);
alter table public.market_handover_keys enable row level security;

-- Both run with the owner's rights, as nobody reads the keys.
create function public.marketplace_handover_issue_secret(p_offer_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  offer constant public.marketplace_offers := public.market_require_party(p_offer_id);
  issued bytea;
begin
  perform public.refuse(case when not offer.is_active then 'offer_moved_on' end);
  insert into public.market_handover_keys (offer_id, user_id) values (offer.id, auth.uid())
  on conflict (offer_id, user_id) do update set key = excluded.key
  returning key into issued;
  return public.handover_secret(issued);
end $$;

-- A sale has no offline queue: only the server's clock counts, whatever the phone says of its own.
create function public.marketplace_handover_verify_code(
  p_offer_id uuid, p_code text, p_was_offline boolean default false, p_client_ts timestamptz default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  offer constant public.marketplace_offers := public.market_require_party(p_offer_id);
  theirs public.market_handover_keys;
begin
  select * into theirs from public.market_handover_keys where offer_id = offer.id and user_id <> auth.uid();
  perform public.refuse(case
    when not offer.is_active then 'offer_moved_on'
    when theirs.key is null then 'deal_code_not_shown'
  end);
  if public.limit_tries('market_code', 10, '15 minutes', concat(offer.id, auth.uid())) is not null then
    perform public.refuse('deal_code_tries', 'Too many wrong codes.', 429);
  end if;
  begin
    perform public.handover_require_code(theirs.key, p_code, '-infinity');
  exception when sqlstate 'PT000' then
    return public.refusal_as_error(sqlstate, sqlerrm);
  end;
  if theirs.verified_at is null then
    update public.market_handover_keys set verified_at = now() where offer_id = offer.id and user_id = theirs.user_id;
    perform public.market_card(offer, 'handoff');
    perform public.market_tell(offer, theirs.user_id, 'marketplace_handover', 'Handover confirmed', 'कोड सही है: आप दोनों मिल चुके हैं');
  end if;
  return '{"ok": true}'::jsonb;
end $$;
grant execute on function public.marketplace_handover_issue_secret, public.marketplace_handover_verify_code to authenticated;
