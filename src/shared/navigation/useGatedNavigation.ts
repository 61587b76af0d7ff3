import { CommonActions, useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { MODULES } from '@/constants/modules';
import { useAuth } from '@/state/AuthProvider';

type Screens = ReactNavigation.RootParamList;
type Options = { skipGate?: boolean };
type Target<Name> = Name extends keyof Screens
  ? undefined extends Screens[Name]
    ? [screen: Name, params?: Screens[Name], options?: Options]
    : [screen: Name, params: Screens[Name], options?: Options]
  : never;

const OPEN_TO_GUESTS: (keyof Screens)[] = [
  ...(['Splash', 'Auth', 'Main', 'Home', 'Onboarding', 'ResetPassword', 'PrivacyConsent', 'LostBoth'] as const),
  ...(['WelcomeGuide', 'Listings', 'TermsAndConditions'] as const),
  ...Object.values(MODULES).map(({ screen }) => screen),
];

/** Opens screens by name, and asks guests to sign in first where a screen needs it. Returns whether it opened. */
export function useGatedNavigation() {
  const navigation = useNavigation();
  const { requireAuth } = useAuth();
  return useMemo(
    () => ({
      navigate<Name extends keyof Screens>(...[screen, params, options]: Target<Name>): boolean {
        const isOpen = OPEN_TO_GUESTS.includes(screen);
        if (!isOpen && !options?.skipGate && !requireAuth({ screen, params })) return false;
        try {
          // Somebody who came from one of these goes back to it, instead of getting a second one on top.
          navigation.dispatch(CommonActions.navigate(screen, params, { pop: isOpen }));
          return true;
        } catch (error) {
          console.warn('[useGatedNavigation] navigate failed:', (error as Error).message);
          return false;
        }
      },
    }),
    [navigation, requireAuth],
  );
}
