/*
 * Shows the filters in force as a scrolling row of chips that ends in a button to clear them all.
 * `useFilters` turns the browse state into a fixed list of candidates, `AppliedFilters` keeps
 * those that are on, and `ActiveChip` draws them. Nothing is stored here: a press calls `filter`,
 * `sortBy` or `clear` on `browse`, and the row changes when new browse state comes in.
 */
import { ScrollView } from 'react-native';
import { Button } from '@/design/basics/Button';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, SPACE } from '@/design/theme/theme';
import { ActiveChip } from './ActiveChip';
import { getSortLabel, type PlaceBrowse } from './discoverFilters';

type Props = {
  browse: PlaceBrowse;
  /** The chosen one's name. */
  category?: string;
};
/**
 * `isOn` serves the filtering alone and is taken out before the rest is spread into `ActiveChip`.
 */
type AppliedFilter = { isOn: boolean; icon: Glyph; label: string; color: string; onRemove: () => void };

const ROW = { alignItems: 'center', gap: SPACE.sm, paddingHorizontal: 16, paddingBottom: SPACE.md } as const;

/** The active filters, each of which a press removes. Draws nothing while there are none. */
export function AppliedFilters({ browse, category }: Props) {
  const t = useText();
  // Runs before the early return, so the hooks inside are called in the same order whether or not
  // a filter is on.
  const applied = useFilters(browse, category).filter(({ isOn }) => isOn);
  if (applied.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={ROW}
    >
      {applied.map(({ isOn, ...chip }) => (
        <ActiveChip
          key={chip.label}
          {...chip}
          accessibilityLabel={t('disc_a11y_remove_filter', { label: chip.label })}
        />
      ))}
      <Button
        look="text"
        color={COLOR.body}
        label={t('disc_clear_all')}
        text={{ size: 'meta', style: { textDecorationLine: 'underline' } }}
        onPress={browse.clear}
      />
    </ScrollView>
  );
}

function useFilters({ filters, filter, sort, sortBy, isSorted }: PlaceBrowse, category = ''): AppliedFilter[] {
  const t = useText();
  const { lang } = useLanguage();
  return [
    {
      isOn: filters.categoryId !== null,
      icon: 'pricetag-outline',
      label: category,
      color: COLOR.brandDeep,
      // Null is the value that `isOn` tests for; an id of 0 would still count as chosen.
      onRemove: () => filter({ categoryId: null }),
    },
    {
      isOn: filters.neighborhoodId !== null,
      icon: 'location-outline',
      label: filters.neighborhoodName || t('disc_area'),
      color: MODULE.discover.dark,
      // The id and the name go together, or the old area's name would stay behind in the filters.
      onRemove: () => filter({ neighborhoodId: null, neighborhoodName: '' }),
    },
    {
      isOn: filters.openNow,
      icon: 'time-outline',
      label: t('df_open_now'),
      color: COLOR.successDark,
      onRemove: () => filter({ openNow: false }),
    },
    {
      isOn: filters.verifiedOnly,
      icon: 'shield-checkmark-outline',
      label: t('disc_verified_short'),
      color: MODULE.offers.dark,
      onRemove: () => filter({ verifiedOnly: false }),
    },
    {
      isOn: isSorted,
      icon: 'swap-vertical',
      label: getSortLabel(sort, lang),
      color: COLOR.muted,
      // A sort order cannot be empty, so taking it off means going back to 'feed_score'.
      onRemove: () => sortBy('feed_score'),
    },
  ];
}
