import { getRentalLevels } from '@/lib/api/rentals/fees';
import { useItem } from '@/lib/loading/useItem';
import { useMyLevel } from '@/shared/gates/useLevels';

const USUAL = { unlock: 1, contact: 2, request: 2, chatOpen: 2 };

/** Which steps the person's verification allows. An unknown level stops nobody: the backend checks too. */
export function useRentalLevels() {
  const mine = useMyLevel();
  const needed = useItem('rental levels', getRentalLevels).item ?? USUAL;
  return { mine, needed, meets: (step: keyof typeof USUAL) => mine === null || mine >= needed[step] };
}
