-- A listing. Those who browse read it through `v_rental_items_card` and `rentals_item_detail`, which leave out what
-- they have not paid for; the table itself is for embedding it in a request.
create table public.rental_items (
  id uuid primary key default gen_random_uuid(),
  owner_id uuid references public.profiles on delete set null,
  category text not null references public.rental_categories,
  subcategory text references public.rental_categories,
  city_id text not null references public.cities,
  neighborhood_id text references public.neighborhoods,
  title text not null check (length(title) between 1 and 120),
  photos text[] not null,
  listing_kind text not null default 'product' check (listing_kind in ('product', 'service')),
  condition text check (condition in ('new', 'like_new', 'used', 'well_used', 'for_parts')),

  description_text text check (length(description_text) <= 5000),
  specifications jsonb not null default '{}' check (length(specifications::text) <= 20000),
  terms_text text check (length(terms_text) <= 4000),
  pickup_location text check (length(pickup_location) <= 500),
  lat double precision check (lat between -90 and 90),
  lng double precision check (lng between -180 and 180),
  -- Blurred once: the mean of pins that were blurred anew at each read would give the place away.
  address_fuzzy_lat double precision,
  address_fuzzy_lng double precision,

  pricing_unit text not null check (pricing_unit in ('day', 'month', 'hour', 'oneoff')),
  -- The price for one pricing unit, whichever that is.
  price_per_day_paise bigint not null check (price_per_day_paise between 0 and 1e11),
  price_per_period_paise bigint generated always as (case when pricing_unit <> 'day' then price_per_day_paise end) stored,
  security_deposit_paise bigint not null default 0 check (security_deposit_paise between 0 and 1e11),
  deposit_mode text not null default 'direct' check (deposit_mode in ('direct', 'none')),
  payment_mode text not null default 'direct' check (payment_mode in ('direct', 'cash')),

  inventory_mode text not null default 'count' check (inventory_mode in ('count', 'units', 'none')),
  -- With unit types these are their sums, kept by `rental_sum_units`.
  units_total integer not null default 1,
  units_occupied integer not null default 0,
  constraint rental_items_units_nonneg check (units_total >= 1 and units_occupied between 0 and units_total),
  availability_state text not null default 'available' check (availability_state in ('available', 'unavailable')),
  unavailable_reason text check (length(unavailable_reason) <= 200),
  expected_free_on date,
  is_available_now boolean not null
    generated always as (availability_state = 'available' and units_occupied < units_total) stored,

  is_active boolean not null default true,
  status text not null generated always as (case when is_active then 'available' else 'paused' end) stored,
  -- The last day that is paid for, by India's clock.
  active_until date,
  -- Set by staff. The owner can't undo it.
  taken_down_at timestamptz,
  -- Hidden while its poster is banned or on hold, whatever its status: see `hide_posts`.
  is_pulled boolean not null default false,
  is_flagged boolean not null default false,
  admin_note text check (length(admin_note) <= 2000),
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);
create index on public.rental_items (city_id, is_available_now desc, created_at desc, id);
create index on public.rental_items (city_id, created_at desc, id);
create index on public.rental_items (owner_id);
create index on public.rental_items (category);
create index on public.rental_items (subcategory);
create index on public.rental_items (neighborhood_id);
select public.keeps_files('public.rental_items', 'photos');
select public.keeps_words('public.rental_items', 'title', 'description_text');
create trigger follow_item after insert or update or delete on public.rental_items
  for each row execute function public.follow_item('rentals');
-- The public pin lies 200 to 500 metres from the true one: as far, and to the same side, as any other of the owner's close by,
-- also the listing's own last one. Pins that were each drawn anew would together give the door away.
create function public.rental_blur_pin() returns trigger language plpgsql set search_path = '' as $$
declare
  metres constant double precision := 200 + random() * 300;
  angle constant double precision := random() * 2 * pi();
