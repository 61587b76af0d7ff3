import { rpc } from '../rpc';

/** Votes, and how many of them the community agreed with; accuracies in whole per cent. */
export type ReviewStats = {
  total: number;
  correct: number;
  accuracy: number;
  monthTotal: number;
  monthCorrect: number;
  monthAccuracy: number;
};

/** How good the reader's votes were, ever and this month. It never fails. */
export async function readReviewStats(module: 'discover' | 'events'): Promise<ReviewStats> {
  const { data } = await rpc('review_stats', { p_module: module });
  const { total = 0, correct = 0, month_total = 0, month_correct = 0 } = data?.[0] ?? {};
  const percent = (part: number, whole: number) => (whole ? Math.round((part * 100) / whole) : 0);
  return {
    total,
    correct,
    accuracy: percent(correct, total),
    monthTotal: month_total,
    monthCorrect: month_correct,
    monthAccuracy: percent(month_correct, month_total),
  };
}
