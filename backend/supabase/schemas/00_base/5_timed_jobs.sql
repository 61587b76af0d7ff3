-- Work that nobody waits for. A job does one batch and answers how many things it dealt with; it is called until it
-- answers 0, each batch in a transaction of its own. An area registers a job below its function:
--   insert into public.timed_jobs (name, every) values ('renew_due_places', '1 hour');
-- A batch must leave nothing of what it counted due, what it could not do included, or it is never done.
create table public.timed_jobs (
  -- A function of this schema without parameters that returns integer, or the folder of an edge function.
  name text primary key,
  runs_in text not null default 'database' check (runs_in in ('database', 'edge')),
  every interval not null check (every > '0')
);
alter table public.timed_jobs enable row level security;

create table public.timed_job_runs (
  id bigint generated always as identity primary key,
  job text not null references public.timed_jobs on delete cascade,
  started_at timestamptz not null default clock_timestamp(),
  last_batch_at timestamptz not null default clock_timestamp(),
  ended_at timestamptz,
  count integer not null default 0,
  error text
);
create index on public.timed_job_runs (job, started_at);
-- This is what keeps two runners off one job.
create unique index on public.timed_job_runs (job) where ended_at is null;
alter table public.timed_job_runs enable row level security;

-- Rows, not a mark on the job: everybody who asks would wait for the lock on that mark.
create table public.timed_job_requests (
  id bigint generated always as identity primary key,
  job text not null references public.timed_jobs on delete cascade
);
create index on public.timed_job_requests (job);
alter table public.timed_job_requests enable row level security;

-- Has a job run within seconds after the caller's transaction, without waiting for its interval.
create function public.run_job_soon(p_job text) returns void language sql set search_path = ''
begin atomic
  insert into public.timed_job_requests (job) values (p_job);
end;

-- A run that has been silent for so long has lost its runner, unless that still holds the run's row: a batch in the
-- database does, however long it takes. An edge function can't.
create function public.job_run_is_silent(p_run public.timed_job_runs) returns boolean language sql set search_path = ''
return p_run.ended_at is null and p_run.last_batch_at < clock_timestamp() - (
  select case runs_in when 'edge' then interval '5 minutes' else interval '30 seconds' end
  from public.timed_jobs where name = p_run.job
);

create view public.due_jobs with (security_invoker = true) as
select job.name, job.runs_in, job.every, latest.started_at as last_started_at
from public.timed_jobs as job
left join public.timed_job_runs as latest on latest.id = (
  select id from public.timed_job_runs as run where run.job = job.name order by started_at desc limit 1
)
where latest.id is null
  or public.job_run_is_silent(latest)
  or latest.ended_at is not null and (
    latest.started_at + job.every <= now() or exists (select from public.timed_job_requests as asked where asked.job = job.name)
  );

-- The three steps of a run, which edge functions take with the secret key. This one answers the run's id, or null while
-- another runner has the job.
create function public.begin_job_run(p_job text) returns bigint language plpgsql set search_path = '' as $$
declare
  run_id bigint;
begin
  update public.timed_job_runs set ended_at = clock_timestamp(), error = 'The runner stopped without ending the run.'
  where id in (
    select id from public.timed_job_runs as run
    where job = p_job and ended_at is null and public.job_run_is_silent(run)
    for update skip locked
  );
  -- Asked first, as the insert would wait for the batch that is under way.
  if exists (select from public.timed_job_runs where job = p_job and ended_at is null) then
    return null;
  end if;
  insert into public.timed_job_runs (job) values (p_job) on conflict do nothing returning id into run_id;
  delete from public.timed_job_requests where job = p_job and run_id is not null;
  return run_id;
end $$;

-- Answers whether to go on. After a minute a job makes room for the others, and comes again.
create function public.count_job_batch(p_run bigint, p_count integer) returns boolean
language plpgsql set search_path = '' as $$
declare
  run public.timed_job_runs;
begin
  update public.timed_job_runs set count = count + coalesce(p_count, 0), last_batch_at = clock_timestamp()
  where id = p_run and ended_at is null
  returning * into run;
  if not found or coalesce(p_count, 0) = 0 then
    return false;
  end if;
  if run.last_batch_at > run.started_at + interval '1 minute' then
    perform public.run_job_soon(run.job);
    return false;
  end if;
  return true;
end $$;

create function public.end_job_run(p_run bigint, p_error text default null) returns void language sql set search_path = ''
begin atomic
  update public.timed_job_runs set ended_at = clock_timestamp(), error = left(p_error, 2000)
  where id = p_run and ended_at is null;
end;

-- Procedures, as only they can commit between batches; for the same reason they can have no search path of their own.
create procedure public.run_job(p_job text, inout run_id bigint default null) language plpgsql as $$
declare
  done integer;
  goes_on boolean;
  failure text;
begin
  run_id := public.begin_job_run(p_job);
  commit;
  if run_id is null then
    return;
  end if;
  loop
    -- Held until the batch is committed or its failure is noted, so that nobody takes the run for dead.
    perform from public.timed_job_runs where id = run_id for update;
    begin
      -- Jobs take turns: one that waits for a row must not keep the others. It comes again with its interval.
      set local lock_timeout = '10s';
      perform set_config('nuvato.timed_job', p_job, true); -- what it tells people needn't wake them
      execute format('select public.%I()', p_job) into done;
      set constraints all immediate; -- a failure at the commit could not be caught
      goes_on := public.count_job_batch(run_id, done);
    exception when others or query_canceled then
      failure := sqlstate || ': ' || sqlerrm;
    end;
    exit when failure is not null or not goes_on;
    commit;
  end loop;
  perform public.end_job_run(run_id, failure);
  commit;
end $$;

-- Two lines run at once. One takes all jobs, one after another. The other takes only those that come every ten minutes or
-- more often, so that a long job never holds up what people wait for.
create procedure public.run_due_jobs(p_only_frequent boolean default false) language plpgsql as $$
declare
  job text;
  run_id bigint;
begin
  foreach job in array array(
    select name from public.due_jobs
    where runs_in = 'database' and (every <= interval '10 minutes' or not p_only_frequent)
    order by last_started_at nulls first, name
  ) loop
    -- The other line may have run it meanwhile.
    if exists (select from public.due_jobs where name = job) then
      call public.run_job(job, run_id);
    end if;
  end loop;
end $$;

-- Jobs that are asked for run up to once a second. What went well tells nothing after a week, and each job's last run stays,
-- as it says when the next is due.
create function public.forget_old_job_runs() returns integer language sql set search_path = ''
begin atomic
  with forgotten as (
    delete from public.timed_job_runs
    where id in (
      select id from public.timed_job_runs as run
      where ended_at < now() - case when error is null then interval '7 days' else interval '90 days' end
        and exists (select from public.timed_job_runs where job = run.job and started_at > run.started_at)
      limit 5000
    )
    returning id
  )
  select count(*)::integer from forgotten;
end;
insert into public.timed_jobs (name, every) values ('forget_old_job_runs', '1 day');
