-- What people think is wrong with something. Each has one report of it waiting, and can report it again once that is
-- decided. 'reviewed' is a report that was looked at and neither upheld nor dismissed.
create table public.item_reports (
  id uuid primary key default gen_random_uuid(),
  module public.item_module not null,
  kind public.item_kind not null default 'item',
  item_id uuid not null,
  city_id text references public.cities,
  -- Who posted it: they never learn who reported them, staff or not.
  person_id uuid references public.profiles on delete set null,
  -- Empty when the account is gone: the report still waits.
  reporter_id uuid references public.profiles on delete set null,
  reporter_vp numeric not null default 0,
  reason text not null check (length(reason) between 1 and 40),
  details text check (length(details) <= 2000),
  status text not null default 'pending' check (status in ('pending', 'confirmed', 'dismissed', 'reviewed')),
  -- When it has helped to hide or mark something before anybody looked.
  acted_at timestamptz,
  decided_by uuid references public.profiles on delete set null,
  decided_at timestamptz,
  resolution_note text check (length(resolution_note) <= 2000),
  created_at timestamptz not null default now()
);
create unique index on public.item_reports (module, item_id, kind, reporter_id) where status = 'pending';
create index on public.item_reports (module, item_id);
create index on public.item_reports (module, status, created_at);
create index on public.item_reports (city_id, status, created_at);
create index on public.item_reports (reporter_id);
create index on public.item_reports (decided_by);
create index on public.item_reports (person_id);
alter table public.item_reports enable row level security;
-- Without `person_id`: who reports a place under blind review mustn't learn who has added it.
grant select (
  id, module, kind, item_id, city_id, reporter_id, reporter_vp, reason, details, status, decided_by, decided_at,
  resolution_note, created_at
) on public.item_reports to authenticated;
create policy "People see their own reports, staff those of their city" on public.item_reports
  for select to authenticated
  using (
    reporter_id = (select auth.uid())
    or person_id is distinct from (select auth.uid())
      and ((select public.is_admin()) or city_id = (select public.moderated_city()))
  );

-- Files the caller's report. `report_id` is that of the waiting one where there is one already.
create function public.report_item(
  p_module public.item_module, p_item_id uuid, p_poster_id uuid, p_city_id text, p_reason text,
  p_details text default null, p_kind public.item_kind default 'item'
) returns jsonb language plpgsql set search_path = '' as $$
declare
  person constant public.profiles := public.require_actor(0, p_module::text, p_on_hold_too => true);
  new_id constant uuid := gen_random_uuid();
  report_id uuid;
begin
  perform public.refuse(case when person.id = p_poster_id then 'cannot_report_own' end);
  -- Those of a city wait for each other, so that nobody's word counts twice at once.
  perform pg_advisory_xact_lock(hashtextextended('reports:' || p_city_id, 0));
  insert into public.item_reports as waiting (
    id, module, kind, item_id, city_id, person_id, reporter_id, reporter_vp, reason, details
  )
  values (
    new_id, p_module, p_kind, p_item_id, p_city_id, p_poster_id, person.id, public.vote_power(person, false), p_reason,
    left(p_details, 2000)
  )
  on conflict (module, item_id, kind, reporter_id) where status = 'pending'
  do update set reason = excluded.reason, details = coalesce(excluded.details, waiting.details)
  returning id into report_id;
  if report_id = new_id then perform public.limit_day('reports', 20); end if;
  return jsonb_build_object('ok', true, 'already_reported', report_id <> new_id, 'report_id', report_id);
end $$;

-- What is wrong or out of date is put right, not hidden: such a report accuses nobody.
create function public.is_accusation(p_reason text) returns boolean language sql immutable set search_path = ''
return p_reason not in (
  'wrong_location', 'wrong_info', 'wrong_date', 'closed', 'closed_permanently', 'duplicate', 'outdated_info'
);

-- Whether somebody's accusations of a thing or a person count before staff have looked at them. Many accounts are made in a
-- minute, so they must be settled, and not have been found wrong about the same or about two others. One mistake is
-- forgiven: also who was right is dismissed once the thing has been put right.
create function public.is_credible_reporter(p_reporter_id uuid, p_accused_id uuid, p_city_id text default null) returns boolean
language plpgsql stable set search_path = '' as $$
begin
  return public.is_settled(p_reporter_id, p_city_id) and (
    select count(*) + count(*) filter (where accused_id = p_accused_id) < 2
    from (
      select item_id as accused_id from public.item_reports
      where reporter_id = p_reporter_id and status = 'dismissed' and public.is_accusation(reason)
        and decided_at > now() - interval '90 days'
      union
      select reported_id from public.chat_reports
      where reporter_id = p_reporter_id and status = 'dismissed' and decided_at > now() - interval '90 days'
    ) as mistaken
  );
end $$;

-- The waiting reports that can have something hidden or marked by their number. All reach the staff; here count accusations
-- by people whose word counts, and who help to hide nothing else that is undecided: call `use_up_reports` once it is hidden.
-- A week later they are free again, or a decoy would bind a town whose staff are away.
create function public.weighty_reports(p_module public.item_module, p_item_id uuid) returns setof public.item_reports
language sql stable set search_path = ''
begin atomic
  select * from public.item_reports as report
  where module = p_module and kind = 'item' and item_id = p_item_id and status = 'pending'
    and public.is_accusation(reason) and public.is_credible_reporter(reporter_id, item_id, city_id) and not exists (
      select from public.item_reports as other
      where other.reporter_id = report.reporter_id and other.item_id <> report.item_id and other.status = 'pending'
        and other.acted_at > now() - interval '7 days'
    );
end;

create function public.use_up_reports(p_module public.item_module, p_item_id uuid) returns void language sql set search_path = ''
begin atomic
  update public.item_reports set acted_at = now()
  where id in (select id from public.weighty_reports(p_module, p_item_id));
end;

create function public.pending_reports(
  p_module public.item_module, p_item_id uuid, p_kind public.item_kind default 'item'
) returns integer language sql stable set search_path = ''
return (
  select count(*) from public.item_reports
  where module = p_module and kind = p_kind and item_id = p_item_id and status = 'pending'
);

-- Decides the waiting reports of something, or only the one that is named, in the caller's name. Answers those that it
-- has decided: none for the second of two who decide at once. The module checks the caller's right and writes the audit.
-- Neither the poster nor a reporter decides.
create function public.reports_settle(
  p_module public.item_module, p_item_id uuid, p_status text, p_note text default null,
  p_kind public.item_kind default 'item', p_report_id uuid default null
) returns setof public.item_reports language sql set search_path = ''
begin atomic
  select public.refuse_own_matter(exists (
    select from public.item_reports
    where module = p_module and kind = p_kind and item_id = p_item_id and status = 'pending'
      and auth.uid() in (reporter_id, person_id)
  ));
  update public.item_reports
  set status = p_status, decided_by = auth.uid(), decided_at = now(), resolution_note = left(p_note, 2000)
  where module = p_module and kind = p_kind and item_id = p_item_id and status = 'pending'
    and id = coalesce(p_report_id, id)
  returning *;
end;

-- Gives points to those whose reports of a place or an event were upheld, once for each item.
create function public.reward_reporters(
  p_module public.item_module, p_item_id uuid, p_city_id text, p_reporters uuid[]
) returns void language sql set search_path = ''
begin atomic
  select count(public.award_points(reporter, p_module, p_item_id, p_city_id, 'report_confirmed', 8, poster))
  from unnest(p_reporters) as reporter, public.voters_behind(p_module, p_item_id, false) as poster;
end;
