/*
 * Lays out the search screen: a fixed top with the field, the voice reply and the chips, and below
 * it one scrolling list. The state of the search lives in useExplore, and the parts drawn here
 * read it and call back into it. Whether there is a city, a query and a module filter decides
 * which panel fills the list. A module filter also changes how the screen behaves: the list then
 * loads further pages as it is scrolled, and the back arrow clears the filters before it closes
 * anything.
 */
import { type RefObject, useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { KeyboardSafe } from '@/design/basics/KeyboardSafe';
import { Scroll } from '@/design/basics/Scroll';
import { Stack } from '@/design/basics/Stack';
import { StatePanel } from '@/design/basics/StatePanel';
import { useRetryWhenOnline } from '@/design/basics/useRetryWhenOnline';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { useText } from '@/design/texts/search';
import { useFooterPadding } from '@/design/theme/insets';
import { COLOR, SPACE } from '@/design/theme/theme';
import { orThrow } from '@/lib/api/result';
import { searchApp } from '@/lib/api/search';
import { useItem } from '@/lib/loading/useItem';
import { ChooseCityPanel } from '@/shared/city/ChooseCityPanel';
import type { FoundThought } from '../public/foundThought';
import { VoiceReply } from '../public/VoiceReply';
import { Results } from '../results/Results';
import { Skeleton } from '../results/Skeleton';
import { ChipRows } from './ChipRows';
import { FieldRow } from './FieldRow';
import { StartPanel } from './StartPanel';
import { Suggestions } from './Suggestions';
import { useExplore } from './useExplore';
import { useOpenFound } from './useOpenFound';

type Props = {
  /**
   * Without a city the list holds the city chooser, and no start data is asked for.
   */
  cityId?: string | null;
  cityName?: string;
  /**
   * A query given here also keeps the field from taking the focus on opening, so the keyboard
   * doesn't cover the results.
   */
  initialQuery?: string;
  /** Holds what stands in the field, for a host that draws the search anew. */
  typed?: RefObject<string>;
  /**
   * Called by the back arrow when no module is chosen.
   */
  onClose?: () => void;
  onOpenThought?: (thought: FoundThought) => void;
};

/**
 * How close to the end the next page is asked for. With content 3000 high, an offset of 1700 and a
 * view of 800, 500 remain, which is within 600, so the next page loads.
 */
const NEXT_PAGE_WITHIN = 600;

/** Searches everything in the city at once. The home feed draws it in its own place, afresh for each opening. */
export function ExploreOverlay({ cityId = null, cityName, initialQuery = '', typed, ...host }: Props) {
  const t = useText();
  // An empty name falls back too, which a default value in the parameters wouldn't do.
  const city = cityName || t('home_your_city');
  const explore = useExplore(cityId, city, initialQuery);
  const { q, hasQuery, filters, run } = explore;
  // Writing to the ref in an effect hands the text to the host without making the host draw again
  // on each letter.
  useEffect(() => {
    if (typed) typed.current = explore.text;
  }, [typed, explore.text]);
  const { openResult, openModuleScreen, openDestination } = useOpenFound(explore, host);
  const start = useItem(cityId, cityId ? async () => orThrow(await searchApp({ cityId })) : null);
  const paddingBottom = useFooterPadding() + SPACE.xl;
  // A failed search comes before a failed next page, as there is no list to extend without it.
  // When neither failed, there is nothing to repeat.
  useRetryWhenOnline(run.status === 'failed' ? run.searchAgain : run.nextFailed ? run.loadMore : undefined);

  // Gives the effect below a handle on the list. It jumps without animation, since a new query or
  // filter replaces what was being read.
  const list = useRef<ScrollView>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other results are read from their top
  useEffect(() => void list.current?.scrollTo({ y: 0, animated: false }), [q, filters]);

  function onScroll({ nativeEvent: at }: NativeSyntheticEvent<NativeScrollEvent>) {
    // After a failed page, scrolling alone doesn't ask again; otherwise each scroll event near the
    // end would repeat the failing request.
    if (run.nextFailed) return;
    if (at.contentSize.height - at.contentOffset.y - at.layoutMeasurement.height <= NEXT_PAGE_WITHIN) run.loadMore();
  }

  // The order of the checks matters: a missing city outranks everything, and a failed run shows
  // its retry panel even if an answer is still held. The skeleton stands for a run that has
  // neither failed nor answered.
  function content() {
    if (!cityId) return <ChooseCityPanel />;
    // The constant isFiltered is declared further down. That works because this function is first
    // called in the returned markup, after the constant has its value; a call placed above it
    // would throw.
    if (!hasQuery && !isFiltered) return <StartPanel explore={explore} cityName={city} start={start.item} />;
    if (run.status === 'failed') {
      const action = { label: t('retry'), onPress: run.searchAgain };
      return <StatePanel icon="cloud-offline-outline" title={t('srch_failed')} action={action} />;
    }
    if (!run.answer) return <Skeleton />;
    return <Results explore={explore} answer={run.answer} onOpen={openResult} onBrowseModule={openModuleScreen} />;
  }

  const isFiltered = filters.module !== 'all';
  return (
    <KeyboardSafe style={{ backgroundColor: COLOR.bg }}>
      <Stack background={COLOR.surface} padY="xs" style={{ borderBottomWidth: 1, borderBottomColor: COLOR.line }}>
        <FieldRow
          explore={explore}
          autoFocus={!initialQuery}
          onBack={isFiltered ? explore.clearFilters : host.onClose}
        />
        <VoiceReply voice={explore.voice} />
        {(hasQuery || isFiltered) && <ChipRows explore={explore} />}
      </Stack>
      <Scroll
        ref={list}
        keyboardDismissMode="on-drag"
        scrollEventThrottle={200}
        onScroll={isFiltered ? onScroll : undefined}
        contentContainerStyle={{ gap: SPACE.lg, padding: FEED_GUTTER, paddingBottom }}
      >
        {cityId && hasQuery && !isFiltered && <Suggestions explore={explore} onDestination={openDestination} />}
        {content()}
      </Scroll>
    </KeyboardSafe>
  );
}
