-- The files in the folders of deleted accounts, until the edge function `delete-left-files` has dealt with them.
create table public.left_files (
  id bigint generated always as identity primary key,
  folder uuid not null,
  store text not null,
  bucket text not null,
  path text not null
);
alter table public.left_files enable row level security;

-- Runs with the owner's rights, as the sign-in service deletes accounts too.
create function public.note_left_files() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  insert into public.left_files (folder, store, bucket, path)
  select old.id, store, bucket, path from public.used_file_names
  where uploader_id = old.id and old.id::text = any (storage.foldername(path))
  union all
  select old.id, 'project', bucket_id, name from storage.objects where strpos(name, old.id || '/') > 0;
  if found then
    perform public.run_job_soon('delete-left-files');
  end if;
  return old;
end $$;
create trigger note_left_files before delete on public.profiles for each row execute function public.note_left_files();

-- A batch of them, identity papers first, and the addresses in their folders that some row still names. All that are
-- stored are searched for each folder, which must end within the platform's eight seconds also in a large city.
create function public.next_left_files() returns jsonb language sql stable set search_path = ''
begin atomic
  with next as (
    select * from public.left_files order by bucket not in ('verification-media', 'job-documents'), id limit 100
  ), batch as (
    select * from next where folder in (
      select folder from next
      group by folder order by bool_and(bucket not in ('verification-media', 'job-documents')), min(id) limit 10
    )
  )
  select jsonb_build_object(
    'files', coalesce(jsonb_agg(batch), '[]'),
    'in_use', case when count(*) = 0 then '{}' else array(
      select address from public.file_addresses where address like any (array(select distinct '%' || folder || '/%' from batch))
    ) end
  )
  from batch;
end;

create function public.forget_left_files(p_ids bigint[]) returns void language sql set search_path = ''
begin atomic
  delete from public.left_files where id = any (p_ids);
end;

insert into public.timed_jobs (name, runs_in, every) values ('delete-left-files', 'edge', '1 hour');
