-- Thoughts and questions that people post to a city. The tables are closed: every row names its author, also where the
-- post doesn't. So all procedures here run with the owner's rights.
insert into public.app_config (key, value, description) values
  ('social_post_gap_seconds', '10', 'How long somebody waits between two thoughts'),
  ('social_anon_daily_limit', '3', 'How many thoughts a day somebody may post without their name');

create table public.social_posts (
  id uuid primary key default gen_random_uuid(),
  author_id uuid not null references public.profiles on delete cascade,
  city_id text not null references public.cities,
  neighborhood_id text references public.neighborhoods,
  audience text not null default 'city' check (audience in ('city', 'neighborhood', 'friends')),
  check ((audience = 'neighborhood') = (neighborhood_id is not null)),
  post_kind text not null default 'thought' check (post_kind in ('thought', 'question')),
  body text not null check (length(body) between 1 and 280),
  poster_relation text not null check (poster_relation in ('local', 'visitor')),
  -- The version of the responsibility notice that an anonymous author accepted, when the post was made.
  ack_version text check (length(ack_version) between 1 and 20),
  is_anonymous boolean not null default false,
  check (not is_anonymous or ack_version is not null and audience <> 'friends'),
  status text not null default 'active' check (status in ('active', 'hidden', 'removed')),
  removed_reason text check (length(removed_reason) <= 1000),
  form_key text check (length(form_key) <= 100),
  unique (author_id, form_key),
  like_count integer not null default 0,
  comment_count integer not null default 0,
  share_count integer not null default 0,
  report_count integer not null default 0,
  created_at timestamptz not null default now()
);
create index on public.social_posts (city_id, created_at desc, id);
create index on public.social_posts (author_id, created_at desc);
create index on public.social_posts (neighborhood_id);
alter table public.social_posts enable row level security;
select public.keeps_words('public.social_posts', 'body');
-- The limit alone: `sees_social_post` knows which thoughts a block hides.
create trigger take_comment after insert on public.social_posts for each row execute function public.take_comment(30);

create table public.social_comments (
  id uuid primary key default gen_random_uuid(),
  post_id uuid not null references public.social_posts on delete cascade,
  -- Replies outlive a comment whose author has left.
  parent_id uuid references public.social_comments on delete set null,
  author_id uuid not null references public.profiles on delete cascade,
  body text not null check (length(body) between 1 and 280),
  like_count integer not null default 0,
  write_key text default public.write_key(),
  unique (author_id, write_key),
  created_at timestamptz not null default now()
);
create index on public.social_comments (post_id, created_at, id);
create index on public.social_comments (parent_id);
create index on public.social_comments (author_id);
alter table public.social_comments enable row level security;
select public.keeps_words('public.social_comments', 'body');
select public.keeps_comments('public.social_comments', 'author_id', 50);

create table public.social_post_likes (
  post_id uuid not null references public.social_posts on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  primary key (post_id, user_id),
  created_at timestamptz not null default now()
);
create index on public.social_post_likes (user_id);
alter table public.social_post_likes enable row level security;

create table public.social_comment_likes (
  comment_id uuid not null references public.social_comments on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  primary key (comment_id, user_id)
);
create index on public.social_comment_likes (user_id);
alter table public.social_comment_likes enable row level security;

create table public.social_post_shares (
  post_id uuid not null references public.social_posts on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  primary key (post_id, user_id),
  channel text check (length(channel) <= 40),
  created_at timestamptz not null default now()
);
create index on public.social_post_shares (user_id);
alter table public.social_post_shares enable row level security;

-- Reports remove nothing: the thought waits until an admin keeps or removes it.
create table public.social_post_reports (
  post_id uuid not null references public.social_posts on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  primary key (post_id, user_id),
  reason text not null check (length(reason) between 1 and 40),
  details text check (length(details) <= 1000),
  decided_at timestamptz,
  created_at timestamptz not null default now()
);
create index on public.social_post_reports (user_id);
create index on public.social_post_reports (post_id) where decided_at is null;
alter table public.social_post_reports enable row level security;

