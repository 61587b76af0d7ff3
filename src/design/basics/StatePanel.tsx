import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { Glyph } from '../theme/icons';
import { useHasLargeLetters } from '../theme/textScale';
import { COLOR, RADIUS } from '../theme/theme';
import { Button, type ButtonProps } from './Button';
import { IconTile } from './IconTile';
import { Row, Stack } from './Stack';
import { Text } from './Text';
import { useAnnounced } from './useAnnounced';

export type StatePanelProps = {
  icon: Glyph;
  title?: string;
  body?: string;
  /** It takes the place of something, which people who hear the app should know. */
  isNews?: boolean;
  /** Of the icon and the button; `iconColor` and `tint` where the icon has its own. */
  color?: string;
  iconColor?: string;
  tint?: string;
  /** The width of the icon's circle. */
  circle?: number;
  action?: ButtonProps;
  /** A lesser way out, such as going back. */
  secondAction?: ButtonProps;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Says why there is nothing to see, and what to do about it. It fills the room that it is given. */
export function StatePanel({
  icon,
  title,
  body,
  color = COLOR.brandDeep,
  iconColor = color,
  ...more
}: StatePanelProps) {
  // What to press stays in sight on a small phone with large letters.
  const isTight = useHasLargeLetters();
  const { isNews, tint, circle = isTight ? 48 : 72, action, secondAction, style, children } = more;
  useAnnounced(isNews && title);
  return (
    <Stack center gap="sm" padX="xxl" padY={isTight ? 16 : 36} style={[styles.panel, style]}>
      <IconTile
        name={icon}
        size={circle}
        iconSize={isTight ? 26 : 30}
        color={iconColor}
        background={tint}
        style={styles.icon}
      />
      {title ? (
        <Text heading size="title" weight={900} align="center">
          {title}
        </Text>
      ) : null}
      {body ? (
        <Text weight={600} leading={1.45} tone="muted" align="center" style={styles.body}>
          {body}
        </Text>
      ) : null}
      {(action || secondAction) && (
        <Row center wrap gap="md" style={styles.buttons}>
          {secondAction && <Button look="outlined" color={COLOR.ink} {...BUTTON} {...secondAction} />}
          {action && <Button color={color} {...BUTTON} {...action} />}
        </Row>
      )}
      {children}
    </Stack>
  );
}

const styles = StyleSheet.create({
  panel: { flexGrow: 1 },
  icon: { marginBottom: 7 },
  body: { maxWidth: 420 },
  // Where there is no room for both side by side, the main one is on top.
  buttons: { marginTop: 11, flexWrap: 'wrap-reverse' },
  button: { flexShrink: 1 },
});

const BUTTON = { radius: RADIUS.chip, padX: 18, style: styles.button };
