import type { SkillOption } from '@/constants/jobs/skillFields';
import { PREF_OPTIONS, SHIFT_OPTIONS, VEHICLE_OPTIONS } from '@/constants/jobs/skillVocabulary';
import { META_CATEGORIES, type MetaKey } from '@/constants/jobs/workerMetaCategories';
import type { Lang } from '@/design/language/language';
import type { WorkerTraits } from '@/lib/api/jobs/workerTraits';

/** A worker's answers by question. Phones may store anything in the traits, so only the app's own options are read. */
export function answersInWords({ vehicles, shifts, preferences }: Partial<WorkerTraits>, kinds: MetaKey[], lang: Lang) {
  const chosen: Record<string, SkillOption[]> = {};
  const add = (question: string, options: SkillOption[], said: unknown) => {
    chosen[question] = [...(chosen[question] ?? []), ...options.filter(({ value }) => [said].flat().includes(value))];
  };
  for (const { key: kind, fields } of META_CATEGORIES.filter(({ key }) => kinds.includes(key)))
    for (const { key, options } of fields)
      add(key, options, (preferences?.[kind] as Record<string, unknown> | null | undefined)?.[key]);
  // The wizard asks drivers for their vehicles, the traits ask everybody.
  add('vehicles_owned', VEHICLE_OPTIONS, vehicles);
  add('shifts', SHIFT_OPTIONS, shifts);
  const perks = Object.entries(preferences ?? {}).flatMap(([perk, isWanted]) => (isWanted ? perk : []));
  add('perks', PREF_OPTIONS, perks);
  return Object.fromEntries(
    Object.entries(chosen).map(([question, options]) => {
      const some = options.filter(({ value }) => value !== 'none');
      // The two lists of vehicles share values, and other values share a word.
      const words = new Map((some.length ? some : options).map((option) => [option.value, option[lang]]));
      return [question, [...new Set(words.values())].join(', ')];
    }),
  );
}
