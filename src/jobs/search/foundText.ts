import { atf } from '@/design/texts/jobs';

/** "1 job", "12 workers". */
export const foundText = (n: number, sought: 'jobs' | 'workers', lang: string) =>
  atf(n === 1 ? `jrsx_count_${sought}_one` : `jrsx_count_${sought}`, lang, { n });
