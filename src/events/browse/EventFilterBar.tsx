import { useState } from 'react';
import { ScrollView } from 'react-native';
import { Chip } from '@/design/basics/Chip';
import { Icon } from '@/design/basics/Icon';
import { Tap } from '@/design/basics/Tap';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/events';
import { COLOR } from '@/design/theme/theme';
import { byShownName } from '@/lib/api/city';
import type { EventCategory, EventNeighborhood } from '@/lib/api/events/eventLists';
import { areaChoice } from '@/shared/city/areaChoice';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { useCity } from '@/state/CityProvider';
import { ChoiceSheet } from './ChoiceSheet';
import { EMPTY_EVENT_FILTER, type EventFilterValue, getWhenOptions, isFilterActive } from './eventFilter';

type Props = {
  categories: readonly EventCategory[];
  neighborhoods: readonly EventNeighborhood[];
  value: EventFilterValue;
  onChange: (value: EventFilterValue) => void;
  resultCount: number;
};

/** Where, when and what kind: three pills, each with its sheet. */
export function EventFilterBar({ categories, neighborhoods, value, onChange, resultCount }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const [open, setOpen] = useState<'area' | 'when' | 'category'>();
  const close = () => setOpen(undefined);
  const { isNone } = useNeighborhoods(useCity().selectedCity?.id);

  const areas = [
    { id: 'any', label: t('evf_any_area') },
    ...byShownName(neighborhoods, lang).map((area) => ({ ...areaChoice(area, lang), count: area.count })),
  ];
  const times = getWhenOptions(lang);
  const kinds = [
    { id: 'all', label: t('evf_all_cats') },
    ...categories.map(({ id, label, label_hi }) => ({ id, label: (lang === 'hi' && label_hi) || label })),
  ];

  return (
    <>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ alignItems: 'center', gap: 7, paddingHorizontal: 16, paddingVertical: 6 }}
      >
        {isFilterActive(value) && (
          <Tap
            center
            radius={999}
            background={COLOR.fill}
            label={t('evf_clear_all')}
            onPress={() => onChange(EMPTY_EVENT_FILTER)}
          >
            <Icon name="close" size={18} />
          </Tap>
        )}
        {!isNone && (
          <FilterPill
            label={value.neighborhoodId ? value.neighborhoodName : t('evf_any_area')}
            active={value.neighborhoodId !== null}
            onPress={() => setOpen('area')}
          />
        )}
        <FilterPill
          label={times.find(({ id }) => id === value.when)?.label ?? t('evf_any_date')}
          active={value.when !== 'any'}
          onPress={() => setOpen('when')}
        />
        <FilterPill
          label={kinds.find(({ id }) => id === value.categoryId)?.label ?? t('category')}
          active={value.categoryId !== 'all'}
          onPress={() => setOpen('category')}
        />
      </ScrollView>
      <ChoiceSheet
        visible={open === 'area'}
        title={t('evf_which_area')}
        searchable
        options={areas}
        selectedId={value.neighborhoodId ?? 'any'}
        onSelect={({ id, label }) =>
          onChange({ ...value, neighborhoodId: id === 'any' ? null : id, neighborhoodName: id === 'any' ? '' : label })
        }
        onClose={close}
        countLabel={
          neighborhoods.length === 0 ? t('evf_no_areas') : t('evf_areas_in_city', { n: neighborhoods.length })
        }
      />
      <ChoiceSheet
        visible={open === 'when'}
        title={t('evf_when_q')}
        options={times}
        selectedId={value.when}
        onSelect={({ id }) => onChange({ ...value, when: id })}
        onClose={close}
      />
      <ChoiceSheet
        visible={open === 'category'}
        title={t('evf_what_kind')}
        searchable
        options={kinds}
        selectedId={value.categoryId}
        onSelect={({ id }) => onChange({ ...value, categoryId: id })}
        onClose={close}
        countLabel={t('evf_showing', { n: resultCount })}
      />
    </>
  );
}

const FilterPill = (pill: { label: string; active: boolean; onPress: () => void }) => (
  <Chip {...pill} chevron={false} text={{ numberOfLines: 1, style: { maxWidth: 190 } }} />
);
