/*
 * Stacks an icon, a title and a line of text in the centre, as the common head of the handover
 * dialogs. It holds no state, and the texts must arrive already translated.
 */
import { IconTile } from '@/design/basics/IconTile';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import type { Glyph } from '@/design/theme/icons';
import { COLOR } from '@/design/theme/theme';

export function HandoverHeading({ icon, title, body }: { icon: Glyph; title: string; body: string }) {
  return (
    <Stack align="center" gap="sm">
      <IconTile name={icon} size={52} iconSize={26} color={COLOR.brandDeep} background={COLOR.brandTint} />
      <Text heading size="h3" weight={900} align="center">
        {title}
      </Text>
      <Text leading={1.4} tone="body" align="center">
        {body}
      </Text>
    </Stack>
  );
}
