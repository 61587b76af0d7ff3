-- The figures of rentals. These views run with the owner's rights and are empty for all but admins. Impressions stay
-- empty, as the app doesn't count them, and so does a percentage of nothing.
create view public.v_rental_top_categories_30d with (security_barrier) as
select
  category, null::integer as impressions, count(*) filter (where step = 'tap') as taps, count(*) filter (where step = 'unlock') as unlocks,
  count(*) filter (where step = 'request') as requests, count(*) filter (where step = 'booking') as bookings
from (
  select category, 'tap' as step, created_at as moment from public.rental_events where event_kind = 'card_tap'
  union all
  select category, step, moment from (
    select item_id, 'unlock' as step, created_at as moment from public.item_unlocks where module = 'rentals'
    union all select item_id, 'request', created_at from public.rental_requests
    union all select item_id, 'booking', approved_at from public.rental_requests
  ) as deals join public.rental_items on id = item_id
) as steps
where moment > now() - interval '30 days' and category is not null and (select public.is_admin())
group by category order by bookings desc, taps desc, category;

create view public.v_rental_funnel_per_category_30d with (security_barrier) as
select
  category, impressions as imp, taps, unlocks as unl, requests as req, bookings as bk,
  round(100.0 * taps / nullif(impressions, 0), 1) as imp_to_tap_pct,
  round(100.0 * unlocks / nullif(taps, 0), 1) as tap_to_unlock_pct,
  round(100.0 * requests / nullif(unlocks, 0), 1) as unlock_to_request_pct,
  round(100.0 * bookings / nullif(requests, 0), 1) as request_to_booking_pct
from public.v_rental_top_categories_30d;

create view public.v_rental_top_searches_no_match_30d with (security_barrier) as
select query, count(*) as searches, sum(missed) as no_match_count, round(100 * avg(missed), 1) as no_match_pct
from (
  select lower(trim(payload ->> 'query')) as query, (payload -> 'results_count' = '0')::integer as missed from public.user_events
  where event_type = 'search' and module = 'rentals' and created_at > now() - interval '30 days' and (select public.is_admin())
) as searched
group by query having sum(missed) > 0 order by no_match_count desc, query;

create view public.v_rental_repeat_renter_90d with (security_barrier) as
select city_id, count(*) as unique_renters, sum(repeats) as repeat_renters, round(100 * avg(repeats), 1) as repeat_pct
from (
  select city_id, (count(*) > 1)::integer as repeats
  from public.rental_requests join public.rental_items as item on item.id = item_id
  where approved_at > now() - interval '90 days' and renter_id is not null and (select public.is_admin())
  group by city_id, renter_id
) as renters
group by city_id order by unique_renters desc, city_id;

create view public.v_rental_dispute_rate_90d with (security_barrier) as
select category, count(*) as bookings, sum(filed) as disputes, round(100 * avg(filed), 1) as dispute_rate_pct
from public.rental_requests as request
join public.rental_items as item on item.id = item_id
cross join lateral (select count(*) as filed from public.rental_disputes where request_id = request.id) as disputed
where approved_at > now() - interval '90 days' and (select public.is_admin())
group by category order by dispute_rate_pct desc, category;

create view public.v_rental_time_to_first_msg_30d with (security_barrier) as
select
  count(seconds) as requests_with_msg, count(*) - count(seconds) as requests_no_msg, round(avg(seconds)) as avg_seconds_to_first_msg,
  round(percentile_cont(0.5) within group (order by seconds)) as median_seconds_to_first_msg
from public.rental_requests as request
cross join lateral (
  select extract(epoch from min(message.created_at) - request.created_at) as seconds
  from public.rental_messages as message where request_id = request.id and message_type <> 'system'
) as first_message
where request.created_at > now() - interval '30 days' and (select public.is_admin())
having count(*) > 0;

grant select on
  public.v_rental_top_categories_30d, public.v_rental_funnel_per_category_30d, public.v_rental_top_searches_no_match_30d,
  public.v_rental_repeat_renter_90d, public.v_rental_dispute_rate_90d, public.v_rental_time_to_first_msg_30d
to authenticated;
