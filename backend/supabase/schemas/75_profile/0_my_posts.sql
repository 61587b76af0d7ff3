-- Where each of the caller's posts stands under "My listings". What waits for review or was removed is in no tab there.
create view public.my_post_tabs as
select
  'rentals'::public.item_module as module, id, created_at,
  case
    when active_until < public.india_day() then 'EXPIRED'
    when is_active then 'ACTIVE'
    else 'INACTIVE'
  end as tab
from public.rental_items where owner_id = (select auth.uid())
union all
select 'market', id, created_at, case when is_active or status in ('unlisted', 'sold_out') then status end
from public.market_listings where seller_id = (select auth.uid())
union all
select
  'events', id, created_at,
  case
    when status in ('pending', 'in_review') and review_deadline > now() then 'REVIEW'
    when status = 'live' and last_occurrence_end > now() then 'LIVE'
    else 'CLOSED'
  end
from public.city_events where pioneer_id = (select auth.uid())
union all
select
  'news', id, created_at,
  case when status = 'active' and moderation_status in ('normal', 'cleared', 'under_review') then 'LIVE' else 'GONE' end
from public.city_news_posts where author_id = (select auth.uid());

-- Both run with the owner's rights, as most of these tables are open to nobody.
create function public.my_post_counts() returns table (module public.item_module, tab text, posts integer)
language sql stable security definer set search_path = ''
begin atomic
  select module, tab, count(*)::integer from public.my_post_tabs group by module, tab;
end;

-- The newest first, each as its module's own procedures and views show it.
create function public.my_posts(p_module public.item_module, p_tab text, p_limit integer default 50, p_offset integer default 0)
returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  page constant uuid[] := array(
    select id from public.my_post_tabs where module = p_module and tab = p_tab
    order by created_at desc, id limit least(p_limit, 1000) offset p_offset
  );
  posts jsonb;
begin
  case p_module
    when 'rentals' then
      select jsonb_agg(public.rentals_item_detail(item_id) || to_jsonb(stock) order by array_position(page, item_id)) into posts
      from public.v_rental_item_inventory as stock where item_id = any (page);
    when 'market' then
      select jsonb_agg(to_jsonb(listing) order by created_at desc, id) into posts
      from public.marketplace_listings as listing where id = any (page);
    when 'events' then
      select jsonb_agg(to_jsonb(event) order by created_at desc, id) into posts
      from public.events as event where id = any (page);
    when 'news' then
      select jsonb_agg(to_jsonb(post) order by created_at desc, id) into posts
      from public.city_news_posts as post where id = any (page);
    else null;
  end case;
  return coalesce(posts, '[]');
end $$;
grant execute on function public.my_post_counts, public.my_posts to authenticated;
