-- Erases the accounts whose time has come. The credits and rupees of whoever is gone return to the system, also of who was on
-- hold; the files go in a job of their own.
create function public.delete_due_accounts() returns integer language plpgsql set search_path = '' as $$
declare
  leavers constant uuid[] := array(
    select user_id from public.account_deletion_requests as request
    where status = 'pending' and scheduled_deletion_at <= now()
      and public.deletion_obstacle(request.user_id) is null
    order by scheduled_deletion_at
    limit 10
    for update skip locked
  );
  left_behind uuid[];
begin
  perform public.lock_wallets(variadic array(select id from public.wallets where user_id = any (leavers)));
  delete from auth.users where id = any (leavers);
  -- Last, so that the system's wallet is not held while the accounts are erased.
  left_behind := array(
    select id from public.wallets
    where user_id is null and system_key is null and balance_paise > 0
    limit 100
  );
  perform public.lock_wallets(variadic left_behind);
  update public.wallets set is_frozen = false where id = any (left_behind);
  perform public.ledger_move(
    'account_closed:' || id, id, public.system_wallet('ADMIN_' || currency), balance_paise, 'account_closed'
  )
  from public.wallets where id = any (left_behind);
  return cardinality(leavers);
end $$;
insert into public.timed_jobs (name, every) values ('delete_due_accounts', '1 hour');

-- Whoever leaves has this long, at least, for rupees that came back or still can. What the notices say is no longer true.
create function public.put_off_deletion(p_user_id uuid, p_days integer) returns void
language plpgsql set search_path = '' as $$
declare
  earliest constant timestamptz := now() + p_days * interval '1 day';
begin
  update public.account_deletion_requests set scheduled_deletion_at = earliest
  where user_id = p_user_id and status = 'pending' and scheduled_deletion_at < earliest;
  if found then
    delete from public.notifications where user_id = p_user_id and type = 'account_deletion';
    perform public.run_job_soon('tell_leavers');
  end if;
end $$;

-- Once after the request, as anybody may have held the phone, and once three days before the end, as people forget. The
-- notice leads to where they can cancel.
create function public.tell_leavers() returns integer language sql set search_path = ''
return (
  select count(public.notify(
    user_id, 'account_security', 'account_deletion',
    'Your account will be deleted on ' || day, 'Do you want to keep it? Tap here and cancel the deletion.',
    'आपका खाता ' || day || ' को मिट जाएगा', 'खाता रखना चाहते हैं? यहाँ दबाएँ और इसे मिटने से रोकें।',
    '{"screen": "PrivacySettings"}', p_priority => 'high',
    p_key => concat_ws(':', 'account_deletion', day, case when scheduled_deletion_at <= now() + interval '3 days' then 'soon' end)
  ))
  from public.account_deletion_requests,
    to_char(public.india_time(scheduled_deletion_at), 'DD/MM/YYYY') as day
  where status = 'pending'
);
insert into public.timed_jobs (name, every) values ('tell_leavers', '6 hours');
