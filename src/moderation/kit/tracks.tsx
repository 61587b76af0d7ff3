/*
 * Draws thin bars filled by percentage, with a caption below. The exported components bring their
 * numbers into range with `clampNum` first; `Track` then lays the segments side by side and
 * doesn't check their sum.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, T } from '@/design/theme/moderation';
import { clampNum } from '@/lib/items/voteWeights';
import { ModText, useModT } from './ModText';

/**
 * Shares are keyed by colour, so one bar can't hold two segments of the same colour. A share of 0
 * draws nothing.
 */
function Track({ shares }: { shares: Record<string, number> }) {
  return (
    <Row align="stretch" radius={R.pill} background={C.track} style={{ height: 8, overflow: 'hidden' }}>
      {Object.entries(shares).map(
        ([color, share]) => share > 0 && <Stack key={color} background={color} style={{ width: `${share}%` }} />,
      )}
    </Row>
  );
}

export function ConsensusTrack({
  forPct,
  againstPct,
  caption,
}: {
  forPct?: number;
  againstPct?: number;
  caption?: string;
}) {
  // A 0 counts as missing here, but a caption alone is enough to draw the empty bar.
  if (!caption && !forPct && !againstPct) return null;
  // This share is served first and the other gets at most the rest: 70 and 40 are drawn as 70 and
  // 30.
  const inFavour = clampNum(forPct, 0, 100);
  return (
    <Stack gap={6} style={{ marginTop: 10 }}>
      <Track shares={{ [C.accent]: inFavour, [C.danger]: clampNum(againstPct, 0, 100 - inFavour) }} />
      {caption ? <ModText style={T.rowMeta}>{caption}</ModText> : null}
    </Stack>
  );
}

type Progress = { done: number; total: number; caption?: string; showPercent?: boolean };

export function ProgressTrack({ caption, showPercent = true, ...given }: Progress) {
  const mt = useModT();
  const done = clampNum(given.done, 0, Infinity);
  const total = clampNum(given.total, 0, Infinity);
  // A total of 0 gives 0 without dividing. 3 of 8 gives 38, and 9 of 8 is held at 100. Rounding
  // makes 299 of 300 read 100%, yet the colour changes only once `done` reaches `total`.
  const percent = total > 0 ? Math.min(100, Math.round((done / total) * 100)) : 0;
  return (
    <Stack
      accessible
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={total || 1}
      aria-valuenow={done}
      aria-label={mt(caption || `${done} of ${total} done`)}
      gap={6}
      style={{ marginTop: 10 }}
    >
      <Track shares={{ [done >= total ? C.success : C.accent]: percent }} />
      <ModText style={T.rowMeta}>
        {caption || `${done} of ${total} verified`}
        {showPercent && total > 0 && ` · ${percent}%`}
      </ModText>
    </Stack>
  );
}
