import { FeedShelf } from '@/design/browse/FeedShelf';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/rentals';
import type { RentalCardRow } from '@/lib/api/rentals/records';
import { type FeedLabels, normRental } from '@/lib/feed/feedItems';
import { toTile } from '@/lib/feed/toTile';
import type { RentalBrowse } from './useRentals';

const SHELF_LENGTH = 10;
const BUDGET_PAISE = 50_000;

function isCheap(row: RentalCardRow) {
  const unit = row.effective_pricing_unit ?? row.pricing_unit;
  const paise = row.effective_price_paise ?? row.price_per_period_paise ?? row.price_per_day_paise ?? 0;
  return unit !== 'month' && unit !== 'oneoff' && paise > 0 && paise <= BUDGET_PAISE;
}

type Props = {
  browse: RentalBrowse;
  rows: RentalCardRow[];
  popular: RentalCardRow[];
  /** What the popular ones are popular in: the category, or the city. */
  place: string;
  labels: FeedLabels;
  onOpen(id: string): void;
};

/** Picks above the list, for somebody who isn't yet looking for anything in particular. */
export function RentalShelves({ browse, rows, popular, place, labels, onOpen }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { isSearching, isFiltered, filters, city } = browse;
  if (isSearching || filters.neighborhoodId || filters.priceCap) return null;

  const tiles = (picked: RentalCardRow[]) =>
    picked.slice(0, SHELF_LENGTH).map((row) => toTile(normRental(row, labels), lang, onOpen));
  const fresh = isFiltered ? [] : tiles(rows);
  const budget = isFiltered ? [] : tiles(rows.filter(isCheap));
  return (
    <>
      <FeedShelf
        moduleKey="rentals"
        title={t('itx_popular_in', { place })}
        subtitle={t('itx_popular_sub')}
        tiles={tiles(popular)}
      />
      <FeedShelf
        moduleKey="rentals"
        title={t('x_rentals_fresh_arrivals')}
        subtitle={t(byCount('x_rentals_newest_listings_in', fresh.length), {
          length: fresh.length,
          currentCityLabel: city,
        })}
        tiles={fresh}
      />
      <FeedShelf
        moduleKey="rentals"
        title={t('x_rentals_budget_friendly')}
        subtitle={t('x_rentals_items_under_500_per_day', { length: budget.length })}
        tiles={budget}
      />
    </>
  );
}
