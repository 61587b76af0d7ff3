-- Bad posts that moderators find. Upholding one rewards the reporter and puts the post among its module's reports, where an
-- admin decides. The tables are closed, and the procedures run with the owner's rights.
create table public.post_reports (
  id uuid primary key default gen_random_uuid(),
  module public.item_module not null,
  entry_id uuid not null,
  entry_title text not null,
  poster_id uuid references public.profiles on delete set null,
  city_id text not null references public.cities,
  reporter_id uuid references public.profiles on delete set null,
  reason text not null check (length(reason) between 1 and 120),
  details text check (length(details) <= 500),
  evidence jsonb not null default '{}' check (length(evidence::text) <= 4000),
  campaign_id uuid references public.task_campaigns on delete set null,
  status text not null default 'OPEN' check (status in ('OPEN', 'UPHELD', 'DISMISSED')),
  created_at timestamptz not null default now(),
  decided_at timestamptz
);
create unique index on public.post_reports (reporter_id, entry_id) where status = 'OPEN';
create index on public.post_reports (reporter_id);
create index on public.post_reports (poster_id);
create index on public.post_reports (campaign_id);
create index on public.post_reports (city_id, status, created_at);
alter table public.post_reports enable row level security;

create table public.post_report_votes (
  report_id uuid not null references public.post_reports on delete cascade,
  voter_id uuid references public.profiles on delete set null,
  unique (report_id, voter_id),
  vote text not null check (vote in ('UPHOLD', 'DISMISS')),
  comment text check (length(comment) <= 500)
);
create index on public.post_report_votes (voter_id);
alter table public.post_report_votes enable row level security;

create view public.post_report_rows with (security_invoker) as
select module_key, entry_table, reporter.handle as reporter_handle, votes.*, report.*
from public.post_reports as report
join public.modules using (module)
left join public.profiles as reporter on reporter.id = report.reporter_id
cross join lateral (
  select
    count(*) filter (where vote = 'UPHOLD') as uphold_votes, count(*) filter (where vote = 'DISMISS') as dismiss_votes,
    min(vote) filter (where voter_id = auth.uid()) as my_vote
  from public.post_report_votes where report_id = report.id
) as votes;

