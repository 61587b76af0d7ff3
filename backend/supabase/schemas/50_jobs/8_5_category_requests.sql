-- A role that somebody misses in the catalogue. Votes only inform the admin, who decides.
create table public.job_category_requests (
  id uuid primary key default gen_random_uuid(),
  requester_id uuid references public.profiles on delete set null,
  city_id text not null references public.cities,
  action text not null default 'add' check (action in ('add', 'remove')),
  category_group text not null check (length(category_group) between 1 and 100),
  role text not null check (length(role) between 2 and 120),
  reason text check (length(reason) <= 1000),
  status text not null default 'pending' check (status in ('pending', 'approved', 'rejected')),
  decision_reason text check (length(decision_reason) <= 1000),
  decided_by uuid references public.profiles on delete set null,
  decided_at timestamptz,
  write_key text default public.write_key(),
  unique (requester_id, write_key),
  created_at timestamptz not null default now()
);
create unique index on public.job_category_requests (city_id, action, category_group, lower(role)) where status = 'pending';
create index on public.job_category_requests (city_id, created_at);
create index on public.job_category_requests (requester_id, created_at);
create index on public.job_category_requests (decided_by);
alter table public.job_category_requests enable row level security;
grant select on public.job_category_requests to authenticated;
create policy "People see their own requests, admins all" on public.job_category_requests for select to authenticated
  using (requester_id = (select auth.uid()) or (select public.is_admin()));

create table public.job_category_votes (
  request_id uuid not null references public.job_category_requests on delete cascade,
  voter_id uuid not null references public.profiles on delete cascade,
  vote text not null check (vote in ('approve', 'reject')),
  vote_weight numeric(3, 1) not null,
  created_at timestamptz not null default now(),
  primary key (request_id, voter_id)
);
create index on public.job_category_votes (voter_id);
alter table public.job_category_votes enable row level security;
grant select on public.job_category_votes to authenticated;
create policy "People see their own votes, admins all" on public.job_category_votes for select to authenticated
  using (voter_id = (select auth.uid()) or (select public.is_admin()));

create function public.job_v2_get_category_requests(
  p_city_id text default null, p_status text default null, p_limit integer default 50, p_id uuid default null,
  p_offset integer default 0
) returns jsonb language sql stable set search_path = ''
return (
  select coalesce(jsonb_agg(listed), '[]') from (
    select request.*,
      (select count(*) from public.job_category_votes where request_id = request.id and vote = 'approve') as votes_approve,
      (select count(*) from public.job_category_votes where request_id = request.id and vote = 'reject') as votes_reject
    from public.job_category_requests as request
    where (p_city_id is null or city_id = p_city_id) and (p_status is null or status = p_status)
      and (p_id is null or id = p_id)
    order by created_at, id limit greatest(p_limit, 0) offset p_offset
  ) as listed
);

-- The rest run with the owner's rights, as no phone writes the tables.
create function public.job_v2_submit_category_request(
  p_city_id text, p_action text, p_category_group text, p_role text, p_reason text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  request_id uuid;
begin
  perform pg_advisory_xact_lock(hashtextextended('job_category_requests:' || (public.require_job_actor()).id, 0));
  select id into request_id from public.job_category_requests where requester_id = auth.uid() and write_key = public.write_key();
  if found then
    return jsonb_build_object('ok', true, 'request_id', request_id);
  end if;
  perform public.refuse(case
    when (
      select count(*) from public.job_category_requests where requester_id = auth.uid() and created_at >= public.india_day_start()
    ) >= 3 then 'daily_request_limit'
    when p_action = 'add' and exists (
      select from public.job_categories_v2
      where is_active and (is_global or city_id = p_city_id) and category_group = p_category_group
        and lower(trim(p_role)) in (lower(role), label_hi)
    ) then 'duplicate_request'
  end);
  insert into public.job_category_requests (requester_id, city_id, action, category_group, role, reason)
  values (auth.uid(), p_city_id, p_action, p_category_group, trim(p_role), p_reason)
  on conflict do nothing returning id into request_id;
  perform public.refuse(case when request_id is null then 'duplicate_request' end);
  return jsonb_build_object('ok', true, 'request_id', request_id);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.job_v2_vote_category_request(p_request_id uuid, p_vote text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  person public.profiles;
  request public.job_category_requests;
begin
  person := public.require_job_actor(1);
  select * into request from public.job_category_requests where id = p_request_id;
  perform public.refuse(case
    when request.id is null then 'request_not_found'
    when coalesce(p_vote, '') not in ('approve', 'reject') then 'invalid_vote'
    when request.status <> 'pending' then 'already_decided'
    when request.requester_id = person.id then 'cannot_review_own'
  end);
  insert into public.job_category_votes (request_id, voter_id, vote, vote_weight)
  values (request.id, person.id, p_vote, public.vote_power(person, person.home_city_id = request.city_id)) on conflict do nothing;
  perform public.refuse(case when not found then 'already_voted' end);
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- An approved role is added for every city. Refusals are raised.
create function public.job_v2_admin_decide_category_request(p_request_id uuid, p_decision text, p_reason text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  approves constant boolean := p_decision = 'approved';
  request public.job_category_requests;
begin
  perform public.require_admin();
  select * into request from public.job_category_requests where id = p_request_id for update;
  perform public.refuse(case
    when request.id is null then 'request_not_found'
    when coalesce(p_decision, '') not in ('approved', 'rejected') then 'invalid_decision'
    when request.status <> 'pending' then 'already_decided'
  end);
  update public.job_category_requests
  set status = p_decision, decision_reason = p_reason, decided_by = auth.uid(), decided_at = now() where id = request.id;
  if approves then
    perform public.job_put_category(request.category_group, request.role, 'request', p_is_active => request.action = 'add');
  end if;
  perform public.audit(
    'jobs', 'category_request_' || p_decision, request.id::text, request.requester_id, p_reason,
    jsonb_build_object('target_type', 'category_request', 'role', request.role)
  );
  if request.requester_id is not null then
    perform public.notify(
      request.requester_id, 'jobs', 'job_category_' || p_decision,
      case when approves then 'Your suggestion was accepted' else 'Your suggestion was not accepted' end, request.role,
      case when approves then 'आपका सुझाव मान लिया गया' else 'आपका सुझाव नहीं माना गया' end, request.role, public.job_link('/jobs'),
      p_awaited => true
    );
  end if;
  return jsonb_build_object('ok', true, 'status', p_decision);
end $$;

create function public.job_v3_promote_category_request(p_request_id uuid) returns jsonb language sql set search_path = ''
return public.job_v2_admin_decide_category_request(p_request_id, 'approved');

grant execute on function public.job_v2_get_category_requests, public.job_v2_submit_category_request,
  public.job_v2_vote_category_request, public.job_v2_admin_decide_category_request, public.job_v3_promote_category_request
  to authenticated;
