import { useEffect, useState } from 'react';
import { afterPaint } from '@/lib/afterPaint';
import { useItem } from '@/lib/loading/useItem';
import { loadRestOfHome } from '../restOfHome';

/** The code of the shelves, cards and strips. A browser has to download it, so it waits until the first rows are seen. */
export function useRestOfHome(hasFirstRows: boolean) {
  const [areSeen, setSeen] = useState(false);
  useEffect(() => (hasFirstRows ? afterPaint(() => setSeen(true)) : undefined), [hasFirstRows]);
  return useItem('restOfHome', areSeen ? loadRestOfHome : null);
}
