-- A module has this one name in SQL.
create type public.item_module as enum ('rentals', 'market', 'events', 'discover', 'news', 'jobs');

-- What in a module an id stands for: its listing or post itself, or something beside it.
create type public.item_kind as enum ('item', 'comment', 'correction', 'report', 'rating', 'profile', 'chat');

-- The module that the app means by a name. Any other name fails.
create function public.module_named(p_name text) returns public.item_module
language sql stable set search_path = ''
return (
  case p_name when 'marketplace' then 'market' when 'citynews' then 'news' when 'event' then 'events' else p_name end
)::public.item_module;

-- How the app spells a module in `app_fees` and at the start of its settings' keys.
create function public.module_config_name(p_module public.item_module) returns text
language sql stable set search_path = ''
return case p_module when 'market' then 'marketplace' when 'news' then 'citynews' else p_module::text end;
