import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppFooter } from '@/design/basics/AppFooter';
import { DetailSkeleton, DetailState } from '@/design/basics/skeletons';
import { BarButton, Later } from '@/design/detail/detailKit';
import friendlyError from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { at } from '@/design/texts/discover';
import { COLOR } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
import { cityName } from '@/lib/api/city';
import { type DiscoverPlace, fetchPlaceDetail, REPORT_REASONS, recordPlaceView, reportPlace } from '@/lib/api/discover';
import { useSaved } from '@/lib/items/savedItems';
import { takeHandedOver } from '@/lib/loading/handOver';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import { openLink } from '@/platform/openLink';
import AppHeader from '@/shared/header/AppHeader';
import { ReportSheet } from '@/shared/items/ReportSheet';
import { shareItem } from '@/shared/items/shareItem';
import { useFooterBase } from '@/shared/navigation/useHasTabBar';
import { useAuth } from '@/state/AuthProvider';
import { useCity } from '@/state/CityProvider';
import { PlaceBody } from './PlaceBody';
import { PlaceHead } from './PlaceHead';
import { directionsTo } from './PlaceLocation';
import { usePlaceUnlock } from './usePlaceUnlock';

type Route = RouteProp<{ DiscoverDetail: { placeId: string } }>;

export function DiscoverDetailScreen() {
  useScreenTrack('discover_detail', 'discover');
  const { placeId } = useRoute<Route>().params;
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const { user } = useAuth();
  const userId = user?.id;
  const [known] = useState(() => takeHandedOver<DiscoverPlace>(placeId));
  const read = useCallback(() => fetchPlaceDetail({ placeId, userId }), [placeId, userId]);
  const { item: place, status, reload } = useItem(read, known);

  // What the list knew is no visit yet.
  const viewed = place !== known && place?.id;
  useEffect(() => {
    if (viewed) void recordPlaceView({ placeId: viewed });
  }, [viewed]);

  return (
    <View style={styles.screen}>
      <AppHeader />
      {place ? (
        <Place key={place.id} place={place} reload={reload} />
      ) : status === 'loading' ? (
        <DetailSkeleton heroRatio={0.7} />
      ) : (
        <DetailState
          kind={status === 'missing' ? 'missing' : 'failed'}
          moduleKey="discover"
          title={status === 'missing' ? at('dd_unavailable', lang) : undefined}
          onBack={() => navigation.canGoBack() && navigation.goBack()}
          onRetry={() => void reload()}
        />
      )}
    </View>
  );
}

function Place({ place, reload }: { place: DiscoverPlace; reload(): Promise<boolean> }) {
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const { selectedCity } = useCity();
  const saved = useSaved('discover');
  const footerBase = useFooterBase();
  const page = useRef<ScrollView>(null);
  const contactsAt = useRef(0);
  const showContacts = () => page.current?.scrollTo({ y: contactsAt.current });
  const unlock = usePlaceUnlock(place, { reload, showContacts });
  const [isReporting, setIsReporting] = useState(false);
  const isSaved = saved.has(place.id);
  const directions = directionsTo(place);

  async function toggleSave() {
    const result = await saved.toggle(place.id);
    if (!result.ok) showAlert(at('error', lang), friendlyError(result.error, lang, at('dd_err_save', lang)));
  }

  const share = useCallback(
    () =>
      shareItem({
        module: 'discover',
        id: place.id,
        title: [place.placeName, selectedCity && cityName(selectedCity, lang)].filter(Boolean).join(' · '),
        lines: [place.shortDescription],
      }),
    [place, selectedCity, lang],
  );

  return (
    <>
      <ScrollView ref={page} contentContainerStyle={styles.content}>
        <PlaceHead place={place} onShare={share} />
        <Later>
          <PlaceBody
            place={place}
            unlock={unlock}
            onContactsLayout={(y) => {
              contactsAt.current = y;
            }}
          />
        </Later>
      </ScrollView>
      <AppFooter base={footerBase} style={styles.bar}>
        <BarButton
          icon={isSaved ? 'heart' : 'heart-outline'}
          label={at(isSaved ? 'disc_saved' : 'disc_save', lang)}
          a11y={at(isSaved ? 'dd_a11y_unsave' : 'dd_a11y_save', lang)}
          color={isSaved ? COLOR.danger : undefined}
          selected={isSaved}
          onPress={toggleSave}
        />
        <BarButton
          icon="share-social"
          label={at('disc_share', lang)}
          a11y={at('dd_a11y_share', lang)}
          onPress={share}
        />
        {(directions || !place.seesContacts) && (
          <BarButton
            icon="navigate"
            label={at('disc_directions', lang)}
            a11y={at('dd_a11y_directions', lang)}
            busy={unlock.busy}
            onPress={() => (directions ? void openLink(directions) : unlock.start())}
          />
        )}
        <BarButton
          icon="create-outline"
          label={at('ddsx_fix_info', lang)}
          a11y={at('ddsx_suggest_a_correction', lang)}
          onPress={() => navigation.navigate('SubmitCorrection', { placeId: place.id })}
        />
        <BarButton
          icon="flag-outline"
          label={at('disc_report', lang)}
          a11y={at('dd_a11y_report', lang)}
          onPress={() => setIsReporting(true)}
        />
      </AppFooter>
      <ReportSheet
        visible={isReporting}
        onClose={() => setIsReporting(false)}
        title={at('dd_report_place', lang)}
        reasons={REPORT_REASONS}
        send={(reason, details) => reportPlace({ placeId: place.id, reason, details })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.bg },
  content: { paddingBottom: 28 },
  bar: { gap: 0, paddingTop: 4, paddingHorizontal: 4 },
});
