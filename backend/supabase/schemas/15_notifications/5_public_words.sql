-- Stands below every table with words that others read, and names their columns: links wait for a confirmed number.
create function public.keeps_words(p_table regclass, variadic p_columns text[]) returns void
language plpgsql set search_path = '' as $$
begin
  execute format(
    'create trigger take_words before insert or update of %1$s on %2$s for each row execute function public.take_words(%1$s)',
    array_to_string(p_columns, ', '), p_table
  );
end $$;

-- For words that the app sends to people who haven't asked for them, such as an event's title.
create function public.keeps_sent_words(p_table regclass, variadic p_columns text[]) returns void
language plpgsql set search_path = '' as $$
begin
  execute format(
    'create trigger take_sent_words before insert or update of %1$s on %2$s
      for each row execute function public.take_sent_words(%1$s)',
    array_to_string(p_columns, ', '), p_table
  );
end $$;

-- For what many write below one thing, or on one board: whose the rows are, as nobody reads them over a block, and how many
-- a person adds in a day (else the setting `<table>_a_day`). Without a number the module keeps its own limit.
create function public.keeps_comments(p_table regclass, p_author name, p_a_day integer default null) returns void
language plpgsql set search_path = '' as $$
begin
  if p_a_day is not null then
    execute format(
      'create trigger take_comment after insert on %s for each row execute function public.take_comment(%L)', p_table, p_a_day
    );
  end if;
  execute format(
    'create policy "Nobody reads over a block" on %s as restrictive for select
      using ((%I in (select person_id from private.unread_people)) is not true)',
    p_table, p_author
  );
end $$;

-- What a row says anew in these columns. What stood there before is nobody's fault now. The refusals below name the column,
-- as in `contact_blocked_in_title`, for a form that has several.
create function public.new_words(p_new jsonb, p_old jsonb, p_columns text[]) returns table (place text, words text)
language sql immutable set search_path = ''
begin atomic
  select '_in_' || word_column, p_new ->> word_column from unnest(p_columns) as word_column
  where p_new ->> word_column is distinct from p_old ->> word_column;
end;

-- Staff may write what they like, and so may the app itself. These run with the owner's rights, to know who writes.
create function public.take_words() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  if exists (select from public.profiles where id = auth.uid() and verification_level = 0 and not (is_admin or is_moderator)) then
    perform public.refuse('link_needs_level' || place, 'Confirm your mobile number first, then you can share links.', 403)
    from public.new_words(to_jsonb(new), to_jsonb(old), tg_argv)
    where public.has_contact_in_public(public.without_contacts(words)) or words ~* '\m(wa|t|m)\.me\M';
  end if;
  return new;
end $$;

create function public.take_sent_words() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  if exists (select from public.profiles where id = auth.uid() and not (is_admin or is_moderator)) then
    perform public.refuse(
      case
        when public.is_reserved_name('a ' || words) then 'name_reserved' -- "a", as a job may be called "Support"
        when public.has_contact_in_public(words) then 'contact_blocked'
      end || place,
      'No contact and no name of Nuvato can stand here.'
    )
    from public.new_words(to_jsonb(new), to_jsonb(old), tg_argv);
  end if;
  return new;
end $$;

create function public.take_comment() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  if auth.uid() is not null then perform public.limit_day(tg_table_name, tg_argv[0]::integer); end if;
  return null;
end $$;

select public.keeps_words('public.profiles', 'bio');
