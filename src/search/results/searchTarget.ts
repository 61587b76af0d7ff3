import { itemRoute } from '@/lib/items/itemLinks';
import type { SearchItem } from '@/lib/search/searchResult';
import { tokens } from '@/lib/search/searchTokens';

/** Of a worker's roles, the one that was searched for. */
export function workerRoleFor(item: SearchItem, q = ''): string | null {
  const roles = item.extra?.roles?.filter(Boolean) ?? [];
  const words = roles.length > 1 ? tokens(q) : [];
  const isIn = (role: string) => (word: string) => role.toLowerCase().includes(word);
  const searched =
    words.length > 0 && (roles.find((role) => words.every(isIn(role))) ?? roles.find((role) => words.some(isIn(role))));
  return searched || item.subcategory_id || item.title || roles[0] || null;
}

/** The screen that a result opens. A post has none: it opens over the search. */
export function searchTarget(item: SearchItem, q = '') {
  const { id } = item;
  switch (id && item.module) {
    case 'rentals':
      return { route: 'RentalDetail', params: { id, rentalId: id } } as const;
    case 'market':
      return { route: 'MarketplaceDetail', params: { id, listingId: id } } as const;
    case 'jobs':
      return { route: 'JobCardDetail', params: { cardId: id } } as const;
    case 'workers': {
      const params = { workerProfileId: id, workerUserId: item.extra?.user_id ?? null, role: workerRoleFor(item, q) };
      return { route: 'WorkerDetail', params } as const;
    }
    case 'events':
      return { route: 'EventDetail', params: { eventId: id } } as const;
    case 'discover':
      return { route: 'DiscoverDetail', params: { placeId: id } } as const;
    case 'news':
      return { route: 'NewsDetail', params: { id, postId: id, source: 'citynews' } } as const;
    case 'people':
      return { route: 'PublicProfile', params: { userId: id, context: 'search' } } as const;
    default: {
      const own = itemRoute(item.module ?? '', id);
      return own && { route: own.name, params: own.params };
    }
  }
}
