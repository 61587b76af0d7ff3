import { getOpenDiscoverCategories } from '@/constants/discover/discoverCatalog';
import { useLanguage } from '@/design/language/language';
import { listDiscoverCategories } from '@/lib/api/discover/placeOwners';
import { useItem } from '@/lib/loading/useItem';

/** The kinds of place that can be chosen, and the backend's rows about them. Until those come, it's all that the app knows. */
export function useCategories() {
  const { lang } = useLanguage();
  const { item: rows } = useItem(
    'categories',
    () => listDiscoverCategories({ onlyActive: false }),
    () => [],
  );
  return { rows: rows ?? [], categories: getOpenDiscoverCategories(rows ?? [], lang) };
}