create function public.mod_report_bad_post(
  p_module_key text, p_entry_table text, p_entry_id text, p_reason text, p_details text default null,
  p_campaign_id uuid default null, p_evidence jsonb default '{}'
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  entry public.module_entries;
  campaign public.task_campaigns;
  report_id uuid;
begin
  perform public.require_staff();
  entry := public.require_entry(
    (select module_key from public.modules where module_key = p_module_key and entry_table = p_entry_table), p_entry_id
  );
  if entry.poster_id = auth.uid() then
    perform public.refuse('cannot_report_own');
  elsif coalesce(trim(p_reason), '') = '' then
    perform public.refuse('staff_reason_missing', 'Reason required');
  elsif p_campaign_id is not null then
    campaign := public.lock_campaign(p_campaign_id, 'ACTIVE');
    perform public.running_enrollment(campaign);
    if not (
      campaign.task_type = 'REPORT_BAD_POSTS' and public.campaign_covers(campaign, entry)
      and public.campaign_runs_at(campaign, now())
    ) then
      perform public.refuse('entry_outside_task', 'This post is not of the task''s module, city or time.');
    end if;
  end if;
  insert into public.post_reports (
    module, entry_id, entry_title, poster_id, city_id, reporter_id, reason, details, evidence, campaign_id
  )
  values (
    entry.module, entry.id, entry.title, entry.poster_id, entry.city_id, auth.uid(), left(trim(p_reason), 120),
    left(p_details, 500), coalesce(p_evidence, '{}'), p_campaign_id
  )
  on conflict do nothing returning id into report_id;
  if not found then perform public.refuse('post_reported', 'Your report of this post is still open.', 409); end if;
  return jsonb_build_object('ok', true, 'report_id', report_id);
end $$;

-- An open report that the caller may decide, locked.
create function public.lock_post_report(p_report_id uuid) returns public.post_reports language plpgsql set search_path = '' as $$
declare
  report public.post_reports;
begin
  perform public.require_staff();
  select * into report from public.post_reports where id = p_report_id for update;
  perform public.require_moderator(report.city_id);
  perform public.refuse_own_matter(auth.uid() in (report.reporter_id, report.poster_id));
  if report.status is distinct from 'OPEN' then
    perform public.refuse('report_decided', 'This report has been decided already.', 409);
  end if;
  return report;
end $$;

-- Puts a post that was found to be bad among its module's reports, once, unless it is gone by now. It stays up until an
-- admin decides. The report has no reporter: theirs is settled, and they are told once.
create function public.refer_to_module(p_report public.post_reports) returns void language plpgsql set search_path = '' as $$
declare
  entry constant uuid := p_report.entry_id;
  details constant text := concat_ws(E'\n', 'Found to be bad by moderators: ' || p_report.reason, p_report.details);
begin
  case p_report.module
    when 'rentals' then update public.rental_items set is_flagged = true where id = entry;
    when 'jobs' then
      insert into public.job_reports_v2 (target_type, target_id, target_owner_id, city_id, reason, description)
      select 'job_card', id, employer_id, city_id, 'other', details from public.job_cards_v2
      where id = entry and status <> 'removed' and not exists (
        select from public.job_reports_v2 where target_id = entry and reporter_id is null and status in ('pending', 'mod_review')
      );
    else
      insert into public.item_reports (module, item_id, city_id, person_id, reason, details)
      select module, id, city_id, poster_id, 'other', details from public.module_entries
      where module = p_report.module and id = entry and is_current and not exists (
        select from public.item_reports as waiting
        where module = p_report.module and item_id = entry and kind = 'item' and reporter_id is null and status = 'pending'
      );
      update public.market_listings set report_count = public.pending_reports('market', entry) where id = entry;
      update public.city_news_posts set report_count = public.pending_reports('news', entry) where id = entry;
  end case;
end $$;

-- The post stays and could be reported again, so each reporter is rewarded once for it.
create function public.decide_post_report(p_report public.post_reports, p_status text, p_note text) returns void
language plpgsql set search_path = '' as $$
declare
  entry public.module_entries;
  campaign public.task_campaigns;
begin
  update public.post_reports set status = p_status, decided_at = now() where id = p_report.id;
  if p_status = 'UPHELD' and p_report.reporter_id is not null then
    insert into public.task_contributions (user_id, reason, entry_id, points)
    values (p_report.reporter_id, 'Report upheld', p_report.entry_id, 10) on conflict do nothing;

    -- From the report, as the post may be deleted by now.
    entry.id := p_report.entry_id;
    entry.title := p_report.entry_title;
    entry.city_id := p_report.city_id;
    select * into campaign from public.task_campaigns where id = p_report.campaign_id and status = 'ACTIVE' for no key update;
    perform public.add_task_unit(campaign, id, entry, 'REPORT')
    from public.task_enrollments where campaign_id = campaign.id and user_id = p_report.reporter_id;
  end if;
  if p_status = 'UPHELD' then perform public.refer_to_module(p_report); end if;
  perform public.notify(
    p_report.reporter_id, 'admin', 'post_report_' || lower(p_status),
    case p_status when 'UPHELD' then 'Your report was upheld' else 'Your report was dismissed' end, p_report.entry_title,
    case p_status when 'UPHELD' then 'आपकी शिकायत सही पाई गई' else 'आपकी शिकायत खारिज हुई' end, p_report.entry_title,
    public.task_centre_link('MODERATOR')
  );
  perform public.audit('tasks', 'report_' || lower(p_status), p_report.id::text, p_report.reporter_id, p_note);
end $$;

create function public.mod_vote_report(p_report_id uuid, p_vote text, p_comment text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  report constant public.post_reports := public.lock_post_report(p_report_id);
  net integer;
  outcome text;
begin
  if p_vote in ('UPHOLD', 'DISMISS') is not true then perform public.refuse('choice_unknown', 'There is no such choice.'); end if;
  insert into public.post_report_votes values (report.id, auth.uid(), p_vote, left(p_comment, 500)) on conflict do nothing;
  if not found then perform public.refuse('action_voted', 'You have voted on this already.', 409); end if;
  perform public.log_moderator_decision('post_reports', report.id::text, lower(p_vote), report.city_id);

  select uphold_votes - dismiss_votes into net from public.post_report_rows where id = report.id;
  outcome := case when net >= 3 then 'UPHELD' when net <= -3 then 'DISMISSED' else 'OPEN' end;
  if outcome <> 'OPEN' then perform public.decide_post_report(report, outcome, null); end if;
  return jsonb_build_object('ok', true, 'status', outcome, 'net', net);
end $$;

create function public.admin_resolve_report(p_report_id uuid, p_verdict text, p_note text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  if p_verdict in ('UPHELD', 'DISMISSED') is not true then
    perform public.refuse('choice_unknown', 'There is no such choice.');
  end if;
  perform public.decide_post_report(public.lock_post_report(p_report_id), p_verdict, p_note);
  return jsonb_build_object('ok', true, 'status', p_verdict);
end $$;

-- Oldest first, but last what the moderator has filed or voted on. Nobody sees who has reported a post of theirs.
create function public.mod_list_open_reports(p_limit integer default 50, p_offset integer default 0) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_staff();
  return to_jsonb(array(
    select to_jsonb(report) || jsonb_build_object('is_mine', reporter_id is not distinct from auth.uid())
    from public.post_report_rows as report
    where status = 'OPEN' and city_id = (select public.queue_city()) and poster_id is distinct from auth.uid()
    order by my_vote is not null or reporter_id is not distinct from auth.uid(), created_at, id
    limit least(p_limit, 1000) offset p_offset
  ));
end $$;

create function public.admin_list_post_reports(
  p_status text default 'OPEN', p_city_id text default null, p_limit integer default 50, p_offset integer default 0,
  p_id uuid default null
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select report from public.post_report_rows as report
    where status = coalesce(p_status, status) and city_id = coalesce(p_city_id, city_id)
      and poster_id is distinct from auth.uid() and (p_id is null or id = p_id)
    order by case p_status when 'OPEN' then created_at end, created_at desc, id
    limit least(p_limit, 1000) offset p_offset
  ));
end $$;

grant execute on function
  public.mod_report_bad_post, public.mod_vote_report, public.admin_resolve_report, public.mod_list_open_reports,
  public.admin_list_post_reports
to authenticated;
