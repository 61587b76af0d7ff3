import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import { notePressed, voiceOf } from '@/platform/screenReader';
import { useAccessibility } from '../theme/accessibility';
import { type Layout, splitLayout } from './layout';

type Role = 'button' | 'link' | 'tab' | 'radio' | 'checkbox' | 'switch' | 'menuitem' | 'none';

export type TapProps = Omit<PressableProps, 'role' | 'style' | 'children'> &
  Layout & {
    /** `none` hides it from screen readers and the Tab key: for a second way to press what has a control of its own. */
    role?: Role;
    /** Needed where no words show. Where some do, it must contain them, or voice control can't find it. */
    label?: string;
    hint?: string;
    /** Chosen, checked or switched on. It is announced in the way that the role asks for. */
    selected?: boolean;
    expanded?: boolean;
    /** Its action is running: it ignores presses and keeps the keyboard's focus. */
    busy?: boolean;
    /** The least height and width, if not the person's own touch size. */
    least?: number;
    /** In place of the slight fading under a finger; `null` for no change. */
    pressedStyle?: StyleProp<ViewStyle>;
    style?: StyleProp<ViewStyle>;
    ref?: Ref<View>;
    children?: ReactNode;
  };

const PRESSED = { opacity: 0.7 };

function selectedState(role: Role, selected?: boolean) {
  if (selected === undefined) return undefined;
  if (role === 'tab') return { 'aria-selected': selected };
  if (role === 'radio' || role === 'checkbox' || role === 'switch') return { 'aria-checked': selected };
  // Browsers allow no `aria-selected` on a button, and phones know no `aria-pressed`.
  return { 'aria-pressed': selected, accessibilityState: { selected } };
}

/** Anything that can be pressed. */
export function Tap(props: TapProps) {
  const { tap } = useAccessibility();
  const [layout, own] = splitLayout(props);
  const { role = 'button', label, hint, selected, expanded, busy, least = tap, pressedStyle = PRESSED, ...rest } = own;
  return (
    <Pressable
      {...(role === 'none' ? { accessible: false, tabIndex: -1 } : { accessibilityRole: role })}
      accessibilityLabel={label}
      accessibilityHint={hint}
      aria-expanded={expanded}
      aria-busy={busy}
      {...selectedState(role, selected)}
      {...voiceOf(label)}
      {...(busy && { tabIndex: 0 })}
      {...rest}
      disabled={rest.disabled || busy}
      onPress={
        rest.onPress &&
        ((event) => {
          notePressed(event.currentTarget);
          rest.onPress?.(event);
        })
      }
      style={({ pressed }) => [
        least > 0 && { minHeight: least, minWidth: least },
        layout,
        rest.style,
        pressed && pressedStyle,
      ]}
    />
  );
}
