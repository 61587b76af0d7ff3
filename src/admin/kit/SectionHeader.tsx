/*
 * Draws the bar with a page's title and the pill that rates a health score. The header puts an
 * accent stripe and the title block between two optional slots, and adds the pill beside the title
 * when it has a score. The pill also works alone, as it asks `healthTier` for its words and
 * colours itself.
 */
import type { ReactNode } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, tone as coloursOf, healthTier, R, S } from '@/design/theme/admin';
import { AdminText } from './AdminText';
import { Dot } from './adminStatus';

type Props = {
  title: string;
  subtitle?: string;
  /**
   * A score of 0 still gets its pill; null and undefined leave it out.
   */
  healthScore?: number | null;
  accent?: string;
  leftSlot?: ReactNode;
  rightSlot?: ReactNode;
  /** Cuts the title and the subtitle at the end of their first line. */
  oneLine?: boolean;
};

/** The bar at the head of a page of figures. It reaches from side to side, so it stands above the `Page`. */
export function SectionHeader({ title, subtitle, healthScore, accent = C.brand, leftSlot, rightSlot, oneLine }: Props) {
  // Undefined sets no limit, so longer texts wrap.
  const numberOfLines = oneLine ? 1 : undefined;
  return (
    <Row
      gap={S.md}
      padX={S.lg}
      padY={S.sm}
      background={C.surface}
      style={{ borderBottomWidth: 1, borderBottomColor: C.border }}
    >
      {leftSlot}
      <Stack radius={R.pill} background={accent} style={{ width: 3, height: 32 }} />
      <Stack grow gap={2}>
        <Row gap={S.sm}>
          <AdminText heading shrink look="title" numberOfLines={numberOfLines}>
            {title}
          </AdminText>
          {healthScore !== null && healthScore !== undefined && <HealthPill score={healthScore} />}
        </Row>
        {subtitle ? (
          <AdminText look="small" numberOfLines={numberOfLines}>
            {subtitle}
          </AdminText>
        ) : null}
      </Stack>
      {rightSlot}
    </Row>
  );
}

export function HealthPill({ score, label }: { score?: number | null; label?: string }) {
  // The tier's `tone` picks the soft ground, its own `color` paints the dot and the text. An empty
  // `label` falls back to the tier's.
  const tier = healthTier(score);
  return (
    <Row gap={4} padX={8} padY={3} radius={R.pill} background={coloursOf(tier.tone).soft}>
      <Dot color={tier.color} size={6} />
      <AdminText look="badge" size={10} weight={900} color={tier.color} style={{ letterSpacing: 0.3 }}>
        {label || tier.label}
      </AdminText>
    </Row>
  );
}
