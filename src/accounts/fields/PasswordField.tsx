/*
 * Wraps `Field` for passwords, with a button at its end that shows or hides the text. The text
 * itself stays with the parent; only the visibility is kept here.
 */
import { type ComponentProps, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Tap } from '@/design/basics/Tap';
import { Field } from '@/design/forms/onboardingUi';
import { useText } from '@/design/texts/accounts';

/**
 * `isNew` tells password managers whether to suggest a new password or fill in a saved one.
 */
type Props = ComponentProps<typeof Field> & { isNew?: boolean };

/** A password, hidden until its owner wants to see it. */
export function PasswordField({ isNew = false, ...field }: Props) {
  const t = useText();
  const [isShown, setShown] = useState(false);
  // The caller's props are spread last and win over these. Passing `trailing` would therefore
  // remove the eye button.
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
        <Tap
          center
          label={t(isShown ? 'x2_auth_hide_password' : 'x2_auth_show_password')}
          style={styles.eye}
          onPress={() => setShown(!isShown)}
        >
          <Icon name={isShown ? 'eye-off-outline' : 'eye-outline'} size={22} />
        </Tap>
      }
      {...field}
    />
  );
}

const styles = StyleSheet.create({ eye: { marginRight: -10 } });
