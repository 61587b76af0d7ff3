-- Local offers that admins aim at a place and a segment. The table is closed, since no resident may see a filter, so
-- the procedures run with the owner's rights.
create table public.hyperlocal_offers (
  id uuid primary key default gen_random_uuid(),
  title text not null check (length(title) between 3 and 80),
  body text not null check (length(body) between 10 and 500),
  thumbnail_url text check (length(thumbnail_url) <= 1000),
  deep_link text check (length(deep_link) <= 1000),
  -- Without a start it shows as soon as it is published.
  valid_from timestamptz,
  valid_until timestamptz not null,
  check (valid_until > valid_from),
  city_id text not null references public.cities,
  neighborhood_id text references public.neighborhoods,
  segment_filter jsonb not null default '{}' check (public.is_segment_filter(segment_filter)),
  status text not null default 'draft' check (status in ('draft', 'published', 'archived')),
  audience_count_at_publish integer,
  published_at timestamptz,
  write_key text unique default public.write_key(),
  created_at timestamptz not null default now()
);
create index on public.hyperlocal_offers (city_id, status, valid_until);
create index on public.hyperlocal_offers (neighborhood_id);
alter table public.hyperlocal_offers enable row level security;
select public.keeps_files('public.hyperlocal_offers', 'thumbnail_url');

-- What people do with an offer, such as dismissing it, is among their events.
create function public.user_get_offers_for_me(p_city_id text default null, p_limit integer default 10) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin return jsonb_build_object('ok', true, 'offers', to_jsonb(array(
  select jsonb_build_object(
    'id', offer.id, 'title', title, 'body', body, 'thumbnail_url', thumbnail_url, 'deep_link', deep_link,
    'valid_until', valid_until
  )
  from public.profiles as me
  join public.hyperlocal_offers as offer on offer.city_id = coalesce(p_city_id, me.home_city_id)
  where me.id = auth.uid() and status = 'published' and coalesce(valid_from, now()) <= now() and now() < valid_until
    and me.id in (select user_id from public.audience(offer.city_id, offer.neighborhood_id, segment_filter))
    and not exists (
      select from public.user_events
      where module = 'offers' and payload ->> 'offer_id' = offer.id::text and user_id = me.id
        and event_type = 'offer_dismissed'
    )
  order by published_at desc, offer.id limit least(greatest(p_limit, 1), 50)
))); end $$;

create function public.require_offer_target(p_city_id text, p_neighborhood_id text, p_filter jsonb) returns void
language plpgsql set search_path = '' as $$
begin
  if not exists (select from public.cities where id = p_city_id) then
    perform public.refuse('city_not_found', 'There is no such city.', 404);
  elsif p_neighborhood_id is not null
    and not exists (select from public.neighborhoods where id = p_neighborhood_id and city_id = p_city_id) then
    perform public.refuse('neighborhood_not_in_city', 'That neighbourhood is not in this city.');
  elsif not public.is_segment_filter(p_filter) then
    perform public.refuse('invalid_segment_filter', 'The audience filter can''t be read.');
  end if;
end $$;

create function public.check_offer() returns trigger language plpgsql set search_path = '' as $$
begin
  perform public.require_offer_target(new.city_id, new.neighborhood_id, new.segment_filter);
  if (length(new.title) between 3 and 80 and length(new.body) between 10 and 500) is not true then
    perform public.refuse('invalid_offer_text', 'The title takes 3 to 80 characters, the body 10 to 500.');
  elsif new.valid_until is null or new.valid_until <= new.valid_from then
    perform public.refuse('invalid_offer_window', 'An offer needs an end that lies after its start.');
  end if;
  return new;
end $$;
create trigger check_offer before insert or update on public.hyperlocal_offers
  for each row execute function public.check_offer();
create trigger audit_write after insert or update or delete on public.hyperlocal_offers
  for each row execute function public.audit_write('offers', 'id');

create function public.offer_audience_count(p_city_id text, p_neighborhood_id text, p_filter jsonb) returns integer
language plpgsql stable set search_path = '' as $$
begin
  return (select count(*) from public.audience(p_city_id, p_neighborhood_id, p_filter));
end $$;

-- Locks an offer for an admin who is about to change it.
create function public.offer_to_change(p_offer_id uuid, p_drafts_only boolean) returns public.hyperlocal_offers
language plpgsql set search_path = '' as $$
declare
  offer public.hyperlocal_offers;
begin
  perform public.require_admin();
  select * into offer from public.hyperlocal_offers where id = p_offer_id for update;
  if not found then
    perform public.refuse('local_offer_not_found', 'There is no such offer.', 404);
  elsif p_drafts_only and offer.status <> 'draft' then
    perform public.refuse('offer_not_draft', 'Only a draft can be changed or published.', 409);
  end if;
  return offer;
end $$;

