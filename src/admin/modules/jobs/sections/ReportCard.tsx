/*
 * Draws one job report as a box that folds open, with a bar that weighs the votes for and against
 * it. It keeps no state: the parent decides whether it is open and passes the deciding controls as
 * children, which are rendered just while it is open. The vote totals are worked out from the
 * votes on each render and feed both the labels and the bar.
 */
import type { ReactNode } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import type { JobReportRow, JobVote } from '@/lib/api/jobs/reports';
import { AdminText } from '../../../kit/AdminText';
import { Dot } from '../../../kit/adminStatus';
import { asNumber, safeDateLabel } from '../../../kit/formats';
import { Press } from '../../../kit/Press';
import { Tiles } from '../../frame/Tiles';
import { FileButton } from '../FileButton';
import { Box, Hint } from '../Section';
import { shortId } from '../wording';

type Props = {
  /**
   * The id is left out because the parent keeps it for the list key and for its vote and resolve
   * calls.
   */
  report: Omit<JobReportRow, 'id'> & { votes: JobVote[] };
  isOpen: boolean;
  onToggle(): void;
  /** What decides it. Shown while it is open. */
  children: ReactNode;
};

/**
 * Adds up the weights cast for one side; a vote for another side adds 0. Valid votes of 1.5 and 2
 * with an invalid one of 1 give 3.5 for 'valid' and 1 for 'invalid'.
 */
const powerOf = (votes: JobVote[], side: string) =>
  votes.reduce((sum, { vote, vote_weight }) => sum + (vote === side ? asNumber(vote_weight) : 0), 0);

export function ReportCard({ report, isOpen, onToggle, children }: Props) {
  const { votes, evidence_urls } = report;
  const valid = powerOf(votes, 'valid');
  const invalid = powerOf(votes, 'invalid');
  // The bar's halves grow in proportion to the totals: 3.5 against 1 becomes 35 against 10. With
  // no votes both are 0 and just the track shows. The threshold line is fixed text; nothing here
  // resolves a report. A vote without a voter id uses its creation time as the list key.
  return (
    <Box>
      <Press row gap={S.sm} expanded={isOpen} onPress={onToggle}>
        <Dot color={report.status === 'pending' ? C.accent : C.info} />
        <Stack grow gap={2}>
          <AdminText look="rowTitle" lines={1}>
            {report.reason}
          </AdminText>
          <Hint>{`${report.target_type} • Reporter: ${shortId(report.reporter_id)}… • ${safeDateLabel(report.created_at)}`}</Hint>
        </Stack>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} color={C.muted} />
      </Press>
      <Row gap={S.sm}>
        <Hint>{`Valid: ${valid.toFixed(1)} VP`}</Hint>
        <Row grow radius={R.chip} background={C.fill} style={{ overflow: 'hidden' }}>
          <Stack background={C.good} style={{ height: 4, flexGrow: valid * 10 }} />
          <Stack background={C.bad} style={{ height: 4, flexGrow: invalid * 10 }} />
        </Row>
        <Hint>{`Invalid: ${invalid.toFixed(1)} VP`}</Hint>
      </Row>
      <Hint>Auto-resolves at 10.0 VP threshold</Hint>
      {isOpen && (
        <>
          <Tiles
            tiles={[
              { label: 'Description:', value: report.description, wide: true },
              { label: 'Target ID:', value: report.target_id, wide: true },
              { label: 'Target Owner:', value: report.target_owner_id, wide: true },
            ]}
          />
          {evidence_urls.length > 0 && (
            <>
              <Hint>{`${evidence_urls.length} evidence file(s) attached`}</Hint>
              <Row wrap gap={S.sm}>
                {evidence_urls.map((stored, place) => (
                  <FileButton key={stored} label={`See file ${place + 1}`} stored={stored} />
                ))}
              </Row>
            </>
          )}
          {votes.length > 0 && <AdminText look="bodyStrong">{`Mod Votes (${votes.length}):`}</AdminText>}
          {votes.map(({ voter_id, vote, vote_weight, created_at }) => (
            <Hint
              key={voter_id ?? created_at}
            >{`${shortId(voter_id)}… → ${vote} (${asNumber(vote_weight).toFixed(1)} VP)`}</Hint>
          ))}
          {children}
        </>
      )}
    </Box>
  );
}
