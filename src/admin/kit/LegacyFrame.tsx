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
  const words = caption ? (
    <AdminText fixed look="meta" lineHeight={16}>
      {caption}
    </AdminText>
  ) : null;
  // A small screen has no room for words that stay, so they scroll away with the page where they can.
  return (
    <Stack grow background={C.bg}>
      {scroll ? (
        <Page contentContainerStyle={contentStyle}>
          {words}
          {children}
        </Page>
      ) : (
        <>
          {words && <Stack style={{ paddingHorizontal: S.xl, paddingTop: S.md, paddingBottom: S.sm }}>{words}</Stack>}
          <Stack grow>{children}</Stack>
        </>
      )}
    </Stack>
  );
}
