import { useState } from 'react';
import { AGE_BUCKETS, OCCUPATION_BUCKETS } from '@/constants/events/eventConstants';
import { Button } from '@/design/basics/Button';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Badge, Section, Words } from '@/design/detail/detailKit';
import { LockedRow } from '@/design/detail/LockedRow';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/events';
import { COIN, COLOR, MODULE } from '@/design/theme/theme';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { humanize, isFreePrice, priceLabel } from '@/lib/events/labels';
import { formatNumber } from '@/lib/values/numbers';
import type { Unlock } from '@/shared/credits/useUnlock';

const DESCRIPTION_PREVIEW_CHARS = 220;

/** Price and counts, the description and the tags. */
export function About({ event, unlock }: { event: CityEvent; unlock: Unlock }) {
  const t = useText();
  const { lang } = useLanguage();
  const [showsAll, setShowsAll] = useState(false);
  const { description, tags, hasAccess } = event;
  const isLong = event.has.longDescription;
  const preview = `${[...description].slice(0, DESCRIPTION_PREVIEW_CHARS).join('').trimEnd()}…`;
  return (
    <>
      <Facts event={event} />
      {description ? (
        <Section title={t('ed_about')}>
          <Text selectable leading={1.6} tone="body">
            {isLong && !(hasAccess && showsAll) ? preview : description}
          </Text>
          {isLong && !hasAccess && (
            <LockedRow title={t('ed_lock_full_desc')} busy={unlock.busy} onPress={unlock.start} />
          )}
          {isLong && hasAccess && (
            <Button
              look="text"
              color={MODULE.events.dark}
              label={t(showsAll ? 'ed_read_less' : 'ed_read_more')}
              onPress={() => setShowsAll(!showsAll)}
            />
          )}
        </Section>
      ) : null}
      <Audience event={event} />
      {tags.length > 0 && (
        <Section>
          <Words words={tags.map((tag) => `#${humanize(tag, lang)}`)} />
        </Section>
      )}
    </>
  );
}

function Audience({ event: { targetAgeBuckets: ages, targetOccupations } }: { event: CityEvent }) {
  const t = useText();
  const occupations = OCCUPATION_BUCKETS.filter((work) => targetOccupations.includes(work));
  if (ages.length + occupations.length === 0) return null;
  return (
    <Section title={t('pe_audience')}>
      <Words
        words={[
          ...AGE_BUCKETS.filter((age) => ages.includes(age)).map((age) => `${t('pe_age_label')} ${age}`),
          ...occupations.map((work) => t(`pe_work_${work}`)),
        ]}
      />
    </Section>
  );
}

function Facts({ event }: { event: CityEvent }) {
  const t = useText();
  const { lang } = useLanguage();
  const { rsvpCount, interestedCount, viewCount } = event;
  const price = priceLabel(event, lang);
  if (!price && rsvpCount + interestedCount + viewCount === 0) return null;
  return (
    <Section>
      <Row wrap gap="sm">
        {price ? (
          <Badge icon="pricetag" label={price} color={isFreePrice(price, lang) ? COLOR.successDark : COIN.ink} />
        ) : null}
        {rsvpCount > 0 && <Badge icon="people" label={t('ed_going_n', { n: rsvpCount })} color={COLOR.successDark} />}
        {interestedCount > 0 && (
          <Badge icon="star" label={t('ed_interested_n', { n: interestedCount })} color={COLOR.warn} />
        )}
        {viewCount > 0 && <Badge icon="eye" label={formatNumber(viewCount)} color={COLOR.body} />}
      </Row>
    </Section>
  );
}
