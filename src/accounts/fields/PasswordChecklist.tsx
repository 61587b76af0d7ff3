/*
 * Shows each of `PASSWORD_RULES` as a row that is ticked once the password meets it. Nothing is
 * stored: the rules are tested again on every render, so the parent only has to pass on the
 * current text.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import type { Lang } from '@/design/language/language';
import { PASSWORD_RULES } from '@/lib/session/passwordRules';

/**
 * Without a password the rules are tested against an empty text.
 */
type Props = { password?: string; lang?: Lang; style?: StyleProp<ViewStyle> };

/** Ticks off what a new password needs while it is typed. */
export function PasswordChecklist({ password = '', lang = 'en', style }: Props) {
  return (
    <Stack style={[styles.list, style]}>
      {PASSWORD_RULES.map((rule) => {
        // Drives icon, colour and `aria-checked` together. The row is announced as a checkbox but
        // marked disabled, as only typing can change it.
        const isMet = rule.test(password);
        return (
          <Row
            key={rule.key}
            gap={7}
            accessible
            accessibilityRole="checkbox"
            aria-checked={isMet}
            aria-disabled
            accessibilityLabel={rule[lang]}
            style={styles.rule}
          >
            <Icon name={isMet ? 'checkmark-circle' : 'ellipse-outline'} size={15} tone={isMet ? 'success' : 'faint'} />
            <Text shrink size={12} weight={700} tone={isMet ? 'success' : 'muted'}>
              {rule[lang]}
            </Text>
          </Row>
        );
      })}
    </Stack>
  );
}

const styles = StyleSheet.create({ list: { marginTop: 8 }, rule: { minHeight: 24 } });
