import { memo } from 'react';
import { getBenefitLabel, getJobTypeLabel } from '@/constants/jobs/cardOptions';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/jobs';
import { shade } from '@/design/theme/colours';
import { useWordWidth } from '@/design/theme/textScale';
import type { JobSearchCard } from '@/lib/api/jobs/cardTypes';
import { payRange } from '@/lib/jobs/payRange';
import { groupColor, roleIcon, roleLabel } from '@/lib/jobs/taxonomyLookups';
import { formatAge } from '@/lib/values/ages';
import { compact } from '@/lib/values/numbers';
import { Avatar } from '../kit/Avatar';
import { applicationLook, isApplicationStatus } from '../kit/applicationStatus';
import { Age, CardFoot, Fact, OpeningCard } from '../kit/cardParts';
import { C, CategoryMark, Chip, R, S, T, WhyRow, withTap } from '../kit/jobsKit';
import { isVerified, isWorthShowing } from './trust';

const MOST_BENEFITS = 3;

type Props = {
  item: JobSearchCard;
  saved?: boolean;
  onPress: (item: JobSearchCard) => void;
  onApply: (item: JobSearchCard) => void;
  onSave?: (item: JobSearchCard) => void;
};

/** A job in a list, as seen by somebody who looks for work. */
export const JobCard = memo(function JobCard({ item, saved = false, onPress, onApply, onSave }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const nameWidth = useWordWidth(12, 2.5);
  const color = groupColor(item.category_group);
  const benefits = item.benefits ?? [];
  const applicants = item.is_mine ? 0 : (item.total_applications ?? 0);
  const pay = payRange(item.pay_min_paise, item.pay_max_paise, item.pay_unit, lang);
  const role = item.custom_role || roleLabel(item.role, lang);
  const jobType = getJobTypeLabel(item.job_type, lang);
  const distance = item.distance_km != null && `${item.distance_km} km`;
  const standing = isApplicationStatus(item.application_status)
    ? t(`jrcx_status_${item.application_status}`)
    : (item.is_mine && t('jrcx_yours')) || (!item.is_unlocked && t('jrcx_locked'));
  const employer = item.employer_name || t('jrcx_employer');
  const stars = isWorthShowing(item.employer_rating) && Number(item.employer_rating).toFixed(1);
  const urgency =
    (item.urgency === 'immediate' && t('jrcx_now')) || (item.urgency === 'urgent' && t('jrcx_urgent')) || undefined;
  return (
    <OpeningCard
      accent={color}
      spoken={[
        ...[item.title, pay, urgency, role, jobType, distance, employer],
        isVerified(item.employer_verification) && t('jrcx_verified'),
        stars && a11yLabel('a11y_rating', { n: stars }),
        standing,
        formatAge(item.created_at, lang),
      ]}
      onPress={() => onPress(item)}
      top={
        <>
          <CategoryMark icon={roleIcon(item.role)} color={color} size={26} />
          <Text shrink size={12.5} weight={900} color={shade(color, -0.35)} numberOfLines={1}>
            {role}
          </Text>
          {urgency && <Chip size="sm" tone="warning" icon="flash" label={urgency} style={{ alignSelf: 'center' }} />}
          <Age of={item.created_at} />
        </>
      }
      corner={
        onSave &&
        !item.is_mine && (
          <Tap
            center
            least={32}
            hitSlop={10}
            selected={saved}
            label={a11yLabel(saved ? 'a11y_saved' : 'a11y_save')}
            onPress={withTap(() => onSave(item))}
            style={{ marginRight: -6 }}
          >
            <Icon name={saved ? 'bookmark' : 'bookmark-outline'} color={saved ? color : C.text2} />
          </Tap>
        )
      }
      body={
        <>
          <Text {...T.h2} lines={1}>
            {pay}
          </Text>
          <Text size={14} weight={700} tone="body" lines={2}>
            {item.title}
          </Text>
        </>
      }
    >
      <Row wrap aria-hidden gap={S.md} style={{ rowGap: S.xs }}>
        {distance && <Fact icon="navigate-outline" text={distance} />}
        <Fact icon="time-outline" text={jobType} />
        {(item.openings ?? 0) > 1 && <Fact icon="people-outline" text={`${item.openings} ${t('jrcx_openings')}`} />}
        {benefits.slice(0, MOST_BENEFITS).map((benefit) => (
          <Fact key={benefit} icon="checkmark-circle" iconColor={C.success} text={getBenefitLabel(benefit, lang)} />
        ))}
        {benefits.length > MOST_BENEFITS && <Text {...T.meta}>{`+${benefits.length - MOST_BENEFITS}`}</Text>}
      </Row>
      <Stack aria-hidden>
        <WhyRow codes={item.why} lang={lang} />
      </Stack>
      <CardFoot>
        <Row grow aria-hidden gap={6} style={{ flexBasis: nameWidth }}>
          <Avatar uri={item.employer_avatar} icon="business" size={24} />
          <Text shrink size={12} weight={700} color={C.text2} numberOfLines={1}>
            {employer}
          </Text>
          {isVerified(item.employer_verification) && <Icon name="shield-checkmark" size={13} color={C.success} />}
          {stars && <Fact icon="star" iconColor={C.warning} text={stars} />}
        </Row>
        {standing ? (
          <Stack aria-hidden>
            <Standing item={item} words={standing} />
          </Stack>
        ) : (
          <Button
            icon="paper-plane"
            iconSize={14}
            color={C.primary}
            radius={R.pill}
            least={36}
            hitSlop={8}
            label={t('jrcx_apply')}
            onPress={withTap(() => onApply(item))}
          />
        )}
      </CardFoot>
      {applicants > 0 && (
        <Text aria-hidden {...T.meta}>
          {t(byCount('jrcx_applied', applicants), { n: compact(applicants) })}
        </Text>
      )}
    </OpeningCard>
  );
});

/** Where the reader stands with this job. */
function Standing({ item, words }: { item: JobSearchCard; words: string }) {
  const status = item.application_status;
  if (isApplicationStatus(status)) return <Chip size="sm" tone={applicationLook(status).tone} label={words} />;
  return item.is_mine ? <Chip size="sm" tone="purple" label={words} /> : <Fact icon="lock-closed" text={words} />;
}
