-- Lists and figures of campaigns. The procedures run with the owner's rights, as the tables are closed.

-- What both kinds of task have paid somebody.
create function public.task_earnings(p_user_id uuid, p_currency text) returns numeric language sql stable set search_path = ''
return (
  select coalesce(sum(payout_amount), 0) from (
    select user_id, payout_amount, reward_currency
    from public.task_enrollments join public.task_campaigns as campaign on campaign.id = campaign_id
    union all
    select user_id, payout_amount, reward_currency
    from public.moderator_task_assignments join public.moderator_tasks as task on task.id = task_id
  ) as paid
  where user_id = p_user_id and reward_currency = p_currency
);

create view public.task_scores with (security_invoker) as
select
  person.id as user_id, handle, full_name as name, coalesce(moderator_city_id, home_city_id) as city_id, is_moderator,
  (select coalesce(sum(points), 0) from public.task_contributions where user_id = person.id) as contribution_score,
  public.task_earnings(person.id, 'NC') as total_paid,
  (
    select coalesce(sum(amount), 0) from public.task_penalties where user_id = person.id and kind = 'NC' and status = 'APPLIED'
  ) as total_penalties,
  work.*, reports.*
from public.profiles as person
cross join lateral (
  select
    coalesce(sum(verified), 0) as verified_units, coalesce(sum(pending), 0) as pending_units,
    count(*) filter (where status = 'ACTIVE') as active_enrollments
  from public.task_progress where user_id = person.id
) as work
cross join lateral (
  select
    count(*) filter (where status = 'UPHELD') as reports_upheld, count(*) filter (where status = 'OPEN') as reports_open,
    count(*) filter (where status = 'DISMISSED') as reports_dismissed
  from public.post_reports where reporter_id = person.id
) as reports;

create function public.task_my_scorecard() returns jsonb language sql stable security definer set search_path = ''
return (
  select jsonb_build_object(
    'contribution_score', contribution_score, 'total_earned_nc', total_paid,
    'total_earned_inr', public.task_earnings(user_id, 'MONEY'), 'reports_upheld', reports_upheld, 'reports_open', reports_open,
    'recent_contribution', array(
      select jsonb_build_object('points', points, 'reason', reason, 'at', created_at) from public.task_contributions
      where user_id = auth.uid() order by created_at desc limit 20
    ),
    'penalties', array(
      select jsonb_build_object('amount', amount, 'kind', kind, 'reason', reason, 'status', status, 'at', created_at)
      from public.task_penalties where user_id = auth.uid() order by created_at desc limit 20
    )
  )
  from public.task_scores where user_id = auth.uid()
);

-- Every moderator, and every resident who has joined a campaign.
create function public.admin_mod_scoreboard(p_city_id text default null, p_limit integer default 100, p_offset integer default 0)
returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select score from public.task_scores as score
    where (p_city_id is null or city_id = p_city_id) and (is_moderator or user_id in (select user_id from public.task_enrollments))
    order by contribution_score desc, handle limit least(p_limit, 500) offset p_offset
  ));
end $$;

-- Those that wait to be settled come first, the longest ended on top.
create function public.admin_list_task_campaigns(
  p_audience text default null, p_status text default null, p_city_id text default null, p_module_key text default null,
  p_limit integer default 50, p_offset integer default 0, p_id uuid default null
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select to_jsonb(campaign) - 'told_up_to' || (
      select jsonb_build_object(
        'enrolled_count', public.campaign_slots_taken(campaign.id),
        'pending_units', coalesce(sum(pending), 0), 'verified_units', coalesce(sum(verified), 0)
      )
      from public.task_progress where campaign_id = campaign.id
    )
    from public.task_campaigns as campaign
    where audience = coalesce(p_audience, audience) and status = coalesce(p_status, status)
      and (p_city_id is null or city_id = p_city_id) and (p_module_key is null or module_key = p_module_key)
      and (p_id is null or id = p_id)
    order by case when status = 'ACTIVE' and reward_mode <> 'NONE' and ends_at <= now() then ends_at end, created_at desc, id
    limit least(p_limit, 1000) offset p_offset
  ));
end $$;

