/*
 * Draws the heading above a section, with an optional icon, a subtitle and a link at its end. The
 * titles take the free width and are cut to one line, which keeps the link in view. The link needs
 * both `actionLabel` and `onAction`; with one of them alone nothing is drawn.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import type { Glyph } from '@/design/theme/icons';
import { C, S, T } from '@/design/theme/jobs';
import { withTap } from './tap';

type Props = {
  title: string;
  subtitle?: string;
  actionLabel?: string;
  onAction?: () => void;
  icon?: Glyph;
  style?: StyleProp<ViewStyle>;
};

/**
 * Screen readers hear the link together with the title, as in "See all, Near you", because several
 * sections may share the same link text. `style` comes last, so it can replace the default bottom
 * margin.
 */
export function SectionHeader({ title, subtitle, actionLabel, onAction, icon, style }: Props) {
  return (
    <Row gap={S.sm} style={[{ minHeight: 28, marginBottom: S.md }, style]}>
      <Stack grow>
        <Row gap={6}>
          {icon && <Icon name={icon} size={15} color={C.text} />}
          <Text heading shrink {...T.section} lines={1}>
            {title}
          </Text>
        </Row>
        {subtitle ? (
          <Text size={11.5} weight={600} color={C.text2} lines={1}>
            {subtitle}
          </Text>
        ) : null}
      </Stack>
      {actionLabel && onAction ? (
        <Tap row gap={2} hitSlop={10} label={`${actionLabel}, ${title}`} onPress={withTap(onAction)}>
          <Text size={12.5} weight={900} color={C.primary}>
            {actionLabel}
          </Text>
          <Icon name="chevron-forward" size={13} color={C.primary} />
        </Tap>
      ) : null}
    </Row>
  );
}
