import { useEffect, useState } from 'react';
import { rightNow } from '@/lib/clock';

/** The time, read again every so many milliseconds. */
export function useNow(every: number): number {
  const [now, setNow] = useState(rightNow);
  useEffect(() => {
    const timer = setInterval(() => setNow(rightNow()), every);
    return () => clearInterval(timer);
  }, [every]);
  return now;
}
