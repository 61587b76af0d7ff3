create table public.marketplace_disputes (
  id uuid primary key default gen_random_uuid(),
  offer_id uuid not null references public.marketplace_offers on delete cascade,
  city_id text not null references public.cities,
  filed_by uuid references public.profiles on delete set null,
  filed_against uuid references public.profiles on delete set null,
  reason text not null check (reason in (
    'item_not_as_described', 'item_damaged', 'item_not_received', 'seller_no_show', 'buyer_no_show', 'payment_issue',
    'scam', 'counterfeit', 'other'
  )),
  description text not null check (length(description) between 10 and 2000),
  evidence_urls text[] not null default '{}' check (cardinality(evidence_urls) <= 10),
  response_text text check (length(response_text) between 10 and 2000),
  response_evidence_urls text[] not null default '{}' check (cardinality(response_evidence_urls) <= 10),
  responded_at timestamptz,
  status text not null default 'open' check (status in ('open', 'responded', 'under_review', 'resolved', 'dismissed')),
  -- What the offer goes back to when the dispute closes. A cancelled one stays so all the time.
  offer_status text not null
    check (offer_status in ('accepted', 'meetup_set', 'completed', 'cancelled', 'admin_cancelled')),
  -- The end of the time to answer.
  auto_close_at timestamptz not null
    default now() + public.app_config_number('marketplace_dispute_reply_hours', 48) * interval '1 hour',
  dismiss_at timestamptz not null
    default now() + public.app_config_number('marketplace_dispute_close_days', 14) * interval '1 day',
  resolution text check (length(resolution) <= 60),
  resolution_note text check (length(resolution_note) <= 2000),
  resolved_at timestamptz,
  -- Empty where the clock has decided.
  decided_by uuid references public.profiles on delete set null,
  created_at timestamptz not null default now()
);
create unique index on public.marketplace_disputes (offer_id) where resolved_at is null;
create index on public.marketplace_disputes (offer_id);
create index on public.marketplace_disputes (filed_by);
create index on public.marketplace_disputes (filed_against);
create index on public.marketplace_disputes (decided_by);
create index on public.marketplace_disputes (city_id, status);
create index on public.marketplace_disputes (dismiss_at) where resolved_at is null;
alter table public.marketplace_disputes enable row level security;
select public.keeps_files('public.marketplace_disputes', 'evidence_urls', 'response_evidence_urls');
grant select on public.marketplace_disputes to authenticated;
create policy "Both parties and admins see a dispute" on public.marketplace_disputes for select to authenticated
  using ((select auth.uid()) in (filed_by, filed_against) or (select public.is_admin()));

-- What was once agreed can be complained about in every later state, by both sides, one dispute after the other. The staff's
-- answer to somebody's own is final; where time ran out, they can ask again. The procedures run with the owner's rights, as
-- nobody else writes disputes or offers.
create function public.marketplace_file_dispute(
  p_offer_id uuid, p_reason text, p_description text, p_evidence_urls text[] default '{}',
  p_max_fee_nc integer default null
) returns uuid language plpgsql security definer set search_path = '' as $$
declare
  offer constant public.marketplace_offers := public.market_require_party(p_offer_id);
  fee constant integer := public.config_get_num('marketplace_dispute_fee_nc', 10);
  dispute public.marketplace_disputes;
begin
  select * into dispute from public.marketplace_disputes
  where offer_id = offer.id and (resolved_at is null or filed_by = auth.uid() and decided_by is not null)
  order by resolved_at desc nulls first limit 1;
  if dispute.filed_by = auth.uid() and dispute.resolved_at is null then
    -- Sent again with other words, after a lost answer: nothing is filed or paid twice, and the first words stand.
    perform public.refuse(case
      when (dispute.reason, dispute.description) is distinct from (p_reason, trim(p_description)) then 'filed_already'
    end);
    return dispute.id;
  end if;
  perform public.refuse(case
    when dispute.id is not null then 'deal_already_disputed'
    when not offer.is_active and offer.status <> 'completed'
      and not (offer.status in ('cancelled', 'admin_cancelled') and offer.final_price_inr is not null) then 'offer_moved_on'
    when coalesce(length(trim(p_description)), 0) < 10 then 'deal_dispute_too_short'
  end);
  insert into public.marketplace_disputes (
    offer_id, city_id, filed_by, filed_against, reason, description, evidence_urls, offer_status
  )
  select
    offer.id, city_id, auth.uid(), public.market_partner(offer), p_reason, trim(p_description),
    public.upload_urls(p_evidence_urls, 'marketplace-photos', true), offer.status
  from public.market_listings where id = offer.listing_id
  returning * into dispute;
  perform public.charge(
    'market_dispute:' || dispute.id, fee, p_max_fee_nc, 'dispute_fee', 'marketplace_disputes', dispute.id
  );
  -- Where the clock had ended it, no word of the other side takes up again what is in dispute.
  update public.marketplace_offers
  set
    status = case when status in ('cancelled', 'admin_cancelled') then status else 'disputed' end, may_object_until = null,
    denied_at = now(), updated_at = now()
  where id = offer.id;
  perform public.market_card(offer, 'system', null, '{"cause": "dispute_filed"}');
  perform public.market_tell(
    offer, dispute.filed_against, 'marketplace_dispute', 'A dispute waits for your answer', 'आपके खिलाफ़ विवाद: अपना जवाब दें'
  );
  return dispute.id;