-- Keeps a counter in step with its rows: (the counted table, its counter, the row's column that points to it).
-- With the owner's rights, as the rows also go when an account is erased.
create function public.count_social_rows() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  execute format('update public.%1$I set %2$I = %2$I + $1 where id = $2', tg_argv[0], tg_argv[1])
  using case tg_op when 'INSERT' then 1 else -1 end, (coalesce(to_jsonb(new), to_jsonb(old)) ->> tg_argv[2])::uuid;
  return null;
end $$;
create trigger count_rows after insert or delete on public.social_comments
  for each row execute function public.count_social_rows('social_posts', 'comment_count', 'post_id');
create trigger count_rows after insert or delete on public.social_post_likes
  for each row execute function public.count_social_rows('social_posts', 'like_count', 'post_id');
create trigger count_rows after insert or delete on public.social_post_shares
  for each row execute function public.count_social_rows('social_posts', 'share_count', 'post_id');
create trigger count_rows after insert or delete on public.social_post_reports
  for each row execute function public.count_social_rows('social_posts', 'report_count', 'post_id');
create trigger count_rows after insert or delete on public.social_comment_likes
  for each row execute function public.count_social_rows('social_comments', 'like_count', 'comment_id');

-- The one rule of whether the caller sees a post. A block leaves anonymous posts alone: one that vanished with it
-- would name its author.
create function public.sees_social_post(p_post public.social_posts) returns boolean
language sql stable set search_path = ''
return coalesce(p_post.status = 'active' and case
  when auth.uid() is null then p_post.audience = 'city'
  when p_post.author_id = auth.uid() then true
  when not p_post.is_anonymous and public.blocked_between(p_post.author_id, auth.uid()) then false
  when p_post.audience = 'neighborhood'
    then p_post.neighborhood_id = (select home_neighborhood_id from public.profiles where id = auth.uid())
  when p_post.audience = 'friends' then (public.friendship_between(p_post.author_id, auth.uid())).status = 'accepted'
  else true
end, false);

-- What is hidden from the caller is refused like what never was.
create function public.require_social_post(p_post_id uuid) returns void language plpgsql set search_path = '' as $$
begin
  if not exists (select from public.social_posts as post where id = p_post_id and public.sees_social_post(post)) then
    perform public.refuse('thought_not_found', p_status => 404);
  end if;
end $$;

-- A post as readers get it. Nothing of an anonymous author is in it, not even for that author.
create function public.social_post_card(p_post public.social_posts) returns jsonb
language sql stable set search_path = ''
return (
  select jsonb_build_object(
    'id', p_post.id, 'body', p_post.body, 'post_kind', p_post.post_kind, 'audience', p_post.audience,
    'is_anonymous', p_post.is_anonymous, 'poster_relation', p_post.poster_relation, 'created_at', p_post.created_at,
    'author_id', author.id, 'author_name', author.full_name, 'author_avatar', author.avatar_url,
    'author_verification', coalesce(author.verification_level, 0),
    'city_name', city.name, 'city_name_hi', city.name_hi,
    'neighborhood_name', area.name, 'neighborhood_name_hi', area.name_hi,
    'like_count', p_post.like_count, 'comment_count', p_post.comment_count, 'share_count', p_post.share_count,
    'liked_by_me', exists (select from public.social_post_likes where post_id = p_post.id and user_id = auth.uid())
  )
  from public.cities as city
  left join public.neighborhoods as area on area.id = p_post.neighborhood_id
  left join public.authors as author on author.id = p_post.author_id and not p_post.is_anonymous
  where city.id = p_post.city_id
);

-- Counts as the phone's text field does, where an emoji is two.
create function public.social_body_refusal(p_body text) returns text language sql immutable set search_path = ''
return case
  when coalesce(p_body, '') = '' then 'empty'
  when length(regexp_replace(p_body, '[\U00010000-\U0010FFFF]', '..', 'g')) > 280 then 'too_long'
end;

create function public.social_post_create(
  p_body text, p_audience text default 'city', p_city_id text default null, p_neighborhood_id text default null,
  p_is_anonymous boolean default false, p_media jsonb default '[]', p_ack boolean default false,
  p_ack_version text default null, p_post_kind text default 'thought', p_form_key text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  words constant text := btrim(p_body, E' \t\r\n');
  anonymous constant boolean := coalesce(p_is_anonymous, false);
  neighborhood constant text := case when p_audience = 'neighborhood' then p_neighborhood_id end;
  me public.profiles;
  city text;
  earlier public.social_posts;
  post_id uuid;
begin
  me := public.require_actor();
  city := coalesce(p_city_id, me.home_city_id);
  -- Posts sent at the same moment must not pass the limits together.
  perform pg_advisory_xact_lock(hashtext('social_posts'), hashtext(me.id::text));
  -- The first reply got lost. Nobody can take back a post that stands twice, and whoever has changed it since is told.
  select * into earlier from public.social_posts where author_id = me.id and form_key = left(p_form_key, 100);
  if found then
    perform public.refuse(case
      when (earlier.body, earlier.audience, earlier.neighborhood_id, earlier.post_kind, earlier.is_anonymous)
        is distinct from (words, p_audience, neighborhood, p_post_kind, anonymous) then 'already_posted'
    end);
    return jsonb_build_object('ok', true, 'id', earlier.id);
  end if;
  perform public.refuse(coalesce(public.social_body_refusal(words), case
    when (p_post_kind in ('thought', 'question')) is not true then 'bad_kind'
    when (p_audience in ('city', 'neighborhood', 'friends')) is not true then 'bad_audience'
    when p_media <> '[]' then 'media_not_allowed'
    when me.home_city_id is null then 'no_city'
    when not exists (select from public.cities where id = city) then 'city_not_found'
    when p_audience = 'neighborhood'
      and not exists (select from public.neighborhoods where id = neighborhood and city_id = city)
      then 'neighborhood_required'
    when anonymous and p_audience = 'friends' then 'anon_audience_not_allowed'
    when anonymous and (p_ack and length(p_ack_version) between 1 and 20) is not true then 'ack_required'
    -- Stricter than a chat: a link to an item would name its owner.
    when anonymous and (words ~ '://' or public.has_contact_in_public(words)) then 'anon_no_contact'
    when anonymous and public.config_get_num('social_anon_daily_limit', 3) <= (
      select count(*) from public.social_posts
      where author_id = me.id and is_anonymous and created_at >= public.india_day_start()
    ) then 'anon_daily_limit'
    when exists (
      select from public.social_posts where author_id = me.id
        and created_at > clock_timestamp() - public.config_get_num('social_post_gap_seconds', 10) * interval '1 second'
    ) then 'too_fast'
  end));

  insert into public.social_posts (
    author_id, form_key, city_id, neighborhood_id, audience, post_kind, body, is_anonymous, ack_version, poster_relation
  ) values (
    me.id, left(p_form_key, 100), city, neighborhood, p_audience, p_post_kind, words, anonymous, case when anonymous then p_ack_version end,
    case when city = me.home_city_id then 'local' else 'visitor' end
  ) returning id into post_id;
  return jsonb_build_object('ok', true, 'id', post_id);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- Nobody can take a thought back, and many speak of today: after a week only those who were told of it come back to it.
create function public.social_feed_get(p_city_id text, p_limit integer default 20, p_offset integer default 0)
returns jsonb language sql stable security definer set search_path = ''
return jsonb_build_object('ok', true, 'posts', to_jsonb(array(
  select public.social_post_card(post) from public.social_posts as post
  where id = any (array(
    -- The rule takes long, so it is asked only where a thought isn't for the whole city.
    select id from public.social_posts as seen
    where city_id = p_city_id and created_at > now() - interval '7 days' and (
      status = 'active' and audience = 'city' and author_id <> all ((select public.blocked_people())::uuid[])
      or public.sees_social_post(seen)
    )
    order by created_at desc, id limit least(greatest(p_limit, 1), 50) offset greatest(p_offset, 0)
  ))
  order by created_at desc, id
)));

create function public.social_post_toggle_like(p_post_id uuid, p_liked boolean default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  me uuid;
  is_liked boolean;
begin
  me := (public.require_actor()).id;
  perform public.require_social_post(p_post_id);
  -- Two quick presses take turns, and leave the like as it was.
  perform from public.social_posts where id = p_post_id for no key update;
  is_liked := coalesce(p_liked, public.is_repeat() = exists (
    select from public.social_post_likes where post_id = p_post_id and user_id = me
  ));
  delete from public.social_post_likes where post_id = p_post_id and user_id = me and not is_liked;
  insert into public.social_post_likes (post_id, user_id) select p_post_id, me where is_liked on conflict do nothing;
  return jsonb_build_object(
    'ok', true, 'liked', is_liked, 'like_count', (select like_count from public.social_posts where id = p_post_id)
  );
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.social_post_share(p_post_id uuid, p_channel text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_actor();
  perform public.require_social_post(p_post_id);
  insert into public.social_post_shares (post_id, user_id, channel) values (p_post_id, auth.uid(), left(p_channel, 40))
  on conflict do nothing;
  return jsonb_build_object('ok', true, 'share_count', (select share_count from public.social_posts where id = p_post_id));
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.social_post_report(p_post_id uuid, p_reason text, p_details text default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  is_new boolean;
begin
  perform public.require_actor(p_on_hold_too => true);
  perform public.require_social_post(p_post_id);
  perform public.refuse(case when coalesce(p_reason, '') !~ '^[a-z_]{1,40}$' then 'invalid_reason' end);
  insert into public.social_post_reports (post_id, user_id, reason, details)
  values (p_post_id, auth.uid(), p_reason, nullif(left(trim(p_details), 1000), ''))
  on conflict do nothing;
  is_new := found;
  if is_new then perform public.limit_day('reports', 20); end if;
  return jsonb_build_object('ok', true, 'already_reported', not is_new);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

-- The newest, and further pages go back from there; each page is read from its oldest. An anonymous author's comment is named
-- like any other, and nothing ties it to the post.
create function public.social_comments_get(p_post_id uuid, p_limit integer default 50, p_offset integer default 0)
returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_social_post(p_post_id);
  return jsonb_build_object('ok', true, 'comments', to_jsonb(array(
    select jsonb_build_object(
      'id', comment.id, 'parent_id', parent_id, 'author_name', coalesce(author.full_name, author.handle),
      'author_avatar', author.avatar_url, 'body', body, 'created_at', comment.created_at, 'like_count', like_count,
      'liked_by_me', exists (select from public.social_comment_likes where comment_id = comment.id and user_id = auth.uid())
    )
    from (
      select * from public.social_comments
      where post_id = p_post_id and author_id not in (select person_id from private.unread_people)
      order by created_at desc, id desc limit least(greatest(p_limit, 1), 1000) offset greatest(p_offset, 0)
    ) as comment
    join public.authors as author on author.id = comment.author_id
    order by comment.created_at, comment.id
  )));
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.social_comment_add(p_post_id uuid, p_body text, p_parent_id uuid default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  words constant text := btrim(p_body, E' \t\r\n');
  comment_id uuid;
begin
  perform public.require_actor();
  select id into comment_id from public.social_comments where author_id = auth.uid() and write_key = public.write_key();
  if found then return jsonb_build_object('ok', true, 'id', comment_id); end if;
  perform public.require_social_post(p_post_id);
  perform public.refuse(coalesce(public.social_body_refusal(words), case
    when p_parent_id is not null and not exists (
      select from public.social_comments where id = p_parent_id and post_id = p_post_id and parent_id is null
    ) then 'thought_comment_not_found'
  end));
  insert into public.social_comments (post_id, parent_id, author_id, body)
  values (p_post_id, p_parent_id, auth.uid(), words) returning id into comment_id;
  -- An anonymous author too: only they read it.
  perform public.tell_of_comment(
    author_id, array(select author_id from public.social_comments where id = p_parent_id), 'social', body, '/thoughts/' || id
  )
  from public.social_posts where id = p_post_id;
  return jsonb_build_object('ok', true, 'id', comment_id);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.social_comment_toggle_like(p_comment_id uuid, p_liked boolean default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  me uuid;
  is_liked boolean;
begin
  me := (public.require_actor()).id;
  perform from public.social_comments as comment join public.social_posts as post on post.id = comment.post_id
  where comment.id = p_comment_id and public.sees_social_post(post) and not public.blocked_between(comment.author_id, me)
  for no key update of comment;
  perform public.refuse(case when not found then 'thought_comment_not_found' end);
  is_liked := coalesce(p_liked, public.is_repeat() = exists (
    select from public.social_comment_likes where comment_id = p_comment_id and user_id = me
  ));
  delete from public.social_comment_likes where comment_id = p_comment_id and user_id = me and not is_liked;
  insert into public.social_comment_likes (comment_id, user_id) select p_comment_id, me where is_liked on conflict do nothing;
  return jsonb_build_object('ok', true, 'liked', is_liked);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

grant execute on function
  public.social_feed_get, public.social_comments_get, public.social_post_create, public.social_post_toggle_like,
  public.social_post_share, public.social_post_report, public.social_comment_add, public.social_comment_toggle_like
to authenticated;
grant execute on function public.social_feed_get, public.social_comments_get, public.social_post_create to anon;
