-- The listings and posts of all six modules in one shape. `is_current`: on offer, or on its way there.
create view public.module_entries with (security_invoker) as
select
  'discover'::public.item_module as module, id, pioneer_id as poster_id, city_id, place_name as title,
  category_id as category, created_at, is_pulled, status in ('live', 'pending', 'in_review') as is_current
from public.places
union all
select 'events', id, pioneer_id, city_id, title, category_id, created_at, is_pulled, status in ('live', 'pending', 'in_review')
from public.city_events
union all
select 'news', id, author_id, city_id, title, category_key, created_at, is_pulled, status = 'active'
from public.city_news_posts
union all
select 'rentals', id, owner_id, city_id, title, category, created_at, is_pulled, taken_down_at is null
from public.rental_items
union all
select 'market', id, seller_id, city_id, title, category_id, created_at, is_pulled, status in ('active', 'paused')
from public.market_listings
union all
select 'jobs', id, employer_id, city_id, title, category_group, created_at, is_pulled, status = 'active'
from public.job_cards_v2;

-- How the staff's screens name a module and its table. The table's name is only ever compared, never queried.
create view public.task_modules (module_key, module, entry_table) with (security_invoker) as
values
  ('rental', 'rentals'::public.item_module, 'rental_items'),
  ('marketplace', 'market', 'marketplace_listings'),
  ('job', 'jobs', 'job_cards_v2'),
  ('discover', 'discover', 'discover_places'),
  ('event', 'events', 'events'),
  ('citynews', 'news', 'city_news_posts');

-- The entry that somebody means by its id or, as no screen shows ids, by the link or message that shares it.
create function public.require_entry(p_module_key text, p_id_or_link text) returns public.module_entries
language plpgsql stable set search_path = '' as $$
declare
  entry_id constant uuid := substring(lower(p_id_or_link) from '[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}')::uuid;
  entry public.module_entries;
begin
  select * into entry from public.module_entries
  where id = entry_id and module = (select module from public.task_modules where module_key = p_module_key);
  if not found then
    perform public.refuse('entry_not_found', 'There is no such post in that module.', 404);
  end if;
  return entry;
end $$;

-- Hides a listing or brings it back. A review goes on with the time that it had left.
create function public.set_pulled(p_module public.item_module, p_item_id uuid, p_is_pulled boolean, p_away interval default '0')
returns void language plpgsql set search_path = '' as $$
begin
  case p_module
    when 'discover' then
      update public.places set is_pulled = p_is_pulled, review_deadline = review_deadline + p_away where id = p_item_id;
    when 'events' then
      update public.city_events set is_pulled = p_is_pulled, review_window_end = review_window_end + p_away
      where id = p_item_id;
    when 'news' then update public.city_news_posts set is_pulled = p_is_pulled where id = p_item_id;
    when 'rentals' then update public.rental_items set is_pulled = p_is_pulled where id = p_item_id;
    when 'market' then update public.market_listings set is_pulled = p_is_pulled where id = p_item_id;
    when 'jobs' then update public.job_cards_v2 set is_pulled = p_is_pulled where id = p_item_id;
  end case;
end $$;

create function public.refuse_own_matter(p_concerns_caller boolean) returns void language sql set search_path = ''
begin atomic
  select public.refuse('concerns_you', 'This concerns you, so somebody else must decide it.', 403) where p_concerns_caller;
end;
