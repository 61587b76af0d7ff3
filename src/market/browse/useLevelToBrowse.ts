import { getMarketplaceVerificationConfig } from '@/lib/api/market/fees';
import { getMyProfile } from '@/lib/api/myProfile';
import { useItem } from '@/lib/loading/useItem';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';

/**
 * The verification level that is needed to see the listings, if the person doesn't have it. Read only for an empty
 * list.
 */
export function useLevelToBrowse(isEmpty: boolean): number | null {
  const userId = useAuth().user?.id;
  const missing = useItem(
    userId,
    isEmpty
      ? async () => {
          const [{ browse }, profile] = await Promise.all([
            getMarketplaceVerificationConfig(),
            userId ? getMyProfile() : null,
          ]);
          return (profile?.verification_level ?? 0) < browse ? browse : null;
        }
      : null,
  );
  useReloadOnReturn(missing);
  return missing.item;
}
