-- Closed to everybody: listings are read through the view marketplace_listings, which masks what has not been paid for.
create table public.market_listings (
  id uuid primary key default gen_random_uuid(),
  -- Empty when the account is gone: the deals of others still name the listing.
  seller_id uuid references public.profiles on delete set null,
  city_id text not null references public.cities,
  neighborhood_id text references public.neighborhoods,
  locality text check (length(locality) <= 200),
  title text not null check (length(trim(title)) between 1 and 200),
  description text check (length(description) <= 4000),
  title_lang text check (title_lang in ('hi', 'en', 'und')),
  description_lang text check (description_lang in ('hi', 'en', 'und')),
  category_id text not null references public.marketplace_categories,
  category_label text not null,
  subcategory_id text,
  subcategory_label text,
  type text not null default 'product' check (type in ('product', 'service')),
  condition text not null default 'used' check (condition in ('new', 'like_new', 'used', 'well_used', 'for_parts')),
  is_negotiable boolean not null default true,
  payment_mode text check (payment_mode in ('cash', 'upi', 'other')),
  images text[] not null default '{}' check (cardinality(images) <= 10),

  -- What people pay to see, with the locked ones among `fields`.
  -- Empty where the seller has named none. 0 is a gift, and everybody sees that.
  price_inr integer check (price_inr between 0 and 99999999),
  pickup_location text check (length(pickup_location) <= 500),
  location_label text check (length(location_label) <= 500),
  latitude double precision check (latitude between -90 and 90),
  longitude double precision check (longitude between -180 and 180),
  check ((latitude is null) = (longitude is null)),
  fields jsonb not null default '{}' check (jsonb_typeof(fields) = 'object' and length(fields::text) <= 20000),

  quantity_total integer not null default 1 check (quantity_total between 1 and 100000),
  quantity_sold integer not null default 0 check (quantity_sold between 0 and quantity_total),
  -- Stock is paid for in batches of ten, over the listing's whole life.
  lifetime_stock_added integer not null default 1,
  batches_paid integer not null default 1,

  status text not null default 'active'
    check (status in ('active', 'paused', 'unlisted', 'sold_out', 'removed', 'admin_removed')),
  moderation_status text not null default 'approved' check (moderation_status in ('pending_review', 'flagged', 'approved')),
  -- Hidden while its poster is banned or on hold, whatever its status: see `hide_posts`.
  is_pulled boolean not null default false,
  is_active boolean not null
    generated always as (status = 'active' and moderation_status <> 'pending_review' and not is_pulled) stored,
  admin_notes text check (length(admin_notes) <= 4000),
  went_live_at timestamptz,
  ended_at timestamptz,
  -- When those who wait for it hear that it is gone. Empty once they have, or where it came back before.
  gone_notice_at timestamptz,
  decided_at timestamptz,
  decided_by uuid references public.profiles on delete set null,

  rating_avg numeric(3, 1) not null default 0,
  rating_count integer not null default 0,
  offer_count integer not null default 0,
  view_count integer not null default 0,
  report_count integer not null default 0,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);
create index on public.market_listings (city_id, created_at desc, id);
create index on public.market_listings (created_at desc, id);
create index on public.market_listings (category_id, city_id, created_at desc);
create index on public.market_listings (seller_id, created_at desc);
create index on public.market_listings (neighborhood_id);
create index on public.market_listings (decided_by);
create index on public.market_listings (gone_notice_at) where gone_notice_at is not null;
alter table public.market_listings enable row level security;
select public.keeps_files('public.market_listings', 'images');
select public.keeps_words('public.market_listings', 'title', 'description');
create trigger follow_item after insert or delete or update of status, moderation_status, is_pulled, city_id, category_id
on public.market_listings for each row execute function public.follow_item('market');
create trigger note_take_down after update of status on public.market_listings
  for each row when (new.status = 'admin_removed' and old.status <> 'admin_removed')
  execute function public.note_take_down('market', 'status');