create function public.admin_task_campaign_detail(p_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  if not exists (select from public.task_campaigns where id = p_id) then
    perform public.refuse('task_not_found', 'There is no such task.', 404);
  end if;
  return jsonb_build_object(
    'city_rollup', array(
      select jsonb_build_object(
        'city_id', city_id, 'verified', sum(verified), 'pending', sum(pending),
        'participants', count(*) filter (where status <> 'LEFT'), 'projected_payout', sum(due)
      )
      from public.task_progress where campaign_id = p_id group by city_id order by city_id
    ),
    'participants', array(
      select jsonb_build_object(
        'enrollment_id', progress.id, 'user_id', user_id, 'handle', handle, 'city_id', progress.city_id, 'status', status,
        'verified', verified, 'submitted', submitted, 'rejected', rejected, 'penalty', penalty, 'payout', payout_amount,
        'projected', due
      )
      from public.task_progress as progress join public.profiles as person on person.id = user_id
      where campaign_id = p_id order by verified desc, handle
    )
  );
end $$;

-- What waits comes oldest first.
create function public.admin_list_task_submissions(
  p_campaign_id uuid default null, p_status text default null, p_city_id text default null, p_user_id uuid default null,
  p_limit integer default 50, p_offset integer default 0, p_id uuid default null
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select to_jsonb(unit) || jsonb_build_object(
      'campaign_id', campaign.id, 'campaign_title', title, 'campaign_status', campaign.status, 'module_key', module_key,
      'user_id', user_id, 'user_handle', handle
    )
    from public.task_submissions as unit
    join public.task_enrollments as enrollment on enrollment.id = enrollment_id
    join public.task_campaigns as campaign on campaign.id = campaign_id
    join public.profiles as person on person.id = user_id
    where (p_campaign_id is null or campaign_id = p_campaign_id) and (p_user_id is null or user_id = p_user_id)
      and (p_status is null or unit.status = p_status) and (p_city_id is null or unit.city_id = p_city_id)
      and (p_id is null or unit.id = p_id)
    order by case p_status when 'PENDING' then unit.created_at end, unit.created_at desc, unit.id
    limit least(p_limit, 1000) offset p_offset
  ));
end $$;

-- What waits is counted whenever it came; what was decided or paid, within the period: by default India's running month.
create function public.admin_task_dashboard(
  p_city_id text default null, p_from timestamptz default null, p_to timestamptz default null
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  period tstzrange;
begin
  perform public.require_admin();
  period := tstzrange(coalesce(p_from, public.india_month_start(coalesce(p_to, now()))), p_to);
  return (
    with cities as (
      select
        enrollment.city_id, count(distinct user_id) filter (where enrollment.status = 'ACTIVE') as participants,
        sum(units.pending) as pending, sum(units.verified) as verified, sum(units.rejected) as rejected,
        coalesce(sum(payout_amount) filter (where reward_currency = 'NC' and closed_at <@ period), 0) as paid
      from public.task_enrollments as enrollment
      join public.task_campaigns as campaign on campaign.id = campaign_id
      cross join lateral (
        select
          count(*) filter (where status = 'PENDING') as pending,
          count(*) filter (where status = 'VERIFIED' and reviewed_at <@ period) as verified,
          count(*) filter (where status = 'REJECTED' and reviewed_at <@ period) as rejected
        from public.task_submissions where enrollment_id = enrollment.id
      ) as units
      where p_city_id is null or enrollment.city_id = p_city_id
      group by enrollment.city_id
    )
    select jsonb_build_object(
      'totals', (
        select jsonb_build_object(
          'active_campaigns', count(*), 'escrow_held', coalesce(sum(budget_amount) filter (where reward_currency = 'NC'), 0)
        )
        from public.task_campaigns where status = 'ACTIVE' and coalesce(city_id = p_city_id, true)
      ),
      'units', jsonb_build_object(
        'pending', coalesce(sum(pending), 0), 'verified', coalesce(sum(verified), 0), 'rejected', coalesce(sum(rejected), 0)
      ),
      'reports', (
        select jsonb_build_object(
          'open', count(*) filter (where status = 'OPEN'),
          'upheld', count(*) filter (where status = 'UPHELD' and decided_at <@ period)
        )
        from public.post_reports where p_city_id is null or city_id = p_city_id
      ),
      'paid_out', coalesce(sum(paid), 0),
      'by_city', array(
        select to_jsonb(line) || jsonb_build_object('city_name', city.name)
        from cities as line left join public.cities as city on city.id = line.city_id order by verified desc, line.city_id
      )
    )
    from cities
  );
end $$;

grant execute on function
  public.task_my_scorecard, public.admin_mod_scoreboard, public.admin_list_task_campaigns,
  public.admin_task_campaign_detail, public.admin_list_task_submissions, public.admin_task_dashboard
to authenticated;
