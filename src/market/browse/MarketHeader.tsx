import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { marketCatLabel, marketSubLabel } from '@/constants/categoryLabelsHi';
import { getMarketplaceCategoryLabel, getMarketplaceSubcategories } from '@/constants/market/marketplaceCategories';
import { Chip } from '@/design/basics/Chip';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { FeedShelf } from '@/design/browse/FeedShelf';
import { Standing } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/market';
import type { Listing } from '@/lib/api/market/types';
import { rightNow } from '@/lib/clock';
import { normMarketplace } from '@/lib/feed/feedItems';
import { toTile } from '@/lib/feed/toTile';
import { upTo500 } from '@/lib/values/numbers';
import { ListHeading } from '@/shared/browse/ListHeading';
import { useAreaName } from '@/shared/city/useAreaName';
import { useCity } from '@/state/CityProvider';
import { type MarketBrowse, SORTS } from './useListings';

const FRESH_MS = 72 * 3_600_000;
const FRESH_ROWS = 50;
const SHELF_LENGTH = 12;

type Props = { browse: MarketBrowse; rows: Listing[]; total?: number; onOpen(id: string): void };

/** What stands between the band and the first card. */
export function MarketHeader({ browse, rows, total, onOpen }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { isExploring, selectedCity } = useCity();
  const areaName = useAreaName(selectedCity?.id);
  const { city, filters, isFiltered, isSearching } = browse;
  const { categoryId, subcategoryId } = filters;
  const subcategories = getMarketplaceSubcategories(categoryId);
  const cat = categoryId && marketCatLabel(categoryId, getMarketplaceCategoryLabel(categoryId), lang);

  const fresh = (isFiltered || isSearching ? [] : rows)
    .filter(({ created_at }) => rightNow() - Date.parse(created_at) <= FRESH_MS)
    .slice(0, FRESH_ROWS)
    .map(normMarketplace);
  const shelf = (purpose: 'sale' | 'service', name: string) => (
    <FeedShelf
      moduleKey="market"
      title={`${t('mp_fresh')} · ${name}`}
      subtitle={t('mp_fresh_desc')}
      tiles={fresh
        .filter((item) => item.purpose === purpose)
        .slice(0, SHELF_LENGTH)
        .map((item) => toTile({ ...item, place: areaName(item.place) }, lang, onOpen))}
    />
  );

  return (
    <>
      {isExploring && (
        <Stack padX={12} padY="sm">
          <Standing
            icon="information-circle"
            tone="info"
            title={t('mp_explorer_active')}
            body={t('mp_explorer_desc')}
          />
        </Stack>
      )}
      {subcategories.length > 0 && (
        <Stack gap="sm" style={{ paddingTop: 10 }}>
          <Text heading size="meta" weight={800} tone="body" style={{ paddingHorizontal: 16 }}>
            {t('mp_refine_sub')}
          </Text>
          <Chips>
            {[{ id: null, label: '' }, ...subcategories].map(({ id, label }) => (
              <Chip
                key={id}
                moduleKey="market"
                icon={id && id === subcategoryId ? 'checkmark' : undefined}
                label={id ? marketSubLabel(id, label, lang) : t('all')}
                active={id === subcategoryId}
                onPress={() => browse.filter({ subcategoryId: id })}
              />
            ))}
          </Chips>
        </Stack>
      )}
      {shelf('sale', t('mp_products'))}
      {shelf('service', t('mp_services'))}
      <ListHeading
        title={cat ? t('hub_cat_in_city', { cat, city }) : t('hub_all_in_city', { city })}
        count={total === undefined ? ' ' : t(byCount('mp_n_available', total), { n: upTo500(total) })}
      />
      <Chips>
        {SORTS.map(({ id, icon }) => (
          <Chip
            key={id}
            moduleKey="market"
            icon={icon}
            label={t(`mp_sort_${id}`)}
            active={id === browse.sort}
            onPress={() => browse.sortBy(id)}
          />
        ))}
      </Chips>
      <Row gap="sm" padX={16} padY={6}>
        <Icon name="shield-checkmark" size={16} tone="successDark" />
        <Text grow size="meta" weight={600} tone="body">
          {t('mp_safety_note')}
        </Text>
      </Row>
    </>
  );
}

const Chips = ({ children }: { children: ReactNode }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={{ gap: 7, paddingHorizontal: 16 }}
  >
    {children}
  </ScrollView>
);
