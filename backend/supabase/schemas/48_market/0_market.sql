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
  min_verification_level smallint not null default 0 check (min_verification_level between 0 and 3),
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

insert into public.app_config (key, value, description) values
  ('marketplace_min_level_browse', '0', 'Verification level needed to see listings'),
  ('marketplace_min_level_unlock', '1', 'Verification level needed to unlock a listing'),
  ('marketplace_min_level_contact', '1', 'Verification level needed to see an unlocked listing''s numbers and place'),
  ('marketplace_min_level_offer', '1', 'Verification level needed to make an offer'),
  ('marketplace_min_level_chat_open', '1', 'Verification level that a seller needs to answer offers in the chat, not only in the list'),
  ('marketplace_max_active_listings_per_city', '20', 'Live listings that one person may keep in one city'),
  ('marketplace_unlock_days', '30', 'For how long an unlocked listing stays open'),
  ('marketplace_unlock_dispute_hours', '48', 'For how long after an unlock support takes a complaint about it'),
  ('marketplace_offer_hours', '48', 'For how long an offer or a counter offer waits for an answer'),
  ('marketplace_cancel_reputation', '20', 'Reputation lost by cancelling an accepted deal'),
  ('marketplace_dispute_fee_nc', '10', 'What filing a dispute costs'),
  ('marketplace_dispute_reply_hours', '48', 'After this time an unanswered dispute goes under review'),
  ('marketplace_dispute_close_days', '14', 'After this time an undecided dispute is dismissed'),
  ('marketplace_premier_listings', '3', 'Live property listings that make a verified seller a premier seller');

-- A category's prices, or a refusal where it has none in force.
create function public.market_require_pricing(p_category_id text) returns public.marketplace_category_pricing
language plpgsql stable set search_path = '' as $$
declare
  pricing public.marketplace_category_pricing;
begin
  select * into pricing from public.marketplace_category_pricing where category_id = p_category_id and is_active;
  perform public.refuse(case when not found then 'category_not_priced' end, 'This category has no price at the moment.');
  return pricing;
end $$;

-- The lock and the charge both take their price from here.
create function public.marketplace_quote_city(
  p_category_id text, p_action text default 'chat_unlock', p_city_id text default null
) returns jsonb language sql stable set search_path = ''
return coalesce(
  (
    select jsonb_build_object(
      'ok', true, 'cost_nc', coalesce(override, chat_unlock_nc),
      'cost_source', case when override is null then 'category' else 'override' end,
      'listing_fee_nc', listing_fee_nc, 'min_photos', min_photos, 'min_verification_level', min_verification_level
    )
    from public.marketplace_category_pricing,
      public.app_fee_resolve('marketplace', 'unlock', category_id, coalesce(p_city_id, 'all')) as override
    where category_id = p_category_id and is_active and p_action = 'chat_unlock'
  ),
  '{
    "ok": false, "reason": "contact_category_off",
    "message": "This category is switched off for now, so its sellers can''t be contacted."
  }'
);

create function public.marketplace_quote(p_category_id text, p_action text default 'chat_unlock') returns jsonb
language sql stable set search_path = '' return public.marketplace_quote_city(p_category_id, p_action);
grant execute on function public.marketplace_quote_city, public.marketplace_quote to anon, authenticated;
