import { type AreaRoutes, areaScreens } from '@/shared/navigation/areaScreens';

const entry = areaScreens(() => import('./screens'));

export const discoverRoutes = {
  Discover: entry('DiscoverScreen'),
  DiscoverScreen: entry('DiscoverScreen'),
  DiscoverDetail: entry('DiscoverDetailScreen'),
  PostDiscover: entry('PostDiscoverScreen'),
  SubmitCorrection: entry('SubmitCorrectionScreen'),
  OwnerDashboard: entry('OwnerDashboardScreen'),
} satisfies AreaRoutes;
