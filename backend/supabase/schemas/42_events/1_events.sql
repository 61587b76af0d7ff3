-- Open to nobody: people read the view `events`, and write through procedures.
create table public.city_events (
  id uuid primary key default gen_random_uuid(),
  city_id text not null references public.cities,
  neighborhood_id text references public.neighborhoods,
  category_id text not null references public.event_categories,
  title text not null check (length(title) between 5 and 150),
  description text not null default '' check (length(description) <= 2000),
  tags text[] not null default '{}',
  photos text[] not null default '{}',
  video_url text,
  venue_name text check (length(venue_name) <= 200),
  entry_fee_text text check (length(entry_fee_text) <= 500),
  ticket_price_text text check (length(ticket_price_text) <= 500),

  -- Follow from the event's occurrences: see summarize_event_dates().
  event_date timestamptz not null,
  event_end_date timestamptz,
  last_occurrence_end timestamptz not null,
  -- The date that is on or comes next, which `follow_event_dates` moves on. After the last it stays there.
  next_date timestamptz not null default now(),
  occurrence_count integer not null default 1,
  -- What had taken place by then stays among its dates.
  called_off_at timestamptz,

  -- What people pay to see.
  address text check (length(address) <= 500),
  latitude double precision,
  longitude double precision,
  google_maps_url text check (length(google_maps_url) <= 500),
  contact_phones text[] not null default '{}',
  contact_email text check (length(contact_email) <= 500),
  contact_website text check (length(contact_website) <= 500),
  ticket_url text check (length(ticket_url) <= 500),
  ticket_qr_image text,
  registration_url text check (length(registration_url) <= 500),
  payment_link text check (length(payment_link) <= 500),
  upi_id text check (length(upi_id) <= 500),
  social_instagram text check (length(social_instagram) <= 500),
  social_facebook text check (length(social_facebook) <= 500),
  social_twitter text check (length(social_twitter) <= 500),
  social_whatsapp text check (length(social_whatsapp) <= 500),
  social_telegram text check (length(social_telegram) <= 500),
  social_youtube text check (length(social_youtube) <= 500),
  parking_info text check (length(parking_info) <= 500),
  accessibility_info text check (length(accessibility_info) <= 500),
  dress_code text check (length(dress_code) <= 500),
  age_restriction text check (length(age_restriction) <= 500),
  -- Whether a payment would open anything. An event that has none of these is open to all, with its comments.
  sells_details boolean not null generated always as (num_nonnulls(
    address, latitude, google_maps_url, contact_phones[1], contact_email, contact_website, ticket_url, registration_url,
    payment_link, upi_id, social_instagram, social_facebook, social_twitter, social_whatsapp, social_telegram,
    social_youtube, parking_info, accessibility_info, dress_code, age_restriction
  ) > 0 or length(description) > 220) stored,

  -- Whom an organiser wants to reach. An empty list leaves nobody out.
  target_age_buckets text[] not null default '{}',
  target_gender text not null default 'all',
  target_neighborhoods text[] not null default '{}',
  target_occupations text[] not null default '{}',
  target_interests text[] not null default '{}',
  estimated_reach integer not null default 0,

  -- Empty when the account is gone.
  pioneer_id uuid references public.profiles on delete set null,
  poster_type text not null check (poster_type in ('scout', 'owner', 'moderator', 'admin')),
  -- Somebody else's listing of the same event, which ends when this one, its organiser's, is approved.
  replaces_id uuid references public.city_events on delete set null,
  listing_fee_paid integer not null default 0,
  -- For those who check the poster.
  owner_evidence_photos text[] not null default '{}',
  poster_lat double precision,
  poster_lng double precision,
  posted_remotely boolean not null default false,
  geo_verified boolean not null default false,

  status text not null default 'pending'
    check (status in ('pending', 'in_review', 'live', 'past', 'rejected', 'removed', 'expired_review')),
  review_window_end timestamptz not null
    default now() + public.app_config_number('events_review_window_hours', 48) * interval '1 hour',
  review_deadline timestamptz not null generated always as (least(review_window_end, last_occurrence_end)) stored,
  trust_threshold numeric not null default 21,
  approved_at timestamptz,
  rejected_at timestamptz,
  ended_at timestamptz,
  decided_at timestamptz,
  -- Empty where the votes or the clock have decided.
  decided_by uuid references public.profiles on delete set null,
  rejection_reason text,
  is_flagged boolean not null default false,
  -- Hidden while its poster is banned or on hold, whatever its status: see `hide_posts`.
  is_pulled boolean not null default false,
  community_note text,

  total_votes integer not null default 0,
  enricher_count integer not null default 0,
  rsvp_count integer not null default 0,
  interested_count integer not null default 0,
  comment_count integer not null default 0,
  thread_count integer not null default 0,
  report_count integer not null default 0,
  view_count integer not null default 0,
  save_count integer not null default 0,
  share_count integer not null default 0,
  ticket_link_clicks integer not null default 0,
  phone_views integer not null default 0,
  website_clicks integer not null default 0,
  -- In whole steps, so that among events of about the same interest the earliest comes first, and a view seldom moves
  -- one from page to page.
  feed_score integer not null generated always as (floor(
    log(2, 1 + (view_count + 3 * interested_count + 5 * (rsvp_count + save_count) + 10 * share_count) / 20.0)
  )) stored,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);
