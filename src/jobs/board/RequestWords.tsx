import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { COLOR } from '@/design/theme/theme';
import type { JobRequestRow } from '@/lib/api/jobs/board';
import { payRange } from '@/lib/jobs/payRange';
import { T } from '../kit/jobsKit';

const payOf = (row: JobRequestRow, lang: string) =>
  row.budget_min_paise ? payRange(row.budget_min_paise, null, row.pay_unit, lang) : null;

/** The same words for a screen reader. */
export const requestLines = (row: JobRequestRow, lang: string) => [row.title, row.description, payOf(row, lang)];

/** What a post on the board says, and what it pays. */
export function RequestWords({ row, lines }: { row: JobRequestRow; lines: number }) {
  const pay = payOf(row, useLanguage().lang);
  return (
    <>
      <Text {...T.cardTitle} lines={2}>
        {row.title}
      </Text>
      {row.description ? (
        <Text {...T.body} leading={1.45} lines={lines}>
          {row.description}
        </Text>
      ) : null}
      {pay ? (
        <Text {...T.section} color={COLOR.successDark}>
          {pay}
        </Text>
      ) : null}
    </>
  );
}
