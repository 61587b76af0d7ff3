-- The moment from which a report of the console counts. "day" is India's day so far, the others go back from now.
create function public.report_since(p_window text) returns timestamptz language plpgsql stable set search_path = '' as $$
declare
  since constant timestamptz := case p_window
    when 'day' then public.india_day_start()
    when 'week' then now() - interval '7 days'
    when 'month' then now() - interval '30 days'
    when '6m' then now() - interval '180 days'
    when '1y' then now() - interval '365 days'
    when 'all' then '-infinity'
  end;
begin
  perform public.refuse(
    case when since is null then 'unknown_window' end, 'The window must be day, week, month, 6m, 1y or all.'
  );
  return since;
end $$;
