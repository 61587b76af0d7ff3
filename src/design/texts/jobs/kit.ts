import type { Texts } from '@/design/language/text';

export const kit = {
  jmm_work: { en: 'Finding work', hi: 'काम खोजना' },
  jmm_hire: { en: 'Hiring', hi: 'काम पर रखना' },
  juix_great_match: { en: 'Great match', hi: 'आपके लिए बहुत सही' },
  juix_good_match: { en: 'Good match', hi: 'आपके लिए सही' },
  lnx_got_it: { en: 'Got it', hi: 'ठीक है' },
} satisfies Texts;
