/*
 * Shows what a member has earned and done, in two parts that take the same nullable score.
 * `StandingCard` gives the totals and puts zeros where there is no score yet, so it can be drawn
 * before loading ends. `Scorecard` lists the recent points and the penalties, each as a `Line`,
 * and says so where a list is empty. The lines get their figure and colour ready made, so the
 * rules for signs and reversals sit in `Scorecard`.
 */
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, E, ON_INK, R, S, T } from '@/design/theme/moderation';
import type { TaskScorecard } from '@/lib/api/moderation/campaignRecords';
import { Micro } from '../kit/labels';
import { ModText } from '../kit/ModText';
import { PlainCard } from '../kit/PlainCard';
import { dotted } from '../queues/cardFacts';
import { fmtAmt, fmtDate } from './taskFacts';

type Props = { score: TaskScorecard | null };
/**
 * The large figure on the dark card; the earned amount has the same type style but a warm colour.
 */
const FIGURE = [T.hubTitle, { color: C.onAccent }];
const ASIDE = [T.rowMeta, { color: ON_INK.sub, letterSpacing: 0 }];

/**
 * The second, smaller amount is left out when it is zero as well as when it is missing, while the
 * first is always drawn. The two report tiles appear for moderators only.
 */
export function StandingCard({ score, forModerator }: Props & { forModerator: boolean }) {
  return (
    <Stack gap={S.md} pad={S.lg} radius={R.cardLarge} background={C.ink} style={E.standing}>
      <Row align="flex-start" gap={S.md}>
        <Stack grow gap={S.xs}>
          <Micro color={ON_INK.label}>CONTRIBUTION</Micro>
          <ModText style={FIGURE}>
            {score?.contribution_score ?? 0}
            <ModText style={ASIDE}>{'  points'}</ModText>
          </ModText>
        </Stack>
        <Stack align="flex-end" gap={S.xs}>
          <Micro color={ON_INK.label}>EARNED</Micro>
          <ModText style={[T.hubTitle, { color: C.accentWarm }]}>{fmtAmt(score?.total_earned_nc)}</ModText>
          {score?.total_earned_inr ? <ModText style={ASIDE}>{fmtAmt(score.total_earned_inr, 'MONEY')}</ModText> : null}
        </Stack>
      </Row>
      {forModerator && (
        <Row gap={S.sm}>
          <Tile count={score?.reports_upheld} label="Reports upheld" />
          <Tile count={score?.reports_open} label="Reports open" />
        </Row>
      )}
    </Stack>
  );
}

/**
 * The default covers a missing score, where `score?.reports_open` is undefined, and makes the tile
 * read 0.
 */
const Tile = ({ count = 0, label }: { count?: number; label: string }) => (
  <Stack grow pad={S.sm} radius={R.blockSmall} background={ON_INK.tile}>
    <ModText style={[T.cardTitle, { color: C.onAccent }]}>{count}</ModText>
    <ModText style={ASIDE}>{label}</ModText>
  </Stack>
);

export function Scorecard({ score }: Props) {
  // A null score becomes an empty object, and each missing list an empty one. Both "nothing here"
  // texts then show, so the caller must hold this part back until the score has been read. For the
  // points, 5 reads "+5", 0 reads "+0" in the same success colour, and -5 brings its own minus
  // sign.
  const { recent_contribution: recent = [], penalties = [] } = score ?? {};
  return (
    <>
      <ModText heading style={T.sectionTitle}>
        Recent contribution
      </ModText>
      {recent.length === 0 && <ModText style={T.cardSub}>No contribution events yet.</ModText>}
      {recent.map(({ points, reason, at }, index) => (
        <Line
          // biome-ignore lint/suspicious/noArrayIndexKey: the rows have no ids, and several may share a moment
          key={index}
          figure={points < 0 ? `${points}` : `+${points}`}
          color={points < 0 ? C.danger : C.success}
          reason={reason}
          at={at}
        />
      ))}

      <ModText heading style={T.sectionTitle}>
        Penalties
      </ModText>
      {penalties.length === 0 && (
        <PlainCard row>
          <Icon name="checkmark-circle" size={20} color={C.success} />
          <ModText grow style={T.body}>
            No penalties on your record.
          </ModText>
        </PlainCard>
      )}
      {penalties.map(({ amount, kind, reason, status, at }) => {
        // A reversed penalty stays in the list, but muted, struck through and with "reversed"
        // handed to `dotted` beside its reason, so that colour is not the only sign of it.
        const isReversed = status === 'REVERSED';
        return (
          <Line
            key={at}
            figure={`−${amount} ${kind}`}
            color={isReversed ? C.inkMuted : C.danger}
            isStruck={isReversed}
            reason={dotted(reason, isReversed && 'reversed')}
            at={at}
          />
        );
      })}
    </>
  );
}

type LineProps = { figure: string; color: string; isStruck?: boolean; reason: string; at: string };

/**
 * The reason is cut after two lines, which keeps one long text from stretching the list; the
 * figure and the date are not limited.
 */
const Line = ({ figure, color, isStruck, reason, at }: LineProps) => (
  <PlainCard row>
    <ModText style={[T.rowLabel, { color, textDecorationLine: isStruck ? 'line-through' : 'none' }]}>{figure}</ModText>
    <ModText grow numberOfLines={2} style={T.body}>
      {reason}
    </ModText>
    <ModText style={T.rowMeta}>{fmtDate(at)}</ModText>
  </PlainCard>
);
