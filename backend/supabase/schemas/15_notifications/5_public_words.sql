-- Stands below every table with words that strangers read. It names the author's column, how many rows one person adds in a
-- day, and the columns with words. Without a number their module counts and lists them; with one nobody reads them over a block.
create function public.keeps_words(p_table regclass, p_author name, p_a_day integer, variadic p_columns text[]) returns void
language plpgsql set search_path = '' as $$
begin
  execute format(
    'create trigger take_words before insert or update of %1$s on %2$s for each row execute function public.take_words(%3$L, %1$s)',
    array_to_string(p_columns, ', '), p_table, coalesce(p_a_day::text, '')
  );
  if p_a_day is not null then
    execute format(
      'create policy "Nobody reads who is blocked or gone" on %s as restrictive for select
        using ((%I in (select person_id from public.unmet_people)) is not true)',
      p_table, p_author
    );
  end if;
end $$;

-- A title also stands in notices to strangers, and a message goes to one, so they hold neither a way out of the app nor the
-- operator's name. (The letter before it lets a job be called "Support".) Links wait for a confirmed number. Staff may all.
create function public.take_words() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  stored constant jsonb := to_jsonb(new);
  words constant text := (select string_agg(stored ->> word_column, ' | ') from unnest(tg_argv[1:]) as word_column);
  pushed constant text := concat_ws(' | ', stored ->> 'title', stored ->> 'message');
  level constant integer := (
    select verification_level from public.profiles where id = auth.uid() and not (is_admin or is_moderator)
  );
begin
  if level is null then return new; end if;
  if tg_op = 'INSERT' and tg_argv[0] <> '' then perform public.limit_day(tg_table_name, tg_argv[0]::integer); end if;
  perform public.refuse(case
    when public.is_reserved_name('a ' || pushed) then 'name_reserved'
    when public.has_contact(pushed) then 'contact_blocked'
    when level = 0 and (public.has_contact(public.without_contacts(words)) or words ~* '\m(wa|t|m)\.me\M') then 'link_needs_level'
  end);
  return new;
end $$;
