import { Card } from '@/design/basics/Card';
import { Pill } from '@/design/basics/Pill';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { openLink } from '@/platform/openLink';
import { Fact } from '../kit/cardParts';
import { C, S, T } from '../kit/jobsKit';
import { websiteUrl } from './cardFacts';
import type { JobPage } from './useJobPage';

export function CompanyCard({ page: { card, company, isOwner, isOpen } }: { page: JobPage }) {
  const t = useText();
  if (card.employer_type !== 'regular' || !company?.name) return null;
  const link = (icon: Glyph, text: string, url: string) => (
    <Tap role="link" justify="center" onPress={() => openLink(url)}>
      <Fact icon={icon} text={text} color={C.primaryDark} />
    </Tap>
  );
  return (
    <Card gap="xs">
      <Text {...T.meta}>{t('jcd_company')}</Text>
      <Row gap={S.sm}>
        <Text heading shrink {...T.cardTitle} lines={2}>
          {company.name}
        </Text>
        {company.verified ? <Pill tone="success" icon="shield-checkmark" label={t('jcd_company_verified')} /> : null}
      </Row>
      {company.year_established ? (
        <Fact icon="calendar-outline" text={t('jcd_company_since', { y: company.year_established })} />
      ) : null}
      {company.address ? <Fact icon="location-outline" text={company.address} /> : null}
      {company.website ? link('globe-outline', company.website, websiteUrl(company.website)) : null}
      {company.contact_email ? link('mail-outline', company.contact_email, `mailto:${company.contact_email}`) : null}
      {!isOwner && !isOpen && card.status === 'active' && <Fact icon="lock-closed" text={t('jcd_company_locked')} />}
    </Card>
  );
}
