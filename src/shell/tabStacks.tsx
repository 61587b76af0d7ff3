/*
 * Builds a native stack navigator for each tab out of a table of route names. tabStack looks up
 * each name's component and initial parameters in screens, and the table's mark decides whether
 * the shared AppHeader stands above it. The stacks are made once, as the module loads, so screens
 * must be complete by then only in name: a component is first rendered when its route opens.
 */
import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ScreenFocus } from '@/design/basics/ScreenFocus';
import AppHeader from '@/shared/header/AppHeader';
import type {
  ChatRoutes,
  DiscoverRoutes,
  HomeRoutes,
  ProfileRoutes,
  ReviewRoutes,
  WalletRoutes,
} from '@/shared/navigation/routes';
import { screens } from './screens';

/** Whether a screen stands below the app's header, or draws its own. */
type Headers<Routes> = { [Name in keyof Routes]: 'brand' | 'own' };

/**
 * The order of the keys matters: Object.entries keeps it, and a navigator without an initial route
 * starts on its first screen. Headers asks for a mark for every name in Routes, so a route added
 * to the type but not to its table fails to compile.
 */
function tabStack<Routes extends ParamListBase>(headers: Headers<Routes>) {
  // Created outside the returned component. Made inside, it would be a new component type on each
  // render, and React would remount the stack and lose its open pages.
  const Stack = createNativeStackNavigator<ParamListBase>();
  return () => (
    <Stack.Navigator
      screenOptions={{ header: () => <AppHeader enableAdminTap /> }}
      screenLayout={({ children }) => <ScreenFocus>{children}</ScreenFocus>}
    >
      {Object.entries(headers).map(([name, header]) => {
        // Object.entries gives plain strings, hence the cast. Gallery is excluded because screens
        // holds it only in some builds, while the destructuring needs an entry that exists.
        const { screen, initialParams } = screens[name as Exclude<keyof typeof screens, 'Gallery'>];
        return (
          <Stack.Screen
            key={name}
            name={name}
            component={screen}
            initialParams={initialParams}
            options={{ headerShown: header === 'brand' }}
          />
        );
      })}
    </Stack.Navigator>
  );
}

// The first screen of each is the tab's own; the others open on top of it, with the tab bar still there.

export const HomeStack = tabStack<HomeRoutes>({
  HomeScreen: 'brand',
  Admin2: 'own',
  Rentals: 'brand',
  Marketplace: 'brand',
  JobsIntent: 'brand',
  Jobs: 'own',
  JobCategory: 'own',
  JobResults: 'own',
  MyApplications: 'own',
  JobInvites: 'own',
  JobAlerts: 'own',
  JobRequestBoard: 'own',
  JobCategoryRequest: 'own',
  JobInviteCompose: 'own',
  CityNews: 'brand',
  CreateNews: 'brand',
  NewsDetail: 'brand',
  Events: 'brand',
  Discover: 'brand',
  RentalDetail: 'brand',
  AddRental: 'brand',
  EasyPost: 'own',
  EventDetail: 'own',
  PostEvent: 'own',
  EventReview: 'own',
  DiscoverReview: 'own',
  DiscoverDetail: 'own',
  SubmitCorrection: 'own',
  OwnerDashboard: 'own',
  JobCardDetail: 'own',
  HireChat: 'own',
  MarketplaceChat: 'own',
  RentalChat: 'own',
});

/**
 * DiscoverDetail, SubmitCorrection and OwnerDashboard also stand in HomeStack: the same
 * components, but each tab keeps its own history.
 */
export const DiscoverStack = tabStack<DiscoverRoutes>({
  DiscoverScreen: 'brand',
  DiscoverDetail: 'own',
  PostDiscover: 'own',
  SubmitCorrection: 'own',
  OwnerDashboard: 'own',
});

export const ReviewStack = tabStack<ReviewRoutes>({
  ReviewScreen: 'brand',
  EventDetail: 'own',
  DiscoverDetail: 'own',
  VerifyAccount: 'brand',
});

export const WalletStack = tabStack<WalletRoutes>({
  WalletScreen: 'own',
  BuyCredits: 'own',
  TermsAndConditions: 'own',
  WithdrawRequest: 'own',
  WithdrawBankDetails: 'own',
  PanVerification: 'brand',
  VerifyAccount: 'brand',
});

export const ProfileStack = tabStack<ProfileRoutes>({
  ProfileScreen: 'brand',
  NotificationPreferences: 'own',
});

/**
 * The three chats are in HomeStack too, so one can open on top of either tab.
 */
export const ChatStack = tabStack<ChatRoutes>({
  ChatInboxScreen: 'brand',
  HireChat: 'own',
  MarketplaceChat: 'own',
  RentalChat: 'own',
});
