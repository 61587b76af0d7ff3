/** The text sizes to choose from. */
export const STEPS = [
  { key: 's', multiplier: 0.85, en: 'Small', hi: 'छोटा' },
  { key: 'm', multiplier: 1, en: 'Normal', hi: 'सामान्य' },
  { key: 'l', multiplier: 1.15, en: 'Large', hi: 'बड़ा' },
  { key: 'xl', multiplier: 1.3, en: 'Extra Large', hi: 'अतिरिक्त बड़ा' },
  { key: 'xxl', multiplier: 1.5, en: 'Huge', hi: 'बहुत बड़ा' },
] as const;
type Step = (typeof STEPS)[number];

/** The step to mark for a size that may lie between two. Halfway, the normal one wins, else the smaller. */
export function nearestStep(fontScale: number): Step {
  const distance = ({ multiplier }: Step) => Math.round(Math.abs(multiplier - fontScale) * 1000);
  return STEPS.reduce<Step>((best, step) => (distance(step) < distance(best) ? step : best), STEPS[1]);
}
