/*
 * Maps the area's route names to its screens, which share one dynamic import of the screens
 * module.
 */
import { type AreaRoutes, areaScreens } from '@/shared/navigation/areaScreens';

const entry = areaScreens(() => import('./screens'));

export const verificationRoutes = {
  VerifyAccount: entry('VerifyAccountScreen'),
  VerifyDigiLocker: entry('VerifyDigiLockerScreen'),
  PanVerification: entry('PanVerificationScreen'),
} satisfies AreaRoutes;
