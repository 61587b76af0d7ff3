-- What reaches the open channels of the app: changed rows of published tables, and messages.
create schema realtime;
grant usage on schema realtime to anon, authenticated, service_role;

-- A change is told by its key alone: a notification holds 8000 bytes, and each listener reads the row for himself.
create function realtime.tell_change() returns trigger language plpgsql set search_path = '' as $$
declare
  was jsonb := case when tg_op <> 'INSERT' then to_jsonb(old) end;
  became jsonb := case when tg_op <> 'DELETE' then to_jsonb(new) end;
  old_key jsonb;
  key jsonb;
  whole boolean := false;
  note text;
begin
  select jsonb_object_agg(name, was -> name), jsonb_object_agg(name, became -> name)
  into old_key, key from unnest(tg_argv) name;
  if was is not null then
    -- Nobody can check any more who was allowed to read an old row: where that matters, only its key is told.
    select relreplident = 'f' and not relrowsecurity and octet_length(was::text) < 7000 into whole
    from pg_catalog.pg_class where oid = tg_relid;
  end if;
  note := jsonb_build_object('type', tg_op, 'schema', tg_table_schema, 'table', tg_table_name,
    'key', case when became is not null then key end,
    'old', case when whole then was when was is not null then old_key end);
  if octet_length(note) < 8000 then perform pg_notify('realtime_change', note); end if;
  return null;
end $$;

create function realtime.watch_published_tables() returns event_trigger language plpgsql set search_path = '' as $$
declare
  published record;
begin
  for published in
    select i.indrelid::regclass as name, string_agg(quote_literal(a.attname), ', ' order by a.attnum) as key
    from pg_catalog.pg_get_publication_tables('supabase_realtime') p
    join pg_catalog.pg_index i on i.indrelid = p.relid and i.indisprimary
    join pg_catalog.pg_attribute a on a.attrelid = i.indrelid and a.attnum = any (i.indkey)
    group by i.indrelid
  loop
    execute format('create or replace trigger realtime_change after insert or update or delete on %s
      for each row execute function realtime.tell_change(%s)', published.name, published.key);
  end loop;
end $$;
create event trigger realtime_watch on ddl_command_end when tag in ('CREATE PUBLICATION', 'ALTER PUBLICATION')
  execute function realtime.watch_published_tables();

-- Policies on this table say who may listen (select) and send (insert) on which private channel.
create table realtime.messages (
  id uuid primary key default gen_random_uuid(),
  topic text not null,
  extension text not null,
  event text,
  payload jsonb,
  private boolean not null default false,
  inserted_at timestamp not null default now(),
  updated_at timestamp not null default now()
);
alter table realtime.messages enable row level security;
grant select, insert, update on realtime.messages to anon, authenticated, service_role;

create function realtime.topic() returns text language sql stable
  return nullif(current_setting('realtime.topic', true), '');

create function realtime.tell_message() returns trigger language plpgsql set search_path = '' as $$
begin
  perform pg_notify('realtime_message', new.id::text);
  return null;
end $$;
create trigger tell after insert on realtime.messages for each row when (new.extension = 'broadcast')
  execute function realtime.tell_message();

create function realtime.send(payload jsonb, event text, topic text, private boolean default true) returns void
language plpgsql set search_path = '' as $$
declare
  id uuid := gen_random_uuid();
begin
  perform set_config('realtime.topic', topic, true);
  insert into realtime.messages (id, topic, extension, event, payload, private)
  values (id, topic, 'broadcast', event, jsonb_build_object('id', id) || payload, private);
exception when others then
  -- As on a hosted project: a message that can't be sent doesn't undo what it tells of.
  raise warning 'ErrorSendingBroadcastMessage: %', sqlerrm;
end $$;

-- Runs as the owner: a policy for reading can be tried only on rows that are there.
create function realtime.add_samples(topic text) returns uuid[] language sql security definer set search_path = ''
  begin atomic
    with made as (
      insert into realtime.messages (topic, extension, private) values (topic, 'broadcast', true), (topic, 'presence', true)
      returning id
    )
    select array_agg(id) from made;
  end;

-- What the caller may do on a private channel, such as {"read": ["broadcast"], "write": []}; tried on rows that vanish.
create function realtime.rights(topic text) returns jsonb language plpgsql set search_path = '' as $$
declare
  samples uuid[];
  readable text[];
  writable text[] := '{}';
  kind text;
begin
  perform set_config('realtime.topic', topic, true);
  begin
    samples := realtime.add_samples(topic);
    select coalesce(array_agg(m.extension), '{}') into readable from realtime.messages m where m.id = any (samples);
    raise sqlstate 'UNDO0';
  exception when sqlstate 'UNDO0' then null;
  end;
  foreach kind in array array['broadcast', 'presence'] loop
    begin
      insert into realtime.messages (topic, extension, private) values (rights.topic, kind, true);
      writable := writable || kind;
      raise sqlstate 'UNDO0';
    exception when sqlstate 'UNDO0' or insufficient_privilege then null;
    end;
  end loop;
  return jsonb_build_object('read', readable, 'write', writable);
end $$;
