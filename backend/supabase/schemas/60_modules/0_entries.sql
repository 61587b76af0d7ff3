-- The listings and posts of all modules in one shape, for whatever is about every module. `is_live`: it can be found now;
-- `is_current`: it is on offer, or on its way there; `decided_at`: the end of its first review; `owner_id`: whose own it is,
-- null for what somebody has added for the city.
create view public.module_entries with (security_invoker) as
select
  'discover'::public.item_module as module, id, pioneer_id as poster_id, city_id, place_name as title,
  category_id as category, created_at, ended_at, coalesce(approved_at, decided_at) as decided_at, view_count as views,
  is_pulled, status in ('live', 'pending', 'in_review', 'expired_review') as is_current, status = 'live' and not is_pulled as is_live,
  case poster_type when 'owner' then pioneer_id end as owner_id
from public.places
union all
select
  'events', id, pioneer_id, city_id, title, category_id, created_at, ended_at, coalesce(approved_at, rejected_at),
  view_count, is_pulled,
  status in ('live', 'pending', 'in_review') or status = 'expired_review' and last_occurrence_end > now(),
  status = 'live' and not is_pulled, case poster_type when 'owner' then pioneer_id end
from public.city_events
union all
select
  'news', id, author_id, city_id, title, category_key, created_at,
  coalesce(deleted_at, case when expires_at < now() then expires_at end), null, 0,
  is_pulled, status = 'active', status = 'active' and not is_pulled, author_id
from public.city_news_posts
union all
select
  'rentals', id, owner_id, city_id, title, category, created_at, taken_down_at, null, 0,
  is_pulled, taken_down_at is null, (select is_live from public.rental_listings as listing where listing.id = item.id), owner_id
from public.rental_items as item
union all
select
  'market', id, seller_id, city_id, title, category_id, created_at, ended_at, decided_at, view_count,
  is_pulled, status in ('active', 'paused'), is_active, seller_id
from public.market_listings
union all
select
  'jobs', id, employer_id, city_id, title, category_group, created_at, ended_at, null, view_count,
  is_pulled, status = 'active', status = 'active' and not is_pulled and hired_count < openings, employer_id
from public.job_cards_v2;

-- Why somebody's posts can't be found, and since when: a ban, a fraud case, a signal in rentals. A ban hides only what is
-- their own (`owner_id`), not what they have added for the city.
create table public.hidden_posters (
  user_id uuid not null references public.profiles on delete cascade,
  reason text not null,
  module public.item_module not null,
  is_own_only boolean not null default false,
  since timestamptz not null default now(),
  primary key (user_id, reason, module)
);
alter table public.hidden_posters enable row level security;

-- Ends the absence of something that is neither hidden nor taken down any more. Its review and the time that was paid for go
-- on with what they had left, and whoever was told that it is gone hears that it is back.
create function public.end_away(p_module public.item_module, p_item_id uuid) returns void
language plpgsql set search_path = '' as $$
declare
  gone_since timestamptz;
  away interval;
begin
  delete from public.away_items where module = p_module and item_id = p_item_id and before is null
    and not exists (select from public.module_entries where module = p_module and id = p_item_id and is_pulled)
  returning since into gone_since;
  if gone_since is null then return; end if;
  away := now() - gone_since;
  case p_module
    when 'discover' then
      update public.places set
        review_deadline = review_deadline + away,
        subscription_end = subscription_end + case when subscription_end > gone_since then away else '0' end
      where id = p_item_id;
    when 'events' then update public.city_events set review_window_end = review_window_end + away where id = p_item_id;
    when 'news' then
      update public.city_news_posts set expires_at = expires_at + away where id = p_item_id and expires_at > gone_since;
    when 'rentals' then
      update public.rental_items set active_until = active_until + (public.india_day() - public.india_day(gone_since))
      where id = p_item_id and active_until >= public.india_day(gone_since);
    when 'jobs' then
      update public.job_cards_v2 set expires_at = expires_at + away where id = p_item_id and expires_at > gone_since;
    when 'market' then null;
  end case;
  perform public.notify_many(
    array(
      select user_id from public.notifications
      where category <> 'chat' and group_key = p_item_id::text and created_at >= gone_since
    ),
    report_name, 'item_back', title || ' is back on the list', said.en, title || ' फिर से सूची में है', said.hi,
    jsonb_build_object('deep_link', public.item_link(p_module, p_item_id)), p_awaited => true
  )
  from public.module_entries join public.modules using (module)
  join (values
    ('events'::public.item_module, 'It takes place as planned.', 'यह इवेंट तय समय पर होगा।'),
    ('rentals', 'You can rent it after all.', 'इसे किराये पर लिया जा सकता है।'),
    ('market', 'You can make an offer again.', 'आप फिर से ऑफ़र दे सकते हैं।'),
    ('jobs', 'The employer goes on looking.', 'काम देने वाले को अब भी किसी की तलाश है।')
  ) as said (module, en, hi) using (module)
  where module = p_module and id = p_item_id and is_live;
