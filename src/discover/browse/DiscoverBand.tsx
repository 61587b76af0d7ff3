/*
 * Stacks the title, search field, filter button, category picker and active chips, all fed by one
 * `browse` object. The picker and the chips read and write the same `categoryId` through it, so a
 * category removed in one is cleared in the other. Opening the filters or the saved places is left
 * to the caller's callbacks.
 */
import { SearchField } from '@/design/basics/SearchField';
import { Row, Stack } from '@/design/basics/Stack';
import { BandTitle } from '@/design/browse/BandTitle';
import { useText } from '@/design/texts/discover';
import { CategoryPicker } from '../fields/CategoryPicker';
import { useCategories } from '../fields/useCategories';
import { AppliedFilters } from './AppliedFilters';
import { countActiveFilters, type PlaceBrowse } from './discoverFilters';
import { FilterButton } from './FilterButton';

type Props = { browse: PlaceBrowse; onOpenFilters: () => void; onOpenSaved: () => void };

/** What the places of a city are narrowed down with. */
export function DiscoverBand({ browse, onOpenFilters, onOpenSaved }: Props) {
  const t = useText();
  // Used twice: as the picker's choices and to find the chosen one's label for its chip. With no
  // match the label is undefined, which `AppliedFilters` accepts.
  const { categories } = useCategories();
  const { categoryId } = browse.filters;
  return (
    <>
      <BandTitle
        moduleKey="discover"
        title={t('disc_title')}
        subtitle={browse.chosenCity}
        actions={[{ key: 'saved', icon: 'heart-outline', label: t('sp_saved_places'), onPress: onOpenSaved }]}
      />
      <Row gap="md" padX={16}>
        <SearchField
          {...browse.field}
          placeholder={t('disc_search_placeholder')}
          accessibilityLabel={t('disc_a11y_search')}
          style={{ flex: 1 }}
        />
        <FilterButton count={countActiveFilters(browse.filters)} onPress={onOpenFilters} />
      </Row>
      <Stack padX={16} padY={6}>
        <CategoryPicker
          categories={categories}
          value={categoryId}
          onChange={(chosen) => browse.filter({ categoryId: chosen })}
        />
      </Stack>
      <AppliedFilters browse={browse} category={categories.find(({ id }) => id === categoryId)?.label} />
    </>
  );
}
