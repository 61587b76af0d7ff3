import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/wallet';
import { COLOR } from '@/design/theme/theme';
import type { CpBreakdown } from '@/lib/api/earnings';
import { formatNumber } from '@/lib/values/numbers';
import { cpActionLabel, cpActionSubtitle } from '../home/txLabels';
import { Heading, ValueRow } from '../walletParts';
import { Banner } from './Banner';
import { prettyMonth } from './wording';

export function CpTab({ cp }: { cp: CpBreakdown }) {
  const t = useText();
  const { lang } = useLanguage();
  return (
    <>
      <Banner
        tint="brand"
        label={t('we_lifetime_cp')}
        figure={formatNumber(cp.lifetime_cp)}
        below={t('we_cp_decides')}
      />
      <Card gap="sm" background={COLOR.bg}>
        <Row gap="sm">
          <Icon name="calculator-outline" />
          <Text grow weight={900}>
            {t('we_how_cp')}
          </Text>
        </Row>
        <Text size="meta" leading={1.45} weight={800}>
          {t('we_cp_formula')}
        </Text>
        {(['base', 'quality', 'trust'] as const).map((part) => (
          <Text key={part} size="meta" leading={1.45} tone="body">
            <Text weight={800}>{t(`we_cp_${part}_h`)}</Text>
            {t(`we_cp_${part}_b`)}
          </Text>
        ))}
        <Text size="meta" leading={1.45} tone="body">
          {t('we_cp_tail')}
        </Text>
      </Card>
      {cp.by_month.length > 0 && <Heading>{t('we_by_month')}</Heading>}
      {cp.by_month.map((entry) => (
        <ValueRow key={entry.month} label={prettyMonth(entry.month)} value={`${formatNumber(entry.cp)} CP`} />
      ))}
      {cp.log.length > 0 && <Heading>{t('we_recent_activity')}</Heading>}
      {cp.log.map((entry) => (
        <ListRow
          key={entry.id}
          padY={0}
          title={cpActionLabel(entry.action_type, lang)}
          subtitle={cpActionSubtitle(entry, lang)}
          right={
            <Text weight={900} tone={entry.points < 0 ? 'dangerDark' : 'successDark'}>
              {entry.points < 0 ? entry.points : `+${entry.points}`}
            </Text>
          }
        />
      ))}
    </>
  );
}
