import { getMarketplaceVerificationConfig } from '@/lib/api/market/fees';
import { getMyProfile } from '@/lib/api/myProfile';
import { useItem } from '@/lib/loading/useItem';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';

/** The verification level that seeing the listings takes, where the person hasn't got it. Only an empty list asks. */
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
