-- A phone may put anything into the payload of an event: none of it is trusted to be a number.
create view public.tracked_searches with (security_invoker) as
select lower(trim(payload ->> 'query')) as query, module, payload -> 'results_count' = '0' as found_nothing, created_at
from public.user_events where event_type = 'search' and trim(payload ->> 'query') <> '';

create function public.admin_top_searches(p_window text default 'month', p_limit integer default 10) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return jsonb_build_object('rows', to_jsonb(array(
    select to_jsonb(line) from (
      select query, module, count(*), public.share_in_percent(count(*) filter (where found_nothing), count(*)) as zero_result_pct
      from public.tracked_searches where created_at >= since
      group by 1, 2 order by 3 desc, 1, 2 limit p_limit
    ) as line
  )));
end $$;
grant execute on function public.admin_top_searches to authenticated;

create function public.admin_zero_result_searches(
  p_window text default 'month', p_limit integer default 10
) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return jsonb_build_object('rows', to_jsonb(array(
    select to_jsonb(line) from (
      select query, module, count(*) from public.tracked_searches where created_at >= since and found_nothing
      group by 1, 2 order by 3 desc, 1, 2 limit p_limit
    ) as line
  )));
end $$;
grant execute on function public.admin_zero_result_searches to authenticated;

create function public.admin_top_filters(p_window text default 'month', p_limit integer default 10) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return jsonb_build_object('rows', to_jsonb(array(
    select to_jsonb(line) from (
      select payload ->> 'filter_key' as filter_key, module, count(*) from public.user_events
      where event_type = 'filter_apply' and created_at >= since and payload ->> 'filter_key' is not null
      group by 1, 2 order by 3 desc, 1, 2 limit p_limit
    ) as line
  )));
end $$;
grant execute on function public.admin_top_filters to authenticated;

-- Phones record no first page, so the whole is everybody who used the module.
create function public.admin_pagination_depth(p_window text default 'month') returns jsonb
language plpgsql stable security definer set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return jsonb_build_object('rows', to_jsonb(array(
    select to_jsonb(line) from (
      select
        module,
        public.share_in_percent(count(*) filter (where deepest >= 2), count(*)) as p2_pct,
        public.share_in_percent(count(*) filter (where deepest >= 3), count(*)) as p3_pct,
        public.share_in_percent(count(*) filter (where deepest >= 5), count(*)) as p5_pct
      from (
        select module, user_id, max(
          case when event_type = 'pagination' and jsonb_typeof(payload -> 'page') = 'number' then (payload -> 'page')::numeric end
        ) as deepest
        from public.user_events where created_at >= since group by 1, 2
      ) as readers
      group by module having count(deepest) > 0 order by module
    ) as line
  )));
end $$;
grant execute on function public.admin_pagination_depth to authenticated;

create function public.admin_onboarding_funnel(p_window text default 'month') returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return jsonb_build_object('rows', to_jsonb(array(
    select to_jsonb(line) from (
      select payload ->> 'step' as step, count(distinct user_id) as users from public.user_events
      where event_type = 'onboarding_step' and created_at >= since and payload ->> 'step' is not null
      group by 1 order by users desc, min(created_at)
    ) as line
  )));
end $$;
grant execute on function public.admin_onboarding_funnel to authenticated;
