/*
 * Shows how a whole divides into parts, as one coloured bar with a legend below. PieByCity and
 * SegmentedBar both turn their values into percentages with shares, give each part its place and
 * colour, and pass the finished pieces to ShareBar. The legend is drawn from the same pieces, so
 * its colours match the bar even where ShareBar leaves out a thin one.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { C, R, S, SHARE_COLOURS } from '@/design/theme/admin';
import type { Amount } from '@/lib/values/numbers';
import { AdminText } from '../AdminText';
import { Dot } from '../adminStatus';
import { asNumber, count, percent } from '../formats';
import { MaybePress } from '../Press';
import { shares } from './chartMath';

/** In percent. A thinner piece could not be seen. */
const LEAST_SHARE = 0.5;

/**
 * `place` is the index in the full list, given before thin pieces are dropped, and serves as the
 * key. `share` is in percent, from 0 to 100 for counts that are not negative.
 */
type Piece = { place: number; share: number; color: string; onPress?: () => void };

/**
 * Shares are used as flex weights, so the pieces that remain fill the whole bar. With 60, 39.6 and
 * 0.4 the last is dropped and the other two divide the width as 60 to 39.6. The dropped one keeps
 * its entry in the caller's legend.
 */
function ShareBar({ pieces, height }: { pieces: Piece[]; height: number }) {
  return (
    <Row align="stretch" radius={R.pill} background={C.surfaceSunken} style={{ height, overflow: 'hidden' }}>
      {pieces
        .filter(({ share }) => share >= LEAST_SHARE)
        .map(({ place, share, color, onPress }) => (
          <Tap
            key={place}
            role="none"
            least={0}
            background={color}
            disabled={!onPress}
            onPress={onPress}
            style={{ flex: share }}
          />
        ))}
    </Row>
  );
}

/** An id of null stands for nothing that could be opened. */
export type Slice = { id?: string | null; name?: string | null; count: Amount };

type PieProps<Given> = {
  title?: string;
  slices: readonly Given[];
  /** Where the slices are only the largest of more, how many there are in all. */
  total?: number;
  /**
   * Gets the caller's own object back, with whatever fields it has beyond those of a Slice. It is
   * not called for the added "Other" row.
   */
  onSlicePress?(slice: Given): void;
  formatter?(count: number): string;
};

/** Any breakdown into named counts: a bar of shares, and a row for each. */
export function PieByCity<Given extends Slice>({
  title,
  slices,
  total = 0,
  onSlicePress,
  formatter = count,
}: PieProps<Given>) {
  // With a total of 100 and slices of 40 and 30, 30 are left for "Other". Without a total this is
  // 0 or less for ordinary counts, and no row is added.
  const others = total - slices.reduce((sum, slice) => sum + asNumber(slice.count), 0);
  const rows = others > 0 ? [...slices, { id: null, name: 'Other', count: others }] : slices;
  // Taken over the rows with "Other" among them, so the percentages refer to the total: 40, 30 and
  // 30 in that example. It is null when the counts add up to nothing, and "No data." is shown in
  // place of bar and rows.
  const parts = shares(rows.map((slice) => slice.count));
  // "Other" stands last, past the end of `slices`, and so gets the faint colour, while the palette
  // starts again when it runs out. Only an id of null takes the press away: a slice whose id is
  // left out can still be pressed. That null is also what makes the cast hold, as the added row
  // never reaches the callback.
  const pieces = rows.map((slice, place) => ({
    slice,
    place,
    share: parts?.[place] ?? 0,
    color: (place < slices.length && SHARE_COLOURS[place % SHARE_COLOURS.length]) || C.faint,
    onPress: onSlicePress && slice.id !== null ? () => onSlicePress(slice as Given) : undefined,
  }));
  return (
    <Stack gap={S.sm}>
      {title ? <AdminText look="bodyStrong">{title}</AdminText> : null}
      {parts ? (
        <Stack>
          <ShareBar pieces={pieces} height={14} />
          {pieces.map(({ slice, place, share, color, onPress }) => (
            <MaybePress key={place} variant="row" onPress={onPress} style={place === 0 && { marginTop: S.sm }}>
              <Row gap={S.sm} padY={onPress ? S.md : S.xs}>
                <Dot color={color} />
                <AdminText grow lines={1}>
                  {slice.name || slice.id || '—'}
                </AdminText>
                <AdminText tabular look="bodyStrong">
                  {formatter(asNumber(slice.count))}
                </AdminText>
                <AdminText tabular look="small" align="right" style={{ minWidth: 46 }}>
                  {percent(share)}
                </AdminText>
              </Row>
            </MaybePress>
          ))}
        </Stack>
      ) : (
        <AdminText look="small" style={{ fontStyle: 'italic' }}>
          No data.
        </AdminText>
      )}
    </Stack>
  );
}

type SegmentedProps = {
  segments: readonly { label: string; value: Amount; color?: string }[];
  formatter?(value: number): string;
};

/** A few parts of one whole, with a short legend. */
export function SegmentedBar({ segments, formatter = String }: SegmentedProps) {
  // Null when the values add up to nothing. The empty track of the bar then remains, without a
  // legend.
  const parts = shares(segments.map(({ value }) => value));
  // No onPress is set here, so ShareBar disables each of these pieces.
  const pieces = segments.map(({ color = C.brand, ...segment }, place) => ({
    ...segment,
    color,
    place,
    share: parts?.[place] ?? 0,
  }));
  return (
    <Stack gap={S.sm}>
      <ShareBar pieces={pieces} height={12} />
      {parts && (
        <Row wrap style={{ columnGap: S.lg, rowGap: S.xs }}>
          {pieces.map(({ place, label, value, color }) => (
            <Row key={place} gap={S.xs}>
              <Dot color={color} />
              <AdminText look="small" numberOfLines={1}>
                {label}
              </AdminText>
              <AdminText look="small" weight={700} color={C.ink}>
                {formatter(asNumber(value))}
              </AdminText>
            </Row>
          ))}
        </Row>
      )}
    </Stack>
  );
}
