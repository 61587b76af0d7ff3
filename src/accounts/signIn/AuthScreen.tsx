/*
 * Draws the sign-in page: the brand on top, the current stage in the middle and a line of
 * reassurance at the bottom. `useSignIn` owns the state, and its `stage` picks the component from
 * `STAGES`. That component gets the whole `form`, and moves on by calling its actions, which
 * change `stage` and so swap the page.
 */
import { Image, StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { brandMark } from '@/platform/brandMark';
import { AccountPage } from '../AccountPage';
import { ChooseStage, CodeStage, EmailStage, NewUserStage, PasswordStage, ResetStage } from './AuthStages';
import { useSignIn } from './useSignIn';

/**
 * The keys are the values that `form.stage` can take. A new stage needs an entry here and a
 * component that accepts `form` alone.
 */
const STAGES = {
  email: EmailStage,
  password: PasswordStage,
  new: NewUserStage,
  choose: ChooseStage,
  reset: ResetStage,
  code: CodeStage,
};

export function AuthScreen() {
  const form = useSignIn();
  const Stage = STAGES[form.stage];
  return (
    // A new page for each stage, so that each begins at its top.
    <AccountPage key={form.stage}>
      <Row center gap={12} style={styles.brand}>
        <Image source={brandMark} style={styles.icon} accessible={false} />
        <Stack style={styles.names}>
          <Text size={26} weight={900}>
            Nuvato
          </Text>
          <Text size={11} weight={800} tone="brandDark" style={form.lang === 'en' && styles.spaced}>
            {form.t('tagline')}
          </Text>
        </Stack>
      </Row>
      <Stage form={form} />
      <Stack justify="flex-end" style={styles.trust}>
        <Text size={12} tone="muted" align="center">
          <Icon name="shield-checkmark-outline" size={14} tone="muted" /> {form.t('trust')}
        </Text>
      </Stack>
    </AccountPage>
  );
}

const styles = StyleSheet.create({
  brand: { marginBottom: 20 },
  icon: { width: 60, height: 60, borderRadius: 16 },
  names: { flexShrink: 1 },
  // Devanagari's line above the letters would break.
  spaced: { letterSpacing: 2 },
  trust: { flexGrow: 1, paddingTop: 28 },
});