create index on public.city_events (city_id, last_occurrence_end);
create index on public.city_events (pioneer_id, created_at desc);
create index on public.city_events (category_id);
create index on public.city_events (neighborhood_id);
create index on public.city_events (decided_by);
create index on public.city_events (replaces_id);
create index on public.city_events (review_deadline) where status in ('pending', 'in_review');
create index on public.city_events (last_occurrence_end) where status = 'live';
create index on public.city_events (city_id, public.india_day(next_date), feed_score desc, next_date, id)
  where status = 'live' and not is_pulled;
create index on public.city_events (city_id, neighborhood_id, category_id, last_occurrence_end)
  where status = 'live' and not is_pulled; -- to count
create index on public.city_events (city_id, event_date, id) where status in ('pending', 'in_review') and not is_pulled;
alter table public.city_events enable row level security;
select public.keeps_files('public.city_events', 'photos', 'video_url', 'ticket_qr_image', 'owner_evidence_photos');
select public.keeps_words('public.city_events', 'title', 'description');
select public.keeps_sent_words('public.city_events', 'title');
create trigger follow_item after insert or delete or update of status, is_pulled, city_id, category_id
on public.city_events for each row execute function public.follow_item('events');
create trigger note_take_down after update of status on public.city_events
  for each row when (new.status = 'removed' and old.status <> 'removed')
  execute function public.note_take_down('events', 'status');

-- An event stays when its poster's account goes, as others have paid for it, but not where the poster's phone was, nor
-- how to reach and pay the organiser of one that is over. Runs with the owner's rights, as nobody else writes events.
create function public.release_events() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  delete from public.city_events
  where pioneer_id = old.id and (status = 'rejected' or status = 'expired_review' and last_occurrence_end <= now());
  update public.city_events set contact_phones = '{}', contact_email = null, upi_id = null, payment_link = null
  where pioneer_id = old.id and poster_type = 'owner' and last_occurrence_end < now();
  update public.city_events set pioneer_id = null, poster_lat = null, poster_lng = null, owner_evidence_photos = '{}'
  where pioneer_id = old.id;
  return old;
end $$;
create trigger release_events before delete on public.profiles for each row execute function public.release_events();

-- When it takes place. People read the dates with their event.
create table public.event_occurrences (
  event_id uuid not null references public.city_events on delete cascade,
  starts_at timestamptz not null,
  ends_at timestamptz check (ends_at > starts_at),
  primary key (event_id, starts_at)
);
alter table public.event_occurrences enable row level security;

