-- News that residents post about their own city. It is live at once; votes and reports judge it afterwards.
insert into public.app_config (key, value, description) values
  ('citynews_daily_comment_limit', '50', 'Comments on city news that one person may write in a day'),
  ('citynews_reports_review', '3', 'Waiting reports that put a news post under review'),
  ('citynews_reports_flag', '5', 'Waiting reports that take a news post out of the feed'),
  ('citynews_reports_escalate', '10', 'Waiting reports that escalate a news post');

create table public.city_news_posts (
  id uuid primary key default gen_random_uuid(),
  city_id text not null references public.cities,
  author_id uuid references public.profiles on delete set null,
  author_name text check (length(author_name) <= 80),
  title text not null check (length(title) between 1 and 120),
  neighborhood text check (length(neighborhood) <= 80),
  tag text not null check (length(tag) between 1 and 60),
  category_key text not null check (length(category_key) between 1 and 60),
  module_type text generated always as (
    case
      when category_key = 'marketplace_alert' then 'MARKETPLACE'
      when category_key = 'jobs_board' then 'JOBS'
      when category_key in ('rentals_board', 'to_let_watch') then 'RENTALS'
    end
  ) stored,
  tags text[] not null default '{}' check (cardinality(tags) <= 20),
  description text not null check (length(description) between 1 and 1000),
  images text[] not null default '{}' check (cardinality(images) <= 5),
  video text,
  thumbnail_url text,
  video_thumbnail_url text,
  status text not null default 'active' check (status in ('active', 'expired', 'removed')),
  moderation_status text not null default 'normal'
    check (moderation_status in ('normal', 'cleared', 'under_review', 'flagged', 'escalated')),
  -- Hidden while its poster is banned or on hold, whatever its status: see `hide_posts`.
  is_pulled boolean not null default false,
  is_pinned boolean not null default false,
  pinned_until timestamptz,
  community_note text check (length(community_note) <= 1000),
  like_count integer not null default 0,
  comment_count integer not null default 0,
  share_count integer not null default 0,
  report_count integer not null default 0,
  helpful_score integer not null default 0,
  misleading_score integer not null default 0,
  outdated_score integer not null default 0,
  integrity_score integer not null generated always as (helpful_score - misleading_score) stored,
  created_at timestamptz not null default now(),
  expires_at timestamptz not null default now() + interval '45 days',
  deleted_at timestamptz,
  -- Ten times as much response outweighs half a day of age, so that what happens now isn't read after the day before
  -- yesterday.
  feed_score numeric not null generated always as (round(
    (log(1 + greatest(0, 2 * (helpful_score - misleading_score) - outdated_score + like_count + 2 * comment_count))
      + extract(epoch from created_at - timestamptz '2025-01-01+00') / 43200)::numeric, 4
  )) stored
);
create index on public.city_news_posts (city_id, is_pinned desc, feed_score desc);
create index on public.city_news_posts (author_id, created_at);
create index on public.city_news_posts (expires_at) where status = 'active';
select public.keeps_files('public.city_news_posts', 'images', 'video', 'thumbnail_url', 'video_thumbnail_url');
select public.keeps_words('public.city_news_posts', 'title', 'description');
create trigger follow_item after delete on public.city_news_posts
  for each row execute function public.follow_item('news');
create trigger note_take_down after update of status on public.city_news_posts
  for each row when (new.status = 'removed' and old.status <> 'removed')
  execute function public.note_take_down('news', 'status');

alter table public.city_news_posts enable row level security;
grant select on public.city_news_posts to anon, authenticated;
grant update (images, video, thumbnail_url, video_thumbnail_url) on public.city_news_posts to authenticated;
create policy "Everybody reads news, authors and staff what was removed" on public.city_news_posts
  for select to anon, authenticated
  using (
    status <> 'removed' and not is_pulled or author_id = (select auth.uid())
    or (select public.is_admin()) or city_id = (select public.moderated_city())
  );
create policy "Authors attach media to their own posts" on public.city_news_posts for update to authenticated
  using (author_id = (select auth.uid()) and status = 'active' and (select public.may_act(0, 'news')));

