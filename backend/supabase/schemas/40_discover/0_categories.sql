insert into public.app_config (key, value, description) values
  ('discover_review_window_hours', '48', 'Hours for which a new place waits for votes'),
  ('discover_daily_post_limit', '10', 'Places that one person may post in a day'),
  ('discover_post_cooldown_minutes', '30', 'Minutes between two places of one person'),
  ('discover_auto_remove_reports', '5', 'Waiting reports that take a place off the list until an admin decides; 0 for never'),
  ('discover_default_unlock_fee', '1', 'Credits for the contacts of a place whose category names no fee'),
  ('discover_owner_subscription_fee', '100', 'Credits a month for an owner''s listing whose category names no fee');

-- The kinds of place, with what they cost and ask for. The app has its own names and forms for them.
create table public.discover_categories (
  id text primary key check (id ~ '^[a-z0-9_]{1,40}$'),
  label text not null check (length(label) between 1 and 80),
  icon text not null default 'compass' check (length(icon) <= 60),
  description text check (length(description) <= 200),
  -- Credits a month for an owner's listing, and for a look at a place's contacts. Where empty, the defaults hold.
  posting_fee_nc integer check (posting_fee_nc >= 0),
  unlock_fee_nc integer check (unlock_fee_nc >= 0),
  is_highlight boolean not null default false,
  is_active boolean not null default true,
  sort_order integer not null default 10,
  min_photos_general smallint not null default 1 check (min_photos_general between 0 and 10),
  min_photos_owner smallint not null default 1 check (min_photos_owner between 0 and 10),
  max_photos_general smallint not null default 8,
  max_photos_owner smallint not null default 8,
  max_videos_general smallint not null default 1,
  max_videos_owner smallint not null default 1
);
alter table public.discover_categories enable row level security;
grant select on public.discover_categories to anon, authenticated;
create policy "Everybody sees the kinds of place" on public.discover_categories for select using (true);

-- Where people may need help or only want to look, nobody pays for an address.
insert into public.discover_categories (sort_order, id, label, icon, description, unlock_fee_nc, is_highlight) values
  (1, 'restaurant', 'Restaurants', 'restaurant-outline', 'Fine dining, casual, chains', 1, false),
  (2, 'cafe', 'Cafes', 'cafe-outline', 'Coffee shops, tea cafes', 1, false),
  (3, 'fast_food', 'Fast Food', 'flash-outline', 'Quick bites, takeaway', 1, false),
  (4, 'bakery_sweets', 'Bakery & Sweets', 'fast-food-outline', 'Bakeries, sweet shops', 1, false),
  (5, 'grocery', 'Grocery Stores', 'cart-outline', 'Supermarkets, food shops', 1, false),
  (6, 'shopping', 'Shopping Malls', 'storefront-outline', 'Retail, clothing, electronics', 1, false),
  (7, 'hospital', 'Hospitals', 'medkit-outline', 'Multi-specialty, nursing homes', 0, false),
  (8, 'clinic', 'Clinics & Doctors', 'medkit-outline', 'Dental, general practice', 2, false),
  (9, 'pharmacy', 'Pharmacies', 'flask-outline', 'Medicine stores', 0, false),
  (10, 'school', 'Schools', 'school-outline', 'Primary, secondary education', 1, false),
  (11, 'college', 'Colleges & Universities', 'book-outline', 'Higher education', 1, false),
  (12, 'coaching', 'Coaching Centers', 'person-outline', 'Exam prep, skill training', 2, false),
  (13, 'govt_office', 'Government Offices', 'business-outline', 'Municipal, revenue offices', 0, false),
  (14, 'police_fire', 'Police & Fire Stations', 'shield-outline', 'Emergency services', 0, false),
  (15, 'bank', 'Banks & ATMs', 'cash-outline', 'Financial institutions', 0, false),
  (16, 'heritage', 'Heritage Sites', 'flag-outline', 'Monuments, historical places', 0, true),
  (17, 'tourist_spot', 'Tourist Spots', 'camera-outline', 'Scenic spots, viewpoints', 0, true),
  (18, 'iconic_place', 'Iconic Places', 'star-outline', 'Famous landmarks', 0, true),
  (19, 'religious', 'Religious Places', 'heart-outline', 'Temples, mosques, churches', 0, false),
  (20, 'hotel_lodge', 'Hotels & Lodges', 'bed-outline', 'Accommodation', 2, false),
  (21, 'gym_fitness', 'Gyms & Fitness', 'barbell-outline', 'Fitness centers, yoga studios', 1, false),
  (22, 'salon_spa', 'Salons & Spas', 'flower-outline', 'Hair, beauty, wellness', 1, false),
  (23, 'transport', 'Public Transport', 'bus-outline', 'Bus, metro, auto stands', 0, false),
  (24, 'entertainment', 'Entertainment', 'film-outline', 'Cinema, theaters, events', 1, false),
  (25, 'service_repair', 'Services & Repair', 'build-outline', 'Mechanics, plumbers, repairs', 2, false);