begin
  select new.lat + near.address_fuzzy_lat - near.lat, new.lng + near.address_fuzzy_lng - near.lng
  into new.address_fuzzy_lat, new.address_fuzzy_lng
  from public.rental_items as near
  where near.owner_id = new.owner_id and near.address_fuzzy_lat is not null
    and public.km_between(near.lat, near.lng, new.lat, new.lng) <= 0.2
  order by near.created_at, near.id limit 1;
  if not found and new.lat is not null then
    new.address_fuzzy_lat := new.lat + metres / 111320 * cos(angle);
    new.address_fuzzy_lng := new.lng + metres / 111320 * sin(angle) / cos(radians(new.lat));
  end if;
  return new;
end $$;
create trigger rental_blur_pin before insert or update of lat, lng on public.rental_items
  for each row execute function public.rental_blur_pin();
create trigger note_take_down after update of taken_down_at on public.rental_items
  for each row when (new.taken_down_at is not null and old.taken_down_at is null)
  execute function public.note_take_down('rentals', 'is_active');

-- One type of a listing that has several, such as a hostel's double rooms.
create table public.rental_units (
  id uuid primary key default gen_random_uuid(),
  item_id uuid not null references public.rental_items on delete cascade,
  label text not null check (length(label) between 1 and 120),
  unit_kind text not null default 'unit' check (length(unit_kind) <= 40),
  specs jsonb not null default '{}' check (length(specs::text) <= 4000),
  price_paise bigint not null check (price_paise between 1 and 1e11),
  security_deposit_paise bigint check (security_deposit_paise between 0 and 1e11),
  units_total integer not null default 1,
  units_occupied integer not null default 0,
  constraint rental_units_units_nonneg check (units_total >= 1 and units_occupied between 0 and units_total),
  sort_order integer not null default 0,
  is_active boolean not null default true
);
create index on public.rental_units (item_id);
alter table public.rental_units enable row level security;

-- A request and the rental that comes of it. Price, deposit and terms are those of the moment when it was sent.
create table public.rental_requests (
  id uuid primary key default gen_random_uuid(),
  item_id uuid not null references public.rental_items on delete cascade,
  unit_id uuid references public.rental_units on delete set null,
  -- Which one exactly, in the owner's words: "Room 12".
  unit_ref text check (length(unit_ref) <= 120),
  renter_id uuid references public.profiles on delete set null,
  owner_id uuid references public.profiles on delete set null,
  status text not null default 'pending' check (status in (
    'pending', 'approved', 'deposit_paid', 'handoff_unverified', 'active', 'return_initiated',
    'completed', 'declined', 'cancelled'
  )),
  is_closed boolean not null generated always as (status in ('completed', 'declined', 'cancelled')) stored,
  -- A booking reserves its days.
  is_booked boolean not null generated always as (status not in ('pending', 'completed', 'declined', 'cancelled')) stored,
  -- Without dates it is an enquiry. The end day is not rented.
  start_date date,
  end_date date,
  check ((start_date is null) = (end_date is null) and end_date > start_date),

  pricing_unit text not null,
  flow_bucket text not null check (flow_bucket in ('short_term', 'long_term', 'one_off')),
  unit_price_paise bigint not null,
  -- What the owner asked then, before the operators' surge.
  own_price_paise bigint,
  qty_units integer not null,
  total_rent_paise bigint not null check (total_rent_paise >= 0),
  deposit_amount_paise bigint not null,
  deposit_mode text not null,
  payment_mode text not null,
  terms_text text,

  approved_at timestamptz,
  agreement_accepted_at timestamptz,
  deposit_promised_at timestamptz,
  deposit_received_at timestamptz,
  picked_up_at timestamptz,
  -- When the thing was free again while the rental still ran: it is back, the owner has counted it so, or nobody came for it.
  freed_at timestamptz,
  return_initiated_at timestamptz,
  cash_rent_confirmed_by_renter timestamptz,
  cash_rent_confirmed_by_owner timestamptz,
  renter_completed boolean not null default false,
  owner_completed boolean not null default false,
  first_completed_at timestamptz,
  cancel_requested_at timestamptz,
  cancel_reason text,
  -- What the cancellation tiers gave back. It is only named: the app holds no rent.
  cancel_refund_pct integer,
  deposit_returned_at timestamptz,
  closed_at timestamptz,
  ratings_closed_at timestamptz,
  -- The deadline of which both have been told, and when.
  reminded_of timestamptz,
  reminded_at timestamptz,
  write_key text default public.write_key(),
  unique (renter_id, write_key),
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  -- Since when the owner is to give the deposit back, however the rental ends. Nothing ends before.
  deposit_due_at timestamptz,
  -- When the renter has last said that it isn't back.
  deposit_missing_at timestamptz,
  -- When the owner has said that the thing isn't back. Until it is, nothing ends by itself.
  still_out_at timestamptz,
  -- Who has ended it, or begun to, where it didn't end by the word of both.
  ended_by text check (ended_by in ('owner', 'renter', 'clock', 'staff')),
  -- Whose word it is that it has begun. The code is the renter's.
  begun_by text check (begun_by in ('owner', 'renter'))
);
-- Who only waits for a deposit can ask again.
create unique index rental_requests_one_open on public.rental_requests (item_id, renter_id, (start_date is null))
  where not is_closed and freed_at is null;
