create type public.fee_side as enum ('unlock', 'list', 'apply', 'report', 'bridge_unlock');

-- What things cost in credits, beside the categories' own prices. 'all' cities and the 'default' category stand for every
-- one that has no row of its own; a fee that was switched off stays here, inactive.
create table public.app_fees (
  id uuid primary key default gen_random_uuid(),
  module text not null references public.modules (config_name),
  side public.fee_side not null,
  category_id text not null default 'default' check (length(category_id) between 1 and 100),
  city_id text not null default 'all' check (length(city_id) between 1 and 100),
  fee_nc integer not null check (fee_nc >= 0),
  active boolean not null default true,
  updated_at timestamptz not null default now(),
  unique (module, side, category_id, city_id)
);
alter table public.app_fees enable row level security;
grant select on public.app_fees to anon, authenticated;
create policy "Everybody reads the fees" on public.app_fees for select using (true);
create trigger audit_write after insert or update or delete on public.app_fees
  for each row execute function public.audit_write('fees', 'id');

-- A module's fees in force as {"city/category": credits}; with a city, only those that can hold there. A view over many
-- rows reads them once, as `(select public.fee_rules(…))`, and hands them to fee_by_rules() for each row. Runs with the
-- owner's rights, to spell the module.
create function public.fee_rules(p_module public.item_module, p_side public.fee_side, p_city_id text default null)
returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  spelled constant text := (select config_name from public.modules where module = p_module);
begin
  return (
    select jsonb_object_agg(city_id || '/' || category_id, fee_nc) from public.app_fees
    where module = spelled and side = p_side and active and (p_city_id is null or city_id in (p_city_id, 'all'))
  );
end $$;

-- The fee for the category in the city, for the whole city, for the category everywhere, for the whole module; else
-- the normal price, which the module keeps. (Without a search path of its own, so that it is inlined.)
create function public.fee_by_rules(p_rules jsonb, p_category_id text, p_city_id text, p_normal_nc integer)
returns integer language sql immutable
return coalesce(
  coalesce(
    p_rules ->> (p_city_id || '/' || p_category_id), p_rules ->> (p_city_id || '/default'),
    p_rules ->> ('all/' || p_category_id), p_rules ->> 'all/default'
  )::integer,
  p_normal_nc
);

-- What the console has set as the price of one thing in credits, else the normal price that the caller passes: every module's
-- own prices ask here. Don't ask it what a job costs, as cities have prices for jobs beside these: see `app_resolve_fee`. A
-- module or side that doesn't exist fails, or a slip would charge the normal price. Runs with the owner's rights, to read the name.
create function public.app_fee_resolve(
  p_module text,
  p_side text default 'unlock',
  p_category_id text default 'default',
  p_city_id text default 'all',
  p_normal_nc integer default null
) returns integer language plpgsql stable security definer set search_path = '' as $$
begin
  return public.fee_by_rules(
    public.fee_rules(
      coalesce((select module from public.modules where config_name = p_module), p_module::public.item_module),
      p_side::public.fee_side, p_city_id
    ),
    p_category_id, p_city_id, p_normal_nc
  );
end $$;
grant execute on function public.fee_rules, public.fee_by_rules, public.app_fee_resolve to anon, authenticated;

-- Refuses a price that has risen above the one that the person was shown, so that they can look again. Null is no limit.
create function public.require_fee_seen(p_fee_nc integer, p_max_fee_nc integer) returns void
language sql set search_path = ''
return public.refuse(
  case when p_fee_nc > p_max_fee_nc then 'price_changed' end,
  format('The price is now %s NC.', p_fee_nc), 409, jsonb_build_object('fee_nc', p_fee_nc)
);

-- The one way to take credits for something, for functions that run with the owner's rights. `p_max_fee_nc` is the price
-- that the person was shown. What is paid already under the key isn't paid again, whatever it costs now. Answers the
-- movement's id, or null where nothing is to pay.
create function public.charge(
  p_key text, p_fee_nc integer, p_max_fee_nc integer, p_type text, p_table text default null, p_item_id uuid default null,
  p_note text default null, p_meta jsonb default '{}', p_payer_id uuid default auth.uid(), p_payee text default 'ADMIN_NC'
) returns uuid language plpgsql set search_path = '' as $$
declare
  payer constant uuid := public.user_wallet(p_payer_id);
  paid_id uuid;
begin
  perform public.lock_wallets(payer);
  select id into paid_id from public.wallet_transactions where key = p_key and from_wallet_id = payer;
  if paid_id is not null then return paid_id; end if;
  perform public.require_fee_seen(p_fee_nc, p_max_fee_nc);
  return (public.ledger_move(
    p_key, payer, public.system_wallet(p_payee), p_fee_nc, p_type, p_table, p_item_id::text, left(p_note, 200), p_meta
  )).id;
end $$;
