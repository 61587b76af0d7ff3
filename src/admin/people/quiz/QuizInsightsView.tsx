/*
 * Puts four reports on one page: the overview figures, the question funnel, the interactions
 * between people and their financial behaviour. Each has its own loading wrapper, so a slow or
 * failed one does not hold back the others. Pulling the page reloads them all, and so does saving
 * new caps. The caps are edited from the overview, which already carries the current config.
 */
import { useState } from 'react';
import {
  getFinancialBehavior,
  getQuizOverview,
  getQuizQuestionStats,
  getUserInteractions,
  type QuizOverview,
} from '@/lib/api/admin/quizInsights';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { StatGrid } from '../../kit/charts/StatGrid';
import { credits } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { useReport } from '../../kit/useReport';
import { Finances, Interactions } from './BehaviourSections';
import { ConfigEditor } from './ConfigEditor';
import { Bars, Heading, TrendBars } from './insightParts';
import { QuestionFunnel } from './QuestionFunnel';
import { capsLine, pct } from './quizRules';

/** How far the quiz has got, and what its answers say about people. Each section loads and fails by itself. */
export function QuizInsightsView() {
  // Each report has its own key and its own reload, which is what lets the sections stand alone.
  const overview = useReport('overview', getQuizOverview);
  const stats = useReport('questions', getQuizQuestionStats);
  const interactions = useReport('interactions', getUserInteractions);
  const finances = useReport('finances', getFinancialBehavior);
  // Starts the four reloads together, not one after another, and resolves when the last of them is
  // done. The pull to refresh is handed this promise.
  const reload = () => Promise.all([overview, stats, interactions, finances].map((report) => report.reload()));
  return (
    <Page onRefresh={reload}>
      <Heading>PROFILING OVERVIEW</Heading>
      <Loaded of={overview} title="Failed to load insights">
        {(figures) => <Overview figures={figures} onCapsSaved={reload} />}
      </Loaded>
      <Heading>QUESTION FUNNEL (tap for distribution & segments)</Heading>
      <Loaded of={stats}>{(rows) => <QuestionFunnel stats={rows} />}</Loaded>
      <Heading>USER ↔ USER INTERACTIONS (30D)</Heading>
      <Loaded of={interactions}>{(report) => <Interactions {...report} />}</Loaded>
      <Heading>FINANCIAL BEHAVIOUR (90D)</Heading>
      <Loaded of={finances}>{(report) => <Finances {...report} />}</Loaded>
    </Page>
  );
}

/**
 * The figures at the top, the caps, the 30-day trend and the answers by category. It gets loaded
 * figures and fetches nothing itself; after the caps are saved it asks the parent to reload.
 */
function Overview({ figures, onCapsSaved }: { figures: QuizOverview; onCapsSaved(): unknown }) {
  // Whether the caps editor is mounted. Each opening mounts it anew, so it starts from the config
  // in the latest figures.
  const [isEditing, setEditing] = useState(false);
  const { users_answered, users_total, answers_7d, skipped_7d, config } = figures;
  // The skip rate is taken of all reactions, not of the answers: 30 answers and 10 skips in the
  // week give 10 of 40, or 25%. The share of users works the same way, with 50 answered of 200 in
  // total also giving 25%.
  return (
    <>
      <StatGrid
        stats={[
          {
            label: 'Users answered',
            value: `${users_answered}/${users_total}`,
            hint: `${pct(users_answered, users_total)}% of users`,
          },
          { label: 'Total answers', value: figures.answers_total, hint: `avg ${figures.avg_answers_per_user}/user` },
          { label: 'Answers 7d', value: answers_7d, hint: `${figures.answers_today} today` },
          { label: 'Skip rate 7d', value: `${pct(skipped_7d, answers_7d + skipped_7d)}%`, hint: `${skipped_7d} skips` },
          { label: 'Reward spent', value: credits(figures.reward_nc_total), hint: 'know-you-better' },
          { label: 'Active questions', value: figures.questions_active, hint: 'in the bank' },
        ]}
      />
      <Card
        title="Frequency caps (server-enforced)"
        right={<Button kind="outline" size="sm" icon="options-outline" label="Edit" onPress={() => setEditing(true)} />}
      >
        <AdminText>{capsLine(config)}</AdminText>
      </Card>
      <TrendBars title="ANSWERS — LAST 30 DAYS" data={figures.trend_30d} valueKey="answers" />
      <Card title="BY CATEGORY">
        <Bars
          bars={figures.by_category.map(({ category, answers, questions }) => ({
            label: category,
            value: answers,
            display: `${answers} ans · ${questions} q`,
          }))}
        />
      </Card>
      {isEditing && (
        <ConfigEditor
          config={config}
          onClose={() => setEditing(false)}
          onSaved={() => {
            // Closing comes first, so the editor does not stay up during the reload. Until that is
            // done the card still shows the old caps.
            setEditing(false);
            onCapsSaved();
          }}
        />
      )}
    </>
  );
}