create function public.admin_offer_create(
  p_title text, p_body text, p_city_id text, p_valid_until timestamptz default null,
  p_neighborhood_id text default null, p_deep_link text default null, p_thumbnail_url text default null,
  p_segment_filter jsonb default '{}', p_valid_from timestamptz default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  offer_id uuid;
begin
  perform public.require_admin();
  insert into public.hyperlocal_offers (
    title, body, city_id, neighborhood_id, deep_link, thumbnail_url, segment_filter, valid_from, valid_until
  ) values (
    trim(p_title), trim(p_body), p_city_id, p_neighborhood_id, nullif(trim(p_deep_link), ''),
    nullif(trim(p_thumbnail_url), ''), coalesce(p_segment_filter, '{}'), p_valid_from, p_valid_until
  )
  on conflict (write_key) do update set title = excluded.title returning id into offer_id;
  return jsonb_build_object('ok', true, 'offer_id', offer_id);
end $$;

-- It gets the whole form: an empty link, picture or start clears it. What an offer can't be without stays.
create function public.admin_offer_update(
  p_offer_id uuid, p_title text default null, p_body text default null, p_deep_link text default null,
  p_thumbnail_url text default null, p_neighborhood_id text default null, p_segment_filter jsonb default null,
  p_valid_from timestamptz default null, p_valid_until timestamptz default null,
  p_clear_neighborhood boolean default false
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.offer_to_change(p_offer_id, true);
  update public.hyperlocal_offers
  set title = coalesce(trim(p_title), title), body = coalesce(trim(p_body), body),
    deep_link = nullif(trim(p_deep_link), ''), thumbnail_url = nullif(trim(p_thumbnail_url), ''),
    neighborhood_id = case when p_clear_neighborhood is not true then coalesce(p_neighborhood_id, neighborhood_id) end,
    segment_filter = coalesce(p_segment_filter, segment_filter),
    valid_from = p_valid_from, valid_until = coalesce(p_valid_until, valid_until)
  where id = p_offer_id;
  return jsonb_build_object('ok', true);
end $$;

create function public.admin_offer_preview_audience(
  p_city_id text, p_neighborhood_id text default null, p_segment_filter jsonb default '{}'
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  perform public.require_offer_target(p_city_id, p_neighborhood_id, coalesce(p_segment_filter, '{}'));
  return jsonb_build_object(
    'ok', true, 'audience_count', public.offer_audience_count(p_city_id, p_neighborhood_id, p_segment_filter)
  );
end $$;

create function public.admin_offer_publish(p_offer_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  if (public.offer_to_change(p_offer_id, true)).valid_until <= now() then
    perform public.refuse('offer_has_ended', 'The offer''s end has passed.');
  end if;
  update public.hyperlocal_offers
  set status = 'published', published_at = now(),
    audience_count_at_publish = public.offer_audience_count(city_id, neighborhood_id, segment_filter)
  where id = p_offer_id;
  return jsonb_build_object('ok', true);
end $$;

create function public.admin_offer_archive(p_offer_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.offer_to_change(p_offer_id, false);
  update public.hyperlocal_offers set status = 'archived' where id = p_offer_id and status <> 'archived';
  return jsonb_build_object('ok', true);
end $$;

create function public.admin_offer_list(
  p_city_id text default null, p_status text default null, p_limit integer default 50
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return jsonb_build_object('ok', true, 'offers', to_jsonb(array(
    select to_jsonb(offer) from public.hyperlocal_offers as offer
    where (p_city_id is null or city_id = p_city_id) and (p_status is null or status = p_status)
    order by created_at desc, id limit least(greatest(p_limit, 1), 500)
  )));
end $$;

-- It counts people, as any phone can write as many events as it likes.
create function public.admin_offer_dashboard(p_offer_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  offer public.hyperlocal_offers;
begin
  perform public.require_admin();
  select * into offer from public.hyperlocal_offers where id = p_offer_id;
  perform public.refuse(case when not found then 'local_offer_not_found' end, 'There is no such offer.', 404);
  return (
    -- The row without a day is the total.
    with figures as (
      select day,
        count(distinct user_id) filter (where event_type = 'offer_viewed') as views,
        count(distinct user_id) filter (where event_type = 'offer_clicked') as clicks,
        count(distinct user_id) filter (where event_type = 'offer_redeemed') as redemptions
      from public.user_events, public.india_day(created_at) as day
      where module = 'offers' and payload ->> 'offer_id' = offer.id::text
      group by rollup (day)
    )
    select jsonb_build_object(
      'ok', true,
      'offer', to_jsonb(offer),
      'metrics', to_jsonb(total) - 'day' || jsonb_build_object(
        'audience_count', coalesce(offer.audience_count_at_publish, 0),
        'click_through_rate', coalesce(round(clicks::numeric / nullif(views, 0), 4), 0),
        'redemption_rate', coalesce(round(redemptions::numeric / nullif(clicks, 0), 4), 0),
        'audience_view_rate', coalesce(round(views::numeric / nullif(offer.audience_count_at_publish, 0), 4), 0)
      ),
      'daily', to_jsonb(array(select to_jsonb(daily) from figures as daily where daily.day is not null order by daily.day desc))
    )
    from figures as total where total.day is null
  );
end $$;

grant execute on function public.user_get_offers_for_me to anon, authenticated;
grant execute on function
  public.admin_offer_create, public.admin_offer_update, public.admin_offer_preview_audience, public.admin_offer_publish,
  public.admin_offer_archive, public.admin_offer_list, public.admin_offer_dashboard
to authenticated;
