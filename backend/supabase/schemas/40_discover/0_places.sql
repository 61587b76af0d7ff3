-- Whether a place with such hours is open at a moment of its city's clock; empty where they don't say. Hours that end
-- at or before their beginning run past midnight, so that the morning belongs to the day before. Texts are compared, as
-- a time that isn't one must not break a whole list. The app's own form of this rule is isOpenAt().
--   {"monday": {"open": "09:00", "close": "18:00", "closed": false}, …, "is24_7": false}
create function public.is_open_at(p_hours jsonb, p_moment timestamp) returns boolean
language sql stable set search_path = ''
return (
  select case
    when p_hours -> 'is24_7' = 'true' then true
    when before ->> 'closed' is distinct from 'true' and before ->> 'close' <= before ->> 'open'
      and clock < before ->> 'close' then true
    when today ->> 'closed' = 'true' then false
    when today ->> 'close' > today ->> 'open' then clock >= today ->> 'open' and clock < today ->> 'close'
    else clock >= today ->> 'open' or before is null and clock < today ->> 'close'
  end
  from (
    select
      to_char(p_moment, 'HH24:MI') as clock,
      p_hours -> to_char(p_moment, 'fmday') as today,
      p_hours -> to_char(p_moment - interval '1 day', 'fmday') as before
  ) as entry
);
grant execute on function public.is_open_at to anon, authenticated;

create table public.places (
  id uuid primary key default gen_random_uuid(),
  city_id text not null references public.cities,
  category_id text not null references public.discover_categories,
  neighborhood_id text references public.neighborhoods,
  place_name text not null check (length(trim(place_name)) between 3 and 150),
  short_description text not null default '' check (length(short_description) <= 500),
  long_description text not null default '' check (length(long_description) <= 4000),
  photos text[] not null default '{}' check (cardinality(photos) <= 40),
  video_urls text[] not null default '{}' check (cardinality(video_urls) <= 5),
  tags text[] not null default '{}' check (cardinality(tags) <= 5),
  category_data jsonb not null default '{}' check (length(category_data::text) <= 20000),
  -- One of the answers.
  price_range text generated always as (category_data ->> 'price_range') stored,
  operating_hours jsonb not null default '{}' check (length(operating_hours::text) <= 2000),

  -- What people pay to see.
  address text check (length(address) <= 500),
  street text check (length(street) <= 500),
  area text check (length(area) <= 500),
  geo_lat double precision check (geo_lat between -90 and 90),
  geo_lng double precision check (geo_lng between -180 and 180),
  check ((geo_lat is null) = (geo_lng is null)),
  owner_name text check (length(owner_name) <= 500),
  contact_phones text[] not null default '{}' check (cardinality(contact_phones) <= 3),
  whatsapp text check (length(whatsapp) <= 500),
  email text check (length(email) <= 500),
  website text check (length(website) <= 500),
  social_instagram text check (length(social_instagram) <= 500),
  social_facebook text check (length(social_facebook) <= 500),
  social_youtube text check (length(social_youtube) <= 500),
  social_twitter text check (length(social_twitter) <= 500),
  fee_details text check (length(fee_details) <= 500),
  -- Answers of the category's form that lead to the place, such as a second number.
  contact_data jsonb not null default '{}' check (length(contact_data::text) <= 5000),

  -- Empty when the account is gone.
  pioneer_id uuid references public.profiles on delete set null,
  poster_type text not null check (poster_type in ('general', 'owner', 'moderator', 'admin')),
  -- Somebody else's listing of the same place, which ends when this one, its owner's, is approved.
  replaces_id uuid references public.places on delete set null,
  -- Where the poster was, for those who check.
  poster_lat double precision,
  poster_lng double precision,
  posted_remotely boolean not null default false,
  geo_verified boolean not null default false,

  -- 'unlisted' by its owner, who can list it again.
  status text not null default 'pending'
    check (status in ('pending', 'in_review', 'live', 'rejected', 'removed', 'expired_review', 'unlisted')),
  review_deadline timestamptz not null
    default now() + public.app_config_number('discover_review_window_hours', 48) * interval '1 hour',
  trust_threshold numeric not null default 21,
  approved_at timestamptz,
  ended_at timestamptz,
  decided_at timestamptz,
  -- Empty where the votes or the clock have decided.
  decided_by uuid references public.profiles on delete set null,
  reject_reason text check (length(reject_reason) <= 2000),
  is_flagged boolean not null default false,
  -- Removed by the number of its reports, until an admin keeps it or upholds them.
  is_auto_removed boolean not null default false,
  -- Hidden while its poster is banned or on hold, whatever its status: see `hide_posts`.
  is_pulled boolean not null default false,

  -- The owner's switch. Empty until it is used.
  is_currently_open boolean,
  -- When its owner is next asked whether it is still closed.
  closed_reminder_at timestamptz,
  subscription_start timestamptz,
  subscription_end timestamptz,
  subscription_months integer not null default 0,
  subscription_cancelled boolean not null default false,
  -- What the owner has agreed to pay for a month. A raised price is never taken by itself.
  subscription_fee_nc integer check (subscription_fee_nc >= 0),
  last_payment_at timestamptz,

  view_count integer not null default 0,
  save_count integer not null default 0,
  share_count integer not null default 0,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  -- What people look at, keep and send on comes first. Ten times as much of it outweighs two years of age.
  feed_score numeric not null generated always as (round(
    (log(1 + view_count + 5 * save_count + 10 * share_count)
      + extract(epoch from created_at - timestamptz '2025-01-01+00') / 63072000)::numeric, 4
  )) stored
);
create index on public.places (city_id, feed_score desc, id);
create index on public.places (city_id, created_at desc, id);
create index on public.places (city_id, place_name, id);
create index on public.places (city_id, poster_type, feed_score desc, id);
create index on public.places (category_id, city_id, feed_score desc, id);
create index on public.places (neighborhood_id, feed_score desc, id);
create index on public.places (pioneer_id, created_at desc, id);
create index on public.places (city_id, created_at, id) where status in ('pending', 'in_review');
create index on public.places (review_deadline) where status in ('pending', 'in_review');
create index on public.places (decided_by);
create index on public.places (replaces_id);
-- How many each neighbourhood has is counted for every visit of the module.
create index on public.places (city_id, neighborhood_id) where status = 'live' and not is_pulled;
create extension if not exists pg_trgm schema extensions;
create index on public.places using gin (place_name extensions.gin_trgm_ops);
alter table public.places enable row level security;
select public.keeps_files('public.places', 'photos', 'video_urls', 'category_data', 'contact_data');
select public.keeps_words('public.places', 'place_name', 'short_description', 'long_description');
create trigger follow_item after insert or delete or update of status, is_pulled, city_id, category_id on public.places
  for each row execute function public.follow_item('discover');
