-- A request to recover an account that nobody has decided in 30 days expires.
create function public.expire_recovery_requests() returns integer language sql set search_path = ''
begin atomic
  with expired as (
    update public.account_recovery_requests set status = 'expired'
    where id in (
      select id from public.account_recovery_requests
      where status = 'pending' and created_at < now() - interval '30 days' limit 100 for update skip locked
    )
    returning id
  )
  select count(*)::integer from expired;
end;
insert into public.timed_jobs (name, every) values ('expire_recovery_requests', '1 hour');
