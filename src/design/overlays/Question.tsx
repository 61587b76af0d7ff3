import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { COLOR, type FontTable, SPACE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';

type Props = { label: string; required?: boolean; help?: string; error?: string; children: ReactNode };

/** A question of a form whose answer is chosen rather than typed, and what there is to say about it. */
export function Question({ label, required, help, error, children }: Props) {
  const styles = useFontStyles(makeStyles);
  return (
    <View style={styles.question}>
      <Text style={styles.label}>{required ? `${label} *` : label}</Text>
      {children}
      {error ? (
        <Text accessibilityRole="alert" accessibilityLiveRegion="polite" style={styles.error}>
          {error}
        </Text>
      ) : null}
      {help ? <Text style={styles.help}>{help}</Text> : null}
    </View>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    question: { gap: SPACE.sm },
    label: { fontSize: font.body, fontWeight: '700', color: COLOR.ink },
    error: { fontSize: font.meta, color: COLOR.danger },
    help: { fontSize: font.meta, lineHeight: Math.round(font.meta * 1.4), color: COLOR.muted },
  });
