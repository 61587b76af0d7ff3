import { useNavigation } from '@react-navigation/native';
import { ask } from '@/design/overlays/ask';
import { tl } from '@/design/texts/common';
import { getMyProfile } from '@/lib/api/myProfile';
import { useItem } from '@/lib/loading/useItem';
import { useAuth } from '@/state/AuthProvider';
import { useMyProfile } from '@/state/useMyProfile';
import { useReloadOnReturn } from '../navigation/useReloadOnReturn';

/** The person's verification level, read again on coming back from verifying. Null until it is known. */
export function useMyLevel(): number | null {
  const userId = useAuth().user?.id;
  const level = useItem(userId, async () => (userId ? ((await getMyProfile())?.verification_level ?? 0) : 0));
  useReloadOnReturn(level);
  return level.item;
}

/** Says why a step needs verification, and leads there. */
export function useOfferVerification() {
  const navigation = useNavigation();
  return async (message: string) => {
    if (await ask({ title: tl('verification_required'), message, yes: tl('md_verify_now') }))
      navigation.navigate('VerifyAccount');
  };
}

/** Votes need level 1: leads whoever hasn't got it to the check instead, and answers whether it did. */
export function useVerifyBeforeVote() {
  const navigation = useNavigation();
  const isUnverified = useMyProfile()?.verification_level === 0;
  return () => {
    if (isUnverified) navigation.navigate('VerifyAccount');
    return isUnverified;
  };
}
