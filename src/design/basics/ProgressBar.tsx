import { COLOR } from '../theme/theme';
import { Stack } from './Stack';

type Props = {
  /** From 0 to 100. */
  percent: number;
  /** What it measures, for screen readers. */
  label: string;
  color?: string;
  track?: string;
  height?: number;
};

export function ProgressBar({ percent, label, color = COLOR.brand, track = COLOR.fill, height = 6 }: Props) {
  const filled = Math.min(100, Math.max(0, Math.round(percent)));
  return (
    <Stack
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={filled}
      background={track}
      radius={height}
      style={{ height }}
    >
      <Stack background={color} radius={height} style={{ height, width: `${filled}%` }} />
    </Stack>
  );
}
