import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';
import { ModuleButton } from '@/design/basics/ModuleButton';
import { PageTitle } from '@/design/basics/PageTitle';
import { useLanguage } from '@/design/language/language';
import { LinkRow } from '@/design/listings/listingKit';
import { at } from '@/design/texts/profile';
import { COLOR, SPACE } from '@/design/theme/theme';
import { showAlert } from '@/platform/alert';
import { useAuth } from '@/state/AuthProvider';
import { useMyProfile } from '@/state/useMyProfile';

/** Who is signed in, the way to what is theirs, and the way out. */
export function ProfileScreen() {
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const { isAuthed, signOut } = useAuth();
  const me = useMyProfile();

  async function logOut() {
    try {
      await signOut(); // the shell leads on to the main screen
    } catch {
      showAlert(at('something_went_wrong', lang), at('pfx_err_logout', lang));
    }
  }

  return (
    <ScrollView style={styles.screen}>
      <PageTitle
        title={at('tab_profile', lang)}
        style={styles.title}
        subtitle={me && [me.full_name, `${me.handle}@nuvato`].filter(Boolean).join(' · ')}
      />
      <LinkRow
        icon="business-outline"
        moduleKey="discover"
        label={at('od_title', lang)}
        onPress={() => navigation.navigate('OwnerDashboard')}
      />
      <LinkRow
        icon="text-outline"
        label={at('pfx_display_reading', lang)}
        onPress={() => navigation.navigate('AccessibilitySettings')}
      />
      {isAuthed && (
        <ModuleButton
          icon="log-out-outline"
          look="outlined"
          color={COLOR.danger}
          label={at('pfx_logout', lang)}
          onPress={logOut}
          style={styles.logOut}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.bg },
  title: { marginBottom: SPACE.lg },
  logOut: { margin: SPACE.xl },
});
