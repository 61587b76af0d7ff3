import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { AdminText } from './AdminText';
import { IconButton } from './Button';
import { Layer } from './Layer';
import { Page } from './Page';

type Props = {
  title: string;
  subtitle?: string;
  onClose(): void;
  /** Before the title, and after it. */
  left?: ReactNode;
  right?: ReactNode;
  /** Buttons, side by side: give each a `flex`. */
  footer?: ReactNode;
  children: ReactNode;
};

/** A record or an editor that covers the console for as long as it is drawn. */
export function FullScreen({ title, subtitle, onClose, left, right, footer, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Layer visible fades label={title} onClose={onClose}>
      <Stack grow background={C.bg}>
        <Row gap={S.md} padX={S.lg} background={C.surface} style={{ paddingTop: top + S.sm, paddingBottom: S.sm }}>
          <IconButton icon="close" size={36} accessibilityLabel="Close" onPress={onClose} />
          {left}
          <Stack grow gap={2}>
            <AdminText heading look="title" numberOfLines={1}>
              {title}
            </AdminText>
            {subtitle ? (
              <AdminText look="small" numberOfLines={1}>
                {subtitle}
              </AdminText>
            ) : null}
          </Stack>
          {right}
        </Row>
        <Page>{children}</Page>
        {footer ? (
          <Row gap={S.md} padX={S.xl} background={C.surface} style={{ paddingTop: S.md, paddingBottom: bottom + S.md }}>
            {footer}
          </Row>
        ) : null}
      </Stack>
    </Layer>
  );
}
