-- Who has opened what on which day, and how often, of those who are signed in. `kind` is the listing's module.
create table public.user_views (
  id bigint generated always as identity primary key,
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  listing_id uuid not null,
  kind text not null check (length(kind) between 1 and 40),
  city_id text check (length(city_id) <= 100),
  neighborhood_id text check (length(neighborhood_id) <= 100),
  viewed_at timestamptz not null default now(),
  day date not null default public.india_day(),
  times integer not null default 1,
  unique (listing_id, user_id, day)
);
create index on public.user_views (user_id, viewed_at desc);
create index on public.user_views (kind, city_id, viewed_at);
alter table public.user_views enable row level security;
grant select, insert (user_id, listing_id, kind, city_id, neighborhood_id) on public.user_views to authenticated;
create policy "People see where they looked" on public.user_views for select to authenticated
  using (user_id = (select auth.uid()));
create policy "People record only their own looks" on public.user_views for insert to authenticated
  with check (user_id = (select auth.uid()) and (select public.may_act()));

-- A phone sends a row for each opening, and anybody can send thousands at once. What is no item leaves none. Runs with the
-- owner's rights, as nobody else may change a row, and before the policy is asked: so it only ever counts for the caller.
create function public.count_opening() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  if auth.uid() is null or new.user_id <> auth.uid() or not public.may_act() then return new; end if;
  update public.user_views set times = times + 1, viewed_at = now()
  where listing_id = new.listing_id and user_id = new.user_id and day = new.day;
  if found or not exists (select from public.module_entries where id = new.listing_id) then return null; end if;
  return new;
end $$;
create trigger count_opening before insert on public.user_views for each row execute function public.count_opening();

-- A person counts once for a listing's rank, the seller not at all. Runs with the owner's rights, to write the listing.
create function public.market_count_view() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  update public.market_listings set view_count = view_count + 1
  where id = new.listing_id and seller_id <> new.user_id and not exists (
    select from public.user_views where listing_id = new.listing_id and user_id = new.user_id and id <> new.id
  );
  return null;
end $$;
create trigger market_count_view after insert on public.user_views
  for each row when (new.kind = 'marketplace') execute function public.market_count_view();

-- The views below run with the owner's rights: they count over rows that are private, and show none of them.
create view public.v_trending_per_neighborhood as
select
  kind, city_id, neighborhood_id, listing_id, sum(times) as views_24h, count(distinct user_id) as unique_viewers_24h
from public.user_views where viewed_at > now() - interval '24 hours'
group by kind, city_id, neighborhood_id, listing_id;

-- An empty subcategory, neighbourhood or condition stands for all. The figures are worked out from the price bands
-- alone, each listing spread evenly over its band: from averages of exact prices, anybody could post a listing of their
-- own and work out the other's. Kept, as they count the whole market.
create materialized view public.market_price_signals as
select
  'marketplace' as module, city_id, category, subcategory, neighborhood, condition, sample_count, min_inr, max_inr,
  round(mean, digits)::integer as avg_inr, round(quartiles[1]::numeric, digits)::integer as p25_inr,
  round(quartiles[2]::numeric, digits)::integer as median_inr, round(quartiles[3]::numeric, digits)::integer as p75_inr
from (
  select
    city_id, category_id as category, subcategory_id as subcategory, neighborhood_id as neighborhood, condition,
    count(distinct id) as sample_count, avg(spread) as mean, min(low) as min_inr, max(high) as max_inr,
    percentile_cont(array[0.25, 0.5, 0.75]) within group (order by spread) as quartiles
  from public.market_listings join public.market_price_bands on prices @> price_inr,
    -- The last band is open, and is taken to be as wide as the others.
    lateral (select low + (least(high, 25000000) - low) * step / 4.0 from generate_series(0, 4) as step) as points (spread)
  where (is_active or status = 'sold_out') and created_at > now() - interval '90 days'
  group by city_id, category_id, cube (subcategory_id, neighborhood_id, condition)
  having count(distinct id) >= 2
    and (grouping(subcategory_id) = 1 or subcategory_id is not null)
    and (grouping(neighborhood_id) = 1 or neighborhood_id is not null)
) as sample,
lateral (select 1 - floor(log(greatest(quartiles[1], 10)))::integer as digits) as rounding;
create unique index on public.market_price_signals (city_id, category, subcategory, neighborhood, condition);

