-- What can be rented, as a tree of two levels: categories and their item types. Where an item type leaves its questions,
-- template, card keys or flow empty, its category's hold.
create table public.rental_categories (
  id text primary key check (length(id) between 1 and 100),
  parent_id text references public.rental_categories,
  depth integer not null generated always as (case when parent_id is null then 0 else 1 end) stored,
  is_leaf boolean not null default false,
  label text not null check (length(label) <= 100),
  icon text not null default 'cube' check (length(icon) <= 60),
  rent_type text not null default 'daily' check (length(rent_type) <= 20),
  pricing_unit text not null default 'day' check (pricing_unit in ('day', 'month', 'hour', 'oneoff')),
  -- 'count': so many of the same; 'units': types with a price and a count each; 'none': a service, without stock.
  inventory_mode text not null default 'count' check (inventory_mode in ('count', 'units', 'none')),
  -- The keys of the category's quick fields, which the app asks by itself.
  fields jsonb not null default '[]',
  -- The fields of the schema-driven form. A text's Hindi stands beside it: label_hi, options_hi.
  questions jsonb,
  unit_template jsonb,
  seeker_filters jsonb,
  -- The answers that everybody sees. All others are paid for.
  card_specs text[],
  flow jsonb,
  is_active boolean not null default true,
  sort_order integer not null default 0
);
create index on public.rental_categories (parent_id);
alter table public.rental_categories enable row level security;
grant select on public.rental_categories to anon, authenticated;
create policy "Everybody reads the rental categories" on public.rental_categories for select using (true);

create function public.rentals_category_schema(p_category text, p_subcategory text default null) returns jsonb
language sql stable set search_path = ''
return (
  select jsonb_build_object(
    'id', own.id, 'label', own.label, 'icon', own.icon, 'parent_id', own.parent_id, 'rent_type', own.rent_type,
    'pricing_unit', own.pricing_unit, 'inventory_mode', own.inventory_mode,
    'fields', coalesce(own.questions, category.questions, '[]'),
    'unit_template', coalesce(own.unit_template, category.unit_template, '{}'),
    'seeker_filters', coalesce(own.seeker_filters, category.seeker_filters, '[]'),
    'card_specs', coalesce(own.card_specs, category.card_specs, '{}'),
    'flow', coalesce(own.flow, category.flow, '{}')
  )
  from public.rental_categories as category
  join public.rental_categories as own on own.id = category.id or own.id = p_subcategory and own.parent_id = category.id
  where category.id = p_category
  order by own.depth desc limit 1
);

-- How a rental ends: 'short_term' with a return, 'long_term' and 'one_off' when both sides mark it complete. Rooms and people
-- stay on after the months that were asked for; a wheelchair comes back. The pricing unit is the category's unless a listing's
-- own is given.
create function public.rental_chat_resolve_flow(
  p_category text, p_subcategory text default null, p_pricing_unit text default null
) returns jsonb language sql stable set search_path = ''
return (
  select jsonb_build_object('bucket', case
    when unit = 'oneoff' then 'one_off'
    when unit = 'month' and p_category in ('residential', 'commercial', 'manpower') then 'long_term'
    else coalesce(known #>> '{flow,bucket}', 'short_term')
  end)
  from public.rentals_category_schema(p_category, p_subcategory) as known,
    coalesce(p_pricing_unit, known ->> 'pricing_unit') as unit
);
grant execute on function public.rentals_category_schema, public.rental_chat_resolve_flow to anon, authenticated;
