-- What each module holds, under the console's name for the module.
create view public.module_items with (security_invoker) as
select report_name as module, id, city_id, category, created_at, ended_at, decided_at, views
from public.module_entries join public.modules using (module);

-- Each time that an item did what it was posted for.
create view public.module_conversions with (security_invoker) as
select module::text, item_id, created_at from public.item_unlocks where module in ('discover', 'events') and kind = 'item'
union all
select 'marketplace', listing_id, completed_at from public.marketplace_offers where status = 'completed'
union all
select 'rentals', item_id, closed_at from public.rental_requests where status = 'completed'
union all
select 'jobs', job_card_id, created_at from public.job_engagements where job_card_id is not null and status <> 'cancelled'
union all
select 'city_news', post_id, created_at from public.city_news_likes;

create view public.module_reports with (security_invoker) as
select report_name as module, city_id, created_at, decided_at
from public.item_reports join public.modules using (module) where kind = 'item'
union all
select 'jobs', city_id, created_at, decided_at from public.job_reports_v2 where target_type = 'job_card';

-- The score falls with the backlog, with what has waited two days, and with the reports for each hundred new items.
create function public.module_health(p_from timestamptz, p_to timestamptz, p_city_id text)
returns table (
  module text, score integer, count bigint, prev_count bigint, delta_pct numeric, backlog bigint, conversions bigint
) language plpgsql stable set search_path = '' set plan_cache_mode = force_custom_plan as $$
#variable_conflict use_column
begin
  return query
  with posted as (
    select module as place, count(*) filter (where created_at >= p_from) as items,
      count(*) filter (where created_at < p_from) as items_before
    from public.module_entries
    where created_at between p_from - (p_to - p_from) and p_to and (p_city_id is null or city_id = p_city_id)
    group by 1
  ),
  waiting as (
    select kind as module, count(*) as items, count(*) filter (where since <= now() - interval '48 hours') as overdue
    from public.waiting_decisions where p_city_id is null or city_id = p_city_id group by 1
  ),
  reported as (
    select report.module, count(*) as reports from public.module_reports as report
    where created_at between p_from and p_to and (p_city_id is null or city_id = p_city_id) group by 1
  ),
  -- Read once and joined: looked up for each conversion, a large city's items took minutes.
  city_items as materialized (select id from public.module_entries where city_id = p_city_id),
  converted as (
    select conversion.module, count(*) as times from public.module_conversions as conversion
    left join city_items as item on item.id = item_id
    where created_at between p_from and p_to and (p_city_id is null or item.id is not null)
    group by 1
  )
  select module,
    (
      100 - least(30, coalesce(waiting.items, 0)) - least(40, 5 * coalesce(overdue, 0))
      - least(30, 100 * coalesce(reports, 0) / greatest(posted.items, 1))
    )::integer,
    coalesce(posted.items, 0), coalesce(items_before, 0),
    round(100.0 * (posted.items - items_before) / nullif(items_before, 0), 1),
    coalesce(waiting.items, 0), coalesce(times, 0)
  from (select report_name as module, module as place from public.modules) as known
  left join posted using (place) left join waiting using (module)
  left join reported using (module) left join converted using (module)
  order by place;
end $$;

-- Without moments: the last 30 days. `delta_pct` is null where the span before had nothing to compare with.
create function public.admin_module_health(
  p_from timestamptz default null, p_to timestamptz default null, p_city_id text default null
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  ends_at constant timestamptz := coalesce(p_to, now());
begin
  perform public.require_admin();
  return jsonb_build_object('modules', (
    select jsonb_agg(health)
    from public.module_health(coalesce(p_from, ends_at - interval '720 hours'), ends_at, p_city_id) as health
  ));
end $$;

-- The next two look up the module first and are planned anew for it: joined by its name, all modules' items were read.
create function public.admin_module_category_breakdown(
  p_kind text, p_window text default 'month', p_city_id text default null
) returns jsonb language plpgsql stable security definer
set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  asked constant public.item_module := (select module from public.modules where report_name = p_kind);
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return (
    with items as (
      select category, city_id from public.module_entries
      where module = asked and created_at >= since and (p_city_id is null or city_id = p_city_id)
    )
    select jsonb_build_object(
      'total', (select count(*) from items),
      'top_categories', (
        select coalesce(jsonb_agg(counted order by count desc, category), '[]')
        from (select category, count(*) from items group by 1 order by 2 desc, 1 limit 12) as counted
      ),
      'by_city', (
        select coalesce(jsonb_agg(counted order by count desc, name), '[]') from (
          select city_id, name, count(*) from items join public.cities on id = city_id group by 1, 2 order by 3 desc, 2 limit 12
        ) as counted
      )
    )
  );
end $$;

-- What became of the items that were posted in the window.
create function public.admin_module_funnel(p_kind text, p_window text default 'month')
returns jsonb language plpgsql stable security definer
set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  asked constant public.item_module := (select module from public.modules where report_name = p_kind);
  since timestamptz;
begin
  perform public.require_admin();
  since := public.report_since(p_window);
  return (
    with converted as (select distinct item_id from public.module_conversions where module = p_kind),
    items as (
      select item.*, converted.item_id is not null as is_converted
      from public.module_entries as item left join converted on converted.item_id = item.id
      where module = asked and created_at >= since
    )
    select jsonb_build_object(
      'posted', count(*),
      -- A rental keeps no count of its views; a tap on its card leaves an event of its own. Nothing counts those of news.
      'views', case when p_kind <> 'city_news' then coalesce(sum(views), 0) + (
        select count(*) from public.rental_events
        where p_kind = 'rentals' and event_kind = 'card_tap' and item_id in (select item.id from items as item)
      ) end,
      'converted', count(*) filter (where is_converted),
      'sell_through_pct', coalesce(round(100 * avg(is_converted::integer), 1), 0),
      'avg_lifespan_days', coalesce(round(extract(epoch from avg(ended_at - created_at)) / 86400, 1), 0)
    )
    from items
  );
end $$;

grant execute on function public.admin_module_health, public.admin_module_category_breakdown, public.admin_module_funnel
  to authenticated;
