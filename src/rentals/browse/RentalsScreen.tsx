import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { ModuleHubBand } from '@/design/browse/ModuleHubBand';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/rentals';
import type { Glyph } from '@/design/theme/icons';
import { useScreenTrack } from '@/lib/analytics';
import { trackRental } from '@/lib/api/rentals/events';
import { formatNumber } from '@/lib/values/numbers';
import { applyVoiceKeywords } from '@/lib/voice/voiceKeywords';
import { showAlert } from '@/platform/alert';
import { BrowseScreen } from '@/shared/browse/BrowseScreen';
import { ListHeading } from '@/shared/browse/ListHeading';
import { useBrowse } from '@/shared/browse/useBrowse';
import { useListingBand } from '@/shared/browse/useListingBand';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { useSaveToggle } from '@/shared/items/useSaveToggle';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useAuth } from '@/state/AuthProvider';
import { useCity } from '@/state/CityProvider';
import { RentalCard } from '../public/RentalCard';
import { useRentalCategories } from '../useRentalCategories';
import { RentalShelves } from './RentalShelves';
import { StandingBanners } from './StandingBanners';
import { NO_FILTERS, useRentals } from './useRentals';

const PRICE_CAPS = [500, 1000, 2000];
const ROOMS = ['residential', 'commercial'];
const ROOM_CAPS = [5000, 10_000, 15_000];

/** What is for rent in the city that the person looks at. */
export function RentalsScreen() {
  useScreenTrack('rentals', 'rentals');
  const t = useText();
  const navigation = useNavigation();
  const { navigate } = useGatedNavigation();
  const { user } = useAuth();
  const { homeCity } = useCity();
  const browse = useBrowse(NO_FILTERS, 'newest' as const);
  const { cityId, city, filters } = browse;
  const { categories } = useRentalCategories();
  const isByMonth = (wanted: string | null) =>
    categories.some(({ id, rent_type }) => id === wanted && rent_type === 'monthly');
  const isMonthly = isByMonth(filters.category);
  const { list, popular } = useRentals(browse, isMonthly);
  const areas = useNeighborhoods(cityId);
  const { isSaved, toggleSaved } = useSaveToggle('rentals');

  const isResident = Boolean(user && cityId) && homeCity?.id === cityId;
  const category = categories.find(({ id }) => id === filters.category)?.label;
  // A price for the day says nothing about a month's rent.
  const pickCategory = (id: string | null) =>
    browse.filter({ category: id, ...(isByMonth(id) !== isMonthly && { priceCap: null }) });
  const count = list.items.length;
  const addRental = () => navigate('AddRental');
  const openRental = useCallback(
    ({ id }: { id: string }) => {
      if (navigate('RentalDetail', { id })) void trackRental('card_tap', { item_id: id });
    },
    [navigate],
  );

  const band = useListingBand({
    screen: 'Rentals',
    browse,
    noFilters: NO_FILTERS,
    areas,
    caps: ROOMS.includes(filters.category ?? '') ? ROOM_CAPS : PRICE_CAPS,
    capLabel: (cap) => t(isMonthly ? 'rnt_up_to_month' : 'x_rentals_overlays_up_to_day', { cap: formatNumber(cap) }),
    placeholder: t('r_search_ph'),
    openDeals: () => navigation.navigate('RentalManagement'),
    openSaved: () => navigation.navigate('SavedRentals'),
    onTranscript(text) {
      const heard = applyVoiceKeywords(text);
      if (categories.some(({ id }) => id === heard.category)) pickCategory(heard.category ?? null);
      browse.setQuery(heard.query || text);
    },
  });

  function explainRole() {
    const role = isResident ? 'resident' : 'explorer';
    showAlert(t(`rentals_${role}_mode`), t(`rentals_${role}_desc`), [{ text: t('rentals_got_it') }]);
  }

  return (
    <>
      <BrowseScreen
        browse={browse}
        list={list}
        onRefresh={popular.reload}
        band={
          <ModuleHubBand
            moduleKey="rentals"
            title={t('rentals_title')}
            subtitle={count ? t('hub_live_in', { n: `${count}${list.hasMore ? '+' : ''}`, city }) : browse.chosenCity}
            actions={band.actions}
            search={band.search}
            filters={[
              {
                key: 'role',
                tone: 'muted',
                icon: isResident ? 'home' : 'airplane',
                label: t(isResident ? 'rentals_resident' : 'x2_rentals_explorer'),
                onPress: explainRole,
              },
              ...band.chips,
              {
                key: 'free',
                role: 'switch',
                icon: filters.availableNow ? 'checkmark-circle' : 'checkmark-circle-outline',
                label: t('x_rentals_free_now'),
                active: filters.availableNow,
                onPress: () => browse.filter({ availableNow: !filters.availableNow }),
              },
              band.clearChip,
            ]}
            categories={{
              items: categories.map(({ id, label, icon }) => ({
                id,
                label,
                icon: (icon || 'pricetag-outline') as Glyph,
              })),
              value: filters.category,
              allLabel: t('all'),
              onChange: pickCategory,
            }}
          />
        }
        header={
          <>
            {cityId ? <StandingBanners isResident={isResident} /> : null}
            <RentalShelves
              browse={browse}
              rows={list.items}
              popular={popular.items}
              place={category ?? city}
              labels={{
                hoods: Object.fromEntries(areas.options.map(({ id, label }) => [id, label])),
                rentalCats: Object.fromEntries(categories.map(({ id, label, labelEn }) => [id, labelEn ?? label])),
              }}
              onOpen={(id) => openRental({ id })}
            />
            {count > 0 && (
              <ListHeading
                title={category ? t('hub_cat_in_city', { cat: category, city }) : t('rnt_all_in_city', { city })}
                count={
                  t(byCount('rnt_items_loaded', count), { n: count }) + (list.hasMore ? t('rnt_more_available') : '')
                }
              />
            )}
          </>
        }
        renderItem={(rental) => (
          <RentalCard
            item={rental}
            area={areas.labelOf(rental.neighborhood_id)}
            cityLabel={city}
            isSaved={isSaved(rental.id)}
            onPress={openRental}
            onSave={toggleSaved}
          />
        )}
        failed={{ title: t('rentals_error_loading'), body: t('rentals_error_msg') }}
        empty={{
          icon: 'search-outline',
          title: t('rnt_empty_title'),
          body: t('rnt_empty_body', { city }),
          action: { icon: 'add-circle', label: t('rnt_list_item'), onPress: addRental },
        }}
        add={{ label: t('rnt_list_item'), onPress: addRental }}
      />
      {band.sheets}
    </>
  );
}
