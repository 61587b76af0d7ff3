-- Erases the accounts whose time has come. The credits and rupees of whoever is gone return to the system, also of who was on
-- hold; the files go in a job of their own. Whatever locks several of a person's rows does it in this order: the request to
-- leave, withdrawals, the profile, wallets. An account that can't be erased holds up nobody behind it: until it
-- can, each run ends with its error, which the console shows.
create function public.delete_due_accounts() returns integer language plpgsql set search_path = '' as $$
declare
  leavers uuid[] := array(
    select user_id from public.account_deletion_requests as request
    where status = 'pending' and scheduled_deletion_at <= now() and (failed_at is null or failed_at <= now() - interval '1 day')
      and public.deletion_obstacle(request.user_id) is null and public.rupees_stay_until(request.user_id) <= now()
    order by scheduled_deletion_at
    limit 10
    for update skip locked
  );
  leaver uuid;
  left_behind uuid[];
  stuck public.account_deletion_requests;
begin
  perform from public.inr_withdraw_requests where user_id = any (leavers) order by id for update;
  perform from public.profiles where id = any (leavers) order by id for no key update;
  perform public.lock_wallets(variadic array(select id from public.wallets where user_id = any (leavers)));
  -- Rupees can have come back while this waited for a lock.
  leavers := array(
    select id from unnest(leavers) as id where public.deletion_obstacle(id) is null and public.rupees_stay_until(id) <= now()
  );
  foreach leaver in array leavers loop
    begin
      delete from auth.users where id = leaver;
    exception when others then
      update public.account_deletion_requests set failed_at = now(), failure = sqlstate || ': ' || sqlerrm where user_id = leaver;
    end;
  end loop;
  -- Last, so that the system's wallet is not held while the accounts are erased.
  left_behind := array(
    select id from public.wallets
    where user_id is null and system_key is null and balance_paise > 0
    limit 100
  );
  perform public.lock_wallets(variadic left_behind);
  update public.wallets set is_frozen = false where id = any (left_behind);
  -- Numbered, as a bank can still send something back to a wallet that was emptied.
  perform public.ledger_move(
    concat_ws(':', 'account_closed', id, (
      select count(*) from public.wallet_transactions where from_wallet_id = wallets.id and tx_type = 'account_closed'
    )),
    id, public.system_wallet('ADMIN_' || currency), balance_paise, 'account_closed'
  )
  from public.wallets where id = any (left_behind);
  if leavers = '{}' and left_behind = '{}' then
    select * into stuck from public.account_deletion_requests
    where status = 'pending' and scheduled_deletion_at <= now() and failed_at is not null limit 1;
    if found then raise exception 'The account % can''t be deleted. %', stuck.user_id, stuck.failure; end if;
  end if;
  return greatest(cardinality(leavers), (left_behind <> '{}')::integer);
end $$;
insert into public.timed_jobs (name, every) values ('delete_due_accounts', '1 hour');

-- Once after the request, as anybody may have held the phone, and once three days before the end, as people forget. The
-- notice leads to where they can cancel. A day that has moved, because rupees were still to come, is told anew.
create function public.tell_leavers() returns integer language plpgsql set search_path = '' as $$
declare
  leaver record;
  told integer := 0;
begin
  for leaver in
    select
      user_id, due, to_char(public.india_time(nullif(due, 'infinity')), 'DD/MM/YYYY') as day,
      case when person.is_banned is not true then public.rupees_text(public.last_rupees(person)) end as rupees,
      due < 'infinity' and exists (select from public.open_shares(person) where status <> 'refused') as is_unpaid,
      exists (
        select from public.inr_withdraw_requests
        where user_id = person.id and is_last and status in ('approved', 'paid')
      ) as must_go
    from public.account_deletion_requests as request join public.profiles as person on person.id = user_id,
      greatest(scheduled_deletion_at, public.rupees_stay_until(user_id)) as due
    where status = 'pending'
  loop
    told := told + count(public.notify(
      leaver.user_id, 'account_security', 'account_deletion',
      'Your account will be deleted' || coalesce(' on ' || leaver.day, ''),
      concat_ws(
        ' ',
        case when leaver.day is null then 'It stays until your money has come.' end,
        leaver.rupees || ' is still in your wallet. Withdraw it before the account goes.',
        case when leaver.is_unpaid then 'Your city hasn''t paid your share of its reward pool. If it isn''t paid by then, it is lost.' end,
        case when leaver.must_go then 'The last of your money is being sent to you.'
          else 'Do you want to keep it? Tap here and cancel the deletion.' end
      ),
      'आपका खाता ' || coalesce(leaver.day || ' को मिट जाएगा', 'मिटने वाला है'),
      concat_ws(
        ' ',
        case when leaver.day is null then 'आपके पैसे आने तक यह रहेगा।' end,
        leaver.rupees || ' अभी आपके वॉलेट में हैं। खाता मिटने से पहले इन्हें निकाल लें।',
        case when leaver.is_unpaid then 'रिवॉर्ड पूल से आपका हिस्सा अब तक नहीं आया है। तब तक न आया, तो वह नहीं मिलेगा।' end,
        case when leaver.must_go then 'आपके बचे हुए पैसे आपको भेजे जा रहे हैं।'
          else 'खाता रखना चाहते हैं? यहाँ दबाएँ और इसे मिटने से रोकें।' end
      ),
      '{"screen": "PrivacySettings"}', p_priority => 'high',
      p_key => concat_ws(
        ':', 'account_deletion', coalesce(leaver.day, 'open'), case when leaver.due <= now() + interval '3 days' then 'soon' end
      )
    ));
  end loop;
  return told;
end $$;
insert into public.timed_jobs (name, every) values ('tell_leavers', '6 hours');
