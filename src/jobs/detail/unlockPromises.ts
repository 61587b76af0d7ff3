import type { TextKey } from '@/design/texts/jobs';
import type { JobUnlockQuote } from '@/lib/api/jobs/cardTypes';

/** What an unlock opens: of a job only what is there, and always the way to apply; of a worker the numbers. */
export const unlockPromises = ({ opens }: Pick<JobUnlockQuote, 'opens'>): TextKey[] =>
  opens ? [...opens.map((part) => `ujsx_opens_${part}` as const), 'ujsx_opens_applying'] : ['ujsx_profile_blurb'];
