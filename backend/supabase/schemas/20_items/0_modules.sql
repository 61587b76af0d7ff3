-- A module has this one name in SQL. They stand in the console's order.
create type public.item_module as enum ('discover', 'market', 'rentals', 'jobs', 'events', 'news');

-- What in a module an id stands for: its listing or post itself, or something beside it.
create type public.item_kind as enum ('item', 'comment', 'correction', 'report', 'rating', 'profile', 'chat');

-- Every module, and how others call it.
create table public.modules (
  module public.item_module primary key,
  -- In `app_fees`, and at the beginning of its settings' keys.
  config_name text not null unique,
  -- In the console's reports, and the category of its notices.
  report_name text not null unique,
  -- Of one of its items: in tags, and in the staff's tasks and fraud cases. The table's name is compared, never queried.
  module_key text not null unique,
  entry_table text not null unique,
  -- In the events that its screens record.
  event_names text[] not null
);
alter table public.modules enable row level security;
insert into public.modules values
  ('discover', 'discover', 'discover', 'discover', 'discover_places', '{discover}'),
  ('market', 'marketplace', 'marketplace', 'marketplace', 'marketplace_listings', '{marketplace,market}'),
  ('rentals', 'rentals', 'rentals', 'rental', 'rental_items', '{rentals,rental}'),
  ('jobs', 'jobs', 'jobs', 'job', 'job_cards_v2', '{jobs}'),
  ('events', 'events', 'events', 'event', 'events', '{events,event}'),
  ('news', 'citynews', 'city_news', 'citynews', 'city_news_posts', '{city_news,citynews,news,civic}');

-- Where a notice about one of its items leads.
create function public.item_link(p_module public.item_module, p_item_id uuid) returns text
language sql immutable set search_path = ''
return '/' || case p_module when 'market' then 'marketplace' else p_module::text end || '/' || p_item_id;
