import { Button } from '@/design/basics/Button';
import { Row } from '@/design/basics/Stack';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { PickerPanel } from '@/design/overlays/PickerPanel';
import { PickerTrigger } from '@/design/overlays/SearchablePicker';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/discover';
import { COLOR, MODULE } from '@/design/theme/theme';
import { useDraft } from '@/shared/browse/useDraft';
import { useAreaChoice } from '../fields/useAreaChoice';
import {
  countActiveFilters,
  type DiscoverFilters,
  EMPTY_FILTERS,
  getSortOptions,
  type PlaceBrowse,
} from './discoverFilters';
import { FilterSection, FilterToggle, SortOptions } from './filterParts';

type Props = {
  visible: boolean;
  onClose: () => void;
  browse: PlaceBrowse;
  /** How many places are listed now; absent while that isn't known. */
  resultCount?: number;
};

/** Edits a copy of the filters, and applies it when the person is done. */
export function DiscoverFilterSheet({ visible, onClose, browse, resultCount }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const [draft, setDraft] = useDraft(visible, browse.filters);
  const [sort, setSort] = useDraft(visible, browse.sort);
  const [isChoosingArea, setChoosingArea] = useDraft(visible, false);
  const areas = useAreaChoice(visible ? browse.cityId : undefined);
  const change = (part: Partial<DiscoverFilters>) => setDraft({ ...draft, ...part });
  const count = countActiveFilters(draft);

  function reset() {
    setDraft({ ...EMPTY_FILTERS, categoryId: draft.categoryId });
    setSort('feed_score');
  }

  function apply() {
    browse.filter(draft);
    browse.sortBy(sort);
    onClose();
  }

  const show =
    resultCount === undefined ? t('df_show_results') : t(byCount('df_show_many', resultCount), { count: resultCount });

  return (
    <Sheet
      visible={visible}
      onClose={isChoosingArea ? () => setChoosingArea(false) : onClose}
      title={t('df_title')}
      subtitle={t(count === 0 ? 'df_none_applied' : count === 1 ? 'df_one_applied' : 'df_many_applied', { count })}
      action={count > 0 && <Button look="text" label={t('df_reset')} onPress={reset} />}
      footer={<Button label={show} onPress={apply} />}
      cover={
        isChoosingArea && (
          <PickerPanel
            {...areas}
            fill
            value={draft.neighborhoodId}
            allowClear
            clearLabel={t('df_all_areas')}
            onClose={() => setChoosingArea(false)}
            onPick={(area) => {
              change({ neighborhoodId: area ? String(area.id) : null, neighborhoodName: area?.label ?? '' });
              setChoosingArea(false);
            }}
          />
        )
      }
    >
      <FilterSection title={t('df_quick_filters')}>
        <Row wrap gap="sm" align="stretch">
          <FilterToggle
            icon="time-outline"
            label={t('df_open_now')}
            on={draft.openNow}
            color={COLOR.successDark}
            tint={COLOR.successTint}
            onPress={() => change({ openNow: !draft.openNow })}
          />
          <FilterToggle
            icon="shield-checkmark-outline"
            label={t('df_verified_owners')}
            on={draft.verifiedOnly}
            color={MODULE.offers.dark}
            tint={MODULE.offers.tint}
            onPress={() => change({ verifiedOnly: !draft.verifiedOnly })}
          />
        </Row>
      </FilterSection>
      {(areas.loading || areas.items.length > 0) && (
        <FilterSection title={t('df_area')} caption={t('df_area_caption')}>
          <PickerTrigger
            leadingIcon="location-outline"
            label={draft.neighborhoodName || t('df_all_areas')}
            isPlaceholder={!draft.neighborhoodId}
            accessibilityLabel={t('nd_title')}
            onPress={() => setChoosingArea(true)}
          />
        </FilterSection>
      )}
      <FilterSection title={t('df_sort_by')}>
        <SortOptions options={getSortOptions(lang)} value={sort} onChange={setSort} />
      </FilterSection>
    </Sheet>
  );
}
