-- A paid report about a card, a worker, an employer or a comment.
create table public.job_reports_v2 (
  id uuid primary key default gen_random_uuid(),
  reporter_id uuid references public.profiles on delete set null,
  target_type text not null check (target_type in ('job_card', 'worker_profile', 'employer_profile', 'comment')),
  target_id uuid not null,
  target_owner_id uuid references public.profiles on delete set null,
  -- The work of the two for each other that it is about, as far as can be told: the decision may end it.
  engagement_id uuid references public.job_engagements on delete set null,
  city_id text references public.cities,
  reason text not null check (length(reason) between 1 and 60),
  description text not null check (length(description) <= 2000),
  evidence_urls text[] not null default '{}',
  fee_nc integer not null default 0,
  status text not null default 'pending' check (status in ('pending', 'mod_review', 'valid', 'invalid', 'inconclusive')),
  decision_note text check (length(decision_note) <= 2000),
  decided_by uuid references public.profiles on delete set null,
  decided_at timestamptz,
  created_at timestamptz not null default now()
);
create index on public.job_reports_v2 (reporter_id, created_at);
create index on public.job_reports_v2 (target_id);
create index on public.job_reports_v2 (target_owner_id);
create index on public.job_reports_v2 (engagement_id);
create index on public.job_reports_v2 (city_id);
create index on public.job_reports_v2 (decided_by);
create index on public.job_reports_v2 (status, created_at);
select public.keeps_files('public.job_reports_v2', 'evidence_urls');
alter table public.job_reports_v2 enable row level security;
grant select on public.job_reports_v2 to authenticated;
-- Staff who are reported must not learn by whom.
create policy "Reporters see theirs, admins all, moderators what waits" on public.job_reports_v2
  for select to authenticated using (
    reporter_id = (select auth.uid()) or target_owner_id is distinct from (select auth.uid())
      and ((select public.is_admin()) or decided_at is null and city_id = (select public.moderated_city()))
  );

create table public.job_report_votes (
  id uuid primary key default gen_random_uuid(),
  report_id uuid not null references public.job_reports_v2 on delete cascade,
  voter_id uuid references public.profiles on delete set null,
  vote text not null check (vote in ('valid', 'invalid')),
  vote_weight numeric(3, 1) not null,
  note text check (length(note) <= 2000),
  created_at timestamptz not null default now(),
  unique (report_id, voter_id)
);
create index on public.job_report_votes (voter_id);
alter table public.job_report_votes enable row level security;
grant select on public.job_report_votes to authenticated;
create policy "Staff see the votes on the reports that they may decide" on public.job_report_votes for select to authenticated
  using ((select public.is_staff()) and exists (
    select from public.job_reports_v2 as report where report.id = report_id and reporter_id is distinct from (select auth.uid())
  ));

create function public.job_report_target(p_type text, p_id uuid, out owner_id uuid, out city_id text)
language sql stable set search_path = ''
begin atomic
  select employer_id, city_id from public.job_cards_v2 where p_type = 'job_card' and id = p_id and status <> 'removed'
  union all
  select user_id, city_id from public.job_worker_profiles where p_type = 'worker_profile' and id = p_id
  union all
  select id, home_city_id from public.profiles where p_type = 'employer_profile' and id = p_id and not is_deleted
  union all
  select question.commenter_id, card.city_id
  from public.job_card_comments as question join public.job_cards_v2 as card on card.id = question.card_id
  where p_type = 'comment' and question.id = p_id and not question.is_removed
  union all
  select comment.commenter_id, person.home_city_id
  from public.job_profile_comments as comment join public.profiles as person on person.id = comment.target_user_id
  where p_type = 'comment' and comment.id = p_id and not comment.is_removed;
end;

-- A report for the caller to decide. All open ones of its thing are decided together, so they are locked together, and
-- whoever has filed one of them or is reported leaves them to others.
create function public.take_job_report(p_report_id uuid) returns public.job_reports_v2
language plpgsql set search_path = '' as $$
declare
  report public.job_reports_v2;