-- Events as anybody may see them. It runs with the owner's rights: what has its price leaves the database for the
-- poster, for staff and for whoever has paid. The `has_…` columns tell the others what there is to unlock. Filters and
-- orders find no more than the reader sees.
create view public.events as
select
  event.id, event.city_id, event.neighborhood_id, neighborhood.name as neighborhood_name, event.category_id,
  event.poster_type, event.pioneer_id,
  case when (select auth.uid()) is not null or poster.profile_visibility = 'public' then poster.full_name end
    as pioneer_name,
  event.poster_type = 'admin' as is_admin_post,
  event.poster_type = 'moderator' as is_moderator_post,
  case when event.poster_type = 'owner' then poster.verification_level else 0 end as owner_verification_tier,
  event.poster_type = 'owner' and poster.verification_level >= 2 and poster.reputation >= 200
    as owner_trusted_organizer,
  event.title,
  case when has_access then event.description else left(event.description, 220) end as description,
  event.tags, event.photos, event.photos[1] as thumbnail_url, event.video_url, event.venue_name,
  event.entry_fee_text, event.ticket_price_text,
  -- Whoever says when an event is needs all its dates. Those below only order and filter.
  (
    select coalesce(jsonb_agg(jsonb_build_object('starts_at', starts_at, 'ends_at', ends_at) order by starts_at), '[]')
    from public.event_occurrences where event_id = event.id
  ) as event_occurrences,
  event.event_date, event.next_date, event.last_occurrence_end, event.called_off_at,
  -- Staff have removed it: its organiser's own hasn't taken its place.
  case when event.status = 'removed' and is_poster_or_staff
    then not exists (select from public.city_events where replaces_id = event.id and approved_at is not null)
  end as is_taken_down,

  has_access,
  num_nonnulls(event.address, event.latitude, event.google_maps_url) > 0 as has_location,
  num_nonnulls(event.contact_phones[1], event.contact_email, event.contact_website) > 0 as has_contact,
  num_nonnulls(event.ticket_url, event.registration_url, event.payment_link, event.upi_id) > 0 as has_links,
  num_nonnulls(
    event.social_instagram, event.social_facebook, event.social_twitter, event.social_whatsapp, event.social_telegram,
    event.social_youtube
  ) > 0 as has_social,
  num_nonnulls(event.parking_info, event.accessibility_info, event.dress_code, event.age_restriction) > 0 as has_extras,
  length(event.description) > 220 as has_long_description,
  sold.address, sold.latitude, sold.longitude, sold.google_maps_url,
  sold.contact_phones, sold.contact_email, sold.contact_website,
  sold.ticket_url, sold.ticket_qr_image, sold.registration_url, sold.payment_link, sold.upi_id,
  sold.social_instagram, sold.social_facebook, sold.social_twitter, sold.social_whatsapp, sold.social_telegram,
  sold.social_youtube, sold.parking_info, sold.accessibility_info, sold.dress_code, sold.age_restriction,

  event.target_age_buckets, event.target_gender, event.target_neighborhoods, event.target_occupations,
  event.target_interests, event.estimated_reach,

  case
    when event.status in ('pending', 'in_review') and event.review_deadline <= now() then 'expired_review'
    else event.status
  end as status,
  case
    when event.event_date <= now() + interval '24 hours' then 'emergency'
    when event.event_date <= now() + interval '72 hours' then 'priority'
    else 'normal'
  end as review_urgency,
  event.review_deadline, event.total_votes, event.trust_threshold, event.approved_at, event.rejected_at,
  event.is_flagged, event.is_pulled, event.community_note,
  event.enricher_count, event.rsvp_count, event.interested_count, event.comment_count, event.thread_count,
  event.view_count, event.save_count, event.share_count, event.feed_score,
  event.posted_remotely, event.geo_verified, event.created_at, event.updated_at,

  -- Reviews are blind: voters don't learn how the others vote.
  votes.approve_score, votes.reject_score,
  inside.rejection_reason, inside.report_count, inside.listing_fee_paid, inside.ticket_link_clicks, inside.phone_views,
  inside.website_clicks, inside.poster_lat, inside.poster_lng, inside.owner_evidence_photos
