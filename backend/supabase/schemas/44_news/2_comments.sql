-- Comments on news, with replies one level deep.
create table public.city_news_comments (
  id uuid primary key default gen_random_uuid(),
  post_id uuid not null references public.city_news_posts on delete cascade,
  author_id uuid references public.profiles on delete set null,
  parent_id uuid references public.city_news_comments on delete cascade,
  body text not null check (length(body) between 1 and 500),
  like_count integer not null default 0,
  status text not null default 'active' check (status in ('active', 'removed')),
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  deleted_at timestamptz,
  deleted_by uuid references public.profiles on delete set null,
  write_key text default public.write_key(),
  unique (author_id, write_key)
);
create index on public.city_news_comments (post_id, created_at);
create index on public.city_news_comments (author_id, created_at);
create index on public.city_news_comments (parent_id);
create index on public.city_news_comments (deleted_by);
alter table public.city_news_comments enable row level security;
grant select, update (status, deleted_at, deleted_by) on public.city_news_comments to authenticated;
create policy "Who sees a post sees its comments, authors their removed ones" on public.city_news_comments
  for select to authenticated
  using (
    (status = 'active' or author_id = (select auth.uid()))
    and exists (select from public.city_news_posts where id = post_id)
  );
create policy "Authors remove their own comments" on public.city_news_comments for update to authenticated
  using (author_id = (select auth.uid()) and status = 'active')
  with check (status = 'removed' and deleted_by = (select auth.uid()));

-- A removed comment takes its replies along, each of which comes through here itself.
create function public.count_news_comment() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  update public.city_news_posts
  set comment_count = comment_count + (new.status = 'active')::integer - coalesce(old.status = 'active', false)::integer
  where id = new.post_id;
  if new.status = 'removed' then
    update public.city_news_comments set status = 'removed', deleted_at = now() where parent_id = new.id and status = 'active';
  end if;
  return null;
end $$;
select public.keeps_words('public.city_news_comments', 'body');
select public.keeps_comments('public.city_news_comments', 'author_id');
create trigger count_comment after insert or update of status on public.city_news_comments
  for each row execute function public.count_news_comment();

create table public.city_news_comment_likes (
  comment_id uuid not null references public.city_news_comments on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  primary key (comment_id, user_id)
);
create index on public.city_news_comment_likes (user_id);
alter table public.city_news_comment_likes enable row level security;
grant select, insert, delete on public.city_news_comment_likes to authenticated;
create policy "People keep their own likes of comments that they can see" on public.city_news_comment_likes
  for all to authenticated using (user_id = (select auth.uid()))
  with check (
    user_id = (select auth.uid()) and (select public.may_act(0, 'news'))
    and exists (select from public.city_news_comments where id = comment_id)
  );

create function public.count_news_comment_like() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  update public.city_news_comments set like_count = like_count + case tg_op when 'INSERT' then 1 else -1 end
  where id = coalesce(new.comment_id, old.comment_id);
  return null;
end $$;
create trigger count_like after insert or delete on public.city_news_comment_likes
  for each row execute function public.count_news_comment_like();

