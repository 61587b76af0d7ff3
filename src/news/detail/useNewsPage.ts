/*
 * Gathers what a reader may do with one post and carries it out: voting, liking, reporting and
 * sharing. The post itself is held by the caller; actions here pass update functions to `change`,
 * and the new values come back in as `news`. Only the error text is kept in this hook, so a new
 * error replaces the last one. The comments hook uses the same counters and the same way of
 * telling refusals.
 */
import { useState } from 'react';
import { deedError } from '@/design/language/deedFailure';
import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/news';
import { castVote, getMyCityNewsVote, reportPost, toggleNewsLike, type VoteType } from '@/lib/api/news/newsJudging';
import { getCityNewsCounts } from '@/lib/api/news/newsReading';
import type { NewsCounts } from '@/lib/api/news/newsRecords';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { useItemShare } from '@/shared/items/useItemShare';
import { useAuth } from '@/state/AuthProvider';
import { useMyProfile } from '@/state/useMyProfile';
import { isResident } from './newsDetailRules';
import type { News } from './readNews';

type Refused = { ok: false; error: string };
/** The page's own banner says what went wrong. */
const BANNER = { inline: true };
export type NewsPage = ReturnType<typeof useNewsPage>;

/** Who is reading a post, what they can do with it, and the page's one error banner. */
export function useNewsPage(news: News, change: (changed: (news: News) => News) => void) {
  const t = useText();
  const { lang } = useLanguage();
  const { user, requireAuth } = useAuth();
  const userId = user?.id;
  const { post } = news;
  const postId = post.id;
  const isHomeCityUser = isResident(useMyProfile(), post.cityId);
  const [error, setError] = useState<string>();

  const requireSignIn = () => requireAuth({ screen: 'NewsDetail', params: { id: postId, postId } });
  // Builds on the newest state, not on the `news` of this render, so updates that follow each
  // other don't overwrite one another.
  const set = (changes: Partial<News>) => change((now) => ({ ...now, ...changes }));
  // Moves a counter by a difference and stops at zero: 2 held comments less 3 gives 0.
  const count = (name: keyof NewsCounts, by: number) =>
    change((now) => ({ ...now, counts: { ...now.counts, [name]: Math.max(0, now.counts[name] + by) } }));
  // What led to it has gone through, so a failure only leaves the old numbers.
  const recount = () =>
    getCityNewsCounts(postId).then(
      (counts) => set({ counts }),
      () => {},
    );

  /** `words` are the page's own for some codes, and `otherwise` for what has no words at all. */
  function tellRefusal(refusal: Refused, words: Record<string, TextKey>, otherwise: TextKey) {
    // The caller's words are spread last, so they can replace the common text for a missing post.
    // Codes found in neither go to `deedError`.
    const own = { news_not_found: 'nd_not_available' as const, ...words }[refusal.error];
    setError(own ? t(own) : deedError(refusal, lang, t(otherwise)));
  }

  // A visitor is sent to sign in and no vote is cast. After a vote the counters are read again
  // instead of being raised by one here.
  const vote = useAction(async (type: VoteType) => {
    if (!userId) return void requireSignIn();
    const mine = { postId, voterId: userId };
    const reply = await castVote({ ...mine, type });
    if (!reply.ok && reply.code !== 'ALREADY_VOTED') {
      tellRefusal(reply, { NOT_HOME_CITY: 'nd_residents_only_vote' }, 'nd_vote_failed');
      return reply;
    }
    // An earlier vote counts as done, not as a failure. If the reader had voted "helpful"
    // elsewhere and now picks "misleading", the stored "helpful" is shown. The pick itself is
    // shown when the vote went through or the stored one can't be read.
    const stored = reply.ok ? null : await getMyCityNewsVote(mine).catch(() => null);
    set({ myVote: stored?.type ?? type });
    await recount();
  }, BANNER);

  const like = useAction(async () => {
    if (!userId) return void requireSignIn();
    const show = (liked: boolean, likes: number) =>
      change((now) => ({ ...now, liked, counts: { ...now.counts, likes } }));
    // The values from before the press are kept for a failure. With 5 likes, one of them the
    // reader's, pressing shows 4 at once, and a refusal brings back 5 and the like.
    const { liked, counts } = news;
    show(!liked, Math.max(0, counts.likes + (liked ? -1 : 1)));
    const reply = await toggleNewsLike({ postId, userId, liked: !liked });
    if (!reply.ok) show(liked, counts.likes);
    return reply;
  }, BANNER);

  const report = useAction(async (reason: string) => {
    // Without a signed-in reader this ends silently, unlike voting and liking, which ask for a
    // sign-in.
    if (!userId) return;
    const reply = await reportPost({ postId, reporterId: userId, reason });
    if (!reply.ok) {
      tellRefusal(reply, { NOT_HOME_CITY: 'nd_residents_only_report' }, 'nd_report_failed');
      return reply;
    }
    set({ reported: true });
    showAlert(t('nd_reported'), t('nd_reported_body'));
  }, BANNER);

  const { share, shareSheet } = useItemShare({
    module: 'news',
    id: postId,
    title: post.title,
    lines: [post.neighborhood],
    thumb: post.thumbnailUrl,
  });

  // The fields of `news` are spread in, so users of the page read `post`, `counts`, `myVote`,
  // `liked` and `reported` directly from it.
  return {
    ...news,
    userId,
    isHomeCityUser,
    isAuthor: userId === post.authorId,
    isRemoved: post.status === 'removed',
    error,
    setError,
    tellRefusal,
    requireSignIn,
    count,
    recount,
    vote,
    like,
    report,
    doShare: share,
    shareSheet,
  };
}
