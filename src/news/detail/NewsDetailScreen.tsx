import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useMemo, useRef, useState } from 'react';
import { CloseButton } from '@/design/basics/CloseButton';
import { Icon } from '@/design/basics/Icon';
import { LoadState } from '@/design/basics/LoadState';
import { PageTitle } from '@/design/basics/PageTitle';
import { Screen } from '@/design/basics/Screen';
import { Stack } from '@/design/basics/Stack';
import { DetailSkeleton } from '@/design/basics/skeletons';
import { Tap } from '@/design/basics/Tap';
import { useText } from '@/design/texts/news';
import { MODULE } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
import { useInterestTracker } from '@/lib/interests/useInterestTracker';
import { useItem } from '@/lib/loading/useItem';
import { LongList } from '@/platform/LongList';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { Banner } from '../Banner';
import { CommentBar } from './CommentBar';
import { CommentItem } from './CommentItem';
import { EngagementBar } from './EngagementBar';
import { NewsArticle } from './NewsArticle';
import { type Thread, threadsOf } from './newsDetailRules';
import { type News, readNews } from './readNews';
import { ThreadFoot, ThreadHead } from './ThreadEnds';
import { useCommentThread } from './useCommentThread';
import { useNewsPage } from './useNewsPage';
import { VerdictSection } from './VerdictSection';

/** One piece of news in full, with the city's verdict and the comments. */
export function NewsDetailScreen() {
  const navigation = useNavigation();
  const t = useText();
  const { params } = useRoute<RouteProp<RootRoutes, 'NewsDetail'>>();
  const id = params?.id || params?.postId || '';
  const userId = useAuth().user?.id;
  const { trackBrowse } = useInterestTracker('citynews');
  useScreenTrack('city_news_detail', 'city_news');

  const loaded = useItem([id, userId], async () => {
    const news = id ? await readNews(id, userId) : null;
    if (news) trackBrowse(news.post.categoryKey || news.post.tag);
    return news;
  });
  useReloadOnReturn(loaded);
  const { item, status, error, reload, change } = loaded;

  return (
    <Screen header={<AppHeader />} scroll={false}>
      <LoadState
        status={status}
        error={error}
        color={MODULE.news.dark}
        skeleton={<DetailSkeleton hero={false} sections={3} />}
        missing={{ icon: MODULE.news.icon, title: t('nd_not_available') }}
        failed={{ title: t('nd_load_error') }}
        onRetry={reload}
        onBack={() => navigation.canGoBack() && navigation.goBack()}
      >
        {item && <NewsBody key={id} news={item} change={change} />}
      </LoadState>
    </Screen>
  );
}

// A new comment goes on top and must show there, not above what is in view.
const STAY_AT_OFFSET = { disabled: true };

function NewsBody({ news, change }: { news: News; change: Parameters<typeof useNewsPage>[1] }) {
  const t = useText();
  const page = useNewsPage(news, change);
  const [isRevealing, setIsRevealing] = useState(false);
  const thread = useCommentThread(page, () => setIsRevealing(true));
  const { items, status } = thread.list;
  const threads = useMemo(() => threadsOf(items), [items]);

  // The comments stand far below the buttons that open them. The list can scroll there once they have come.
  const list = useRef<FlashListRef<Thread>>(null);
  const postHeight = useRef(0);
  useEffect(() => {
    if (!isRevealing) return;
    const timer = setTimeout(() => {
      list.current?.scrollToOffset({ offset: postHeight.current, animated: true, skipFirstItemOffset: true });
      if (status !== 'loading') setIsRevealing(false);
    }, 100);
    return () => clearTimeout(timer);
  }, [isRevealing, status]);

  function showComments() {
    thread.openCommentThread();
    setIsRevealing(true);
  }

  return (
    <>
      <PageTitle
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
            text={t(page.error)}
            right={<CloseButton onPress={() => page.setError(undefined)} style={{ margin: -12, marginLeft: 0 }} />}
          />
        </Stack>
      )}
      <LongList
        ref={list}
        data={threads}
        keyExtractor={({ comment }) => `cmt_${comment.id}`}
        renderItem={({ item }) => <CommentItem {...item} thread={thread} />}
        keyboardShouldPersistTaps="handled"
        maintainVisibleContentPosition={STAY_AT_OFFSET}
        ListHeaderComponent={
          <Stack gap="sm">
            <Stack
              gap={1}
              onLayout={({ nativeEvent }) => {
                postHeight.current = nativeEvent.layout.height;
              }}
            >
              <NewsArticle post={page.post} isVisitor={Boolean(page.userId) && !page.isHomeCityUser} />
              <EngagementBar page={page} onComments={showComments} />
              <VerdictSection page={page} />
            </Stack>
            <ThreadHead count={page.counts.comments} isOpen={thread.isOpen} onPress={showComments} />
          </Stack>
        }
        ListFooterComponent={<ThreadFoot thread={thread} />}
      />
      {!page.isRemoved && <CommentBar thread={thread} onSignIn={page.signInFirst} />}
    </>
  );
}
