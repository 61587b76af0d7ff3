import { rpc } from '../rpc';

/**
 * Votes, and how many of them the community agreed with. An accuracy is in whole per cent of those that are decided: a vote
 * that still waits isn't wrong.
 */
export type ReviewStats = {
  total: number;
  decided: number;
  correct: number;
  accuracy: number;
  monthTotal: number;
  monthCorrect: number;
  monthAccuracy: number;
};

export const accuracyOf = (correct: number, decided: number) => (decided ? Math.round((correct * 100) / decided) : 0);

/** How good the reader's votes were, ever and this month. It never fails. */
export async function readReviewStats(module: 'discover' | 'events'): Promise<ReviewStats> {
  const { data } = await rpc('review_stats', { p_module: module });
  const none = { total: 0, decided: 0, correct: 0, month_total: 0, month_decided: 0, month_correct: 0 };
  const { total, decided, correct, month_total, month_decided, month_correct } = data?.[0] ?? none;
  return {
    total,
    decided,
    correct,
    accuracy: accuracyOf(correct, decided),
    monthTotal: month_total,
    monthCorrect: month_correct,
    monthAccuracy: accuracyOf(month_correct, month_decided),
  };
}
