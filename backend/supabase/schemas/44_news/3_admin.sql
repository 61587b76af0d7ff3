-- What admins do with news and its reports.
create function public.admin_moderate_news_post(
  p_admin_id uuid, p_post_id uuid, p_action text, p_reason text default null, p_note text default null,
  p_seen_stage text default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  post public.city_news_posts;
  tr_delta integer := 0;
  is_first_removal boolean;
begin
  perform public.require_admin();
  perform public.news_actor(p_admin_id);
  select * into post from public.city_news_posts where id = p_post_id for no key update;
  perform public.refuse(case when post.id is null then 'news_not_found' end);
  perform public.require_seen(
    p_seen_stage,
    concat_ws(' ', post.status, post.moderation_status, case when post.report_count > 0 then 'reported' end)
  );

  case p_action
  when 'approve' then
    perform public.reports_settle('news', post.id, 'dismissed', p_note);
    -- Reports only hide it. Whoever was told so hears that it shows again.
    if not public.bring_back('news', post.id) and post.moderation_status not in ('normal', 'cleared') then
      perform public.notify_of_news(
        post.author_id, post, 'news_back', 'Your news was checked and everybody sees it', 'जाँच हो गई, आपकी खबर सबको दिख रही है'
      )
      where exists (
        select from public.notifications
        where user_id = post.author_id and type = 'news_flagged' and action_data ->> 'post_id' = post.id::text
      );
    end if;
    update public.city_news_posts set moderation_status = 'cleared', report_count = 0 where id = post.id;
  when 'flag' then
    update public.city_news_posts set moderation_status = 'under_review' where id = post.id;
    perform public.notify_of_news(post.author_id, post, 'news_flagged', 'Your news is in review', 'आपकी खबर की समीक्षा जारी है');
  when 'pin', 'unpin' then
    update public.city_news_posts
    set is_pinned = p_action = 'pin', pinned_until = case p_action when 'pin' then now() + interval '7 days' end
    where id = post.id;
  when 'add_note' then
    perform public.refuse(case when trim(coalesce(p_note, '')) = '' then 'missing_fields' end);
    update public.city_news_posts set community_note = left(trim(p_note), 1000) where id = post.id;
    if post.author_id is not null then
      select trust_change into tr_delta from public.change_standing(
        post.author_id, 'news_note', p_trust => -5, p_module => 'news', p_item_id => post.id, p_key => 'news_note:' || post.id
      );
    end if;
    perform public.notify_of_news(post.author_id, post, 'news_note', 'A note was added to your news', 'आपकी खबर पर एक नोट जोड़ा गया');
  when 'remove' then
    perform public.reports_settle('news', post.id, 'confirmed', p_reason);
    update public.city_news_posts
    set status = 'removed', deleted_at = coalesce(deleted_at, now()), report_count = 0, is_pinned = false, pinned_until = null
    where id = post.id;
    is_first_removal := not exists (
      select from public.standing_changes where item_id = post.id and key = 'news_removed:' || post.id
    );
    if is_first_removal and post.author_id is not null then
      select trust_change into tr_delta from public.change_standing(
        post.author_id, 'news_removed', p_trust => -30, p_module => 'news', p_item_id => post.id,
        p_key => 'news_removed:' || post.id, p_is_strike => true
      );
      update public.profiles set forced_deletion_count = forced_deletion_count + 1 where id = post.author_id;
    end if;
    if post.status <> 'removed' then
      perform public.notify_of_news(
        post.author_id, post, 'news_removed', 'Your news was removed', 'आपकी खबर हटा दी गई', told.en, told.hi
      )
      from public.reason_or_support(p_reason) as told;
    end if;
  else
    perform public.refuse('news_unknown_action', 'Invalid action.');
  end case;

  perform public.audit('news', p_action, post.id::text, post.author_id, coalesce(p_reason, p_note));
  return jsonb_build_object('ok', true, 'tr_delta', coalesce(tr_delta, 0));
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;
grant execute on function public.admin_moderate_news_post to authenticated;

-- Bars somebody from posting news. Of any number of bans only the first costs trust rank.
create function public.admin_ban_news_author(p_user_id uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  tr_delta integer;
  was_banned constant boolean := (select is_news_banned from public.profiles where id = p_user_id);
begin
  perform public.require_admin();
  update public.profiles set is_news_banned = true where id = p_user_id;
  perform public.refuse(case when not found then 'poster_not_found' end, 'The author''s account is gone.', 404);
  perform public.notify(
    p_user_id, 'city_news', 'news_banned', 'You can''t post news any more',
    'Our team has decided this. ' || told.en, 'अब आप खबर नहीं डाल सकते', 'यह हमारी टीम का फ़ैसला है। ' || told.hi,
    '{"deep_link": "/news"}', p_awaited => true
  )
  from public.reason_or_support(null) as told where not was_banned;
  select trust_change into tr_delta from public.change_standing(
    p_user_id, 'news_banned', p_trust => -30, p_module => 'news', p_key => 'news_banned'
  );
  perform public.audit('news', 'ban_author', p_user_id::text, p_user_id);
  return jsonb_build_object('ok', true, 'tr_delta', coalesce(tr_delta, 0));
end $$;

-- With what the ban has cost in trust.
create function public.admin_lift_news_ban(p_user_id uuid) returns void
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  update public.profiles set is_news_banned = false where id = p_user_id and is_news_banned;
  if not found then return; end if;
  perform public.undo_standing(null, 'news_banned', p_user_id);
  perform public.audit('news', 'lift_author_ban', p_user_id::text, p_user_id);
  perform public.notify(
    p_user_id, 'city_news', 'news_ban_lifted', 'You can post news again', 'The ban on your account has been lifted.',
    'आप फिर से खबर डाल सकते हैं', 'आपके खाते से खबर डालने की रोक हट गई है।', '{"deep_link": "/news"}', p_awaited => true
  );
end $$;
grant execute on function public.admin_ban_news_author, public.admin_lift_news_ban to authenticated;

create function public.admin_list_news_reports(
  p_admin_id uuid, p_status text default 'pending', p_city_id text default null, p_limit integer default 30,
  p_offset integer default 0
) returns jsonb language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  perform public.news_actor(p_admin_id);
  return jsonb_build_object('ok', true, 'reports', array(
    select to_jsonb(report) || jsonb_build_object(
      'report_id', report.id, 'post_title', post.title, 'post_mod_status', post.moderation_status,
      'post_report_count', post.report_count, 'post_misleading_score', post.misleading_score,
      'reporter_trust_rank', (select trust_rank from public.profiles where id = report.reporter_id)
    )
    from public.city_news_reports as report join public.city_news_posts as post on post.id = report.post_id
    where p_status in ('all', report.status) and (p_city_id is null or post.city_id = p_city_id)
      and post.author_id is distinct from auth.uid() -- nobody learns who has reported them
    order by case p_status when 'pending' then report.created_at end, report.created_at desc, report.id
    limit greatest(1, least(p_limit, 1000)) offset greatest(0, p_offset)
  ));
end $$;
grant execute on function public.admin_list_news_reports to authenticated;

-- An admin reviews a report by updating it. Who did it and when is not taken from the request.
create function public.review_news_report() returns trigger language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_admin();
  perform public.news_actor(nullif(new.reviewed_by, old.reviewed_by));
  if coalesce(new.status, '') not in ('reviewed', 'dismissed', 'actioned') then
    perform public.refuse('news_unknown_action', 'Invalid action.');
  end if;
  perform from public.city_news_posts where id = old.post_id for no key update;
  perform public.reports_settle('news', old.post_id, replace(new.status, 'actioned', 'confirmed'), new.review_note, 'item', old.id);
  if not found then perform public.refuse('news_report_decided', 'This report is no longer waiting.'); end if;
  update public.city_news_posts set report_count = public.pending_reports('news', id) where id = old.post_id;
  perform public.audit('news', 'report_' || new.status, old.id::text, null, new.review_note);
  return new;
end $$;
create trigger review instead of update on public.city_news_reports for each row execute function public.review_news_report();
grant update (status, reviewed_by, reviewed_at, review_note) on public.city_news_reports to authenticated;
