/*
 * Shows one news post as the header of a long list whose rows are its comment threads. The outer
 * component loads the post for the current reader and hands it, with the function that changes it,
 * to the body. There one hook holds the page's state and actions, and a second takes that page and
 * adds the comments, so that both write to the same counters. The comments stay unread until one
 * of the buttons opens them. Opening them or adding a comment also raises a flag that scrolls the
 * list down to the comments heading.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CloseButton } from '@/design/basics/CloseButton';
import { Icon } from '@/design/basics/Icon';
import { PageTitle } from '@/design/basics/PageTitle';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { useText } from '@/design/texts/news';
import { COLOR, MODULE } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
import { useInterestTracker } from '@/lib/interests/useInterestTracker';
import { useItem } from '@/lib/loading/useItem';
import { LongList } from '@/platform/LongList';
import { CommentsFoot } from '@/shared/comments/CommentsFoot';
import { CommentThread } from '@/shared/comments/CommentThread';
import { type Thread, threadsOf } from '@/shared/comments/comment';
import { LoadScreen } from '@/shared/detail/LoadScreen';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { Banner } from '../Banner';
import { TrustAvatar } from '../TrustAvatar';
import { TrustPill } from '../TrustPill';
import { CommentBar } from './CommentBar';
import { CommentsHead } from './CommentsHead';
import { EngagementBar } from './EngagementBar';
import { NewsArticle } from './NewsArticle';
import { ageOf } from './newsDetailRules';
import { type News, readNews } from './readNews';
import { useNewsComments } from './useNewsComments';
import { useNewsPage } from './useNewsPage';
import { VerdictSection } from './VerdictSection';

/** One piece of news in full, with the city's verdict and the comments. */
export function NewsDetailScreen() {
  const t = useText();
  const { params } = useRoute<RouteProp<RootRoutes, 'NewsDetail'>>();
  // Routes may carry the id under either name. With neither, `id` is empty and the loader below
  // answers null without a request.
  const id = params?.id || params?.postId || '';
  const userId = useAuth().user?.id;
  const { trackBrowse } = useInterestTracker('citynews');
  useScreenTrack('city_news_detail', 'city_news');

  // The reader belongs to the key because the item carries their own vote, like and report beside
  // the post. Interest is tracked only once a post was found, by its category key or, where that
  // is empty, by its tag.
  const loaded = useItem([id, userId], async () => {
    const news = id ? await readNews(id, userId) : null;
    if (news) trackBrowse(news.post.categoryKey || news.post.tag);
    return news;
  });
  useReloadOnReturn(loaded);
  const { item, change } = loaded;

  // The key on the body gives each post a body of its own. Without it, a change of id would keep
  // the last post's open comments, error banner and measured height.
  return (
    <LoadScreen
      page={loaded}
      color={MODULE.news.dark}
      missing={{ icon: MODULE.news.icon, title: t('nd_not_available') }}
      failed={{ title: t('nd_load_error') }}
    >
      {item && <NewsBody key={id} news={item} change={change} />}
    </LoadScreen>
  );
}

// A new comment goes on top and must show there, not above what is in view.
const STAY_AT_OFFSET = { disabled: true };

/**
 * `change` borrows its type from the second parameter of `useNewsPage`, so the two can't drift
 * apart.
 */
