import { CommonActions, useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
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
  ...(['WelcomeGuide', 'Rentals', 'Marketplace', 'Jobs', 'CityNews', 'Events', 'Discover', 'Listings'] as const),
  'TermsAndConditions',
];

/** Opens screens by name, and asks guests to sign in first where a screen needs it. The answer says whether it opened. */
export function useGatedNavigation() {
  const navigation = useNavigation();
  const { requireAuth } = useAuth();
  return useMemo(
    () => ({
      navigate<Name extends keyof Screens>(...[screen, params, options]: Target<Name>): boolean {
        const isOpen = OPEN_TO_GUESTS.includes(screen);
        if (!isOpen && !options?.skipGate && !requireAuth({ screen, params })) return false;
        try {
          // These are places: whoever comes from there goes back instead of getting a second one on top.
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
