-- Fraud signals, reported chats, timed jobs and the audit log of rentals. Views and procedures run with the owner's
-- rights, for admins alone.
create view public.rental_audit_log with (security_barrier) as
select
  id, created_at as ts, actor_id, case action when 'dispute_resolved' then 'dispute_resolve' else action end as action,
  substring(action from '^(pricing|offer|signal|dispute|report|item|cancellation_tier)_') as entity_type, target as entity_id,
  meta || jsonb_strip_nulls(jsonb_build_object('reason', reason)) as meta
from public.audit_log where module = 'rentals' and (select public.is_admin());

create view public.v_rental_signals_admin_queue with (security_barrier) as
select
  signal.id, severity, signal_kind, signal.status, signal.user_id, person.full_name as user_name, person.handle as user_handle,
  item.title as item_title, message.message_text, evidence, signal.created_at
from public.rental_signals as signal
left join public.profiles as person on person.id = signal.user_id
left join public.rental_items as item on item.id = signal.item_id
left join public.rental_messages as message on message.id = signal.message_id
where (select public.is_admin())
  and not exists (select from public.rental_signal_people where signal_id = signal.id and person = (select auth.uid()));

-- The reports of all chats, as no other module has a page for its own. A chat about no rental is its own category.
create view public.rental_chat_reports with (security_barrier) as
select
  report.id, report.status, reason_code, reason_text, coalesce(item.city_id, report.city_id) as city_id,
  coalesce(item.category, report.module || ' chat') as category, item.subcategory, request.id as request_id,
  report.module as chat_kind, thread_id, message_id, report.created_at
from public.chat_reports as report
left join public.rental_requests as request on report.module = 'rental' and request.id = thread_id
left join public.rental_items as item on item.id = request.item_id
where (select public.is_admin())
  and ((select auth.uid()) in (report.reporter_id, report.reported_id)) is not true;

create view public.v_admin_chat_reports with (security_barrier) as
select status, city_id, category, count(*) as report_count, count(*) filter (where status = 'open') as open_count,
  count(*) filter (where created_at > now() - interval '1 day') as recent_count
from public.rental_chat_reports group by status, city_id, category;

grant select on public.rental_audit_log, public.v_rental_signals_admin_queue, public.rental_chat_reports, public.v_admin_chat_reports
to authenticated;

-- How many of these wait for another admin, as they concern the caller.
create function public.admin_rental_own_matters() returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return jsonb_build_object(
    'signals', (
      select count(*) from public.rental_signals
      where status = 'open' and id in (select signal_id from public.rental_signal_people where person = auth.uid())
    ),
    'chat_reports', (
      select count(*) from public.chat_reports
      where status not in ('resolved', 'dismissed') and auth.uid() in (reporter_id, reported_id)
    )
  );
end $$;

create function public.rental_signals_admin_resolve(p_signal_id uuid, p_action text, p_note text, p_new_status text)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  signal public.rental_signals;
begin
  perform public.require_admin();
  perform public.refuse(case when p_new_status = 'open' then 'unknown_status' end, 'A resolved signal is not open.');
  update public.rental_signals set status = p_new_status, action = p_action, decided_at = now(), decided_by = auth.uid()
  where id = p_signal_id and status = 'open' returning * into signal;
  perform public.refuse_own_matter(true) from public.rental_signal_people where signal_id = signal.id and person = auth.uid();
  if signal.id is null then
    perform public.refuse('signal_resolved', 'This signal has been resolved already.', 409);
  elsif p_action = 'freeze_listing' and signal.item_id is null then
    perform public.refuse('signal_without_listing', 'This signal names no listing.');
  elsif p_action in ('warn', 'freeze_user', 'force_kyc') and signal.user_id is null then
    perform public.refuse('signal_without_person', 'This signal names no person.');
  end if;
  case p_action
    when 'none' then null;
    when 'warn' then
      perform public.notify(
        signal.user_id, 'system', 'rental_warning', 'A warning from Nuvato', 'Something you did in rentals is against our rules.',
        'Nuvato की ओर से चेतावनी', 'किराये में आपने जो किया, वह हमारे नियमों के खिलाफ़ है।'
      );
    when 'freeze_listing' then perform public.rental_strike_listing(signal.item_id);
    when 'freeze_user' then
      perform public.lock_posts(signal.user_id);
      perform public.freeze_account(signal.user_id, 'rental_signal');
      -- Nobody freezes the last admin.
      if public.is_frozen(signal.user_id) then
        -- Hidden, not taken down: they come back when the person is let go.
        perform public.hide_posts(signal.user_id, 'rental_signal', '{rentals}');
        perform public.tell_of_hold(array[signal.user_id]);
      end if;
      perform public.change_standing(
        signal.user_id, 'fraud_signal', p_module => 'rentals', p_item_id => signal.item_id,
        p_key => 'rental_signal:' || signal.id, p_is_strike => true
      );
    when 'force_kyc' then
      perform public.admin_set_verification_level(id, 1) from public.profiles
      where id = signal.user_id and verification_level = 2;
    else perform public.refuse('unknown_action', 'There is no such action.');
  end case;
  perform public.audit('rentals', 'signal_resolve', signal.id::text, signal.user_id, p_note, jsonb_build_object('action', p_action));
  return '{"ok": true}'::jsonb;
end $$;