create function public.market_note_times() returns trigger language plpgsql set search_path = '' as $$
begin
  if new.status = 'active' and new.moderation_status <> 'pending_review' and not new.is_pulled then
    new.went_live_at := coalesce(new.went_live_at, now());
  end if;
  new.ended_at := case when new.status not in ('active', 'paused') then coalesce(new.ended_at, now()) end;
  -- What was taken off by mistake is soon back.
  new.gone_notice_at := case
    when new.status not in ('sold_out', 'unlisted', 'removed') then null
    when old.status in ('active', 'paused') then now() + case new.status when 'sold_out' then '0' else '1 hour' end::interval
    else new.gone_notice_at
  end;
  new.updated_at := now();
  return new;
end $$;
create trigger market_note_times before insert or update of status, moderation_status, is_pulled
on public.market_listings for each row execute function public.market_note_times();

create table public.marketplace_listing_contacts (
  listing_id uuid primary key references public.market_listings on delete cascade,
  contact_phone text check (contact_phone ~ '^\+?[0-9]{8,15}$'),
  contact_whatsapp text check (contact_whatsapp ~ '^\+?[0-9]{8,15}$')
);
alter table public.marketplace_listing_contacts enable row level security;
grant select on public.marketplace_listing_contacts to authenticated;
create policy "Admins read the sellers' numbers" on public.marketplace_listing_contacts for select to authenticated
  using ((select public.is_admin()));

-- Who has not paid learns only a price's band, which holds its upper edge. Filters and sorts go by the band too, or a
-- few searches would close in on the price; so every price cap of the browse screen is an edge. What is free, or
-- has no price, lies in no band.
create table public.market_price_bands (
  low integer primary key,
  high integer not null,
  prices int4range not null generated always as (int4range(low, high, '(]')) stored,
  label text not null
);
alter table public.market_price_bands enable row level security;
insert into public.market_price_bands (low, high, label)
select low, coalesce(high, 99999999), public.rupees_text(low) || coalesce('–' || public.rupees_text(high), '+')
from (
  select low, lead(low) over (order by low) as high
  from unnest(array[
    0, 100, 250, 500, 1000, 2000, 5000, 10000, 25000, 50000, 100000, 250000, 500000, 1000000, 2500000, 5000000, 10000000
  ]) as low
) as edges;

