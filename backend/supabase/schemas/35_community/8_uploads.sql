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