create trigger note_take_down after update of status on public.places
  for each row when (new.status = 'removed' and old.status <> 'removed')
  execute function public.note_take_down('discover', 'status', 'subscription_cancelled');

-- What somebody has added for the city stays when the account goes, without the name and where its phone was. An owner's
-- listing is about the owner, and goes too; so does what nobody else can see. Runs with the owner's rights, as nobody
-- else writes places.
create function public.release_places() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  delete from public.places
  where pioneer_id = old.id and (poster_type = 'owner' or status = 'rejected');
  update public.places set pioneer_id = null, poster_lat = null, poster_lng = null where pioneer_id = old.id;
  return old;
end $$;
create trigger release_places before delete on public.profiles for each row execute function public.release_places();

-- Doctors of a hospital or clinic, with what a consultation costs in rupees. They are contacts like the others.
create table public.discover_doctors (
  id uuid primary key default gen_random_uuid(),
  place_id uuid not null references public.places on delete cascade,
  doctor_name text not null check (length(trim(doctor_name)) between 1 and 100),
  qualification text check (length(qualification) <= 120),
  specialty text check (length(specialty) <= 120),
  experience_years smallint check (experience_years between 0 and 99),
  consultation_fee integer check (consultation_fee >= 0),
  available_days jsonb not null default '{}' check (length(available_days::text) <= 1000),
  photo_url text check (length(photo_url) <= 1000),
  contact_phone text check (length(contact_phone) <= 40),
  contact_whatsapp text check (length(contact_whatsapp) <= 40),
  display_order integer not null default 0,
  is_active boolean not null default true,
  write_key text default public.write_key(),
  unique (place_id, write_key),
  created_at timestamptz not null default now()
);
create index on public.discover_doctors (place_id, display_order, id);
alter table public.discover_doctors enable row level security;
select public.keeps_files('public.discover_doctors', 'photo_url');
grant select on public.discover_doctors to anon, authenticated;
grant update (is_active) on public.discover_doctors to authenticated;

