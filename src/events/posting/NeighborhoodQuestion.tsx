import { useLanguage } from '@/design/language/language';
import { Question } from '@/design/overlays/Question';
import { SearchablePicker } from '@/design/overlays/SearchablePicker';
import { useText } from '@/design/texts/events';
import type { Neighborhoods } from '@/shared/city/useNeighborhoods';
import type { Neighborhood } from './eventForm';

type Props = { areas: Neighborhoods; value: Neighborhood | null; onChange(value: Neighborhood | null): void };

export function NeighborhoodQuestion({ areas, value, onChange }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const chosen = areas.options.find(({ id }) => id === value?.id);
  return (
    <Question required label={t('pe_neighbourhood')} help={t('pe_hood_hint')}>
      <SearchablePicker
        required
        lang={lang}
        title={t('pe_which_hood')}
        items={areas.options}
        loading={areas.loading}
        value={value?.id}
        onChange={(item) => onChange(areas.options.find(({ id }) => id === item?.id) ?? null)}
        searchPlaceholder={t('pe_search_areas')}
        emptyText={t('pe_no_areas_city')}
        noMatchText={(q) => t('pe_no_area', { q })}
        triggerLabel={chosen?.label || value?.name || t('pe_choose_hood')}
        triggerLeadingIcon="location-outline"
        isPlaceholder={!value}
      />
    </Question>
  );
}
