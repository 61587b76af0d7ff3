/*
 * Shows a card for each active question with its shown, answered and skipped counts, and a sheet
 * with the details of the one tapped. The answer distribution comes along with the stats that were
 * passed in. The breakdown by segment is loaded separately when the sheet opens, and again for
 * each other segment picked. The chosen segment lives in the list, so it outlasts the sheet.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { getQuizSegmentMatrix, type QuizQuestionStat, type QuizSegmentCell } from '@/lib/api/admin/quizInsights';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { Facts } from '../../kit/Facts';
import { FormField } from '../../kit/FormField';
import { dotted } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { Sheet } from '../../kit/Sheet';
import { useReport } from '../../kit/useReport';
import { Bars, Heading } from './insightParts';
import { pct, targetingLine } from './quizRules';

/**
 * The values are sent as they stand to getQuizSegmentMatrix. The starting segment, 'age_band', has
 * to be one of them for the picker to show a choice.
 */
const QUIZ_SEGMENTS = [
  { value: 'age_band', label: 'Age band' },
  { value: 'geo_type', label: 'Geo type' },
  { value: 'life_stage', label: 'Life stage' },
  { value: 'city', label: 'City' },
];

/** How often each active question was shown, answered and skipped. A tap opens its answers. */
export function QuestionFunnel({ stats }: { stats: QuizQuestionStat[] }) {
  // Holds the stat object as it was when tapped, so the sheet goes on showing those counts even if
  // newer stats arrive behind it.
  const [opened, setOpened] = useState<QuizQuestionStat>();
  // Kept from one question to the next.
  const [segment, setSegment] = useState('age_band');
  return (
    <>
      {stats
        .filter(({ is_active }) => is_active)
        .map((stat) => (
          <Card key={stat.question_id} onPress={() => setOpened(stat)}>
            <Row gap={S.md}>
              <Stack grow gap={S.xxs}>
                <AdminText look="rowTitle" lines={1}>
                  {stat.question_en}
                </AdminText>
                <AdminText look="small">{targetingLine(stat, '—', 'sensitive')}</AdminText>
              </Stack>
              <Stack align="flex-end">
                <AdminText look="small">{`${stat.shown_count}▸`}</AdminText>
                <AdminText look="small" color={C.good}>{`${stat.answered_count}✓`}</AdminText>
                <AdminText look="small" color={C.badText}>{`${stat.skipped_count}✕`}</AdminText>
              </Stack>
            </Row>
          </Card>
        ))}
      {opened && (
        <QuestionDrillModal
          question={opened}
          segment={segment}
          onSegment={setSegment}
          onClose={() => setOpened(undefined)}
        />
      )}
    </>
  );
}

type DrillProps = { question: QuizQuestionStat; segment: string; onSegment(segment: string): void; onClose(): void };

/**
 * The details of one question. It keeps no segment of its own: a pick goes up through onSegment
 * and comes back as a prop, which changes the report's key below.
 */
function QuestionDrillModal({ question, segment, onSegment, onClose }: DrillProps) {
  const { question_id, shown_count: shown, answered_count: answered, skipped_count: skipped } = question;
  // Both parts belong in the key, because the cells depend on the question and on the segment.
  // Keyed by the question alone, a new segment would not count as a different report.
  const matrix = useReport([question_id, segment], () => getQuizSegmentMatrix(question_id, segment));
  // The rate is taken of the times shown, or of the answers themselves where shown is 0. With 0
  // shown and 5 answered, 5 is measured against 5, which avoids a division by zero.
  return (
    <Sheet visible title={question.key} onClose={onClose}>
      <AdminText look="title">{question.question_en}</AdminText>
      <AdminText look="small">
        {dotted(
          `shown ${shown}`,
          `answered ${answered}`,
          `skipped ${skipped}`,
          `answer rate ${pct(answered, shown || answered)}%`,
        )}
      </AdminText>
      <Heading>ANSWER DISTRIBUTION</Heading>
      <Bars
        emptyLabel="No answers yet."
        bars={question.distribution.map(({ value, label, count }) => ({ key: value, label, value: count }))}
      />
      <Heading>CROSS-TAB BY SEGMENT</Heading>
      <FormField kind="pick" options={QUIZ_SEGMENTS} value={segment} onChange={onSegment} />
      <Loaded of={matrix}>{(cells) => <CrossTab cells={cells} />}</Loaded>
    </Sheet>
  );
}

/**
 * Turns the flat list of cells into one card per segment value, with the answers and their counts
 * as rows.
 */
function CrossTab({ cells }: { cells: QuizSegmentCell[] }) {
  if (cells.length === 0) return <EmptyLine>No data for this segment yet.</EmptyLine>;
  // The Set keeps each segment value once, in the order of first appearance. Cells for A, B and A
  // again give two cards, A with two rows and B with one. Cards and rows therefore follow the
  // order in which the cells arrived.
  return [...new Set(cells.map(({ segment_value }) => segment_value))].map((segment) => (
    <Card key={segment} title={segment} padded={false} style={{ backgroundColor: C.bg }}>
      <Facts
        rows={cells.filter((cell) => cell.segment_value === segment).map((cell) => [cell.answer_label, cell.cnt])}
      />
    </Card>
  ));
}
