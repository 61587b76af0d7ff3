/*
 * Watches the navigation state and, when a guest lands on a guarded screen, opens the sign-in
 * sheet with the way back to that screen and then leaves it. The check runs at each navigation
 * change and once more when the auth state has loaded. A ref remembers the screen being dealt
 * with, so that repeated state events don't ask twice.
 */
import { useEffect, useRef } from 'react';
import type { AuthIntent } from '@/lib/session/authIntent';
import { supabase } from '@/lib/supabase';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useAuth } from '@/state/AuthProvider';
import type { navigationRef } from './navigationRef';

/**
 * Compared with the name of the innermost focused route, so a screen is found in whichever stack
 * it stands.
 */
const GUARDED = new Set([
  ...['RentalDetail', 'MarketplaceDetail', 'JobCardDetail', 'WorkerDetail', 'EmployerDetail', 'EventDetail'],
  ...['DiscoverDetail', 'NewsDetail', 'FriendChat', 'HireChat', 'MarketplaceChat', 'RentalChat', 'ChatInbox'],
  ...['DiscoverReview', 'EventReview', 'ReviewScreen', 'PublicProfile', 'EditProfile', 'FriendsList'],
  ...['FriendRequests', 'BlockedUsers', 'MyWorkerProfile', 'WorkerProfileCreate', 'WalletScreen', 'BuyCredits'],
  ...['AddRental', 'AddListing', 'PostJobCard', 'PostEvent', 'PostDiscover', 'CreateNews', 'EasyPost'],
  ...['RentalManagement', 'MarketplaceManagement', 'MyRentals', 'ActiveRental', 'RentalDispute', 'SavedRentals'],
  ...['OwnerDashboard', 'SubmitCorrection', 'VerifyAccount', 'VerifyDigiLocker', 'NotificationPreferences'],
  ...['NotificationsInbox', 'PrivacySettings', 'AccessibilitySettings'],
]);

/** Keeps guests from screens that need an account, however they got there: by a link, a notification, a button. */
export function NavigationGuard({ navRef }: { navRef: typeof navigationRef }) {
  const { loading, isAuthed, openGateSheet } = useAuth();
  // Set before the session is read, as further state events can arrive during that wait. Reaching
  // an unguarded screen clears it, so a later visit asks again.
  const askedFor = useRef<string | null>(null);

  const check = useEffectEvent(async () => {
    if (loading) return;
    const route = isAuthed ? undefined : navRef.getCurrentRoute();
    if (!route || !GUARDED.has(route.name)) {
      askedFor.current = null;
      return;
    }
    if (route.name === askedFor.current) return;
    askedFor.current = route.name;
    const session = await supabase.auth.getSession().catch(() => null);
    if (session?.data.session) {
      askedFor.current = null; // the auth state hears of it in a moment
      return;
    }
    // The intent is worked out before going back, because it reads the navigation state that going
    // back changes.
    openGateSheet(intentOf(navRef, route));
    if (navRef.canGoBack()) navRef.goBack();
  });

  useEffect(() => navRef.addListener('state', () => void check()), [navRef]);
  useEffect(() => {
    if (!loading) void check();
  }, [loading]);
  return null;
}

/** The way to a route that may stand in one of the main screen's tabs only. */
function intentOf(navRef: typeof navigationRef, { name, params }: { name: string; params?: object }): AuthIntent {
  const root = navRef.getRootState();
  const tabs = root?.routes[root.index]?.state;
  const tab = tabs?.routes[tabs.index ?? 0]?.name;
  // A name that the root navigator knows is opened directly. Otherwise HireChat in the Chats tab
  // becomes Main, then Chats, then HireChat with its params.
  if (!tab || root?.routeNames.includes(name as never)) return { screen: name as AuthIntent['screen'], params };
  return { screen: 'Main', params: { screen: tab, params: { screen: name, params } } };
}
