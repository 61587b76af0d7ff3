-- What people write to support. The support page sends a ticket through `support_ticket_create`; only admins read them.

create table public.support_tickets (
  id uuid primary key default gen_random_uuid(),
  serial bigint not null generated always as identity (start with 1001),
  ticket_code text not null unique generated always as ('NV-' || serial::text) stored,
  status text not null default 'new' check (status in ('new', 'in_progress', 'waiting_user', 'resolved', 'spam')),
  category text not null check (category ~ '^[a-z_]{1,40}$'),
  subject text not null check (length(subject) between 1 and 200),
  message text not null check (length(message) between 1 and 5000),
  name text not null check (length(name) between 1 and 100),
  email text not null check (length(email) <= 254 and email ~ '^[^@,;?&[:space:]]+@[[:alnum:].-]+\.[[:alpha:]]+$'),
  phone text check (length(phone) <= 40),
  user_id uuid references public.profiles on delete cascade,
  city_id text references public.cities,
  from_app boolean not null default false,
  attachment_urls text[] not null default '{}'
    check (cardinality(attachment_urls) <= 5 and length(array_to_string(attachment_urls, '')) <= 5000),
  video_url text check (length(video_url) <= 1000),
  admin_notes text check (length(admin_notes) <= 5000),
  assigned_to uuid references public.profiles on delete set null,
  -- Of itself, as guests write too.
  write_key text unique default public.write_key(),
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);
create index on public.support_tickets (status, created_at desc);
create index on public.support_tickets (user_id);
create index on public.support_tickets (city_id);
create index on public.support_tickets (assigned_to);
select public.keeps_files('public.support_tickets', 'attachment_urls', 'video_url');
alter table public.support_tickets enable row level security;
grant select on public.support_tickets to authenticated;
create policy "Admins read the tickets" on public.support_tickets for select to authenticated
  using ((select public.is_admin()));
alter publication supabase_realtime add table public.support_tickets;

-- Runs with the owner's rights, and for guests: whoever can't sign in needs support most. The account is that of the
-- session. An account sends five tickets a day; guests are counted by their address, ten an hour, as a whole mobile network
-- can have the same one.
create function public.support_ticket_create(
  p_name text, p_email text, p_subject text, p_message text, p_category text default 'general', p_phone text default null,
  p_city_id text default null, p_from_app boolean default false, p_attachment_urls text[] default '{}',
  p_video_url text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  refused constant jsonb := case when auth.uid() is null
    then public.limit_tries('support_ticket', 10, '1 hour', coalesce(public.caller_address(), ''))
    else public.limit_tries('support_ticket', 5, '1 day')
  end;
  code text;
begin
  if refused is not null then
    return refused;
  end if;
  begin
    insert into public.support_tickets (
      name, email, subject, message, category, phone, user_id, city_id, from_app, attachment_urls, video_url
    )
    values (
      trim(p_name), trim(p_email), trim(p_subject), trim(p_message), coalesce(p_category, 'general'),
      nullif(trim(p_phone), ''), auth.uid(), (select id from public.cities where id = p_city_id), p_from_app is true,
      array(select address from unnest(p_attachment_urls) as address where address ~* '^https?://'),
      case when p_video_url ~* '^https?://' then p_video_url end
    )
    on conflict (write_key) do update set updated_at = now() returning ticket_code into code;
  exception when check_violation or not_null_violation then
    return jsonb_build_object('ok', false, 'error', 'ticket_invalid');
  end;
  return jsonb_build_object('ok', true, 'ticket_code', code);
end $$;

-- What waits for an answer comes first, the oldest on top; then the rest, newest first. Both dates are India's days, and
-- both belong to the span.
create function public.list_support_tickets(
  p_status text default null, p_city_id text default null, p_from_date date default null, p_to_date date default null,
  p_search text default null, p_limit integer default 50, p_offset integer default 0
) returns setof jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return query
  select to_jsonb(ticket) || jsonb_build_object('user_code', sender.user_code, 'city_name', city.name)
  from public.support_tickets as ticket
  left join public.profiles as sender on sender.id = ticket.user_id
  left join public.cities as city on city.id = ticket.city_id
  where (p_status is null or ticket.status = p_status) and (p_city_id is null or ticket.city_id = p_city_id)
    and public.india_day(ticket.created_at) between coalesce(p_from_date, '-infinity') and coalesce(p_to_date, 'infinity')
    and (p_search is null or strpos(lower(concat_ws(
      ' ', ticket.subject, ticket.message, ticket.email, ticket.name, sender.user_code, ticket.ticket_code, ticket.id
    )), lower(p_search)) > 0)
  order by case when ticket.status in ('new', 'in_progress') then ticket.created_at end, ticket.created_at desc, ticket.serial desc
  limit least(p_limit, 1000) offset p_offset;
end $$;

-- What is null stays as it is; an empty text empties the notes. A sender with an account is told of a new status.
create function public.update_support_ticket(
  p_id uuid, p_status text default null, p_admin_notes text default null, p_assigned_to uuid default null,
  p_seen_stage text default null
) returns void language plpgsql security definer set search_path = '' as $$
declare
  former_status text;
  ticket public.support_tickets;
begin
  perform public.require_admin();
  select status into former_status from public.support_tickets where id = p_id for update;
  perform public.require_seen(p_seen_stage, former_status);
  update public.support_tickets set
    status = coalesce(p_status, status), admin_notes = nullif(coalesce(p_admin_notes, admin_notes), ''),
    assigned_to = coalesce(p_assigned_to, assigned_to), updated_at = now()
  where id = p_id
  returning * into ticket;
  perform public.refuse(case when not found then 'ticket_not_found' end, 'There is no such ticket.', 404);
  perform public.audit(
    'support', 'ticket_updated', ticket.ticket_code, ticket.user_id, null, jsonb_build_object('status', ticket.status)
  );
  perform public.notify(
    ticket.user_id, 'system', 'support_' || status, title, about, title_hi, about, p_group_key => 'support:' || ticket.id
  )
  from concat_ws(' · ', ticket.ticket_code, ticket.subject) as about, (values
    ('in_progress', 'Support is working on your request', 'सपोर्ट आपके अनुरोध पर काम कर रहा है'),
    ('waiting_user', 'Support needs your reply: see your email', 'सपोर्ट को आपका जवाब चाहिए: अपना ईमेल देखें'),
    ('resolved', 'Your request to support is resolved', 'सपोर्ट ने आपका काम पूरा कर दिया')
  ) as notices (status, title, title_hi)
  where status = ticket.status and status <> former_status;
exception when check_violation then
  perform public.refuse('ticket_invalid', 'Choose a status of the list, and keep the notes below 5,000 characters.');
end $$;

grant execute on function public.support_ticket_create to anon, authenticated;
grant execute on function public.list_support_tickets, public.update_support_ticket to authenticated;
