import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { LoadState } from '@/design/basics/LoadState';
import { PageTitle } from '@/design/basics/PageTitle';
import { Screen } from '@/design/basics/Screen';
import { DetailSkeleton } from '@/design/basics/skeletons';
import { AddButton } from '@/design/browse/AddButton';
import { useText } from '@/design/texts/discover';
import { COLOR, MODULE } from '@/design/theme/theme';
import { fetchMyPlaces } from '@/lib/api/discover';
import { type DiscoverPlace, DOCTOR_CATEGORY_IDS } from '@/lib/api/discover/placeRecords';
import { usePagedList } from '@/lib/loading/usePagedList';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useOwnerFee } from '../fields/useOwnerFee';
import { Doctors } from './Doctors';
import { ListedSwitch } from './ListedSwitch';
import { OpenSwitch } from './OpenSwitch';
import { Photos } from './Photos';
import { PlaceSelector } from './PlaceSelector';
import { PlaceStatus } from './PlaceStatus';
import { Subscription } from './Subscription';
import { Analytics, QuickActions } from './tiles';

/** Where people look after the places that they have listed. */
export function OwnerDashboardScreen() {
  const navigation = useNavigation();
  const t = useText();
  const list = usePagedList([], { pageSize: 'all', load: () => fetchMyPlaces() });
  useReloadOnReturn(list);
  const { items, status, error, refresh, reload } = list;
  const { params } = useRoute<RouteProp<RootRoutes, 'OwnerDashboard'>>();
  const [chosenId, choose] = useState(params?.placeId);
  const place = items.find(({ id }) => id === chosenId) ?? items[0];
  const add = { label: t('od_no_places_desc'), onPress: () => navigation.navigate('PostDiscover') };

  return (
    <>
      <Screen
        header={<AppHeader />}
        background={COLOR.surface}
        pad={0}
        gap={0}
        onRefresh={refresh}
        style={{ paddingBottom: 110 }}
      >
        <PageTitle title={t('od_title')} />
        <LoadState
          status={status}
          error={error}
          color={MODULE.discover.dark}
          skeleton={<DetailSkeleton hero={false} sections={3} />}
          empty={{ icon: 'location-outline', title: t('od_no_places'), action: { icon: 'add', ...add } }}
          onRetry={reload}
          onBack={() => navigation.goBack()}
        >
          {items.length > 1 && <PlaceSelector places={items} chosen={place} onChoose={choose} />}
          {place && <Dashboard key={place.id} place={place} reload={reload} />}
        </LoadState>
      </Screen>
      {place && <AddButton {...add} color={MODULE.discover.dark} />}
    </>
  );
}

function Dashboard({ place, reload }: { place: DiscoverPlace; reload: () => Promise<void> }) {
  const price = useOwnerFee(place.cityId, place.categoryId);
  const isOwners = place.posterType === 'owner';
  const isLive = place.status === 'live';
  return (
    <>
      <PlaceStatus place={place} />
      {isLive && isOwners && <OpenSwitch place={place} onChange={reload} />}
      {isOwners && (isLive || place.status === 'unlisted') && <ListedSwitch place={place} onChange={reload} />}
      {isLive && <Analytics place={place} />}
      {isOwners && <Subscription place={place} price={price} onChange={reload} />}
      {isOwners && place.photos.length > 0 && <Photos place={place} onChange={reload} />}
      {DOCTOR_CATEGORY_IDS.has(place.categoryId) && <Doctors placeId={place.id} />}
      <QuickActions place={place} />
    </>
  );
}
