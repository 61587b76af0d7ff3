import {
  GENDER_PREFERENCE_OPTIONS,
  getBenefitLabel,
  getJobTypeLabel,
  WORK_HOUR_OPTIONS,
} from '@/constants/jobs/cardOptions';
import { getOptionLabel } from '@/constants/jobs/jobOption';
import { getQualificationLabel } from '@/constants/jobs/workerOptions';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { ContactBlock } from '@/design/detail/ContactBlock';
import { useLanguage } from '@/design/language/language';
import { hasValidCoords, mapsLink } from '@/design/maps/coordinates';
import { useText } from '@/design/texts/jobs';
import { shade } from '@/design/theme/colours';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE } from '@/design/theme/theme';
import { formatPay } from '@/lib/jobs/payRange';
import { groupColor, groupLabel, roleLabel } from '@/lib/jobs/taxonomyLookups';
import { formatAge } from '@/lib/values/ages';
import { openLink } from '@/platform/openLink';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { givenAnswers } from '../form/givenAnswers';
import { C, Chip, R, S, T } from '../kit/jobsKit';
import { useCardWords } from '../kit/useCardWords';
import { startOf, yearsAsked } from './cardFacts';
import { InboxBanner } from './ownerSections';
import type { JobPage } from './useJobPage';

function DetailItem({ icon, label, value }: { icon: Glyph; label: string; value: string }) {
  if (!value) return null;
  return (
    <Row gap={S.sm} pad={S.sm} radius={R.md} background={C.bg} style={{ flexBasis: '45%', flexGrow: 1 }}>
      <Icon name={icon} size={17} color={C.primary} />
      <Stack grow>
        <Text {...T.meta}>{label}</Text>
        <Text size="meta" weight={800}>
          {value}
        </Text>
      </Stack>
    </Row>
  );
}

/** The neighbourhood is free to see, the way there comes with the whole card. */
function Place({ page: { card } }: { page: JobPage }) {
  const t = useText();
  const area = useNeighborhoods(card.city_id).labelOf(card.neighborhood_id);
  const { latitude: lat, longitude: lng } = card;
  return (
    <Row wrap gap={S.sm}>
      <Row grow gap={S.sm} style={{ flexBasis: 140 }}>
        <Icon name="location" color={C.primary} />
        <Text grow weight={800}>
          {area || t('jcd_anywhere')}
        </Text>
      </Row>
      {hasValidCoords(lat, lng) && (
        <Button
          look="outlined"
          padX="md"
          icon="navigate"
          color={C.primaryDark}
          label={t('jcd_directions')}
          onPress={() => void openLink(mapsLink({ lat: Number(lat), lng: Number(lng) }))}
        />
      )}
    </Row>
  );
}

/** The facts of a job. */
export function InfoCard({ page }: { page: JobPage }) {
  const { card, isOwner, isOpen } = page;
  const t = useText();
  const { lang } = useLanguage();
  const color = groupColor(card.category_group);
  const isGig = card.job_type === 'gig';
  const years = yearsAsked(card.min_experience_months);
  const pay = formatPay(card.pay_min_paise, card.pay_max_paise, card.pay_unit, lang);
  const areas = useNeighborhoods(card.city_id);
  const words = useCardWords(card);
  const jobsLook = { color: MODULE.jobs.dark, background: MODULE.jobs.tint };
  return (
    <Card>
      <Row wrap gap={6}>
        <Pill
          icon={isGig ? 'flash' : 'briefcase'}
          label={groupLabel(card.category_group, lang)}
          color={shade(color, -0.4)}
          background={`${color}1A`}
        />
        {card.job_type ? (
          <Pill label={getJobTypeLabel(card.job_type, lang)} {...(isGig ? { tone: 'warn' } : jobsLook)} />
        ) : null}
        {card.employer_type === 'regular' && <Pill icon="business" label={t('jcd_company_job')} />}
        {isOwner && <Pill icon="person" label={t('jcd_yours')} {...jobsLook} />}
        {card.status !== 'active' && (
          <Pill tone="warn" icon="time" label={t(card.status === 'filled' ? 'mjx_filled' : 'mjx_ended')} />
        )}
      </Row>
      <Stack gap={2}>
        <Text heading {...T.h2} leading={1.4}>
          {words.title}
        </Text>
        {card.role ? <Text {...T.body}>{card.custom_role || roleLabel(card.role, lang)}</Text> : null}
        {words.toggle}
      </Stack>
      {isOwner && <InboxBanner cardId={card.id} count={card.total_applications ?? 0} />}
      {pay ? (
        <Row gap={S.sm} pad={S.md} radius={R.md} background={COLOR.successTint}>
          <Icon name="cash" tone="successDark" />
          <Text grow size="h3" weight={900} tone="successDark">
            {pay}
          </Text>
        </Row>
      ) : null}
      <Place page={page} />
      <Row wrap gap={6} align="stretch">
        <DetailItem
          icon="time-outline"
          label={t('jcd_hours')}
          value={getOptionLabel(WORK_HOUR_OPTIONS, card.work_hours, lang)}
        />
        <DetailItem
          icon="school-outline"
          label={t('jcd_qualification')}
          value={getQualificationLabel(card.min_qualification, lang)}
        />
        <DetailItem icon="calendar-outline" label={t('jcd_start')} value={startOf(card, lang)} />
        <DetailItem
          icon="people-outline"
          label={t('jcd_gender')}
          value={getOptionLabel(GENDER_PREFERENCE_OPTIONS, card.gender_preference || 'any', lang)}
        />
        <DetailItem
          icon="ribbon-outline"
          label={t('jcd_experience')}
          value={years ? t('jcd_years_plus', { n: years }) : t('jcd_any')}
        />
        <DetailItem
          icon="document-text-outline"
          label={t('jcd_applied_count')}
          value={String(card.total_applications ?? 0)}
        />
        {card.openings > 1 && (
          <DetailItem icon="people-outline" label={t('pjx_people_to_hire')} value={String(card.openings)} />
        )}
        {card.extras &&
          givenAnswers(card.extras, lang, areas).map(({ key, label, value }) => (
            <DetailItem key={key} icon="help-circle-outline" label={label} value={value} />
          ))}
      </Row>
      {card.benefits?.length ? (
        <Row wrap gap={6}>
          {card.benefits.map((benefit) => (
            <Chip key={benefit} tone="primary" icon="checkmark" label={getBenefitLabel(benefit, lang)} />
          ))}
        </Row>
      ) : null}
      {words.description ? (
        <Stack gap={S.xs}>
          <Text heading weight={800}>
            {t('jcd_description')}
          </Text>
          <Text selectable leading={1.55} tone="body">
            {words.description}
          </Text>
          {words.toggle}
          {card.description_truncated && card.status === 'active' ? (
            <Text {...T.body} style={{ fontStyle: 'italic' }}>
              {t('jcd_desc_locked')}
            </Text>
          ) : null}
        </Stack>
      ) : null}
      {(isOpen || isOwner) && (card.contact_phone || card.contact_whatsapp) ? (
        <ContactBlock unlocked phone={card.contact_phone} whatsapp={card.contact_whatsapp} />
      ) : null}
      <Text {...T.meta}>{t('jcd_posted', { when: formatAge(card.created_at, lang) })}</Text>
    </Card>
  );
}