-- The reported message and the newest of its chat, oldest first, with the words of those that were hidden.
create function public.admin_chat_report_thread(p_report_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
declare
  report public.rental_chat_reports;
  registered public.chat_kinds;
  newest jsonb;
begin
  perform public.require_admin();
  select * into report from public.rental_chat_reports where id = p_report_id;
  if report.id is null then return '[]'::jsonb; end if;
  registered := public.chat_kind(report.chat_kind);
  execute format(
    $query$
      select coalesce(jsonb_agg(message order by created_at), '[]') from (
        select
          message.id, coalesce(to_jsonb(message) ->> 'kind', message_type) as kind,
          coalesce(hidden.message_text, message.%3$I) as message_text, message.created_at, is_hidden
        from %1$s as message
        left join public.chat_hidden_messages as hidden on hidden.module = $2 and hidden.message_id = message.id
        where message.%2$I = $1
        order by message.id = $3 desc nulls last, message.created_at desc limit 15
      ) as message
    $query$,
    registered.messages, registered.thread_column, registered.text_column
  ) into newest using report.thread_id, report.chat_kind, report.message_id;
  return newest;
end $$;

create function public.rental_chat_report_decide(
  p_report_id uuid, p_new_status text, p_resolution_text text default null, p_hide_message boolean default false,
  p_seen_stage text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  report public.chat_reports;
begin
  perform public.require_admin();
  perform public.refuse(case when p_new_status = 'open' then 'unknown_status' end, 'A report cannot be opened again.');
  perform public.require_seen(
    p_seen_stage, (select status from public.chat_reports where id = p_report_id for update)
  );
  update public.chat_reports set status = p_new_status, resolution_text = p_resolution_text, decided_at = now(), decided_by = auth.uid()
  where id = p_report_id and status not in ('resolved', 'dismissed') returning * into report;
  perform public.refuse(case when not found then 'report_closed' end, 'This report has been decided already.', 409);
  perform public.refuse_own_matter(auth.uid() in (report.reporter_id, report.reported_id));
  if p_hide_message then
    perform public.refuse(case when report.message_id is null then 'report_without_message' end, 'This report names no message.');
    perform public.chat_hide_message(report.module, report.message_id, report.reason_code);
  end if;
  perform public.audit(
    'rentals', 'report_decide', report.id::text, report.reported_id, p_resolution_text,
    jsonb_build_object('status', p_new_status, 'hidden', p_hide_message)
  );
  return '{"ok": true}'::jsonb;
end $$;

-- Both sides of a request on one phone.
create function public.rental_signals_scan_devices() returns integer language sql set search_path = ''
begin atomic
  with raised as (
    insert into public.rental_signals (signal_kind, key, severity, user_id, item_id, request_id, evidence)
    select 'same_device', request.id, 85, renter_id, item_id, request.id, jsonb_build_object('owner_id', owner_id)
    from public.rental_requests as request
    where exists (
      select from public.push_tokens as renter join public.push_tokens as owner using (device_id)
      where renter.user_id = renter_id and owner.user_id = owner_id and device_id <> ''
    )
    on conflict do nothing returning id
  )
  select count(*)::integer from raised;
end;

-- Balances are read from the wallets, so nothing is refreshed: it answers the number of buckets.
create function public.refresh_mv_rental_admin_balance() returns integer language sql set search_path = ''
return (select count(*) from public.wallets where starts_with(system_key, 'ADMIN_NC_RENTALS_'));

-- The runner calls a job until it answers 0, which the count of buckets never is.
create function public.rental_admin_balance_job() returns integer language sql set search_path = '' return 0;
insert into public.timed_jobs (name, every) values ('rental_signals_scan_devices', '6 hours'), ('rental_admin_balance_job', '1 day');

-- Runs one batch now; what is left over is the runner's.
create function public.admin_run_rental_job(p_job text) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  run bigint;
  done integer;
  failure text;
begin
  perform public.require_admin();
  if p_job in (
    'rentals_auto_timeout_unactivated', 'rentals_auto_complete_stale', 'rental_signals_scan_devices',
    'rental_disputes_auto_close_stale', 'rental_handover_mark_unverified', 'rental_ratings_apply_default_three_star',
    'refresh_mv_rental_admin_balance'
  ) is not true then
    perform public.refuse('unknown_job', 'There is no such rental job.');
  end if;
  run := public.begin_job_run(case p_job when 'refresh_mv_rental_admin_balance' then 'rental_admin_balance_job' else p_job end);
  perform public.refuse(case when run is null then 'job_running' end, 'This job is running already.', 409);
  begin
    execute format('select public.%I()', p_job) into done;
    if public.count_job_batch(run, done) then
      perform public.run_job_soon(job) from public.timed_job_runs where id = run;
    end if;
  exception when others then
    failure := sqlstate || ': ' || sqlerrm;
  end;
  perform public.end_job_run(run, failure);
  perform public.audit('rentals', 'job_run', p_job, p_meta => jsonb_build_object('n', done));
  return jsonb_strip_nulls(jsonb_build_object('ok', failure is null, 'n', done, 'error', failure));
end $$;

grant execute on function
  public.admin_rental_own_matters, public.rental_signals_admin_resolve, public.admin_chat_report_thread, public.rental_chat_report_decide,
  public.admin_run_rental_job
to authenticated;
