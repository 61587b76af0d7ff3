/*
 * Draws the header over a module's list: the title, then a search field, a row of filter chips and
 * a row of category tabs where those are given. It keeps no state. The chosen category comes in as
 * a prop and each press on a tab goes out through `onChange`, so a choice shows only once the
 * owner passes the new value back.
 */
import { type ComponentProps, memo, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Chip, type ChipProps } from '../basics/Chip';
import { SearchField } from '../basics/SearchField';
import type { Glyph } from '../theme/icons';
import { useHasLargeLetters } from '../theme/textScale';
import { type ModuleKey, SPACE } from '../theme/theme';
import { type BandAction, BandActions, BandTitle } from './BandTitle';

/**
 * The band hands its own `moduleKey` to each chip, so callers can't set one. `key` becomes the
 * React key and has to be unique within the row.
 */
type Filter = Omit<ChipProps, 'moduleKey'> & { key: string };
type Categories = {
  items?: { id: string; label: string; icon?: Glyph }[];
  /** The chosen one's id, or none for all. */
  value?: string | null;
  /**
   * Gets null from the tab for all. A press on the tab that is already active calls it again with
   * the same id.
   */
  onChange: (id: string | null) => void;
  allLabel: string;
};

type Props = {
  moduleKey: ModuleKey;
  title: string;
  subtitle?: string;
  actions?: BandAction[];
  search?: ComponentProps<typeof SearchField>;
  /**
   * The falsy kinds let a caller write `condition && {…}` in place. They are filtered out before
   * the chips are drawn.
   */
  filters?: (Filter | false | null | undefined)[];
  categories?: Categories;
};

/** What stands over a module's list: its name, and the ways to narrow the list down. */
export const ModuleHubBand = memo(function ModuleHubBand({
  moduleKey,
  title,
  subtitle,
  actions,
  search,
  filters = [],
  categories,
}: Props) {
  // Large letters leave the buttons no room beside the title, and a row of their own would push the first card out of view.
  const areAtEnd = useHasLargeLetters() && filters.length > 0;
  const chips = filters.filter((filter): filter is Filter => Boolean(filter));
  // A missing value becomes null, the id of the tab for all. Left undefined it would equal no
  // tab's id, and none would look active.
  const chosen = categories?.value ?? null;
  // With no items the whole row is left out, the tab for all included.
  const items = categories?.items ?? [];
  return (
    <View>
      <BandTitle moduleKey={moduleKey} title={title} subtitle={subtitle} actions={areAtEnd ? [] : actions} />
      {search && <SearchField {...search} style={styles.search} />}
      {chips.length > 0 && (
        <ChipRow>
          {chips.map((chip) => (
            <Chip {...chip} key={chip.key} moduleKey={moduleKey} />
          ))}
          {areAtEnd && <BandActions moduleKey={moduleKey} actions={actions} />}
        </ChipRow>
      )}
      {categories && items.length > 0 && (
        <ChipRow tabs>
          {[{ id: null, label: categories.allLabel, icon: 'apps-outline' as const }, ...items].map(
            ({ id, label, icon }) => (
              <Chip
                key={id}
                role="tab"
                moduleKey={moduleKey}
                label={label}
                icon={icon}
                active={id === chosen}
                onPress={() => categories.onChange(id)}
              />
            ),
          )}
        </ChipRow>
      )}
      <View style={styles.end} />
    </View>
  );
});

/**
 * The chips stay on one line and scroll sideways. `handled` lets a chip take a press while the
 * keyboard is open, where the first tap would otherwise only close the keyboard.
 */
function ChipRow({ tabs, children }: { tabs?: boolean; children: ReactNode }) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.chips}
    >
      <View accessibilityRole={tabs ? 'tablist' : undefined} style={styles.chipRow}>
        {children}
      </View>
    </ScrollView>
  );
}

/** Small, as every row stands between the person and the first card. */
const ROW_GAP = 6;

const styles = StyleSheet.create({
  search: { marginHorizontal: 16 },
  chips: { paddingHorizontal: 16, paddingTop: ROW_GAP },
  chipRow: { flexDirection: 'row', gap: SPACE.sm },
  end: { height: ROW_GAP },
});
