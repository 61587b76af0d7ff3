-- The disputes of all modules in one order, for the console's list. Each row's rest is read from its own table, whose
-- policies hold here too.
create view public.all_disputes with (security_invoker) as
select id, 'rentals' as module, status, created_at, resolved_at from public.rental_disputes
union all
select id, 'market', status, created_at, resolved_at from public.marketplace_disputes;
grant select on public.all_disputes to authenticated;
