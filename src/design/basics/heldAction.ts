import type { PressableProps } from 'react-native';

/**
 * What a long press does, for a control that does something else when it is tapped. Screen readers on phones offer it by
 * this name. Keyboards and browsers have no such list, so there must be a button for it somewhere too.
 */
export const heldAction = (label: string, act: () => void) =>
  ({
    onLongPress: act,
    accessibilityActions: [{ name: 'longpress', label }],
    onAccessibilityAction: act,
  }) satisfies PressableProps;
