import { type AreaRoutes, areaScreens } from '@/shared/navigation/areaScreens';

const entry = areaScreens(() => import('./screens'));

export const profileRoutes = {
  ProfileScreen: entry('ProfileScreen'),
  AccessibilitySettings: entry('AccessibilitySettingsScreen'),
} satisfies AreaRoutes;
