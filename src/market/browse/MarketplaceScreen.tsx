import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { marketCatLabel } from '@/constants/categoryLabelsHi';
import { MARKETPLACE_CATEGORIES } from '@/constants/market/marketplaceCategories';
import { ModuleHubBand } from '@/design/browse/ModuleHubBand';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/market';
import { MARKETPLACE_COLORS } from '@/design/theme/market';
import { useScreenTrack } from '@/lib/analytics';
import { formatNumber, upTo500 } from '@/lib/values/numbers';
import { applyVoiceKeywords } from '@/lib/voice/voiceKeywords';
import { showAlert } from '@/platform/alert';
import { BrowseScreen } from '@/shared/browse/BrowseScreen';
import { useBrowse } from '@/shared/browse/useBrowse';
import { useListingBand } from '@/shared/browse/useListingBand';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { useSaveToggle } from '@/shared/items/useSaveToggle';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useCity } from '@/state/CityProvider';
import { ListingCard } from '../public/ListingCard';
import { MarketHeader } from './MarketHeader';
import { useLevelToBrowse } from './useLevelToBrowse';
import { NO_FILTERS, type Sort, useListings } from './useListings';

const PRICE_CAPS = [500, 1000, 2000, 5000, 10_000];

/** What is for sale in the city that the person looks at. */
export function MarketplaceScreen() {
  useScreenTrack('marketplace', 'marketplace');
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const { navigate } = useGatedNavigation();
  const { isExploring } = useCity();
  const browse = useBrowse(NO_FILTERS, 'recent' as Sort);
  const { city } = browse;
  const { list, total } = useListings(browse);
  const { isSaved, toggleSaved } = useSaveToggle('market');
  const levelToBrowse = useLevelToBrowse(total === 0);

  const openListing = useCallback(({ id }: { id: string }) => void navigate('MarketplaceDetail', { id }), [navigate]);
  const sell = () => navigate('AddListing');
  const role = t(isExploring ? 'x_marketplace_explorer_mode' : 'x_marketplace_resident_mode');
  const band = useListingBand({
    screen: 'Marketplace',
    browse,
    noFilters: NO_FILTERS,
    areas: useNeighborhoods(browse.cityId),
    caps: PRICE_CAPS,
    capLabel: (cap) => t('x_marketplace_up_to', { v: formatNumber(cap) }),
    placeholder: t('mp_search'),
    openDeals: () => navigation.navigate('MarketplaceManagement', { initialTab: 'sent' }),
    openSaved: () => navigation.navigate('MarketplaceManagement', { initialTab: 'saved' }),
    onTranscript: (text) => browse.setQuery(applyVoiceKeywords(text).query || text),
  });

  return (
    <>
      <BrowseScreen
        browse={browse}
        list={list}
        band={
          <ModuleHubBand
            moduleKey="market"
            title={t('home_marketplace')}
            subtitle={total ? t('hub_live_in', { n: upTo500(total), city }) : browse.chosenCity}
            actions={band.actions}
            search={band.search}
            filters={[
              {
                key: 'role',
                tone: 'muted',
                icon: isExploring ? 'airplane' : 'home',
                label: role,
                onPress: () => showAlert(role, t(isExploring ? 'mp_explorer_desc' : 'home_marketplace_desc')),
              },
              ...band.chips,
              band.clearChip,
            ]}
            categories={{
              items: MARKETPLACE_CATEGORIES.map(({ id, label, icon }) => ({
                id,
                icon,
                label: marketCatLabel(id, label, lang),
              })),
              value: browse.filters.categoryId,
              allLabel: t('all'),
              onChange: (categoryId) => browse.filter({ categoryId, subcategoryId: null }),
            }}
          />
        }
        header={<MarketHeader browse={browse} rows={list.items} total={total} onOpen={(id) => openListing({ id })} />}
        renderItem={(item) => (
          <ListingCard item={item} isSaved={isSaved(item.id)} onPress={openListing} onSave={toggleSaved} />
        )}
        failed={{ title: t('mp_load_failed') }}
        empty={
          levelToBrowse
            ? {
                icon: 'shield-checkmark-outline',
                title: t('mp_closed_title'),
                body: t('mp_closed_body', { level: levelToBrowse }),
                action: { label: t('md_verify_now'), onPress: () => navigate('VerifyAccount') },
              }
            : { icon: 'search-outline', title: t('mp_empty_title'), body: t('mp_empty_body', { city }) }
        }
        add={{ icon: 'camera', label: t('mp_sell_now'), color: MARKETPLACE_COLORS.primary, onPress: sell }}
      />
      {band.sheets}
    </>
  );
}
