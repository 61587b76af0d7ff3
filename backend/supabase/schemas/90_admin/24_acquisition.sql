create function public.admin_attribution_summary(p_window text default 'month') returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return (
    with joined as (
      select utm_source, utm_campaign from public.counted_people as person
      left join public.user_attributions using (user_id) where person.created_at >= since
    )
    select jsonb_build_object(
      'total_signups', (select count(*) from joined),
      'by_source', to_jsonb(array(
        select jsonb_build_object('source', utm_source, 'count', count(*)) from joined where utm_source is not null
        group by utm_source order by count(*) desc, utm_source limit 12
      )),
      'by_campaign', to_jsonb(array(
        select jsonb_build_object('campaign', utm_campaign, 'count', count(*)) from joined where utm_campaign is not null
        group by utm_campaign order by count(*) desc, utm_campaign limit 10
      ))
    )
  );
end $$;
grant execute on function public.admin_attribution_summary to authenticated;

-- The revenue is in whole credits: what the city's people paid to the system.
create function public.admin_city_pnl(p_window text default 'month') returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return jsonb_build_object('rows', to_jsonb(array(
    select to_jsonb(line) from (
      select id as city_id, name as city_name, coalesce(revenue, 0) as revenue_paise, coalesce(signups, 0) as signups,
        coalesce(active_users, 0) as active_users
      from public.cities
      left join (
        select city_id as id, sum(spent) as revenue from public.credit_flows where created_at >= since group by 1
      ) as paid using (id)
      left join (
        select city_id as id, count(*) filter (where created_at >= since) as signups, count(*) filter (where user_id in (
          select distinct user_id from public.user_events where created_at >= since
        )) as active_users
        from public.counted_people as person group by 1
      ) as people using (id)
      where revenue > 0 or signups > 0 or active_users > 0
      order by 3 desc, 5 desc, 1
    ) as line
  )));
end $$;
grant execute on function public.admin_city_pnl to authenticated;
