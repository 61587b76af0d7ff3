import type { NavigatorScreenParams } from '@react-navigation/native';
import type { WithdrawQuota } from '@/lib/api/inrWithdraw';

type City = { cityId?: string };
type JobMode = 'WORK' | 'HIRE';
type JobPlace = City & { categoryGroup?: string | null; role?: string | null };
type WorkerRef = { workerProfileId?: string | null; workerUserId?: string };
type MyJobs = { initialTab?: 'applications' | 'invites' | 'alerts' | 'posted'; justSaved?: boolean } & City;
type RentalRequests = {
  initialTab?: 'requests' | 'incoming' | 'active' | 'disputes';
  openChatRequestId?: string;
  jumpToMessageId?: string;
};
/** What a person has said or photographed already, handed to a posting form. */
type Prefill = { prefill?: Record<string, unknown> };

/** Screens that stand in several stacks under one name. */
type Rentals = {
  Rentals: undefined;
  RentalDetail: { id: string };
  AddRental: Prefill | undefined;
  RentalChat: { requestId?: string; id?: string };
};
type Jobs = {
  JobsIntent: undefined;
  Jobs: { mode?: JobMode } | undefined;
  JobCategory: City & { mode?: JobMode; categoryGroup: string };
  JobResults: JobPlace & { mode?: JobMode; q?: string; filters?: Record<string, unknown>; focusSearch?: boolean };
  MyApplications: MyJobs | undefined;
  JobInvites: MyJobs | undefined;
  JobAlerts: MyJobs | undefined;
  JobRequestBoard: (City & { side?: 'need_help' | 'want_work'; prefill?: string }) | undefined;
  JobCategoryRequest: (City & { categoryGroup?: string; prefill?: string }) | undefined;
  JobInviteCompose: WorkerRef & { workerName?: string; role?: string; jobCardId?: string };
  JobCardDetail: { cardId: string; autoApply?: boolean };
  HireChat: JobPlace & {
    conversationId?: string | null;
    applicationId?: string;
    workerId?: string;
    workerProfileId?: string | null;
    workerName?: string;
    prefillText?: string;
    jumpToMessageId?: string;
  };
};
type Market = {
  Marketplace: { refresh?: number } | undefined;
  MarketplaceChat: {
    offerId: string;
    listingId?: string;
    listingTitle?: string;
    sellerId?: string;
    sellerName?: string;
    sellerAvatar?: string;
    offerPrice?: number;
    offerStatus?: string;
    jumpToMessageId?: string;
  };
};
type News = {
  CityNews: { categoryId?: string } | undefined;
  CreateNews: undefined;
  NewsDetail: { id?: string; postId: string; source?: string };
};
type Events = {
  Events: { eventId?: string } | undefined;
  EventDetail: { eventId: string };
  PostEvent: { mode: 'scout' | 'owner' };
  EventReview: { filter?: string } | undefined;
};
type Places = {
  Discover: undefined;
  DiscoverDetail: { placeId: string };
  DiscoverReview: { filter?: string } | undefined;
  SubmitCorrection: { placeId: string };
  OwnerDashboard: { placeId: string } | undefined;
};
type Account = { VerifyAccount: { focusLevel?: number | string; focus?: 'phone' | 'email' } | undefined };
type Credits = { BuyCredits: undefined; TermsAndConditions: undefined };
type Easy = { EasyPost: { module: 'rentals' | 'market' } };

/** `isFeed` asks for the feed also where operators have put a grid of the modules in its place; `thoughtId` for its comments. */
type Home = { HomeScreen: { isAsked: true; isFeed?: boolean; thoughtId?: string } | undefined; Admin2: undefined };
export type HomeRoutes = Home & Rentals & Jobs & Market & News & Events & Places & Easy;
export type DiscoverRoutes = { DiscoverScreen: undefined; PostDiscover: RootRoutes['PostDiscover'] } & Omit<
  Places,
  'Discover' | 'DiscoverReview'
>;
export type ReviewRoutes = { ReviewScreen: undefined } & Pick<Events, 'EventDetail'> &
  Pick<Places, 'DiscoverDetail'> &
  Account;
export type WalletRoutes = {
  WalletScreen: undefined;
  WithdrawRequest: { quota?: WithdrawQuota | null; redemptionPercent?: number } | undefined;
  WithdrawBankDetails: {
    amountInr: number;
    payoutInr: number;
    poolReturnInr: number;
    redemptionPercent?: number;
    holdDays: number;
    profile: { full_name: string | null } | null;
  };
  PanVerification: undefined;
} & Credits &
  Account;