-- Every reader's phone fetches these addresses, so they must be the author's own uploads.
create function public.check_news_media() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  named constant text[] := array_remove(new.images || array[new.video, new.thumbnail_url, new.video_thumbnail_url], null);
begin
  if auth.uid() is not null and public.upload_urls(named, 'city-news-media', true) <> named then
    perform public.refuse('news_media_not_own', 'Only your own uploads can be attached.');
  end if;
  return new;
end $$;
create trigger check_media before update of images, video, thumbnail_url, video_thumbnail_url on public.city_news_posts
  for each row execute function public.check_news_media();

-- A post counts for its author unless it is removed, and as helpful while its card reads "Verified".
create function public.count_news_of_author() returns trigger language plpgsql security definer set search_path = '' as $$
declare
  was constant boolean := coalesce(old.status <> 'removed', false);
  stands constant boolean := coalesce(new.status <> 'removed', false);
  posts constant integer := stands::integer - was::integer;
  helpful constant integer := (stands and new.integrity_score >= 3)::integer - (was and old.integrity_score >= 3)::integer;
begin
  update public.profiles set post_count = post_count + posts, helpful_post_count = helpful_post_count + helpful
  where id = coalesce(new.author_id, old.author_id) and (posts <> 0 or helpful <> 0);
  return null;
end $$;
create trigger count_for_author after insert or delete or update of status, helpful_score, misleading_score
  on public.city_news_posts for each row execute function public.count_news_of_author();

-- The caller, who must be the person that the app names.
create function public.news_actor(p_named uuid, p_on_hold_too boolean default false) returns public.profiles
language plpgsql set search_path = '' as $$
declare
  person constant public.profiles := public.require_actor(0, 'news', p_on_hold_too => p_on_hold_too);
begin
  if p_named <> person.id then perform public.refuse('news_not_yourself', 'You can act only as yourself.', 403); end if;
  return person;
end $$;

create function public.is_news_resident(p_person public.profiles, p_city_id text) returns boolean
language sql immutable set search_path = ''
return coalesce(coalesce(p_person.home_city_id, p_person.current_city_id) = p_city_id, false);

-- A post that can be acted on, locked so that its counters stay right. With a person, only for a resident of its city.
create function public.lock_news_post(p_post_id uuid, p_resident public.profiles default null)
returns public.city_news_posts language plpgsql set search_path = '' as $$
declare
  post public.city_news_posts;
begin
  select * into post from public.city_news_posts
  where id = p_post_id and status <> 'removed' and not is_pulled for no key update;
  perform public.refuse(case
    when post.id is null then 'news_not_found'
    when p_resident.id is not null and not public.is_news_resident(p_resident, post.city_id) then 'NOT_HOME_CITY'
  end);
  return post;
end $$;

-- A refusal as the news screens read it: the code stands under `code` too.
create function public.news_refusal(p_message text) returns jsonb language sql immutable set search_path = ''
return public.refusal(p_message) || jsonb_build_object('code', public.refusal(p_message) -> 'error');

create function public.notify_of_news(
  p_user_id uuid, p_post public.city_news_posts, p_type text, p_title text, p_title_hi text, p_why text default null,
  p_why_hi text default null
) returns void language sql set search_path = ''
begin atomic
  select public.notify(
    p_user_id, 'city_news', p_type, p_title, concat_ws(' · ', p_post.title, p_why),
    p_title_hi, concat_ws(' · ', p_post.title, p_why_hi),
    jsonb_build_object('deep_link', '/news/' || p_post.id, 'post_id', p_post.id), 'news:' || p_post.id,
    p_awaited => true
  )
  where p_user_id is distinct from auth.uid() and p_user_id is not null;
end;

