import type { ReactNode } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import type { Glyph } from '@/design/theme/icons';
import { useFooterPadding } from '@/design/theme/insets';
import { COLOR, SPACE } from '@/design/theme/theme';

type Props = { icon: Glyph; text: string; hint?: string; children?: ReactNode };

/** Stands where the composer would, and says why there is none. */
export function ComposerNotice({ icon, text, hint, children }: Props) {
  const paddingBottom = useFooterPadding();
  return (
    <Stack gap="sm" padX="lg" background={COLOR.fill} style={{ paddingTop: SPACE.md, paddingBottom }}>
      <Row center gap="sm">
        <Icon name={icon} size={18} />
        <Stack style={{ flexShrink: 1 }}>
          <Text weight={600} tone="body">
            {text}
          </Text>
          {hint && (
            <Text size="label" tone="body">
              {hint}
            </Text>
          )}
        </Stack>
      </Row>
      {children}
    </Stack>
  );
}