end $$;

create function public.marketplace_dispute_respond(p_dispute_id uuid, p_response_text text, p_evidence_urls text[] default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  offer constant public.marketplace_offers :=
    public.market_require_party((select offer_id from public.marketplace_disputes where id = p_dispute_id));
  dispute public.marketplace_disputes;
begin
  select * into dispute from public.marketplace_disputes where id = p_dispute_id;
  if dispute.filed_against = auth.uid() and dispute.response_text = trim(p_response_text) then return '{"ok": true}'::jsonb; end if;
  perform public.refuse(case
    when dispute.filed_against is distinct from auth.uid() or dispute.status not in ('open', 'under_review')
      or dispute.response_text is not null then 'deal_dispute_not_waiting'
    when coalesce(length(trim(p_response_text)), 0) < 10 then 'deal_dispute_too_short'
  end);
  update public.marketplace_disputes
  set
    response_text = trim(p_response_text), responded_at = now(),
    response_evidence_urls = public.upload_urls(p_evidence_urls, 'marketplace-photos', true),
    status = case status when 'open' then 'responded' else status end
  where id = dispute.id;
  -- The deal screens listen to offers only.
  update public.marketplace_offers set updated_at = now() where id = offer.id;
  perform public.market_tell(offer, dispute.filed_by, 'marketplace_dispute', 'Your dispute was answered', 'आपके विवाद का जवाब आया');
  return '{"ok": true}'::jsonb;
end $$;

-- Whom an admin's decision was for. The clock decides for nobody.
create function public.market_dispute_winner(p_dispute public.marketplace_disputes) returns uuid
language sql immutable set search_path = ''
return case
  when (p_dispute).decided_by is null or (p_dispute).resolution = 'split' then null
  when (p_dispute).status = 'dismissed' or (p_dispute).resolution = 'favour_accused' then (p_dispute).filed_against
  else (p_dispute).filed_by
end;

-- Whether a deal can't go on, or needn't, because of the caller's partner: they are gone or on hold, have blocked the caller,
-- or have lost a dispute about it.
create function public.market_partner_let_down(p_offer public.marketplace_offers) returns boolean
language sql stable set search_path = ''
return public.has_blocked(public.market_partner(p_offer), auth.uid())
  or not exists (select from public.profiles where id = public.market_partner(p_offer) and not (is_banned or is_deleted or is_frozen))
  or exists (
    select from public.marketplace_disputes as dispute
    where offer_id = p_offer.id and public.market_dispute_winner(dispute) = auth.uid()
  );

-- The reputation that the caller loses by cancelling. Nothing from two weeks after the offer was accepted, nor from a day after
-- a meeting of which nobody says that it took place. One side sets its time alone, even to last week, so that day also counts
-- from then; a meeting without a time counts as the next day's. One that was only spoken of counts as off after three days
-- without a word from the other.
create function public.market_cancel_cost(p_offer public.marketplace_offers) returns integer
language sql stable set search_path = ''
return case
  when not ((p_offer).is_active or (p_offer).status = 'disputed') or public.market_partner_let_down(p_offer)
    or (p_offer).accepted_at <= now() - interval '14 days'
    or not ((p_offer).buyer_confirmed or (p_offer).seller_confirmed) and case
      when (p_offer).meetup_set_at is null then greatest(
        (p_offer).accepted_at, public.chat_last_word('marketplace', (p_offer).id, public.market_partner(p_offer))
      ) <= now() - interval '3 days'
      else greatest(
        (p_offer).meetup_set_at, coalesce((p_offer).meetup_time, (p_offer).meetup_set_at + interval '1 day')
      ) <= now() - interval '1 day'
    end then 0
  else public.config_get_num('marketplace_cancel_reputation', 20)
end;

-- Runs with the owner's rights, as nobody reads who has blocked whom. Null to a stranger.
create function public.marketplace_offer_cancel_cost(p_offer_id uuid) returns integer
language sql stable security definer set search_path = ''
return (
  select public.market_cancel_cost(offer) from public.marketplace_offers as offer
  where id = p_offer_id and auth.uid() in (buyer_id, seller_id)
);
grant execute on function public.marketplace_offer_cancel_cost to authenticated;

-- Gives the offer its former status back; a sale that was booked or cancelled stays so. An open deal doesn't go on where the
-- listing was taken down meanwhile, nor where its filer was right that nobody came, nothing was received or it was a fraud.
-- Elsewhere the word of whoever was wrong, that the deal is done, no longer counts. False where it was closed already.
create function public.market_close_dispute(p_dispute_id uuid, p_status text, p_resolution text, p_note text)
returns boolean language plpgsql set search_path = '' as $$
declare
  offer constant public.marketplace_offers :=
    public.market_lock_offer((select offer_id from public.marketplace_disputes where id = p_dispute_id));
  dispute public.marketplace_disputes;
  winner uuid;
begin
  update public.marketplace_disputes
  set status = p_status, resolution = p_resolution, resolution_note = p_note, resolved_at = now(), decided_by = auth.uid()
  where id = p_dispute_id and resolved_at is null returning * into dispute;
  if not found then return false; end if;
  winner := public.market_dispute_winner(dispute);
  update public.marketplace_offers
  set
    buyer_confirmed = buyer_confirmed and (completed_at is not null or winner is null or winner = buyer_id),
    seller_confirmed = seller_confirmed and (completed_at is not null or winner is null or winner = seller_id),
    first_confirmed_at = case
      when completed_at is not null or winner is null or case winner when buyer_id then buyer_confirmed else seller_confirmed end
        then first_confirmed_at
    end,
    status = case
      when offer.status <> 'disputed' then offer.status
      when dispute.offer_status = 'completed' then 'completed'
      when (select listing.status from public.market_listings as listing where id = offer.listing_id) = 'admin_removed'
        then 'admin_cancelled'
      when dispute.reason in ('buyer_no_show', 'seller_no_show', 'item_not_received', 'scam', 'counterfeit')
        and winner = dispute.filed_by then 'cancelled'
      else dispute.offer_status
    end,
    updated_at = now()
  where id = offer.id;
  perform public.market_card(offer, 'system', null, '{"cause": "dispute_closed"}');
  perform public.market_tell(offer, party, 'marketplace_dispute', 'The dispute is closed', 'विवाद बंद हुआ')
  from unnest(array[offer.buyer_id, offer.seller_id]) as party;
  return true;
end $$;

-- A compensation goes to whoever filed the dispute.
create function public.marketplace_dispute_resolve(
  p_dispute_id uuid, p_resolution text, p_resolution_note text default null, p_compensation_nc integer default 0
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  perform public.refuse_own_matter(auth.uid() in (filed_by, filed_against))
  from public.marketplace_disputes where id = p_dispute_id;
  if not public.market_close_dispute(
    p_dispute_id, case p_resolution when 'dismissed' then 'dismissed' else 'resolved' end, p_resolution,
    nullif(p_resolution_note, '')
  ) then
    perform public.refuse('case_decided', 'This has been decided already. Nothing was changed.', 409);
  end if;
  perform public.change_standing(
    filed_by, 'dispute_dismissed', -10, p_module => 'marketplace', p_item_id => listing_id,
    p_key => 'market_dispute:' || dispute.id
  )
  from public.marketplace_disputes as dispute join public.marketplace_offers as offer on offer.id = offer_id
  where dispute.id = p_dispute_id and dispute.status = 'dismissed';
  perform public.ledger_move(
    'market_compensation:' || id, public.system_wallet('ADMIN_NC'), public.user_wallet(filed_by), p_compensation_nc,
    'dispute_compensation', 'marketplace_disputes', id::text
  )
  from public.marketplace_disputes where id = p_dispute_id and filed_by is not null and p_compensation_nc > 0;
  perform public.audit(
    'marketplace', 'resolve_dispute', p_dispute_id::text, null, p_resolution_note,
    jsonb_build_object('resolution', p_resolution, 'compensation_nc', p_compensation_nc)
  );
  return '{"ok": true}'::jsonb;
end $$;
grant execute on function
  public.marketplace_file_dispute, public.marketplace_dispute_respond, public.marketplace_dispute_resolve
to authenticated;

create function public.review_market_disputes() returns integer language sql set search_path = ''
begin atomic
  with unanswered as (
    update public.marketplace_disputes set status = 'under_review'
    where status = 'open' and id = any (array(
      select id from public.marketplace_disputes where status = 'open' and auto_close_at <= now() limit 100
    ))
    returning id
  )
  select count(*) from unanswered;
end;

create function public.dismiss_market_disputes() returns integer language sql set search_path = ''
return (
  select count(*) filter (where public.market_close_dispute(id, 'dismissed', 'timed_out', null))
  from (select id from public.marketplace_disputes where resolved_at is null and dismiss_at <= now() limit 100) as due
);
insert into public.timed_jobs (name, every) values ('review_market_disputes', '1 hour'), ('dismiss_market_disputes', '1 hour');