-- Every post lasts 45 days, whatever `p_expires_hours` asks.
create function public.create_news_post_v2(
  p_city_id text, p_author_id uuid, p_title text, p_description text, p_tag text, p_category_key text,
  p_neighborhood text default null, p_tags text[] default '{}', p_expires_hours integer default 1080,
  p_form_key text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  person public.profiles;
  post_id uuid;
  facts text;
  reply jsonb;
begin
  perform p_expires_hours;
  person := public.news_actor(p_author_id);
  post_id := public.post_begin('news', p_form_key);
  perform public.refuse(case
    when not public.is_news_resident(person, p_city_id) then 'home_city_only'
    when '' = any (array(select trim(coalesce(field, '')) from unnest(array[p_title, p_description, p_tag, p_category_key]) as field))
      then 'missing_fields'
  end);
  if post_id is null then
    insert into public.city_news_posts (city_id, author_id, title, description, tag, category_key, neighborhood, tags)
    values (
      p_city_id, person.id, left(trim(p_title), 120), left(trim(p_description), 1000), left(trim(p_tag), 60),
      left(trim(p_category_key), 60), left(nullif(trim(p_neighborhood), ''), 80),
      array(select left(trim(tag), 60) from unnest(p_tags) as tag where trim(tag) <> '' limit 20)
    )
    returning id into post_id;
    perform public.post_done('news', p_form_key, post_id);
  else
    -- The form was sent again after a failed upload, perhaps with better words. What others have judged stays as it is.
    update public.city_news_posts
    set title = left(trim(p_title), 120), description = left(trim(p_description), 1000), tag = left(trim(p_tag), 60),
      category_key = left(trim(p_category_key), 60), neighborhood = left(nullif(trim(p_neighborhood), ''), 80)
    where id = post_id and status = 'active' and created_at > now() - interval '1 hour'
      and helpful_score + misleading_score + outdated_score + report_count + comment_count = 0;
  end if;
  return jsonb_build_object('ok', true, 'post_id', post_id);
exception when sqlstate 'PT000' then
  get stacked diagnostics facts = pg_exception_detail;
  reply := public.refusal(sqlerrm, facts);
  return reply || jsonb_build_object('error', case reply ->> 'error'
    when 'verification_level_required' then 'verification_required'
    when 'daily_limit_reached' then 'daily_limit'
    when 'account_banned' then 'account_cannot_post_news'
    else reply ->> 'error'
  end);
end $$;
grant execute on function public.create_news_post_v2 to authenticated;

-- A post with its author's public card, as far as the reader may see that. In plpgsql each call is planned for the filters
-- that it has: in SQL, one plan for all of them would sort the whole city.
create function public.city_news_list_feed(
  p_city_id text default null, p_limit integer default 20, p_days integer default 30, p_tag text default null,
  p_neighborhood text default null, p_before timestamptz default null
) returns jsonb language plpgsql stable set search_path = '' set plan_cache_mode = force_custom_plan as $$
begin
  return to_jsonb(array(
    select to_jsonb(post) || jsonb_build_object('author', (
      select to_jsonb(card) from (
        select id, full_name, trust_rank, reputation, verification_level, avatar_url from public.profiles
        where id = post.author_id
      ) as card
    ))
    from public.city_news_posts as post
    where status = 'active' and not is_pulled and moderation_status in ('normal', 'cleared', 'under_review')
      and created_at >= now() - least(p_days, 30) * interval '1 day' and (p_before is null or created_at < p_before)
      and (p_city_id is null or city_id = p_city_id) and (p_tag is null or tag = p_tag)
      and (p_neighborhood is null or neighborhood = p_neighborhood)
    order by is_pinned desc, feed_score desc, created_at desc
    limit greatest(1, least(p_limit, 50))
  ));
end $$;
grant execute on function public.city_news_list_feed to anon, authenticated;

create function public.expire_city_news() returns integer language sql set search_path = ''
begin atomic
  with due as (
    update public.city_news_posts
    set is_pinned = false, pinned_until = null,
      status = case when status = 'active' and expires_at <= now() then 'expired' else status end
    where id in (
      select id from public.city_news_posts
      where status = 'active' and expires_at <= now() and not is_pulled or pinned_until <= now() limit 100
    )
    returning id
  )
  select count(*)::integer from due;
end;
insert into public.timed_jobs (name, every) values ('expire_city_news', '1 hour');
