import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CloseButton } from '../basics/CloseButton';
import { roundTo } from '../theme/accessibility';
import { COLOR, type FontTable, SPACE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';

type Props = {
  title?: string;
  subtitle?: string;
  /** Stands between the title and the button that closes the sheet. */
  action?: ReactNode;
  busy?: boolean;
  onClose?: () => void;
};

/** What a sheet is about, and the way out of it. */
export function SheetHead({ title, subtitle, action, busy = false, onClose }: Props) {
  const styles = useFontStyles(makeStyles);
  return (
    <View style={styles.head}>
      <View style={styles.texts}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      </View>
      {action}
      <CloseButton disabled={busy} onPress={onClose} style={[styles.close, busy && styles.dimmed]} />
    </View>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    head: { flexDirection: 'row', gap: SPACE.md, paddingTop: SPACE.xs, paddingBottom: SPACE.md },
    texts: { flex: 1, justifyContent: 'center', gap: 2 },
    title: { fontSize: font.h3, fontWeight: '900', color: COLOR.ink },
    subtitle: { fontSize: font.meta, lineHeight: roundTo(1, font.meta * 1.4), fontWeight: '600', color: COLOR.muted },
    close: { backgroundColor: COLOR.fill, borderRadius: 999 },
    dimmed: { opacity: 0.5 },
  });
