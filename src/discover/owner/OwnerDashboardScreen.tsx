import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { LoadState } from '@/design/basics/LoadState';
import { PageTitle } from '@/design/basics/PageTitle';
import { Screen } from '@/design/basics/Screen';
import { DetailSkeleton } from '@/design/basics/skeletons';
import { AddButton } from '@/design/browse/AddButton';
import { useText } from '@/design/texts/discover';
import { COLOR, MODULE } from '@/design/theme/theme';
import { fetchMyPlace, fetchMyPlaces } from '@/lib/api/discover';
import { type DiscoverPlace, DOCTOR_CATEGORY_IDS } from '@/lib/api/discover/placeRecords';
import { useItem } from '@/lib/loading/useItem';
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
  const list = usePagedList([], {
    pageSize: 50,
    loadRows: (offset, pageSize) => fetchMyPlaces({ offset, pageSize }),
  });
  const { items } = list;
  const { params } = useRoute<RouteProp<RootRoutes, 'OwnerDashboard'>>();
  const [chosenId, choose] = useState(params?.placeId);
  useEffect(() => choose((held) => params?.placeId ?? held), [params]);
  // A notice can name a place that is far down the list.
  const listed = items.find(({ id }) => id === chosenId) ?? null;
  const named = useItem(chosenId, chosenId ? () => fetchMyPlace(chosenId) : null, () => listed);
  const place = chosenId ? named.item : items[0];
  const { status, error } = chosenId ? named : list;
  const reload = async () => void (await Promise.all([chosenId && named.reload(), list.reload()]));
  useReloadOnReturn({ reload });
  const add = { label: t('od_no_places_desc'), onPress: () => navigation.navigate('PostDiscover') };

  return (
    <>
      <Screen
        header={<AppHeader />}
        background={COLOR.surface}
        pad={0}
        gap={0}
        onRefresh={reload}
        style={{ paddingBottom: 110 }}
      >
        <PageTitle title={t('od_title')} />
        {items.some(({ id }) => id !== place?.id) && (
          <PlaceSelector list={list} chosenId={place?.id} onChoose={choose} />
        )}
        <LoadState
          status={status}
          error={error}
          color={MODULE.discover.dark}
          skeleton={<DetailSkeleton hero={false} sections={3} />}
          empty={{ icon: 'location-outline', title: t('od_no_places'), action: { icon: 'add', ...add } }}
          missing={{ title: t('od_not_yours'), body: '' }}
          onRetry={reload}
          onBack={() => navigation.goBack()}
        >
          {place && <Dashboard key={place.id} place={place} reload={reload} />}
        </LoadState>
      </Screen>
      {items.length > 0 && <AddButton {...add} color={MODULE.discover.dark} />}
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
