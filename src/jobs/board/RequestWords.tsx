import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { COLOR } from '@/design/theme/theme';
import type { JobRequestRow } from '@/lib/api/jobs/board';
import { payRange } from '@/lib/jobs/payRange';
import { T } from '../kit/jobsKit';

/** What a post on the board says, and what it pays. */
export function RequestWords({ row, lines }: { row: JobRequestRow; lines: number }) {
  const { lang } = useLanguage();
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
      {row.budget_min_paise ? (
        <Text {...T.section} color={COLOR.successDark}>
          {payRange(row.budget_min_paise, null, row.pay_unit, lang)}
        </Text>
      ) : null}
    </>
  );
}