begin
  perform from public.job_reports_v2
  where target_id = (select target_id from public.job_reports_v2 where id = p_report_id) order by id for update;
  select * into report from public.job_reports_v2 where id = p_report_id;
  perform public.require_moderator(report.city_id);
  perform public.refuse(case when report.id is null then 'report_not_found' end);
  perform public.refuse_own_matter(exists (
    select from public.job_reports_v2
    where target_id = report.target_id and (decided_at is null or id = report.id) and auth.uid() in (reporter_id, target_owner_id)
  ));
  perform public.refuse(case when report.decided_at is not null then 'already_decided' end);
  return report;
end $$;

-- What a decision means for the work that it is about. An upheld report ends it, and has both rate it. So does one about money
-- where the work had been called off, and was reported while its end could still be denied. One about money that is not upheld
-- clears the reporter's "No": the work is done, as the other side says, and a worker is still asked for the pay.
create function public.job_settle_work(p_report public.job_reports_v2, p_decision text) returns void
language plpgsql set search_path = '' as $$
declare
  is_about_money constant boolean := p_report.reason in ('fraud', 'no_payment');
  work public.job_engagements;
begin
  select * into work from public.job_engagements
  where id = p_report.engagement_id and (
    status in ('active', 'disputed')
    or status = 'cancelled' and disputed_at is null and is_about_money and p_report.created_at < may_object_until
  );
  if not found then return; end if;
  if p_decision = 'valid' then
    update public.job_engagements set disputed_at = coalesce(disputed_at, now()) where id = work.id returning * into work;
    perform public.call_off_work(
      work, null, 'A report was upheld, so the work has ended', 'शिकायत सही निकली, इसलिए काम खत्म हुआ', p_is_decided => true
    );
    perform public.tell_of_work(
      work, 'hire_called_off', 'A report was upheld. Rate each other', 'शिकायत सही निकली, काम खत्म हुआ। रेटिंग दें'
    );
  elsif p_decision = 'invalid' and work.status = 'disputed' and is_about_money then
    if p_report.reporter_id = work.employer_id then
      perform public.ask_for_wage(work, 'The report was not upheld.', 'शिकायत सही नहीं निकली।') where work.worker_confirmed;
    elsif work.employer_confirmed then
      perform public.end_hired_work(work, 'report');
    end if;
  end if;
end $$;

-- Where the votes and an admin's decision both end: one penalty for what was reported, whoever reported it, and an answer
-- to each reporter. The caller has taken the report.
create function public.job_settle_reports(p_report public.job_reports_v2, p_decision text, p_note text) returns void
language plpgsql set search_path = '' as $$
declare
  report public.job_reports_v2;
  penalty jsonb;
begin
  -- Before the wallets and the standing, as whoever finishes work takes these locks in this order too.
  perform public.lock_hiring(employer_id, worker_id) from public.job_engagements
  where id in (select engagement_id from public.job_reports_v2 where target_id = p_report.target_id and decided_at is null)
  order by employer_id, worker_id;
  for report in
    select * from public.job_reports_v2 where target_id = p_report.target_id and decided_at is null order by id
  loop
    perform public.job_settle_work(report, p_decision);
  end loop;

  perform public.lock_wallets(variadic array(
    select public.user_wallet(reporter_id) from public.job_reports_v2
    where target_id = p_report.target_id and decided_at is null
  ) || public.user_wallet(p_report.target_owner_id) || public.system_wallet('ADMIN_NC'));
  if p_decision = 'valid' then
    update public.job_cards_v2 set status = 'removed', removal_reason = 'A report was upheld'
    where id = p_report.target_id and status <> 'removed';
    update public.job_card_comments set is_removed = true where id = p_report.target_id;
    update public.job_profile_comments set is_removed = true where id = p_report.target_id;
    if p_report.target_owner_id is not null then
      penalty := public.job_apply_config(p_report.target_owner_id, case
        when p_report.reason in ('fraud', 'asked_for_money', 'no_payment') then 'fraud_upheld' else 'report_upheld'
      end, 'job_report:' || p_report.id || ':penalty', p_item_id => p_report.target_id);
    end if;
  end if;

  for report in
    update public.job_reports_v2
    set status = p_decision, decision_note = p_note, decided_by = auth.uid(), decided_at = now()
    where target_id = p_report.target_id and decided_at is null returning *
  loop
    perform public.audit(
      'jobs', 'report_' || p_decision, report.id::text, report.target_owner_id, p_note, jsonb_strip_nulls(jsonb_build_object(
        'target_type', 'report', 'penalty', case when report.id = p_report.id then penalty end
      ))
    );
    perform public.job_answer_reporter(report);
  end loop;
