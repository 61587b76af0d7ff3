import { useLanguage } from '@/design/language/language';
import { Question } from '@/design/overlays/Question';
import { SearchablePicker } from '@/design/overlays/SearchablePicker';
import { useText } from '@/design/texts/profile';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';

type Props = { cityId: string; value: string | null; onChange(id: string): void };

/** For who has moved within the city. */
export function AreaField({ cityId, value, onChange }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const areas = useNeighborhoods(cityId);
  if (areas.isNone) return null;
  return (
    <Question label={t('ls_area')}>
      <SearchablePicker
        required
        lang={lang}
        items={areas.options}
        loading={areas.loading}
        value={value}
        title={t('hub_select_area')}
        searchPlaceholder={t('hub_find_area')}
        triggerLeadingIcon="location-outline"
        triggerLabel={areas.labelOf(value) || t('hub_select_area')}
        isPlaceholder={!value}
        onChange={(area) => area && onChange(String(area.id))}
      />
    </Question>
  );
}
