-- What people write below others' things, for all to read. The trigger limits how often one person does it in a day, and
-- keeps out the links of accounts that nobody has confirmed. Its arguments are what is counted, the most of it, and the
-- columns with words. What the app writes itself has no author here.
create function public.take_public_words() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  words constant text := (
    select string_agg(to_jsonb(new) ->> word_column, ' | ') from unnest(tg_argv[2:]) as word_column
  );
begin
  if auth.uid() is null then return new; end if;
  perform public.limit_day(tg_argv[0], tg_argv[1]::integer);
  perform public.refuse('link_needs_level', 'Confirm your mobile number first, then you can share links.', 403)
  where (public.has_contact(public.without_contacts(words)) or words ~* '\m(wa|t|m)\.me\M') and exists (
    select from public.profiles where id = auth.uid() and verification_level = 0 and not (is_admin or is_moderator)
  );
  return new;
end $$;
