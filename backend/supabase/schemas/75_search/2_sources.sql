-- The names of a rental's group, without what is also the name of one of its kinds: "Vehicles (Bike/Car)" gives examples,
-- and who wants a bike doesn't want all vehicles.
create function public.search_rental_group(p_category text) returns text language plpgsql stable set search_path = '' as $$
declare
  kinds constant text[] := (
    select public.search_words(string_agg(concat_ws(' ', label, public.search_names_of('rentals', id)), ' '))
    from public.rental_categories where parent_id = p_category
  );
begin
  return (
    select string_agg(word, ' ')
    from unnest(public.search_words(
      concat_ws(' ', public.search_label('rentals', p_category), public.search_names_of('rentals', p_category))
    )) as word
    where word <> all (kinds) is not false
  );
end $$;

-- What each module gives to the search: only what its own list shows, and of that only what may be read without paying.
-- `title`, `kind` and `body` are searched, `card` is shown. An item lies in a category and a subcategory at each place of
-- the two arrays: a worker has as many as roles. `kind` has the names of these, by which people ask for most things.
create view public.search_sources (
  module, item_id, city_id, created_at, ends_at, category_ids, subcategory_ids, title, kind, body, card
) with (security_invoker) as

-- A rental's description is paid for as a whole: `search_reindex` marks its words.
select
  'rentals', item.id, item.city_id, item.created_at, (item.active_until + 1)::timestamp at time zone 'Asia/Kolkata',
  array[item.category], array[item.subcategory], item.title,
  concat_ws(
    ' ', public.search_rental_group(item.category), public.search_label('rentals', item.subcategory),
    public.search_names_of('rentals', item.subcategory)
  ),
  concat_ws(' ', area.name, area.name_hi),
  jsonb_build_object(
    'subtitle', area.name, 'thumb', item.photos[1], 'verified', item.owner_verified, 'rating', item.avg_rating,
    'price_unit', item.pricing_unit, -- and the rent, which `search_card` asks for, as operators may raise it for a while
    'extra', jsonb_build_object('photo_count', cardinality(item.photos), 'available_now', item.is_available_now)
  )
from public.rental_listings as item
left join public.neighborhoods as area on area.id = item.neighborhood_id
where item.is_live

union all
select
  'market', item.id, item.city_id, item.created_at, null, array[item.category_id], array[item.subcategory_id], item.title,
  concat_ws(
    ' ', item.category_label, item.subcategory_label,
    public.search_names_of('market', item.category_id, item.subcategory_id)
  ),
  concat_ws(' ', area.name, area.name_hi, item.locality, item.description),
  jsonb_build_object(
    'subtitle', coalesce(area.name, item.locality), 'thumb', item.images[1], 'rating', item.rating_avg,
    'verified', seller.verification_level >= 2,
    'extra', jsonb_build_object(
      'photo_count', cardinality(item.images), 'type', item.type, 'condition', item.condition,
      'price_band', (select label from public.market_price_bands where prices @> item.price_inr),
      'price_inr', case item.price_inr when 0 then 0 end
    )
  )
from public.market_listings as item
left join public.profiles as seller on seller.id = item.seller_id
left join public.neighborhoods as area on area.id = item.neighborhood_id
where item.is_active

union all
select
  'jobs', job.id, job.city_id, job.created_at, job.expires_at, array[job.category_group], array[job.role], job.title,
  concat_ws(
    ' ', job.custom_role, public.job_role_words(job.category_group, job.role),
    public.search_names_of('jobs', job.category_group, job.role)
  ),
  concat_ws(' ', area.name, area.name_hi, translate(job.job_type, '_', ' '), job.work_hours, job.preview),
  jsonb_build_object(
    'subtitle', area.name, 'verified', job.employer_level >= 2, 'price_unit', job.pay_unit,
    'extra', jsonb_build_object('pay_min_paise', job.pay_min_paise, 'pay_max_paise', job.pay_max_paise)
  )
from public.job_live_cards as job
left join public.neighborhoods as area on area.id = job.neighborhood_id

union all
select
  'workers', worker.id, worker.city_id, worker.created_at, null, skills.groups, skills.roles,
  public.search_unbracketed(array_to_string(skills.roles, ', ')), skills.kinds,
  concat_ws(
    ' ', case when person.profile_visibility = 'public' then person.full_name end, area.name, area.name_hi, skills.headlines
  ),
  jsonb_build_object(
    'title', skills.roles[1], -- and their name, which `search_card` shows to whoever may know it
    'verified', person.verification_level >= 2, 'rating', worker.rating_overall,
    'extra', jsonb_build_object('roles', skills.roles, 'user_id', worker.user_id)
  ) || coalesce(skills.pays[1], jsonb_build_object(
    'price_paise', worker.expected_pay_min_paise, 'price_max_paise', worker.expected_pay_max_paise,
    'price_unit', worker.expected_pay_unit
  ))
