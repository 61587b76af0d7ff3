import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { Icon } from '@/design/basics/Icon';
import { PageTitle } from '@/design/basics/PageTitle';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/discover';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import { type AppliedFilter, AppliedFilters } from '@/shared/browse/AppliedFilters';
import { SearchRow } from '@/shared/browse/SearchRow';
import { CategoryPicker } from '../fields/CategoryPicker';
import { countActiveFilters, getSortLabel, type PlaceBrowse } from './discoverFilters';

type Props = { browse: PlaceBrowse; onOpenFilters: () => void; onOpenSaved: () => void };

/** What the places of a city are narrowed down with. */
export function DiscoverBand({ browse, onOpenFilters, onOpenSaved }: Props) {
  const t = useText();
  const applied = useApplied(browse);
  return (
    <>
      <PageTitle
        title={t('disc_title')}
        subtitle={browse.city}
        style={{ borderBottomWidth: 0 }}
        right={
          <Tap center radius={RADIUS.chip} background={COLOR.fill} label={t('sp_saved_places')} onPress={onOpenSaved}>
            <Icon name="heart-outline" color={MODULE.discover.dark} />
          </Tap>
        }
      />
      <SearchRow
        browse={browse}
        placeholder={t('disc_search_placeholder')}
        label={t('disc_a11y_search')}
        filters={{ count: countActiveFilters(browse.filters), onOpen: onOpenFilters }}
      />
      <Stack padX={16} padY="md">
        <CategoryPicker value={browse.filters.categoryId} onChange={(categoryId) => browse.filter({ categoryId })} />
      </Stack>
      <AppliedFilters filters={applied} onClear={browse.clear} />
    </>
  );
}

function useApplied({ filters, filter, sort, sortBy, isSorted }: PlaceBrowse): AppliedFilter[] {
  const t = useText();
  const { lang } = useLanguage();
  return [
    {
      isOn: filters.categoryId !== null,
      icon: 'pricetag-outline',
      label: getDiscoverCategoryLabel(filters.categoryId, lang),
      color: COLOR.brandDeep,
      onRemove: () => filter({ categoryId: null }),
    },
    {
      isOn: filters.neighborhoodId !== null,
      icon: 'location-outline',
      label: filters.neighborhoodName || t('disc_area'),
      color: MODULE.discover.dark,
      onRemove: () => filter({ neighborhoodId: null, neighborhoodName: '' }),
    },
    {
      isOn: filters.openNow,
      icon: 'time-outline',
      label: t('df_open_now'),
      color: COLOR.successDark,
      onRemove: () => filter({ openNow: false }),
    },
    {
      isOn: filters.verifiedOnly,
      icon: 'shield-checkmark-outline',
      label: t('disc_verified_short'),
      color: MODULE.offers.dark,
      onRemove: () => filter({ verifiedOnly: false }),
    },
    {
      isOn: isSorted,
      icon: 'swap-vertical',
      label: getSortLabel(sort, lang),
      color: COLOR.muted,
      onRemove: () => sortBy('feed_score'),
    },
  ];
}
