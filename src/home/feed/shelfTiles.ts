import { getCityNewsCategoryShort } from '@/constants/news/cityNewsCatalog';
import type { FeedTile } from '@/design/browse/FeedShelf';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import type { NewsPost } from '@/lib/api/home/feedNews';
import { categoryLabel, priceLabel } from '@/lib/events/labels';
import { getScheduleState } from '@/lib/events/occurrences';
import { getWhenBadge } from '@/lib/events/scheduleTexts';
import { toTile } from '@/lib/feed/toTile';
import { pickCover } from '@/lib/news/pickCover';
import { timeAgo } from '@/lib/values/ages';
import { formatIndiaDate } from '@/lib/values/dates';
import type { ShelfItem } from './shelfPlacement';

type Open = (id: string) => unknown;
type AreaName = (stored: string | null | undefined) => string;

/** A listing, an event or a news post as the home feed's shelves draw it. */
export function shelfTile(item: ShelfItem, lang: string, areaName: AreaName, open: Open): FeedTile {
  if ('module' in item) return toTile({ ...item, place: areaName(item.place) }, lang, open);
  if ('category_key' in item) return newsTile({ ...item, neighborhood: areaName(item.neighborhood) }, lang, open);
  return eventTile({ ...item, neighborhoodName: areaName(item.neighborhoodName) }, lang, open);
}

function eventTile(event: CityEvent, lang: string, open: Open): FeedTile {
  const { id, title, categoryId } = event;
  const next = getScheduleState(event).next?.startsAt;
  const badge = getWhenBadge(event, { lang });
  // What is on today says so, in words that need the date's room.
  const isToday = badge?.tone === 'live' || badge?.tone === 'urgent';
  const top = !isToday && formatIndiaDate(next, lang, { day: 'numeric' });
  return {
    id,
    title,
    image: event.thumbnailUrl || event.photos[0],
    tag:
      badge && badge.tone !== 'neutral' ? { text: badge.label, icon: badge.tone === 'live' ? 'radio' : 'time' } : null,
    date: top ? { top, bottom: formatIndiaDate(next, lang, { month: 'short' }) } : null,
    category: categoryId ? categoryLabel(categoryId, lang) : null,
    headline: priceLabel(event, lang),
    meta: event.venueName || event.neighborhoodName || '',
    onPress: () => void open(id),
  };
}

function newsTile(post: NewsPost, lang: string, open: Open): FeedTile {
  const { id, title, category_key } = post;
  const category = getCityNewsCategoryShort(category_key, lang);
  return {
    id,
    title,
    image: pickCover(post)?.url,
    icon: 'newspaper',
    category: category === category_key ? null : category,
    meta: [post.neighborhood, timeAgo(post.created_at, lang)].filter(Boolean).join(' · '),
    onPress: () => void open(id),
  };
}
