-- Every comment ends here: refused over a block, else told to whose thing it is and to whoever is replied to. The words stay
-- there, as a notice must not carry what just anybody has made up. One notice stands for all that are unread. Thoughts hide
-- themselves over a block, but for the anonymous ones: there a refusal would name the author.
create function public.tell_of_comment(
  p_owner_id uuid, p_answered uuid[], p_category text, p_topic text, p_link text
) returns void language plpgsql set search_path = '' as $$
declare
  name constant text := public.name_for_strangers();
begin
  perform public.refuse_unreachable(p_owner_id, p_in_public => true) where p_category <> 'social';
  perform public.follow_up(told, '10 minutes') from unnest(
    public.notify_many(
      array_remove(p_answered, auth.uid()), p_category, 'comment_reply',
      coalesce(name || ' has answered you', 'You have an answer'), left(p_topic, 140),
      coalesce(name || ' ने आपको जवाब दिया है', 'आपको जवाब मिला'), left(p_topic, 140),
      jsonb_build_object('deep_link', p_link), p_link
    ) || public.notify_many(
      array(select p_owner_id where p_owner_id <> auth.uid() and (p_owner_id = any (p_answered)) is not true),
      p_category, 'comment_new',
      coalesce(name, 'Somebody') || ' has written below your post', left(p_topic, 140),
      'आपकी पोस्ट के नीचे ' || coalesce(name, 'किसी') || ' ने लिखा है', left(p_topic, 140),
      jsonb_build_object('deep_link', p_link), p_link
    )
  ) as told;
end $$;
