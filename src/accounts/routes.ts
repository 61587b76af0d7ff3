/*
 * Maps this area's route names to its screens, with the import of `./screens` wrapped in a
 * function so it can be deferred.
 */
import { type AreaRoutes, areaScreens } from '@/shared/navigation/areaScreens';

const entry = areaScreens(() => import('./screens'));

export const accountsRoutes = {
  Auth: entry('AuthScreen'),
  Onboarding: entry('OnboardingFlowScreen'),
  ResetPassword: entry('ResetPasswordScreen'),
  LostBoth: entry('LostBothScreen'),
  PrivacyConsent: entry('PrivacyConsentScreen'),
  WelcomeGuide: entry('WelcomeGuideScreen'),
} satisfies AreaRoutes;
