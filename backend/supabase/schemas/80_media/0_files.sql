-- The photos that a handover, a dispute or a report names. Nobody deletes them any more, neither who took them nor an admin
-- who is the accused: they can only be looked at.
create table public.held_proofs (
  bucket text not null,
  path text not null,
  primary key (bucket, path)
);
alter table public.held_proofs enable row level security;

-- Its arguments are the columns with addresses. Runs with the owner's rights, as nobody else writes the table.
create function public.hold_proofs() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  insert into public.held_proofs (bucket, path)
  select id, split_part(split_part(address #>> '{}', '/' || id || '/', 2), '?', 1)
  from unnest(tg_argv) as named, jsonb_path_query(to_jsonb(new) -> named, '$[*]') as address
  join storage.buckets on strpos(address #>> '{}', '/' || id || '/') > 0
  on conflict do nothing;
  return null;
end $$;
create trigger hold_proofs after insert on public.rental_handover_photos
  for each row execute function public.hold_proofs('photo_url');
create trigger hold_proofs after insert or update of evidence_urls, response_evidence_urls on public.rental_disputes
  for each row execute function public.hold_proofs('evidence_urls', 'response_evidence_urls');
create trigger hold_proofs after insert or update of evidence_urls, response_evidence_urls on public.marketplace_disputes
  for each row execute function public.hold_proofs('evidence_urls', 'response_evidence_urls');
create trigger hold_proofs after insert or update of evidence_urls on public.job_reports_v2
  for each row execute function public.hold_proofs('evidence_urls');

create function public.is_held_proof(p_bucket text, p_path text) returns boolean
language sql stable security definer set search_path = ''
return exists (select from public.held_proofs where bucket = p_bucket and path = p_path);
grant execute on function public.is_held_proof to authenticated;

-- What the caller may do with a file: 'own' is everything, 'add' only to put a new one there, 'see' only to look at it.
-- A file belongs to the person whose id one folder of its path bears. Who is banned only looks; who is deleted, or
-- gone while the token still lasts, has no right at all. Who is on hold still adds proofs of a running deal: whether a
-- file may be used is asked where it is.
create function public.file_right(p_bucket text, p_path text) returns text language sql stable set search_path = ''
return (
  select case
    when auth.role() = 'service_role' then 'own'
    when p_bucket = 'chat-voice' then case -- module / thread
      when cardinality(folders) = 2 and public.may_act(p_on_hold_too => true) and public.may_send_voice(folders[1], folders[2]) then 'add'
    end
    when p_bucket = 'verification-media' and not public.is_admin() and public.is_held_identity_photo(p_path) then 'see'
    when auth.role() = 'authenticated' and public.is_held_proof(p_bucket, p_path) and (
      public.is_admin() or auth.uid()::text = any (folders)
    ) then 'see'
    when folders[
      case
        when p_bucket = 'city-news-media' then 2 -- city / person / post
        when p_bucket = 'verification-media' then 3 -- what for / which picture / person
        when p_bucket = 'rental-photos' and folders[1] = 'handover' then 3 -- handover / request / person
        when p_bucket in ('offer-media', 'speech', 'tts-tours') then null -- the operators' own
        else 1
      end
    ] = auth.uid()::text then case when public.may_act(p_on_hold_too => true) then 'own' else 'see' end
    when not public.may_act(p_on_hold_too => true) or p_bucket = 'voice-listings' then null
    when public.is_admin() then 'own'
    when p_bucket = 'rental-evidence' and folders[1] = 'disputes' then -- its two sides share a folder
      case when public.may_add_dispute_proof(folders[2]) then 'add' end
    when p_bucket = 'job-documents' and exists ( -- moderators read only the reports that they may judge
      select from public.job_reports_v2, unnest(evidence_urls) as url
      where split_part(split_part(url, '?', 1), 'job-documents/', 2) = p_path
    ) then 'see'
  end
  from (select storage.foldername(p_path) as folders) as place
  where auth.role() = 'service_role' or exists (select from public.my_profile where not is_deleted)
);
grant execute on function public.file_right to authenticated;

-- A name never gets other content, not after its file was deleted either: a photo that was approved stays what it was.
-- The upload worker notes a name before it stores the file, the project's own buckets when they delete one.
create table public.used_file_names (
  store text not null check (store in ('worker', 'project')),
  bucket text not null check (length(bucket) <= 100),
  path text not null check (octet_length(path) <= 1024),
  uploader_id uuid references public.profiles on delete set null,
  sha256 text check (length(sha256) = 64),
  primary key (store, bucket, path)
);
create index on public.used_file_names (uploader_id);
alter table public.used_file_names enable row level security;

-- For the upload worker: whether the caller may store these bytes under this name. The same again is fine, as an answer
-- can get lost. This and the next two run with the owner's rights, to which alone the names are open.
create function public.claim_file_name(p_bucket text, p_path text, p_sha256 text) returns text
language plpgsql security definer set search_path = '' as $$
begin
  if coalesce(public.file_right(p_bucket, p_path), '') not in ('own', 'add') then
    return 'denied';
  end if;
  insert into public.used_file_names as used (store, bucket, path, uploader_id, sha256)
  values ('worker', p_bucket, p_path, auth.uid(), p_sha256)
  on conflict (store, bucket, path) do update set sha256 = excluded.sha256
  where used.sha256 = excluded.sha256 and used.uploader_id = excluded.uploader_id;
  return case when found then 'granted' else 'taken' end;
end $$;

create function public.file_was_deleted(p_bucket text, p_path text) returns boolean
language sql stable security definer set search_path = ''
return exists (select from public.used_file_names where (store, bucket, path) = ('project', p_bucket, p_path));
grant execute on function public.claim_file_name, public.file_was_deleted to authenticated;

create function public.note_deleted_file() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  insert into public.used_file_names (store, bucket, path) values ('project', old.bucket_id, old.name)
  on conflict do nothing;
  return null;
end $$;
create trigger note_deleted_file after delete on storage.objects for each row execute function public.note_deleted_file();

create policy "People see their own files, moderators the proofs" on storage.objects for select to authenticated
  using (public.file_right(bucket_id, name) in ('own', 'see'));
create policy "People add files to their own folder" on storage.objects for insert to authenticated
  with check (public.file_right(bucket_id, name) in ('own', 'add') and not public.file_was_deleted(bucket_id, name));
create policy "People delete their own files" on storage.objects for delete to authenticated
  using (public.file_right(bucket_id, name) = 'own');
