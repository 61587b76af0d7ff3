import { Button } from '@/design/basics/Button';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, type ModuleKey, RADIUS } from '@/design/theme/theme';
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
  return actions
    .flatMap((action) => action || [])
    .slice(0, 2)
    .sort((a, b) => Number(Boolean(a.primary)) - Number(Boolean(b.primary)))
    .map(({ key, primary, onPress, ...button }) => (
      <Button
        key={key}
        grow
        padX="md"
        radius={RADIUS.chip}
        look={primary ? 'filled' : 'outlined'}
        color={color}
        iconColor={primary ? undefined : color}
        text={primary ? undefined : { color: COLOR.ink }}
        onPress={withTap(onPress)}
        {...button}
      />
    ));
}