create table public.marketplace_offers (
  id uuid primary key default gen_random_uuid(),
  listing_id uuid not null references public.market_listings on delete cascade,
  -- Empty when the account is gone: the other party keeps the deal.
  buyer_id uuid references public.profiles on delete set null,
  seller_id uuid references public.profiles on delete set null,
  status text not null default 'pending' check (status in (
    'pending', 'accepted', 'meetup_set', 'completed', 'declined', 'cancelled', 'expired', 'disputed', 'admin_cancelled'
  )),
  is_open boolean not null
    generated always as (status in ('pending', 'accepted', 'meetup_set', 'disputed')) stored,
  -- Agreed, and the next step is the two people's own.
  is_active boolean not null generated always as (status in ('accepted', 'meetup_set')) stored,
  -- Agreed and not booked as a sale: its units are promised. A dispute ends no promise.
  is_running boolean not null
    generated always as (status in ('accepted', 'meetup_set', 'disputed') and completed_at is null) stored,
  negotiation_status text check (negotiation_status is null or negotiation_status = 'countered' and status = 'pending'),
  last_counter_by uuid references public.profiles on delete set null,
  -- For all the units together.
  offered_price_inr integer not null check (offered_price_inr between 0 and 99999999),
  final_price_inr integer,
  listing_price_inr integer,
  quantity integer not null default 1 check (quantity >= 1),
  payment_method text not null default 'cash' check (payment_method in ('cash', 'upi', 'other')),
  buyer_note text check (length(buyer_note) <= 1000),
  meetup_location text check (length(meetup_location) <= 500),
  meetup_time timestamptz,
  -- When its time was set last.
  meetup_set_at timestamptz,
  meetup_note text check (length(meetup_note) <= 1000),
  buyer_confirmed boolean not null default false,
  seller_confirmed boolean not null default false,
  -- When one side has last said no: nothing came, or no money, or it has complained.
  denied_at timestamptz,
  accepted_at timestamptz,
  first_confirmed_at timestamptz,
  -- When it last came to an end. A deal that is taken up again keeps it.
  ended_at timestamptz,
  -- Until then either can say that it took place, where the clock has ended it because nobody had said so.
  may_object_until timestamptz,
  -- The deadline of which both have been told, and when.
  reminded_of timestamptz,
  reminded_at timestamptz,
  expires_at timestamptz,
  completed_at timestamptz,
  write_key text default public.write_key(),
  unique (buyer_id, write_key),
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);
-- Only of those that wait: a deal of which somebody takes back that it is done may run beside the next order.
create unique index on public.marketplace_offers (listing_id, buyer_id) where status = 'pending';
create index on public.marketplace_offers (listing_id, status);
create index on public.marketplace_offers (buyer_id, created_at desc);
create index on public.marketplace_offers (seller_id, created_at desc);
create index on public.marketplace_offers (last_counter_by);
create index on public.marketplace_offers (expires_at) where status = 'pending';
alter table public.marketplace_offers enable row level security;
alter publication supabase_realtime add table public.marketplace_offers;
grant select on public.marketplace_offers to authenticated;
create policy "Buyer, seller and admins see an offer" on public.marketplace_offers for select to authenticated
  using ((select auth.uid()) in (buyer_id, seller_id) or (select public.is_admin()));

create function public.market_note_end() returns trigger language plpgsql set search_path = '' as $$
begin
  new.ended_at := now();
  return new;
end $$;
create trigger market_note_end before update of status on public.marketplace_offers for each row when (
  -- Before the row is written, the new one has no generated columns yet.
  old.is_open and new.status not in ('pending', 'accepted', 'meetup_set', 'disputed')
) execute function public.market_note_end();

-- Units that accepted deals hold back until they complete or are cancelled.
create function public.market_promised_units(p_listing_id uuid) returns integer language sql stable set search_path = ''
return (
  select coalesce(sum(quantity), 0) from public.marketplace_offers
  where listing_id = p_listing_id and is_running
);

create function public.market_free_units(p_listing_id uuid) returns integer language sql stable set search_path = ''
return (
  select quantity_total - quantity_sold - public.market_promised_units(id) from public.market_listings where id = p_listing_id
);

-- A buyer's talk with the seller about a listing, which an unlock opens.
create table public.market_enquiries (
  id uuid primary key default gen_random_uuid(),
  listing_id uuid not null references public.market_listings on delete cascade,
  buyer_id uuid not null references public.profiles on delete cascade,
  unique (listing_id, buyer_id)
);
create index on public.market_enquiries (buyer_id);
alter table public.market_enquiries enable row level security;

-- Whose thread the caller means: a seller names the buyer, anybody else has only their own.
create function public.market_enquiry(p_listing_id uuid, p_buyer_id uuid) returns uuid language sql stable set search_path = ''
return (
  select id from public.market_enquiries where listing_id = p_listing_id and buyer_id = coalesce(p_buyer_id, auth.uid())
);

-- A row belongs to an offer's chat, to an enquiry, whose `buyer_id` it then has, or to both: the two are one conversation.
create table public.marketplace_messages (
  id uuid primary key default gen_random_uuid(),
  listing_id uuid not null references public.market_listings on delete cascade,
  offer_id uuid references public.marketplace_offers on delete cascade,
  enquiry_id uuid references public.market_enquiries on delete cascade,
  buyer_id uuid references public.profiles on delete cascade,
  check (num_nonnulls(offer_id, enquiry_id) > 0),
  kind text not null default 'text' check (length(kind) <= 40),
  payload jsonb not null default '{}' check (length(payload::text) <= 10000),
  requires_action_from uuid references public.profiles on delete set null,
  action_taken_at timestamptz
);
create index on public.marketplace_messages (listing_id, buyer_id);
create index on public.marketplace_messages (buyer_id);
create index on public.marketplace_messages (requires_action_from);

