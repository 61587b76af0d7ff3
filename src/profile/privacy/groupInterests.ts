/*
 * Sums the weights of learned interests by module and category, and keeps the rows behind each
 * sum.
 */
import type { LearnedInterest } from '@/lib/api/profile';

export type InterestGroup = { key: string; module: string; category: string; weight: number; rows: LearnedInterest[] };

/** One group for each category of a module, the strongest first. */
export function groupInterests(rows: LearnedInterest[]): InterestGroup[] {
  const groups = new Map<string, InterestGroup>();
  for (const row of rows) {
    const { module, category } = row;
    const key = `${module}|${category}`;
    const group = groups.get(key) ?? { key, module, category, weight: 0, rows: [] };
    // A weight that is missing or not a number counts as 0, so it can't turn the sum into NaN and
    // upset the sort.
    group.weight += Number(row.weight) || 0;
    group.rows.push(row);
    groups.set(key, group);
  }
  return [...groups.values()].sort((a, b) => b.weight - a.weight);
}
