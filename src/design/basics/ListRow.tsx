import type { ReactNode } from 'react';
import type { Glyph } from '../theme/icons';
import { COLOR, RADIUS } from '../theme/theme';
import { Icon } from './Icon';
import { IconTile } from './IconTile';
import type { Layout } from './layout';
import { Stack } from './Stack';
import { Tap, type TapProps } from './Tap';
import { Text, type TextProps } from './Text';

type Props = Layout &
  Pick<TapProps, 'onPress' | 'role' | 'label' | 'hint' | 'selected' | 'disabled' | 'least' | 'style'> & {
    title: string;
    subtitle?: string | null;
    icon?: Glyph;
    /** The icon's colour, and the tint behind it. */
    color?: string;
    tint?: string;
    /** In place of the icon, such as an avatar. */
    left?: ReactNode;
    /** In place of the arrow of a row that can be pressed; `null` for nothing. */
    right?: ReactNode;
    /** A line below the row. */
    divider?: boolean;
    /** Changes to the title's size, weight or colour. */
    text?: TextProps;
  };

const DIVIDER = { borderBottomWidth: 1, borderBottomColor: COLOR.line };

/** One entry of a menu or a plain list. */
export function ListRow({ title, subtitle, icon, color, tint, left, right, divider, text, ...more }: Props) {
  const { onPress, role, label, hint, selected, disabled, least, style, ...layout } = more;
  const box = { row: true, gap: 'md', padY: 'sm', ...layout, style: [divider && DIVIDER, style] } satisfies TapProps;
  const content = (
    <>
      {left ?? (icon && <IconTile name={icon} size={36} radius={RADIUS.sm} color={color} background={tint} />)}
      <Stack grow gap={2}>
        <Text weight={800} {...text}>
          {title}
        </Text>
        {subtitle ? (
          <Text size="meta" tone="muted">
            {subtitle}
          </Text>
        ) : null}
      </Stack>
      {right === undefined && onPress ? <Icon name="chevron-forward" size={18} tone="muted" /> : right}
    </>
  );
  if (!onPress) return <Stack {...box}>{content}</Stack>;
  return (
    <Tap {...box} {...{ onPress, role, label, hint, selected, disabled, least }}>
      {content}
    </Tap>
  );
}
