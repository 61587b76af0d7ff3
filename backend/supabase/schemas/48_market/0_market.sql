-- What each category costs and asks for. A city's own fee stands in app_fees.
create table public.marketplace_category_pricing (
  category_id text primary key check (length(category_id) between 1 and 100),
  category_label text check (length(category_label) <= 100),
  listing_fee_nc integer not null default 0 check (listing_fee_nc >= 0),
  -- Null where relisting costs as much as listing.
  relist_fee_nc integer check (relist_fee_nc >= 0),
  chat_unlock_nc integer not null default 2 check (chat_unlock_nc >= 0),
  -- The same fee by its older name.
  unlock_contact_nc integer generated always as (chat_unlock_nc) stored,
  featured_fee_nc integer check (featured_fee_nc >= 0),
  min_photos smallint not null default 1 check (min_photos >= 0),
  min_verification_level smallint not null default 1 check (min_verification_level between 0 and 3),
  requires_review boolean not null default false,
  is_active boolean not null default true,
  updated_at timestamptz not null default now()
);
alter table public.marketplace_category_pricing enable row level security;
grant select on public.marketplace_category_pricing to anon, authenticated;
create policy "Everybody reads the prices" on public.marketplace_category_pricing for select using (true);

insert into public.marketplace_category_pricing (category_id, category_label, listing_fee_nc, chat_unlock_nc, min_photos)
values
  ('fresh_homemade', 'Fresh & Homemade', 2, 1, 1),
  ('education_students', 'Education & Students', 2, 1, 1),
  ('vehicles', 'Vehicles', 15, 5, 3),
  ('electronics', 'Electronics', 8, 3, 2),
  ('appliances', 'Appliances', 8, 3, 2),
  ('furniture_decor', 'Furniture & Decor', 5, 2, 2),
  ('fashion_lifestyle', 'Fashion & Lifestyle', 3, 2, 1),
  ('kids_baby', 'Kids & Baby', 3, 2, 1),
  ('sports_hobbies', 'Sports & Hobbies', 3, 2, 1),
  ('miscellaneous', 'Miscellaneous', 3, 2, 1),
  ('real_estate_sales', 'Real Estate (Sales)', 25, 10, 3),
  ('health_medical', 'Health & Medical', 5, 2, 1),
  ('events_party', 'Events & Party', 3, 2, 1),
  ('business_industrial', 'Business & Industrial', 10, 5, 2),
  ('farming_gardening', 'Farming & Gardening', 2, 1, 1);
