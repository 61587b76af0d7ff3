-- A second kind of chat, added as a module would: haggling at a stall. The seller reads from level 2.
create table public.haggles (
  id uuid primary key default gen_random_uuid(),
  buyer_id uuid not null, seller_id uuid not null, status text not null default 'open'
);
create table public.haggle_messages (
  id uuid primary key default gen_random_uuid(), haggle_id uuid not null references public.haggles, kind text
);
create view public.haggle_threads with (security_invoker) as
select
  haggles.id, buyer_id as person_a, seller_id as person_b, true as a_may_read, verification_level >= 2 as b_may_read,
  status = 'done' as is_closed, status <> 'open' as is_agreed, status = 'done' as is_deletable,
  true as a_has_joined, status <> 'open' as b_has_joined, 'Ripe mangoes' as topic, 'पके आम' as topic_hi,
  haggles.id as listed_id, now() as listed_at, jsonb_build_object('status', status) as facts
from public.haggles join public.profiles on profiles.id = seller_id;
create function public.haggles_done(p_user uuid) returns integer language sql
return (select count(*) from public.haggles where status = 'done' and p_user in (buyer_id, seller_id));

select public.register_chat_kind(
  'haggle', 'public.haggle_threads', 'public.haggle_messages', 'haggle_id', 'words', 'picture', 'payload',
  'marketplace-photos', 'haggle_message', p_module => 'stalls', p_deal_count => 'public.haggles_done'
);
create function public.haggle_send(
  p_id uuid, p_text text, p_type text default 'text', p_url text default null, p_meta jsonb default null,
  p_message_id uuid default null
) returns jsonb language sql security definer
return public.chat_send('haggle', p_id, p_type, p_text, p_url, p_meta, p_message_id);
grant execute on function public.haggle_send to authenticated;
notify pgrst, 'reload schema';
