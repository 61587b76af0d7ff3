import { byCount } from '@/design/language/text';
import { atf } from '@/design/texts/jobs';

/** "1 job", "12 workers". */
export const foundText = (n: number, sought: 'jobs' | 'workers', lang: string) =>
  atf(byCount(`jrsx_count_${sought}`, n), lang, { n });
