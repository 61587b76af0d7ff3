-- Fines. One that names a campaign comes off its payout; any other in credits leaves the wallet at once, as far as that
-- reaches; one on the salary is only recorded. The procedures run with the owner's rights, as the table is closed.

create function public.admin_apply_mod_penalty(
  p_user_id uuid, p_kind text, p_amount numeric, p_reason text, p_campaign_id uuid default null, p_key text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  penalty public.task_penalties;
  amount_text constant text := case p_kind when 'NC' then p_amount || ' NC' else public.rupees_text(p_amount) end;
begin
  perform public.require_admin();
  perform pg_advisory_xact_lock(hashtextextended('penalty:' || p_key, 0));
  select * into penalty from public.task_penalties where key = p_key;
  if found then
    if (penalty.user_id, penalty.kind, penalty.amount, penalty.campaign_id)
      is distinct from (p_user_id, p_kind, p_amount, p_campaign_id) then
      perform public.refuse('penalty_key_used', 'This form was used for another penalty.', 409);
    end if;
    return jsonb_build_object('ok', true, 'penalty_id', penalty.id, 'shortfall', penalty.shortfall);
  end if;

  perform public.refuse_own_matter(p_user_id = auth.uid());
  if p_kind in ('NC', 'SALARY') is not true then
    perform public.refuse('choice_unknown', 'There is no such choice.');
  elsif (p_amount between 1 and 1e9 and p_amount = trunc(p_amount)) is not true then
    perform public.refuse('amount_not_positive', 'Enter a whole amount above 0.');
  elsif coalesce(trim(p_reason), '') = '' then
    perform public.refuse('staff_reason_missing', 'Reason required');
  elsif not exists (select from public.profiles where id = p_user_id) then
    perform public.refuse('person_not_found', 'There is no such person.', 404);
  elsif p_campaign_id is null then
    null;
  elsif (public.lock_campaign(p_campaign_id, 'ACTIVE')).reward_currency <> 'NC' and p_kind = 'NC' then
    perform public.refuse('penalty_currency', 'This task pays rupees, so credits cannot come off its payout.');
  elsif not exists (select from public.task_enrollments where campaign_id = p_campaign_id and user_id = p_user_id) then
    perform public.refuse('not_participant', 'That person has not joined this task.');
  end if;

  penalty.id := gen_random_uuid();
  penalty.shortfall := 0;
  if p_kind = 'NC' and p_campaign_id is null then
    penalty.shortfall := p_amount - coalesce((public.ledger_move(
      'task_penalty:' || penalty.id, public.user_wallet(p_user_id), public.system_wallet('ADMIN_NC'), p_amount::bigint,
      'task_penalty', 'task_penalties', penalty.id::text, left(p_reason, 500), p_penalty => true
    )).amount_paise, 0);
  end if;
  insert into public.task_penalties (id, key, user_id, kind, amount, campaign_id, shortfall, reason)
  values (penalty.id, p_key, p_user_id, p_kind, p_amount, p_campaign_id, penalty.shortfall, left(trim(p_reason), 500));
  perform public.notify(
    p_user_id, 'admin', 'task_penalty', 'A penalty of ' || amount_text, p_reason, amount_text || ' का जुर्माना', p_reason,
    public.task_centre_link('MODERATOR')
  );
  perform public.audit(
    'tasks', 'penalty', penalty.id::text, p_user_id, p_reason, jsonb_build_object('kind', p_kind, 'amount', p_amount, 'key', p_key)
  );
  return jsonb_build_object('ok', true, 'penalty_id', penalty.id, 'shortfall', penalty.shortfall);
end $$;

-- Gives back what was really taken: from the wallet, or from the payout of a campaign that has been settled since.
create function public.admin_reverse_mod_penalty(p_penalty_id uuid, p_note text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  penalty public.task_penalties;
  taken bigint := 0;
begin
  perform public.require_admin();
  perform from public.task_campaigns
  where id = (select campaign_id from public.task_penalties where id = p_penalty_id) for no key update;
  update public.task_penalties set status = 'REVERSED' where id = p_penalty_id and status = 'APPLIED' returning * into penalty;
  if not found then perform public.refuse('penalty_reversed', 'This penalty is no longer in force.', 409); end if;
  perform public.refuse_own_matter(penalty.user_id = auth.uid());

  if penalty.kind = 'NC' and penalty.campaign_id is null then
    taken := penalty.amount - penalty.shortfall;
  elsif penalty.kind = 'NC' then
    select coalesce(sum(due - payout_amount), 0) into taken from public.task_progress
    where campaign_id = penalty.campaign_id and user_id = penalty.user_id and status = 'SETTLED';
    update public.task_enrollments set payout_amount = payout_amount + taken
    where campaign_id = penalty.campaign_id and user_id = penalty.user_id;
  end if;
  perform public.ledger_move(
    'penalty_reversed:' || penalty.id, public.system_wallet('ADMIN_NC'), public.user_wallet(penalty.user_id), taken,
    'penalty_reversed', 'task_penalties', penalty.id::text, penalty.reason
  );
  perform public.notify(
    penalty.user_id, 'admin', 'task_penalty_reversed', 'A penalty was taken back', penalty.reason,
    'आपका जुर्माना वापस ले लिया गया', penalty.reason, public.task_centre_link('MODERATOR')
  );
  perform public.audit('tasks', 'penalty_reversed', penalty.id::text, penalty.user_id, p_note);
  return jsonb_build_object('ok', true, 'refunded', taken);
end $$;

create function public.admin_list_mod_penalties(p_user_id uuid default null, p_limit integer default 50, p_offset integer default 0)
returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select to_jsonb(penalty) - 'key' from public.task_penalties as penalty where p_user_id is null or user_id = p_user_id
    order by created_at desc, id limit least(p_limit, 200) offset p_offset
  ));
end $$;

grant execute on function public.admin_apply_mod_penalty, public.admin_reverse_mod_penalty, public.admin_list_mod_penalties
  to authenticated;
