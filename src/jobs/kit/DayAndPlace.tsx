import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { formatDate } from '@/lib/values/dates';
import { useAreaName } from '@/shared/city/useAreaName';

type Props = {
  /** A date, or "This week" in the reader's language. */
  day: string | null | undefined;
  /** An address, or a neighbourhood's stored name. */
  place: string | null | undefined;
  cityId: string | null | undefined;
};

/** When and where some work is, as far as that is known. */
export function DayAndPlace({ day, place, cityId }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const areaName = useAreaName(cityId);
  return (
    <>
      {day && <Line icon="calendar-outline" text={`${t('hdcx_start')} ${formatDate(day, lang) || day}`} />}
      {place && <Line icon="location-outline" text={areaName(place)} />}
    </>
  );
}

const Line = ({ icon, text }: { icon: Glyph; text: string }) => (
  <Row gap={6} align="flex-start">
    <Icon name={icon} size={17} tone="muted" />
    <Text shrink selectable>
      {text}
    </Text>
  </Row>
);
