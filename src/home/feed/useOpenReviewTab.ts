import { useNavigation } from '@react-navigation/native';
import { useAuth } from '@/state/AuthProvider';

/** Guests have no such tab, and are asked to sign in. */
export function useOpenReviewTab() {
  const navigation = useNavigation();
  const { requireAuth } = useAuth();
  const params = { screen: 'Review' } as const;
  return () => {
    if (requireAuth({ screen: 'Main', params })) navigation.navigate('Main', params, { pop: true });
  };
}
