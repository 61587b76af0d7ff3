import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { LoadState } from '@/design/basics/LoadState';
import { Scroll } from '@/design/basics/Scroll';
import { Spinner } from '@/design/basics/Spinner';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { useText } from '@/design/texts/home';
import { SPACE } from '@/design/theme/theme';
import { OrvEventCard } from '@/events/public/OrvEventCard';
import { getFeedEventsByPreferences } from '@/lib/api/events/eventFeeds';
import { listEventCategories } from '@/lib/api/events/eventLists';
import type { LearnedInterest } from '@/lib/api/profile';
import { useItem } from '@/lib/loading/useItem';
import type { FeedProps } from '../feed/Feed';
import { getAllModuleFeedItems } from '../feed/feedSources';
import { useFeedCity } from '../feed/useFeedCity';
import { useOpenFeedItem } from '../feed/useOpenFeedItem';
import { OrvDiscoverHighlightsStrip } from '../places/OrvDiscoverHighlightsStrip';
import { OrvModuleCard } from '../public/orvModuleCards';
import { OrvThoughtCard } from '../thoughts/OrvThoughtCard';
import {
  dismissSafety,
  getCityIntent,
  isSafetyDismissed,
  orderFor,
  type SectionKey,
  setCityIntent,
} from './cityIntentStore';
import { Hero, SafetyNote, Section } from './digestParts';

const PER_SECTION = 3;
const AT_GUTTER = { marginHorizontal: FEED_GUTTER, marginBottom: SPACE.md };

async function readDigest(cityId: string, interests: LearnedInterest[]) {
  const [events, listings, intent, isNoteDismissed] = await Promise.all([
    getFeedEventsByPreferences({ cityId, limit: PER_SECTION }),
    getAllModuleFeedItems({ cityId, interests, limitPerModule: PER_SECTION }),
    getCityIntent(cityId),
    isSafetyDismissed(cityId),
    // It registers the names of the categories that the events' cards show.
    listEventCategories().catch(() => []),
  ]);
  return { events, listings, intent, isNoteDismissed };
}

/** A short page of a city that the reader only visits, ordered by why they have come. */
export function OrvCityDigest({
  cityId,
  interests,
  thoughts,
  onCompose,
  onShowFullFeed,
}: FeedProps & { onShowFullFeed(): void }) {
  const t = useText();
  const open = useOpenFeedItem();
  const { cityName } = useFeedCity();
  const digest = useItem(cityId, cityId && interests ? () => readDigest(cityId, interests) : null);
  if (!cityId || !digest.item)
    return (
      <LoadState
        {...digest}
        skeleton={<Spinner label={t('digest_getting_ready', { city: cityName })} />}
        onRetry={digest.reload}
      />
    );
  const { events, listings, intent, isNoteDismissed } = digest.item;

  const choose = (chosen: string) => {
    digest.change((shown) => ({ ...shown, intent: chosen }));
    void setCityIntent(cityId, chosen);
  };
  const dismissNote = () => {
    digest.change((shown) => ({ ...shown, isNoteDismissed: true }));
    void dismissSafety(cityId);
  };

  /** False leaves the section out. */
  const contentOf = (section: SectionKey): ReactNode => {
    if (section === 'discover') return <OrvDiscoverHighlightsStrip cityId={cityId} cityName={cityName} />;
    if (section === 'locals')
      return (
        <>
          <Button
            icon="help-circle"
            label={t('digest_ask_locals')}
            onPress={() => onCompose('question')}
            style={AT_GUTTER}
          />
          {thoughts.list.item?.slice(0, PER_SECTION).map((post) => (
            <OrvThoughtCard key={post.id} post={post} {...thoughts.cardActions} />
          ))}
        </>
      );
    const cards =
      section === 'events'
        ? events.map((event) => (
            <OrvEventCard key={event.id} event={event} kicker={false} onPress={() => open(section, event.id)} />
          ))
        : listings[section].map((item) => (
            <OrvModuleCard key={item.id} item={item} kicker={false} onPress={() => open(section, item.id)} />
          ));
    return cards.length > 0 && cards;
  };

  return (
    <Scroll onRefresh={() => Promise.all([digest.reload(), thoughts.renew()])} contentContainerStyle={styles.content}>
      <Hero cityName={cityName} intent={intent} onIntent={choose} />
      {!isNoteDismissed && <SafetyNote onDismiss={dismissNote} />}
      {orderFor(intent).map((section) => {
        const content = contentOf(section);
        return (
          content && (
            <Section key={section} name={section} cityName={cityName}>
              {content}
            </Section>
          )
        );
      })}
      <Button
        look="outlined"
        iconRight="arrow-forward"
        label={t('digest_full_feed', { city: cityName })}
        onPress={onShowFullFeed}
        style={AT_GUTTER}
      />
    </Scroll>
  );
}

const styles = StyleSheet.create({ content: { gap: SPACE.md, paddingTop: FEED_GUTTER, paddingBottom: 48 } });
