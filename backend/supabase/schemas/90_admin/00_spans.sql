-- The time that a report of the console covers, and the span just before it to compare with. "day" is India's day so
-- far, and is compared with all of yesterday; "all" has nothing before it. Rows count from `starts_at` on:
--
--   span := public.report_span(p_window);
--   … where created_at >= span.starts_at
create function public.report_span(p_window text, out starts_at timestamptz, out before_starts_at timestamptz)
language plpgsql stable set search_path = '' as $$
declare
  lasts constant interval := interval '24 hours'
    * case p_window when 'day' then 1 when 'week' then 7 when 'month' then 30 when '6m' then 180 when '1y' then 365 end;
begin
  if lasts is null and p_window is distinct from 'all' then
    perform public.refuse('unknown_window', 'The window must be day, week, month, 6m, 1y or all.');
  end if;
  starts_at := case p_window when 'all' then '-infinity' when 'day' then public.india_day_start() else now() - lasts end;
  before_starts_at := starts_at - coalesce(lasts, interval '0');
end $$;
