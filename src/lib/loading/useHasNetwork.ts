import { useEffect, useState } from 'react';
import { onNetworkChange } from '@/platform/network';

/** False only while the phone itself knows that it is cut off. */
export function useHasNetwork(): boolean {
  const [hasNetwork, set] = useState(true);
  useEffect(() => onNetworkChange((type) => set(type !== 'none')), []);
  return hasNetwork;
}
