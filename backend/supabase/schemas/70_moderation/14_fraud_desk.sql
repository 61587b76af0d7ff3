-- What staff read of fraud cases. Both run with the owner's rights; a member never sees their own case.
create function public.staff_fraud_case_list(
  p_status text default null, p_city_id text default null, p_limit integer default 100, p_offset integer default 0
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_moderator(coalesce(p_city_id, public.moderated_city()));
  return jsonb_build_object('ok', true, 'is_admin', public.is_admin(), 'items', array(
    select jsonb_build_object(
      'id', id, 'status', status, 'trigger_module', module_key, 'trigger_reason', trigger_reason, 'city_id', city_id,
      'created_at', created_at, 'members', ring.members, 'frozen', ring.frozen, 'summary', summary
    )
    from public.fraud_cases as fraud_case
    join public.modules using (module)
    cross join lateral (
      select count(*) as members, count(*) filter (where public.is_frozen(user_id)) as frozen
      from public.fraud_case_members where case_id = fraud_case.id
    ) as ring
    where status = coalesce(p_status, status) and city_id = coalesce(p_city_id, city_id)
      and ((select public.is_admin()) or city_id = (select public.moderated_city())) and not public.is_case_member(id)
    order by case p_status when 'open' then created_at end, created_at desc, id
    limit least(p_limit, 1000) offset p_offset
  ));
end $$;

create function public.staff_fraud_case_detail(p_case_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  fraud_case constant public.fraud_cases := public.visible_fraud_case(p_case_id);
  cleared constant uuid[] := public.cleared_members(p_case_id);
begin
  return jsonb_build_object(
    'ok', true, 'status', fraud_case.status,
    -- What resolving it does.
    'to_release', jsonb_build_object(
      'people', (
        select count(*) from (
          select from public.account_freezes where user_id = any (cleared)
          group by user_id having bool_and(reason = 'fraud_case:' || p_case_id)
        ) as free
      ),
      'listings', (
        select count(*) from unnest(cleared) as member, public.posts_to_show(member, 'fraud_case:' || p_case_id) where is_current
      )
    ),
    'members', array(
      select public.fraud_standing(person, coalesce(score, 0)) || jsonb_build_object(
        'role', role, 'link_score', link_score, 'frozen', public.is_frozen(person.id),
        'is_banned_here', public.has_case_banned(p_case_id, person.id),
        'cp_recent', public.recent_points(person.id),
        'money_inr', (select public.rupees(balance_paise) from public.wallets where user_id = person.id and currency = 'MONEY'),
        'pending_withdraw_paise',
          (select coalesce(sum(gross_inr), 0) * 100 from public.inr_withdraw_requests where user_id = person.id and is_open),
        'outstanding_penalty_cp', coalesce((select points from public.owed_points where user_id = person.id), 0)
      )
      from public.fraud_case_members as member join public.profiles as person on person.id = member.user_id
      left join public.fraud_scores on fraud_scores.user_id = person.id
      where case_id = p_case_id order by role, link_score desc, person.id
    ),
    'listings', array(
      select jsonb_build_object('module', module_key, 'category', category, 'n', count(*))
      from public.fraud_case_listings join public.modules using (module)
      where case_id = p_case_id group by module_key, category order by module_key, category
    ),
    'actions', array(
      select jsonb_build_object(
        'id', action.id, 'action_type', action_type, 'cp_amount', cp_amount, 'target_name', target.full_name,
        'executed', executed_at is not null, 'net_votes', public.fraud_net_votes(action.id), 'is_admin', by_admin
      )
      from public.fraud_actions as action left join public.profiles as target on target.id = target_id
      where case_id = p_case_id order by action.created_at
    )
  );
end $$;

grant execute on function public.staff_fraud_case_list, public.staff_fraud_case_detail to authenticated;
