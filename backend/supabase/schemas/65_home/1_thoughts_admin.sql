-- The console's side of the thoughts. Only here does an anonymous author leave the database.

create function public.social_post_waits(p_post public.social_posts) returns boolean language sql stable set search_path = ''
return p_post.status = 'active'
  and exists (select from public.social_post_reports where post_id = p_post.id and decided_at is null);

-- The alias is made of the post's id, so that it ties no two posts together.
create function public.social_admin_row(p_post public.social_posts) returns jsonb
language sql stable set search_path = ''
return (
  select to_jsonb(p_post) || jsonb_build_object(
    'author_name', full_name, 'author_code', user_code, 'author_banned', is_banned,
    'anon_alias', case when p_post.is_anonymous then 'Anon-' || upper(left(md5(p_post.id::text), 6)) end,
    'waits', public.social_post_waits(p_post),
    'reported_for', array(
      select distinct concat_ws(': ', reason, details) from public.social_post_reports where post_id = p_post.id order by 1
    )
  )
  from public.profiles where id = p_post.author_id
);

-- What waits for a decision comes first. The counts follow every filter but the status, which they are there to choose.
create function public.social_admin_list(
  p_city_id text default null, p_neighborhood_id text default null, p_anon_only boolean default false,
  p_status text default 'all', p_search text default null, p_post_kind text default null,
  p_limit integer default 100, p_offset integer default 0
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  words constant text := nullif(lower(trim(p_search)), '');
begin
  perform public.require_admin();
  return (
    with matching as (
      select post, post.id, post.status, post.created_at
      from public.social_posts as post join public.profiles as author on author.id = post.author_id
      where (p_city_id is null or post.city_id = p_city_id)
        and (p_neighborhood_id is null or post.neighborhood_id = p_neighborhood_id)
        and (p_anon_only is not true or post.is_anonymous)
        and (p_post_kind is null or post.post_kind = p_post_kind)
        and (words is null or 0 < strpos(
          lower(concat_ws(E'\n', post.body, post.id, author.id, author.full_name, author.handle, author.user_code)), words
        ))
    )
    select jsonb_build_object(
      'ok', true,
      'posts', to_jsonb(array(
        select public.social_admin_row(post) from matching
        left join (
          select post_id, min(created_at) as since from public.social_post_reports where decided_at is null group by post_id
        ) as reported on post_id = id
        where coalesce(p_status, 'all') in ('all', status)
        order by
          case status when 'active' then reported.since end, created_at desc, id
        limit least(greatest(p_limit, 1), 1000) offset greatest(p_offset, 0)
      )),
      'counts', (
        select coalesce(jsonb_object_agg(status, n), '{}')
        from (select status, count(*) as n from matching group by status) as counted
      ),
      'cities', to_jsonb(array(
        select jsonb_build_object('city_id', city_id, 'n', count(*)) from public.social_posts
        group by city_id order by count(*) desc, city_id
      ))
    )
  );
end $$;

create function public.social_admin_post_detail(p_post_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return coalesce((
    select jsonb_build_object('ok', true, 'detail', jsonb_build_object(
      'post', public.social_admin_row(post),
      'comments', to_jsonb(array(
        select jsonb_build_object('id', comment.id, 'author_name', full_name, 'author_code', user_code, 'body', comment.body)
        from public.social_comments as comment join public.profiles on profiles.id = comment.author_id
        where post_id = post.id order by comment.created_at
      )),
      'likers', to_jsonb(array(
        select jsonb_build_object('name', full_name, 'code', user_code)
        from public.social_post_likes as given join public.profiles on profiles.id = user_id
        where post_id = post.id order by given.created_at
      )),
      'sharers', to_jsonb(array(
        select jsonb_build_object('name', full_name, 'code', user_code)
        from public.social_post_shares as given join public.profiles on profiles.id = user_id
        where post_id = post.id order by given.created_at
      ))
    ))
    from public.social_posts as post where id = p_post_id
  ), public.refusal('thought_not_found'));
end $$;

-- Leaves a reported thought as it is.
create function public.social_admin_keep_post(p_post_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  post public.social_posts;
begin
  perform public.require_admin();
  select * into post from public.social_posts where id = p_post_id for no key update;
  perform public.refuse(case
    when post.id is null then 'thought_not_found' when not public.social_post_waits(post) then 'case_decided'
  end);
  perform public.refuse_own_matter(post.author_id = auth.uid() or exists (
    select from public.social_post_reports where post_id = post.id and user_id = auth.uid() and decided_at is null
  ));
  update public.social_post_reports set decided_at = now() where post_id = post.id and decided_at is null;
  perform public.audit('thoughts', 'keep', post.id::text, post.author_id);
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.social_admin_remove_post(
  p_post_id uuid, p_reason text, p_notify_title text default null, p_notify_body text default null,
  p_seen_stage text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  usual_title constant text := 'A post of yours was removed';
  title constant text := coalesce(nullif(left(trim(p_notify_title), 120), ''), usual_title);
  reason constant text := nullif(left(trim(p_reason), 1000), '');
  post public.social_posts;
begin
  perform public.require_admin();
  select * into post from public.social_posts where id = p_post_id for no key update;
  if post.id is null then return public.refusal('thought_not_found'); end if;
  if reason is null then return public.refusal('reason_required'); end if;
  perform public.refuse_own_matter(post.author_id = auth.uid());
  perform public.require_waiting('thoughts', post.id, p_seen_stage);
  if post.status <> 'removed' then
    update public.social_post_reports set decided_at = now() where post_id = post.id and decided_at is null;
    update public.social_posts set status = 'removed', removed_reason = reason where id = post.id;
    perform public.change_standing(
      post.author_id, 'thought_removed', p_module => 'thoughts', p_item_id => post.id,
      p_key => 'thought_removed:' || post.id, p_is_strike => true
    );
    perform public.audit('thoughts', 'remove', post.id::text, post.author_id, reason);
    perform public.notify(
      post.author_id, 'admin', 'social_post_removed', title, coalesce(nullif(left(trim(p_notify_body), 1000), ''), reason),
      case when title = usual_title then 'आपकी एक पोस्ट हटा दी गई' end, p_action => '{"screen": "Feed"}'
    );
  end if;
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.social_admin_restore_post(p_post_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  post public.social_posts;
begin
  perform public.require_admin();
  select * into post from public.social_posts where id = p_post_id for no key update;
  if post.id is null then return public.refusal('thought_not_found'); end if;
  if post.status = 'removed' then
    update public.social_posts set
      -- As `tell_of_absence` has it for whoever is banned.
      status = case when not is_anonymous and exists (
        select from public.hidden_posters where user_id = author_id and reason = 'absence'
      ) then 'hidden' else 'active' end,
      removed_reason = null
    where id = post.id;
    perform public.undo_standing(post.id, 'thought_removed');
    perform public.audit('thoughts', 'restore', post.id::text, post.author_id);
    perform public.notify(
      post.author_id, 'admin', 'social_post_restored', 'Your post is back', left(post.body, 200), 'आपकी पोस्ट वापस आ गई',
      left(post.body, 200), '{"screen": "Feed"}'
    );
  end if;
  return jsonb_build_object('ok', true);
end $$;

grant execute on function
  public.social_admin_list, public.social_admin_post_detail, public.social_admin_keep_post,
  public.social_admin_remove_post, public.social_admin_restore_post
to authenticated;
