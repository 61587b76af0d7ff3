/*
 * Turns up to two actions into footer buttons, each with a haptic tick.
 */
import { BarStep } from '@/design/detail/BarStep';
import type { Glyph } from '@/design/theme/icons';
import { MODULE, type ModuleKey } from '@/design/theme/theme';
import { withTap } from '../kit/jobsKit';

type Action = {
  key: string;
  label: string;
  icon?: Glyph;
  onPress(): unknown;
  primary?: boolean;
  disabled?: boolean;
  busy?: boolean;
};
type Props = { moduleKey: ModuleKey; actions: (Action | false | null | undefined)[]; color?: string };

/** For a `Screen`'s footer: two actions at most, the main one on the right. */
export function DetailFooter({ moduleKey, actions, color = MODULE[moduleKey].dark }: Props) {
  // Empty entries go first, so they don't use up a place. The cut to two comes before the sorting:
  // a main action in third place is dropped, while one in first place moves to the right.
  return actions
    .flatMap((action) => action || [])
    .slice(0, 2)
    .sort((a, b) => Number(Boolean(a.primary)) - Number(Boolean(b.primary)))
    .map(({ key, primary, onPress, ...step }) => (
      <BarStep key={key} grow quiet={!primary} color={color} onPress={withTap(onPress)} {...step} />
    ));
}
