import Ionicons from '@expo/vector-icons/Ionicons';
import { type ComponentProps, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { C, Field } from '@/design/forms/onboardingUi';
import { useLanguage } from '@/design/language/language';
import { at } from '@/design/texts/accounts';
import { useAccessibility } from '@/design/theme/accessibility';

type Props = ComponentProps<typeof Field> & { isNew?: boolean };

/** A password, hidden until its owner wants to see it. */
export function PasswordField({ isNew = false, ...field }: Props) {
  const { lang } = useLanguage();
  const { tap } = useAccessibility();
  const [isShown, setShown] = useState(false);
  return (
    <Field
      icon="lock-closed-outline"
      secureTextEntry={!isShown}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete={isNew ? 'new-password' : 'current-password'}
      textContentType={isNew ? 'newPassword' : 'password'}
      returnKeyType="go"
      submitBehavior="submit"
      trailing={
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={at(isShown ? 'x2_auth_hide_password' : 'x2_auth_show_password', lang)}
          onPress={() => setShown(!isShown)}
          style={[styles.eye, { width: tap, height: tap }]}
        >
          <Ionicons name={isShown ? 'eye-off-outline' : 'eye-outline'} size={22} color={C.textMuted} />
        </Pressable>
      }
      {...field}
    />
  );
}

const styles = StyleSheet.create({ eye: { alignItems: 'center', justifyContent: 'center', marginRight: -10 } });