create view public.v_listing_price_signals as select * from public.market_price_signals;

create function public.count_market_prices() returns integer language plpgsql set search_path = '' as $$
begin
  refresh materialized view concurrently public.market_price_signals;
  return 0;
end $$;
insert into public.timed_jobs (name, every) values ('count_market_prices', '1 hour');

-- A reply is a typed message that follows one of the other person's; a person's newest 200 messages are looked at.
create view public.v_user_response_time as
select
  person.id as user_id, round(median) as median_latency_s, round(mean) as avg_latency_s, samples as reply_sample_count,
  case
    when median <= 300 then 'within_5_min' when median <= 3600 then 'within_1_hour'
    when median <= 21600 then 'within_6_hours' when median <= 86400 then 'within_24_hours' else 'slow_replier'
  end as bucket
from public.profiles as person, lateral (
  select percentile_cont(0.5) within group (order by delay) as median, avg(delay) as mean, count(*) as samples
  from (
    select * from public.marketplace_messages
    where sender_id = person.id and kind in ('text', 'voice') order by created_at desc limit 200
  ) as reply,
  lateral (
    select sender_id, extract(epoch from reply.created_at - created_at) as delay from public.marketplace_messages
    where listing_id = reply.listing_id and (offer_id = reply.offer_id or buyer_id = reply.buyer_id)
      and created_at < reply.created_at
    order by created_at desc limit 1
  ) as answered
  where answered.sender_id <> person.id
) as replies
where samples >= 3;

create view public.v_premier_sellers as
select
  id as user_id, verified_seller_until, active_property_count,
  coalesce(verified_seller_until > now(), false)
    and active_property_count >= public.config_get_num('marketplace_premier_listings', 3) as is_premier
from public.profiles as person, lateral (
  select count(*) as active_property_count
  from (
    select 'market'::public.item_module as module, id as item_id from public.market_listings
    where seller_id = person.id and category_id = 'real_estate_sales'
    union all
    select 'rentals', id from public.rental_items where owner_id = person.id and category in ('residential', 'commercial')
  ) as own join public.live_items using (module, item_id)
) as property
where active_property_count > 0;

grant select on public.v_trending_per_neighborhood, public.v_listing_price_signals to anon, authenticated;
grant select on public.v_user_response_time, public.v_premier_sellers to authenticated;

create view public.v_admin_dispute_console as
select
  dispute.id as dispute_id, 'marketplace' as module, dispute.status, reason, dispute.description, response_text,
  filed_by, filed_against, dispute.city_id, offer_id, listing_id, title, final_price_inr, auto_close_at, dispute.created_at
from public.marketplace_disputes as dispute
join public.marketplace_offers as offer on offer.id = offer_id
join public.market_listings as listing on listing.id = listing_id
where (select public.is_admin()) and ((select auth.uid()) in (filed_by, filed_against)) is not true;

-- Of those who signed up in a week, how many were still seen a day, a week and a month later.
create view public.v_cohort_retention as
select
  date_trunc('week', public.india_time(created_at))::date as signup_week, home_city_id as city_id,
  count(*) as cohort_size,
  count(*) filter (where seen_at >= created_at + interval '1 day') as retained_d1,
  count(*) filter (where seen_at >= created_at + interval '7 days') as retained_d7,
  count(*) filter (where seen_at >= created_at + interval '30 days') as retained_d30
from public.profiles left join public.presence on user_id = profiles.id where (select public.is_admin())
group by signup_week, home_city_id;
grant select on public.v_admin_dispute_console, public.v_cohort_retention to authenticated;
