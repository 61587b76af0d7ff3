import { accountsRoutes } from '@/accounts/routes';
import { adminRoutes } from '@/admin/routes';
import { chatRoutes } from '@/chat/routes';
import { discoverRoutes } from '@/discover/routes';
import { eventsRoutes } from '@/events/routes';
import { homeRoutes } from '@/home/routes';
import { jobsRoutes } from '@/jobs/routes';
import { marketRoutes } from '@/market/routes';
import { moderationRoutes } from '@/moderation/routes';
import { newsRoutes } from '@/news/routes';
import { notificationsRoutes } from '@/notifications/routes';
import { profileRoutes } from '@/profile/routes';
import { rentalsRoutes } from '@/rentals/routes';
import { searchRoutes } from '@/search/routes';
import type { Entries } from '@/shared/navigation/areaScreens';
import { onDemand } from '@/shared/navigation/onDemand';
import type { RootRoutes, ShellRoute, TabOnlyRoutes } from '@/shared/navigation/routes';
import { verificationRoutes } from '@/verification/routes';
import { walletRoutes } from '@/wallet/routes';

/** No release has it: the bundler drops the import. */
const gallery =
  __DEV__ || process.env.EXPO_PUBLIC_GALLERY
    ? { Gallery: { screen: onDemand(() => import('@/gallery/GalleryScreen').then((module) => module.GalleryScreen)) } }
    : {};

/** Every area's screens, one entry a route. */
export const screens: Entries<Omit<RootRoutes, ShellRoute> & TabOnlyRoutes> = {
  ...accountsRoutes,
  ...adminRoutes,
  ...chatRoutes,
  ...discoverRoutes,
  ...eventsRoutes,
  ...searchRoutes,
  ...homeRoutes,
  ...jobsRoutes,
  ...marketRoutes,
  ...moderationRoutes,
  ...newsRoutes,
  ...notificationsRoutes,
  ...profileRoutes,
  ...rentalsRoutes,
  ...verificationRoutes,
  ...walletRoutes,
  ...gallery,
};
