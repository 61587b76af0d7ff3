-- One side complains, the other replies, moderators advise and an admin decides. No outcome moves money. All procedures
-- run with the owner's rights, as no phone writes a dispute itself.

create table public.rental_dispute_votes (
  id uuid primary key default gen_random_uuid(),
  dispute_id uuid not null references public.rental_disputes on delete cascade,
  voter_id uuid references public.profiles on delete set null,
  vote text not null check (vote in ('favour_filer', 'favour_accused', 'split', 'dismiss')),
  notes text check (length(notes) <= 1000),
  created_at timestamptz not null default now(),
  unique (dispute_id, voter_id)
);
create index on public.rental_dispute_votes (voter_id);
alter table public.rental_dispute_votes enable row level security;
grant select on public.rental_dispute_votes to authenticated;
create policy "Staff read the votes on disputes that are not their own" on public.rental_dispute_votes
  for select to authenticated
  using (exists (
    select from public.rental_disputes as dispute
    where dispute.id = dispute_id and ((select auth.uid()) in (filed_by, filed_against)) is not true
  ));

create function public.rentals_file_dispute(
  p_request_id uuid, p_reason text, p_description text, p_evidence_urls text[] default '{}',
  p_max_fee_nc integer default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  fee constant integer := 10;
  request constant public.rental_requests := public.rental_step(p_request_id, p_called_off_too => true);
  is_owner constant boolean := request.owner_id is not distinct from auth.uid();
  item public.rental_items;
  earlier public.rental_disputes;
  filed_id uuid;
begin
  select * into earlier from public.rental_disputes
  where request_id = request.id and filed_by = auth.uid() and resolved_at is null;
  if found then
    -- Sent again with other words, after a lost answer: nothing is filed or paid twice, and the first words stand.
    perform public.refuse(case
      when (earlier.reason, earlier.description) is distinct from (p_reason, btrim(p_description)) then 'filed_already'
    end);
    return jsonb_build_object('ok', true, 'dispute_id', earlier.id, 'fee_nc', 0);
  end if;
  perform public.rental_require_step(request, 'report_problem');
  perform public.refuse(case
    when p_reason is null or coalesce(length(btrim(p_description)), 0) < 10 then 'rental_dispute_incomplete'
  end);

  select * into item from public.rental_items where id = request.item_id;
  insert into public.rental_disputes (
    request_id, item_id, city_id, filed_by, filed_against, filer_role, reason, description, evidence_urls
  )
  values (
    request.id, item.id, item.city_id, auth.uid(), case when is_owner then request.renter_id else request.owner_id end,
    case when is_owner then 'owner' else 'renter' end, p_reason, btrim(p_description),
    (public.upload_urls(p_evidence_urls, 'rental-evidence', true))[:5]
  )
  returning id into filed_id;
  perform public.charge(
    'rental_dispute:' || filed_id, fee, p_max_fee_nc, 'dispute_fee', 'rental_disputes', filed_id, item.title,
    p_payee => 'ADMIN_NC_RENTALS_01'
  );
  perform public.rental_card(request, 'admin_note', null, jsonb_build_object('dispute_id', filed_id));
  perform public.rental_tell(
    request, 'rental_disputed', 'A dispute was filed: reply within 48 hours', 'आपके खिलाफ़ विवाद दर्ज हुआ: 48 घंटे में जवाब दें'
  );
  return jsonb_build_object('ok', true, 'dispute_id', filed_id, 'fee_nc', fee);
end $$;

create function public.rental_tell_of_dispute(p_dispute public.rental_disputes, p_title text, p_title_hi text) returns void
language sql set search_path = ''
begin atomic
  select public.rental_tell(request, 'rental_disputed', p_title, p_title_hi)
  from public.rental_requests as request where id = p_dispute.request_id;
end;

-- Once, and also after the reply window has ended.
create function public.rentals_respond_dispute(p_dispute_id uuid, p_response_text text, p_evidence_urls text[] default '{}')
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  words constant text := btrim(p_response_text);
  dispute public.rental_disputes;
begin
  perform public.require_actor(p_on_hold_too => true);
  select * into dispute from public.rental_disputes where id = p_dispute_id and filed_against = auth.uid() for no key update;
  if dispute.response_text = words then
    return jsonb_build_object('ok', true, 'status', dispute.status);
  end if;
  perform public.refuse(case
    when dispute.id is null then 'rental_dispute_not_found'
    when dispute.resolved_at is not null then 'rental_dispute_closed'
    when dispute.response_text is not null then 'rental_dispute_answered'
    when coalesce(length(words), 0) < 10 then 'rental_dispute_incomplete'
  end);
  update public.rental_disputes
  set
    status = 'responded', response_text = words, response_at = now(),
    response_evidence_urls = (public.upload_urls(p_evidence_urls, 'rental-evidence/disputes/' || id))[:5]
  where id = dispute.id;
  perform public.rental_tell_of_dispute(dispute, 'Your dispute has a reply', 'आपके विवाद पर जवाब आया है');
  return jsonb_build_object('ok', true, 'status', 'responded');
end $$;

-- Whether the caller may add a file under disputes/{dispute}/ of the bucket rental-evidence. `file_right` asks.
create function public.may_add_dispute_proof(p_dispute_id text) returns boolean language sql stable set search_path = ''
return exists (
  select from public.rental_disputes
  where auth.uid() in (filed_by, filed_against) and id::text = p_dispute_id and resolved_at is null
);

-- Locks a dispute for one of its city's staff who is not part of it.
create function public.rental_dispute_to_judge(p_dispute_id uuid, p_outcome text) returns public.rental_disputes
language plpgsql set search_path = '' as $$
declare
  dispute public.rental_disputes;
begin
  select * into dispute from public.rental_disputes where id = p_dispute_id for no key update;
  perform public.require_moderator(dispute.city_id);
  perform public.refuse_own_matter(auth.uid() in (dispute.filed_by, dispute.filed_against));
  perform public.refuse(case
    when dispute.id is null then 'rental_dispute_not_found'
    when dispute.resolved_at is not null then 'rental_dispute_closed'
    when coalesce(p_outcome, '') not in ('favour_filer', 'favour_accused', 'split', 'dismiss') then 'rental_outcome_unknown'
  end);
  return dispute;
end $$;

-- A vote is final, and closes nothing.
create function public.rentals_moderator_vote_dispute(p_dispute_id uuid, p_vote text, p_notes text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  dispute constant public.rental_disputes := public.rental_dispute_to_judge(p_dispute_id, p_vote);
begin
  insert into public.rental_dispute_votes (dispute_id, voter_id, vote, notes)
  values (dispute.id, auth.uid(), p_vote, left(p_notes, 1000)) on conflict do nothing;
  perform public.refuse(case when not found then 'already_voted' end, p_status => 409);
  perform public.log_moderator_decision('rental_disputes', dispute.id::text, p_vote, dispute.city_id);
  return jsonb_build_object('ok', true);
end $$;

-- Whether the staff have decided that the owner never got the thing back.
create function public.rental_is_lost(p_dispute public.rental_disputes) returns boolean language sql stable set search_path = ''
return coalesce(
  p_dispute.resolution = 'favour_filer' and p_dispute.filer_role = 'owner' and p_dispute.reason in ('item_not_returned', 'item_lost'),
  false
);

-- What a decision means for the rental itself. It ends no debt: the deposit has to go back unless the owner was right about that
-- or about what the renter owes. Whoever was right before the pickup is free, and an owner whose thing never came back has it out
-- of the stock until they say otherwise. Else the accused's word that all is done no longer counts.
create function public.rental_follow_decision(p_dispute public.rental_disputes) returns void
language plpgsql set search_path = '' as $$
declare
  request public.rental_requests;
  is_right constant boolean := p_dispute.resolution = 'favour_filer';
  renter_is_right constant boolean := case p_dispute.filer_role
    when 'renter' then p_dispute.resolution in ('favour_filer', 'split') else not is_right
  end;
  is_lost constant boolean := public.rental_is_lost(p_dispute);
  is_about_deposit constant boolean := p_dispute.filer_role = 'renter' and p_dispute.reason = 'deposit_not_returned';
  owner_keeps_deposit constant boolean := case p_dispute.filer_role
    when 'owner' then is_right and p_dispute.reason <> 'item_not_as_described'
    else is_about_deposit and not renter_is_right
  end;
  calls_off boolean;
begin
  select * into request from public.rental_requests where id = p_dispute.request_id for no key update;
  -- Once the first day is over it may have taken place, though nobody has said so: then only its deposit is left.
  calls_off := request.picked_up_at is null and (request.start_date < public.india_day()) is not true;
  if is_lost and request.picked_up_at is null and not public.rental_asked_anew(request) then
    -- Nobody typed the code, and it went out all the same.
    request := public.rental_start(request, false);
  elsif is_lost and not request.owner_completed then
    -- It had ended without the owner's word.
    if request.picked_up_at is not null and request.freed_at is not null and (request.is_closed or not public.rental_asked_anew(request))
    then
      request := public.rental_take_out(request);
      perform public.rental_call_off_end(request.id);
    end if;
    perform public.undo_standing(request.id, 'deal_completed');
    delete from public.rental_person_ratings where request_id = request.id and is_default;
    delete from public.rental_product_ratings where request_id = request.id and is_default;
  end if;

  if exists (select from public.rental_disputes where request_id = request.id and resolved_at is null) then
    return;
  elsif is_about_deposit and renter_is_right and request.deposit_amount_paise > 0
    -- It may have come back meanwhile, and isn't due while the days run and nobody says that they are over.
    and (request.deposit_returned_at >= p_dispute.created_at) is not true
    and not (
      request.status = 'active' and num_nonnulls(request.deposit_due_at, request.still_out_at, request.freed_at) = 0
      and not request.renter_completed and request.end_date > public.india_day()
    )
  then
    -- The staff know that the owner has it, whatever nobody has tapped.
    request := public.rental_free(request);
    update public.rental_requests
    set
      ended_by = 'staff',
      cancel_requested_at = coalesce(cancel_requested_at, case when calls_off then now() end),
      cancel_reason = coalesce(cancel_reason, case when calls_off then 'Ended by the decision' end)
    where id = request.id returning * into request;
    perform public.rental_demand_deposit(request);
  elsif request.is_closed then
    return;
  elsif is_lost then
    perform public.rental_finish(request, 'not_returned');
  elsif request.deposit_due_at is not null then
    if owner_keeps_deposit then
      perform public.rental_finish(request, 'decided');
    elsif request.deposit_returned_at is null and renter_is_right then
      perform public.rental_demand_deposit(request); -- nobody's silence ends it any more
    end if;
  elsif is_right and request.picked_up_at is null then
    if owner_keeps_deposit or request.deposit_received_at is null or request.deposit_amount_paise = 0 then
      perform public.rental_finish(request, 'decided');
    else
      update public.rental_requests
      set
        cancel_requested_at = coalesce(cancel_requested_at, case when calls_off then now() end),
        cancel_reason = coalesce(cancel_reason, case when calls_off then 'Ended by the decision' end),
        ended_by = coalesce(ended_by, 'staff')
      where id = request.id returning * into request;
      perform public.rental_demand_deposit(request);
    end if;
  elsif is_right then
    update public.rental_requests
    set
      owner_completed = owner_completed and p_dispute.filer_role = 'owner',
      renter_completed = renter_completed and p_dispute.filer_role = 'renter',
      first_completed_at = case
        when case p_dispute.filer_role when 'owner' then owner_completed else renter_completed end then first_completed_at
      end
    where id = request.id and (owner_completed or renter_completed);
  end if;
end $$;

create function public.rentals_admin_resolve_dispute(p_dispute_id uuid, p_outcome text, p_resolution_note text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  dispute public.rental_disputes;
begin
  perform public.require_admin();
  perform public.rental_dispute_to_judge(p_dispute_id, p_outcome);
  update public.rental_disputes
  set
    status = case p_outcome when 'dismiss' then 'dismissed' else 'resolved' end, resolution = p_outcome,
    resolution_note = nullif(btrim(p_resolution_note), ''), resolved_at = now(), resolved_by = auth.uid()
  where id = p_dispute_id
  returning * into dispute;
  if p_outcome = 'dismiss' then
    perform public.change_standing(
      dispute.filed_by, 'dispute_dismissed', -10, p_module => 'rentals', p_item_id => dispute.item_id,
      p_key => 'rental_dispute:' || dispute.id
    );
  end if;
  perform public.audit(
    'rentals', 'dispute_resolved', dispute.id::text, dispute.filed_against, dispute.resolution_note,
    jsonb_build_object('outcome', p_outcome, 'request_id', dispute.request_id, 'item_id', dispute.item_id)
  );
  perform public.rental_tell_of_dispute(dispute, 'The dispute has been decided', 'विवाद पर फ़ैसला हो गया');
  perform public.rental_follow_decision(dispute);
  return jsonb_build_object('ok', true, 'status', dispute.status);
end $$;

grant execute on function
  public.rentals_file_dispute, public.rentals_respond_dispute, public.may_add_dispute_proof,
  public.rentals_moderator_vote_dispute, public.rentals_admin_resolve_dispute
to authenticated;
