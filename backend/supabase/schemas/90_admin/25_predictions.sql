create view public.people_lately with (security_invoker) as
select
  user_id, handle, city_name, person.created_at, last_event, coalesce(events_30d, 0) as events_30d,
  extract(day from now() - coalesce(last_event, person.created_at)) as idle_days
from public.counted_people as person
left join (
  select user_id, max(created_at) as last_event, count(*) filter (where created_at >= now() - interval '30 days') as events_30d
  from public.user_events group by user_id
) as used using (user_id);

create function public.admin_auto_segments() returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return jsonb_build_object('rows', to_jsonb(array(
    select to_jsonb(line) from (
      select segment, count(*) from (
        select case
          when idle_days >= 30 then 'dormant'
          when idle_days >= 7 then 'at_risk'
          when events_30d >= 50 then 'champion'
          when events_30d >= 10 then 'engaged'
          else 'growing'
        end as segment
        from public.people_lately
      ) as sorted
      group by segment order by array_position('{champion,engaged,growing,at_risk,dormant}', segment)
    ) as line
  )));
end $$;
grant execute on function public.admin_auto_segments to authenticated;

-- From 0 to 100. Who has been away for a month has gone already, and is no longer at risk.
create function public.admin_churn_risk(p_limit integer default 15) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return jsonb_build_object('rows', to_jsonb(array(
    select to_jsonb(line) from (
      select user_id, handle, city_name, events_30d, last_event, 2 * idle_days + 2 * greatest(0, 20 - events_30d) as risk_score
      from public.people_lately where events_30d > 0 and idle_days >= 1
      order by risk_score desc, user_id limit p_limit
    ) as line
  )));
end $$;
grant execute on function public.admin_churn_risk to authenticated;

-- Whole credits a year. The first month counts as a full one, or one fee on the first day would top the list.
create function public.admin_ltv_top(p_limit integer default 10) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return jsonb_build_object('rows', to_jsonb(array(
    select to_jsonb(line) from (
      select user_id, handle, city_name, tenure_days, round(paid * 365 / greatest(tenure_days, 30)) as projected_ltv_paise
      from (select from_wallet_id as id, sum(spent) as paid from public.credit_flows where spent > 0 group by 1) as payers
      join public.wallets using (id) join public.counted_people as person using (user_id)
      cross join lateral (select extract(day from now() - person.created_at) as tenure_days) as since_joining
      order by projected_ltv_paise desc, user_id limit p_limit
    ) as line
  )));
end $$;
grant execute on function public.admin_ltv_top to authenticated;
