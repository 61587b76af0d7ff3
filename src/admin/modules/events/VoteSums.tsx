import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import { AdminText } from '../../kit/AdminText';
import { asNumber } from '../../kit/formats';

type Props = {
  caption: string;
  /** The two votes as they are written, the one in favour first. */
  sides: readonly [string, string];
  threshold: number;
  votes: readonly { vote: string | null; voter_vp: number | null }[];
};

/** The moderators' votes so far. Nothing without any. */
export function VoteSums({ caption, sides, threshold, votes }: Props) {
  if (votes.length === 0) return null;
  const sums = sides.map((side, place) => ({
    side,
    color: place === 0 ? C.good : C.bad,
    power: votes.reduce((sum, { vote, voter_vp }) => sum + (vote === side.toLowerCase() ? asNumber(voter_vp) : 0), 0),
  }));
  const line = sums.map(({ side, power }) => `${side} ${power.toFixed(1)} VP`).join(' vs ');
  return (
    <Stack gap={S.xs}>
      <AdminText look="meta">{`${caption}: ${line} (threshold: ${threshold})`}</AdminText>
      <Row radius={R.chip} style={{ overflow: 'hidden' }}>
        {sums.map(({ side, color, power }) => (
          <Stack key={side} background={color} style={{ height: 4, flexGrow: power }} />
        ))}
      </Row>
    </Stack>
  );
}
