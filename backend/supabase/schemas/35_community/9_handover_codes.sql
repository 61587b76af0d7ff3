-- The six digits that one side of a deal shows at a handover and the other types in: time-based one-time passwords
-- (RFC 6238) with SHA-1 and steps of 30 seconds. Each module keeps its own keys, made by `extensions.gen_random_bytes(20)`.

-- A key as the phone's generator takes it: in Base32, with the parameters of the codes.
create function public.handover_secret(p_key bytea) returns jsonb language sql immutable set search_path = ''
return (
  select jsonb_build_object(
    'secret_b32', string_agg(
      substr('ABCDEFGHIJKLMNOPQRSTUVWXYZ234567', 1 + substring(bits from place for 5)::bit(5)::integer, 1), '' order by place
    ),
    'algorithm', 'SHA1', 'digits', 6, 'period_seconds', 30
  )
  from (select ('x' || encode(p_key, 'hex'))::varbit as bits) as key, generate_series(1, length(bits), 5) as place
);

create function public.handover_code(p_key bytea, p_at timestamptz) returns text language sql stable set search_path = ''
return (
  select lpad((
    (('x' || encode(substring(mac from (get_byte(mac, 19) & 15) + 1 for 4), 'hex'))::bit(32)::integer & 2147483647) % 1000000
  )::text, 6, '0')
  from extensions.hmac(int8send(floor(extract(epoch from p_at) / 30)::bigint), p_key, 'sha1') as mac
);

-- Raises unless the code is that of this step or of the one before or after. The phone's time counts only for a code that
-- waited in its offline queue, and only between the key's issue and now, at most a day back.
create function public.handover_require_code(
  p_key bytea, p_code text, p_issued_at timestamptz, p_was_offline boolean default false, p_client_ts timestamptz default null
) returns void language plpgsql set search_path = '' as $$
declare
  typed_at constant timestamptz := case when p_was_offline then least(p_client_ts, now()) else now() end;
begin
  if typed_at < greatest(p_issued_at, now() - interval '24 hours') then
    perform public.refuse('handover_code_expired', 'The handoff secret for that moment has expired.');
  elsif not exists (
    select from generate_series(-30, 30, 30) as seconds
    where public.handover_code(p_key, typed_at + seconds * interval '1 second') = p_code
  ) then
    perform public.refuse('handover_code_wrong', 'The code did not match.');
  end if;
end $$;