end $$;

create function public.set_pulled(p_module public.item_module, p_item_id uuid, p_is_pulled boolean) returns void
language plpgsql set search_path = '' as $$
begin
  case p_module
    when 'discover' then update public.places set is_pulled = p_is_pulled where id = p_item_id;
    when 'events' then update public.city_events set is_pulled = p_is_pulled where id = p_item_id;
    when 'news' then update public.city_news_posts set is_pulled = p_is_pulled where id = p_item_id;
    when 'rentals' then update public.rental_items set is_pulled = p_is_pulled where id = p_item_id;
    when 'market' then update public.market_listings set is_pulled = p_is_pulled where id = p_item_id;
    when 'jobs' then update public.job_cards_v2 set is_pulled = p_is_pulled where id = p_item_id;
  end case;
  if p_is_pulled then
    insert into public.away_items (module, item_id) values (p_module, p_item_id) on conflict do nothing;
  else
    perform public.end_away(p_module, p_item_id);
  end if;
end $$;

-- For whatever locks a person and then hides or shows their posts: a removal locks the post first, and its poster after it.
create function public.lock_posts(p_user_id uuid) returns void language plpgsql set search_path = '' as $$
begin
  perform from public.places where pioneer_id = p_user_id order by id for no key update;
  perform from public.city_events where pioneer_id = p_user_id order by id for no key update;
  perform from public.city_news_posts where author_id = p_user_id order by id for no key update;
  perform from public.rental_items where owner_id = p_user_id order by id for no key update;
  perform from public.market_listings where seller_id = p_user_id order by id for no key update;
  perform from public.job_cards_v2 where employer_id = p_user_id order by id for no key update;
  perform from public.social_posts where author_id = p_user_id order by id for no key update;
end $$;

-- Hides what somebody has posted until `show_posts` takes the reason back. What has ended is hidden too: staff could bring
-- it back meanwhile.
create function public.hide_posts(
  p_user_id uuid, p_reason text, p_modules public.item_module[] default enum_range(null::public.item_module),
  p_own_only boolean default false
) returns void language sql set search_path = ''
begin atomic
  insert into public.hidden_posters (user_id, reason, module, is_own_only)
  select p_user_id, p_reason, module, p_own_only from unnest(p_modules) as module on conflict do nothing;
  select public.set_pulled(module, id, true) from public.module_entries
  where poster_id = p_user_id and module = any (p_modules) and not is_pulled and (owner_id is not null or not p_own_only);
end;

-- What comes back when a reason is gone: all that no other one hides.
create function public.posts_to_show(p_user_id uuid, p_reason text) returns setof public.module_entries
language sql stable set search_path = ''
begin atomic
  select entry.* from public.module_entries as entry join public.hidden_posters as hidden
    on hidden.user_id = poster_id and hidden.module = entry.module and hidden.reason = p_reason
  where poster_id = p_user_id and is_pulled and not exists (
    select from public.hidden_posters as other
    where other.user_id = p_user_id and other.module = entry.module and other.reason <> p_reason
      and (owner_id is not null or not other.is_own_only)
  );
end;

create function public.show_posts(p_user_id uuid, p_reason text) returns void language sql set search_path = ''
begin atomic
  select public.set_pulled(module, id, false) from public.posts_to_show(p_user_id, p_reason);
  delete from public.hidden_posters where user_id = p_user_id and reason = p_reason;
end;
