-- One-off jobs that admins set for moderators. The tables are closed, and the procedures run with the owner's rights.
create table public.moderator_tasks (
  id uuid primary key default gen_random_uuid(),
  title text not null check (length(title) between 1 and 200),
  description text check (length(description) <= 4000),
  instructions text check (length(instructions) <= 4000),
  -- Empty for every city.
  city_id text references public.cities,
  -- The one moderator it is meant for. No foreign key: when that account goes, the task must not open to everybody.
  target_user_id uuid,
  status text not null default 'DRAFT'
    check (status in ('DRAFT', 'PUBLISHED', 'IN_PROGRESS', 'COMPLETED', 'PAID', 'CANCELLED', 'EXPIRED')),
  is_running boolean not null generated always as (status in ('PUBLISHED', 'IN_PROGRESS', 'COMPLETED')) stored,
  deadline_at timestamptz not null,
  duration_hours numeric check (duration_hours > 0),
  reward_currency text not null check (reward_currency in ('NC', 'MONEY')),
  reward_amount bigint not null check (reward_amount > 0),
  max_assignees integer not null check (max_assignees between 1 and 10000),
  split_equally boolean not null,
  escrow_funded boolean not null generated always as (published_at is not null) stored,
  escrow_refunded boolean not null default false,
  meta jsonb not null default '{}' check (length(meta::text) <= 4000),
  created_at timestamptz not null default now(),
  published_at timestamptz
);
create index on public.moderator_tasks (city_id, created_at);
create index on public.moderator_tasks (deadline_at) where is_running;
alter table public.moderator_tasks enable row level security;

-- A row takes a slot. Who leaves has none.
create table public.moderator_task_assignments (
  id uuid primary key default gen_random_uuid(),
  task_id uuid not null references public.moderator_tasks on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  unique (task_id, user_id),
  status text not null default 'ACCEPTED' check (status in ('ACCEPTED', 'SUBMITTED', 'PAID', 'REJECTED')),
  accepted_at timestamptz not null default now(),
  submitted_at timestamptz,
  submission_note text check (length(submission_note) <= 2000),
  meta jsonb not null default '{}' check (length(meta::text) <= 4000),
  payout_amount bigint not null default 0
);
create index on public.moderator_task_assignments (user_id);
alter table public.moderator_task_assignments enable row level security;

-- A running task's status follows from its assignments. Runs with the owner's rights, as the deletion of an account
-- reaches it too.
create function public.follow_assignments() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  update public.moderator_tasks as task set status = (
    select case when count(*) = 0 then 'PUBLISHED' when bool_and(status = 'SUBMITTED') then 'COMPLETED' else 'IN_PROGRESS' end
    from public.moderator_task_assignments where task_id = task.id
  )
  where id = coalesce(new.task_id, old.task_id) and is_running;
  return null;
end $$;
create trigger follow_assignments after insert or delete or update of status on public.moderator_task_assignments
  for each row execute function public.follow_assignments();

create function public.lock_moderator_task(p_task_id uuid, variadic p_statuses text[]) returns public.moderator_tasks
language plpgsql set search_path = '' as $$
declare
  task public.moderator_tasks;
begin
  select * into task from public.moderator_tasks where id = p_task_id for update;
  perform public.require_task_status(task.status, variadic p_statuses);
  return task;
end $$;

create function public.is_task_for(p_task public.moderator_tasks, p_person public.profiles) returns boolean
language sql immutable set search_path = ''
return p_person.is_moderator and coalesce(
  p_task.target_user_id = p_person.id, p_task.city_id is null or p_task.city_id = p_person.moderator_city_id, false
);

-- Ends a task. Only 'PAID' pays: those who have submitted, in shares that are rounded down.
create function public.end_moderator_task(p_task public.moderator_tasks, p_status text, p_note text) returns jsonb
language plpgsql set search_path = '' as $$
declare
  paid constant uuid[] := array(
    select user_id from public.moderator_task_assignments
    where task_id = p_task.id and status = 'SUBMITTED' and p_status = 'PAID'
  );
  share constant bigint := p_task.reward_amount / case when p_task.split_equally then greatest(cardinality(paid), 1) else 1 end;
  refunded constant bigint := public.empty_escrow(
    'moderator_tasks', p_task.id, p_task.reward_currency, p_task.title,
    (select coalesce(jsonb_object_agg(person, share), '{}') from unnest(paid) as person)
  );
begin
  update public.moderator_tasks set status = p_status, escrow_refunded = escrow_refunded or refunded > 0 where id = p_task.id;
  perform public.notify_many(
    array(
      select user_id from public.moderator_task_assignments
      where task_id = p_task.id and status <> 'REJECTED' and user_id <> all (paid)
    ),
    'admin', 'task_ended', 'A task of yours has ended without pay', p_task.title,
    'आपका एक टास्क बिना भुगतान के बंद हो गया', p_task.title,
    '{"screen": "Profile"}' -- where the moderator centre is
  );
  update public.moderator_task_assignments set
    status = case when user_id = any (paid) then 'PAID' else 'REJECTED' end,
    payout_amount = case when user_id = any (paid) then share else 0 end
  where task_id = p_task.id;
  perform public.audit('tasks', 'task_' || lower(p_status), p_task.id::text, p_reason => p_note);
  return jsonb_build_object('ok', true, 'total_paid', share * cardinality(paid), 'refunded', refunded);
end $$;

