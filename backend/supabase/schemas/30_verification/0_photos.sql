-- The photos in the bucket `verification-media` that a request names. `file_right` lets their owner only look at them
-- from then on, and shows them to the moderators of `city_id`; without a city, to admins alone.
create table public.identity_photos (
  id bigint generated always as identity primary key,
  path text not null,
  user_id uuid not null references public.profiles on delete cascade,
  city_id text references public.cities
);
create index on public.identity_photos (path);
create index on public.identity_photos (user_id);
create index on public.identity_photos (city_id);
alter table public.identity_photos enable row level security;

-- Takes a photo into a request of the caller's and answers its address; null unless it lies in the caller's own folder.
create function public.hold_identity_photo(p_url text, p_city_id text) returns text
language plpgsql set search_path = '' as $$
declare
  url constant text := split_part((public.upload_urls(array[trim(p_url)], 'verification-media'))[1], '?', 1);
  photo_path constant text := substring(url from '/verification-media/(.+)$');
begin
  if (storage.foldername(photo_path))[3] is distinct from auth.uid()::text then return null; end if;
  insert into public.identity_photos (path, user_id, city_id) values (photo_path, auth.uid(), p_city_id);
  return url;
end $$;

-- For `file_right`: whether a request names this photo, as far as the caller is its owner or reviews it. Runs with the
-- owner's rights, to which alone the table is open.
create function public.is_held_identity_photo(p_path text) returns boolean
language sql stable security definer set search_path = ''
return exists (
  select from public.identity_photos
  where path = p_path and (user_id = auth.uid() or city_id = public.moderated_city())
);
grant execute on function public.is_held_identity_photo to authenticated;

-- Leaves the photos of a decided request to admins. Their owner still can't change them.
create function public.seal_identity_photos(p_user_id uuid, variadic p_urls text[]) returns void
language sql set search_path = ''
begin atomic
  update public.identity_photos set city_id = null
  where user_id = p_user_id and path = any (array(select substring(url from '/verification-media/(.+)$') from unnest(p_urls) as url));
end;

-- What a phone tells about itself, unless it is no record or too long to be one.
create function public.kept_device_meta(p_meta jsonb) returns jsonb language sql immutable set search_path = ''
return case when jsonb_typeof(p_meta) = 'object' and length(p_meta::text) <= 2000 then p_meta else '{}' end;
