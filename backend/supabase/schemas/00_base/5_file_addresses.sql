-- The columns in which addresses of uploaded files are kept. A file that none of them names may be swept away.
create table public.file_columns (
  source regclass not null,
  column_name name not null,
  primary key (source, column_name)
);
alter table public.file_columns enable row level security;

-- Stands below every table that keeps addresses: select public.keeps_files('public.places', 'photos', 'video_url');
-- A column may be a text, an array or JSON of any depth.
create function public.keeps_files(p_table regclass, variadic p_columns text[]) returns void
language plpgsql set search_path = '' as $$
declare
  kept text;
begin
  foreach kept in array p_columns loop
    execute format('select %I from %s limit 0', kept, p_table); -- a wrong name fails now, not when files are swept
    insert into public.file_columns values (p_table, kept);
  end loop;
end $$;

create function public.read_file_addresses() returns table (source text, column_name text, address text)
language plpgsql stable set search_path = '' as $$
declare
  kept public.file_columns;
begin
  for kept in select * from public.file_columns loop
    return query execute format(
      $query$
        select $1, $2, found #>> '{}'
        from %s as owner, jsonb_path_query(to_jsonb(owner.%I), 'strict $.** ? (@.type() == "string" && @ != "")') as found
      $query$,
      kept.source, kept.column_name
    ) using kept.source::text, kept.column_name::text collate "default";
  end loop;
end $$;

create view public.file_addresses with (security_invoker) as select * from public.read_file_addresses();