create function public.admin_create_moderator_task(
  p_title text, p_deadline_at timestamptz, p_reward_amount numeric, p_description text default null,
  p_instructions text default null, p_city_id text default null, p_target_user_id uuid default null,
  p_duration_hours numeric default null, p_reward_currency text default 'NC', p_max_assignees integer default 1,
  p_split_equally boolean default true, p_meta jsonb default '{}'
) returns uuid language plpgsql security definer set search_path = '' as $$
declare
  task_id uuid;
begin
  perform public.require_admin();
  perform public.check_task_form(p_title, p_deadline_at, p_city_id, p_reward_amount, true);
  if p_target_user_id is not null and not exists (select from public.profiles where id = p_target_user_id and is_moderator) then
    perform public.refuse('person_not_moderator', 'That person is not a moderator.');
  end if;
  insert into public.moderator_tasks (
    title, description, instructions, city_id, target_user_id, deadline_at, duration_hours, reward_currency, reward_amount,
    max_assignees, split_equally, meta
  )
  values (
    trim(p_title), p_description, p_instructions, p_city_id, p_target_user_id, p_deadline_at, p_duration_hours,
    p_reward_currency, p_reward_amount, p_max_assignees, p_split_equally, p_meta
  )
  returning id into task_id;
  return task_id;
exception when check_violation or not_null_violation then
  perform public.refuse('task_form_invalid', 'One of the entries is too long or out of range.');
  return null;
end $$;

create function public.admin_publish_moderator_task(p_task_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  task public.moderator_tasks;
begin
  perform public.require_admin();
  task := public.lock_moderator_task(p_task_id, 'DRAFT');
  if task.deadline_at <= now() then perform public.refuse('task_end_past', 'The end must lie in the future.'); end if;
  perform public.fill_escrow(
    'moderator_tasks', task.id, task.reward_currency,
    task.reward_amount * case when task.split_equally then 1 else task.max_assignees end
  );
  update public.moderator_tasks set status = 'PUBLISHED', published_at = now() where id = task.id;
  perform public.notify_many(
    array(select id from public.profiles as person where is_moderator and public.is_task_for(task, person)),
    'admin', 'moderator_task_published', 'A new task for moderators', task.title, 'मॉडरेटर के लिए नया टास्क', task.title,
    '{"screen": "Profile"}' -- where the moderator centre is
  );
  perform public.audit('tasks', 'task_published', task.id::text);
  return jsonb_build_object('ok', true);
end $$;

create function public.admin_verify_moderator_task(p_task_id uuid, p_note text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  task public.moderator_tasks;
begin
  perform public.require_admin();
  task := public.lock_moderator_task(p_task_id, 'IN_PROGRESS', 'COMPLETED');
  if not exists (select from public.moderator_task_assignments where task_id = task.id and status = 'SUBMITTED') then
    perform public.refuse('task_not_submitted', 'Nobody has submitted this task yet.', 409);
  end if;
  perform public.refuse_own_matter(exists (
    select from public.moderator_task_assignments where task_id = task.id and user_id = auth.uid()
  ));
  return public.end_moderator_task(task, 'PAID', p_note);
end $$;

create function public.admin_cancel_moderator_task(p_task_id uuid, p_note text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  task public.moderator_tasks;
begin
  perform public.require_admin();
  task := public.lock_moderator_task(p_task_id, 'DRAFT', 'PUBLISHED', 'IN_PROGRESS', 'COMPLETED', 'EXPIRED');
  return public.end_moderator_task(task, 'CANCELLED', p_note);
end $$;

-- What somebody has submitted waits for an admin, however long that takes.
create function public.expire_moderator_tasks() returns integer language plpgsql set search_path = '' as $$
declare
  task public.moderator_tasks;
  ended integer := 0;
begin
  for task in
    select * from public.moderator_tasks as due
    where is_running and deadline_at <= now()
      and not exists (select from public.moderator_task_assignments where task_id = due.id and status = 'SUBMITTED')
    limit 100 for update skip locked
  loop
    perform public.end_moderator_task(task, 'EXPIRED', null);
    ended := ended + 1;
  end loop;
  return ended;
end $$;
insert into public.timed_jobs (name, every) values ('expire_moderator_tasks', '1 hour');

-- Those whose work waits to be checked come first, the oldest on top.
create function public.admin_list_moderator_tasks(
  p_city_id text default null, p_status text default null, p_newest_first boolean default true,
  p_limit integer default 50, p_offset integer default 0, p_id uuid default null
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select task from public.moderator_tasks as task
    where (p_city_id is null or city_id = p_city_id) and status = coalesce(p_status, status)
      and (p_id is null or id = p_id)
    order by
      case when not p_newest_first then created_at end,
      case when is_running then (
        select min(submitted_at) from public.moderator_task_assignments where task_id = task.id and status = 'SUBMITTED'
      ) end,
      created_at desc, id
    limit least(p_limit, 1000) offset p_offset
  ));
end $$;

create function public.admin_list_task_assignments(p_task_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select jsonb_build_object(
      'assignment_id', held.id, 'user_id', user_id, 'full_name', full_name, 'assignment_status', status,
      'accepted_at', accepted_at, 'submitted_at', submitted_at, 'submission_note', submission_note,
      'payout_amount', payout_amount
    )
    from public.moderator_task_assignments as held join public.profiles as person on person.id = user_id
    where task_id = p_task_id order by accepted_at, held.id
  ));
end $$;

grant execute on function
  public.admin_create_moderator_task, public.admin_publish_moderator_task, public.admin_verify_moderator_task,
  public.admin_cancel_moderator_task, public.admin_list_moderator_tasks, public.admin_list_task_assignments
to authenticated;