export type ProfileRoutes = { ProfileScreen: undefined; NotificationPreferences: undefined };
export type ChatRoutes = { ChatInboxScreen: { filter?: string } | undefined } & Pick<Jobs, 'HireChat'> &
  Pick<Market, 'MarketplaceChat'> &
  Pick<Rentals, 'RentalChat'>;

type InTabs = HomeRoutes & DiscoverRoutes & ReviewRoutes & WalletRoutes & ProfileRoutes & ChatRoutes;
export type TabOnlyRoutes = Omit<InTabs, keyof RootRoutes>;

/** The tabs of the main screen; each but Post and Feed holds a stack of its own. */
export type TabRoutes = {
  Home: NavigatorScreenParams<HomeRoutes> | undefined;
  Chats: NavigatorScreenParams<ChatRoutes> | undefined;
  Post: undefined;
  Review: NavigatorScreenParams<ReviewRoutes> | undefined;
  Discover: NavigatorScreenParams<DiscoverRoutes> | undefined;
  Wallet: NavigatorScreenParams<WalletRoutes> | undefined;
  Profile: NavigatorScreenParams<ProfileRoutes> | undefined;
  Feed: undefined;
};

/** The routes that belong to no area: the splash, and the main screen on each of its tabs. */
export type ShellRoute = 'Splash' | 'Main' | 'Home' | 'Feed' | 'Wallet' | 'Profile';

/** Every screen that can be opened by name, with what it takes: a wrong link fails the type check. */
export type RootRoutes = {
  Splash: undefined;
  /** With an address: to its password. */
  Auth: { email?: string } | undefined;
  Onboarding: { mode?: 'complete'; email?: string } | undefined;
  ResetPassword: undefined;
  LostBoth: undefined;
  PrivacyConsent: { onDone?: () => void } | undefined;
  PrivacySettings: undefined;
  NotificationDiagnostics: undefined;
  BlockedUsers: undefined;
  WelcomeGuide: { onDone?: () => void } | undefined;
  Main: NavigatorScreenParams<TabRoutes> | undefined;
  Home: undefined;
  Feed: undefined;
  Wallet: undefined;
  Profile: undefined;
  PostDiscover: { mode?: string } | undefined;
  VerifyDigiLocker: { docType?: string } | undefined;
  TaskCenter: { audience: 'USER' | 'MODERATOR' } | undefined;
  AddListing: Prefill | undefined;
  MarketplaceDetail: { id: string };
  MarketplaceManagement:
    | { initialTab?: string; openDispute?: string; openEnquiry?: string; jumpToMessageId?: string }
    | undefined;
  RentalManagement: RentalRequests | undefined;
  MyRentals: RentalRequests | undefined;
  ActiveRental: RentalRequests | undefined;
  RentalDispute: RentalRequests | undefined;
  SavedRentals: { tab?: string } | undefined;
  Listings: { module?: string } | undefined;
  WorkerProfileCreate:
    | (JobPlace & { returnTo?: string; returnParams?: Record<string, string>; hintGroup?: string; editMode?: boolean })
    | undefined;
  MyWorkerProfile: undefined;
  WorkerTraits: undefined;
  SwipeToAccept: { cardId?: string; jobId?: string };
  EmployerApplications: { cardId?: string; cardTitle?: string } | undefined;
  ApplicantCard: { applicationId: string };
  PostJobCard: (JobPlace & { employerType?: 'regular' | 'daily' }) | undefined;
  WorkerDetail: WorkerRef & { role?: string };
  EmployerDetail: { employerUserId?: string; employerId?: string; userId?: string };
  NotificationPreferences: undefined;
  NotificationsInbox: undefined;
  AccessibilitySettings: undefined;
  PublicProfile: { userId: string; friendshipId?: string; context?: string };
  FriendsList: undefined;
  FriendRequests: undefined;
  FriendChat: {
    conversationId?: string;
    friendshipId?: string;
    userId?: string;
    friendName?: string;
    jumpToMessageId?: string;
  };
  ChatInbox: { filter?: string } | undefined;
  EditProfile: undefined;
  /** `area` is a file of gallery/areas. */
  Gallery?: { area?: string };
} & Rentals &
  Jobs &
  Market &
  News &
  Events &
  Places &
  Account &
  Credits &
  Easy;

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RootRoutes {}
  }
}
