-- A listing or post as a decision about it needs it: its photos, its own words by their captions (in json, which keeps
-- their order), and whose it is. `kind` names it in the review queue.
create view public.item_records with (security_invoker) as
select
  'discover' as kind, 'discover'::public.item_module as module, id, place_name as title, photos,
  json_build_object(
    'Category', initcap(replace(category_id, '_', ' ')), 'Address', concat_ws(', ', address, street, area),
    'Description', concat_ws(E'\n', nullif(short_description, ''), nullif(long_description, '')),
    'Contact', concat_ws(', ', owner_name, nullif(array_to_string(contact_phones, ', '), ''), whatsapp, email, website),
    'Price', concat_ws(E'\n', price_range, fee_details),
    'Takes the place of', (
      select concat_ws(E'\n', initcap(status) || ', posted ' || to_char(public.india_time(created_at), 'DD Mon YYYY'),
        concat_ws(', ', address, street, area), nullif(short_description, ''))
      from public.places as listed where listed.id = place.replaces_id
    ),
    'Before corrections', public.former_details_of('discover', id)
  ) as words,
  json_build_object('Poster', pioneer_id, 'Poster of the other', (select pioneer_id from public.places where id = place.replaces_id))
    as people
from public.places as place
union all
select
  'events', 'events', id, title, photos || owner_evidence_photos,
  json_build_object(
    'Category', initcap(replace(category_id, '_', ' ')),
    'When', concat_ws(
      E'\n', (
        select string_agg(to_char(public.india_time(starts_at), 'DD Mon YYYY, HH24:MI'), E'\n' order by starts_at)
        from public.event_occurrences where event_id = event.id
      ), 'Called off on ' || to_char(public.india_time(called_off_at), 'DD Mon YYYY, HH24:MI')
    ),
    'Address', concat_ws(', ', venue_name, address), 'Description', description,
    'Contact', concat_ws(', ', nullif(array_to_string(contact_phones, ', '), ''), contact_email, contact_website),
    'Price', concat_ws(E'\n', entry_fee_text, ticket_price_text),
    'Payment', concat_ws(E'\n', ticket_url, registration_url, payment_link, upi_id),
    'Takes the place of', (
      select concat_ws(E'\n', initcap(status) || ', posted ' || to_char(public.india_time(created_at), 'DD Mon YYYY'),
        concat_ws(', ', venue_name, address), nullif(description, ''))
      from public.city_events as listed where listed.id = event.replaces_id
    ),
    'Before corrections', public.former_details_of('events', id)
  ),
  json_build_object(
    'Poster', pioneer_id, 'Poster of the other', (select pioneer_id from public.city_events where id = event.replaces_id)
  )
from public.city_events as event
union all
select
  'marketplace', 'market', id, title, images,
  json_build_object(
    'Category', concat_ws(' · ', category_label, subcategory_label), 'Price', case when price_inr > 0 then '₹' || price_inr when price_inr = 0 then 'Free' else 'Not named' end,
    'Condition', initcap(replace(condition, '_', ' ')), 'Address', concat_ws(', ', pickup_location, locality),
    'Description', description, 'Admin note', admin_notes
  ),
  json_build_object('Seller', seller_id)
from public.market_listings
union all
select
  'rentals', 'rentals', id, title, photos,
  json_build_object(
    'Category', initcap(replace(concat_ws(' · ', category, subcategory), '_', ' ')),
    'Price', '₹' || price_per_day_paise / 100 || case pricing_unit when 'oneoff' then '' else ' a ' || pricing_unit end,
    'Address', pickup_location, 'Description', description_text, 'Terms', terms_text, 'Admin note', admin_note
  ),
  json_build_object('Owner', owner_id)
from public.rental_items
union all
select
  'city_news', 'news', id, title, images,
  json_build_object('Category', initcap(replace(tag, '_', ' ')), 'Neighbourhood', neighborhood, 'Text', description),
  json_build_object('Author', author_id)
from public.city_news_posts
union all
select
  'job_cards', 'jobs', id, title, '{}',
  json_build_object(
    'Role', concat_ws(' · ', category_group, coalesce(custom_role, role)),
    'Pay', '₹' || concat_ws(' – ', pay_min_paise / 100, pay_max_paise / 100) || ' ' || replace(pay_unit, '_', ' '),
    'Description', description, 'Admin note', admin_note
  ),
  json_build_object('Employer', employer_id)
from public.job_cards_v2;
