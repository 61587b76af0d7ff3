-- Tells whose thing it is that somebody has written below it, and whoever is replied to that there is an answer. The words
-- stay there: a notice must not carry what just anybody has made up. Nobody is told of their own comment.
create function public.tell_of_comment(
  p_owner_id uuid, p_answered uuid[], p_category text, p_topic text, p_link text
) returns void language sql set search_path = ''
begin atomic
  select public.notify_many(
    array_remove(p_answered, auth.uid()), p_category, 'comment_reply',
    'You have an answer', left(p_topic, 140), 'आपको जवाब मिला', left(p_topic, 140),
    jsonb_build_object('deep_link', p_link), 'comments:' || p_link
  );
  select public.notify(
    p_owner_id, p_category, 'comment_new',
    'Somebody has written below your post', left(p_topic, 140), 'आपकी पोस्ट के नीचे किसी ने लिखा है', left(p_topic, 140),
    jsonb_build_object('deep_link', p_link), 'comments:' || p_link
  )
  where p_owner_id <> auth.uid() and p_owner_id <> all (coalesce(p_answered, '{}'));
end;
