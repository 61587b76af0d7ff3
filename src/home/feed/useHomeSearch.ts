import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { type NavigationProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { HomeRoutes, TabRoutes } from '@/shared/navigation/routes';
import { useHardwareBack } from '@/shared/navigation/useHardwareBack';

export type HomeSearch = ReturnType<typeof useHomeSearch>;

/** The search in Home's place. It outlives a change of the city, which may be chosen inside it, with what is typed. */
export function useHomeSearch() {
  const [isOpen, setOpen] = useState(false);
  const typed = useRef('');
  const close = () => setOpen(false);
  useHardwareBack(close, isOpen);

  // Each press of the brand mark brings parameters of its own, and each notice of an answer its thought.
  const { params } = useRoute();
  useEffect(() => {
    if (params) setOpen(false);
  }, [params]);

  const navigation = useNavigation<NavigationProp<HomeRoutes, 'HomeScreen'>>();
  useEffect(
    () =>
      navigation.getParent<BottomTabNavigationProp<TabRoutes>>()?.addListener('tabPress', () => {
        // From another tab, or from a result, the press leads back to the search.
        if (navigation.isFocused()) setOpen(false);
      }),
    [navigation],
  );

  function open(query: string) {
    typed.current = query;
    setOpen(true);
  }
  return { isOpen, typed, open, close };
}