-- What is said about an offer stands in the enquiry too. Runs with the owner's rights, as a phone that adds a voice message
-- reads no enquiries.
create function public.market_stamp_listing() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  select offer.listing_id, asked.buyer_id, asked.id into new.listing_id, new.buyer_id, new.enquiry_id
  from public.marketplace_offers as offer
  left join public.market_enquiries as asked on (asked.listing_id, asked.buyer_id) = (offer.listing_id, offer.buyer_id)
  where offer.id = new.offer_id
  union all
  select listing_id, buyer_id, id from public.market_enquiries where id = new.enquiry_id;
  return new;
end $$;
create trigger market_stamp_listing before insert on public.marketplace_messages
  for each row execute function public.market_stamp_listing();

-- The offer that runs between a buyer and the seller of a listing, else their newest. The inbox has one row for the two: its own.
create function public.market_last_offer(p_listing_id uuid, p_buyer_id uuid) returns uuid
language sql stable set search_path = ''
return (
  select id from public.marketplace_offers
  where listing_id = p_listing_id and buyer_id = p_buyer_id
  order by is_open desc, created_at desc limit 1
);

create view public.market_threads with (security_invoker) as
select
  id, buyer_id as person_a, seller_id as person_b, true as a_may_read, true as b_may_read, is_closed,
  final_price_inr is not null as is_agreed,
  not is_open or num_nulls(buyer_id, seller_id) > 0 as is_deletable,
  true as a_has_joined,
  final_price_inr is not null or last_counter_by is not null
    or public.chat_last_word('enquiry', public.market_enquiry(listing_id, buyer_id), seller_id) is not null as b_has_joined,
  (select title from public.market_listings where id = listing_id) as topic, null as topic_hi,
  id as listed_id, case when is_open then updated_at end as listed_at,
  -- Where the two don't talk here any more, their enquiry has the row. It goes with the buyer's account.
  case
    when not is_closed and public.market_last_offer(listing_id, buyer_id) = id or not exists (
      select from public.market_enquiries as asked where (asked.listing_id, asked.buyer_id) = (offer.listing_id, offer.buyer_id)
    ) then jsonb_build_object('status', status, 'price_inr', offered_price_inr)
  end as facts
from public.marketplace_offers as offer, lateral (
  select not is_open and (final_price_inr is null or coalesce(public.deal_is_past(ended_at), true))
    or num_nulls(buyer_id, seller_id) > 0 as is_closed
) as talk;

-- Where the two talk: in that offer's chat while it is open, else, where this is null, in the enquiry. All that lets them talk
-- asks here, so they always meet.
create function public.market_talk(p_listing_id uuid, p_buyer_id uuid) returns uuid language sql stable set search_path = ''
return (
  select id from public.market_threads where id = public.market_last_offer(p_listing_id, p_buyer_id) and not is_closed
);

create function public.market_deal_count(p_user_id uuid) returns integer language sql stable set search_path = ''
return (select count(*) from public.marketplace_offers where p_user_id in (buyer_id, seller_id) and status = 'completed');

select public.register_chat_kind(
  'marketplace', 'public.market_threads', 'public.marketplace_messages', 'offer_id', 'message_text', 'attachment_url',
  'meta', p_media_bucket => 'marketplace-photos', p_notification_type => 'marketplace_message',
  p_module => 'marketplace', p_deal_count => 'public.market_deal_count'
);
update public.chat_kinds set is_paid_for = true where kind = 'marketplace';
create index on public.marketplace_messages (enquiry_id, created_at desc);

