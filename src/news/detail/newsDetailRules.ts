import { getCityNewsCategoryDisplay, getCityNewsCategoryShort } from '@/constants/news/cityNewsCatalog';
import type { MediaItem } from '@/design/media/MediaLightbox';
import type { CityNewsPost } from '@/lib/api/news/newsRecords';
import { formatAge } from '@/lib/values/ages';

const MOST_TAGS = 8;

type Cities = { home_city_id?: string | null; current_city_id?: string | null };

/** The backend has the same rule: the home city counts, and the current city only for those who have none. */
export function isResident(profile: Cities | null, postCityId: string): boolean {
  const city = profile?.home_city_id || profile?.current_city_id;
  return Boolean(city) && (!postCityId || postCityId === city);
}

export function galleryOf(post: Pick<CityNewsPost, 'images' | 'video' | 'thumbnailUrl' | 'videoThumbnailUrl'>) {
  const media = post.images.filter(Boolean).map((uri): MediaItem => ({ type: 'photo', uri }));
  if (post.video) media.push({ type: 'video', uri: post.video, thumb: post.videoThumbnailUrl ?? undefined });
  if (media.length === 0 && post.thumbnailUrl) media.push({ type: 'photo', uri: post.thumbnailUrl });
  return media;
}

/** Without those that only repeat the category. */
export function shownTags({ tags, categoryKey: key }: Pick<CityNewsPost, 'tags' | 'categoryKey'>, lang: string) {
  const names = [
    key,
    getCityNewsCategoryShort(key, lang),
    getCityNewsCategoryDisplay(key, lang),
    getCityNewsCategoryDisplay(key, 'en'),
  ];
  return [...new Set(tags.map((tag) => tag.trim()))].filter((tag) => tag && !names.includes(tag)).slice(0, MOST_TAGS);
}

/** Whole percentages that add up to 100; null before the first vote. */
export function voteShares({ helpful, misleading, outdated }: Record<'helpful' | 'misleading' | 'outdated', number>) {
  const total = helpful + misleading + outdated;
  if (!(total > 0)) return null;
  const percent = (score: number) => Math.round((score / total) * 100);
  // Two halves are both rounded up.
  const wrong = Math.min(percent(misleading), 100 - percent(helpful));
  return { helpful: percent(helpful), misleading: wrong, outdated: 100 - percent(helpful) - wrong };
}

export const ageOf = (createdAt: string | null, lang: string) =>
  formatAge(createdAt, lang, { now: 'now', upTo: { m: 60, h: 24, d: 7 } });
