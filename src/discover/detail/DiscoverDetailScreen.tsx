import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import type { ScrollView } from 'react-native';
import { Scroll } from '@/design/basics/Scroll';
import { Later } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/discover';
import { BridgeStrip } from '@/jobs/public/BridgeStrip';
import { useScreenTrack } from '@/lib/analytics';
import { cityName } from '@/lib/api/city';
import { fetchPlaceDetail, recordPlaceView } from '@/lib/api/discover';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { DetailScreen } from '@/shared/detail/DetailScreen';
import { useDetail } from '@/shared/detail/useDetail';
import { useItemShare } from '@/shared/items/useItemShare';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useCity } from '@/state/CityProvider';
import { PlaceBar } from './PlaceBar';
import { PlaceBody } from './PlaceBody';
import { PlaceHead } from './PlaceHead';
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
  const { lang } = useLanguage();
  const { selectedCity } = useCity();
  const page = useRef<ScrollView>(null);
  const contactsAt = useRef(0);
  const showContacts = () => page.current?.scrollTo({ y: contactsAt.current });
  const unlock = usePlaceUnlock(place, { reload, showContacts });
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
      <PlaceBar place={place} unlock={unlock} onShare={share} />
      {shareSheet}
    </>
  );
}
