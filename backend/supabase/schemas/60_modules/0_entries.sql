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
  is_pulled, status = 'active', status = 'active' and not is_pulled, employer_id
from public.job_cards_v2;

-- Why the posts of somebody are hidden, and since when: a ban, a fraud case, a signal in rentals. A ban hides only what is
-- their own (`owner_id`), not what they have added for the city.
create table public.hidden_posters (
  user_id uuid not null references public.profiles on delete cascade,
  reason text not null,
  modules public.item_module[] not null,
  is_own_only boolean not null default false,
  since timestamptz not null default now(),
  primary key (user_id, reason)
);
alter table public.hidden_posters enable row level security;

-- Hides a listing or brings it back. Its review and the time that was paid for go on with what they had left.
create function public.set_pulled(p_module public.item_module, p_item_id uuid, p_is_pulled boolean, p_away interval default '0')
returns void language plpgsql set search_path = '' as $$
begin
  case p_module
    when 'discover' then
      update public.places set
        is_pulled = p_is_pulled, review_deadline = review_deadline + p_away,
        subscription_end = subscription_end + case when subscription_end > now() - p_away then p_away else '0' end
      where id = p_item_id;
    when 'events' then
      update public.city_events set is_pulled = p_is_pulled, review_window_end = review_window_end + p_away
      where id = p_item_id;
    when 'news' then
      update public.city_news_posts set is_pulled = p_is_pulled, expires_at = expires_at + p_away where id = p_item_id;
    when 'rentals' then
      update public.rental_items set
        is_pulled = p_is_pulled,
        active_until = active_until
          + case when active_until >= hidden_on then public.india_day() - hidden_on else 0 end
      from public.india_day(now() - p_away) as hidden_on
      where id = p_item_id;
    when 'market' then update public.market_listings set is_pulled = p_is_pulled where id = p_item_id;
    when 'jobs' then
      update public.job_cards_v2 set is_pulled = p_is_pulled, expires_at = expires_at + p_away where id = p_item_id;
  end case;
end $$;

-- What has ended too: staff could bring it back meanwhile.
create function public.hide_posts(
  p_user_id uuid, p_reason text, p_modules public.item_module[] default enum_range(null::public.item_module),
  p_own_only boolean default false
) returns void language sql set search_path = ''
begin atomic
  insert into public.hidden_posters (user_id, reason, modules, is_own_only)
  values (p_user_id, p_reason, p_modules, p_own_only) on conflict do nothing;
  select public.set_pulled(module, id, true) from public.module_entries
  where poster_id = p_user_id and module = any (p_modules) and not is_pulled and (owner_id is not null or not p_own_only);
end;

-- What comes back when a reason is gone: all that no other one hides.
create function public.posts_to_show(p_user_id uuid, p_reason text) returns setof public.module_entries
language sql stable set search_path = ''
begin atomic
  select entry.* from public.module_entries as entry
  where poster_id = p_user_id and is_pulled and not exists (
    select from public.hidden_posters where user_id = p_user_id and reason <> p_reason and module = any (modules)
      and (owner_id is not null or not is_own_only)
  );
end;

create function public.show_posts(p_user_id uuid, p_reason text) returns void language plpgsql set search_path = '' as $$
declare
  hidden_since constant timestamptz :=
    (select since from public.hidden_posters where user_id = p_user_id and reason = p_reason);
begin
  if hidden_since is null then return; end if;
  perform public.set_pulled(module, id, false, now() - hidden_since) from public.posts_to_show(p_user_id, p_reason);
  delete from public.hidden_posters where user_id = p_user_id and reason = p_reason;
  -- What the others go on hiding has been away since then.
  update public.hidden_posters set since = least(since, hidden_since) where user_id = p_user_id;
end $$;
