import Ionicons from '@expo/vector-icons/Ionicons';
import { Image, KeyboardAvoidingView, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { C } from '@/design/forms/onboardingUi';
import { useScaledStyles } from '@/design/theme/textScale';
import { ChooseStage, CodeStage, EmailStage, NewUserStage, PasswordStage, ResetStage } from './AuthStages';
import { useSignIn } from './useSignIn';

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
  const { top, left, right, bottom } = useSafeAreaInsets();
  const scaled = useScaledStyles(texts);
  const Stage = STAGES[form.stage];
  return (
    <KeyboardAvoidingView
      behavior="padding"
      style={[styles.page, { paddingTop: top, paddingLeft: left, paddingRight: right }]}
    >
      {/* A new one for each stage, so that each begins at its top. */}
      <ScrollView
        key={form.stage}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: 28 + bottom }]}
      >
        <View style={styles.brand}>
          <Image source={require('../../../assets/icon.png')} style={styles.icon} accessible={false} />
          <View style={styles.names}>
            <Text style={scaled.name}>Nuvato</Text>
            <Text style={[scaled.tagline, form.lang === 'en' && styles.spaced]}>{form.t('tagline')}</Text>
          </View>
        </View>
        <Stage form={form} />
        <View style={styles.trust}>
          <Text style={scaled.trust}>
            <Ionicons name="shield-checkmark-outline" size={14} /> {form.t('trust')}
          </Text>
        </View>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: C.bg },
  content: { flexGrow: 1, width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 24, paddingTop: 20 },
  brand: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12, marginBottom: 20 },
  icon: { width: 60, height: 60, borderRadius: 16 },
  names: { flexShrink: 1 },
  // Devanagari's line above the letters would break.
  spaced: { letterSpacing: 2 },
  trust: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 28 },
});
const texts = StyleSheet.create({
  name: { fontSize: 26, fontWeight: '900', color: C.text },
  tagline: { fontSize: 11, fontWeight: '800', color: C.accentDark },
  trust: { fontSize: 12, textAlign: 'center', color: C.textFaint },
});
