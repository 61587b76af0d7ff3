-- Final votes, likes, shares and reports. Each keeps its counter on the post.
create table public.city_news_votes (
  id uuid primary key default gen_random_uuid(),
  post_id uuid not null references public.city_news_posts on delete cascade,
  voter_id uuid references public.profiles on delete set null,
  type text not null check (type in ('helpful', 'misleading', 'outdated')),
  weight integer not null check (weight between 1 and 4),
  created_at timestamptz not null default now(),
  unique (post_id, voter_id)
);
create index on public.city_news_votes (voter_id);
alter table public.city_news_votes enable row level security;
grant select on public.city_news_votes to authenticated;
create policy "People see their own votes" on public.city_news_votes for select to authenticated
  using (voter_id = (select auth.uid()));

-- Five accounts of today could call any news verified or disputed, so theirs are kept and not counted.
create function public.count_news_vote() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  update public.city_news_posts
  set helpful_score = helpful_score + new.weight * (new.type = 'helpful')::integer,
    misleading_score = misleading_score + new.weight * (new.type = 'misleading')::integer,
    outdated_score = outdated_score + new.weight * (new.type = 'outdated')::integer
  where id = new.post_id and public.is_settled(new.voter_id);
  return null;
end $$;
create trigger count_vote after insert on public.city_news_votes for each row execute function public.count_news_vote();

