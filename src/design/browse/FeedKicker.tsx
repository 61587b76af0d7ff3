/*
 * Draws a small heading with an icon, a label and an optional addition, read out as one element.
 * Colours and icon come from the module's theme, with neutral ones as the fallback.
 */
import { memo } from 'react';
import { IconTile } from '../basics/IconTile';
import { Row } from '../basics/Stack';
import { Text } from '../basics/Text';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, MODULE, type ModuleKey } from '../theme/theme';

/** The room beside the cards and shelves of the home feed. */
export const FEED_GUTTER = 12;

/**
 * Needs each field that is read from a module's theme below.
 */
const NEUTRAL = { tint: COLOR.fill, accent: COLOR.muted, dark: COLOR.ink, icon: 'apps' } as const;

type Props = { moduleKey: string; label: string; sub?: string; icon?: Glyph };

/** Names the module of the card below it. */
export const FeedKicker = memo(function FeedKicker({ moduleKey, label, sub, icon }: Props) {
  // The cast checks nothing: a key that `MODULE` lacks gives undefined, and `??` then takes
  // `NEUTRAL`. An `icon` from the props goes before either theme's own.
  const isEasy = useAccessibility().uiMode === 'easy';
  const theme = MODULE[moduleKey as ModuleKey] ?? NEUTRAL;
  return (
    <Row
      accessible
      role="heading"
      aria-label={sub ? `${label}, ${sub}` : label}
      wrap
      gap={6}
      style={{ marginHorizontal: FEED_GUTTER + 2, marginTop: 14, marginBottom: 7 }}
    >
      <IconTile
        name={icon ?? theme.icon}
        size={isEasy ? 26 : 22}
        iconSize={isEasy ? 15 : 13}
        radius={13}
        color={theme.accent}
        background={theme.tint}
      />
      <Text size="meta" weight={800} color={theme.dark} numberOfLines={1}>
        {label}
      </Text>
      {sub ? (
        <Text shrink size="meta" tone="muted" numberOfLines={1}>
          · {sub}
        </Text>
      ) : null}
    </Row>
  );
});
