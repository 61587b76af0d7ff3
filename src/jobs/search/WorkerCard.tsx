/*
 * Sums up one worker for somebody who hires: name and main role, other roles, the pay asked for,
 * and facts such as rating, finished jobs, experience and distance. The values are first worked
 * out from the item, with fallbacks for missing ones, and the layout then leaves out facts that
 * have nothing to say. A tap hands the whole item back to the list, which decides whether it opens
 * or has to be unlocked.
 */
import { memo } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { shade } from '@/design/theme/colours';
import { useWordWidth } from '@/design/theme/textScale';
import type { WorkerSearchCard } from '@/lib/api/jobs/cardTypes';
import { payRange } from '@/lib/jobs/payRange';
import { groupColor, roleLabel, roleShort } from '@/lib/jobs/taxonomyLookups';
import { compact } from '@/lib/values/numbers';
import { Avatar } from '../kit/Avatar';
import { CardFoot, Fact } from '../kit/cardParts';
import { C, CardShell, Chip, S, T, WhyRow } from '../kit/jobsKit';
import { isVerified, isWorthShowing } from './trust';

/**
 * Further roles are summed up as a number: with five others, two are named and "+3" follows.
 */
const MOST_OTHER_ROLES = 2;

/** A worker in a list, as seen by somebody who hires. */
export const WorkerCard = memo(function WorkerCard({
  item,
  onPress,
}: {
  item: WorkerSearchCard;
  /**
   * Receives the item, so one function can serve all rows. A new function for each row would
   * defeat `memo`.
   */
  onPress: (item: WorkerSearchCard) => void;
}) {
  const t = useText();
  const { lang } = useLanguage();
  const wordWidth = useWordWidth(14, 1.3);
  const color = groupColor(item.headline_group);
  // A darker shade of the group's colour, used for the role's text and the avatar.
  const ink = shade(color, -0.35);
  const name = item.full_name || t('jrcx_worker');
  // The main role already stands below the name, so it isn't repeated here. A missing list counts
  // as empty.
  const others = (item.all_roles ?? []).filter((role) => role !== item.headline_role);
  // Whole years, rounded down: 30 months give 2, shown as "2+". Less than 12 months give 0, which
  // is not shown.
  const years = Math.floor((item.total_experience_months ?? 0) / 12);
  const isRated = isWorthShowing(item.rating_overall);
  // Worked out even without a rating, where it means nothing, so it may only be shown behind
  // `isRated`.
  const stars = Number(item.rating_overall).toFixed(1);
  // Empty for no ratings, which avoids a "(0)" behind the stars.
  const ratings = item.total_ratings ? ` (${compact(item.total_ratings)})` : '';
  const done = item.total_jobs_completed ?? 0;
  // Amounts are in paise. Without a lower or upper amount this text stands alone; with either, it
  // is put into the "asking" phrase.
  const pay = payRange(item.expected_pay_min_paise, item.expected_pay_max_paise, item.expected_pay_unit, lang);
  // A distance of 0 km is still shown, as only a missing one is left out. "New here" needs both no
  // finished jobs and no rating worth showing. On one's own card a chip replaces the link to the
  // profile, though a tap still calls `onPress`.
  return (
    <CardShell accent={color} onPress={() => onPress(item)}>
      <Row wrap gap={S.md} style={{ rowGap: S.xs }}>
        <Avatar uri={item.avatar_url} name={name} size={48} color={ink} />
        <Stack grow style={{ flexBasis: wordWidth }}>
          <Text {...T.cardTitle} lines={1}>
            {name}
          </Text>
          <Text size={12.5} weight={800} color={ink} lines={1}>
            {roleLabel(item.headline_role, lang)}
          </Text>
        </Stack>
        <Stack gap={2} align="flex-end">
          {item.available_now ? <Fact icon="ellipse" iconColor={C.success} text={t('jrcx_free')} /> : null}
          {isVerified(item.verification_level) && (
            <Fact icon="shield-checkmark" iconColor={C.info} text={t('jrcx_verified')} />
          )}
        </Stack>
      </Row>
      {others.length > 0 && (
        <Row wrap gap={6}>
          <Text {...T.meta}>{t('jrcx_also')}</Text>
          {others.slice(0, MOST_OTHER_ROLES).map((role) => (
            <Chip key={role} size="sm" label={lang === 'hi' ? roleLabel(role, lang) : roleShort(role)} />
          ))}
          {others.length > MOST_OTHER_ROLES && <Text {...T.meta}>{`+${others.length - MOST_OTHER_ROLES}`}</Text>}
        </Row>
      )}
      <Text {...T.section}>
        {item.expected_pay_min_paise || item.expected_pay_max_paise ? t('jrcx_asking', { pay }) : pay}
      </Text>
      <Row wrap gap={S.md} style={{ rowGap: S.xs }}>
        {isRated && (
          <Fact
            icon="star"
            iconColor={C.warning}
            text={stars + ratings}
            label={a11yLabel('a11y_rating', { n: stars }) + ratings}
          />
        )}
        {done > 0 && <Fact icon="checkmark-done" text={`${compact(done)} ${t('jrcx_done')}`} />}
        {years > 0 && <Fact icon="ribbon-outline" text={`${years}+ ${t('jrcx_yrs')}`} />}
        {item.distance_km != null && <Fact icon="navigate-outline" text={`${item.distance_km} km`} />}
        {done === 0 && !isRated && <Fact icon="sparkles" color={C.purple} text={t('jrcx_new_here')} />}
      </Row>
      <WhyRow codes={item.why} lang={lang} />
      <CardFoot>
        {item.is_me ? (
          <Chip size="sm" tone="purple" label={t('jrcx_this_is_you')} />
        ) : (
          <Row grow justify="flex-end" gap={2}>
            <Text size={12.5} weight={900} color={C.hire}>
              {t('jrcx_view_profile')}
            </Text>
            <Icon name="chevron-forward" size={14} color={C.hire} />
          </Row>
        )}
      </CardFoot>
    </CardShell>
  );
});
