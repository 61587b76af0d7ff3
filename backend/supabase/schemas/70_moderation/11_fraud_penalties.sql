-- Points that a penalty could not take yet. What the person earns later pays them off.
create table public.owed_points (
  user_id uuid primary key references public.profiles on delete cascade,
  points integer not null check (points >= 0)
);
alter table public.owed_points enable row level security;

-- Takes what is owed from the points that still count for a pool, city by city.
create function public.collect_owed_points(p_user_id uuid, p_module public.item_module) returns void
language plpgsql set search_path = '' as $$
declare
  owed integer;
  held record;
begin
  select points into owed from public.owed_points where user_id = p_user_id and points > 0 for update;
  if not found then return; end if;
  for held in
    select city_id, month_key, sum(points) as points from public.contribution_points as earned
    where user_id = p_user_id
      and not exists (
        select from public.city_pools where city_id = earned.city_id and month_key = earned.month_key and is_distributed
      )
      -- An ended month counts for those who are noted.
      and (month_key >= public.india_month() or exists (
        select from public.pool_shares
        where user_id = p_user_id and city_id = earned.city_id and month_key = earned.month_key
      ))
    group by city_id, month_key having sum(points) > 0 order by sum(points) desc
  loop
    exit when owed = 0;
    insert into public.contribution_points (user_id, module, item_id, city_id, action_type, points, month_key)
    values (p_user_id, p_module, gen_random_uuid(), held.city_id, 'fraud_penalty', -least(owed, held.points), held.month_key);
    owed := owed - least(owed, held.points);
  end loop;
  update public.owed_points set points = owed where user_id = p_user_id;
end $$;

create function public.pay_owed_points() returns trigger language plpgsql set search_path = '' as $$
begin
  perform public.collect_owed_points(new.user_id, new.module);
  return null;
end $$;
create trigger pay_owed_points after insert on public.contribution_points
  for each row when (new.points > 0) execute function public.pay_owed_points();

-- Keyed hashes of the addresses and numbers of who was banned for fraud. They outlive the account.
create table public.banned_contacts (
  hash bytea primary key,
  user_id uuid references public.profiles on delete set null
);
create index on public.banned_contacts (user_id);
alter table public.banned_contacts enable row level security;

create function public.contact_hash(p_contact text) returns bytea language sql stable set search_path = ''
return public.destination_hash('contact:' || lower(trim(p_contact)));

create function public.is_banned_contact(p_contact text) returns boolean language sql stable set search_path = ''
return exists (select from public.banned_contacts where hash = public.contact_hash(p_contact));

-- Runs with the owner's rights, as the sign-in service may not read the hashes. Its argument names the column.
create function public.refuse_banned_contact() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  contact constant text := to_jsonb(new) ->> tg_argv[0];
begin
  if contact is distinct from to_jsonb(old) ->> tg_argv[0] and public.is_banned_contact(contact) then
    perform public.refuse('contact_banned', 'This email or number can''t be used for an account.', 403);
  end if;
  return new;
end $$;
create trigger refuse_banned_contact before insert or update of email on auth.users
  for each row execute function public.refuse_banned_contact('email');
create trigger refuse_banned_contact before update of phone_e164 on public.profiles
  for each row execute function public.refuse_banned_contact('phone_e164');

-- Rupees are held, so that they are there should the ban be lifted; `settle_forfeits` gives them to the city. Those of open
-- withdrawals are in neither wallet: admins decide those.
create function public.ban_for_fraud(p_user_id uuid, p_key text) returns void language plpgsql set search_path = '' as $$
begin
  perform public.lock_posts(p_user_id);
  update public.profiles set is_banned = true where id = p_user_id;
  insert into public.banned_contacts (hash, user_id)
  select public.contact_hash(contact), p_user_id
  from public.profiles join auth.users using (id), unnest(array[email::text, phone_e164]) as contact
  where id = p_user_id and contact is not null
  on conflict do nothing;

  perform public.lock_wallets(variadic array(
    select id from public.wallets where user_id = p_user_id or system_key in ('ADMIN_NC', 'TRUST_HOLD_MONEY')
  ));
  perform public.ledger_move(
    p_key || ':' || currency, id, public.system_wallet(case currency when 'NC' then 'ADMIN_NC' else 'TRUST_HOLD_MONEY' end),
    balance_paise, 'forfeit', p_penalty => true
  )
  from public.wallets where user_id = p_user_id;
end $$;

-- What bans have taken and nobody has moved on since.
create view public.held_forfeits with (security_invoker) as
select user_id, taken.*
from public.wallet_transactions as taken join public.wallets on wallets.id = from_wallet_id
where tx_type = 'forfeit'
  and not exists (select from public.wallet_transactions where key in ('forfeit_undone:' || taken.id, 'forfeit_final:' || taken.id));

-- Who is let back in gets back what resolved cases still hold, and what the ban has taken from their wallets.
create function public.lift_fraud_ban() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  delete from public.banned_contacts where user_id = new.id;
  perform public.lock_wallets(variadic array(
    select id from public.wallets where user_id = new.id or system_key in ('ADMIN_NC', 'TRUST_HOLD_MONEY')
  ));
  perform public.ledger_move('forfeit_undone:' || id, to_wallet_id, from_wallet_id, amount_paise, 'forfeit_undone')
  from public.held_forfeits where user_id = new.id;
  perform public.release_case_member(id, new.id)
  from public.fraud_cases as fraud_case
  where status <> 'open' and public.is_case_member(id, new.id);
  return null;
end $$;
create trigger lift_fraud_ban after update of is_banned on public.profiles
  for each row when (old.is_banned and not new.is_banned) execute function public.lift_fraud_ban();

insert into public.app_config (key, value, description) values
  ('forfeit_final_after_days', '180', 'So long rupees taken by a ban are held; then the city''s next pool gets them');

-- One a time, as each changes another city's pool.
create function public.settle_forfeits() returns integer language plpgsql set search_path = '' as $$
declare
  taken public.held_forfeits;
begin
  select * into taken from public.held_forfeits
  where to_wallet_id = public.system_wallet('TRUST_HOLD_MONEY') and city_id is not null
    and created_at <= now() - public.app_config_number('forfeit_final_after_days', 180) * interval '1 day'
  order by created_at limit 1;
  if not found then return 0; end if;
  perform public.open_pool(taken.city_id, public.india_month());
  perform public.lock_wallets(taken.to_wallet_id, public.system_wallet('ADMIN_MONEY'));
  if exists (select from public.held_forfeits where id = taken.id) then -- the ban may have been lifted this moment
    perform public.return_to_pool(taken.city_id, public.india_month(), taken.amount_paise);
    perform public.ledger_move(
      'forfeit_final:' || taken.id, taken.to_wallet_id, public.system_wallet('ADMIN_MONEY'), taken.amount_paise, 'forfeit_final'
    );
  end if;
  return 1;
end $$;
insert into public.timed_jobs (name, every) values ('settle_forfeits', '1 day');
