-- Messages that the push service accepted. Only a receipt, a quarter of an hour later, says whether the phone is gone.
create table public.push_tickets (
  id text primary key,
  token text not null,
  created_at timestamptz not null default now(),
  ask_at timestamptz not null default now() + interval '15 minutes'
);
create index on public.push_tickets (ask_at);
alter table public.push_tickets enable row level security;

-- Takes what the service said of each message: [{push_id, token, outcome: accepted | refused | later, ticket, error}].
-- One accepted message makes a push `sent`: trying the other phones again would show it twice on this one.
create function public.record_push_outcomes(p_outcomes jsonb) returns void language sql set search_path = ''
begin atomic
  with said as (
    select * from jsonb_to_recordset(p_outcomes) as said (push_id bigint, token text, outcome text, ticket text, error text)
  ),
  gone as (
    update public.push_tokens set is_active = false, updated_at = now()
    where is_active and token in (select token from said where error = 'DeviceNotRegistered')
  ),
  awaited as (
    insert into public.push_tickets (id, token) select ticket, token from said where ticket is not null
    on conflict do nothing
  ),
  ended as (
    select
      push.id, left(max(said.error), 500) as error,
      case
        when bool_or(outcome = 'accepted') then 'sent'
        when bool_and(outcome = 'refused') then 'failed'
        when push.retries >= 5 then 'dead'
        else 'retry'
      end as status
    from said join public.push_queue as push on push.id = said.push_id
    group by push.id
  )
  update public.push_queue as push set
    status = ended.status,
    last_error = coalesce(ended.error, push.last_error),
    retries = push.retries + (ended.status = 'retry')::integer,
    next_try_at = now() + make_interval(secs => public.app_config_number('push_retry_pause_seconds', 30) * 2 ^ push.retries),
    ended_at = case when ended.status <> 'retry' then now() end
  from ended
  where push.id = ended.id and push.ended_at is null;
end;

-- The tickets to ask about now. Each comes again until its receipt is there, for the one day that the service keeps it.
create function public.take_due_push_tickets() returns jsonb language sql set search_path = ''
begin atomic
  delete from public.push_tickets where ask_at <= now() and created_at < now() - interval '1 day';
  with due as materialized (
    select id from public.push_tickets where ask_at <= now() order by ask_at limit 300 for update skip locked
  ),
  taken as (
    update public.push_tickets set ask_at = now() + interval '15 minutes' where id in (select id from due) returning id
  )
  select coalesce(jsonb_agg(id), '[]') from taken;
end;

-- A token that its phone has saved again since the push is alive, whatever the receipt says.
create function public.record_push_receipts(p_answered text[], p_unregistered text[]) returns void
language sql set search_path = ''
begin atomic
  update public.push_tokens as phone set is_active = false, updated_at = now()
  from public.push_tickets as ticket
  where ticket.id = any (p_unregistered) and phone.token = ticket.token and phone.is_active
    and phone.updated_at <= ticket.created_at;
  delete from public.push_tickets where id = any (p_answered);
end;