end $$;

create function public.job_answer_reporter(p_report public.job_reports_v2) returns void
language plpgsql set search_path = '' as $$
declare
  key constant text := 'job_report:' || p_report.id;
begin
  if p_report.reporter_id is null then return; end if;
  if p_report.status = 'valid' then
    perform public.job_apply_config(p_report.reporter_id, 'valid_report_reward', key || ':reward');
  elsif p_report.status = 'inconclusive' then
    perform public.ledger_move(
      key || ':refund', public.system_wallet('ADMIN_NC'), public.user_wallet(p_report.reporter_id), p_report.fee_nc,
      'report_refund', 'job_reports_v2', p_report.id::text
    );
  end if;
  perform public.notify(p_report.reporter_id, 'jobs', 'job_report_decided', 'Your report was decided', said.en,
    'आपकी शिकायत पर फ़ैसला हुआ', said.hi, public.job_link('/wallet'), p_awaited => true)
  from (values
    ('valid', 'It was upheld. Thank you: your reward is in your wallet.', 'शिकायत सही निकली। धन्यवाद, रिवॉर्ड आपके वॉलेट में है।'),
    ('invalid', 'It was not upheld.', 'शिकायत सही नहीं पाई गई।'),
    ('inconclusive', 'It could not be settled, so your fee was returned.', 'बात साफ़ नहीं हो पाई, इसलिए आपकी फ़ीस लौटा दी गई।')
  ) as said (decision, en, hi) where said.decision = p_report.status;
end $$;

-- A job that comes back has done no wrong: its employer gets back what the upheld reports have cost, and what its removal
-- has. The reporters keep their reward.
create function public.job_clear_card(p_card_id uuid) returns void language plpgsql set search_path = '' as $$
declare
  verdict record;
begin
  perform public.undo_standing(p_card_id, 'job_removed');
  update public.job_reports_v2 set engagement_id = null where target_id = p_card_id; -- its share of disputes
  for verdict in
    select report.id, target_owner_id, meta -> 'penalty' as penalty
    from public.job_reports_v2 as report join public.audit_log as logged on target = report.id::text
    where target_id = p_card_id and module = 'jobs' and action = 'report_valid' and meta ? 'penalty'
  loop
    if public.undo_standing(p_card_id, verdict.penalty ->> 'config_key') > 0 then
      perform public.ledger_move(
        'job_report:' || verdict.id || ':undone', public.system_wallet('ADMIN_NC'), public.user_wallet(verdict.target_owner_id),
        greatest(0, -(verdict.penalty -> 'nc_change')::integer), 'penalty_reversed', 'job_cards_v2', p_card_id::text
      );
      perform public.job_adjust_rating(verdict.target_owner_id, -(verdict.penalty -> 'rating_change')::numeric);
    end if;
  end loop;
end $$;