-- What the app's form asks about each kind of place, and the names of the answers to choose from.
create table public.discover_questions (
  category_id text references public.discover_categories on delete cascade,
  key text,
  primary key (category_id, key),
  label text not null,
  options jsonb not null,
  label_hi text not null,
  options_hi jsonb not null
);
alter table public.discover_questions enable row level security;

-- An answer as people read it. `p_options` names the choices.
create function public.answer_in_words(p_answer jsonb, p_options jsonb, p_yes text default 'yes', p_no text default 'no')
returns text language sql immutable set search_path = ''
return case jsonb_typeof(p_answer)
  when 'boolean' then case when p_answer = 'true' then p_yes else p_no end
  when 'array' then (
    select string_agg(coalesce(p_options ->> choice, choice), ', ') from jsonb_array_elements_text(p_answer) as choice
  )
  else coalesce(p_options ->> (p_answer #>> '{}'), p_answer #>> '{}')
end;

-- Answers that lead to the place itself are sold like its other contacts.
create function public.is_contact_answer(p_key text) returns boolean language sql immutable set search_path = ''
return lower(p_key) = any (array[
  'phone', 'phone_number', 'phonenumber', 'mobile', 'mobile_number', 'alternate_phone', 'contact', 'contact_number',
  'helpline', 'helpline_number', 'emergency_number', 'emergency_contact', 'whatsapp', 'whatsapp_number', 'email',
  'email_address', 'address', 'full_address', 'fulladdress', 'exact_address', 'google_maps', 'google_maps_link',
  'maps_link', 'map_link', 'location', 'gps', 'doctors'
]);

-- A look at a place's contacts where no fee of `app_fees` holds, as {"category": credits}.
create function public.place_normal_fees() returns jsonb language plpgsql stable set search_path = '' as $$
declare
  otherwise constant integer := public.config_get_num('discover_default_unlock_fee', 1);
begin
  return (select jsonb_object_agg(id, coalesce(unlock_fee_nc, otherwise)) from public.discover_categories);
end $$;

-- The one price for a look at the contacts of a category's places in a city: what the lock shows is what is charged.
create function public.place_unlock_fee(p_category_id text, p_city_id text) returns integer
language plpgsql stable set search_path = '' as $$
begin
  return public.app_fee_resolve(
    'discover', 'unlock', p_category_id, p_city_id, (public.place_normal_fees() ->> p_category_id)::integer
  );
end $$;

-- The one price for a month of an owner's listing, which is never free.
create function public.place_owner_fee(p_category_id text, p_city_id text) returns integer
language plpgsql stable set search_path = '' as $$
begin
  return coalesce(
    nullif(public.app_fee_resolve('discover', 'list', p_category_id, p_city_id, (
      select posting_fee_nc from public.discover_categories where id = p_category_id
    )), 0),
    nullif(public.config_get_num('discover_owner_subscription_fee', 100), 0)::integer,
    100
  );
end $$;

-- All prices of a city at once.
create function public.discover_fees(p_city_id text default 'all')
returns table (category_id text, posting integer, unlock integer) language sql stable set search_path = ''
begin atomic
  select id, public.place_owner_fee(id, p_city_id), public.place_unlock_fee(id, p_city_id)
  from public.discover_categories;
end;
grant execute on function public.place_normal_fees to anon, authenticated;
grant execute on function public.place_unlock_fee, public.place_owner_fee, public.discover_fees to authenticated;