function NewsBody({ news, change }: { news: News; change: Parameters<typeof useNewsPage>[1] }) {
  const t = useText();
  const page = useNewsPage(news, change);
  const [isRevealing, setIsRevealing] = useState(false);
  const thread = useNewsComments(page);
  const { added } = thread.comments;
  const { items, status, error, hasMore, refresh } = thread.list;
  const threads = useMemo(() => threadsOf(items), [items]);

  // The comments stand far below the buttons that open them. The list can scroll there once they have come.
  const list = useRef<FlashListRef<Thread>>(null);
  // A ref, as a new height needs no render: the timer below reads the latest value when it fires.
  const postHeight = useRef(0);
  // While the comments are loading, the flag stays up after a scroll. The change of `status` then
  // runs the effect again, and the list scrolls once more now that there are rows to make room for
  // it; only then does the flag drop. The cleanup cancels a waiting timer, so a status that
  // changes within the 100 ms leads to one scroll, not two.
  useEffect(() => {
    if (!isRevealing) return;
    const timer = setTimeout(() => {
      list.current?.scrollToOffset({ offset: postHeight.current, animated: true, skipFirstItemOffset: true });
      if (status !== 'loading') setIsRevealing(false);
    }, 100);
    return () => clearTimeout(timer);
  }, [isRevealing, status]);

  // The guard keeps a count of 0 from scrolling the reader away from the article on the first
  // render.
  useEffect(() => {
    if (added > 0) setIsRevealing(true);
  }, [added]);

  // Opening only ever sets the thread to open, so a second press doesn't close it but scrolls to
  // it again.
  function showComments() {
    thread.open();
    setIsRevealing(true);
  }

  // The error banner and the comment bar stand outside the list, so they stay in place while it
  // scrolls. The bar is left out for a removed post.
  return (
    <>
      <PageTitle
        isKind
        title={t('cn_city_news')}
        style={{ paddingVertical: 0 }}
        right={
          <Tap center label={t('share')} onPress={page.doShare}>
            <Icon name="share-social" size={22} tone="ink" />
          </Tap>
        }
      />
      {page.error && (
        <Stack padX={16} padY="sm">
          <Banner
            announced
            tone="danger"
            text={page.error}
            right={<CloseButton onPress={() => page.setError(undefined)} style={{ margin: -12, marginLeft: 0 }} />}
          />
        </Stack>
      )}
      <LongList
        ref={list}
        data={threads}
        keyExtractor={({ comment }) => `cmt_${comment.id}`}
        renderItem={({ item }) => (
          <Stack padX={16} background={COLOR.surface} style={styles.comment}>
            <CommentThread
              {...item}
              moduleKey="news"
              comments={thread.comments}
              mayReply={thread.mayWrite}
              fewReplies={0}
              ageOf={ageOf}
              face={({ author }, size) => (
                <TrustAvatar name={author.name} rank={author.vedavOvod ?? 0} url={author.avatarUrl} size={size} />
              )}
              badge={({ parentId, author }) => !parentId && <TrustPill rank={author.vedavOvod ?? 0} />}
              onDelete={thread.confirmDelete}
            />
          </Stack>
        )}
        keyboardShouldPersistTaps="handled"
        maintainVisibleContentPosition={STAY_AT_OFFSET}
        ListHeaderComponent={
          <Stack gap="sm">
            <Stack
              gap={1}
              onLayout={({ nativeEvent }) => {
                // Measures the article, the engagement bar and the verdict, but not the comments
                // heading, which stands outside this inner stack. Scrolling by this height
                // therefore brings the heading to the top. A later layout, such as a taller
                // article, overwrites the number.
                postHeight.current = nativeEvent.layout.height;
              }}
            >
              <NewsArticle post={page.post} isVisitor={Boolean(page.userId) && !page.isHomeCityUser} />
              <EngagementBar page={page} onComments={showComments} />
              <VerdictSection page={page} />
            </Stack>
            <CommentsHead count={page.counts.comments} isOpen={thread.isOpen} onPress={showComments} />
          </Stack>
        }
        ListFooterComponent={
          thread.isOpen ? (
            <CommentsFoot
              moduleKey="news"
              status={status}
              error={error}
              empty={t(thread.mayWrite ? 'nd_first_comment' : 'nd_no_comments')}
              onRetry={refresh}
              next={hasMore && thread.list}
            />
          ) : null
        }
      />
      {!page.isRemoved && <CommentBar page={page} thread={thread} />}
    </>
  );
}

const styles = StyleSheet.create({ comment: { borderTopWidth: 1, borderTopColor: COLOR.line } });
