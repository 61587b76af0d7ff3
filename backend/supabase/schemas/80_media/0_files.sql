-- The project's own buckets, where uploads go while the upload worker can't be reached. Both keep the same rules: the table
-- is a copy of src/constants/buckets.ts, and whose a file is the worker asks here.
insert into storage.buckets (id, name, public, file_size_limit, allowed_mime_types)
select id, id, public, megabytes * 1048576, string_to_array(types, ' ')
from (values
  ('avatars', true, 5, 'image/jpeg image/png image/heic'),
  ('city-news-media', true, 10,
    'image/jpeg image/png image/webp image/gif video/mp4 video/quicktime video/webm application/pdf'),
  ('event-photos', true, 30, 'image/jpeg image/png image/webp image/gif video/mp4 video/quicktime video/webm'),
  ('hire-chat-media', false, 5, 'application/pdf image/jpeg image/png image/heic video/mp4 video/quicktime'),
  ('job-documents', false, 30, 'image/jpeg image/png application/pdf'),
  ('marketplace-photos', true, 10, 'image/jpeg image/png image/webp video/mp4 video/quicktime application/pdf'),
  ('profile-photos', true, 10, 'image/jpeg image/png image/webp image/heic'),
  ('rental-evidence', true, 5, 'image/jpeg image/png image/webp'),
  ('rental-photos', true, 5, 'image/jpeg image/png image/webp'),
  ('verification-media', false, 10, 'image/jpeg image/png image/webp application/pdf'),
  ('discover-photos', true, 30,
    'image/jpeg image/png image/webp image/gif image/heic image/heif video/mp4 video/quicktime video/webm'),
  ('offer-media', true, 5, 'image/jpeg image/png image/webp image/heic image/heif')
) as bucket (id, public, megabytes, types);

-- What the caller may do with a file: 'own' is everything, 'add' only to put a new one there, 'see' only to look at it.
-- A file belongs to the person whose id one folder of its path bears.
create function public.file_right(p_bucket text, p_path text) returns text language sql stable set search_path = ''
return (
  select case
    when folders[
      case
        when p_bucket = 'city-news-media' then 2 -- city / person / post
        when p_bucket = 'verification-media' then 3 -- what for / which picture / person
        when p_bucket = 'rental-photos' and folders[1] = 'handover' then 3 -- handover / request / person
        when p_bucket in ('offer-media', 'speech') then null -- the operators' own
        else 1
      end
    ] = auth.uid()::text then 'own'
    when public.is_admin() then 'own'
    when p_bucket = 'rental-evidence' and folders[1] = 'disputes' then 'add' -- both sides of a dispute share a folder
    when p_bucket in ('verification-media', 'job-documents') and public.is_moderator() then 'see'
  end
  from (select storage.foldername(p_path) as folders) as place
  where auth.uid() is not null
);
grant execute on function public.file_right to authenticated;

create policy "People see their own files, moderators the proofs" on storage.objects for select to authenticated
  using (public.file_right(bucket_id, name) in ('own', 'see'));
create policy "People add files to their own folder" on storage.objects for insert to authenticated
  with check (public.file_right(bucket_id, name) in ('own', 'add'));
create policy "People replace their own files" on storage.objects for update to authenticated
  using (public.file_right(bucket_id, name) = 'own') with check (public.file_right(bucket_id, name) = 'own');
create policy "People delete their own files" on storage.objects for delete to authenticated
  using (public.file_right(bucket_id, name) = 'own');