-- Places as anybody may see them. It runs with the owner's rights, as the table itself is open to nobody: what has its
-- price leaves the database for the poster, for whoever has paid, for admins and, while a place is under review, for the
-- city's moderators; where there is nothing to pay, for everybody. Filters and orders find no more than the reader sees.
create view public.discover_places as
select
  place.id, place.city_id, place.category_id, place.neighborhood_id,
  -- For the kinds that operators have added: the app has names for the others.
  (select label from public.discover_categories where id = place.category_id) as category_label,
  -- Reviews are blind: neither does anybody learn who posted a place nor how the others vote.
  case
    when place.status = 'live' or place.pioneer_id = (select auth.uid())
      or (select public.is_admin()) or place.city_id = (select public.moderated_city())
      then place.pioneer_id
  end as pioneer_id,
  place.place_name, place.short_description, place.long_description, place.area, place.price_range,
  place.photos, place.video_urls, place.tags,
  place.category_data
    || case when sees_contacts then place.contact_data else '{}' end
    || case when place.reject_reason is not null and (is_mine or by_staff)
      then jsonb_build_object('_reject_reason', place.reject_reason) else '{}'
    end as category_data,

  place.operating_hours,
  coalesce(place.operating_hours -> 'is24_7' = 'true', false) as is_24_7,
  place.is_currently_open,
  case
    when not place.is_currently_open then false
    else coalesce(public.is_open_at(place.operating_hours, public.india_time(now())), place.is_currently_open)
  end as is_open_now,

  unlock_fee_nc,
  sees_contacts,
  -- What there is to unlock.
  concat(place.contact_phones[1], place.whatsapp, place.contact_data ->> 'emergency_number') <> '' as has_number,
  concat(
    place.email, place.website, place.social_instagram, place.social_facebook, place.social_youtube, place.social_twitter
  ) <> '' as has_links,
  exists (select from public.discover_doctors where place_id = place.id and is_active) as has_doctors,
  concat(place.address, place.geo_lat) <> '' as has_location,
  place.owner_name <> '' as has_owner_name,
  case when sees_contacts then place.address end as address,
  case when sees_contacts then place.street end as street,
  case when sees_contacts then place.geo_lat end as geo_lat,
  case when sees_contacts then place.geo_lng end as geo_lng,
  case when sees_contacts then place.owner_name end as owner_name,
  case when sees_contacts then place.contact_phones else '{}' end as contact_phones,
  case when sees_contacts then place.whatsapp end as whatsapp,
  case when sees_contacts then place.email end as email,
  case when sees_contacts then place.website end as website,
  case when sees_contacts then place.social_instagram end as social_instagram,
  case when sees_contacts then place.social_facebook end as social_facebook,
  case when sees_contacts then place.social_youtube end as social_youtube,
  case when sees_contacts then place.social_twitter end as social_twitter,
  case when sees_contacts then place.fee_details end as fee_details,

  place.poster_type,
  place.poster_type = 'admin' as is_admin_post,
  place.poster_type = 'moderator' as is_moderator_post,
  case place.poster_type when 'owner' then (
    select verification_level from public.profiles where id = place.pioneer_id
  ) end as owner_verification_tier,
  -- Where the poster was is for whoever reviews the place.
  case when is_mine or by_staff and place.status in ('pending', 'in_review', 'expired_review') then place.poster_lat end as poster_lat,
  case when is_mine or by_staff and place.status in ('pending', 'in_review', 'expired_review') then place.poster_lng end as poster_lng,
  place.posted_remotely, place.geo_verified,

  case
    when place.status in ('pending', 'in_review') and place.review_deadline <= now() then 'expired_review'
    else place.status
  end as status,
  place.status = 'live' and not place.is_pulled as is_live, -- says the same to lists, and PostgreSQL knows how many rows that means
  place.status in ('pending', 'in_review') and not place.is_pulled and place.review_deadline > now() as is_waiting, -- for votes
  place.review_deadline, place.approved_at, place.decided_at, place.is_flagged, place.is_pulled,
  place.is_auto_removed,
  -- Staff have removed it: its owner's own hasn't taken its place.
  case when place.status = 'removed' and not place.is_auto_removed and (is_mine or by_staff)
    then not exists (select from public.places as own where own.replaces_id = place.id and own.approved_at is not null)
  end as is_taken_down,
  case when place.status in ('pending', 'in_review') then (
    select count(*) from public.item_reviews where module = 'discover' and kind = 'item' and item_id = place.id
  ) end as total_votes, -- what they say stays hidden
  reviews.approve_votes, reviews.reject_votes, reviews.unsure_votes,
  reviews.approve_score, reviews.reject_score, reviews.unsure_score,
  place.trust_threshold,

  case
    when place.subscription_end is null then 'none'
    when place.subscription_end <= now() then 'expired'
    else 'active'
  end as subscription_status,
  coalesce(place.subscription_end > now(), false) and not place.subscription_cancelled as auto_renew,
  place.subscription_start, place.subscription_end, place.subscription_months, place.last_payment_at,

  place.view_count, place.save_count, place.share_count,
  case when is_mine or by_staff then (
    select count(*) from public.item_reports where module = 'discover' and kind = 'item' and item_id = place.id
  ) end as report_count,
  place.feed_score, place.created_at, place.updated_at
