-- What approved corrections have written over, such as a number, a pin or the hours, for staff to put it right again. It is
-- neither in the audit log, which keeps everything, nor with the correction, which its author reads: it goes with the
-- account of whoever has posted the item.
create table public.former_details (
  id bigint generated always as identity primary key,
  module public.item_module not null,
  item_id uuid not null,
  poster_id uuid references public.profiles on delete cascade,
  details jsonb not null,
  replaced_at timestamptz not null default now()
);
create index on public.former_details (module, item_id);
create index on public.former_details (poster_id);
alter table public.former_details enable row level security;

-- Both are whole rows of the item. What the new one still holds, such as the photos that others have joined, isn't replaced.
create function public.keep_former_details(
  p_module public.item_module, p_item_id uuid, p_poster_id uuid, p_before jsonb, p_after jsonb
) returns void language sql set search_path = ''
begin atomic
  insert into public.former_details (module, item_id, poster_id, details)
  select p_module, p_item_id, p_poster_id, jsonb_object_agg(key, value)
  from jsonb_each(p_before - array['updated_at', 'enricher_count'])
  where value not in ('null', '""') and not p_after -> key @> value
  having count(*) > 0;
end;

-- One line for each field of what somebody has sent along.
create function public.as_lines(p_fields jsonb) returns text language sql immutable set search_path = ''
return (
  select string_agg(initcap(replace(key, '_', ' ')) || ': ' || words, E'\n')
  from jsonb_each(p_fields), lateral (
    select case jsonb_typeof(value)
      when 'array' then (select string_agg(part, ', ') from jsonb_array_elements_text(value) as part)
      when 'object' then translate(value::text, '{}"', '')
      else value #>> '{}'
    end
  ) as plain (words)
  where words not in ('', '{}')
);

create function public.former_details_of(p_module public.item_module, p_item_id uuid) returns text
language sql stable set search_path = ''
return (
  select string_agg(
    concat_ws(E'\n', 'Until ' || to_char(public.india_time(replaced_at), 'DD Mon YYYY'), public.as_lines(details)), E'\n\n'
    order by id desc
  )
  from public.former_details where module = p_module and item_id = p_item_id
);
