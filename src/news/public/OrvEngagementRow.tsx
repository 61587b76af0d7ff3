/*
 * Draws the like, comment and share buttons under a feed card and carries out the like itself. A
 * tap shows the new state at once and sends it; the reply then either confirms it with the
 * server's count or brings the old state back. Comments are left to the caller and sharing to
 * useItemShare.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Row } from '@/design/basics/Stack';
import { useText } from '@/design/texts/news';
import { COLOR } from '@/design/theme/theme';
import { toggleNewsLike } from '@/lib/api/news/newsJudging';
import { useAction } from '@/lib/loading/useAction';
import { useItemShare } from '@/shared/items/useItemShare';
import { useAuth } from '@/state/AuthProvider';

export type Engagement = 'LIKE' | 'UNLIKE';

type Props = {
  postId: string;
  likeCount?: number;
  commentCount?: number;
  likedByMe?: boolean;
  shareTitle?: string;
  shareSubtitle?: string | null;
  shareThumb?: string | null;
  onEngaged?(what: Engagement): void;
  onCommentPress(): void;
};

/**
 * 0 gives an empty text, so the button shows its word instead; 999 stays as it is and 1500 becomes
 * 1.5k.
 */
const countText = (count: number) => (count >= 1000 ? `${(count / 1000).toFixed(1)}k` : count > 0 ? String(count) : '');
/**
 * Spread first on each button, so props that follow, such as the colour of a liked heart, override
 * it.
 */
const LOOK = { grow: true, look: 'text', radius: 0, padX: 'xs', color: COLOR.body, text: { size: 'meta' } } as const;

/** Like, comment and share, below a card of the home feed. */
export function OrvEngagementRow({ postId, likeCount = 0, commentCount = 0, likedByMe = false, ...props }: Props) {
  const { shareTitle = '', shareSubtitle, shareThumb, onEngaged, onCommentPress } = props;
  const { share, shareSheet } = useItemShare({
    module: 'news',
    id: postId,
    title: shareTitle,
    lines: [shareSubtitle],
    thumb: shareThumb,
  });
  const t = useText();
  const { user, requireAuth } = useAuth();
  // What the reader has done here holds until the feed brings other values.
  const given = `${postId} ${likedByMe} ${likeCount}`;
  const [own, setOwn] = useState<{ given: string; liked: boolean; count: number }>();
  // Own values count only while the props they were made under are unchanged. After a like at
  // count 10, `own` shows 11; once the feed itself brings 11, `given` differs and the props take
  // over, with no effect needed to reset anything.
  const { liked, count } = own?.given === given ? own : { liked: likedByMe, count: likeCount };

  const like = useAction(async () => {
    if (!user) return void requireAuth();
    // The lower bound keeps an unlike on a count of 0 from showing -1.
    setOwn({ given, liked: !liked, count: Math.max(0, count + (liked ? -1 : 1)) });
    // `liked` and `count` keep their values from before the tap throughout this function, despite
    // the setOwn above, so the next line can restore them.
    const reply = await toggleNewsLike({ postId, userId: user.id, liked: !liked });
    setOwn(reply.ok ? { given, liked: reply.liked, count: reply.like_count } : { given, liked, count });
    // Reports only a confirmed change: if the server answers with the state there was before, the
    // feed's counts are not touched.
    if (reply.ok && reply.liked !== liked) onEngaged?.(reply.liked ? 'LIKE' : 'UNLIKE');
  });

  return (
    <Row style={{ borderTopWidth: 1, borderTopColor: COLOR.line }}>
      <Button
        {...LOOK}
        {...(liked && { color: COLOR.dangerDark, background: COLOR.dangerTint })}
        icon={liked ? 'heart' : 'heart-outline'}
        label={countText(count) || t('nd_like')}
        a11y={t('nd_like')}
        selected={liked}
        onPress={() => like.run()}
      />
      <Button
        {...LOOK}
        icon="chatbubble-outline"
        label={countText(commentCount) || t('nd_comment')}
        a11y={t('nd_comment')}
        onPress={onCommentPress}
      />
      <Button {...LOOK} icon="share-social-outline" label={t('share')} onPress={share} />
      {shareSheet}
    </Row>
  );
}