from public.job_listed_workers as worker
join public.profiles as person on person.id = worker.user_id
left join public.neighborhoods as area on area.id = worker.neighborhood_id
cross join lateral (
  select
    array_agg(category_group) as groups, array_agg(role) as roles,
    array_agg(case when pay_min_paise > 0 then
      jsonb_build_object('price_paise', pay_min_paise, 'price_max_paise', pay_max_paise, 'price_unit', pay_unit)
    end) as pays,
    string_agg(
      concat_ws(' ', public.job_role_words(category_group, role), public.search_names_of('jobs', category_group, role)), ' '
    ) as kinds,
    string_agg(headline, ' ') as headlines
  from (
    select * from public.job_worker_skills where worker_profile_id = worker.id and is_enabled
    order by is_primary desc, created_at, id
  ) as skill
) as skills
where skills.roles is not null

-- As in the view `events`, the description is free up to its 220th letter.
union all
select
  'events', event.id, event.city_id, event.created_at, event.last_occurrence_end, array[event.category_id], '{NULL}',
  event.title, concat_ws(' ', category.label, category.label_hi),
  concat_ws(
    ' ', event.venue_name, area.name, area.name_hi, array_to_string(event.tags, ' '), left(event.description, 220)
  ),
  jsonb_build_object(
    'subtitle', coalesce(nullif(event.venue_name, ''), area.name), 'thumb', event.photos[1],
    'extra', jsonb_build_object('photo_count', cardinality(event.photos), 'category_hi', category.label_hi)
  )
from public.city_events as event
left join public.event_categories as category on category.id = event.category_id
left join public.neighborhoods as area on area.id = event.neighborhood_id
where event.status = 'live' and not event.is_pulled and event.last_occurrence_end is not null

union all
select
  'discover', place.id, place.city_id, place.created_at, null, array[place.category_id], '{NULL}', place.place_name,
  concat_ws(
    ' ', public.search_label('discover', place.category_id), public.search_names_of('discover', place.category_id)
  ),
  concat_ws(
    ' ', place.area, area.name, area.name_hi, array_to_string(place.tags, ' '), place.short_description,
    place.long_description
  ),
  jsonb_build_object(
    'subtitle', coalesce(nullif(place.area, ''), area.name), 'thumb', place.photos[1],
    'extra', jsonb_build_object('photo_count', cardinality(place.photos), 'available_now', place.is_currently_open)
  )
from public.places as place
left join public.neighborhoods as area on area.id = place.neighborhood_id
where place.status = 'live' and not place.is_pulled

-- The list of news goes back thirty days. A tag filters as a category does. It is no kind of thing: who asks for a temple
-- wants to go there.
union all
select
  'news', post.id, post.city_id, post.created_at, least(post.expires_at, post.created_at + interval '30 days'),
  array_remove(array[post.category_key, nullif(tag.id, post.category_key)], null), '{NULL}', post.title, '',
  concat_ws(
    ' ', post.neighborhood,
    (select min(name_hi) from public.neighborhoods where city_id = post.city_id and name = post.neighborhood),
    public.search_names_of('news', post.category_key, tag.id), array_to_string(post.tags, ' '),
    post.description
  ),
  jsonb_build_object(
    'subtitle', post.neighborhood, 'thumb', coalesce(post.thumbnail_url, post.images[1], post.video_thumbnail_url)
  )
from public.city_news_posts as post
cross join lateral (select min(id) as id from public.search_names where module = 'news' and post.tag in (id, label)) as tag
where post.status = 'active' and not post.is_pulled and post.moderation_status in ('normal', 'cleared', 'under_review')

union all
select
  'people', id, home_city_id, created_at, null, '{}', '{}', coalesce(full_name, handle), '', handle,
  jsonb_build_object('subtitle', handle, 'thumb', avatar_url, 'verified', verification_level >= 2)
from public.profiles
where not is_deleted and not is_banned and profile_visibility <> 'private' and onboarding_completed

-- Nothing of the author: `search_card` asks the feed's own function, which masks an anonymous one.
union all
select 'posts', id, city_id, created_at, null, '{}', '{}', body, '', '', '{}'
from public.social_posts where status = 'active';
