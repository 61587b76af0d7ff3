/*
 * Lists items under a search field and reports the pressed one without storing it: the marked row
 * follows the value prop. The items are first ordered, then filtered by the query, and the result
 * is drawn as Choice rows in a FlatList. The query and the order are state of the panel and start
 * afresh when initialSort changes. A pick doesn't close anything by itself, so the parent has to
 * do that in onPick.
 */
import { useMemo, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Chip } from '../basics/Chip';
import { Icon } from '../basics/Icon';
import { IconTile } from '../basics/IconTile';
import { Pill } from '../basics/Pill';
import { SearchField } from '../basics/SearchField';
import { Row, Stack } from '../basics/Stack';
import { Tap } from '../basics/Tap';
import { Text } from '../basics/Text';
import { at, atf } from '../texts/common';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, RADIUS, SPACE } from '../theme/theme';
import { findItems, orderItems, type PickerItem, type PickerOrder } from './pickerItems';
import { SheetHead } from './SheetHead';

/**
 * Both the least height of a row and the unit of the list's height, so the two must change
 * together. Ten items ask for 560, and an empty list still gets two rows, 112, which leaves room
 * for its message.
 */
export const PICKER_ROW_H = 56;

export type PickerPanelProps = {
  items?: PickerItem[];
  /**
   * Compared with the item's id as text, so 7 and '7' mark the same row. With null or undefined
   * the clearing row is the marked one, if it is shown.
   */
  value?: string | number | null;
  /** Gets nothing from the row that clears the choice. */
  onPick?: (item: PickerItem | null) => void;
  onClose?: () => void;
  loading?: boolean;
  lang?: string;
  title?: string;
  subtitle?: string;
  searchPlaceholder?: string;
  /**
   * Shown when there are no items at all, whatever the query is.
   */
  emptyText?: string;
  /**
   * Used when there are items but the search finds none. It gets the query without the spaces
   * around it.
   */
  noMatchText?: (query: string) => string;
  allowClear?: boolean;
  clearLabel?: string;
  /**
   * A count of zero or a missing one shows no pill: undefined becomes NaN, which fails the test
   * for more than zero.
   */
  showCounts?: boolean;
  showIcons?: boolean;
  /**
   * Governs only the button; without it the list is still ordered by initialSort.
   */
  enableSort?: boolean;
  defaultSortLabel?: string;
  initialSort?: PickerOrder;
  /** Takes all the height that there is. */
  fill?: boolean;
};

