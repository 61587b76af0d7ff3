import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { useSheetInset } from '@/design/theme/insets';
import { AdminText } from './AdminText';
import { Button, type ButtonProps } from './Button';
import { RULE } from './Card';
import { useKeyboard } from './useKeyboard';

export type Action = ButtonProps & { key?: string };

type Props = {
  actions?: readonly Action[];
  /** Above the buttons: why one of them has to wait. */
  note?: string;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The decisions on a record, floating over the bottom of its page. */
export function ActionRow({ actions = [], note, children, style }: Props) {
  const { open, actionBottom } = useKeyboard();
  const inset = useSheetInset();
  if (actions.length === 0 && !children) return null;
  // Its ground reaches down to the edge, or the page would show through below the buttons.
  const paddingBottom = actionBottom + (open ? 0 : inset);
  return (
    <Stack gap={S.sm} padX={S.xl} background={C.floatSurface} style={[styles.bar, RULE, { paddingBottom }, style]}>
      {note && <AdminText look="meta">{note}</AdminText>}
      <Row gap={S.md}>
        {children ?? actions.map(({ key, ...action }) => <Button key={key ?? action.label} flex={1} {...action} />)}
      </Row>
    </Stack>
  );
}

const styles = StyleSheet.create({ bar: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: S.md } });
