import type { Lang } from '@/design/language/language';
import { placeName } from '@/lib/api/city';
import { plain } from './citySearch';

type Area = { id: string; name: string; name_hi?: string | null };

/**
 * A neighbourhood as one of a picker's choices: named in the reader's letters, and found by its names in both. What is
 * posted keeps `name`, so that it stays the same whoever reads it.
 */
export const areaChoice = ({ id, name, name_hi }: Area, lang: Lang) => ({
  id,
  name,
  name_hi,
  label: placeName({ name, name_hi }, lang),
  otherNames: [name, name_hi, name_hi && plain(name_hi)].filter(Boolean).join('\n'),
});