/** One choice out of many, with a search. It stands in a sheet. */
export function PickerPanel({
  items,
  value,
  onPick,
  onClose,
  loading = false,
  lang = 'en',
  title,
  subtitle,
  searchPlaceholder = at('search', lang),
  emptyText,
  noMatchText = (query) => atf('df_no_area_match', lang, { query }),
  allowClear = false,
  clearLabel = '',
  showCounts = false,
  showIcons = false,
  enableSort = true,
  defaultSortLabel = at('pk_sort_default', lang),
  initialSort = 'default',
  fill = false,
}: PickerPanelProps) {
  const { font, tap } = useAccessibility();
  const { height } = useWindowDimensions();
  const [query, setQuery] = useState('');
  const [order, setOrder] = useState(initialSort);
  // Remembers which initialSort the current state began with, so that a change can be noticed
  // during a render.
  const [startedIn, setStartedIn] = useState(initialSort);
  // Setting state while rendering makes React render again before anything is drawn, so the old
  // order doesn't flash up as it could with an effect. startedIn has to be updated here as well,
  // or the condition would stay true and the renders would never end.
  if (initialSort !== startedIn) {
    setStartedIn(initialSort);
    setOrder(initialSort);
    setQuery('');
  }
  // Kept apart from the search so that typing repeats only the filtering. The length of this list
  // also sets the height and tells an empty list from a search without matches. An items array
  // made anew on each render would defeat both memos.
  const ordered = useMemo(() => orderItems(items, order, lang), [items, order, lang]);
  const found = useMemo(() => findItems(ordered, query), [ordered, query]);
  // The button knows two states: from 'az' it goes to 'default', and from any other order to 'az'.
  const isAz = order === 'az';

  return (
    <View style={styles.panel}>
      <SheetHead title={title} subtitle={subtitle} onClose={onClose} />
      <Row wrap gap="sm" style={styles.tools}>
        <SearchField
          value={query}
          onChangeText={setQuery}
          placeholder={searchPlaceholder}
          clearLabel="a11y_clear"
          style={[styles.search, { flexBasis: 13 * font.body }]}
        />
        {enableSort && (
          <Chip
            label={isAz ? at('pk_sort_az_short', lang) : defaultSortLabel}
            a11y={at('pk_sort_az', lang)}
            icon={isAz ? 'text' : 'swap-vertical'}
            active={isAz}
            activeColor={COLOR.brandDeep}
            onPress={() => setOrder(isAz ? 'default' : 'az')}
            style={{ minHeight: tap }}
          />
        )}
      </Row>
      {loading ? (
        <ActivityIndicator size="large" color={COLOR.brand} style={styles.message} />
      ) : (
        <>
          {allowClear && <Choice label={clearLabel} chosen={!value} onPress={() => onPick?.(null)} />}
          <FlatList
            data={found}
            keyExtractor={({ id }) => String(id)}
            initialNumToRender={12}
            maxToRenderPerBatch={16}
            windowSize={9}
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode="on-drag"
            // As high as the whole list, so that the sheet stands still while a search shortens it.
            style={[styles.list, { height: fill ? height : Math.max(2, ordered.length) * PICKER_ROW_H }]}
            ListEmptyComponent={
              <Text weight={600} tone="muted" align="center" style={styles.message}>
                {ordered.length > 0 ? noMatchText(query.trim()) : emptyText}
              </Text>
            }
            renderItem={({ item }) => (
              <Choice
                label={item.label}
                sublabel={item.sublabel}
                spoken={item.a11yLabel}
                icon={showIcons ? item.icon : undefined}
                count={showCounts ? Number(item.count) : 0}
                chosen={String(item.id) === String(value ?? '')}
                onPress={() => onPick?.(item)}
              />
            )}
          />
        </>
      )}
    </View>
  );
}

type ChoiceProps = {
  label: string;
  sublabel?: string;
  /**
   * Replaces the whole spoken text, so a sublabel or count is only heard if it is included here.
   */
  spoken?: string;
  icon?: Glyph;
  count?: number;
  chosen: boolean;
  onPress: () => void;
};

function Choice({ label, sublabel, spoken, icon, count = 0, chosen, onPress }: ChoiceProps) {
  // The spoken text when none is given: 'Kyoto' with a count of 3 and no sublabel becomes 'Kyoto,
  // 3'. The filter drops the missing parts, so no stray commas remain.
  const visible = [label, sublabel, count > 0 && count].filter(Boolean).join(', ');
  return (
    <Tap
      row
      gap="md"
      padX="sm"
      padY={6}
      least={PICKER_ROW_H}
      background={chosen ? COLOR.brandTint : undefined}
      label={spoken ?? visible}
      selected={chosen}
      onPress={onPress}
      style={styles.row}
    >
      <Icon name={chosen ? 'radio-button-on' : 'radio-button-off'} tone={chosen ? 'brand' : 'faint'} />
      {icon && (
        <IconTile
          name={icon}
          size={34}
          color={chosen ? COLOR.onDark : COLOR.body}
          background={chosen ? COLOR.brand : COLOR.fill}
        />
      )}
      <Stack grow>
        <Text leading={1.4} weight={chosen ? 900 : 700} tone={chosen ? 'brandDeep' : 'ink'}>
          {label}
        </Text>
        {sublabel ? (
          <Text size="label" leading={1.4} tone="muted">
            {sublabel}
          </Text>
        ) : null}
      </Stack>
      {count > 0 && <Pill label={count} center radius={RADIUS.sm} style={styles.count} />}
    </Tap>
  );
}

/**
 * The panel and the list must both be able to shrink. A hundred items ask for a height of 5600,
 * and shrinking cuts that down to the room in the sheet, where the list then scrolls.
 */
const styles = StyleSheet.create({
  panel: { flexShrink: 1 },
  tools: { paddingBottom: SPACE.md },
  search: { flexGrow: 1, flexShrink: 1 },
  list: { flexShrink: 1 },
  message: { marginVertical: 40 },
  row: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: COLOR.lineStrong },
  count: { minWidth: 28, alignSelf: 'center' },
});
