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
    where user_id = p_user_id and case when month_key >= public.india_month()
      then not exists (
        select from public.city_pools where city_id = earned.city_id and month_key = earned.month_key and is_distributed
      )
      -- An ended month whose shares are noted and not yet paid.
      else exists (
        select from public.pool_shares
        where user_id = p_user_id and city_id = earned.city_id and month_key = earned.month_key and amount_paise is null
      )
    end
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

-- Rupees of open withdrawals are in neither wallet: admins decide those.
create function public.ban_for_fraud(p_user_id uuid, p_key text) returns void language plpgsql set search_path = '' as $$
declare
  taken record;
begin
  update public.profiles set is_banned = true where id = p_user_id;
  insert into public.banned_contacts (hash, user_id)
  select public.contact_hash(contact), p_user_id
  from public.profiles join auth.users using (id), unnest(array[email::text, phone_e164]) as contact
  where id = p_user_id and contact is not null
  on conflict do nothing;

  -- The city gets its rupees back with its next pool. Before the wallets are locked, as in a sharing.
  select home_city_id, balance_paise into taken
  from public.profiles join public.wallets on user_id = profiles.id and currency = 'MONEY'
  where profiles.id = p_user_id and home_city_id is not null and balance_paise > 0;
  if found then perform public.return_to_pool(taken.home_city_id, public.india_month(), taken.balance_paise); end if;

  perform public.lock_wallets(variadic array(
    select id from public.wallets where user_id = p_user_id or system_key in ('ADMIN_NC', 'ADMIN_MONEY')
  ));
  perform public.ledger_move(
    p_key || ':' || currency, id, public.system_wallet('ADMIN_' || currency), balance_paise, 'forfeit', p_penalty => true
  )
  from public.wallets where user_id = p_user_id;
end $$;

-- Who is let back in gets back what resolved cases still hold, and what the ban has taken from their wallets.
create function public.lift_fraud_ban() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  taken_paise constant bigint := (
    select sum(amount_paise) from public.wallet_transactions as taken join public.wallets on wallets.id = from_wallet_id
    where user_id = new.id and wallets.currency = 'MONEY' and tx_type = 'forfeit'
      and not exists (select from public.wallet_transactions where key = 'forfeit_undone:' || taken.id)
  );
begin
  delete from public.banned_contacts where user_id = new.id;
  if taken_paise > 0 and new.home_city_id is not null then
    perform public.return_to_pool(new.home_city_id, public.india_month(), -taken_paise);
  end if;
  perform public.lock_wallets(variadic array(
    select id from public.wallets where user_id = new.id or system_key in ('ADMIN_NC', 'ADMIN_MONEY')
  ));
  perform public.ledger_move(
    'forfeit_undone:' || taken.id, taken.to_wallet_id, taken.from_wallet_id, taken.amount_paise, 'forfeit_undone'
  )
  from public.wallet_transactions as taken join public.wallets on wallets.id = from_wallet_id
  where user_id = new.id and tx_type = 'forfeit'
    and not exists (select from public.wallet_transactions where key = 'forfeit_undone:' || taken.id);
  perform public.release_case_member(fraud_case, new.id)
  from public.fraud_cases as fraud_case
  where status <> 'open' and public.is_case_member(id, new.id);
  return null;
end $$;
create trigger lift_fraud_ban after update of is_banned on public.profiles
  for each row when (old.is_banned and not new.is_banned) execute function public.lift_fraud_ban();
