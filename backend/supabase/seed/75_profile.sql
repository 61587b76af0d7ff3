-- The seed's people have the reputation that they were given: their made-up deals are part of it already.
with undone as (
  delete from standing_changes where cause in ('deal_completed', 'deal_rating') returning user_id, reputation_change
)
update profiles set reputation = reputation - moved
from (select user_id, sum(reputation_change) as moved from undone group by user_id) as sums where id = user_id;

-- The resident has something in every tab of her listings, and has saved something in every module.
create function pg_temp.hers(n integer) returns uuid language sql
return ('75000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid;
create function pg_temp.resident() returns uuid language sql
return (select id from profiles where handle = 'asha_tripathi');

insert into rental_items (
  id, owner_id, category, subcategory, city_id, neighborhood_id, title, description_text, photos, condition,
  pickup_location, pricing_unit, price_per_day_paise, security_deposit_paise, is_active, active_until, taken_down_at,
  created_at
)
select
  pg_temp.hers(n), case n when 4 then camera.owner_id else pg_temp.resident() end, category, subcategory, 'prayagraj',
  'civil_lines', mine.title, 'घर में संभालकर रखा है। शाम पाँच बजे के बाद ले जा सकते हैं।',
  case when has_photo then photos else '{}' end, 'used', 'सिविल लाइंस, हनुमान मंदिर के पास', 'day', rupees * 100,
  rupees * 500, n not in (3, 4), india_day() + days_left, case n when 4 then now() end, now() - interval '100 days'
from rental_items as camera, (values
  (1, 'कैमरे की रिंग लाइट', 150, 40, false), (2, 'छोटा डिजिटल कैमरा', 250, -6, true),
  (3, 'कैमरे का ट्राइपॉड', 80, 25, false), (4, 'शादी की शूटिंग का कैमरा', 900, 10, true)
) as mine (n, title, rupees, days_left, has_photo)
where camera.id = '46000000-0000-4000-8000-000000000001';

insert into market_listings (
  id, seller_id, city_id, neighborhood_id, title, description, category_id, category_label, price_inr, quantity_total,
  lifetime_stock_added, status, created_at
)
select
  pg_temp.hers(n), pg_temp.resident(), 'prayagraj', 'civil_lines', title, 'साफ़-सुथरी हालत में, कोई पन्ना फटा नहीं।',
  category.id, category.label, rupees, total, total, status, now() - interval '100 days' - n * interval '1 day'
from (select id, label from marketplace_categories where id = 'education_students') as category, (values
  (11, 'दसवीं की गाइड, पूरा सेट', 300, 6, 'active'), (12, 'प्रेमचंद की कहानियाँ, आठ भाग', 650, 1, 'unlisted')
) as mine (n, title, rupees, total, status);

insert into city_events (
  id, city_id, neighborhood_id, category_id, title, description, venue_name, status, pioneer_id, poster_type, event_date,
  last_occurrence_end, review_window_end, created_at, approved_at, rejection_reason
)
select
  pg_temp.hers(n), 'prayagraj', 'civil_lines', category_id, mine.title, 'सबके लिए खुला है। बच्चों को भी साथ लाएँ।',
  'कंपनी बाग़', mine.status, pg_temp.resident(), 'scout', starts, starts + interval '2 hours', now() + interval '2 days',
  now() - interval '1 day', case mine.status when 'live' then now() end, reason
from city_events, (values
  (21, 'पुरानी किताबों की अदला-बदली', 'live', null), (22, 'बच्चों की कहानी सभा', 'in_review', null),
  (23, 'अंग्रेज़ी बोलने की मुफ़्त क्लास', 'rejected', 'यह इवेंट नहीं, कोचिंग का प्रचार है।')
) as mine (n, title, status, reason), lateral (select india_day_start() + interval '50 days 10 hours' as starts) as time
where city_events.id = '42000000-0000-4000-8000-000000000002';
insert into event_occurrences (event_id, starts_at, ends_at)
select id, event_date, last_occurrence_end from city_events where id between pg_temp.hers(21) and pg_temp.hers(23);

insert into city_news_posts (
  id, city_id, author_id, title, description, tag, category_key, neighborhood, status, created_at, expires_at
)
select
  pg_temp.hers(n), 'prayagraj', pg_temp.resident(), mine.title, story, tag, category_key, 'Civil Lines', mine.status,
  now() - age * interval '1 day', now() + (45 - age) * interval '1 day'
from (select tag, category_key from city_news_posts order by id limit 1) as kind, (values
  (31, 'पब्लिक लाइब्रेरी अब रविवार को भी खुलेगी', 'सुबह दस से शाम चार बजे तक। पढ़ने का कमरा सबके लिए है।', 'active', 40),
  (32, 'स्कूल के सामने की सड़क बन गई', 'गड्ढे भर दिए गए हैं, रिक्शे फिर गेट तक आ रहे हैं।', 'expired', 70)
) as mine (n, title, story, status, age);

insert into item_saves (user_id, module, item_id, created_at)
select pg_temp.resident(), module::item_module, id::uuid, now() - days * interval '1 day'
from (values
  ('rentals', '46000000-0000-4000-8000-000000000058', 1), ('rentals', '46000000-0000-4000-8000-000000000059', 2),
  ('rentals', '46000000-0000-4000-8000-000000000114', 12), ('rentals', pg_temp.hers(4)::text, 20),
  ('market', '48000000-0000-4000-8000-000000000048', 3), ('market', '48000000-0000-4000-8000-000000000049', 9),
  ('events', '42000000-0000-4000-8000-000000000030', 2),
  ('jobs', '51000000-0000-4000-8000-000000000040', 4), ('jobs', '51000000-0000-4000-8000-000000000049', 25)
) as saves (module, id, days);
