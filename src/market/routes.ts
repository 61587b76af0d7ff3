/*
 * Ties the market's route names to screens that share one dynamic import.
 */
import { type AreaRoutes, areaScreens } from '@/shared/navigation/areaScreens';

/**
 * Each name passed to `entry` must match an export of './screens'.
 */
const entry = areaScreens(() => import('./screens'));

export const marketRoutes = {
  Marketplace: entry('MarketplaceScreen'),
  MarketplaceDetail: entry('MarketplaceDetailScreen'),
  AddListing: entry('AddListingScreen'),
  MarketplaceChat: entry('MarketplaceChatScreen'),
  MarketplaceManagement: entry('MarketplaceManagementScreen'),
} satisfies AreaRoutes;
