import { accountsRoutes } from '@/accounts/routes';
import { chatRoutes } from '@/chat/routes';
import { discoverRoutes } from '@/discover/routes';
import { eventsRoutes } from '@/events/routes';
import { homeRoutes } from '@/home/routes';
import { newsRoutes } from '@/news/routes';
import { notificationsRoutes } from '@/notifications/routes';
import { profileRoutes } from '@/profile/routes';
import type { Entries } from '@/shared/navigation/areaScreens';
import { onDemand } from '@/shared/navigation/onDemand';
import type { RootRoutes, ShellRoute, TabOnlyRoutes } from '@/shared/navigation/routes';
import { verificationRoutes } from '@/verification/routes';
import { walletRoutes } from '@/wallet/routes';
import { unbuiltRoutes } from './unbuiltRoutes';

/** No release has it: the bundler drops the import. */
const gallery =
  __DEV__ || process.env.EXPO_PUBLIC_GALLERY
    ? { Gallery: { screen: onDemand(() => import('@/gallery/GalleryScreen').then((module) => module.GalleryScreen)) } }
    : {};

/** Every area's screens, one entry a route. */
export const screens: Entries<Omit<RootRoutes, ShellRoute> & TabOnlyRoutes> = {
  ...unbuiltRoutes,
  ...accountsRoutes,
  ...chatRoutes,
  ...discoverRoutes,
  ...eventsRoutes,
  ...homeRoutes,
  ...newsRoutes,
  ...notificationsRoutes,
  ...profileRoutes,
  ...verificationRoutes,
  ...walletRoutes,
  ...gallery,
};