create index on public.rental_requests (item_id, status);
create index on public.rental_requests (renter_id, created_at desc);
create index on public.rental_requests (owner_id, created_at desc);
create index on public.rental_requests (unit_id);
alter publication supabase_realtime add table public.rental_requests;

create table public.rental_disputes (
  id uuid primary key default gen_random_uuid(),
  request_id uuid not null references public.rental_requests on delete cascade,
  item_id uuid not null references public.rental_items on delete cascade,
  city_id text not null references public.cities,
  filed_by uuid references public.profiles on delete set null,
  filed_against uuid references public.profiles on delete set null,
  filer_role text not null check (filer_role in ('owner', 'renter')),
  reason text not null check (reason in (
    'item_damaged', 'item_lost', 'item_not_returned', 'item_not_as_described', 'late_return_unpaid', 'payment_issue',
    'deposit_not_returned', 'scam', 'other'
  )),
  description text not null check (length(description) <= 2000),
  evidence_urls text[] not null default '{}',
  response_text text check (length(response_text) <= 2000),
  response_evidence_urls text[] not null default '{}',
  response_at timestamptz,
  status text not null default 'open' check (status in ('open', 'responded', 'under_review', 'resolved', 'dismissed')),
  -- The end of the reply window.
  auto_close_at timestamptz not null default now() + interval '48 hours',
  resolution text check (resolution in ('favour_filer', 'favour_accused', 'split', 'dismiss')),
  resolution_note text check (length(resolution_note) <= 2000),
  resolved_at timestamptz,
  check ((resolved_at is not null) = (status in ('resolved', 'dismissed'))),
  resolved_by uuid references public.profiles on delete set null,
  created_at timestamptz not null default now()
);
create unique index rental_disputes_one_live on public.rental_disputes (request_id, filed_by) where resolved_at is null;
create index on public.rental_disputes (request_id);
create index on public.rental_disputes (item_id);
create index on public.rental_disputes (city_id, status);
create index on public.rental_disputes (filed_by);
create index on public.rental_disputes (filed_against);
create index on public.rental_disputes (resolved_by);
select public.keeps_files('public.rental_disputes', 'evidence_urls', 'response_evidence_urls');

-- Out of 10. Who gives none within a week is taken to have given three stars.
create table public.rental_person_ratings (
  id uuid primary key default gen_random_uuid(),
  request_id uuid references public.rental_requests on delete set null,
  rater_id uuid references public.profiles on delete set null,
  rated_id uuid references public.profiles on delete set null,
  score integer not null check (score between 1 and 10),
  comment text check (length(comment) <= 1000),
  is_default boolean not null default false,
  created_at timestamptz not null default now(),
  unique (request_id, rated_id)
);
create index on public.rental_person_ratings (rater_id);
create index on public.rental_person_ratings (rated_id);

