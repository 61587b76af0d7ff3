/*
 * Shows the row of quick filters and sorting, and opens the sheets for the rest. Chips in the row
 * change the search at once. The filter sheet works on a draft instead, which reaches the search
 * only when it is applied. While that sheet is open, the draft's matches are counted after a short
 * pause in the edits.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { SORT_OPTIONS } from '@/constants/jobs/cardOptions';
import { getOptionLabel } from '@/constants/jobs/jobOption';
import { useSettled } from '@/design/basics/useSettled';
import { useLanguage } from '@/design/language/language';
import { OptionSheet } from '@/design/overlays/OptionSheet';
import { useText } from '@/design/texts/jobs';
import { useItem } from '@/lib/loading/useItem';
import { useDraft } from '@/shared/browse/useDraft';
import { C, Chip, FilterChip, Rail } from '../kit/jobsKit';
import { JobFilterSheet } from './JobFilterSheet';
import { countActiveFilters, EMPTY_FILTERS } from './jobFilters';
import type { JobSearch } from './useJobSearch';

/**
 * Milliseconds that the draft must rest before its matches are counted, so that quick taps don't
 * each start a count.
 */
const COUNT_AFTER_MS = 250;

/** The row of filters above the results, with the two sheets that it opens. */
export function SearchChips({ search, title }: { search: JobSearch; title: string }) {
  const t = useText();
  const { lang } = useLanguage();
  const { filters, setFilters, sort, setSort } = search;
  // One state for both sheets, so they can't be open together.
  const [sheet, setSheet] = useState<'filters' | 'sort'>();
  const close = () => setSheet(undefined);
  function open(which: typeof sheet) {
    Keyboard.dismiss();
    setSheet(which);
  }

  const isFiltering = sheet === 'filters';
  const [pending, setPending] = useDraft(isFiltering, filters);
  // Compares objects, not their contents. A tap on a chip builds a new draft, so this is false
  // until the delayed value catches up with it.
  const isSettled = useSettled(pending, COUNT_AFTER_MS) === pending;
  // Passing null instead of a loader means that there is nothing to count yet. The draft is part
  // of the key, which ties a count to the filters it was made for.
  const count = useItem([search.key, pending], isFiltering && isSettled ? () => search.count(pending) : null);

  // Counts the applied filters, while the sheet's reset button counts those of the draft.
  const active = countActiveFilters(filters);
  const quick = search.isHire ? 'availableNow' : 'urgentOnly';
  const flip = (flag: typeof quick | 'verifiedOnly') => setFilters({ ...filters, [flag]: !filters[flag] });
  // Sorting by nearness needs a position to measure from, so it is left out without one.
  const sorts = SORT_OPTIONS.filter(({ value }) => value !== 'near' || search.hasPosition);
  return (
    <>
      <Rail>
        <Chip
          icon="options"
          label={t('jrsx_filters')}
          active={active > 0}
          count={active || null}
          onPress={() => open('filters')}
        />
        <FilterChip
          icon="swap-vertical"
          label={t('jrsx_sort')}
          value={sort === 'smart' ? null : getOptionLabel(sorts, sort, lang)}
          onPress={() => open('sort')}
          onClear={() => setSort('smart')}
        />
        {search.categoryGroup && (
          <Chip active label={title} onClear={search.clearSubject} style={{ alignSelf: 'stretch' }} />
        )}
        <Chip
          icon="flash"
          label={t(search.isHire ? 'jrsx_free_now' : 'jrsx_hiring_now')}
          active={filters[quick]}
          onPress={() => flip(quick)}
        />
        <Chip
          icon="shield-checkmark"
          label={t('jrsx_verified')}
          active={filters.verifiedOnly}
          onPress={() => flip('verifiedOnly')}
        />
      </Rail>
      <JobFilterSheet
        visible={isFiltering}
        mode={search.mode}
        value={pending}
        resultCount={count.item}
        counting={count.status === 'loading'}
        hasPosition={search.hasPosition}
        onChange={setPending}
        onReset={() => setPending(EMPTY_FILTERS)}
        onClose={close}
        onApply={() => {
          // The only place where the draft reaches the search. Closing the sheet in another way
          // leaves the applied filters as they were.
          setFilters(pending);
          close();
        }}
      />
      <OptionSheet
        visible={sheet === 'sort'}
        title={t('jrsx_sort_by')}
        color={C.primaryDark}
        options={sorts.map(({ value }) => ({ value, label: getOptionLabel(sorts, value, lang) }))}
        value={sort}
        onPick={setSort}
        onClose={close}
      />
    </>
  );
}
