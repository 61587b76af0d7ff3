-- Days and months are India's, whatever the time zone of the server or the phone. (Without a search path of their own,
-- so that they are inlined.)

-- What India's clocks show. By its name PostgreSQL looks a time zone up for each row, which takes a report four times as
-- long; India has had the same one since 1945.
create function public.india_time(p_at timestamptz) returns timestamp language sql immutable
return p_at at time zone interval '05:30';

create function public.india_day(p_at timestamptz default now()) returns date language sql immutable
return public.india_time(p_at)::date;

-- As 2026-03.
create function public.india_month(p_at timestamptz default now()) returns text language sql stable
return to_char(public.india_time(p_at), 'YYYY-MM');

create function public.india_day_start(p_at timestamptz default now()) returns timestamptz language sql immutable
return date_trunc('day', public.india_time(p_at)) at time zone interval '05:30';

create function public.india_month_start(p_at timestamptz default now()) returns timestamptz language sql immutable
return date_trunc('month', public.india_time(p_at)) at time zone interval '05:30';

grant execute on function
  public.india_time, public.india_day, public.india_month, public.india_day_start, public.india_month_start
to anon, authenticated;
