import { getMarketplaceVerificationConfig } from '@/lib/api/market/fees';
import { getMyProfile } from '@/lib/api/myProfile';
import { useItem } from '@/lib/loading/useItem';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';

/** The person's level beside the one that a seller needs to open an offer's chat. Read again after verifying. */
export function useChatLevel(uid: string | undefined) {
  const levels = useItem([uid], async () => {
    const [profile, { chatOpen }] = await Promise.all([getMyProfile(), getMarketplaceVerificationConfig()]);
    const myLevel = profile?.verification_level ?? 0;
    return { myLevel, requiredLevel: chatOpen, isMet: myLevel >= chatOpen };
  });
  useReloadOnReturn(levels);
  return levels;
}
