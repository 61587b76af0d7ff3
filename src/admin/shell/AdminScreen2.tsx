/*
 * Shows the operators' console across the whole window, in English, to an account whose profile
 * has the admin flag. The outer component sets up window, language and safe areas; the gate inside
 * it loads the profile and draws a loading state, the console or a refusal with a way back. The
 * console is handed the loaded profile, so it needn't deal with a missing one.
 */
import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { StatusBar } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { KeyboardSafe } from '@/design/basics/KeyboardSafe';
import { LanguageContext, useLanguage } from '@/design/language/language';
import { C } from '@/design/theme/admin';
import { getMyProfile } from '@/lib/api/myProfile';
import { useWholeWindow } from '@/platform/column';
import { errorText } from '../kit/dialogs';
import { EmptyState } from '../kit/EmptyState';
import { useReport } from '../kit/useReport';
import { Console } from './Console';

/** The operators' console. The app's own widgets speak English inside it too. */
export function AdminScreen2() {
  useWholeWindow();
  const language = useLanguage();
  // Memoized so that readers of the context get a new object only when the language changes.
  const english = useMemo(() => ({ ...language, lang: 'en' as const, pureHindi: false }), [language]);
  return (
    <LanguageContext value={english}>
      <StatusBar barStyle="dark-content" />
      <SafeAreaView edges={['top', 'left', 'right']} style={{ flex: 1, backgroundColor: C.surface }}>
        <KeyboardSafe style={{ backgroundColor: C.bg }}>
          <Gate />
        </KeyboardSafe>
      </SafeAreaView>
    </LanguageContext>
  );
}

const FILL = { flex: 1 };

/** It only decides what is drawn: every procedure checks the caller itself. */
function Gate() {
  const navigation = useNavigation();
  const { item: profile, status, error } = useReport('my profile', getMyProfile);
  const leave = () => navigation.goBack();

  // Has to come first: until loading ends there may be no profile yet, and an admin would see the
  // refusal for a moment.
  if (status === 'loading') return <EmptyState kind="loading" title="Loading admin…" style={FILL} />;
  if (profile?.is_admin) return <Console profile={profile} onLeave={leave} />;
  // Used as the title only if loading brought no error, which otherwise takes its place.
  const refusal = profile ? 'Admin only.' : 'Not signed in.';
  return (
    <EmptyState
      kind="error"
      icon="lock-closed-outline"
      title={error ? errorText(error, 'Could not load profile') : refusal}
      body="This portal is limited to accounts with the admin flag set."
      actionLabel="Go back"
      onAction={leave}
      style={FILL}
    />
  );
}
