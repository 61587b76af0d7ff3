/*
 * Shows the news categories as chips in a sideways scrolling row that acts as one radio group. The
 * chosen key comes in as a prop and a press hands the new key back through onChange, so no choice
 * is stored here. Examples for the chosen category follow under the chips, and are left out when
 * the catalog has none.
 */
import { memo } from 'react';
import { ScrollView } from 'react-native';
import {
  CITY_NEWS_CATEGORIES,
  getCityNewsCategoryDisplay,
  getCityNewsCategoryExamples,
} from '@/constants/news/cityNewsCatalog';
import { Chip } from '@/design/basics/Chip';
import { useLanguage } from '@/design/language/language';
import { Question } from '@/design/overlays/Question';
import { SPACE } from '@/design/theme/theme';
import { Banner } from '../Banner';
import { useFormText } from './createNewsStrings';
import type { NewsForm } from './newsForm';

/**
 * memo compares both props by identity, so onChange has to stay the same function from render to
 * render, or the chips are drawn again anyway.
 */
type Props = { chosen: string; onChange(choice: Pick<NewsForm, 'categoryKey'>): void };

/** Its many chips aren't drawn anew for each letter that is typed below. */
export const CategorySection = memo(function CategorySection({ chosen, onChange }: Props) {
  const t = useFormText();
  const { lang } = useLanguage();
  const examples = getCityNewsCategoryExamples(chosen, lang);
  return (
    <Question label={t('selectCategory')}>
      <ScrollView
        horizontal
        accessibilityRole="radiogroup"
        accessibilityLabel={t('selectCategory')}
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ gap: SPACE.sm }}
      >
        {CITY_NEWS_CATEGORIES.map(({ key }) => (
          <CategoryChip
            key={key}
            label={getCityNewsCategoryDisplay(key, lang)}
            active={key === chosen}
            onPress={() => onChange({ categoryKey: key })}
          />
        ))}
      </ScrollView>
      {examples ? <Banner tone="info" icon="bulb-outline" title={t('examples')} text={examples} /> : null}
    </Question>
  );
});

function CategoryChip(chip: { label: string; active: boolean; onPress(): void }) {
  // The spread passes label, active and onPress on. The icon marks the chosen chip by more than
  // its colour.
  return <Chip role="radio" moduleKey="news" icon={chip.active ? 'checkmark-circle' : undefined} {...chip} />;
}