from public.places as place
cross join lateral (
  select
    (select public.fee_rules('discover', 'unlock')) as rules, -- once a query, like the next
    ((select public.place_normal_fees()) ->> place.category_id)::integer as normal_fee,
    coalesce(place.pioneer_id = (select auth.uid()), false) as is_mine,
    coalesce((select public.is_admin()) or place.city_id = (select public.moderated_city()), false) as by_staff
  offset 0 -- or it would be worked out anew for every column
) as reader
cross join lateral (
  select public.fee_by_rules(rules, place.category_id, place.city_id, normal_fee) as unlock_fee_nc
) as price
cross join lateral (
  select
    unlock_fee_nc = 0 or is_mine or (select public.is_admin())
    or by_staff and place.status in ('pending', 'in_review')
    or exists (select from public.my_unlocks where module = 'discover' and item_id = place.id) as sees_contacts
  offset 0
) as access
cross join lateral (
  select
    count(*) filter (where vote = 'approve') as approve_votes,
    count(*) filter (where vote = 'reject') as reject_votes,
    count(*) filter (where vote = 'unsure') as unsure_votes,
    coalesce(sum(weight) filter (where vote = 'approve'), 0) as approve_score,
    coalesce(sum(weight) filter (where vote = 'reject'), 0) as reject_score,
    coalesce(sum(weight) filter (where vote = 'unsure'), 0) as unsure_score
  from public.item_reviews
  where module = 'discover' and kind = 'item' and item_id = place.id and (is_mine or by_staff)
) as reviews
where place.status in ('live', 'pending', 'in_review') and not place.is_pulled or place.pioneer_id = (select auth.uid())
  or (select public.is_admin()) or place.city_id = (select public.moderated_city())
  -- Who has paid for it sees it for as long as that lasts.
  or place.status = 'unlisted' and not place.is_pulled
    and exists (select from public.my_unlocks where module = 'discover' and item_id = place.id);
grant select on public.discover_places to anon, authenticated;

create policy "Whoever sees a place's contacts sees its doctors" on public.discover_doctors for select
  using (exists (select from public.discover_places where id = place_id and sees_contacts));
create policy "Owners take their doctors off the list" on public.discover_doctors for update to authenticated
  using (exists (select from public.discover_places where id = place_id and pioneer_id = (select auth.uid())));

-- Who looked at what on which day of the world's clock.
create table public.discover_views (
  place_id uuid not null references public.places on delete cascade,
  user_id uuid not null default auth.uid() references public.profiles on delete cascade,
  view_date date not null default (now() at time zone 'UTC')::date,
  primary key (place_id, user_id, view_date)
);
create index on public.discover_views (user_id);
alter table public.discover_views enable row level security;
grant select, insert (place_id) on public.discover_views to authenticated;
create policy "People see where they looked" on public.discover_views for select to authenticated
  using (user_id = (select auth.uid()));
create policy "People record only their own looks" on public.discover_views for insert to authenticated
  with check (user_id = (select auth.uid()));

-- What is wanted counts for a place's rank. Runs with the owner's rights, as nobody else writes places.
create function public.count_place_interest() returns trigger language plpgsql security definer set search_path = ''
as $$
declare
  event constant jsonb := to_jsonb(coalesce(new, old));
  step constant integer := case tg_op when 'DELETE' then -1 else 1 end;
begin
  update public.places set
    view_count = view_count + case tg_table_name when 'discover_views' then step else 0 end,
    save_count = save_count + case tg_table_name when 'item_saves' then step else 0 end,
    share_count = share_count + case tg_table_name when 'item_shares' then step else 0 end
  where id = coalesce(event ->> 'place_id', event ->> 'item_id')::uuid;
  return null;
