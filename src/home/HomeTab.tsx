import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { configGetNum } from '@/lib/configKv';
import { useItem } from '@/lib/loading/useItem';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { onDemand } from '@/shared/navigation/onDemand';
import type { HomeRoutes, TabRoutes } from '@/shared/navigation/routes';
import { useHardwareBack } from '@/shared/navigation/useHardwareBack';
import { OrvScreen } from './feed/OrvScreen';
import { loadRestOfHome } from './restOfHome';

const HomeScreen = onDemand(async () => (await loadRestOfHome()).HomeScreen);

/** The city's feed, or a grid of the modules where the operators have chosen that. */
export function HomeTab() {
  const layout = useItem('home_layout_grid', () => configGetNum('home_layout_grid', 0));
  const { params } = useRoute<RouteProp<HomeRoutes, 'HomeScreen'>>();
  const hasGrid = layout.item === 1;
  if (hasGrid && !params?.isFeed) return <HomeScreen />;
  return (
    <>
      {hasGrid && <BackToGrid />}
      <OrvScreen />
    </>
  );
}

/** Stands before the feed, whose own handlers of the back button come first. */
function BackToGrid() {
  const navigation = useNavigation<NavigationProp<HomeRoutes, 'HomeScreen'>>();
  const showGrid = useEffectEvent(() => {
    if (navigation.isFocused()) navigation.setParams({ isFeed: false });
  });
  useHardwareBack(() => showGrid());
  useEffect(
    () => navigation.getParent<BottomTabNavigationProp<TabRoutes>>()?.addListener('tabPress', () => showGrid()),
    [navigation],
  );
  return null;
}
