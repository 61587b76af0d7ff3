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

-- A moment as a notice says it: "28 Dec, 6:30 PM", "28 दिसंबर, शाम 6:30 बजे".
create function public.spoken_time(p_at timestamptz, out en text, out hi text) language sql stable set search_path = ''
begin atomic
  select
    to_char(clock, 'FMDD Mon, FMHH12:MI AM'),
    to_char(clock, 'FMDD ') || (array[
      'जनवरी', 'फ़रवरी', 'मार्च', 'अप्रैल', 'मई', 'जून', 'जुलाई', 'अगस्त', 'सितंबर', 'अक्टूबर', 'नवंबर', 'दिसंबर'
    ])[extract(month from clock)] || ', '
      || case when hour between 4 and 11 then 'सुबह' when hour between 12 and 15 then 'दोपहर' when hour between 16 and 19 then 'शाम' else 'रात' end
      || to_char(clock, ' FMHH12:MI') || ' बजे'
  from public.india_time(p_at) as clock, extract(hour from clock) as hour;
end;

-- Several moments in one notice, the first three by name. Null for none.
create function public.spoken_times(p_at timestamptz[], out en text, out hi text) language sql stable set search_path = ''
begin atomic
  select string_agg(said.en, ' / ' order by at) || more, string_agg(said.hi, ' / ' order by at) || more
  from unnest(p_at[:3]) as at, public.spoken_time(at) as said, (select case when p_at[4] is null then '' else ' …' end) as rest (more)
  group by more;
end;

grant execute on function
  public.india_time, public.india_day, public.india_month, public.india_day_start, public.india_month_start
to anon, authenticated;
