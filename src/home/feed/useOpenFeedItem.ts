import { useCallback } from 'react';
import type { ItemModule } from '@/constants/modules';
import { itemRoute } from '@/lib/items/itemLinks';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';

/** Opens an item of any module; guests are asked to sign in first. */
export function useOpenFeedItem() {
  const { navigate } = useGatedNavigation();
  return useCallback(
    (module: ItemModule | 'marketplace', id: string) => {
      const route = itemRoute(module === 'marketplace' ? 'market' : module, id);
      // The table that pairs each screen with its parameters has checked them.
      if (route) navigate(route.name as 'RentalDetail', route.params as { id: string });
    },
    [navigate],
  );
}
