import { useEffect, useRef, useState } from 'react';
import { showFailure } from '@/design/language/deedFailure';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/home';
import {
  getSocialFeed,
  reportSocialPost,
  type SocialPost,
  shareSocialPost,
  toggleSocialLike,
} from '@/lib/api/home/socialApi';
import { orThrow } from '@/lib/api/result';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import { A_WHILE_MS, onReturn } from '@/platform/foreground';
import type { ShareChannel } from '@/shared/items/ShareSheet';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { THOUGHTS_SHOWN } from './todayStats';

export type Thoughts = ReturnType<typeof useThoughts>;

/**
 * A city's thoughts, and what people do with them. The feed and the digest show the same ones, the newest first. But the
 * one on top stays there while others post, or whoever comes back to it would find another in its place.
 */
export function useThoughts(cityId: string | undefined) {
  const t = useText();
  const { lang } = useLanguage();
  const { requireAuth } = useAuth();
  const { navigate } = useGatedNavigation();
  const top = useRef<{ id?: string }>({});
  async function read(cityId: string) {
    const kept = top.current; // a late answer must not undo a newer choice
    const { posts } = orThrow(await getSocialFeed({ cityId, limit: THOUGHTS_SHOWN }));
    if (!posts.some(({ id }) => id === kept.id)) kept.id = posts[0]?.id;
    return posts.sort((a, b) => Number(b.id === kept.id) - Number(a.id === kept.id));
  }
  const list = useItem(cityId, cityId ? () => read(cityId) : null);
  // Before the next line, which reads the list on the same return.
  useEffect(
    () =>
      onReturn(() => {
        top.current = {};
      }, A_WHILE_MS),
    [],
  );
  useReloadOnReturn(list);
  const [commentsPost, setCommentsPost] = useState<Pick<SocialPost, 'id'> | null>(null);
  const [shareTarget, setShareTarget] = useState<SocialPost | null>(null);
  const liking = useRef(new Set<string>());

  const change = (id: string, changed: (post: SocialPost) => Partial<SocialPost>) =>
    list.change((posts) => posts.map((post) => (post.id === id ? { ...post, ...changed(post) } : post)));

  async function like({ id, liked_by_me, like_count }: SocialPost) {
    if (!requireAuth() || liking.current.has(id)) return;
    liking.current.add(id);
    change(id, () => ({ liked_by_me: !liked_by_me, like_count: like_count + (liked_by_me ? -1 : 1) }));
    const { ok } = await toggleSocialLike(id, !liked_by_me);
    liking.current.delete(id);
    if (!ok) change(id, () => ({ liked_by_me, like_count }));
  }

  function report({ id }: SocialPost) {
    if (!requireAuth()) return;
    const send = (reason: string) => () =>
      reportSocialPost({ postId: id, reason })
        .then(orThrow)
        .catch((error) => showFailure(t('feed_report_failed'), error, lang));
    showAlert(t('x_orv_report_this_post'), t('x_orv_tell_us_why_our_team'), [
      { text: t('md_rep_spam'), onPress: send('spam') },
      { text: t('x_orv_abuse_harmful'), onPress: send('abuse') },
      { text: t('cancel'), style: 'cancel' },
    ]);
  }

  async function recordShare(postId: string, channel: ShareChannel) {
    const reply = await shareSocialPost({ postId, channel });
    if (reply.ok) change(postId, () => ({ share_count: reply.share_count }));
  }

  return {
    list,
    /** Reads them again with the newest on top, or the one that is given. */
    renew(topId?: string) {
      top.current = { id: topId };
      return list.reload();
    },
    /** What a thought's card takes besides the post. */
    cardActions: {
      onLike: like,
      onComment: setCommentsPost,
      onShare: setShareTarget,
      onReport: report,
      onOpenAuthor: (userId: string) => void navigate('PublicProfile', { userId }),
    },
    commentsPost,
    /** Null closes them. */
    openComments: setCommentsPost,
    countComment: (id: string) => change(id, (post) => ({ comment_count: post.comment_count + 1 })),
    shareTarget,
    endSharing: () => setShareTarget(null),
    recordShare,
  };
}
