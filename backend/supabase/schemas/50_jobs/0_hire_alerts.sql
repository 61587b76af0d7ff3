-- An employer's call to a worker who is needed at once. The two meet in a hire chat, of which this is one ring.
create table public.hire_urgent_alerts (
  id uuid primary key default gen_random_uuid(),
  conversation_id uuid not null,
  worker_id uuid not null references public.profiles on delete cascade,
  employer_name text check (length(employer_name) <= 200),
  message text check (length(message) <= 1000),
  status text not null default 'ringing' check (status in ('ringing', 'paused', 'accepted', 'rejected', 'expired')),
  attempt_no smallint not null default 1 check (attempt_no between 1 and 3),
  -- When a worker who paused it wants to be called.
  callback_at timestamptz,
  delivered_at timestamptz,
  seen_at timestamptz,
  created_at timestamptz not null default now()
);
create index on public.hire_urgent_alerts (worker_id, status);
create index on public.hire_urgent_alerts (conversation_id, created_at);
alter table public.hire_urgent_alerts enable row level security;

-- The three have the owner's rights: a worker answers an alert, but changes nothing else about it.

create function public.hire_get_pending_urgent_alerts() returns jsonb
language sql security definer set search_path = ''
begin atomic
  update public.hire_urgent_alerts set delivered_at = now()
  where worker_id = auth.uid() and status = 'ringing' and delivered_at is null;
  select jsonb_build_object('ok', true, 'alerts', coalesce(jsonb_agg(to_jsonb(alert) order by created_at), '[]'))
  from public.hire_urgent_alerts as alert
  where worker_id = auth.uid() and status in ('ringing', 'paused');
end;

create function public.hire_mark_urgent_seen(p_alert_id uuid) returns void
language sql security definer set search_path = ''
begin atomic
  update public.hire_urgent_alerts set seen_at = now()
  where id = p_alert_id and worker_id = auth.uid() and seen_at is null;
end;

create function public.hire_respond_urgent_alert(p_alert_id uuid, p_action text, p_callback_at timestamptz default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  answer text := case p_action when 'accept' then 'accepted' when 'reject' then 'rejected' when 'pause' then 'paused' end;
begin
  perform public.require_actor();
  if answer is null then
    return jsonb_build_object('ok', false, 'error', 'invalid_action');
  end if;
  update public.hire_urgent_alerts
  set status = answer, callback_at = case answer when 'paused' then p_callback_at end
  where id = p_alert_id and worker_id = auth.uid() and status in ('ringing', 'paused');
  if not found then
    return jsonb_build_object('ok', false, 'error', 'not_pending');
  end if;
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

grant execute on function public.hire_get_pending_urgent_alerts, public.hire_mark_urgent_seen,
  public.hire_respond_urgent_alert to authenticated;
