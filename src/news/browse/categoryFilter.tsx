import { ScrollView } from 'react-native';
import {
  CITY_NEWS_CATEGORIES,
  getCityNewsCategoryDisplay,
  getCityNewsCategoryShort,
} from '@/constants/news/cityNewsCatalog';
import { Chip } from '@/design/basics/Chip';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/news';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';

export const ALL = 'all';
const KEYS = [ALL, ...CITY_NEWS_CATEGORIES.map(({ key }) => key)];

type Props = { selected: string; onChange(key: string): void };

export function CategoryFilterBar({ selected, onChange }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={{ backgroundColor: COLOR.surface }}
      contentContainerStyle={{ gap: SPACE.sm, paddingHorizontal: 16, paddingVertical: 6 }}
    >
      {KEYS.map((key) => (
        <Chip
          key={key}
          moduleKey="news"
          label={key === ALL ? t('cn_all') : getCityNewsCategoryShort(key, lang)}
          active={key === selected}
          onPress={() => onChange(key)}
        />
      ))}
    </ScrollView>
  );
}

/** Names the chosen category, whose chip may be out of view. */
export function ActiveFilterBar({ selected, onChange }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { dark, tint } = MODULE.news;
  if (selected === ALL) return null;
  return (
    <Row radius={RADIUS.sm} background={tint} style={{ marginHorizontal: 16, marginBottom: 12, paddingLeft: SPACE.lg }}>
      <Text grow weight={700} color={dark}>
        {`${t('cn_showing')}: ${getCityNewsCategoryDisplay(selected, lang)}`}
      </Text>
      <Tap center label={t('cn_show_all')} onPress={() => onChange(ALL)}>
        <Icon name="close-circle" color={dark} />
      </Tap>
    </Row>
  );
}