end $$;
create trigger count_place_view after insert on public.discover_views
  for each row execute function public.count_place_interest();
create trigger count_place_save after insert on public.item_saves
  for each row when (new.module = 'discover') execute function public.count_place_interest();
create trigger count_place_unsave after delete on public.item_saves
  for each row when (old.module = 'discover') execute function public.count_place_interest();
create trigger count_place_share after insert on public.item_shares
  for each row when (new.module = 'discover') execute function public.count_place_interest();

-- The shared tables under the names and columns of this module.
create view public.discover_saves with (security_invoker) as
select user_id, item_id as place_id, created_at from public.item_saves where module = 'discover';
create view public.discover_reviews with (security_invoker) as
select
  id, item_id as place_id, reviewer_id, vote, weight as vote_weight, is_local, reason, was_correct, created_at
from public.item_reviews where module = 'discover' and kind = 'item';
create view public.discover_reports with (security_invoker) as
select
  id, item_id as place_id, reporter_id, reason, details, status, decided_at as resolved_at, resolution_note, created_at
from public.item_reports where module = 'discover' and kind = 'item';
create view public.discover_unlocks with (security_invoker) as
select id, item_id as place_id, user_id, fee_nc, tx_id, is_active, expires_at, created_at
from public.item_unlocks where module = 'discover';
create view public.discover_contribution_points with (security_invoker) as
select id, user_id, item_id as place_id, city_id, action_type, points, month_key, created_at
from public.contribution_points where module = 'discover';
grant select on
  public.discover_saves, public.discover_reviews, public.discover_reports, public.discover_unlocks,
  public.discover_contribution_points
to authenticated;

-- What the caller has saved, the latest first.
create function public.discover_my_saved(p_limit integer default 20, p_offset integer default 0)
returns setof public.discover_places language sql stable set search_path = ''
begin atomic
  select place.*
  from public.discover_saves as save join public.discover_places as place on place.id = save.place_id
  order by save.created_at desc, place.id
  limit least(p_limit, 1000) offset p_offset;
end;

-- What the caller has posted, the newest first: but before all that was added for the city what is theirs, and costs them
-- money every month. Runs with the owner's rights, to find it fast.
create function public.discover_my_places(p_limit integer default 50, p_offset integer default 0)
returns setof public.discover_places language sql stable security definer set search_path = ''
begin atomic
  select shown.*
  from (
    select id from public.places where pioneer_id = auth.uid() order by poster_type = 'owner' desc, created_at desc, id
    limit least(p_limit, 1000) offset p_offset
  ) as mine
  join public.discover_places as shown on shown.id = mine.id
  order by shown.poster_type = 'owner' desc, shown.created_at desc, shown.id;
end;

create function public.discover_count_my_places() returns integer
language sql stable security definer set search_path = ''
return (select count(*) from public.places where pioneer_id = auth.uid());

-- Runs with the owner's rights, to count places without looking at each.
create function public.discover_neighborhood_counts(p_city_id text)
returns table (neighborhood_id text, place_count integer)
language sql stable security definer set search_path = ''
begin atomic
  select neighborhood_id, count(*)::integer from public.places
  where city_id = p_city_id and status = 'live' and not is_pulled and neighborhood_id is not null
  group by neighborhood_id;
end;

-- What waits for the caller's vote in the whole city, as `own_circles` counts on that: the longest waiting first. Runs with the owner's rights, as above.
create function public.discover_get_review_queue(p_city_id text, p_limit integer default 10, p_offset integer default 0)
returns setof public.discover_places language sql stable security definer set search_path = ''
begin atomic
  select shown.*
  from (
    select id from public.places
    where city_id = p_city_id and status in ('pending', 'in_review') and review_deadline > now() and not is_pulled
      and pioneer_id is distinct from auth.uid() and not exists (
        select from public.item_reviews
        where module = 'discover' and kind = 'item' and item_id = places.id and reviewer_id = auth.uid()
      )
    order by created_at, id
    limit least(p_limit, 50) offset p_offset
  ) as waiting
  join public.discover_places as shown on shown.id = waiting.id
  order by shown.created_at, shown.id;
end;
grant execute on function public.discover_neighborhood_counts, public.discover_get_review_queue to anon, authenticated;
grant execute on function public.discover_my_saved, public.discover_my_places, public.discover_count_my_places
to authenticated;
