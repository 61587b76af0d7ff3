-- The moderators' side of their tasks. The procedures run with the owner's rights, as the tables are closed.

-- Who looks at their tasks or leaves one, also while they are on hold.
create function public.task_moderator() returns public.profiles language plpgsql set search_path = '' as $$
declare
  person constant public.profiles := public.require_actor(p_on_hold_too => true);
begin
  if not (person.is_moderator or person.is_admin) then perform public.refuse('moderators_only', 'Not moderator', 403); end if;
  return person;
end $$;

create function public.lock_running_task(p_task_id uuid) returns public.moderator_tasks
language plpgsql set search_path = '' as $$
begin
  perform public.require_staff();
  return public.lock_moderator_task(p_task_id, 'PUBLISHED', 'IN_PROGRESS', 'COMPLETED');
end $$;

create function public.moderator_accept_task(p_task_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  task constant public.moderator_tasks := public.lock_running_task(p_task_id);
  taken constant uuid[] := array(select user_id from public.moderator_task_assignments where task_id = task.id);
begin
  if auth.uid() = any (taken) then
    return jsonb_build_object('ok', true);
  elsif not public.is_task_for(task, public.require_actor()) then
    perform public.refuse('task_not_for_you', 'This task is not open to you.', 403);
  elsif task.deadline_at <= now() then
    perform public.refuse('task_over', 'The time for this task is up.', 409);
  elsif cardinality(taken) >= task.max_assignees then
    perform public.refuse('task_full', 'All slots of this task are taken.', 409);
  end if;
  insert into public.moderator_task_assignments (task_id, user_id) values (task.id, auth.uid());
  return jsonb_build_object('ok', true);
end $$;

create function public.moderator_submit_task(p_task_id uuid, p_note text default null, p_meta jsonb default '{}')
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  task constant public.moderator_tasks := public.lock_running_task(p_task_id);
begin
  if task.deadline_at <= now() then perform public.refuse('task_over', 'The time for this task is up.', 409); end if;
  update public.moderator_task_assignments
  set status = 'SUBMITTED', submitted_at = now(), submission_note = left(p_note, 2000), meta = coalesce(p_meta, '{}')
  where task_id = task.id and user_id = auth.uid() and status = 'ACCEPTED';
  if not found then perform public.refuse('task_not_yours', 'You are not working on this task.', 409); end if;
  perform public.log_moderator_decision('tasks', task.id::text, 'submit', task.city_id);
  return jsonb_build_object('ok', true);
end $$;

create function public.moderator_leave_task(p_task_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.task_moderator();
  perform public.lock_moderator_task(p_task_id, 'PUBLISHED', 'IN_PROGRESS', 'COMPLETED');
  delete from public.moderator_task_assignments where task_id = p_task_id and user_id = auth.uid() and status = 'ACCEPTED';
  if not found then perform public.refuse('task_not_yours', 'You are not working on this task.', 409); end if;
  return jsonb_build_object('ok', true);
end $$;

create function public.moderator_list_my_tasks(
  p_filter text default 'AVAILABLE', p_limit integer default 50, p_offset integer default 0
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  person constant public.profiles := public.task_moderator();
begin
  return to_jsonb(array(
    select jsonb_build_object(
      'task_id', task.id, 'assignment_id', mine.id, 'assignment_status', mine.status, 'task_status', task.status,
      'title', title, 'description', description, 'instructions', case mine.status when 'ACCEPTED' then instructions end,
      'city_id', city_id, 'deadline_at', deadline_at, 'duration_hours', duration_hours, 'reward_amount', reward_amount,
      'reward_currency', reward_currency, 'split_equally', split_equally, 'max_assignees', max_assignees,
      'current_assignee_count', taken, 'payout_amount', mine.payout_amount, 'created_at', created_at,
      'published_at', published_at
    )
    from public.moderator_tasks as task
    left join public.moderator_task_assignments as mine on mine.task_id = task.id and mine.user_id = person.id
    cross join lateral (select count(*) as taken from public.moderator_task_assignments where task_id = task.id) as slots
    where case p_filter
      when 'MY_ACTIVE' then mine.status in ('ACCEPTED', 'SUBMITTED')
      when 'MY_COMPLETED' then mine.status in ('PAID', 'REJECTED')
      else mine.id is null and is_running and deadline_at > now() and taken < max_assignees
        and public.is_task_for(task, person)
    end
    order by case when p_filter is distinct from 'MY_COMPLETED' then created_at end, created_at desc, task.id
    limit least(p_limit, 1000) offset p_offset
  ));
end $$;

grant execute on function
  public.moderator_accept_task, public.moderator_submit_task, public.moderator_leave_task, public.moderator_list_my_tasks
to authenticated;