create function public.toggle_news_comment_like(p_comment_id uuid, p_user_id uuid, p_liked boolean default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  person constant public.profiles := public.news_actor(p_user_id);
  said public.city_news_comments;
  liked boolean;
begin
  select * into said from public.city_news_comments where id = p_comment_id and status = 'active' for no key update;
  perform public.refuse(case when said.id is null then 'news_comment_gone' end);
  perform public.lock_news_post(said.post_id);
  liked := coalesce(p_liked, public.is_repeat() = exists (
    select from public.city_news_comment_likes where comment_id = said.id and user_id = person.id
  ));
  delete from public.city_news_comment_likes where comment_id = said.id and user_id = person.id and not liked;
  insert into public.city_news_comment_likes (comment_id, user_id) select said.id, person.id where liked on conflict do nothing;
  return jsonb_build_object('ok', true, 'liked', liked);
exception when sqlstate 'PT000' then return public.news_refusal(sqlerrm);
end $$;
grant execute on function public.toggle_news_comment_like to authenticated;

-- The trigger keeps the count right, so this only repairs. The lock comes first, so that no like slips past the count.
create function public.city_news_recount_comment_likes(p_comment_id uuid) returns void
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_actor(0, 'news');
  perform from public.city_news_comments where id = p_comment_id for no key update;
  update public.city_news_comments set like_count = counted.likes
  from (select count(*) as likes from public.city_news_comment_likes where comment_id = p_comment_id) as counted
  where id = p_comment_id and like_count <> counted.likes;
end $$;
grant execute on function public.city_news_recount_comment_likes to authenticated;

-- One page of the comments that the caller reads: the newest thread first, each followed by its replies, oldest first. Runs
-- with the owner's rights, or every comment would ask whether its post may be seen.
create function private.news_comment_page(p_post_id uuid, p_limit integer, p_offset integer) returns uuid[]
language sql stable security definer set search_path = ''
return array(
  select said.id
  from public.city_news_comments as said
  join public.city_news_comments as thread on thread.post_id = p_post_id and thread.id = coalesce(said.parent_id, said.id)
  where said.post_id = p_post_id and said.status = 'active'
    and (said.author_id in (select person_id from private.unread_people)) is not true
    and (thread.author_id in (select person_id from private.unread_people)) is not true
  order by thread.created_at desc, thread.id, said.parent_id nulls first, said.created_at, said.id
  limit greatest(1, least(p_limit, 1000)) offset greatest(0, p_offset)
);
grant execute on function private.news_comment_page to authenticated;

create function public.get_news_comments(
  p_post_id uuid, p_user_id uuid default null, p_limit integer default 20, p_offset integer default 0
) returns jsonb language sql stable set search_path = ''
return jsonb_build_object('ok', true, 'comments', array(
  select to_jsonb(said) || jsonb_build_object(
    'author_name', author.full_name, 'author_trust_rank', author.trust_rank, 'author_avatar_url', author.avatar_url,
    'my_like', exists (select from public.city_news_comment_likes where comment_id = said.id and user_id = p_user_id)
  )
  from unnest(private.news_comment_page(p_post_id, p_limit, p_offset)) with ordinality as page (comment_id, place)
  join public.city_news_comments as said on said.id = comment_id
  left join public.profiles as author on author.id = said.author_id
  order by place
));
grant execute on function public.get_news_comments to authenticated;

create function public.add_news_comment(p_post_id uuid, p_author_id uuid, p_body text, p_parent_id uuid default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  person public.profiles;
  post public.city_news_posts;
  parent public.city_news_comments;
  new_id uuid;
begin
  person := public.news_actor(p_author_id);
  perform pg_advisory_xact_lock(hashtextextended('news comment:' || person.id, 0));
  select id into new_id from public.city_news_comments where author_id = person.id and write_key = public.write_key();
  if found then return jsonb_build_object('ok', true, 'comment_id', new_id); end if;
  -- The parent before the post, in the order in which its removal locks them.
  select * into parent from public.city_news_comments
  where id = p_parent_id and post_id = p_post_id and parent_id is null and status = 'active' for share;
  post := public.lock_news_post(p_post_id, person);
  perform public.refuse(case
    when length(trim(coalesce(p_body, ''))) not between 1 and 500 then 'news_comment_length'
    when p_parent_id is not null and parent.id is null then 'news_comment_gone'
    when (
      select count(*) from public.city_news_comments where author_id = person.id and created_at >= public.india_day_start()
    ) >= public.config_get_num('citynews_daily_comment_limit', 50) then 'RATE_LIMIT'
  end);
  perform public.refuse_unreachable(parent.author_id, p_in_public => true);
  insert into public.city_news_comments (post_id, author_id, parent_id, body)
  values (post.id, person.id, parent.id, trim(p_body)) returning id into new_id;
  perform public.tell_of_comment(post.author_id, array[parent.author_id], 'city_news', post.title, '/news/' || post.id);
  return jsonb_build_object('ok', true, 'comment_id', new_id);
exception when sqlstate 'PT000' then return public.news_refusal(sqlerrm);
end $$;
grant execute on function public.add_news_comment to authenticated;
