/*
 * Draws labelled facts as small tiles or full-width blocks, and notes as a tinted banner. They
 * treat a missing value differently: a tile stays and shows a dash, so its neighbours keep their
 * places, while a text block or banner disappears.
 */
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import type { Glyph } from '@/design/theme/icons';
import { C, R, T } from '@/design/theme/moderation';
import { Micro } from './labels';
import { ModText } from './ModText';

type Fact = { label: string; value?: string | number | null };
/**
 * `== null` covers undefined too. A 0 isn't empty, so a count of 0 is shown as `0`.
 */
const isEmpty = (value: Fact['value']) => value == null || value === '';

/** Two share a row that wraps. */
export function StatTile({ label, value }: Fact) {
  // A basis of 47% instead of half leaves room for a gap between two tiles, and `flexGrow` then
  // stretches them to fill the row.
  return (
    <Stack
      gap={3}
      padX={10}
      padY={9}
      radius={R.blockSmall}
      background={C.surfaceAlt}
      border={C.hairline}
      style={{ flexGrow: 1, flexBasis: '47%' }}
    >
      <Micro>{label}</Micro>
      <ModText numberOfLines={3} style={T.statValue}>
        {isEmpty(value) ? '—' : String(value)}
      </ModText>
    </Stack>
  );
}

/**
 * `ErrorState` spreads the danger pair as well, so a change here shows there too.
 */
export const BLOCK_TONES = {
  alt: { background: C.surfaceAlt, border: C.hairline },
  danger: { background: C.dangerTint, border: C.dangerTintBorder },
  success: { background: C.successTint, border: C.successTintBorder },
};

export function TextBlock({ label, value, tone = 'alt' }: Fact & { tone?: keyof typeof BLOCK_TONES }) {
  if (isEmpty(value)) return null;
  return (
    <Stack {...BLOCK_TONES[tone]} gap={4} padX={11} padY={10} radius={R.block} style={{ marginTop: 8 }}>
      <Micro>{label}</Micro>
      <ModText style={T.body}>{String(value)}</ModText>
    </Stack>
  );
}

export function InfoBanner({ text, icon = 'information-circle' }: { text?: string | null; icon?: Glyph }) {
  if (!text) return null;
  return (
    <Row
      align="flex-start"
      gap={8}
      padX={12}
      padY={11}
      radius={R.block}
      background={C.accentTint}
      border={C.accentTintBorder}
    >
      <Icon name={icon} size={16} color={C.accentInk} style={{ marginTop: 1 }} />
      <ModText grow size={11.5} lineHeight={17.8} weight={500} color={C.accentInkDeep}>
        {text}
      </ModText>
    </Row>
  );
}
