import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Platform } from 'react-native';
import { ScreenFocus } from '@/design/basics/ScreenFocus';
import type { Entries } from '@/shared/navigation/areaScreens';
import type { RootRoutes, ShellRoute, TabOnlyRoutes, TabRoutes } from '@/shared/navigation/routes';
import { MainScreenWithGuide } from './MainScreenWithGuide';
import { SplashScreen } from './SplashScreen';
import { screens } from './screens';

const Stack = createNativeStackNavigator<RootRoutes>();

/**
 * Lets a browser lay out the main screen, which is put below the splash, while that still shows. Android does so
 * anyway, and fails to put a screen below one of this kind.
 */
const SPLASH: NativeStackNavigationOptions =
  Platform.OS === 'web' ? { presentation: 'transparentModal' } : { animation: 'fade' };

/** The few screens that stand in a tab of the main screen only. */
const TAB_ONLY: Record<keyof TabOnlyRoutes, true> = {
  HomeScreen: true,
  Admin2: true,
  DiscoverScreen: true,
  ReviewScreen: true,
  WalletScreen: true,
  WithdrawRequest: true,
  WithdrawBankDetails: true,
  PanVerification: true,
  ProfileScreen: true,
  ChatInboxScreen: true,
};

function onTab(tab?: keyof TabRoutes) {
  // biome-ignore lint/correctness/noComponentHookFactories: called once a route, when this module loads
  const Main = () => <MainScreenWithGuide initialTab={tab} />;
  return { screen: Main };
}

const shellRoutes: Entries<Pick<RootRoutes, ShellRoute>> = {
  Splash: { screen: SplashScreen },
  Main: onTab(),
  Home: onTab('Home'),
  Feed: onTab('Feed'),
  Wallet: onTab('Wallet'),
  Profile: onTab('Profile'),
};

const rootRoutes = Object.entries({ ...shellRoutes, ...screens }).filter(([name]) => !(name in TAB_ONLY));

/** The stack that nearly every screen is opened on, by name. Screens draw their own headers. */
export function AppNavigator() {
  return (
    <Stack.Navigator
      initialRouteName="Splash"
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => <ScreenFocus>{children}</ScreenFocus>}
    >
      {rootRoutes.map(([name, { screen, initialParams }]) => (
        <Stack.Screen
          key={name}
          name={name as keyof RootRoutes}
          component={screen}
          initialParams={initialParams as object | undefined}
          options={name === 'Splash' ? SPLASH : undefined}
        />
      ))}
    </Stack.Navigator>
  );
}
