/*
 * Lays out the account side of one's own profile as three groups of links, followed by logging out
 * and account deletion. Most rows only navigate to another screen; contacting support and opening
 * the guide are handled here. The profile object comes from the parent and is passed on to
 * `DangerZone`, so both work on the same loaded data.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useText } from '@/design/texts/profile';
import { COLOR, MODULE } from '@/design/theme/theme';
import { SUPPORT_EMAIL } from '@/lib/settings';
import { showAlert } from '@/platform/alert';
import { WelcomeGuideModal } from '@/shared/gates/WelcomeGuideModal';
import { ActionRows } from '../ActionRows';
import { DangerZone } from './DangerZone';
import { useProfileText } from './profileTexts';
import { openSupportSite } from './supportLink';
import type { OwnProfile } from './useOwnProfile';

/**
 * `me` may still be loading: the friends badge reads `me.stats` optionally and is undefined until
 * the figures are there, while the links work regardless.
 */
export function AccountTab({ me }: { me: OwnProfile }) {
  const { navigate } = useNavigation();
  const t = useProfileText();
  // Two text sources are in use: `t` for the profile's own keys, and `shared` for the prefixed
  // ones such as `br_terms`. A key has to be looked up through the right one.
  const shared = useText();
  // The guide stays mounted below the rows, and this flag only switches its visibility.
  const [showsGuide, setShowsGuide] = useState(false);
  // Icons take the accent of the module their row leads to. Rows without an `iconColor` leave the
  // choice to `ActionRows`.
  const { rentals, market, discover, jobs, feed } = MODULE;

  async function contactSupport() {
    // When the support page can't be opened, the alert shows the support address as its message,
    // so the user still has a way to write.
    if (!(await openSupportSite(me.profile))) showAlert(t('browserFailed'), SUPPORT_EMAIL);
  }

  // A fragment adds no view of its own, so the groups become direct children of the spaced `Stack`
  // in `ProfileScreen`.
  return (
    <>
      <ActionRows
        title={t('secContent')}
        rows={[
          {
            icon: 'list-outline',
            iconColor: rentals.accent,
            label: t('myListings'),
            onPress: () => navigate('Listings'),
          },
          {
            icon: 'clipboard-outline',
            iconColor: rentals.accent,
            label: t('myRentals'),
            onPress: () => navigate('RentalManagement'),
          },
          {
            icon: 'basket-outline',
            iconColor: market.accent,
            label: t('myDeals'),
            onPress: () => navigate('MarketplaceManagement'),
          },
          {
            icon: 'compass-outline',
            iconColor: discover.accent,
            label: t('myPlaces'),
            // Route names differ from the labels in places: "my places" opens `OwnerDashboard`,
            // and the saved items below open `SavedRentals`. Go by the route when moving a row.
            onPress: () => navigate('OwnerDashboard'),
          },
          { icon: 'bookmark-outline', label: t('savedItems'), onPress: () => navigate('SavedRentals') },
          {
            icon: 'hammer-outline',
            iconColor: jobs.accent,
            label: t('myWorkerProfile'),
            onPress: () => navigate('MyWorkerProfile'),
          },
        ]}
      />
      <ActionRows
        title={t('secSocial')}
        color={feed.accent}
        rows={[
          {
            icon: 'people-outline',
            iconColor: feed.accent,
            label: t('myFriends'),
            badge: me.stats?.friends_count,
            onPress: () => navigate('FriendsList'),
          },
          {
            icon: 'person-add-outline',
            iconColor: feed.accent,
            label: t('friendRequests'),
            onPress: () => navigate('FriendRequests'),
          },
          {
            icon: 'ban-outline',
            iconColor: COLOR.danger,
            label: t('blockedUsers'),
            onPress: () => navigate('BlockedUsers'),
          },
        ]}
      />
      <ActionRows
        title={t('secSettings')}
        color={COLOR.ink}
        rows={[
          {
            icon: 'text-outline',
            label: shared('pfx_display_reading'),
            onPress: () => navigate('AccessibilitySettings'),
          },
          {
            icon: 'shield-checkmark-outline',
            iconColor: COLOR.success,
            label: t('verification'),
            onPress: () => navigate('VerifyAccount'),
          },
          {
            icon: 'notifications-outline',
            iconColor: COLOR.warn,
            label: t('notifications'),
            onPress: () => navigate('NotificationPreferences'),
          },
          {
            icon: 'lock-closed-outline',
            iconColor: COLOR.ink,
            label: t('privacy'),
            onPress: () => navigate('PrivacySettings'),
          },
          { icon: 'mail-outline', label: t('contactTeam'), onPress: contactSupport },
          { icon: 'book-outline', label: t('howItWorks'), onPress: () => setShowsGuide(true) },
          {
            icon: 'document-text-outline',
            iconColor: COLOR.ink,
            label: shared('br_terms'),
            onPress: () => navigate('TermsAndConditions'),
          },
        ]}
      />
      <DangerZone me={me} />
      <WelcomeGuideModal visible={showsGuide} onClose={() => setShowsGuide(false)} />
    </>
  );
}
