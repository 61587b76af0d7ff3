/*
 * Draws the main tab navigator with the urgent hire alerts beside it. The outer component reads
 * the auth state and hands just two of its values to the memoized navigator, so other changes of
 * that state stop there. Guests and signed-in people get the same routes; tabs that don't suit
 * them are only hidden from the bar, so they can still be opened by name. A press on a tab that
 * needs an account passes through requireAuth first, and the Feed route sends its visitor on to
 * Home.
 */
import {
  type BottomTabNavigationOptions,
  type BottomTabNavigationProp,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import { getFocusedRouteNameFromRoute, useFocusEffect, useNavigation } from '@react-navigation/native';
import { memo, useCallback } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/design/basics/Icon';
import { useLanguage } from '@/design/language/language';
import { at, type TextKey } from '@/design/language/text';
import { useAccessibility } from '@/design/theme/accessibility';
import { ICON_SIZE } from '@/design/theme/icons';
import { COLOR } from '@/design/theme/theme';
import type { TabRoutes } from '@/shared/navigation/routes';
import { useAuth } from '@/state/AuthProvider';
import type { AuthContextValue } from '@/state/authStore';
import { TabBar } from './TabBar';
import { TabLabel } from './TabLabel';
import { TabScene } from './TabScene';
import { ChatStack, DiscoverStack, HomeStack, ProfileStack, ReviewStack, WalletStack } from './tabStacks';
import { UrgentHireAlerts } from './UrgentHireAlerts';

const Tabs = createBottomTabNavigator<TabRoutes>();

/**
 * These are names of screens inside the tabs' stacks, not of tabs. A stack that has no state yet
 * gives no focused name; the empty string used then matches nothing here, so the bar shows.
 */
const WITHOUT_TAB_BAR = ['HireChat', 'MarketplaceChat', 'RentalChat', 'Admin2'];
type Picture = 'home' | 'mail' | 'shield-checkmark' | 'compass' | 'wallet';
/**
 * Hides the item in the bar only. The route stays registered, so navigating to it by name keeps
 * working.
 */
const HIDDEN: BottomTabNavigationOptions = { tabBarItemStyle: { display: 'none' } };

export function MainScreen({ initialTab = 'Home' }: { initialTab?: keyof TabRoutes }) {
  const { isGuest, requireAuth } = useAuth();
  return (
    <>
      <MainTabs initialTab={initialTab} isGuest={isGuest} requireAuth={requireAuth} />
      <UrgentHireAlerts />
    </>
  );
}

/**
 * The memo compares these props by identity. A function or object made anew at each drawing of
 * MainScreen would undo it.
 */
type TabsProps = { initialTab: keyof TabRoutes } & Pick<AuthContextValue, 'isGuest' | 'requireAuth'>;

/** By itself, so that the sign-in sheet opens without a new drawing of every tab. */
const MainTabs = memo(({ initialTab, isGuest, requireAuth }: TabsProps) => {
  const { lang } = useLanguage();
  const { mode, isEasy } = useAccessibility();
  const { bottom } = useSafeAreaInsets();

  const tab = (label: TextKey, icon: Picture): BottomTabNavigationOptions => ({
    title: at(label, lang),
    // Picture holds only names whose outline variant exists too: 'mail' gives "mail" when focused
    // and "mail-outline" otherwise.
    tabBarIcon: ({ color, focused }) => (
      <Icon name={focused ? icon : `${icon}-outline`} size={ICON_SIZE[mode].action} color={color} />
    ),
    tabBarLabel: ({ color, children }) => <TabLabel color={color}>{children}</TabLabel>,
  });
  // As a function of the route, one listener serves several tabs. Pressing Wallet passes { screen:
  // 'Main', params: { screen: 'Wallet' } } as the place to go on to.
  const needsAccount = ({ route }: { route: { name: keyof TabRoutes } }) => ({
    tabPress(press: { preventDefault(): void }) {
      // Preventing the default keeps the current tab in front when requireAuth says no.
      if (!requireAuth({ screen: 'Main', params: { screen: route.name } })) press.preventDefault();
    },
  });
  // The bottom inset is added to the height and taken up again as padding, so the items keep their
  // room: with an inset of 34 the bar is 94 high, or 110 in easy mode.
  const bar = {
    height: (isEasy ? 76 : 60) + bottom,
    paddingBottom: bottom,
    paddingTop: isEasy ? 6 : 0,
    backgroundColor: COLOR.surface,
    borderTopWidth: 0,
    elevation: 0,
  };

  return (
    <Tabs.Navigator
      initialRouteName={initialTab}
      screenLayout={({ children }) => <TabScene>{children}</TabScene>}
      tabBar={(props) => <TabBar {...props} />}
      screenOptions={({ route }) => ({
        headerShown: false,
        tabBarActiveTintColor: COLOR.brandDeep,
        tabBarInactiveTintColor: COLOR.muted,
        tabBarHideOnKeyboard: true,
        tabBarLabelPosition: 'below-icon',
        tabBarStyle: WITHOUT_TAB_BAR.includes(getFocusedRouteNameFromRoute(route) ?? '')
          ? { display: 'none', height: 0 }
          : bar,
      })}
    >
      <Tabs.Screen name="Home" component={HomeStack} options={tab('msax_home', 'home')} />
      <Tabs.Screen name="Chats" component={ChatStack} options={tab('tab_chat', 'mail')} listeners={needsAccount} />
      <Tabs.Screen name="Post" component={Nothing} options={{ tabBarButton: Nothing }} />
      <Tabs.Screen
        name="Review"
        component={ReviewStack}
        options={isGuest ? HIDDEN : tab('msax_review', 'shield-checkmark')}
        listeners={needsAccount}
      />
      <Tabs.Screen
        name="Discover"
        component={DiscoverStack}
        options={isGuest ? tab('msax_discover', 'compass') : HIDDEN}
      />
      <Tabs.Screen name="Wallet" component={WalletStack} options={tab('w_wallet', 'wallet')} listeners={needsAccount} />
      <Tabs.Screen name="Profile" component={ProfileStack} options={HIDDEN} />
      <Tabs.Screen name="Feed" component={FeedRedirect} options={HIDDEN} />
    </Tabs.Navigator>
  );
});

/** The Post tab only holds the button's place in the bar. */
const Nothing = () => null;

/** The feed is on the home screen; older links and notifications ask for it by name. */
function FeedRedirect() {
  const navigation = useNavigation<BottomTabNavigationProp<TabRoutes>>();
  // Tabs stay mounted once visited, so an effect on mount would redirect the first time only. This
  // one runs at each focus, and useCallback keeps it from running again at every drawing in
  // between.
  useFocusEffect(
    useCallback(() => {
      const params = { isAsked: true, isFeed: true } as const;
      // With pop, a HomeScreen that is already in the stack is returned to instead of a second one
      // being put on top.
      navigation.navigate('Home', { screen: 'HomeScreen', params, pop: true });
    }, [navigation]),
  );
  return null;
}
