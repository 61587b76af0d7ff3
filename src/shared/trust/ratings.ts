import { MODULE } from '@/design/theme/theme';
import type { RatingSummary } from '@/lib/api/verification/ratings';

const MODULES = [
  { key: 'rentals', icon: 'key-outline', color: MODULE.rentals.accent, aspects: [] },
  {
    key: 'marketplace',
    icon: 'pricetag-outline',
    color: MODULE.market.accent,
    aspects: ['communication', 'accuracy', 'punctuality'],
  },
  {
    key: 'jobs',
    icon: 'briefcase-outline',
    color: MODULE.jobs.accent,
    aspects: [
      'skill',
      'punctuality',
      'communication',
      'professionalism',
      'value',
      'payment_reliability',
      'respectfulness',
      'clarity',
      'work_environment',
    ],
  },
] as const;

/** The modules in which somebody was rated, each with the aspects that were scored. */
export function ratedModules(summary: RatingSummary) {
  return MODULES.map(({ aspects, ...module }) => {
    const { avg_5 = 0, count = 0, axes } = summary.modules[module.key] ?? {};
    const scored = aspects.map((name) => ({ name, score: axes?.[name] ?? 0 })).filter(({ score }) => score);
    return { ...module, average: avg_5, count, aspects: scored };
  }).filter(({ count }) => count > 0);
}

export const starsOf = (score: number) =>
  [1, 2, 3, 4, 5].map((star) => (score >= star ? 'star' : score >= star - 0.5 ? 'star-half' : 'star-outline'));
