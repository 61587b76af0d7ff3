import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { AdminText } from './AdminText';
import { Page } from './Page';

type Props = {
  caption?: string;
  /** False for content that scrolls by itself. */
  scroll?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A view of a section below the line that says what it is for. */
export function LegacyFrame({ caption, scroll = true, contentStyle, children }: Props) {
  return (
    <Stack grow background={C.bg}>
      {caption ? (
        <AdminText
          fixed
          look="meta"
          lineHeight={16}
          style={{ paddingHorizontal: S.xl, paddingTop: S.md, paddingBottom: S.sm }}
        >
          {caption}
        </AdminText>
      ) : null}
      {scroll ? <Page contentContainerStyle={contentStyle}>{children}</Page> : <Stack grow>{children}</Stack>}
    </Stack>
  );
}
