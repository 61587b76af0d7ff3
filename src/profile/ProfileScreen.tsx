import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { PageTitle } from '@/design/basics/PageTitle';
import { Scroll } from '@/design/basics/Scroll';
import { LinkRow } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/profile';
import { COLOR, SPACE } from '@/design/theme/theme';
import { useAction } from '@/lib/loading/useAction';
import { useAuth } from '@/state/AuthProvider';
import { useMyProfile } from '@/state/useMyProfile';

/** Who is signed in, the way to what is theirs, and the way out. */
export function ProfileScreen() {
  const navigation = useNavigation();
  const t = useText();
  const { isAuthed, signOut } = useAuth();
  const me = useMyProfile();
  // The shell leads on to the main screen.
  const leave = useAction(signOut, { title: t('something_went_wrong'), failed: t('pfx_err_logout') });

  return (
    <Scroll style={styles.screen}>
      <PageTitle
        title={t('tab_profile')}
        style={styles.title}
        subtitle={me && [me.full_name, `${me.handle}@nuvato`].filter(Boolean).join(' · ')}
      />
      <LinkRow
        icon="business-outline"
        moduleKey="discover"
        label={t('od_title')}
        onPress={() => navigation.navigate('OwnerDashboard')}
      />
      <LinkRow icon="people-outline" label={t('pfx_friends')} onPress={() => navigation.navigate('FriendsList')} />
      <LinkRow
        icon="person-add-outline"
        label={t('pfx_friend_requests')}
        onPress={() => navigation.navigate('FriendRequests')}
      />
      <LinkRow icon="ban-outline" label={t('pfx_blocked')} onPress={() => navigation.navigate('BlockedUsers')} />
      <LinkRow
        icon="notifications-outline"
        label={t('pfx_notification_settings')}
        onPress={() => navigation.navigate('NotificationPreferences')}
      />
      <LinkRow
        icon="text-outline"
        label={t('pfx_display_reading')}
        onPress={() => navigation.navigate('AccessibilitySettings')}
      />
      <LinkRow
        icon="document-text-outline"
        label={t('br_terms')}
        onPress={() => navigation.navigate('TermsAndConditions')}
      />
      {isAuthed && (
        <Button
          icon="log-out-outline"
          look="outlined"
          color={COLOR.danger}
          label={t('pfx_logout')}
          busy={leave.busy}
          onPress={() => leave.run()}
          style={styles.logOut}
        />
      )}
    </Scroll>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.bg },
  title: { marginBottom: SPACE.lg },
  logOut: { margin: SPACE.xl },
});
