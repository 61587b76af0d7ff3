import { type TextKey, useText } from '../language/text';
import type { Glyph } from '../theme/icons';
import { COLOR } from '../theme/theme';
import { StatePanel } from './StatePanel';

type Props = {
  icon?: Glyph;
  title: string;
  body: TextKey;
  action?: { label: TextKey; onPress(): void };
};

/** A whole page that says one thing, and what to do about it. */
export function Notice({ icon = 'cloud-offline-outline', title, body, action }: Props) {
  const t = useText();
  return (
    <StatePanel
      icon={icon}
      title={title}
      body={t(body)}
      action={action && { label: t(action.label), onPress: action.onPress }}
      style={{ backgroundColor: COLOR.bg }}
    />
  );
}
