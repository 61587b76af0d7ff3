import { ActivityIndicator, type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { Stack } from '@/design/basics/Stack';
import { C, E, R, S } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import { AdminText } from './AdminText';
import { Button } from './Button';
import { IconTile } from './IconTile';

type Props = {
  kind?: 'empty' | 'error' | 'loading' | 'neutral';
  icon?: Glyph;
  title?: string;
  body?: string;
  actionLabel?: string;
  onAction?: () => unknown;
  style?: StyleProp<ViewStyle>;
};

const TILES = {
  // Nothing waits: that is good news.
  empty: { icon: 'checkmark-done-outline', color: C.good, fill: C.goodSoft },
  error: { icon: 'alert-circle-outline', color: C.badText, fill: C.badSoft },
  neutral: { icon: 'file-tray-outline', color: C.muted, fill: C.fillPressed },
} as const;

export function EmptyState({ kind = 'empty', icon, title, body, actionLabel, onAction, style }: Props) {
  return (
    <Stack center gap={S.md} padX={S.xxl} padY={S.xxxl} role={kind === 'error' ? 'alert' : undefined} style={style}>
      {kind === 'loading' ? (
        <>
          <ActivityIndicator accessibilityLabel="Loading" color={C.accent} />
          <Explanation text={title} />
        </>
      ) : (
        <>
          <IconTile {...TILES[kind]} icon={icon ?? TILES[kind].icon} side={48} radius={R.xl} />
          {title ? (
            <AdminText fixed look="cardTitle" align="center">
              {title}
            </AdminText>
          ) : null}
          <Explanation text={body} />
          {actionLabel && onAction ? (
            <Button size="md" label={actionLabel} onPress={onAction} style={{ marginTop: S.md }} />
          ) : null}
        </>
      )}
    </Stack>
  );
}

const Explanation = ({ text }: { text?: string }) =>
  text ? (
    <AdminText fixed color={C.muted} align="center" style={{ maxWidth: 280 }}>
      {text}
    </AdminText>
  ) : null;

const bar = (width: DimensionValue, height: number, marginTop = 0) => (
  <View style={{ width, height, marginTop, borderRadius: R.sm, backgroundColor: C.fill }} />
);

export function Skeleton({ rows = 3, style }: { rows?: number; style?: StyleProp<ViewStyle> }) {
  return (
    <Stack gap={S.md} accessible role="progressbar" aria-label="Loading" style={style}>
      {[...Array(rows).keys()].map((row) => (
        <Stack key={row} pad={S.xl} radius={R.xl} background={C.surface} style={E.card}>
          {bar('38%', 12)}
          {bar('82%', 15, S.md)}
          {bar('60%', 12, S.sm)}
        </Stack>
      ))}
    </Stack>
  );
}
