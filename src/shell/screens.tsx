import type { ComponentType } from 'react';
import { MainScreenWithGuide } from './MainScreenWithGuide';
import { NotAvailableScreen } from './NotAvailableScreen';
import { onDemand } from './onDemand';
import type { RootRoutes, TabRoutes } from './routes';
import { SplashScreen } from './SplashScreen';

export type Entry<Params> = { screen: ComponentType; initialParams?: Partial<Params> };

function onTab(tab?: keyof TabRoutes) {
  // biome-ignore lint/correctness/noComponentHookFactories: called once a route, when this module loads
  const Main = () => <MainScreenWithGuide initialTab={tab} />;
  return { screen: Main };
}
export const discover = onDemand(() => import('../places/DiscoverScreen').then((module) => module.DiscoverScreen));
export const notYet = { screen: onDemand(async () => NotAvailableScreen) }; // its texts are the later ones

/** No release has it: the bundler drops the import. */
const gallery =
  __DEV__ || process.env.EXPO_PUBLIC_GALLERY
    ? { Gallery: { screen: onDemand(() => import('../gallery/GalleryScreen').then((module) => module.GalleryScreen)) } }
    : {};

/** One entry a route. Several routes share a screen and differ in what it opens with. */
export const screens: { [Name in keyof RootRoutes]: Entry<RootRoutes[Name]> } = {
  Splash: { screen: SplashScreen },
  Auth: { screen: onDemand(() => import('../accounts/AuthScreen').then((module) => module.AuthScreen)) },
  Onboarding: {
    screen: onDemand(() =>
      import('../accounts/onboarding/OnboardingFlowScreen').then((module) => module.OnboardingFlowScreen),
    ),
  },
  ResetPassword: {
    screen: onDemand(() => import('../accounts/ResetPasswordScreen').then((module) => module.ResetPasswordScreen)),
  },
  LostBoth: {
    screen: onDemand(() => import('../accounts/LostBothScreen').then((module) => module.LostBothScreen)),
  },
  PrivacyConsent: {
    screen: onDemand(() => import('../accounts/PrivacyConsentScreen').then((module) => module.PrivacyConsentScreen)),
  },
  PrivacySettings: notYet,
  NotificationDiagnostics: notYet,
  BlockedUsers: notYet,
  WelcomeGuide: {
    screen: onDemand(() => import('../accounts/WelcomeGuideScreen').then((module) => module.WelcomeGuideScreen)),
  },
  Main: onTab(),
  Home: onTab('Home'),
  Feed: onTab('Feed'),
  Wallet: onTab('Wallet'),
  Profile: onTab('Profile'),
  Rentals: notYet,
  Marketplace: notYet,
  JobsIntent: notYet,
  Jobs: notYet,
  JobCategory: notYet,
  JobResults: notYet,
  MyApplications: { ...notYet, initialParams: { initialTab: 'applications' } },
  JobInvites: { ...notYet, initialParams: { initialTab: 'invites' } },
  JobAlerts: { ...notYet, initialParams: { initialTab: 'alerts' } },
  JobRequestBoard: notYet,
  JobCategoryRequest: notYet,
  JobInviteCompose: notYet,
  CityNews: notYet,
  CreateNews: notYet,
  NewsDetail: notYet,
  Events: notYet,
  Discover: { screen: discover },
  PostDiscover: {
    screen: onDemand(() => import('../places/PostDiscoverScreen').then((module) => module.PostDiscoverScreen)),
  },
  DiscoverDetail: {
    screen: onDemand(() => import('../places/DiscoverDetailScreen').then((module) => module.DiscoverDetailScreen)),
  },
  SubmitCorrection: {
    screen: onDemand(() => import('../places/SubmitCorrectionScreen').then((module) => module.SubmitCorrectionScreen)),
  },
  OwnerDashboard: {
    screen: onDemand(() => import('../places/OwnerDashboardScreen').then((module) => module.OwnerDashboardScreen)),
  },
  VerifyAccount: notYet,
  VerifyDigiLocker: notYet,
  TaskCenter: notYet,
  AddListing: notYet,
  EasyPost: notYet,
  MarketplaceDetail: notYet,
  MarketplaceManagement: notYet,
  AddRental: notYet,
  RentalDetail: notYet,
  RentalManagement: notYet,
  MyRentals: { ...notYet, initialParams: { initialTab: 'requests' } },
  ActiveRental: { ...notYet, initialParams: { initialTab: 'active' } },
  RentalDispute: { ...notYet, initialParams: { initialTab: 'disputes' } },
  SavedRentals: notYet,
  Listings: notYet,
  BuyCredits: notYet,
  TermsAndConditions: notYet,
  EventDetail: notYet,
  PostEvent: notYet,
  EventReview: { ...notYet, initialParams: { filter: 'event' } },
  DiscoverReview: { ...notYet, initialParams: { filter: 'discover' } },
  WorkerProfileCreate: notYet,
  MyWorkerProfile: notYet,
  WorkerTraits: notYet,
  SwipeToAccept: notYet,
  EmployerApplications: notYet,
  ApplicantCard: notYet,
  PostJobCard: notYet,
  WorkerDetail: notYet,
  EmployerDetail: notYet,
  JobCardDetail: notYet,
  HireChat: notYet,
  MarketplaceChat: notYet,
  RentalChat: notYet,
  NotificationPreferences: notYet,
  NotificationsInbox: notYet,
  AccessibilitySettings: {
    screen: onDemand(() =>
      import('../profile/AccessibilitySettingsScreen').then((module) => module.AccessibilitySettingsScreen),
    ),
  },
  PublicProfile: notYet,
  FriendsList: notYet,
  FriendRequests: notYet,
  FriendChat: notYet,
  ChatInbox: notYet,
  EditProfile: notYet,
  ...gallery,
};
