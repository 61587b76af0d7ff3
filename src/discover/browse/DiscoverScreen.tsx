import { useState } from 'react';
import { useText } from '@/design/texts/discover';
import { useScreenTrack } from '@/lib/analytics';
import type { PlaceSort } from '@/lib/api/discover';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { BrowseScreen } from '@/shared/browse/BrowseScreen';
import { useBrowse } from '@/shared/browse/useBrowse';
import { useOpenItem } from '@/shared/detail/useOpenItem';
import { useSaveToggle } from '@/shared/items/useSaveToggle';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { PlaceCard } from '../public/PlaceCard';
import { DiscoverBand } from './DiscoverBand';
import { DiscoverFilterSheet } from './DiscoverFilterSheet';
import { EMPTY_FILTERS } from './discoverFilters';
import { ResultsRow } from './ResultsRow';
import { SavedPlacesSheet } from './SavedPlacesSheet';
import { SightsShelf } from './SightsShelf';
import { usePlaces } from './usePlaces';

/** The places of the city that the person looks at. */
export function DiscoverScreen() {
  useScreenTrack('discover', 'discover');
  const t = useText();
  const { navigate } = useGatedNavigation();
  const browse = useBrowse(EMPTY_FILTERS, 'feed_score' as PlaceSort);
  const { list, sights } = usePlaces(browse);
  const { isSaved, toggleSaved } = useSaveToggle('discover');
  const [sheet, setSheet] = useState<'filters' | 'saved'>();

  const closeSheet = () => setSheet(undefined);
  const openFilters = () => setSheet('filters');
  const openDetail = (placeId: string) => navigate('DiscoverDetail', { placeId });
  const openPlace = useOpenItem<DiscoverPlace>(openDetail);
  const addPlace = () => navigate('PostDiscover');

  return (
    <>
      <BrowseScreen
        browse={browse}
        list={list}
        onRefresh={sights.reload}
        band={<DiscoverBand browse={browse} onOpenFilters={openFilters} onOpenSaved={() => setSheet('saved')} />}
        header={
          <>
            {!browse.isSearching && !browse.isFiltered && <SightsShelf places={sights.items} onOpen={openPlace} />}
            <ResultsRow browse={browse} list={list} onSort={openFilters} />
          </>
        }
        renderItem={(place) => (
          <PlaceCard place={place} isSaved={isSaved(place.id)} onPress={openPlace} onSave={toggleSaved} />
        )}
        end={t('disc_seen_everything', { city: browse.city })}
        failed={{ title: t('disc_err_title') }}
        empty={{
          icon: 'compass-outline',
          title: t('disc_no_places'),
          body: t('disc_no_places_desc'),
          action: { icon: 'add-circle', label: t('disc_add_place'), onPress: addPlace },
        }}
        add={{ label: t('disc_a11y_add_place'), onPress: addPlace }}
      />
      <DiscoverFilterSheet
        visible={sheet === 'filters'}
        onClose={closeSheet}
        browse={browse}
        resultCount={list.loading === 'first' ? undefined : list.items.length}
      />
      <SavedPlacesSheet visible={sheet === 'saved'} onClose={closeSheet} onNavigate={openDetail} />
    </>
  );
}
