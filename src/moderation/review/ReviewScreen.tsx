import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { InfoNote } from '@/design/basics/InfoNote';
import { KeyboardSafe } from '@/design/basics/KeyboardSafe';
import { LoadState } from '@/design/basics/LoadState';
import { Scroll } from '@/design/basics/Scroll';
import { Spinner } from '@/design/basics/Spinner';
import { Stack } from '@/design/basics/Stack';
import { StatePanel } from '@/design/basics/StatePanel';
import { useText } from '@/design/texts/moderation';
import { useHasLargeLetters } from '@/design/theme/textScale';
import { COLOR, SPACE } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
import { listEventCategories } from '@/lib/api/events/eventLists';
import type { UnifiedReviewItem } from '@/lib/api/moderation/reviewQueue';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import { RewardProgramGate } from '@/shared/gates/RewardProgramGate';
import AppHeader from '@/shared/header/AppHeader';
import { VoteThanksModal } from '@/shared/items/VoteThanksModal';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useCity } from '@/state/CityProvider';
import { ReviewEarningsStrip } from './ReviewEarningsStrip';
import { FilterRow, VerifyBanner, VotePowerBand } from './ReviewHead';
import { ReviewQueueCard } from './ReviewQueueCard';
import { reviewerOf } from './reviewer';
import { useNextItem } from './useNextItem';
import { type ReviewFilter, useReviewQueue } from './useReviewQueue';
import { useReviewVote } from './useReviewVote';
import { VoteBar } from './VoteBar';

/** Residents vote, one at a time, on the events and places that others have posted in the city. */
export function ReviewScreen() {
  const t = useText();
  const cityId = useCity().selectedCity?.id;
  const wanted = useRoute<RouteProp<RootRoutes, 'EventReview'>>().params?.filter;
  useScreenTrack('review_queue', 'review');
  return (
    <Stack grow background={COLOR.bg}>
      <AppHeader />
      {cityId ? (
        <CityReview cityId={cityId} firstFilter={wanted === 'event' || wanted === 'discover' ? wanted : 'all'} />
      ) : (
        <StatePanel icon="location" title={t('rvq_no_city')} body={t('rvq_no_city_sub')} />
      )}
    </Stack>
  );
}

function CityReview({ cityId, firstFilter }: { cityId: string; firstFilter: ReviewFilter }) {
  const t = useText();
  const navigation = useNavigation();
  const isLarge = useHasLargeLetters();
  const { data, item, ...queue } = useReviewQueue(cityId, firstFilter);
  const next = useNextItem(item?.key);
  const voting = useReviewVote((key, vote) => {
    const noMore = t(queue.countOf('all') > 1 ? 'rvq_filter_empty' : 'rvq_caught_up');
    next.tell(vote, queue.length === 1 && noMore);
    queue.countVote(key);
  });
  // Whoever comes here first has not read the names of the events' categories yet.
  useItem('categories', () => listEventCategories());
  if (!data) return <Spinner label={t('rvq_loading')} />;
  // With nothing read at all, "All caught up!" would be untrue, and so would a level of 0.
  if (data.errors.length > 0 && !data.profile) return <LoadState status="failed" onRetry={queue.reload} />;

  const reviewer = reviewerOf(data.profile, cityId, item?.neighborhoodId);
  const verify = () => navigation.navigate('VerifyAccount');
  const openDetail = ({ module, id }: UnifiedReviewItem) =>
    module === 'event'
      ? navigation.navigate('EventDetail', { eventId: id })
      : navigation.navigate('DiscoverDetail', { placeId: id });

  const about = (
    <>
      <VotePowerBand
        reviewer={reviewer}
        stats={data.stats}
        place={queue.place}
        length={queue.length}
        titleRef={item ? undefined : next.title}
      />
      {reviewer.level < 1 && <VerifyBanner onPress={verify} />}
    </>
  );
  const votes = item && (
    <VoteBar
      key={`bar:${item.key}`}
      isVoting={voting.isVoting}
      onVote={(vote, reason) => (reviewer.level < 1 ? verify() : voting.send(item, vote, reason))}
      onSkip={() => {
        if (queue.skip()) next.tell('skip');
        else showAlert(t('rvq_end_title'), t('rvq_end_body'));
      }}
    />
  );
  // With large letters these two would fill the screen, and hide what is voted on.
  const isItemFirst = isLarge && item;

  return (
    <KeyboardSafe>
      {/* The head scrolls with the card: on a small phone it would leave the card no room. */}
      <Scroll
        key={item?.key}
        onRefresh={queue.reload}
        contentContainerStyle={{ gap: SPACE.sm, padding: SPACE.lg, paddingTop: SPACE.sm }}
      >
        {!isItemFirst && about}
        <FilterRow filter={queue.filter} countOf={queue.countOf} onChoose={queue.show} />
        {data.errors.length > 0 && <InfoNote tone="warn" text={t('rvq_partial')} />}
        {item ? (
          <ReviewQueueCard
            item={item}
            isLocal={reviewer.isLocal}
            isVisitor={reviewer.isVisitor}
            titleRef={next.title}
            onOpenDetail={() => openDetail(item)}
          />
        ) : queue.countOf('all') > 0 ? (
          <StatePanel
            icon="checkmark-done"
            title={t('rvq_filter_empty')}
            body={t('rvq_filter_empty_sub')}
            action={{ icon: 'albums-outline', label: t('rvq_all'), onPress: () => queue.show('all') }}
          />
        ) : data.errors.length > 0 ? (
          <LoadState status="failed" onRetry={queue.reload} />
        ) : (
          <StatePanel
            icon="checkmark-done"
            color={COLOR.successDark}
            title={t('rvq_caught_up')}
            body={t('rvq_caught_up_sub')}
          />
        )}
        {isItemFirst && votes}
        {isItemFirst && about}
        <ReviewEarningsStrip cityId={cityId} refreshKey={data.stats.monthTotal} />
      </Scroll>
      {!isItemFirst && votes}
      <VoteThanksModal visible={Boolean(voting.thanks)} {...voting.thanks} onClose={voting.closeThanks} />
      <RewardProgramGate gate={voting.gate} />
    </KeyboardSafe>
  );
}
