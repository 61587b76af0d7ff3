import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import type { ScrollView } from 'react-native';
import { Scroll } from '@/design/basics/Scroll';
import { BarButton, Later } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/discover';
import { BridgeStrip } from '@/jobs/public/BridgeStrip';
import { useScreenTrack } from '@/lib/analytics';
import { cityName } from '@/lib/api/city';
import { fetchPlaceDetail, recordPlaceView } from '@/lib/api/discover';
import { type DiscoverPlace, REPORT_REASONS } from '@/lib/api/discover/placeRecords';
import { reportPlace } from '@/lib/api/discover/placeReviews';
import { openLink } from '@/platform/openLink';
import { DetailBar, ReportButton, SaveButton, ShareButton } from '@/shared/detail/DetailBar';
import { DetailScreen } from '@/shared/detail/DetailScreen';
import { useDetail } from '@/shared/detail/useDetail';
import { useItemShare } from '@/shared/items/useItemShare';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useCity } from '@/state/CityProvider';
import { PlaceBody } from './PlaceBody';
import { PlaceHead } from './PlaceHead';
import { directionsTo } from './PlaceLocation';
import { usePlaceUnlock } from './usePlaceUnlock';

export function DiscoverDetailScreen() {
  useScreenTrack('discover_detail', 'discover');
  const t = useText();
  const { placeId } = useRoute<RouteProp<RootRoutes, 'DiscoverDetail'>>().params;
  const detail = useDetail(
    placeId,
    (userId) => fetchPlaceDetail({ placeId, userId }),
    () => recordPlaceView({ placeId }),
  );
  return (
    <DetailScreen moduleKey="discover" detail={detail} missing={t('dd_unavailable')}>
      {(place) => <Place place={place} reload={detail.reload} />}
    </DetailScreen>
  );
}

function Place({ place, reload }: { place: DiscoverPlace; reload(): Promise<boolean> }) {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const { selectedCity } = useCity();
  const page = useRef<ScrollView>(null);
  const contactsAt = useRef(0);
  const showContacts = () => page.current?.scrollTo({ y: contactsAt.current });
  const unlock = usePlaceUnlock(place, { reload, showContacts });
  const directions = directionsTo(place);
  const { id } = place;
  const { share, shareSheet } = useItemShare({
    module: 'discover',
    id,
    title: [place.placeName, selectedCity && cityName(selectedCity, lang)].filter(Boolean).join(' · '),
    lines: [place.shortDescription],
    thumb: place.photos[0],
  });

  return (
    <>
      <Scroll ref={page} contentContainerStyle={{ paddingBottom: 28 }}>
        <PlaceHead place={place} onShare={share} />
        <Later>
          <PlaceBody
            place={place}
            unlock={unlock}
            onContactsLayout={(y) => {
              contactsAt.current = y;
            }}
          />
          <BridgeStrip
            sourceModule="discover"
            sourceKind={place.categoryId}
            sourceId={id}
            cityId={selectedCity?.id}
            neighborhoodId={place.neighborhoodId}
          />
        </Later>
      </Scroll>
      <DetailBar>
        <SaveButton module="discover" id={id} a11y={{ save: t('dd_a11y_save'), unsave: t('dd_a11y_unsave') }} />
        <ShareButton a11y={t('dd_a11y_share')} onPress={share} />
        {(directions || !place.seesContacts) && (
          <BarButton
            icon="navigate"
            label={t('disc_directions')}
            a11y={t('dd_a11y_directions')}
            busy={unlock.busy}
            onPress={() => (directions ? void openLink(directions) : unlock.start())}
          />
        )}
        <BarButton
          icon="create-outline"
          label={t('ddsx_fix_info')}
          a11y={t('ddsx_suggest_a_correction')}
          onPress={() => navigation.navigate('SubmitCorrection', { placeId: id })}
        />
        <ReportButton
          a11y={t('dd_a11y_report')}
          title={t('dd_report_place')}
          reasons={REPORT_REASONS}
          send={(reason, details) => reportPlace({ placeId: id, reason, details })}
        />
      </DetailBar>
      {shareSheet}
    </>
  );
}
