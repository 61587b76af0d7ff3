import type { ReactNode } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { COLOR } from '@/design/theme/theme';
import { Picture } from '@/platform/Picture';

export function Thumbnail({ uri, size = 64 }: { uri?: string | null; size?: number }) {
  const box = { width: size, height: size, borderRadius: size / 6 };
  return uri ? (
    <Picture source={{ uri }} contentFit="cover" recyclingKey={uri} accessibilityLabel="" style={box} />
  ) : (
    <Stack center background={COLOR.fill} style={box}>
      <Icon name="image-outline" size={size / 2} tone="muted" />
    </Stack>
  );
}

export const Box = ({ background = COLOR.bg, children }: { background?: string; children: ReactNode }) => (
  <Stack gap="xs" pad="md" radius={12} background={background}>
    {children}
  </Stack>
);

/** What somebody wrote, under a heading. */
export const Quote = ({ title, text }: { title: string; text: string }) => (
  <Box>
    <Text size="meta" weight={800} tone="body">
      {title}
    </Text>
    <Text>{text}</Text>
  </Box>
);
