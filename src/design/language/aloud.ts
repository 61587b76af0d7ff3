import { a11yLabel, currentLang } from './labels';

const UNITS = {
  m: { en: ['minute', 'minutes'], hi: ['मिनट', 'मिनट'] },
  h: { en: ['hour', 'hours'], hi: ['घंटा', 'घंटे'] },
  d: { en: ['day', 'days'], hi: ['दिन', 'दिन'] },
  w: { en: ['week', 'weeks'], hi: ['हफ़्ता', 'हफ़्ते'] },
  mo: { en: ['month', 'months'], hi: ['महीना', 'महीने'] },
};

const DOT = ' · ';
const AGE = /^\d+(mo|[mhdw])( \d+(mo|[mhdw]))*( ago)?$/;
const COUNT = /(\d+)(mo|[mhdw])/g;

/** How "11m" and "3h · Civil Lines" are read out, which a voice takes for metres. Nothing where there is no such age. */
export function agesAloud(text: string, lang: 'en' | 'hi' = currentLang): string | undefined {
  const parts = text.split(DOT);
  if (!parts.some((part) => AGE.test(part))) return;
  const inWords = (_: string, count: string, unit: string) =>
    `${count} ${UNITS[unit as keyof typeof UNITS][lang][count === '1' ? 0 : 1]}`;
  return parts.map((part) => (AGE.test(part) ? part.replace(COUNT, inWords) : part)).join(DOT);
}

const STAR = / \*$/;

/** The star behind a question, which a voice reads as a word of its own, says that an answer is required. */
export const isStarred = (question: string) => STAR.test(question);
export const withoutStar = (question: string) => question.replace(STAR, '');

/** "Reason *" as it is read out: "Reason, Required". */
export const questionAloud = (question: string, isRequired = isStarred(question)) =>
  isRequired ? `${withoutStar(question)}, ${a11yLabel('a11y_required')}` : question;

/** A code as people tell it on the phone: "4 8 2, 1 9 5". */
export const digitsAloud = (code: string) =>
  code
    .split(' ')
    .map((group) => [...group].join(' '))
    .join(', ');
