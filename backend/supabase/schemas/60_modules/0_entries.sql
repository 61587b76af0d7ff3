-- The listings and posts of all modules in one shape, for whatever is about every module. `is_live`: it can be found now;
-- `is_current`: it is on offer, or on its way there; `decided_at`: the end of its first review.
create view public.module_entries with (security_invoker) as
select
  'discover'::public.item_module as module, id, pioneer_id as poster_id, city_id, place_name as title,
  category_id as category, created_at, ended_at, coalesce(approved_at, decided_at) as decided_at, view_count as views,
  is_pulled, status in ('live', 'pending', 'in_review', 'expired_review') as is_current, status = 'live' and not is_pulled as is_live
from public.places
union all
select
  'events', id, pioneer_id, city_id, title, category_id, created_at, ended_at, coalesce(approved_at, rejected_at),
  view_count, is_pulled,
  status in ('live', 'pending', 'in_review') or status = 'expired_review' and last_occurrence_end > now(),
  status = 'live' and not is_pulled
from public.city_events
union all
select
  'news', id, author_id, city_id, title, category_key, created_at,
  coalesce(deleted_at, case when expires_at < now() then expires_at end), null, 0,
  is_pulled, status = 'active', status = 'active' and not is_pulled
from public.city_news_posts
union all
select
  'rentals', id, owner_id, city_id, title, category, created_at, taken_down_at, null, 0,
  is_pulled, taken_down_at is null, (select is_live from public.rental_listings as listing where listing.id = item.id)
from public.rental_items as item
union all
select
  'market', id, seller_id, city_id, title, category_id, created_at, ended_at, decided_at, view_count,
  is_pulled, status in ('active', 'paused'), is_active
from public.market_listings
union all
select
  'jobs', id, employer_id, city_id, title, category_group, created_at, ended_at, null, view_count,
  is_pulled, status = 'active', status = 'active' and not is_pulled
from public.job_cards_v2;

-- Hides a listing or brings it back. Its review and the time that was paid for go on with what they had left.
create function public.set_pulled(p_module public.item_module, p_item_id uuid, p_is_pulled boolean, p_away interval default '0')
returns void language plpgsql set search_path = '' as $$
begin
  case p_module
    when 'discover' then
      update public.places set
        is_pulled = p_is_pulled, review_deadline = review_deadline + p_away,
        subscription_end = subscription_end + case when subscription_end > now() - p_away then p_away else '0' end
      where id = p_item_id;
    when 'events' then
      update public.city_events set is_pulled = p_is_pulled, review_window_end = review_window_end + p_away
      where id = p_item_id;
    when 'news' then
      update public.city_news_posts set is_pulled = p_is_pulled, expires_at = expires_at + p_away where id = p_item_id;
    when 'rentals' then
      update public.rental_items set
        is_pulled = p_is_pulled,
        active_until = active_until
          + case when active_until >= hidden_on then public.india_day() - hidden_on else 0 end
      from public.india_day(now() - p_away) as hidden_on
      where id = p_item_id;
    when 'market' then update public.market_listings set is_pulled = p_is_pulled where id = p_item_id;
    when 'jobs' then
      update public.job_cards_v2 set is_pulled = p_is_pulled, expires_at = expires_at + p_away where id = p_item_id;
  end case;
end $$;
