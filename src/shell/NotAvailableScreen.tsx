/*
 * Shows a notice titled with the text found for the current route, or with the route's bare name
 * where there is none.
 */
import { useNavigation, useNavigationState, useRoute } from '@react-navigation/native';
import { Notice } from '@/design/basics/Notice';
import { useLanguage } from '@/design/language/language';
import { findText } from '@/design/texts/common';

/** Stands in for every screen that isn't built yet, under that screen's own name. */
export function NotAvailableScreen() {
  const navigation = useNavigation();
  const { name } = useRoute();
  const { lang } = useLanguage();
  // The first screen of a stack has nothing below it, so it gets no back button.
  const isOnTop = useNavigationState((state) => state.index) > 0;
  // WalletScreen becomes screen_wallet, and EditProfile becomes screen_edit_profile.
  const key = `screen${name.replace(/Screen$/, '').replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`)}`;
  return (
    <Notice
      icon="construct-outline"
      title={findText(key, lang) ?? name}
      body="not_available_body"
      action={isOnTop ? { label: 'back', onPress: navigation.goBack } : undefined}
    />
  );
}
