-- Files that no row names wait here for 30 days; then the edge function `sweep-unused-files` has the upload worker delete
-- them. One that a row names again is "vetoed". Files in the project's own buckets are only counted.
create table public.media_gc_queue (
  id bigint generated always as identity primary key,
  store text not null check (store in ('worker', 'project')),
  bucket text not null,
  path text not null,
  unique (store, bucket, path),
  status text not null default 'pending' check (status in ('pending', 'deleted', 'vetoed', 'failed')),
  queued_at timestamptz not null default now(),
  tried_at timestamptz,
  error text
);
alter table public.media_gc_queue enable row level security;

-- One row. Only the edge function can know of its token, and says so at each run.
create table public.media_gc_sweeper (
  is_the_row boolean primary key default true check (is_the_row),
  grace_days integer not null default 30 check (grace_days >= 0),
  has_token boolean
);
alter table public.media_gc_sweeper enable row level security;
insert into public.media_gc_sweeper default values;

-- An address or a path without its query and its ending, so that a photo and the small copy beside it read the same.
-- (Without a search path of its own, so that it is inlined.)
create function public.file_stem(p_name text) returns text language sql immutable
return regexp_replace(p_name, '(-thumb)?(\.\w+)?([?#].*)?$', '');

create view public.unused_files with (security_invoker) as
with named as materialized (
  select stem, split_part(stem, '/', -1) as name from public.file_addresses, public.file_stem(address) as stem
)
select store, bucket, path
from (
  select store, bucket, path from public.used_file_names where store = 'worker'
  union all
  select 'project', bucket_id, name from storage.objects
) as stored, public.file_stem(path) as own (stem)
-- Speech is a cache, found by what is said. Other letters an address may spell otherwise: in doubt a file stays.
where bucket not in ('speech', 'tts-tours') and path ~ '^[A-Za-z0-9_./-]+$'
  and not exists (
    select from named where named.name = split_part(own.stem, '/', -1) and right(named.stem, length(own.stem)) = own.stem
  );

-- Brings the queue up to date with what rows name now, and answers how many files it has queued.
create function public.queue_unused_files() returns integer language sql set search_path = ''
begin atomic
  delete from public.media_gc_queue as queued
  where store = 'project' and not exists (select from storage.objects where (bucket_id, name) = (queued.bucket, queued.path));

  with unused as materialized (select * from public.unused_files),
  vetoed as (
    update public.media_gc_queue as queued set status = 'vetoed', error = null
    where status in ('pending', 'failed')
      and (store, bucket, path) not in (select store, bucket, path from unused)
  ),
  added as (
    insert into public.media_gc_queue as queued (store, bucket, path) select * from unused
    on conflict (store, bucket, path) do update set status = 'pending', queued_at = now() where queued.status = 'vetoed'
    returning 1
  )
  select count(*)::integer from added;
end;

-- A failed file is tried again after a day.
create view public.files_due_for_deletion with (security_invoker) as
select id, bucket, path from public.media_gc_queue, public.media_gc_sweeper
where store = 'worker' and queued_at + make_interval(days => grace_days) <= now()
  and (status = 'pending' or status = 'failed' and tried_at <= now() - interval '1 day');

-- A batch for the sweeper, checked once more just before it goes. (Only the batch: in a large city the whole queue takes
-- longer than an edge function may wait.)
create function public.next_unused_files(p_has_token boolean) returns jsonb language plpgsql set search_path = '' as $$
declare
  batch bigint[];
  names text[];
begin
  update public.media_gc_sweeper set has_token = p_has_token where is_the_row;
  while p_has_token loop
    batch := array(select id from public.files_due_for_deletion order by id limit 100);
    exit when batch = '{}';
    names := array(select split_part(public.file_stem(path), '/', -1) from public.media_gc_queue where id = any (batch));
    with named as materialized (
      select distinct public.file_stem(address) as stem from public.file_addresses
      where split_part(public.file_stem(address), '/', -1) = any (names)
    )
    update public.media_gc_queue set status = 'vetoed', error = null
    where id = any (batch) and exists (
      select from named, public.file_stem(path) as own
      where split_part(stem, '/', -1) = split_part(own, '/', -1) and right(stem, length(own)) = own
    );
    if exists (select from public.files_due_for_deletion where id = any (batch)) then
      return to_jsonb(array(select due from public.files_due_for_deletion as due where id = any (batch) order by id));
    end if;
  end loop;
  return '[]'::jsonb;
end $$;

create function public.note_swept_file(p_id bigint, p_error text default null) returns void language sql set search_path = ''
begin atomic
  update public.media_gc_queue
  set status = case when p_error is null then 'deleted' else 'failed' end, error = left(p_error, 300), tried_at = now()
  where id = p_id;
end;

insert into public.timed_jobs (name, runs_in, every)
values ('queue_unused_files', 'database', '1 day'), ('sweep-unused-files', 'edge', '1 day');

create function public.media_gc_status() returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  sweeper public.media_gc_sweeper;
begin
  perform public.require_admin();
  select * into sweeper from public.media_gc_sweeper;
  return (
    select jsonb_build_object(
      'grace_days', sweeper.grace_days, 'r2_secret_present', sweeper.has_token,
      'pending_r2', count(*) filter (where status = 'pending' and store = 'worker'),
      'pending_supabase', count(*) filter (where status = 'pending' and store = 'project'),
      'deleted', count(*) filter (where status = 'deleted'),
      'vetoed', count(*) filter (where status = 'vetoed'),
      'failed', count(*) filter (where status = 'failed'),
      'oldest_pending', min(queued_at) filter (where status = 'pending'),
      'next_eligible',
        min(queued_at) filter (where status = 'pending' and store = 'worker') + make_interval(days => sweeper.grace_days),
      'cron', array(
        select jsonb_build_object('name', name, 'active', is_overdue is false)
        from unnest(array['queue_unused_files', 'sweep-unused-files']) as wanted (name) left join public.job_health using (name)
      ),
      'errors', array(
        select jsonb_build_object('n', count(*), 'error', failure.error) from public.media_gc_queue as failure
        where failure.status = 'failed' group by failure.error order by count(*) desc limit 5
      )
    )
    from public.media_gc_queue
  );
end $$;
grant execute on function public.media_gc_status to authenticated;
