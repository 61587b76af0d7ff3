-- The network address of the request, as the platform's edge saw it. A caller can send X-Forwarded-For too, so only
-- its last entry, which the nearest proxy has added, is believed.
create function public.caller_address() returns text language sql stable set search_path = ''
return (
  select left(trim(coalesce(headers ->> 'cf-connecting-ip', split_part(headers ->> 'x-forwarded-for', ',', -1), '')), 100)
  from (select nullif(current_setting('request.headers', true), '')::jsonb) as request (headers)
);

-- How often somebody has tried something in the running period. Who it was is kept only as a hash.
create unlogged table public.counted_tries (
  what text not null,
  who bigint not null,
  tries integer not null,
  ends_at timestamptz not null,
  primary key (what, who)
);
create index on public.counted_tries (ends_at);
alter table public.counted_tries enable row level security;

-- Counts a try of the caller (of a guest: of the network address). Answers null while it is within the limit, and else
-- the refusal to return. Periods are counted from India's midnight, and are at most days long.
--
-- A request that fails takes its count back with it. So the procedure that asks here returns one jsonb value, never
-- rows (a caller can make those fail with `select=name::int`), and does not raise afterwards.
create function public.limit_tries(p_what text, p_most integer, p_per interval, p_who text default null)
returns jsonb language plpgsql set search_path = '' as $$
declare
  counted public.counted_tries;
begin
  insert into public.counted_tries as known (what, who, tries, ends_at)
  values (
    p_what, hashtextextended(coalesce(p_who, auth.uid()::text, public.caller_address()), 0), 1,
    date_bin(p_per, now(), public.india_day_start('epoch')) + p_per
  )
  on conflict (what, who) do update set
    tries = case when known.ends_at > now() then known.tries + 1 else 1 end,
    ends_at = greatest(known.ends_at, excluded.ends_at)
  returning * into counted;

  -- Each new period clears away a few that are over, which keeps the table small without a job.
  if counted.tries = 1 then
    delete from public.counted_tries where (what, who) in (
      select what, who from public.counted_tries where ends_at < now() limit 10 for update skip locked
    );
  end if;
  return case when counted.tries > p_most then jsonb_build_object('ok', false, 'error', 'too_many_requests') end;
end $$;

-- For a procedure that counts tries and whose callers read only errors. Returned, this reaches them just as a raised
-- refusal does, but nothing is undone, so the count stays.
--
--   exception when sqlstate 'PT000' then return public.refusal_as_error(sqlstate, sqlerrm);
create function public.refusal_as_error(p_state text, p_message text) returns jsonb language plpgsql set search_path = '' as $$
begin
  perform set_config('response.status', right(p_state, 3), true);
  return jsonb_build_object('code', p_state, 'message', p_message);
end $$;

-- How often somebody may do a thing to strangers in one day: the setting `<what>_a_day`, else `p_preset`. It refuses by
-- raising, which takes back only the try that was too many.
create function public.limit_day(p_what text, p_preset integer) returns void language plpgsql set search_path = '' as $$
begin
  if public.limit_tries(p_what, public.app_config_number(p_what || '_a_day', p_preset)::integer, '1 day') is not null then
    perform public.refuse('enough_for_today', 'That''s enough of this for one day. Go on tomorrow.', 429);
  end if;
end $$;