-- It may hold numbers, as the buyer has paid for those.
create view public.market_enquiry_threads with (security_invoker) as
select
  enquiry.id, buyer_id as person_a, seller_id as person_b, true as a_may_read, true as b_may_read,
  status in ('removed', 'admin_removed') or exists (
    select from public.profiles where profiles.id in (buyer_id, seller_id) and (is_banned or is_deleted)
  ) as is_closed,
  true as is_agreed, false as is_deletable, true as a_has_joined, exists (
    select from public.marketplace_offers as offer
    where (offer.listing_id, offer.buyer_id) = (enquiry.listing_id, enquiry.buyer_id)
      and (final_price_inr is not null or last_counter_by = offer.seller_id)
  ) as b_has_joined,
  title as topic, null as topic_hi,
  last_offer as listed_id, null::timestamptz as listed_at,
  case when last_offer is null then '{}' else (
    select jsonb_build_object('status', status, 'price_inr', offered_price_inr)
    from public.marketplace_offers join public.market_threads as talk using (id) where id = last_offer and talk.is_closed
  ) end as facts
from public.market_enquiries as enquiry join public.market_listings as listing on listing.id = listing_id,
  lateral (select public.market_last_offer(listing_id, buyer_id) as last_offer) as own;
-- It shares the offers' table, which is registered already.
insert into public.chat_kinds
select
  'enquiry', 'public.market_enquiry_threads', messages, 'enquiry_id', text_column, media_column, meta_column, media_bucket,
  notification_type
from public.chat_kinds where kind = 'marketplace';
update public.chat_kinds set listed_as = 'marketplace' where kind = 'enquiry';
create policy "Buyer and seller read an enquiry" on public.marketplace_messages for select to authenticated
  using (enquiry_id = any ((select public.chat_readable_threads('enquiry'))::uuid[]));
create policy "The receiver marks an enquiry as read" on public.marketplace_messages for update to authenticated
  using (sender_id is distinct from (select auth.uid()) and enquiry_id = any ((select public.chat_readable_threads('enquiry'))::uuid[]))
  with check (is_read);

-- What is read in one of the two is read in the other. Runs with the owner's rights, as phones mark rows as read themselves.
create function public.market_read_both() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.chat_clear_notification(thread_id) from unnest(array[new.offer_id, new.enquiry_id]) as thread_id;
  return null;
end $$;
create trigger market_read_both after update of is_read on public.marketplace_messages
  for each row when (new.is_read and not old.is_read) execute function public.market_read_both();

-- Who has muted the one doesn't hear the other: both people, or only the one who is named.
create function public.market_keep_muted(
  p_from_kind text, p_from uuid, p_kind text, p_thread_id uuid, p_user_id uuid default null
) returns void language sql set search_path = ''
begin atomic
  insert into public.chat_thread_state as kept (user_id, module, thread_id, muted)
  select user_id, p_kind, p_thread_id, muted from public.chat_thread_state
  where (module, thread_id) = (p_from_kind, p_from) and p_thread_id is not null and user_id = coalesce(p_user_id, user_id)
  on conflict (user_id, module, thread_id) do update set muted = excluded.muted where kept.muted <> excluded.muted;
end;

create function public.market_mute_both() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.market_keep_muted('enquiry', id, 'marketplace', public.market_last_offer(listing_id, buyer_id), new.user_id)
  from public.market_enquiries where new.module = 'enquiry' and id = new.thread_id;
  perform public.market_keep_muted('marketplace', id, 'enquiry', public.market_enquiry(listing_id, buyer_id), new.user_id)
  from public.marketplace_offers where new.module = 'marketplace' and id = new.thread_id;
  return null;
end $$;
create trigger market_mute_both after update of muted on public.chat_thread_state
  for each row when (new.muted <> old.muted) execute function public.market_mute_both();
