-- Every change of somebody's reputation and trust, as large as it really was.
create table public.standing_changes (
  id bigint generated always as identity primary key,
  user_id uuid not null references public.profiles on delete cascade,
  reputation_change integer not null,
  trust_change integer not null,
  cause text not null,
  module text,
  item_id uuid,
  -- A penalty, a removal or an upheld report: the console counts them to find repeat offenders.
  is_strike boolean not null,
  key text,
  created_at timestamptz not null default clock_timestamp(),
  unique (user_id, key)
);
create index on public.standing_changes (created_at) where is_strike;
create index on public.standing_changes (item_id);
alter table public.standing_changes enable row level security;
grant select on public.standing_changes to authenticated;
create policy "Admins see why reputation and trust changed" on public.standing_changes for select to authenticated
  using ((select public.is_admin()));

-- The one way to change reputation and trust, for functions that run with the owner's rights. Both stay between 0 and
-- 1000, and the answer says what really changed: nothing for somebody who is gone, or under a key that was used before.
create function public.change_standing(
  p_user_id uuid,
  p_cause text,
  p_reputation integer default 0,
  p_trust integer default 0,
  p_module text default null,
  p_item_id uuid default null,
  p_key text default null,
  p_is_strike boolean default false,
  out reputation_change integer,
  out trust_change integer
) language plpgsql set search_path = '' as $$
begin
  insert into public.standing_changes as logged (
    user_id, reputation_change, trust_change, cause, module, item_id, is_strike, key
  )
  select
    id, greatest(0, least(1000, reputation + coalesce(p_reputation, 0))) - reputation,
    greatest(0, least(1000, trust_rank + coalesce(p_trust, 0))) - trust_rank,
    p_cause, p_module, p_item_id, p_is_strike, p_key
  from public.profiles where id = p_user_id for no key update
  on conflict (user_id, key) do nothing
  returning logged.reputation_change, logged.trust_change into reputation_change, trust_change;

  if found then
    update public.profiles set reputation = reputation + reputation_change, trust_rank = trust_rank + trust_change
    where id = p_user_id;
  else
    reputation_change := 0;
    trust_change := 0;
  end if;
end $$;

-- Undoes what the removal of something has cost its poster or given its reporters, once it is restored: the change, the strike
-- and the key, so that a later removal counts again. Penalties for other causes stay. Null stands for any item or person: a ban
-- from posting news concerns no item. Answers how many changes it has undone.
create function public.undo_standing(p_item_id uuid, p_cause text, p_user_id uuid default null) returns integer
language plpgsql set search_path = '' as $$
declare
  removal public.standing_changes;
  undone integer := 0;
begin
  for removal in
    update public.standing_changes set key = null, is_strike = false
    where cause = p_cause and key is not null
      and (p_item_id is null or item_id = p_item_id) and (p_user_id is null or user_id = p_user_id)
    returning *
  loop
    perform public.change_standing(
      removal.user_id, removal.cause || '_undone', -removal.reputation_change, -removal.trust_change, removal.module,
      removal.item_id
    );
    undone := undone + 1;
  end loop;
  return undone;
end $$;
