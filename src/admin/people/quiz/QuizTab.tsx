/*
 * Switches between the quiz's three views, starting with the questions.
 */
import { useState } from 'react';
import { SubTabs } from '../../kit/SubTabs';
import { QuestionsView } from './QuestionsView';
import { QuizInsightsView } from './QuizInsightsView';
import { ResponsesView } from './ResponsesView';

/**
 * The keys must match those in TABS, since the chosen tab's key picks the component.
 */
const VIEWS = { QUESTIONS: QuestionsView, RESPONSES: ResponsesView, INSIGHTS: QuizInsightsView };
const TABS = [
  { key: 'QUESTIONS', label: 'Questions' },
  { key: 'RESPONSES', label: 'Responses' },
  { key: 'INSIGHTS', label: 'Insights' },
] as const;

/** The quick quiz: its questions, who answered what, and what the answers say. */
export function QuizTab() {
  const [view, setView] = useState<keyof typeof VIEWS>('QUESTIONS');
  // Another tab means another component, so the view left behind is unmounted and loses its state.
  const Shown = VIEWS[view];
  return (
    <>
      <SubTabs<keyof typeof VIEWS> tabs={TABS} active={view} onChange={setView} />
      <Shown />
    </>
  );
}
