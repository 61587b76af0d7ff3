-- Days and months are India's, whatever the time zone of the server or the phone. (Without a search path of their own,
-- so that they are inlined.)
create function public.india_day(p_at timestamptz default now()) returns date language sql immutable
return (p_at at time zone 'Asia/Kolkata')::date;

-- As 2026-03.
create function public.india_month(p_at timestamptz default now()) returns text language sql stable
return to_char(p_at at time zone 'Asia/Kolkata', 'YYYY-MM');

create function public.india_day_start(p_at timestamptz default now()) returns timestamptz language sql immutable
return date_trunc('day', p_at at time zone 'Asia/Kolkata') at time zone 'Asia/Kolkata';

create function public.india_month_start(p_at timestamptz default now()) returns timestamptz language sql immutable
return date_trunc('month', p_at at time zone 'Asia/Kolkata') at time zone 'Asia/Kolkata';

grant execute on function public.india_day, public.india_month, public.india_day_start, public.india_month_start
to anon, authenticated;
