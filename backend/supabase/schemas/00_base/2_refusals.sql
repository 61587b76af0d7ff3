-- The one way to say no. It raises "code: Sentence.", so that all that was done is undone and no caller can take a
-- refusal for success. The code is for programs, and friendlyError finds both languages by it; the sentence is for
-- whoever reads the bare answer. Without a code nothing happens, so that one `case` can list all that stands in the way.
create function public.refuse(
  p_code text, p_sentence text default null, p_status integer default 400, p_facts jsonb default null
) returns void language plpgsql set search_path = '' as $$
begin
  if p_code is not null then
    raise exception using
      message = concat_ws(': ', p_code, p_sentence), errcode = 'PT' || p_status, detail = coalesce(p_facts, '{}');
  end if;
end $$;

-- A refusal as an answer, for a procedure whose callers read `ok`. 'PT000' catches every refusal, and no fault:
--
--   exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
--
-- The facts that were raised with it are its pg_exception_detail.
create function public.refusal(p_message text, p_facts text default null) returns jsonb
language sql immutable set search_path = ''
return coalesce(nullif(p_facts, ''), '{}')::jsonb || jsonb_strip_nulls(jsonb_build_object(
  'ok', false,
  'error', coalesce(substring(p_message from '^(\w+): '), p_message),
  'message', substring(p_message from '^\w+: (.*)$')
));

-- The trigger of a table that only grows.
create function public.refuse_change() returns trigger language plpgsql set search_path = '' as $$
begin
  raise exception '% only grows', tg_table_name;
end $$;
