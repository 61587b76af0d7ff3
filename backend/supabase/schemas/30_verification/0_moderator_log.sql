-- One row for each decision or vote of a moderator, in whichever queue.
create table public.moderator_decisions (
  id bigint generated always as identity primary key,
  moderator_id uuid references public.profiles on delete set null,
  queue text not null,
  target text not null,
  decision text not null,
  city_id text references public.cities,
  created_at timestamptz not null default now()
);
create index on public.moderator_decisions (moderator_id, created_at desc);
create index on public.moderator_decisions (city_id);
alter table public.moderator_decisions enable row level security;

-- The one way to write the log and to raise `moderator_work_count`. The moderator is who is signed in.
create function public.log_moderator_decision(p_queue text, p_target text, p_decision text, p_city_id text default null)
returns void language sql set search_path = ''
begin atomic
  insert into public.moderator_decisions (moderator_id, queue, target, decision, city_id)
  values (auth.uid(), p_queue, p_target, p_decision, p_city_id);
  update public.profiles set moderator_work_count = moderator_work_count + 1 where id = auth.uid();
end;

-- The city whose queues the caller works on. An admin who moderates none gets the home city's.
create function public.queue_city() returns text language sql stable set search_path = ''
return coalesce(
  public.moderated_city(), (select home_city_id from public.profiles where id = auth.uid() and public.is_admin())
);

-- Runs with the owner's rights, to read the log. A streak isn't broken before today has ended.
create function public.moderator_activity_summary(p_days integer default 30) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  today constant date := public.india_day();
begin
  perform public.require_staff();
  return (
    with worked as (
      select public.india_day(created_at) as day, count(*) as decisions
      from public.moderator_decisions where moderator_id = auth.uid() group by day
    ), counted_back as (
      select max(day) over () as latest, day + (row_number() over (order by day desc))::integer - 1 as unbroken_to
      from worked
    )
    select jsonb_build_object(
      'ok', true,
      'month_count', (select coalesce(sum(decisions), 0) from worked where day > today - extract(day from today)::integer),
      'streak_days', (select count(*) from counted_back where unbroken_to = latest and latest >= today - 1),
      'daily', (
        select jsonb_agg(jsonb_build_object('d', today - ago, 'n', coalesce(decisions, 0)) order by ago desc)
        from generate_series(0, least(greatest(coalesce(p_days, 30), 1), 366) - 1) as ago
          left join worked on day = today - ago
      )
    )
  );
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;
grant execute on function public.moderator_activity_summary to authenticated;
