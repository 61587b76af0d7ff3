import { getCityNewsCategoryShort } from '@/constants/news/cityNewsCatalog';
import type { FeedTile } from '@/design/browse/FeedShelf';
import type { CityEvent } from '../api/events/eventRecords';
import type { NewsPost } from '../api/home/newsPages';
import { categoryLabel, getWhenBadge, priceLabel } from '../events/eventSchedule';
import { pickCover } from '../news/pickCover';
import { timeAgo } from '../values/ages';
import { formatDate } from '../values/dates';
import type { ShelfItem } from './shelfPlacement';
import { toTile } from './toTile';

type Open = (id: string) => unknown;

/** A listing, an event or a news post as the home feed's shelves draw it. */
export function shelfTile(item: ShelfItem, lang: string, open: Open): FeedTile {
  if ('module' in item) return toTile(item, lang, open);
  return 'category_key' in item ? newsTile(item, lang, open) : eventTile(item, lang, open);
}

function eventTile(event: CityEvent, lang: string, open: Open): FeedTile {
  const { id, title, eventDate, categoryId } = event;
  const badge = getWhenBadge(event, { lang });
  const top = formatDate(eventDate, lang, { day: 'numeric' });
  return {
    id,
    title,
    image: event.thumbnailUrl || event.photos[0],
    tag:
      badge && badge.tone !== 'neutral' ? { text: badge.label, icon: badge.tone === 'live' ? 'radio' : 'time' } : null,
    date: top ? { top, bottom: formatDate(eventDate, lang, { month: 'short' }) } : null,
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
