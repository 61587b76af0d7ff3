import { marketCatLabel, rentalCatLabel } from '@/constants/categoryLabelsHi';
import type { FeedTile } from '@/design/browse/FeedShelf';
import { at, atf } from '@/design/texts/common';
import type { Glyph } from '@/design/theme/icons';
import { payRange } from '../jobs/payRange';
import { groupIcon, groupLabel, roleLabel } from '../jobs/taxonomyLookups';
import { priceOrBand, purposeTag } from '../market/listingLabels';
import { timeAgo } from '../values/ages';
import type { JobFeedItem, ModuleFeedItem } from './feedItems';
import { rentPrice } from './rentPrice';

/** A listing as a shelf draws it. */
export function toTile(item: ModuleFeedItem, lang: string, open: (id: string) => unknown): FeedTile {
  if (item.module === 'jobs') return jobTile(item, lang, open);
  const { id, image, title, categoryId, categoryLabel } = item;
  const meta = [item.place, item.createdAt && timeAgo(item.createdAt, lang)].filter(Boolean).join(' · ');
  const tile = { id, image, title, meta, count: item.photoCount, onPress: () => void open(id) };
  if (item.module === 'rentals')
    return {
      ...tile,
      tag: { icon: 'key', text: at('feed_for_rent', lang) },
      category: categoryId && rentalCatLabel(categoryId, categoryLabel ?? '', lang),
      headline: rentPrice(item.price, lang),
    };
  const { icon, text } = purposeTag({ type: item.purpose, price_inr: item.priceInr });
  return {
    ...tile,
    tag: { icon, text: at(text, lang) },
    category: categoryId ? marketCatLabel(categoryId, categoryLabel ?? '', lang) : categoryLabel,
    headline: priceOrBand({ price_inr: item.priceInr, price_band: item.priceBand }),
  };
}

export const distanceOf = ({ distanceKm }: JobFeedItem, lang: string) =>
  distanceKm === null ? null : atf('feed_km_away', lang, { n: distanceKm.toFixed(1) });

function jobTile(job: JobFeedItem, lang: string, open: (id: string) => unknown): FeedTile {
  const { id, group, pay } = job;
  const [trade, role] = [groupLabel(group, lang), roleLabel(job.role, lang)];
  return {
    id,
    icon: groupIcon(group) as Glyph,
    tag: { icon: 'briefcase', text: at('feed_hiring', lang) },
    category: (trade !== group && trade) || role || null,
    headline: pay && payRange(pay.minPaise, pay.maxPaise, pay.unit, lang),
    title: job.title || role,
    meta: [job.place, distanceOf(job, lang)].filter(Boolean).join(' · '),
    onPress: () => void open(id),
  };
}