-- The three run with the owner's rights, to write reports and move credits. Whose thing it is we look up ourselves: a
-- phone could name anybody.
create function public.job_v2_file_report(
  p_target_type text, p_target_id uuid, p_target_owner_id uuid default null, p_reason text default null,
  p_description text default null, p_evidence_urls text[] default '{}', p_max_fee_nc integer default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  kind constant text := case p_target_type when 'employer' then 'employer_profile' else p_target_type end;
  person public.profiles;
  target record;
  report public.job_reports_v2;
begin
  person := public.require_actor(p_on_hold_too => true);
  perform public.lock_wallets(public.user_wallet(person.id)); -- one person's reports pass one by one
  select * into target from public.job_report_target(kind, p_target_id);
  perform public.refuse(case
    when target.owner_id is null then 'target_not_found'
    when target.owner_id = person.id then 'cannot_report_self'
    when trim(coalesce(p_reason, '')) = '' then 'reason_required'
    when length(trim(coalesce(p_description, ''))) < 20 then 'description_too_short'
    when bool_or(target_id = p_target_id and decided_at is null) then 'duplicate_report'
    when count(*) filter (where created_at >= public.india_day_start()) >= 5 then 'daily_report_limit'
    when count(*) filter (where created_at >= public.india_month_start()) >= 10 then 'monthly_report_limit'
  end) from public.job_reports_v2 where reporter_id = person.id;

  insert into public.job_reports_v2 (
    reporter_id, target_type, target_id, target_owner_id, engagement_id, city_id, reason, description, evidence_urls, fee_nc
  ) values (
    person.id, kind, p_target_id, target.owner_id,
    (
      select work.id from public.job_engagements as work
      where conversation_id is not null
        and (work.employer_id, work.worker_id) in ((person.id, target.owner_id), (target.owner_id, person.id))
        and kind <> 'comment' and (kind <> 'job_card' or work.job_card_id = p_target_id)
      order by array_position(array['disputed', 'active'], work.status), first_confirmed_at desc nulls last, work.created_at desc
      limit 1
    ),
    coalesce(target.city_id, person.home_city_id), trim(p_reason),
    trim(p_description), public.job_own_documents(p_evidence_urls[1:5]),
    public.app_fee_resolve('jobs', 'report', 'default', target.city_id, 10)
  ) returning * into report;
  perform public.charge(
    'job_report:' || report.id, report.fee_nc, p_max_fee_nc, 'report_fee', 'job_reports_v2', report.id
  );
  return jsonb_build_object('ok', true, 'report_id', report.id, 'fee_nc', report.fee_nc);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- The caller's own uploads among some addresses. A signed address is checked as its public form would be.
create function public.job_own_documents(p_urls text[]) returns text[] language sql stable set search_path = ''
return array(
  select url from unnest(p_urls) as url
  where length(url) <= 2000 and public.upload_urls(
    array[replace(split_part(url, '?', 1), '/object/sign/', '/object/public/')], 'job-documents', true
  ) <> '{}'
);

create function public.job_v2_mod_vote_report(p_report_id uuid, p_vote text, p_note text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  person public.profiles;
  report public.job_reports_v2;
  weights record;
  decision text;
begin
  person := public.require_actor();
  report := public.take_job_report(p_report_id);
  perform public.refuse(case
    when coalesce(p_vote, '') not in ('valid', 'invalid') then 'invalid_vote'
    when exists (select from public.job_report_votes where report_id = report.id and voter_id = person.id) then 'already_voted'
  end);
  insert into public.job_report_votes (report_id, voter_id, vote, vote_weight, note)
  values (report.id, person.id, p_vote, public.vote_power(person, person.home_city_id = report.city_id), p_note);
  perform public.log_moderator_decision('job_reports', report.id::text, p_vote, report.city_id);

  select
    coalesce(sum(vote_weight) filter (where vote = 'valid'), 0) as total_valid_weight,
    coalesce(sum(vote_weight) filter (where vote = 'invalid'), 0) as total_invalid_weight
  into weights from public.job_report_votes where report_id = report.id;
  if greatest(weights.total_valid_weight, weights.total_invalid_weight) >= 10 then
    decision := p_vote;
    perform public.job_settle_reports(report, decision, 'Settled by the moderators'' votes');
  else
    update public.job_reports_v2 set status = 'mod_review' where id = report.id;
  end if;
  return to_jsonb(weights) || jsonb_build_object('ok', true, 'auto_resolved', decision is not null, 'auto_decision', decision);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.job_v2_admin_resolve_report(p_report_id uuid, p_decision text, p_note text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  report public.job_reports_v2;
begin
  perform public.require_admin();
  perform public.refuse(case
    when coalesce(p_decision, '') not in ('valid', 'invalid', 'inconclusive') then 'invalid_decision'
  end);
  report := public.take_job_report(p_report_id);
  perform public.job_settle_reports(report, p_decision, p_note);
  return jsonb_build_object('ok', true, 'decision', p_decision);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

grant execute on function public.job_v2_file_report, public.job_v2_mod_vote_report, public.job_v2_admin_resolve_report
  to authenticated;
