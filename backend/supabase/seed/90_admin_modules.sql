-- Something to decide on the console's page for places: one that an admin has removed, one that its reports have taken
-- off the list, and a flag on the one that several people say has closed.
insert into places (
  id, city_id, category_id, neighborhood_id, place_name, short_description, photos, pioneer_id, poster_type, status,
  is_flagged, is_auto_removed, reject_reason, created_at, approved_at, ended_at
)
select
  id::uuid, 'prayagraj', category, 'katra', name, description,
  (select photos[:1] from places where category_id = category and status = 'live' order by places.id limit 1),
  (select profiles.id from profiles where handle = 'bunty_offers'), 'general', 'removed',
  reason is null, reason is null, reason, now() - interval '9 days', now() - interval '8 days', now() - interval '3 hours'
from (values
  ('90000000-0000-4000-8000-000000008001', 'coaching', 'गारंटी सेलेक्शन क्लासेस', 'सौ प्रतिशत सेलेक्शन, फ़ीस पहले जमा करें।',
    'इस पते पर कोई कोचिंग नहीं है।'),
  ('90000000-0000-4000-8000-000000008002', 'shopping', 'आधे दाम मोबाइल बाज़ार', 'नए फ़ोन आधे दाम पर, बुकिंग ऑनलाइन।', null)
) as sample (id, category, name, description, reason);

insert into item_reports (module, item_id, city_id, reporter_id, reason, created_at)
select 'discover', '90000000-0000-4000-8000-000000008002', 'prayagraj', id, 'scam', now() - interval '3 hours'
from profiles where handle in ('mohit_jaiswal', 'salman_q', 'usha_rani', 'nitin_khare', 'ravi_bharti');

update places set is_flagged = true where status = 'live' and pending_reports('discover', id) > 1;

-- Prices of its own for a city full of visitors, and one that was tried and switched off.
insert into app_fees (module, side, category_id, city_id, fee_nc, active) values
  ('discover', 'unlock', 'hotel_lodge', 'varanasi', 3, true),
  ('discover', 'unlock', 'restaurant', 'varanasi', 2, false),
  ('events', 'unlock', 'religious', 'varanasi', 0, true),
  ('events', 'list', 'default', 'varanasi', 30, true);
