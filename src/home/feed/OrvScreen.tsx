import { type NavigationProp, type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/home';
import { COLOR } from '@/design/theme/theme';
import { cityName } from '@/lib/api/city';
import type { SocialPost } from '@/lib/api/home/socialApi';
import { getMyInterests, type LearnedInterest } from '@/lib/api/profile';
import type { FilterKey } from '@/lib/feed/feedConstants';
import { type LoadedItem, useItem } from '@/lib/loading/useItem';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { ExploreOverlay } from '@/search/public/ExploreOverlay';
import { SearchPill } from '@/search/public/SearchPill';
import { useVoiceSearch } from '@/search/public/voiceSearch';
import { onDemand } from '@/shared/navigation/onDemand';
import type { HomeRoutes } from '@/shared/navigation/routes';
import { useAuth } from '@/state/AuthProvider';
import { useCity } from '@/state/CityProvider';
import { onComposeRequest } from '../composeBus';
import { loadRestOfHome } from '../restOfHome';
import { OrvComposer } from '../thoughts/OrvComposer';
import { Feed } from './Feed';
import { useFeedCity } from './useFeedCity';
import { type FeedPrefs, useFeedPrefs } from './useFeedPrefs';
import { type HomeSearch, useHomeSearch } from './useHomeSearch';
import { useThoughts } from './useThoughts';

type PostKind = SocialPost['post_kind'];

const NONE: LearnedInterest[] = [];

const OrvCityDigest = onDemand(async () => (await loadRestOfHome()).OrvCityDigest);
const OrvCommentsSheet = onDemand(async () => (await loadRestOfHome()).OrvCommentsSheet, { isOverlay: true });
const ThoughtShareSheet = onDemand(async () => (await loadRestOfHome()).ThoughtShareSheet, { isOverlay: true });

/**
 * The feed of the selected city. Another city or reader starts it afresh, so that nothing of the old one stays. What the
 * reader has chosen holds for every city, and is read once: the city becomes known only while the app starts.
 */
export function OrvScreen() {
  const { user } = useAuth();
  const { selectedCity } = useCity();
  const prefs = useFeedPrefs(selectedCity?.id);
  const learned = useItem(user?.id, async () => (user ? getMyInterests() : NONE));
  const search = useHomeSearch();
  return <CityHome key={`${user?.id} ${selectedCity?.id}`} {...{ prefs, learned, search }} />;
}

type HomeProps = { prefs: FeedPrefs; learned: LoadedItem<LearnedInterest[]>; search: HomeSearch };

function CityHome({ prefs, learned, search }: HomeProps) {
  const t = useText();
  const { requireAuth } = useAuth();
  const { isExploring } = useCity();
  const city = useFeedCity();
  const cityId = useIsDue() ? city.cityId : undefined;
  const thoughts = useThoughts(cityId);
  // The news wait for them, but not for ever.
  const interests = learned.status === 'failed' ? NONE : learned.item;
  const [showFullFeed, setShowFullFeed] = useState(false);
  const [composer, setComposer] = useState({ isOpen: false, kind: 'thought' as PostKind });

  function compose(kind: PostKind = 'thought') {
    if (requireAuth()) setComposer({ isOpen: true, kind });
  }
  const [soughtId, seek] = useState<string>();
  /** A new post stands somewhere in the feed, perhaps of another tab. */
  async function tellPosted(kind: PostKind, id?: string) {
    void thoughts.renew(id);
    await null; // the composer closes first
    const title = t(kind === 'question' ? 'feed_question_posted' : 'feed_thought_posted');
    if (!id || !(await ask({ title, yes: t('feed_see_post'), no: t('ok') }))) return;
    // The composer opens over any tab, and the search closes with the new parameters.
    navigation.navigate('HomeScreen', { isAsked: true, isFeed: true }, { pop: true });
    setFilter('all');
    setShowFullFeed(true);
    seek(id);
  }
  const onRequest = useEffectEvent(compose);
  useEffect(() => onComposeRequest((kind) => onRequest(kind)), []);

  const [filter, setFilter] = useState<FilterKey>('all');
  const voice = useVoiceSearch({ onTranscript: search.open });
  const { params } = useRoute<RouteProp<HomeRoutes, 'HomeScreen'>>();
  const navigation = useNavigation<NavigationProp<HomeRoutes, 'HomeScreen'>>();
  const openThought = useEffectEvent((id: string) => {
    thoughts.openComments({ id });
    navigation.setParams({ thoughtId: undefined }); // or another city would open it again
  });
  const thoughtId = params?.thoughtId;
  useEffect(() => {
    if (cityId && thoughtId) openThought(thoughtId);
  }, [cityId, thoughtId]);

  function onOpenExplore() {
    voice.clear();
    search.open('');
  }

  const pill = { voice, onOpenExplore };
  const shown = { cityId, interests, thoughts, onCompose: compose };
  return (
    <Stack grow background={COLOR.bg}>
      {/* The feed needs no title for the eye. */}
      <Text heading numberOfLines={1} style={styles.title}>
        {t('msax_home')}
      </Text>
      {!search.isOpen && <ExploreBar />}
      {search.isOpen ? (
        <ExploreOverlay
          cityId={city.cityId}
          cityName={city.cityName}
          initialQuery={search.typed.current}
          typed={search.typed}
          onClose={search.close}
          onOpenThought={thoughts.openComments}
        />
      ) : isExploring && !showFullFeed ? (
        <>
          <Stack padY="sm">
            <SearchPill {...pill} />
          </Stack>
          <OrvCityDigest {...shown} onShowFullFeed={() => setShowFullFeed(true)} />
        </>
      ) : (
        <Feed {...shown} {...{ prefs, filter, setFilter, soughtId }} search={pill} onFound={() => seek(undefined)} />
      )}
      <OrvComposer
        visible={composer.isOpen}
        initialKind={composer.kind}
        cityId={cityId ?? null}
        cityName={city.cityName}
        onPosted={tellPosted}
        onClose={() => setComposer({ ...composer, isOpen: false })}
      />
      <OrvCommentsSheet
        visible={thoughts.commentsPost !== null}
        post={thoughts.commentsPost}
        onCommentAdded={thoughts.countComment}
        onClose={() => thoughts.openComments(null)}
      />
      {thoughts.shareTarget && <ThoughtShareSheet thoughts={thoughts} cityName={city.cityName} />}
    </Stack>
  );
}

const styles = StyleSheet.create({ title: { position: 'absolute', opacity: 0, pointerEvents: 'none' } });

/** Nothing is read while the city may still change by itself, nor before the screen has been in front. */
function useIsDue() {
  const isFocused = useIsFocused();
  const { hydrating } = useCity();
  const [isDue, setDue] = useState(false);
  if (!isDue && isFocused && !hydrating) setDue(true);
  return isDue;
}

/** Says that this is not the reader's own city, and leads back there. */
function ExploreBar() {
  const t = useText();
  const { lang } = useLanguage();
  const { isExploring, selectedCity, homeCity, returnHome } = useCity();
  if (!isExploring || !selectedCity || !homeCity) return null;
  return (
    <Tap row gap="sm" padX={FEED_GUTTER} padY="xs" background={COLOR.brandDeep} onPress={returnHome}>
      <Icon name="navigate" size={16} tone="onDark" />
      <Text grow weight={800} tone="onDark" lines={1}>
        {t('feed_exploring', { city: cityName(selectedCity, lang) })}
      </Text>
      <Pill
        tone="brand"
        icon="home"
        label={t('feed_back_to', { city: cityName(homeCity, lang) })}
        text={{ size: 'meta' }}
        style={{ alignSelf: 'center', flexShrink: 1 }}
      />
    </Tap>
  );
}
