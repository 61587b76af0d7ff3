import { COLOR, RADIUS, SHADOW } from '../theme/theme';
import { Stack, type StackProps } from './Stack';
import { Tap, type TapProps } from './Tap';

type Props = Omit<StackProps, 'role'> &
  Pick<TapProps, 'onPress' | 'role' | 'label' | 'hint' | 'selected' | 'disabled'> & { raised?: boolean };

const LOOK = { gap: 'md', pad: 'lg', background: COLOR.surface, border: COLOR.line, radius: RADIUS.card } as const;

/** A white box around what belongs together. With `onPress` all of it can be pressed. */
export function Card({ raised, onPress, role, label, hint, selected, disabled, ...stack }: Props) {
  const box = { ...LOOK, ...stack, style: [raised && SHADOW.card, stack.style] };
  return onPress ? <Tap {...box} {...{ onPress, role, label, hint, selected, disabled }} /> : <Stack {...box} />;
}
