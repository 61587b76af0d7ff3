import { tone as coloursOf, type Tone } from '@/design/theme/admin';
import { Bubble } from '../../kit/adminStatus';

/** A place or a score in a circle, at the head of a row. */
export function Rank({ value, tone }: { value: number; tone?: Tone }) {
  const { fg, soft } = coloursOf(tone);
  return <Bubble label={value} color={fg} fill={soft} height={30} size={12} />;
}
