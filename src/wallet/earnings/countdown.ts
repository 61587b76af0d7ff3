import { useEffect, useState } from 'react';
import { rightNow } from '@/lib/clock';
import { toDate } from '@/lib/values/dates';

const MINUTE = 60_000;

/** "2d 3h", "4h 10m", "59m" or "45s", in both languages. */
export function countdownLabel(ms: number): string {
  const minutes = Math.floor(ms / MINUTE);
  const hours = Math.floor(minutes / 60);
  if (hours >= 24) return `${Math.floor(hours / 24)}d ${hours % 24}h`;
  if (hours > 0) return `${hours}h ${minutes % 60}m`;
  return minutes > 0 ? `${minutes}m` : `${Math.max(1, Math.ceil(ms / 1000))}s`;
}

/** Ticks every minute, and every second in the last one. Null without a readable target. */
export function useCountdown(target?: string | null) {
  const [now, setNow] = useState(rightNow);
  const end = toDate(target)?.getTime();
  const left = end === undefined ? null : end - now;
  useEffect(() => {
    if (left === null || left <= 0) return;
    const timer = setTimeout(() => setNow(rightNow()), left < MINUTE ? 1000 : MINUTE);
    return () => clearTimeout(timer);
  }, [left]);
  return left === null ? null : { done: left <= 0, label: countdownLabel(left) };
}
