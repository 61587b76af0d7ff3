import { JOB_TAXONOMY } from '@/constants/jobs/taxonomy';

/** A group is found by its key and by its English name. */
export const jobInterestLabels = (lang: 'en' | 'hi'): [string, string][] =>
  JOB_TAXONOMY.flatMap((group): [string, string][] => [
    [group.key, group[lang]],
    [group.en, group[lang]],
    ...group.roles.map((role): [string, string] => [role.en, role[lang]]),
  ]);
