/*
 * Ties the profile area's route names to exports of './screens', which is handed over as a
 * function, so the screens aren't imported statically here.
 */
import { type AreaRoutes, areaScreens } from '@/shared/navigation/areaScreens';

const entry = areaScreens(() => import('./screens'));

export const profileRoutes = {
  ProfileScreen: entry('ProfileScreen'),
  AccessibilitySettings: entry('AccessibilitySettingsScreen'),
  EditProfile: entry('EditProfileScreen'),
  PublicProfile: entry('PublicProfileScreen'),
  Listings: entry('ListingsScreen'),
  SavedRentals: entry('SavedRentalsScreen'),
  PrivacySettings: entry('PrivacySettingsScreen'),
} satisfies AreaRoutes;