create function public.cast_news_vote_v2(p_post_id uuid, p_voter_id uuid, p_type text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  person public.profiles;
  post public.city_news_posts;
begin
  person := public.news_actor(p_voter_id);
  post := public.lock_news_post(p_post_id, person);
  perform public.refuse(case
    when coalesce(p_type, '') not in ('helpful', 'misleading', 'outdated') then 'news_unknown_vote'
    when post.author_id = person.id then 'cannot_review_own'
    when exists (select from public.city_news_votes where post_id = post.id and voter_id = person.id) then 'ALREADY_VOTED'
  end);
  insert into public.city_news_votes (post_id, voter_id, type, weight)
  values (post.id, person.id, p_type, least(4, 1 + person.trust_rank / 100));
  -- Fifteen accounts of today can judge all that somebody has written: their verdicts change no trust, and anybody's only
  -- once a month.
  if p_type <> 'outdated' and post.author_id is not null and public.is_settled(person.id) then
    perform public.change_standing(
      post.author_id, 'news_' || p_type, p_trust => case p_type when 'helpful' then 1 else -1 end,
      p_module => 'news', p_item_id => post.id, p_key => 'news_verdict:' || person.id || ':' || public.india_month()
    );
  end if;
  return jsonb_build_object('ok', true, 'action', 'added');
exception when sqlstate 'PT000' then return public.news_refusal(sqlerrm);
end $$;
grant execute on function public.cast_news_vote_v2 to authenticated;

create table public.city_news_likes (
  post_id uuid not null references public.city_news_posts on delete cascade,
  user_id uuid not null references public.profiles on delete cascade,
  created_at timestamptz not null default now(),
  primary key (post_id, user_id)
);
create index on public.city_news_likes (user_id);
alter table public.city_news_likes enable row level security;
grant select on public.city_news_likes to authenticated;
create policy "People see their own likes" on public.city_news_likes for select to authenticated
  using (user_id = (select auth.uid()));

create function public.count_news_like() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  update public.city_news_posts set like_count = like_count + case tg_op when 'INSERT' then 1 else -1 end
  where id = coalesce(new.post_id, old.post_id);
  return null;
end $$;
create trigger count_like after insert or delete on public.city_news_likes
  for each row execute function public.count_news_like();

create function public.toggle_news_like(p_post_id uuid, p_user_id uuid, p_liked boolean default null) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  person public.profiles;
  post public.city_news_posts;
  liked boolean;
begin
  person := public.news_actor(p_user_id);
  post := public.lock_news_post(p_post_id);
  liked := coalesce(p_liked, public.is_repeat() = exists (
    select from public.city_news_likes where post_id = post.id and user_id = person.id
  ));
  delete from public.city_news_likes where post_id = post.id and user_id = person.id and not liked;
  insert into public.city_news_likes (post_id, user_id) select post.id, person.id where liked on conflict do nothing;
  return jsonb_build_object(
    'ok', true, 'liked', liked, 'like_count', (select like_count from public.city_news_posts where id = post.id)
  );
exception when sqlstate 'PT000' then return public.news_refusal(sqlerrm);
end $$;
grant execute on function public.toggle_news_like to authenticated;

create function public.count_news_share() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  update public.city_news_posts set share_count = share_count + 1 where id = new.item_id;
  return null;
end $$;
create trigger count_news_share after insert on public.item_shares
  for each row when (new.module = 'news') execute function public.count_news_share();

create view public.city_news_reports with (security_invoker) as
select id, item_id as post_id, reporter_id, reason, details,
  case status when 'confirmed' then 'actioned' else status end as status,
  decided_by as reviewed_by, decided_at as reviewed_at, resolution_note as review_note, created_at
from public.item_reports where module = 'news' and kind = 'item';
grant select on public.city_news_reports to authenticated;

create function public.report_news_post_v2(p_post_id uuid, p_reporter_id uuid, p_reason text, p_details text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  steps constant text[] := array['normal', 'cleared', 'under_review', 'flagged', 'escalated'];
  post public.city_news_posts;
  reply jsonb;
  weighty integer;
  reached text;
begin
  post := public.lock_news_post(p_post_id, public.news_actor(p_reporter_id, p_on_hold_too => true));
  perform public.refuse(case
    when coalesce(p_reason, '') <> all ('{spam,fake,hate,harassment,adult,violence,privacy,illegal,scam,other}')
      then 'news_unknown_reason'
  end);
  reply := public.report_item('news', post.id, post.author_id, post.city_id, p_reason, p_details);
  select count(*) into weighty from public.weighty_reports('news', post.id);
  reached := case
    when weighty >= public.config_get_num('citynews_reports_escalate', 10) then 'escalated'
    when weighty >= public.config_get_num('citynews_reports_flag', 5) then 'flagged'
    when weighty >= public.config_get_num('citynews_reports_review', 3) then 'under_review'
    else 'normal'
  end;
  -- Reports only ever raise the state; an admin lowers it.
  if array_position(steps, reached) <= array_position(steps, post.moderation_status) then reached := null; end if;
  update public.city_news_posts
  set report_count = public.pending_reports('news', post.id), moderation_status = coalesce(reached, moderation_status)
  where id = post.id;
  perform public.use_up_reports('news', post.id) where reached is not null;
  if reached = 'flagged' then
    perform public.notify_of_news(
      post.author_id, post, 'news_flagged', 'Your news is hidden until it is reviewed', 'आपकी खबर समीक्षा होने तक छिपी रहेगी'
    );
  end if;
  return reply;
exception when sqlstate 'PT000' then return public.news_refusal(sqlerrm);
end $$;
grant execute on function public.report_news_post_v2 to authenticated;

-- The reader's marks are the caller's own: row security shows nobody else's.
create function public.get_news_post_detail(p_post_id uuid, p_user_id uuid default null) returns jsonb
language sql stable set search_path = ''
return coalesce(
  (
    select jsonb_build_object(
      'ok', true,
      'post', to_jsonb(post) || jsonb_build_object('author', (
        select to_jsonb(card) from (
          select id, full_name, trust_rank, reputation, verification_level, avatar_url from public.profiles
          where id = post.author_id
        ) as card
      )),
      'my_vote', (select type from public.city_news_votes where post_id = post.id and voter_id = auth.uid()),
      'my_like', exists (select from public.city_news_likes where post_id = post.id and user_id = auth.uid()),
      'my_report', exists (
        select from public.city_news_reports where post_id = post.id and reporter_id = auth.uid() and status = 'pending'
      )
    )
    from public.city_news_posts as post where id = p_post_id and coalesce(p_user_id = auth.uid(), true)
  ),
  '{"ok": false, "error": "news_not_found"}'
);
grant execute on function public.get_news_post_detail to authenticated;

-- The city's residents who have posted, the most trusted first. It runs with the owner's rights, as guests can't read
-- who is banned; to them it shows only public profiles.
create function public.city_trust_leaderboard(p_city_id text, p_top_n integer default 20)
returns table (
  user_id uuid, full_name text, home_city_id text, trust_rank integer, reputation integer, post_count integer,
  helpful_post_count integer, avatar_url text, verification_level integer
) language sql stable security definer set search_path = ''
begin atomic
  select
    best.id, full_name, city.id, trust_rank, reputation, post_count, helpful_post_count, avatar_url, verification_level
  from public.cities as city, lateral (
    select
      id, full_name, trust_rank, reputation, post_count, helpful_post_count, avatar_url, verification_level, created_at
    from public.profiles
    where coalesce(home_city_id, current_city_id) = city.id and post_count > 0
      and not (is_banned or is_deleted or is_news_banned)
      and ((select auth.uid()) is not null or profile_visibility = 'public')
    order by trust_rank desc, reputation desc, created_at
    limit greatest(1, least(p_top_n, 200))
  ) as best
  where p_city_id is null or city.id = p_city_id
  order by trust_rank desc, reputation desc, best.created_at
  limit greatest(1, least(p_top_n, 200));
end;
grant execute on function public.city_trust_leaderboard to anon, authenticated;