-- Each aspect has 1 to 5 stars or none; `avg_score` is out of 10.
create table public.rental_product_ratings (
  id uuid primary key default gen_random_uuid(),
  request_id uuid unique references public.rental_requests on delete set null,
  rater_id uuid references public.profiles on delete set null,
  item_id uuid not null references public.rental_items on delete cascade,
  condition_score integer check (condition_score between 1 and 5),
  accuracy_score integer check (accuracy_score between 1 and 5),
  value_score integer check (value_score between 1 and 5),
  cleanliness_score integer check (cleanliness_score between 1 and 5),
  avg_score numeric not null generated always as (round(
    2.0 * (coalesce(condition_score, 0) + coalesce(accuracy_score, 0) + coalesce(value_score, 0) + coalesce(cleanliness_score, 0))
      / num_nonnulls(condition_score, accuracy_score, value_score, cleanliness_score),
    2
  )) stored,
  comment text check (length(comment) <= 1000),
  is_default boolean not null default false,
  created_at timestamptz not null default now()
);
create index on public.rental_product_ratings (rater_id);
create index on public.rental_product_ratings (item_id);

create table public.rental_waitlist (
  id uuid primary key default gen_random_uuid(),
  item_id uuid not null references public.rental_items on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  unit_id uuid references public.rental_units on delete set null,
  note text check (length(note) <= 500),
  -- Who has been told waits no longer.
  notified_at timestamptz,
  created_at timestamptz not null default now(),
  unique (item_id, user_id)
);
create index on public.rental_waitlist (user_id);
create index on public.rental_waitlist (unit_id);

create table public.rental_comments (
  id uuid primary key default gen_random_uuid(),
  rental_id uuid not null references public.rental_items on delete cascade,
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  text text not null check (length(text) <= 1000 and btrim(text) <> ''),
  write_key text default public.write_key(),
  unique (user_id, write_key),
  created_at timestamptz not null default now()
);
create index on public.rental_comments (rental_id, created_at desc);
create index on public.rental_comments (user_id);

-- Who reads what. Each policy leans on the one before: a dispute opens its request, a request its listing.
alter table public.rental_disputes enable row level security;
grant select on public.rental_disputes to authenticated;
create policy "Its two sides and the city's staff read a dispute" on public.rental_disputes for select to authenticated
  using (
    (select auth.uid()) in (filed_by, filed_against) or (select public.is_admin()) or city_id = (select public.moderated_city())
  );

alter table public.rental_requests enable row level security;
grant select on public.rental_requests to authenticated;
create policy "Its two sides read a request, and staff one that is disputed" on public.rental_requests
  for select to authenticated
  using (
    (select auth.uid()) in (renter_id, owner_id)
    or exists (select from public.rental_disputes where request_id = rental_requests.id)
  );

alter table public.rental_items enable row level security;
grant select (
  id, owner_id, category, subcategory, city_id, neighborhood_id, title, photos, listing_kind, terms_text, pricing_unit,
  price_per_day_paise, price_per_period_paise, security_deposit_paise, deposit_mode, payment_mode, is_active, status,
  active_until, created_at
) on public.rental_items to authenticated;
create policy "Its owner, its renters and the city's staff read a listing" on public.rental_items for select to authenticated
  using (
    owner_id = (select auth.uid()) or (select public.is_admin()) or city_id = (select public.moderated_city())
    or exists (select from public.rental_requests where item_id = rental_items.id)
  );

alter table public.rental_person_ratings enable row level security;
grant select (id, request_id, rater_id, rated_id, score, is_default, created_at) on public.rental_person_ratings to anon, authenticated;
create policy "Everybody reads the scores of people" on public.rental_person_ratings for select using (true);

alter table public.rental_product_ratings enable row level security;
grant select (
  id, request_id, rater_id, item_id, condition_score, accuracy_score, value_score, cleanliness_score, avg_score, created_at
) on public.rental_product_ratings to anon, authenticated;
create policy "Everybody reads the scores of things" on public.rental_product_ratings for select using (true);

alter table public.rental_waitlist enable row level security;
grant select on public.rental_waitlist to authenticated;
create policy "People see where they wait themselves" on public.rental_waitlist for select to authenticated
  using (user_id = (select auth.uid()) and notified_at is null);

alter table public.rental_comments enable row level security;
grant select on public.rental_comments to anon, authenticated;
create policy "Everybody reads the comments" on public.rental_comments for select using (true);
