insert into public.app_config (key, value, description) values (
  'upload_addresses', '[]',
  'How the addresses of uploaded files begin, up to the bucket: the upload worker''s and the storage''s. * is a number.'
);

-- Of what a phone names as its uploads, the addresses that lie in a bucket of our own stores, in their order; with
-- `p_own` only those in the caller's folder. A picture on another host could be changed after it was approved, and
-- would tell that host who looks at it.
create function public.upload_urls(p_named text[], p_bucket text, p_own boolean default false) returns text[]
language sql stable set search_path = ''
return array(
  select url from unnest(p_named) with ordinality as named (url, nth)
  where length(url) <= 1000 and (not p_own or strpos(url, '/' || auth.uid() || '/') > 0) and exists (
    select from public.app_config, jsonb_array_elements_text(value) as store
    where key = 'upload_addresses' and url ~ (
      '^' || replace(regexp_replace(rtrim(store, '/'), '[^\w*]', '\\\&', 'g'), '*', '\d+')
      || '/' || p_bucket || '(/[\w-][\w.-]*)+(\?[\w=&-]*)?$'
    )
  )
  order by nth
);

-- Keeps foreign files out of columns that phones write themselves: its arguments are a bucket and the columns. Each new
-- address must lie in the writer's own folder. Runs with the owner's rights, to check.
create function public.take_own_files() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  given constant text[] := array(
    select address #>> '{}' from unnest(tg_argv[1:]) as kept, jsonb_path_query(to_jsonb(new) -> kept, '$[*]') as address
    where address <> 'null' and not coalesce(to_jsonb(old) -> kept @> address, false)
  );
begin
  perform public.refuse(
    case when public.upload_urls(given, tg_argv[0], true) <> given then 'attachment_refused' end,
    'Only files that you have uploaded here can be used.'
  );
  return new;
end $$;
-- (The picture of a Google account comes with the sign-up, which no phone writes.)
create trigger take_own_files before update of avatar_url on public.profiles
  for each row when (current_user = 'authenticated') execute function public.take_own_files('profile-photos', 'avatar_url');
