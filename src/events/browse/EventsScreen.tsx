import { useState } from 'react';
import { LoadState, type LoadStateProps } from '@/design/basics/LoadState';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { BandTitle } from '@/design/browse/BandTitle';
import { BrowseFrame } from '@/design/browse/BrowseFrame';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { SkeletonCards } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/events';
import { useScreenTrack } from '@/lib/analytics';
import { cityName } from '@/lib/api/city';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { ChooseCityPanel } from '@/shared/city/ChooseCityPanel';
import { useOpenItem } from '@/shared/detail/useOpenItem';
import AppHeader from '@/shared/header/AppHeader';
import { useSaveToggle } from '@/shared/items/useSaveToggle';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useHasTabBar } from '@/shared/navigation/useHasTabBar';
import { useCity } from '@/state/CityProvider';
import { EventCard } from '../public/EventCard';
import { EventFilterBar } from './EventFilterBar';
import { EMPTY_EVENT_FILTER, isFilterActive } from './eventFilter';
import { PostingChooser } from './PostingChooser';
import { useEvents } from './useEvents';

/** What is on in the city that the person looks at. */
export function EventsScreen() {
  useScreenTrack('events', 'events');
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const hasTabBar = useHasTabBar();
  const { selectedCity, hydrating } = useCity();
  const { list, grouped, days, emptyStatus, filter, setFilter, reloadChoices, ...choices } = useEvents(
    selectedCity?.id,
  );
  const { isSaved, toggleSaved } = useSaveToggle('events');
  const openEvent = useOpenItem<CityEvent>((eventId) => navigate('EventDetail', { eventId }));
  const [isChoosing, setChoosing] = useState(false);

  const city = selectedCity ? cityName(selectedCity, lang) : t('your_city');
  const shown = list.items.length;
  const counted = (n: number) => t(byCount('evf_count_many', n), { n });
  const summary = [counted(shown), t('evf_in_place', { place: filter.neighborhoodName || city })];
  const empty: LoadStateProps['empty'] = isFilterActive(filter)
    ? {
        icon: 'funnel-outline',
        title: t('evf_no_match'),
        body: t('evf_no_match_sub'),
        action: { icon: 'close-circle', label: t('evf_clear_all'), onPress: () => setFilter(EMPTY_EVENT_FILTER) },
      }
    : {
        icon: 'calendar-outline',
        title: t('evf_none_yet'),
        body: t('evf_none_yet_sub'),
        action: { icon: 'add-circle', label: t('ev_post_event'), onPress: () => setChoosing(true) },
      };

  return (
    <Stack grow>
      <AppHeader />
      <BrowseFrame
        list={list}
        onRefresh={reloadChoices}
        pill={{ text: t('qr_show_filters'), icon: 'options-outline' }}
        band={
          <>
            <BandTitle
              moduleKey="events"
              title={t('ev_events')}
              subtitle={selectedCity && city}
              actions={[
                {
                  key: 'mine',
                  icon: 'pricetags-outline',
                  label: t('mlist_a11y_open'),
                  onPress: () => navigate('Listings', { module: 'events' }),
                },
                {
                  key: 'review',
                  icon: 'shield-checkmark',
                  label: a11yLabel('a11y_review_queue'),
                  onPress: () => navigate('EventReview'),
                },
              ]}
            />
            <EventFilterBar {...choices} value={filter} onChange={setFilter} resultCount={shown} />
          </>
        }
        header={
          grouped || shown === 0 || list.hasMore ? null : (
            <Text size="meta" weight={700} tone="muted" style={{ marginHorizontal: 14, marginVertical: 8 }}>
              {/* In Hindi the place comes first. */}
              {(lang === 'hi' ? summary.reverse() : summary).join(' ')}
            </Text>
          )
        }
        renderItem={({ event, heading }) => (
          <Stack>
            {heading && (
              <Row padX={14} padY="sm">
                <Text grow heading size="title" weight={900}>
                  {t(`ev_bucket_${heading.bucket}`)}
                </Text>
                {/* Further pages may hold more of them. */}
                {!list.hasMore && (
                  <Text size="meta" weight={600} tone="muted">
                    {counted(heading.count)}
                  </Text>
                )}
              </Row>
            )}
            <EventCard
              item={event}
              showDay={!grouped}
              days={days}
              hideCategory={filter.categoryId !== 'all'}
              isSaved={isSaved(event.id)}
              onPress={openEvent}
              onSave={toggleSaved}
            />
          </Stack>
        )}
        empty={
          selectedCity || hydrating ? (
            <LoadState
              status={selectedCity ? emptyStatus : 'loading'}
              error={list.error}
              onRetry={() => Promise.all([list.reload(), reloadChoices()])}
              skeleton={<SkeletonCards count={3} />}
              failed={{ title: t('evf_failed') }}
              empty={empty}
            />
          ) : (
            <ChooseCityPanel />
          )
        }
        end={t('evf_all_done')}
        add={hasTabBar ? undefined : { label: t('ev_post_event'), onPress: () => setChoosing(true) }}
      />
      <PostingChooser visible={isChoosing} cityId={selectedCity?.id} onClose={() => setChoosing(false)} />
    </Stack>
  );
}