from public.city_events as event
left join public.neighborhoods as neighborhood on neighborhood.id = event.neighborhood_id
left join public.profiles as poster on poster.id = event.pioneer_id
cross join lateral (
  select
    coalesce(
      event.pioneer_id = (select auth.uid()) or (select public.is_admin())
        or event.city_id = (select public.moderated_city()),
      false
    ) as is_poster_or_staff,
    exists (select from public.my_unlocks where module = 'events' and item_id = event.id) as has_paid
  offset 0 -- or it would be worked out anew for every column
) as reader
cross join lateral (select is_poster_or_staff or has_paid or not event.sells_details as has_access) as open
left join lateral (select event.* where has_access) as sold on true
left join lateral (select event.* where is_poster_or_staff) as inside on true
cross join lateral (
  select
    coalesce(sum(weight) filter (where vote = 'approve'), 0) as approve_score,
    coalesce(sum(weight) filter (where vote = 'reject'), 0) as reject_score
  from public.item_reviews where module = 'events' and kind = 'item' and item_id = event.id and is_poster_or_staff
) as votes
where is_poster_or_staff or not event.is_pulled and (
  event.status in ('live', 'past') or event.status in ('pending', 'in_review') and event.review_deadline > now()
  or has_paid -- who has paid for a contact may need it most when the event is gone
);
grant select on public.events to anon, authenticated;

-- The shared tables under the names and columns of this module.
create view public.event_saves with (security_invoker) as
select user_id, item_id as event_id, created_at from public.item_saves where module = 'events';
create view public.event_reports with (security_invoker) as
select
  id, item_id as event_id, reporter_id, reporter_vp, reason, details, status, decided_at as resolved_at,
  resolution_note as admin_note, created_at, city_id
from public.item_reports where module = 'events' and kind = 'item';
create view public.event_contribution_points with (security_invoker) as
select id, user_id, item_id, city_id, action_type, points, month_key, created_at
from public.contribution_points where module = 'events';
create view public.event_monthly_pools with (security_invoker) as
select city_id, month_key, pool_paise, paid_paise, users_paid, points_paid, is_distributed, distributed_at
from public.city_pools;
create view public.event_interest_scores with (security_invoker) as
select user_id, category as category_id, max(public.weight_now(interest)) as score, max(updated_at) as last_interaction
from public.user_interests as interest where module = 'events' group by user_id, category;
grant select on
  public.event_saves, public.event_reports, public.event_contribution_points, public.event_monthly_pools,
  public.event_interest_scores
to authenticated;

-- Embeds a report's event, to which no foreign key leads. Without a search path, to be worked out in line: a moderator's
-- list has a hundred.
create function public.events(public.event_reports) returns setof public.events rows 1
language sql stable
begin atomic
  select * from public.events where id = ($1).event_id;
end;
grant execute on function public.events(public.event_reports) to authenticated;

-- The caller's own votes. Runs with the owner's rights, to say what each has done to their reputation.
create view public.event_reviews with (security_barrier) as
select
  id, item_id as event_id, reviewer_id, vote, weight as vote_power, is_local as is_local_voter, reason, was_correct,
  (
    select coalesce(sum(reputation_change), 0) from public.standing_changes
    where user_id = review.reviewer_id and key = 'approved_removed_event:' || review.item_id
  ) as reputation_delta,
  created_at
from public.item_reviews as review where module = 'events' and kind = 'item' and reviewer_id = (select auth.uid());
grant select on public.event_reviews to authenticated;
